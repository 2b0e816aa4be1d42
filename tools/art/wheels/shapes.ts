/**
 * A shape on a wheel's face: how deep a point lies inside it, negative outside. Lengths are fractions of the rim's
 * radius, `a` is the angle from the first sector's axis.
 */
export type Shape = (r: number, a: number) => number;

/** A shape in one sector: `u` runs outwards along its axis, `v` square to it. */
export type Part = (u: number, v: number) => number;

const TURN = 2 * Math.PI;

/** The part once in each of `n` sectors. `shift` turns it by that share of a sector, `lean` turns its outer end so. */
export function around(n: number, part: Part, shift = 0, lean = 0): Shape {
  const s = TURN / n;
  return (r, a) => {
    const b = a / s - shift - lean * r;
    const t = (b - Math.floor(b + 0.5)) * s;
    return part(r * Math.cos(t), r * Math.sin(t));
  };
}

export const ring =
  (from: number, to: number): Shape =>
  (r) =>
    Math.min(r - from, to - r);

/** Two depths met in a corner of radius `c`. */
const meet = (a: number, b: number, c: number): number =>
  a < c && b < c ? c - Math.hypot(c - a, c - b) : Math.min(a, b);

/** What lies in all of them; where two edges cross, the corner is rounded. */
export function both(round: number, first: Shape, ...more: Shape[]): Shape {
  return (r, a) => {
    let depth = first(r, a);
    for (const shape of more) depth = meet(depth, shape(r, a), round);
    return depth;
  };
}

/** What lies in any of them; the corners between them are filled by `round`. */
export function either(round: number, first: Shape, ...more: Shape[]): Shape {
  return (r, a) => {
    let height = -first(r, a);
    for (const shape of more) height = meet(height, -shape(r, a), round);
    return -height;
  };
}

export const outside =
  (shape: Shape): Shape =>
  (r, a) =>
    -shape(r, a);

/** A round hole. */
export const round =
  (at: number, radius: number): Part =>
  (u, v) =>
    radius - Math.hypot(u - at, v);

/** A spoke: half-widths at the centre and at the rim. */
export const spoke =
  (centre: number, rim: number): Part =>
  (u, v) =>
    u < 0 ? -Math.hypot(u, v) : centre + (rim - centre) * u - Math.abs(v);

/** Two spokes side by side, `apart` from the axis at the centre and at the rim. */
export const twins =
  ([c0, c1]: readonly [number, number], half: number): Part =>
  (u, v) =>
    u < 0 ? -Math.hypot(u, v) : half - Math.abs(Math.abs(v) - c0 - (c1 - c0) * u);

/** A slot along the sector's axis, its ends `a` and `b` with radii of their own: a drop when they differ. */
export const slot =
  (a: number, b: number, ra: number, rb = ra): Part =>
  (u, v) => {
    const t = Math.min(1, Math.max(0, (u - a) / (b - a)));
    return ra + (rb - ra) * t - Math.hypot(u - a - (b - a) * t, v);
  };

/** A limb to each side of the axis, from one point to another, with half-widths of its own at both ends. */
export const limbs =
  ([u0, v0]: readonly [number, number], [u1, v1]: readonly [number, number], h0: number, h1 = h0): Part =>
  (u, v) => {
    const [eu, ev] = [u1 - u0, v1 - v0];
    const w = Math.abs(v);
    const t = Math.min(1, Math.max(0, ((u - u0) * eu + (w - v0) * ev) / (eu * eu + ev * ev)));
    return h0 + (h1 - h0) * t - Math.hypot(u - u0 - eu * t, w - v0 - ev * t);
  };

/** A slot that runs across the axis, bent around the centre. */
export const arc =
  (at: number, half: number, radius: number): Part =>
  (u, v) => {
    const r = Math.hypot(u, v);
    const t = Math.atan2(v, u);
    const over = Math.max(0, Math.abs(t) - half);
    return radius - Math.hypot(r - at, over * at);
  };

/** A window between two radii, as wide as the angles (rad) from its axis say, its corners rounded. */
export function pane(from: number, to: number, inner: number, outer: number, corner: number): Part {
  return (u, v) => {
    const r = Math.hypot(u, v);
    const half = inner + ((outer - inner) * (r - from)) / (to - from);
    return meet(Math.min(r - from, to - r), (half - Math.abs(Math.atan2(v, u))) * r, corner);
  };
}

/** A polygon with rounded corners, given by its half above the axis: "u,v u,v". */
export function cut(half: string, corner = 0): Part {
  const upper = half.split(" ").map((p) => p.split(",").map(Number) as [number, number]);
  const poly = [
    ...upper,
    ...upper
      .filter(([, v]) => v > 0)
      .map(([u, v]): [number, number] => [u, -v])
      .reverse(),
  ];
  return (u, v) => {
    let near = Number.POSITIVE_INFINITY;
    let inside = false;
    for (let i = 0, j = poly.length - 1; i < poly.length; j = i++) {
      const [x1, y1] = poly[i];
      const [x2, y2] = poly[j];
      const ex = x2 - x1;
      const ey = y2 - y1;
      const t = Math.min(1, Math.max(0, ((u - x1) * ex + (v - y1) * ey) / (ex * ex + ey * ey)));
      near = Math.min(near, Math.hypot(u - x1 - ex * t, v - y1 - ey * t));
      if (y1 > v !== y2 > v && u < x1 + ((v - y1) / (y2 - y1)) * ex) inside = !inside;
    }
    return corner + (inside ? near : -near);
  };
}
