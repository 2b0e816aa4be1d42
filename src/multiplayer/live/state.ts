import type { Canal, Lugar, MensagemDeCorrida, Serie } from "../../contract";
import type { Build, Corrida } from "../../core";
import type { EnvioDePosicoes } from "./positions";
import type { Traco } from "../replay/track";
import type { Palavra, Perguntou } from "./word";
import type { Mundo } from "./world";

/** A one-on-one room, its owner's; a race in a group room, a heat with its participants, a run against the clock. */
export type Modo = "1x1" | "duelo" | "rodada" | "solo";

/** The room in which a race runs. */
export interface SalaDoRacha {
  id: string;
  codigo: string;
  local: Lugar;
  serie?: Serie;
  criador?: string;
  criador_apelido?: string;
  publica?: boolean;
}

/** What a group room lends to the races that run in it. Everything may be called after the room was left. */
export interface SalaDaCorrida {
  /** Where its races speak; read as a race starts. */
  readonly canal: CanalDaCorrida | null;
  readonly sala: SalaDoRacha;
  /** The own account. */
  readonly eu: string;
  /** The player is still in this room. */
  ativo(): boolean;
  /** The race is over for this player, for whatever reason. */
  depoisDaCorrida(st: EstadoRacha): void;
  /** A result that counts. */
  aoResultado(r: ResultadoDoRacha | ResultadoDaRodada, st: EstadoRacha): void;
  barraFrases(): HTMLElement;
  /** Hands back the place on the track that this run had from the queue. */
  voltaDaFila?(rodada: number): void;
}

export type CanalDaCorrida = Canal<"sala"> | Canal<"pista">;

/** What a racer's device measured of one run; ms are whole, and what can't be is null. */
export interface Resultado {
  rt: number | null;
  et: number | null;
  /** km/h. */
  vel: number | null;
  queimou: boolean;
  quebrou: boolean;
  t60: number | null;
  /** Why a finished run has no time: front too high, suspension, tyre. */
  semT: "emp" | "susp" | "pneu" | null;
}

export interface Oponente {
  id: string;
  apelido: string;
  numero: number;
  /** Model. */
  carro: string;
  b: Build | null;
  cv: number | null;
  visual: object | null;
  /** Best time at the room's place, s. */
  et: number | null;
  /** Version of the race protocol, of the game, and who would have to update. */
  pr: number;
  ver: string | null;
  incompat: "eu" | "ele" | null;
  /** Said hello, and how often it was answered. */
  oi: boolean;
  respostas: number;
  /** Away since, ms. */
  ausenteDesde: number | null;
  /** Run for which it is on the track, and its last sign of life there, ms. */
  naPista: number | null;
  vistoEm: number;
  /** Its game is in the background. */
  oculto: boolean;
  /** Its positions come without a clock. */
  velho: boolean;
  /** How it started in this run. */
  largou: { rt: number | null; queimou: boolean } | null;
}

/** One who starts in a heat. */
export interface Participante extends Pick<Oponente, "id" | "apelido" | "numero" | "carro" | "et" | "pr"> {
  build?: object | null;
  pintura?: string | null;
  alinhado: boolean;
  fim: Resultado | null;
  saiu: boolean;
  /** Not in this heat after all. */
  fora: boolean;
  ausenteDesde: number | null;
  naPista: number | null;
  vistoEm: number;
  oculto: boolean;
  velho: boolean;
}

/** One clock exchange: its length, the guest's clock minus the host's, and when it came back; ms. */
export interface Troca {
  rtt: number;
  off: number;
  em: number;
}

export interface Placar {
  eu: number;
  ele: number;
}

/** How a run between two ended. */
export interface ResultadoDoRacha {
  modo?: undefined;
  eu: Resultado | null;
  /** Null when it didn't count. */
  ele: Resultado | null;
  wo: boolean;
  motivo: "conexao" | "saiu" | "caiu" | "sem resposta" | null;
  /** Account of the winner. */
  vencedor: string | null;
  rodada: number;
  /** The own line broke: nothing is recorded. */
  semGravar: boolean;
  serie: Serie;
  placar: Placar;
  serieVenc: string | null;
  serieWo: boolean;
}

/** A row of a heat's standings. */
export interface NaLista {
  id: string;
  apelido: string;
  numero: number;
  carro: string;
  fim: Resultado | null;
  saiu: boolean;
  pos: number | null;
}

