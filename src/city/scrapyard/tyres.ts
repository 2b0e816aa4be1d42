/*
 * Draws two views of a tyre, used by the piles and the heap. Both paint from the dark outline
 * inwards, and their fixed sizes matter to callers that stack them or set them on the ground.
 */
import type { Contexto } from "../../platform";
import { pxDisco, pxLinha } from "../../shell";
import { pxR, tomCor } from "../art";
import type { Cor } from "./light";

/** A tyre that lies flat, seen from its side. */
export function pneuDeitado(g: Contexto, x: number, y: number, w: number, C: Cor): void {
  pxR(g, x, y, w, 7, "#0a0a0e");
  pxR(g, x + 1, y + 1, w - 2, 5, C("#2a2a30"));
  pxR(g, x + 1, y + 1, w - 2, 1, C("#44444c"));
  for (let i = x + 3; i < x + w - 2; i += 3) pxR(g, i, y + 2, 1, 3, C("#18181e"));
  for (const borda of [x, x + w - 1]) pxR(g, borda, y + 1, 1, 5, C("#1a1a20"));
}

/** A wheel that stands on its tread. */
export function rodaEmPe(g: Contexto, cx: number, cy: number, r: number, C: Cor, aro?: string): void {
  // The outline adds a pixel, so a wheel touches the ground when `cy` + `r` + 1 is 200, as with
  // 188 and 11.
  pxDisco(g, cx, cy, r + 1, "#0a0a0e");
  pxDisco(g, cx, cy, r, C("#26262c"));
  for (let a = 0; a < 6.28; a += 0.4)
    pxR(g, Math.round(cx + (r - 1) * Math.cos(a)), Math.round(cy + (r - 1) * Math.sin(a)), 1, 1, C("#3a3a42"));
  const disco = Math.round(0.58 * r);
  pxDisco(g, cx, cy, disco, C(aro ?? "#8a909a"));
  // A given `aro` is darkened before it is lit; without one, two fixed greys are used.
  pxDisco(g, cx, cy, disco - 1, C(aro ? tomCor(aro, 0.8) : "#6a707a"));
  // Steps of 1.256 radians, about 72 degrees, spread five spokes round the hub.
  for (let k = 0; k < 5; k++) {
    const a = 0.3 + 1.256 * k;
    pxLinha(g, cx, cy, cx + 0.5 * r * Math.cos(a), cy + 0.5 * r * Math.sin(a), C(aro ?? "#a8aeb8"));
  }
  pxDisco(g, cx, cy, 1, C("#2a2a30"));
  pxR(g, cx - Math.round(0.4 * r), cy - Math.round(0.45 * r), 2, 1, C("#c8ccd4"));
}
