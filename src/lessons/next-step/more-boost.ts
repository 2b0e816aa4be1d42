import { type Build, fmt1, type Tune } from "../../core";
import { peloModulo } from "../../dyno";
import type { Unidade } from "../../save";
import { copia, engineSpec, ESCALA, WG_VOLTAS } from "../../sim";

/** What sets a turbo's boost: the wastegate's screw, and a module gear by gear. */
export type Pressao = Pick<Tune, "parafuso" | "boostGear">;

export const pressaoDe = ({ parafuso, boostGear }: Tune): Pressao => copia({ parafuso, boostGear });

export const comPressao = (t: Tune, p: Partial<Pressao> = {}): Tune => ({ ...copia(t), ...copia(p) });

/** It blows more than a tune of today: by the module where that sets the boost, else by the screw. */
export function pressaoSobe(id: Unidade, b: Build, t: Tune, p?: Pressao): p is Pressao {
  if (!p) return false;
  return peloModulo(engineSpec(id, b))
    ? p.boostGear.some((bar, i) => bar > (t.boostGear[i] ?? 0))
    : p.parafuso > (t.parafuso || 0);
}

/** What the module asks for when somebody wants a little more, more, or all, bar. */
const DEGRAUS = [0, 2.4, 3.2, ESCALA.boostGear.max];

/** Where a tune stands: turns of the screw or of the pulley; a module's pressure starts at the spring. */
export const degrauDe = (id: Unidade, b: Build, t: Tune): number =>
  peloModulo(engineSpec(id, b)) ? 0 : t.parafuso || 0;

/** The screw, or the pulley, at so many turns; where a module sets the boost, as many steps of that. */
export function noDegrau(id: Unidade, b: Build, t: Tune, degrau: number): Tune {
  if (!peloModulo(engineSpec(id, b))) return comPressao(t, { parafuso: Math.max(degrau, t.parafuso || 0) });
  const quer = DEGRAUS[Math.min(degrau, DEGRAUS.length - 1)];
  return comPressao(t, { boostGear: t.boostGear.map((bar) => Math.max(bar, quer)) });
}

/** What the module's page is to be set to. */
export const pressaoEmBar = ({ boostGear }: Pressao): string => fmt1(Math.max(...boostGear));

/** Steps of a module's pressure that are tried, bar. */
const PASSO = 2 * ESCALA.boostGear.step;

/** The same tune with more boost, the most first. Where a module governs it, nobody turns the screw. */
export function maisPressao(id: Unidade, b: Build, t: Tune): Tune[] {
  const e = engineSpec(id, b);
  if (!e.turbo || e.turbo.mec) return [];
  const { parafuso = 0, boostGear } = t;
  if (!peloModulo(e))
    return Array.from({ length: WG_VOLTAS - 1 }, (_, n) => WG_VOLTAS - n)
      .filter((voltas) => voltas > parafuso)
      .map((voltas) => comPressao(t, { parafuso: voltas }));
  const agora = Math.max(e.spring + 0.1 * parafuso, ...boostGear);
  const tentativas: Tune[] = [];
  for (let bar = ESCALA.boostGear.max; bar > agora + PASSO / 2; bar -= PASSO)
    tentativas.push(comPressao(t, { boostGear: boostGear.map(() => Number(bar.toFixed(1))) }));
  return tentativas;
}
