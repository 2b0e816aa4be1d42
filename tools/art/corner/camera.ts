import { SCALE } from "../bodywork/canvas";
import type { Spot } from "../pixels/shapes";

/** A place or direction: x from the tail forwards, y up from the road, z from the middle of the car towards us; cm. */
export type Vec = readonly [x: number, y: number, z: number];

const dot = (a: Vec, b: Vec): number => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];

/** How far the eye stands round towards the nose and above the car, rad, and from its middle, cm. */
const ROUND = (41 * Math.PI) / 180;
const ABOVE = (9 * Math.PI) / 180;
const AWAY = 1050;

/** Somebody who looks at a car from beside its front corner. */
export class Camera {
  private readonly right: Vec = [Math.cos(ROUND), 0, -Math.sin(ROUND)];
  private readonly up: Vec = [-Math.sin(ROUND) * Math.sin(ABOVE), Math.cos(ABOVE), -Math.cos(ROUND) * Math.sin(ABOVE)];
  private readonly back: Vec = [Math.sin(ROUND) * Math.cos(ABOVE), Math.sin(ABOVE), Math.cos(ROUND) * Math.cos(ABOVE)];
  readonly eye: Vec;

  /** `middle` is what the eye looks at; it falls on (cx, cy) of the picture. */
  constructor(
    private readonly middle: Vec,
    private readonly cx: number,
    private readonly cy: number,
  ) {
    this.eye = [middle[0] + AWAY * this.back[0], middle[1] + AWAY * this.back[1], middle[2] + AWAY * this.back[2]];
  }

  /** Where a place falls in the picture, art pixels. */
  spot([x, y, z]: Vec): Spot {
    const p: Vec = [x - this.middle[0], y - this.middle[1], z - this.middle[2]];
    const k = (SCALE * AWAY) / (AWAY - dot(p, this.back));
    return [this.cx + dot(p, this.right) * k, this.cy - dot(p, this.up) * k];
  }

  /** The way that the eye looks through a pixel, one cm long. */
  ray(px: number, py: number): Vec {
    const a = (px + 0.5 - this.cx) / SCALE;
    const b = (this.cy - py - 0.5) / SCALE;
    const d = [0, 1, 2].map((k) => a * this.right[k] + b * this.up[k] - AWAY * this.back[k]);
    const length = Math.hypot(d[0], d[1], d[2]);
    return [d[0] / length, d[1] / length, d[2] / length];
  }
}
