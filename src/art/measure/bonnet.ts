import { K, lumi } from "../../platform/canvas/canvas";
import { clamp } from "../../core/numbers";
import { OPACO, type Pixels, type RodaPx, topoDasColunas } from "./pixels";
import type { Ponto } from "./silhouette";

/** Where the bonnet and the front door of a body are, art pixels. */
export interface GeomFibra {
  /** The bonnet line, from its rear end forwards: [column, first row]. */
  capo: Ponto[];
  /** Where it begins. */
  xCapo: number;
  /** Top of the front wheel. */
  yArco: number;
  /** Column of the door's front edge, and that of every row. */
  xPorta: number;
  porta: Int16Array;
  /** The edge was seen; else it is a guess behind the bonnet. */
  achou: boolean;
}

/** Share of the rows that a door's edge must show in. */
const MIN_LINHAS = 0.3;

/** First column of the bonnet, or null when the outline doesn't flatten behind the windscreen. */
export function inicioDoCapo(topo: Int16Array, tras: RodaPx, frente: RodaPx): number | null {
  const w = topo.length;
  const xRR = Math.round(tras.cx);
  const xRF = Math.round(frente.cx);
  const yArco = Math.round(frente.cy - frente.r);
  const teto = Math.min(...topo.subarray(xRR, xRF + 1));
  let xTeto = xRF;
  while (xTeto > xRR && topo[xTeto] > teto + 3 * K) xTeto--;
  const passo = 8 * K;
  const limiar = teto + 0.45 * (yArco - teto);
  const fim = Math.min(w - passo, xRF + 2 * frente.r);
  for (let x = xTeto + 4 * K; x < fim; x++) {
    if (topo[x] >= limiar && (topo[x + passo] - topo[x]) / passo <= 0.3) return x;
  }
  return null;
}

/** The bonnet's upper line from a column to where the nose falls away. */
export function linhaDoCapo(topo: Int16Array, xCapo: number): Ponto[] {
  const capo: Ponto[] = [];
  for (let x = xCapo; x < topo.length - 2 * K && (topo[x + 2 * K] - topo[x]) / (2 * K) <= 1.4; x++)
    capo.push([x, topo[x]]);
  return capo;
}

type Teste = (x: number, y: number) => boolean;

/** A dark line down the paint, clear or faint. */
function testesDeFresta({ w, h, data: p }: Pixels, m: Uint8ClampedArray | Uint8Array): { forte: Teste; fraca: Teste } {
  const opaco: Teste = (x, y) => y >= 0 && y < h && p[(y * w + x) * 4 + 3] >= OPACO;
  const metal: Teste = (x, y) => opaco(x, y) && m[(y * w + x) * 4 + 3] >= OPACO;
  const luz = (x: number, y: number): number => {
    const i = (y * w + x) * 4;
    return lumi(p[i], p[i + 1], p[i + 2]);
  };
  const entreMetal: Teste = (x, y) => metal(x - 3, y) && metal(x + 3, y);
  const lados = (x: number, y: number): number => (luz(x - 3, y) + luz(x + 3, y)) / 2;
  const cabe = (x: number): boolean => x > 3 && x < w - 4;
  return {
    forte: (x, y) => (metal(x, y) ? luz(x, y) < 0.72 * lados(x, y) : opaco(x, y) && entreMetal(x, y) && luz(x, y) < 50),
    fraca: (x, y) => cabe(x) && opaco(x, y) && entreMetal(x, y) && luz(x, y) < 0.86 * lados(x, y),
  };
}

interface Coluna {
  x: number;
  n: number;
}

/** The column in a range in which a test passes in most rows. */
function melhorColuna(x0: number, x1: number, y0: number, y1: number, teste: Teste): Coluna {
  const melhor: Coluna = { x: x0, n: 0 };
  for (let x = x0; x <= x1; x++) {
    let n = 0;
    for (let y = y0; y < y1; y++) if (teste(x, y)) n++;
    if (n > melhor.n) Object.assign(melhor, { x, n });
  }
  return melhor;
}

/** Follows the door's edge up and down from the middle row. */
function segueFresta(w: number, h: number, xPorta: number, ym: number, passa: Teste): Int16Array {
  const porta = new Int16Array(h).fill(xPorta);
  const anda = (x: number, y: number): number => {
    for (const d of [0, -1, 1, -2, 2]) {
      const c = x + d;
      if (Math.abs(c - xPorta) <= 6 * K && c > 3 && c < w - 4 && passa(c, y)) return c;
    }
    return x;
  };
  for (let y = ym, x = xPorta; y >= 0; y--) porta[y] = x = anda(x, y);
  for (let y = ym + 1, x = porta[ym]; y < h; y++) porta[y] = x = anda(x, y);
  return porta;
}

/**
 * Finds bonnet and door edge on a painted body. Measure the bare art in white: a wrap draws edges of its own and a
 * dark paint hides the real one.
 */
export function medeLataria(corpo: Pixels, m: Uint8ClampedArray | Uint8Array, tras: RodaPx, frente: RodaPx): GeomFibra {
  const { w, h } = corpo;
  const topo = topoDasColunas(corpo);
  const xCapo = inicioDoCapo(topo, tras, frente) ?? Math.round(frente.cx - 1.2 * frente.r);
  const y0 = clamp(topo[clamp(xCapo, 0, w - 1)] + 3 * K, 0, h);
  const y1 = clamp(Math.round(frente.cy + 0.2 * frente.r), 0, h);
  const { forte, fraca } = testesDeFresta(corpo, m);
  const minimo = MIN_LINHAS * (y1 - y0);
  const de = Math.max(3, xCapo - 14 * K);
  const ate = (x: number): number => Math.min(w - 4, x);

  let fresta = melhorColuna(de, ate(xCapo + 2 * K), y0, y1, forte);
  if (fresta.n < minimo) {
    const perto: Teste = (x, y) => fraca(x - 1, y) || fraca(x, y) || fraca(x + 1, y);
    fresta = melhorColuna(de, ate(xCapo + 8 * K), y0, y1, perto);
  }
  const achou = fresta.n > 0 && y1 > y0 && fresta.n >= minimo;
  const xPorta = achou ? fresta.x : xCapo - 4 * K;
  const ym = clamp(Math.round((y0 + y1) / 2), 0, h - 1);
  return {
    capo: linhaDoCapo(topo, xCapo),
    xCapo,
    yArco: Math.round(frente.cy - frente.r),
    xPorta,
    porta: achou ? segueFresta(w, h, xPorta, ym, (x, y) => forte(x, y) || fraca(x, y)) : new Int16Array(h).fill(xPorta),
    achou,
  };
}
