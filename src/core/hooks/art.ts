/** What other rooms ask of `art`. Optional: without it the caller goes on with its default. */
export interface GanchosArt {}
