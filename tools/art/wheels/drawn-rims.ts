/*
 * Describes wheel rims as data, with no pixel drawn here. An entry of the table holds a stack of
 * surface layers, which the wheels family passes to `rendered` for the picture and, where a paint
 * is named, to `maskOf` for the mask; the overview sheet reads the same table. Both sample the
 * stack through `surfaceAt`, in the order written here. `star` and `holed` return the opening
 * layers that several rims share, and an entry spreads them first and then adds its own edge and
 * cap. Radii are fractions of the rim's radius, so a design holds for whatever picture size it is
 * rendered at.
 */
import { barrel, cap, gaps, laced, lip, nuts } from "./common";
import * as F from "./finishes";
import { around, pane, ring, round, type Shape, slot, spoke, twins } from "./shapes";
import { type Layer, open, painted, studs, sunk, turned } from "./surface";

/**
 * Hubcaps use this type too. `maskOf` looks for `paint` with `includes`, which compares objects
 * and not their values, so it must be the very constant from the finishes that the layers were
 * built with; a new finish with equal numbers would give an empty mask. Whatever carries that
 * constant is marked, caps included: `beadlock` has its cap in `F.BLACK` and its paint too, while
 * the chrome cap of `petala8` stays out. Openings have no finish when sampled and so are not
 * marked. Without `paint` no mask picture is written.
 */
export interface DrawnRim {
  layers: readonly Layer[];
  /** What the wheel colour covers; absent: the rim has no colour mask. */
  paint?: F.Finish;
}

/** Five spokes that taper towards the rim: the star of the drag strips. */
const star = (n: number, finish: F.Finish, border: number, edge?: F.Finish): Layer[] => [
  turned(`0,-.02 ${border},-.08`, finish),
  open(gaps(around(n, spoke(n === 5 ? 0.21 : 0.15, n === 5 ? 0.1 : 0.085)), 0.27, border - 0.03, 0.05), {
    edge: 0.05,
    finish: edge,
  }),
  nuts(5, 0.185, 0.5),
];

/**
 * `holes` is the finished shape, already repeated by `around`, and `bolts` is independent of it:
 * `gota7` has seven holes and four bolts. `border` is the radius at which the profile ends; it
 * must lie beyond .36, the point before it, and callers give the same number to the `lip` or
 * `barrel` that follows. Holes have to fit between those two radii: in `furos5p` a centre at 0.55
 * and a radius of 0.185 reach from 0.365 to 0.735, inside a border of 0.86. Neighbouring centres
 * there are about 0.65 apart, which leaves some 0.28 of metal between holes.
 */
const holed = (holes: Shape, finish: F.Finish, border: number, bolts: number): Layer[] => [
  turned(`0,-.03 .3,-.03,.04 .36,-.01 ${border},-.04`, finish),
  open(holes, { edge: 0.05 }),
  nuts(bolts, 0.2),
];

