/** What other rooms ask of `characters`. Optional: without it the caller goes on with its default. */
export interface GanchosCharacters {}
