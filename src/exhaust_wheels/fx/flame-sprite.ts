import { type Contexto, canvasDe, emBranco, K, tabelaDeArte, type Tela, vazioVelho } from "../../core";
import { coresDaChama, type PaletaDaChama } from "./flame-colours";
import { pintaChama } from "./flame-pixels";
import { type ChamaPedida, formaDa, tracaEixo } from "./flame-shape";

/** A painted tongue; its mouth lies at (ox, oy), art pixels. */
export interface SpriteDeChama {
  c: Tela;
  ox: number;
  oy: number;
  w: number;
  h: number;
  area: number;
  /** Full length, and that of its phase. */
  Lq: number;
  L: number;
}

/** Most pictures, and most art pixels of all together. */
export const CHAMA_SPR_MAX = 220;
export const CHAMA_SPR_AREA = 2_400_000;
/** Up to so many, it doesn't matter which was used last. */
const SEM_ORDEM = 60;

/** Painted flames, the one used longest ago first. */
export const CHAMA_SPR = tabelaDeArte<SpriteDeChama>("chamas");

function pinta(p: ChamaPedida, { zonas }: PaletaDaChama): SpriteDeChama {
  const F = formaDa(p);
  tracaEixo(F);
  const { p: pixels, w, h, ox, oy } = pintaChama(F, zonas, coresDaChama(zonas));
  const [c, g] = canvasDe(w, h);
  const imagem = g.createImageData(w, h);
  new Uint32Array(imagem.data.buffer).set(pixels);
  g.putImageData(imagem, 0, 0);
  return { c, ox, oy, w, h, area: w * h, Lq: p.Lq, L: F.L };
}

function poda(): void {
  let area = 0;
  for (const s of CHAMA_SPR.values()) area += s.area;
  for (const [chave, s] of CHAMA_SPR) {
    if (CHAMA_SPR.size <= 1 || (CHAMA_SPR.size <= CHAMA_SPR_MAX && area <= CHAMA_SPR_AREA)) return;
    CHAMA_SPR.delete(chave);
    area -= s.area;
  }
}

/** The picture of a tongue, painted on the first request. */
export function sprChama(p: ChamaPedida, paleta: PaletaDaChama): SpriteDeChama {
  const { forma, fase, variante, Lq, w2, ang, gord, marcas, teto } = p;
  const chave = `${forma}|${fase}|${variante}|${Lq}|${w2}|${ang}|${paleta.zonas.k}|${gord}|${marcas}|${teto}`;
  const pronta = CHAMA_SPR.get(chave);
  if (pronta && !vazioVelho(pronta.c)) {
    if (CHAMA_SPR.size > SEM_ORDEM) {
      CHAMA_SPR.delete(chave);
      CHAMA_SPR.set(chave, pronta);
    }
    return pronta;
  }
  const nova = pinta(p, paleta);
  CHAMA_SPR.delete(chave);
  CHAMA_SPR.set(chave, nova);
  poda();
  return nova;
}

/** Draws a flame with its mouth at an art pixel of the scene. */
export function chamaPoe(g: Contexto, { c, ox, oy, w, h }: SpriteDeChama, x: number, y: number): void {
  if (!emBranco(c)) g.drawImage(c, (x - ox) / K, (y - oy) / K, w / K, h / K);
}
