/** What other rooms ask of `venues`. Optional: without it the caller goes on with its default. */
export interface GanchosVenues {}
