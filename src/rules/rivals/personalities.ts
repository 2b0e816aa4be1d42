import { npcEla } from "./driver-names";

/** How a driver behaves at the line, and talks. */
export interface Personalidade {
  nome: string;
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
/** How a missed shift stretches a run. */
export const ERRO_F = 1.025;

/** Drivers draw theirs by index: the order decides who they are. */
export const PERSONALIDADES: Readonly<Record<string, Personalidade>> = {
  nervoso: {
    nome: "Nervoso",
    desc: "Larga rápido, às vezes queima.",
    rt: [0.03, 0.12],
    queima: 0.07,
    frase: ["Pisca o olho e eu já fui.", "Hoje eu não durmo no verde.", "Segura essa largada."],
  },
  calmo: {
    nome: "Calmo",
    desc: "Reação mais lenta, carro bem acertado.",
    rt: [0.12, 0.24],
    queima: 0.01,
    frase: ["Corrida se ganha no acerto.", "Sem pressa. O tempo fala.", "Boa sorte, de verdade."],
  },
  marrento: {
    nome: "Marrento",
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
    desc: "Experiente: quase não erra.",
    rt: [0.06, 0.14],
    queima: 0.02,
    frase: ["Vinte anos de pista, {menino|menina}.", "Respeita a árvore.", "Mostra o que tem."],
  },
};

type ChavePers = keyof typeof PERS_FEM;

/** What they are called when the driver is a woman. */
export const PERS_FEM = {
  nervoso: "Nervosa",
  calmo: "Calma",
  marrento: "Marrenta",
  cascudo: "Cascuda",
};

/** An unknown driver is a calm one. */
const chavePers = (pers: string | undefined): ChavePers =>
  pers !== undefined && Object.hasOwn(PERSONALIDADES, pers) ? (pers as ChavePers) : "calmo";

export const personalidadeDe = (pers: string | undefined): Personalidade => PERSONALIDADES[chavePers(pers)];

/** What the boards call a driver's temper. */
export function nomePers({ nome, pers }: { nome?: string; pers?: string }): string {
  const chave = chavePers(pers);
  return npcEla(nome ?? "") ? PERS_FEM[chave] : PERSONALIDADES[chave].nome;
}
