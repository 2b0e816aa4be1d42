import { Canvas } from "../bodywork/canvas";
import { Camera, type Vec } from "./camera";
import { sheetOn } from "./sheet";
import type { Solid } from "./solid";

/** What a pixel shows: which part, where on it, which way it looks there, and how far away that is. */
export interface Seen {
  part: Solid;
  p: Vec;
  n: Vec;
  away: number;
}

type Box = Solid["box"];
export type Hollow = (p: Vec) => boolean;

const MARGIN = 3;

/** The part of the picture that a box falls into. */
function boundsOf(camera: Camera, box: Box): [x0: number, x1: number, y0: number, y1: number] {
  const corners = [0, 1, 2, 3, 4, 5, 6, 7].map((k) =>
    camera.spot([box[k & 1][0], box[(k >> 1) & 1][1], box[k >> 2][2]]),
  );
  const xs = corners.map(([x]) => x);
  const ys = corners.map(([, y]) => y);
  return [
    Math.floor(Math.min(...xs)),
    Math.ceil(Math.max(...xs)) + 1,
    Math.floor(Math.min(...ys)),
    Math.ceil(Math.max(...ys)) + 1,
  ];
}

/** A picture into which solid parts are put; nearer ones cover those behind them. */
export class Scene {
  readonly car: Canvas;
  readonly camera: Camera;
  private readonly seen: (Seen | undefined)[];

  /** The picture is as large as what stands in the box. */
  constructor(box: Box) {
    const middle: Vec = [(box[0][0] + box[1][0]) / 2, 60, 0];
    const [x0, x1, y0, y1] = boundsOf(new Camera(middle, 0, 0), box);
    const h = y1 - y0 + 2 * MARGIN;
    this.car = new Canvas(x1 - x0 + 2 * MARGIN, h, h);
    this.camera = new Camera(middle, MARGIN - x0, MARGIN - y0);
    this.seen = new Array(this.car.w * this.car.h);
  }

  /** Every pixel in which the eye meets a part, whatever stands before it. */
  trace(part: Solid, each: (x: number, y: number, away: number, ray: Vec) => void, hollow?: Hollow): void {
    const { car, camera } = this;
    const [x0, x1, y0, y1] = boundsOf(camera, part.box);
    for (let y = Math.max(0, y0); y < Math.min(car.h, y1); y++) {
      for (let x = Math.max(0, x0); x < Math.min(car.w, x1); x++) {
        const ray = camera.ray(x, y);
        const away = part.hit(camera.eye, ray, hollow);
        if (away !== null) each(x, y, away, ray);
      }
    }
  }

  /** Puts a part in its place and lets `paint` colour what one sees of it. */
  put(part: Solid, paint: (x: number, y: number, seen: Seen) => void, hollow?: Hollow): void {
    const { eye } = this.camera;
    this.trace(
      part,
      (x, y, away, ray) => {
        const i = this.car.at(x, y);
        if (away > (this.seen[i]?.away ?? Infinity)) return;
        const p: Vec = [eye[0] + ray[0] * away, eye[1] + ray[1] * away, eye[2] + ray[2] * away];
        const seen = { part, p, n: part.normal(p), away };
        this.seen[i] = seen;
        paint(x, y, seen);
      },
      hollow,
    );
  }

  shows(x: number, y: number, part: Solid): boolean {
    return this.seen[this.car.at(x, y)]?.part === part;
  }

  /** One side of a part to draw on: `wrap` lays flat places onto it, `mine` tells it by the way that it looks. */
  side(part: Solid, wrap: (x: number, y: number) => Vec, mine: (n: Vec) => boolean): Canvas {
    return sheetOn(this.car, this.camera, wrap, (i) => {
      const seen = this.seen[i];
      return seen?.part === part && mine(seen.n);
    });
  }

  /** The front of a part: x counts across the car, from its middle to the far side. */
  front(part: Solid): Canvas {
    return this.side(
      part,
      (u, y) => [part.front(y, -u), y, -u],
      (n) => n[0] > 0.4,
    );
  }

  /** What looks up: x along the car from `origin`, y across it as on the front. */
  above(part: Solid, origin: number): Canvas {
    return this.side(
      part,
      (x, u) => [origin + x, part.top(origin + x, -u), -u],
      (n) => n[1] > 0.35,
    );
  }
}
