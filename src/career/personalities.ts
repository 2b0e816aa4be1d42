import { npcEla } from "./driver-names";

/** How a driver behaves at the line, and talks. */
export interface Personalidade {
  nome: string;
  /** The name for a woman. */
  ela: string;
  desc: string;
  /** Reaction time from .. to, s. */
  rt: readonly [de: number, ate: number];
  /** Chance of jumping the start. */
  queima: number;
  /** Chance of a missed shift; absent: `ERRO_COMUM`. */
  erro?: number;
  frase: readonly string[];
}

export const ERRO_COMUM = 0.03;

/** Drivers draw theirs by index: the order decides who they are. */
export const PERSONALIDADES: Readonly<Record<string, Personalidade>> = {
  nervoso: {
    nome: "Nervoso",
    ela: "Nervosa",
    desc: "Larga rápido, às vezes queima.",
    rt: [0.03, 0.12],
    queima: 0.07,
    frase: ["Pisca o olho e eu já fui.", "Hoje eu não durmo no verde.", "Segura essa largada."],
  },
  calmo: {
    nome: "Calmo",
    ela: "Calma",
    desc: "Reação mais lenta, carro bem acertado.",
    rt: [0.12, 0.24],
    queima: 0.01,
    frase: ["Corrida se ganha no acerto.", "Sem pressa. O tempo fala.", "Boa sorte, de verdade."],
  },
  marrento: {
    nome: "Marrento",
    ela: "Marrenta",
    desc: "Fala muito e às vezes erra a troca.",
    rt: [0.07, 0.18],
    queima: 0.03,
    erro: 0.12,
    frase: [
      "Esse carro aí? Nem esquenta o meu pneu.",
      "Vai embora antes de passar vergonha.",
      "Já ganhei de carro melhor que esse.",
    ],
  },
  cascudo: {
    nome: "Cascudo",
    ela: "Cascuda",
    desc: "Experiente: quase não erra.",
    rt: [0.06, 0.14],
    queima: 0.02,
    frase: ["Vinte anos de pista, {menino|menina}.", "Respeita a árvore.", "Mostra o que tem."],
  },
};

/** The personality of that key; an unknown driver is a calm one. */
export const personalidadeDe = (chave: string | undefined): Personalidade =>
  PERSONALIDADES[chave !== undefined && Object.hasOwn(PERSONALIDADES, chave) ? chave : "calmo"];

/** What the boards call a driver's temper. */
export function nomePers({ nome, pers }: { nome?: string; pers?: string }): string {
  const p = personalidadeDe(pers);
  return npcEla(nome ?? "") ? p.ela : p.nome;
}
