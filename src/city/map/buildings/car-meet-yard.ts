/*
 * Paints the meeting yard on the city map in fixed map coordinates, from the ground up: lot,
 * noise, markings, cars, lamps, gate. Later pieces cover earlier ones, so the order of the calls
 * matters.
 */
import type { Contexto } from "../../../platform";
import { pxR, pxRets, rngCena, ruido } from "../../art";
import { carroMapa, loteMapa } from "../small-pieces";

const SEMENTE = 197;

/**
 * x is a bay line plus 1.5: the lines run 385.5, 393.5 and so on, five to a row. One bay above and
 * two below stay empty.
 */
const CARROS = [
  [387, 203, "#c8313a"],
  [395, 203, "#e8e6e0"],
  [411, 203, "#3f86e8"],
  [419, 203, "#e0b02a"],
  [387, 223, "#1d1d22"],
  [403, 223, "#b8bec8"],
  [411, 223, "#e2661f"],
] as const;

const LAMPADAS = ["#ffd27a", "#ff8c5a", "#8ad0ff"] as const;

/** The yard behind the fuel station, where the cars meet. */
export function miniPatioMapa(g: Contexto): void {
  loteMapa(g, 384, 200, 42, 36, "#3a3944");
  ruido(g, 384, 200, 42, 36, ["#414050", "#34333e", "#3e3d4a", "#30303a"], 0.3, rngCena(SEMENTE));
  pxRets(g, [
    [384, 200, 42, 1.5, "#d9d6cc"],
    [384, 200.5, 42, 0.5, "#1f8a3a"],
    [384, 201, 42, 0.5, "#e0b02a"],
  ]);
  for (const y of [203, 223]) for (let x = 385.5; x <= 423.5; x += 8) pxR(g, x, y, 0.5, 11, "#cfcbbd");
  for (let x = 388; x < 426; x += 6) pxR(g, x, 218, 3, 0.5, "#bfb04a");
  for (const [x, y, cor] of CARROS) carroMapa(g, x, y, cor, true);
  // x grows by 5, so `n` grows by 1 and neighbours differ in height and colour: 386 gives 77,
  // hence 216.5 and the third colour; 391 gives 78, hence 216 and the first.
  for (let x = 386; x <= 421; x += 5) {
    const n = Math.floor(x / 5);
    pxR(g, x, n % 2 ? 216.5 : 216, 1, 1, LAMPADAS[n % LAMPADAS.length]);
  }
  pxR(g, 381, 214, 3, 8, "#3b3a44");
  pxR(g, 381, 214, 3, 1, "#ffd27a");
}
