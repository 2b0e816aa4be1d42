import { type Contexto, canvasDe, emBranco, liberaCanvas, type Tela, tabelaDeArte } from "../../platform";

/** A part painted once, and where its corner goes in the car's art. */
export interface SpriteDePeca {
  canvas: Tela;
  x0: number;
  y0: number;
}

/** So many at most: the one drawn longest ago goes first. */
const MAX_PECAS = 24;

const CACHE_PECA = tabelaDeArte<SpriteDePeca>("peças da carroceria");

/** The sprite under a key; the painter draws in art coordinates, and what leaves the region is cut. */
export function spriteDaPeca(
  chave: string,
  [x, y, w, h]: readonly [x: number, y: number, w: number, h: number],
  pinta: (g: Contexto) => void,
): SpriteDePeca {
  const pronta = CACHE_PECA.get(chave);
  if (pronta) {
    CACHE_PECA.delete(chave);
    CACHE_PECA.set(chave, pronta);
    return pronta;
  }
  const [canvas, g] = canvasDe(Math.max(1, Math.ceil(w)), Math.max(1, Math.ceil(h)));
  const peca = { canvas, x0: Math.round(x), y0: Math.round(y) };
  g.translate(-peca.x0, -peca.y0);
  pinta(g);
  if (emBranco(canvas)) return peca;
  CACHE_PECA.set(chave, peca);
  for (const [velha, { canvas: c }] of CACHE_PECA) {
    if (CACHE_PECA.size <= MAX_PECAS) break;
    CACHE_PECA.delete(velha);
    liberaCanvas(c);
  }
  return peca;
}
