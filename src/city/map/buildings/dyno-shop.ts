/*
 * Paints the dyno shop on the city map: yard and roof first, then sign, stone wall, pavement, open
 * bay, shop window and the fenced car. Most pieces are lists of rectangles in map coordinates,
 * laid over each other in the order of the calls. The stones are scattered by a generator that
 * starts from the same seed at each drawing.
 */
import type { Contexto } from "../../../platform";
import { pxText } from "../../../shell";
import { pxR, pxRets, type Ret, rngCena } from "../../art";
import { carroMapa, loteMapa, pneusLado } from "../small-pieces";

const PRETO = "#0c0b10";
const PEDRAS = 40;
const SEMENTE = 1980;

const TELHADO: readonly Ret[] = [
  [233, 153, 48, 35, "#00000050"],
  [231, 151, 48, 9, "#3a3c42"],
  [231, 151, 48, 0.5, "#5a5d66"],
  [235, 153, 8, 4, "#2a2c31"],
  [235, 153, 8, 0.5, "#4a4d56"],
  [269, 154, 7, 5, "#00000050"],
  [268, 152.5, 7, 5, "#2a6ab8"],
  [268, 152.5, 7, 0.5, "#6aa4e8"],
  [270, 154, 3, 2.5, "#163a68"],
];

function letreiro(g: Contexto): void {
  pxR(g, 231, 160, 48, 13, "#18191e");
  pxR(g, 231, 160, 48, 0.5, "#3a3c46");
  // The dark copy lies half a unit right and down, and must come first to be the shadow of the red
  // one.
  pxText(g, "PISTARRA", 255.5, 161.5, PRETO, 1, "center");
  pxText(g, "PISTARRA", 255, 161, "#e3262d", 1, "center");
  for (let i = 0; i < 8; i++) pxR(g, 242 + i, i % 2 ? 166.5 : 167, 1, 0.5, i % 2 ? "#f2f0e8" : PRETO);
  for (const x of [235, 251, 266]) {
    pxR(g, x, 168, 10, 4, "#8a9aaa");
    pxR(g, x, 168, 10, 0.5, "#c4d2e0");
    for (let i = 2; i < 10; i += 2) pxR(g, x + i, 168, 0.5, 4, "#3a4452");
  }
}

function paredeDePedra(g: Contexto): void {
  const R = rngCena(SEMENTE);
  pxR(g, 231, 173, 48, 13, "#a49e92");
  // Each stone draws four numbers in a fixed order: x, y, width, colour. One more call in between
  // would shift every later stone. Halving the rounded values keeps them on half units: 0.5 gives
  // x 254.5, y 179 and width 3.
  for (let i = 0; i < PEDRAS; i++) {
    const x = 231 + Math.floor(R() * 94) / 2;
    const y = 173 + Math.floor(R() * 24) / 2;
    const w = Math.round(4 + 4 * R()) / 2;
    pxR(g, x, y, w, 1, R() < 0.5 ? "#8a8478" : "#bcb6a8");
  }
  pxR(g, 231, 172.5, 48, 0.5, "#000000");
}

/** The open bay with a car on the rollers. */
const BOX: readonly Ret[] = [
  [234.5, 174.5, 19, 11.5, "#6a655a"],
  [235, 175, 18, 11, "#141319"],
  [237, 175.5, 14, 0.5, "#ffe2a0"],
  [240, 178, 7, 3, "#c8ccd4"],
  [240.5, 178.5, 6, 1.5, "#2a3a4e"],
  [238, 180.5, 13, 3, "#c8ccd4"],
  [238, 180.5, 13, 0.5, "#f2f4f8"],
  [239.5, 182.5, 2.5, 2, "#05050a"],
  [246.5, 182.5, 2.5, 2, "#05050a"],
  [236, 184.5, 16, 1.5, "#5d626e"],
];

const VITRINE: readonly Ret[] = [
  [257.5, 175.5, 17, 7, "#6a655a"],
  [258, 176, 16, 6, "#ffe2a0"],
  [258, 176, 16, 1, "#fff4d0"],
  [261, 179, 3, 3, "#c8313a"],
  [268, 178.5, 3, 3.5, "#3f86e8"],
  [265.5, 176, 0.5, 6, "#6a655a"],
];

/**
 * Relative to the point given when it is drawn; the lowest stripe sticks out half a unit on both
 * sides.
 */
const CONE: readonly Ret[] = [
  [0.5, 0, 1, 1, "#ff7a1e"],
  [0, 1, 2, 1, "#f2f0e8"],
  [-0.5, 2, 3, 1, "#ff7a1e"],
];

/** Drums, and an engine that waits on its pallet, behind the shop. */
const FUNDOS: readonly Ret[] = [
  [282, 155, 4, 4, "#00000040"],
  [281, 154, 4, 4, "#2a6ab8"],
  [282, 155, 2, 2, "#6aa4e8"],
  [287, 155, 4, 4, "#00000040"],
  [286, 154, 4, 4, "#c8313a"],
  [287, 155, 2, 2, "#ff7a7a"],
  [283, 163, 9, 6, "#00000040"],
  [282, 162, 9, 6, "#8a6a3a"],
  [282, 164, 9, 0.5, "#5e4624"],
  [282, 166, 9, 0.5, "#5e4624"],
  [284, 161.5, 5, 5, "#5d626e"],
  [284, 161.5, 5, 0.5, "#9aa0aa"],
  [285, 163, 3, 1, "#2c2e34"],
];

/**
 * The car goes before the bars, which have to cross it for it to stand behind the fence.
 */
function patioCercado(g: Contexto): void {
  carroMapa(g, 283, 175, "#b8bcc4", true);
  for (let x = 280.5; x <= 295; x += 1.5) pxR(g, x, 172, 0.5, 14, "#24262c");
  for (const y of [172, 178.5, 185.5]) pxR(g, 280.5, y, 15, 0.5, "#3a3c46");
  pxR(g, 279, 170, 1.5, 17, "#e8e4da");
}

/** Vorara's dyno shop. */
export function miniOficinaMapa(g: Contexto): void {
  // Equals the shop's `box` in `LUGARES`, so the picture and the area to press move together.
  loteMapa(g, 228, 150, 70, 42, "#7d7a86");
  pxRets(g, FUNDOS);
  pxRets(g, TELHADO);
  letreiro(g);
  paredeDePedra(g);
  // Covers the foot of the roof's shadow, which reaches down to 188. The cones stand on this strip
  // and so have to follow it.
  pxR(g, 231, 186, 64, 6, "#8d8a96");
  pxR(g, 231, 186, 64, 0.5, "#5e5b68");
  pxRets(g, BOX);
  for (const x of [236, 250]) pxRets(g, CONE, x, 186);
  pxRets(g, VITRINE);
  patioCercado(g);
  pneusLado(g, 287, 191, 2);
}
