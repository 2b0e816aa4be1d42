/*
 * Paints the garage's lift and the cart with the laptop, both at fixed places on the stage. The
 * lift is one column painter called twice with opposite sides, so that the arms point at each
 * other, plus the cables above and a control box on the left column.
 */
import type { Contexto } from "../../platform";
import { pxDisco } from "../../shell";
import { caixaHD, poligono, pxR, pxRets } from "../art";

/** Two-post lift against the back wall. */
export function elevadorGaragem(g: Contexto): void {
  // Each cable hangs over the middle of its column, at x + 3.5; the column's cap at y 18 hides its
  // lower end.
  for (const x of [179.5, 489.5]) pxR(g, x, -3, 1, 22, "#14131c");
  coluna(g, 176, 1);
  coluna(g, 486, -1);
  caixaHD(g, 187, 140, 11, 16, "#3a3d48");
  pxDisco(g, 190, 144, 1, "#39ff14");
  pxDisco(g, 194, 144, 1, "#ff3b30");
  pxR(g, 191.5, 148, 1.5, 6, "#e0b02a");
  pxR(g, 190.5, 147.5, 3.5, 1.5, "#ffe07a");
}

/** A column at x whose arm reaches to the side `d`. */
function coluna(g: Contexto, x: number, d: 1 | -1): void {
  const meio = d > 0 ? x + 5 : x + 1.5;
  pxR(g, x + 9, 26, 3, 172, "rgba(0,0,0,.22)");
  caixaHD(g, x - 4, 197, 16, 5, "#5a5f6c");
  caixaHD(g, x, 22, 9, 176, "#b8261e");
  pxRets(g, [
    [x + 0.5, 22.5, 1, 175, "#e85a4a"],
    [x + 6.5, 22.5, 2, 175, "#6e140e"],
    [meio, 26, 1.5, 168, "#2a1210"],
  ]);
  for (let i = 0; i < 6; i++) pxR(g, x + 0.5, 150 + 2 * i, 8, 2, i % 2 === 0 ? "#e0b02a" : "#14131c");
  caixaHD(g, x - 1, 18, 11, 5, "#8a1c16");
  // The left edge of an arm 30 px long: the column at 176 gets 185 to 215, the one at 486 gets 456
  // to 486.
  const braco = d > 0 ? x + 9 : x - 30;
  pxR(g, braco, 199, 30, 2, "rgba(0,0,0,.3)");
  caixaHD(g, braco, 191, 30, 4, "#8a909c");
  // The pad sits on the arm's far end: x 207 for the left column, 456 for the right.
  caixaHD(g, d > 0 ? braco + 22 : braco, 187, 8, 4, "#2a2a30");
  caixaHD(g, x, 180, 9, 12, "#5a5f6c");
  for (const y of [183, 188]) pxR(g, x + 4, y, 1, 1, "#c9ced6");
}

/** Steel cart with the laptop; its screen is lit in every frame. */
export function carrinhoDoNotebook(g: Contexto): void {
  pxR(g, 499, 200, 44, 2, "rgba(0,0,0,.35)");
  pxR(g, 505, 190, 30, 2, "#4a4e58");
  for (const x of [502, 535]) {
    pxR(g, x, 175, 3, 23, "#5a5f6c");
    pxR(g, x, 175, 0.5, 23, "#8a909c");
    pxDisco(g, x + 1, 199, 1.5, "#14131c");
  }
  caixaHD(g, 498, 171, 44, 4, "#5a5f6c");
  caixaHD(g, 504, 150, 34, 20, "#2a2a30");
  pxR(g, 506, 152, 30, 16, "#05080c");
  // The keyboard half widens from 34 to 38 px towards the viewer, and covers the lower edge of the
  // lid.
  poligono(g, "#c9ced6", [
    [504, 168],
    [538, 168],
    [540, 172],
    [502, 172],
  ]);
  pxRets(g, [
    [505, 169, 32, 0.5, "#5a5f6c"],
    [505, 170, 32, 0.5, "#5a5f6c"],
    [502, 171.5, 38, 0.5, "#8a8e98"],
  ]);
}
