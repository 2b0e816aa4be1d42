import { ganchos, MAN } from "../../core";
import { enderecoDaFigura } from "./art-pack";

/** Every picture asked for so far, by path; kept for the life of the page. */
export const IMG = new Map<string, HTMLImageElement>();

/** The picture of a path; the first request starts its load. */
export function img(caminho: string): HTMLImageElement {
  let i = IMG.get(caminho);
  if (!i) {
    i = new Image();
    i.src = enderecoDaFigura(caminho);
    IMG.set(caminho, i);
  }
  return i;
}

export const ready = (i: HTMLImageElement | null | undefined): i is HTMLImageElement =>
  !!i && i.complete && i.naturalWidth > 0;

/** Only the cast has picture files: any other id shows the stock driver, so no path is made from outside text. */
const arquivoDe = (id: string): string => "assets/v2/chars/" + (MAN?.chars.some((c) => c.id === id) ? id : "jogador");

/** Address of a character's full-body picture; "voce" is the player. */
export const charImg = (id: string): string => ganchos.charImgGerada?.(id) ?? arquivoDe(id) + ".png";

/** Address of a character's portrait. */
export const charRet = (id: string): string => ganchos.charRetGerada?.(id) ?? arquivoDe(id) + "_retrato.png";
