import { type Rgb, rgb } from "../pixels/colour";
import { corners, type Spot } from "../pixels/shapes";
import { CAPITAL, LETTERS } from "./letters";
import { pixels, type Sketch } from "./sketch";

/** How far a letter leans over its height, px. */
const LEAN = 9;
/** How far the letters stand out, towards the lower right. */
const DEPTH = 4;

/** Polished metal in the evening: sky, dark horizon, then the ground shines back. */
const METAL: readonly Rgb[] = [
  0xfff6d8, 0xffeab0, 0xffdd88, 0xffcf66, 0xffc04a, 0xffb43a, 0x7e3a12, 0xb4611a, 0xd57f22, 0xee9a30, 0xffb84a,
].map(rgb);
const EDGE = { light: rgb(0xfffbee), dark: rgb(0x9a4f10) };
const SIDE = [rgb(0x9c4614), rgb(0x74300f), rgb(0x4e1f10)];
export const OUTLINE = rgb(0x170f1f);

const leans = (x: number, y: number): Spot => [x + ((CAPITAL - y) * LEAN) / CAPITAL, y];

/** The pixels of one letter, its foot at x and its top at 0. */
function letter(char: string, x0: number): Set<string> {
  const { outline, holes = [] } = LETTERS[char];
  const slanted = (shape: string): Spot[] => corners(shape).map(([x, y]) => leans(x + x0, y));
  const face = new Set(pixels(slanted(outline)).map(String));
  for (const hole of holes) for (const dot of pixels(slanted(hole))) face.delete(String(dot));
  return face;
}

/** A letter of polished metal that stands out from the page; its top lies at `y0`. */
export function stampLetter(s: Sketch, char: string, x0: number, y0 = 0): void {
  const face = letter(char, x0);
  const dots = [...face].map((k) => k.split(",").map(Number) as Spot);
  for (const [x, y] of dots) for (const dx of [-1, 1]) s.set(x + dx, y + y0, OUTLINE);
  for (let d = DEPTH; d > 0; d--)
    for (const [x, y] of dots) s.set(x + d, y + d + y0, SIDE[Math.min(SIDE.length - 1, d - 1)]);
  for (const [x, y] of dots) {
    const facing = towardsLight(face, x, y);
    const band = METAL[Math.min(METAL.length - 1, Math.floor((y / CAPITAL) * METAL.length))];
    s.set(x, y + y0, facing > 0 ? EDGE.light : facing < 0 ? EDGE.dark : band);
  }
}

/** 1 on an edge that looks up and left, where the light is, -1 on the opposite one, else 0. */
function towardsLight(face: ReadonlySet<string>, x: number, y: number): number {
  const free = (dx: number, dy: number): boolean => !face.has(`${x + dx},${y + dy}`);
  if (!free(0, -1) && !free(-1, 0) && !free(0, 1) && !free(1, 0)) return 0;
  let sum = 0;
  let count = 0;
  for (let dy = -2; dy <= 2; dy++)
    for (let dx = -2; dx <= 2; dx++)
      if (free(dx, dy)) {
        sum -= dx * 0.5 + dy * 0.9;
        count++;
      }
  const lit = sum / count;
  return lit > 0.55 ? 1 : lit < -0.55 ? -1 : 0;
}
