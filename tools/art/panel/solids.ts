/** Distance from a point to the edge of a shape, negative inside. Lengths are in heights of the picture, y down. */
export type Solid = (x: number, y: number) => number;
export type Spot = readonly [x: number, y: number];

const { abs, hypot, max, min } = Math;

export const disc =
  (cx: number, cy: number, r: number): Solid =>
  (x, y) =>
    hypot(x - cx, y - cy) - r;

/** Its distances are good near the edge only. */
export const oval =
  (cx: number, cy: number, rx: number, ry: number): Solid =>
  (x, y) => {
    const [u, v] = [(x - cx) / rx, (y - cy) / ry];
    const k = hypot(u, v);
    return k < 0.01 ? -min(rx, ry) : (k * (k - 1)) / hypot(u / rx, v / ry);
  };

/** From corner to corner. */
export const box =
  (x0: number, y0: number, x1: number, y1: number, round = 0): Solid =>
  (x, y) => {
    const dx = abs(x - (x0 + x1) / 2) - (x1 - x0) / 2 + round;
    const dy = abs(y - (y0 + y1) / 2) - (y1 - y0) / 2 + round;
    return hypot(max(dx, 0), max(dy, 0)) + min(max(dx, dy), 0) - round;
  };

/** Corners in order; the shape grows by `round`, which rounds them. */
export const polygon =
  (spots: readonly Spot[], round = 0): Solid =>
  (x, y) => {
    let nearest = Infinity;
    let inside = false;
    for (let i = 0, j = spots.length - 1; i < spots.length; j = i++) {
      const [ax, ay] = spots[i];
      const [bx, by] = spots[j];
      const [ex, ey, px, py] = [bx - ax, by - ay, x - ax, y - ay];
      const t = max(0, min(1, (px * ex + py * ey) / (ex * ex + ey * ey)));
      nearest = min(nearest, hypot(px - ex * t, py - ey * t));
      if (ay > y !== by > y && x < (ex * py) / ey + ax) inside = !inside;
    }
    return (inside ? -nearest : nearest) - round;
  };

/** A thick line with round ends. */
export const bar = (ax: number, ay: number, bx: number, by: number, thick: number): Solid => {
  const [ex, ey] = [bx - ax, by - ay];
  return (x, y) => {
    const t = max(0, min(1, ((x - ax) * ex + (y - ay) * ey) / (ex * ex + ey * ey)));
    return hypot(x - ax - ex * t, y - ay - ey * t) - thick / 2;
  };
};

export const join =
  (...solids: Solid[]): Solid =>
  (x, y) =>
    min(...solids.map((s) => s(x, y)));

/** Joined with a fillet of about the given size. */
export const melt =
  (a: Solid, b: Solid, size: number): Solid =>
  (x, y) => {
    const [da, db] = [a(x, y), b(x, y)];
    const h = max(size - abs(da - db), 0) / size;
    return min(da, db) - (h * h * size) / 4;
  };

export const within =
  (a: Solid, b: Solid): Solid =>
  (x, y) =>
    max(a(x, y), b(x, y));

export const without =
  (a: Solid, b: Solid): Solid =>
  (x, y) =>
    max(a(x, y), -b(x, y));

export const grown =
  (s: Solid, by: number): Solid =>
  (x, y) =>
    s(x, y) - by;

export const moved =
  (s: Solid, dx: number, dy: number): Solid =>
  (x, y) =>
    s(x - dx, y - dy);