/** The drawn rims under their part ids. */
export const DRAWN: Readonly<Record<string, DrawnRim>> = {
  disco: {
    layers: [
      turned("0,0 .3,0,.04 .4,.03,.05 .72,-.02,.06 .78,-.08", F.CHROME),
      open(around(8, round(0.56, 0.1)), { edge: 0.035 }),
      barrel(0.78, F.CHROME, 0.1),
      nuts(5, 0.23),
      cap(0.15, F.CHROME, 0.07),
    ],
  },
  estrela5: { layers: [...star(5, F.POLISHED, 0.84), barrel(0.84, F.CHROME, 0.11), cap(0.09, F.CHROME)] },
  petala8: { layers: [...star(5, F.BLACK, 0.84), barrel(0.84, F.CHROME, 0.11), cap(0.09, F.CHROME)], paint: F.BLACK },
  bronze5: { layers: [...star(5, F.BRONZE, 0.88), lip(0.88, F.BRONZE), cap(0.15, F.BRONZE)], paint: F.BRONZE },
  estrela6: {
    layers: [...star(6, F.GRAPHITE, 0.88), lip(0.88, F.CHROME, 0.1), cap(0.09, F.CHROME)],
    paint: F.GRAPHITE,
  },
  beadlock: {
    layers: [
      ...star(5, F.BLACK, 0.8),
      turned(".8,-.06 .82,.03,.01 .97,.03,.01 1,-.02", F.BLACK),
      studs(18, 0.9, 0.034, F.STEEL, F.SHADE),
      cap(0.1, F.BLACK),
    ],
    paint: F.BLACK,
  },
  colmeia: {
    layers: [
      turned("0,0 .88,-.05", F.POLISHED),
      open(gaps(around(5, spoke(0.3, 0.24)), 0.38, 0.84, 0.04), { edge: 0.04 }),
      sunk(around(5, slot(0.46, 0.68, 0.05, 0.085)), 0.07, { edge: 0.03, finish: F.GREY }),
      barrel(0.88, F.CHROME, 0.09),
      nuts(5, 0.21, 0.5),
      cap(0.11, F.CHROME),
    ],
  },
  duplo7: {
    layers: [
      turned("0,0 .9,-.06", F.POLISHED),
      open(gaps(around(7, twins([0.045, 0.11], 0.034)), 0.28, 0.87, 0.03), { edge: 0.03 }),
      lip(0.9, F.CHROME, 0.1),
      nuts(5, 0.19),
      cap(0.11, F.CHROME),
    ],
  },
  frontal: {
    layers: [
      turned("0,.02 .95,-.08", F.POLISHED),
      open(gaps(around(12, spoke(0.03, 0.024)), 0.2, 0.91, 0.02), { edge: 0.022 }),
      lip(0.93, F.CHROME, 0.06),
      nuts(4, 0.145),
      cap(0.085, F.CHROME),
    ],
  },
  largo4: {
    layers: [
      turned("0,-.02 .84,-.04", F.WHITE),
      open(gaps(around(4, spoke(0.3, 0.26)), 0.36, 0.81, 0.06), { edge: 0.045 }),
      sunk(around(4, slot(0.44, 0.62, 0.07, 0.1)), 0.05, { edge: 0.035 }),
      barrel(0.84, F.POLISHED, 0.1),
      nuts(4, 0.21),
      cap(0.12, F.WHITE),
    ],
    paint: F.WHITE,
  },
  fino16: {
    layers: [
      turned("0,0 .88,-.06", F.GOLD),
      open(gaps(around(14, spoke(0.032, 0.032)), 0.28, 0.85, 0.03), { edge: 0.03 }),
      lip(0.88, F.GOLD, 0.09),
      nuts(5, 0.19),
      cap(0.11, F.GOLD),
    ],
    paint: F.GOLD,
  },
  trama: {
    layers: [
      turned("0,-.02 .78,-.08", F.SILVER),
      open(gaps(laced(12, 0.026, 2.2), 0.36, 0.74, 0.01), { edge: 0.022 }),
      turned(".75,-.08 .77,-.03,.01 .86,-.03,.01 .88,-.08", F.POLISHED),
      studs(24, 0.815, 0.02, F.STEEL, F.SHADE),
      barrel(0.88, F.CHROME, 0.09),
      studs(12, 0.27, 0.018, F.SHADE, null, 0.5),
      turned("0,.05 .1,.05,.02 .16,-.02", F.CHROME),
    ],
    paint: F.SILVER,
  },
  turbina5: {
    layers: [
      turned("0,0 .5,0,.05 .56,-.02 .92,-.05", F.SILVER),
      open(around(5, pane(0.57, 0.84, 0.26, 0.4, 0.05), 0, 0.6), { edge: 0.045 }),
      lip(0.92, F.SILVER, 0.06),
      turned("0,.06 .2,.05,.08 .25,.02 .27,-.02", F.SILVER),
    ],
    paint: F.SILVER,
  },
  drag5p: {
    layers: [
      turned("0,-.02 .86,-.03", F.BLACK),
      open(gaps(around(5, spoke(0.16, 0.11)), 0.32, 0.78, 0.08), { edge: 0.04, finish: F.MACHINED }),
      lip(0.86, F.BLACK, 0.05),
      painted(ring(0.89, 0.925), F.MACHINED),
      nuts(4, 0.2),
      cap(0.1, F.BLACK),
    ],
    paint: F.BLACK,
  },
  furos5p: {
    layers: [
      ...holed(around(5, round(0.55, 0.185)), F.BLACK, 0.86, 5),
      sunk(around(5, round(0.55, 0.25)), 0.03, { edge: 0.05, finish: F.MACHINED }),
      lip(0.86, F.BLACK, 0.05),
      painted(ring(0.89, 0.925), F.MACHINED),
      cap(0.1, F.BLACK),
    ],
    paint: F.BLACK,
  },
  prato: {
    layers: [
      turned("0,-.24 .56,-.26", F.BLACK),
      open(gaps(around(5, spoke(0.11, 0.09)), 0.18, 0.5, 0.04), { edge: 0.035 }),
      turned(".55,-.3 .57,-.25,.01 .66,-.2 .68,-.22", F.CHROME),
      turned(".68,-.2 .7,-.18,.02 .9,-.04,.04 .97,0,.02 1,-.035", F.CHROME),
      nuts(5, 0.13),
      cap(0.07, F.CHROME),
    ],
    paint: F.BLACK,
  },
  pizza: {
    layers: [
      turned("0,.02 .3,.02 .93,-.03", F.MACHINED),
      ...[0.36, 0.74].map((r) => sunk(ring(r, r + 0.025), 0.02, { edge: 0.01 })),
      open(around(6, round(0.56, 0.085)), { edge: 0.035 }),
      lip(0.92, F.CHROME, 0.05),
      nuts(4, 0.2),
      cap(0.1, F.CHROME),
    ],
  },
  orbital4: {
    layers: [...holed(around(4, round(0.55, 0.19)), F.SILVER, 0.9, 4), lip(0.9, F.SILVER, 0.06), cap(0.09, F.SILVER)],
    paint: F.SILVER,
  },
  gota7: {
    layers: [...holed(around(7, round(0.58, 0.13)), F.WHITE, 0.84, 4), barrel(0.84, F.CHROME, 0.1), cap(0.11, F.WHITE)],
    paint: F.WHITE,
  },
  raio6p: {
    layers: [
      turned("0,0 .88,-.05", F.SILVER),
      open(gaps(around(6, spoke(0.17, 0.13)), 0.42, 0.8, 0.06), { edge: 0.04 }),
      sunk(ring(0, 0.31), 0.03, { edge: 0.02 }),
      lip(0.88, F.CHROME, 0.09),
      nuts(4, 0.2),
      cap(0.1, F.SILVER),
    ],
    paint: F.SILVER,
  },
};
