/** What other rooms ask of `events`. Optional: without it the caller goes on with its default. */
export interface GanchosEvents {}
