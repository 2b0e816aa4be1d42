/** What other rooms ask of `workshop`. Optional: without it the caller goes on with its default. */
export interface GanchosWorkshop {}
