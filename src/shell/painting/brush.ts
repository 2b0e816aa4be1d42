import type { Contexto } from "../../platform";
import type { ModoDeLuz, PaletaCena } from "./palettes";
import { retCen } from "./sprites";

/** What the painter of a piece holds in its hands. */
export interface Pincel {
  g: Contexto;
  /** The colour in the light that the piece stands in. What shines by itself is painted without it. */
  c(hex: string): string;
  ret(cor: string, x: number, y: number, w: number, h: number): void;
}

export const pincelCen = (g: Contexto, Pal: PaletaCena, m: ModoDeLuz = 0): Pincel => ({
  g,
  c: (hex) => Pal.c(hex, m),
  ret: (cor, x, y, w, h) => retCen(g, cor, x, y, w, h),
});

/** Things along a street stand half in its sodium light as soon as the lamps are on. */
export const modoDaRua = (Pal: PaletaCena): ModoDeLuz => (Pal.ehNoite ? 3 : 0);

/** Translucent black, for shadows and dirt. */
export const sombra = (alfa: number): string => `rgba(0,0,0,${alfa})`;
/** Translucent white, for light that lies on things. */
export const realce = (alfa: number): string => `rgba(255,255,255,${alfa})`;
