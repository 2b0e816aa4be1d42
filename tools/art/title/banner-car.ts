import { desenhaCarro } from "../../../src/art";
import { mkBuild } from "../../../src/catalogue";
import { canvasDe, K } from "../../../src/core";
import { preparaArteNoNode } from "../../art-in-node";
import type { Picture } from "../pixels/png";
import { project, W } from "./view";

/** The car of whoever has no game yet: a promise. */
const MODEL = "bravio";
const PARTS = { paint: "laranja", roda: "estrela5" };

/** Share of the picture's width at which every car of the title has its middle. */
const MIDDLE = 0.61;

/** Puts a car into the finished picture, one of its art pixels to one pixel. */
export function parkCar(scene: Picture): void {
  preparaArteNoNode();
  const ground = Math.round(project(0, 0, 0)[1]);
  const [c, g] = canvasDe(scene.w, scene.h);
  g.scale(K, K);
  const b = mkBuild(MODEL, PARTS);
  const length = 561;
  if (!desenhaCarro(g, MODEL, b, (W * MIDDLE - length / 2) / K, ground / K, { estatico: true }))
    throw new Error("the title's car has no art yet");
  const { data } = g.getImageData(0, 0, c.width, c.height);
  for (let i = 0; i < data.length; i += 4) {
    const a = data[i + 3] / 255;
    for (let k = 0; k < 3; k++) scene.data[i + k] = data[i + k] * a + scene.data[i + k] * (1 - a);
  }
}
