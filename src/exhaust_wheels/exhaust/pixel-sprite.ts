import { canvasDe, type Tela } from "../../platform";
import type { Rgb } from "./pipe-colours";

/** A small picture and the art pixel of the body where its corner goes. */
export interface SpriteNoCorpo {
  c: Tela;
  x0: number;
  y0: number;
}

/** The light comes from the upper left. */
const LUZ = [-0.55, -0.83] as const;

/** How much a surface that leans that way faces the light, −1..1. */
export const luzDe = (dx: number, dy: number): number => (dx * LUZ[0] + dy * LUZ[1]) / Math.max(1, Math.hypot(dx, dy));

/** Paints a box of the body's art pixel by pixel; `cor` gets each pixel's centre, null leaves it clear. */
export function pintaPixels(
  [x0, y0, x1, y1]: readonly [number, number, number, number],
  cor: (x: number, y: number) => Rgb | null,
): SpriteNoCorpo {
  const [w, h] = [x1 - x0, y1 - y0];
  const [c, g] = canvasDe(w, h);
  const imagem = g.createImageData(w, h);
  for (let y = 0, i = 0; y < h; y++) {
    for (let x = 0; x < w; x++, i += 4) {
      const rgb = cor(x0 + x + 0.5, y0 + y + 0.5);
      if (!rgb) continue;
      imagem.data.set(rgb, i);
      imagem.data[i + 3] = 255;
    }
  }
  g.putImageData(imagem, 0, 0);
  return { c, x0, y0 };
}
