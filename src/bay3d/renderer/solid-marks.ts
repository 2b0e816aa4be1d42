import type { Solido } from "./solids";
import type { Ponto3 } from "./vectors";

/**
 * Where a ray met a solid. One record serves every pixel: a pattern reads it and keeps nothing of it.
 * Only what belongs to the solid's kind is set.
 */
export interface Acerto3 {
  /** Box: the point in the box's own axes, the axis of the face that was hit, and on which side of it. */
  l: Ponto3;
  face: 0 | 1 | 2;
  sg: -1 | 1;
  /** Cylinder and capsule: share of the way from `a` to `b`; exactly 0 or 1 on an end. */
  y: number;
  /** Flat end of a cylinder: which one (−1 at `a`, +1 at `b`), and the way there from its centre. */
  cap: boolean;
  s: -1 | 1;
  rad: Ponto3;
}

/** Another material for one pixel, and steps lighter (+) or darker (−) on its ramp. */
export interface TrocaMat {
  mat?: string;
  ton?: number;
}

/** Nothing; whole steps lighter or darker; a hole through which one sees what lies behind; another material. */
export type TomPadrao = number | "furo" | TrocaMat | null | undefined;

/** The surface of a solid, asked for every pixel of it: `n` is the surface normal and `q` the point in the model. */
export interface Padrao3 {
  (h: Acerto3, p: Solido, n: Ponto3, q: Ponto3): TomPadrao;
  /** Its holes let light through. */
  furo?: true;
}

/** Marks a pattern that makes holes. */
export const furo3 = (pat: Padrao3): Padrao3 => Object.assign(pat, { furo: true as const });

/** What the live bay lets out at a solid: wastegate, blow-off valve, blower hat, boiling radiator, burst hose. */
export type EmissorVivo = "wg" | "bov" | "boca" | "vapor" | "jato";
