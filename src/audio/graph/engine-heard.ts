import { somCambioDe } from "../../powertrain";
import { cilDe } from "../../catalogue";
import { local, janela, modo } from "../../shell";
import { clamp, ganchos, type Race, S } from "../../core";
import { corridaPausada, deslizando, pedalCorrida, race } from "../../race";
import { carCtx } from "../../save";
import { boostTarget, type Lenta, RPM_POR_RAD, type Sim, corteSomDe, type SomDoMotor } from "../../sim";
import type { SomSuper } from "../engine/supercharger-sound";
import { giroQuebrado } from "./blown-engine";
import { type CarroOuvido, carroDaSim, carroOuvido, giroDaLenta } from "./heard-car";
import { finito } from "./levels";

/** The whine of the gearbox; all 0 outside races. */
type SomCambio = ReturnType<typeof somCambioDe>;
const SEM_CAMBIO: SomCambio = { cambio: 0, travado: 0, cxReto: 0, cxZ: 0, cxCarga: 0 };

/** What is to be heard of an engine in this frame. */
export interface MotorOuvido {
  som: SomDoMotor;
  grande: SomSuper | null;
  lenta: Lenta | null;
  /** 0: it is off. */
  rpm: number;
  carga: number;
  boost: number;
  bov: number;
  /** Lope of the cam as it idles now. */
  bravo: number;
  /** How an ignition cut sounds; 0 without one. */
  corte: number;
  /** Opening of the wastegate, 0..1. */
  wg: number;
  cx: SomCambio;
  /** Tyre squeal 0..1 and speed in m/s. */
  canta: number;
  v: number;
}

type Estado = Partial<Omit<MotorOuvido, "som" | "grande" | "lenta">> & Partial<CarroOuvido>;

const LENTA_CARGA = 0.08;

function somPadrao(): SomDoMotor {
  const cil = S ? cilDe(S.cur, S.builds[S.cur]) : 4;
  return {
    perfil: cil === 6 ? "s250" : "ap",
    cil,
    turbo: 0,
    rotor: 0,
    bi: 0,
    valv: 2,
    alim: "",
    bravo: 0,
    escape: 0,
    wgBaixo: 0,
    comp: "",
    vtec: 0,
    alivio: false,
    motor: null,
  };
}

const naLenta = (carro: CarroOuvido): Estado => ({ ...carro, rpm: giroDaLenta(carro.lenta), carga: LENTA_CARGA });

/** The wastegate of a turbo that has reached its pressure. */
function wgDe(s: Sim, { som }: CarroOuvido, rpm: number, carga: number, marcha: number): number {
  if (!som.turbo || carga <= 0.5) return 0;
  const alvo = boostTarget(s.E, s.t, rpm, marcha);
  return alvo > 0.2 && s.boost >= 0.95 * alvo ? 1 : 0;
}

const cargaDe = (s: Sim, semEla: number): number =>
  Number.isFinite(s.cargaMotor) ? clamp(s.cargaMotor, 0, 1) : semEla;

function noBurnout(R: Race): Estado {
  const { s } = R;
  const carro = carroDaSim(s);
  const v = Math.abs(R.burnV);
  const carga = cargaDe(s, Math.max(0.15, pedalCorrida(R)));
  const re = s.gear < 0 && somCambioDe(s);
  return {
    ...carro,
    rpm: R.burnRpm,
    carga,
    boost: s.boost,
    bov: s.bov,
    corte: s.flame > 0.02 || (R.noCorte && s.E.step3) ? 1 : 0,
    wg: wgDe(s, carro, R.burnRpm, carga, 0),
    canta: R.fritando,
    v,
    cx: re ? { ...re, travado: v > 0.3 ? 1 : 0, cxCarga: 0.3 } : SEM_CAMBIO,
  };
}

