/*
 * Divides a W by H area into a strip, the display under it, a block of keys at the display's right
 * and the work area left over beside them. Sizes come first, and each rectangle builds on the ones
 * before.
 */
import type { RetPainel } from "../../instruments";
import type { TamanhosRolo } from "./module-dash-paint";

const { floor, max, min, round } = Math;

/** Strip of controls, display, and the block of four keys; local device pixels. */
export interface LayoutPaginas {
  F: number;
  B: number;
  b: number;
  vao: number;
  faixa: RetPainel;
  tela: RetPainel;
  teclas: { x: number; y: number; w: number; h: number };
  trabalho: RetPainel;
}

export function layoutPaginasModulo(W: number, H: number, { minF, minB }: Partial<TamanhosRolo> = {}): LayoutPaginas {
  const F = round(max(minF || 12, 0.06 * H));
  const B = round(max(minB || 30, 0.155 * H));
  const b = max(4, round(0.022 * H));
  const vao = max(3, round(0.22 * F));
  const faixa = { x: b + vao, y: b + round(vao / 2), w: W - 2 * b - 2 * vao, h: B };
  const yTela = faixa.y + B + vao;
  const tela = { x: b + vao, y: yTela, w: W - 2 * (b + vao), h: H - yTela - b - vao };
  // A key is between B and 1.25 B high: with H = 400 and no minimums, B is 62, half the display
  // would allow 151, and the key gets 78.
  const kh = min(max(B, floor((tela.h - vao) / 2)), round(1.25 * B));
  const kw = round(max(B, min(1.15 * kh, 0.2 * tela.w)));
  const kx = tela.x + tela.w - 2 * kw - vao;
  const teclas = { x: kx, y: tela.y + round((tela.h - 2 * kh - vao) / 2), w: kw, h: kh };
  return { F, B, b, vao, faixa, tela, teclas, trabalho: { ...tela, w: kx - 2 * vao - tela.x } };
}
