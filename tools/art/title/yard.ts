/*
 * Paints the front of the yard on an Easel that the caller passes in: the wall with gate, bicycle
 * and bougainvillea, then slabs and street, then a sleeping dog. Three exported painters do this,
 * and the private ones choose their surface with e.on or e.glowing before they paint, so what an
 * earlier one left set doesn't matter to them. Wall and ground meet at y 417, a number written out
 * in several places, so moving that edge means changing them together. Leaves, slabs, weeds and
 * reflections are scattered by seeded sequences, which makes the order of the draws part of the
 * picture.
 */
import { rng } from "../../../src/core";
import { C } from "./colours";
import { type Easel, type Rgb, rgb } from "./easel";
import { FRONT } from "./plan";
import { box, disc } from "./things";
import { front, H, level, project, solid, W } from "./view";

/** Two globes on the posts of the gate. */
export const GATE = { left: 26, right: 128, top: 268 } as const;

/** The yard's wall with its gate, up to the corner of the garage. */
export function paintYardWall(e: Easel): void {
  e.on(front(FRONT));
  const top = 280;
  e.rect(0, top, 328, 137, C.plaster);
  e.rect(0, 378, 328, 39, C.brick);
  e.rect(0, 376, 328, 2, C.cream);
  e.shape("146,300 170,296,6 200,302,6 214,296,6 214,312,6 190,316,6 160,312,6", C.plasterDark);
  e.shape("236,340 268,336,8 290,344,8 270,352,8 244,350,8", C.plasterDark);
  e.line("206,280 209,296 204,308 208,322", C.plasterDark);
  // The tiles start 4 pixels left of the picture and step by 12, so the last one begins at 320 and
  // runs 4 past the wall's end at 328.
  for (let x = -4; x < 328; x += 12) {
    e.rect(x, top - 5, 12, 6, C.tile);
    e.rect(x + 1, top - 6, 9, 1, C.tileLight);
    e.rect(x + 11, top - 4, 1, 5, C.tileDark);
  }
  e.tone("0,281 328,281 328,284 0,284", 0.7);
  gate(e);
  bicycle(e);
  bougainvillea(e);
}

/**
 * Works from back to front: the lit path and door, then bars, crossbars and lock, and last the
 * posts, which cover the crossbars' ends. The surface goes back to the wall's front after each
 * glowing part, because the iron and the posts are not meant to glow.
 */
function gate(e: Easel): void {
  const { left, right, top } = GATE;
  // Behind the bars: the path to the house, whose door has a light.
  e.glowing();
  e.rect(left, top, right - left, 149, rgb(0x2a2142));
  e.shape(`${left},417 ${left + 30},352 ${left + 66},352 ${right},417`, rgb(0x40325c));
  e.shape(`${left},330 ${left + 16},318,5 ${left + 30},334,5 ${left + 30},356 ${left},380`, rgb(0x22303e));
  e.shape(`${right},326 ${right - 18},322,5 ${right - 30},338,5 ${right - 30},356 ${right},384`, rgb(0x22303e));
  e.rect(left + 34, 300, 28, 52, rgb(0x4a3450));
  e.rect(left + 40, 308, 16, 44, rgb(0xd98a4a));
  e.rect(left + 42, 312, 5, 14, rgb(0xffd27a));
  e.rect(left + 49, 312, 5, 14, rgb(0xffd27a));
  e.on(front(FRONT));
  // The tops follow half a sine wave: the bar at 34 rises 2 and starts at 286, the one at 76 rises
  // 8 and starts at 280. The height grows by the same arch, so all bars end at 415.
  for (let x = left + 8; x < right - 4; x += 7) {
    const arch = Math.round(8 * Math.sin(((x - left) / (right - left)) * Math.PI));
    e.rect(x, 288 - arch, 2, 127 + arch, C.iron);
    e.rect(x, 285 - arch, 2, 3, C.yellowDark);
  }
  for (const y of [300, 352, 404]) e.rect(left, y, right - left, 3, C.iron);
  box(e, (left + right) / 2 - 2, 346, 5, 12, C.steelDark, C.steel, C.black);
  for (const x of [left - 8, right - 4]) {
    box(e, x, top + 2, 12, 147, C.plasterLight, C.paper, C.plasterDark);
    box(e, x - 2, top, 16, 4, C.plasterLight, C.paper, C.plasterDark);
    e.glowing();
    disc(e, x + 6, top - 7, 6, rgb(0xffd98f));
    disc(e, x + 5, top - 8, 4, rgb(0xfff0c4));
    e.on(front(FRONT));
    e.rect(x + 3, top - 2, 6, 2, C.iron);
  }
}