function naPista(R: Race): Estado {
  const { s } = R;
  const carro = carroDaSim(s);
  const rpm = s.we * RPM_POR_RAD;
  const carga = cargaDe(s, s.shifting > 0 ? 0.15 : Math.max(0.15, pedalCorrida(R)));
  const aberta = carro.som.turbo && Number.isFinite(s.wgAbre);
  return {
    ...carro,
    rpm,
    carga,
    boost: s.boost,
    bov: s.bov,
    corte: corteSomDe(s),
    wg: aberta ? s.wgAbre : wgDe(s, carro, rpm, carga, s.gear),
    canta: deslizando(R),
    v: s.v,
    cx: somCambioDe(s),
  };
}

/** Blown: it runs down unevenly, and only the car is still heard. */
const quebrado = (R: Race, rpm: number): Estado => ({
  ...carroDaSim(R.s),
  ...{ lenta: null, bravo: 1, rpm, v: R.s.v, canta: deslizando(R) },
});

function naCorrida(R: Race): Estado {
  const parando = giroQuebrado(R.s, R.fase === "burnout" ? R.burnRpm : R.s.we * RPM_POR_RAD);
  if (parando !== null) return quebrado(R, parando);
  if (R.fase === "lobby" || corridaPausada(R)) return naLenta(carroDaSim(R.s));
  return R.fase === "burnout" ? noBurnout(R) : naPista(R);
}

/** The car on the bench idles beside the rollers, or is driven on them. */
function noDinamometro(): Estado {
  const { id, b, t, cliente } = carCtx();
  const vivo = ganchos.motorNoDino?.();
  const mudo = b.falta?.includes("motor") || (!cliente && S.quebrado[id]) || vivo?.manual?.ligado === false;
  if (!vivo?.rpm && mudo) return {};
  const carro = carroOuvido(id, b, t);
  if (!vivo?.rpm) return naLenta(carro);
  const lenta = ganchos.carroNoRolo?.()?.s.lenta ?? carro.lenta;
  return { ...carro, lenta, rpm: vivo.rpm, carga: vivo.carga, boost: vivo.boost, bov: vivo.bov, corte: vivo.corte };
}

function noHub(): Estado {
  if (janela === "dyno") return noDinamometro();
  const livre = ganchos.motorLivreAtivo?.();
  if (livre?.ativo) {
    const { s, rpm, bov } = livre;
    const carro = carroDaSim(s);
    const carga = clamp(livre.carga, 0, 1);
    const corte = s.flame > 0.02 ? 1 : 0;
    const wg = wgDe(s, carro, rpm, carga, 0);
    return { ...carro, rpm: Math.max(0, rpm), carga, boost: Math.max(0, livre.boost), bov, corte, wg };
  }
  if (janela || (local !== "garagem" && local !== "oficina")) return {};
  // Silent, but ready: a voice that is built as its engine starts would start with another one's pipes.
  const { id, b, t } = carCtx();
  return carroOuvido(id, b, t);
}

function noTitulo(): Estado {
  return { rpm: 950 + 40 * Math.sin(performance.now() / 300), carga: 0.1, bravo: 0.6 };
}

function estadoAgora(): Estado {
  if (modo === "corrida") return race ? naCorrida(race) : {};
  if (modo === "hub" && S) return noHub();
  return modo === "titulo" ? noTitulo() : {};
}

/** The engine that this screen lets hear, without a number that is none. */
export function motorOuvido(): MotorOuvido {
  const e = estadoAgora();
  const som = e.som ?? somPadrao();
  const lenta = e.lenta ?? null;
  return {
    som,
    grande: e.grande ?? null,
    lenta,
    rpm: finito(e.rpm),
    carga: finito(e.carga),
    boost: Math.max(0, finito(e.boost)),
    bov: finito(e.bov),
    bravo: finito(lenta?.embola ?? e.bravo ?? som.bravo),
    corte: finito(e.corte),
    wg: finito(e.wg),
    cx: e.cx ?? SEM_CAMBIO,
    canta: finito(e.canta),
    v: finito(e.v),
  };
}
