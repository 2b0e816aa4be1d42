import { C } from "./colours";
import type { Easel } from "./easel";
import { CORNER, DOOR, EAVES, FRONT, upright } from "./plan";
import { box } from "./things";
import { front, project, W } from "./view";

/** Height of the painted lower part of the front, cm. */
const DADO = 92;

/** The building from outside: what stands on its roof, its walls and the frame of its door. */
export function paintFront(e: Easel): void {
  onTheRoof(e);
  walls(e);
  doorFrame(e);
  eaves(e);
}

function walls(e: Easel): void {
  e.on(front(FRONT));
  for (const [x, width] of [
    [CORNER, DOOR.left - CORNER],
    [DOOR.right, 200],
  ]) {
    e.shape(upright(x, 0, width, EAVES, FRONT), C.plaster);
    e.shape(upright(x, 0, width, DADO, FRONT), C.brick);
    e.shape(upright(x, DADO, width, 3, FRONT), C.cream);
  }
  e.shape(upright(DOOR.left, DOOR.top, DOOR.right - DOOR.left, EAVES - DOOR.top, FRONT), C.plaster);
  // The corner catches the last of the day.
  const [x, y] = project(CORNER, EAVES, FRONT);
  e.rect(x, y, 1, project(CORNER, 0, FRONT)[1] - y, C.plasterLight);
}

function doorFrame(e: Easel): void {
  const [x, y] = project(DOOR.left, DOOR.top, FRONT).map(Math.round);
  const [end, foot] = project(DOOR.right, 0, FRONT).map(Math.round);
  const [w, h] = [end - x, foot - y];
  e.on(front(FRONT));
  e.at(x, y, () => {
    // The rolled-up door shows its last slats.
    box(e, 0, 0, w, 5, C.steel, C.steelLight, C.steelDark);
    box(e, 0, 5, w, 4, C.steelDark, C.steel, C.iron);
    box(e, w / 2 - 9, 6, 18, 5, C.steel, C.steelLight, C.iron);
    e.rect(-6, -7, w + 12, 7, C.wood);
    e.rect(-6, -7, w + 12, 1, C.woodLight);
    e.rect(-6, -1, w + 12, 1, C.woodDark);
    for (const post of [-6, w]) {
      e.rect(post, 0, 6, h, C.wood);
      e.rect(post, 0, 1, h, C.woodLight);
      e.rect(post + 5, 0, 1, h, C.woodDark);
    }
  });
}

/** Rafters, and the ends of the clay tiles over them. */
function eaves(e: Easel): void {
  e.on(front(FRONT - 40));
  e.rect(312, 92, W - 312, 6, C.woodDark);
  for (let x = 316; x < W; x += 26) e.rect(x, 92, 6, 9, C.wood);
  for (let x = 310; x < W; x += 11)
    e.at(x, 83, () => {
      e.rect(0, 2, 11, 6, C.tile);
      e.rect(2, 0, 7, 2, C.tile);
      e.rect(2, 0, 6, 1, C.tileLight);
      e.rect(1, 2, 2, 2, C.tileLight);
      e.rect(3, 4, 5, 5, C.tileDark);
      e.rect(10, 2, 1, 6, C.tileDark);
    });
}

/** What every roof here carries: the water tank and the aerial. */
function onTheRoof(e: Easel): void {
  e.on(front(FRONT));
  e.at(804, 37, () => {
    e.shape("8,47 4,9 64,9 60,47", C.blue);
    e.shape("8,47 4,9 12,9 15,47", C.blueLight);
    e.shape("48,47 51,9 64,9 60,47", C.blueDark);
    for (const y of [17, 27, 37]) e.rect(6, y, 56, 1, C.blueDark);
    e.shape("0,9 2,4 18,0 50,0 66,4 68,9", C.blueDark);
    e.line("2,4 18,0 50,0", C.blueLight);
    e.rect(60, 41, 22, 2, C.concreteDark);
  });
  e.at(468, 34, () => {
    e.rect(18, 0, 2, 50, C.steelDark);
    e.rect(0, 6, 40, 1, C.steelDark);
    for (let k = 0; k < 7; k++) e.rect(2 + k * 6, 2 + k / 2, 1, 9 - k, C.steelDark);
  });
}
