import type { Family } from "../family";
import { type Picture, picture } from "../pixels/png";
import { LETTERS } from "./letters";

type Rgb = readonly [number, number, number];
const rgb = (hex: number): Rgb => [hex >> 16, (hex >> 8) & 255, hex & 255];

/** Game pixels a cell of the letters, and file pixels a game pixel: the title shows the logo large. */
const CELL = 3;
const SCALE = 3;
/** Height of the capitals, in cells. */
const ROWS = 9;
/** Rows after which a letter has leant by one pixel. */
const LEAN = 4;
/** How far the letters stand out, towards the lower right. */
const DEPTH = 3;

/** Polished metal under a sodium sky: light falls off to a dark horizon, then the ground shines back. */
const METAL = [0xfff3cf, 0xffe19a, 0xffd071, 0xffc04e, 0xffb43a, 0x9a4f10, 0xc9741a, 0xe08d26, 0xf3a63a].map(rgb);
const SIDE = [rgb(0x8a3f12), rgb(0x5c2710)];
const OUTLINE = rgb(0x1a0f1a);
const PLATE = { light: rgb(0xf06a50), face: rgb(0xe0433a), dark: rgb(0xa32a2c), text: rgb(0xfff3e0) };

/** A drawing by sparse pixels; the picture is cut to what was drawn. */
class Sketch {
  readonly dots = new Map<string, Rgb>();
  set(x: number, y: number, c: Rgb): void {
    this.dots.set(`${x},${y}`, c);
  }
  has(x: number, y: number): boolean {
    return this.dots.has(`${x},${y}`);
  }
  points(): [number, number][] {
    return [...this.dots.keys()].map((k) => k.split(",").map(Number) as [number, number]);
  }
}

/** The pixels of a word: cells with their outer corners cut, leaning to the right. */
function word(text: string, cell: number, gap: number, lean: number): [x: number, y: number][] {
  const dots: [number, number][] = [];
  let left = 0;
  for (const char of text) {
    const rows = LETTERS[char];
    const full = (x: number, y: number): boolean => rows[y]?.[x] === "#";
    rows.forEach((row, cy) => {
      [...row].forEach((_, cx) => {
        if (!full(cx, cy)) return;
        for (let y = 0; y < cell; y++) {
          for (let x = 0; x < cell; x++) {
            const sx = x === 0 ? -1 : x === cell - 1 ? 1 : 0;
            const sy = y === 0 ? -1 : y === cell - 1 ? 1 : 0;
            if (sx && sy && !full(cx + sx, cy) && !full(cx, cy + sy)) continue;
            const py = cy * cell + y;
            dots.push([left + cx * cell + x + (lean ? Math.floor((ROWS * cell - py) / lean) : 0), py]);
          }
        }
      });
    });
    left += rows[0].length * cell + gap;
  }
  return dots;
}

function extrude(s: Sketch, face: [number, number][]): void {
  for (let d = DEPTH; d > 0; d--) for (const [x, y] of face) s.set(x + d, y + d, SIDE[d > DEPTH / 2 ? 1 : 0]);
}

function metal(s: Sketch, face: [number, number][], height: number): void {
  const inside = new Set(face.map(([x, y]) => `${x},${y}`));
  for (const [x, y] of face) {
    const band = Math.min(METAL.length - 1, Math.floor((y / height) * METAL.length));
    const edge = !inside.has(`${x},${y - 1}`) || !inside.has(`${x - 1},${y}`);
    s.set(x, y, edge ? METAL[band > 4 ? 4 : 0] : METAL[band]);
  }
}

/** Two tyre marks that run into the plate, broken where they begin. */
function marks(s: Sketch, from: number, to: number, y: number): void {
  for (const [row, start] of [
    [y, from + 10],
    [y + 4, from],
  ]) {
    for (let x = start; x < to; x++) {
      if (x - start < 14 && (x - start) % 7 > 3) continue;
      s.set(x, row, PLATE.face);
      s.set(x, row + 1, PLATE.dark);
    }
  }
}

/** "BR" on a red plate that hangs at the end of the name. */
function plate(s: Sketch, x0: number, y0: number): void {
  const letters = word("BR", 1, 2, 0).map(([x, y]): [number, number] => [x + 4, y + 3]);
  const [w, h] = [24, 15];
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      if ((x === 0 || x === w - 1) && (y === 0 || y === h - 1)) continue;
      s.set(x0 + x, y0 + y, y === 0 ? PLATE.light : y === h - 1 ? PLATE.dark : PLATE.face);
    }
  }
  for (const [x, y] of letters) s.set(x0 + x, y0 + y, PLATE.text);
}

function outline(s: Sketch): void {
  for (const [x, y] of s.points()) {
    for (const [dx, dy] of [
      [1, 0],
      [-1, 0],
      [0, 1],
      [0, -1],
    ])
      if (!s.has(x + dx, y + dy)) s.set(x + dx, y + dy, OUTLINE);
  }
}

function print(s: Sketch): Picture {
  const points = s.points();
  const x0 = Math.min(...points.map((p) => p[0]));
  const y0 = Math.min(...points.map((p) => p[1]));
  const pic = picture(
    (Math.max(...points.map((p) => p[0])) - x0 + 1) * SCALE,
    (Math.max(...points.map((p) => p[1])) - y0 + 1) * SCALE,
  );
  for (const [x, y] of points) {
    const [r, g, b] = s.dots.get(`${x},${y}`)!;
    for (let j = 0; j < SCALE; j++)
      for (let i = 0; i < SCALE; i++)
        pic.data.set([r, g, b, 255], (((y - y0) * SCALE + j) * pic.w + (x - x0) * SCALE + i) * 4);
  }
  return pic;
}

/** The game's name, for the splash and the title. */
export const logo: Family = {
  name: "logo",
  draw(out) {
    const s = new Sketch();
    const face = word("RONQUEL", CELL, 5, LEAN);
    extrude(s, face);
    metal(s, face, ROWS * CELL);
    const end = Math.max(...face.map((p) => p[0])) - 15;
    marks(s, 8, end, ROWS * CELL + 8);
    plate(s, end, ROWS * CELL + 1);
    outline(s);
    out.png("logo_ronquel_br.png", print(s));
    return [];
  },
};
