/*
 * Paints the street from back to front: sky, stars or clouds, houses, pavements and road, tree,
 * pole. By night a multiply wash then darkens the lower part, and the lit windows that casas
 * handed back are painted once more on top. The random shapes all take their numbers from the one
 * R, so a change in the order of calls or in how many numbers a step takes changes the street that
 * follows.
 */
import type { Contexto } from "../../platform";
import { pxDisco } from "../../shell";
import { brilhoEm, caixaHD, curva, type Ponto, poligono, pxR, pxRets, ruido, tomCor, traco } from "../art";

/**
 * Walls take these in turn, so the seventh house has the first colour again.
 */
const MURO = ["#e9b8a2", "#a9d3c2", "#f0d98e", "#c9bde2", "#efe5cf", "#9fc0e0"] as const;

/** Street of small houses between x0 and x1, seen from a place; the caller clips to the opening. */
export function ruaGaragem(g: Contexto, x0: number, x1: number, noite: boolean, R: () => number): void {
  ceu(g, x0, x1, noite);
  if (noite) estrelas(g, x0, x1, R);
  else nuvens(g, x0);
  // Kept for the end: the night wash dims these windows too, and they have to be lit again after
  // it.
  const acesas = casas(g, x0, x1, noite, R);
  calcadasERua(g, x0, x1, R);
  arvore(g, x0 + 120);
  poste(g, x0, x1, noite);
  if (!noite) return;
  g.save();
  g.globalCompositeOperation = "multiply";
  // From the roofs down: a hard edge would cut the sky in two.
  const sombra = g.createLinearGradient(0, 40, 0, 90);
  // White leaves a multiplied colour as it is, so nothing changes at y = 40; the dark tone is
  // reached at 90 and holds from there down to 200.
  sombra.addColorStop(0, "#ffffff");
  sombra.addColorStop(1, "#4a5684");
  g.fillStyle = sombra;
  g.fillRect(x0, 40, x1 - x0, 160);
  g.restore();
  // Light behind the tree and the pole stays dark: both were drawn over it.
  for (const [x, y] of acesas.filter(([x]) => !cruza(x, x0 + 54, 6) && !cruza(x, x0 + 86, 70))) {
    // The frame reaches from x - 1 to x + 13, and touching a strip doesn't count as crossing it.
    // With x0 = 0 the pole fills 54 to 60: a window at 41 ends at 54 and is lit again, one at 42
    // is left dim.
    janela(g, x, y, true);
    brilhoEm(g, x + 6, y + 6, "#ffc070", 14, 0.7);
  }
}

/** The window at x reaches into a strip w wide. */
const cruza = (x: number, de: number, w: number): boolean => x + 13 > de && x - 1 < de + w;

function ceu(g: Contexto, x0: number, x1: number, noite: boolean): void {
  const cor = g.createLinearGradient(0, -80, 0, 190);
  const tons: [number, string][] = noite
    ? [
        [0, "#070b1c"],
        [0.6, "#142048"],
        [1, "#2a2f58"],
      ]
    : [
        [0, "#4f93dc"],
        [0.55, "#8fc4ee"],
        [1, "#d6ecf2"],
      ];
  // The stops run from y = -80 to 190, so the night's middle tone at 0.6 lies at 82. Below 190 the
  // last tone goes on.
  for (const [onde, tom] of tons) cor.addColorStop(onde, tom);
  g.fillStyle = cor;
  g.fillRect(x0, -80, x1 - x0, 280);
}

function estrelas(g: Contexto, x0: number, x1: number, R: () => number): void {
  for (let i = 0; i < 40; i++) {
    // Three numbers from R for each star, in the order x, y, colour. The heights go from -78 to
    // 41, so roofs drawn later can't be speckled with stars.
    const x = x0 + Math.floor(R() * (x1 - x0));
    const y = -78 + Math.floor(R() * 120);
    pxR(g, x, y, 0.5, 0.5, R() < 0.3 ? "#ffffff" : "#9aa8d8");
  }
}

