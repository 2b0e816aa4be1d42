/*
 * Paints the shack's counter and the things on it, in stage coordinates. `balcao` lays a dark
 * shape first and the colours a pixel further in, then adds seams, sign, radio, mug and cat, so
 * later things cover earlier ones. The caller hands in `C`, which puts the whole group in one
 * light. Nothing here draws from the scene's generator, so changes here leave the rest of the
 * picture alone.
 */
import { pxAnel, pxDisco, pxText } from "../../shell";
import { elipse, pxR, pxRets, traco } from "../art";
import type { CenaDoDesmanche, Cor } from "./light";

function gatoDormindo({ g }: CenaDoDesmanche, C: Cor): void {
  const pelo = C("#e2862f");
  elipse(g, "#0a0a0e", 541.5, 166.5, 11.5, 5.5);
  elipse(g, pelo, 541.5, 166.5, 10.5, 4.5);
  elipse(g, C("#ffb060"), 540, 164.5, 6, 1.5);
  for (const x of [535, 539, 543]) pxR(g, x, 162.5, 1.5, 4, C("#b0601a"));
  // The tail lies around the paws.
  traco(g, "#0a0a0e", 3, [
    [532, 169],
    [544, 170.5],
  ]);
  traco(g, pelo, 1.5, [
    [532, 169],
    [544, 170],
  ]);
  elipse(g, "#0a0a0e", 550, 166, 5, 4.5);
  elipse(g, pelo, 550, 166, 4, 3.5);
  for (const x of [547, 552]) {
    // The dark ear reaches half a pixel past the fill on both sides, which leaves a thin rim.
    pxR(g, x - 0.5, 161, 3, 3, "#0a0a0e");
    pxR(g, x, 161.5, 2, 2.5, pelo);
  }
  for (const x of [548, 551.5]) pxR(g, x, 166, 1.5, 0.5, "#14131c");
  pxR(g, 550, 167.5, 1, 0.5, "#14131c");
}

function radinho({ g }: CenaDoDesmanche, C: Cor): void {
  traco(g, C("#a8aeb8"), 0.5, [
    [475, 163],
    [470, 154],
  ]);
  // Its foot is at 162 + 9 = 171, one pixel into the counter's outline at 170, so no gap shows
  // under it.
  pxR(g, 472, 162, 16, 9, "#0a0a0e");
  pxR(g, 473, 163, 14, 7, C("#3a3a44"));
  pxR(g, 479, 164.5, 7, 2, C("#e0b02a"));
  pxDisco(g, 475, 166, 1, C("#a8aeb8"));
}

export function balcao(cena: CenaDoDesmanche, C: Cor): void {
  const { g } = cena;
  pxRets(g, [
    [466, 170, 96, 30, "#0a0a0e"],
    [467, 171, 94, 4, C("#a0784a")],
    [467, 171, 94, 1, C("#c8a070")],
    [468, 175, 92, 25, C("#7a5432")],
  ]);
  for (let x = 470; x < 560; x += 10) pxR(g, x, 176, 1, 24, C("#5a3a20"));
  pxR(g, 477, 180, 70, 11, "#0a0a0e");
  pxR(g, 478, 181, 68, 9, C("#e0b02a"));
  pxText(g, "PECAS QUASE BOAS", 511.5, 183, "#14131c", 1, "center");
  radinho(cena, C);
  pxR(g, 494.5, 167, 13, 4, "#0a0a0e");
  pxR(g, 495, 167.5, 12, 3, C("#e8e4d8"));
  pxAnel(g, 517, 168, 1, 1, "#0a0a0e");
  pxR(g, 512, 165, 5, 6, "#0a0a0e");
  pxR(g, 512.5, 165.5, 4, 5, C("#c8313a"));
  gatoDormindo(cena, C);
}
