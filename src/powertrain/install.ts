/** What the rooms below, the race and the workshop call. One line a subject. */
export function instalaMecanica(): void {}

/** Listeners on the page. */
export function instalaMecanicaNaPagina(): void {}
