import { C } from "./colours";
import type { Easel } from "./easel";
import { FRONT } from "./plan";
import { box, disc, tyre, tyreStack, write } from "./things";
import { front, solid } from "./view";

/** The lantern on the right of the door, in pixels. */
export const LANTERN = [927, 180] as const;

/** What hangs and stands in front of the walls on both sides of the door. */
export function paintBesideTheDoor(e: Easel): void {
  e.on(front(FRONT));
  e.at(337, 100, () => meter(e));
  e.at(...LANTERN, () => lantern(e));
  e.at(907, 204, () => poster(e));
  e.on(solid(FRONT - 30));
  tyreStack(e, 903, 422, 54, 17, 4);
  tyre(e, 902, 404, 21, true);
}

/** The electricity meter below its pipe, and the number of the house. */
function meter(e: Easel): void {
  e.rect(10, 0, 3, 116, C.concreteDark);
  e.rect(10, 0, 1, 116, C.concreteLight);
  box(e, 1, 114, 21, 30, C.steel, C.steelLight, C.steelDark);
  disc(e, 11, 124, 6, C.iron);
  disc(e, 11, 124, 4, C.paper);
  e.rect(6, 134, 11, 2, C.steelDark);
  box(e, 0, 158, 23, 13, C.blue, C.blueLight, C.blueDark);
  write(e, "74", 8, 162, C.paper);
}

function lantern(e: Easel): void {
  e.rect(-2, -14, 5, 8, C.iron);
  e.rect(-6, -7, 13, 3, C.iron);
  e.glowing();
  e.rect(-4, -4, 9, 9, C.globe);
  e.rect(-2, -3, 5, 7, C.bulbLight);
  e.on(front(FRONT));
  for (const x of [-5, 0, 5]) e.rect(x, -4, 1, 9, C.iron);
  e.rect(-5, 5, 11, 2, C.iron);
}

/** The next night at the strip. */
function poster(e: Easel): void {
  box(e, 0, 0, 42, 56, C.paper, C.paper, C.concreteDark);
  e.rect(1, 1, 40, 13, C.red);
  write(e, "ARRANCADA", 3, 5, C.paper);
  e.shape("4,38 5,33 12,31 16,26,2 27,26,2 32,31 38,33 38,38", C.black);
  for (const x of [12, 31]) disc(e, x, 38, 3, C.black);
  e.rect(4, 44, 34, 2, C.yellowDark);
  e.rect(8, 48, 26, 1, C.concreteDark);
  e.rect(11, 51, 20, 1, C.concreteDark);
}
