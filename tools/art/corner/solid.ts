import { heightAt, type Shape, type Spot, corners, smoothed } from "../pixels/shapes";
import type { Vec } from "./camera";

/** What a side view cannot tell: how a part is shaped across the car. Centimetres. */
export interface Across {
  /** Half its width at the widest. */
  half: number;
  /** Share of that width by height, and along the car. */
  section?: readonly Spot[];
  plan?: readonly Spot[];
  /** How deep its edges are rounded: towards nose and tail, up, and down. */
  nose: number;
  tail: number;
  top: number | ((height: number) => number);
  sill: number;
  /** Middle of a part that stands beside the middle of the car. */
  z?: number;
}

/** Size of the squares in which the distance to the outline is kept, cm. */
const GRID = 1;
/** Room around the outline. */
const PAD = 4;
/** Roundness: 2 is a circle, more is a box. */
const P = 2.5;
/** Share of the width at which a side has turned away from us. */
const LAST_SIDE = 0.97;
/** Steps of the eye's ray, cm. */
const STEP = 1.5;

/** The value at a place between two entries of a row. */
function between(row: Float32Array, at: number): number {
  const k = Math.max(0, Math.min(row.length - 1.001, at));
  const i = Math.floor(k);
  return row[i] + (row[i + 1] - row[i]) * (k - i);
}

/** Where a part begins on the way from outside inwards. */
function surface(fullness: (v: number) => number, from: number, to: number): number {
  let inside = from;
  while (inside > to && fullness(inside) >= 1) inside -= 1;
  let out = inside + 1;
  for (let k = 0; k < 7; k++) {
    const middle = (inside + out) / 2;
    if (fullness(middle) < 1) inside = middle;
    else out = middle;
  }
  return inside;
}

/** A body whose side view is an outline and whose edges are rounded across. */
export class Solid {
  private readonly w: number;
  private readonly h: number;
  private readonly x0: number;
  private readonly y0: number;
  /** Distance inwards from the outline, in roundings: 0 on it, 1 where the flat side begins. */
  private readonly depth: Float32Array;
  /** Distance outwards from it, cm: so far a ray may jump. */
  private readonly free: Float32Array;
  /** Shares of the width, by height and along the car. */
  private readonly section: Float32Array;
  private readonly plan: Float32Array;
  readonly box: readonly [from: Vec, to: Vec];

  constructor(
    shape: Shape,
    readonly across: Across,
  ) {
    const outline = smoothed(corners(shape));
    const xs = outline.map(([x]) => x);
    const ys = outline.map(([, y]) => y);
    this.x0 = Math.min(...xs) - PAD;
    this.y0 = Math.min(...ys) - PAD;
    this.w = Math.ceil((Math.max(...xs) + PAD - this.x0) / GRID) + 1;
    this.h = Math.ceil((Math.max(...ys) + PAD - this.y0) / GRID) + 1;
    this.depth = new Float32Array(this.w * this.h);
    this.free = new Float32Array(this.w * this.h);
    this.measure(outline);
    const shares = (line: readonly Spot[] | undefined, from: number, n: number): Float32Array =>
      Float32Array.from({ length: n }, (_, k) => (line ? heightAt(line, from + k * GRID) : 1));
    this.section = shares(across.section, this.y0, this.h);
    this.plan = shares(across.plan, this.x0, this.w);
    const { half, z = 0 } = across;
    this.box = [
      [Math.min(...xs), Math.min(...ys), z - half],
      [Math.max(...xs), Math.max(...ys), z + half],
    ];
  }

  private measure(outline: readonly Spot[]): void {
    const { nose, tail, top, sill } = this.across;
    const edges = outline.map(([x1, y1], i) => {
      const [x2, y2] = outline[(i + 1) % outline.length];
      const length = Math.hypot(x2 - x1, y2 - y1);
      // Outlines run clockwise, so this looks outwards.
      const out: Spot = [-(y2 - y1) / (length || 1), (x2 - x1) / (length || 1)];
      const up = typeof top === "number" ? top : top((y1 + y2) / 2);
      const round = out[0] ** 2 * (out[0] > 0 ? nose : tail) + out[1] ** 2 * (out[1] > 0 ? up : sill);
      return { x1, y1, dx: x2 - x1, dy: y2 - y1, length, round };
    });
    const solid = edges.filter(({ length }) => length > 0.01);
    for (let j = 0; j < this.h; j++) {
      for (let i = 0; i < this.w; i++) {
        const x = this.x0 + i * GRID;
        const y = this.y0 + j * GRID;
        let near = Infinity;
        let depth = 1.5;
        let inside = false;
        for (const e of solid) {
          const t = Math.max(0, Math.min(1, ((x - e.x1) * e.dx + (y - e.y1) * e.dy) / e.length ** 2));
          const d = Math.hypot(x - e.x1 - t * e.dx, y - e.y1 - t * e.dy);
          near = Math.min(near, d);
          depth = Math.min(depth, d / e.round);
          if (e.y1 <= y !== e.y1 + e.dy <= y && x < e.x1 + ((y - e.y1) / e.dy) * e.dx) inside = !inside;
        }
        this.depth[j * this.w + i] = inside ? depth : -depth;
        this.free[j * this.w + i] = inside ? 0 : near;
      }
    }
  }

