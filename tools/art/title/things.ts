import { FONTE } from "../../../src/shell/pixel/glyphs";
import type { Rgb } from "../pixels/colour";
import { C } from "./colours";
import type { Easel } from "./easel";
import { DYES, SPRITES } from "./sprites";

/** A box with a light upper and left edge and a dark lower and right one. */
export function box(e: Easel, x: number, y: number, w: number, h: number, face: Rgb, light: Rgb, dark: Rgb): void {
  e.rect(x, y, w, h, face);
  e.rect(x, y, w, 1, light);
  e.rect(x, y, 1, h, light);
  e.rect(x, y + h - 1, w, 1, dark);
  e.rect(x + w - 1, y, 1, h, dark);
}

/** A flat disc of pixels. */
export function disc(e: Easel, cx: number, cy: number, r: number, c: Rgb): void {
  for (let y = -r; y <= r; y++) {
    const half = Math.floor(Math.sqrt((r + 0.35) ** 2 - y * y));
    e.rect(cx - half, cy + y, 2 * half + 1, 1, c);
  }
}

/** Spanners from large to small; the fourth was never brought back. */
export function spanners(e: Easel, x: number, y: number): void {
  [38, 34, 31, 28, 25, 22].forEach((length, k) => {
    const at = x + k * 9;
    const place = k === 3;
    const [light, face, dark] = place ? [C.redDark, C.redDark, C.redDark] : [C.steelLight, C.steel, C.steelDark];
    e.rect(at, y, 2, 4, face);
    e.rect(at + 4, y, 2, 4, dark);
    e.rect(at + 1, y + 3, 4, 3, face);
    e.rect(at + 2, y + 5, 2, length - 8, place ? C.boardDark : face);
    if (!place) e.rect(at + 2, y + 5, 1, length - 8, light);
    e.rect(at + 1, y + length - 4, 4, 4, face);
    e.rect(at + 2, y + length - 3, 2, 2, C.boardDark);
  });
}

export const thing = (e: Easel, name: keyof typeof SPRITES, x: number, y: number): void =>
  e.stamp(x, y, SPRITES[name], DYES);

/** A tyre seen from the side, with or without a rim. */
export function tyre(e: Easel, cx: number, cy: number, r: number, rim: boolean): void {
  disc(e, cx, cy, r, C.black);
  disc(e, cx, cy, r - 1, C.rubber);
  disc(e, cx, cy, Math.round(r * 0.64), C.black);
  if (!rim) return;
  disc(e, cx, cy, Math.round(r * 0.6), C.steel);
  disc(e, cx, cy, Math.round(r * 0.46), C.steelDark);
  for (let k = 0; k < 5; k++) {
    const a = (k / 5) * 2 * Math.PI - Math.PI / 2;
    e.line(
      [
        [cx + 0.5, cy + 0.5],
        [cx + 0.5 + Math.cos(a) * r * 0.52, cy + 0.5 + Math.sin(a) * r * 0.52],
      ],
      C.steelLight,
    );
  }
  disc(e, cx, cy, 1, C.steelLight);
}

/** Tyres lying on each other, from the floor up. */
export function tyreStack(e: Easel, x: number, floor: number, w: number, h: number, count: number): void {
  for (let k = 0; k < count; k++) {
    const y = floor - (k + 1) * h;
    const shift = k % 2 ? 2 : 0;
    e.rect(x + shift + 2, y, w - 4, h, C.rubber);
    e.rect(x + shift, y + 2, w, h - 4, C.rubber);
    e.rect(x + shift + 2, y, w - 4, 1, C.rubberLight);
    e.rect(x + shift + 1, y + h - 2, w - 2, 1, C.black);
    for (let i = 4; i < w - 4; i += 4) e.rect(x + shift + i, y + 3, 2, h - 6, C.black);
  }
}

/** Small print in the game's own letters, three by five. */
export function write(e: Easel, text: string, x: number, y: number, c: Rgb): void {
  [...text].forEach((letter, k) => {
    [...FONTE[letter]].forEach((bit, i) => {
      if (bit === "1") e.dot(x + k * 4 + (i % 3), y + Math.floor(i / 3), c);
    });
  });
}
