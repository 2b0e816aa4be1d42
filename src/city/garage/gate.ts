/*
 * Paints the right side of the garage: the wooden post, the masonry pillar, the iron gate and the
 * exit sign. The pillar, the gate's opening and the sign take their place from the shared
 * measures, while the post and the gate are placed by the caller. Only the pillar draws from the
 * garage's generator, so its turn among the painters counts.
 */
import type { Contexto } from "../../platform";
import { pxText } from "../../shell";
import { caixaHD, GAR, poligono, pxR, pxRets, ruido, traco } from "../art";

/** Wooden post under the edge of the roof. */
export function esteioGaragem(g: Contexto, x: number): void {
  const braco = [
    [x - 18, -2],
    [x + 1, 18],
  ] as const;
  // The brace comes before the post, which covers its lower end at x + 1.
  traco(g, "#5a3a20", 3, braco);
  traco(g, "#8a5c34", 1.8, braco);
  pxR(g, x - 3, 199, 18, 2.5, "rgba(0,0,0,.35)");
  pxRets(g, [
    [x, -15, 9, 207, "#5a3a20"],
    [x + 0.5, -15, 8, 207, "#8a5c34"],
    [x + 1, -15, 1.5, 207, "#b07a4a"],
    [x + 6.5, -15, 2, 207, "#6a4426"],
  ]);
  // Short marks of grain, each 7 px lower than the last and shifted by 0, 1 or 2 px in turn; they
  // end above the stone foot at y 192.
  for (let y = -10, i = 0; y < 188; y += 7, i++) pxR(g, x + 3 + (i % 3), y, 0.5, 4, "#6a4426");
  caixaHD(g, x - 3, 192, 15, 8, "#9a958a");
}

/** Masonry pillar of the gate. */
export function pilarDoPortao(g: Contexto, R: () => number): void {
  const x = GAR.pilar;
  caixaHD(g, x, 46, 12, 154, "#e2d6b2");
  ruido(g, x + 1, 50, 10, 140, ["#d2c6a2", "#eadfbe"], 0.6, R);
  pxRets(g, [
    [x + 0.5, 47, 1.5, 153, "#f2e8cc"],
    [x + 9.5, 47, 2, 153, "#b8ac8a"],
    [x, 47, 12, 1.5, "rgba(0,0,0,.25)"],
  ]);
  caixaHD(g, x - 2, 42, 16, 5, "#c8bc98");
}

/** Iron gate from x0 to x1, which is past the edge of the screen. */
export function portaoGaragem(g: Contexto, x0: number, x1: number, noite: boolean): void {
  // Night is a second set of colours here, chosen before anything is painted.
  const [ferro, luz, ponta, trinco] = noite
    ? ["#141418", "#3a3c46", "#8a8e98", "#2a2a30"]
    : ["#24262c", "#5a5e6a", "#d8dce4", "#4a4e58"];
  pxR(g, x0, 196, x1 - x0, 4, "rgba(0,0,0,.35)");
  // A bar every 6 px: from 608 to 646 they stand at 611, 617 and so on up to 641.
  for (let x = x0 + 3; x < x1; x += 6) {
    pxR(g, x, 62, 1.5, 136, ferro);
    pxR(g, x, 64, 0.5, 134, luz);
    poligono(g, ponta, [
      [x - 1, 63],
      [x + 0.75, 57],
      [x + 2.5, 63],
    ]);
    pxR(g, x - 0.5, 63, 2.5, 1, luz);
  }
  for (const y of [70, 130, 190]) {
    pxR(g, x0, y, x1 - x0, 3, ferro);
    pxR(g, x0, y, x1 - x0, 0.5, luz);
  }
  pxR(g, x0, 60, 2.5, 138, ferro);
  pxR(g, x0, 60, 0.5, 138, luz);
  caixaHD(g, x0 + 2, 116, 6, 10, trinco);
  // The shackle's legs end at y 124, where the padlock's body begins.
  traco(g, "#8a8e98", 0.5, [
    [x0 + 3.5, 124],
    [x0 + 3.5, 122],
    [x0 + 6, 122],
    [x0 + 6, 124],
  ]);
  caixaHD(g, x0 + 2.5, 124, 5, 5, "#c9a24a");
  pxR(g, x0 + 4.5, 126, 1, 1.5, "#2a1c08");
}

export function placaSaida(g: Contexto): void {
  // The wires reach down to y 6, and the sign painted next from y 5 covers their ends.
  for (const x of [611, 637]) pxR(g, x, -2, 0.5, 8, "#1a1a20");
  caixaHD(g, GAR.portao, 5, 34, 10, "#1fa83a");
  pxText(g, "SAIR", 623, 7.5, "#06240a", 1, "center");
}
