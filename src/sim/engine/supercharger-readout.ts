import type { Build, Tune } from "../../core";
import { type DynoPoint, dynoSweep } from "./dyno-sweep";
import { engineSpec } from "./spec";
import { giroMaxBlower, odBlower, pressaoPolia } from "./superchargers";
import { engineTorque } from "./torque";

/** What the workshop tells about a boosted car. */
export interface LeituraSuper {
  /** Overdrive of the pulleys. */
  od: number;
  /** Base pressure of a belt-driven supercharger, or the boost of a turbo at its power peak; boost at the power peak. */
  pressao: number;
  pico: number;
  cv: number;
  rpm: number;
  /** Highest torque, what the block takes, and the one against the other. */
  T: number;
  forca: number;
  torque: number;
  /** Highest engine speed that the rotors allow, and whether the limiter lies above it. */
  giroMax: number;
  giro: boolean;
  detona: boolean;
  pobre: boolean;
  nivel: "ok" | "al" | "pe";
  /** cv that drive the supercharger at the power peak. */
  perda: number;
}

const maior = (pontos: DynoPoint[], campo: "cv" | "T"): DynoPoint =>
  pontos.reduce((melhor, p) => (p[campo] > melhor[campo] ? p : melhor));

/** Readout of a supercharged or turbo car; null without forced induction. */
export function leituraSuperGrande(id: string, b: Build, t: Tune): LeituraSuper | null {
  const e = engineSpec(id, b);
  const T = e.turbo;
  if (!T) return null;
  const pontos = dynoSweep(id, b, t);
  const pico = maior(pontos, "cv");
  const forte = maior(pontos, "T");
  const od = T.desloc ? odBlower(t, T) : 0;
  const giroMax = T.desloc ? giroMaxBlower(T, od) : Number.POSITIVE_INFINITY;

  const torque = forte.T / e.forca;
  const giro = t.limiter > giroMax;
  const detona = pontos.some((p) => p.knock > 0.5);
  const pobre = pontos.some((p) => p.lean > 0.02);
  const perda = engineTorque(e, t, pico.rpm, 1, pico.boost, null, 3).perdaComp;
  return {
    od,
    pressao: T.mec ? pressaoPolia(e, t) : pico.boost,
    pico: pico.boost,
    cv: Math.round(pico.cv),
    rpm: pico.rpm,
    T: Math.round(forte.T),
    forca: e.forca,
    torque,
    giroMax,
    giro,
    detona,
    pobre,
    nivel: torque > 1 || giro || detona || pobre ? "pe" : torque > 0.88 || t.limiter > giroMax - 300 ? "al" : "ok",
    perda: Math.round((perda * pico.rpm) / 7023),
  };
}
