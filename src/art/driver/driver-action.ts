import { CAIXAS, caixaCambio, caixaFabrica } from "../../catalogue";
import { type Build, clamp, type EstadoDesenho, porBuild } from "../../core";
import { estadoPiloto } from "./driver-state";
import type { Sim, TraceRow } from "../../sim";
import { tem } from "../car/body-key";
import type { TipoTroca } from "./driver-record";

/** What the driver does at this moment, made anew every frame. */
export interface AcaoPiloto {
  /** From 0; −1 in reverse. */
  marcha: number;
  /** Length of a gear change, s. */
  dur: number;
  tipo: TipoTroca | "botao";
  /** m/s. */
  v: number;
  /** g; null: found from the speed. */
  acel: number | null;
  temPara: boolean;
  /** Parachute, 0..1. */
  chute: number;
  /** Steering, −1..1. */
  volante: number;
  /** Shaking of the body, 0..1. */
  tremor: number;
  /** The launch button is held. */
  doisStep: boolean;
  /** A hand on the parachute handle. */
  maoPara?: boolean;
}

type Maos = string | { esq?: string; dir?: string };

/** What the race knows better than the car's numbers tell. Gears count from 1 here. */
export interface DicasPiloto {
  cambio?: string;
  troca?: { dur?: number } | null;
  marcha?: number;
  volante?: number;
  corpo?: number | { acel?: number; freia?: number; treme?: number };
  tremor?: number;
  maos?: Maos;
  mao?: Maos;
}

const TIPO_DA_DICA: Readonly<Record<string, AcaoPiloto["tipo"]>> = {
  h: "h",
  H: "h",
  alavanca: "h",
  manual: "h",
  seq: "seq",
  sequencial: "seq",
  auto: "auto",
  automatico: "auto",
  botao: "botao",
  borboleta: "botao",
};

const DUR_PADRAO = 0.15;
/** A rival's steering wheel keeps out of step with the player's, s. */
const FORA_DE_PASSO = 3.7;

/** How the driver of a car changes gear, by the gearbox that is fitted. */
export const tipoTrocaVis = porBuild((id, b): TipoTroca => {
  const fitada = caixaCambio(b);
  const caixa = fitada === "serie" ? caixaFabrica(id) : fitada;
  const tipo = Object.hasOwn(CAIXAS, caixa) ? CAIXAS[caixa].tipo : "manual";
  return tipo === "conv" ? "auto" : tipo === "dog" ? "seq" : "h";
});

const ruidoVolante = (t: number): number => 0.6 * Math.sin(9.1 * t) + 0.4 * Math.sin(23.7 * t + 1.3);

/** How hard the driver works at the wheel. */
const esforco = (fumaca: number, wheelie: number): number =>
  Math.min(1, 0.22 + 0.9 * fumaca + Math.min(0.5, wheelie / 40));

const tremorDe = (fumaca: number, v: number): number => fumaca * (v < 30 ? 1 : 0.5);

const numero = (v: unknown): v is number => typeof v === "number" && Number.isFinite(v);

/** Lays the race's hints over an action; `comMarcha` takes the gear from them too. */
export function estadoDaJogoNoPiloto<T extends AcaoPiloto | null>(
  a: T,
  d: DicasPiloto | null | undefined,
  comMarcha = false,
): T {
  if (!a || !d) return a;
  if (d.cambio && Object.hasOwn(TIPO_DA_DICA, d.cambio)) a.tipo = TIPO_DA_DICA[d.cambio];
  if (d.troca?.dur && d.troca.dur > 0) a.dur = d.troca.dur;
  if (comMarcha && d.marcha) a.marcha = d.marcha > 0 ? d.marcha - 1 : -1;
  if (numero(d.volante)) a.volante = clamp(d.volante, -1, 1);
  if (numero(d.corpo)) {
    a.acel = d.corpo;
  } else if (d.corpo) {
    const { acel, freia = 0, treme } = d.corpo;
    if (numero(acel)) a.acel = acel - 1.2 * Math.max(0, freia);
    if (numero(treme)) a.tremor = treme;
  }
  if (numero(d.tremor)) a.tremor = d.tremor;
  const m = d.maos ?? d.mao;
  const maos = typeof m === "string" ? [m] : [m?.esq, m?.dir].filter(Boolean);
  if (maos.length) {
    a.doisStep = maos.some((mao) => mao === "2step" || mao === "botao2s");
    a.maoPara = maos.includes("paraquedas");
  }
  return a;
}

/** The driver of the player's car. */
export function estadoPilotoVis(s: Sim | null | undefined, b: Build, id: string): AcaoPiloto | null {
  if (!s) return null;
  const fumaca = clamp(s.smoke || 0, 0, 1);
  const a: AcaoPiloto = {
    marcha: Math.trunc(s.gear),
    dur: s.tTroca || DUR_PADRAO,
    tipo: tipoTrocaVis(id, b),
    v: s.v,
    acel: null,
    temPara: tem(b.para),
    chute: s.chute || 0,
    volante: s.launched && s.v > 0.5 ? ruidoVolante(s.time) * esforco(fumaca, s.wheelie || 0) : 0,
    tremor: s.launched ? tremorDe(fumaca, s.v) : 0,
    doisStep: !s.launched && (s.em2s || s.em3s),
  };
  try {
    return estadoDaJogoNoPiloto(a, estadoPiloto(s));
  } catch {
    return a;
  }
}

/** The driver of a replayed car, a rival or a recorded run, at `rt` s of its run. */
export function estadoPilotoTracoVis(
  id: string,
  b: Build,
  st: EstadoDesenho,
  p: TraceRow | null | undefined,
  rt: number,
): AcaoPiloto {
  const fumaca = clamp(p?.[5] || 0, 0, 1);
  const v = p ? p[2] : (st.v ?? 0);
  const anda = rt > 0 && v > 0.5;
  const a: AcaoPiloto = {
    marcha: p && numero(p[12]) ? Math.max(0, p[12] - 1) : (st.marcha ?? 0),
    dur: DUR_PADRAO,
    tipo: tipoTrocaVis(id, b),
    v,
    acel: null,
    temPara: tem(b.para),
    chute: st.chute || 0,
    volante: anda ? ruidoVolante(rt + FORA_DE_PASSO) * esforco(fumaca, st.wheelie || 0) : 0,
    tremor: anda ? tremorDe(fumaca, v) : 0,
    doisStep: false,
  };
  return estadoDaJogoNoPiloto(a, st.pilotoEst, true);
}
