import { linha } from "../../core";

/** One of the sixteen classes that every car falls into. */
export interface Categoria {
  nome: string;
  /** Family of classes. */
  grupo: "st" | "dt" | "tt" | "fl" | "awd" | "nitro" | "dsl";
  /** Colour of chip and sticker. */
  cor: string;
  /** Lettering on it; absent: white. */
  txt?: string;
}

const VERDE = "#287D4C";
const AZUL = "#1f60c8";
const VERMELHO = "#c8201a";
const PRETO = "#14131c";
const OURO = "#ffd23a";

export const CATEGORIAS: Readonly<Record<string, Categoria>> = {
  "ST-D": { nome: "Street Dianteira", grupo: "st", cor: VERDE },
  "ST-T": { nome: "Street Traseira", grupo: "st", cor: VERDE },
  "DT-C": { nome: "Dianteira Turbo C", grupo: "dt", cor: AZUL },
  "DT-B": { nome: "Dianteira Turbo B", grupo: "dt", cor: AZUL },
  "DT-A": { nome: "Dianteira Turbo A", grupo: "dt", cor: AZUL },
  DS: { nome: "Dianteira Super", grupo: "fl", cor: PRETO, txt: OURO },
  FLD: { nome: "Força Livre Dianteira", grupo: "fl", cor: PRETO, txt: OURO },
  TST: { nome: "Traseira Street Turbo", grupo: "tt", cor: VERMELHO },
  "TT-B": { nome: "Turbo Traseira B", grupo: "tt", cor: VERMELHO },
  "TT-A": { nome: "Turbo Traseira A", grupo: "tt", cor: VERMELHO },
  FLT: { nome: "Força Livre Traseira", grupo: "fl", cor: PRETO, txt: OURO },
  AWD: { nome: "4x4 integral (AWD)", grupo: "awd", cor: "#7a3aa8" },
  "PRO MOD": { nome: "Pro Mod (chassi tubular e carroceria de fibra)", grupo: "fl", cor: PRETO, txt: "#ff7a1f" },
  FC: { nome: "Funny Car", grupo: "nitro", cor: PRETO, txt: "#ff4b3a" },
  DRG: { nome: "Dragster", grupo: "nitro", cor: PRETO, txt: "#4fd2ff" },
  DSL: { nome: "Diesel", grupo: "dsl", cor: "#5a4632", txt: "#ffe9c2" },
};

/** The order in which every list shows them. */
export const ORDEM_CATEGORIAS = [
  ...["ST-D", "DT-C", "DT-B", "DT-A", "DS", "FLD"],
  ...["ST-T", "TST", "TT-B", "TT-A", "FLT"],
  ...["AWD", "PRO MOD", "FC", "DRG", "DSL"],
];

/** Front-wheel drive, and rear-wheel drive wherever the engine stands. */
export type LadoCat = "D" | "T";

/** The ladders that a car with forced induction climbs by its power for its weight, the lowest step first. */
export const DEGRAUS_CAT: Readonly<Record<LadoCat, readonly string[]>> = {
  D: ["DT-C", "DT-B", "DT-A", "DS", "FLD"],
  T: ["TST", "TT-B", "TT-A", "FLT"],
};

/** Wheel cv per tonne from which the next step begins. */
export const FAIXAS_CAT: { readonly cvt: Readonly<Record<LadoCat, readonly number[]>> } = {
  cvt: { D: [350, 700, 1050, 1250], T: [350, 750, 1200] },
};

/** A car this close below the next step is moved up by the parts of that step. */
export const ZONA_CAT = 0.15;

const DEGRAU_FORA_DA_ESCADA: Readonly<Record<string, number>> = { AWD: 3, "PRO MOD": 6, FC: 7, DRG: 8 };

/** How high a class stands; 0 for the Street classes, Diesel and what is no class. */
export function degrauCat(cod: string): number {
  for (const escada of Object.values(DEGRAUS_CAT)) if (escada.includes(cod)) return escada.indexOf(cod) + 1;
  return linha(DEGRAU_FORA_DA_ESCADA, cod) ?? 0;
}

export const nomeCategoria = (cod: string): string => linha(CATEGORIAS, cod)?.nome ?? "Sem categoria";

export const TEXTO_REGRA_CAT =
  "A categoria sai da potência pelo peso: cv na roda por tonelada, com você dentro. " +
  "Motor diesel é DSL, uma categoria só para todos. Funny Car é FC e dragster é DRG com qualquer preparação, e os dois só correm nos 402 m. " +
  "Aspirado é Street (ST-D ou ST-T), 4x4 é AWD e ProMod é PRO MOD. " +
  "Chassi tubular com turbo, compound, compressor grande e bi-turbo grande vão direto para a Força Livre. " +
  "Nitro e nitrometano tiram o aspirado da Street: ele entra na escada dos turbos, com a potência do nitro somada, como a CBA trata motor sobrealimentado. " +
  "Na escada dos turbos cada degrau tem a sua faixa. Turbina, cabeçote, motor trocado e pneu só desempatam quando faltam menos de 15% para o degrau de cima. " +
  "Mudou a preparação? Vale a potência que o carro tem agora.";

/** The class that a car falls into with its parts and its tune. */
export interface ClasseDoCarro {
  cod: string;
  nome: string;
  /** Family of classes: "st", "dt", "tt"… */
  grupo: string;
  /** Wheel cv per tonne, wheel cv, and kg with the driver. */
  cvt: number;
  roda: number;
  kg: number;
  /** Why it is this class, the weightiest reason first. */
  motivos: readonly (readonly [degrau: number, texto: string])[];
  /** The first of them. */
  motivo: string;
  /** Colour of chip and sticker, and of the lettering on it (absent: white). */
  cor: string;
  txt?: string;
  /** Engine cv. */
  cv: number;
}
