import type { Wheel } from "../bodywork/design";
import type { Picture } from "../pixels/png";

export interface Profile {
  /** First and last opaque row of each column; the height and -1 for an empty one. */
  top: number[];
  bottom: number[];
}

export function profile(art: Picture): Profile {
  const { w, h, data } = art;
  const top: number[] = Array(w).fill(h);
  const bottom: number[] = Array(w).fill(-1);
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      if (data[(y * w + x) * 4 + 3] < 128) continue;
      if (top[x] === h) top[x] = y;
      bottom[x] = y;
    }
  }
  return { top, bottom };
}

export interface Tail {
  /** Rearmost point beside the rear wheel: parachutes, hitches and tanks hang on it. */
  mount: [number, number];
  /** Edge of the boot lid or hatch. */
  lid: [number, number];
  hatch: boolean;
}

export function tail(art: Picture, { top }: Profile, rear: Wheel): Tail {
  const { w, h, data } = art;
  const mount: [number, number] = [w, Math.round(rear.cy - rear.r)];
  for (let y = Math.round(rear.cy - 1.8 * rear.r); y < Math.min(h, Math.round(rear.cy + 0.5 * rear.r)); y++) {
    for (let x = 0; x < mount[0]; x++) {
      if (data[(y * w + x) * 4 + 3] < 128) continue;
      mount[0] = x;
      mount[1] = y;
      break;
    }
  }
  let x = 0;
  while (x < w - 1 && top[x] >= mount[1] - 12) x++;
  x = Math.min(w - 1, x + 6);
  const x2 = Math.min(w - 1, x + 30);
  return { mount, lid: [x, top[x]], hatch: (top[x2] - top[x]) / Math.max(1, x2 - x) < -0.45 };
}

/** The column where the bonnet begins, or nothing when the outline does not show it. */
export function cowl(art: Picture, { top }: Profile, [rear, front]: readonly [Wheel, Wheel]): number | undefined {
  const from = Math.round(rear.cx);
  const to = Math.round(front.cx);
  const roof = Math.min(...top.slice(from, to + 1));
  let end = from;
  for (let x = from; x <= to; x++) if (top[x] <= roof + 6) end = x;
  const low = roof + 0.45 * (Math.round(front.cy - front.r) - roof);
  for (let x = end + 8; x < Math.min(art.w - 16, front.cx + 2 * front.r); x++) {
    if (top[x] >= low && (top[x + 16] - top[x]) / 16 <= 0.3) return x;
  }
  return undefined;
}

/** The bonnet's upper line from the cowl to where the nose falls away. */
export function bonnet(art: Picture, { top }: Profile, start: number): [number, number][] {
  const line: [number, number][] = [];
  for (let x = start; x < art.w - 4 && (top[x + 4] - top[x]) / 4 <= 1.4; x++) line.push([x, top[x]]);
  return line;
}

/** The column of the front door's front edge, or nothing when no gap is long and dark enough. */
export function doorSeam(
  white: Picture,
  mask: Uint8Array,
  { top }: Profile,
  front: Wheel,
  start: number,
): number | undefined {
  const { w, h, data } = white;
  const y0 = top[start] + 6;
  const y1 = Math.min(h, Math.round(front.cy + 0.2 * front.r));
  const light = (x: number, y: number) => data[(y * w + x) * 4];
  let best = 0;
  let column: number | undefined;
  for (let x = start - 28; x <= start + 4; x++) {
    let rows = 0;
    for (let y = y0; y < y1; y++) {
      const metal = (px: number) => mask[y * w + px] === 1;
      if (!metal(x - 3) || !metal(x + 3)) continue;
      if (metal(x) ? light(x, y) < (0.72 * (light(x - 3, y) + light(x + 3, y))) / 2 : light(x, y) < 50) rows++;
    }
    if (rows > best) {
      best = rows;
      column = x;
    }
  }
  return best >= 0.3 * (y1 - y0) ? column : undefined;
}

/** Pitch in degrees at which the tail meets the road when the nose lifts. */
export function tailStrike({ bottom }: Profile, rear: Wheel): number {
  for (let angle = 0; angle <= 45; angle += 0.25) {
    const a = (angle * Math.PI) / 180;
    for (let x = 0; x < rear.cx; x += 2) {
      if (bottom[x] < 0) continue;
      if ((rear.cx - x) * Math.sin(a) + (bottom[x] + 1 - rear.cy) * Math.cos(a) >= rear.r) return angle;
    }
  }
  return 45;
}
