/** What other rooms ask of `lessons`. Optional: without it the caller goes on with its default. */
export interface GanchosLessons {}
