/*
 * Paints the ground from y 200 down: lit dirt, noise, stains, a puddle and wheel tracks. The dirt
 * blends from dark to lamplight by `luzDoPatio`, the same measure `em` uses, so floor and objects
 * agree on where the light falls. It pauses once after the costly-looking base and again inside
 * the noise.
 */
import { curva, elipse, pxR, rampa, ruidoEmPartes, traco } from "../art";
import { pisoIluminado } from "../station/lit-floor";
import { type CenaDoDesmanche, luzDoPatio } from "./light";

/** Oil and mud: x, y and radius. */
const MANCHAS = [
  [120, 214, 26],
  [300, 226, 18],
  [470, 236, 22],
  [40, 250, 14],
  [600, 214, 16],
] as const;

/** The dirt yard; `x0` is the screen's left edge on the stage, `W` its width. */
export function* terra({ g, R, escuro, sodio }: CenaDoDesmanche, x0: number, W: number): Generator<void> {
  pisoIluminado(g, x0, x0 + W, 200, 360, rampa(escuro("#5e4c3a"), sodio("#8a6e4e"), 6), luzDoPatio);
  yield;
  yield* ruidoEmPartes(g, x0, 200, W, 100, ["#00000030", "#ffffff14", "#00000020", "#3a2a1a40"], 0.8, R);
  pxR(g, x0, 200, W, 2, "#00000070");
  for (const [x, y, rx] of MANCHAS) {
    // Six overlapping blobs make one ragged stain. Each takes five draws from `R`, in the order
    // opacity, x, y, radius, height; a blob's outline can reach 1.4 times `rx` from the centre.
    for (let i = 0; i < 6; i++) {
      const cor = `rgba(8,6,10,${(0.16 + 0.16 * R()).toFixed(2)})`;
      const cx = x + rx * (R() - 0.5);
      const cy = y + 3 * (R() - 0.5);
      const raio = rx * (0.4 + 0.5 * R());
      elipse(g, cor, cx, cy, raio, 1.5 + 2.5 * R());
    }
  }
  elipse(g, escuro("#1a2436"), 250, 246, 30, 4);
  pxR(g, 238, 245, 14, 1, "rgba(255,170,90,.35)");
  pxR(g, 244, 247, 9, 0.5, "rgba(255,170,90,.35)");
  for (const k of [0, 7]) traco(g, "rgba(16,12,10,.3)", 2, curva([-40, 236 + k], [200, 222 + k], [460, 252 + k], 60));
}
