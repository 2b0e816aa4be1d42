/*
 * Proves that the client's cars in the story can be solved and need solving. For each order it
 * builds a good tune, checks that the car reaches its target with it, then lays the order's damage
 * over that same tune and expects the target to be missed.
 */
import { beforeAll, expect, test } from "vitest";
import { arredonda, type Tune } from "../core";
import { picoCv, puxadaLimpa } from "../dyno";
import { monta } from "../montagem";
import { copia, defaultTune, dynoSweep, safeTune } from "../sim";
import { type EncomendaHistoria, ENCOMENDAS } from "../events";

/**
 * Ceiling for the damaged ignition map: 40 with 10 added stops at 45.
 */
const PONTO_MAX = 45;

beforeAll(monta);

function comDefeito({ estrago = {} }: EncomendaHistoria, bom: Tune): Tune {
  const t = copia(bom);
  t.gic = estrago.gic ?? t.gic;
  t.ponto = estrago.ponto ?? t.ponto;
  t.ar = estrago.ar ?? t.ar;
  const { injMul = 1, ignAdd = 0, lamAlvo } = estrago.ecu ?? {};
  t.injMap = t.injMap?.map((v) => arredonda(v * injMul, 2));
  t.ignMap = t.ignMap?.map((v) => Math.min(PONTO_MAX, v + ignAdd));
  // The first two cells keep their value; the damage starts at the third.
  if (lamAlvo) t.lamAlvo = t.lamAlvo?.map((v, i) => (i >= 2 ? lamAlvo : v));
  return t;
}

test("a client's car misses its target as it comes, and meets it once it is put right", () => {
  const atende = ({ car, alvo }: EncomendaHistoria, b: EncomendaHistoria["build"], t: Tune): boolean => {
    const pts = dynoSweep(car, b, t);
    // A clean pull counts only where the order asks for one.
    return picoCv(pts).cv >= alvo.cv && (!alvo.limpo || puxadaLimpa(pts));
  };
  for (const [id, e] of Object.entries(ENCOMENDAS)) {
    const bom = safeTune(e.car, e.build, { ...defaultTune(e.car, e.build), ...e.tune });
    expect(atende(e, e.build, bom), `${id} repaired`).toBe(true);
    // A damaged part replaces the good one of the same category, while the tune still starts from
    // the repaired car.
    expect(atende(e, { ...e.build, ...e.estrago?.peca }, comDefeito(e, bom)), `${id} as delivered`).toBe(false);
  }
});
