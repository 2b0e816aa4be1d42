/*
 * Splits a page of W by H into a block of keys at the right and a screen in the space left over,
 * all sized from the font size `F` and the smallest key side `B`. The answer is null when keys or
 * screen would become too small.
 */
import type { RetPainel } from "../../instruments";
import type { TamanhosRolo } from "./module-dash-paint";

const { ceil, floor, max, min, round } = Math;

/** Where everything on a whole page is; local device pixels. */
export interface LayoutInteira {
  F: number;
  B: number;
  vao: number;
  /** Key columns, 1 or 2, and the keys' rectangles. */
  colunas: 1 | 2;
  teclas: RetPainel[];
  tela: RetPainel;
  baixa: boolean;
  rodape: number;
  dentro: RetPainel;
  cab: number;
}

export function layoutInteira(W: number, H: number, n: number, { minF, minB }: TamanhosRolo): LayoutInteira | null {
  const F = round(max(minF || 12, 0.045 * H));
  const B = round(max(minB || 30, 0.11 * H));
  const m = max(5, round(0.03 * H));
  const vao = max(3, round(0.3 * F));
  const alturaCom = (linhas: number): number => floor((H - 2 * m - vao * (linhas - 1)) / linhas);

  let colunas: 1 | 2 = 1;
  let kw = max(B, round(min(0.13 * W, 5.4 * F)));
  let kh = alturaCom(n);
  // Seven keys at H = 200 without given minimums: one column leaves 23 px a key, under `B` = 30.
  // Two columns need four rows and give 44 px.
  if (kh < B) {
    colunas = 2;
    kw = max(B, round(min(0.09 * W, 4 * F)));
    kh = alturaCom(ceil((n - 1) / 2) + 1);
    if (kh < B) return null;
  }
  kh = min(kh, round(1.5 * B));
  const largura = colunas === 1 ? kw : 2 * kw + vao;
  const kx = W - m - largura;
  const teclas = Array.from({ length: n }, (_, i): RetPainel => {
    // In two columns the last key has a row to itself, across both.
    const ultima = i === n - 1;
    const linha = colunas === 1 ? i : ultima ? ceil((n - 1) / 2) : floor(i / 2);
    const coluna = colunas === 1 || ultima ? 0 : i % 2;
    return { x: kx + coluna * (kw + vao), y: m + linha * (kh + vao), w: ultima ? largura : kw, h: kh };
  });

  const tela = { x: m, y: m, w: kx - vao - m, h: H - 2 * m };
  // A low screen gives up its footer to the content.
  const baixa = tela.h < 19 * F;
  const rodape = baixa ? 0 : round(1.5 * F);
  const dentro = { x: m + 3, y: m + 3, w: tela.w - 6, h: tela.h - 6 - rodape };
  const cab = max(B, round(2.2 * F));
  if (dentro.w < 13 * F || dentro.h < cab + 8 * F) return null;
  return { F, B, vao, colunas, teclas, tela, baixa, rodape, dentro, cab };
}
