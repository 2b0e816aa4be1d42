/*
 * Paints the club on the city map in fixed coordinates: lot and bays, then the building with its
 * roof fittings and sign, then the cars in front. Each shadow comes before the body that it
 * belongs to, which covers most of it.
 */
import type { Contexto } from "../../../platform";
import { pxText } from "../../../shell";
import { pxR, pxRets } from "../../art";
import { carroMapa, loteMapa } from "../small-pieces";

const CARROS = [
  [303, "#c8313a"],
  [321, "#e8e6e0"],
  [339, "#e0b02a"],
  [357, "#3f86e8"],
] as const;

/** Clube 201, the way to the online races. */
export function miniClubeMapa(g: Contexto): void {
  // The same rectangle as the club's `box` in `LUGARES`; moving one without the other parts the
  // picture from the area to press.
  loteMapa(g, 296, 38, 76, 40, "#3a3944");
  // Lines stand 9 apart from 302 on; the cars, 18 apart from 303, fill every second bay.
  for (let x = 302; x < 372; x += 9) pxR(g, x, 64, 0.5, 13, "#cfcbbd");
  pxRets(g, [
    [300, 42, 68, 21, "#00000050"],
    [298, 39, 68, 21, "#1d3a6a"],
    [299, 40, 66, 18, "#2f5fa8"],
    [299, 40, 66, 0.5, "#6a9ae0"],
  ]);
  for (let x = 304; x < 365; x += 6) pxR(g, x, 40.5, 0.5, 17.5, "#28508f");
  pxRets(g, [
    // Air conditioners, and the neon along the eave.
    [303, 45, 7, 5, "#00000050"],
    [302, 44, 7, 5, "#b8bcc4"],
    [302, 44, 7, 0.5, "#e2e6ee"],
    [303.5, 45.5, 4, 2.5, "#5a5f6c"],
    [303, 53, 7, 5, "#00000050"],
    [302, 52, 7, 5, "#b8bcc4"],
    [302, 52, 7, 0.5, "#e2e6ee"],
    [303.5, 53.5, 4, 2.5, "#5a5f6c"],
    [299, 58.5, 66, 0.5, "#8ad0ff"],
    [328, 57, 8, 3, "#0b0a10"],
    [329, 57.5, 2.5, 2.5, "#ffe2a0"],
    [332.5, 57.5, 2.5, 2.5, "#ffe2a0"],
    [317, 45, 32, 11, "#00000050"],
    [316, 44, 32, 11, "#0b0a10"],
    [316, 44, 32, 0.5, "#ffd27a"],
    [316, 54.5, 32, 0.5, "#ffd27a"],
  ]);
  // 332 is the middle of the sign, which spans 316 to 348.
  pxText(g, "201", 332, 46, "#ffd27a", 1, "center");
  pxRets(g, [
    [358, 40, 1, 12, "#c9c6be"],
    [355.5, 42.5, 6, 0.5, "#c9c6be"],
    [356.5, 45, 4, 0.5, "#c9c6be"],
    [358, 39, 1, 1, "#ff5a4a"],
  ]);
  for (const [x, cor] of CARROS) carroMapa(g, x, 66, cor, true);
}
