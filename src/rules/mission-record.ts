import type { Save } from "../core/records";

/** What each kind of objective reads besides its text. */
export interface TiposDeObjetivo {
  /** A pull of the player's own car: at least so many cv, clean, by that model. */
  dyno: { cv?: number; limpo?: true; car?: string };
  /** A changed setting. */
  acerto: {};
  /** One of these parts in the current car. */
  peca: { cat: string; ids: readonly string[] };
  /** A story race won. */
  evento: { ev: string };
  camp: { camp: string };
  elim: { elim: string };
  /** A client's car delivered. */
  encomenda: { enc: string };
  /** A car of that model in the garage. */
  carro: { car: string };
  /** A clean run with a reaction below `rt` s. */
  passada: { rt: number; local?: "pista" | "rua"; car?: string; dist?: 402 };
  /** A run of at most `et` s. */
  tempo: { et: number; local?: "pista" | "rua"; car?: string; dist?: 402 };
  /** Wins in a phase of the circuit, and its boss beaten. */
  circuito: { fase: string; vit: number };
  chefe: { fase: string };
  /** A podium of the national series: in one of these classes, up to that place (3 when absent). */
  cba: { cats?: readonly string[]; pos?: number };
  usado: {};
  swap: {};
  teste: { teste: "constancia" | "indice" | "vistoria" };
  convite: { pts: number };
  dinheiro: { valor: number };
  /** Paid on the event board: `titulo` and `desc` stand on its card. */
  compra: { id: string; preco: number; titulo?: string; desc?: string };
  servicos: { n?: number };
  /** A complete car of one of these classes. */
  categoria: { cats: readonly string[]; car?: string };
  completo: { car: string };
  /** The prices are those of a car that the scrapyard keeps for the player. */
  flag: { flag: string; preco?: number; precoPainel?: number };
  /** A timing mark of the free drive, s. */
  livre: { marca: "t60" | "t100" | "t201" | "t402"; max: number; car?: string };
  online: {};
}

export type TipoObjetivo = keyof TiposDeObjetivo;

/** One thing that a mission asks for; its text has no full stop. */
export type ObjetivoMissao<T extends TipoObjetivo = TipoObjetivo> = {
  [K in T]: { tipo: K; txt?: string } & TiposDeObjetivo[K];
}[T];

export interface RecompensaMissao {
  dinheiro?: number;
  famaRua?: number;
  famaPista?: number;
  /** Garage level. */
  nivel?: number;
  flags?: readonly string[];
}

/** What the player is asked to do, and where that leads. */
export interface Missao {
  id: string;
  /** Absent: 0. */
  ato?: number;
  titulo: string;
  /** Ends with a full stop. */
  desc: string;
  obj: readonly ObjetivoMissao[];
  /** The objectives are met one after the other. */
  seq?: true;
  /** Scenes by key: when it opens, and when it is done. */
  inicio?: string;
  fim?: string;
  /** The opening scene waits until the player enters the mission's race. */
  adiar?: true;
  /** It is played with the news of the day all the same. */
  introNaHora?: true;
  rec?: RecompensaMissao;
  /** Given once, after the mission is done. */
  extra?: { diamantes: number };
  /** Missions that open when this one is done. */
  prox?: string[];
  /** The act that the story reaches with it. */
  ato_fim?: number;
  /** Set when the mission opens. */
  flags?: readonly string[];
  /**
   * An opened mission waits until this holds; `requerTxt` says so in words, without a full stop. Without words the
   * player hears of the mission only when it opens.
   */
  requer?(s: Save): boolean;
  requerTxt?: string;
  /** Never the main mission. */
  opcional?: true;
  /** Heading in the mission list, for missions without an act. */
  grupo?: string;
  /** Stands for acts that are still to come. */
  emBreve?: true;
}
