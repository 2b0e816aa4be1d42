/*
 * Paints the yard's floor from above and returns it as a data URL with its size in yard pixels.
 * Rows of slots come first, then the corridors between them, and last the wall and the kerb.
 * Finished pictures are kept by columns, rows and whether it is a meet day.
 */
import { fazComTelas, canvasDe, type Contexto, liberaCanvas, tabelaDeArte } from "../../platform";
import { rng } from "../../core";
import { pxText } from "../../shell";
import { pxR } from "../art";

/** Width and depth of a slot, and what lies above, between and below the rows. */
export const PATIO_VAGA_W = 64;
export const PATIO_VAGA_H = 40;
export const PATIO_MURO = 14;
export const PATIO_CORREDOR = 12;
export const PATIO_GUIA = 3;

/** Top of a row of slots. */
export const topoDaFila = (fila: number): number => PATIO_MURO + (PATIO_VAGA_H + PATIO_CORREDOR) * fila;

export interface ChaoDoPatio {
  img: string;
  W: number;
  H: number;
}

const CACHE_CHAO_PATIO = tabelaDeArte<ChaoDoPatio>("pátio do encontro");

const LAMPADAS = ["#ffd27a", "#ff8c5a", "#8ad0ff"];

function muro(g: Contexto, W: number, festa: boolean): void {
  pxR(g, 0, 0, W, PATIO_MURO, "#d9d6cc");
  pxR(g, 0, 0, W, 1, "#f0eee8");
  for (let x = 0; x < W; x += 16) pxR(g, x, 1, 1, 8, "#c4c1b6");
  // Three stripes of 2 pixels fill rows 8 to 13, the last of the 14 rows of wall.
  for (const [i, cor] of ["#1f8a3a", "#e0b02a", "#2a2833"].entries()) pxR(g, 0, 8 + 2 * i, W, 2, cor);
  pxText(g, "PATIO DO POSTO BRASIL", W / 2, 2, "#1f6a30", 1, "center");
  if (!festa) return;
  for (let x = 6; x < W; x += 12) {
    pxR(g, x, 14, 1, 1, "#3a3842");
    pxR(g, x, 15, 2, 2, LAMPADAS[Math.floor(x / 12) % 3]);
  }
}

function fila(g: Contexto, r: () => number, cols: number, W: number, y0: number): void {
  pxR(g, 0, y0, W, PATIO_VAGA_H, "#2d2c35");
  // One speck for about every 22 pixels: a row 256 wide gets ceil(10240 / 22) = 466.
  for (let n = Math.ceil((W * PATIO_VAGA_H) / 22); n > 0; n--) {
    const x = Math.floor(W * r());
    const y = y0 + Math.floor(PATIO_VAGA_H * r());
    pxR(g, x, y, 1, 1, r() < 0.5 ? "#36353f" : "#25242c");
  }
  for (let c = 0; c < cols; c++) {
    const x0 = PATIO_VAGA_W * c;
    // About two slots in five get an oil stain. Its offset of 14 to 43 plus a width of 7 keeps it
    // inside the 64 pixels of the slot.
    if (r() < 0.4) {
      const ox = x0 + 14 + Math.floor(30 * r());
      const oy = y0 + 20 + Math.floor(10 * r());
      pxR(g, ox, oy, 7, 2, "#1d1c23");
      pxR(g, ox + 1, oy - 1, 4, 1, "#1d1c23");
    }
    pxR(g, x0, y0 + 2, 1, 36, "#e8e4d2");
    pxR(g, x0 + 1, y0 + 2, 1, 36, "#8f8c80");
  }
  // Each slot draws only its left line, so the last one needs this line to close it.
  pxR(g, W - 1, y0 + 2, 1, 36, "#e8e4d2");
}

/** The yard from above as an image; `cheio`: a meet day, with its string of lights. */
export function chaoPatio(cols: number, linhas: number, cheio: boolean): ChaoDoPatio {
  const chave = `${cols}x${linhas}${cheio ? "c" : "v"}`;
  const pronto = CACHE_CHAO_PATIO.get(chave);
  if (pronto) return pronto;
  const W = cols * PATIO_VAGA_W;
  // Four columns and two rows give 256 by 14 + 80 + 12 + 3 = 109.
  const H = PATIO_MURO + linhas * PATIO_VAGA_H + (linhas - 1) * PATIO_CORREDOR + PATIO_GUIA;
  const { v: c, inteiro } = fazComTelas(() => {
    const [tela, g] = canvasDe(W, H);
    // The seed leaves out the meet day, so specks and stains stay put when the lights go up.
    const r = rng(197 + 7 * cols + linhas);
    for (let l = 0; l < linhas; l++) {
      const y0 = topoDaFila(l);
      fila(g, r, cols, W, y0);
      if (l === linhas - 1) continue;
      pxR(g, 0, y0 + PATIO_VAGA_H, W, PATIO_CORREDOR, "#232229");
      for (let x = 4; x < W; x += 14) pxR(g, x, y0 + PATIO_VAGA_H + 5, 7, 1, "#bfb04a");
    }
    // The lamps hang at rows 14 to 16, over the first row of slots, which would cover them if it
    // were painted later.
    muro(g, W, cheio);
    pxR(g, 0, H - PATIO_GUIA, W, PATIO_GUIA, "#6a6870");
    for (let x = 0; x < W; x += 12) pxR(g, x, H - PATIO_GUIA, 6, PATIO_GUIA, "#e0b02a");
    return tela;
  });
  const chao = { img: c.toDataURL(), W, H };
  liberaCanvas(c);
  // A blank picture would stay blank.
  if (inteiro) CACHE_CHAO_PATIO.set(chave, chao);
  return chao;
}
