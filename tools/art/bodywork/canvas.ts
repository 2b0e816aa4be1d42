import { corners, fillPolygon, linePixels, type Point, type Shape, smoothed, type Spot } from "../pixels/shapes";

export type Rgb = readonly [number, number, number];

/** Art pixels in a centimetre: every car is drawn to the same scale. */
export const SCALE = 1.2;

/** Free columns behind the rearmost point of a car. */
const MARGIN = 2;

/** A part with a volume of its own, in centimetres of the whole car. */
export interface ProudPart {
  kind: "bumper" | "mirror";
  shape: readonly Point[];
  material: (v: number, x: number, y: number) => Rgb | number;
  strip?: readonly [from: number, to: number, material: ProudPart["material"]];
}

/** What covers a pixel. */
export const Kind = { Nothing: 0, Paint: 1, Trim: 2 } as const;

/**
 * A car's side while it is being drawn. Places are in centimetres: x from the rearmost point forwards, y up from the
 * road. Painted metal only knows how bright it is; its colour is the player's choice. Everything else has a colour.
 */
export class Canvas {
  readonly kind: Uint8Array;
  /** Brightness of painted metal before it is evened out into steps. */
  readonly light: Float32Array;
  /** Steps up or down the finished ladder of tones, for thin lights and shadows on painted metal. */
  readonly accent: Int8Array;
  /** Panel gaps: the darkest tone whatever lies around them. */
  readonly gap: Uint8Array;
  readonly rgb: Uint8Array;
  /** Where a car is seen from its corner, parts that stand out are collected here instead of being drawn flat. */
  readonly proud?: ProudPart[];

  constructor(
    readonly w: number,
    readonly h: number,
    /** Row of the road. */
    readonly ground: number,
  ) {
    this.kind = new Uint8Array(w * h);
    this.light = new Float32Array(w * h);
    this.accent = new Int8Array(w * h);
    this.gap = new Uint8Array(w * h);
    this.rgb = new Uint8Array(w * h * 3);
  }

  x = (cm: number): number => MARGIN + cm * SCALE;
  y = (cm: number): number => this.ground - cm * SCALE;
  at = (x: number, y: number): number => y * this.w + x;
  inside = (x: number, y: number): boolean => x >= 0 && y >= 0 && x < this.w && y < this.h;
  isPaint = (x: number, y: number): boolean => this.inside(x, y) && this.kind[this.at(x, y)] === Kind.Paint;
  isSolid = (x: number, y: number): boolean => this.inside(x, y) && this.kind[this.at(x, y)] !== Kind.Nothing;

  pixels(shape: Shape, closed = true): Spot[] {
    const scaled = corners(shape).map(([x, y, r]): Point => [this.x(x), this.y(y), (r ?? 0) * SCALE]);
    return smoothed(scaled, closed);
  }

  /** The corners of a shape, counted from the tail even where the part was moved. */
  placed(shape: Shape): Point[] {
    return corners(shape).map(([x, y, r = 0]) => [(this.x(x) - MARGIN) / SCALE, y, r]);
  }

  /** The pixel of a place. */
  spot(x: number, y: number): Spot {
    return [this.x(x), this.y(y)];
  }

  fill(shape: Shape, each: (x: number, y: number) => void): void {
    fillPolygon(this.pixels(shape), this.w, this.h, each);
  }

  line(path: Shape, each: (x: number, y: number) => void): void {
    for (const [x, y] of linePixels(this.pixels(path, false))) if (this.inside(x, y)) each(x, y);
  }

  paint(x: number, y: number, light: number): void {
    const i = this.at(x, y);
    this.kind[i] = Kind.Paint;
    this.light[i] = light;
    this.accent[i] = 0;
    this.gap[i] = 0;
  }

  trim(x: number, y: number, [r, g, b]: Rgb): void {
    if (!this.inside(x, y)) return;
    const i = this.at(x, y);
    this.kind[i] = Kind.Trim;
    this.rgb.set([r, g, b], i * 3);
  }

  clear(x: number, y: number): void {
    if (this.inside(x, y)) this.kind[this.at(x, y)] = Kind.Nothing;
  }

  /** A thin light (positive) or shadow on painted metal. */
  accentuate(x: number, y: number, steps: number): void {
    if (this.isPaint(x, y) && !this.gap[this.at(x, y)]) this.accent[this.at(x, y)] += steps;
  }

  /** The gap between two panels: one dark pixel, and the edge beside it that catches the light. */
  seam(path: Shape, light = 2): void {
    const dots: Spot[] = [];
    this.line(path, (x, y) => {
      if (!this.isPaint(x, y)) return;
      this.gap[this.at(x, y)] = 1;
      dots.push([x, y]);
    });
    const flat =
      Math.abs(dots[0]?.[0] - dots[dots.length - 1]?.[0]) > Math.abs(dots[0]?.[1] - dots[dots.length - 1]?.[1]);
    for (const [x, y] of dots) {
      const [nx, ny] = flat ? [x, y + 1] : [x + 1, y];
      if (this.isPaint(nx, ny) && !this.gap[this.at(nx, ny)]) this.accent[this.at(nx, ny)] = light;
    }
  }
}
