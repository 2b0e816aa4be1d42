import { clamp } from "../../core";
import { hexRgb, type Tela } from "../../platform";
import { BAYER4 } from "./chance";
import { sprCen } from "./sprites";

/** Alpha of one step of a glow: few enough to read as pixel art. */
const DEGRAU = 0.03;

/** Soft round glow with its centre at (r, r), for additive blending. */
export function sprBrilho(cor: string, r: number, forca = 0.45): Tela {
  const lado = 2 * r + 1;
  return sprCen(`brilho|${cor}|${r}|${forca}`, lado, lado, (g) => {
    const pontos = g.createImageData(lado, lado);
    const [R, G, B] = hexRgb(cor);
    for (let y = 0; y < lado; y++) {
      for (let x = 0; x < lado; x++) {
        const d = Math.sqrt((x - r) ** 2 + (y - r) ** 2) / (r + 0.5);
        if (d >= 1) continue;
        const a = forca * (1 - d) ** 2.3;
        const q = Math.floor(a / DEGRAU + BAYER4[(y & 3) * 4 + (x & 3)] / 16) * DEGRAU;
        if (q <= 0) continue;
        pontos.data.set([R, G, B, clamp(Math.round(q * 255), 0, 255)], (y * lado + x) * 4);
      }
    }
    g.putImageData(pontos, 0, 0);
  });
}
