/** What other rooms ask of `online`. Optional: without it the caller goes on with its default. */
export interface GanchosOnline {}
