import type { Rgb } from "../pixels/colour";
import { type Picture, picture } from "../pixels/png";
import type { Material } from "./materials";
import { type Body, hypot } from "./solids";

/** Side of a part's picture. */
export const SIDE = 32;

export interface Drawing {
  /** Where the viewer stands, in degrees: how far to the right of the front, and how far above. */
  from: readonly [right: number, above: number];
  pieces: readonly (readonly [material: Material, body: Body])[];
  /** Turned in the picture, degrees anticlockwise. */
  tilt?: number;
}

type Vec = [number, number, number];

/** Fine rays along each side of a pixel. */
const RAYS = 4;
/** Reach of the first look around, in units of a drawing, and its squares along each side. */
const REACH = 3;
const ROUGH = 18;

/** Side of the cells in which a body is looked for. */
const CELL = 0.375;

const STEPS = 90;
const FAR = 12;
const TOUCH = 0.002;

const norm = ([x, y, z]: Vec): Vec => {
  const l = hypot(x, y, z) || 1;
  return [x / l, y / l, z / l];
};

const dot = (a: Vec, b: Vec): number => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];

/** Towards the lamp, as the viewer sees it: from the upper left, a little in front. */
const LIGHT = norm([-0.55, 0.72, 0.5]);
/** A weak light from the right keeps shaded sides readable. */
const FILL = norm([0.8, 0.1, 0.5]);

class Camera {
  readonly right: Vec;
  readonly up: Vec;
  /** Towards the viewer. */
  readonly back: Vec;

  constructor({ from: [right, above], tilt = 0 }: Drawing) {
    const [a, b, c] = [right, above, tilt].map((d) => (d * Math.PI) / 180);
    this.back = [Math.sin(a) * Math.cos(b), Math.sin(b), Math.cos(a) * Math.cos(b)];
    const r: Vec = [Math.cos(a), 0, -Math.sin(a)];
    const u: Vec = [-Math.sin(a) * Math.sin(b), Math.cos(b), -Math.cos(a) * Math.sin(b)];
    const turn = (p: Vec, q: Vec, s: number): Vec =>
      [0, 1, 2].map((k) => p[k] * Math.cos(c) + s * q[k] * Math.sin(c)) as Vec;
    this.right = turn(r, u, -1);
    this.up = turn(u, r, 1);
  }

  place(u: number, v: number, depth: number): Vec {
    return [0, 1, 2].map((k) => this.right[k] * u + this.up[k] * v + this.back[k] * depth) as Vec;
  }

  seen(v: Vec): Vec {
    return [dot(v, this.right), dot(v, this.up), dot(v, this.back)];
  }
}

interface Hit {
  piece: number;
  /** Nearer is larger. */
  depth: number;
  at: Vec;
}

/** Small pictures need more of it than the eye is used to. */
const CONTRAST = 1.3;

/** What polished metal mirrors: a bright sky, a dark horizon, the floor. */
function surroundings([x, y]: Vec): number {
  const up = y - x * 0.45;
  if (up > 0.75) return 0.86;
  if (up > 0.16) return 1;
  if (up > -0.02) return 0.62;
  if (up > -0.34) return 0.08;
  if (up > -0.8) return 0.34;
  return 0.5;
}

/** A box around a body, found by feeling for it in a coarse grid. */
class Crate {
  private readonly from: Vec = [REACH, REACH, REACH];
  private readonly to: Vec = [-REACH, -REACH, -REACH];

  constructor(readonly body: Body) {
    const n = (2 * REACH) / CELL;
    for (let i = 0; i < n * n * n; i++) {
      const cell = [i % n, Math.floor(i / n) % n, Math.floor(i / n / n)].map((k) => (k + 0.5) * CELL - REACH) as Vec;
      if (body(...cell) > CELL * 0.87) continue;
      cell.forEach((v, k) => {
        this.from[k] = Math.min(this.from[k], v - CELL / 2);
        this.to[k] = Math.max(this.to[k], v + CELL / 2);
      });
    }
  }

