/** What other rooms ask of `city`. Optional: without it the caller goes on with its default. */
export interface GanchosCity {}
