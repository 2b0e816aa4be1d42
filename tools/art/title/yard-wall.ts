/*
 * Paints the left end of the yard: the wall, the gate over it, then the bicycle and the plant in
 * front. Wall and ironwork lie in the plane of the garage's front; bicycle and plant use solid(),
 * which takes its light from above. Gate and bicycle are counted from their own origins, the plant
 * in picture pixels. The scene hangs two lights on GATE.
 */
import { rng } from "../../../src/core";
import { type Rgb, rgb } from "../pixels/colour";
import { C } from "./colours";
import type { Easel } from "./easel";
import { FRONT } from "./plan";
import { box, disc } from "./things";
import { front, level, solid } from "./view";

/** It ends at the corner of the garage, in pixels. */
const END = 328;
const TOP = 280;

/** The garden gate; a globe shines on each of its posts. */
export const GATE = { left: 26, right: 128, top: 268 } as const;

/** The wall of the yard with its gate, and what leans on it and grows over it. */
export function paintYardWall(e: Easel): void {
  e.on(front(FRONT));
  // 280 + 137 = 417, the row where paintGround begins; the brick ends there too, at 378 + 39.
  e.rect(0, TOP, END, 137, C.plaster);
  e.rect(0, 378, END, 39, C.brick);
  e.rect(0, 376, END, 2, C.cream);
  e.shape("146,300 170,296,6 200,302,6 214,296,6 214,312,6 190,316,6 160,312,6", C.plasterDark);
  e.shape("236,340 268,336,8 290,344,8 270,352,8 244,350,8", C.plasterDark);
  e.line("206,280 209,296 204,308 208,322", C.plasterDark);
  for (let x = -4; x < END; x += 12) {
    e.rect(x, TOP - 5, 12, 6, C.tile);
    e.rect(x + 1, TOP - 6, 9, 1, C.tileLight);
    e.rect(x + 11, TOP - 4, 1, 5, C.tileDark);
  }
  e.shade(`0,${TOP + 1} ${END},${TOP + 1} ${END},${TOP + 4} 0,${TOP + 4}`, 0.7);
  e.at(GATE.left, GATE.top, () => gate(e));
  e.on(solid(FRONT - 25));
  e.at(166, 399, () => bicycle(e));
  bougainvillea(e);
}

const NIGHT = { garden: rgb(0x2a2142), path: rgb(0x40325c), bush: rgb(0x22303e), house: rgb(0x4a3450) };
const DOOR_LIGHT = { door: rgb(0xd98a4a), glass: rgb(0xffd27a) };

function gate(e: Easel): void {
  const w = GATE.right - GATE.left;
  behindTheGate(e, w);
  // behindTheGate() ends in glowing(); without this the ironwork would be painted that way as
  // well.
  e.on(front(FRONT));
  for (let x = 8; x < w - 4; x += 7) {
    // A bar's top rises by arch and its length grows by as much, so all the feet stay at 147. At x
    // = 8 the rise is 2, at x = 50 it is 8.
    const arch = Math.round(8 * Math.sin((x / w) * Math.PI));
    e.rect(x, 20 - arch, 2, 127 + arch, C.iron);
    e.rect(x, 17 - arch, 2, 3, C.yellowDark);
  }
  for (const y of [32, 84, 136]) e.rect(0, y, w, 3, C.iron);
  box(e, w / 2 - 2, 78, 5, 12, C.steelDark, C.steel, C.black);
  for (const x of [-8, w - 4]) e.at(x, 0, () => post(e));
}

/** The path to the house, where somebody is at home. */
function behindTheGate(e: Easel, w: number): void {
  e.glowing();
  e.rect(0, 0, w, 149, NIGHT.garden);
  e.shape(`0,149 30,84 66,84 ${w},149`, NIGHT.path);
  e.shape("0,62 16,50,5 30,66,5 30,88 0,112", NIGHT.bush);
  e.shape(`${w},58 ${w - 18},54,5 ${w - 30},70,5 ${w - 30},88 ${w},116`, NIGHT.bush);
  e.rect(34, 32, 28, 52, NIGHT.house);
  e.rect(40, 40, 16, 44, DOOR_LIGHT.door);
  for (const x of [42, 49]) e.rect(x, 44, 5, 14, DOOR_LIGHT.glass);
}

