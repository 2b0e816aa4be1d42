import type { Rgb } from "../pixels/colour";
import { type Picture, picture } from "../pixels/png";
import { corners, fillPolygon, linePixels, type Shape, smoothed, type Spot } from "../pixels/shapes";
import { front, H, type Plane, unproject, W } from "./view";

/** A light, with its place in cm, its colour and the distance in cm at which it is as bright as the colour says. */
export interface Light {
  at: readonly [x: number, y: number, z: number];
  colour: Rgb;
  reach: number;
  /** Shaded lamps throw no light above themselves; the cosine of the half angle of the cone. */
  cone?: number;
  /** Lights only what lies outside the room it stands in. */
  outwards?: boolean;
}

export interface Surroundings {
  lights: readonly Light[];
  /** What reaches a point without a lamp. */
  ambient(x: number, y: number, z: number): Rgb;
  /** False where something stands between a lamp and a point. */
  reaches(light: Light, x: number, y: number, z: number): boolean;
}

/** Weaker light than this is none: lamps end somewhere. */
const FADES = 0.06;

/** Light falls in flat steps, like everything that is drawn by hand. */
const STEPS = 18;

/**
 * A painting of things in daylight colours on planes of a small world. When all is drawn, `develop` lets the evening
 * fall on it: every pixel is lit where it really lies.
 */
export class Easel {
  private readonly colour = new Uint8ClampedArray(W * H * 3);
  private readonly z = new Float32Array(W * H);
  private readonly normal = new Uint8Array(W * H);
  private readonly normals: Plane["normal"][] = [[0, 0, 0]];
  private plane: Plane = front(0);
  private n = 0;
  private origin: Spot = [0, 0];

  /** What is drawn from now on lies on this plane. */
  on(plane: Plane): void {
    this.plane = plane;
    this.n = this.normals.findIndex((n) => n.every((v, i) => v === plane.normal[i]));
    if (this.n < 0) this.n = this.normals.push(plane.normal) - 1;
  }

  /** What is drawn from now on shines by itself, or is too far away for any lamp. */
  glowing(): void {
    this.n = 0;
  }

  /** Draws a thing whose own measures begin at this pixel. */
  at(x: number, y: number, draw: () => void): void {
    const before = this.origin;
    this.origin = [before[0] + Math.round(x), before[1] + Math.round(y)];
    draw();
    this.origin = before;
  }

  dot(x: number, y: number, c: Rgb): void {
    const i = this.index(x + this.origin[0], y + this.origin[1]);
    if (i === undefined) return;
    this.colour.set(c, i * 3);
    this.normal[i] = this.n;
    this.z[i] = this.n ? this.plane.depth((i % W) + 0.5, Math.floor(i / W) + 0.5) : 0;
  }

  rect(x: number, y: number, w: number, h: number, c: Rgb): void {
    for (let j = Math.round(y); j < Math.round(y + h); j++)
      for (let i = Math.round(x); i < Math.round(x + w); i++) this.dot(i, j, c);
  }

  shape(shape: Shape, c: Rgb): void {
    this.inside(shape, (x, y) => this.dot(x, y, c));
  }

  line(path: Shape, c: Rgb): void {
    for (const [x, y] of linePixels(smoothed(corners(path), false))) this.dot(x, y, c);
  }

  /** Darkens what is already there. */
  shade(shape: Shape, by: number): void {
    this.inside(shape, (x, y) => {
      const i = this.index(x + this.origin[0], y + this.origin[1]);
      if (i !== undefined) for (let k = 0; k < 3; k++) this.colour[i * 3 + k] *= by;
    });
  }

  /** Rows of letters, each standing for a colour; "." leaves what is there. */
  stamp(x: number, y: number, rows: readonly string[], colours: Readonly<Record<string, Rgb>>, size = 1): void {
    rows.forEach((row, j) => {
      [...row].forEach((c, i) => {
        if (c !== ".") this.rect(Math.round(x) + i * size, Math.round(y) + j * size, size, size, colours[c]);
      });
    });
  }

  private index(x: number, y: number): number | undefined {
    return x >= 0 && y >= 0 && x < W && y < H ? y * W + x : undefined;
  }

  /** The pixels of a shape, which may begin left of or above its origin. */
  private inside(shape: Shape, each: (x: number, y: number) => void): void {
    const [ox, oy] = this.origin;
    const onPicture = smoothed(corners(shape)).map(([x, y]): Spot => [x + ox, y + oy]);
    fillPolygon(onPicture, W, H, (x, y) => each(x - ox, y - oy));
  }

  /** The finished picture, in the light of these surroundings. */
  develop(around: Surroundings): Picture {
    const out = picture(W, H);
    for (let i = 0; i < W * H; i++) {
      const colour = this.colour.subarray(i * 3, i * 3 + 3);
      const light = this.normal[i] ? this.lightAt(i, around) : null;
      for (let c = 0; c < 3; c++) out.data[i * 4 + c] = light ? film((colour[c] * light[c]) / 255) : colour[c];
      out.data[i * 4 + 3] = 255;
    }
    return out;
  }

  private lightAt(i: number, { lights, ambient, reaches }: Surroundings): [number, number, number] {
    const p = unproject((i % W) + 0.5, Math.floor(i / W) + 0.5, this.z[i]);
    const sum: [number, number, number] = [...ambient(...p)];
    for (const light of lights) {
      const k = shine(light, p, this.normals[this.normal[i]]);
      if (k > 0.01 && reaches(light, ...p)) for (let c = 0; c < 3; c++) sum[c] += light.colour[c] * k;
    }
    return inSteps(sum);
  }
}

/** The brightest places keep their colour instead of burning out. */
const film = (v: number): number => (v < 190 ? v : 190 + 65 * (1 - Math.exp((190 - v) / 90)));

function inSteps(light: [number, number, number]): [number, number, number] {
  const strongest = Math.max(...light) / 255;
  const step = (Math.round(Math.sqrt(strongest) * STEPS) / STEPS) ** 2;
  const k = step / (strongest || 1);
  return [light[0] * k, light[1] * k, light[2] * k];
}

function shine({ at, reach, cone }: Light, p: readonly number[], normal: Plane["normal"]): number {
  const d = [at[0] - p[0], at[1] - p[1], at[2] - p[2]];
  const far = Math.hypot(...d);
  const facing = (d[0] * normal[0] + d[1] * normal[1] + d[2] * normal[2]) / far;
  if (facing <= 0) return 0;
  // Soft at the edge of the cone: 1 inside, 0 a little outside.
  const inCone = cone === undefined ? 1 : Math.min(1, Math.max(0, (d[1] / far - cone) / 0.12));
  return Math.max(0, (inCone * (0.35 + 0.65 * facing)) / (0.25 + (far / reach) ** 2) - FADES);
}
