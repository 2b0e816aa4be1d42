import type { Tune } from "../../core";
import type { Sim } from "../car/record";
import { estadoTroca } from "../car/shifting";
import type { E } from "./engine";
import { corte2sDe } from "./launch-limiters";

/** 2-step, 3-step, and the rev limiter. */
export type Limitador = "2s" | "3s" | "fim";
export type TipoCorte = "ign" | "inj" | "igninj";

export const CORTE = {
  /** The owner may choose what a limiter cuts. */
  ligado: true,
  /** With an injection cut: share of the launch boost kept, of the intercooler's heat soak, of the engine's heat. */
  boostInj: 0.35,
  soakInj: 0.5,
  calorInj: 0.4,
};

interface OpcaoCorte {
  id: TipoCorte;
  nome: string;
  efeito: string;
}

/** Per limiter: the tune field that keeps the choice, and the two options. */
export const CORTE_OPCOES: Record<
  Limitador,
  { campo: "corte2s" | "corte3s" | "corteFim"; opcoes: [OpcaoCorte, OpcaoCorte] }
> = {
  "2s": {
    campo: "corte2s",
    opcoes: [
      { id: "ign", nome: "ignição", efeito: "estala, cospe fogo e enche a turbina" },
      { id: "inj", nome: "injeção", efeito: "giro limpo, sem fogo; a turbina enche menos" },
    ],
  },
  "3s": {
    campo: "corte3s",
    opcoes: [
      { id: "ign", nome: "ignição", efeito: "estala e solta chama" },
      { id: "inj", nome: "injeção", efeito: "giro limpo, sem chama; segura menos pressão" },
    ],
  },
  fim: {
    campo: "corteFim",
    opcoes: [
      { id: "ign", nome: "só ignição", efeito: "com chama e estouro a cada batida" },
      { id: "igninj", nome: "ignição e injeção", efeito: "só a queda de giro, sem chama" },
    ],
  },
};

export const podeCorteInj = (e: E): boolean => e.injecao && !e.diesel;

/** What that limiter cuts. */
export function tipoCorte(e: E, t: Tune | null | undefined, qual: Limitador): TipoCorte {
  if (!CORTE.ligado || !t || !podeCorteInj(e)) return "ign";
  const { campo, opcoes } = CORTE_OPCOES[qual];
  return t[campo] === opcoes[1].id ? opcoes[1].id : "ign";
}

/** The owner may choose what that limiter cuts. */
export function temEscolhaCorte(e: E, qual: Limitador): boolean {
  if (!CORTE.ligado || !podeCorteInj(e)) return false;
  if (qual === "2s") return e.modulo >= 2;
  return qual === "fim" || e.step3;
}

/** The choice as a two-position stepper. */
export function passoCorte(_e: E, t: Tune, qual: Limitador) {
  const { campo, opcoes } = CORTE_OPCOES[qual];
  return {
    campo,
    get: (): number => (t[campo] === opcoes[1].id ? 1 : 0),
    set: (v: number): void => {
      t[campo] = opcoes[v ? 1 : 0].id;
    },
    o: {
      step: 1,
      min: 0,
      max: 1,
      fmt: (v: number): string => opcoes[v ? 1 : 0].nome,
      efeito: (v: number): string => opcoes[v ? 1 : 0].efeito,
    },
  };
}

/** Size 0..1 of the flame out of the open wastegate. */
export const fogoWg = (s: Sim): number =>
  s.wgAbre > 0.05 && s.flame > 0 && (corte2sDe(s) === "2step" || estadoTroca(s).fogo) ? Math.min(1, s.wgAbre) : 0;
