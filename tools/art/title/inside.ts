import type { Spot } from "../pixels/shapes";
import { C } from "./colours";
import type { Easel } from "./easel";
import { BACK, block, FRONT, ROOM } from "./plan";
import { box, disc, spanners, thing, tyre } from "./things";
import { ceiling, front, level, project, side, solid } from "./view";

/** What one sees through the open door, from the back wall to what hangs behind the lintel. */
export function paintInside(e: Easel): void {
  shell(e);
  backWall(e);
  pegboard(e);
  bench(e);
  shelves(e);
  wallThings(e);
  rightWall(e);
}

function shell(e: Easel): void {
  const { left, right, top } = ROOM;
  e.on(front(BACK));
  e.poly(block(left, 0, right - left, top, BACK), C.plaster);
  e.on(ceiling(top));
  e.poly(
    [project(left, top, FRONT), project(right, top, FRONT), project(right, top, BACK), project(left, top, BACK)],
    C.woodDark,
  );
  for (let z = FRONT + 60; z < BACK; z += 90) {
    e.poly(
      [project(left, top, z), project(right, top, z), project(right, top, z + 26), project(left, top, z + 26)],
      C.wood,
    );
  }
  e.on(level(0));
  e.poly(
    [project(left, 0, FRONT), project(right, 0, FRONT), project(right, 0, BACK), project(left, 0, BACK)],
    C.concrete,
  );
}

const DADO = 104;

function backWall(e: Easel): void {
  const { left, right } = ROOM;
  e.on(front(BACK));
  e.poly(block(left, 0, right - left, DADO, BACK), C.brick);
  const [x, y] = project(left, DADO, BACK);
  const [end] = project(right, DADO, BACK);
  e.rect(x, y - 1, end - x, 2, C.cream);
  // Old damp under the ceiling, and where the plaster was mended.
  e.shape("391,176 470,176 466,182,4 440,180,6 428,188,6 404,184,6 391,190", C.plasterDark);
  e.shape("700,176 846,176 846,192 822,186,6 790,190,8 760,181,8 722,184,6", C.plasterDark);
}

function pegboard(e: Easel): void {
  const [x, y, w, h] = [446, 190, 206, 74];
  e.tone(`${x + 2},${y + 3} ${x + w + 3},${y + 3} ${x + w + 3},${y + h + 3} ${x + 2},${y + h + 3}`, 0.7);
  box(e, x, y, w, h, C.board, C.woodLight, C.woodDark);
  for (let j = y + 5; j < y + h - 2; j += 6) for (let i = x + 5; i < x + w - 3; i += 6) e.dot(i, j, C.boardDark);
  spanners(e, x + 10, y + 8);
  thing(e, "pliers", x + 70, y + 8);
  thing(e, "hammer", x + 86, y + 9);
  thing(e, "screwdriver", x + 104, y + 9);
  thing(e, "screwdriver", x + 112, y + 11);
  thing(e, "screwdriver", x + 120, y + 9);
  thing(e, "drill", x + 132, y + 10);
  thing(e, "saw", x + 158, y + 11);
  // Sockets on a rail, and belts on their nails.
  e.rect(x + 70, y + 38, 50, 2, C.steelDark);
  for (let k = 0; k < 8; k++) box(e, x + 71 + k * 6, y + 40, 4, 3 + (k >> 1), C.steel, C.steelLight, C.steelDark);
  for (const [i, r] of [
    [0, 11],
    [16, 9],
    [30, 12],
  ]) {
    const cx = x + 140 + i;
    for (const [dx, c] of [
      [0, C.black],
      [1, C.rubberLight],
    ] as const)
      e.line(
        `${cx - 5 + dx},${y + 36} ${cx - 6 + dx},${y + 34 + r * 2},5 ${cx + 6 - dx},${y + 34 + r * 2},5 ${cx + 5 - dx},${y + 36}`,
        c,
      );
    e.rect(cx - 1, y + 34, 2, 2, C.steelLight);
  }
  e.rect(x + 12, y + h - 12, 50, 3, C.steel);
  e.rect(x + 12, y + h - 12, 50, 1, C.steelLight);
  e.rect(x + 10, y + h - 13, 3, 5, C.steelDark);
}

