/** What other rooms ask of `menus`. Optional: without it the caller goes on with its default. */
export interface GanchosMenus {}
