/*
 * Paints the empty car park pixel by pixel on a canvas and hands it out as a data URL. desenha
 * goes from top to bottom: the wall, then each row with its slots and the lane below it, then the
 * curb. One seeded random source is passed down through all rows, so the order of the draws
 * decides where specks and stains fall. patio keeps each finished picture by its size.
 */
import { rng } from "../../core";
import { canvasDe, type Contexto } from "../../platform";
import { pxText } from "../../shell";

/** Pixels of a slot, of the wall above the first row, of the lane between two rows, and of the curb. */
export const VAGA = { w: 64, h: 40 } as const;
export const MURO = 12;
export const CORREDOR = 10;
const GUIA = 3;

/**
 * There is one lane fewer than rows: 2 rows give 12 + 80 + 10 + 3 = 105. The parking lot places
 * its slots by this height too, so a change here moves both.
 */
export const alturaDoPatio = (linhas: number): number => MURO + linhas * VAGA.h + (linhas - 1) * CORREDOR + GUIA;

type Pinta = (cor: string, x: number, y: number, w: number, h: number) => void;

function muro(g: Contexto, p: Pinta, W: number, cols: number): void {
  p("#4a4858", 0, 0, W, MURO);
  // The middle course is shifted by half a brick and starts at -8, so that the left edge has no
  // gap.
  for (const [i, y] of [0, 4, 8].entries())
    for (let x = i === 1 ? -8 : 0; x < W; x += 16) {
      p("#575566", x, y, 14, 3);
      p("#625f72", x, y, 14, 1);
    }
  p("#2a2833", 0, MURO - 2, W, 2);
  // One lamp for every two columns, near the right edge of the even ones: the first is at x = 120.
  for (let c = 2; c <= cols; c += 2) {
    p("#1d1c25", c * VAGA.w - 8, 3, 4, 2);
    p("#ffd27a", c * VAGA.w - 7, 5, 2, 1);
  }
  p("#0b0a12", 3, 1, 9, 9);
  p("#1f60c8", 4, 2, 7, 7);
  pxText(g, "P", 6, 3, "#f4f1e8");
}

function vaga(g: Contexto, p: Pinta, sorte: () => number, x: number, y: number, n: number): void {
  p("#8a8890", x + 18, y + 3, 28, 3);
  p("#a6a4ac", x + 18, y + 3, 28, 1);
  p("#5e5c66", x + 18, y + 5, 28, 1);
  // About half of the slots get a stain. The offsets keep it inside the slot's lines and above its
  // number.
  if (sorte() < 0.45) {
    const ox = x + 14 + Math.floor(29 * sorte());
    const oy = y + 18 + Math.floor(11 * sorte());
    p("#1d1c23", ox, oy, 8, 2);
    p("#1f1e26", ox + 1, oy - 1, 5, 1);
    p("#1f1e26", ox + 2, oy + 2, 4, 1);
  }
  pxText(g, String(n), x + VAGA.w / 2, y + VAGA.h - 7, "#5d5b52", 1, "center");
  p("#d9c440", x, y + 1, 1, 37);
  p("#8f8230", x + 1, y + 1, 1, 37);
}

function fileira(g: Contexto, p: Pinta, sorte: () => number, y: number, cols: number, primeira: number): void {
  const W = cols * VAGA.w;
  p("#2b2a33", 0, y, W, VAGA.h);
  // Specks grow with the area: 4 columns make 256 × 40 / 22, rounded up to 466.
  for (let i = Math.ceil((W * VAGA.h) / 22); i > 0; i--) {
    const x = Math.floor(W * sorte());
    const dy = Math.floor(VAGA.h * sorte());
    p(sorte() < 0.5 ? "#34333d" : "#24232b", x, y + dy, 1, 1);
  }
  // Slots go over the asphalt already painted. primeira is the count of slots in earlier rows, so
  // with 4 columns the second row starts at number 5.
  for (let c = 0; c < cols; c++) vaga(g, p, sorte, c * VAGA.w, y, primeira + c + 1);
  // Each slot paints just its left line, so the last one needs this line to close it.
  p("#d9c440", W - 1, y + 1, 1, 37);
}

function desenha(cols: number, linhas: number): string {
  const [W, H] = [cols * VAGA.w, alturaDoPatio(linhas)];
  const [tela, g] = canvasDe(W, H);
  const p: Pinta = (cor, x, y, w, h) => {
    g.fillStyle = cor;
    g.fillRect(x, y, w, h);
  };
  // The seed comes from the size alone, so the same size gets the same specks and stains each
  // time.
  const sorte = rng(71 + 7 * cols + linhas);
  muro(g, p, W, cols);
  for (let l = 0; l < linhas; l++) {
    const y = MURO + l * (VAGA.h + CORREDOR);
    fileira(g, p, sorte, y, cols, l * cols);
    // No lane follows the last row; the curb goes there.
    if (l === linhas - 1) continue;
    p("#222128", 0, y + VAGA.h, W, CORREDOR);
    for (let x = 4; x < W; x += 14) p("#bfb04a", x, y + VAGA.h + CORREDOR / 2, 7, 1);
  }
  p("#6a6870", 0, H - GUIA, W, GUIA);
  for (let x = 0; x < W; x += 12) p("#8a8890", x, H - GUIA, 6, GUIA);
  return tela.toDataURL();
}

const prontas = new Map<string, string>();

/** The empty car park of a room, for so many columns and rows. */
export function patio(cols: number, linhas: number): string {
  // Size is all that the picture depends on, so rooms of equal layout share one.
  const chave = `${cols}x${linhas}`;
  const pronta = prontas.get(chave) ?? desenha(cols, linhas);
  prontas.set(chave, pronta);
  return pronta;
}
