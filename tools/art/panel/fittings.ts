import { type Relief, type Rgb, rgb, type Stuff } from "./relief";
import { bar, box, disc, grown, type Solid, type Spot } from "./solids";
import type { Well } from "./wells";

// What panels are fitted with. Lengths are in heights.

const PIT = rgb(0x050506);

/** The game paints a dial up to its edge; the ring goes a little under it. */
const UNDER = 0.006;

/** A dial let into the panel behind a polished ring. */
export function ringed(b: Relief, { x, y, r }: Well, wide: number, metal: Rgb, lip = 0.022): void {
  b.shadow(disc(x, y, r + wide + lip), 0.03, 0.45);
  b.mould(disc(x, y, r + wide + lip), rgb(0x222328), lip, { sunk: true });
  b.bead(disc(x, y, r + wide), wide + UNDER, metal);
  b.flat(disc(x, y, r), PIT);
}

/** A dial at the bottom of a funnel. */
export function funnel(b: Relief, { x, y, r }: Well, wide: number, stuff: Stuff): void {
  b.mould(disc(x, y, r + wide), stuff, wide + UNDER, { sunk: true, shine: 0.9 });
  b.flat(disc(x, y, r), PIT);
}

/** An opening with a dark floor. */
export function opening(b: Relief, solid: Solid, floor: Stuff, lip = 0.014, rim: Stuff = rgb(0x1e1f24)): void {
  b.mould(grown(solid, lip), rim, lip * 1.6, { sunk: true });
  b.flat(solid, floor);
}

export function screw(b: Relief, [x, y]: Spot, r: number, turn: number, metal: Rgb = rgb(0x6c7078)): void {
  b.flat(disc(x, y, r * 1.35), PIT, 0.7);
  b.mould(disc(x, y, r), metal, r * 0.5);
  const [dx, dy] = [Math.cos(turn) * r * 0.62, Math.sin(turn) * r * 0.62];
  b.flat(bar(x - dx, y - dy, x + dx, y + dy, r * 0.34), rgb(0x1a1b1f));
}

/** Push button with its sign. */
export function button(
  b: Relief,
  [x, y]: Spot,
  [w, h]: Spot,
  sign: readonly string[] | null,
  { stuff = rgb(0x24252a) as Stuff, colour = rgb(0xb9bdc6) } = {},
): void {
  b.flat(box(x - w / 2, y - h / 2, x + w / 2, y + h / 2, 0.016), PIT);
  b.mould(box(x - w / 2 + 0.009, y - h / 2 + 0.009, x + w / 2 - 0.009, y + h / 2 - 0.009, 0.012), stuff, 0.018);
  if (sign) b.stamp(sign, x, y, 0.0125, colour);
}

/** Round knob to pull or to turn, with its metal foot. */
export function knob(b: Relief, [x, y]: Spot, r: number, stuff: Stuff, foot: Rgb | null = rgb(0xc9ccd1)): void {
  b.shadow(disc(x, y, r * 1.3), r * 1.1, 0.6);
  if (foot) b.bead(disc(x, y, r * 1.35), r * 0.4, foot);
  b.mould(disc(x, y, r), stuff, r * 0.85, { shine: 1.5 });
}

/** Slots one under the other, or side by side when `upright`. */
export function slots(
  b: Relief,
  [x0, y0]: Spot,
  [x1, y1]: Spot,
  count: number,
  { thick = 0.018, upright = false, under = null as Rgb | null } = {},
): void {
  for (let n = 0; n < count; n++) {
    const t = count > 1 ? n / (count - 1) : 0.5;
    const [x, y] = [x0 + (x1 - x0) * t, y0 + (y1 - y0) * t];
    const slot = upright ? bar(x, y0, x, y1, thick) : bar(x0, y, x1, y, thick);
    if (under) b.flat((px, py) => slot(px - 0.004, py - 0.007), under);
    b.flat(slot, PIT);
  }
}

/** Signs of the switches. */
export const SIGNS = {
  hazard: ["....#....", "...#.#...", "...#.#...", "..#...#..", ".#..#..#.", ".#.....#.", "#########"],
  fan: [".##...", ".##.##", "..####", "####..", "##.##.", "...##."],
  window: ["#######", "#.....#", "#.#.#.#", "#.#.#.#", "#.....#", "#######"],
  fog: [".##..#.", "###.#..", "###..#.", "###.#..", ".##..#."],
  wiper: ["..#####..", ".#...#.#.", "#...#...#", "#..#....#", ".#######."],
  lamp: ["###.##.", "....###", "###.###", "....###", "###.##."],
} as const;
