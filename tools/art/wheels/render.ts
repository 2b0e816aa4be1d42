import type { Rgb } from "../bodywork/canvas";
import { fewerColours } from "../pixels/palette";
import { type Picture, picture } from "../pixels/png";
import { heightAt, type Spot } from "../pixels/shapes";
import type { Finish } from "./finishes";
import { type Layer, surfaceAt, VOID } from "./surface";

/** Samples along a wheel's diameter, at least: edges need them to have a slope. */
const SAMPLES = 250;
const COLOURS = 64;

const finenessOf = (size: number): number => Math.ceil(SAMPLES / size);

/**
 * What polished metal mirrors. In the parts that stay still while the wheel turns, -1 looks at the road and 1 at the
 * sky; in the turning part light must come evenly from all around, so there -1 looks inwards and 1 outwards.
 */
const AROUND: Spot[] = [
  [-1, 0.7],
  [-0.6, 0.5],
  [-0.35, 0.62],
  [-0.15, 0.34],
  [-0.05, 0.56],
  [0.02, 0.84],
  [0.14, 1.02],
  [0.3, 1.22],
  [0.37, 0.96],
  [0.43, 0.42],
  [0.52, 0.56],
  [0.75, 0.9],
  [1, 1.08],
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
  for (let i = 0; i < n * n; i++) {
    const x = ((i % n) + 0.5) / (n / 2) - 1;
    const y = (Math.floor(i / n) + 0.5) / (n / 2) - 1;
    const r = Math.hypot(x, y);
    if (r > 1.02) continue;
    const p = surfaceAt(layers, r, Math.atan2(y, x));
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
  const v = r > 0.5 && r < 0.62 ? 27 : r < 0.5 ? 19 : 11;
  return [v, v, v + 4];
};

const clamped = (v: number): number => Math.min(255, Math.max(0, v));

/** Slope between two neighbours of a sample. Towards an opening it is the edge's own, not the fall into it. */
function slope({ n, z, finish }: Field, i: number, before: number, after: number): number {
  return (((finish[after] ? z[after] : z[i]) - (finish[before] ? z[before] : z[i])) * n) / 4;
}

/** Light on one sample, in the still or in the turning part. */
function lit(field: Field, i: number, still: boolean): Rgb {
  const { n, z, mean, finish } = field;
  const x = ((i % n) + 0.5) / (n / 2) - 1;
  const y = (Math.floor(i / n) + 0.5) / (n / 2) - 1;
  const r = Math.hypot(x, y) || 1;
  const f = finish[i];
  if (!f) return inside(r);

  const gx = slope(field, i, i - 1, i + 1);
  const gy = slope(field, i, i - n, i + n);
  const len = Math.hypot(gx, gy, 1);
  const [nx, ny, nz] = [-gx / len, -gy / len, 1 / len];
  const [vx, vy] = [x / r, y / r];
  const out = nx * vx + ny * vy;
  const along = ny * vx - nx * vy;

  const light = still ? -(0.5 * nx + 0.8 * ny) : 0.7 * out + 0.35 * along;
  const sheen = still ? -0.16 * (0.55 * vx + 0.83 * vy) : 0;
  const depth = Math.min(0.6, Math.max(0, (mean[i] - z[i]) * 5) + Math.max(0, -0.1 - z[i]) * 1.6);
  const tone = (0.62 + 0.38 * nz + 0.42 * light + sheen) * (1 - depth);

  const sky = still ? -ny * 1.4 - 0.42 * vy * nz : out + 0.5 * Math.abs(along) * Math.sign(out + 0.01);
  const glass = heightAt(still ? OUTDOORS : AROUND, sky) * (1 - 0.7 * depth);
  const k = tone + (glass - tone) * f.mirror;
  // Rolled edges catch a thin light, and in the turning part on all sides alike.
  const tilt = still ? light : Math.max(light, 0.8 * Math.hypot(nx, ny));
  const shine = f.gloss * Math.max(0, 1 - Math.abs(tilt - 0.42) / 0.24) * 130 * (1 - depth);
  const [red, green, blue] = f.colour;
  return [clamped(red * k + shine), clamped(green * k + shine), clamped(blue * k + shine)];
}

/** A wheel's face from the front, its disc touching all four edges of the picture. */
export function rendered(layers: readonly Layer[], size: number, [inner, outer]: Zones): Picture {
  const fine = finenessOf(size);
  const field = sampled(layers, size * fine);
  const pic = picture(size, size);
  for (let y = 0; y < size; y++) {
    for (let x = 0; x < size; x++) {
      let [red, green, blue] = [0, 0, 0];
      let count = 0;
      for (let k = 0; k < fine * fine; k++) {
        const sx = x * fine + (k % fine);
        const sy = y * fine + Math.floor(k / fine);
        const r = Math.hypot(sx + 0.5 - field.n / 2, sy + 0.5 - field.n / 2) / (field.n / 2);
        if (r > 1) continue;
        const colour = lit(field, sy * field.n + sx, r < inner || r > outer);
        red += colour[0];
        green += colour[1];
        blue += colour[2];
        count++;
      }
      if (count * 2 < fine * fine) continue;
      const i = (y * size + x) * 4;
      pic.data[i] = Math.round(red / count);
      pic.data[i + 1] = Math.round(green / count);
      pic.data[i + 2] = Math.round(blue / count);
      pic.data[i + 3] = 255;
    }
  }
  return fewerColours(pic, COLOURS);
}

/** Marks the pixels whose surface mostly has one of the finishes. */
export function maskOf(layers: readonly Layer[], size: number, finishes: readonly Finish[]): Picture {
  const fine = finenessOf(size);
  const { n, finish } = sampled(layers, size * fine);
  const pic = picture(size, size);
  for (let i = 0; i < size * size; i++) {
    let hits = 0;
    for (let k = 0; k < fine * fine; k++) {
      const at = (Math.floor(i / size) * fine + Math.floor(k / fine)) * n + (i % size) * fine + (k % fine);
      const f = finish[at];
      if (f && finishes.includes(f)) hits++;
    }
    if (hits * 2 >= fine * fine) pic.data.set([255, 255, 255, 255], i * 4);
  }
  return pic;
}
