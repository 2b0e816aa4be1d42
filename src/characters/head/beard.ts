/*
 * Draws the beard chosen in the look onto the head. Each style builds a mask from shapes scaled by
 * E and placed around cx and ym, cuts the row of the mouth out of it and then paints it; stubble
 * is stamped as a pattern instead. The fuller styles add darker strokes, restricted to the id that
 * pinta returned for the beard.
 */
import { hashTxt, rng } from "../../core";
import type { Esqueleto } from "../body/skeleton";
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import { rnd } from "../raster/lines";
import type { Masc } from "../raster/mask";
import { normalElip } from "../raster/normals";
import { carimba, escurece } from "../raster/retouch";
import { pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";
import { ROSTO_GRANDE } from "./face";

/** Jaw, chin and muzzle. */
function queixada({ E, cx, ye, ym, mCabeca: H }: Esqueleto): Masc {
  // Width of the strip kept along the sides: a pixel belongs to it when the head mask ends within
  // d to its left or right.
  const d = rnd(3 * E);
  const deCima = ye + (E < ROSTO_GRANDE ? 3 : 4);
  // Works on a copy, since the head mask is used again after this.
  return H.copia().filtra((x, y) => {
    if (y < deCima) return false;
    // Besides the side strips, rows from ym + 1 down stay whole, and from ym - 2 a middle part
    // joins in. With E = 1 and a whole cx that part is eight pixels wide, from cx - 4 to cx + 3.
    return !H.tem(x - d, y) || !H.tem(x + d, y) || y >= ym + 1 || (y >= ym - 2 && Math.abs(x + 0.5 - cx) < 4 * E);
  });
}

const buco = (Q: Quadro, { E, cx, ym: m }: Esqueleto): Masc =>
  Q.m().poli([
    [cx - 4.2 * E, m - 0.4 * E],
    [cx - 2.6 * E, m - 2.2 * E],
    [cx + 2.6 * E, m - 2.2 * E],
    [cx + 4.2 * E, m - 0.4 * E],
    [cx + 3.4 * E, m + 0.4 * E],
    [cx - 3.4 * E, m + 0.4 * E],
  ]);

/**
 * One pixel high at any size, so that the mouth stays a thin line.
 */
const fenda = (Q: Quadro, { E, cx, ym }: Esqueleto): Masc => Q.m().ret(cx - 2.4 * E, ym, 4.8 * E, 1);

function porFazer(Q: Quadro, K: Esqueleto, M: Materiais): void {
  // The slit is cut before the upper lip joins, so the lip's shape is limited to rows above ym, or
  // it would fill the slit again. The last filter keeps every second pixel like a chessboard and
  // lets skin show between.
  const m = queixada(K)
    .tira(fenda(Q, K))
    .une(buco(Q, K).filtra((_x, y) => y < K.ym))
    .filtra((x, y) => (x + y) % 2 === 0);
  carimba(Q, m, M.rala, undefined, [K.idCabeca]);
}

function bigode(Q: Quadro, K: Esqueleto, M: Materiais): void {
  const { E, cx, ym: m } = K;
  const pelo = Q.m().poli([
    [cx - 4.6 * E, m + 0.8 * E],
    [cx - 3.4 * E, m - 2 * E],
    [cx + 3.4 * E, m - 2 * E],
    [cx + 4.6 * E, m + 0.8 * E],
    [cx + 3.6 * E, m + 0.2 * E],
    [cx - 3.6 * E, m + 0.2 * E],
  ]);
  const id = pinta(Q, pelo, { mat: M.barba, normal: normalElip(cx - E, m - 1.4 * E, 5 * E, 2.6 * E), contorno: 4 });
  // Small faces have no room for the parting: two darker pixels either side of the centre column,
  // which itself stays as painted.
  if (E < ROSTO_GRANDE) return;
  const c = rnd(cx);
  escurece(
    Q,
    Q.m()
      .set(c - 1, m - 1)
      .set(c + 1, m - 1),
    1,
    [id],
  );
}

/**
 * The upper shape covers the lip, the lower one runs to a point below the chin. Its top edge dips
 * to m + 1.4 * E in the middle, which leaves room under the mouth.
 */
function cavanhaque(Q: Quadro, K: Esqueleto, M: Materiais): void {
  const { E, cx, topo, HH, ym: m } = K;
  const pelo = Q.m()
    .poli([
      [cx - 3.2 * E, m - 0.6 * E],
      [cx - 2.4 * E, m - 1.8 * E],
      [cx + 2.4 * E, m - 1.8 * E],
      [cx + 3.2 * E, m - 0.6 * E],
      [cx + 2.8 * E, m + 0.4 * E],
      [cx - 2.8 * E, m + 0.4 * E],
    ])
    .poli([
      [cx - 3.2 * E, m],
      [cx - 2.4 * E, m + 3.5 * E],
      [cx, topo + HH + 1.6 * E],
      [cx + 2.4 * E, m + 3.5 * E],
      [cx + 3.2 * E, m],
      [cx + 2 * E, m + 1.4 * E],
      [cx - 2 * E, m + 1.4 * E],
    ])
    .tira(fenda(Q, K));
  pinta(Q, pelo, { mat: M.barba, normal: normalElip(cx - E, m, 4 * E, 5 * E), contorno: 4, contornoDir: "h" });
}

function cheia(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  const { E, cx, ye, ym: m, Wh, HH, mCabeca: H } = K;
  // Sideburns: only the outermost pixel on either side of the head, starting higher than the jaw
  // strips.
  const naBeira = (x: number, y: number): boolean => y >= ye + 2 * E && (!H.tem(x - 1, y) || !H.tem(x + 1, y));
  const f = queixada(K).une(H.copia().filtra(naBeira));
  f.une(f.desloca(0, rnd(1.2 * E)));
  // Shifts the already lengthened beard again, but only near the middle. It thus hangs about 3.6 *
  // E lower there and 1.2 * E at the sides, which rounds its end.
  f.une(f.desloca(0, rnd(2.4 * E)).filtra((x) => Math.abs(x + 0.5 - cx) < 6 * E));
  // The slit is cut after the upper lip is added, because that shape reaches past row m.
  f.une(buco(Q, K))
    .tira(fenda(Q, K))
    .ret(cx - 1.8 * E, m + 1, 3.6 * E, 1, false);
  const id = pinta(Q, f, {
    mat: M.barba,
    normal: normalElip(cx - 1.4 * E, ye + 3 * E, 0.6 * Wh, 0.55 * HH),
    contorno: 4,
    contornoDir: "h",
  });
  // Seeded from hair colour and skin, so the same look gets the same strands at every drawing.
  const r = rng(hashTxt(`${D.corCabelo}${D.pele}b`));
  for (let i = 0; i < 7; i++) {
    const x = cx + (r() - 0.5) * 0.8 * Wh;
    // Strands start between m - 0.8 * E and m + 3.2 * E. The order of the two r() calls belongs to
    // the pattern; swapping them moves every strand.
    const y = m + (r() - 0.2) * 4 * E;
    escurece(Q, Q.m().linha(x, y, x + 0.4 * E, y + 1.6 * E), 1, [id]);
  }
}

/**
 * Any other value, such as "nenhuma", paints nothing.
 */
export function barba(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  switch (D.barba) {
    case "por_fazer":
      porFazer(Q, K, M);
      break;
    case "bigode":
      bigode(Q, K, M);
      break;
    case "cavanhaque":
      cavanhaque(Q, K, M);
      break;
    case "cheia":
      cheia(Q, D, K, M);
  }
}
