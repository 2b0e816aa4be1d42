/** The slot that the player looks at; null until the yard's window chooses one. */
export let patioSel: number | null = null;

export const poePatioSel = (vaga: number | null): void => {
  patioSel = vaga;
};
