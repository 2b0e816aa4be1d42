import { g0, VH, VW } from "../../shell";

/** Draws the city map on the main context. */
export function desenhaMapa(): void {
  g0.fillStyle = "#2b4f33";
  g0.fillRect(0, 0, VW, VH);
}

/** Drops the painted layer of the map: the next frame paints it again. */
export function invalidaMapa(): void {}
