import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { chrome, plastic, steel } from "../bodywork/materials";
import { bumper, flap, fold, gap, handle, keyhole, lamp, piece, strip } from "../bodywork/parts";

/** A light, honest two-door hatch: flat sides, one sharp shoulder, big glass. */
export const fernao: CarDesign = {
  length: 381,
  axle: 71.7,
  shell: [
    [9, 26, 2],
    [6, 40],
    [6, 66],
    [9, 90, 5],
    [41, 132, 18],
    [110, 138, 60],
    [196, 135, 36],
    [258, 96.5, 7],
    [330, 91, 40],
    [371, 80, 7],
    [376, 64, 4],
    [374, 40],
    [371, 25, 4],
    [330, 21],
    [250, 21],
    [60, 22],
  ],
  side: [
    { at: 24, under: -0.7, over: -0.35 },
    { at: 33, under: -0.22, over: -0.16 },
    {
      at: [
        [0, 75],
        [200, 74],
        [376, 71],
      ],
      under: 0.03,
      over: 0.1,
    },
    { at: 93, under: 0.3, over: 0.3 },
  ],
  parts: [
    window([
      [26, 96, 3],
      [47, 127, 7],
      [108, 130.5, 4],
      [112, 96, 3],
    ]),
    window([
      [120, 96, 3],
      [116, 130.5, 4],
      [190, 130, 14],
      [243, 97, 5],
      [240, 96, 2],
    ]),
    gap([
      [116, 94],
      [117, 60],
      [113, 30],
      [113, 23],
    ]),
    gap([
      [252, 95],
      [252, 23],
    ]),
    gap(
      [
        [113, 25],
        [252, 25],
      ],
      0,
    ),
    gap([
      [10, 88],
      [22, 92],
    ]),
    gap(
      [
        [262, 93],
        [330, 87, 30],
        [369, 78],
      ],
      1,
    ),
    flap(60, 78, 12, 9),
    handle(122, 82),
    strip(
      [
        [112, 53],
        [282, 53],
      ],
      5,
      plastic,
    ),
    lamp(
      [
        [6, 68],
        [6, 84],
        [15, 84],
        [15, 68],
      ],
      "tail",
    ),
    lamp(
      [
        [6, 76],
        [6, 80],
        [15, 80],
        [15, 76],
      ],
      "turn",
    ),
    lamp(
      [
        [364, 67, 1],
        [363, 79, 1],
        [371, 79, 2],
        [376, 67, 1],
      ],
      "head",
    ),
    lamp(
      [
        [354, 67],
        [354, 79],
        [362.5, 79],
        [363, 67],
      ],
      "turn",
    ),
    bumper(
      [
        [0, 42, 2],
        [0, 56, 3],
        [30, 56],
        [32, 42],
      ],
      plastic,
    ),
    bumper(
      [
        [344, 40],
        [344, 56],
        [379, 55, 3],
        [381, 42, 3],
      ],
      plastic,
    ),
    piece(
      [
        [236, 96, 2],
        [237, 104, 3],
        [249, 104, 3],
        [250, 96],
      ],
      plastic,
    ),
  ],
};
