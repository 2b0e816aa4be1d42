import { type Picture, picture } from "../pixels/png";
import { box, type Solid } from "./solids";

export type Rgb = readonly [number, number, number];
export const rgb = (hex: number): Rgb => [hex >> 16, (hex >> 8) & 255, hex & 255];

/** Colour of a material at a point; one colour for all of it, or a pattern. */
export type Stuff = Rgb | ((x: number, y: number) => Rgb);

/** Twice the largest size in which the game shows a cluster. */
const TALL = 416;

/** Pixels are visited in blocks of this side; `SPAN` is half a block's diagonal. */
const BLOCK = 8;
const SPAN = (BLOCK * 0.71) / TALL;
const PIXEL = 1 / TALL;

type Dot = (i: number, x: number, y: number, d: number, cover: number) => void;

/** Towards the lamp: from the upper left, in front of the panel. */
const LIGHT = [-0.42, -0.66, 0.62] as const;

/** Light falls in flat steps. */
const STEPS = 16;
const stepped = (v: number): number => Math.round(v * STEPS) / STEPS;

const clamp = (v: number): number => Math.max(0, Math.min(1, v));

/** What polished metal mirrors when it looks up (-1), ahead (0) or down (1). */
function surroundings(up: number): number {
  if (up < -0.72) return 0.62;
  if (up < -0.04) return 1;
  if (up < 0.07) return 0.66;
  if (up < 0.3) return 0.1;
  if (up < 0.75) return 0.3;
  return 0.46;
}

/** Moulds an instrument panel out of solids, one over the other, lit from the upper left. */
export class Relief {
  private readonly w: number;
  private readonly rgb: Float32Array;
  private readonly alpha: Float32Array;

  /** Proportions of the picture: width over height. */
  constructor(readonly wide: number) {
    this.w = Math.round(wide * TALL);
    this.rgb = new Float32Array(this.w * TALL * 3);
    this.alpha = new Float32Array(this.w * TALL);
  }

  /**
   * Calls `dot` for every pixel nearer to a solid than `reach`, with its distance and how much of it is covered.
   * Deeper inside than `depth` the distance is rough.
   */
  private each(solid: Solid, reach: number, depth: number, dot: Dot): void {
    for (let by = 0; by < TALL; by += BLOCK) {
      for (let bx = 0; bx < this.w; bx += BLOCK) {
        const middle = solid((bx + BLOCK / 2) / TALL, (by + BLOCK / 2) / TALL);
        if (middle > reach + SPAN) continue;
        const deep = middle < -depth - SPAN;
        for (let py = by; py < Math.min(TALL, by + BLOCK); py++) {
          for (let px = bx; px < Math.min(this.w, bx + BLOCK); px++) {
            const [x, y] = [(px + 0.5) / TALL, (py + 0.5) / TALL];
            const d = deep ? middle : solid(x, y);
            if (d < reach) dot(py * this.w + px, x, y, d, clamp(0.5 - d * TALL));
          }
        }
      }
    }
  }

  private put(i: number, c: Rgb, cover: number): void {
    const a = this.alpha[i];
    const sum = cover + a * (1 - cover);
    if (!sum) return;
    for (let k = 0; k < 3; k++) {
      this.rgb[i * 3 + k] = (c[k] * cover + this.rgb[i * 3 + k] * a * (1 - cover)) / sum;
    }
    this.alpha[i] = sum;
  }

  /** Paint without relief. */
  flat(solid: Solid, stuff: Stuff, strength = 1): this {
    this.each(solid, PIXEL, PIXEL, (i, x, y, _d, cover) => {
      if (cover) this.put(i, typeof stuff === "function" ? stuff(x, y) : stuff, cover * strength);
    });
    return this;
  }

  /** Darkens what lies under and beside a solid, softer with the distance. */
  shadow(solid: Solid, soft: number, strength: number, dx = soft * 0.35, dy = soft * 0.6): this {
    this.each(
      (x, y) => solid(x - dx, y - dy),
      soft,
      soft,
      (i, _x, _y, d) => {
        const k = 1 - strength * stepped(clamp(1 - (d + soft * 0.4) / (soft * 1.4)));
        for (let c = 0; c < 3; c++) this.rgb[i * 3 + c] *= k;
      },
    );
    return this;
  }

  /**
   * A moulded part with a rounded edge `edge` wide: raised, or let in when `sunk`. `shine` is how much brighter its
   * edge gets where it faces the light.
   */
  mould(solid: Solid, stuff: Stuff, edge: number, { sunk = false, shine = 1.1 } = {}): this {
    this.each(solid, PIXEL, edge, (i, x, y, d, cover) => {
      if (!cover) return;
      const base = typeof stuff === "function" ? stuff(x, y) : stuff;
      const t = clamp(-d / edge);
      let light = 1;
      if (t < 1) {
        const [nx, ny] = slope(solid, x, y);
        const tilt = Math.sqrt(1 - t * t) * (sunk ? -1 : 1);
        const facing = nx * tilt * LIGHT[0] + ny * tilt * LIGHT[1];
        light = stepped(1 + (facing > 0 ? facing * shine * 1.6 : facing * 0.9));
      }
      this.put(
        i,
        base.map((c) => Math.min(255, c * light + (light > 1 ? (light - 1) * 26 : 0))) as unknown as Rgb,
        cover,
      );
    });
    return this;
  }

  /** A round polished bead along the edge of a solid, `wide` across, inside it. */
  bead(solid: Solid, wide: number, colour: Rgb): this {
    this.each(solid, PIXEL, wide + PIXEL, (i, x, y, d, cover) => {
      const inner = clamp(0.5 + (d + wide) * TALL);
      if (!cover || !inner) return;
      const across = Math.max(-1, Math.min(1, (d + wide / 2) / (wide / 2)));
      const [nx, ny] = slope(solid, x, y);
      const flat = Math.sqrt(1 - across * across);
      // The view, mirrored by the bead; a little of the left is as bright as the top.
      const up = 2 * flat * across * (ny + 0.35 * nx);
      const light = surroundings(up);
      this.put(i, colour.map((c) => c * light) as unknown as Rgb, Math.min(cover, inner));
    });
    return this;
  }

  /** Rows of cells, "#" painted, centred at a point. */
  stamp(rows: readonly string[], x: number, y: number, cell: number, colour: Rgb): this {
    const [x0, y0] = [x - (rows[0].length * cell) / 2, y - (rows.length * cell) / 2];
    rows.forEach((row, j) => {
      for (const { 0: run, index: i } of row.matchAll(/#+/g)) {
        const left = x0 + i * cell;
        this.flat(box(left, y0 + j * cell, left + run.length * cell, y0 + (j + 1) * cell + PIXEL / 2), colour);
      }
    });
    return this;
  }

  develop(): Picture {
    const out = picture(this.w, TALL);
    for (let i = 0; i < this.w * TALL; i++) {
      if (this.alpha[i] < 0.5) continue;
      for (let k = 0; k < 3; k++) out.data[i * 4 + k] = Math.max(0, Math.min(255, Math.round(this.rgb[i * 3 + k])));
      out.data[i * 4 + 3] = 255;
    }
    return out;
  }
}

/** Outward direction at a point. */
function slope(solid: Solid, x: number, y: number): [number, number] {
  const e = 0.5 / TALL;
  const dx = solid(x + e, y) - solid(x - e, y);
  const dy = solid(x, y + e) - solid(x, y - e);
  const l = Math.hypot(dx, dy) || 1;
  return [dx / l, dy / l];
}
