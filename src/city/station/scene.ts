import type { Contexto } from "../../platform";
import { rngCena } from "../art";
import { type Tons, tonsDaNoite } from "./light";

/** What every painter of the station gets. The context stands on the 640 px stage, which the screen may exceed. */
export interface CenaDoPosto extends Tons {
  g: Contexto;
  /** The screen's left edge on the stage, and its width. */
  x0: number;
  W: number;
  R: () => number;
}

/** One generator for the whole picture: the order in which the painters draw from it is the picture. */
export const cenaDoPosto = (g: Contexto, W: number, ox: number): CenaDoPosto => ({
  g,
  x0: -ox,
  W,
  R: rngCena(171),
  ...tonsDaNoite(),
});
