import { Canvas, type ProudPart, SCALE } from "../bodywork/canvas";
import type { Shape, Spot } from "../pixels/shapes";
import type { Camera, Vec } from "./camera";

/** Long edges bend with the metal: they are followed in steps of so many pixels. */
const BEND = 5;

/**
 * A side of the car as the drawing parts know it: flat, in centimetres. What they draw lands on the metal where the
 * eye sees it, and only on pixels that belong to that side.
 */
export function sheetOn(
  car: Canvas,
  camera: Camera,
  wrap: (x: number, y: number) => Vec,
  mine: (pixel: number) => boolean,
): Canvas {
  const flat = new Canvas(1, 1, 0);
  const x0 = flat.x(0);
  const seen = (fx: number, fy: number): Spot => camera.spot(wrap((fx - x0) / SCALE, -fy / SCALE));
  const allowed = (x: number, y: number): boolean => car.inside(x, y) && mine(car.at(x, y));
  const own = {
    proud: [] as ProudPart[],
    y: flat.y,
    isPaint: (x: number, y: number) => allowed(x, y) && car.isPaint(x, y),
    isSolid: (x: number, y: number) => allowed(x, y) && car.isSolid(x, y),
    paint: (x: number, y: number, light: number) => allowed(x, y) && car.paint(x, y, light),
    trim: (x: number, y: number, colour: readonly [number, number, number]) => allowed(x, y) && car.trim(x, y, colour),
    spot(this: Canvas, x: number, y: number): Spot {
      return seen(this.x(x), this.y(y));
    },
    pixels(this: Canvas, shape: Shape, closed = true): Spot[] {
      const path = Canvas.prototype.pixels.call(this, shape, closed);
      const out: Spot[] = [];
      path.forEach(([x, y], i) => {
        out.push(seen(x, y));
        if (!closed && i === path.length - 1) return;
        const [nx, ny] = path[(i + 1) % path.length];
        const steps = Math.ceil(Math.hypot(nx - x, ny - y) / BEND);
        for (let k = 1; k < steps; k++) out.push(seen(x + ((nx - x) * k) / steps, y + ((ny - y) * k) / steps));
      });
      return out;
    },
  };
  return Object.create(car, Object.getOwnPropertyDescriptors(own));
}
