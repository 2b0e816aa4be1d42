import { type Rgb, rgb } from "../pixels/colour";
import { type Picture, picture } from "../pixels/png";
import { exhaust } from "./exhaust";
import { OUTLINE, stampLetter } from "./metal";
import { Sketch } from "./sketch";

/** Side of the icon in game pixels. */
const SIDE = 64;
/** The end of a day at the strip, from the top down. */
const SKY: readonly Rgb[] = [
  0x1b1a3a, 0x2b2552, 0x453268, 0x6d3e72, 0x874570, 0xa34e66, 0xc05c5c, 0xdb7054, 0xf08a52, 0xfba65a,
].map(rgb);
const ROAD = rgb(0x1a1626);
const HORIZON = 50;

/** The game's initial and its exhaust, over the whole square: launchers cut it to their own shape. */
export function appIcon(size: number): Picture {
  const s = new Sketch();
  exhaust(s, 25, 52, 49);
  stampLetter(s, "R", 8, 4);
  s.outline(OUTLINE);
  const pic = picture(size, size);
  for (let y = 0; y < size; y++) {
    for (let x = 0; x < size; x++) {
      const [u, v] = [Math.floor((x * SIDE) / size), Math.floor((y * SIDE) / size)];
      const back = v < HORIZON ? SKY[Math.floor((v / HORIZON) * SKY.length)] : ROAD;
      pic.data.set([...(s.at(u, v) ?? back), 255], (y * size + x) * 4);
    }
  }
  return pic;
}
