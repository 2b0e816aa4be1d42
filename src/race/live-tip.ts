/** Refreshes the tip over the race. */
export function atualizaDica(): void {}
