import type { Rgb } from "../bodywork/canvas";
import { type Picture, picture } from "../pixels/png";
import { heightAt, type Spot } from "../pixels/shapes";
import { type Finish, SHADE } from "./finishes";
import { type Layer, type Point, VOID } from "./surface";

/** Samples along each side of a pixel. */
const FINE = 2;

/**
 * What polished metal mirrors. In the parts that stay still while the wheel turns, -1 looks at the road and 1 at the
 * sky; in the turning part light must come evenly from all around, so there -1 looks inwards and 1 outwards.
 */
const AROUND: Spot[] = [
  [-1, 0.5],
  [-0.5, 0.4],
  [-0.2, 0.3],
  [-0.07, 0.5],
  [0.0, 0.8],
  [0.1, 0.92],
  [0.3, 1.1],
  [0.6, 1.2],
  [1, 1.24],
];
const OUTDOORS: Spot[] = [
  [-1, 0.9],
  [-0.5, 0.74],
  [-0.2, 0.56],
  [-0.08, 0.3],
  [0.02, 0.38],
  [0.1, 0.9],
  [0.3, 1.02],
  [0.7, 1.14],
  [1, 1.24],
];

/** The still zones of a turning picture: inside the first radius and beyond the second. */
export type Zones = readonly [inner: number, outer: number];

interface Field {
  /** Samples along a side. */
  n: number;
  z: Float32Array;
  /** Heights of the surroundings: what lies lower gets less light. */
  mean: Float32Array;
  finish: (Finish | null)[];
}

function sampled(layers: readonly Layer[], n: number): Field {
  const z = new Float32Array(n * n).fill(VOID);
  const finish = new Array<Finish | null>(n * n).fill(null);
  const p: Point = { z: 0, finish: SHADE, open: true };
  for (let i = 0; i < n * n; i++) {
    const x = ((i % n) + 0.5) / (n / 2) - 1;
    const y = (Math.floor(i / n) + 0.5) / (n / 2) - 1;
    const r = Math.hypot(x, y);
    if (r > 1.02) continue;
    p.z = VOID;
    p.open = true;
    const a = Math.atan2(y, x);
    for (const layer of layers) layer(p, r, a);
    z[i] = p.z;
    finish[i] = p.open ? null : p.finish;
  }
  return { n, z, finish, mean: softened(z, n, Math.round(n * 0.035)) };
}

/** Mean over a square, along rows and then along columns. */
function softened(src: Float32Array, n: number, reach: number): Float32Array {
  let from = src;
  for (const [step, line] of [
    [1, n],
    [n, 1],
  ]) {
    const to = new Float32Array(n * n);
    for (let k = 0; k < n; k++) {
      const at = (i: number) => k * line + Math.min(n - 1, Math.max(0, i)) * step;
      let sum = 0;
      for (let i = -reach; i <= reach; i++) sum += from[at(i)];
      for (let i = 0; i < n; i++) {
        to[at(i)] = sum / (2 * reach + 1);
        sum += from[at(i + reach + 1)] - from[at(i - reach)];
      }
    }
    from = to;
  }
  return from;
}

/** The dark behind the spokes, with the edge of the brake drum. */
const inside = (r: number): Rgb => {
  const v = r > 0.5 && r < 0.62 ? 34 : r < 0.5 ? 25 : 15;
  return [v, v, v + 4];
};

function lit({ n, z, mean, finish }: Field, i: number, still: boolean): Rgb {
  const x = ((i % n) + 0.5) / (n / 2) - 1;
  const y = (Math.floor(i / n) + 0.5) / (n / 2) - 1;
  const r = Math.hypot(x, y) || 1;
  const f = finish[i];
  if (!f) return inside(r);

  // The slope towards an opening is the edge's own, not the fall into it.
  const slope = (a: number, b: number): number => {
    const [l, h] = [finish[a] ? z[a] : z[i], finish[b] ? z[b] : z[i]];
    return ((h - l) * n) / 4;
  };
  const gx = slope(i - 1, i + 1);
  const gy = slope(i - n, i + n);
  const len = Math.hypot(gx, gy, 1);
  const [nx, ny, nz] = [-gx / len, -gy / len, 1 / len];
  const [vx, vy] = [x / r, y / r];
  const out = nx * vx + ny * vy;
  const along = ny * vx - nx * vy;

  const light = still ? -(0.5 * nx + 0.8 * ny) : 0.7 * out + 0.35 * along;
  const sheen = still ? -0.16 * (0.55 * vx + 0.83 * vy) : 0;
  const depth = Math.min(0.55, Math.max(0, (mean[i] - z[i]) * 5));
  const tone = (0.62 + 0.38 * nz + 0.42 * light + sheen) * (1 - depth);

  const sky = still ? -ny * 1.4 - 0.42 * vy * nz : out + 0.5 * Math.abs(along) * Math.sign(out + 0.01);
  const glass = heightAt(still ? OUTDOORS : AROUND, sky) * (1 - 0.7 * depth);
  const k = tone + (glass - tone) * f.mirror;
  const shine = f.gloss * Math.max(0, 1 - Math.abs(light - 0.42) / 0.22) * 90 * (1 - depth);
  return f.colour.map((c) => Math.min(255, Math.max(0, c * k + shine))) as unknown as Rgb;
}

/** Rounds the colours until few enough are left for a small file. */
function fewer(pic: Picture, most: number): Picture {
  for (let step = 4; ; step += 2) {
    const data = pic.data.map((v, i) => (i % 4 === 3 ? v : Math.min(255, Math.round(v / step) * step)));
    const colours = new Set<number>();
    const view = new DataView(data.buffer);
    for (let i = 0; i < data.length; i += 4) colours.add(view.getUint32(i));
    if (colours.size <= most) return { ...pic, data };
  }
}

/** A wheel's face from the front, its disc touching all four edges of the picture. */
export function rendered(layers: readonly Layer[], size: number, [inner, outer]: Zones): Picture {
  const field = sampled(layers, size * FINE);
  const pic = picture(size, size);
  for (let y = 0; y < size; y++) {
    for (let x = 0; x < size; x++) {
      const sum = [0, 0, 0];
      let count = 0;
      for (let k = 0; k < FINE * FINE; k++) {
        const sx = x * FINE + (k % FINE);
        const sy = y * FINE + Math.floor(k / FINE);
        const r = Math.hypot(sx + 0.5 - field.n / 2, sy + 0.5 - field.n / 2) / (field.n / 2);
        if (r > 1) continue;
        const colour = lit(field, sy * field.n + sx, r < inner || r > outer);
        for (let c = 0; c < 3; c++) sum[c] += colour[c];
        count++;
      }
      if (count * 2 < FINE * FINE) continue;
      pic.data.set([...sum.map((v) => Math.round(v / count)), 255], (y * size + x) * 4);
    }
  }
  return fewer(pic, 128);
}

/** Marks the pixels whose surface mostly has one of the finishes. */
export function maskOf(layers: readonly Layer[], size: number, finishes: readonly Finish[]): Picture {
  const { n, finish } = sampled(layers, size * FINE);
  const pic = picture(size, size);
  for (let i = 0; i < size * size; i++) {
    let hits = 0;
    for (let k = 0; k < FINE * FINE; k++) {
      const at = (Math.floor(i / size) * FINE + Math.floor(k / FINE)) * n + (i % size) * FINE + (k % FINE);
      const f = finish[at];
      if (f && finishes.includes(f)) hits++;
    }
    if (hits * 2 >= FINE * FINE) pic.data.set([255, 255, 255, 255], i * 4);
  }
  return pic;
}
