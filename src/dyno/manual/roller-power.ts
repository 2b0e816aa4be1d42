import type { Amostra } from "./samples";
import type { DinoMan } from "./run-record";
import { ROLO } from "./roller";

/** W of one cv at the wheel. */
export const W_POR_CV = 735.5 / 0.986;

/** How fast the roller gains speed over samples `i0` to `i1`, m/s². */
export function inclinacaoRolo(L: readonly Pick<Amostra, "t" | "v">[], i0: number, i1: number): number {
  const n = i1 - i0 + 1;
  if (n < 3) return 0;
  let [mt, mv] = [0, 0];
  for (let i = i0; i <= i1; i++) {
    mt += L[i].t / n;
    mv += L[i].v / n;
  }
  let [tv, tt] = [0, 0];
  for (let i = i0; i <= i1; i++) {
    const dt = L[i].t - mt;
    tv += dt * (L[i].v - mv);
    tt += dt * dt;
  }
  return tv / Math.max(1e-9, tt);
}

/** Power at the wheel while the roller gains `a` m/s²; `colado`: the engine turns with it. */
export function cvRodaDe({ s }: Pick<DinoMan, "s">, p: Pick<Amostra, "v" | "g">, a: number, colado: boolean): number {
  const g = colado && p.g > 0 ? s.gears[p.g - 1] * s.final : 0;
  const massa = ROLO.m + ((s.Iw || 1.4) + s.E.inertia * g * g) / (s.r * s.r);
  const perdas = ROLO.atrito + ROLO.k2 * p.v * p.v;
  return Math.max(0, ((massa * a + perdas) * p.v) / W_POR_CV);
}

/** Power of a sample, from the three before it to the three after it. */
export const cvCentral = (D: Pick<DinoMan, "s">, L: readonly Amostra[], i: number): number =>
  cvRodaDe(D, L[i], inclinacaoRolo(L, Math.max(0, i - 3), Math.min(L.length - 1, i + 3)), true);
