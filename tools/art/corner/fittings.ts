import { TONS_VIDRO } from "../../../src/art/measure/glass";
import { ASSENTO_ENTRE_EIXOS } from "../../../src/art/measure/silhouette";
import { Kind, type ProudPart, type Rgb, SCALE } from "../bodywork/canvas";
import type { Frame, Shape } from "../bodywork/design";
import type { Model } from "../bodywork/models";
import { fittedWheel } from "../wheels/fitted";
import type { Vec } from "./camera";
import type { Hollow, Scene } from "./scene";
import { Solid } from "./solid";

// Lengths in centimetres.

/** How far bumpers stand out of the sides, and mirrors. */
const BUMPER = 2;
const MIRROR = 5;

/** Puts a bumper, or both door mirrors, on a shell; answers the solids that it was made of. */
export function standOut(scene: Scene, shell: Solid, { kind, shape, material, strip }: ProudPart): Solid[] {
  const { half, nose, tail } = shell.across;
  const atFront = shape[0][0] > shell.box[1][0] / 2;
  const solids =
    kind === "mirror"
      ? [1, -1].map((s) => new Solid(shape, { half: 8, nose: 5, tail: 1, top: 4, sill: 2, z: s * (half + MIRROR) }))
      : // It runs round one end of the car and is cut off square at the other.
        [
          new Solid(shape, {
            half: half + BUMPER,
            nose: atFront ? nose : 1,
            tail: atFront ? 1 : tail,
            top: 1.5,
            sill: 1.5,
          }),
        ];
  const ys = shape.map(([, y]) => y);
  const whole = [Math.min(...ys), Math.max(...ys), material] as const;
  for (const solid of solids) {
    scene.put(solid, (x, y, { p, n }) => {
      const onStrip = strip && p[1] >= strip[0] && p[1] <= strip[1] && Math.abs(n[1]) < 0.6;
      const [from, to, look] = onStrip ? strip : whole;
      const v = n[1] > 0.75 ? 0.08 : Math.max(0, Math.min(1, (to - p[1]) / (to - from)));
      const tone = look(v, x, y);
      if (typeof tone === "number") scene.car.paint(x, y, tone);
      else scene.car.trim(x, y, tone);
    });
  }
  return solids;
}

/** The wheels' faces are drawn so many times larger than they show. */
const FINE = 4;
const TYRE: Rgb = [30, 30, 34];
const TYRE_LIT: Rgb = [45, 45, 51];

export function putWheels(scene: Scene, shell: Solid, model: Model, { wheels }: Frame): void {
  const face = fittedWheel(model.id, model.radius * FINE);
  for (const wheel of wheels) {
    const r = wheel.r / SCALE;
    const cx = (wheel.cx - scene.car.x(0)) / SCALE;
    const tyre: Shape = Array.from({ length: 48 }, (_, k) => {
      const a = Math.PI - (k * Math.PI) / 24;
      return [cx + r * Math.cos(a), r + r * Math.sin(a)];
    });
    const texel = (v: number): number => Math.max(0, Math.min(face.w - 1, Math.round((1 + v / r) * (face.w / 2))));
    for (const s of [1, -1]) {
      const z = s * (shell.across.half - 14);
      const solid = new Solid(tyre, { half: 9, nose: 3, tail: 3, top: 3, sill: 3, z });
      scene.put(solid, (x, y, { p, n }) => {
        const i = (texel(r - p[1]) * face.w + texel(p[0] - cx)) * 4;
        const [red, green, blue, drawn] = face.data.subarray(i, i + 4);
        if (n[2] < 0.5 || !drawn) scene.car.trim(x, y, n[1] > 0.3 ? TYRE_LIT : TYRE);
        else scene.car.trim(x, y, [red, green, blue]);
      });
    }
  }
}

const seatBack = (x: number): Shape => `${x - 26},46,4 ${x - 42},98,6 ${x - 31},101,5 ${x - 12},48,4`;
const headrest = (x: number): Shape => `${x - 42},102,3 ${x - 46},118,4 ${x - 37},120,4 ${x - 34},103,3`;

/** Rim of the steering wheel about a point: a leaning plate without its middle. */
const steering = (x: number, y: number, z: number): [Solid, Hollow] => [
  new Solid(`${x - 9},${y + 15} ${x - 6},${y + 17} ${x + 9},${y - 15} ${x + 6},${y - 17}`, {
    half: 19,
    nose: 1,
    tail: 1,
    top: 12,
    sill: 12,
    z,
  }),
  (p: Vec) => Math.hypot(p[0] - x, p[1] - y, p[2] - z) < 15,
];

/** Seats and steering wheel show through the panes as darker glass; the reflections stay on top of them. */
export function furnish(scene: Scene, shell: Solid, { wheels: [rear, front] }: Frame): void {
  const { car } = scene;
  const x = (rear.cx - car.x(0) + ASSENTO_ENTRE_EIXOS * (front.cx - rear.cx)) / SCALE;
  const z = 0.45 * shell.across.half;
  const soft = { nose: 4, tail: 4, top: 5, sill: 4 };
  const things: [Solid, Hollow?][] = [
    ...[z, -z].flatMap((z): [Solid][] => [
      [new Solid(seatBack(x), { ...soft, half: 23, z })],
      [new Solid(headrest(x), { ...soft, half: 13, z })],
    ]),
    steering(x + 44, 88, -z),
  ];
  const [dark, , pane] = TONS_VIDRO;
  for (const [thing, hollow] of things) {
    const behindGlass = (px: number, y: number): boolean => {
      const i = car.at(px, y);
      const glass = car.kind[i] === Kind.Trim && pane.every((c, k) => car.rgb[i * 3 + k] === c);
      return glass && scene.shows(px, y, shell);
    };
    scene.trace(thing, (px, y) => behindGlass(px, y) && car.trim(px, y, dark), hollow);
  }
}
