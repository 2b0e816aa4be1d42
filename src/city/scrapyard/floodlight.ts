/*
 * Paints the floodlight mast and, separately, the glow of the yard's lamps. `refletor` draws the
 * solid parts in their place among the other painters. `brilhosDoPatio` has to come last, because
 * its light is added to the pixels already there.
 */
import type { Contexto } from "../../platform";
import { brilhoEm, pxR, pxRets } from "../art";
import type { CenaDoDesmanche } from "./light";

export function refletor({ g, em }: CenaDoDesmanche): void {
  // At (198, 120) `luzDoPatio` gives about 0.15, under 0.22, so the mast takes mode 0 although it
  // carries the lamp.
  const poste = em(198, 120);
  const topo = em(198, 60);
  pxRets(g, [
    [196, 46, 5, 154, "#0a0a0e"],
    [197, 46, 3, 154, poste("#5a5a62")],
    [197, 46, 1, 154, poste("#8a8a92")],
    [186, 40, 24, 4, "#0a0a0e"],
    [187, 41, 22, 2, topo("#4a4a52")],
  ]);
  for (const x of [186, 202]) {
    pxRets(
      g,
      [
        [0, 44, 10, 7, "#0a0a0e"],
        [1, 45, 8, 5, topo("#3a3a42")],
        [1, 49, 8, 2, "#ffd9a0"],
        [2, 50, 6, 1, "#ffffff"],
      ],
      x,
    );
  }
  pxR(g, 199, 140, 6, 9, "#0a0a0e");
  pxR(g, 200, 141, 4, 7, em(200, 150)("#6a6e78"));
}

/** Bands of the floodlight's cone, each wider than the one above. */
const FAIXAS = 8;

export function brilhosDoPatio(g: Contexto): void {
  for (const x of [191, 207]) brilhoEm(g, x, 50, "#ffb060", 34, 0.6);
  brilhoEm(g, 198, 52, "#ffd9a0", 12, 0.8);
  g.save();
  g.globalCompositeOperation = "lighter";
  // Band 0 is 16 px wide at y 54, band 7 is 226 px wide and ends at 198, just above the ground.
  for (let k = 0; k < FAIXAS; k++) pxR(g, 190 - 14 * k, 54 + 18 * k, 16 + 30 * k, 18, "rgba(255,170,90,.018)");
  g.restore();
  brilhoEm(g, 540, 115, "#ffd890", 44, 0.55);
  brilhoEm(g, 540, 115, "#ffffff", 6, 0.8);
  for (const x of [480, 590]) brilhoEm(g, x, 66, "#ffe0a0", 30, 0.3);
}
