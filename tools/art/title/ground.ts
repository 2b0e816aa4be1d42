import { rng } from "../../../src/core";
import { rgb } from "../pixels/colour";
import { C } from "./colours";
import type { Easel } from "./easel";
import { flat, FRONT } from "./plan";
import { front, H, level, project, W } from "./view";

/** Concrete slabs reach from the building to the kerb; then comes the street. In cm behind the car. */
const KERB = -215;
const SLAB = { width: 150, depth: 130 };

const CRACKS = ["352,440 366,448 362,458 380,470", "820,424 836,432 830,444 848,452 846,462", "96,446 120,452 130,464"];
/** Oil that no broom takes off: the left end, and half the size. */
const STAINS = [
  [470, 474, 23, 5],
  [716, 482, 30, 6],
  [560, 488, 11, 3],
];

export function paintGround(e: Easel): void {
  const random = rng(5);
  e.on(level(0));
  e.rect(0, 417, W, H - 417, C.concrete);
  for (let z = FRONT; z > KERB; z -= SLAB.depth) {
    const near = Math.max(z - SLAB.depth, KERB);
    for (let x = -6 * SLAB.width; x < 6 * SLAB.width; x += SLAB.width) {
      const tone = 0.95 + random() * 0.08;
      const [r, g, b] = C.concrete;
      const slab = flat(x, x + SLAB.width, 0, near, z);
      e.shape(slab, [r * tone, g * tone, b * tone]);
      e.line([slab[3], slab[0], slab[1]], C.concreteDark);
    }
  }
  for (const crack of CRACKS) e.line(crack, C.concreteDark);
  for (const [x, y, w, h] of STAINS)
    e.shade(`${x},${y} ${x + w},${y - h},${w / 2} ${x + 2 * w},${y},4 ${x + w},${y + h},${w / 2}`, 0.72);
  weeds(e, random);
  street(e);
}

/** Along the foot of the yard's wall. */
function weeds(e: Easel, random: () => number): void {
  e.on(front(FRONT - 10));
  for (let x = 4; x < 330; x += 7 + Math.floor(random() * 26)) {
    const h = 2 + Math.floor(random() * 4);
    e.rect(x, 418 - h, 1, h, C.green);
    for (const side of [-1, 2]) e.rect(x + side, 420 - h, 1, h - 1, C.greenDark);
  }
}

const WET = [rgb(0x4c3a4e), rgb(0x8a5e50)];

function street(e: Easel): void {
  const kerb = Math.round(project(0, 0, KERB)[1]);
  e.on(level(0));
  e.rect(0, kerb, W, H - kerb, C.iron);
  e.rect(0, kerb - 4, W, 4, C.concreteLight);
  e.rect(0, kerb + 6, W, 2, C.black);
  e.on(front(KERB));
  e.rect(0, kerb, W, 6, C.concreteDark);
  for (let x = 40; x < W; x += 128) e.rect(x, kerb - 4, 1, 10, C.concreteDark);
  // The asphalt, still wet, repeats the light of the door.
  const random = rng(9);
  e.glowing();
  for (let k = 0; k < 60; k++) {
    const y = kerb + 9 + Math.floor(random() * (H - kerb - 9));
    e.rect(390 + random() * 470, y, 8 + random() ** 2 * 50, 1, WET[k % 4 ? 0 : 1]);
  }
}
