import type { Contexto } from "../../platform";
import { ANCHOR } from "../../shell";
import type { Sim } from "../../sim";
import { FOLGA_NARIZ } from "./driven-wheel";
import { larguraArte } from "../../art";

/** Vertical offset of the whole scene: scene row y is drawn at screen row y − 38. */
export const OYC = -38;
/** Ground lines of the player's lane and of the far one, scene rows. */
export const CHAO_CA = 292;
export const CHAO_LA = 250;
/** Scale of everything in the far lane. */
export const PERSP_LA = 0.88;
/** Top of the start tree, scene row. */
export const ARVORE_Y = 132;

/** Left edge of the player's car on the screen, with the camera `lead` px ahead of it. */
export const xDoCarro = (s: Sim, lead = 0): number => Math.round(ANCHOR - lead - larguraArte(s) + FOLGA_NARIZ);

/** Draws on the far lane: everything shrinks towards the point where the car's nose meets the ground. */
export function perspectivaLa(
  g: Contexto,
  nariz: number,
  chao: number,
  desenha: () => void,
  escala: number = PERSP_LA,
): void {
  g.save();
  g.translate(nariz, chao);
  g.scale(escala, escala);
  g.translate(-nariz, -chao);
  try {
    desenha();
  } finally {
    g.restore();
  }
}