  private depthAt(x: number, y: number): number {
    const fx = Math.max(0, Math.min(this.w - 1.001, (x - this.x0) / GRID));
    const fy = Math.max(0, Math.min(this.h - 1.001, (y - this.y0) / GRID));
    const i = Math.floor(fx);
    const j = Math.floor(fy);
    const [u, v] = [fx - i, fy - j];
    const k = j * this.w + i;
    const d = this.depth;
    return (d[k] * (1 - u) + d[k + 1] * u) * (1 - v) + (d[k + this.w] * (1 - u) + d[k + this.w + 1] * u) * v;
  }

  private freeAt(x: number, y: number): number {
    const i = Math.round((x - this.x0) / GRID);
    const j = Math.round((y - this.y0) / GRID);
    return i >= 0 && j >= 0 && i < this.w && j < this.h ? this.free[j * this.w + i] : 0;
  }

  /** Half the width at a place, before its edges are rounded. */
  halfAt(x: number, y: number): number {
    return this.across.half * between(this.section, (y - this.y0) / GRID) * between(this.plan, (x - this.x0) / GRID);
  }

  /** How much of the rounding a place has used up, 0 on the flat side and 1 on the outline. */
  private edge = (x: number, y: number): number => Math.max(0, 1 - this.depthAt(x, y)) ** P;

  /** Less than 1 inside. */
  fullness([x, y, z]: Vec): number {
    return (Math.abs(z - (this.across.z ?? 0)) / this.halfAt(x, y)) ** P + this.edge(x, y);
  }

  /** Distance of the surface on our side from the middle of the car; beyond the outline it goes straight on. */
  side(x: number, y: number): number {
    return (this.across.z ?? 0) + this.halfAt(x, y) * Math.max(LAST_SIDE, (1 - this.edge(x, y)) ** (1 / P) || 0);
  }

  /** The foremost place at a height, as far across as the nose reaches. */
  front(y: number, z: number): number {
    const [, [x]] = this.box;
    const reach = 0.97 * this.halfAt(x, y);
    const across = Math.max(-reach, Math.min(reach, z));
    return surface((v) => this.fullness([v, y, across]), x, this.box[0][0]);
  }

  /** The uppermost place. */
  top(x: number, z: number): number {
    return surface((v) => this.fullness([x, v, z]), this.box[1][1], this.box[0][1]);
  }

  /** The way that the surface looks, as if its flat sides stood upright. */
  normal([x, y, z]: Vec): Vec {
    const e = 0.8;
    const nx = (this.edge(x + e, y) - this.edge(x - e, y)) / (2 * e);
    const ny = (this.edge(x, y + e) - this.edge(x, y - e)) / (2 * e);
    const half = this.halfAt(x, y);
    const off = z - (this.across.z ?? 0);
    const nz = (P * (Math.abs(off) / half) ** (P - 1) * Math.sign(off)) / half;
    const length = Math.hypot(nx, ny, nz) || 1;
    return [nx / length, ny / length, nz / length];
  }

  /** How far along a ray it meets the part, or nothing; `hollow` tells places that are cut out of it. */
  hit(eye: Vec, ray: Vec, hollow?: (p: Vec) => boolean): number | null {
    let from = 0;
    let to = Infinity;
    for (let k = 0; k < 3; k++) {
      const a = (this.box[0][k] - eye[k]) / ray[k];
      const b = (this.box[1][k] - eye[k]) / ray[k];
      from = Math.max(from, Math.min(a, b));
      to = Math.min(to, Math.max(a, b));
    }
    const at = (t: number): Vec => [eye[0] + ray[0] * t, eye[1] + ray[1] * t, eye[2] + ray[2] * t];
    const solid = (t: number): boolean => {
      const p = at(t);
      return this.fullness(p) < 1 && !hollow?.(p);
    };
    for (let t = from, step = 0; t <= to + STEP; t += step) {
      if (!solid(t)) {
        const [x, y] = at(t);
        step = Math.max(STEP, this.freeAt(x, y) - 1);
        continue;
      }
      let [out, inn] = [t - STEP, t];
      for (let k = 0; k < 9; k++) {
        const m = (out + inn) / 2;
        if (solid(m)) inn = m;
        else out = m;
      }
      return inn;
    }
    return null;
  }
}
