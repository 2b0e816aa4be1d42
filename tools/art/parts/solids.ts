import { corners, type Shape, smoothed } from "../pixels/shapes";
import { polygon } from "../panel/solids";

/** Distance from a point to the surface of a thing, negative inside. x to the right, y up, z towards the viewer. */
export type Body = (x: number, y: number, z: number) => number;
export type Place = readonly [x: number, y: number, z: number];
export type Axis = "x" | "y" | "z";

const { abs, cos, max, min, PI, round, sin, sqrt } = Math;

/** Many times quicker than the one of the language. */
export const hypot = (x: number, y: number, z = 0): number => sqrt(x * x + y * y + z * z);

/** Turns a body that stands along y so that it lies along another axis. */
const along = (axis: Axis, upright: Body): Body =>
  axis === "y" ? upright : axis === "x" ? (x, y, z) => upright(-y, x, z) : (x, y, z) => upright(x, z, -y);

export const ball =
  (r: number): Body =>
  (x, y, z) =>
    hypot(x, y, z) - r;

/** A block of that size around the middle, its edges rounded. */
export const block = (w: number, h: number, d: number, edge = 0): Body => {
  const [a, b, c] = [w / 2 - edge, h / 2 - edge, d / 2 - edge];
  return (x, y, z) => {
    const [qx, qy, qz] = [abs(x) - a, abs(y) - b, abs(z) - c];
    return hypot(max(qx, 0), max(qy, 0), max(qz, 0)) + min(max(qx, qy, qz), 0) - edge;
  };
};

/** A round bar of that length around the middle; `r2` is the radius at its far end. */
export const rod = (r: number, length: number, axis: Axis = "y", edge = 0, r2 = r): Body => {
  const half = length / 2;
  const slope = (r2 - r) / length;
  const steep = 1 / sqrt(1 + slope * slope);
  return along(axis, (x, y, z) => {
    const a = (hypot(x, z) - (r + slope * (y + half))) * steep + edge;
    const b = abs(y) - half + edge;
    return hypot(max(a, 0), max(b, 0)) + min(max(a, b), 0) - edge;
  });
};

/** A round wire bent to a ring around an axis. */
export const ring = (r: number, wire: number, axis: Axis = "y"): Body =>
  along(axis, (x, y, z) => hypot(hypot(x, z) - r, y) - wire);

/** A pipe through places, as thick all along. */
export function pipe(r: number, ...places: Place[]): Body {
  const pieces = places.slice(1).map(([bx, by, bz], i) => {
    const [ax, ay, az] = places[i];
    const [ex, ey, ez] = [bx - ax, by - ay, bz - az];
    return { ax, ay, az, ex, ey, ez, l2: ex * ex + ey * ey + ez * ez };
  });
  return (x, y, z) => {
    let near = Infinity;
    for (const { ax, ay, az, ex, ey, ez, l2 } of pieces) {
      const [px, py, pz] = [x - ax, y - ay, z - az];
      const t = max(0, min(1, (px * ex + py * ey + pz * ez) / l2));
      const [dx, dy, dz] = [px - ex * t, py - ey * t, pz - ez * t];
      near = min(near, dx * dx + dy * dy + dz * dz);
    }
    return sqrt(near) - r;
  };
}

/** A smooth way through places, for pipes, hoses and wires. */
export function bend(...places: Place[]): Place[] {
  const steps = 6;
  const last = places.length - 1;
  const way: Place[] = [places[0]];
  for (let i = 0; i < last; i++) {
    const [a, b, c, d] = [places[max(0, i - 1)], places[i], places[i + 1], places[min(last, i + 2)]];
    for (let k = 1; k <= steps; k++) {
      const t = k / steps;
      const at = (n: 0 | 1 | 2): number =>
        0.5 *
        (2 * b[n] +
          (c[n] - a[n]) * t +
          (2 * a[n] - 5 * b[n] + 4 * c[n] - d[n]) * t * t +
          (3 * b[n] - a[n] - 3 * c[n] + d[n]) * t * t * t);
      way.push([at(0), at(1), at(2)]);
    }
  }
  return way;
}

/** Corners nearer to each other than that can't be told apart in the pictures. */
const FINE = 0.07;

function flat(shape: Shape): (x: number, y: number) => number {
  const [first, ...rest] = smoothed(corners(shape));
  const spots = [first];
  for (const spot of rest) {
    const [x, y] = spots[spots.length - 1];
    if (hypot(spot[0] - x, spot[1] - y) > FINE) spots.push(spot);
  }
  return polygon(spots);
}

/** A plate cut to a shape, `thick` along z around the middle. */
export const plate = (shape: Shape, thick: number, edge = 0): Body => {
  const outline = flat(shape);
  const half = thick / 2 - edge;
  return (x, y, z) => {
    const a = outline(x, y) + edge;
    const b = abs(z) - half;
    return hypot(max(a, 0), max(b, 0)) + min(max(a, b), 0) - edge;
  };
};

