import { arteLateral, geomFibra, mascaraLateral, OPACO, pixelsDe, tingir } from "../../art";
import type { ArteDoCarro } from "../../catalogue";
import { fazComTelas, liberaCanvas } from "../../platform";
import { modeloDe } from "../../core";
import { img, ready } from "../../shell";

/** Outline and sheet metal of a body, art pixels. */
export interface Silhueta {
  W: number;
  H: number;
  /** First and last opaque row per column, −1 for an empty one. */
  cima: Int16Array;
  baixo: Int16Array;
  /** Painted sheet metal. */
  pintado(x: number, y: number): boolean;
  /** First and last column with anything in it. */
  xIni: number;
  xFim: number;
  /** Column of the front door's edge, and the bonnet's row at a column. */
  xPorta: number;
  capo(x: number): number;
}

const GEOM_LAT = new Map<string, Silhueta>();

function mede(modelo: string, meta: ArteDoCarro): Silhueta | null {
  const fibra = geomFibra(modelo);
  const arte = img(arteLateral(modelo));
  const mascara = img(mascaraLateral(modelo));
  if (!fibra || !ready(arte) || !ready(mascara)) return null;
  const [c, , m] = tingir(arte, mascara, meta.base, "#ffffff");
  const { w: W, h: H, data } = pixelsDe(c);
  liberaCanvas(c);
  const cima = new Int16Array(W).fill(-1);
  const baixo = new Int16Array(W).fill(-1);
  const lata = new Uint8Array(W * H);
  for (let y = 0, i = 3; y < H; y++) {
    for (let x = 0; x < W; x++, i += 4) {
      if (data[i] < OPACO) continue;
      if (cima[x] < 0) cima[x] = y;
      baixo[x] = y;
      if (m[i] >= OPACO) lata[y * W + x] = 1;
    }
  }
  const linha = new Map(fibra.capo);
  const inicio = fibra.capo[0];
  return {
    W,
    H,
    cima,
    baixo,
    pintado: (x, y) => x >= 0 && y >= 0 && x < W && y < H && lata[y * W + x] === 1,
    xIni: baixo.findIndex((y) => y >= 0),
    xFim: baixo.findLastIndex((y) => y >= 0),
    xPorta: fibra.xPorta,
    capo: (x) => (inicio ? (x < inicio[0] ? inicio[1] : (linha.get(x) ?? cima[x])) : 0),
  };
}

/** The silhouette of a car's model, measured once; null while its art isn't loaded. */
export function geomLateral(id: string, meta: ArteDoCarro | undefined): Silhueta | null {
  if (!meta) return null;
  const modelo = modeloDe(id);
  const pronta = GEOM_LAT.get(modelo);
  if (pronta) return pronta;
  const { v, inteiro } = fazComTelas(() => mede(modelo, meta));
  if (v && inteiro) GEOM_LAT.set(modelo, v);
  return v;
}
