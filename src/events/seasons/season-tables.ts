import type { ClimaPedido } from "../fixed-climate";

// The yearly championships: who holds them, when, and for which cars. Nothing here changes in a game.

/** Days of a championship year, and days after its own on which an event still takes entries. */
export const ANO_GC = 84;
export const JANELA_GC = 3;

export interface SerieGc {
  nome: string;
  curto: string;
  local: string;
  /** Venue id. */
  cenario: string;
  /** It opens at that garage level, or with that much track fame. */
  minNivel: number;
  minFama: number;
}

export const SERIES_GC = {
  sprintol: {
    nome: "Sprintol Cup",
    curto: "Sprintol Cup",
    local: "Autódromo Sprintol (Pedra Alta)",
    cenario: "sprintol",
    minNivel: 2,
    minFama: 20,
  },
  juizo: {
    nome: "Juízo Final",
    curto: "Juízo Final",
    local: "Autódromo Sprintol (Pedra Alta)",
    cenario: "juizo",
    minNivel: 3,
    minFama: 40,
  },
  regional: {
    nome: "Copa Regional Serra-Litoral",
    curto: "Copa Regional",
    local: "Autódromo de Serra Fria",
    cenario: "serra",
    minNivel: 2,
    minFama: 20,
  },
  cidades: {
    nome: "Taça das Quatro Cidades",
    curto: "Quatro Cidades",
    local: "Autódromo da Capital",
    cenario: "capital",
    minNivel: 3,
    minFama: 30,
  },
} as const satisfies Record<string, SerieGc>;

export type IdSerieGc = keyof typeof SERIES_GC;

/** A class of the championships; money in reais. */
export interface ClasseGc {
  nome: string;
  /** Car classes that may enter. */
  cods: readonly string[];
  dist: 201 | 402;
  /** Pro tree; else the sequential one. */
  pro?: true;
  taxa: number;
  /** What joining the pot costs, and what the organisers add to it. */
  adesao: number;
  extra?: number;
  /** Prizes of the champion of the Juízo Final and of the season. */
  jf: number;
  titulo: number;
  /** National classes whose drivers lend the field their cars. */
  cba?: readonly string[];
  /** Raced against a time index. */
  indice?: true;
}

// biome-ignore format: one class a row reads as the table it is.
export const CATS_GC = {
  drg: { nome: "Dragster", cods: ["DRG"], dist: 402, pro: true, taxa: 900, adesao: 1200, jf: 60000, titulo: 50000, cba: ["drg"] },
  fc: { nome: "Funny Car", cods: ["FC"], dist: 402, pro: true, taxa: 800, adesao: 1000, jf: 50000, titulo: 40000, cba: ["fc"] },
  promod: { nome: "Pro Mod", cods: ["PRO MOD"], dist: 402, pro: true, taxa: 600, adesao: 800, extra: 3000, jf: 40000, titulo: 30000 },
  fl: { nome: "Força Livre", cods: ["FLD", "FLT", "DS"], dist: 201, pro: true, taxa: 400, adesao: 500, jf: 18000, titulo: 16000, cba: ["flt", "fld"] },
  dta: { nome: "DT-A", cods: ["DT-A"], dist: 201, pro: true, taxa: 320, adesao: 400, jf: 12000, titulo: 12000, cba: ["dta"] },
  tta: { nome: "TT-A", cods: ["TT-A"], dist: 201, pro: true, taxa: 320, adesao: 400, jf: 12000, titulo: 12000, cba: ["tta"] },
  awd: { nome: "4x4", cods: ["AWD"], dist: 201, pro: true, taxa: 320, adesao: 400, jf: 12000, titulo: 12000 },
  dtb: { nome: "DT-B", cods: ["DT-B"], dist: 201, taxa: 250, adesao: 300, jf: 8000, titulo: 8000, cba: ["dtb"] },
  ttb: { nome: "TT-B", cods: ["TT-B"], dist: 201, taxa: 250, adesao: 300, jf: 8000, titulo: 8000, cba: ["ttb"] },
  dtc: { nome: "DT-C", cods: ["DT-C"], dist: 201, taxa: 180, adesao: 200, jf: 5000, titulo: 6000, cba: ["dtc"] },
  tst: { nome: "TST", cods: ["TST"], dist: 201, taxa: 180, adesao: 200, jf: 5000, titulo: 6000, cba: ["tst"] },
  sl: { nome: "SL (Street por índice)", cods: ["ST-D", "ST-T"], dist: 201, taxa: 120, adesao: 150, jf: 0, titulo: 4000, indice: true },
} as const satisfies Record<string, ClasseGc>;

export type CatGc = keyof typeof CATS_GC;

/** The order of every list. */
export const ORDEM_CATS_GC = Object.keys(CATS_GC) as CatGc[];

