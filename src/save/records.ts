import type { Build, Tune } from "../core";

/** Id of a car in the garage: the model id, or the model id with "~2", "~3"… for further cars of that model. */
export type Unidade = string;

/** How the player looks. The characters' room adds the fields. */
export interface VisualDoPiloto {}

export interface Piloto {
  /** Full name. */
  nome: string;
  /** The name shown on the boards. */
  apelido: string;
  numero: number;
  visual: VisualDoPiloto;
}

export interface ItemEstoque {
  cat: string;
  id: string;
  /** 0 worn out to 100 new. */
  cond: number;
  /** Money paid, only when above 0. */
  pago?: number;
}

/** What a delivery, a prize or a purchase hands over. */
export interface ItemRecebido {
  cat: string;
  id: string;
  cond?: number;
  pago?: number;
}

export interface Entrega {
  /** Day of arrival. */
  dia: number;
  itens: ItemRecebido[];
  /** Order number. */
  n: number;
}

export interface LinhaCarrinho {
  cat: string;
  id: string;
  qtd: number;
}

export interface Quebra {
  motivo: string;
  /** Price of the repair. */
  custo: number;
}

export interface EstadoMissao {
  estado: "espera" | "ativa" | "feita";
  /** One mark an objective. */
  obj: boolean[];
  /** Day it began. */
  dia: number;
  /** 1 until the player has seen it. */
  novo?: number;
  /** 1 while its opening scene is still to be played. */
  intro?: number;
}

export interface EstadoCamp {
  round: number;
  campea: boolean;
}

/** The customer's car on the workshop bench. */
export interface Encomenda {
  key: string;
  /** The customer's name. */
  nome: string;
  char: string;
  car: string;
  b: Build;
  t: Tune;
  alvo: { cv: number; limpo: boolean };
  premio: number;
  /** Offered by the daily board. */
  gerada: boolean;
  /** The last dyno pull met the target. */
  ok: boolean;
  defeito?: string | null;
  sintoma?: string | null;
  /** The player has read the diagnostic pull. */
  leu?: boolean;
  /** A lesson played again: nothing is paid. */
  revisao?: boolean;
}

/** A used part of the scrapyard. */
export interface ItemDesmanche {
  cat: string;
  pid: string;
  preco: number;
  /** 0 worn out to 100 new. */
  cond: number;
  vendida?: true;
}

/** What the scrapyard has, and the day when it came. Used engines and cars are added by the workshop's room. */
export interface Desmanche {
  dia: number;
  itens: ItemDesmanche[];
}

/** One offer of the daily board. The events' room adds the fields. */
export interface ItemQuadro {}

export interface Quadro {
  dia: number;
  ato: number;
  nivel: number;
  itens: ItemQuadro[];
}

/** One point of a dyno curve. */
export interface PontoPuxada {
  rpm: number;
  cv: number;
  lam: number;
  adv: number;
  boost: number;
  /** It knocked. */
  kn: boolean;
  lean: number;
  duty: number;
  ms: number;
  /** The fuel pump ran short. */
  bomba: boolean;
  /** Closed-loop correction, a fraction. */
  malha: number;
}

export interface Estatisticas {
  corridas: number;
  vitorias: number;
  quebras: number;
  /** Money won. */
  ganhos: number;
  /** Customer jobs delivered. */
  encomendas: number;
  /** Money spent. */
  gastos: number;
}

/** What a load changed in the garage; the player is told once, on entering the game. */
export type AvisoDeCarga =
  | { t: "troca"; velho: string; vira: string; din: number }
  | { t: "venda"; velho: string; din: number }
  | { t: "roupa"; din: number }
  | { t: "kit"; din: number; carros: string[] };

/** Story variables, by name. */
export interface Vars {
  [nome: string]: unknown;
  carrosSairam?: AvisoDeCarga[];
}

export interface Obra {
  /** Day the car is ready. */
  ate: number;
  nome: string;
  custo: number;
}

declare module "../core/records" {
  /** The fields of a new game stand in the order in which they are stored: the seal covers that text. */
  interface Save {
    v: number;
    piloto: Piloto;
    dia: number;
    money: number;
    famaRua: number;
    famaPista: number;
    /** Garage level. */
    nivel: number;
    /** Story act. */
    ato: number;
    owned: Unidade[];
    cur: Unidade;
    builds: Record<Unidade, Build>;
    tunes: Record<Unidade, Tune>;
    /** Per car: wear by part (0 worn out to 100 new), tyre pressures and damage marks. */
    cond: Record<Unidade, Record<string, number>>;
    /** Tyre heat per car: 0 cold, 1.2 shows as 100 %. */
    temp: Record<Unidade, number>;
    estoque: ItemEstoque[];
    entregas: Entrega[];
    /** Owned main jets (`p`) and air correctors (`a`), ascending. */
    gic: { p: number[]; a: number[] };
    tintas: string[];
    rodas: string[];
    carrinho: LinhaCarrinho[];
    quebrado: Record<Unidade, Quebra>;
    /** Best 201 m time by "unit:rua" and "unit:pista", in s. */
    records: Record<string, number>;
    flags: Record<string, true>;
    mis: Record<string, EstadoMissao>;
    camp: Record<string, EstadoCamp>;
    cliente: Encomenda | null;
    /** Whose car is on the workshop bench. */
    bancada: "meu" | "cliente";
    desm: Desmanche | null;
    quadro: Quadro | null;
    /** Last dyno curve by unit, or by "cliente:" and the job's key. */
    puxada: Record<string, PontoPuxada[]>;
    stats: Estatisticas;
    vars: Vars;
    /** Orders placed so far. */
    pedidos: number;
    usouObj: Record<string, 1>;
    /** 1 once the loose safety items became kits. */
    kits19: number;
    /** Creation time in ms: tells this game from every other. */
    criado: number;

    salvoEm?: number;
    selo?: string;
    seloEm?: number;
    seloV?: number;
    /** The save was changed outside the game: online play refuses it. */
    editado?: true;
    editadoEm?: number;
    desmarcadoBeta?: number;
    /** Highest act met above the last one that this version knows. */
    atoSalvo?: number;
    /** Refund waiting for its notice. */
    avisoFC?: number;
    avisosReal?: { id: Unidade; saiu: string[] }[];
    avisosAero?: Unidade[];
    reservDado?: number;
    carretinha?: string;

    // Fields of other rooms that the save's own rules read.
    obras?: Record<Unidade, Obra>;
    cxQuebrado?: Record<Unidade, Quebra>;
    /** Sponsor's id. */
    patro?: string | null;
    /** Day the sponsorship began. */
    patroDia?: number;
    /** Parts released ahead of the garage level, each "category:part". */
    liberadas?: string[];
    diamantes?: number;
  }
}
