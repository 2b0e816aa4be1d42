import { Sketch } from "../logo/sketch";
import { rgb } from "../pixels/colour";
import type { Picture } from "../pixels/png";

/** Side in game pixels; the credits show it at 128 and at 64. */
const SIDE = 64;
const PLATE = { face: rgb(0x232036), light: rgb(0x4d4770), dark: rgb(0x08070d), rim: rgb(0xffb43a) };
const METAL = { light: rgb(0xfff6e4), face: rgb(0xd9d2e6), dark: rgb(0x837b9c) };
const LAMPS = [0xffb43a, 0xffb43a, 0xffb43a, 0x3ac08a].map(rgb);
const GLOSS = rgb(0xffe9b0);

/** A plate with stepped corners. */
function plate(s: Sketch, inset: number, c: readonly [number, number, number]): void {
  const size = SIDE - 2 * inset;
  for (const step of [0, 2, 4]) {
    const cut = 4 - step;
    s.rect(inset + cut, inset + step, size - 2 * cut, size - 2 * step, c);
  }
}

/** A bar of metal: lit from above, dark below. */
function bar(s: Sketch, x: number, y: number, w: number, h: number): void {
  s.rect(x, y, w, h, METAL.face);
  s.rect(x, y, w, 2, METAL.light);
  s.rect(x, y + h - 2, w, 2, METAL.dark);
  s.rect(x + w - 1, y + 1, 1, h - 1, METAL.dark);
}

/** The studio's initial is a start tree: three ambers come down its stem, and the green one says go. */
export function studioLogo(): Picture {
  const s = new Sketch();
  plate(s, 0, PLATE.dark);
  plate(s, 1, PLATE.rim);
  plate(s, 3, PLATE.face);
  s.rect(8, 4, SIDE - 16, 1, PLATE.light);
  bar(s, 23, 18, 18, 40);
  bar(s, 9, 9, 46, 11);
  LAMPS.forEach((lamp, i) => {
    const y = 21 + i * 9;
    s.rect(28, y, 8, 8, PLATE.dark);
    s.rect(27, y + 1, 10, 6, PLATE.dark);
    s.rect(29, y + 1, 6, 6, lamp);
    s.rect(28, y + 2, 8, 4, lamp);
    s.rect(29, y + 2, 2, 2, GLOSS);
  });
  return s.print(2);
}
