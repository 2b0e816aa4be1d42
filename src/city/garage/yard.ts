/*
 * Paints the yard side of the garage in three separate pictures: the house door, the washing line
 * and the laundry tank. Each exported function lays its shapes from back to front at fixed places,
 * so moving a call changes what covers what. The garments share one height function with the line
 * they hang on, and so follow its sag. The racing number reaches the plaque and the shirt only
 * after it is cut to three characters.
 */
import type { Contexto } from "../../platform";
import { pxText } from "../../shell";
import { arco, caixaHD, curva, elipse, type Ponto, poligono, pontilhado, pxR, pxRets, tomCor, traco } from "../art";

// The left side of the garage, which is still the back yard of a house.

/** As much of the racing number as fits a shirt or a plaque. */
const tresLetras = (num: number): string => String(num).slice(0, 3);

const FERRO = "#1a1a1e";

/** Door into the house, with its lamp, its step and the number plaque. */
export function portaCasa(g: Contexto, num: number): void {
  caixaHD(g, 4, 72, 46, 126, "#e8e0cc");
  pxR(g, 8, 76, 38, 122, "#6a3e22");
  caixaHD(g, 10, 78, 34, 120, "#8a5430");
  // The glass comes before the lock plate, which overlaps the lower right corner of its frame.
  vidroComGrade(g);
  caixaHD(g, 14, 136, 26, 56, "#7a4a2a", { luz: false });
  pontilhado(g, 16, 138, 22, 52, "#6a3e22", 3);
  pxRets(g, [
    [14.5, 191, 25, 0.5, "#a8704a"],
    [39, 136.5, 0.5, 55, "#a8704a"],
    [36, 128, 5, 8, "#5a3018"],
  ]);
  caixaHD(g, 37, 130, 4, 3, "#e0b02a");
  // The step starts at y 196 and covers the foot of the door and its frame, which reach down to
  // 198.
  caixaHD(g, 0, 196, 54, 5, "#a8a296");
  caixaHD(g, 8, 201, 38, 3, "#7a5a3a");
  for (let x = 9; x < 45; x += 2) pxR(g, x, 201.5, 0.5, 2, "#a07a4e");
  luminaria(g);
  caixaHD(g, 50, 92, 14, 10, "#f2ead8");
  pxR(g, 50.5, 92.5, 13, 1, "#2a6ac8");
  // 57 is the middle of the plaque, 50 + 14 / 2. A number such as 1234 shows as 123.
  pxText(g, tresLetras(num), 57, 95, "#2a3a6a", 1, "center");
}

function vidroComGrade(g: Contexto): void {
  pxR(g, 13, 81, 28, 48, "#5a3018");
  pxR(g, 14, 82, 26, 46, "#7a98aa");
  // Stripes of 1.2 px every 2 px let 0.8 px of the darker pane show between them, like ribbed
  // glass.
  for (let x = 14; x < 40; x += 2) pxR(g, x, 82, 1.2, 46, "#a8c8d8");
  for (let x = 17; x < 40; x += 5) pxR(g, x, 82, 1, 46, FERRO);
  for (const y of [92, 116]) pxR(g, 14, y, 26, 1, FERRO);
  // The rings sit on the second and fourth bars, at y 104, halfway between the crossbars at 92 and
  // 116.
  for (const x of [22, 32]) traco(g, FERRO, 1, arco(x, 104, 3, 3));
}

function luminaria(g: Contexto): void {
  pxR(g, 17, 58, 20, 2, "#2a2a30");
  pxR(g, 17, 58, 20, 0.5, "#5a5f6c");
  elipse(g, "#2a2a30", 27, 64, 11, 6);
  elipse(g, "#e8dcb0", 27, 64, 9.5, 4.8);
  elipse(g, "#fff4d0", 25, 62.5, 4, 1.5);
  for (const x of [21, 27, 33]) pxR(g, x, 59.5, 0.5, 9, "#2a2a30");
  pxR(g, 17.5, 63.5, 19, 0.5, "#2a2a30");
}

const VARAL = { x0: 6, x1: 156 } as const;

