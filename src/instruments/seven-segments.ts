/*
 * Draws numbers as seven-segment text from plain rectangles and measures the width that they take.
 * Both functions take sizes from medida and treat points and commas alike, so changing an advance
 * in one means changing it in the other.
 */
import type { Contexto } from "../platform";
import { linha } from "../core";
import { SEG7 } from "../shell";

type Medida7 = readonly [W: number, t: number, meio: number];

/** Width, stroke and middle of a digit H px high. */
const medida = (H: number): Medida7 => [Math.round(0.5 * H), Math.max(2, Math.round(H / 8)), Math.round(H / 2)];

const ehPonto = (c: string): boolean => c === "," || c === ".";

/** Seven-segment text H px high; unlit segments show in `apag`. */
export function seg7px(g: Contexto, X: number, Y: number, txt: string, cor: string, apag: string, H: number): void {
  const [W, t, meio] = medida(H);
  const segmentos: readonly (readonly [nome: string, x: number, y: number, w: number, h: number])[] = [
    ["a", t, 0, W - 2 * t, t],
    ["b", W - t, t, t, meio - t],
    ["c", W - t, meio, t, H - meio - t],
    ["d", t, H - t, W - 2 * t, t],
    ["e", 0, meio, t, H - meio - t],
    ["f", 0, t, t, meio - t],
    ["g", t, meio - Math.floor(t / 2), W - 2 * t, t],
  ];
  let px = X;
  for (const c of txt) {
    if (ehPonto(c)) {
      g.fillStyle = cor;
      g.fillRect(px - 1, Y + H - t, t, t);
      px += t + 1;
      continue;
    }
    // A character without an entry lights nothing but still shows all its segments unlit and takes
    // a digit's width.
    const acesos = linha(SEG7, c) ?? "";
    for (const aceso of [false, true]) {
      g.fillStyle = aceso ? cor : apag;
      for (const [nome, x, y, w, h] of segmentos) {
        if (acesos.includes(nome) === aceso) g.fillRect(px + x, Y + y, w, h);
      }
    }
    px += W + 2 * t;
  }
}

/** Width of the same text. */
export function largSeg(txt: string, H: number): number {
  const [W, t] = medida(H);
  // Starts at minus one gap, since none follows the last digit: H = 16 gives 12 + 12 - 4 = 20 for
  // two digits.
  return [...txt].reduce((soma, c) => soma + (ehPonto(c) ? t + 1 : W + 2 * t), -2 * t);
}
