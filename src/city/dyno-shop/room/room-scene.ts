import type { Contexto } from "../../../platform";
import { VW, oxC } from "../../../shell";
import { rngCena } from "../../art";

/** What every painter of the dyno room gets. The context stands on the 640 px stage, which the screen may exceed. */
export interface CenaDaSala {
  g: Contexto;
  /** The screen's left edge on the stage, and its width. */
  x0: number;
  W: number;
  /** One generator for the whole room: the order of the draws is the picture. */
  R: () => number;
  /** Only the roof's tubes light the room. */
  noite: boolean;
}

export const cenaDaSala = (g: Contexto, noite: boolean): CenaDaSala => ({
  ...{ g, noite, x0: -oxC(), W: VW },
  R: rngCena(2026),
});

/** The car stands with its middle here, as a share of the screen's width. */
export const MEIO_DO_CARRO = 0.3;

export const meios = (v: number): number => Math.round(2 * v) / 2;
