import type { Contexto } from "../../platform";
import { pxLarg } from "../../shell";
import { pxR } from "../art";
import { txtInclinado } from "./slanted-text";

const PRETO = "#0c0b10";
const CLARO = "#f2f0e8";
const INCL = 0.28;

/** Chequered strip of 13 × 2 squares of q, leaning like the word above it. */
function xadrez(g: Contexto, x: number, y: number, q: number): void {
  for (const [linha, sobe] of [2 * q * INCL, q * INCL].entries()) {
    pxR(g, x - 1 + sobe, y + linha * q - (linha ? 0 : 1), 13 * q + 2, q + 1, PRETO);
    for (let i = 0; i < 13; i++) if ((i + linha) % 2 === 0) pxR(g, x + i * q + sobe, y + linha * q, q, q, CLARO);
  }
}

/** Sign of the dyno shop: its name over a chequered strip, and a line below. */
export function logoPistarra(g: Contexto, x: number, y: number, e = 4, sub = "OFICINA DO VORARA", eSub = 0): void {
  const w = pxLarg("PISTARRA", e);
  const h = 5 * e;
  xadrez(g, x, y + h + 2, Math.max(1.5, 0.55 * e));
  const contornos = [
    [PRETO, Math.max(2, Math.round(e / 2))],
    [CLARO, 1],
  ] as const;
  txtInclinado(g, "PISTARRA", x, y, e, "#e3262d", contornos, INCL);
  if (sub)
    txtInclinado(g, sub, x + w + 2, y + h + 2.5, eSub || Math.max(1, e / 3.2), CLARO, [[PRETO, 1]], INCL, "right");
}
