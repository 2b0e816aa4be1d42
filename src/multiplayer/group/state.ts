import type { Canal, FotoDaSala, MensagemDeSala, Oi, PresencaDeSala, ResumoDeBuild, Serie } from "../../contract";
import type { EstadoDoParque } from "../park/state";
import type { SalaDaCorrida } from "../live/state";
import type { CorridaNaTV, LinhaDaTabela, PlacarDaRodada } from "../tv/state";
import type { MundoDaSala } from "./world";

export type RegistroDaSala = FotoDaSala["sala"];

/** What a driver does, as the others see it. */
export type Situacao = "sala" | "correndo" | "assistindo";

/** A member as the server lists it. */
export interface Membro {
  id: string;
  apelido: string;
  numero: number;
  carro: string | null;
  et: number | null;
  /** Changes with the car that the server keeps. */
  bv: string | null;
  assiste: boolean;
}

/** Another driver whose game is connected, by what it tells. */
export interface Presente {
  v: number;
  pr: number;
  apelido: string;
  numero: number;
  carro: string | null;
  pintura: string | null;
  build: ResumoDeBuild | null;
  et: number | null;
  cv: number | null;
  nivel: number | null;
  sit: Situacao;
}

/** All that is known of a driver of the room, whoever told it. */
export interface Piloto extends Omit<Presente, "v" | "sit"> {
  id: string;
  eu: boolean;
  dono: boolean;
  presente: boolean;
  sit: Situacao | "ausente";
  /** Its game is too old to race in this room. */
  velho: boolean;
}

/** A challenge that the player sent. */
export interface DesafioDaSala {
  id: string;
  para: string;
  apelido: string;
  numero: number;
  serie: Serie;
  /** ms. */
  ate: number;
  aceito: boolean;
}

/** A challenge that waits for the player's answer. */
export interface ConviteDaSala {
  id: string;
  de: string;
  apelido: string;
  numero: number;
  carro: string | null;
  et: number | null;
  serie: Serie;
  oi: Oi | null;
  /** ms. */
  ate: number;
}

/** Somebody who waits in line; seconds as of the last list. */
export interface NaFila {
  id: string;
  espera: number;
}

/** Whom the queue has on the track: two, or one against the clock. */
export interface ParNaPista {
  r: number;
  a: string;
  b: string | null;
  /** s on the track as of the last list. */
  ha: number | null;
}

/** A room of 8 or 16 drivers that the player is in. */
export interface EstadoSala {
  readonly mundo: MundoDaSala;
  /** Lent to the races that run here. */
  readonly g: SalaDaCorrida;
  readonly eu: string;
  sala: RegistroDaSala;
  /** More than 8 seats: one track, and a park around it. */
  readonly grande: boolean;
  readonly pq: EstadoDoParque;
  membros: Membro[];
  dono: string;

  // ── line ──
  canal: Canal<"sala"> | null;
  /** It was open once. */
  canalOk: boolean;
  tiqueEm: number;
  pulsoEm: number;
  pulsando: boolean;
  pulsoDeNovo: boolean;
  /** The early pulse that counts: a later one replaces it. */
  vezPulso: number;
  /** Came back in silence since the last answer that was in order. */
  reentrou: boolean;
  /** Away from the Online window since, ms. */
  foraDesde: number | null;

  // ── drivers ──
  pres: Map<string, Presente>;
  /** Connected, but not yet listed by the server: first seen at, ms. */
  soNoCanal: Map<string, number>;
  expulsos: Set<string>;
  /** The slow part of the own record, its car and time, ms. */
  presBase: { meta: Omit<PresencaDeSala, "sit" | "em">; em: number; de: string } | null;
  /** The record published last, and when, ms. */
  presJ: string;
  presEm: number;

  // ── phrases ──
  mudos: Set<string>;
  fraseEm: number;
  fraseDe: Map<string, number>;

  // ── challenges ──
  serieDesafio: Serie;
  desafio: DesafioDaSala | null;
  convite: ConviteDaSala | null;
  /** The player said yes; the race is still to come. */
  aceitando: ConviteDaSala | null;
  freioDe: Map<string, number>;

  // ── queue ──
  /** The server runs one; null until it has answered. */
  temFila: boolean | null;
  fila: NaFila[];
  pista: ParNaPista | null;
  filaEm: number;
  /** s that the track has been free for, as of the last list. */
  livreHa: number | null;
  filaFeitas: Set<number>;
  voltas: Set<number>;
  chamouEm: number;
  chamando: boolean;
  vezSolo: number;
  refrescoEm: number;

  // ── races of others ──
  /** Races that the player ran in. */
  minhas: Set<string>;
  tvs: Map<string, CorridaNaTV>;
  tabela: Map<string, LinhaDaTabela>;
  contados: Set<string>;
  ultimoPlacar: PlacarDaRodada | null;
}

type SemRemetente<M> = M extends unknown ? Omit<M, "de"> : never;
/** A message of the room without its sender. */
export type CorpoDeSala = SemRemetente<MensagemDeSala>;
export type Recebida<K extends MensagemDeSala["k"]> = Extract<MensagemDeSala, { k: K }>;