/** How a heat, or a run against the clock, ended. */
export interface ResultadoDaRodada {
  modo: "rodada" | "solo";
  rodada: number;
  eu: Resultado | null;
  lista: NaLista[];
  vencedor: string | null;
  pilotos: number;
  wo: false;
  motivo?: "conexao";
  semGravar?: true;
}

/** A challenge sent to one player, who hasn't answered yet. */
export interface Desafio {
  id: string;
  apelido: string;
  numero: number;
  /** ms. */
  ate: number;
  enviado: boolean;
  aceito: boolean;
}

/** A live race, from its room to the last result. */
export interface EstadoRacha {
  readonly mundo: Mundo;
  readonly modo: Modo;
  readonly grupo: SalaDaCorrida | null;
  /** Names the race within a group room. */
  readonly d: string | null;
  sala: SalaDoRacha;
  /** The owner is the host: its clock counts. */
  papel: "dono" | "convidado";
  /** Account of who starts the tree. */
  hostId: string | null;
  readonly eu: string;
  canal: CanalDaCorrida | null;
  op: Oponente | null;
  fase: "sala" | "pista" | "resultado";
  rodada: number;
  /** Runs decided in this room. */
  feitas: number;
  /** A pull of the queue. */
  daFila: boolean;
  voltouFila: boolean;

  // ── clock: the guest's minus the host's, and the round trip; ms ──
  offset: number;
  rtt: number | null;
  rel: Troca[];
  sincEm: number;
  falhasSinc: number;
  sincronizando: boolean;
  lote: number;
  relogioAprox: boolean;
  querLargar: boolean;

  // ── start ──
  alinhado: { eu: boolean; ele: boolean };
  ultAlinhado: number;
  /** Own instants of the first amber and of green, ms. */
  Tlocal: number | null;
  Tverde: number | null;
  /** The start as it was announced: who missed it gets the same again. */
  largada: Extract<Corpo, { k: "largada" }> | null;
  /** Names the last run that started, the same for all who did. */
  corrida: string | null;

  // ── results ──
  fimEu: (Resultado & { em: number }) | null;
  fimEle: Resultado | null;
  /** What the server has said of this run, and the last question to it. */
  palavra: Palavra | null;
  perguntou: Perguntou | null;
  resultado: ResultadoDoRacha | ResultadoDaRodada | null;
  revanche: { eu: boolean; ele: boolean };
  /** The last request for a run, for who missed it, and when it went out, ms. */
  pedido: Extract<Corpo, { k: "revanche" }> | null;
  pediuEm: number;
  /** Number of the next run, where the room gives them out. */
  prox: number | null;
  saiu: "saiu" | "caiu" | null;

  // ── best of three ──
  serie: Serie;
  placar: Placar;
  serieVenc: string | null;
  serieWo: boolean;
  passadasSerie: number;
  /** The server is asked whose it is, now that the other has gone. */
  julgaSerie: boolean;
  /** The host's score as a guest heard it. */
  placarDono: Placar | null;
  /** The other one has seen its end. */
  acabouSerie: boolean;

  // ── heat ──
  part: Map<string, Participante>;
  /** Accounts that start. */
  quem: string[];
  largou: boolean;
  tentSinc: number;
  relDe: Map<string, Troca[]>;
  offDe: Map<string, number>;
  rttDe: Map<string, number>;
  /** The heat started without this player. */
  fora: boolean;

  // ── line ──
  /** Messages that wait for the line, and kinds that went by request already. */
  fila: MensagemDeCorrida[];
  rest: Set<string>;
  caiuEm: number | null;
  voltouEm: number;
  /** The device woke up, ms. */
  acordouEm: number;
  ultOi: number;

  // ── positions ──
  vivo: Traco;
  envio: EnvioDePosicoes;
  parcial: { rt?: true; t60?: true };

  /** The race's ticket. */
  ctx: Corrida | null;
  /** ms. */
  readonly desde: number;
  passoEm: number;
  faseVista: EstadoRacha["fase"] | null;
  faseDesde: number;
  vivoEm: number;
  foraDesde: number | null;
  dica: string | null;

  // ── room ──
  desafio: Desafio | null;
  fraseEm: number;
  fraseEle: number;
  frases: { eu: boolean; i: number }[];
  mudo: boolean;
}

type SemEnvelope<M> = M extends unknown ? Omit<M, "de" | "d" | "c"> : never;
/** A message without its envelope. */
export type Corpo = SemEnvelope<MensagemDeCorrida>;
