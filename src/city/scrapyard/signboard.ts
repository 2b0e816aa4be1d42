/*
 * Paints the big sign on the roof, its wrecked car and a small flag. It uses the `branca` light
 * throughout, whatever the place. `RR` serves the specks and then the three texts in turn, so a
 * change in one shifts the wobble of those after it; the car draws from the shared `R` instead.
 */
import { pxDisco } from "../../shell";
import { pxR, rngCena } from "../art";
import type { CenaDoDesmanche, Cor } from "./light";
import { textoPintadoDesm } from "./painted-lettering";
import { carcacaDesm } from "./wreck";

const TABUAS = ["#e8c02a", "#e0b828", "#ecc632", "#dcb424"];
const [X0, Y0, X1, Y1] = [446, 42, 632, 94];

function tabuas({ g }: CenaDoDesmanche, C: Cor, RR: () => number): void {
  for (const x of [464, 610]) {
    pxR(g, x, 94, 5, 12, "#0a0a0e");
    pxR(g, x + 1, 94, 3, 12, C("#5a4a3a"));
  }
  pxR(g, X0, Y0, X1 - X0, Y1 - Y0, "#0a0a0e");
  for (let k = 0, y = 43; y < 93; k++, y += 8) {
    // Planks are 7 px with a 1 px seam. The seventh starts at 91 and is cut to 2 px, so it does
    // not cover the frame's lower edge at 93.
    pxR(g, 447, y, 184, Math.min(7, 93 - y), C(TABUAS[k % 4]));
    if (y + 7 < 93) pxR(g, 447, y + 7, 184, 1, C("#a07a10"));
  }
  for (let i = 0; i < 60; i++) {
    const x = Math.round(449 + 178 * RR());
    const y = Math.round(44 + 47 * RR());
    const w = 1 + Math.round(3 * RR());
    pxR(g, x, y, w, 1, C(RR() < 0.5 ? "#8a6a3a" : "#c89a1a"));
  }
  for (const x of [450, 626]) for (const y of [46, 88]) pxR(g, x, y, 2, 2, C("#3a3a42"));
}

function bandeirinha({ g }: CenaDoDesmanche, C: Cor): void {
  pxR(g, 618, 8, 2, 34, "#0a0a0e");
  pxR(g, 618, 8, 0.5, 34, C("#8a8e98"));
  pxR(g, 620, 9, 18, 12, C("#3a8a4a"));
  for (let j = 0; j < 10; j++) {
    // Half the width of a diamond's row: 1 at the tip, 6 in the two middle rows, then back to 1.
    const w = Math.round(7 * (1 - Math.abs(j - 4.5) / 5));
    pxR(g, 629 - w, 10 + j, 2 * w, 1, C("#d8c040"));
  }
  pxDisco(g, 629, 15, 3, C("#2a4a9a"));
  pxR(g, 626, 14.5, 7, 1, C("#e8e4d8"));
}

/** The big board on the shack's roof, with a car on top of it. */
export function letreiroDoTelhado(cena: CenaDoDesmanche): void {
  const { g, R, branca: C } = cena;
  const RR = rngCena(1980);
  tabuas(cena, C, RR);
  textoPintadoDesm(g, "DESMANCHE", 545, 47, C("#c8261a"), 3, RR, C("#5a2a08"));
  textoPintadoDesm(g, "DO GIOVANI", 545, 65, C("#14131c"), 2, RR);
  textoPintadoDesm(g, "TEM DE TUDO, TUDO DE RUIM", 541, 80, C("#1f4fa8"), 1, RR);
  pxR(g, 543, 87, 48, 1, C("#c8261a"));
  carcacaDesm(g, R, 492, 16, 96, 24, "#d8d0c0", C, { quebrado: true, porta: "#c8313a" });
  // The car's box ends at 40 and the board starts at 42; these struts bridge the gap.
  for (const x of [508, 572]) pxR(g, x, 38, 1, 4, "#3a3a42");
  bandeirinha(cena, C);
}
