import { heightAt, type Spot } from "../pixels/shapes";
import { type Canvas, SCALE } from "./canvas";
import type { Arch, CarDesign, Frame, Part, Shape, Wheel } from "./design";
import { mirrored } from "./gloss";

interface Edge {
  distance: number;
  /** How much the outline beside the pixel looks up, -1 to 1. */
  up: number;
}

/** For every pixel near the upper outline: how near, and which way the metal turns there. */
function upperEdges(outline: readonly Spot[], w: number, h: number, depth: number): Map<number, Edge> {
  const near = new Map<number, Edge>();
  for (let i = 0; i < outline.length; i++) {
    const [x1, y1] = outline[i];
    const [x2, y2] = outline[(i + 1) % outline.length];
    const length = Math.hypot(x2 - x1, y2 - y1);
    const up = (x2 - x1) / (length || 1);
    if (length < 0.01 || up < 0.05) continue;
    const x0 = Math.max(0, Math.floor(Math.min(x1, x2) - depth));
    const xe = Math.min(w - 1, Math.ceil(Math.max(x1, x2) + depth));
    const y0 = Math.max(0, Math.floor(Math.min(y1, y2) - 1));
    const ye = Math.min(h - 1, Math.ceil(Math.max(y1, y2) + depth));
    for (let y = y0; y <= ye; y++) {
      for (let x = x0; x <= xe; x++) {
        const along = ((x + 0.5 - x1) * (x2 - x1) + (y + 0.5 - y1) * (y2 - y1)) / length;
        // Beyond its ends an edge rounds nothing: there begins another panel, such as the tail above a bumper.
        if (along < -1.5 || along > length + 1.5) continue;
        const t = Math.max(0, Math.min(1, along / length));
        const distance = Math.hypot(x + 0.5 - x1 - t * (x2 - x1), y + 0.5 - y1 - t * (y2 - y1));
        const known = near.get(y * w + x);
        if (distance < depth && (!known || distance < known.distance)) near.set(y * w + x, { distance, up });
      }
    }
  }
  return near;
}

/** Distance from the wheel's centre, measured so that the arch's own shape has one distance all along. */
export function archDistance(x: number, y: number, wheel: Wheel, arch: Arch): number {
  const dx = Math.abs(x + 0.5 - wheel.cx);
  const dy = wheel.cy - (y + 0.5);
  if (dy <= 0) return dx;
  const p = arch.square ?? 2;
  return (dx ** p + dy ** p) ** (1 / p);
}

export const archRadius = (wheel: Wheel, arch: Arch): number => wheel.r * (arch.size ?? 1.1) + 1;

export interface Side {
  tilt(x: number, y: number): number;
  /** Whether the pixel is the edge of a crease, which catches the light. */
  glints(x: number, y: number): boolean;
}

/** The plain side, from the lines that the design gives. */
export function sideOf(car: Canvas, design: CarDesign): Side {
  const columns = Array.from({ length: car.w }, (_, x) => x);
  // Row of each line, and the tilts under and over it, column by column.
  const lines = design.side.map(({ at, under, over, from, to }) => {
    const path = typeof at === "number" ? [[0, car.y(at)] as Spot] : car.pixels(at, false);
    const mean = (under + over) / 2;
    const strength = columns.map((x) => {
      const begins = from === undefined ? 1 : (x - car.x(from)) / (14 * SCALE);
      const ends = to === undefined ? 1 : (car.x(to) - x) / (14 * SCALE);
      return Math.max(0, Math.min(1, begins, ends));
    });
    return {
      row: columns.map((x) => heightAt(path, x)),
      under: strength.map((k) => mean + (under - mean) * k),
      over: strength.map((k) => mean + (over - mean) * k),
      sharp: strength.map((k) => over - under >= 0.04 && k > 0.5),
    };
  });
  const cabin = design.cabin ?? 0.3;
  return {
    glints: (x, y) => lines.some(({ row, sharp }) => sharp[x] && Math.ceil(row[x]) - 1 === y),
    tilt: (x, y) => {
      let row = car.ground;
      let tilt = lines[0].under[x] - 0.25;
      for (const line of lines) {
        if (y >= line.row[x]) return tilt + ((line.under[x] - tilt) * (row - y)) / Math.max(1, row - line.row[x]);
        row = line.row[x];
        tilt = line.over[x];
      }
      return Math.min(cabin, tilt + (row - y) * 0.02);
    },
  };
}

/** Presses the painted metal: outline, tilt, rounded edges, wheel arches. */
export function pressShell(car: Canvas, design: CarDesign, frame: Frame): void {
  const depth = (design.edge ?? 9) * SCALE;
  const [tail, nose] = design.ends ?? [26, 30];
  const edges = upperEdges(car.pixels(design.shell), car.w, car.h, depth);
  const side = sideOf(car, design);
  const rows = new Map<number, [number, number]>();
  const inside: Spot[] = [];
  car.fill(design.shell, (x, y) => {
    const row = rows.get(y);
    if (row) row[1] = x;
    else rows.set(y, [x, x]);
    inside.push([x, y]);
  });
  for (const [x, y] of inside) {
    const plain = side.tilt(x, y);
    let t = plain;
    frame.wheels.forEach((wheel, k) => {
      t += archSwell(x, y, wheel, design.arches?.[k] ?? {});
    });
    t = rounded(t, edges.get(car.at(x, y)), depth);
    const [x0, x1] = rows.get(y)!;
    const round = Math.max(0, 1 - (x - x0) / (tail * SCALE), 1 - (x1 - x) / (nose * SCALE));
    car.paint(x, y, mirrored(t) * (1 - 0.2 * round ** 1.8));
    if (t - plain < 0.1 && side.glints(x, y)) car.accentuate(x, y, 2);
  }
}

