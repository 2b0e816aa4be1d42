import { clamp, linha, S } from "../../core";
import { condDe } from "../../save";
import {
  type Sim,
  type Termo,
  ARREF,
  BOMBA_AGUA,
  CARTER,
  LIQUIDO,
  OLEO_TIPO,
  RADIADOR,
  VENTOINHA,
  kwFabrica,
  type PecasArref,
  arrefDe,
  motorAr,
} from "../../sim";
import { molde } from "../../sim/fractions";
import { nivelAgua, OLEO_PARADO, tempInicial, termoGuardado } from "./saved-heat";

/** Heat and oil of the player's car while it runs; °C, kW, bar and seconds. */
export interface TermoRodando extends Termo {
  /** Cooled by air: the coolant fields hold the cylinder heads. */
  ar: boolean;
  a: PecasArref;
  amb: number;
  tAgua: number;
  tOleo: number;
  /** Coolant level 0..1, oil life in %. */
  nivel: number;
  vida: number;
  /** The hose is burst; seconds that it boiled or ran too hot. */
  mang: boolean;
  mangS: number;
  /** kJ/°C and kW/°C. */
  cap: number;
  G: number;
  ferve: number;
  kPot: number;
  pOleo: number;
  pBaixa: boolean;
  /** Speed of the last step, and smoothed acceleration in g. */
  vAnt: number;
  g: number;
  fervendo: boolean;
  ferveu: boolean;
  estourou: boolean;
  /** Seconds at full throttle with a cold engine; of low oil pressure; and of these, with the oil away from the pump. */
  frio: number;
  oleoBaixoS: number;
  surgeS: number;
  riscoCalor: number;
  riscoOleo: number;
  /** Highest of the whole run. */
  kwMax: number;
  /** Highest since the run was last booked. */
  oMax: number;
  kwTrecho: number;
  /** The player was told of it in this run. */
  disse: { agua?: true; respiro?: true; pressao?: true };

  // The parts as the step uses them.
  ventoAr: number;
  ventoGiro: number;
  bombaParada: boolean;
  /** A rubber hose on a radiator: it may burst. */
  borracha: boolean;
  visc: number;
  prot: number;
  surge: number;
  bombaVolume: boolean;
  radOleo: number;
}

const comFracoes = molde<TermoRodando>();

/** The radiator is made for the factory engine: at `v0` it takes that engine's heat away `dT0` over the air. */
function conduz(id: string, a: PecasArref, ar: boolean): number {
  const dT = ar ? ARREF.arDT0 : ARREF.dT0;
  const G = (ARREF.kQ * kwFabrica(id)) / (dT * (ARREF.arParado + 1));
  if (ar) return G * (a.radOleo === "sim" ? 1.35 : 1);
  return G * (linha(RADIADOR, a.radiador) ?? RADIADOR.serie).k * (linha(LIQUIDO, a.liquido) ?? LIQUIDO.aditivo).troca;
}

/** The heat with which a run begins. */
export function iniciaTermo(s: Sim): TermoRodando {
  const { id, b, E: e } = s;
  const ar = motorAr(id, b);
  const a = arrefDe(id, b);
  const guardado = S ? termoGuardado(id) : undefined;
  const deHoje = guardado?.dia === S?.dia ? guardado : undefined;
  const ini = S ? tempInicial(id, b) : ARREF.termostato;
  const tOleo = deHoje?.o ?? ini + OLEO_PARADO;
  const ventoinha = linha(VENTOINHA, a.ventoinha) ?? VENTOINHA.eletrica;
  const oleo = linha(OLEO_TIPO, a.oleo) ?? OLEO_TIPO.semi;
  return comFracoes({
    ar,
    a,
    amb: e.tAr ?? 22,
    tAgua: deHoje?.a ?? ini,
    tOleo,
    nivel: ar || !S ? 1 : nivelAgua(id),
    vida: S ? condDe(id, "oleo") : 100,
    mang: !ar && !!guardado?.mang,
    mangS: 0,
    cap: (ARREF.cap0 + ARREF.capL * e.vd) * (ar ? 0.8 : (linha(RADIADOR, a.radiador) ?? RADIADOR.serie).cap),
    G: conduz(id, a, ar),
    ferve: ar ? 999 : (linha(LIQUIDO, a.liquido) ?? LIQUIDO.aditivo).ferve,
    kPot: 1,
    pOleo: 0,
    pBaixa: false,
    vAnt: s.v,
    g: 0,
    fervendo: false,
    ferveu: false,
    estourou: false,
    frio: 0,
    oleoBaixoS: 0,
    surgeS: 0,
    riscoCalor: 0,
    riscoOleo: 0,
    kwMax: 0,
    oMax: tOleo,
    kwTrecho: 0,
    disse: {},
    ventoAr: ventoinha.ar,
    ventoGiro: ventoinha.giro,
    bombaParada: !!(linha(BOMBA_AGUA, a.bombaAgua) ?? BOMBA_AGUA.serie).parada,
    borracha: a.mangueiras !== "silicone" && a.radiador !== "nenhum",
    visc: oleo.visc,
    prot: oleo.prot,
    surge: (linha(CARTER, a.carter) ?? CARTER.serie).surge,
    bombaVolume: a.bombaOleo === "volume",
    radOleo: a.radOleo === "sim" ? ARREF.radOleo : 0,
  });
}

/** The heat record of a running car; null for cars that keep none. */
export const termoRodando = (s: Sim | null | undefined): TermoRodando | null => (s?.term as TermoRodando) ?? null;

/** How far the thermostat is open, 0..1. */
export const termostato = (tAgua: number): number => clamp((tAgua - (ARREF.termostato - 2)) / ARREF.abre, 0, 1);
