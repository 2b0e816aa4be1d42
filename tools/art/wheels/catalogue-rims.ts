import * as F from "./finishes";
import { around, both, cut, either, outside, pane, ring, round, slot, spoke, twins } from "./shapes";
import { type Layer, open, painted, raised, studs, sunk, turned } from "./surface";

export const CATALOGUE: Record<string, Layer[]> = {
  classica5: [
    turned("0,-.1 .82,-.12", F.POLISHED),
    open(both(0.05, ring(0.2, 0.8), outside(around(5, spoke(0.2, 0.09)))), { edge: 0.05 }),
    studs(5, 0.17, 0.035, F.STEEL, F.SHADE, 0.5),
    turned("0,-.02 .06,-.03,.03 .09,-.1", F.CHROME),
    turned(".82,-.12 .85,-.06 .9,-.02 .97,0 1,-.03", F.CHROME),
  ],
  janela5b: [
    turned("0,-.05 .3,-.05 .36,-.03 .86,-.04", F.WHITE),
    open(around(5, pane(0.44, 0.74, 0.38, 0.44, 0.07)), { edge: 0.05 }),
    studs(4, 0.2, 0.035, F.STEEL, F.SHADE),
    turned(".88,-.08 .9,-.03 .97,0 1,-.03", F.WHITE),
  ],
  redondo5: [
    turned("0,-.04 .88,-.06", F.SILVER),
    open(both(0.09, ring(0.24, 0.84), outside(around(5, spoke(0.14, 0.12)))), { edge: 0.12, drop: 0.12 }),
    turned("0,0 .08,-.01,.04 .11,-.04", F.SILVER),
    turned(".88,-.08 .9,-.03 .97,0 1,-.03", F.CHROME),
  ],
};
