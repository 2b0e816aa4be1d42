import { type Contexto, canvasDe, K, type Tela } from "../platform";

/** Degrees to radians. */
export const RAD = Math.PI / 180;

/**
 * Instruments are painted in whole device pixels: `fn` runs without the surface's scale and gets the piece's corner
 * there.
 */
export function _art(g: Contexto, x: number, y: number, fn: (X: number, Y: number) => void): void {
  g.save();
  g.scale(1 / K, 1 / K);
  try {
    fn(Math.round(x * K), Math.round(y * K));
  } finally {
    g.restore();
  }
}

/** A new surface of at least 1 × 1. */
export const novoCanvas = (W: number, H: number): [Tela, Contexto] =>
  canvasDe(Math.max(1, Math.round(W)), Math.max(1, Math.round(H)));
