/** Fills the emptied interface layer. */
export function renderCorridaUI(): void {}
