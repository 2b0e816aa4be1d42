import { corners, fillPolygon, linePixels, type Shape, smoothed, type Spot } from "../pixels/shapes";
import { type Picture, picture } from "../pixels/png";
import { front, H, type Plane, project, unproject, W } from "./view";

export type Rgb = readonly [number, number, number];
export const rgb = (hex: number): Rgb => [hex >> 16, (hex >> 8) & 255, hex & 255];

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
const STEPS = 11;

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

  /** What is drawn from now on lies on this plane. */
  on(plane: Plane): this {
    this.plane = plane;
    this.n = this.normals.findIndex((n) => n.every((v, i) => v === plane.normal[i]));
    if (this.n < 0) this.n = this.normals.push(plane.normal) - 1;
    return this;
  }

  /** What is drawn from now on shines by itself, or is too far away for any lamp. */
  glowing(): this {
    this.n = 0;
    return this;
  }

  dot(x: number, y: number, c: Rgb): void {
    if (x < 0 || y < 0 || x >= W || y >= H) return;
    const i = y * W + x;
    this.colour.set(c, i * 3);
    this.normal[i] = this.n;
    this.z[i] = this.n ? this.plane.depth(x + 0.5, y + 0.5) : 0;
  }

  rect(x: number, y: number, w: number, h: number, c: Rgb): void {
    for (let j = Math.round(y); j < Math.round(y + h); j++)
      for (let i = Math.round(x); i < Math.round(x + w); i++) this.dot(i, j, c);
  }

  /** A shape in pixels. */
  shape(shape: Shape, c: Rgb | ((x: number, y: number) => Rgb | null)): void {
    fillPolygon(smoothed(corners(shape)), W, H, (x, y) => {
      const colour = typeof c === "function" ? c(x, y) : c;
      if (colour) this.dot(x, y, colour);
    });
  }

  poly(points: readonly Spot[], c: Rgb | ((x: number, y: number) => Rgb | null)): void {
    this.shape(points, c);
  }

  line(path: Shape | readonly Spot[], c: Rgb): void {
    for (const [x, y] of linePixels(smoothed(corners(path as Shape), false))) this.dot(x, y, c);
  }

  /** Darkens or lightens what is already there. */
  tone(shape: Shape, by: number): void {
    fillPolygon(smoothed(corners(shape)), W, H, (x, y) => this.toneDot(x, y, by));
  }

  toneDot(x: number, y: number, by: number): void {
    if (x < 0 || y < 0 || x >= W || y >= H) return;
    const i = (y * W + x) * 3;
    for (let k = 0; k < 3; k++) this.colour[i + k] *= by;
  }

  /** Rows of letters, each standing for a colour; "." leaves what is there. */
  stamp(x: number, y: number, rows: readonly string[], colours: Readonly<Record<string, Rgb>>, size = 1): void {
    rows.forEach((row, j) => {
      [...row].forEach((c, i) => {
        if (c === "." || c === " ") return;
        this.rect(Math.round(x) + i * size, Math.round(y) + j * size, size, size, colours[c]);
      });
    });
  }

  develop({ lights, ambient, reaches }: Surroundings): Picture {
    const out = picture(W, H);
    for (let y = 0; y < H; y++) {
      for (let x = 0; x < W; x++) {
        const i = y * W + x;
        let light: [number, number, number] = [255, 255, 255];
        const lit = this.normal[i] > 0;
        if (lit) {
          const p = unproject(x + 0.5, y + 0.5, this.z[i]);
          light = [...ambient(...p)];
          for (const l of lights) {
            const k = shine(l, p, this.normals[this.normal[i]]);
            if (k > 0.01 && reaches(l, ...p)) for (let c = 0; c < 3; c++) light[c] += l.colour[c] * k;
          }
          inSteps(light);
        }
        for (let c = 0; c < 3; c++) {
          const v = (this.colour[i * 3 + c] * light[c]) / 255;
          out.data[i * 4 + c] = lit ? film(v) : v;
        }
        out.data[i * 4 + 3] = 255;
      }
    }
    return out;
  }
}

/** The brightest places keep their colour instead of burning out. */
const film = (v: number): number => (v < 190 ? v : 190 + 65 * (1 - Math.exp((190 - v) / 90)));

function inSteps(light: [number, number, number]): void {
  const strongest = Math.max(...light) / 255;
  const step = (Math.round(Math.sqrt(strongest) * STEPS) / STEPS) ** 2;
  for (let c = 0; c < 3; c++) light[c] *= step / (strongest || 1);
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

export { project };
