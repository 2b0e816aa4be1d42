import { type Build, linha, type Tune } from "../../core";
import { predictET } from "../car/predictions";
import { TURBOS } from "./forced-induction";

/** Shut-down area beyond the finish of a 201 m race, m. */
export const ESCAPE = 230;

/** Lengths by car, distance, build and tune. */
export const CACHE_ESCAPE_SUPER = new Map<string, number>();

/** What of a tune moves the speed at the finish. */
const acertoVeloz = (t: Tune) => [
  t.final,
  t.limiter,
  t.shift,
  t.parafuso,
  t.boostGear,
  t.polCima,
  t.polBaixo,
  t.gearsComp,
];

/** Length in m of the shutdown area after `dist` m: boosted cars faster than 250 km/h need more than `base`. */
export function escapeSuper(dist: number, base: number, id?: string | null, b?: Build | null, t?: Tune | null): number {
  if (!id || !b || !t || !linha(TURBOS, b.turbo)) return base;
  const chave = JSON.stringify([id, dist, base, b, acertoVeloz(t)]);
  const pronta = CACHE_ESCAPE_SUPER.get(chave);
  if (pronta !== undefined) return pronta;

  let kmh: number;
  try {
    const previsao = predictET(id, b, t, "pista", dist);
    kmh = (previsao.vFim || previsao.vmax || 0) * 3.6;
  } catch {
    return base;
  }
  const pede = Math.max(base, Math.round(base + (kmh - 250) * 2.6));
  const comprimento = kmh <= 250 ? base : Math.min(Math.max(base, 480), pede);
  if (CACHE_ESCAPE_SUPER.size > 40) CACHE_ESCAPE_SUPER.clear();
  CACHE_ESCAPE_SUPER.set(chave, comprimento);
  return comprimento;
}