  /** Distance to the body, or from afar to its box. */
  away(x: number, y: number, z: number): number {
    const { from, to } = this;
    const far = hypot(
      Math.max(from[0] - x, x - to[0], 0),
      Math.max(from[1] - y, y - to[1], 0),
      Math.max(from[2] - z, z - to[2], 0),
    );
    return far > CELL ? far : this.body(x, y, z);
  }
}

class Scene {
  readonly camera: Camera;
  private readonly crates: readonly Crate[];

  constructor(private readonly drawing: Drawing) {
    this.camera = new Camera(drawing);
    this.crates = drawing.pieces.map(([, body]) => new Crate(body));
  }

  private nearest(x: number, y: number, z: number): number {
    let d = Infinity;
    for (const crate of this.crates) d = Math.min(d, crate.away(x, y, z));
    return d;
  }

  private pieceAt([x, y, z]: Vec): number {
    let best = 0;
    let d = Infinity;
    this.drawing.pieces.forEach(([, body], i) => {
      const own = body(x, y, z);
      // A detail laid flush onto something else is seen.
      if (own <= d + TOUCH) {
        d = own;
        best = i;
      }
    });
    return best;
  }

  /** How far a ray `wide` across gets before it touches anything; null when it passes it all. */
  free(u: number, v: number, wide: number, from = 0): number | null {
    const [x, y, z] = this.camera.place(u, v, FAR / 2);
    const [bx, by, bz] = this.camera.back;
    let t = from;
    for (let i = 0; i < STEPS && t < FAR; i++) {
      const d = this.nearest(x - bx * t, y - by * t, z - bz * t);
      if (d < wide) return t;
      t += (d - wide * 0.5) * 0.92;
    }
    return null;
  }

  look(u: number, v: number, from: number): Hit | null {
    const t = this.free(u, v, TOUCH, from);
    if (t === null) return null;
    const at = this.camera.place(u, v, FAR / 2 - t);
    return { piece: this.pieceAt(at), depth: FAR / 2 - t, at };
  }

  private normal([x, y, z]: Vec): Vec {
    const e = 0.004;
    const a = this.nearest(x + e, y - e, z - e);
    const b = this.nearest(x - e, y - e, z + e);
    const c = this.nearest(x - e, y + e, z - e);
    const d = this.nearest(x + e, y + e, z + e);
    return norm([a - b - c + d, c + d - a - b, b + d - a - c]);
  }

  /** Light that reaches a place past everything that stands close around it, 0..1. */
  private open(at: Vec, n: Vec): number {
    let shut = 0;
    for (const reach of [0.06, 0.16, 0.32]) {
      const d = this.nearest(at[0] + n[0] * reach, at[1] + n[1] * reach, at[2] + n[2] * reach);
      shut += Math.max(0, reach - d) / reach / 3;
    }
    return 1 - shut;
  }

  /** Light of a hit, 0..1 over the tones of its material. */
  light({ piece, at }: Hit): number {
    const { mirror, shine } = this.drawing.pieces[piece][0];
    const n = this.normal(at);
    const seen = this.camera.seen(n);
    const flat = 0.2 + 0.62 * Math.max(0, dot(seen, LIGHT)) + 0.14 * Math.max(0, dot(seen, FILL));
    const reflected: Vec = [2 * seen[2] * seen[0], 2 * seen[2] * seen[1], 2 * seen[2] * seen[2] - 1];
    const spot = shine * Math.max(0, dot(reflected, LIGHT)) ** 14;
    const open = this.open(at, n);
    const light = (flat * (1 - mirror) + surroundings(reflected) * mirror) * (0.3 + 0.7 * open) + spot * open;
    return 0.5 + (light - 0.46) * CONTRAST;
  }
}

/**
 * Looks at a square of the scene with so many fine rays along each side. One wide ray tells before whether they meet
 * anything, and where they may begin.
 */
