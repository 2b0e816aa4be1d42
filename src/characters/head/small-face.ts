/*
 * Paints the features of a small face pixel by pixel: eyes and brows for each side, then the
 * shading down the middle, mouth, lines of age and cheek colour. Rows count from the eye row `e`
 * and columns from `c`, so the whole face moves with those two numbers. The mouth row is settled
 * once, passed down to the mouth's painter and handed back to the caller.
 */
import { LADOS, type Lado } from "../body/skeleton";
import { ehGrisalho, type Rosto } from "./face";

function umOlho({ D, M, fem, e, toca, olho }: Rosto, s: Lado): void {
  const X = olho(s);
  // The lid sits a row above the eye, but sleepy eyes drop it onto row `e` itself; `fem` lengthens
  // it by column 3.
  toca(X(0, 1, 2, ...(fem ? [3] : [])), D.olhos === "semicerrados" ? e : e - 1, 5, M.olho);
  switch (D.olhos) {
    case "puxados":
      toca(X(0, 2), e, 3, M.olho);
      toca(X(1), e, 4, M.olho);
      break;
    case "semicerrados":
      toca(X(0, 2), e + 1, 1, M.olho);
      toca(X(1), e + 1, 4, M.olho);
      break;
    default:
      toca(X(0, 2), e, 1, M.olho);
      toca(X(1), e, 3, M.olho);
      toca(X(1), e + 1, 4, M.olho);
      // "normal" stops here; "grandes" goes on for a second row of white and a shaded row below.
      if (D.olhos === "normal") break;
      toca(X(0, 2), e + 1, 1, M.olho);
      toca(X(0, 1, 2), e + 2, 3);
  }
  if (D.idade !== "idoso") return;
  toca(X(3), e + 1, 3);
  toca(X(2), e + 2, 3);
}

function sobrancelha({ D, M, e, toca, olho }: Rosto, s: Lado): void {
  const X = olho(s);
  // The smirk lifts one brow only: row `e - 4` where `s > 0`, `e - 3` on the other side.
  const b = e - (D.expressao === "debochado" && s > 0 ? 4 : 3);
  const grisalha = D.corBarba === "grisalho" || ehGrisalho(D.corCabelo);
  const pinta = (linha: number, ...k: number[]): void => toca(X(...k), linha, grisalha ? 3 : 4, M.barba);
  switch (D.sobrancelha) {
    case "arqueada":
      pinta(b + 1, 0, 3);
      pinta(b, 1, 2);
      break;
    case "brava":
      pinta(b + 1, 0, 1);
      pinta(b, 2, 3);
      break;
    default:
      pinta(b, 0, 1, 2, 3);
      if (D.sobrancelha === "grossa") pinta(b - 1, 0, 1, 2);
  }
}

function boca({ D, M, fem, c, toca }: Rosto, m: number): void {
  // The middle lies between columns `c - 1` and `c`, so `c - 2` to `c + 1` is even on both sides.
  const meio = [c - 2, c - 1, c, c + 1];
  const cantos = [c - 3, c + 2];
  const embaixo = [c - 1, c];
  if (fem) {
    toca(meio, m, 3, M.boca);
    toca([c - 2, c - 1, c], m + 1, 2, M.boca);
    // Goes over a pixel that the line before has just painted, so it must come second.
    toca([c - 2], m + 1, 1, M.boca);
    toca(cantos, D.expressao === "sorriso" ? m - 1 : m, 4, M.boca);
    return;
  }
  if (D.expressao === "debochado") {
    toca([c - 2, c - 1, c], m, 5, M.boca);
    toca([c + 1, c + 2], m - 1, 4, M.boca);
    toca([c - 1], m + 1, 1);
    return;
  }
  toca(meio, m, 5, M.boca);
  if (D.expressao === "sorriso") toca(cantos, m - 1, 4, M.boca);
  if (D.expressao === "neutra") toca(cantos, m, 3, M.boca);
  toca(embaixo, m + 1, D.expressao === "serio" ? 3 : 1);
}

/** The face of a full-body picture; returns the row of its mouth. */
export function rostoPequeno(r: Rosto): number {
  const { D, M, fem, c, e, toca } = r;
  const m = e + 7;
  for (const s of LADOS) {
    umOlho(r, s);
    sobrancelha(r, s);
  }
  toca([c], e + 2, 3);
  toca([c], e + 3, 3);
  toca([c - 1], e + 3, 1);
  toca([c - 2, c - 1, c + 1], e + 4, 3);
  toca([c], e + 4, 4);
  boca(r, m);
  if (D.idade === "idoso") {
    for (const y of [e + 5, e + 6]) {
      toca([c - 4], y, 3);
      toca([c + 3], y, 4);
    }
  }
  if (fem || D.idade === "jovem") toca([c - 6, c + 5], e + 3, 1, M.boca);
  return m;
}