function bench(e: Easel): void {
  const z = 690;
  e.on(front(z));
  const [x, y] = project(-215, 92, z);
  const [end] = project(95, 92, z);
  box(e, x, y, end - x, 6, C.wood, C.woodLight, C.woodDark);
  for (const leg of [x + 6, end - 14]) box(e, leg, y + 6, 8, 66, C.wood, C.woodLight, C.woodDark);
  // Under it: what is needed once a year.
  tyre(e, x + 36, y + 55, 17, true);
  tyre(e, x + 66, y + 55, 17, false);
  box(e, x + 96, y + 46, 36, 24, C.green, C.greenLight, C.greenDark);
  e.rect(x + 108, y + 42, 12, 4, C.greenDark);
  e.rect(x + 98, y + 54, 32, 2, C.greenDark);
  box(e, x + 146, y + 40, 20, 30, C.red, C.redLight, C.redDark);
  e.rect(x + 150, y + 36, 6, 4, C.yellow);
  e.line(`${x + 150},${y + 46} ${x + 161},${y + 64}`, C.redDark);
  e.line(`${x + 161},${y + 46} ${x + 150},${y + 64}`, C.redDark);
  thing(e, "vise", x + 8, y - 10);
  thing(e, "radio", x + 52, y - 11);
  thing(e, "oil", x + 90, y - 11);
  thing(e, "oil", x + 98, y - 11);
  thing(e, "can", x + 110, y - 10);
  // A carburettor, taken apart on its cloth.
  e.rect(x + 130, y - 2, 30, 2, C.paper);
  box(e, x + 134, y - 9, 12, 7, C.steel, C.steelLight, C.steelDark);
  e.rect(x + 137, y - 12, 6, 3, C.steelDark);
  e.rect(x + 150, y - 5, 5, 3, C.yellowDark);
  thing(e, "can", x + 176, y - 10);
}

function shelves(e: Easel): void {
  e.on(front(BACK - 20));
  for (const y of [218, 252]) {
    e.tone(`716,${y + 3} 842,${y + 3} 842,${y + 8} 716,${y + 8}`, 0.72);
    box(e, 712, y, 128, 4, C.wood, C.woodLight, C.woodDark);
  }
  for (const [x, name] of [
    [718, "trophy"],
    [730, "trophy"],
  ] as const)
    thing(e, name, x, 209);
  box(e, 746, 203, 22, 15, C.board, C.woodLight, C.woodDark);
  e.rect(753, 203, 8, 3, C.paper);
  for (const x of [774, 781, 788]) thing(e, "oil", x, 207);
  box(e, 800, 200, 34, 18, C.blue, C.blueLight, C.blueDark);
  e.rect(806, 206, 22, 6, C.paper);
  for (const x of [716, 724, 732]) thing(e, "can", x, 242);
  box(e, 744, 236, 26, 16, C.red, C.redLight, C.redDark);
  e.rect(749, 241, 16, 5, C.cream);
  tyre(e, 790, 239, 12, true);
  tyre(e, 817, 239, 12, true);
}

function wallThings(e: Easel): void {
  e.on(front(BACK));
  // Overalls on their hook.
  e.rect(416, 196, 2, 3, C.steelDark);
  e.shape(
    "409,199 425,199 430,222 425,223 424,212 424,246 418,246 417,226 416,246 410,246 410,212 409,223 404,222",
    C.blue,
  );
  e.shape("424,212 424,246 421,246 421,208", C.blueDark);
  e.rect(411, 205, 5, 3, C.paper);
  e.rect(410, 222, 14, 2, C.blueDark);
  // Calendar and clock between board and shelves.
  box(e, 666, 214, 34, 42, C.paper, C.paper, C.concreteDark);
  e.rect(667, 215, 32, 17, C.blue);
  e.shape("670,230 674,225,2 679,221,3 688,221,3 693,226,2 697,230", C.yellow);
  for (let j = 0; j < 4; j++)
    for (let i = 0; i < 7; i++) e.rect(669 + i * 4, 236 + j * 5, 2, 2, i === 5 && j === 2 ? C.red : C.concreteDark);
  disc(e, 683, 199, 9, C.black);
  disc(e, 683, 199, 7, C.paper);
  e.line("683,199 683,194", C.black);
  e.line("683,199 687,201", C.red);
}

function rightWall(e: Easel): void {
  const { right, top } = ROOM;
  e.on(side(right, -1));
  const strip = (from: number, to: number): Spot[] => [
    project(right, from, FRONT),
    project(right, from, BACK),
    project(right, to, BACK),
    project(right, to, FRONT),
  ];
  e.poly(strip(0, top), C.plaster);
  e.poly(strip(0, DADO), C.brick);
  e.poly(strip(DADO, DADO + 3), C.cream);
  e.on(side(ROOM.left, 1));
  const { left } = ROOM;
  const other = (from: number, to: number): Spot[] => [
    project(left, from, FRONT),
    project(left, from, BACK),
    project(left, to, BACK),
    project(left, to, FRONT),
  ];
  e.poly(other(0, top), C.plaster);
  e.poly(other(0, DADO), C.brick);
  e.poly(other(DADO, DADO + 3), C.cream);
  chest(e);
  hoist(e);
}

