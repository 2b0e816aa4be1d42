import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
import {
  bumper,
  flap,
  gap,
  handle,
  inlay,
  joint,
  keyhole,
  lamp,
  mirror,
  piece,
  strip,
  underside,
} from "../bodywork/parts";

/** A shoebox with good manners: upright tail, flat roof, a kink where the bonnet gives up. */
export const impar: CarDesign = {
  length: 369,
  axle: 58,
  shell:
    "9,23,3 6,36 6,80 11,96,4 24,137,8 34,141.5,8 110,144,60 186,141.5,12 234,104,5 244,101,6 300,95,20 348,86,4 360,78,3 364,60 362,28,3 350,18,5 326,18 226,19 60,19 30,20",
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 30, under: -0.3, over: -0.24 },
    { at: "0,70 366,68", under: 0, over: 0.05 },
    { at: "0,98 230,99 366,80", under: 0.22, over: 0.3 },
  ],
  edge: 7,
  arches: [
    { size: 1.08, square: 2.8, lip: 5, lean: 0.3 },
    { size: 1.08, square: 2.8, lip: 5, lean: 0.3 },
  ],
  parts: [
    inlay("10,99 22,136 30,136.5 19,99", glassEdge),
    inlay("182,144 235,104 225,103.5 180,138", glassEdge),
    window("28,102,2 38,134,4 94,137,2 96,102,2", { shine: 0.15 }),
    window("104,102,2 101,137,2 170,135.5,8 216,103,3 212,101.5,1"),
    gap("98.5,141 100,100 100,74 105,54 105,23"),
    gap("227,100 227,23"),
    joint("105,22 227,22"),
    gap("11,95 22,98"),
    // The bonnet closes over the wings
    gap("230,97 300,90.5,20 346,82 362,76", 1),
    flap(40, 82, 11, 11),
    strip("10,52 30,52", 6, plastic),
    strip("107,52 260,52", 6, plastic),
    piece("93,23 93,18.5 258,18.5 258,23", black),
    handle(107, 89, plastic, 12),
    keyhole(122, 87.5),
    lamp("6,62 6,90,1 15,92,1 15,62", "tail", { rim: black }),
    lamp("6,74 6,81 15,81 15,74", "turn"),
    lamp("6,62 6,67 15,67 15,62", "reverse"),
    bumper("0,33,3 0,56,3 24,56,1 27,33,2", greyPlastic, { strip: [44, 46, black] }),
    lamp("337,62,1 338,80,1 344,79 344,62", "turn", { ribs: 3, rim: black }),
    lamp("345.5,62 345.5,79,1 358,76.5,2 363.5,62,1", "head", { ribs: 5, rim: black }),
    bumper("326,30,2 330,57,1 364,57,4 369,50,3 367,30,4", greyPlastic, { strip: [44, 46, black] }),
    mirror(210, 102.5, plastic, { width: 12, height: 10 }),
    underside(60, 290, 18.5, 2),
  ],
};
