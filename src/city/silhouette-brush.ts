import type { Contexto } from "../core";
import { claCor, escCor } from "../venues";

export type Ponto = readonly [x: number, y: number];

/** Where the figure stands on its canvas: x is counted from its middle, y upwards from its feet. */
export interface Pincel {
  g: Contexto;
  /** Scene pixels a unit. */
  u: number;
  meio: number;
  chao: number;
}

type Trecho = readonly [x: number, y: number, w: number];

/** The rows of pixels inside an outline. */
function trechos({ g, u, meio, chao }: Pincel, pontos: readonly Ponto[]): Trecho[] {
  const p = pontos.map(([x, y]): Ponto => [meio + x * u, chao - y * u]);
  const ys = p.map(([, y]) => y);
  const saida: Trecho[] = [];
  const fim = Math.min(Math.max(...ys), g.canvas.height + 1);
  for (let y = Math.round(Math.min(...ys)); y < fim; y++) {
    const cortes: number[] = [];
    for (const [i, [x0, y0]] of p.entries()) {
      const [x1, y1] = p[(i + 1) % p.length];
      if (y0 <= y + 0.5 !== y1 <= y + 0.5) cortes.push(x0 + ((y + 0.5 - y0) / (y1 - y0)) * (x1 - x0));
    }
    cortes.sort((a, b) => a - b);
    for (let i = 0; i + 1 < cortes.length; i += 2) {
      const x = Math.round(cortes[i]);
      saida.push([x, y, Math.max(1, Math.round(cortes[i + 1]) - x)]);
    }
  }
  return saida;
}

/** A flat patch without an edge: eyes, stripes, prints. */
export function chapado(t: Pincel, cor: string, ...pontos: Ponto[]): void {
  t.g.fillStyle = cor;
  for (const [x, y, w] of trechos(t, pontos)) t.g.fillRect(x, y, w, 1);
}

/** An upright rectangle, never thinner than a pixel. */
export function ret({ g, u, meio, chao }: Pincel, cor: string, x0: number, y0: number, x1: number, y1: number): void {
  const [a, b] = [Math.round(meio + x0 * u), Math.round(chao - y1 * u)];
  g.fillStyle = cor;
  g.fillRect(a, b, Math.max(1, Math.round((x1 - x0) * u)), Math.max(1, Math.round((y1 - y0) * u)));
}

/** A round body part: edge in its own deep tone, light from the upper left. */
export function volume(t: Pincel, cor: string, ...pontos: Ponto[]): void {
  const { g } = t;
  const linhas = trechos(t, pontos);
  g.fillStyle = escCor(cor, 0.62);
  for (const [x, y, w] of linhas) {
    g.fillRect(x - 1, y, w + 2, 1);
    g.fillRect(x, y - 1, w, 3);
  }
  // One colour after the other: setting a colour costs more than a row.
  g.fillStyle = cor;
  for (const [x, y, w] of linhas) g.fillRect(x, y, w, 1);
  g.fillStyle = claCor(cor, 0.16);
  for (const [x, y, w] of linhas) g.fillRect(x, y, Math.round(w * 0.2), 1);
  g.fillStyle = escCor(cor, 0.24);
  for (const [x, y, w] of linhas) {
    const sombra = Math.round(w * 0.3);
    g.fillRect(x + w - sombra, y, sombra, 1);
  }
}

/** A limb through the given joints, each with its thickness, in one piece: no seam at knee and elbow. */
export function membro(t: Pincel, cor: string, ...juntas: readonly (readonly [...Ponto, grossura: number])[]): void {
  const de: Ponto[] = [];
  const la: Ponto[] = [];
  const fim = juntas.length - 1;
  for (const [i, [x, y, w]] of juntas.entries()) {
    const [ax, ay] = juntas[Math.max(0, i - 1)];
    const [bx, by] = juntas[Math.min(fim, i + 1)];
    const d = Math.hypot(bx - ax, by - ay) * 2;
    const [nx, ny] = [((ay - by) / d) * w, ((bx - ax) / d) * w];
    de.push([x + nx, y + ny]);
    la.unshift([x - nx, y - ny]);
    if (i < fim) continue;
    // A round end.
    de.push([x + nx * 0.5 + ny * 0.6, y + ny * 0.5 - nx * 0.6]);
    la.unshift([x - nx * 0.5 + ny * 0.6, y - ny * 0.5 - nx * 0.6]);
  }
  volume(t, cor, ...de, ...la);
}
