import { CEL_MEM, type Contexto, cacheCanvas, K, type Tela } from "../../core";
import { fazComSprites, sprCen } from "../../venues";

/** Backgrounds of the hub's places. At the widest screen one of them takes 1.7 megapixels. */
export const HUB_CV = cacheCanvas("hub", CEL_MEM ? 7 : 12, 2);

/** The background of a place in one variant: the key names everything that the picture depends on. */
export function cacheHub(nome: string, chave: string, pinta: () => Tela): Tela {
  const k = nome + "|" + chave;
  const pronta = HUB_CV.pega(k);
  if (pronta) return pronta;
  const { v, inteiro } = fazComSprites(pinta);
  return HUB_CV.guarda(k, v, inteiro);
}

/** A sprite with half-pixel detail, painted in scene pixels; it is drawn back at w × h. */
export const sprHD = (chave: string, w: number, h: number, pinta: (g: Contexto, c: Tela) => void): Tela =>
  sprCen(chave, w * K, h * K, (g, c) => {
    g.scale(K, K);
    pinta(g, c);
  });
