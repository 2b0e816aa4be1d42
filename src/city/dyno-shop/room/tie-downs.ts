/*
 * Draws what holds a car in place: wedges at a standing wheel and straps down to the floor. Both
 * work from the wheel's middle and radius, with the floor at a fixed height.
 */
import type { Contexto } from "../../../platform";
import { poligono, pxR, pxRets } from "../../art";

/** Wedges before and behind a wheel that stands still. */
export function calcos(g: Contexto, wx: number, r: number): void {
  // Each wedge reaches 2 px under the wheel: at wx 100 and r 12 the wheel spans 88 to 112, the
  // wedges 81 to 90 and 110 to 119.
  for (const x of [wx - r - 7, wx + r - 2].map(Math.round)) {
    pxRets(g, [
      [x - 0.5, 257.5, 10, 9, "#0c0c12"],
      [x, 258, 9, 8, "#e0b02a"],
      [x, 258, 9, 1, "#ffe08a"],
      [x + 2, 261, 5, 1, "#14131c"],
      [x + 2, 263, 5, 1, "#14131c"],
    ]);
  }
}

/** Strap from a wheel to its anchor in the floor, to the left (-1) or the right (1). */
export function cinta(g: Contexto, wx: number, r: number, s: -1 | 1): void {
  const ax = wx + s * (r + 18);
  pxR(g, Math.round(ax - 3), 265, 6, 3, "#3a3f4c");
  pxR(g, Math.round(ax - 2), 265.5, 4, 1, "#8d95a6");
  const [dx, dy] = [wx + 0.2 * s * r - ax, -1.1 * r];
  const comp = Math.hypot(dx, dy);
  for (const [esp, cor] of [
    [3, "#6a4a08"],
    [1.8, "#e0b02a"],
  ] as const) {
    // Half the thickness along the strap's normal, so the band is equally wide at every slope. The
    // thinner second pass leaves a dark edge.
    const [px, py] = [(-dy / comp) * (esp / 2), (dx / comp) * (esp / 2)];
    poligono(g, cor, [
      [ax + px, 266 + py],
      [ax + dx + px, 266 + dy + py],
      [ax + dx - px, 266 + dy - py],
      [ax - px, 266 - py],
    ]);
  }
  const [cx, cy] = [Math.round(ax + 0.35 * dx), Math.round(266 + 0.35 * dy)];
  pxR(g, cx - 3, cy - 2.5, 6, 5, "#14131c");
  pxR(g, cx - 2, cy - 1.5, 4, 1, "#8d95a6");
  pxR(g, cx - 2, cy + 0.5, 4, 1, "#c8201a");
}
