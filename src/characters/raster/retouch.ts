import type { Masc } from "./mask";
import { LINHA } from "./shading";
import type { Quadro } from "./tone-buffer";

type NovoTom = (tom: number, x: number, y: number) => number;

/** Pieces that a retouch may touch; without a list, everything that is painted. */
type So = readonly number[];

function emPintados(Q: Quadro, m: Masc, so: So | undefined, fn: (i: number, x: number, y: number) => void): void {
  m.cada((x, y) => {
    const i = y * Q.W + x;
    if (Q.pc[i] && (!so || so.includes(Q.pc[i]))) fn(i, x, y);
  });
}

export const ajusta = (Q: Quadro, m: Masc, fn: NovoTom, so?: So): void =>
  emPintados(Q, m, so, (i, x, y) => {
    Q.tom[i] = fn(Q.tom[i], x, y);
  });

export const escurece = (Q: Quadro, m: Masc, n = 1, so?: So): void =>
  ajusta(Q, m, (tom) => (tom < LINHA ? Math.min(4, tom + n) : tom), so);

export const clareia = (Q: Quadro, m: Masc, n = 1, so?: So): void =>
  ajusta(Q, m, (tom) => (tom < LINHA ? Math.max(0, tom - n) : tom), so);

export const tomFixo = (Q: Quadro, m: Masc, tom: number, so?: So): void => ajusta(Q, m, () => tom, so);

/** Another material on the same piece; the tone stays unless one is given. */
export const carimba = (Q: Quadro, m: Masc, mat: number, tom?: number | NovoTom, so?: So): void =>
  emPintados(Q, m, so, (i, x, y) => {
    Q.mat[i] = mat;
    if (tom !== undefined) Q.tom[i] = typeof tom === "number" ? tom : tom(Q.tom[i], x, y);
  });
