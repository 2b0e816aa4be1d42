import type { Part } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, piece } from "../bodywork/parts";

/** Cab and bed that both Jaguatiricas are built on. */
export const CAB =
  "6,48,4 6,76 5,122,4 12,126,3 168,127,3 176,131,3 188,172,10 204,181,14 270,184,50 316,178,26 376,134,9 390,129,12 450,123,30 498,112,12 512,100,5 516,78";

export const jaguatiricaCab: Part[] = [
  inlay("177,132 189,168 195,172 185,132", glassEdge),
  inlay("308,185 378,134 364,133 306,173", glassEdge),
  window("196,132,5 206,170,8 250,174,3 252,130.5,3", { shine: 0.3 }),
  window("260,130,3 258,174,3 300,171,18 354,133,5 351,130.5,2", { shine: 0.2 }),
  gap("255,178 256.5,128 256.5,48"),
  gap("190,130 190,90 204,62 206,48"),
  gap("368,130 368,48"),
  joint("206,46 368,46"),
  gap("172,128 172,46", 1),
  gap("390,125 450,118.5,28 496,107", 1),
  flap(140, 104, 14, 13),
  handle(198, 116, painted(0.7, -0.5), 17),
  handle(262, 115, painted(0.7, -0.5), 17),
  mirror(349, 131, plastic, { width: 17, height: 16 }),
  lamp("5,86 5,119,2 16,120,2 16,86", "tail", { rim: plastic }),
  lamp("5,96 5,102 16,102 16,96", "reverse"),
  piece("206,39 206,43 372,43 372,39", black),
];

export const brightStep: Part = piece("200,34,2 200,38.5,2 380,38.5,2 380,34,2", chrome);
