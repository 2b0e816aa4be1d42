import type { Spot } from "../pixels/shapes";

/** The picture's own pixels; the game shows each as two by two. */
export const W = 960;
export const H = 542;

/** Where everything runs to: straight above the car's place, at the height of the eye. */
const VANISH: Spot = [588, 232];
/** Height of the eye and distance from it to the car, cm. */
const EYE = 200;
const AWAY = 1200;
/** Picture pixels in a centimetre at the car: half of the 1.846 stage units that one of its art pixels takes. */
const AT_CAR = 1.108;

/** Pixels in a centimetre, `z` cm behind the car. */
export const scaleAt = (z: number): number => (AT_CAR * AWAY) / (AWAY + z);

/** A point in cm on the screen: x to the right of the vanishing point, y up from the ground, z behind the car. */
export const project = (x: number, y: number, z: number): Spot => {
  const s = scaleAt(z);
  return [VANISH[0] + x * s, VANISH[1] + (EYE - y) * s];
};

/** A flat side of the scene: where it lies under a pixel, and which way it looks. */
export interface Plane {
  depth(px: number, py: number): number;
  normal: readonly [x: number, y: number, z: number];
}

const depthOf = (scale: number): number => (AT_CAR * AWAY) / scale - AWAY;

/** Facing the viewer. */
export const front = (z: number): Plane => ({ depth: () => z, normal: [0, 0, -1] });
/** Round things, which take their light from above. */
export const solid = (z: number): Plane => ({ depth: () => z, normal: [0, 1, 0] });
/** Level, seen from above: the ground or a table. */
export const level = (y: number): Plane => ({
  depth: (_px, py) => depthOf((py - VANISH[1]) / (EYE - y)),
  normal: [0, 1, 0],
});
/** Level, seen from below. */
export const ceiling = (y: number): Plane => ({ ...level(y), normal: [0, -1, 0] });
/** A side wall; `facing` 1 looks to the right. */
export const side = (x: number, facing: 1 | -1): Plane => ({
  depth: (px) => depthOf((px - VANISH[0]) / x),
  normal: [facing, 0, 0],
});

/** The point in cm that a pixel shows at a depth. */
export const unproject = (px: number, py: number, z: number): [x: number, y: number, z: number] => {
  const s = scaleAt(z);
  return [(px - VANISH[0]) / s, EYE - (py - VANISH[1]) / s, z];
};
