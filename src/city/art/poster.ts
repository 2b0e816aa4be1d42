/*
 * Paints a car poster in layers, back to front, so each later shape covers the earlier ones;
 * widths mostly scale with the box, while lettering, tape and the car's heights keep fixed pixel
 * sizes.
 */
import type { Contexto } from "../../platform";
import { pxDisco, pxText } from "../../shell";
import { tomCor } from "./colours";
import { poligono } from "./crisp";
import { pxR } from "./shapes";
import { ruido } from "./textures";

/** Paper poster of a car, taped to a wall. */
export function poster(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  cor: string,
  titulo: string,
  sub: string | null | undefined,
  R: () => number,
): void {
  const cx = x + w / 2;
  const cy = y + 0.62 * h;
  // Shifted by 1.5 and painted before the paper, so only a strip at the right and bottom stays
  // visible.
  pxR(g, x + 1.5, y + 1.5, w, h, "#00000055");
  pxR(g, x, y, w, h, "#d9cdb0");
  ruido(g, x, y, w, h, ["#cfc2a4", "#e3d8bc", "#c7b998"], 0.9, R);
  pxR(g, x + 1, y + 2, w - 2, 0.34 * h, cor);
  // Darkens the band's last half pixel: with h = 50 the band ends at y + 19 and this starts at y +
  // 18.5.
  pxR(g, x + 1, y + 2 + 0.34 * h - 0.5, w - 2, 0.5, tomCor(cor, 0.7));
  poligono(g, "#1d1b19", [
    [cx - 0.36 * w, cy + 3],
    [cx - 0.3 * w, cy - 2],
    [cx - 0.1 * w, cy - 4],
    [cx + 0.05 * w, cy - 9],
    [cx + 0.2 * w, cy - 9],
    [cx + 0.34 * w, cy - 6],
    [cx + 0.38 * w, cy - 2],
    [cx + 0.36 * w, cy + 3],
  ]);
  pxDisco(g, cx - 0.24 * w, cy + 3, 3, "#1d1b19");
  pxDisco(g, cx + 0.24 * w, cy + 1, 2.5, "#1d1b19");
  pxR(g, cx - 0.45 * w, cy + 6, 0.9 * w, 0.5, "#9a8f78");
  pxText(g, titulo, cx, y + 4, "#f2ead8", 1, "center");
  if (sub) pxText(g, sub, cx, y + h - 10, "#3a332a", 1, "center");
  poligono(g, "#2a1e1a", [
    [x + w, y + h],
    [x + w - 6, y + h],
    [x + w, y + h - 5],
  ]);
  // Both tapes stick out 1.5 px past the paper's sides.
  pxR(g, x - 1.5, y - 1, 6, 2.5, "#e8dfa8cc");
  pxR(g, x + w - 4.5, y - 1, 6, 2.5, "#e8dfa8cc");
}
