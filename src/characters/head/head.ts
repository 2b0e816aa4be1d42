/*
 * Paints the bare head: skull, ears and then the face. `cabeca` stores the mask and id of the
 * skull in the skeleton, where the ears, the face and later the hair look them up, so nothing of
 * these can come before it. The neck has to be painted already, because the head's shadow names
 * its id.
 */
import { type Esqueleto, LADOS } from "../body/skeleton";
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import type { Ponto } from "../raster/lines";
import { normalElip } from "../raster/normals";
import { escurece } from "../raster/retouch";
import { pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";
import { rosto } from "./face";

const raiz = (v: number): number => Math.sqrt(Math.max(0, v));

/** The closed outline of the head, ears not included. */
export function perfilCabeca({ E, R, fem, HH, Wh, topo, cx }: Esqueleto): Ponto[] {
  const rx = Wh / 2;
  const meio = HH / 2;
  const q = R.qz * E * (fem ? 0.9 : 1);
  const larguras = Array.from({ length: HH }, (_, r) => {
    const yc = r + 0.5;
    // The upper half is an ellipse sampled at pixel centres: with HH = 20 the first row is sqrt(1
    // - 0.95 ** 2) = 0.31 of `rx` wide. The lower half narrows from `rx` towards `q`.
    if (yc < meio) return rx * raiz(1 - ((meio - yc) / meio) ** 2);
    return q + (rx - q) * raiz(1 - ((yc - meio) / (HH - meio)) ** R.ex);
  });
  const lado = [...larguras, 0.8 * q].map((w, r): Ponto => [w, topo + r]);
  // `reverse` turns `lado` round in place, so the left side has to be mapped first.
  return [...lado.map(([w, y]): Ponto => [cx - w, y]), ...lado.reverse().map(([w, y]): Ponto => [cx + w, y])];
}

function orelhas(Q: Quadro, K: Esqueleto, M: Materiais): void {
  const { E, cx, Wh, ye } = K;
  const oy = ye + 1.4 * E;
  for (const s of LADOS) {
    const ox = cx + s * (Wh / 2 + 0.2 * E);
    const id = pinta(
      Q,
      Q.m()
        .elipse(ox, oy, 1.7 * E, 2.9 * E)
        .tira(K.mCabeca),
      {
        mat: M.pele,
        normal: normalElip(ox - s * 1.5 * E, oy, 2.4 * E, 3.4 * E),
        luz: s > 0 ? -0.15 : 0,
        contorno: 5,
      },
    );
    const x = ox + s * 0.2 * E;
    escurece(Q, Q.m().linha(x, oy - E, x, oy + E), 1, [id]);
  }
}

export function cabeca(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  const { E, cx, topo, HH, Wh } = K;
  K.mCabeca = Q.m().poli(perfilCabeca(K));
  K.idCabeca = pinta(Q, K.mCabeca, {
    mat: M.pele,
    normal: normalElip(cx - 0.6 * E, topo + 0.42 * HH, (1.12 * Wh) / 2, 0.62 * HH),
    contorno: 5,
    sombra: [
      [0, 1],
      [1, 2],
      [0, 2],
    ],
    sombraMin: 3,
    sombraSo: [K.idPescoco],
  });
  orelhas(Q, K, M);
  rosto(Q, D, K, M);
}
