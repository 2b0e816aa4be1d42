import { type Ponto3, vN, vX } from "./vectors";

/** A camera without perspective: viewing direction, right and up of the picture, model units of one pixel. */
export interface Camera3 {
  D: Ponto3;
  R: Ponto3;
  U: Ponto3;
  s: number;
}

const CIMA: Ponto3 = [0, 1, 0];

export function cameraNaDirecao(D: Ponto3, s: number): Camera3 {
  const R = vN(vX(D, CIMA));
  return { D, R, U: vX(R, D), s };
}

/** Looks along −z and down by `el`; a positive `yaw` swings it towards +x (both in radians). */
export const camera3 = (yaw: number, el: number, s: number): Camera3 =>
  cameraNaDirecao(vN([-Math.sin(yaw) * Math.cos(el), -Math.sin(el), -Math.cos(yaw) * Math.cos(el)]), s);

const LONGE = Math.hypot(0.45, 0.85, 0.4);
/** Towards the light. */
export const LUZ3: Ponto3 = [-0.45 / LONGE, 0.85 / LONGE, 0.4 / LONGE];