/** Height of the washing line at x. */
function fioDoVaral(x: number): number {
  const t = (x - VARAL.x0) / (VARAL.x1 - VARAL.x0);
  // y grows downwards: the line starts at 22, ends at 18 and sags by up to 7 px. In the middle, x
  // = 81, t is 0.5 and the height is 22 - 2 + 7 = 27.
  return 22 - 4 * t + 28 * t * (1 - t);
}

/** Where something hangs whose middle is at x. */
const preso = (x: number): number => Math.round(2 * fioDoVaral(x)) / 2;

/** Washing line: the laundry of somebody who races on Sundays. */
export function varalGaragem(g: Contexto, num: number): void {
  for (const x of [VARAL.x0, VARAL.x1]) caixaHD(g, x - 2, fioDoVaral(x) - 3, 4, 5, "#5a5f6c");
  // The shadow goes first, 1 px lower, so that the bright line lies over it.
  for (const [cor, dy] of [
    ["rgba(60,40,20,.4)", 1],
    ["#d8d4c8", 0],
  ] as const) {
    const fio: Ponto[] = [];
    for (let x = VARAL.x0; x <= VARAL.x1; x += 2) fio.push([x, fioDoVaral(x) + dy]);
    traco(g, cor, 0.6, fio);
  }
  toalha(g, 14, preso(22));
  // The height is taken at the middle of the garment, not at its left edge: the shirt starts at 40
  // and its middle is at 53, where the line's 26.77 rounds to 27.
  camisa(g, 40, preso(53), tresLetras(num));
  bandeirinha(g, 74, preso(80));
  calca(g, 92, preso(101));
  [118, 126, 134].forEach((x, i) => {
    meia(g, x, preso(x + 2), i === 1 ? "#14131c" : "#f2f0e8");
  });
}

/**
 * The peg reaches 2 px above and 2 px below y, so it grips both line and cloth. It has to be drawn
 * after the garment, or the cloth would hide its lower half.
 */
function pregador(g: Contexto, x: number, y: number, cor: string): void {
  pxR(g, x, y - 2, 1.5, 4, cor);
  pxR(g, x, y - 2, 1.5, 1, tomCor(cor, 1.4));
}

function toalha(g: Contexto, x: number, y: number): void {
  caixaHD(g, x, y, 18, 26, "#2a7ab8");
  ["#e0b02a", "#f2f0e8", "#e0b02a"].forEach((cor, i) => {
    pxR(g, x + 0.5, y + 16 + 2 * i, 17, 1, cor);
  });
  pxRets(g, [
    [x + 5, y + 1, 1, 24, "#236aa2"],
    [x + 12, y + 1, 0.5, 24, "#3f90ce"],
  ]);
  // Twelve threads of fringe, from dx 0.5 to 17, hang below the towel's lower edge at y + 26.
  for (let dx = 0.5; dx < 18; dx += 1.5) pxR(g, x + dx, y + 26, 0.5, 1.5, "#8ac0e4");
  pregador(g, x + 2, y, "#e2661f");
  pregador(g, x + 14, y, "#3ac08a");
}

/** Outline of a T-shirt, from the left end of its collar. */
const CAMISA = [
  [8, 0],
  [18, 0],
  [23, 1],
  [28, 8.5],
  [24.5, 11],
  [24, 28],
  [2, 28],
  [1.5, 11],
  [-2, 8.5],
  [3, 1],
] as const;

