/*
 * Paints the drag strip with its stand, track, car park and floodlights. autodromo lays the grass
 * and walls first and the parts over them. Only the grass, the walls and the track stretch with
 * the right border dir; the rest keeps fixed places. The crowd alone draws from R, the town's
 * shared generator, so whatever draws before this call changes who sits where.
 */
import type { Contexto } from "../../platform";
import { pxR, pxRets, type Ret } from "../art";
import { telhado } from "./small-pieces";
import type { Bordas } from "./town";

const BRANCO = "#f2f0e8";
const PRETO = "#14131c";
const LINHA = "#d8d4c4";

const TORCIDA = ["#e2661f", "#3f86e8", "#e0b02a", BRANCO, "#c8313a", "#3ac08a"] as const;
const NA_ARQUIBANCADA = 230;

const ESTACIONADOS = ["#c8313a", "#3f86e8", "#e0b02a", BRANCO, "#3ac08a", "#8a5a2a", "#7a6a8a"] as const;
const VAGAS = 9;

const HOLOFOTES = [500, 560, 620] as const;

function arquibancada(g: Contexto, R: () => number): void {
  for (let i = 0; i < 4; i++) {
    pxR(g, 476, 20 + 5 * i, 150, 5, i % 2 ? "#8a8796" : "#a6a3b2");
    pxR(g, 476, 24.5 + 5 * i, 150, 0.5, "#6a6776");
  }
  for (let x = 500; x < 626; x += 25) pxR(g, x, 20, 2, 20, "#c4c1cf");
  // Three draws per spectator, in the order colour, x, y: 690 in all. The largest values are x 623
  // and y 39, which keeps each dot on the steps, whose last ends at 40.
  for (let i = 0; i < NA_ARQUIBANCADA; i++) {
    const cor = TORCIDA[Math.floor(R() * TORCIDA.length)];
    const x = 478 + Math.floor(R() * 146);
    pxR(g, x, 21 + Math.floor(R() * 19), 1, 1, cor);
  }
  pxR(g, 476, 18, 150, 2, "#3a3846");
}

function pista(g: Contexto, dir: number): void {
  const w = dir - 460;
  pxR(g, 460, 46, w, 26, "#2a2932");
  for (const y of [46, 71]) pxR(g, 460, y, w, 1, LINHA);
  for (let x = 486; x < dir; x += 8) pxR(g, x, 58, 4, 2, "#e0b02a");
  // Rubber of a thousand starts, a pair of tracks in each lane.
  for (const y of [51, 54.5, 63, 66.5]) {
    pxR(g, 486, y, 90, 1, "#1f1e26");
    pxR(g, 486, y, 44, 1.5, "#18171e");
  }
  // The dark box before the line and then the line itself come after dashes and rubber, both of
  // which start at 486, so the line hides their first 2 units.
  pxR(g, 460, 48, 26, 22, "#1d1c24");
  pxR(g, 486, 47, 2, 24, BRANCO);
  // Twelve rows of 2 units fill y 47 to 71, exactly between the edge lines. The parity of i + j
  // swaps the colours from one square to the next.
  for (let i = 0; i < 12; i++) {
    for (const j of [0, 1]) pxR(g, 604 + 2 * j, 47 + 2 * i, 2, 2, (i + j) % 2 ? PRETO : BRANCO);
  }
  pxR(g, 630, 46, 4, 26, "#c8313a");
  // The start tree; its lamp is alive.
  pxR(g, 487, 57, 4, 4, PRETO);
}

function estacionamento(g: Contexto): void {
  pxR(g, 488, 78, 140, 30, "#3b3a44");
  for (let x = 490; x < 628; x += 15) for (const y of [80, 93]) pxR(g, x, y, 0.5, 10, "#8a8796");
  // Ten lines, 15 units apart, bound nine bays. Even i parks in the upper row at y 82 and odd i in
  // the lower at 95; car 0 spans 492 to 503, between the lines at 490 and 505.
  for (let i = 0; i < VAGAS; i++) {
    const carro: Ret[] = [
      [1, 1, 11, 6, "#0006"],
      [0, 0, 11, 6, ESTACIONADOS[i % ESTACIONADOS.length]],
      [6, 1, 3, 4, "#0d1a2a"],
    ];
    pxRets(g, carro, 492 + 15 * i, 82 + 13 * (i % 2));
  }
}

/** The drag strip, which reaches past the right border of the screen. */
export function autodromo(g: Contexto, { dir }: Bordas, R: () => number): void {
  // Its wall on the right stands beyond the screen.
  const w = dir - 448;
  // The width runs 4 units past dir: with dir = 640, w is 192 and the grass ends at 644.
  pxR(g, 452, 14, w, 100, "#245a34");
  for (let x = 452; x < dir; x += 24) pxR(g, x, 14, 12, 100, "#285f38");
  for (const y of [14, 112]) pxR(g, 452, y, w, 2, "#7d7a86");
  pxR(g, 452, 14, 2, 100, "#7d7a86");
  arquibancada(g, R);
  pista(g, dir);
  telhado(g, 462, 76, 22, 16, LINHA, "#8a8796");
  pxR(g, 465, 80, 16, 3, "#3aa3b8");
  estacionamento(g);
  for (const x of HOLOFOTES) {
    pxR(g, x, 41, 2, 4, PRETO);
    pxR(g, x - 1, 40, 4, 2, "#fff4c8");
  }
  // Reaches x 453, over the first unit of the left wall, so it has to follow that wall.
  pxR(g, 437, 92, 16, 6, "#3b3a44");
  pxR(g, 430, 92, 14, 30, "#3b3a44");
}
