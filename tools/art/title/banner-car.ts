import { arteDe, desenhaCarro } from "../../../src/art";
import { mkBuild } from "../../../src/catalogue";
import { canvasDe, K } from "../../../src/platform";
import { preparaArteNoNode } from "../../art-in-node";
import type { Picture } from "../pixels/png";
import { project, W } from "./view";

/** The car of whoever has no game yet: a promise. */
const MODEL = "bravio";
const PARTS = { paint: "laranja", roda: "estrela5" };

/** Share of the picture's width at which every car of the title has its middle. */
const MIDDLE = 0.61;

/** Puts a car into the finished picture, one of its art pixels to one pixel; returns its outline on a picture as large. */
export function parkCar(scene: Picture): Picture {
  preparaArteNoNode();
  const ground = Math.round(project(0, 0, 0)[1]);
  const [c, g] = canvasDe(scene.w, scene.h);
  g.scale(K, K);
  const b = mkBuild(MODEL, PARTS);
  const length = (arteDe(MODEL, b)?.size[0] ?? 0) * K;
  if (!desenhaCarro(g, MODEL, b, (W * MIDDLE - length / 2) / K, ground / K, { estatico: true }))
    throw new Error("the title's car has no art yet");
  shadow(scene, W * MIDDLE, ground + 2, length / 2 + 6);
  const { data } = g.getImageData(0, 0, c.width, c.height);
  const outline = { w: scene.w, h: scene.h, data: new Uint8ClampedArray(data.length) };
  for (let i = 0; i < data.length; i += 4) {
    const a = data[i + 3] / 255;
    for (let k = 0; k < 3; k++) scene.data[i + k] = data[i + k] * a + scene.data[i + k] * (1 - a);
    if (a > 0.5) outline.data.fill(255, i, i + 4);
  }
  return outline;
}

/** Flat on the slabs, darker in the middle. */
function shadow(scene: Picture, cx: number, cy: number, half: number): void {
  for (const [share, keeps] of [
    [1, 0.66],
    [0.93, 0.55],
  ]) {
    const [w, h] = [half * share, 13 * share];
    for (let y = Math.ceil(cy - h); y <= cy + h; y++) {
      for (let x = Math.ceil(cx - w); x <= cx + w; x++) {
        if (((x - cx) / w) ** 2 + ((y - cy) / h) ** 2 > 1) continue;
        for (let k = 0; k < 3; k++) scene.data[(y * scene.w + x) * 4 + k] *= keeps;
      }
    }
  }
}
