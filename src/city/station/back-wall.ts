/*
 * Paints the lit wall behind the forecourt across the visible width, from `x0` to `x0 + W`. Light
 * and coping come first, then joints, streaks, tags and the sign, each over the last. Joints, tags
 * and sign stand at fixed places of the scene, while the streaks are scattered by the scene's
 * random source `R`.
 */
import { pixoCen } from "../../shell";
import { placaCen } from "../../venues";
import { pxR, rampa } from "../art";
import { luzDaParede } from "./light";
import { pisoIluminado } from "./lit-floor";
import type { CenaDoPosto } from "./scene";

const TOPO = 168;
const PE = 200;
const JUNTA = 48;

/** x of the tags, two words each. */
const PIXOS = [-150, -40, 610, 700, 800];

/** The wall behind the forecourt, from edge to edge. */
export function muroDoPosto({ g, x0, W, R, A, L }: CenaDoPosto): void {
  const fim = x0 + W;
  // The light is the same all the way down.
  const luz = Float64Array.from({ length: W }, (_, i) => 0.9 * luzDaParede(x0 + i));
  // The light table counts from the left edge of the view, so `x0` is taken off the scene's x.
  pisoIluminado(g, x0, fim, TOPO, PE, rampa(A("#a49e94"), L("#b8b0a2")), (x) => luz[x - x0]);
  pxR(g, x0, 166, W, 3, A("#c8c4bc"));
  pxR(g, x0, 166, W, 0.5, A("#e0dcd4"));
  pxR(g, x0, 169, W, 0.5, "#00000055");
  // Joints sit on multiples of 48 in the scene, not on the view's edge: with `x0` = -100 the first
  // is at -96. A wider view adds joints without moving the others.
  for (let x = Math.ceil(x0 / JUNTA) * JUNTA; x < fim; x += JUNTA) pxR(g, x, 169, 1, 31, "#00000030");

  for (let i = 0; i < 70; i++) {
    // Each streak takes three draws from `R`, in the order place, length, darkness. Another draw
    // in between would change all later ones.
    const x = Math.round(W * R()) + x0;
    const h = 4 + 18 * R();
    const alfa = 0.05 + 0.08 * R();
    pxR(g, x, 169, 1, Math.round(h), `rgba(0,0,0,${alfa.toFixed(2)})`);
  }
  for (const x of PIXOS) {
    // A tag that begins up to 40 left of the view is still drawn, as its end may reach in.
    if (x - x0 <= -40 || x >= fim) continue;
    pixoCen(g, x, 176, 5, A("#1a1a20"), 8);
    pixoCen(g, x + 6, 188, 3, A("#c8201a"), 5);
  }
  placaCen(g, 160, 174, 62, 11, L("#e8e4da"), "#2a2830", "PROIBIDO RACHA", L("#b3262c"));
  pxR(g, 161, 185, 62, 1, "#00000055");
  pxR(g, x0, 198, W, 2, "#00000066");
}
