import { clamp, S, fmt1, fmt2 } from "../core";

/** Values that the engine-module screen can show, in the order in which they are offered. */
export const CAMPOS_TELA_RQ = [
  "boost",
  "tps",
  "tAr",
  "comb",
  "ponto",
  "tMotor",
  "oleo",
  "bat",
  "duty",
  "ms",
  "lam",
  "patina",
  "egt",
  "debito",
] as const;

export type CampoTelaRq = (typeof CAMPOS_TELA_RQ)[number];

/** One large value and six small ones, in grid order. */
export interface TelaRq {
  topo: CampoTelaRq;
  grade: CampoTelaRq[];
}

declare module "../core/records" {
  interface Save {
    /** Module screen as the player arranged it, by car. */
    telaRq?: Record<string, TelaRq>;
  }
}

/** A lamp in the bottom row of the screen. */
export type FlagModulo = readonly [texto: string, acesa: boolean, cor: string];

/** What the screen shows in one frame. */
export interface DadosModulo {
  /** Absent: the factory's choice. */
  cfg?: TelaRq;
  ecu: string;
  diesel?: boolean;
  turbo: boolean;
  nMarchas?: number;
  /** Shown large; the number lit under the graph. */
  marcha: string;
  marchaN: number;
  /** In the player's unit. */
  vel: number;
  rpm: number;
  rpmLuz?: number;
  /** End of the rev graph. */
  max: number;
  lim: number;
  shift: number;
  /** The gearbox shifts by itself: nothing asks the driver to. */
  auto?: boolean;
  corte?: boolean;
  /** Engine heat 0..1. */
  calor?: number;
  lam?: number;
  lamRuim?: boolean;
  /** °C. */
  egt?: number;
  egtLim?: number;
  egtAviso?: number;
  /** Bar. */
  boost?: number;
  comb?: number;
  /** kgf/cm². */
  oleo?: number;
  /** Shares: throttle, injector duty, wheel slip, fuel delivery. */
  tps?: number;
  duty?: number | null;
  patina?: number;
  debito?: number | null;
  /** °C. */
  tAr?: number;
  tMotor?: number;
  /** Ignition advance, degrees. */
  adv?: number;
  /** Volts; injection time. */
  bat?: number;
  ms?: number | null;
  flags: readonly FlagModulo[];
}

const VAZIO = "—";

const inteiro = (v = 0): string => String(Math.round(v));
const porCento = (v = 0): string => inteiro(100 * v);
const seTem = (v: number | null | undefined, f: (v: number) => string): string => (v == null ? VAZIO : f(v));

interface Rotulo {
  longo: string;
  curto: string;
  un: string;
  valor(d: DadosModulo): string;
  /** Engines that have it. */
  so?: "turbo" | "diesel" | "gasolina";
}

/** Labels, unit and text of every field. */
export const ROT_MOD: Readonly<Record<CampoTelaRq, Rotulo>> = {
  boost: {
    longo: "PRESSÃO TURBO",
    curto: "TURBO",
    un: "bar",
    valor: (d) => (d.turbo ? fmt2(Math.max(0, d.boost ?? 0)) : VAZIO),
    so: "turbo",
  },
  tps: { longo: "TPS", curto: "TPS", un: "%", valor: (d) => porCento(d.tps) },
  tAr: { longo: "TEMP. AR", curto: "T. AR", un: "°C", valor: (d) => inteiro(d.tAr) },
  comb: { longo: "PRESSÃO COMB.", curto: "P. COMB.", un: "bar", valor: (d) => fmt2(d.comb ?? 0) },
  ponto: { longo: "PONTO", curto: "PONTO", un: "°", valor: (d) => fmt1(d.adv ?? 0), so: "gasolina" },
  tMotor: { longo: "TEMP. MOTOR", curto: "T. MOTOR", un: "°C", valor: (d) => inteiro(d.tMotor) },
  oleo: { longo: "PRESSÃO ÓLEO", curto: "P. ÓLEO", un: "bar", valor: (d) => fmt2(d.oleo ?? 0) },
  bat: { longo: "BATERIA", curto: "BAT.", un: "V", valor: (d) => fmt1(d.bat ?? 13.9) },
  duty: { longo: "DUTY BICOS", curto: "DUTY", un: "%", valor: (d) => seTem(d.duty, porCento) },
  ms: { longo: "TEMPO INJEÇÃO", curto: "INJ.", un: "ms", valor: (d) => seTem(d.ms, fmt1) },
  lam: { longo: "LAMBDA", curto: "λ", un: "λ", valor: (d) => fmt2(d.lam ?? 1), so: "gasolina" },
  patina: { longo: "PATINAÇÃO", curto: "PATIN.", un: "%", valor: (d) => porCento(clamp(d.patina ?? 0, 0, 1.5)) },
  egt: { longo: "TEMP. ESCAPE", curto: "EGT", un: "°C", valor: (d) => inteiro(d.egt), so: "diesel" },
  debito: { longo: "DÉBITO", curto: "DÉBITO", un: "%", valor: (d) => seTem(d.debito, porCento), so: "diesel" },
};

const ehCampo = (k: unknown): k is CampoTelaRq => typeof k === "string" && Object.hasOwn(ROT_MOD, k);

/** Text of a field; a dash for a key that names none. */
export const valorTelaRq = (k: string, d: DadosModulo): string => (ehCampo(k) ? ROT_MOD[k].valor(d) : VAZIO);

/** The engine has this value. */
export function campoTelaRqOk(k: unknown, turbo: boolean, diesel: boolean): k is CampoTelaRq {
  if (!ehCampo(k)) return false;
  const { so } = ROT_MOD[k];
  return so === undefined || (so === "turbo" ? turbo : (so === "diesel") === diesel);
}

/** The factory's choice for an engine. */
export function telaRqPadrao(turbo: boolean, diesel: boolean): TelaRq {
  const ultimo = turbo ? "tps" : "bat";
  return {
    topo: turbo ? "boost" : "tps",
    grade: diesel
      ? ["egt", "debito", "tAr", "tMotor", "oleo", ultimo]
      : ["tAr", "comb", "ponto", "tMotor", "oleo", ultimo],
  };
}

/** The player's choice for a car, with the factory's wherever the engine can't show it. */
export function telaRqDe(id: string, turbo: boolean, diesel: boolean): TelaRq {
  const padrao = telaRqPadrao(turbo, diesel);
  const dele = S?.telaRq && Object.hasOwn(S.telaRq, id) ? S.telaRq[id] : null;
  if (!dele) return padrao;
  const ou = (k: unknown, fabrica: CampoTelaRq): CampoTelaRq => (campoTelaRqOk(k, turbo, diesel) ? k : fabrica);
  return { topo: ou(dele.topo, padrao.topo), grade: padrao.grade.map((k, i) => ou(dele.grade?.[i], k)) };
}
