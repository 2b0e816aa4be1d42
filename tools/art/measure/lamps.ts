/*
 * Finds a car's lamps by colour in the unpainted pixels of the art. Both exported functions give
 * `largest` a colour test and a search box placed by picture size and wheel, and it flood-fills
 * the matching groups and returns the biggest, or nothing.
 */
import type { Wheel } from "../bodywork/design";
import type { Picture } from "../pixels/png";

export interface LampSpot {
  n: number;
  x0: number;
  x1: number;
  /** Middle row. */
  y: number;
}

type Test = (r: number, g: number, b: number) => boolean;

/** The largest unpainted group of pixels of one kind in a corner of the picture. */
function largest(
  art: Picture,
  mask: Uint8ClampedArray,
  test: Test,
  [x0, x1, y0, y1]: readonly [number, number, number, number],
): LampSpot | undefined {
  const { w, data } = art;
  const seen = new Set<number>();
  // Rejects pixels already in a group, so no pixel is counted twice; this relies on `seen` being
  // filled when a pixel is pushed, not when it is popped.
  const hit = (i: number) =>
    data[i * 4 + 3] >= 128 && !mask[i * 4 + 3] && !seen.has(i) && test(data[i * 4], data[i * 4 + 1], data[i * 4 + 2]);
  let best: LampSpot | undefined;
  for (let y = y0; y < y1; y++) {
    for (let x = x0; x < x1; x++) {
      if (!hit(y * w + x)) continue;
      const stack = [[x, y]];
      seen.add(y * w + x);
      const group = { n: 0, x0: x, x1: x, sum: 0 };
      while (stack.length) {
        const [px, py] = stack.pop()!;
        group.n++;
        group.sum += py;
        group.x0 = Math.min(group.x0, px);
        group.x1 = Math.max(group.x1, px);
        for (const [nx, ny] of [
          [px + 1, py],
          [px - 1, py],
          [px, py + 1],
          [px, py - 1],
        ]) {
          if (nx < x0 || nx >= x1 || ny < y0 || ny >= y1 || !hit(ny * w + nx)) continue;
          seen.add(ny * w + nx);
          stack.push([nx, ny]);
        }
      }
      // Groups under 4 px are ignored as specks, and on equal size the one met first stays.
      if (group.n >= 4 && (!best || group.n > best.n))
        best = { n: group.n, x0: group.x0, x1: group.x1, y: group.sum / group.n };
    }
  }
  return best;
}

export const headlamp = (art: Picture, mask: Uint8ClampedArray, front: Wheel): LampSpot | undefined =>
  largest(art, mask, (r, g, b) => Math.min(r, g, b) >= 185, [
    Math.round(0.78 * art.w),
    art.w,
    Math.round(0.15 * art.h),
    Math.round(front.cy - 0.3 * front.r),
  ]);

/**
 * Red must clearly lead: (200, 40, 50) passes, while the orange (220, 120, 30) fails because 220
 * is less than twice 120.
 */
export const tailLamp = (art: Picture, mask: Uint8ClampedArray, rear: Wheel): LampSpot | undefined =>
  largest(art, mask, (r, g, b) => r >= 85 && r >= 2 * g && r >= 1.6 * b && r - g >= 45, [
    0,
    Math.round(0.22 * art.w),
    Math.round(0.15 * art.h),
    Math.round(rear.cy),
  ]);
