/*
 * Paints the two big red pieces of the workshop, a chest and a crane with an engine hanging from
 * it. Each is built up in pixels from its own corner; the engine names no plane and keeps that of
 * the crane.
 */
import { C } from "./colours";
import type { Easel } from "./easel";
import { box, disc, thing } from "./things";
import { front, solid } from "./view";

/** The tool chest on its castors. */
export function paintChest(e: Easel): void {
  e.on(front(650));
  e.at(722, 296, () => {
    box(e, 0, 0, 56, 78, C.red, C.redLight, C.redDark);
    let y = 4;
    // The drawers add up to 66, so from 4 the last ends at 70, inside the 78 of the case.
    for (const h of [8, 8, 8, 12, 14, 16]) {
      e.rect(3, y, 50, 1, C.redLight);
      e.rect(3, y + h - 2, 50, 1, C.redDark);
      e.rect(18, y + 2, 20, 1, C.steelLight);
      y += h;
    }
    for (const x of [4, 46]) e.rect(x, 78, 6, 5, C.black);
    thing(e, "oil", 8, -11);
    e.rect(24, -4, 20, 4, C.steelDark);
    e.rect(24, -4, 20, 1, C.steelLight);
  });
}

/** An engine on the workshop crane, waiting for its car. */
export function paintHoist(e: Easel): void {
  e.on(solid(430));
  e.at(800, 222, () => {
    box(e, 72, 10, 9, 150, C.red, C.redLight, C.redDark);
    box(e, 0, 160, 92, 7, C.red, C.redLight, C.redDark);
    for (const x of [2, 82]) disc(e, x, 169, 3, C.black);
    // Jib and ram.
    e.shape("18,0 84,14 84,24 18,8", C.red);
    e.line("18,0 84,14", C.redLight);
    e.line("18,8 84,24", C.redDark);
    e.shape("48,15 52,16 74,78 68,78", C.steel);
    // Eleven links, three pixels apart and shifted sideways in turn, end at y = 40. The engine
    // hangs exactly 40 below the crane's origin with the top of its sling at 23,-2, so chain and
    // sling meet.
    for (let link = 0; link < 11; link++) e.rect(22 + (link % 2), 8 + link * 3, 2, 2, C.steelDark);
  });
  e.at(800, 262, () => engine(e));
}

function engine(e: Easel): void {
  e.line("6,8 23,-2 40,8", C.steelDark);
  // Valve cover, head, block, sump.
  box(e, 6, 6, 36, 6, C.yellow, C.cream, C.yellowDark);
  // Each part starts where the one above ends: 6 + 6 = 12, 12 + 8 = 20, 20 + 18 = 38.
  box(e, 4, 12, 40, 8, C.steel, C.steelLight, C.steelDark);
  box(e, 4, 20, 40, 18, C.iron, C.steelDark, C.black);
  for (let k = 0; k < 4; k++) {
    e.rect(9 + k * 9, 13, 4, 6, C.iron);
    disc(e, 10 + k * 9, 27, 2, C.steelDark);
  }
  box(e, 9, 38, 30, 9, C.black, C.iron, C.black);
  // Pulley and flywheel.
  disc(e, 1, 31, 5, C.steelDark);
  disc(e, 1, 31, 2, C.steelLight);
  box(e, 44, 20, 5, 20, C.steel, C.steelLight, C.steelDark);
}
