/*
 * Draws one fuel pump out of small rectangles measured from its top left corner. The body goes
 * down first, and the badge, display, keypad, lower panel and two hoses are laid over it, so the
 * order of the calls is the stacking order. Colours passed through `L` follow the light of the
 * canopy, while the plain ones, such as the digits, are painted as given.
 */
import type { Contexto } from "../../platform";
import { curva, pxR, pxRets, traco } from "../art";
import { logoPostoBrasil } from "../../venues";

/** A fuel pump, 18 × 46; `L` is the light of the canopy. */
export function bombaPosto(g: Contexto, x: number, y: number, L: (cor: string) => string): void {
  pxRets(
    g,
    [
      [2, 2, 18, 44, "#00000055"],
      [0, 0, 18, 46, "#14131a"],
      [1, 8, 16, 37, L("#e6e6ea")],
      [1, 8, 1, 31, L("#ffffff")],
      [16, 8, 1, 31, L("#a8a8b4")],
      [1, 1, 16, 7, L("#1f8a3a")],
      [1, 1, 16, 0.5, L("#5ac878")],
      [1, 7.5, 16, 0.5, L("#f2d21b")],
      [1, 36.5, 16, 1, L("#f2d21b")],
    ],
    x,
    y,
  );
  logoPostoBrasil(g, x + 5.5, y + 1.5);
  mostrador(g, x, y);
  teclado(g, x, y, L);
  pxRets(
    g,
    [
      [1, 39, 16, 6, "#22212a"],
      [1, 39, 16, 0.5, "#3c3a48"],
    ],
    x,
    y,
  );
  mangueira(g, x, y, -1, "#2f9a4a");
  mangueira(g, x, y, 1, "#e2661f");
}

/** Litres and price in green digits. */
function mostrador(g: Contexto, x: number, y: number): void {
  pxRets(
    g,
    [
      [3, 11, 12, 11, "#0c0d14"],
      ...([13, 16] as const).flatMap((dy) => [4, 6.5, 9, 11.5].map((dx) => [dx, dy, 2, 1.5, "#3ae07a"] as const)),
      [4, 19, 4, 1.5, "#e8ff9a"],
      [9, 19.5, 5, 1, "#ff9a2a"],
    ],
    x,
    y,
  );
  // The glow is laid last and reaches one unit past the panel on each side, so it tints the digits
  // and the rim alike.
  pxR(g, x + 2, y + 10, 14, 13, "rgba(58,224,122,.1)");
}

function teclado(g: Contexto, x: number, y: number, L: (cor: string) => string): void {
  for (const [i, cor] of ["#2f9a4a", "#e2661f", "#6a707c"].entries()) {
    pxR(g, x + 2.5 + 4.5 * i, y + 25, 4, 3, L(cor));
    pxR(g, x + 2.5 + 4.5 * i, y + 25, 4, 0.5, "#ffffff55");
  }
  pxR(g, x + 3, y + 30, 12, 6, L("#3a3c46"));
  // Four keys a row: i = 5 is column 1 of row 1, at x + 6.75, y + 33.5.
  for (let i = 0; i < 8; i++) pxR(g, x + 4 + 2.75 * (i % 4), y + 31 + 2.5 * Math.floor(i / 4), 1.5, 1.5, L("#c8ccd4"));
}

/** Hose, holster and nozzle on the left (-1) or right (1) side. */
function mangueira(g: Contexto, x: number, y: number, lado: -1 | 1, cor: string): void {
  const borda = lado < 0 ? x - 3 : x + 18;
  const raiz = borda + 1.5;
  // The hose comes before the holster, which covers its lower end at y + 30.
  traco(g, "#121218", 1, curva([raiz, y + 9], [raiz + 9 * lado, y + 20], [raiz, y + 30]));
  pxR(g, borda, y + 22, 3, 9, "#1c1b24");
  pxR(g, borda, y + 22, 3, 0.5, "#4a4858");
  pxR(g, borda + 0.5, y + 19.5, 2, 4, cor);
}
