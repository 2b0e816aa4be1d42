/*
 * Finds the windows in a car's picture and places the driver's head in one of them. `panes` labels
 * connected glass pixels, and `seat` then picks a pane and tests head positions against those
 * labels without going back to the picture. It tries the largest head first and shrinks it until
 * one fits.
 */
import type { Wheel } from "../bodywork/design";
import { GLASS } from "../bodywork/glass";
import type { Picture } from "../pixels/png";

interface Pane {
  id: number;
  n: number;
  x0: number;
  x1: number;
  y0: number;
  y1: number;
}

export interface Panes {
  w: number;
  /**
   * Pane id of each pixel, 0 where there is no glass; ids start at 1, in the order of `list`.
   */
  label: Int32Array;
  list: Pane[];
}

/**
 * Glass tones packed into one number each, so a pixel must match a tone exactly to count as glass.
 */
const TONES = new Set(GLASS.map(([r, g, b]) => (r << 16) | (g << 8) | b));

/** Windows are pieces of glass that touch each other, also by a corner. */
export function panes(art: Picture, mask: Uint8Array): Panes {
  const { w, h, data } = art;
  const glass = (i: number) =>
    !mask[i] && data[i * 4 + 3] >= 200 && TONES.has((data[i * 4] << 16) | (data[i * 4 + 1] << 8) | data[i * 4 + 2]);
  const label = new Int32Array(w * h);
  const list: Pane[] = [];
  for (let start = 0; start < w * h; start++) {
    if (label[start] || !glass(start)) continue;
    const pane: Pane = { id: list.length + 1, n: 0, x0: w, x1: 0, y0: h, y1: 0 };
    const stack = [start];
    label[start] = pane.id;
    while (stack.length) {
      const i = stack.pop()!;
      const x = i % w;
      const y = Math.floor(i / w);
      pane.n++;
      pane.x0 = Math.min(pane.x0, x);
      pane.x1 = Math.max(pane.x1, x);
      pane.y0 = Math.min(pane.y0, y);
      pane.y1 = Math.max(pane.y1, y);
      // Clipping to the picture stops an index from running over into the neighbouring row.
      for (let ny = Math.max(0, y - 1); ny <= Math.min(h - 1, y + 1); ny++) {
        for (let nx = Math.max(0, x - 1); nx <= Math.min(w - 1, x + 1); nx++) {
          const j = ny * w + nx;
          if (label[j] || !glass(j)) continue;
          label[j] = pane.id;
          stack.push(j);
        }
      }
    }
    list.push(pane);
  }
  return { w, label, list };
}

export interface Seat {
  /** Width of the largest head that fits, 20 to 28. */
  head: number;
  x: number;
  /**
   * The head's ellipse is centred a little above this row, by `dy` in `seat`.
   */
  y: number;
  /** Clear glass above the head's centre column. */
  clear: number;
  pane: Pane;
}

/** Where the driver's head goes: the window nearest the middle of the wheelbase that holds one. */
export function seat(
  { w, label, list }: Panes,
  [rear, front]: readonly [Wheel, Wheel],
  sticker?: readonly [number, number],
): Seat | undefined {
  const aim = rear.cx + 0.47 * (front.cx - rear.cx);
  // Zero when the pane spans the aim, otherwise the gap in columns; on a tie the pane reaching
  // further forward wins.
  const away = (p: Pane) => Math.max(0, p.x0 - aim, aim - p.x1);
  const [pane] = list
    .filter((p) => p.n >= 1500 && p.y1 - p.y0 >= 22 && p.x1 - p.x0 >= 36)
    .sort((a, b) => away(a) - away(b) || b.x1 - a.x1);
  if (!pane) return undefined;
  const on = (x: number, y: number) => label[y * w + x] === pane.id;
  // First and last glass row of a column. A column without glass gives a first row of `pane.y1` +
  // 1, which the roof test below skips.
  const column = (x: number) => {
    let y0 = pane.y0;
    while (y0 <= pane.y1 && !on(x, y0)) y0++;
    let y1 = pane.y1;
    while (y1 >= y0 && !on(x, y1)) y1--;
    return [y0, y1];
  };
  const tall = rear.r >= 45;
  // Always even, so that half the head is a whole number of columns. A pane 46 rows high gives 16
  // * 0.8 = 12.8, rounded to 13, hence a head of 26; the limits 0.7 and 0.9 give 22 and 28.
  const largest = 2 * Math.round(16 * Math.max(0.7, Math.min(0.9, 0.8 * Math.sqrt((pane.y1 - pane.y0) / 46))));
  for (let head = largest; head >= 20; head -= 2) {
    const e = head / 32;
    const rx = head / 2;
    const ry = Math.round(14.5 * e);
    const dy = Math.round(2 * e);
    const xa = Math.round(pane.x0 + rx + 4 + 0.08 * Math.min(pane.x1 - pane.x0, 120));
    const xb = Math.max(xa, Math.round(pane.x1 - 50 * e - 4));
    // The aim is held between `xa` and `xb`; in a narrow pane `xb` is raised to `xa`, which then
    // decides.
    const xt = Math.max(xa, Math.min(xb, Math.round(aim)));
    let best: (Seat & { score: number }) | undefined;
    for (let x = Math.max(pane.x0 + rx + 2, xt - 12); x <= Math.min(pane.x1 - rx - 2, xt + 16); x++) {
      let roof = 0;
      // The lowest point of the roof line over the head's width counts, so a sloping roof does not
      // cut the head.
      for (let cx = x - rx; cx <= x + rx; cx++) roof = Math.max(roof, column(cx)[0]);
      if (roof > pane.y1) continue;
      const belt = column(x)[1];
      // Gaps between roof and head, widest first. A height of 50 gives 6, then 4 and 3.
      const rooms = tall ? [4, 3] : [Math.max(4, Math.min(7, Math.round(0.12 * (belt - roof)))), 4, 3];
      for (const room of rooms) {
        const y = Math.round(roof + room + 16.5 * e);
        if (belt - (y + 12.5 * e) < 4 || !headOnGlass(on, x, y - dy, rx, ry)) continue;
        if (
          sticker &&
          x - rx - 5 < sticker[0] + 17 &&
          x + rx + 5 > sticker[0] - 17 &&
          y - dy - ry - 2 < sticker[1] + 9 &&
          y - dy + ry + 2 > sticker[1] - 9
        )
          continue;
        // Lower is better: 3 columns behind the target with a gap of 3 scores 3 + 2 + 3 = 8.
        const score = Math.abs(x - xt) + (x < xt ? 2 : 0) + (room < 4 ? 3 : 0);
        if (!best || score < best.score) best = { head, x, y, clear: belt - column(x)[0] + 1, pane, score };
        break;
      }
    }
    if (best) return best;
  }
  return undefined;
}

/**
 * Allows 1.5 % of the ellipse to miss the pane, so a few stray pixels at its rim do not rule a
 * place out.
 */
function headOnGlass(on: (x: number, y: number) => boolean, cx: number, cy: number, rx: number, ry: number): boolean {
  let all = 0;
  let hit = 0;
  for (let dy = -ry; dy <= ry; dy++) {
    for (let dx = -rx; dx <= rx; dx++) {
      if ((dx / rx) ** 2 + (dy / ry) ** 2 > 1) continue;
      all++;
      if (on(cx + dx, cy + dy)) hit++;
    }
  }
  return hit >= 0.985 * all;
}
