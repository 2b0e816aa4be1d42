/*
 * Draws a dragster's rear wing in art pixels, placed from the car's visual anchors. asaDragster
 * finds the corner of the end plate and paints from back to front: one strut, two wing sections,
 * the plate, the other strut, then the feet. That order decides what covers what, so the second
 * strut crosses the plate while the first is partly hidden by it.
 */
import type { Contexto } from "../../platform";
import { pxLinha } from "../../shell";
import { dadosVisuais } from "../anchors";
import { clareia, escurece, pxA } from "../drawing/primitives";
import { CONTORNO_ASA, perfilAsa } from "../bolt-ons/wing-section";

/** End plate, art pixels. */
const PLACA = { w: 52, h: 36 };

function montante(g: Contexto, de: number[], ate: number[], cor: string, luz: string): void {
  const [x0, y0] = de;
  const [x1, y1] = ate;
  pxLinha(g, x0, y0, x1, y1, CONTORNO_ASA, 7);
  pxLinha(g, x0, y0, x1, y1, cor, 5);
  pxLinha(g, x0 - 2, y0, x1 - 2, y1, luz);
}

function placa(g: Contexto, qx: number, qy: number, cor: string): void {
  const { w, h } = PLACA;
  pxA(g, qx - 1, qy - 1, w + 2, h + 2, CONTORNO_ASA);
  pxA(g, qx, qy, w, h, "#16151c");
  pxA(g, qx, qy, w, 1, "#3a3c44");
  pxA(g, qx, qy, 1, h, "#2a2c34");
  pxA(g, qx, qy + h - 1, w, 1, "#0b0a10");

  pxA(g, qx + 4, qy + 6, w - 8, 6, cor);
  pxA(g, qx + 4, qy + 6, w - 8, 1, clareia(cor, 0.45));
  pxA(g, qx + 4, qy + 11, w - 8, 1, escurece(cor, 0.6));
  pxA(g, qx + 4, qy + 14, w - 8, 2, "#e0b02a");
  // Each stripe starts 7 pixels further right and is 7 shorter (34, 27, 20), so all three end at
  // qx + 41.
  for (let k = 0; k < 3; k++) pxA(g, qx + 7 + 7 * k, qy + 21 + 3 * k, w - 18 - 7 * k, 2, "#c8201a");
  for (const x of [qx + 2, qx + w - 4]) {
    for (const y of [qy + 2, qy + h - 4]) {
      pxA(g, x, y, 2, 2, "#9aa0aa");
      pxA(g, x, y, 1, 1, "#e4e8ee");
    }
  }
}

/** The tall wing on two struts that lean back from the boot lid. */
export function asaDragster(g: Contexto, id: string, cor: string): void {
  const dados = dadosVisuais(id);
  if (!dados) return;
  const [tx, ty] = dados.tampa;
  const [px, , pr] = dados.para;
  const { w, h } = PLACA;
  // The plate goes 36 pixels left of whichever is further left, the wheel arch's edge or the lid.
  // With px 100, pr 40 and tx 70 that is min(60, 66) - 36 = 24.
  const qx = Math.min(px - pr, tx - 4) - 36;
  const qy = Math.min(ty - 74, dados.teto[1] - 2);
  // A round tail rises under the struts.
  const lata = (x: number): number => Math.min(ty, dados.top[Math.min(dados.W - 1, x)]);
  montante(g, [tx + 34, lata(tx + 34) - 1], [qx + w - 8, qy + h - 10], "#2a2c34", "#4a4e58");
  perfilAsa(g, qx - 8, qy + 10, w + 18, 10, 7, "#1d1f26", "#5d6270");
  perfilAsa(g, qx - 3, qy + 23, w + 10, 6, 5, "#1d1f26", "#5d6270");
  placa(g, qx, qy, cor);
  montante(g, [tx + 12, lata(tx + 12) - 1], [qx + 18, qy + h - 6], "#7a808c", "#d6dbe4");
  // The feet are 8 wide, so x + 4 is their middle: tx + 12 and tx + 34, where the struts land.
  for (const x of [tx + 8, tx + 30]) {
    const y = lata(x + 4);
    pxA(g, x - 1, y - 4, 10, 5, CONTORNO_ASA);
    pxA(g, x, y - 3, 8, 3, "#5d636e");
    pxA(g, x, y - 3, 8, 1, "#a4abb6");
  }
}
