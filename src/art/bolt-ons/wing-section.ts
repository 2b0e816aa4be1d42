import type { Contexto } from "../../platform";
import { pxA } from "../drawing/primitives";

/** Outline of every wing. */
export const CONTORNO_ASA = "#0e0e12";

/** A wing seen from its end: thickest a third of the way from the rear, which stands `inclina` higher. */
export function perfilAsa(
  g: Contexto,
  x0: number,
  y0: number,
  L: number,
  espessura: number,
  inclina: number,
  cor: string,
  luz: string,
): void {
  for (let i = 0; i <= L; i++) {
    const u = i / L;
    const e = Math.max(1, Math.round(espessura * Math.sqrt(Math.max(0, Math.sin(Math.PI * u ** 0.62)))));
    const y = Math.round(y0 - inclina * (1 - u));
    pxA(g, x0 + i, y - 1, 1, e + 2, CONTORNO_ASA);
    pxA(g, x0 + i, y, 1, e, cor);
    pxA(g, x0 + i, y, 1, 1, luz);
  }
}
