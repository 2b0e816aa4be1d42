import { OPACO, type Pixels } from "./pixels";

/** Where a body meets the road. */
export interface Batente {
  /** Nose-up pitch about the rear axle, degrees. */
  ang: number;
  /** The art pixel that touches. */
  x: number;
  y: number;
}

const PASSO = 0.25;
const MAX = 45;

/** Last opaque row of every column, −1 for an empty one. */
export function fundoDasColunas({ w, h, data }: Pixels): Int16Array {
  const fundo = new Int16Array(w);
  for (let x = 0; x < w; x++) {
    let y = h - 1;
    while (y >= 0 && data[(y * w + x) * 4 + 3] <= OPACO) y--;
    fundo[x] = y;
  }
  return fundo;
}

/**
 * The pitch at which the tail touches the road when the nose lifts. `eixo` is the rear axle and `altura` its height
 * above the road, art pixels.
 */
export function medeBatente(fundo: Int16Array, eixo: { x: number; y: number }, altura: number): Batente {
  for (let ang = 0; ang <= MAX; ang += PASSO) {
    const sen = Math.sin((ang * Math.PI) / 180);
    const cos = Math.cos((ang * Math.PI) / 180);
    for (let x = 0; x < eixo.x; x += 2) {
      const y = fundo[x];
      if (y >= 0 && (eixo.x - x) * sen + (y + 1 - eixo.y) * cos >= altura) return { ang, x, y };
    }
  }
  return { ang: MAX, x: 0, y: 0 };
}