function post(e: Easel): void {
  box(e, 0, 2, 12, 147, C.plasterLight, C.paper, C.plasterDark);
  box(e, -2, 0, 16, 4, C.plasterLight, C.paper, C.plasterDark);
  e.glowing();
  // For the left post the centre comes to 26 - 8 + 6 = 24 across and 268 - 7 = 261 down. scene.ts
  // places its light there and has to follow any change.
  disc(e, 6, -7, 6, C.globe);
  disc(e, 5, -8, 4, C.bulbLight);
  // Back from glowing, for the collar and for the next post, which starts without naming a plane.
  e.on(front(FRONT));
  e.rect(3, -2, 6, 2, C.iron);
}

/** Measured from the hub of its rear wheel. */
function bicycle(e: Easel): void {
  for (const x of [0, 56]) e.at(x, 0, () => wheel(e));
  for (const y of [0, 1]) {
    e.line(`0,${y} 22,${y} 14,${y - 27} 0,${y}`, C.red);
    e.line(`14,${y - 25} 48,${y - 29} 22,${y}`, C.red);
  }
  e.line("48,-37 56,0", C.redLight);
  e.line("49,-37 57,0", C.red);
  e.rect(7, -33, 14, 3, C.black);
  e.rect(13, -31, 2, 6, C.steel);
  e.line("48,-37 46,-43 56,-45,2 60,-39", C.steel);
  disc(e, 22, 0, 4, C.steelDark);
  e.rect(21, 4, 2, 5, C.steel);
  e.rect(18, 9, 8, 2, C.black);
}

function wheel(e: Easel): void {
  for (let k = 0; k < 6; k++) {
    // Half a turn is enough, since each line runs through the hub to both sides of the rim: six
    // lines, twelve spokes.
    const a = (k / 6) * Math.PI;
    const [x, y] = [Math.cos(a) * 19, Math.sin(a) * 19];
    e.line(`${-x},${-y} ${x},${y}`, C.concreteDark);
  }
  ring(e, 20, C.black);
  ring(e, 19, C.steel);
  disc(e, 0, 0, 2, C.steelLight);
}

function ring(e: Easel, r: number, c: Rgb): void {
  // 200 steps leave no gaps at radius 20, with its circumference of about 126; beyond a radius of
  // 31 a step gets longer than a pixel.
  for (let k = 0; k < 200; k++) {
    const a = (k / 100) * Math.PI;
    e.dot(Math.round(Math.cos(a) * r), Math.round(Math.sin(a) * r), c);
  }
}

/** It hangs over the wall beside the garage and drops its petals on the slabs. */
function bougainvillea(e: Easel): void {
  const random = rng(12);
  // t sets the place across, from 247 to 327, and widens the drop from 16 to 78, so the plant
  // hangs lowest beside the garage; the power 1.55 crowds it towards the top. The callbacks draw
  // from the same random, so one more call in them shifts everything after it.
  const grow = (count: number, top: number, each: (x: number, y: number, k: number) => void): void => {
    for (let k = 0; k < count; k++) {
      const t = random() ** 0.9;
      each(Math.round(247 + t * 80), Math.round(top + random() ** 1.55 * (16 + t * 62)), k);
    }
  };
  e.on(solid(FRONT));
  grow(150, 268, (x, y, k) => disc(e, x, y, 3 + Math.floor(random() * 3), k < 70 ? C.greenDark : C.green));
  grow(120, 264, (x, y) => {
    disc(e, x, y, 1 + Math.floor(random() * 2), C.pink);
    e.dot(x, y - 1, C.pinkLight);
  });
  e.on(level(0));
  // Squaring gathers the petals near the foot of the wall, between 418 and 448.
  for (let k = 0; k < 26; k++) e.rect(250 + random() * 84, 418 + random() ** 2 * 30, 2, 1, C.pink);
}
