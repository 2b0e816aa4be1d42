/*
 * Paints the petrol station of the city map out of flat rectangles at fixed town coordinates; the
 * pump and the arrow are lists around (0, 0) that are placed twice. miniPostoMapa lays the plot
 * and its paving joints, then calls the parts from back to front. No state is kept between calls:
 * what is painted later covers what came before, so the order of the calls is what gives depth.
 */
import type { Contexto } from "../../../platform";
import { pxR, pxRets, type Ret } from "../../art";
import { logoPostoBrasil } from "../../../venues";
import { loteMapa } from "../small-pieces";

const VERDE = "#1f8a3a";
const AMARELO = "#f2d21b";

/**
 * The translucent shadow reaches down to y 218, three units past the yellow edge that ends at 215.
 * It falls on the forecourt and on the tops of the pillars, so patioDasBombas has to run first.
 */
function cobertura(g: Contexto): void {
  pxR(g, 312, 202, 47, 16, "#00000048");
  pxR(g, 310, 199, 47, 14, "#c9c6be");
  pxR(g, 310.5, 199.5, 46, 11, "#f0eee8");
  for (let x = 316; x < 357; x += 6) pxR(g, x, 199.5, 0.5, 11, "#d6d3ca");
  logoPostoBrasil(g, 330, 202);
  pxRets(g, [
    [310, 211, 47, 3, VERDE],
    [310, 211, 47, 0.5, "#6ad08a"],
    [310, 214, 47, 1, AMARELO],
  ]);
}

/** A pump on its island, corner of the body at (0, 0). */
const BOMBA: readonly Ret[] = [
  [-2, 10, 9, 2, "#e0b02a"],
  [-2, 11.5, 9, 0.5, "#9a7616"],
  [0, 0, 5, 10, "#e8e8ec"],
  [4, 0, 1, 10, "#b8b8c2"],
  [0, 0, 5, 2, VERDE],
  [1, 3, 3, 2, "#0c1a12"],
  [1, 3.5, 2.5, 1, "#3ae07a"],
  [5.5, 3, 0.5, 5, "#14131c"],
  [5, 7.5, 1, 0.5, "#14131c"],
];

const CARRO: readonly Ret[] = [
  [328, 229.5, 12, 1.5, "#00000050"],
  [330, 223, 6, 2.5, "#c8313a"],
  [330.5, 223.5, 5, 1.5, "#9fd0ff"],
  [327.5, 225, 11, 3.5, "#c8313a"],
  [327.5, 225, 11, 0.5, "#ff7a7a"],
  [329, 227.5, 2, 2, "#14131c"],
  [335, 227.5, 2, 2, "#14131c"],
];

function patioDasBombas(g: Contexto): void {
  pxR(g, 310, 217, 47, 15, "#c4c2cb");
  pxR(g, 310, 215, 47, 3, "#8a8893");
  // Both pillars stand 3 units in from the ends of the pad, 310 and 357, and start at 215, where
  // the canopy's edge ends.
  for (const x of [313, 352]) {
    pxR(g, x, 215, 2, 15, "#e8e8ec");
    pxR(g, x + 1.5, 215, 0.5, 15, "#a8a6b0");
  }
  pxRets(g, CARRO);
  for (const x of [320, 341]) pxRets(g, BOMBA, x, 219);
}

/**
 * The foot of the pole, down to y 208, goes behind the shop's roof, which starts at 205: loja has
 * to come after.
 */
function totem(g: Contexto): void {
  pxR(g, 365, 190, 3, 18, "#8a8893");
  pxR(g, 359, 178, 15, 18, "#0a3a18");
  pxR(g, 360, 179, 13, 16, VERDE);
  pxR(g, 360, 179, 13, 6, AMARELO);
  logoPostoBrasil(g, 364, 180, 0.7);
  // Rows at y 186, 189 and 192. A panel is 2.5 high, so half a unit stays free between two of
  // them, and the last ends at 194.5, just inside the green that ends at 195.
  for (let i = 0; i < 3; i++) {
    const y = 186 + 3 * i;
    pxR(g, 361, y, 11, 2.5, "#0c0b10");
    for (const x of [362, 364.5, 368, 370]) pxR(g, x, y + 0.5, 1.5, 1.5, "#ff9a2a");
  }
}

const LOJA: readonly Ret[] = [
  [359, 208, 18, 26, "#00000048"],
  [358, 205, 17, 27, "#e9e7e0"],
  [358, 205, 17, 6, "#d6d3ca"],
  [358, 205, 17, 0.5, "#f6f4ee"],
  [358, 211, 17, 3, VERDE],
  [358, 211, 17, 0.5, "#6ad08a"],
  [358, 214, 17, 0.5, AMARELO],
  [359.5, 215.5, 10, 11, "#8a8893"],
  [360, 216, 9, 10, "#ffe2a0"],
  [370.5, 217, 4, 15, "#3a3c46"],
  [371, 217.5, 3, 8, "#ffe2a0"],
  [374, 214.5, 1, 17.5, "#bfbcb2"],
];

function loja(g: Contexto): void {
  pxRets(g, LOJA);
  for (let y = 217; y < 221; y += 1) pxR(g, 360, y, 9, 0.5, "#d8b878");
  pxRets(g, [
    [361, 223, 2, 3, "#c8313a"],
    [364, 222.5, 1.5, 3.5, "#3f86e8"],
    [366.5, 223.5, 2, 2.5, VERDE],
  ]);
}

/** An arrow painted on the ground, pointing up. */
const SETA: readonly Ret[] = [
  [1.5, -1, 1, 0.5, "#f2f0e8"],
  [1, -0.5, 2, 0.5, "#f2f0e8"],
  [0.5, 0, 3, 0.5, "#f2f0e8"],
  [1.5, 0.5, 1, 1.5, "#f2f0e8"],
];

/** Posto Brasil, where the street racers meet. */
export function miniPostoMapa(g: Contexto): void {
  loteMapa(g, 308, 198, 70, 38, "#9a97a2");
  for (let x = 316; x < 378; x += 8) pxR(g, x, 199, 0.5, 37, "#8b8893");
  for (let y = 206; y < 236; y += 8) pxR(g, 309, y, 69, 0.5, "#8b8893");
  patioDasBombas(g);
  cobertura(g);
  for (const x of [318, 340]) pxRets(g, SETA, x, 233);
  totem(g);
  loja(g);
}
