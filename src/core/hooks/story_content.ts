/** What other rooms ask of `story_content`. Optional: without it the caller goes on with its default. */
export interface GanchosStoryContent {}
