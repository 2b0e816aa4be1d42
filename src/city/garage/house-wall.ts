/*
 * Paints the house's outer wall with its kitchen window, gas cylinder, plant and ladder. All of
 * them stand at negative x, left of the 640 px stage, and each small painter takes one x and
 * builds its thing around it from the shadow upwards. The window's rectangle is exported, so that
 * other painters can use the same measures.
 */
import type { Contexto } from "../../platform";
import { caixaHD, caixaRedonda, curva, poligono, pxR, pxRets, traco } from "../art";

// Left of the house door: only wide screens see it.

/** The kitchen window, lit at night. */
export const JANELA = { x: -92, y: 84, w: 54, h: 46 } as const;

export function paredeDaCasa(g: Contexto): void {
  // The window goes first, since the plant's tallest leaf begins at y 128 and passes in front of
  // the sill at 133 to 137.
  janela(g);
  botijao(g, -24);
  vaso(g, -66);
  escada(g, -140);
}

function janela(g: Contexto): void {
  const { x, y, w, h } = JANELA;
  pxR(g, x - 2, y - 2, w + 8, h + 8, "rgba(0,0,0,.22)");
  caixaHD(g, x - 4, y - 4, w + 8, h + 8, "#e8e0cc");
  pxR(g, x, y, w, h, "#7a98aa");
  pxR(g, x, y, w, 3, "#4a6474");
  // Curtains, drawn aside.
  for (const [cx, d] of [
    [x, 1],
    [x + w, -1],
  ]) {
    // d mirrors the curtain: it hangs from cx towards the window's middle, 20 px wide at the rail,
    // 7 at the tie and 9 at the bottom.
    poligono(g, "#e8d8b0", [
      [cx, y],
      [cx + 20 * d, y],
      [cx + 15 * d, y + 18],
      [cx + 7 * d, y + 30],
      [cx + 9 * d, y + h],
      [cx, y + h],
    ]);
    // Folds further from the frame are shorter, 22, 20 and 18 px, as the cloth narrows towards the
    // tie.
    for (const dx of [4, 8, 12]) pxR(g, cx + dx * d, y, 0.5, 24 - dx / 2, "#c4b084");
    // A rectangle starts at its left edge, so the right curtain's tie begins 8 px before cx.
    pxR(g, d > 0 ? cx : cx - 8, y + 29, 8, 2, "#c8313a");
  }
  pxR(g, x + w / 2 - 1, y, 2, h, "#e8e0cc");
  pxR(g, x + w / 2 + 0.5, y, 0.5, h, "#b0a890");
  // The bars come after curtains and frame because they stand in front of both: seven of them,
  // from 5 to 47 px into the window.
  for (let dx = 5; dx < w; dx += 7) pxR(g, x + dx, y, 1, h, "#1a1a1e");
  for (const dy of [10, 34]) pxR(g, x, y + dy, w, 1, "#1a1a1e");
  caixaHD(g, x - 7, y + h + 3, w + 14, 4, "#a8a296");
}

/** Gas cylinder of the kitchen. */
function botijao(g: Contexto, x: number): void {
  const azul = "#6a86a8";
  const escuro = "#2c3a4e";
  pxR(g, x - 14, 198.5, 30, 3, "rgba(0,0,0,.35)");
  pxR(g, x - 9, 197, 18, 3, "#3a4a60");
  caixaRedonda(g, escuro, x - 12, 175, 24, 23, 6);
  // Half a pixel smaller on every side than the dark shape below, which remains as an outline.
  caixaRedonda(g, azul, x - 11.5, 175.5, 23, 22, 5.5);
  caixaHD(g, x - 8, 169, 16, 7, azul);
  pxRets(g, [
    [x - 5, 170.5, 10, 4, escuro],
    [x - 1.5, 168.5, 3, 5, "#c9a24a"],
    [x - 9, 179, 2, 14, "#a8c0dc"],
    [x - 11.5, 186, 23, 0.5, "#4a6484"],
    [x + 7, 178, 3, 17, "#4a6484"],
    [x - 4, 180, 8, 4, "#f2f0e8"],
    [x - 3, 181.5, 6, 0.5, "#c8313a"],
  ]);
  traco(g, "#e2661f", 1, curva([x, 168], [x + 2, 148], [x + 14, 146]));
  caixaHD(g, x + 13, 144, 4, 4, "#a9aeb8");
}

/**
 * For each leaf the x of its tip, the height of its tip and the x of its foot, with x counted from
 * the pot's middle.
 */
const FOLHAS = [
  [-7, 144, -3],
  [-4, 134, -2],
  [0, 128, 0],
  [4, 138, 2],
  [7, 146, 3],
] as const;

/** Snake plant in a clay pot: it keeps bad luck away from the cars. */
function vaso(g: Contexto, x: number): void {
  pxR(g, x - 12, 198.5, 25, 3, "rgba(0,0,0,.35)");
  for (const [dx, topo, pe] of FOLHAS) {
    // m is half the leaf's width: 2.5 in yellow and then 1.5 in green leaves an edge of 1 px on
    // both sides.
    const folha = (cor: string, m: number): void =>
      poligono(g, cor, [
        [x + dx, topo],
        [x + (dx + pe) / 2 + m, topo + 16],
        [x + pe + m, 180],
        [x + pe - m, 180],
        [x + (dx + pe) / 2 - m, topo + 16],
      ]);
    folha("#b8b85a", 2.5);
    folha("#2f6a3a", 1.5);
    // The stripes follow the straight line from tip to foot: in the first leaf, at y 152, the
    // middle is -7 + 4 * 8 / 36, about -6.1.
    for (let y = topo + 8; y < 178; y += 5)
      pxR(g, x + dx + ((pe - dx) * (y - topo)) / (180 - topo) - 1, y, 2, 1, "#4f8f52");
  }
  const barro = (cor: string, d: number): void =>
    poligono(g, cor, [
      [x - 10 + d, 180],
      [x + 10 - d, 180],
      [x + 7.5 - d, 200],
      [x - 7.5 + d, 200],
    ]);
  barro("#5e2c18", 0);
  barro("#b0603a", 0.5);
  // The rim spans y 177 to 182 and hides the feet of the leaves at 180, so it has to come after
  // them.
  caixaHD(g, x - 11.5, 177, 23, 5, "#b0603a");
  pxR(g, x - 7, 183, 1.5, 14, "#d08a60");
}

/** Wooden ladder against the wall. */
function escada(g: Contexto, x: number): void {
  const montantes = [
    [x - 10, x - 6],
    [x + 10, x + 6],
  ] as const;
  for (let y = 56; y < 196; y += 13) {
    // Half the ladder's width at this height, 6 at y 40 and 10 at y 200: the top rung at 56 gets
    // 6.4, the lowest at 186 gets 9.65.
    const meia = 6 + (4 * (y - 40)) / 160;
    pxR(g, x - meia + 3, y + 3, 2 * meia, 1.5, "rgba(0,0,0,.2)");
    pxR(g, x - meia, y, 2 * meia, 2.5, "#6a4a2e");
    pxR(g, x - meia, y, 2 * meia, 1, "#b08458");
  }
  // The rails come after the rungs and cover their ends.
  for (const [pe, topo] of montantes) {
    traco(g, "rgba(0,0,0,.2)", 2.5, [
      [topo + 3, 42],
      [pe + 3, 200],
    ]);
    traco(g, "#5a3a20", 3, [
      [topo, 40],
      [pe, 201],
    ]);
    traco(g, "#a8744a", 1.5, [
      [topo - 0.5, 40],
      [pe - 0.5, 201],
    ]);
  }
}