/** A snail shell around z: a pipe that grows from `thin` to `thick` on its way round, ending at `end` degrees. */
export const snail = (r: number, thin: number, thick: number, end = 0): Body => {
  const from = (end * PI) / 180;
  return (x, y, z) => {
    const turn = Math.atan2(y, x) - from;
    const part = turn / (2 * PI) - Math.floor(turn / (2 * PI));
    const wide = thin + (thick - thin) * part;
    return (hypot(hypot(x, y) - r - wide * 0.3, z) - wide) * 0.85;
  };
};

/** What a lathe turns: half the outline, x away from the axis and y along it. */
export const turned = (shape: Shape, axis: Axis = "y"): Body => {
  const outline = flat(shape);
  return along(axis, (x, y, z) => outline(hypot(x, z), y));
};

// ── put together ──

export const at =
  (dx: number, dy: number, dz: number, body: Body): Body =>
  (x, y, z) =>
    body(x - dx, y - dy, z - dz);

/** Turned around an axis, in degrees; anticlockwise when the axis points at the viewer. */
export const spin = (axis: Axis, degrees: number, body: Body): Body => {
  const [c, s] = [cos((degrees * PI) / 180), sin((degrees * PI) / 180)];
  if (axis === "x") return (x, y, z) => body(x, y * c + z * s, z * c - y * s);
  if (axis === "y") return (x, y, z) => body(x * c - z * s, y, z * c + x * s);
  return (x, y, z) => body(x * c + y * s, y * c - x * s, z);
};

export const join = (...bodies: Body[]): Body => {
  if (bodies.length === 1) return bodies[0];
  return (x, y, z) => {
    let d = Infinity;
    for (const body of bodies) d = min(d, body(x, y, z));
    return d;
  };
};

/** Joined with a fillet of about that size. */
export const melt =
  (size: number, a: Body, b: Body): Body =>
  (x, y, z) => {
    const [da, db] = [a(x, y, z), b(x, y, z)];
    const h = max(size - abs(da - db), 0) / size;
    return min(da, db) - (h * h * size) / 4;
  };

export const cut = (body: Body, ...holes: Body[]): Body => {
  const hole = join(...holes);
  return (x, y, z) => max(body(x, y, z), -hole(x, y, z));
};

export const within =
  (a: Body, b: Body): Body =>
  (x, y, z) =>
    max(a(x, y, z), b(x, y, z));

/** Only its skin, that thick inwards. */
export const shell =
  (thick: number, body: Body): Body =>
  (x, y, z) => {
    const d = body(x, y, z);
    return max(d, -d - thick);
  };

/** The same thing `n` times around an axis. The original lies in the +x direction (for x: +y). */
export const around = (n: number, axis: Axis, body: Body): Body => {
  const step = (2 * PI) / n;
  const fold = (u: number, v: number): [number, number] => {
    const turn = round(Math.atan2(v, u) / step) * step;
    const [c, s] = [cos(turn), sin(turn)];
    return [u * c + v * s, v * c - u * s];
  };
  if (axis === "z")
    return (x, y, z) => {
      const [u, v] = fold(x, y);
      return body(u, v, z);
    };
  if (axis === "y")
    return (x, y, z) => {
      const [u, v] = fold(x, z);
      return body(u, y, v);
    };
  return (x, y, z) => {
    const [u, v] = fold(y, z);
    return body(x, u, v);
  };
};

/** `n` times in a row around the middle. Nothing may lean over into the next place: see `copies`. */
export const row = (n: number, axis: Axis, step: number, body: Body): Body => {
  const end = (n - 1) / 2;
  const fold = (v: number): number => v - step * max(-end, min(end, round(v / step + end) - end));
  if (axis === "x") return (x, y, z) => body(fold(x), y, z);
  if (axis === "y") return (x, y, z) => body(x, fold(y), z);
  return (x, y, z) => body(x, y, fold(z));
};

/** The same, slower, for things that overlap. */
export const copies = (n: number, axis: Axis, step: number, body: Body): Body =>
  join(
    ...Array.from({ length: n }, (_, i) => {
      const d = (i - (n - 1) / 2) * step;
      return at(axis === "x" ? d : 0, axis === "y" ? d : 0, axis === "z" ? d : 0, body);
    }),
  );

/** A thing and its mirror image on the other side of the middle. */
export const both = (axis: Axis, body: Body): Body => {
  if (axis === "x") return (x, y, z) => body(abs(x), y, z);
  if (axis === "y") return (x, y, z) => body(x, abs(y), z);
  return (x, y, z) => body(x, y, abs(z));
};

/** Squeezed or stretched along the axes; its distances are only rough then. */
export const stretched = (kx: number, ky: number, kz: number, body: Body): Body => {
  const least = min(kx, ky, kz);
  return (x, y, z) => least * body(x / kx, y / ky, z / kz);
};