function bicycle(e: Easel): void {
  e.on(solid(FRONT - 25));
  const ring = (cx: number, cy: number, r: number, c: Rgb): void => {
    // A radius of 20 has a circumference of about 126 pixels, so 200 dots leave no holes; a much
    // larger ring would need more.
    for (let k = 0; k < 200; k++) {
      const a = (k / 200) * 2 * Math.PI;
      e.dot(Math.round(cx + Math.cos(a) * r), Math.round(cy + Math.sin(a) * r), c);
    }
  };
  const [back, fore, y] = [166, 222, 399];
  for (const cx of [back, fore]) {
    // Six diameters over half a turn make twelve spokes, 30 degrees apart; the rings are drawn
    // afterwards and cover their ends.
    for (let k = 0; k < 6; k++) {
      const a = (k / 6) * Math.PI;
      const [dx, dy] = [Math.cos(a) * 19, Math.sin(a) * 19];
      e.line(
        [
          [cx - dx, y - dy],
          [cx + dx, y + dy],
        ],
        C.concreteDark,
      );
    }
    ring(cx, y, 20, C.black);
    ring(cx, y, 19, C.steel);
    disc(e, cx, y, 2, C.steelLight);
  }
  // The second pass, one pixel lower, makes the tubes two pixels thick.
  for (const dy of [0, 1]) {
    e.line(
      [
        [back, y + dy],
        [188, y + dy],
        [180, 372 + dy],
        [back, y + dy],
      ],
      C.red,
    );
    e.line(
      [
        [180, 374 + dy],
        [214, 370 + dy],
        [188, y + dy],
      ],
      C.red,
    );
  }
  e.line("214,362 222,399", C.redLight);
  e.line("215,362 223,399", C.red);
  e.rect(173, 366, 14, 3, C.black);
  e.rect(179, 368, 2, 6, C.steel);
  e.line("214,362 212,356 222,354,2 226,360", C.steel);
  disc(e, 188, y, 4, C.steelDark);
  e.rect(187, y + 4, 2, 5, C.steel);
  e.rect(184, y + 9, 8, 2, C.black);
}

/** It hangs over the wall beside the garage and drops its petals on the slabs. */
function bougainvillea(e: Easel): void {
  // Leaves, blossoms and petals share one sequence, so an extra draw in an early loop moves
  // everything after it.
  const random = rng(12);
  e.on(solid(FRONT));
  const leaf = (x: number, y: number, r: number, c: Rgb): void => disc(e, Math.round(x), Math.round(y), r, c);
  for (let k = 0; k < 150; k++) {
    const t = random();
    const x = 246 + t * 82;
    // A power above 1 crowds the leaves near the top, and their reach grows to the right: up to 18
    // below 268 at x 246, up to 80 at x 328.
    const y = 268 + random() ** 1.6 * (18 + t * 62);
    leaf(x, y, 3 + Math.floor(random() * 3), k < 70 ? C.greenDark : C.green);
  }
  for (let k = 0; k < 120; k++) {
    const t = random() ** 0.8;
    const x = 248 + t * 80;
    const y = 264 + random() ** 1.5 * (14 + t * 62);
    leaf(x, y, 1 + Math.floor(random() * 2), C.pink);
    e.dot(Math.round(x), Math.round(y) - 1, C.pinkLight);
  }
  e.on(level(0));
  for (let k = 0; k < 26; k++)
    e.rect(Math.floor(250 + random() * 84), Math.floor(418 + random() ** 2 * 30), 2, 1, C.pink);
}

/** Concrete slabs up to the kerb, then the street. */
const KERB = -215;
const SLAB = 150;

/**
 * Fills everything below the wall first, then lays slabs, cracks and puddles over it. The street
 * comes after the slabs because it paints from four pixels above the kerb line downwards.
 */
export function paintGround(e: Easel): void {
  e.on(level(0));
  const random = rng(5);
  e.rect(0, 417, W, H - 417, C.concrete);
  for (let z = FRONT; z > KERB; z -= 130) {
    const near = Math.max(z - 130, KERB);
    for (let x = -6 * SLAB; x < 6 * SLAB; x += SLAB) {
      const tone = 0.95 + random() * 0.08;
      // The corners run far left, far right, near right, near left; the two joints below rely on
      // that order to find the left and the near side.
      const slab = [project(x, 0, z), project(x + SLAB, 0, z), project(x + SLAB, 0, near), project(x, 0, near)];
      e.poly(slab, [C.concrete[0] * tone, C.concrete[1] * tone, C.concrete[2] * tone]);
      e.line([slab[0], slab[3]], C.concreteDark);
      e.line([slab[3], slab[2]], C.concreteDark);
    }
  }
  for (const crack of [
    "352,440 366,448 362,458 380,470",
    "820,424 836,432 830,444 848,452 846,462",
    "96,446 120,452 130,464",
  ])
    e.line(crack, C.concreteDark);
  for (const [x, y, w, h] of [
    [470, 474, 46, 5],
    [716, 482, 60, 6],
    [560, 488, 22, 3],
  ])
    e.tone(`${x},${y} ${x + w / 2},${y - h},${w / 4} ${x + w},${y},4 ${x + w / 2},${y + h},${w / 4}`, 0.72);
  weeds(e, random);
  street(e);
}

