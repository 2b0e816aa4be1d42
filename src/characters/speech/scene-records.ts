import type { EstadoDesenho } from "../../core";
import type { Build, Tune } from "../../core/records";

/** A car on the stage. */
export interface CarroEmCena {
  /** Car of the garage, or model. */
  id: string;
  b: Build;
  t?: Tune;
  /** Ride height that it is drawn with, cm front and rear. */
  alt?: [number, number];
  /** How far its backdrop lifts the camera, scene units. */
  oy?: number;
  st?: EstadoDesenho;
}

/** The player's wins and defeats against a named rival. */
export type Placar = (rival: string) => { v: number; d: number };

/** What a choice does, in this order. */
export interface EfeitoCena {
  /** Stake of the next race, whole reais; 0 takes it back. */
  aposta?: number;
  flag?: string;
  dinheiro?: number;
  famaRua?: number;
  famaPista?: number;
}

export interface OpcaoCena {
  t: string;
  efeito?: EfeitoCena;
}

export type ComandoAnim = "camera" | "carro" | "move" | "farol" | "chave" | "tremor" | "fade" | "limpa" | "acao";

/** One line of a scene. Its kind is told by the first of `anim`, `cena`, `cartao`, `q` and `escolha` that it has. */
export interface LinhaCena {
  /** The line counts only when this yields true. */
  se?: (placar: Placar) => boolean;

  /** An animation command; the fields that it reads stand with it in `animCena`. */
  anim?: ComandoAnim;
  ator?: string;
  /** Positions: shares of the screen's width. */
  de?: number;
  ate?: number;
  /** s. */
  dur?: number;
  faixa?: "ca" | "la";
  farol?: boolean;
  /** The scene goes on only when the command is over. */
  espera?: boolean;
  forca?: number;
  n?: number;
  letreiro?: string;
  /** The fade clears again. */
  volta?: boolean;
  oy?: number;
  fn?: () => void;

  /** Backdrop, and who stands in front of it. */
  cena?: string;
  palco?: string[];
  /** Venue behind the track's backdrop. */
  cenario?: string;
  /** Time of day in the garage and at the track; absent: the day's. */
  periodo?: "dia" | "anoitecer" | "noite";
  /** The car to show, or null for none: of a backdrop, or of the command "carro". */
  carro?: () => CarroEmCena | null | undefined;

  /** Act card. */
  cartao?: CartaoDeAto;

  /** Speaker: "narr", "voce" or a character, with a mood behind a colon. */
  q?: string;
  t?: string;
  escolha?: OpcaoCena[];
}

export interface CartaoDeAto {
  nome: string;
  titulo: string;
}

/** A scene that waits: its key, its lines, or an act card. */
export type ItemFila = string | readonly LinhaCena[] | { cartao: CartaoDeAto };