function camisa(g: Contexto, x: number, y: number, num: string): void {
  const cor = "#e2661f";
  poligono(
    g,
    tomCor(cor, 0.5),
    CAMISA.map(([dx, dy]) => [x + dx, y + dy]),
  );
  // The same outline, shrunk towards its middle at (13, 14), leaves the darker first copy showing
  // as an edge. The sleeve tip at (28, 8.5) moves to (27.25, 8.72).
  poligono(
    g,
    cor,
    CAMISA.map(([dx, dy]) => [x + 13 + (dx - 13) * 0.95, y + 14 + (dy - 14) * 0.96]),
  );
  pxRets(g, [
    [x + 9, y, 8, 1.5, tomCor(cor, 0.7)],
    [x + 10.5, y + 1.5, 5, 1, tomCor(cor, 0.7)],
    [x + 3, y + 26, 20.5, 1, tomCor(cor, 0.8)],
    [x + 3, y + 6, 1, 20, tomCor(cor, 1.2)],
    [x + 1.5, y + 7, 0.5, 4, tomCor(cor, 0.7)],
    [x + 24, y + 7, 0.5, 4, tomCor(cor, 0.7)],
    [x + 19, y + 20, 0.5, 6, tomCor(cor, 0.8)],
    [x + 8, y + 21, 0.5, 5, tomCor(cor, 0.8)],
  ]);
  // The dark copy lies half a pixel right and down and comes first, as a shadow under the light
  // digits.
  pxText(g, num, x + 13.5, y + 9, "#14131c", 2, "center");
  pxText(g, num, x + 13, y + 8.5, "#f2f0e8", 2, "center");
  // The shoulders of the outline lie 1 px below its collar, so these pegs go to y + 1.
  pregador(g, x + 4, y + 1, "#c8313a");
  pregador(g, x + 20.5, y + 1, "#e0b02a");
}

function bandeirinha(g: Contexto, x: number, y: number): void {
  // The backing is 1 px wider and half a pixel taller than the 12 by 14 px of checks, which leaves
  // a thin dark edge at the sides and below.
  pxR(g, x - 0.5, y, 13, 14.5, "#6a1a20");
  for (let i = 0; i < 6; i++) {
    for (let j = 0; j < 7; j++) pxR(g, x + 2 * i, y + 2 * j, 2, 2, (i + j) % 2 === 0 ? "#c8313a" : "#f2f0e8");
  }
  pregador(g, x + 1, y, "#3f86e8");
  pregador(g, x + 9.5, y, "#e2661f");
}

function calca(g: Contexto, x: number, y: number): void {
  const cor = "#3a5a8a";
  caixaHD(g, x, y + 6, 8, 34, cor);
  caixaHD(g, x + 10, y + 6, 8, 34, cor);
  caixaHD(g, x, y, 18, 10, cor, { sombra: false });
  // The first two patches, in the cloth's own colour, cover the seam at y + 10 where the hips end
  // on the legs. Without them the trousers would look like separate boxes.
  pxRets(g, [
    [x + 0.5, y + 8, 7, 4, cor],
    [x + 10.5, y + 8, 7, 4, cor],
    [x + 0.5, y + 0.5, 17, 1.5, "#2a4468"],
    [x + 8.5, y + 0.5, 1, 1.5, "#e0b02a"],
    [x + 8.5, y + 3, 0.5, 7, "#2a4468"],
    [x + 2, y + 3.5, 4, 0.5, "#8aa4c8"],
    [x + 12, y + 3.5, 4, 0.5, "#8aa4c8"],
    [x + 3, y + 20, 2, 8, "#5a7cae"],
    [x + 13, y + 20, 2, 8, "#5a7cae"],
    [x + 0.5, y + 37, 7, 0.5, "#8aa4c8"],
    [x + 10.5, y + 37, 7, 0.5, "#8aa4c8"],
  ]);
  pregador(g, x + 2, y, "#3ac08a");
  pregador(g, x + 14, y, "#c8313a");
}

/**
 * The foot sticks out 2 px to the right of the leg. The border colour depends on the exact text of
 * `cor`: a black written in another way would get the computed shade instead.
 */
function meia(g: Contexto, x: number, y: number, cor: string): void {
  // Black would swallow the shades made from it.
  const borda = cor === "#14131c" ? "#3a3a46" : tomCor(cor, 0.72);
  pxRets(g, [
    [x, y, 4, 10, cor],
    [x, y + 8, 6, 3, cor],
    [x, y + 1, 4, 0.5, borda],
    [x, y + 2, 4, 0.5, borda],
    [x, y + 10.5, 6, 0.5, borda],
    [x + 3.5, y + 3, 0.5, 5, borda],
  ]);
  pregador(g, x + 1, y, "#e0b02a");
}

