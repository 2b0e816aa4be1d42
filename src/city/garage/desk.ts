/*
 * Paints the garage's computer desk and the electrics on the wall beside it, all at fixed stage
 * coordinates. The desk goes from its shadow and legs up to the top, and then calls the painters
 * of the monitor, the keyboard and the computer's case. Later shapes cover the ends of earlier
 * ones, so the order of the calls shapes the picture.
 */
import type { Contexto } from "../../platform";
import { caixaHD, curva, pontilhado, pxR, pxRets, traco } from "../art";

const CABO = "#141418";
const LED = "#39ff14";

/** Desk with the computer; what its screen shows is drawn in every frame. */
export function escrivaninhaGaragem(g: Contexto): void {
  pxR(g, 98, 197.5, 64, 3, "rgba(0,0,0,.35)");
  for (const x of [102, 151]) caixaHD(g, x, 160, 5, 40, "#4a3420");
  pxR(g, 107, 161, 44, 3, "rgba(0,0,0,.3)");
  caixaHD(g, 126, 161, 25, 9, "#6a4a2e");
  pxR(g, 135, 164.5, 7, 1.5, "#e0b02a");
  pxR(g, 135, 166, 7, 0.5, "#2a1c10");
  caixaHD(g, 100, 155, 58, 6, "#7a5a3a");
  pontilhado(g, 101, 156.5, 56, 3.5, "#6a4a2e", 2);
  // These stand on the desk's top at y 155 and overlap it, so they come after it.
  monitor(g);
  teclado(g);
  gabinete(g);
}

function monitor(g: Contexto): void {
  caixaHD(g, 122, 151, 16, 5, "#a8a08a");
  caixaHD(g, 108, 119, 44, 34, "#cfc7ae");
  pxRets(g, [
    [109, 119.5, 42, 1, "#ece6d2"],
    [110, 121, 40, 29, "#a8a08a"],
    [111, 122, 38, 27, "#1b1d22"],
    [146, 150.5, 3, 1.5, LED],
    [112, 151, 8, 0.5, "#8a8270"],
  ]);
}

function teclado(g: Contexto): void {
  caixaHD(g, 104, 152, 50, 4, "#d8d0b8");
  // The second row sits half a pixel to the right of the first; the keys end at 151, within the
  // keyboard's 104 to 154.
  for (let k = 0; k < 23; k++) {
    pxR(g, 105.5 + 2 * k, 153, 1, 0.5, "#8a8270");
    pxR(g, 106 + 2 * k, 154, 1, 0.5, "#8a8270");
  }
}

function gabinete(g: Contexto): void {
  traco(g, CABO, 1, curva([116, 194], [134, 194], [140, 170]));
  caixaHD(g, 104, 189, 12, 11, "#cfc7ae");
  pxRets(g, [
    [106, 191, 8, 1.5, "#8a8270"],
    [106, 193.5, 8, 0.5, "#8a8270"],
    [106, 197, 2, 1, LED],
  ]);
}

/** Breaker box with its conduits and the overloaded socket. */
export function quadroLuzGaragem(g: Contexto): void {
  // The pipes run down to y 68, and the box painted later from y 66 hides their ends.
  for (const x of [154, 164]) {
    pxRets(g, [
      [x, -2, 2.5, 70, "#9a9a94"],
      [x, -2, 0.5, 70, "#c4c4be"],
      [x + 2, -2, 0.5, 70, "#6a6a64"],
    ]);
  }
  for (const y of [18, 44]) pxR(g, 153, y, 15, 1.5, "#6a6a64");
  pxR(g, 148, 68, 28, 30, "rgba(0,0,0,.25)");
  caixaHD(g, 146, 66, 28, 30, "#9aa0aa");
  caixaHD(g, 149, 70, 22, 18, "#5a5f6c", { luz: false });
  for (let k = 0; k < 6; k++) {
    const x = 151 + 3.2 * k;
    pxR(g, x, 73, 2, 6, "#f2f0e8");
    // The levers of breakers 0 and 3 are down at y 77, the other four up at 73.
    pxR(g, x, k % 3 === 0 ? 77 : 73, 2, 2, CABO);
  }
  pxRets(g, [
    [151, 82, 18, 3, "#3a3d48"],
    [152, 89, 16, 1, "#c8201a"],
    [171, 78, 1.5, 4, "#3a3d48"],
    [164, 96, 1, 42, CABO],
  ]);
  // Each pair is the cable's end on the floor side and then its control point, the reverse of the
  // order in which the curve takes them.
  for (const [fim, meio] of [
    [
      [158, 157],
      [163, 154],
    ],
    [
      [156, 197],
      [168, 186],
    ],
  ] as const) {
    traco(g, CABO, 1, curva([164, 145], meio, fim));
  }
  // Comes after the cables because it covers their common start at (164, 145).
  caixaHD(g, 160, 138, 10, 10, "#f2f0e8");
  for (const y of [140.5, 144.5]) {
    pxR(g, 162.5, y, 1, 1.5, CABO);
    pxR(g, 166.5, y, 1, 1.5, CABO);
  }
}
