import { clamp, ganchos, type Save } from "../../core";
import { CARS, NIVEIS } from "../../catalogue";

/** Act, garage level and cars as this version knows them. */
export function saneiaSave(s: Save): void {
  const { ATOS } = ganchos;
  // A save from a later version keeps its place in the story for when this device catches up.
  if (ATOS && s.ato >= ATOS.length) {
    s.atoSalvo = Math.max(s.atoSalvo ?? 0, s.ato);
    s.ato = ATOS.length - 1;
  }
  s.nivel = clamp(s.nivel, 1, Math.max(...Object.keys(NIVEIS).map(Number)));

  s.owned = s.owned.filter((id) => id in CARS);
  if (!(s.cur in CARS)) s.cur = s.owned[0] ?? "fernao";
  if (!s.owned.includes(s.cur)) s.owned.unshift(s.cur);
}
