import { arredonda, milhar, fmt1, fmt2 } from "../../core";
import { uVel, vel } from "../../shell";
import type { CanalLog } from "../../race";
import { CANAL_P_COMB } from "../datalog/fuel-pressure";
import { DINO_HZ } from "./roller";
import type { Amostra } from "./samples";

/** A channel of the dyno's datalog; `q` is the step in which it is stored. */
export interface CanalDino extends CanalLog {
  k: keyof Amostra;
  q: number;
}

const inteiro =
  (un: string, vezes = 1) =>
  (v: number): string =>
    Math.round(v * vezes) + un;
const comSinal = (v: number): string => `${v >= 0 ? "+" : ""}${Math.round(v * 100)}%`;
const bar = (v: number): string => `${fmt2(v)} bar`;

/** In the order of the chart's legend. */
export const CANAIS_DINO = (): CanalDino[] => [
  { k: "rpm", nome: "Giro", cor: "#e6f0ff", min: 0, fmt: (v) => `${milhar(Math.round(v))} rpm`, q: 10 },
  { k: "v", nome: "Rolo", cor: "#e2661f", min: 0, fmt: (v) => `${Math.round(vel(v))} ${uVel()}`, q: 0.1 },
  { k: "tps", nome: "TPS", cor: "#ffd27a", min: 0, max: 1.05, fmt: inteiro("%", 100), q: 0.01 },
  { k: "lam", nome: "Lambda", cor: "#3ac08a", min: 0.6, max: 1.3, fmt: fmt2, q: 0.01 },
  { k: "boost", nome: "Pressão", cor: "#4aa3ff", min: 0, fmt: bar, q: 0.01 },
  { k: "adv", nome: "Ponto", cor: "#c77dff", min: -10, max: 50, fmt: inteiro("°"), q: 0.5 },
  { k: "tAr", nome: "T. ar", cor: "#9ad0ff", min: 0, max: 120, fmt: inteiro(" °C"), q: 1 },
  { k: "tAgua", nome: "T. água", cor: "#ff6a4a", min: 40, max: 130, fmt: inteiro(" °C"), q: 1 },
  { k: "pOleo", nome: "P. óleo", cor: "#e0b02a", min: 0, max: 7, fmt: (v) => `${fmt1(v)} bar`, q: 0.1 },
  { ...CANAL_P_COMB, k: "pComb", q: 0.1 },
  { k: "g", nome: "Marcha", cor: "#ffffff", min: 0, max: 6, fmt: (v) => (v ? `${v}ª` : "N"), q: 1 },
  { k: "alvo", nome: "λ alvo", cor: "#9be7c4", min: 0.6, max: 1.3, fmt: (v) => (v ? fmt2(v) : "—"), q: 0.01 },
  { k: "malha", nome: "Malha fechada", cor: "#7cf0ff", min: -0.15, max: 0.15, fmt: comSinal, q: 0.005 },
  { k: "comp", nome: "Comp. do clima", cor: "#b0a4ff", min: -0.15, max: 0.15, fmt: comSinal, q: 0.005 },
  { k: "bAlvo", nome: "Pressão alvo", cor: "#2f6fff", min: 0, fmt: bar, q: 0.05 },
  { k: "cv", nome: "cv na roda", cor: "#ff8c00", min: 0, fmt: inteiro(" cv"), q: 1 },
];

/** Channels that only a module fills. */
export const DO_MODULO: readonly string[] = ["malha", "comp", "alvo", "bAlvo"];

/** Channels ticked in the chart, until the page is closed. */
export const canaisDinoOn: Record<string, boolean> = {
  rpm: true,
  tps: true,
  lam: true,
  boost: true,
  cv: true,
  adv: false,
};

/** The stored log of a pull: one list of whole numbers a channel. */
export type LogCompacto = { dt: number; t0: number } & Partial<Record<keyof Amostra, number[]>>;

/** Samples a second that are kept. */
const DINO_GUARDA = 20;
const CADA = Math.round(DINO_HZ / DINO_GUARDA);

/** Packs samples whose times then count from `t0`. */
export function compactaLogDino(am: readonly Amostra[], t0: number): LogCompacto {
  const ficam = am.filter((_, i) => i % CADA === 0);
  const log: LogCompacto = { dt: CADA / DINO_HZ, t0: ficam.length ? arredonda(ficam[0].t - t0, 2) : 0 };
  for (const { k, q } of CANAIS_DINO()) log[k] = ficam.map((a) => Math.round((Number(a[k]) || 0) / q));
  return log;
}

/** A sample read back from a stored log. */
export type AmostraLida = { t: number } & Partial<Record<keyof Amostra, number>>;

/** The samples of a stored pull; none without its log. */
export function logDaPuxada({ amostras }: { amostras?: LogCompacto }): AmostraLida[] {
  const giros = amostras?.rpm;
  if (!amostras || !Array.isArray(giros)) return [];
  const canais = CANAIS_DINO().filter(({ k }) => Array.isArray(amostras[k]));
  return giros.map((_, i) => {
    const lida: AmostraLida = { t: arredonda(amostras.t0 + i * amostras.dt, 2) };
    for (const { k, q } of canais) lida[k] = (amostras[k]?.[i] ?? 0) * q;
    return lida;
  });
}
