import { type Contexto, hexRgb, K, type Tela } from "../../platform";
import { BAYER4, sprBrilho, sprCen } from "../../shell";
import type { PaletaDaChama } from "./flame-colours";

const { cos, floor, max, min, round, sqrt } = Math;

/** Adds a light whose middle is at (x, y). */
function acende(g: Contexto, luz: Tela, x: number, y: number, alfa: number): void {
  const [mistura, antes] = [g.globalCompositeOperation, g.globalAlpha];
  g.globalCompositeOperation = "lighter";
  if (alfa < 1) g.globalAlpha = antes * alfa;
  g.drawImage(luz, round(x) - (luz.width - 1) / 2, round(y) - (luz.height - 1) / 2);
  g.globalCompositeOperation = mistura;
  g.globalAlpha = antes;
}

/** The glow around a burning flame of `L` art px. */
export function luzDaBoca(
  g: Contexto,
  x: number,
  y: number,
  L: number,
  cor: string,
  noite: boolean,
  alfa: number,
): void {
  const r = 2 * round(max(5, min(30, 4 + 0.24 * L) * (noite ? 1.6 : 1)) / 2);
  acende(g, sprBrilho(cor, r, noite ? 0.6 : 0.45), x, y, alfa);
}

/** Alpha of one step of the light. */
const DEGRAU = 0.03;

/** A flat pool of light on the road. */
export const sprLuzChao = (cor: string, rx: number, ry: number, forca: number): Tela => {
  const [w, h] = [2 * rx + 1, 2 * ry + 1];
  return sprCen(`lzc${cor}${rx}|${ry}|${forca}`, w, h, (g) => {
    const imagem = g.createImageData(w, h);
    const rgb = hexRgb(cor);
    for (let y = 0, i = 0; y < h; y++) {
      for (let x = 0; x < w; x++, i += 4) {
        const dd = sqrt(((x - rx) / (rx + 0.5)) ** 2 + ((y - ry) / (ry + 0.5)) ** 2);
        if (dd >= 1) continue;
        const a = forca * (1 - dd) ** 1.8;
        const q = floor(a / DEGRAU + BAYER4[(y & 3) * 4 + (x & 3)] / 16) * DEGRAU;
        if (q <= 0) continue;
        imagem.data.set(rgb, i);
        imagem.data[i + 3] = min(255, round(255 * q));
      }
    }
    g.putImageData(imagem, 0, 0);
  });
};

/** Further away from the ground no light falls on it. */
const ALCANCE = 70;

/** What a flame of `L` art px lights up: its mouth, and the road at row `solo` below. */
export function chamaLuz(
  g: Contexto,
  x: number,
  y: number,
  ang: number,
  L: number,
  { brilho }: PaletaDaChama,
  noite: boolean,
  alfa: number,
  solo: number | null,
  baixo: boolean,
): void {
  const l = L / K;
  const r = 2 * round(max(6, min(18, 5 + 0.22 * l) * (noite ? 1.5 : 1)) / 2);
  acende(g, sprBrilho(brilho, r, noite ? 0.5 : 0.26), x, y, alfa);
  if (solo === null) return;
  const dist = solo - y;
  const perto = max(0, 1 - dist / ALCANCE);
  if (perto <= 0.05) return;
  const rx = 4 * round(max(8, min(44, l * (baixo ? 0.75 : 0.55)) * (noite ? 1.3 : 1)) / 4);
  const ry = max(2, round(0.16 * rx));
  const forca = round(20 * (noite ? 0.62 : 0.3) * (0.45 + 0.55 * perto)) / 20;
  const longe = baixo ? cos(ang) * dist - 0.12 * l : cos(ang) * 0.5 * l;
  acende(g, sprLuzChao(brilho, rx, ry, forca), x + longe, solo, alfa);
}
