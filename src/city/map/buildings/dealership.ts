/*
 * Paints the dealership on the city map, back to front: lot, showroom, glass front, workshop,
 * pennants, flagpoles and the cars for sale. Coordinates are fixed on the map, except for the cars
 * on show, which are built at (0, 0) and shifted into place.
 */
import type { Contexto } from "../../../platform";
import { pxText } from "../../../shell";
import { pxR, pxRets, type Ret, tomCor } from "../../art";
import { carroMapa, loteMapa } from "../small-pieces";

const AZUL = "#3f86e8";
const BANDEIRINHAS = ["#c8313a", "#e0b02a", AZUL, "#f2f0e8", "#3ac08a", "#e2661f"] as const;
const A_VENDA = [
  [306, "#c8313a"],
  [319, "#f2f0e8"],
  [332, AZUL],
  [345, "#e0b02a"],
  [358, "#3a3846"],
] as const;

/** A car on show behind the glass, corner at (0, 0). */
const exposto = (cor: string): Ret[] => [
  [2.5, 0, 6, 2.5, cor],
  [3, 0.5, 5, 1.5, "#1a2230"],
  [0, 2, 12, 3, cor],
  [0, 2, 12, 0.5, tomCor(cor, 1.3)],
  [1.5, 4, 2, 2, "#14131c"],
  [8.5, 4, 2, 2, "#14131c"],
];

const SALAO: readonly Ret[] = [
  [308, 290, 47, 24, "#00000048"],
  [306, 287, 47, 6, "#d6d8de"],
  [306, 287, 47, 0.5, "#f6f8fc"],
  [306, 293, 47, 7, AZUL],
  [306, 293, 47, 0.5, "#8abaff"],
  [306, 299.5, 47, 0.5, "#24508e"],
  [306, 300, 47, 12, "#7fb2dc"],
  [306, 310, 47, 2, "#5a7a9a"],
];

/**
 * The cars come first, then glints and glazing bars over them, which puts them behind the glass.
 * The door comes last because it has to cover the bar at 346.
 */
function vidraca(g: Contexto): void {
  pxRets(g, exposto("#c8313a"), 309, 304.5);
  pxRets(g, exposto("#f2f0e8"), 326, 304.5);
  for (const [x, y] of [
    [310, 301.5],
    [317, 302.5],
    [326, 301.5],
    [334, 302.5],
  ]) {
    pxR(g, x, y, 3, 0.5, "#d8eeff");
    pxR(g, x - 1, y + 1, 2, 0.5, "#b8daf4");
  }
  for (let x = 306; x < 353; x += 8) pxR(g, x, 300, 0.5, 12, "#d8eeff");
  pxRets(g, [
    [342, 302, 8, 10, "#1a2230"],
    [342, 302, 8, 0.5, "#d8eeff"],
    [345.5, 302, 0.5, 10, "#5a7a9a"],
  ]);
}

function oficina(g: Contexto): void {
  pxRets(g, [
    [356, 294, 17, 20, "#00000048"],
    [354, 291, 17, 21, "#b8bac2"],
    [354, 291, 17, 5, "#d6d8de"],
    [354, 291, 17, 0.5, "#f6f8fc"],
    [356, 299, 13, 13, "#5d626e"],
  ]);
  for (let y = 300.5; y < 312; y += 1.5) pxR(g, 356, y, 13, 0.5, "#454a55");
}

/** A cord with pennants that sags between the flagpoles. */
function cordao(g: Contexto): void {
  // The cord runs from pole to pole as a parabola: `t` goes from 0 towards 1, and `12 * t * (1 -
  // t)` peaks at 3 in the middle. So y is 285 at the ends and 288 at x = 338.
  for (let x = 304; x <= 371; x++) {
    const t = (x - 304) / 68;
    const y = Math.round(285 + 12 * t * (1 - t));
    pxR(g, x, y, 1, 0.5, "#2a2830");
    // A pennant hangs at every fourth x, from 306 on. The six colours then start over: 306 is red,
    // and so is 330.
    if ((x - 304) % 4 !== 2) continue;
    pxR(g, x - 0.5, y + 0.5, 1.5, 1.5, BANDEIRINHAS[Math.floor((x - 304) / 4) % BANDEIRINHAS.length]);
  }
}

function mastro(g: Contexto, x: number, cor: string): void {
  pxR(g, x, 279, 1, 10, "#5a5f6c");
  pxR(g, x + 1, 279, 4, 3, cor);
  pxR(g, x + 1, 279, 4, 0.5, tomCor(cor, 1.3));
}

/** The dealership, with its cars for sale in front. */
export function miniConcessionariaMapa(g: Contexto): void {
  // Matches the dealership's `box` in `LUGARES`, the area to press.
  loteMapa(g, 302, 284, 72, 40, "#4e4c58");
  for (let x = 304; x < 374; x += 13) pxR(g, x, 313, 0.5, 10, "#d8d4c4");
  pxRets(g, SALAO);
  pxText(g, "ZERO KM", 329.5, 294, "#f2f0e8", 1, "center");
  vidraca(g);
  oficina(g);
  cordao(g);
  mastro(g, 303, AZUL);
  mastro(g, 372, "#e0b02a");
  for (const [x, cor] of A_VENDA) {
    carroMapa(g, x, 315, cor);
    pxR(g, x + 7, 316, 1, 1, "#ffd23a");
  }
}
