import { textoMarchaCx } from "../controls/gear-selector";
import { clamp, type Race } from "../../core";
import { HUDV, type ValoresPainel, valoresPainel } from "../../instruments";
import { vel } from "../../shell";
import { pressaoComb, type Sim } from "../../sim";
import { giroDaLuz, rpmDe } from "../run/engine-speed";

/** What the instruments are told in one frame. */
export interface LeiturasHud {
  rpm: number;
  /** Engine speed that shift lamps follow: wheelspin doesn't fire them. */
  rpmLuz: number;
  lamRuim: boolean;
  marcha: string;
  /** On the limiter. */
  corte: boolean;
  /** Engine heat 0..1. */
  calor: number;
  /** Bar, never below 0. */
  boost: number;
  /** In the player's unit. */
  vel: number;
  V: ValoresPainel;
}

const PARADO = 300;

function marchaMostrada(R: Race): string {
  const { s } = R;
  if (s.gear < 0) return "R";
  const doConversor = s.cx.conv && textoMarchaCx(R);
  if (doConversor) return doConversor;
  if (R.fase === "burnout") return "1";
  return s.shifting > 0 ? "-" : String(s.gear + 1);
}

const misturaRuim = (s: Sim): boolean => !s.E.diesel && ((s.lam > 0.92 && s.boost > 0.25) || s.lam > 1.04);

/** The pressure that the simulation tells, in place of the gauges' own estimate. */
function pressaoDaSimulacao(s: Sim, rpm: number): number {
  const alvo = s.broke ? 0 : rpm < PARADO ? 0.9 * pressaoComb(s.E, 0, 0) : s.pComb;
  const antes = HUDV.carroComb === s ? HUDV.pComb : undefined;
  HUDV.carroComb = s;
  HUDV.pComb = antes === undefined ? alvo : antes + (alvo - antes) * 0.2;
  return HUDV.pComb;
}

export function leiturasDoHud(R: Race): LeiturasHud {
  const { s } = R;
  const rpm = R.fase === "burnout" ? R.burnRpm : rpmDe(s);
  const calor = clamp(s.risk / 100, 0, 1);
  const V = valoresPainel(s, s.E, s.t, rpm, calor);
  return {
    rpm,
    rpmLuz: R.fase === "run" ? giroDaLuz(s) : rpm,
    lamRuim: misturaRuim(s),
    marcha: marchaMostrada(R),
    corte: rpm > s.t.limiter - 40,
    calor,
    boost: Math.max(0, s.boost),
    vel: vel(R.fase === "burnout" ? Math.abs(R.burnV) : s.v),
    V: { ...V, comb: pressaoDaSimulacao(s, rpm), combCaindo: V.combCaindo || s.reservFlash > 0 },
  };
}
