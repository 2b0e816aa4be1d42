/*
 * Paints the garage as it is seen through the open door. The shell of the room and the bench are
 * measured in cm and projected, while pegboard, shelves and the pieces on the wall sit at fixed
 * picture pixels. Later strokes cover earlier ones, so the shell has to come first. A helper names
 * the plane its strokes lie in, or goes on with the one left by the helper before it.
 */
import { C } from "./colours";
import type { Easel } from "./easel";
import { paintChest, paintHoist } from "./machines";
import { along, BACK, flat, FRONT, ROOM, upright } from "./plan";
import { box, disc, spanners, thing, tyre } from "./things";
import { ceiling, front, level, project, side } from "./view";

/** Height of the painted lower part of the walls, cm. */
const DADO = 104;

/** What one sees through the open door. */
export function paintInside(e: Easel): void {
  room(e);
  pegboard(e);
  bench(e);
  shelves(e);
  onTheWall(e);
  paintChest(e);
  paintHoist(e);
}

function room(e: Easel): void {
  const { left, right, top } = ROOM;
  e.on(ceiling(top));
  e.shape(flat(left, right, top, FRONT, BACK), C.woodDark);
  // Beams 26 cm deep, 90 apart. The last starts at z = 750 and runs to 776, past the back wall at
  // 760; the wall is painted afterwards and covers the excess.
  for (let z = FRONT + 60; z < BACK; z += 90) e.shape(flat(left, right, top, z, z + 26), C.wood);
  e.on(level(0));
  e.shape(flat(left, right, 0, FRONT, BACK), C.concrete);
  for (const [x, facing] of [
    [left, 1],
    [right, -1],
  ] as const) {
    e.on(side(x, facing));
    e.shape(along(x, 0, top), C.plaster);
    e.shape(along(x, 0, DADO), C.brick);
    e.shape(along(x, DADO, DADO + 3), C.cream);
  }
  e.on(front(BACK));
  e.shape(upright(left, 0, right - left, top, BACK), C.plaster);
  e.shape(upright(left, 0, right - left, DADO, BACK), C.brick);
  e.shape(upright(left, DADO, right - left, 3, BACK), C.cream);
  // Old damp under the ceiling.
  e.shape("406,176 470,176 466,182,4 440,180,6 428,188,6 412,184,6 406,190", C.plasterDark);
  e.shape("700,176 846,176 846,192 822,186,6 790,190,8 760,181,8 722,184,6", C.plasterDark);
}

/**
 * Names no plane: it lies on the back wall because room() ends there. Coordinates inside are
 * counted from the board's upper left corner.
 */
function pegboard(e: Easel): void {
  const [w, h] = [206, 74];
  e.at(446, 190, () => {
    // Painted before the board, so that just a rim to the right and below stays visible.
    e.shade(`2,3 ${w + 3},3 ${w + 3},${h + 3} 2,${h + 3}`, 0.7);
    box(e, 0, 0, w, h, C.board, C.woodLight, C.woodDark);
    for (let y = 5; y < h - 2; y += 6) for (let x = 5; x < w - 3; x += 6) e.dot(x, y, C.boardDark);
    spanners(e, 10, 8);
    thing(e, "pliers", 70, 8);
    thing(e, "hammer", 86, 9);
    for (const [x, y] of [
      [104, 9],
      [112, 11],
      [120, 9],
    ])
      thing(e, "screwdriver", x, y);
    thing(e, "drill", 132, 10);
    thing(e, "saw", 158, 11);
    sockets(e);
    belts(e);
    // A long bar on two pegs.
    e.rect(12, h - 12, 50, 3, C.steel);
    e.rect(12, h - 12, 50, 1, C.steelLight);
    e.rect(10, h - 13, 3, 5, C.steelDark);
  });
}

function sockets(e: Easel): void {
  e.rect(70, 38, 50, 2, C.steelDark);
  // The sockets grow in pairs: k >> 1 adds 0, 0, 1, 1, 2, 2, 3, 3, so the heights run from 3 to 6.
  for (let k = 0; k < 8; k++) box(e, 71 + k * 6, 40, 4, 3 + (k >> 1), C.steel, C.steelLight, C.steelDark);
}

/** Fan belts on their nails. */
function belts(e: Easel): void {
  for (const [x, length] of [
    [140, 22],
    [156, 18],
    [170, 24],
  ])
    e.at(x, 34, () => {
      e.line(`-5,2 -6,${length},5 6,${length},5 5,2`, C.black);
      e.line(`-4,2 -5,${length},5 5,${length},5 4,2`, C.rubberLight);
      e.rect(-1, 0, 2, 2, C.steelLight);
    });
}

