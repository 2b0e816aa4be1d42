import type { Build, Contexto } from "../core";

/** Deck and drawbar of the car trailer, art pixels. */
export const CARRETINHA = { prancha: 588, lanca: 150 };
/** How far the hitch ball sits behind the car's rear point, art pixels. */
export const ENGATE_ATRAS = 11;

export interface OpcoesDaCarretinha {
  carga?: { id: string; b: Build };
  engatada?: boolean;
  /** Wheel angle, rad. */
  giro?: number;
}

/** The trailer with its deck's rear end at x. */
export function desenhaCarretinha(_g: Contexto, _x: number, _chao: number, _o: OpcoesDaCarretinha): void {}

/** A car's rear point in art pixels; null while its art loads. */
export const traseiraDoCarro = (_id: string, _b: Build): [x: number, y: number] | null => null;

/** Draws the hitch of a car and gives its ball; null while the art loads. */
export const desenhaEngateNoCarro = (
  _g: Contexto,
  _id: string,
  _b: Build,
  _x: number,
  _chao: number,
): [x: number, y: number] | null => null;
