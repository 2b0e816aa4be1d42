import type { Pincel } from "../../shell";

/** A mountain: summit column and row, and half its width at the foot of the layer. */
export interface Pico {
  x: number;
  topo: number;
  meia: number;
}

/** Lit face, folds and shaded face. */
export type TonsDePedra = readonly [luz: string, dobra: string, sombra: string];

export interface Neve {
  /** How far it reaches down from the summit, px. */
  desce: number;
  luz: string;
  sombra: string;
}

/** A strip of a face that runs from the summit to the foot. */
interface Gomo {
  /** Where it ends, as a share of the half width: below 0 on the lit face. */
  ate: number;
  cor: string;
  neve: string;
  /** How much further down its snow lies. */
  lingua: number;
}

const GOMOS = [-0.72, -0.5, -0.24, 0, 0.3, 0.55, 1];

/** A rocky mountain, lit from the left, its faces folded from the summit down. */
export function picoCen(
  { ret }: Pincel,
  r: () => number,
  { x, topo, meia }: Pico,
  h: number,
  [luz, dobra, sombra]: TonsDePedra,
  neve?: Neve,
): void {
  const gomos = GOMOS.map((ate, i): Gomo => {
    const claro = ate <= 0;
    const cor = i % 2 ? dobra : claro ? luz : sombra;
    return { ate: ate + 0.1 * (r() - 0.5), cor, neve: (claro ? neve?.luz : neve?.sombra) ?? cor, lingua: 22 * r() };
  });
  // Every edge wanders a little on its way down.
  const desvio = gomos.map(() => 0);
  let esquerda = 0;
  for (let y = topo; y < h; y++) {
    const d = y - topo;
    const w = meia * (d / (h - topo)) ** 0.85 + 1;
    if (r() < 0.5) esquerda = Math.max(-3, Math.min(3, esquerda + (r() < 0.5 ? -1 : 1)));
    let de = Math.round(x - w + esquerda);
    gomos.forEach((gomo, i) => {
      if (r() < 0.45) desvio[i] = Math.max(-3, Math.min(3, desvio[i] + (r() < 0.5 ? -1 : 1)));
      const ate = Math.max(de, Math.round(x + gomo.ate * w + Math.min(d / 3, 1) * desvio[i]));
      const branco = neve && d < neve.desce + gomo.lingua;
      ret(branco ? gomo.neve : gomo.cor, de, y, ate - de, 1);
      de = ate;
    });
  }
}
