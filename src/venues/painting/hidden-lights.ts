import { canvasDe, LIDA, type Tela } from "../../platform";
import { modP } from "../../shell";
import type { LuzVisivel } from "../scenery-records";

/** A picture as it stands on the screen; with a period it repeats sideways. */
export interface NaTela {
  f: number;
  x: number;
  y: number;
  c: Tela;
  P?: number;
  esc?: number;
}

/** Pixels of a picture that one sample stands for. */
const PASSO = 4;

interface Mascara {
  w: number;
  h: number;
  alfa: Uint8ClampedArray;
}
const mascaras = new WeakMap<Tela, Mascara>();

function mascaraDe(c: Tela): Mascara {
  let m = mascaras.get(c);
  if (!m) {
    const [w, h] = [Math.ceil(c.width / PASSO), Math.ceil(c.height / PASSO)];
    const [, g] = canvasDe(w, h, LIDA);
    g.drawImage(c, 0, 0, w, h);
    const { data } = g.getImageData(0, 0, w, h);
    m = { w, h, alfa: data.filter((_, i) => i % 4 === 3) };
    mascaras.set(c, m);
  }
  return m;
}

/** Whether a picture is solid at a point of the screen; chain link and beams of light are not. */
function cobre({ x, y, c, P, esc = 1 }: NaTela, px: number, py: number): boolean {
  const dx = P ? modP(px - x, P) : (px - x) / esc;
  const dy = (py - y) / esc;
  if (dx < 0 || dy < 0 || dx >= c.width || dy >= c.height) return false;
  const { w, alfa } = mascaraDe(c);
  return alfa[Math.floor(dy / PASSO) * w + Math.floor(dx / PASSO)] > 200;
}

/** The lights that no nearer thing hides. */
export const luzesAVista = (luzes: readonly LuzVisivel[], pecas: readonly NaTela[]): LuzVisivel[] =>
  luzes.filter(([x, y, , f]) => !pecas.some((p) => p.f > f && cobre(p, x, y)));
