import { type Picture, picture } from "../pixels/png";
import { smoothed } from "../pixels/shapes";
import { Canvas, SCALE } from "./canvas";
import type { CarDesign, Frame, Wheel } from "./design";
import { evened, GAP_TONE, tone } from "./gloss";
import type { Model } from "./models";
import { clearTail, cutArches, pressShell } from "./shell";

export interface Body {
  model: Model;
  design: CarDesign;
  art: Picture;
  mask: Picture;
  ground: number;
  wheels: readonly [Wheel, Wheel];
  /** Degrees of pitch at which the tail touches the road. */
  wheelie: number;
  /** Mouth of the tailpipe. */
  tailpipe: readonly [number, number];
}

const hundredth = (v: number): number => Math.round(v * 100) / 100;

/** The pitch that the simulation derives for models without one of their own. */
const wheelieOf = (model: Model, rear: Wheel): number =>
  model.wheelie === undefined
    ? Math.max(12, Math.min(34, (Math.atan2(0.95 * rear.r, rear.cx) * 180) / Math.PI))
    : model.wheelie;

export function drawBody(model: Model, design: CarDesign): Body {
  // The roof touches the second row of the picture, wherever its curve really ends.
  const top = Math.max(...smoothed(design.shell).map(([, y]) => y));
  const ground = design.sheet?.ground ?? Math.ceil(top * SCALE) + 1;
  const car = new Canvas(
    design.sheet?.w ?? Math.round(design.length * SCALE) + 4,
    design.sheet?.h ?? ground + 1,
    ground,
  );
  const rear = { cx: hundredth(car.x(design.axle)), cy: hundredth(ground - model.radius), r: model.radius };
  const r = model.frontRadius ?? model.radius;
  const wheels = [rear, { cx: hundredth(rear.cx + model.wheelbase), cy: hundredth(ground - r), r }] as const;
  const wheelie = wheelieOf(model, rear);
  const frame: Frame = { model, design, wheels, wheelie: (wheelie * Math.PI) / 180 };
  pressShell(car, design, frame);
  cutArches(car, design, frame);
  for (const part of design.parts) part(car, frame);
  clearTail(car, frame);
  const tailpipe = drawTailpipe(car, frame);
  return { model, design, ...develop(car), ground, wheels, wheelie, tailpipe };
}

/** The end of the factory pipe, tucked under the bumper where the tail still clears the road. */
function drawTailpipe(car: Canvas, { design }: Frame): readonly [number, number] {
  const x = Math.round(car.x(design.tailpipe?.[0] ?? 5));
  let y = design.tailpipe ? Math.round(car.y(design.tailpipe[1])) : car.h - 1;
  if (!design.tailpipe) while (y > 0 && !car.isSolid(x + 6, y)) y--;
  return [x, y];
}

/** Turns light into flat tones, and splits off the mask that tells the game where paint is. */
function develop(car: Canvas): { art: Picture; mask: Picture } {
  const art = picture(car.w, car.h);
  const mask = picture(car.w, car.h);
  const table = evened(car.light.filter((_, i) => car.kind[i] === 1 && !car.gap[i]));
  for (let i = 0; i < car.kind.length; i++) {
    if (car.kind[i] === 0) continue;
    if (car.kind[i] === 1) {
      const t = car.gap[i] ? GAP_TONE : tone(evenedAt(table, car.light[i]), car.accent[i]);
      art.data.set([t, t, t, 255], i * 4);
      mask.data.set([255, 255, 255, 255], i * 4);
    } else art.data.set([...car.rgb.subarray(i * 3, i * 3 + 3), 255], i * 4);
  }
  return { art, mask };
}

function evenedAt(table: readonly (readonly [number, number])[], light: number): number {
  for (let k = 1; k < table.length; k++) {
    const [a, ta] = table[k - 1];
    const [b, tb] = table[k];
    if (light <= b) return ta + ((light - a) / (b - a)) * (tb - ta);
  }
  return table[table.length - 1][1];
}
