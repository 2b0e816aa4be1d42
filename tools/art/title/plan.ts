import type { Spot } from "../pixels/shapes";
import { project } from "./view";

/** The garage in cm: its front and its back wall lie so far behind the car. */
export const FRONT = 240;
export const BACK = 760;
export const DOOR = { left: -235, right: 330, top: 275 } as const;
export const ROOM = { left: -268, right: 380, top: 286 } as const;
export const CORNER = -282;
export const EAVES = 352;

/** A rectangle that faces the viewer, from cm to pixels. */
export const block = (x: number, y: number, w: number, h: number, z: number): Spot[] => [
  project(x, y, z),
  project(x + w, y, z),
  project(x + w, y + h, z),
  project(x, y + h, z),
];
