import { clamp, type Tune } from "../core";
import { airTorque, type E, engineTorque, novaLeitura, type Sim } from "../sim";
import { HUDV } from "./instrument-state";

/** What the aftermarket gauges show. */
export interface ValoresPainel {
  /** Oil pressure, kgf/cm², and its warning. */
  oleo: number;
  oleoBaixo: boolean;
  /** Fuel pressure, bar, and its warning. */
  comb: number;
  combCaindo: boolean;
  /** Share of the fuel pump in use. */
  uso: number;
  /** °C. */
  tMotor: number;
}

/** Below this an engine counts as off, rpm. */
const PARADO = 300;
/** N·m × rpm in one cv. */
const NM_RPM = 7023;

const leitura = novaLeitura();

/** What the engine asks of its fuel pump; `falta`: the pump can't keep up. */
function bomba(
  s: Sim,
  E: E,
  t: Tune | null,
  rpm: number,
  boost: number,
  carga: number,
): { uso: number; falta: boolean } {
  if (E.bombaCap <= 0) return { uso: 0, falta: false };
  try {
    const r0 = Math.max(rpm, 700);
    const cv = (airTorque(E, r0, boost).base * r0) / NM_RPM;
    const falta = !!t && carga > 0.05 && lePonto(s, E, t, rpm, boost, carga);
    return { uso: (cv * (E.fuel.mult || 1) * carga) / E.bombaCap, falta };
  } catch {
    return { uso: 0, falta: false };
  }
}

const lePonto = (s: Sim, E: E, t: Tune, rpm: number, boost: number, carga: number): boolean =>
  engineTorque(E, t, rpm, carga, boost, null, s.gear, null, null, leitura).faltaBomba;

/** Oil pressure of an engine whose cooling nobody follows: it rises with the revs and falls with the heat. */
const pressaoOleo = (rpm: number, tMotor: number, calor: number): number => {
  const grossura = clamp(1.08 - 0.012 * Math.max(0, tMotor - 88) - 0.62 * calor * calor, 0.25, 1.1);
  return clamp((1 + (0.75 * rpm) / 1000) * grossura, 0, 9.5);
};

/** Values of a frame. `calor` is the engine heat, 0..1; oil and fuel follow by a share of the gap. */
export function valoresPainel(s: Sim, E: E, t: Tune | null, rpm: number, calor: number): ValoresPainel {
  const quebrou = !!s.broke;
  const parado = quebrou || rpm < PARADO;
  const boost = Math.max(0, s.boost);
  const { term } = s;
  const tMotor = term?.tAgua ?? (E.tMotor || 88) + 10 * calor;

  const oleo = quebrou ? 0 : (term?.pOleo ?? (parado ? 0 : pressaoOleo(rpm, tMotor, calor)));
  HUDV.oleo += (oleo - HUDV.oleo) * 0.15;
  const oleoBaixo = quebrou || (term ? !!term.pBaixa : rpm > 1200 && oleo < 0.35 + (0.5 * rpm) / 1000);

  const regulada = (E.injecao ? 3 : 0.3) + (E.turbo ? boost : 0);
  const { uso, falta } = parado ? { uso: 0, falta: false } : bomba(s, E, t, rpm, boost, clamp(s.cargaMotor ?? 1, 0, 1));
  const queda = Math.max(falta ? 0.12 : 0, (uso - 0.96) * 2.4);
  const comb = quebrou ? 0 : regulada * (rpm < PARADO ? 0.9 : clamp(1 - queda, 0.12, 1));
  HUDV.comb += (comb - HUDV.comb) * 0.2;

  return { oleo: HUDV.oleo, oleoBaixo, comb: HUDV.comb, combCaindo: !parado && falta, uso, tMotor };
}
