import { FLECHA_ENGINE } from "../bodywork/dragster-engine";
import type { CarDesign, Part } from "../bodywork/design";
import { black, painted, steel } from "../bodywork/materials";
import { gap, joint, lamp, panel, piece, strip, wire } from "../bodywork/parts";
import { corners, fillPolygon, smoothed } from "../pixels/shapes";

/** The hole that the driver looks out of, art pixels: the game paints him behind the body. */
const COCKPIT = "330,132 335,127 343,124 353,124 362,128 369,135 374,143 378,151 380,157 330,157";

const cockpit: Part = (car) => {
  const hole = smoothed(corners(COCKPIT));
  fillPolygon(hole, car.w, car.h, (x, y) => car.clear(x, y));
};

/** A needle with a driver in its eye; the engine behind him is a picture of its own. */
export const flecha: CarDesign = {
  length: 720,
  axle: 92.08,
  sheet: { w: 871, h: 250, ground: 249.4 },
  shell:
    "258,14 258,60 264,92,6 268,108,8 284,112,10 304,110,12 324,92,16 346,74,30 420,56,60 560,38,60 690,24,20 718,15,4 719,11,2 690,10 360,10",
  side: [
    { at: 12, under: -0.7, over: -0.4 },
    { at: "250,22 700,12", under: -0.3, over: -0.2 },
    { at: "250,58 350,52 500,32 719,14", under: 0, over: 0.16 },
    { at: "250,74 350,66 500,42 719,18", under: 0.4, over: 0.5 },
  ],
  edge: 9,
  ends: [20, 60],
  arches: [{ size: 1.02 }, { size: 1.02 }],
  tailpipe: "none",
  parts: [
    // Chassis tubes run back under the engine to the axle and up to the parachute plate
    piece("96,22 96,26 262,26 262,22", steel),
    piece("110,48 110,52 262,50 262,46", steel),
    piece("150,50 150,54 262,80 262,76", steel),
    panel("70.8,90 70.8,109,2 92,109,2 112,96 112,90", { high: 0.2, low: -0.3, edge: 4, joint: true }),
    piece("100,93 142,64 148,64 106,98", steel),
    lamp("73,94 73,105,1 83,105,1 83,94", "tail", { rim: black }),
    // The skid that ends a wheelie
    piece("26,20 26,27,2 54,27 54,20", steel),
    cockpit,
    joint("318,98 318,14"),
    joint("420,54 420,12"),
    gap("540,38 540,12"),
    strip("264,62 314,62", 3, painted(0.6, -0.4)),
    // Front axle: a hairpin and a rod
    piece("664,14,2 664,20,2 690,20,2 690,14,2", steel),
    wire("640,24 676,18"),
  ],
  record: {
    escala: 0.72,
    ...FLECHA_ENGINE,
    cockpit: { pol: corners(COCKPIT).map(([x, y]) => [x, y]), linha: 156, cabeca: [346, 150], e: 0.86 },
  },
};
