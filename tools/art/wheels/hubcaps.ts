import { cap, gaps, lip, nuts } from "./common";
import type { DrawnRim } from "./drawn-rims";
import * as F from "./finishes";
import { arc, around, pane, ring, slot, spoke, twins } from "./shapes";
import { open, painted, raised, sunk, turned } from "./surface";

/** Factory hubcaps, and the light alloys that some models carry in their place. */
export const HUBCAPS: Readonly<Record<string, DrawnRim>> = {
  calota8: {
    layers: [
      turned("0,.1 .3,.08,.15 .45,.01 .47,-.03", F.SILVER),
      turned(".47,-.03 .52,.01,.03 .9,-.04,.1 1,-.09", F.SILVER),
      open(around(8, arc(0.72, 0.13, 0.045)), { edge: 0.035 }),
    ],
  },
  fernao: {
    layers: [
      turned("0,.03 .3,.02 .44,.02,.04 .5,-.03,.03 .9,-.03,.1 1,-.09", F.GREY),
      open(around(10, pane(0.58, 0.84, 0.12, 0.14, 0.03)), { edge: 0.03 }),
      cap(0.15, F.BLACK, 0.05),
    ],
  },
  altair: {
    layers: [
      turned("0,0 .92,-.05", F.LIGHT_SILVER),
      open(gaps(around(6, spoke(0.17, 0.11)), 0.3, 0.88, 0.07), { edge: 0.055 }),
      lip(0.92, F.LIGHT_SILVER, 0.06),
      nuts(6, 0.2, 0.5),
      cap(0.09, F.LIGHT_SILVER),
    ],
  },
  kensei: {
    layers: [
      turned("0,0 .93,-.06", F.SILVER),
      open(gaps(around(7, spoke(0.13, 0.085)), 0.26, 0.89, 0.05), { edge: 0.05 }),
      lip(0.92, F.SILVER, 0.06),
      nuts(5, 0.19),
      cap(0.1, F.CHROME),
    ],
  },
  varsa: {
    layers: [
      turned("0,0 .93,-.05", F.MACHINED),
      open(gaps(around(10, spoke(0.075, 0.05)), 0.27, 0.89, 0.03), { edge: 0.035, finish: F.GRAPHITE }),
      lip(0.92, F.LIGHT_SILVER, 0.06),
      nuts(5, 0.19),
      cap(0.09, F.GRAPHITE),
    ],
  },
  embaixador: {
    layers: [
      turned("0,.03 .34,.03,.04 .42,-.02,.03 .92,-.03,.06 1,-.09", F.LIGHT_SILVER),
      open(around(12, pane(0.48, 0.84, 0.085, 0.16, 0.02)), { edge: 0.03 }),
      painted(ring(0.17, 0.3), F.GRAPHITE),
      cap(0.17, F.CHROME, 0.06),
    ],
  },
  bravio: {
    layers: [
      turned("0,0 .92,-.05", F.SILVER),
      open(around(5, pane(0.4, 0.82, 0.22, 0.36, 0.09), 0.5), { edge: 0.06 }),
      lip(0.92, F.SILVER, 0.06),
      nuts(5, 0.21),
      cap(0.09, F.SILVER),
    ],
  },
  astra: {
    layers: [
      turned("0,0 .93,-.05", F.LIGHT_SILVER),
      open(gaps(around(5, twins([0.1, 0.2], 0.075)), 0.36, 0.88, 0.05), { edge: 0.045 }),
      lip(0.92, F.LIGHT_SILVER, 0.06),
      nuts(5, 0.2),
      cap(0.09, F.CHROME),
    ],
  },
  chevette: {
    layers: [
      turned("0,-.02 .3,-.02,.03 .38,.02,.04 .94,-.05", F.SILVER),
      open(around(8, pane(0.5, 0.78, 0.17, 0.2, 0.05)), { edge: 0.035 }),
      lip(0.94, F.SILVER, 0.05),
      nuts(4, 0.22),
      cap(0.13, F.BLACK, 0.03),
    ],
  },
  fusca: {
    layers: [
      turned("0,.16 .3,.13,.2 .47,.04,.05 .51,-.04", F.CHROME),
      turned(".51,-.06 .6,-.06,.04 .76,-.1", F.CREAM),
      open(around(8, slot(0.63, 0.67, 0.035)), { edge: 0.03 }),
      turned(".76,-.1 .8,-.04,.03 .94,0,.04 1,-.06", F.CREAM),
    ],
    paint: F.CREAM,
  },
  imperial_cupe: {
    layers: [
      turned("0,0 .3,0,.04 .44,.04,.06 .84,-.04,.06 .86,-.07", F.GREY),
      open(around(8, slot(0.5, 0.72, 0.045, 0.06)), { edge: 0.035 }),
      turned(".86,-.06 .88,.01,.02 .95,.02,.03 1,-.06", F.CHROME),
      nuts(5, 0.25, 0.5),
      cap(0.15, F.CHROME, 0.08),
    ],
  },
  imperial_rural: {
    layers: [
      turned("0,.06 .2,.05,.05 .34,0,.04 .82,.01,.1 1,-.09", F.CHROME),
      sunk(around(16, slot(0.46, 0.78, 0.016, 0.028)), 0.05, { edge: 0.016, finish: F.BLACK }),
      raised(ring(0.24, 0.3), 0.02, { edge: 0.02 }),
      cap(0.11, F.RED, 0.07),
    ],
  },
};
