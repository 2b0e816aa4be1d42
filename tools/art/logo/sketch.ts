/*
 * Collects coloured pixels in a map keyed by position, so a drawing needs no size in advance and
 * may reach left of or above 0. Shapes and rectangles all end in `set`, where a later colour
 * replaces an earlier one, so the order of drawing decides what lies on top. `print` finally crops
 * to the pixels present and enlarges them.
 */
import type { Rgb } from "../pixels/colour";
import { corners, fillPolygon, type Shape, smoothed, type Spot } from "../pixels/shapes";
import { type Picture, picture } from "../pixels/png";

/** Room that shapes may take beyond the sketch's own corner. */
const ROOM = 64;
const SIZE = 512;

/** A drawing by sparse pixels; its picture is cut to what was drawn. */
export class Sketch {
  private readonly dots = new Map<number, Rgb>();
  /**
   * One number per place: (-1, 0) gives 64 * 512 + 63 = 32831, which `points` turns back. x must
   * stay within -64 to 447, or it lands in a neighbouring row.
   */
  private key = (x: number, y: number): number => (y + ROOM) * SIZE + x + ROOM;

  set(x: number, y: number, c: Rgb): void {
    this.dots.set(this.key(x, y), c);
  }
  at(x: number, y: number): Rgb | undefined {
    return this.dots.get(this.key(x, y));
  }
  has(x: number, y: number): boolean {
    return this.dots.has(this.key(x, y));
  }
  points(): Spot[] {
    return [...this.dots.keys()].map((k) => [(k % SIZE) - ROOM, Math.floor(k / SIZE) - ROOM]);
  }
  rect(x: number, y: number, w: number, h: number, c: Rgb): void {
    for (let j = 0; j < h; j++) for (let i = 0; i < w; i++) this.set(x + i, y + j, c);
  }
  fill(shape: Shape, c: Rgb | ((x: number, y: number) => Rgb)): void {
    for (const [x, y] of pixels(shape)) this.set(x, y, typeof c === "function" ? c(x, y) : c);
  }

  /** A dark edge round everything drawn so far. */
  outline(c: Rgb): void {
    // `points` returns a copy, so the edge stays one pixel thick instead of growing from its own
    // dots.
    for (const [x, y] of this.points())
      for (const [dx, dy] of [
        [1, 0],
        [-1, 0],
        [0, 1],
        [0, -1],
      ])
        if (!this.has(x + dx, y + dy)) this.set(x + dx, y + dy, c);
  }

  /**
   * Needs at least one dot, as the bounds of none are infinite.
   */
  print(scale: number): Picture {
    const points = this.points();
    const xs = points.map((p) => p[0]);
    const ys = points.map((p) => p[1]);
    const [x0, y0] = [Math.min(...xs), Math.min(...ys)];
    const pic = picture((Math.max(...xs) - x0 + 1) * scale, (Math.max(...ys) - y0 + 1) * scale);
    for (const [x, y] of points) {
      const c = this.at(x, y)!;
      for (let j = 0; j < scale; j++)
        for (let i = 0; i < scale; i++)
          pic.data.set([...c, 255], (((y - y0) * scale + j) * pic.w + (x - x0) * scale + i) * 4);
    }
    return pic;
  }
}

/** The pixels inside a shape, which may begin left of or above 0. */
export function pixels(shape: Shape): Spot[] {
  const found: Spot[] = [];
  const moved = corners(shape).map(([x, y, round]) => [x + ROOM, y + ROOM, round] as const);
  fillPolygon(smoothed(moved), SIZE, SIZE, (x, y) => found.push([x - ROOM, y - ROOM]));
  return found;
}
