/*
 * Paints the tool board and the workbench below it, at fixed places in the garage's own pixels. On
 * the board each step covers the one before: wood, holes, painted outlines, then tools, whose
 * openings are filled with the board's colour instead of being cut out. The bench goes from the
 * floor shadow up to what stands on its top. The radio's aerial reaches up over the board, so the
 * board has to be painted before the bench.
 */
import type { Contexto } from "../../platform";
import { pxDisco } from "../../shell";
import { arco, caixaHD, curva, poligono, pxR, pxRets, traco, type Ponto } from "../art";

const PAINEL = "#a8834f";
const CONTORNO = "#7a2a20";
const ACO = "#a9a9a9";

/** Pegboard: every tool has its outline painted where it belongs. */
export function painelFerramentas(g: Contexto): void {
  pxR(g, 383, 41, 212, 90, "rgba(0,0,0,.25)");
  caixaHD(g, 380, 38, 212, 90, PAINEL);
  // Grain runs every 7 px and holes every 8, so the two patterns drift apart instead of lining up.
  for (let y = 44; y < 126; y += 7) pxR(g, 382, y, 208, 0.5, "#98743f");
  for (let y = 44; y < 126; y += 8) {
    for (let x = 386; x < 590; x += 8) pxR(g, x, y, 1, 1, "#5a4020");
  }
  chavesDeBoca(g);
  alicate(g);
  martelo(g);
  chaveDeFenda(g);
  furadeira(g);
  serrote(g);
  vareta(g);
  relogio(g);
}

/** The painted place of a tool whose box is x, y, w, h. */
function contorno(g: Contexto, x: number, y: number, w: number, h: number): void {
  // A full red box with the board's colour laid back inside it, which leaves a 1 px line. It also
  // wipes the holes within, so it must come before the tool.
  pxR(g, x - 1, y - 1, w + 2, h + 2, CONTORNO);
  pxR(g, x, y, w, h, PAINEL);
}

/** Five spanners; somebody never brought the fourth one back. */
function chavesDeBoca(g: Contexto): void {
  const chaves = [30, 34, 38, 42, 46].map((comp, i) => ({ x: 392 + 10 * i, comp }));
  // All outlines go before the first spanner. The boxes are 11 px wide but only 10 apart, so an
  // outline painted later would cut into the head of the spanner to its left.
  for (const { x, comp } of chaves) contorno(g, x - 5, 47, 11, 10 + comp);
  // x = 422 is the fourth place, 392 + 3 * 10: its outline stays empty.
  for (const { x, comp } of chaves) if (x !== 422) chaveDeBoca(g, x, comp);
}

function chaveDeBoca(g: Contexto, x: number, comp: number): void {
  // comp is the distance between the centres of head and ring: for 30 they lie at 52 and 82, and
  // the ring ends at 84, inside a box that ends at 87.
  pxDisco(g, x, 52, 5, ACO);
  pxDisco(g, x, 52 + comp, 2, ACO);
  pxRets(g, [
    [x - 1, 55, 3, comp - 2, ACO],
    [x - 1, 56, 0.5, comp - 4, "#d4d4d4"],
    [x + 1.5, 56, 0.5, comp - 4, "#6e6e6e"],
    [x - 4, 49, 0.5, 5, "#d4d4d4"],
    // The mouth opens upwards, the ring at the other end shows the board.
    [x - 1.5, 47, 4, 5, PAINEL],
    [x - 0.5, 52, 2, 1, PAINEL],
    [x - 0.5, 51.5 + comp, 2, 2, PAINEL],
  ]);
}

function alicate(g: Contexto): void {
  contorno(g, 454, 46, 13, 34);
  poligono(g, "#8a8e98", [
    [457, 58],
    [458, 48],
    [460, 46.5],
    [462, 48],
    [463.5, 58],
  ]);
  pxR(g, 460, 47, 0.5, 9, "#3a3d48");
  // One handle for each side, mirrored about x = 460.5; the thin light line follows half a pixel
  // to the left.
  for (const d of [-1, 1]) {
    traco(g, "#c8313a", 2.5, curva([460.5 + 1.5 * d, 58], [460.5 + 7 * d, 66], [460.5 + 3.5 * d, 78]));
    traco(g, "#ee6a5e", 0.5, curva([460 + 1.5 * d, 59], [460 + 7 * d, 66], [460 + 3.5 * d, 77]));
  }
  // Last, because the pivot covers the joint of jaws and handles.
  pxDisco(g, 460, 57, 1, "#d8dce4");
}

function martelo(g: Contexto): void {
  contorno(g, 474, 48, 21, 50);
  caixaHD(g, 482, 56, 5, 42, "#7a4a2c");
  pxR(g, 483, 58, 0.5, 38, "#a8704a");
  // After the handle, whose top pixel it covers, so that no gap shows between them.
  caixaHD(g, 474, 48, 21, 9, "#7a7a7a");
  pxR(g, 475, 49, 19, 1, "#b4b4b4");
  pxR(g, 490, 49, 1, 7, "#4e4e4e");
}