function nuvens(g: Contexto, x0: number): void {
  for (const [dx, cy, tufos] of [
    [30, -46, 5],
    [150, -20, 4],
    [260, -56, 6],
  ]) {
    // Tufts stand 7 px apart, every second one 3 px higher, with radii of 5, 6 and 7 in turn. R
    // isn't used, so the clouds depend on x0 alone.
    for (let k = 0; k < tufos; k++) {
      const x = x0 + dx + 7 * k;
      pxDisco(g, Math.round(x), cy - 3 * (k % 2), 5 + (k % 3), "#f4f8fc");
      pxR(g, x - 4, cy + 3, 12, 2, "#d8e6f2");
    }
  }
}

/** The houses stand on this line. */
const BASE = 184;

/** The row of houses; answers its lit windows. */
function casas(g: Contexto, x0: number, x1: number, noite: boolean, R: () => number): Ponto[] {
  const acesas: Ponto[] = [];
  // Starts before the opening and ends past it, so that cut houses fill both edges.
  for (let x = x0 - 10, i = 0; x < x1 + 10; i++) {
    const w = 46 + Math.floor(R() * 34);
    // From 46 to 79, which puts the top of the wall between 105 and 138 and the windows' lower
    // edge at 162 at most, clear of the pavement at 166.
    const h = 46 + Math.floor(R() * 34);
    const topo = BASE - h;
    const cor = MURO[i % MURO.length];
    pxRets(g, [
      [x, topo, w, h, cor],
      [x, topo, 1, h, tomCor(cor, 1.08)],
      [x + w - 1, topo, 1, h, tomCor(cor, 0.82)],
    ]);
    // Before the roof, whose ridge at topo - 16 then hides part of the tank's foot.
    if (i % 3 === 1) caixaDAgua(g, Math.round(x + w / 2) - 6, topo - 20);
    telhado(g, x, topo, w);
    for (let j = 0; j < (w > 60 ? 2 : 1); j++) {
      // By day R isn't asked here, because noite is tested first.
      const acesa = noite && R() < 0.7;
      const canto: Ponto = [x + 8 + 28 * j, topo + 12];
      janela(g, ...canto, acesa);
      if (acesa) acesas.push(canto);
    }
    // The gap is 6 to 13 px. Eaves stick out 4 px on each side, so at the narrowest gap this roof
    // is overlapped by the next one.
    x += w + 6 + Math.floor(R() * 8);
  }
  return acesas;
}

function telhado(g: Contexto, x: number, topo: number, w: number): void {
  const meio = x + w / 2;
  poligono(g, "#9a4630", [
    [x - 4, topo + 1],
    [meio, topo - 16],
    [x + w + 4, topo + 1],
  ]);
  poligono(g, "#c0613f", [
    [x - 2, topo],
    [meio, topo - 14],
    [x + w + 2, topo],
  ]);
  // Rows of tiles widen with the slope: for w = 60 the first is 15.6 px wide, where the lighter
  // triangle measures 16. The factor 0.13 keeps them inside it at the widths that casas gives.
  for (let k = 1; k <= 3; k++) pxR(g, meio - 0.13 * k * w, topo - 14 + 3.5 * k, 0.26 * k * w, 0.5, "#8a3a26");
}

function caixaDAgua(g: Contexto, x: number, y: number): void {
  pxRets(g, [
    [x, y, 12, 9, "#2a6ab8"],
    [x, y, 12, 1.5, "#5a9ae0"],
    [x, y + 8, 12, 1, "#1a4a88"],
  ]);
}

function janela(g: Contexto, x: number, y: number, acesa: boolean): void {
  pxR(g, x - 1, y - 1, 14, 14, "#5a5048");
  pxR(g, x, y, 12, 12, acesa ? "#ffd88a" : "#4a6a86");
  if (!acesa) pxR(g, x, y, 4, 3, "#8ab0cc");
  for (const dx of [2, 5, 8, 11]) pxR(g, x + dx, y, 0.5, 12, "#2a2622");
}

