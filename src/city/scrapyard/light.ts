import { clamp } from "../../core";
import type { Contexto } from "../../platform";
import { paletaCen } from "../../shell";
import { rngCena } from "../art";

/** A colour in the light of one point. */
export type Cor = (hex: string) => string;

/** What every painter of the yard gets; the context stands on the 640 px stage. */
export interface CenaDoDesmanche {
  g: Contexto;
  /** One generator for the whole picture: the order of the draws is the picture. */
  R: () => number;
  /** Colours in the dark, under a white lamp, under the floodlight. */
  escuro: Cor;
  branca: Cor;
  sodio: Cor;
  /** Colours as they look at a point. */
  em(x: number, y: number): Cor;
}

/** Right of this x the shack's lamp is the nearer light. */
const LADO_DA_LAMPADA = 420;

/** Light on the yard, 0..1: the floodlight's pool, and the lamp's before the shack. */
export const luzDoPatio = (x: number, y: number): number =>
  Math.max(
    clamp(1 - Math.hypot((x - 228) / 290, (y - 200) / 95), 0, 1),
    0.9 * clamp(1 - Math.hypot((x - 540) / 110, (y - 190) / 70), 0, 1),
  );

export function cenaDoDesmanche(g: Contexto): CenaDoDesmanche {
  const Pal = paletaCen("noite", false);
  return {
    g,
    R: rngCena(1971),
    escuro: (hex) => Pal.c(hex),
    branca: (hex) => Pal.c(hex, 1),
    sodio: (hex) => Pal.c(hex, 2),
    em(x, y) {
      const k = luzDoPatio(x, y);
      const modo = k > 0.55 ? (x > LADO_DA_LAMPADA ? 1 : 2) : k > 0.22 ? 3 : 0;
      return (hex) => Pal.c(hex, modo);
    },
  };
}
