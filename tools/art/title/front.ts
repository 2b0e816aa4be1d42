import { C } from "./colours";
import { type Easel, rgb } from "./easel";
import { block, CORNER, DOOR, EAVES, FRONT } from "./plan";
import { box, disc, tyre, tyreStack, write } from "./things";
import { front, project, solid } from "./view";

/** Painted by hand on the boards over the door. */
const SIGN = "GARAGEM DO BETO";
const SIGN_LETTERS: Readonly<Record<string, readonly string[]>> = {
  G: [".###.", "#...#", "#....", "#.###", "#...#", "#...#", ".###."],
  A: [".###.", "#...#", "#...#", "#####", "#...#", "#...#", "#...#"],
  R: ["####.", "#...#", "#...#", "####.", "#.#..", "#..#.", "#...#"],
  E: ["#####", "#....", "#....", "####.", "#....", "#....", "#####"],
  M: ["#...#", "##.##", "#.#.#", "#.#.#", "#...#", "#...#", "#...#"],
  D: ["####.", "#...#", "#...#", "#...#", "#...#", "#...#", "####."],
  O: [".###.", "#...#", "#...#", "#...#", "#...#", "#...#", ".###."],
  B: ["####.", "#...#", "#...#", "####.", "#...#", "#...#", "####."],
  T: ["#####", "..#..", "..#..", "..#..", "..#..", "..#..", "..#.."],
};

/** Lamps that bend over the sign. */
export const SIGN_LAMPS = [-102, 8, 118] as const;

export function paintFront(e: Easel): void {
  roofThings(e);
  walls(e);
  doorFrame(e);
  eaves(e);
  sign(e);
  leftPillar(e);
  rightPillar(e);
}

function walls(e: Easel): void {
  e.on(front(FRONT));
  const wide = DOOR.right - DOOR.left;
  e.poly(block(CORNER, 0, DOOR.left - CORNER, EAVES, FRONT), C.plaster);
  e.poly(block(DOOR.right, 0, 200, EAVES, FRONT), C.plaster);
  e.poly(block(DOOR.left, DOOR.top, wide, EAVES - DOOR.top, FRONT), C.plaster);
  e.poly(block(CORNER, 0, DOOR.left - CORNER, 92, FRONT), C.brick);
  e.poly(block(DOOR.right, 0, 200, 92, FRONT), C.brick);
  const y = project(0, 92, FRONT)[1];
  for (const [x, to] of [
    [328, 371],
    [893, 960],
  ])
    e.rect(x, y - 2, to - x, 3, C.cream);
  // The corner catches the last of the day.
  e.rect(328, 92, 1, 325, C.plasterLight);
}

function doorFrame(e: Easel): void {
  e.on(front(FRONT));
  const [x, y] = project(DOOR.left, DOOR.top, FRONT).map(Math.round);
  const [end, foot] = project(DOOR.right, 0, FRONT).map(Math.round);
  // The rolled-up door shows its last slats.
  box(e, x, y, end - x, 5, C.steel, C.steelLight, C.steelDark);
  box(e, x, y + 5, end - x, 4, C.steelDark, C.steel, C.iron);
  box(e, (x + end) / 2 - 9, y + 6, 18, 5, C.steel, C.steelLight, C.iron);
  e.rect(x - 6, y - 7, end - x + 12, 7, C.wood);
  e.rect(x - 6, y - 7, end - x + 12, 1, C.woodLight);
  e.rect(x - 6, y - 1, end - x + 12, 1, C.woodDark);
  for (const post of [x - 6, end]) {
    e.rect(post, y, 6, foot - y, C.wood);
    e.rect(post, y, 1, foot - y, C.woodLight);
    e.rect(post + 5, y, 1, foot - y, C.woodDark);
  }
}

function eaves(e: Easel): void {
  e.on(front(FRONT - 40));
  const y = 84;
  e.rect(312, y + 8, 648, 6, C.woodDark);
  for (let x = 316; x < 960; x += 26) e.rect(x, y + 8, 6, 9, C.wood);
  for (let x = 310; x < 960; x += 11) {
    e.rect(x, y + 1, 11, 6, C.tile);
    e.rect(x + 2, y - 1, 7, 2, C.tile);
    e.rect(x + 2, y - 1, 6, 1, C.tileLight);
    e.rect(x + 1, y + 1, 2, 2, C.tileLight);
    e.rect(x + 3, y + 3, 5, 5, C.tileDark);
    e.rect(x + 10, y + 1, 1, 6, C.tileDark);
  }
}

