import type { Tela } from "../../platform/canvas/canvas";

/** RGBA bytes row by row. Tools hand in pictures that never saw a canvas. */
export interface Pixels {
  w: number;
  h: number;
  data: Uint8Array | Uint8ClampedArray;
}

/** A wheel of the art, art pixels. */
export interface RodaPx {
  cx: number;
  cy: number;
  r: number;
}

/** Opaque enough to belong to the car. */
export const OPACO = 128;

export function pixelsDe(c: Tela): Pixels {
  const { width: w, height: h } = c;
  return { w, h, data: c.getContext("2d")!.getImageData(0, 0, w, h).data };
}

/** One byte a pixel: 1 where it is opaque. */
export function opacos({ w, h, data }: Pixels): Uint8Array {
  const cheio = new Uint8Array(w * h);
  for (let i = 0; i < cheio.length; i++) if (data[i * 4 + 3] >= OPACO) cheio[i] = 1;
  return cheio;
}

/** First opaque row of every column; the height for an empty one. */
export function topoDasColunas({ w, h, data }: Pixels): Int16Array {
  const topo = new Int16Array(w).fill(h);
  for (let x = 0; x < w; x++) {
    let y = 0;
    while (y < h && data[(y * w + x) * 4 + 3] < OPACO) y++;
    topo[x] = y;
  }
  return topo;
}
