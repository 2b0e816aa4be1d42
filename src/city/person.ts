import { type Contexto, ganchos, K } from "../core";
import { charImg, img, ready } from "../shell";
import { ESC_PESSOA } from "./hub/place-frame";

const SOMBRA = "rgba(0,0,0,.4)";

/** The picture, and how large it is drawn. A mood without a picture shows the usual one. */
function fotoDe(id: string, escala: number): [foto: HTMLImageElement, escala: number] {
  const noTamanho = escala === ESC_PESSOA ? ganchos.charImgNoLugar?.(id) : null;
  return noTamanho ? [img(noTamanho), 1] : [img(ganchos.charImgGerada?.(id) ?? charImg(id.split(":")[0])), escala];
}

/** Draws a character with the middle of its feet at (x, baseY); nothing while its picture loads. */
export function drawChar(g: Contexto, id: string, x: number, baseY: number, escala = 2): void {
  const [foto, aumento] = fotoDe(id, escala);
  if (!ready(foto)) return;
  g.fillStyle = SOMBRA;
  g.fillRect(Math.round(x - 14 * escala), baseY - 2, 28 * escala, 4);
  const w = (foto.naturalWidth / K) * aumento;
  const h = (foto.naturalHeight / K) * aumento;
  g.drawImage(foto, Math.round(x - w / 2), baseY - h, w, h);
}
