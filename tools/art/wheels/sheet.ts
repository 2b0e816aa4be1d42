/*
 * Builds one picture to compare wheels by eye. `wheelSheet` joins three tables of layers, filters
 * them by name, lays out a grey grid and renders each wheel afresh in two sizes; `put` copies
 * those pixels in and `write` adds the name.
 */
import { FONTE } from "../../../src/shell/pixel/glyphs";
import { type Picture, picture } from "../pixels/png";
import { CATALOGUE } from "./catalogue-rims";
import { DRAWN } from "./drawn-rims";
import { SIZE, zonesOf } from "./family";
import { HUBCAPS } from "./hubcaps";
import { rendered } from "./render";
import type { Layer } from "./surface";

const COLUMNS = 8;
/** A wheel large and, beside it, in the size in which it drives past, each of its pixels two wide. */
const SMALL = 44;
/**
 * Margin 4, large wheel 128, space 6, small wheel 88 and 8 left over: 234.
 */
const CELL = SIZE + 2 * SMALL + 18;
const ROW = SIZE + 24;

export function put(out: Picture, pic: Picture, x0: number, y0: number, zoom: number): void {
  for (let i = 0; i < pic.w * pic.h * zoom * zoom; i++) {
    const x = i % (pic.w * zoom);
    const y = Math.floor(i / (pic.w * zoom));
    // Walks the target's pixels, so at zoom 2 columns 0 and 1 both read source column 0.
    // Transparent ones are skipped to keep the ground.
    const from = (Math.floor(y / zoom) * pic.w + Math.floor(x / zoom)) * 4;
    if (pic.data[from + 3]) out.data.set(pic.data.subarray(from, from + 4), ((y0 + y) * out.w + x0 + x) * 4);
  }
}

export function write(out: Picture, text: string, x0: number, y0: number): void {
  [...text.toUpperCase()].forEach((letter, n) => {
    [...(FONTE[letter] ?? "")].forEach((bit, i) => {
      if (bit !== "1") return;
      for (let k = 0; k < 4; k++) {
        // Glyph bits run in rows of three, each drawn as 2 by 2 pixels; a letter is 6 wide and the
        // step of 8 leaves 2 free.
        const x = x0 + n * 8 + (i % 3) * 2 + (k % 2);
        const y = y0 + Math.floor(i / 3) * 2 + (k >> 1);
        out.data.set([255, 255, 255, 255], (y * out.w + x) * 4);
      }
    });
  });
}

/** Every rim and hubcap with its name; only those whose name begins so when names are given. */
export function wheelSheet(names: readonly string[]): Picture {
  const all: [name: string, layers: readonly Layer[]][] = [
    ...Object.entries(DRAWN).map(([id, { layers }]) => [id, layers] as [string, readonly Layer[]]),
    ...Object.entries(CATALOGUE),
    ...Object.entries(HUBCAPS).map(([id, { layers }]) => [`serie_${id}`, layers] as [string, readonly Layer[]]),
  ];
  // Hubcaps answer to their `serie_` prefix, not to the bare id.
  const shown = all.filter(([id]) => !names.length || names.some((name) => id.startsWith(name)));
  const out = picture(Math.min(COLUMNS, shown.length) * CELL, Math.ceil(shown.length / COLUMNS) * ROW);
  for (let i = 0; i < out.w * out.h; i++) out.data.set([106, 116, 128, 255], i * 4);
  shown.forEach(([id, layers], i) => {
    const x = (i % COLUMNS) * CELL;
    const y = Math.floor(i / COLUMNS) * ROW;
    put(out, rendered(layers, SIZE, zonesOf(id)), x + 4, y + 4, 1);
    put(out, rendered(layers, SMALL, zonesOf(id)), x + SIZE + 10, y + 4, 2);
    write(out, id, x + 4, y + SIZE + 8);
  });
  return out;
}
