/*
 * Paints a bottle from filled rectangles, then lays over it the marks that tell one kit or heater
 * from another. Later rectangles cover earlier ones, so black goes down first and its uncovered
 * rim stays as the outline.
 */
import { iconeGuardado, pintaIcone, type Ret } from "../small-icon";

export const CACHE_ICONE_NITRO = new Map<string, string>();

const PRETO = "#0b0a12";

function garrafa(ret: Ret, semKit: boolean): void {
  const [corpo, brilho, sombra] = semKit ? ["#4a4d58", "#6a6d78", "#34363e"] : ["#1f54c8", "#78aaf0", "#10307a"];
  ret(PRETO, 10, 9, 12, 20);
  ret(corpo, 11, 10, 10, 18);
  ret(brilho, 12, 11, 3, 16);
  ret(sombra, 19, 11, 1, 16);
  ret(PRETO, 12, 6, 8, 4);
  ret("#c4cad4", 13, 6, 6, 3);
  ret(PRETO, 14, 3, 4, 4);
  ret("#e8e8e8", 15, 4, 2, 2);
  ret("#24242a", 11, 2, 10, 2);
}

function solenoide(ret: Ret, x: number, cor: string): void {
  ret(PRETO, x, 14, 6, 8);
  ret(cor, x + 1, 15, 4, 6);
}

function bicos(ret: Ret): void {
  for (let i = 0; i < 4; i++) {
    // Starts at row 29, just under the bottle, which ends at row 28; the four stand at x 2, 10, 18
    // and 26.
    ret(PRETO, 2 + 8 * i, 29, 4, 3);
    ret("#5ad0ff", 3 + 8 * i, 29, 2, 2);
  }
}

function manta(ret: Ret): void {
  ret(PRETO, 10, 15, 12, 7);
  ret("#2a2b31", 11, 16, 10, 5);
  for (const x of [12, 15, 18]) ret("#ff8c00", x, 17, 1, 3);
  ret(PRETO, 22, 17, 4, 2);
}

function risco(ret: Ret): void {
  // Steps of one pixel with 2×2 squares overlap, so the diagonal from (6, 26) to (26, 6) has no
  // gaps.
  for (let i = 0; i <= 20; i++) ret("#e0433a", 6 + i, 26 - i, 2, 2);
}

function desenha(ret: Ret, cat: string, id: string): void {
  garrafa(ret, id === "nao");
  // Tested before the category, so "nao" gets the stroke and no blanket even for a heater.
  if (id === "nao") risco(ret);
  else if (cat === "aqNitro") manta(ret);
  else if (id === "direto") bicos(ret);
  else {
    solenoide(ret, 3, "#1f60c8");
    if (id === "umido") solenoide(ret, 23, "#c8201a");
  }
}

/** Picture of a nitrous kit or of a bottle heater. */
export const iconeNitro = (cat: "nitro" | "aqNitro", id: string): string =>
  iconeGuardado(CACHE_ICONE_NITRO, `${cat}:${id}`, () => pintaIcone((ret) => desenha(ret, cat, id)));
