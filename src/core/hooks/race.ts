/** What other rooms ask of `race`. Optional: without it the caller goes on with its default. */
export interface GanchosRace {}
