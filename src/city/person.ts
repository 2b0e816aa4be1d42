import type { Contexto } from "../core";
import { charImg, img, ready } from "../shell";

const SOMBRA = "rgba(0,0,0,.4)";

/** Draws a character with the middle of its feet at (x, baseY); nothing while its picture loads. */
export function drawChar(g: Contexto, id: string, x: number, baseY: number, escala = 2): void {
  const foto = img(charImg(id));
  if (!ready(foto)) return;
  g.fillStyle = SOMBRA;
  g.fillRect(Math.round(x - 14 * escala), baseY - 2, 28 * escala, 4);
  const w = (foto.naturalWidth / 2) * escala;
  const h = (foto.naturalHeight / 2) * escala;
  g.drawImage(foto, Math.round(x - w / 2), baseY - h, w, h);
}
