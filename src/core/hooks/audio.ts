/** What other rooms ask of `audio`. Optional: without it the caller goes on with its default. */
export interface GanchosAudio {}
