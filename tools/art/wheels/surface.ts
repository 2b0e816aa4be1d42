import { heightAt, type Spot, smoothed, corners } from "../pixels/shapes";
import { type Finish, SHADE } from "./finishes";
import { around, round, type Shape } from "./shapes";

/** One point of a wheel's face. Heights are fractions of the rim's radius above the plane of its outer edge. */
export interface Point {
  z: number;
  finish: Finish;
  /** One sees through to the brakes. */
  open: boolean;
}

/** A step in making a wheel: layers are applied in order, like tools on a blank. */
export type Layer = (p: Point, r: number, a: number) => void;

/** How far a hole lets one look in. */
export const VOID = -0.3;

/** What the layers leave at one place. */
export function surfaceAt(layers: readonly Layer[], r: number, a: number): Point {
  const p: Point = { z: VOID, finish: SHADE, open: true };
  for (const layer of layers) layer(p, r, a);
  if (p.open) p.z = VOID;
  return p;
}

/** Turned on a lathe: height by radius, from "radius,height" corners, over the radii that the profile spans. */
export function turned(profile: string, finish: Finish): Layer {
  const line: Spot[] = smoothed(corners(profile), false);
  const from = line[0][0];
  const to = line[line.length - 1][0];
  return (p, r) => {
    if (r < from || r > to) return;
    p.z = heightAt(line, r);
    p.finish = finish;
    p.open = false;
  };
}

/** Quarter of a circle: how much of its height an edge has lost at a share of its width. */
const roll = (t: number): number => 1 - Math.sqrt(1 - (1 - t) ** 2);

interface Edge {
  /** Width of the rounded edge. */
  edge?: number;
  /** How much lower it ends than it begins. */
  drop?: number;
  /** What the edge is made of, where it differs. */
  finish?: Finish;
}

/** Cut right through; the metal rolls into the opening. */
export function open(shape: Shape, { edge = 0.03, drop = edge * 0.8, finish }: Edge = {}): Layer {
  return (p, r, a) => {
    if (p.open) return;
    const d = shape(r, a);
    if (d > 0) {
      p.open = true;
      p.z = VOID;
    } else if (d > -edge) {
      p.z -= drop * roll(-d / edge);
      if (finish) p.finish = finish;
    }
  };
}

/** Pressed down by `depth`, or up when it is negative, over walls as wide as the edge. */
export function sunk(shape: Shape, depth: number, { edge = 0.03, finish }: Edge = {}): Layer {
  return (p, r, a) => {
    if (p.open) return;
    const d = shape(r, a);
    if (d <= 0) return;
    const t = Math.min(1, d / edge);
    p.z -= depth * t * t * (3 - 2 * t);
    if (finish) p.finish = finish;
  };
}

export const raised = (shape: Shape, height: number, edge?: Edge): Layer => sunk(shape, -height, edge);

export function painted(shape: Shape, finish: Finish): Layer {
  return (p, r, a) => {
    if (!p.open && shape(r, a) > 0) p.finish = finish;
  };
}

/** Bolts, nuts or rivets on a circle, each in a dark seat. */
export function studs(n: number, at: number, radius: number, finish: Finish, seat: Finish | null, shift = 0): Layer {
  const heads = around(n, round(at, radius), shift);
  return (p, r, a) => {
    if (p.open || Math.abs(r - at) > radius * 1.6) return;
    const d = heads(r, a);
    if (d > 0) {
      p.finish = finish;
      p.z += 0.05 * (1 - roll(Math.min(1, d / radius)));
    } else if (seat && d > -0.5 * radius) {
      p.finish = seat;
      p.z -= 0.02;
    }
  };
}
