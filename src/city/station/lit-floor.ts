import { canvasDe, type Contexto, liberaCanvas } from "../../platform";
import { clamp } from "../../core";
import { BAYER4 } from "../../shell";
import { abgr } from "../art";

/** A surface lit by `luz`, 0 to 1: its colours, dark to light, go over into each other by ordered dots. */
export function pisoIluminado(
  g: Contexto,
  x0: number,
  x1: number,
  y0: number,
  y1: number,
  cores: readonly string[],
  luz: (x: number, y: number) => number,
): void {
  const n = cores.length - 1;
  const tons = Uint32Array.from(cores, abgr);
  const [w, h] = [x1 - x0, y1 - y0];
  // Nearly every pixel differs from its neighbour: filled one by one they would take ten times as long.
  const [c, p] = canvasDe(w, h);
  const imagem = p.createImageData(w, h);
  const pontos = new Uint32Array(imagem.data.buffer);
  for (let y = y0, i = 0; y < y1; y++) {
    for (let x = x0; x < x1; x++) {
      const q = Math.floor(luz(x, y) * n + BAYER4[(y & 3) * 4 + (x & 3)] / 16);
      pontos[i++] = tons[clamp(q, 0, n)];
    }
  }
  p.putImageData(imagem, 0, 0);
  g.drawImage(c, x0, y0);
  liberaCanvas(c);
}
