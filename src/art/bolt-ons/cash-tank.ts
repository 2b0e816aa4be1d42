import type { Build } from "../../core";
import type { Contexto } from "../../platform";
import { type BlocoDoCash, geoCash } from "./cash-place";
import { pxA } from "../drawing/primitives";

/** Sheet aluminium from its upper edge down, and the outline. */
const CHAPA = ["#dfe3ea", "#c3c8d1", "#b0b6c0", "#a4aab5", "#969ca8", "#858b97", "#6f7581"] as const;
const CONTORNO = "#14131a";

function caixa(g: Contexto, { x0, x1, yT, yB }: BlocoDoCash): void {
  const w = x1 - x0;
  const h = yB - yT;
  pxA(g, x0, yT, w, h, CONTORNO);
  for (let y = 1; y < h - 1; y++) {
    const tom = CHAPA[Math.min(CHAPA.length - 1, Math.floor(((y - 1) / (h - 2)) * CHAPA.length))];
    // The lower corners are folded, not cut.
    const dobra = y === h - 2 ? 1 : 0;
    pxA(g, x0 + 1 + dobra, yT + y, w - 2 - 2 * dobra, 1, tom);
  }
  // Two straps hold it to the floor.
  for (const x of [x0 + Math.round(0.22 * w), x0 + Math.round(0.74 * w)]) {
    pxA(g, x, yT, 2, h - 1, "#3c3f49");
    pxA(g, x, yT, 1, h - 1, "#5d616d");
  }
}

/** Braided line with its red and blue fittings, running towards the tail under the body. */
function mangueira(g: Contexto, { x0, len, e, yM }: BlocoDoCash): void {
  if (len < 4 || e < 2) return;
  const y = yM + 2;
  pxA(g, x0 - len, y - 1, len, e + 1, CONTORNO);
  for (let k = 0; k < len; k++) pxA(g, x0 - len + k, y, 1, e - 1, k % 3 ? "#8d93a0" : "#5b606c");
  pxA(g, x0 - 3, y - 1, 3, e + 1, "#c8201a");
  pxA(g, x0 - len, y - 1, 2, e + 1, "#1f60c8");
}

/**
 * The extra fuel tank that hangs behind the rear wheel. The surface is in art pixels with the body's corner at the
 * origin; `chao` is the road there and `Rt` the rear tyre's radius. The body is drawn over it afterwards.
 */
export function cashTankArte(g: Contexto, id: string, _b: Build, chao: number, Rt: number): void {
  const bloco = geoCash(id, chao, Rt);
  if (!bloco || bloco.some) return;
  mangueira(g, bloco);
  caixa(g, bloco);
}
