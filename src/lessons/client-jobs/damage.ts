import { arredonda, type Build, type Tune } from "../../core";
import { cilDe, normComb } from "../../catalogue";
import { autoajuste } from "../../dyno";
import { MAP_PTS, safeTune } from "../../sim";
import type { EstragoDoCarro } from "../../events";

const AVANCO_MAX = 45;
/** Above this boost a wrong lambda target does its harm, bar. */
const COM_PRESSAO = 0.25;

/** Spoils the maps of an engine module: a factor on the fuel, degrees on the ignition. Returns the tune. */
export function estragar(t: Tune, { injMul = 1, ignAdd = 0 }: { injMul?: number; ignAdd?: number }): Tune {
  t.injMap = t.injMap.map((v) => arredonda(v * injMul, 2));
  t.ignRpm = t.ignRpm.map((v) => Math.min(AVANCO_MAX, v + ignAdd));
  return t;
}

/** A lambda target under boost, and the fuel that the module's auto-tune makes of it. */
export function erraLambda(car: string, b: Build, t: Tune, comPressao: number, resto?: number): void {
  t.lamAlvo = MAP_PTS.map((p, i) => (p > COM_PRESSAO ? comPressao : (resto ?? t.lamAlvo[i])));
  autoajuste(car, b, t);
}

/** Brings a story customer's car into the state that it arrives in. */
export function aplicaEstrago(car: string, b: Build, t: Tune, e: EstragoDoCarro | null | undefined): void {
  if (!e) return;
  if (e.peca) normComb(Object.assign(b, e.peca), cilDe(car, b));
  if (e.ecu) {
    estragar(safeTune(car, b, t), e.ecu);
    if (e.ecu.lamAlvo !== undefined) erraLambda(car, b, t, e.ecu.lamAlvo);
  }
  for (const campo of ["gic", "ponto", "ar"] as const) t[campo] = e[campo] ?? t[campo];
}
