import * as F from "./finishes";
import { around, both, either, outside, ring, type Shape, slot, spoke } from "./shapes";
import { type Layer, open, raised, studs, turned } from "./surface";

// Parts that many wheels share.

/** The rolled outer edge, from the face's border outwards. */
export const lip = (from: number, finish: F.Finish, sink = 0.08): Layer =>
  turned(`${from},${-sink} ${from + 0.03},-.02,.02 .97,0,.02 1,-.035`, finish);

/** A wide rim whose barrel falls away towards the face. */
export const barrel = (from: number, finish: F.Finish, sink: number): Layer =>
  turned(`${from},${-sink} ${from + 0.02},${-sink} .9,-.03,.04 .97,0,.02 1,-.035`, finish);

export const cap = (radius: number, finish: F.Finish, rise = 0.04): Layer =>
  turned(`0,${rise} ${radius * 0.7},${rise * 0.8},${radius * 0.3} ${radius},-.03`, finish);

export const nuts = (n: number, at = 0.19, shift = 0): Layer => studs(n, at, 0.036, F.STEEL, F.SHADE, shift);

/** Everything between two radii that isn't spoke is open. */
export const gaps = (spokes: Shape, from: number, to: number, corner = 0.05): Shape =>
  both(corner, ring(from, to), outside(spokes));

/** Two layers of wires or spokes that cross each other. */
export const laced = (n: number, half: number, lean: number): Shape =>
  either(0.01, around(n, spoke(half, half), 0, lean), around(n, spoke(half, half), 0, -lean));

/** Wires in two crossing layers between a hub and a rim. */
export const wires = (n: number, lean: number, from: number, to: number, wire: F.Finish, half = 0.014): Layer[] => [
  turned(`${from},.02 ${to},-.12`, wire),
  open(gaps(laced(n, half, lean), from, to, 0.004), { edge: 0.012 }),
];

/** The hub of a wire wheel, knocked on with a hammer. */
export const wingNut = (finish: F.Finish): Layer[] => [
  turned("0,.1 .05,.1,.03 .1,.05 .2,-.04,.05 .24,-.06", finish),
  raised(around(3, slot(0.03, 0.17, 0.035, 0.025)), 0.05, { edge: 0.03 }),
];

/** A pressed steel wheel before its holes are punched: hub, shoulder, well and rim. */
export const steel = (finish: F.Finish, bolts = 4): Layer[] => [
  turned(".1,-.1 .12,-.06 .27,-.06,.03 .42,.03,.08 .56,.0,.06 .76,-.15,.04 .82,-.15,.02", finish),
  lip(0.82, finish, 0.15),
  nuts(bolts, 0.2),
];
