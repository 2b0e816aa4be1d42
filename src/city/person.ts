import { type Contexto, K } from "../platform";
import { ganchos } from "../core";
import { charImg, ESC_PESSOA, g0, img, ready } from "../shell";
import { type Lampada, naLuz } from "./person-light";

const SOMBRA = "rgba(0,0,0,.4)";
/** Rows of the flat round shadow: inset, y from the ground line, height. */
const LINHAS_DA_SOMBRA = [
  [5, -2, 1],
  [1, -1, 2],
  [5, 1, 1],
] as const;
/** Empty rows below the feet, as a share of the picture's height. */
const SOB_OS_PES = 0.0275;

/** The picture, and how large it is drawn. A mood without a picture shows the usual one. */
function fotoDe(id: string, escala: number): [foto: HTMLImageElement, escala: number] {
  const noTamanho = escala === ESC_PESSOA ? ganchos.charImgNoLugar?.(id) : null;
  return noTamanho ? [img(noTamanho), 1] : [img(ganchos.charImgGerada?.(id) ?? charImg(id.split(":")[0])), escala];
}

/** Somebody as large as people are in the city is there without a wait; who isn't is painted between the frames. */
export const pessoaPintada = (id: string, escala = ESC_PESSOA): boolean =>
  ganchos.pessoaPintada?.(id, escala === ESC_PESSOA ? "lugar" : "corpo") ?? true;

/** Begins to paint those who will be wanted soon. */
export function adiantaPessoas(ids: readonly string[]): void {
  for (const id of ids) pessoaPintada(id);
}

/** A character, the middle of its feet at (x, baseY), at night in a lamp's light; nothing while its picture is made. */
export function drawChar(
  g: Contexto,
  id: string,
  x: number,
  baseY: number,
  escala = 2,
  luz: Lampada | null = null,
): void {
  if (g === g0 && !pessoaPintada(id, escala)) return;
  const [foto, aumento] = fotoDe(id, escala);
  if (!ready(foto)) return;
  g.fillStyle = SOMBRA;
  for (const [recuo, y, h] of LINHAS_DA_SOMBRA) {
    const meia = Math.round((14 - recuo) * escala);
    g.fillRect(Math.round(x) - meia, baseY + y, 2 * meia, h);
  }
  const w = (foto.naturalWidth / K) * aumento;
  const h = (foto.naturalHeight / K) * aumento;
  g.drawImage(luz ? naLuz(foto, luz) : foto, Math.round(x - w / 2), baseY - h + Math.round(SOB_OS_PES * h), w, h);
}
