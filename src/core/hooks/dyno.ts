/** What other rooms ask of `dyno`. Optional: without it the caller goes on with its default. */
export interface GanchosDyno {}