function chaveDeFenda(g: Contexto): void {
  contorno(g, 501, 48, 7, 46);
  caixaHD(g, 501, 48, 7, 17, "#ff8c00");
  pxRets(g, [
    [503, 49, 0.5, 15, "#ffc06a"],
    [505.5, 49, 0.5, 15, "#b85c00"],
    [503.5, 65, 2, 27, ACO],
    [503.5, 65, 0.5, 27, "#e0e0e0"],
    [503, 91, 3, 3, "#8a8a8a"],
  ]);
}

function furadeira(g: Contexto): void {
  // The lead starts at the foot of the grip, y = 88, and goes first so that the grip covers its
  // end.
  traco(g, "#14131c", 1, curva([528, 88], [534, 106], [552, 104]));
  pxR(g, 551, 102.5, 3, 3.5, "#14131c");
  for (const y of [103, 105]) pxR(g, 554, y, 1.5, 0.5, ACO);
  caixaHD(g, 524, 68, 8, 20, "#e0b02a");
  pxR(g, 525, 76, 6, 11, "#2a2a30");
  caixaHD(g, 520, 56, 22, 14, "#e0b02a");
  pxRets(g, [
    [521, 57, 20, 1, "#ffe07a"],
    [523, 61, 8, 0.5, "#6a4e08"],
    [523, 63, 8, 0.5, "#6a4e08"],
    [523, 65, 8, 0.5, "#6a4e08"],
    [532, 70, 2, 4, "#14131c"],
    [542, 59, 5, 8, "#3a3d48"],
    [542, 60, 5, 1, "#8a8e98"],
    [547, 62, 5, 1.5, ACO],
  ]);
}

function serrote(g: Contexto): void {
  const lamina: readonly Ponto[] = [
    [556, 52],
    [586, 58],
    [586, 66],
    [556, 62],
  ];
  // The blade slants, so the outline is a larger slanted shape and not a box; the blade then
  // covers all but its edge.
  poligono(g, CONTORNO, [
    [555, 50.5],
    [587, 57],
    [587, 68],
    [555, 64],
  ]);
  poligono(g, "#c9ced6", lamina);
  traco(g, "#f2f4f8", 0.5, [
    [556, 52.5],
    [586, 58.5],
  ]);
  // The teeth follow the lower edge, which falls 4 px over 30: at x = 571 they sit at 62 + 15 * 4
  // / 30 = 64.
  for (let x = 557; x < 585; x += 2) pxR(g, x, 62 + ((x - 556) * 4) / 30, 1, 1, "#6a707a");
  caixaHD(g, 578, 56, 11, 12, "#a0522d");
  // The hole in the grip is the board's colour, so it has to follow the grip.
  pxR(g, 581, 60, 4, 4, PAINEL);
}

function vareta(g: Contexto): void {
  // The outline begins at 109, just below the gauge's, which ends at 107.
  contorno(g, 386, 110, 196, 4);
  caixaHD(g, 386, 110, 196, 4, "#8a8e98");
  pxR(g, 387, 111, 194, 0.5, "#d8dce4");
  for (const x of [392, 574]) pxR(g, x, 108, 2, 8, "#3a3d48");
}

function relogio(g: Contexto): void {
  contorno(g, 560, 84, 22, 22);
  pxDisco(g, 571, 95, 10, "#2a2a30");
  pxDisco(g, 571, 95, 8, "#f2f0e8");
  for (let i = 0; i < 9; i++) {
    // Only the first point of the arc is used, the one at the start angle. Nine marks go from 2.4
    // to 7 radians, lower left over the top to lower right: i = 4 gives 4.7, almost straight up.
    // The last two are red.
    const [[x, y]] = arco(571.5, 95.5, 7, 7, 2.4 + (i * 4.6) / 8, 0, 1);
    // Rounded to half pixels, the finest step used here, so that the marks stay sharp.
    pxR(g, Math.round(2 * x) / 2 - 0.5, Math.round(2 * y) / 2 - 0.5, 1, 1, i > 6 ? "#c8313a" : "#3a3d48");
  }
  traco(g, "#c8313a", 1, [
    [571, 95],
    [575, 91],
  ]);
  // Covers the needle's root.
  pxR(g, 570.5, 94.5, 1.5, 1.5, "#14131c");
}

