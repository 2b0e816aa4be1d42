/** What other rooms ask of `instruments`. Optional: without it the caller goes on with its default. */
export interface GanchosInstruments {}
