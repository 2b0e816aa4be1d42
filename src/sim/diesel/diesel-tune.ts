import { arredonda, type Build, clamp, type Tune } from "../../core";
import { boostTarget } from "../engine/boost";
import type { E } from "../engine/engine";
import { engineSpec } from "../engine/spec";
import { engineTorque } from "../engine/torque";
import { novaLeitura } from "../engine/reading";
import { avancoDe, DIESEL, debitoMax } from "./diesel-engine";

/** The dyno's gear index: boost per gear applies as there. */
const MARCHA = 3;
/** °C that the mechanic leaves under what the pistons take. */
const FOLGA = 25;
/** cv that a hotter setup must bring. */
const GANHO = 0.5;

const leitura = novaLeitura();

/** The full-load point at that speed. The record holds until the next call. */
export const aPleno = (e: E, t: Tune, rpm: number) =>
  engineTorque(e, t, rpm, 1, boostTarget(e, t, rpm, MARCHA), null, null, null, null, leitura);

/** Fuel delivery, injection advance and launch speeds of a diesel; a petrol tune stays as it is. */
export function tuneDiesel(id: string, b: Build, t: Tune, e: E = engineSpec(id, b)): Tune {
  if (!e.diesel) return t;
  const { debMin, debPasso } = DIESEL;
  const pedido = t.debito && t.debito >= debMin ? t.debito : 100;
  const max = Math.max(debMin, arredonda(e.diesel.max * 100));
  t.debito = Math.round(clamp(pedido, debMin, max) / debPasso) * debPasso;
  t.avancoD = avancoDe(e, t);
  if (!t.largada || t.largada > e.lim - 300) t.largada = arredonda(e.lim * 0.62, -2);
  if (!t.twostep || t.twostep > e.lim - 600) t.twostep = arredonda(e.lim - 900, -2);
  return t;
}

/** Hottest exhaust and highest power of a setup over the upper half of its speeds. */
function pico(e: E, t: Tune): { egt: number; cv: number } {
  let egt = 0;
  let cv = 0;
  for (let rpm = arredonda(e.lim * DIESEL.giroLeitura, -2); rpm <= e.lim; rpm += 200) {
    const r = aPleno(e, t, rpm);
    egt = Math.max(egt, r.egt);
    cv = Math.max(cv, (r.T * rpm) / 7023);
  }
  return { egt, cv };
}

/** The richest quantity that the pistons take at the advance of `t`; null when there is none. */
function maisRico(e: E, t: Tune): { debito: number; cv: number } | null {
  for (let debito = debitoMax(e); debito >= DIESEL.debMin; debito -= DIESEL.debPasso) {
    const { egt, cv } = pico(e, Object.assign(t, { debito }));
    if (egt <= e.diesel!.egtLim - FOLGA) return { debito, cv };
  }
  return null;
}

/** The most powerful setup that keeps the exhaust of a diesel under its limit. Of two alike, the cooler one. */
export function acertoSeguroDiesel(id: string, b: Build, t: Tune, e: E = engineSpec(id, b)): Tune {
  if (!e.diesel) return t;
  const { avMin, avMax } = e.diesel;
  const prova = { ...t };
  let melhor = { debito: DIESEL.debMin, avancoD: avMax, cv: -GANHO };
  for (let avancoD = avMax; avancoD >= avMin; avancoD--) {
    prova.avancoD = avancoD;
    const achado = maisRico(e, prova);
    if (achado && achado.cv > melhor.cv + GANHO) melhor = { ...achado, avancoD };
  }
  t.debito = melhor.debito;
  t.avancoD = melhor.avancoD;
  return t;
}
