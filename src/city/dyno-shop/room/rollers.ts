import type { Contexto } from "../../../platform";
import { pxDisco, pxLinha, pxText } from "../../../shell";
import { poligono, pxR, sprHD } from "../../art";

/** The rollers turn against the wheel, and faster. */
const CONTRA_A_RODA = -1.4;

/** Half of the deck's width, and the heights of the two sprites. */
const MEIA = 64;
const CHAPA = 22;
const FRENTE = 14;

/** The pit in the floor and the deck around it. */
function poco(g: Contexto): void {
  g.translate(MEIA, -257);
  pxR(g, -36, 260, 72, 18, "#08080c");
  pxR(g, -62, 257.5, 124, 3.5, "#4a505c");
  pxR(g, -62, 257.5, 124, 0.5, "#7a808c");
  for (let k = -60; k <= 57; k += 3) {
    if (Math.abs(k) <= 38) continue;
    pxR(g, k, 258.5, 1.5, 0.5, "#626874");
    pxR(g, k + 1.5, 259.5, 1.5, 0.5, "#626874");
  }
  for (const de of [-38, 22])
    for (let i = 0; i < 8; i++) pxR(g, de + 2 * i, 257.5, 2, 2, i % 2 ? "#14131c" : "#e0b02a");
}

/** The panel before the rollers, with the shop's name. */
function painel(g: Contexto): void {
  g.translate(MEIA, -275);
  pxR(g, -63, 275.5, 126, 12, "#0c0c10");
  pxR(g, -62, 276, 124, 11, "#1e2026");
  pxR(g, -62, 276, 124, 0.5, "#3a3e48");
  for (const [de, s] of [
    [-53, -1],
    [22, 1],
  ]) {
    for (let k = 0; k < 5; k++) {
      const x = de + 7 * k;
      poligono(g, "#e2661f", [
        [x, 278],
        [x + 3.5 * s, 281.5],
        [x, 285],
        [x + 2 * s, 285],
        [x + 5.5 * s, 281.5],
        [x + 2 * s, 278],
      ]);
    }
  }
  pxText(g, "PISTARRA", 0.5, 279.5, "#f2f0e8", 1, "center");
}

function rolo(g: Contexto, cx: number, a: number): void {
  const cy = 270;
  pxDisco(g, cx, cy, 9, "#3a3f4c");
  pxDisco(g, cx, cy, 8, "#8d95a6");
  pxDisco(g, cx, cy - 1, 6, "#a8b0c0");
  for (let k = 0; k < 8; k++) {
    const y = Math.round(cy + 7 * Math.sin(a + 0.785 * k));
    // The deck covers the upper ones.
    if (y >= 262) pxR(g, Math.round(cx + 7 * Math.cos(a + 0.785 * k)), y, 1, 1, "#5a6070");
  }
  pxLinha(g, cx, cy, cx + 5 * Math.cos(a), cy + 5 * Math.sin(a), "#3a3f4c", 2);
  pxDisco(g, cx, cy, 1, "#e2661f");
}

/** The pair of rollers under a driven wheel, whose angle is `giro`. */
export function rolosDoDino(g: Contexto, wx: number, giro: number): void {
  const x = Math.round(wx);
  g.drawImage(sprHD("rolos do dino", 2 * MEIA, CHAPA, poco), x - MEIA, 257, 2 * MEIA, CHAPA);
  for (const dx of [-12, 12]) rolo(g, x + dx, CONTRA_A_RODA * giro);
  g.drawImage(sprHD("frente dos rolos", 2 * MEIA, FRENTE, painel), x - MEIA, 275, 2 * MEIA, FRENTE);
}
