import { deUmaVez } from "../core";
import {
  type Contexto,
  canvasDe,
  fazComTelas,
  gerArte,
  hexRgb,
  LIDA,
  liberaCanvas,
  lumi,
  type Tela,
} from "../platform";
import { type Curva, curvaDeLuz, faixaPintada, identidade, luzDaTinta, mascaraCrescida, pinta } from "./measure/paint";
import { opacos, type Pixels } from "./measure/pixels";

export type { Acabamento } from "./measure/paint";

type Cor = readonly [r: number, g: number, b: number];

interface Mascara {
  /** Art generation, width and side art that it was measured with. */
  ger: number;
  W: number;
  base: HTMLImageElement;
  /** 1 for every painted pixel: kept for each model that was seen. */
  pintado: Uint8Array;
  curva: Curva;
  faixa: [y0: number, y1: number] | null;
}

const CACHE_MASCARA = new WeakMap<HTMLImageElement, Mascara>();

function pixelsDaImagem(i: HTMLImageElement, w: number, h: number): Pixels {
  const [c, g] = canvasDe(w, h, LIDA);
  g.drawImage(i, 0, 0, w, h);
  const { data } = g.getImageData(0, 0, w, h);
  liberaCanvas(c);
  return { w, h, data };
}

/** The bytes that painting and measuring read: a mask is unpacked while it is in use. */
function bytesDe(pintado: Uint8Array): Uint8ClampedArray {
  const m = new Uint8ClampedArray(pintado.length * 4);
  for (let i = 0; i < pintado.length; i++) if (pintado[i]) m[i * 4 + 3] = 255;
  return m;
}

/** Finds out where the art carries paint, a piece at a time: once per mask. */
export function* mascaraEmPartes(
  arte: HTMLImageElement,
  mascara: HTMLImageElement,
  corBase: Cor,
  W: number,
  H: number,
): Generator<void, Mascara> {
  const ger = gerArte();
  const guardada = CACHE_MASCARA.get(mascara);
  if (guardada && guardada.W === W && guardada.base === arte && guardada.ger === ger) return guardada;
  const daArte = fazComTelas(() => pixelsDaImagem(arte, W, H));
  yield;
  const daMascara = fazComTelas(() => pixelsDaImagem(mascara, W, H));
  yield;
  const m = mascaraCrescida(daArte.v, daMascara.v, corBase);
  yield;
  const medida: Mascara = {
    ger,
    W,
    base: arte,
    pintado: opacos({ w: W, h: H, data: m }),
    curva: curvaDeLuz(luzDaTinta(daArte.v, m, lumi(...corBase))),
    faixa: faixaPintada(m, W, H),
  };
  if (daArte.inteiro && daMascara.inteiro) CACHE_MASCARA.set(mascara, medida);
  else CACHE_MASCARA.delete(mascara);
  return medida;
}

/** Where the art carries paint: RGBA bytes, alpha at least 128. */
export const mascaraEfetiva = (...qual: Parameters<typeof mascaraEmPartes>): Uint8ClampedArray =>
  bytesDe(deUmaVez(mascaraEmPartes(...qual)).pintado);

export const curvaDaMascara = (mascara: HTMLImageElement): Curva => CACHE_MASCARA.get(mascara)?.curva ?? identidade;

export const faixaDaMascara = (mascara: HTMLImageElement): [y0: number, y1: number] | null =>
  CACHE_MASCARA.get(mascara)?.faixa ?? null;

type Tingida = [Tela, Contexto, Uint8ClampedArray];

/** `tingir`, a part at a time. */
export function* tingirEmPartes(
  arte: HTMLImageElement,
  mascara: HTMLImageElement,
  corBase: Cor,
  alvo: string,
  acabamento?: string,
): Generator<void, Tingida> {
  const { naturalWidth: W, naturalHeight: H } = arte;
  const [c, g] = canvasDe(W, H, LIDA);
  g.drawImage(arte, 0, 0);
  const img = g.getImageData(0, 0, W, H);
  yield;
  const m = mascaraEfetiva(arte, mascara, corBase, W, H);
  yield* pinta(img.data, W, m, {
    base: corBase,
    cor: hexRgb(alvo),
    acabamento,
    curva: curvaDaMascara(mascara),
    faixa: faixaDaMascara(mascara),
  });
  yield;
  g.putImageData(img, 0, 0);
  // Nobody writes into it: every car of the model shares the kept record.
  c._pint = CACHE_MASCARA.get(mascara)?.pintado ?? opacos({ w: W, h: H, data: m });
  return [c, g, m];
}

/**
 * The art in another paint. The canvas belongs to the caller; `_pint` on it marks the painted pixels. Glass, lamps,
 * trim and tyres keep their exact bytes: the glass is found by its colours.
 */
export const tingir = (...como: Parameters<typeof tingirEmPartes>): Tingida => deUmaVez(tingirEmPartes(...como));
