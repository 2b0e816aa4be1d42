import { type Picture, picture } from "../pixels/png";
import { corners, smoothed } from "../pixels/shapes";
import { Canvas, Kind, type Rgb, SCALE } from "./canvas";
import type { CarDesign, Frame, Wheel } from "./design";
import { evened, evenedAt, GAP_TONE, stepOf, toneOf } from "./gloss";
import type { Model } from "./models";
import { clearTail, cutArches, lowestTail, pressShell } from "./shell";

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

/** An empty sheet for a car's side, with its wheels in place. */
export function sheetFor(model: Model, design: CarDesign): { car: Canvas; frame: Frame } {
  // The roof touches the second row of the picture, wherever its curve really ends.
  const top = Math.max(...smoothed(corners(design.shell)).map(([, y]) => y));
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
  return { car, frame: { model, design, wheels, wheelie: (wheelie * Math.PI) / 180 } };
}

export function drawBody(model: Model, design: CarDesign): Body {
  const { car, frame } = sheetFor(model, design);
  pressShell(car, design, frame);
  for (const part of design.parts) part(car, frame);
  cutArches(car, design, frame);
  clearTail(car, frame);
  fillIslands(car);
  const tailpipe = drawTailpipe(car, frame);
  const { wheels } = frame;
  return { model, design, ...develop(car), ground: car.ground, wheels, wheelie: wheelieOf(model, wheels[0]), tailpipe };
}

/** Smaller patches of paint than this, pixels, are what panes and trims left over around them. */
const ISLAND = 90;

/** Leftovers of paint beside a trim take the colour of the trim. */
function fillIslands(car: Canvas): void {
  const { w, h, kind, rgb } = car;
  const seen = new Uint8Array(w * h);
  for (let start = 0; start < kind.length; start++) {
    if (kind[start] !== Kind.Paint || seen[start]) continue;
    const patch = [start];
    seen[start] = 1;
    let trim = -1;
    for (let n = 0; n < patch.length; n++) {
      const i = patch[n];
      for (const d of [1, -1, w, -w]) {
        const k = i + d;
        if (kind[k] === Kind.Trim) trim = k;
        else if (kind[k] === Kind.Paint && !seen[k]) {
          seen[k] = 1;
          patch.push(k);
        }
      }
    }
    if (trim < 0 || patch.length > ISLAND) continue;
    const [r, g, b] = rgb.subarray(trim * 3, trim * 3 + 3);
    for (const i of patch) car.trim(i % w, Math.floor(i / w), [r, g, b]);
  }
}

/**
 * The end of the factory pipe shows below the rear valance, behind the body. It hangs exactly as low as the car's
 * wheelie allows, so it is what first touches the road.
 */
function drawTailpipe(car: Canvas, frame: Frame): readonly [number, number] {
  const [rear] = frame.wheels;
  const x0 = 2 * Math.round(car.x(typeof frame.design.tailpipe === "number" ? frame.design.tailpipe : 9) / 2);
  const bottom = Math.round(car.ground - lowestTail(frame, x0));
  if (frame.design.tailpipe === "none") return [x0, bottom - 2];
  const pipe = [PIPE[0], PIPE[1], PIPE[1], PIPE[2]];
  for (let x = x0; x < Math.min(rear.cx - rear.r, x0 + 18); x++) {
    const open = pipe.map((_, k) => !car.isSolid(x, bottom - pipe.length + k));
    // It ends where the body hides it, and does not come out again beside the wheel.
    if (!open.includes(true)) break;
    pipe.forEach((colour, k) => {
      const mouth = x < x0 + 2 && k > 0 && k < 3;
      if (open[k]) car.trim(x, bottom - pipe.length + k, mouth ? PIPE[3] : colour);
    });
  }
  return [x0, bottom - 2];
}

const PIPE: readonly Rgb[] = [
  [160, 160, 164],
  [116, 114, 116],
  [72, 70, 74],
  [20, 20, 24],
];

/** Turns light into flat tones, and splits off the mask that tells the game where paint is. */
export function develop(car: Canvas): { art: Picture; mask: Picture } {
  const art = picture(car.w, car.h);
  const mask = picture(car.w, car.h);
  const table = evened(car.light.filter((_, i) => car.kind[i] === Kind.Paint && !car.gap[i]));
  const steps = Int8Array.from(car.light, (light, i) =>
    car.kind[i] === Kind.Paint ? stepOf(evenedAt(table, light)) : -1,
  );
  tidy(steps, car.w);
  for (let i = 0; i < car.kind.length; i++) {
    if (car.kind[i] === Kind.Nothing) continue;
    if (car.kind[i] === Kind.Paint) {
      const t = car.gap[i] ? GAP_TONE : toneOf(steps[i], car.accent[i]);
      art.data.set([t, t, t, 255], i * 4);
      mask.data.set([255, 255, 255, 255], i * 4);
    } else art.data.set([...car.rgb.subarray(i * 3, i * 3 + 3), 255], i * 4);
  }
  return { art, mask };
}

/** Bands of one tone have no stray pixels: one that stands alone joins its neighbours. */
function tidy(steps: Int8Array, w: number): void {
  const around = [-w - 1, -w, -w + 1, -1, 1, w - 1, w, w + 1];
  for (let pass = 0; pass < 2; pass++) {
    const before = steps.slice();
    for (let i = w + 1; i < steps.length - w - 1; i++) {
      if (before[i] < 0) continue;
      let alike = 0;
      for (const d of around) if (before[i + d] === before[i]) alike++;
      if (alike >= 2) continue;
      const near = around.map((d) => before[i + d]).filter((s) => s >= 0);
      if (near.length >= 5) steps[i] = near.sort((a, b) => a - b)[near.length >> 1];
    }
  }
}
