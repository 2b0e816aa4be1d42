import type { Contexto } from "../../platform";
import { pxR, pxRets, type Ret } from "../art";
import { telhado } from "./small-pieces";

// The houses of the town, a few pixels each. Their details draw from a generator of their own: the one that places
// them must not notice.

/** Roofs, each with its dark edge. */
export const TELHADOS = [
  ["#8a5a4a", "#5e3a30"],
  ["#6a6e86", "#44465a"],
  ["#9a8a6a", "#6a5e46"],
  ["#5a7a8a", "#3a5260"],
  ["#a06a4a", "#6e4630"],
  ["#7a6a8a", "#4e4460"],
] as const;

/** Painted walls, each with the shade under its eave. */
const PAREDES = [
  ["#d8c9a4", "#a8966e"],
  ["#c8d0d6", "#8e98a2"],
  ["#dcb49a", "#aa7e64"],
  ["#b4c8b0", "#7e967a"],
  ["#d8cfe0", "#a096ac"],
  ["#e2d28a", "#ae9c58"],
] as const;

const VIDRO = "#3a5a7a";
const LUZ = "#ffe2a0";

/** Height of the wall that shows below the roof. */
const FACHADA = 4;

/** The wall to the street; returns where its door is. */
function fachada(g: Contexto, x: number, y: number, w: number, D: () => number): number {
  const [parede, sombra] = PAREDES[Math.floor(D() * PAREDES.length)];
  const porta = 2 + Math.floor(D() * (w - 6));
  pxR(g, x + 0.5, y, w - 1, FACHADA, parede);
  pxR(g, x + 0.5, y, w - 1, 0.5, sombra);
  for (let jx = 2; jx < w - 3; jx += 4) {
    if (Math.abs(jx - porta) < 3) continue;
    pxR(g, x + jx, y + 1, 2, 1.5, D() < 0.25 ? LUZ : VIDRO);
    pxR(g, x + jx, y + 2.5, 2, 0.5, sombra);
  }
  pxR(g, x + porta, y + 1, 1.5, FACHADA - 1, "#4a3428");
  // A path from the door to the lawn.
  pxR(g, x + porta - 0.5, y + FACHADA, 2.5, 3, "#8a867c");
  return porta;
}

/** Tiles that fall to the front and to the back of a ridge. */
function duasAguas(g: Contexto, x: number, y: number, w: number, h: number): void {
  const cumeeira = Math.round(h * 0.45);
  pxR(g, x + 1, y + 1, w - 2, cumeeira - 1, "#ffffff12");
  for (let dy = 2.5; dy < h - 1; dy += 1.5) pxR(g, x + 1, y + dy, w - 2, 0.5, "#00000024");
  pxR(g, x + 1, y + cumeeira, w - 2, 0.5, "#ffffff40");
}

/** Long sheets beside a ridge that runs to the street. */
function chapas(g: Contexto, x: number, y: number, w: number, h: number): void {
  const meio = Math.round(w / 2);
  pxR(g, x + meio, y + 1, w - meio - 1, h - 2, "#00000026");
  for (let dx = 2.5; dx < w - 1; dx += 2) pxR(g, x + dx, y + 1, 0.5, h - 2, "#00000020");
  pxR(g, x + meio - 0.5, y + 1, 1, h - 2, "#ffffff30");
}

const CAIXA_DAGUA: readonly Ret[] = [
  [0.5, 1, 4, 3.5, "#00000040"],
  [0, 0.5, 4, 3, "#2f6cb0"],
  [0.5, 0, 3, 4, "#2f6cb0"],
  [0.5, 0.5, 3, 2, "#6aa4e0"],
  [1, 0.5, 1.5, 1, "#a8cdf4"],
];

const ROUPAS = ["#f2f0e8", "#c8313a", "#3f86e8", "#e0b02a", "#3ac08a"] as const;

/** A flat roof with its parapet, the water tank and what hangs there to dry. */
function laje(g: Contexto, x: number, y: number, w: number, h: number, D: () => number): void {
  pxR(g, x + 2, y + 2, w - 4, h - 3, "#00000022");
  pxR(g, x + 2, y + 2, w - 4, 0.5, "#00000040");
  pxRets(g, CAIXA_DAGUA, x + (D() < 0.5 ? 2.5 : w - 7), y + 2.5);
  if (w < 16) return;
  const varal = y + h - 3;
  pxR(g, x + 3, varal, w - 6, 0.5, "#2a2830");
  for (let dx = 3.5; dx < w - 5; dx += 2) pxR(g, x + dx, varal + 0.5, 1, 1, ROUPAS[Math.floor(D() * ROUPAS.length)]);
}

const PARABOLICA: readonly Ret[] = [
  [0.5, 0.5, 2.5, 2.5, "#00000040"],
  [0, 0.5, 2.5, 1.5, "#e8e6e0"],
  [0.5, 0, 1.5, 2.5, "#e8e6e0"],
  [1, 1, 0.5, 0.5, "#5a5f6c"],
];

const PISCINA: readonly Ret[] = [
  [0, 0, 6.5, 4, "#c9c6be"],
  [0.5, 0.5, 5.5, 3, "#3f9ac8"],
  [0.5, 0.5, 5.5, 0.5, "#2a78a4"],
  [2, 2, 2, 0.5, "#a8dcf4"],
];

const HORTA: readonly Ret[] = [
  [0, 0, 6.5, 4, "#5e4630"],
  [0.5, 0.5, 5.5, 0.5, "#4c9a52"],
  [0.5, 2, 5.5, 0.5, "#6ab04a"],
  [0.5, 3, 5.5, 0.5, "#4c9a52"],
];

const FLORES = ["#c8313a", "#e0b02a", "#d88ac8", "#f2f0e8"] as const;

/** Flowers under the windows. */
function canteiro(g: Contexto, x: number, y: number, w: number, D: () => number): void {
  pxR(g, x, y, w, 1, "#2f7a3e");
  const cor = FLORES[Math.floor(D() * FLORES.length)];
  for (let dx = 0.5; dx < w; dx += 1.5) pxR(g, x + dx, y, 0.5, 0.5, cor);
}

/** Room that a pool or a bed of vegetables takes. */
const QUINTAL = 7;

/** What the family keeps on the wider side of the path. */
function jardim(g: Contexto, x: number, y: number, w: number, porta: number, D: () => number): void {
  const [esquerda, direita] = [porta - 1, w - porta - 2.5];
  const livre = Math.max(esquerda, direita);
  const dx = direita > esquerda ? w - livre : 0;
  const sorte = D();
  if (sorte < 0.2 && livre >= QUINTAL) pxRets(g, sorte < 0.1 ? PISCINA : HORTA, x + dx, y + 1);
  else if (sorte < 0.65) canteiro(g, x + dx, y, Math.min(livre, 6), D);
}

/** One house, its door to the south. */
export function casa(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  [cor, escuro]: (typeof TELHADOS)[number],
  D: () => number,
): void {
  telhado(g, x, y, w, h, cor, escuro);
  const alto = h - FACHADA;
  const tipo = D();
  if (tipo < 0.45) duasAguas(g, x, y, w, alto);
  else if (tipo < 0.7) chapas(g, x, y, w, alto);
  else laje(g, x, y, w, alto, D);
  if (tipo < 0.7 && D() < 0.3) pxRets(g, PARABOLICA, x + w - 5, y + 2);
  const porta = fachada(g, x, y + alto, w, D);
  jardim(g, x, y + h, w, porta, D);
}
