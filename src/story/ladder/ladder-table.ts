/** The rival team's name. It is never translated. */
export const ZARDEL_NOME = "Zardel";

/** One step of the ladder: a member of the team, and the race against them. */
export interface DegrauZardel {
  /** Also the id of their character, opponent, race and mission, and the stem of their scenes. */
  id: string;
  papelTxt: string;
  nome: string;
  num: number;
  car: string;
  paint: string;
  /** Class that the challenger's car must have. */
  cat: string;
  /** The act whose end opens the step. */
  abre: number;
  dist: 201 | 402;
  /** A best of three. */
  serie?: true;
  /** Time to beat over 201 m on a standard day, s. */
  et: number;
  premio: number;
  /** Track fame. */
  fama: number;
}

// biome-ignore format: one member a line, the bottom of the ladder first.
export const ZARDEL: readonly DegrauZardel[] = [
  { id: "zd_nivel1", papelTxt: "Nível 1", nome: "Caio Zardel", num: 80, car: "imperial_cupe", paint: "azul_claro", cat: "FLT", abre: 7, dist: 201, et: 6.85, premio: 10_000, fama: 6 },
  { id: "zd_nivel2", papelTxt: "Nível 2", nome: "Duda Zardel", num: 27, car: "fernao", paint: "preto", cat: "FLD", abre: 21, dist: 201, et: 4.77, premio: 25_000, fama: 10 },
  { id: "zd_nivel3", papelTxt: "Nível 3", nome: "Otto Zardel", num: 12, car: "polux", paint: "perola", cat: "AWD", abre: 28, dist: 201, et: 4.29, premio: 40_000, fama: 12 },
  { id: "zd_nivel4", papelTxt: "Nível 4", nome: "Renato Zardel", num: 51, car: "cometa_picape", paint: "bege", cat: "FLT", abre: 35, dist: 201, et: 3.95, premio: 60_000, fama: 15 },
  { id: "zd_sublider", papelTxt: "Sublíder", nome: "Ícaro Zardel", num: 78, car: "imperial_cupe", paint: "azul_marinho", cat: "PRO MOD", abre: 35, dist: 402, serie: true, et: 3.61, premio: 80_000, fama: 20 },
  { id: "zd_lider", papelTxt: "Líder", nome: "Augusto Zardel", num: 77, car: "bravio", paint: "perola", cat: "PRO MOD", abre: 35, dist: 402, serie: true, et: 3.48, premio: 150_000, fama: 30 },
];

export const ZARDEL_ORDEM = ZARDEL.map(({ id }) => id);
export const ZARDEL_PAPEL = ZARDEL.map(({ papelTxt }) => papelTxt);

export const LIDER_ZARDEL = "zd_lider";

/** The sticker that beating him wins. */
export const ADESIVO_ZARDEL = "zardel";

export const ehZardel = (id: string): boolean => ZARDEL.some((d) => d.id === id);

export const zardelDe = (id: string | undefined): DegrauZardel | undefined => ZARDEL.find((d) => d.id === id);

/** Name of a member; null for everybody else. */
export const nomeZardel = (id: string): string | null => zardelDe(id)?.nome ?? null;
