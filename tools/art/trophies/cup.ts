import { type Rgb, rgb } from "../pixels/colour";
import { type Picture, picture } from "../pixels/png";

/** Size of a cup's cell; it stands on the lower edge. */
export const CUP = { w: 48, h: 56 };

type Metal = readonly Rgb[];

/** Seven tones from the outline to the brightest reflection. */
export const METALS: Readonly<Record<"gold" | "silver" | "bronze", Metal>> = {
  gold: [0x4a2409, 0x83490f, 0xb4741a, 0xdca02a, 0xf6cb4f, 0xffe892, 0xfff8de].map(rgb),
  silver: [0x262a3a, 0x4b5368, 0x757e94, 0xa2abbd, 0xcbd2de, 0xe9edf4, 0xffffff].map(rgb),
  bronze: [0x34150c, 0x632b15, 0x8f4526, 0xb96436, 0xdc8c55, 0xf3b986, 0xffe4c8].map(rgb),
};
const WOOD: Metal = [0x120c10, 0x241620, 0x38222a, 0x4e3032, 0x6a4440, 0x8a5c50, 0xa87c68].map(rgb);

/** What a polished round thing mirrors from its left edge to its right one: lamp, sky, a dark horizon, the room. */
const MIRRORED: readonly (readonly [at: number, tone: number])[] = [
  [-1, 1],
  [-0.82, 2],
  [-0.62, 4],
  [-0.44, 6],
  [-0.3, 5],
  [-0.12, 4],
  [0.1, 3],
  [0.3, 2],
  [0.42, 1],
  [0.56, 2],
  [0.72, 3],
  [0.88, 2],
];

/** Radius at each height, from the lip down: straight in between. */
const BODY: readonly (readonly [y: number, radius: number])[] = [
  [3, 15.5],
  [5, 14.5],
  [6, 14],
  [15, 13],
  [20, 11],
  [24, 7.5],
  [27, 4],
  [28, 2.5],
  [30, 4.5],
  [31, 4.5],
  [32, 2.5],
  [36, 2.5],
  [39, 5.5],
  [41, 9],
  [42, 9],
];
/** The plinth: from its top to the ground, half its width. */
const PLINTH = { y: 43, half: 13 };
/** The plate on it, where the place is written. */
const PLATE = { y: 46, h: 8, half: 10 };
const LIP = 2;

function radius(y: number): number {
  const k = BODY.findIndex(([at]) => at >= y);
  if (k < 1) return BODY[Math.max(k, 0)][1];
  const [[y0, r0], [y1, r1]] = [BODY[k - 1], BODY[k]];
  return r0 + ((r1 - r0) * (y - y0)) / (y1 - y0);
}

function put(pic: Picture, x: number, y: number, [r, g, b]: Rgb): void {
  if (x < 0 || y < 0 || x >= pic.w || y >= pic.h) return;
  pic.data.set([r, g, b, 255], (y * pic.w + x) * 4);
}

const mirrored = (t: number): number => MIRRORED.filter(([at]) => at <= t).at(-1)?.[1] ?? 1;

/** A round row: what faces up is lighter than what hangs over. */
function row(pic: Picture, y: number, half: number, metal: Metal, lift: number): void {
  const mid = pic.w / 2;
  for (let x = Math.ceil(mid - half - 0.5); x < mid + half - 0.5 + 1e-6; x++) {
    const tone = mirrored((x + 0.5 - mid) / half) + lift;
    put(pic, x, y, metal[Math.max(1, Math.min(6, tone))]);
  }
}

/** An ear on either side, three pixels thick: bright on its back, dark within. */
function handles(pic: Picture, metal: Metal): void {
  const [cy, rx, ry] = [13, 8.5, 8];
  for (const side of [-1, 1]) {
    const cx = pic.w / 2 + side * 13;
    for (let y = 0; y < pic.h; y++) {
      for (let x = 0; x < pic.w; x++) {
        const [u, v] = [(x + 0.5 - cx) / rx, (y + 0.5 - cy) / ry];
        const d = Math.hypot(u, v);
        if (d > 1 || d < 0.62) continue;
        const lit = -0.6 * u - 0.8 * v;
        put(pic, x, y, metal[d > 0.9 ? 2 : d < 0.72 ? 1 : lit > 0.3 ? 5 : lit > -0.4 ? 4 : 3]);
      }
    }
  }
}

/** Five points, struck into the bowl. */
const STAR = [
  "....#....",
  "....#....",
  "...###...",
  "#########",
  ".#######.",
  "..#####..",
  "..#####..",
  ".##...##.",
  ".#.....#.",
];

function star(pic: Picture, metal: Metal): void {
  const [x0, y0] = [pic.w / 2 - 4, 9];
  const cell = (x: number, y: number): boolean => STAR[y]?.[x] === "#";
  for (let y = 0; y <= STAR.length; y++) {
    for (let x = 0; x <= STAR[0].length; x++) {
      if (cell(x, y)) put(pic, x0 + x, y0 + y, metal[cell(x - 1, y) && cell(x, y - 1) ? 2 : 1]);
      else if (cell(x - 1, y - 1)) put(pic, x0 + x, y0 + y, metal[6]);
    }
  }
}

function plinth(pic: Picture, metal: Metal): void {
  const mid = pic.w / 2;
  for (let y = PLINTH.y; y < pic.h; y++) {
    const half = PLINTH.half + (y < PLINTH.y + 2 ? -1 : y > pic.h - 3 ? 1 : 0);
    for (let x = mid - half; x < mid + half; x++) {
      const edge = x < mid - half + 1 ? 4 : x >= mid + half - 2 ? 1 : 2;
      put(pic, x, y, WOOD[y === PLINTH.y ? 5 : y === pic.h - 1 ? 1 : edge]);
    }
  }
  for (let y = 0; y < PLATE.h; y++)
    for (let x = -PLATE.half; x < PLATE.half; x++)
      put(pic, mid + x, PLATE.y + y, metal[y === 0 ? 5 : y === PLATE.h - 1 ? 2 : x + y < -4 ? 4 : 3]);
}

/** Whatever has nothing beside it ends in the darkest tone. */
function outlined(pic: Picture, metal: Metal): Picture {
  const out = { ...pic, data: pic.data.slice() };
  const there = (x: number, y: number): boolean =>
    x >= 0 && y >= 0 && x < pic.w && y < pic.h && pic.data[(y * pic.w + x) * 4 + 3] > 0;
  for (let y = 0; y < pic.h; y++)
    for (let x = 0; x < pic.w; x++)
      if (!there(x, y) && (there(x - 1, y) || there(x + 1, y) || there(x, y - 1) || there(x, y + 1)))
        put(out, x, y, y < PLINTH.y ? metal[0] : WOOD[0]);
  return out;
}

/** A cup with two ears on a wooden plinth. */
export function cup(metal: Metal): Picture {
  const pic = picture(CUP.w, CUP.h);
  handles(pic, metal);
  for (let y = LIP + 1; y <= 42; y++) {
    const opens = radius(y + 0.5) - radius(y - 0.5);
    row(pic, y, radius(y), metal, opens > 0.8 ? 1 : opens < -1.2 ? -1 : 0);
  }
  // The lip and what one sees of the inside.
  row(pic, LIP, 15.5, metal, 2);
  row(pic, LIP + 2, 14.5, metal, -2);
  star(pic, metal);
  plinth(pic, metal);
  return outlined(pic, metal);
}
