/*
 * Paints the yard's back wall: metal sheets from left to right, barbed wire over them, then three
 * painted marks. `cerca` is a generator that pauses after each sheet and after the wire, so its
 * caller can spread the work. The sheets draw from the scene's shared `R`, so one draw more or
 * less here changes what is painted later with `R`.
 */
import { pixoCen, sorteia } from "../../shell";
import { pxR, tomCor } from "../art";
import type { CenaDoDesmanche } from "./light";

/**
 * The fence runs 200 px past both ends of the 640 px stage.
 */
const DE = -200;
const ATE = 840;
const CHAPAS = ["#6a7480", "#4a6a8a", "#7a8a6a", "#8a5a3a", "#6a6e78", "#3a6a5a", "#8a7a5a", "#7a4a4a"];

/**
 * Returns the sheet's width, 18 to 39 px, from which `cerca` finds the next sheet's place.
 */
function chapa({ g, R, em }: CenaDoDesmanche, x: number): number {
  const w = 18 + Math.floor(22 * R());
  const topo = 116 + Math.floor(8 * R());
  const cor = em(x + w / 2, 160)(sorteia(R, CHAPAS));
  pxR(g, x, topo, w, 200 - topo, cor);
  for (let i = x + 1; i < x + w; i += 3) {
    pxR(g, i, topo, 1, 200 - topo, tomCor(cor, 1.14));
    pxR(g, i + 1, topo, 0.5, 200 - topo, tomCor(cor, 0.82));
  }
  pxR(g, x, topo, w, 1, tomCor(cor, 1.3));
  pxR(g, x + w - 1, topo, 1, 200 - topo, tomCor(cor, 0.6));
  for (let i = 0; i < 3; i++) {
    const fx = x + Math.floor(w * R());
    const comp = 6 + Math.floor(30 * R());
    const de = topo + Math.floor(10 * R());
    pxR(g, fx, de, 1 + Math.floor(2 * R()), comp, em(fx, 160)("#7a3e1c"));
  }
  for (const [rx, ry] of [
    [x + 2, topo + 3],
    [x + w - 3, topo + 3],
    [x + 2, 196],
  ])
    pxR(g, rx, ry, 1, 1, "#0a0a0e");
  return w;
}

/** Two strands between posts 40 apart. */
function arameFarpado({ g, em }: CenaDoDesmanche): void {
  for (let x = DE; x < ATE; x += 40) pxR(g, x, 104, 2, 16, em(x, 150)("#3a3a40"));
  for (let x = DE; x < ATE; x++) {
    const C = em(x, 150);
    const y = 108 + Math.round(2.5 * Math.sin(0.55 * x));
    pxR(g, x, y, 1, 1, C("#8a8e98"));
    if (x % 6 === 0) {
      pxR(g, x - 1, y - 1, 1, 1, C("#b8bcc4"));
      pxR(g, x + 1, y + 1, 1, 1, C("#b8bcc4"));
    }
    // `%` keeps the sign in JavaScript, so the second step is needed left of 0: -190 gives -30,
    // then 10. Values 0 and 1 are the post itself.
    const noVao = ((x % 40) + 40) % 40;
    if (noVao > 1) pxR(g, x, noVao > 20 ? 114 : 113, 1, 0.5, C("#6a6e78"));
  }
}

/** Patched sheet metal under barbed wire, from edge to edge. */
export function* cerca(cena: CenaDoDesmanche): Generator<void> {
  // Stepping by the width less one makes neighbours share a column, so no sky shows between them.
  for (let x = DE; x < ATE; yield) x += chapa(cena, x) - 1;
  arameFarpado(cena);
  yield;
  const { g, em } = cena;
  pixoCen(g, 236, 128, 5, em(236, 140)("#14131c"), 9);
  pixoCen(g, 372, 130, 4, em(380, 140)("#e8e4da"), 7);
  pixoCen(g, -60, 128, 6, em(-60, 140)("#14131c"), 9);
}