function calcadasERua(g: Contexto, x0: number, x1: number, R: () => number): void {
  const w = x1 - x0;
  // Covers the lowest 18 px of the walls, which go down to 184. The bands below follow without a
  // gap: kerb, road from 188, near pavement from 195 to 200.
  pxR(g, x0, 166, w, 18, "#b8ad9a");
  ruido(g, x0, 166, w, 18, ["#a89e8a", "#c8bea8"], 0.8, R);
  pxRets(g, [
    [x0, 166, w, 1.5, "#d8ceb8"],
    [x0, 184, w, 4, "#a49e94"],
    [x0, 188, w, 7, "#3e3e46"],
  ]);
  for (let x = x0; x < x1; x += 14) pxR(g, x, 191, 7, 0.5, "#d8d4c4");
  pxR(g, x0, 195, w, 5, "#b4ada0");
  pxR(g, x0, 195, w, 0.5, "#d8d2c6");
}

/**
 * Tufts of the crown: offset from the trunk, height of the centre, radius. If they move, the strip
 * in ruaGaragem that keeps windows behind the tree dim must move too.
 */
const COPAS = [
  [0, 100, 22],
  [-18, 112, 16],
  [18, 110, 18],
  [-6, 84, 16],
  [12, 90, 14],
] as const;

function arvore(g: Contexto, x: number): void {
  pxR(g, x, 120, 5, 67, "#5a3a24");
  pxR(g, x, 120, 1.5, 67, "#7a5232");
  for (const [dx, y, r] of COPAS) {
    // Three discs, each smaller, lighter and further up and left than the last, make the tuft look
    // round.
    pxDisco(g, x + 2 + dx, y, r, "#2f6a32");
    pxDisco(g, x + dx, y - 2, r - 3, "#3f8a3e");
    pxDisco(g, x - 2 + dx, y - 5, Math.round(r / 2.5), "#5aa850");
  }
}

/** Each wire: its height left of the pole and right of it, and how far it sags. */
const FIOS = [
  [-60, -52, 14],
  [-60, -48, 18],
  [-38, -30, 22],
  [-30, -20, 12],
  [-58, -40, 26],
] as const;

/** Utility pole with its wires and the street lamp. */
function poste(g: Contexto, x0: number, x1: number, noite: boolean): void {
  // The same 54 stands in ruaGaragem, where it keeps windows behind the pole from being lit again.
  const px = x0 + 54;
  pxRets(g, [
    [px, -70, 6, 266, "#8a8a86"],
    [px, -70, 1.5, 266, "#b0b0aa"],
    [px + 4.5, -70, 1.5, 266, "#5a5a56"],
    [px - 18, -58, 42, 3, "#6a6a66"],
    [px - 18, -58, 42, 0.5, "#8a8a86"],
  ]);
  for (const dx of [-16, -6, 10, 20]) pxR(g, px + dx, -61, 2, 3, "#e8e8e0");
  caixaHD(g, px + 7, -40, 14, 20, "#7a7e86");
  for (const dx of [10, 16]) pxR(g, px + dx, -43, 2, 3, "#e8e8e0");
  pxRets(g, [
    [px - 26, 10, 26, 2, "#6a6a66"],
    [px - 34, 8, 10, 6, "#4a4e58"],
    [px - 33, 13, 8, 1.5, noite ? "#ffd9a0" : "#c8ccd4"],
  ]);
  for (const [ya, yb, f] of FIOS) {
    // Both halves meet at ya + 2 on the pole, so the wire doesn't break there; the outer ends lie
    // 20 px past the opening.
    traco(g, "#1a1a20", 0.6, curva([x0 - 20, ya], [px - 60, ya + f], [px, ya + 2]));
    traco(g, "#1a1a20", 0.6, curva([px, ya + 2], [px + 90, yb + f], [x1 + 20, yb]));
  }
  if (!noite) return;
  // The lamp hangs above y = 40, where the night wash begins, so it needn't be painted again after
  // it.
  brilhoEm(g, px - 29, 16, "#ffb060", 40, 0.9);
  brilhoEm(g, px - 29, 14, "#fff0c8", 10, 1);
}