function bench(e: Easel): void {
  const z = 690;
  const [x, y] = project(-215, 92, z);
  // At z = 690 a centimetre takes about 0.70 pixels, so the 310 cm of bench come to some 218. The
  // second leg then starts at 204 and ends 6 short of the right edge, as the first starts 6 from
  // the left.
  const length = project(95, 92, z)[0] - x;
  e.on(front(z));
  e.at(x, y, () => {
    box(e, 0, 0, length, 6, C.wood, C.woodLight, C.woodDark);
    for (const leg of [6, length - 14]) box(e, leg, 6, 8, 66, C.wood, C.woodLight, C.woodDark);
    thing(e, "vise", 8, -10);
    thing(e, "radio", 52, -11);
    thing(e, "oil", 90, -11);
    thing(e, "oil", 98, -11);
    thing(e, "can", 110, -10);
    thing(e, "can", 176, -10);
    // A carburettor, taken apart on its cloth.
    e.rect(130, -2, 30, 2, C.paper);
    box(e, 134, -9, 12, 7, C.steel, C.steelLight, C.steelDark);
    e.rect(137, -12, 6, 3, C.steelDark);
    e.rect(150, -5, 5, 3, C.yellowDark);
    underTheBench(e);
  });
}

/** What is needed once a year. */
function underTheBench(e: Easel): void {
  // Still counted from the bench's corner, since the call comes from within its e.at. The tyres
  // reach down to 55 + 17 = 72, level with the feet of the legs, and the second overlaps the
  // first.
  tyre(e, 36, 55, 17, true);
  tyre(e, 66, 55, 17, false);
  box(e, 96, 46, 36, 24, C.green, C.greenLight, C.greenDark);
  e.rect(108, 42, 12, 4, C.greenDark);
  e.rect(98, 54, 32, 2, C.greenDark);
  box(e, 146, 40, 20, 30, C.red, C.redLight, C.redDark);
  e.rect(150, 36, 6, 4, C.yellow);
  e.line("150,46 161,64", C.redDark);
  e.line("161,46 150,64", C.redDark);
}

function shelves(e: Easel): void {
  // From here y is in picture pixels. What stands on a board is counted back from 218 or 252: the
  // box at 203 is 15 high and ends at 218. Moving a board means moving its load.
  e.on(front(BACK - 20));
  for (const y of [218, 252]) {
    e.shade(`716,${y + 3} 842,${y + 3} 842,${y + 8} 716,${y + 8}`, 0.72);
    box(e, 712, y, 128, 4, C.wood, C.woodLight, C.woodDark);
  }
  for (const x of [718, 730]) thing(e, "trophy", x, 209);
  box(e, 746, 203, 22, 15, C.board, C.woodLight, C.woodDark);
  e.rect(753, 203, 8, 3, C.paper);
  for (const x of [774, 781, 788]) thing(e, "oil", x, 207);
  box(e, 800, 200, 34, 18, C.blue, C.blueLight, C.blueDark);
  e.rect(806, 206, 22, 6, C.paper);
  for (const x of [716, 724, 732]) thing(e, "can", x, 242);
  box(e, 744, 236, 26, 16, C.red, C.redLight, C.redDark);
  e.rect(749, 241, 16, 5, C.cream);
  for (const x of [790, 817]) tyre(e, x, 239, 12, true);
}

function onTheWall(e: Easel): void {
  e.on(front(BACK));
  e.at(404, 196, () => {
    // Overalls on their hook.
    e.rect(12, 0, 2, 3, C.steelDark);
    e.shape("5,3 21,3 26,26 21,27 20,16 20,50 14,50 13,30 12,50 6,50 6,16 5,27 0,26", C.blue);
    e.shape("20,16 20,50 17,50 17,12", C.blueDark);
    e.rect(7, 9, 5, 3, C.paper);
    e.rect(6, 26, 14, 2, C.blueDark);
  });
  e.at(666, 214, () => {
    // The calendar of a parts shop.
    box(e, 0, 0, 34, 42, C.paper, C.paper, C.concreteDark);
    e.rect(1, 1, 32, 17, C.blue);
    e.shape("4,16 8,11,2 13,7,3 22,7,3 27,12,2 31,16", C.yellow);
    // Four rows of seven. Day 19 falls in column 5 of row 2, both counted from 0, which puts the
    // red square at 23,32.
    for (let day = 0; day < 28; day++)
      e.rect(3 + (day % 7) * 4, 22 + Math.floor(day / 7) * 5, 2, 2, day === 19 ? C.red : C.concreteDark);
  });
  e.at(683, 199, () => {
    disc(e, 0, 0, 9, C.black);
    disc(e, 0, 0, 7, C.paper);
    e.line("0,0 0,-5", C.black);
    e.line("0,0 4,2", C.red);
  });
}

/** Enamel shades on their cords. */
export function paintLamps(e: Easel, lamps: readonly (readonly [x: number, y: number, z: number])[]): void {
  for (const lamp of lamps) {
    // The lamp's place is projected but its shade is drawn in fixed pixels: a lamp further back
    // would move, not shrink.
    const [x, y] = project(...lamp);
    e.at(x, y, () => {
      // Named anew for each lamp, because the one before ended in glowing().
      e.on(front(lamp[2]));
      e.rect(0, -32, 1, 26, C.black);
      e.shape("-3,-9 4,-9 6,-5 17,1 17,3 -16,3 -16,1 -5,-5", C.green);
      e.line("-3,-9 -5,-5 -16,1", C.greenLight);
      e.glowing();
      e.rect(-14, 3, 29, 2, C.bulb);
      e.rect(-5, 5, 11, 3, C.bulbLight);
      e.rect(-3, 8, 7, 1, C.bulbLight);
    });
  }
}
