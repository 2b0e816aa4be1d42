/*
 * Stamps prints on the front of a shirt: a racing number built from small bitmaps, and a slanted
 * logo block. Both work out whole-pixel positions from the skeleton, fill masks and then retouch
 * the cloth. The ids in `so` name the painted patches that take the print, so the garment must be
 * painted first.
 */
import { clamp } from "../../core";
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import { rnd } from "../raster/lines";
import { carimba, escurece, tomFixo } from "../raster/retouch";
import type { Quadro } from "../raster/tone-buffer";
import type { Esqueleto } from "./skeleton";

/**
 * Each digit has six rows of equal length, but the 1 is four wide and the others five; the layout
 * reads the width from the first row.
 */
const DIGITOS = [
  [".###.", "##.##", "##.##", "##.##", "##.##", ".###."],
  [".##.", "###.", ".##.", ".##.", ".##.", "####"],
  ["####.", "...##", ".###.", "##...", "##...", "#####"],
  ["####.", "...##", ".###.", "...##", "...##", "####."],
  ["##.##", "##.##", "#####", "...##", "...##", "...##"],
  ["#####", "##...", "####.", "...##", "...##", "####."],
  [".###.", "##...", "####.", "##.##", "##.##", ".###."],
  ["#####", "...##", "..##.", ".##..", ".##..", ".##.."],
  [".###.", "##.##", ".###.", "##.##", "##.##", ".###."],
  [".###.", "##.##", "##.##", ".####", "...##", ".###."],
] as const;

/** The look as one picture shows it. */
export interface VisualNumerado extends Visual {
  /** Racing number; "" for none. */
  numeroVal?: number | "";
}

export function numeroNoPeito(Q: Quadro, K: Esqueleto, M: Materiais, D: VisualNumerado, so: readonly number[]): void {
  const valor = Number(D.numeroVal);
  // Written as a negation so that NaN, from a missing number, is turned away along with 0, from
  // "".
  if (!(valor >= 1)) return;
  // Fractions are cut and large values capped: 7.9 prints 7, 120 prints 99.
  const digitos = [...String(clamp(Math.trunc(valor), 1, 99))].map((d) => DIGITOS[Number(d)]);
  // The sum starts with the one-pixel gaps: 12 takes 1 + 4 + 5 = 10 columns, 7 takes 5.
  const largura = digitos.reduce((soma, d) => soma + d[0].length, digitos.length - 1);
  const { E, cx, yAxila } = K;
  const numero = Q.m();
  const sombra = Q.m();
  let x = rnd(cx - largura / 2 + 0.5 * E);
  const y = rnd(yAxila + E);
  for (const digito of digitos) {
    for (const [j, linha] of digito.entries()) {
      for (let i = 0; i < linha.length; i++) {
        if (linha[i] !== "#") continue;
        numero.set(x + i, y + j);
        sombra.set(x + i + 1, y + j + 1);
      }
    }
    x += digito[0].length + 1;
  }
  // The shadow is the number moved one pixel right and down, less the number itself, so no digit
  // pixel is darkened.
  escurece(Q, sombra.tira(numero), 2, so);
  carimba(Q, numero, M.roupa2, (tom) => clamp(tom, 1, 3), so);
}

/** The dyno shop's sign on its people's shirts: a slanted block in four bars over a white line. */
export function logoPistarra(Q: Quadro, K: Esqueleto, M: Materiais, so: readonly number[]): void {
  const { E, cx, busto, yOmbro, yAxila } = K;
  const w = Math.max(9, rnd(8.6 * E));
  const h = Math.max(3, rnd(2.6 * E));
  const x0 = rnd(cx + (busto ? 2.2 : 1.6) * E);
  const y0 = rnd(busto ? yOmbro + 3.2 * E : yAxila - 1.6 * E);
  const bloco = Q.m();
  // Upper rows are pushed further right, which makes the slant: with h = 3 the shifts before
  // rounding are 1.2, 0.6 and 0.
  for (let j = 0; j < h; j++) bloco.ret(x0 + rnd(0.6 * (h - 1 - j)), y0 + j, j ? w : w - 1, 1);
  carimba(Q, bloco, M.logo, (_tom, _x, y) => (y === y0 ? 1 : y === y0 + h - 1 ? 3 : 2), so);
  const fendas = Q.m();
  // The slits start one row down, so the top edge stays unbroken across the four bars.
  for (const f of [0.22, 0.45, 0.68]) fendas.ret(x0 + rnd(w * f) + 1, y0 + 1, 1, h - 1);
  tomFixo(Q, fendas.corta(bloco), 4, so);
  carimba(Q, Q.m().ret(x0 + 1, y0 + h + 1, w - 2, 1), M.branco, 2, so);
}
