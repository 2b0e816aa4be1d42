import { canvasDe, type Tela } from "../../platform";

/** A new canvas with these pixels. */
export function telaDePixels(cor: Uint8ClampedArray<ArrayBuffer>, W: number, H: number): Tela {
  const [c, g] = canvasDe(W, H);
  const pixels = g.createImageData(W, H);
  pixels.data.set(cor);
  g.putImageData(pixels, 0, 0);
  return c;
}

/** Gives the memory of a canvas back at once. */
export function soltaCanvas3(c: Tela | null | undefined): void {
  if (c?.width) c.width = c.height = 0;
}
