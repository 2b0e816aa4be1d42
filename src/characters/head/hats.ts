/*
 * Paints the hat, if there is one, in layers: the crown first, then brim, strap or knot over it.
 * `chapeu` derives the measures from the skeleton and hands them to the painter the table holds
 * for the chosen hat. Each painter keeps the id of its crown for the seams, folds and prints that
 * belong on that cloth. The crowns reach down to between T(7) and T(8.2), past the row at 6.2 E
 * where hair.ts lets hair begin under a hat; a crown that ended higher would leave a gap.
 */
import type { Esqueleto } from "../body/skeleton";
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import { rnd } from "../raster/lines";
import type { Masc } from "../raster/mask";
import { type Normal, normalElip } from "../raster/normals";
import { carimba, escurece } from "../raster/retouch";
import { type Pintura, pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";

interface Cabeca {
  Q: Quadro;
  D: Visual;
  M: Materiais;
  E: number;
  cx: number;
  rx: number;
  Wh: number;
  /** A row so many units below the top of the head. */
  T(k: number): number;
  /** Cloth drawn over the skull. */
  copa(y: number, rx: number, ry: number): Normal;
}

/**
 * Caps the tone at 2, so a print keeps the light parts of the cloth but not its deep shade: 4
 * becomes 2, 1 stays 1.
 */
const ateDois = (tom: number): number => Math.min(2, tom);

const SOMBRA_DA_COPA: Pintura["sombra"] = [
  [0, 1],
  [1, 1],
];

function bone({ Q, D, M, E, cx, rx, T, copa }: Cabeca): void {
  const tras = D.chapeu === "bone_tras";
  const m = Q.m()
    .elipse(cx, T(6.8), rx + 1.3 * E, 9.2 * E)
    .filtra((_x, y) => y < T(7.2));
  // The opening above the strap.
  if (tras) m.elipse(cx, T(7.2), 3 * E, 3 * E, false);
  const id = pinta(Q, m, {
    mat: M.chapeu,
    normal: copa(4.2, 3, 11.2),
    contorno: 5,
    sombra: SOMBRA_DA_COPA,
    sombraMin: 3,
  });
  escurece(Q, Q.m().linha(cx, T(-2), cx, T(6.2)), 1, [id]);
  // Worn backwards, the cap shows strap and button and has neither logo nor peak, hence the early
  // return.
  if (tras) {
    pinta(Q, Q.m().ret(cx - 3 * E, T(5.8), 6 * E, 1.4 * E), { mat: M.chapeu, perfil: "plano", ny: -0.2, contorno: 5 });
    carimba(Q, Q.m().px([[cx, T(6.2)]]), M.metal, 1);
    return;
  }
  // The logo is left out only for an explicit `false`; an unset value shows it.
  if (D.logoChapeu !== false) carimba(Q, Q.m().ret(cx - 2.8 * E, T(1.8), 3.4 * E, 2 * E), M.branco, ateDois, [id]);
  const aba = Q.m()
    .elipse(cx + 0.8 * E, T(7), rx + 2.6 * E, 2.4 * E)
    .filtra((_x, y) => y >= T(6));
  pinta(Q, aba, {
    mat: M.chapeu,
    perfil: "plano",
    nx: -0.2,
    ny: -0.6,
    relevo: 1,
    contorno: 5,
    sombra: [
      [0, 1],
      [0, 2],
      [1, 2],
      [1, 3],
    ],
    sombraMin: 3,
  });
}

function gorro({ Q, M, E, cx, rx, Wh, T, copa }: Cabeca): void {
  const m = Q.m()
    .elipse(cx + 0.4 * E, T(7.2), rx + 1.6 * E, 10.4 * E)
    .filtra((_x, y) => y < T(8.2));
  const id = pinta(Q, m, {
    mat: M.chapeu,
    normal: copa(4.2, 3, 12.2),
    contorno: 5,
    sombra: SOMBRA_DA_COPA,
    sombraMin: 3,
  });
  // A strip of the turned-up edge, clipped to the crown. `h` is in pixels, so the crease with h =
  // 1 is one pixel high at any scale, while the ribs below it grow with `E`.
  const dobra = (y: number, h: number): Masc =>
    Q.m()
      .ret(cx - rx - 2 * E, T(y), Wh + 4 * E, h)
      .corta(m);
  escurece(Q, dobra(3.8, 1), 1, [id]);
  // Counting from the middle column ties the ribs to the head, so they don't flicker between
  // columns when it moves.
  const c = rnd(cx);
  escurece(
    Q,
    dobra(4.2, 4 * E).filtra((x) => (x - c) % 2 === 0),
    1,
    [id],
  );
}

function bandana({ Q, M, E, cx, rx, T, copa }: Cabeca): void {
  const m = Q.m()
    .elipse(cx, T(7.6), rx + E, 8.8 * E)
    .filtra((_x, y) => y < T(7.6));
  const id = pinta(Q, m, {
    mat: M.chapeu,
    normal: copa(4.2, 3, 11.2),
    contorno: 5,
    sombra: [[0, 1]],
    sombraMin: 3,
  });
  const pontas = Q.m().poli([
    [cx + rx - 0.4 * E, T(5.2)],
    [cx + rx + 3.6 * E, T(7.8)],
    [cx + rx + 2.4 * E, T(9.6)],
    [cx + rx + 0.4 * E, T(7.6)],
  ]);
  pinta(Q, pontas, { mat: M.chapeu, contorno: 5 });
  // One pixel in seven is a dot, and each row shifts the dots by three columns. `filtra` cuts `m`
  // itself, so this has to be the last use of the mask.
  carimba(
    Q,
    m.filtra((x, y) => (3 * x + 5 * y) % 7 === 0),
    M.branco,
    ateDois,
    [id],
  );
}

function boina({ Q, M, E, cx, rx, T, copa }: Cabeca): void {
  const m = Q.m()
    .elipse(cx + 0.6 * E, T(4.8), rx + 2.4 * E, 7.4 * E)
    .filtra((_x, y) => y < T(7));
  const id = pinta(Q, m, {
    mat: M.chapeu,
    normal: copa(3.2, 4, 9.2),
    contorno: 5,
    sombra: [
      [0, 1],
      [1, 1],
      [0, 2],
    ],
    sombraMin: 3,
  });
  const aba = Q.m()
    .elipse(cx + E, T(6.6), rx - 0.6 * E, 1.8 * E)
    .filtra((_x, y) => y >= T(5.6));
  pinta(Q, aba, {
    mat: M.chapeu,
    perfil: "plano",
    ny: -0.5,
    relevo: 1,
    contorno: 5,
    sombra: [
      [0, 1],
      [1, 2],
    ],
    sombraMin: 3,
  });
  // Drawn after the brim, but with the crown's id, as the fold belongs to the crown.
  const dobra = Q.m().curva([
    [cx - rx - E, T(4.2)],
    [cx, T(2)],
    [cx + rx + 1.6 * E, T(3.8)],
  ]);
  escurece(Q, dobra, 1, [id]);
}

const CHAPEUS: Readonly<Record<Exclude<Visual["chapeu"], "nenhum">, (c: Cabeca) => void>> = {
  bone,
  bone_tras: bone,
  gorro,
  bandana,
  boina,
};

export function chapeu(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  if (D.chapeu === "nenhum") return;
  const { E, cx, topo, Wh } = K;
  const rx = Wh / 2;
  const T = (k: number): number => topo + k * E;
  // The centre lies 1.6 E left of the middle, which turns the shading of every crown the same way.
  const copa = (y: number, w: number, h: number): Normal => normalElip(cx - 1.6 * E, T(y), rx + w * E, h * E);
  CHAPEUS[D.chapeu]({ Q, D, M, E, cx, rx, Wh, T, copa });
}
