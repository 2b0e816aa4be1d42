/** A corner of a shape: x, y and how far from it the edge starts to bend (0 or absent: a sharp corner). */
export type Point = readonly [x: number, y: number, round?: number];
/** Corners in order, as a list or written out: "12,38,6 8,58" is a corner rounded by 6 at 12, 38 and a sharp one. */
export type Shape = string | readonly Point[];
export type Spot = [x: number, y: number];

export function corners(shape: Shape): readonly Point[] {
  if (typeof shape !== "string") return shape;
  return shape
    .trim()
    .split(/\s+/)
    .map((corner) => {
      const [x, y, round = 0, ...rest] = corner.split(",").map(Number);
      if (!Number.isFinite(x + y + round) || rest.length) throw new Error(`"${corner}" is no corner: x,y or x,y,round`);
      return [x, y, round];
    });
}

/** The same shape further forwards. */
export const ahead = (by: number, shape: Shape): string =>
  corners(shape)
    .map(([x, y, round]) => `${Math.round((x + by) * 100) / 100},${y}${round ? `,${round}` : ""}`)
    .join(" ");

const STEPS = 10;

/** Rounds the corners. Very large roundings turn a few points into one long smooth curve. */
export function smoothed(shape: readonly Point[], closed = true): Spot[] {
  const n = shape.length;
  const out: Spot[] = [];
  for (let i = 0; i < n; i++) {
    const [x, y, round = 0] = shape[i];
    const a = shape[(i + n - 1) % n];
    const b = shape[(i + 1) % n];
    if (!round || (!closed && (i === 0 || i === n - 1))) {
      out.push([x, y]);
      continue;
    }
    const la = Math.hypot(a[0] - x, a[1] - y);
    const lb = Math.hypot(b[0] - x, b[1] - y);
    const ca = cut(round, a[2], la, closed || i - 1 > 0) / (la || 1);
    const cb = cut(round, b[2], lb, closed || i + 1 < n - 1) / (lb || 1);
    const p: Spot = [x + (a[0] - x) * ca, y + (a[1] - y) * ca];
    const q: Spot = [x + (b[0] - x) * cb, y + (b[1] - y) * cb];
    for (let k = 0; k <= STEPS; k++) {
      const t = k / STEPS;
      const u = 1 - t;
      out.push([u * u * p[0] + 2 * u * t * x + t * t * q[0], u * u * p[1] + 2 * u * t * y + t * t * q[1]]);
    }
  }
  return out;
}

/** Two roundings that want more than their common edge share it in proportion. */
function cut(mine: number, other = 0, length: number, otherBends: boolean): number {
  const wanted = mine + (otherBends ? other : 0);
  return wanted > length ? (mine * length) / wanted : mine;
}

/** Calls `each` for every pixel whose centre lies inside the polygon. */
export function fillPolygon(poly: readonly Spot[], w: number, h: number, each: (x: number, y: number) => void): void {
  let top = h;
  let bottom = 0;
  for (const [, y] of poly) {
    top = Math.min(top, y);
    bottom = Math.max(bottom, y);
  }
  for (let y = Math.max(0, Math.floor(top)); y < Math.min(h, Math.ceil(bottom)); y++) {
    const cy = y + 0.5;
    const cuts: number[] = [];
    for (let i = 0; i < poly.length; i++) {
      const [x1, y1] = poly[i];
      const [x2, y2] = poly[(i + 1) % poly.length];
      if (y1 <= cy !== y2 <= cy) cuts.push(x1 + ((cy - y1) / (y2 - y1)) * (x2 - x1));
    }
    cuts.sort((a, b) => a - b);
    for (let k = 0; k + 1 < cuts.length; k += 2) {
      const to = Math.min(w, Math.ceil(cuts[k + 1] - 0.5));
      for (let x = Math.max(0, Math.ceil(cuts[k] - 0.5)); x < to; x++) each(x, y);
    }
  }
}

/** The pixels of a line one pixel wide, without the doubled corners that make a drawn line look thick. */
export function linePixels(path: readonly Spot[]): Spot[] {
  const dots: Spot[] = [];
  for (let i = 0; i + 1 < path.length; i++) {
    const [x1, y1] = path[i];
    const [x2, y2] = path[i + 1];
    const steps = Math.max(1, Math.ceil(Math.max(Math.abs(x2 - x1), Math.abs(y2 - y1))));
    for (let k = 0; k <= steps; k++) {
      const x = Math.floor(x1 + ((x2 - x1) * k) / steps);
      const y = Math.floor(y1 + ((y2 - y1) * k) / steps);
      const last = dots[dots.length - 1];
      if (last && last[0] === x && last[1] === y) continue;
      const before = dots[dots.length - 2];
      if (before && Math.abs(before[0] - x) === 1 && Math.abs(before[1] - y) === 1) dots.pop();
      dots.push([x, y]);
    }
  }
  const [first] = dots;
  const end = dots[dots.length - 1];
  if (dots.length > 1 && first[0] === end[0] && first[1] === end[1]) dots.pop();
  return dots;
}

/** Height of an open line at x, level beyond its ends. */
export function heightAt(line: readonly Spot[], x: number): number {
  if (x <= line[0][0]) return line[0][1];
  for (let i = 0; i + 1 < line.length; i++) {
    const [x1, y1] = line[i];
    const [x2, y2] = line[i + 1];
    if (x <= x2) return x2 === x1 ? y2 : y1 + ((x - x1) / (x2 - x1)) * (y2 - y1);
  }
  return line[line.length - 1][1];
}
