import type { Contexto } from "../platform";
import { pxDisco } from "../shell";
import { caixaHD, poligono, pxR, pxRets, sprHD } from "./art";

const W = 64;
const H = 80;

/** The red tool chest that stands in the workshops, at x on their back wall's foot. */
export function gaveteiroOficina(g: Contexto, x: number): void {
  g.drawImage(sprHD("gaveteiro", W, H, pinta), x - 4, 126, W, H);
}

function pinta(g: Contexto): void {
  // What stands on the chest reaches over its edge.
  g.translate(0, 8);
  pxR(g, 4, 66, 58, 4, "rgba(0,0,0,.45)");
  caixaHD(g, 2, 16, 56, 50, "#9e2a22");
  pxR(g, 3, 17, 2, 48, "#c8443a");
  pxR(g, 54, 17, 3, 48, "#7a1c16");
  for (let i = 0; i < 6; i++) {
    const y = 19 + 7.6 * i;
    caixaHD(g, 5, y, 48, 6.6, "#b8302a");
    pxR(g, 20, y + 2.5, 18, 1.5, "#d8dce4");
    pxR(g, 20, y + 2.5, 18, 0.5, "#ffffff");
  }
  caixaHD(g, 4, 2, 52, 14, "#b8302a");
  pxR(g, 5, 3, 50, 1, "#e85a4a");
  caixaHD(g, 22, 0, 16, 3, "#8a8e98");
  pxRets(g, [
    [57, 22, 2, 30, "#8a8e98"],
    [55, 24, 3, 1.5, "#5a5f6c"],
    [55, 48, 3, 1.5, "#5a5f6c"],
  ]);
  for (const x of [6, 50]) {
    pxR(g, x, 65, 6, 2, "#2a2a30");
    pxDisco(g, x + 3, 68.5, 2, "#0c0c12");
  }
  emCima(g);
}

/** A can, a folded rag and a wrench. */
function emCima(g: Contexto): void {
  caixaHD(g, 8, -7, 7, 9, "#e0b02a");
  pxR(g, 8.5, -4, 6, 3, "#2a2a30");
  pxR(g, 8, -7.5, 7, 1.5, "#f2ead8");
  poligono(g, "#d8d0b8", [
    [25, 2],
    [26, -1.5],
    [31, -2.4],
    [37, -1.5],
    [39, 2],
  ]);
  pxR(g, 27, 0, 10, 0.5, "#b0a88e");
  pxRets(g, [
    [42, 0, 11, 1.5, "#a9a9a9"],
    [42, 0, 11, 0.5, "#d8d8d8"],
    [51, -1, 3, 3.5, "#a9a9a9"],
    [53, 0, 1, 1.5, "#5a5a5a"],
  ]);
}
