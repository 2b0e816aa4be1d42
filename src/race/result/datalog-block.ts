import { ganchos, type Race, fmt2 } from "../../core";
import type { CanalLog } from "../free-drive/tuning-records";
import { uVel, vel } from "../../shell";
import type { Sim } from "../../sim";
import type { LinhaLog, Troca } from "../types";

/** What the datalog chart of a run is drawn from. */
export type RegistroDaPassada = Pick<Race, "s" | "picoBoost" | "picoDuty" | "slipMax"> & {
  /** Build-up phase of the 2-step at the launch; 0 without one. */
  fase2sLargada?: number;
  log: LinhaLog[];
  trocas: Troca[];
};

/** A channel whose ends depend on the car. */
interface Canal extends Omit<CanalLog, "min" | "max"> {
  min?: number | ((s: Sim) => number);
  max: number | ((s: Sim) => number);
}

const inteiro =
  (un: string, vezes = 1) =>
  (v: number): string =>
    Math.round(v * vezes) + un;

/** Channels in the order of the chart's legend. */
export const CANAIS: readonly Canal[] = [
  { k: "rpm", nome: "Rotação", cor: "#e6f0ff", max: (s) => s.t.limiter + 500, fmt: inteiro(" rpm") },
  { k: "boost", nome: "Pressão", cor: "#4aa3ff", max: 2.5, fmt: (v) => `${fmt2(v)} bar` },
  {
    k: "lam",
    nome: "Lambda",
    cor: "#3ac08a",
    min: (s) => (s.b.comb === "nitrometano" ? 0.45 : 0.6),
    max: 1.2,
    fmt: fmt2,
  },
  { k: "slip", nome: "Patinação", cor: "#e0b02a", max: 1.5, fmt: inteiro("%", 100) },
  { k: "v", nome: "Velocidade", cor: "#e2661f", max: 75, fmt: (v) => `${Math.round(vel(v))} ${uVel()}` },
  { k: "duty", nome: "Duty", cor: "#c77dff", max: 1.1, fmt: inteiro("%", 100) },
  { k: "adv", nome: "Ponto", cor: "#ff9ad5", min: -10, max: 50, fmt: inteiro("°") },
];
const COR_P_COMB = "#5fd0c0";

/** Channels shown: the chart's ticks write into it, and it holds until the page is closed. */
export const canaisOn: Record<string, boolean> = {
  rpm: true,
  boost: true,
  lam: true,
  slip: true,
  v: false,
  duty: false,
  adv: false,
  pComb: false,
};

function canaisDe({ s, log }: RegistroDaPassada): CanalLog[] {
  const ponta = (v: Canal["max"]): number => (typeof v === "function" ? v(s) : v);
  const canais = CANAIS.map((c) => ({ ...c, min: ponta(c.min ?? 0), max: ponta(c.max) }));
  const { CANAL_P_COMB } = ganchos;
  const temPressao = log.some((l) => l.pComb !== undefined);
  return CANAL_P_COMB && temPressao ? [...canais, { ...CANAL_P_COMB, cor: COR_P_COMB, min: 0 }] : canais;
}

function resumoDe({ trocas, picoBoost, picoDuty, slipMax, fase2sLargada }: RegistroDaPassada): string {
  const partes = [
    `${trocas.length} ${trocas.length === 1 ? "troca" : "trocas"}`,
    `pressão máx. ${fmt2(picoBoost)} bar`,
    `duty máx. ${Math.round(100 * picoDuty)}%`,
    `patinação máx. ${Math.round(100 * Math.max(0, slipMax))}%`,
  ];
  if (fase2sLargada) partes.push(`largou na fase ${fase2sLargada} de 4 do corte de largada`);
  return partes.join(" · ");
}

/** The datalog chart of a run; null while nothing can draw it. */
export const blocoDatalog = (r: RegistroDaPassada): HTMLElement | null =>
  ganchos.graficoDatalog?.({
    titulo: "Datalog da passada",
    aria: "Gráfico do datalog da passada",
    resumo: resumoDe(r),
    log: r.log,
    trocas: r.trocas,
    on: canaisOn,
    canais: canaisDe(r),
  }) ?? null;
