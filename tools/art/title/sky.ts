import type { Easel, Rgb } from "./easel";
import { rgb } from "./easel";
import { H, W } from "./view";

/** Where the sun went down, behind the hills. */
const SUN = { x: 296, y: 258 };

/** From the last light upwards into the night. */
const DUSK: readonly Rgb[] = [
  0xffd98f, 0xffc270, 0xfba65a, 0xf08a52, 0xdb7054, 0xc05c5c, 0xa34e66, 0x874570, 0x6d3e72, 0x57386f, 0x453268,
  0x372c5e, 0x2b2552, 0x221f46, 0x1b1a3a,
].map(rgb);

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
}
