import { rng } from "../../../src/core";
import { type Rgb, rgb } from "../pixels/colour";
import type { Easel } from "./easel";
import { disc } from "./things";
import { H, W } from "./view";

/** Where the sun went down, behind the hills. */
const SUN = { x: 196, y: 250 };

/** From the last light upwards into the night. */
const DUSK: readonly Rgb[] = [
  0xffd98f, 0xffc270, 0xfba65a, 0xf08a52, 0xdb7054, 0xc05c5c, 0xa34e66, 0x874570, 0x6d3e72, 0x57386f, 0x453268,
  0x372c5e, 0x2b2552, 0x221f46, 0x1b1a3a,
].map(rgb);

const STAR = rgb(0x6f6a9c);
const BRIGHT_STAR = rgb(0xd8d2ee);
const MOON = rgb(0xf6ead0);

/** Flat bands round the place of the sun, wider the higher they lie. */
export function paintSky(e: Easel): void {
  e.glowing();
  for (let y = 0; y < H; y++) {
    for (let x = 0; x < W; x++) {
      const away = Math.hypot((x - SUN.x) * 0.34, y - SUN.y);
      const band = Math.floor((away / 300) ** 0.8 * DUSK.length);
      e.dot(x, y, DUSK[Math.min(DUSK.length - 1, band)]);
    }
  }
  const random = rng(31);
  for (let k = 0; k < 90; k++) {
    const [x, y] = [Math.floor(random() * W), Math.floor(random() ** 1.5 * 84)];
    if (x > 300 || y < 34) e.dot(x, y, k % 4 ? STAR : BRIGHT_STAR);
  }
  disc(e, 736, 38, 12, MOON);
  disc(e, 731, 35, 11, DUSK[DUSK.length - 1]);
}
