import { type Contexto, lumi } from "../../platform";
import type { Vidros } from "./glass";
import { OPACO } from "../measure/pixels";
import type { Ponto } from "../measure/silhouette";

/**
 * Lays the opaque pixels of a layer behind the glass of a body and marks them. The glass dims them by `1 − forca` and
 * leaves its reflections on them. The box ends before `ate`.
 */
export function porTrasDoVidro(
  g: Contexto,
  camada: Contexto,
  v: Vidros,
  { de: [x0, y0], ate: [x1, y1], forca }: { de: Ponto; ate: Ponto; forca: number },
): Uint8Array {
  const marca = new Uint8Array(v.W * v.H);
  const w = x1 - x0;
  const h = y1 - y0;
  if (w <= 0 || h <= 0) return marca;
  const corpo = g.getImageData(x0, y0, w, h);
  const { data: novo } = camada.getImageData(x0, y0, w, h);
  const { data } = corpo;
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const k = (y + y0) * v.W + x + x0;
      const i = (y * w + x) * 4;
      if (!v.vidro[k] || novo[i + 3] < OPACO) continue;
      const luz = 0.6 + lumi(data[i], data[i + 1], data[i + 2]) / 255;
      for (let n = 0; n < 3; n++) data[i + n] = Math.round(novo[i + n] * forca + data[i + n] * (1 - forca) * luz);
      marca[k] = 1;
    }
  }
  g.putImageData(corpo, x0, y0);
  return marca;
}
