/** What other rooms ask of `story`. Optional: without it the caller goes on with its default. */
export interface GanchosStory {}