/** Laundry tank with its tap, the garden hose and a bucket. */
export function tanqueGaragem(g: Contexto): void {
  pxR(g, 56, 197, 44, 3, "rgba(0,0,0,.35)");
  pxRets(g, [
    [75, 52, 2.5, 83, "#e8e4dc"],
    [77, 52, 0.5, 83, "#a8a49a"],
    // Here it comes out of the wall.
    [73, 50, 6.5, 4, "#8a8e98"],
    [73, 50, 6.5, 0.5, "#c8ccd4"],
    [74, 70, 4.5, 2, "#8a8e98"],
    [74, 112, 4.5, 2, "#8a8e98"],
  ]);
  mangueiraDeJardim(g);
  caixaHD(g, 66, 167, 22, 33, "#b4b0a6");
  caixaHD(g, 68, 171, 18, 27, "#a8a49a", { luz: false });
  // The basin covers the top 2 px of its foot, which starts at y 167, so the two join without a
  // gap.
  caixaHD(g, 52, 149, 50, 20, "#b4b0a6");
  // Nine ridges of the washboard, each a dark groove with a thin light edge on its right.
  for (let x = 55; x <= 75; x += 2.5) {
    pxR(g, x, 152, 1, 14, "#8a867c");
    pxR(g, x + 1, 152, 0.5, 14, "#ccc8be");
  }
  caixaHD(g, 78, 153, 22, 10, "#8a867c", { luz: false });
  pxRets(g, [
    [79, 154, 20, 3, "#6a665e"],
    [79, 160, 20, 2, "#9a968c"],
    // Soap and bleach on the rim.
    [55, 147, 6, 2.5, "#2a6ac8"],
    [55, 147, 6, 0.5, "#6aa0e8"],
  ]);
  // The tap comes after the pipe, to cover its lower end at y 135. Its drop hangs at x 79.5, over
  // the hollow that starts at 78.
  torneira(g);
  caixaHD(g, 93, 140, 5, 9.5, "#f2f0e8");
  pxR(g, 94, 143.5, 3, 3, "#3f86e8");
  pxR(g, 94, 138, 3, 2.5, "#c8313a");
  balde(g);
}

function torneira(g: Contexto): void {
  caixaHD(g, 72, 133, 9, 4, "#a9aeb8");
  pxRets(g, [
    [79, 137, 2, 3, "#8a8e98"],
    [79, 137, 0.5, 3, "#d8dce4"],
    [74, 130.5, 1, 3, "#8a8e98"],
    [72, 129.5, 5, 1.5, "#c8313a"],
    [79.5, 146, 1, 2, "#a8d8f0"],
  ]);
}

function mangueiraDeJardim(g: Contexto): void {
  pxR(g, 63, 97, 3, 2, "#3a3d48");
  // Each turn is a little smaller than the last, 7 by 9 px down to 5.2 by 7.5. They overlap, as
  // the hose is 1.6 px thick, and the two greens keep them apart.
  for (let k = 0; k < 4; k++) {
    traco(g, k % 2 === 0 ? "#3aa84a" : "#2a8a3a", 1.6, arco(65, 110, 7 - 0.6 * k, 9 - 0.5 * k));
  }
  traco(g, "#3aa84a", 1.6, curva([60, 118], [57, 130], [60, 142]));
  pxR(g, 59, 141, 2.5, 3, "#e0b02a");
}

function balde(g: Contexto): void {
  pxR(g, 86, 198.5, 21, 3, "rgba(0,0,0,.35)");
  // From pi to 2 pi, with y downwards, is the upper half: the handle rises from the rim at y 184
  // to 177.
  traco(g, "#a9aeb8", 0.5, arco(96, 184, 7, 7, Math.PI, 2 * Math.PI));
  // `d` pulls only the slanted sides inwards; rim and bottom stay at 184 and 200. Drawn with 0 and
  // then 0.5, the bucket keeps a half-pixel dark edge on both sides.
  const lados = (d: number): [number, number][] => [
    [88 + d, 184],
    [104 - d, 184],
    [101.5 - d, 200],
    [90.5 + d, 200],
  ];
  poligono(g, "#0c2a5a", lados(0));
  poligono(g, "#2a6ac8", lados(0.5));
  pxRets(g, [
    [88, 184, 16, 1.5, "#0c2a5a"],
    [88.5, 184, 15, 0.5, "#5a96f0"],
    [91, 187, 1, 11, "#5a96f0"],
    [99.5, 187, 1.5, 11, "#1a4a98"],
  ]);
}