export const ehCatGc = (v: unknown): v is CatGc => typeof v === "string" && Object.hasOwn(CATS_GC, v);

/** A class as the rules read it. */
export const classeGc = (cat: CatGc): ClasseGc => CATS_GC[cat];

export const nomeCatGc = (cat: string): string => (ehCatGc(cat) ? CATS_GC[cat].nome : cat);
export const distCatGc = (cat: string): 201 | 402 => (ehCatGc(cat) ? CATS_GC[cat].dist : 201);

/** One event of the year. */
export interface EventoDoAno {
  id: string;
  serie: IdSerieGc;
  /** Day of the year. */
  dia: number;
  titulo: string;
  cats: readonly CatGc[];
  /** Entrants, the player included, and how many of them the bracket takes. */
  inscritos: number;
  chave: 4 | 8 | 16;
  /** Factor on the season's points; absent: it scores none. */
  pontos?: 1 | 2;
  /** It has a pot of those who pay to join, and that pot is doubled. */
  adesao?: true;
  dobra?: true;
  /** The champion's prize is the fee times this. */
  premioX?: number;
  /** Factor on the fee. */
  taxaX?: number;
  /** The others come each from a city. */
  cidades?: true;
  noite?: true;
  /** Venue of its own. */
  cenario?: string;
  clima?: ClimaPedido;
  /** The season is decided after it. */
  final?: true;
  /** Game days that it takes; absent: one. */
  dias?: number;
  extraTxt?: string;
}

const RAPIDAS_GC = ORDEM_CATS_GC.filter((cat) => cat !== "sl");
const CURTAS_GC = ORDEM_CATS_GC.filter((cat) => distCatGc(cat) !== 402);

const etapa = (n: number, dia: number): EventoDoAno => ({
  id: `copa${n}`,
  serie: "sprintol",
  dia,
  titulo: `Sprintol Cup · ${n}ª etapa`,
  cats: ORDEM_CATS_GC,
  inscritos: 12,
  chave: 8,
  pontos: 1,
  adesao: true,
});

export const CAL_GC: readonly EventoDoAno[] = [
  etapa(1, 14),
  etapa(2, 28),
  {
    id: "cidades",
    serie: "cidades",
    dia: 35,
    titulo: "Taça das Quatro Cidades",
    cats: RAPIDAS_GC,
    inscritos: 4,
    chave: 4,
    premioX: 8,
    cidades: true,
  },
  {
    id: "copafest",
    serie: "sprintol",
    dia: 42,
    titulo: "Sprintol Fest",
    cats: ORDEM_CATS_GC,
    inscritos: 16,
    chave: 8,
    pontos: 1,
    adesao: true,
    dobra: true,
    noite: true,
    cenario: "copafest",
    extraTxt: "O festival do meio do ano: arquibancada cheia, noite e a Sprintol dobra o arrecadado de cada categoria.",
  },
  etapa(3, 56),
  {
    id: "regional",
    serie: "regional",
    dia: 63,
    titulo: "Copa Regional Serra-Litoral",
    cats: CURTAS_GC,
    inscritos: 10,
    chave: 8,
    premioX: 6,
    clima: { temp: 8, umid: 72, pressao: 925 },
    extraTxt: "Ar frio e pesado da serra: o motor anda mais, até detonar.",
  },
  etapa(4, 70),
  {
    id: "copafinal",
    serie: "sprintol",
    dia: 77,
    titulo: "Sprintol Cup · Super Final",
    cats: ORDEM_CATS_GC,
    inscritos: 18,
    chave: 16,
    pontos: 2,
    adesao: true,
    noite: true,
    final: true,
    extraTxt: "Pontos em dobro e chave de 16. Depois dela sai o campeão da temporada de cada categoria.",
  },
  {
    id: "juizo",
    serie: "juizo",
    dia: 84,
    titulo: "Juízo Final",
    cats: RAPIDAS_GC,
    inscritos: 24,
    chave: 16,
    dias: 2,
    noite: true,
    taxaX: 1.5,
    extraTxt:
      "O festival do ano. Sexta: inscrição, vistoria e treino. Sábado: tomada de tempo, oitavas e quartas. " +
      "Domingo, a noite de finais: semifinal e final de cada categoria, o Pro Mod por último. " +
      "O campeão pode topar o Tudo ou Nada.",
  },
];

export const defGc = (id: string): EventoDoAno | undefined => CAL_GC.find((d) => d.id === id);

/** The event that has fixed prizes, double rewards and the double-or-nothing. */
export const ehJuizo = ({ id }: Pick<EventoDoAno, "id">): boolean => id === "juizo";

/** The fee of a class, to the ten. */
export const taxaGc = ({ taxaX = 1 }: EventoDoAno, cat: CatGc): number =>
  Math.round((CATS_GC[cat].taxa * taxaX) / 10) * 10;
