/** Ice for the water-to-air intercooler, bought once per car and day: 1 bought, 0 not paid, null not needed. */
export function geloDoDia(): 0 | 1 | null {
  return null;
}
