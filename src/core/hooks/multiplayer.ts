/** What other rooms ask of `multiplayer`. Optional: without it the caller goes on with its default. */
export interface GanchosMultiplayer {}
