import { heightAt, type Spot } from "../pixels/shapes";
import { type Canvas, SCALE } from "./canvas";
import type { Arch, CarDesign, Frame, Wheel } from "./design";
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
        const t = Math.max(0, Math.min(1, ((x + 0.5 - x1) * (x2 - x1) + (y + 0.5 - y1) * (y2 - y1)) / length ** 2));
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

/** Tilt of the plain side, from the lines that the design gives. */
function sideTilt(car: Canvas, design: CarDesign): (x: number, y: number) => number {
  const lines = design.side.map((line) => ({
    ...line,
    path: typeof line.at === "number" ? [[0, car.y(line.at)] as Spot] : car.pixels(line.at, false),
  }));
  const cabin = design.cabin ?? 0.3;
  const strength = (line: (typeof lines)[number], x: number): number => {
    const from = line.from === undefined ? 1 : (x - car.x(line.from)) / (14 * SCALE);
    const to = line.to === undefined ? 1 : (car.x(line.to) - x) / (14 * SCALE);
    return Math.max(0, Math.min(1, from, to));
  };
  return (x, y) => {
    let below = { y: car.ground, tilt: lines[0].under - 0.25 };
    for (const line of lines) {
      const ly = heightAt(line.path, x);
      const mean = (line.under + line.over) / 2;
      const k = strength(line, x);
      const under = mean + (line.under - mean) * k;
      if (y >= ly) {
        const t = (below.y - y) / Math.max(1, below.y - ly);
        return below.tilt + (under - below.tilt) * t;
      }
      below = { y: ly, tilt: mean + (line.over - mean) * k };
    }
    return Math.min(cabin, below.tilt + (below.y - y) * 0.02);
  };
}

/** Presses the painted metal: outline, tilt, rounded edges, wheel arches. */
export function pressShell(car: Canvas, design: CarDesign, frame: Frame): void {
  const depth = (design.edge ?? 9) * SCALE;
  const [tail, nose] = design.ends ?? [26, 30];
  const edges = upperEdges(car.pixels(design.shell), car.w, car.h, depth);
  const tilt = sideTilt(car, design);
  const rows = new Map<number, [number, number]>();
  const inside: Spot[] = [];
  car.fill(design.shell, (x, y) => {
    const row = rows.get(y);
    if (row) row[1] = x;
    else rows.set(y, [x, x]);
    inside.push([x, y]);
  });
  for (const [x, y] of inside) {
    let t = tilt(x, y);
    frame.wheels.forEach((wheel, k) => {
      t += archSwell(x, y, wheel, design.arches?.[k] ?? {});
    });
    const edge = edges.get(car.at(x, y));
    if (edge) {
      const turn = (1 - edge.distance / depth) ** 1.6;
      t += (Math.max(t, edge.up) - t) * turn;
    }
    const [x0, x1] = rows.get(y)!;
    const round = Math.max(0, 1 - (x - x0) / (tail * SCALE), 1 - (x1 - x) / (nose * SCALE));
    car.paint(x, y, mirrored(Math.max(-1, Math.min(1, t))) * (1 - 0.2 * round ** 1.8));
  }
}

/** The metal swells out towards the lip of the arch: it looks up above the wheel. */
function archSwell(x: number, y: number, wheel: Wheel, arch: Arch): number {
  const lip = (arch.lip ?? 5) * SCALE;
  const off = archDistance(x, y, wheel, arch) - archRadius(wheel, arch);
  if (off < 0 || off > lip || y > wheel.cy + wheel.r * 0.4) return 0;
  const up = Math.max(-0.2, (wheel.cy - y) / (wheel.r * 1.2));
  return (arch.lean ?? 0.3) * up * Math.sin((Math.PI * off) / lip);
}

/** Cuts the wheel openings; their rolled edge is a thin light with a shadow inside. */
export function cutArches(car: Canvas, design: CarDesign, frame: Frame): void {
  frame.wheels.forEach((wheel, k) => {
    const arch = design.arches?.[k] ?? {};
    const radius = archRadius(wheel, arch);
    const reach = Math.ceil(radius) + 4;
    for (let y = Math.max(0, Math.floor(wheel.cy) - reach); y < car.h; y++) {
      for (let x = Math.max(0, Math.floor(wheel.cx) - reach); x < Math.min(car.w, wheel.cx + reach); x++) {
        const off = archDistance(x, y, wheel, arch) - radius;
        if (off < 0) car.clear(x, y);
        else if (off < 1) car.accentuate(x, y, -3);
        else if (off < 2.2 && y < wheel.cy) car.accentuate(x, y, x < wheel.cx + radius * 0.5 ? 3 : 2);
      }
    }
  });
}

/** Nothing behind the rear wheel may hang lower than the wheelie allows. */
export function clearTail(car: Canvas, frame: Frame): void {
  const [rear] = frame.wheels;
  const { wheelie: a } = frame;
  for (let x = 0; x < rear.cx; x++) {
    const height = rear.r - (rear.r - (rear.cx - x) * Math.sin(a)) / Math.cos(a);
    for (let y = Math.max(0, Math.ceil(car.ground - height)); y < car.h; y++) car.clear(x, y);
  }
}
