import { canvasDe } from "../core";
import type { PaletaCena } from "./palettes";
import type { CenarioMontado } from "./scenery-records";

/** Top row, height and period of the ground textures. */
export const CEN_CHAO_Y = 192;
export const CEN_CHAO_H = 214;
export const CEN_CHAO_P = 480;

/** Rows of the three painted stripes of a drag strip; the lanes lie between them. */
export const PISTA_Y = { ext0: 206, ext1: 222, mid0: 260, mid1: 274, int0: 306, int1: 324 } as const;

/** Burnout box, m. */
export const PISTA_BURN = [-26, -2] as const;

export type TipoDeChao = "rua" | "avenida" | "pista";

/** Gives the scenery its ground. */
export function chaoCen(C: CenarioMontado, _Pal: PaletaCena, _tipo: TipoDeChao): void {
  const [c] = canvasDe(CEN_CHAO_P, CEN_CHAO_H, true);
  const [borracha] = canvasDe(CEN_CHAO_P, CEN_CHAO_H);
  C.chao = { c, borracha };
}
