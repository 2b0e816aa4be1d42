import { canvasDe, type Contexto, K, liberaCanvas } from "../../platform";
import { type Alinha, pxLarg, pxText } from "../../shell";

/** An outline: its colour and width. */
export type Contorno = readonly [cor: string, d: number];

const VOLTA = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
  [-1, -1],
  [1, -1],
  [-1, 1],
  [1, 1],
] as const;

/** Pixel text that leans forward, with outlines around it, the widest first. */
export function txtInclinado(
  g: Contexto,
  txt: string,
  x: number,
  y: number,
  e: number,
  cor: string,
  contornos: readonly Contorno[] = [],
  incl = 0.25,
  al: Alinha = "left",
): void {
  const w = pxLarg(txt, e);
  const h = 5 * e;
  const m = Math.max(0, ...contornos.map(([, d]) => d)) + 1;
  const [c, p] = canvasDe(Math.ceil((w + 2 * m) * K), Math.ceil((h + 2 * m) * K));
  p.scale(K, K);
  for (const [tom, d] of contornos) for (const [dx, dy] of VOLTA) pxText(p, txt, m + dx * d, m + dy * d, tom, e);
  pxText(p, txt, m, m, cor, e);

  const esquerda = al === "left" ? x : al === "center" ? x - w / 2 : x - w;
  const [cw, ch] = [c.width / K, c.height / K];
  // Half a pixel row at a time, each moved by whole half pixels: a sheared picture would come out smoothed.
  for (let linha = 0; linha < c.height; linha++) {
    const sobe = Math.round((ch - linha / K) * incl * K) / K;
    g.drawImage(c, 0, linha, c.width, 1, esquerda - m + sobe, y - m + linha / K, cw, 1 / K);
  }
  liberaCanvas(c);
}
