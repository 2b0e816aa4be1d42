/*
 * Paints the parts shop on the city map in two steps that the caller runs apart. miniPecaFacilMapa
 * does the plot, the building, its window and the van; nomeDaPecaFacil writes the name, which lies
 * outside the plot.
 */
import type { Contexto } from "../../../platform";
import { pxText } from "../../../shell";
import { pxR, pxRets, type Ret } from "../../art";
import { loteMapa } from "../small-pieces";

const LARANJA = "#c94a0d";
const PACOTES = ["#3f86e8", "#3ac08a", "#e2661f", "#e0b02a", "#c8313a"] as const;

const PREDIO: readonly Ret[] = [
  [211, 295, 55, 24, "#00000048"],
  [209, 292, 53, 7, "#d6d3ca"],
  [209, 292, 53, 0.5, "#f6f4ee"],
  [216, 293.5, 8, 3.5, "#a8a59c"],
  [216, 293.5, 8, 0.5, "#f6f4ee"],
  [242, 294, 5, 3, "#8a8893"],
  [209, 304, 53, 13, "#e9e7e0"],
  [209, 304, 53, 1, "#b8b5aa"],
  [208, 299, 55, 5, LARANJA],
  [208, 299, 55, 0.5, "#ff8a4a"],
  [212.5, 305.5, 23, 10, "#8a8893"],
  [213, 306, 22, 9, "#9fd0ff"],
  [213, 306, 22, 1, "#d8eeff"],
  [213, 313, 22, 0.5, "#6a8aaa"],
  [239.5, 305.5, 15, 11.5, "#8a8893"],
  [240, 306, 14, 11, "#5d626e"],
  [256.5, 307, 4, 10, "#3a3c46"],
  [257, 307.5, 3, 5, "#9fd0ff"],
];

const PERUA: readonly Ret[] = [
  [256, 322, 11, 1.5, "#00000050"],
  [255, 315, 7.5, 6, "#f2f0e8"],
  [255, 315, 7.5, 1.5, LARANJA],
  [256.5, 317.5, 4, 1.5, "#ffb27a"],
  [262.5, 316.5, 3.5, 4.5, "#c8313a"],
  [263.5, 317, 2, 1.5, "#9fd0ff"],
  [256, 320.5, 2, 2, "#14131c"],
  [262.5, 320.5, 2, 2, "#14131c"],
];

/** The parts shop. */
export function miniPecaFacilMapa(g: Contexto): void {
  loteMapa(g, 206, 290, 60, 34, "#8b8893");
  pxRets(g, PREDIO);
  // Five packages, 4 units apart, from x 215 to 233, standing on the shelf line at y 313. The
  // glass ends at 235, so a sixth colour would put a package outside it.
  for (const [i, cor] of PACOTES.entries()) {
    pxR(g, 215 + 4 * i, 308, 2, 5, cor);
    pxR(g, 215 + 4 * i, 310, 2, 0.5, "#f2e2b8");
  }
  for (let y = 307.5; y < 317; y += 1.5) pxR(g, 240, y, 14, 0.5, "#454a55");
  // The pavement hides the end of the building's shadow, which reaches y 319. The van comes later
  // still, as its top at 315 stands before the foot of the door.
  pxR(g, 207, 317, 58, 7, "#a5a2ad");
  pxR(g, 207, 317, 58, 0.5, "#bcb9c4");
  pxRets(g, PERUA);
}

/** Its name on the ground below the plot: written last, so that no neighbour covers it. */
export function nomeDaPecaFacil(g: Contexto): void {
  // A dark copy half a unit to the right and down goes first, as a shadow. 236 is the middle of
  // the plot, 206 + 60 / 2, and 327 lies 3 units below its end.
  pxText(g, "PECA FACIL", 236.5, 327.5, "#00000088", 1, "center");
  pxText(g, "PECA FACIL", 236, 327, "#ffb27a", 1, "center");
}
