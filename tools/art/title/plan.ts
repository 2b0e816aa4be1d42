import type { Spot } from "../pixels/shapes";
import { project } from "./view";

/** The garage in cm: its front and its back wall lie so far behind the car. */
export const FRONT = 240;
export const BACK = 760;
export const DOOR = { left: -235, right: 330, top: 275 } as const;
export const ROOM = { left: -268, right: 380, top: 286 } as const;
/** The left corner of the building, and the height of its eaves. */
export const CORNER = -282;
export const EAVES = 352;

/** Rectangles from cm to pixels: facing the viewer, level across the room, and along its depth. */
export const upright = (x: number, y: number, w: number, h: number, z: number): Spot[] => [
  project(x, y, z),
  project(x + w, y, z),
  project(x + w, y + h, z),
  project(x, y + h, z),
];
export const flat = (x: number, to: number, y: number, z: number, far: number): Spot[] => [
  project(x, y, z),
  project(to, y, z),
  project(to, y, far),
  project(x, y, far),
];
export const along = (x: number, y: number, to: number): Spot[] => [
  project(x, y, FRONT),
  project(x, y, BACK),
  project(x, to, BACK),
  project(x, to, FRONT),
];