function sign(e: Easel): void {
  e.on(front(FRONT - 6));
  const [w, h] = [302, 38];
  const x = 596 - w / 2;
  const y = 112;
  e.on(front(FRONT));
  e.tone(`${x + 2},${y + 3} ${x + w + 3},${y + 3} ${x + w + 3},${y + h + 4} ${x + 2},${y + h + 4}`, 0.6);
  e.on(front(FRONT - 6));
  [C.wood, rgb(0x7e5536), C.wood].forEach((face, k) => {
    const top = y + Math.round((k * h) / 3);
    const tall = Math.round(((k + 1) * h) / 3) - Math.round((k * h) / 3);
    box(e, x - (k === 1 ? 2 : 0), top, w + (k === 1 ? 3 : 0), tall, face, C.woodLight, C.woodDark);
    for (let i = 0; i < 9; i++) e.rect(x + 10 + i * 33 + k * 9, top + 4 + (i % 3) * 2, 14 + (i % 4) * 3, 1, C.woodDark);
  });
  const at = x + Math.round((w - (SIGN.length * 18 - 3)) / 2);
  for (const [d, colour] of [
    [1, C.black],
    [0, C.cream],
  ] as const)
    [...SIGN].forEach((letter, k) => {
      e.stamp(at + k * 18 + d, y + 9 + d, SIGN_LETTERS[letter] ?? [], { "#": colour }, 3);
    });
  for (const [sx, sy] of [
    [x + 5, y + 4],
    [x + w - 8, y + 4],
    [x + 5, y + h - 7],
    [x + w - 8, y + h - 7],
  ])
    e.rect(sx, sy, 2, 2, C.steelLight);
  for (const lamp of SIGN_LAMPS) {
    const [lx] = project(lamp, 0, FRONT - 40).map(Math.round);
    e.on(front(FRONT - 40));
    e.rect(lx, 97, 2, 5, C.black);
    e.shape(`${lx - 3},101 ${lx + 5},101 ${lx + 10},107 ${lx - 8},107`, C.redDark);
    e.line(`${lx - 3},101 ${lx - 8},106`, C.red);
    e.glowing();
    e.rect(lx - 6, 107, 14, 2, [255, 232, 170]);
  }
}

function leftPillar(e: Easel): void {
  e.on(front(FRONT));
  // Electricity meter, its pipe, and the house number.
  e.rect(347, 100, 3, 116, C.concreteDark);
  e.rect(347, 100, 1, 116, C.concreteLight);
  box(e, 338, 214, 21, 30, C.steel, C.steelLight, C.steelDark);
  disc(e, 348, 224, 6, C.iron);
  disc(e, 348, 224, 4, C.paper);
  e.rect(343, 234, 11, 2, C.steelDark);
  box(e, 337, 258, 23, 13, C.blue, C.blueLight, C.blueDark);
  write(e, "74", 345, 262, C.paper);
}

/** On the right of the door, in pixels. */
export const LANTERN = [927, 180] as const;

function rightPillar(e: Easel): void {
  e.on(front(FRONT));
  const [lx, ly] = LANTERN;
  e.rect(lx - 2, ly - 14, 5, 8, C.iron);
  e.rect(lx - 6, ly - 7, 13, 3, C.iron);
  e.glowing();
  e.rect(lx - 4, ly - 4, 9, 9, rgb(0xffd98f));
  e.rect(lx - 2, ly - 3, 5, 7, rgb(0xfff3cf));
  e.on(front(FRONT));
  for (const x of [lx - 5, lx, lx + 5]) e.rect(x, ly - 4, 1, 9, C.iron);
  e.rect(lx - 5, ly + 5, 11, 2, C.iron);
  poster(e, 907, 204);
  e.on(solid(FRONT - 30));
  tyreStack(e, 903, 422, 54, 17, 4);
  tyre(e, 902, 404, 21, true);
}

/** The next night at the strip. */
function poster(e: Easel, x: number, y: number): void {
  box(e, x, y, 42, 56, C.paper, C.paper, C.concreteDark);
  e.rect(x + 1, y + 1, 40, 13, C.red);
  write(e, "ARRANCADA", x + 3, y + 5, C.paper);
  e.shape(
    `${x + 4},${y + 38} ${x + 5},${y + 33} ${x + 12},${y + 31} ${x + 16},${y + 26},2 ${x + 27},${y + 26},2 ${x + 32},${y + 31} ${x + 38},${y + 33} ${x + 38},${y + 38}`,
    C.black,
  );
  for (const dx of [12, 31]) disc(e, x + dx, y + 38, 3, C.black);
  e.rect(x + 4, y + 44, 34, 2, C.yellowDark);
  e.rect(x + 8, y + 48, 26, 1, C.concreteDark);
  e.rect(x + 11, y + 51, 20, 1, C.concreteDark);
}

/** What every roof here carries: the water tank and the aerial. */
function roofThings(e: Easel): void {
  e.on(front(FRONT));
  e.shape("812,84 808,46 868,46 864,84", C.blue);
  e.shape("812,84 808,46 816,46 819,84", C.blueLight);
  e.shape("852,84 855,46 868,46 864,84", C.blueDark);
  for (const y of [54, 64, 74]) e.rect(810, y, 56, 1, C.blueDark);
  e.shape("804,46 806,41 822,37 854,37 870,41 872,46", C.blueDark);
  e.line("806,41 822,37 854,37", C.blueLight);
  e.rect(864, 78, 22, 2, C.concreteDark);
  e.rect(486, 34, 2, 50, C.steelDark);
  e.rect(468, 40, 40, 1, C.steelDark);
  for (let x = 470; x < 508; x += 6) e.rect(x, 36 + (x - 470) / 12, 1, 9 - (x - 470) / 6, C.steelDark);
}
