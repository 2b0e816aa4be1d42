import type { Build, Tune } from "../../core";
import type { Unidade } from "../../save";
import { copia, engineSpec, ESCALA, recursosModulo, WG_VOLTAS } from "../../sim";

/** What sets a turbo's boost: the wastegate's screw, and a module gear by gear. */
export type Pressao = Pick<Tune, "parafuso" | "boostGear">;

export const pressaoDe = ({ parafuso, boostGear }: Tune): Pressao => copia({ parafuso, boostGear });

export const comPressao = (t: Tune, p: Partial<Pressao> = {}): Tune => ({ ...copia(t), ...copia(p) });

/** It blows more than a tune of today. */
export const pressaoSobe = (t: Tune, p?: Pressao): p is Pressao =>
  !!p && (p.parafuso > (t.parafuso || 0) || p.boostGear.some((bar, i) => bar > (t.boostGear[i] ?? 0)));

/** Steps of a module's pressure that are tried, bar. */
const PASSO = 2 * ESCALA.boostGear.step;

/** The same tune with more boost, the most first. Where a module governs it, nobody turns the screw. */
export function maisPressao(id: Unidade, b: Build, t: Tune): Tune[] {
  const { turbo, ecu, spring } = engineSpec(id, b);
  if (!turbo || turbo.mec) return [];
  const { parafuso = 0, boostGear } = t;
  if (!recursosModulo(ecu)?.boostGear)
    return Array.from({ length: WG_VOLTAS - 1 }, (_, n) => WG_VOLTAS - n)
      .filter((voltas) => voltas > parafuso)
      .map((voltas) => comPressao(t, { parafuso: voltas }));
  const agora = Math.max(spring + 0.1 * parafuso, ...boostGear);
  const tentativas: Tune[] = [];
  for (let bar = ESCALA.boostGear.max; bar > agora + PASSO / 2; bar -= PASSO)
    tentativas.push(comPressao(t, { boostGear: boostGear.map(() => Number(bar.toFixed(1))) }));
  return tentativas;
}