/** Workbench under the pegboard, and what stands on it and below. */
export function bancadaGaragem(g: Contexto): void {
  pxR(g, 384, 197.5, 114, 3, "rgba(0,0,0,.35)");
  // Down to y = 200, the same floor line on which the can below the bench stands.
  for (const x of [385, 488]) caixaHD(g, x, 160, 6, 40, "#4a3420");
  pxR(g, 391, 160, 97, 5, "rgba(0,0,0,.3)");
  caixaHD(g, 391, 182, 97, 4, "#6a4a2e");
  caixaHD(g, 398, 172, 22, 10, "#3a6a4a");
  pxRets(g, [
    [403, 174.5, 12, 4.5, "#f2f0e8"],
    [404, 176, 8, 0.5, "#5a5a64"],
    [404, 177.5, 6, 0.5, "#5a5a64"],
  ]);
  // The can stands in front of the lower shelf and crosses it, so it must come after the shelf.
  galao(g);
  caixaHD(g, 384, 154, 112, 6, "#6a4a2e");
  // Overlaps the rail under it by 1 px, so no line of background shows between the two.
  caixaHD(g, 382, 147, 116, 8, "#8a6440");
  pxR(g, 382.5, 147.5, 115, 1, "#b08458");
  // The last dash starts at 490 and ends at 498, just at the edge of the top; a higher limit would
  // let one run past it.
  for (let x = 386, i = 0; x < 494; x += 13, i++) pxR(g, x, 149.5 + (i % 3) * 1.5, 8, 0.5, "#6e4c2c");
  morsa(g);
  radio(g);
  lataEBone(g);
}

function morsa(g: Contexto): void {
  const azul = "#3a5a7a";
  caixaHD(g, 386, 143, 14, 4, azul);
  caixaHD(g, 389, 138, 6, 6, azul);
  // Two jaws with 3 px between them, from 390 to 393; the dark gap and its bright edges are filled
  // in next.
  caixaHD(g, 385, 133, 5, 8, azul);
  caixaHD(g, 393, 133, 7, 8, azul);
  pxRets(g, [
    [390, 134, 3, 5, "#2a2a30"],
    [390, 134, 1, 5, "#c9ced6"],
    [392, 134, 1, 5, "#c9ced6"],
    [380, 137, 5, 1.5, "#8a8e98"],
    [380, 134, 1.5, 8, ACO],
  ]);
}

function radio(g: Contexto): void {
  // Aerial and carrying handle go first: the case starts at 134 and hides their lower ends.
  traco(g, "#a9aeb8", 0.5, [
    [425, 136],
    [440, 112],
  ]);
  pxR(g, 409, 131, 18, 1.5, "#5a5f6c");
  pxR(g, 409, 131, 1, 4, "#5a5f6c");
  pxR(g, 426, 131, 1, 4, "#5a5f6c");
  caixaHD(g, 406, 134, 24, 14, "#2a2a30");
  pxR(g, 407, 135, 22, 0.5, "#5a5a64");
  for (let x = 408; x < 416; x += 1.5) pxR(g, x, 137, 0.5, 8, "#6a6a74");
  pxRets(g, [
    [417.5, 137, 11, 4, "#d8c890"],
    [418, 139, 10, 0.5, "#6a5a2a"],
    [423, 137, 0.5, 4, "#c8201a"],
  ]);
  for (const x of [419, 425]) pxDisco(g, x, 144, 1, "#a9aeb8");
}

function lataEBone(g: Contexto): void {
  caixaHD(g, 446, 134, 10, 13.5, "#c8313a");
  pxRets(g, [
    [446.5, 138, 9, 4, "#f2f0e8"],
    [448, 139.5, 5, 0.5, "#c8313a"],
    [446, 133, 10, 1.5, "#a9aeb8"],
  ]);
  // Angles from half a turn to a full one give the upper half, with its flat side on y = 146.
  const meiaElipse = (cor: string, x: number, rx: number, ry: number): void =>
    poligono(g, cor, arco(x, 146, rx, ry, Math.PI, 2 * Math.PI));
  meiaElipse("#a8a086", 468.5, 5.5, 5.5);
  // Half a pixel smaller than the dark one before it, which stays visible as a rim.
  meiaElipse("#d4ccb2", 468.5, 5, 5);
  // The brim spans 463 to 477, as wide as the strip under it, and sticks out 3 px to the right of
  // the crown.
  meiaElipse("#e0d8c0", 470, 7, 2.6);
  pxRets(g, [
    [463, 146, 14, 1, "#b8b098"],
    [468, 140, 1.5, 1, "#c8313a"],
  ]);
}

function galao(g: Contexto): void {
  pxR(g, 466, 198.5, 23, 2.5, "rgba(0,0,0,.35)");
  caixaHD(g, 468, 176, 18, 24, "#c8201a");
  for (const pontos of [
    [
      [471, 181],
      [483, 196],
    ],
    [
      [483, 181],
      [471, 196],
    ],
  ] as const) {
    // The two strokes cross in the middle of the can's front.
    traco(g, "#8a1410", 1.5, pontos);
  }
  // The handle's posts end at 176.5, half a pixel inside the can, so they don't seem to float.
  pxRets(g, [
    [469, 177, 1, 21, "#ee6a5e"],
    [472, 173.5, 9, 1.5, "#c8201a"],
    [472, 173.5, 1.5, 3, "#c8201a"],
    [479.5, 173.5, 1.5, 3, "#c8201a"],
    [482, 172, 3, 4.5, "#e0b02a"],
    [482, 171, 6, 2, "#e0b02a"],
  ]);
}