function weeds(e: Easel, random: () => number): void {
  e.on(front(FRONT - 10));
  // Gaps are 7 to 32 pixels. They draw from the sequence that the slabs used before, so another
  // number of slabs changes the weeds.
  for (let x = 4; x < 330; x += 7 + Math.floor(random() * 26)) {
    const h = 2 + Math.floor(random() * 4);
    e.rect(x, 418 - h, 1, h, C.green);
    e.rect(x + 2, 420 - h, 1, h - 1, C.greenDark);
    e.rect(x - 1, 419 - h + 1, 1, h - 1, C.greenDark);
  }
}

function street(e: Easel): void {
  // The kerb's row comes from the projection, so it follows KERB and the view; the rest of the
  // street is measured from it.
  const kerb = Math.round(project(0, 0, KERB)[1]);
  e.on(level(0));
  e.rect(0, kerb, W, H - kerb, C.iron);
  e.rect(0, kerb - 4, W, 4, C.concreteLight);
  e.on(front(KERB));
  e.rect(0, kerb, W, 6, C.concreteDark);
  for (let x = 40; x < W; x += 128) e.rect(x, kerb - 4, 1, 10, C.concreteDark);
  e.on(level(0));
  e.rect(0, kerb + 6, W, 2, C.black);
  // The asphalt, still wet, repeats the light of the door.
  const random = rng(9);
  e.glowing();
  // k % 4 is 0 for 15 of the 60 streaks, which get the warmer tone. Squaring the draw favours
  // short streaks within the range of 8 to 58 pixels.
  for (let k = 0; k < 60; k++) {
    const y = kerb + 9 + Math.floor(random() * (H - kerb - 9));
    const x = 390 + random() * 470;
    e.rect(x, y, 8 + random() ** 2 * 50, 1, k % 4 ? rgb(0x4c3a4e) : rgb(0x8a5e50));
  }
}

const FUR = { face: rgb(0xd29a54), light: rgb(0xeebf7c), dark: rgb(0x9c6a36), white: rgb(0xf2e4cc) };

/** Nobody knows whose dog it is; it has always slept here. */
export function paintDog(e: Easel): void {
  const [x, y] = [862, 468];
  // Moves each x,y pair by the dog's position, so "24,1" becomes 886,469 and the whole dog can be
  // shifted by changing x and y. A point's third number would stay as it is.
  const at = (shape: string): string =>
    shape.replace(/(-?[\d.]+),(-?[\d.]+)/g, (_, a: string, b: string) => `${x + Number(a)},${y + Number(b)}`);
  e.on(level(0));
  e.tone(at("-2,1 20,-2 74,-2 82,1 70,5 10,5"), 0.6);
  e.on(solid(0));
  e.shape(at("24,1 22,-10 34,-20 52,-23 68,-18 77,-8 78,1"), FUR.face);
  e.shape(at("26,-12 36,-20 52,-23 66,-19 60,-17 44,-17 32,-12"), FUR.light);
  e.shape(at("50,1 52,-8 60,-13 72,-10 78,-2 78,1"), FUR.dark);
  e.shape(at("54,0 56,-8 62,-11 71,-8 75,-2 75,0"), FUR.face);
  e.shape(at("76,-3 84,-1 90,-5 92,-3 86,2 76,2"), FUR.face);
  // Paws, head on them, and the ear that hears everything.
  e.shape(at("4,1 4,-3 28,-4 34,1"), FUR.light);
  e.rect(x + 4, y - 3, 5, 4, FUR.white);
  e.shape(at("0,-4 2,-9 9,-13 18,-18 28,-16 31,-8 26,-3 8,-2"), FUR.face);
  e.shape(at("0,-4 2,-9 10,-12 12,-8 8,-3"), FUR.light);
  e.shape(at("18,-17 26,-18 30,-9 26,-6 21,-10"), FUR.dark);
  e.rect(x - 1, y - 8, 3, 3, C.black);
  e.rect(x + 11, y - 11, 4, 1, C.black);
}
