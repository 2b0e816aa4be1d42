import type { Esqueleto } from "../body/skeleton";
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import { rnd } from "../raster/lines";
import { carimba, tomFixo } from "../raster/retouch";
import type { Quadro } from "../raster/tone-buffer";
import { rostoGrande } from "./large-face";
import { rostoPequeno } from "./small-face";

/** Pixels of one tone: columns, rows, and the material when it isn't the skin. */
export type Toque = (colunas: readonly number[], linha: number, tom: number, material?: number) => void;

/** A face that is being drawn, pixel by pixel, from its middle column and the row of its eyes. */
export interface Rosto {
  D: Visual;
  M: Materiais;
  fem: boolean;
  /** Middle column and row of the eyes. */
  c: number;
  e: number;
  topo: number;
  toca: Toque;
  /** Columns of one eye, counted outwards from its inner corner. */
  olho(s: -1 | 1): (...k: number[]) => number[];
}

/** From this scale on a face has room for lids, teeth and wrinkles. */
export const ROSTO_GRANDE = 1.3;

/** Grey and white hair has lighter brows. */
export const ehGrisalho = (cor: string): boolean => cor === "grisalho" || cor === "branco";

export function rosto(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  const { E, fem, topo, ye: e, idCabeca } = K;
  const c = rnd(K.cx);
  const toca: Toque = (colunas, linha, tom, material) => {
    const m = Q.m();
    for (const x of colunas) m.set(x, linha);
    if (material === undefined) tomFixo(Q, m, tom, [idCabeca]);
    else carimba(Q, m, material, tom, [idCabeca]);
  };
  const olho: Rosto["olho"] =
    (s) =>
    (...k) =>
      k.map((i) => (s < 0 ? c - 3 - i : c + 2 + i));
  const r: Rosto = { D, M, fem, c, e, topo, toca, olho };
  K.ym = E < ROSTO_GRANDE ? rostoPequeno(r) : rostoGrande(r);
}
