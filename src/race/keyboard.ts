/** One key of the race; true when the race handled it. */
export function teclaCorrida(_tecla: string, _apertada: boolean): boolean {
  return false;
}
