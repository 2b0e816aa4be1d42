import { pxLarg, pxText } from "../../shell";
import { POSTO_LAMPADAS, POSTO_PILARES, pxR, pxRets } from "../art";
import { logoPostoBrasil } from "../../venues";
import type { CenaDoPosto } from "./scene";

/** The two tubes of a lamp: offset, y, width, height. */
export const TUBOS = [
  [0, 80, 22, 2.5],
  [3, 85, 18, 3],
] as const;

export const FORRO = "#3c4a56";

/** Layers of lit air, each shorter than the one beneath: the light ends in steps instead of at a line. */
const CAMADAS_DE_AR = 5;

/** The air under the lamps glows, less and less towards the ground. */
export function arIluminado({ g }: CenaDoPosto): void {
  for (let y = 90; y < 198; y += 2) {
    const alfa = (0.13 * (1 - (y - 90) / 110)) / CAMADAS_DE_AR;
    for (let i = 0; i < CAMADAS_DE_AR; i++)
      pxR(g, 32 + 4 * i, y, 448 - 8 * i, 2, `rgba(232,240,255,${alfa.toFixed(4)})`);
  }
}

export function pilaresDoPosto({ g, L }: CenaDoPosto): void {
  for (const x of POSTO_PILARES) {
    pxRets(
      g,
      [
        [12, 92, 2, 108, "#00000044"],
        [-1, 199, 15, 2, "#00000055"],
        [0, 90, 12, 110, L("#d8dce4")],
        [0, 90, 1, 110, L("#ffffff")],
        [10, 90, 2, 110, L("#a4a8b4")],
        [0, 140, 12, 54, L("#1f8a3a")],
        [0, 140, 1, 54, L("#4cb868")],
        [10, 140, 2, 54, L("#156a2a")],
        [0, 150, 12, 4, L("#f2d21b")],
      ],
      x,
      0,
    );
    logoPostoBrasil(g, x + 2.5, 160);
    for (let i = 0; i < 6; i++) pxR(g, x, 194 + i, 12, 1, i % 2 ? "#14131c" : L("#e0b02a"));
  }
  extintor({ g, L });
  avisoNoPilar({ g, L });
}

type Luz = Pick<CenaDoPosto, "g" | "L">;

const extintor = ({ g, L }: Luz): void =>
  pxRets(g, [
    [317, 174, 2, 2, "#14131c"],
    [319, 174.5, 2.5, 1, "#14131c"],
    [314.5, 176, 7, 15.5, "#14131c"],
    [315, 176, 6, 15, L("#c8201a")],
    [315.5, 176.5, 1, 13, L("#ff6a58")],
    [315, 181, 6, 4, L("#f2f0e8")],
  ]);

const avisoNoPilar = ({ g, L }: Luz): void =>
  pxRets(g, [
    [72, 120, 8, 10, L("#e8e8ec")],
    [73, 121.5, 6, 1.5, L("#c8201a")],
    ...[124.5, 126, 127.5].map((y) => [73, y, 6, 0.5, "#6a6a78"] as const),
  ]);

/** The lit housing under the canopy, its sign band and lettering. */
export function coberturaDoPosto({ g }: CenaDoPosto): void {
  pxR(g, 36, 76, 440, 15, "#1c242c");
  pxR(g, 37, 77, 438, 13, FORRO);
  for (let x = 40; x < 475; x += 4) pxR(g, x, 77, 0.5, 13, "#34414c");
  for (const x of POSTO_LAMPADAS) {
    for (const [dx, y, largura, h] of TUBOS) {
      // The last lamp is cut by the end of the housing.
      const w = Math.min(largura, 474 - x - dx);
      pxR(g, x + dx, y, w, h, "#d8e8f8");
      pxR(g, x + dx + 1, y + 0.5, w - 2, h - 1, "#ffffff");
    }
  }
  pxR(g, 36, 89, 440, 2, "#14181e");

  pxRets(g, [
    [34, 54, 444, 24, "#0a1a10"],
    [35, 55, 442, 3, "#f2d21b"],
    [35, 58, 442, 13, "#1f8a3a"],
    [35, 58, 442, 0.5, "#4cc06a"],
    [35, 71, 442, 2, "#f2d21b"],
    [35, 73, 442, 4, "#1f8a3a"],
  ]);
  for (let x = 63; x < 477; x += 28) pxR(g, x, 58, 0.5, 13, "#23963f");
  for (let x = 38; x < 474; x += 10) pxR(g, x, 74, 5, 2, "#f2d21b");

  const nome = "POSTO BRASIL";
  pxText(g, nome, 263, 60, "#0e4a1e", 2, "center");
  pxText(g, nome, 262, 59, "#ffd23a", 2, "center");
  logoPostoBrasil(g, 262 - pxLarg(nome, 2) / 2 - 22, 58, 2);
  for (const x of [44, 455]) logoPostoBrasil(g, x, 60);
  pxText(g, "AUTO POSTO", 104, 62, "#f2f0e8", 1, "center");
  pxText(g, "24 HORAS", 404, 62, "#f2f0e8", 1, "center");
}
