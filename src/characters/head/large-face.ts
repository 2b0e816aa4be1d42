/*
 * Draws the face of a large head pixel by pixel, at fixed offsets from its middle column and eye
 * row. `rostoGrande` goes through eyes, brows, nose, mouth and the marks of age, and returns the
 * mouth's row, which face.ts stores in the skeleton. Later touches cover earlier ones, so the
 * order within each part matters. Offsets are whole pixels and don't grow with the scale.
 */
import { LADOS, type Lado } from "../body/skeleton";
import { ehGrisalho, type Rosto } from "./face";

function iris({ D, M, e, toca, olho }: Rosto, s: Lado): void {
  const X = olho(s);
  switch (D.olhos) {
    case "puxados":
      toca(X(1, 4), e, 1, M.olho);
      toca(X(2, 3), e, 4, M.olho);
      // Eye columns are mirrored: 3 is c - 6 on the left and 2 is c + 4 on the right, in both
      // cases the left one of the two dark pixels.
      toca(X(s < 0 ? 3 : 2), e, 0, M.olho);
      return;
    case "semicerrados":
      toca(X(1, 4), e + 1, 1, M.olho);
      toca(X(2, 3), e + 1, 4, M.olho);
      toca(X(1, 2, 3, 4), e + 2, 3);
      return;
  }
  toca(X(1, 4), e, 1, M.olho);
  // The glint lies on the left of both irises, where the light comes from.
  toca(s < 0 ? X(2) : X(2, 3), e, 3, M.olho);
  toca(X(s < 0 ? 3 : 1), e, 0, M.olho);
  toca(X(2, 3), e + 1, 4, M.olho);
  toca(X(1, 4), e + 1, 2, M.olho);
  if (D.olhos === "grandes") toca(X(2, 3), e + 2, 3, M.olho);
  else toca(X(1, 2, 3), e + 2, 3);
}

function umOlho(r: Rosto, s: Lado): void {
  const { D, M, fem, e, toca, olho } = r;
  const X = olho(s);
  // A half-closed eye has its lid one row lower, and `iris` moves down with it.
  const l = D.olhos === "semicerrados" ? e : e - 1;
  toca(X(1, 2, 3, 4), l, 5, M.olho);
  toca(X(0), l + 1, 3);
  if (fem) for (const y of [l, l - 1]) toca(X(5), y, 5, M.olho);
  iris(r, s);
  if (D.idade !== "idoso") return;
  for (const y of [e + 1, e + 2]) toca(X(5), y, 3);
  toca(X(2, 3), e + 3, 3);
}

function sobrancelha({ D, M, e, toca, olho }: Rosto, s: Lado): void {
  const X = olho(s);
  // A smirk lifts the right brow by one row.
  const b = e - (D.expressao === "debochado" && s > 0 ? 6 : 5);
  const pinta = (linha: number, ...k: number[]): void => toca(X(...k), linha, ehGrisalho(D.corCabelo) ? 3 : 4, M.barba);
  switch (D.sobrancelha) {
    case "arqueada":
      pinta(b + 1, 0, 1, 5);
      pinta(b, 1, 4);
      pinta(b - 1, 2, 3);
      return;
    case "brava":
      // The inner end is two rows below the outer one, so the brow slants down to the nose.
      pinta(b + 2, 0, 1);
      pinta(b + 1, 0, 1, 2);
      pinta(b, 3, 4, 5);
      return;
  }
  pinta(b, 0, 1, 2, 3, 4);
  pinta(b + 1, 0, 1, 5);
  if (D.sobrancelha !== "grossa") return;
  pinta(b + 1, 2, 3);
  pinta(b - 1, 1, 2, 3);
}

function boca({ D, M, fem, c, toca }: Rosto, m: number): void {
  // An even width, c - 2 to c + 1, puts the middle of the mouth between columns c - 1 and c.
  const meio = [c - 2, c - 1, c, c + 1];
  const cantos = [c - 3, c + 2];
  const embaixo = [c - 1, c];
  const { expressao } = D;
  if (fem) {
    toca(meio, m - 1, 3, M.boca);
    toca(meio, m, 5, M.boca);
    toca(meio, m + 1, 2, M.boca);
    toca([c - 2], m + 1, 1, M.boca);
    toca(cantos, expressao === "sorriso" ? m - 1 : m, 4, M.boca);
    return;
  }
  if (expressao === "sorriso") {
    toca([c - 4, c + 3], m - 1, 4, M.boca);
    toca(cantos, m, 5, M.boca);
    // The open smile shows teeth, in the light tone of the eye's material.
    toca(meio, m, 1, M.olho);
    toca(meio, m + 1, 4, M.boca);
    toca(embaixo, m + 2, 1);
    return;
  }
  toca(meio, m, 5, M.boca);
  if (expressao === "serio") toca(cantos, m, 4);
  if (expressao === "neutra") toca(cantos, m, 3, M.boca);
  if (expressao === "debochado") {
    // Only the right corner climbs, one row per column; the left one gets a dent in the skin.
    toca([c + 2], m - 1, 4, M.boca);
    toca([c + 3], m - 2, 4, M.boca);
    toca([c - 3], m, 3);
  }
  toca(embaixo, m + 1, 1);
  toca(embaixo, m + 2, 3);
}

function rugas({ c, e, topo, toca }: Rosto): void {
  toca([c - 5], e + 6, 3);
  toca([c - 5], e + 7, 3);
  toca([c - 6], e + 8, 3);
  toca([c + 4], e + 6, 4);
  toca([c + 4], e + 7, 4);
  toca([c + 5], e + 8, 4);
  toca([c - 3, c - 2, c, c + 1], topo + 6, 3);
}

/** The face of a portrait; returns the row of its mouth. */
export function rostoGrande(r: Rosto): number {
  const { D, M, fem, c, e, toca } = r;
  // The nose ends at e + 6, which leaves two rows free above the mouth.
  const m = e + 9;
  for (const s of LADOS) {
    umOlho(r, s);
    sobrancelha(r, s);
  }
  for (const y of [e + 1, e + 2, e + 3]) toca([c], y, 3);
  toca([c + 1], e + 4, 3);
  for (const y of [e + 3, e + 4]) toca([c - 1], y, 1);
  toca([c - 2, c + 1], e + 5, 4);
  toca([c - 3, c - 1, c], e + 5, 3);
  toca([c, c + 1], e + 6, 3);
  boca(r, m);
  if (D.idade === "idoso") rugas(r);
  if (fem || D.idade === "jovem") toca([c - 7, c - 6, c + 5, c + 6], e + 4, 1, M.boca);
  return m;
}
