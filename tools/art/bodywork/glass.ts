import { TONS_VIDRO } from "../../../src/art/measure/glass";
import type { Shape } from "../pixels/shapes";
import type { Rgb } from "./canvas";
import type { Part } from "./design";
import { chrome, RUBBER } from "./materials";

const DEEP = 2;

/** Slanted reflections: where a band begins (art pixels along the slant), how wide it is, its tone, how far down. */
const REFLECTIONS: [from: number, width: number, tone: number, reach: number][] = [
  [0, 12, 3, 0.72],
  [12, 4, 4, 0.72],
  [19, 3, 3, 1],
  [60, 5, 3, 0.5],
  [68, 2, 3, 0.8],
];

export interface WindowLook {
  /** What holds the pane: black rubber, or rubber in a bright frame. */
  frame?: "rubber" | "chrome";
  /** Where its reflections start, from 0 at the rear edge to 1 at the front one. */
  shine?: number;
}

export const window =
  (shape: Shape, { frame = "rubber", shine = 0.32 }: WindowLook = {}): Part =>
  (car) => {
    const pane = new Set<number>();
    let [x0, x1, y0, y1] = [car.w, 0, car.h, 0];
    car.fill(shape, (x, y) => {
      pane.add(car.at(x, y));
      x0 = Math.min(x0, x);
      x1 = Math.max(x1, x);
      y0 = Math.min(y0, y);
      y1 = Math.max(y1, y);
    });
    const around = (reach: number, each: (x: number, y: number) => void) => {
      const r = Math.ceil(reach);
      for (let y = y0 - r; y <= y1 + r; y++) {
        for (let x = x0 - r; x <= x1 + r; x++) {
          if (pane.has(car.at(x, y))) continue;
          let touches = false;
          for (let dy = -r; dy <= r && !touches; dy++) {
            for (let dx = -r; dx <= r && !touches; dx++) {
              touches = dx * dx + dy * dy <= reach * reach && pane.has(car.at(x + dx, y + dy));
            }
          }
          if (touches && car.isSolid(x, y)) each(x, y);
        }
      }
    };
    if (frame === "chrome") around(3.2, (x, y) => car.trim(x, y, chrome(y <= (y0 + y1) / 2 ? 0.3 : 0.8, x, y) as Rgb));
    around(2.3, (x, y) => car.trim(x, y, RUBBER));
    const start = x0 + (x1 - x0) * shine + (y1 - y0) * 0.35;
    for (const i of pane) {
      const x = i % car.w;
      const y = Math.floor(i / car.w);
      car.trim(
        x,
        y,
        TONS_VIDRO[reflection(x - start, y - y0, y1 - y0, !pane.has(i - car.w) || !pane.has(i - 2 * car.w))],
      );
    }
  };

/** The tone of one pixel of a pane, `dx` from where the reflections start. */
function reflection(dx: number, down: number, height: number, underFrame: boolean): number {
  if (underFrame) return 0;
  // Two rows to the step give the slant a clean edge.
  const along = dx + (down >> 1);
  const band = REFLECTIONS.find(
    ([from, width, , reach]) => along >= from && along < from + width && down < reach * height - (along - from) * 0.5,
  );
  return band ? band[2] : DEEP;
}
