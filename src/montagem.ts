/**
 * The one place that says in which order the rooms hook into each other. Loading a module does nothing;
 * the game, the tests and the tools all call `monta()` once before anything else.
 */
let montado = false;

export function monta(): void {
  if (montado) return;
  montado = true;

  // ── foundation ──

  // ── game ──
}
