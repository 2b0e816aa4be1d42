import type { ArteDoCarro } from "../../catalogue";
import { canvasDe, liberaCanvas, LIDA } from "../../platform";
import { ganchos } from "../../core";
import { img, ready } from "../../shell";
import { arteLateral, mascaraLateral } from "../art-records";
import { mascaraEfetiva } from "../paint";
import { type Bytes, opaco } from "./sprite-paint";

/** Mouldings and seams up to this many pixels high are lettered over, as if the metal went on under them. */
const FRISO = 7;
/** A door handle is as high as a moulding, but shorter than this. Seams are thin. */
const COMPRIDO = 48;
const FINO = 2;

/** Pixels of the thin strips across a painted side, each with the painted pixel above it. */
const FRISOS = new WeakMap<Bytes, Int32Array>();

/** The unpainted part of a column between two painted ones, and how long the strip is that it belongs to. */
interface Vao {
  x: number;
  y0: number;
  y1: number;
  tira: { de: number; ate: number };
}

function vaosDe(m: Bytes, W: number, H: number): Vao[] {
  const vaos: Vao[] = [];
  let antes: Vao[] = [];
  for (let x = 0; x < W; x++) {
    const coluna: Vao[] = [];
    let ultimo = -1;
    for (let y = 0; y < H; y++) {
      if (!opaco(m, (y * W + x) * 4)) continue;
      if (ultimo >= 0 && y - ultimo > 1 && y - ultimo - 1 <= FRISO) {
        const [y0, y1] = [ultimo + 1, y];
        const tira = antes.find((v) => v.y0 < y1 && v.y1 > y0)?.tira ?? { de: x, ate: x };
        tira.ate = x;
        coluna.push({ x, y0, y1, tira });
      }
      ultimo = y;
    }
    vaos.push(...coluna);
    antes = coluna;
  }
  return vaos;
}

function frisosDe(m: Bytes, W: number, H: number): Int32Array {
  const antes = FRISOS.get(m);
  if (antes) return antes;
  const pares: number[] = [];
  for (const { x, y0, y1, tira } of vaosDe(m, W, H)) {
    if (y1 - y0 > FINO && tira.ate - tira.de < COMPRIDO) continue;
    for (let y = y0; y < y1; y++) pares.push((y * W + x) * 4, ((y0 - 1) * W + x) * 4);
  }
  const lista = Int32Array.from(pares);
  FRISOS.set(m, lista);
  return lista;
}

export interface MetalLiso {
  /** Paint mask and light of a side without its mouldings: what is read goes over them in one piece. */
  m: Bytes;
  luz: Bytes;
}

/** What comes next finds no metal where something of w × h pixels lies. */
export function ocupa(m: Bytes, W: number, w: number, h: number, [cx, cy]: readonly [x: number, y: number]): void {
  const x0 = Math.max(0, Math.round(cx - w / 2));
  const y0 = Math.max(0, Math.round(cy - h / 2));
  for (let y = y0; y < y0 + h; y++) for (let x = x0; x < Math.min(W, x0 + w); x++) m[(y * W + x) * 4 + 3] = 0;
}

/** Room of the longest class sticker, pixels. */
const CLASSE = [64, 20] as const;

export function metalLiso(m: Bytes, luz: Bytes, meta: ArteDoCarro, W: number, H: number): MetalLiso {
  const liso = { m: m.slice(), luz: luz.slice() };
  const pares = frisosDe(m, W, H);
  for (let k = 0; k < pares.length; k += 2) {
    const [i, fonte] = [pares[k], pares[k + 1]];
    if (!opaco(luz, i)) continue;
    liso.m[i + 3] = 255;
    for (let n = 0; n < 3; n++) liso.luz[i + n] = luz[fonte + n];
  }
  const classe = ganchos.posAdesivoCat?.(meta.model, meta);
  if (classe) ocupa(liso.m, W, ...CLASSE, [classe.x, classe.y]);
  return liso;
}

/** Bare metal alone: letters without a ground of their own would look struck through by a moulding. */
export function semFrisos(liso: Bytes, m: Bytes): Bytes {
  const nu = liso.slice();
  for (let i = 0; i < nu.length; i += 4) if (!opaco(m, i)) nu[i + 3] = 0;
  return nu;
}

/** Paint mask of a car's bare side, and the same without mouldings; null while its art isn't loaded. */
export function metalDaArte(meta: ArteDoCarro): { m: Bytes; liso: Bytes } | null {
  const arte = img(arteLateral(meta.model));
  const mascara = img(mascaraLateral(meta.model));
  if (!ready(arte) || !ready(mascara)) return null;
  const { naturalWidth: w, naturalHeight: h } = arte;
  const [c, g] = canvasDe(w, h, LIDA);
  g.drawImage(arte, 0, 0);
  const luz = g.getImageData(0, 0, w, h).data;
  liberaCanvas(c);
  const m = mascaraEfetiva(arte, mascara, meta.base, w, h);
  return { m, liso: metalLiso(m, luz, meta, w, h).m };
}

/** Share of its pixels that may hang over the edge of the metal, and how far it rather moves than lose them all. */
const SOBRA = { max: 0.04, desvio: 40 } as const;
/** How far something may move to lie on metal, pixels. */
const LONGE = { x: 260, y: 90 } as const;

/** The centre nearest to (cx, cy) at which w × h pixels lie on painted metal; null where there is no such place. */
export function lugarNaLata(
  m: Bytes,
  W: number,
  H: number,
  w: number,
  h: number,
  cx: number,
  cy: number,
): [x: number, y: number] | null {
  // Painted pixels left of and above each point.
  const soma = new Int32Array((W + 1) * (H + 1));
  for (let y = 0; y < H; y++) {
    let linha = 0;
    for (let x = 0; x < W; x++) {
      linha += opaco(m, (y * W + x) * 4) ? 1 : 0;
      soma[(y + 1) * (W + 1) + x + 1] = soma[y * (W + 1) + x + 1] + linha;
    }
  }
  /** Share that finds no metal. */
  const sobra = (x: number, y: number): number => {
    if (x < 0 || y < 0 || x + w > W || y + h > H) return 1;
    const [a, b] = [y * (W + 1) + x, (y + h) * (W + 1) + x];
    return 1 - (soma[b + w] - soma[b] - soma[a + w] + soma[a]) / (w * h);
  };
  const x0 = Math.round(cx - w / 2);
  const y0 = Math.round(cy - h / 2);
  let melhor: [number, number] | null = null;
  let perto = Number.POSITIVE_INFINITY;
  for (let dy = -LONGE.y; dy <= LONGE.y; dy++) {
    for (let dx = -LONGE.x; dx <= LONGE.x; dx++) {
      // Along the car it may go farther than up or down.
      const d = Math.abs(dx) + 2 * Math.abs(dy);
      if (d >= perto) continue;
      const falta = sobra(x0 + dx, y0 + dy);
      const custo = d + (falta / SOBRA.max) * SOBRA.desvio;
      if (falta > SOBRA.max || custo >= perto) continue;
      perto = custo;
      melhor = [cx + dx, cy + dy];
    }
  }
  return melhor;
}
