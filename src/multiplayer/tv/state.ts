import type { Serie } from "../../contract";
import type { NaLista, Resultado } from "../live/state";

/** One driver of a race on the room's TV. */
export interface Faixa {
  id: string;
  apelido: string;
  numero: number;
  carro: string | null;
  /** m. */
  x: number;
  rt: number | null;
  t60: number | null;
  et: number | null;
  queimou: boolean;
  fim: Resultado | null;
  /** Left without a result. */
  saiu: boolean;
  /** Not in this heat after all. */
  fora: boolean;
  ausenteDesde: number | null;
}

export interface ResultadoNaTV {
  r: number;
  vencedor: string | null;
  lista: NaLista[];
}

/** A race of others, as the room's TV follows it. */
export interface CorridaNaTV {
  d: string;
  tipo: "duelo" | "solo" | "rodada";
  /** Number of the run. */
  r: number;
  serie: Serie;
  /** Everybody who races in it is known. */
  completa: boolean;
  faixas: Map<string, Faixa>;
  resultado: ResultadoNaTV | null;
  /** Opened, last heard of, and decided at, ms. */
  em: number;
  ultimo: number;
  fimEm: number;
  sairam: Set<string>;
  /** Shown no more, and fed no more. */
  encerrada: boolean;
  saiuDaTela: boolean;
}

/** A driver's row in the room's table. */
export interface LinhaDaTabela {
  id: string;
  apelido: string;
  numero: number;
  v: number;
  d: number;
  melhor: number | null;
}

export type PlacarDaRodada = Pick<ResultadoNaTV, "lista" | "vencedor">;
