/*
 * Paints the player's garage on the city map at fixed town coordinates. miniGaragemMapa lays the
 * plot and its walls, then roof, front, gate, window and pavement, and the tyres last. The helpers
 * share nothing but the context and the palette, so depth comes from the order alone.
 */
import type { Contexto } from "../../../platform";
import { pxR, pxRets } from "../../art";
import { loteMapa, pneusLado } from "../small-pieces";

const TELHA = "#7c3b27";
const FRENTE = "#d8c690";
const CARRO = "#e2661f";

function telhadoDeBarro(g: Contexto): void {
  pxR(g, 76, 286, 52, 13, "#00000050");
  pxR(g, 74, 284, 52, 13, TELHA);
  // The rows fall on odd y, so y % 4 is 1 and 3 by turns: joints start at 76 on row 285 and at 78
  // on row 287, half of their spacing of 4.
  for (let y = 285; y < 296; y += 2) {
    pxR(g, 74, y, 52, 1, "#a9573a");
    // The joints of every other row are offset, as tiles lie.
    for (let x = 75 + (y % 4); x < 126; x += 4) pxR(g, x, y, 0.5, 1, TELHA);
  }
  pxR(g, 74, 284, 52, 1, "#c9744f");
  pxR(g, 74, 296, 52, 1, "#4e2216");
}

/** The car behind the gate, under the door that is rolled up. */
function vao(g: Contexto): void {
  // From back to front: the opening, the car, then the rolled door, whose lower edge at 301.5
  // hides the top of the opening. The bars follow after the list, so that the car shows between
  // them.
  pxRets(g, [
    [78, 300, 32, 13, "#8a7e64"],
    [79, 301, 30, 12, "#b8a878"],
    [79, 301, 30, 2, "#8f8260"],
    [82, 309, 18, 2, "#00000050"],
    [87, 304.5, 7, 2, CARRO],
    [92, 305, 1.5, 1.5, "#9fd0ff"],
    [88.5, 305, 2.5, 1.5, "#9fd0ff"],
    [84, 306, 14, 3, CARRO],
    [84, 306, 14, 0.5, "#ff9a4a"],
    [97, 306.5, 1, 1, "#fff2c0"],
    [85, 308, 2.5, 2.5, "#14131c"],
    [94, 308, 2.5, 2.5, "#14131c"],
    [77, 297.5, 34, 4, "#b4b2aa"],
  ]);
  for (let y = 299; y < 301.5; y += 1.5) pxR(g, 77, y, 34, 0.5, "#8a8880");
  for (let x = 80; x <= 108; x += 2) {
    pxR(g, x, 303, 0.5, 10, "#24262c");
    pxR(g, x, 302.5, 0.5, 0.5, "#d8dce4");
  }
  for (const y of [306, 312]) pxR(g, 79, y, 30, 0.5, "#24262c");
}

function janelaComGrade(g: Contexto): void {
  pxRets(g, [
    [112.5, 299.5, 10, 8, "#8a7e64"],
    [113, 300, 9, 7, "#8fc4f0"],
    [113, 300, 9, 1, "#c4e2fa"],
    [112, 307, 11, 1, "#efe2b8"],
    [116.5, 297.5, 2, 1, "#24262c"],
    [116.5, 298.5, 2, 0.5, "#ffe2a0"],
  ]);
  for (let x = 114.5; x < 122; x += 1.5) pxR(g, x, 300, 0.5, 7, "#3a4a5e");
}

/** The player's garage, with the car at the gate. */
export function miniGaragemMapa(g: Contexto): void {
  loteMapa(g, 70, 282, 62, 40, "#8f8c97");
  pxRets(g, [
    [70, 282, 62, 2, "#c9bf9f"],
    [70, 284, 1.5, 30, "#b8ae90"],
    [130.5, 284, 1.5, 30, "#a39a80"],
  ]);
  // The roof's shadow reaches y 299, two units into the front wall. The wall, painted next, hides
  // that part and leaves the strip at its right, from 126 to 128.
  telhadoDeBarro(g);
  pxRets(g, [
    [76, 313, 52, 2, "#00000048"],
    [74, 297, 52, 16, FRENTE],
    [74, 297, 52, 1, "#b8a670"],
    [74, 309, 52, 4, "#9c5a3e"],
    [74, 309, 52, 0.5, "#c07a58"],
  ]);
  vao(g);
  janelaComGrade(g);
  pxRets(g, [
    [71, 314, 60, 8, "#a5a2ad"],
    [71, 314, 60, 0.5, "#bcb9c4"],
    [92, 314, 0.5, 8, "#8f8c97"],
    [110, 314, 0.5, 8, "#8f8c97"],
    [84, 317, 4, 1.5, "#77747f"],
    [85, 316.5, 2, 2.5, "#77747f"],
    [99, 319, 3, 1, "#7f7c88"],
  ]);
  // The point lies on the front wall, so the tyres have to follow it.
  pneusLado(g, 123, 310, 4);
}
