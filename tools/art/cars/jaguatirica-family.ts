/*
 * Holds the outline and parts both pickups use at fixed coordinates, with no axle shift. CAB is an
 * open outline from tail to nose, which each design closes with its own front and underside
 * points. The V6 swaps the bed points by exact text, so editing them here alone makes its lid
 * vanish without an error.
 */
import type { Part } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, piece } from "../bodywork/parts";

/** Cab and bed that both Jaguatiricas are built on. */
export const CAB =
  "6,48,4 6,76 5,122,4 12,126,3 168,127,3 176,131,3 188,172,10 204,181,14 270,184,50 316,178,26 372,133,8 386,130,12 456,126.5,24 500,120,8 512,112,4 516,82";

/**
 * Order matters: the black surround comes before the panes set into it, and the tail lamp before
 * the reverse lamp inside it.
 */
export const jaguatiricaCab: Part[] = [
  inlay("308,185 374,133.5 360,132 306,173", glassEdge),
  piece("190,128 202,172,8 256,178 304,175 358,129 354,125 256,125", black),
  window("196,129,5 206,170,8 250,174,3 252,126.5,3", { shine: 0.3 }),
  window("260,126,3 258,174,3 300,171,18 351,128.5,4 348,126,2", { shine: 0.2 }),
  gap("255,181 256.5,124 256.5,48"),
  gap("189,128 190,90 204,62 206,48"),
  gap("364,131 364,48"),
  joint("206,46 364,46"),
  gap("172,128 172,46", 1),
  gap("386,126.5 456,122.5,22 498,116", 1),
  flap(140, 104, 14, 13),
  handle(198, 113, painted(0.7, -0.5), 17),
  handle(262, 112, painted(0.7, -0.5), 17),
  mirror(345, 127, plastic, { width: 17, height: 16 }),
  lamp("5,86 5,119,2 16,120,2 16,86", "tail", { rim: plastic }),
  lamp("5,96 5,102 16,102 16,96", "reverse"),
  piece("206,39 206,43 372,43 372,39", black),
];

/**
 * Its top at 38.5 stays just under the black piece that starts at 39, and it reaches past both
 * ends.
 */
export const brightStep: Part = piece("200,34,2 200,38.5,2 380,38.5,2 380,34,2", chrome);