function rays(
  scene: Scene,
  u: number,
  v: number,
  side: number,
  each: (u: number, v: number, from: number) => void,
): void {
  const from = scene.free(u, v, side * 0.75);
  if (from === null) return;
  for (let j = 0; j < RAYS; j++)
    for (let i = 0; i < RAYS; i++) each(u + ((i + 0.5) / RAYS - 0.5) * side, v - ((j + 0.5) / RAYS - 0.5) * side, from);
}

/** The middle and the size of what is seen. */
function frame(scene: Scene): { u: number; v: number; size: number } {
  let [left, right, low, high] = [Infinity, -Infinity, Infinity, -Infinity];
  const side = (2 * REACH) / ROUGH;
  for (let i = 0; i < ROUGH * ROUGH; i++) {
    const [x, y] = [(i % ROUGH) + 0.5, Math.floor(i / ROUGH) + 0.5];
    rays(scene, x * side - REACH, y * side - REACH, side, (u, v, from) => {
      if (scene.free(u, v, TOUCH, from) === null) return;
      [left, right] = [Math.min(left, u), Math.max(right, u)];
      [low, high] = [Math.min(low, v), Math.max(high, v)];
    });
  }
  return { u: (left + right) / 2, v: (low + high) / 2, size: Math.max(right - left, high - low) + side / RAYS };
}

interface Pixel {
  piece: number;
  depth: number;
  tone: number;
}

/** One flat tone out of the rays of a pixel: that of the piece that fills most of it. */
function settle(hits: readonly Hit[], scene: Scene): Pixel | null {
  if (hits.length * 2 < RAYS * RAYS) return null;
  const count = new Map<number, Hit[]>();
  for (const hit of hits) count.set(hit.piece, [...(count.get(hit.piece) ?? []), hit]);
  const [piece, own] = [...count].reduce((best, each) => (each[1].length > best[1].length ? each : best));
  const some = own.filter((_, i) => i % 3 === 0);
  const mean = (f: (hit: Hit) => number): number => some.reduce((sum, hit) => sum + f(hit), 0) / some.length;
  return { piece, depth: mean((hit) => hit.depth), tone: mean((hit) => scene.light(hit)) };
}

const AROUND = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
] as const;

/** How much nearer a neighbour must be to throw a dark line onto what lies behind it, in pixels. */
const LEDGE = 2.2;
const OUTLINE: Rgb = [20, 17, 31];

/** Photographs a thing as pixel art: flat tones, dark lines where one part lies before another, a dark outline. */
export function photograph(drawing: Drawing, side = SIDE): Picture {
  const scene = new Scene(drawing);
  const { u, v, size } = frame(scene);
  // The outline goes around it.
  const pixel = size / (side - 2);
  const pixels: (Pixel | null)[] = [];
  for (let y = 0; y < side; y++) {
    for (let x = 0; x < side; x++) {
      const hits: Hit[] = [];
      const inside = Math.min(x, y) > 0 && Math.max(x, y) < side - 1;
      if (inside)
        rays(scene, u + (x + 0.5 - side / 2) * pixel, v - (y + 0.5 - side / 2) * pixel, pixel, (...ray) => {
          const hit = scene.look(...ray);
          if (hit) hits.push(hit);
        });
      pixels.push(settle(hits, scene));
    }
  }
  const near = (x: number, y: number): Pixel | null =>
    x < 0 || y < 0 || x >= side || y >= side ? null : pixels[y * side + x];
  const out = picture(side, side);
  pixels.forEach((own, i) => {
    const [x, y] = [i % side, Math.floor(i / side)];
    const beside = AROUND.map(([dx, dy]) => near(x + dx, y + dy)).filter((p) => p !== null);
    if (!own) {
      if (beside.length) out.data.set([...OUTLINE, 255], i * 4);
      return;
    }
    const { tones } = drawing.pieces[own.piece][0];
    const behind = beside.some((p) => p.depth - own.depth > LEDGE * pixel);
    const tone = Math.round(own.tone * (tones.length - 1) - (behind ? 1.6 : 0));
    out.data.set([...tones[Math.max(0, Math.min(tones.length - 1, tone))], 255], i * 4);
  });
  return out;
}