/** The metal swells out towards the lip of the arch: it looks up above the wheel. */
export function archSwell(x: number, y: number, wheel: Wheel, arch: Arch): number {
  if (y > wheel.cy || Math.abs(x - wheel.cx) > wheel.r * 2 || wheel.cy - y > wheel.r * 2) return 0;
  const up = (wheel.cy - y) / (wheel.r * 1.2);
  // The swelling runs out towards the sill.
  const lip = (arch.lip ?? 5) * SCALE * Math.min(1, up * 2.2);
  const off = archDistance(x, y, wheel, arch) - archRadius(wheel, arch);
  if (off < 0 || off >= lip) return 0;
  return (arch.lean ?? 0.3) * up * Math.sin((Math.PI * off) / lip);
}

/** Cuts the wheel openings, through every part that reached into them; their rolled edge is a light with a shadow. */
export function cutArches(car: Canvas, design: CarDesign, frame: Frame): void {
  frame.wheels.forEach((wheel, k) => {
    const arch = design.arches?.[k] ?? {};
    if (arch.covered) return;
    const radius = archRadius(wheel, arch);
    const reach = Math.ceil(radius) + 4;
    for (let y = Math.max(0, Math.floor(wheel.cy) - reach); y < car.h; y++) {
      for (let x = Math.max(0, Math.floor(wheel.cx) - reach); x < Math.min(car.w, wheel.cx + reach); x++) {
        const off = archDistance(x, y, wheel, arch) - radius;
        if (off < 0) car.clear(x, y);
        else if (arch.moulding && off < 2.4 && y < wheel.cy + wheel.r * 0.35 && car.isSolid(x, y)) {
          const look = arch.moulding(off < 1 ? 0.9 : 0.3, x, y);
          if (typeof look !== "number") car.trim(x, y, look);
        } else if (off < 1) car.accentuate(x, y, -3);
        else if (off < 2.2 && y < wheel.cy) car.accentuate(x, y, x < wheel.cx + wheel.r * 0.5 ? 2 : 1);
      }
    }
  });
}

export interface PanelLook {
  /** Tilt at its lower and upper edge, before the rounding. */
  low?: number;
  high?: number;
  /** Depth of the rounding under its upper edge, cm. */
  edge?: number;
  /** Width of the shading towards its rear and front end, cm. */
  ends?: readonly [number, number];
  /** A joint runs along it where it meets the body. */
  joint?: boolean;
}

/** A painted part with a volume of its own: a bolted wing, a bulge, a painted bumper. */
export const panel =
  (shape: Shape, { low = -0.3, high = 0.12, edge = 8, ends = [0, 0], joint = false }: PanelLook = {}): Part =>
  (car) => {
    const outline = car.pixels(shape);
    const depth = edge * SCALE;
    const edges = upperEdges(outline, car.w, car.h, depth);
    const xs = outline.map(([x]) => x);
    const ys = outline.map(([, y]) => y);
    const [x0, x1, y0, y1] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)];
    const mine = new Set<number>();
    car.fill(shape, (x, y) => {
      mine.add(car.at(x, y));
      const plain = high + (low - high) * ((y - y0) / Math.max(1, y1 - y0));
      const round = Math.max(
        0,
        ends[0] && 1 - (x - x0) / (ends[0] * SCALE),
        ends[1] && 1 - (x1 - x) / (ends[1] * SCALE),
      );
      car.paint(x, y, mirrored(rounded(plain, edges.get(car.at(x, y)), depth)) * (1 - 0.2 * round ** 1.8));
    });
    if (!joint) return;
    for (const i of mine) {
      const x = i % car.w;
      const y = Math.floor(i / car.w);
      const meets = (dx: number, dy: number) => !mine.has(car.at(x + dx, y + dy)) && car.isPaint(x + dx, y + dy);
      if (meets(-1, 0) || meets(1, 0) || meets(0, -1)) car.accentuate(x, y, -4);
    }
  };

/** The tilt of a side that turns up towards its edge. */
function rounded(tilt: number, edge: Edge | undefined, depth: number): number {
  const turned = edge ? tilt + (Math.max(tilt, edge.up) - tilt) * (1 - edge.distance / depth) ** 1.6 : tilt;
  return Math.max(-1, Math.min(1, turned));
}

/** How near the road a column of the tail may come, art pixels: lower, it would end the wheelie too early. */
export function lowestTail({ wheels: [rear], wheelie: a }: Frame, x: number): number {
  return rear.r - (rear.r - (rear.cx - x) * Math.sin(a)) / Math.cos(a);
}

/** Cuts off whatever hangs too low behind the rear wheel. */
export function clearTail(car: Canvas, frame: Frame): void {
  for (let x = 0; x < frame.wheels[0].cx; x++) {
    for (let y = Math.max(0, Math.round(car.ground - lowestTail(frame, x))); y < car.h; y++) car.clear(x, y);
  }
}
