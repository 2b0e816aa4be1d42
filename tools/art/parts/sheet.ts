import { type Picture, picture } from "../pixels/png";
import { put, write } from "../wheels/sheet";
import { DRAWINGS } from "./drawings";
import { PASS } from "./pass";
import { photograph, SIDE } from "./studio";

const COLUMNS = 11;
const ZOOM = 4;
/** A part large and, beside it, as it was drawn. */
const CELL = SIDE * (ZOOM + 1) + 12;
const ROW = SIDE * ZOOM + 26;

/** Every part with its name, on the ground of the game's lists; only those whose name begins so when names are given. */
export function partSheet(names: readonly string[]): Picture {
  const all = { ...DRAWINGS, ...PASS };
  const shown = Object.keys(all).filter((id) => !names.length || names.some((name) => id.startsWith(name)));
  const out = picture(Math.min(COLUMNS, shown.length) * CELL, Math.ceil(shown.length / COLUMNS) * ROW);
  for (let i = 0; i < out.w * out.h; i++) out.data.set([14, 13, 21, 255], i * 4);
  shown.forEach((id, i) => {
    const [x, y] = [(i % COLUMNS) * CELL + 4, Math.floor(i / COLUMNS) * ROW + 4];
    const part = photograph(all[id]);
    put(out, part, x, y, (ZOOM * SIDE) / part.w);
    if (part.w === SIDE) put(out, part, x + SIDE * ZOOM + 4, y, 1);
    write(out, id, x, y + SIDE * ZOOM + 6);
  });
  return out;
}