/** The red tool chest on its castors. */
function chest(e: Easel): void {
  e.on(front(650));
  const [x, y] = [722, 296];
  box(e, x, y, 56, 78, C.red, C.redLight, C.redDark);
  [8, 8, 8, 12, 14, 16].reduce((top, h) => {
    e.rect(x + 3, top, 50, h - 2, C.red);
    e.rect(x + 3, top, 50, 1, C.redLight);
    e.rect(x + 3, top + h - 2, 50, 1, C.redDark);
    e.rect(x + 18, top + 2, 20, 1, C.steelLight);
    return top + h;
  }, y + 4);
  for (const at of [x + 4, x + 46]) e.rect(at, y + 78, 6, 5, C.black);
  thing(e, "oil", x + 8, y - 11);
  e.rect(x + 24, y - 4, 20, 4, C.steelDark);
  e.rect(x + 24, y - 4, 20, 1, C.steelLight);
}

/** An engine on the workshop crane, waiting for its car. */
function hoist(e: Easel): void {
  e.on(solid(430));
  // Mast and foot.
  box(e, 872, 232, 9, 150, C.red, C.redLight, C.redDark);
  box(e, 800, 382, 92, 7, C.red, C.redLight, C.redDark);
  for (const x of [802, 882]) disc(e, x, 391, 3, C.black);
  // Jib and ram.
  e.shape("818,222 884,236 884,246 818,230", C.red);
  e.line("818,222 884,236", C.redLight);
  e.line("818,230 884,246", C.redDark);
  e.shape("848,237 852,238 874,300 868,300", C.steel);
  // Chain.
  for (let y = 230; y < 262; y += 3) e.rect(822 + ((y / 3) % 2 ? 0 : 1), y, 2, 2, C.steelDark);
  engine(e, 800, 262);
}

function engine(e: Easel, x: number, y: number): void {
  e.line(`${x + 6},${y + 8} ${x + 23},${y - 2} ${x + 40},${y + 8}`, C.steelDark);
  // Valve cover, head, block, sump.
  box(e, x + 6, y + 6, 36, 6, C.yellow, C.cream, C.yellowDark);
  box(e, x + 4, y + 12, 40, 8, C.steel, C.steelLight, C.steelDark);
  for (let k = 0; k < 4; k++) e.rect(x + 9 + k * 9, y + 13, 4, 6, C.iron);
  box(e, x + 4, y + 20, 40, 18, C.iron, C.steelDark, C.black);
  for (let k = 0; k < 4; k++) disc(e, x + 10 + k * 9, y + 27, 2, C.steelDark);
  box(e, x + 9, y + 38, 30, 9, C.black, C.iron, C.black);
  // Pulley and flywheel.
  disc(e, x + 1, y + 31, 5, C.steelDark);
  disc(e, x + 1, y + 31, 2, C.steelLight);
  box(e, x + 44, y + 20, 5, 20, C.steel, C.steelLight, C.steelDark);
}

/** Enamel shades on their cords; what hangs nearest comes last. */
export function paintLamps(e: Easel, lamps: readonly (readonly [x: number, y: number, z: number])[]): void {
  for (const [cx, cy, z] of lamps) {
    const [x, y] = project(cx, cy, z).map(Math.round);
    e.on(front(z));
    e.rect(x, 150, 1, y - 156, C.black);
    e.shape(
      `${x - 3},${y - 9} ${x + 4},${y - 9} ${x + 6},${y - 5} ${x + 17},${y + 1} ${x + 17},${y + 3} ${x - 16},${y + 3} ${x - 16},${y + 1} ${x - 5},${y - 5}`,
      C.green,
    );
    e.line(`${x - 3},${y - 9} ${x - 5},${y - 5} ${x - 16},${y + 1}`, C.greenLight);
    e.glowing();
    e.rect(x - 14, y + 3, 29, 2, [255, 236, 178]);
    e.rect(x - 5, y + 5, 11, 3, [255, 250, 224]);
    e.rect(x - 3, y + 8, 7, 1, [255, 250, 224]);
  }
}
