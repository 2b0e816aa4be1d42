/*
 * Paints the parts of the race office, each in fixed scene coordinates and with steps as fine as
 * half a pixel. The painters share one scene object: A tints a colour for the light of the day, S
 * does so for the sign, and R supplies random numbers. Colours passed without either, such as
 * outlines and lit windows, look the same in any light. Within a painter later shapes cover
 * earlier ones, so the order of the lists matters.
 */
import { pxText } from "../../shell";
import { pxR, pxRets } from "../art";
import type { CenaDaSecretaria } from "./light";

const CONTORNO = "#0c0b10";

export function bandeira({ g, A }: CenaDaSecretaria): void {
  pxRets(g, [
    [144, 70, 2, 132, CONTORNO],
    [144.5, 70, 1, 132, A("#c8ccd4")],
    [143, 68, 4, 2, A("#e0b02a")],
  ]);
  for (let i = 0; i < 12; i++) {
    for (let j = 0; j < 8; j++) {
      // Squares of 2 by 2: column 2, row 0 is dark, and column 2, row 2 is light again.
      const escuro = (Math.floor(i / 2) + Math.floor(j / 2)) % 2 === 1;
      // The sine shifts whole columns by at most one pixel: column 3 goes down by 1, column 8 up
      // by 1, column 0 stays.
      pxR(g, 146 + i, 71 + j + Math.round(1.2 * Math.sin(0.6 * i)), 1, 1, A(escuro ? "#14131c" : "#f2f0e8"));
    }
  }
  pxR(g, 146, 70, 12, 0.5, CONTORNO);
}

/** Block wall on a plinth, under an eave. */
export function paredes({ g, A }: CenaDaSecretaria): void {
  pxRets(g, [
    [22, 199, 118, 4, "rgba(0,0,0,.32)"],
    [18, 202, 126, 2, "rgba(0,0,0,.18)"],
    [24, 126, 110, 76, CONTORNO],
    [25, 127, 108, 74, A("#e6e3da")],
  ]);
  for (let y = 133; y < 192; y += 6) pxR(g, 25, y, 108, 0.5, A("#d2cec4"));
  // Odd courses start 9 further right, half a block of 18, so the joints alternate. The last
  // course begins at 187 and runs to 193; the plinth, painted later from 191, hides the overhang.
  for (let fiada = 0; 127 + 6 * fiada < 192; fiada++)
    for (let x = 25 + 9 * (fiada % 2); x < 133; x += 18) pxR(g, x, 127 + 6 * fiada, 0.5, 6, A("#d8d4ca"));
  pxR(g, 127, 127, 6, 74, A("#c4c0b6"));
  pxR(g, 25, 191, 108, 10, A("#7a7a84"));
  pxR(g, 25, 191, 108, 1, A("#a0a0aa"));
  for (let x = 25; x < 133; x += 12) pxR(g, x, 191, 0.5, 10, A("#5a5a64"));
  // The eave's translucent shadow closes the list because it has to darken the orange stripe
  // beneath it.
  pxRets(g, [
    [25, 127, 108, 3, A("#e2661f")],
    [25, 130, 108, 1, A("#3aa3b8")],
    [18, 118, 122, 9, CONTORNO],
    [19, 119, 120, 7, A("#d8d6ce")],
    [19, 119, 120, 1, A("#f4f2ec")],
    [19, 124, 120, 2, A("#a8a69e")],
    [25, 127, 108, 2, "rgba(0,0,0,.22)"],
  ]);
}

export function letreiro({ g, A, S }: CenaDaSecretaria): void {
  for (const x of [40, 114]) {
    pxR(g, x, 112, 4, 7, CONTORNO);
    pxR(g, x + 1, 112, 2, 7, A("#5a5a64"));
  }
  pxRets(g, [
    [26, 88, 106, 25, CONTORNO],
    [27, 89, 104, 23, S("#e2661f")],
    [27, 89, 104, 1, S("#ff9a4a")],
    [27, 110, 104, 2, S("#a8460f")],
  ]);
  // The darker copy, one pixel right and down, goes first and becomes the shadow of the black
  // letters.
  pxText(g, "SECRETARIA", 80, 92, S("#a8460f"), 2, "center");
  pxText(g, "SECRETARIA", 79, 91, "#14131c", 2, "center");
  pxR(g, 50, 103, 60, 7, "#14131c");
  pxText(g, "DE PROVA", 80, 104, S("#f2f0e8"), 1, "center");
  for (const x of [29, 128]) for (const y of [91, 108]) pxR(g, x, y, 1, 1, S("#5a2a08"));
}

/** By day the glass mirrors the sky; after dark someone sits at the desk behind it. */
function vidro({ g, A, noite }: CenaDaSecretaria): void {
  // The lit room skips A on purpose of staying bright: tinted, it would sink into the dark with
  // the wall.
  if (noite) {
    pxRets(g, [
      [33, 144, 40, 23, "#ffe2a8"],
      [33, 158, 40, 9, "#d8b070"],
      [38, 150, 8, 8, "#4a3a2a"],
      [39, 147, 6, 4, "#6a4a32"],
      [56, 154, 12, 4, "#f2f0e8"],
    ]);
    return;
  }
  pxR(g, 33, 144, 40, 23, A("#8ab4d8"));
  // Two slanted reflections, each climbing 1.5 and moving 0.5 to the right per step: the first
  // runs from (40, 165) to (46.5, 145.5), inside the glass.
  for (const k of [0, 1])
    for (let j = 0; j < 14; j++) pxR(g, 40 + 16 * k + 0.5 * j, 165 - 1.5 * j, 2.5, 1, A("#c4dcf0"));
  pxR(g, 33, 144, 40, 2, A("#5a7a98"));
}

