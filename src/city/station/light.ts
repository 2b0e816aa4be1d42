import { clamp } from "../../core";
import { paletaCen } from "../../shell";
import { sst } from "../art";

/** The colours of the station by night: in the dark, under its lamps, half under the street's sodium light. */
export interface Tons {
  A(cor: string): string;
  L(cor: string): string;
  S(cor: string): string;
}

export function tonsDaNoite(): Tons {
  const Pal = paletaCen("noite", false);
  return { A: (cor) => Pal.c(cor, 0), L: (cor) => Pal.c(cor, 1), S: (cor) => Pal.c(cor, 3) };
}

const daCobertura = (x: number): number => sst(10, 60, x) * (1 - sst(470, 520, x));

/** Light on the back wall, 0..1, at x of the stage. */
export const luzDaParede = (x: number): number =>
  Math.max(0.85 * daCobertura(x), sst(470, 500, x) * (1 - sst(600, 640, x)) * 0.6);

/** Light on the forecourt: under the canopy, and in front of the store. */
export const luzDoPatio = (x: number, y: number): number =>
  Math.max(
    daCobertura(x) * (1 - 0.62 * clamp((y - 200) / 92, 0, 1)),
    sst(470, 500, x) * (1 - sst(600, 632, x)) * (1 - sst(200, 244, y)) * 0.75,
  );