/** The window where drivers enter a race. */
export function guiche(cena: CenaDaSecretaria): void {
  const { g, A } = cena;
  pxR(g, 31, 133, 44, 8, CONTORNO);
  pxR(g, 32, 134, 42, 6, A("#3aa3b8"));
  pxText(g, "INSCRICOES", 53, 134.5, A("#f2f0e8"), 1, "center");
  pxR(g, 31, 142, 44, 27, CONTORNO);
  // The glass goes between its frame and the bars, sign and counter, which would vanish under it
  // if they came first.
  vidro(cena);
  pxRets(g, [
    [52.5, 144, 1, 23, CONTORNO],
    [33, 155, 40, 1, CONTORNO],
    [40, 145.5, 26, 8, CONTORNO],
    [40.5, 146, 25, 7, A("#f4f2ea")],
    [30, 168.5, 46, 3, A("#b8b6ae")],
    [30, 171, 46, 0.5, CONTORNO],
    [36, 167, 8, 1.5, A("#f4f2ea")],
    [62, 165.5, 5, 3, A("#2a5ac8")],
  ]);
  pxText(g, "ABERTO", 53, 147, A("#c8201a"), 1, "center");
}

const AVISOS = [
  [81, 142, 6, 8],
  [88, 143, 5, 6],
  [82, 151, 5, 8],
  [88, 150, 5, 9],
] as const;

export function muralDeAvisos({ g, A, R }: CenaDaSecretaria): void {
  pxR(g, 79, 140, 16, 22, CONTORNO);
  pxR(g, 80, 141, 14, 20, A("#9a7444"));
  for (let i = 0; i < 18; i++) {
    const x = 80 + 13 * R();
    // Specks snap to half pixels: 86.3 becomes 173 / 2 = 86.5.
    pxR(g, Math.round(2 * x) / 2, Math.round(2 * (141 + 19 * R())) / 2, 0.5, 0.5, A("#7a5430"));
  }
  for (const [x, y, w, h] of AVISOS) {
    pxR(g, x, y, w, h, A("#f4f2ea"));
    // Lines of writing stop short of the lower edge: the first notice, at 142 and 8 high, gets
    // them at 144, 145.5, 147 and 148.5.
    for (let linha = y + 2; linha < y + h - 0.5; linha += 1.5) pxR(g, x + 0.5, linha, w - 1, 0.5, A("#9a9aa4"));
    pxR(g, x + w / 2 - 0.5, y - 0.5, 1, 1, A("#c8201a"));
  }
  // A chequered flag of 4 by 3 on the last notice, painted after the loop so that the writing
  // doesn't cross it.
  for (let i = 0; i < 12; i++) {
    const cor = ((i % 4) + Math.floor(i / 4)) % 2 ? "#f2f0e8" : "#14131c";
    pxR(g, 89 + (i % 4), 151 + Math.floor(i / 4), 1, 1, A(cor));
  }
}

export function porta({ g, A, noite }: CenaDaSecretaria): void {
  pxRets(g, [
    [99, 140, 24, 61, CONTORNO],
    [100, 141, 22, 60, A("#2a6a7a")],
    [100, 141, 2, 60, A("#3a8a9a")],
    [120, 141, 2, 60, A("#1a4a5a")],
    [104, 146, 14, 14, CONTORNO],
    [105, 147, 12, 12, noite ? "#ffe2a8" : A("#8ab4d8")],
    [110.5, 147, 1, 12, CONTORNO],
    [103, 188, 16, 10, A("#1a4a5a")],
    [103, 188, 16, 1, A("#5aa0b0")],
    [117, 170, 2, 5, A("#d8d6ce")],
    [103, 165, 16, 1, A("#1a4a5a")],
    [103, 180, 16, 1, A("#1a4a5a")],
    [108, 134, 6, 4, CONTORNO],
    [109, 137, 4, 2, noite ? "#fff2c8" : A("#e8e4d8")],
  ]);
}

export function arCondicionado({ g, A }: CenaDaSecretaria): void {
  // Pipe and damp streak come before the unit, whose outline then covers the top of the pipe.
  pxRets(g, [
    [130, 145, 0.5, 6, A("#5a5a64")],
    [128, 151, 5, 40, "rgba(40,40,60,.25)"],
    [123, 133, 15, 13, CONTORNO],
    [124, 134, 13, 11, A("#d8dce4")],
    [135, 134, 2, 11, A("#9aa0ac")],
    [125, 143, 3, 1, A("#3a8a3a")],
  ]);
  for (let i = 0; i < 5; i++) pxR(g, 125, 135 + 1.5 * i, 9, 0.5, A("#7a808c"));
}
