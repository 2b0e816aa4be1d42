/*
 * Describes wheel rims as lists of layers and collects them in one table, keyed by part id;
 * nothing is drawn here. An entry either calls a family function, which gives the same build in
 * another finish or size, or spells its layers out. A typical list starts with the turned profile
 * of the face, cuts the openings, and then adds the lip, nuts and cap, so the order in a list
 * matters. Radii are fractions of the wheel, with 1 at the outer edge. Helpers such as wires,
 * wingNut and steel return several layers and have to be spread, while lip, barrel, nuts and cap
 * return one.
 */
import { barrel, cap, gaps, laced, lip, nuts, steel, wingNut, wires } from "./common";
import * as F from "./finishes";
import { arc, around, cut, either, limbs, pane, ring, round, slot, spoke, twins } from "./shapes";
import { type Layer, open, painted, raised, studs, sunk, turned } from "./surface";

// ── families that come in several colours ──

const crossMesh = (finish: F.Finish): Layer[] => [
  turned("0,-.04 .93,-.03", finish),
  open(gaps(laced(10, 0.038, 2), 0.27, 0.9, 0.02), { edge: 0.03 }),
  lip(0.9, finish, 0.06),
  nuts(4, 0.17),
  cap(0.1, finish),
];

/**
 * The openings keep clear of their neighbours by fixed margins: they start 0.07 outside the hub
 * and stop 0.05 inside the border. With hub 0.23, width 0.13 and the default border they run from
 * 0.30 to 0.87, with widths 0.13 and 0.195. So hub has to stay well below border - 0.12, or no
 * opening is left, and above 0.05, or the radii in the hub's profile no longer rise. That profile
 * comes last, over radii that the face already covers; for 0.23 its points lie at 0, 0.138, 0.21
 * and 0.23. Nuts and a cap are left to the caller, who appends them after the hub.
 */
const turbine = (n: number, finish: F.Finish, hub: number, width: number, border = 0.92): Layer[] => [
  turned("0,-.03 .3,-.03 .93,-.05", finish),
  open(around(n, pane(hub + 0.07, border - 0.05, width, width * 1.5, 0.04), 0, 1.1), { edge: 0.05, drop: 0.06 }),
  lip(border, finish, 0.06),
  turned(`0,.02 ${hub * 0.6},.01,.05 ${hub - 0.02},-.02 ${hub},-.06`, finish),
];

/**
 * Here the repeated shape is the hole itself, not the metal between holes, so n counts openings.
 * They run from the given radius to a fixed 0.67, which means that from must stay below that; the
 * calls use 0.42 and 0.4. The size pair is spread into the last two arguments of slot, hence the
 * tuple type of exactly two numbers. Eight drops get four nuts and any other count gets five, so a
 * new count needs a look at that choice. The edge finish colours only the rims of the holes, and
 * the present callers pass the face's own finish for it.
 */
const drops = (n: number, finish: F.Finish, from: number, size: readonly [number, number], edge: F.Finish): Layer[] => [
  turned("0,-.03 .3,-.02 .86,-.05", finish),
  open(around(n, slot(from, 0.67, ...size)), { edge: 0.05, finish: edge }),
  lip(0.86, finish),
  nuts(n === 8 ? 4 : 5, 0.19, 0.5),
  cap(0.1, finish),
];

/** Three huge blades that leave only crescents open. */
const threeBlades = (finish: F.Finish): Layer[] => [
  turned("0,0 .3,0 .9,-.06", finish),
  open(around(3, pane(0.34, 0.82, 0.18, 0.5, 0.08), 0.5, 0.28), { edge: 0.08, drop: 0.09 }),
  sunk(around(3, pane(0.3, 0.78, 0.02, 0.035, 0.01), 0, 0.28), 0.03),
  lip(0.88, finish),
  nuts(4, 0.2),
  cap(0.1, finish),
];

/**
 * The profile makes a sunken centre: it lies flat at -0.05 out to radius 0.3, climbs to -0.02 at
 * 0.36 and then falls gently to -0.04 near the lip. The nuts at 0.2 therefore sit down in the
 * centre, and the windows begin at 0.44, outside the shoulder; moving either radius across 0.3 to
 * 0.36 would put it on the slope. The cap of 0.09 starts at height 0.04, reaches 0.032 at radius
 * 0.063 and ends at -0.03, which is still above the sunken floor. There are four nuts although
 * there are five windows, so the two don't line up all the way round.
 */
const fivePanes = (finish: F.Finish, edge: F.Finish): Layer[] => [
  turned("0,-.05 .3,-.05,.03 .36,-.02,.03 .87,-.04", finish),
  open(around(5, pane(0.44, 0.76, 0.4, 0.45, 0.06)), { edge: 0.045, finish: edge }),
  lip(0.88, finish),
  nuts(4, 0.2),
  cap(0.09, finish),
];

/**
 * The border moves the lip and the openings together, since these stop 0.02 inside it: 0.9 opens
 * the ring from 0.29 to 0.88, and 0.94 opens it to 0.92. The face reaches 0.95, so the lip, listed
 * later, takes over its outermost part. A border of 0.94 is also the upper limit, because the
 * lip's second point then falls on 0.97, the radius of its third, and a larger value would make
 * the profile run backwards. The heart's colour fills the middle out to 0.25, short of the
 * openings, and comes before nuts and cap so that it doesn't paint over the steel of the nuts.
 */
const thinPairs = (finish: F.Finish, heart: F.Finish, border: number): Layer[] => {
  // These are the spokes that remain, eight pairs and so sixteen in all, not the holes. The call
  // to gaps turns them inside out: it opens whatever lies between its two radii and outside this
  // shape. That is why no radii are given here; the ring in gaps decides where a pair begins and
  // ends to the eye, and a change of border needs no change in this line. Making the spokes
  // thicker narrows the openings, the reverse of what a larger number does in drops or fivePanes,
  // where the repeated shape is cut out directly.
  const pairs = around(8, twins([0.035, 0.085], 0.026));
  return [
    turned("0,-.02 .27,-.02 .95,-.06", finish),
    open(gaps(pairs, 0.29, border - 0.02, 0.03), { edge: 0.028 }),
    lip(border, finish, 0.07),
    painted(ring(0, 0.25), heart),
    nuts(4, 0.17),
    cap(0.09, heart),
  ];
};

/** Every catalogue rim under its part id. */
export const CATALOGUE: Readonly<Record<string, readonly Layer[]>> = {
  malhacr: crossMesh(F.SILVER),
  malhaam: crossMesh(F.YELLOW),

  raiada40: [...wires(20, 0.8, 0.2, 0.86, F.LIGHT_SILVER, 0.017), lip(0.86, F.SILVER), ...wingNut(F.CHROME)],
  raiadacr: [...wires(15, 2.2, 0.2, 0.88, F.GRAPHITE, 0.019), lip(0.88, F.GRAPHITE, 0.1), ...wingNut(F.GRAPHITE)],
  raiada30: [
    ...wires(16, 0.9, 0.17, 0.68, F.LIGHT_SILVER, 0.017),
    barrel(0.68, F.POLISHED, 0.14),
    cap(0.18, F.POLISHED, 0.08),
  ],
  raiadap: [
    ...wires(18, 0, 0.24, 0.82, F.CHROME, 0.02),
    barrel(0.82, F.CHROME, 0.1),
    turned("0,.12 .07,.12,.03 .13,.07 .26,-.05,.04", F.CHROME),
  ],

  pratoanel: [
    turned("0,.03 .2,.03,.06 .3,-.02,.04 .7,-.01,.12 .84,-.1", F.SILVER),
    turned(".84,-.06 .87,0,.02 .93,.03,.04 1,-.04", F.CHROME),
  ],
  prato70: [
    turned("0,.13 .25,.125,.25 .55,.07,.25 .74,-.03,.06 .79,-.1", F.CHROME),
    turned(".79,-.1 .82,-.07,.02 .88,-.01,.04 .97,0,.03 1,-.04", F.CHROME),
  ],
  discoliso: [
    turned("0,.03 .2,.03,.1 .86,-.02,.1 .93,-.02", F.MACHINED),
    ...[0.34, 0.5, 0.66].map((r) => sunk(ring(r, r + 0.03), 0.02, { edge: 0.012 })),
    lip(0.93, F.MACHINED, 0.04),
    studs(6, 0.85, 0.026, F.STEEL, F.SHADE),
  ],
  disco16: [
    turned("0,0 .3,0,.05 .4,-.04,.05 .86,-.04", F.SILVER),
    open(around(14, slot(0.56, 0.76, 0.03, 0.042)), { edge: 0.03 }),
    lip(0.86, F.SILVER),
    nuts(4, 0.2),
    cap(0.11, F.SILVER),
  ],

  turbina12: turbine(11, F.BLACK, 0.23, 0.13),
  turbina12c: turbine(11, F.LIGHT_SILVER, 0.21, 0.13),
  turbina16: [...turbine(15, F.SILVER, 0.24, 0.085, 0.9), nuts(4, 0.17), cap(0.11, F.SILVER)],
  turbinab: [
    turned("0,.02 .3,.02,.05 .6,0,.05 .94,-.05", F.WHITE),
    open(around(16, pane(0.68, 0.86, 0.055, 0.075, 0.02), 0, 2.4), { edge: 0.03 }),
    lip(0.94, F.WHITE, 0.05),
    turned("0,.06 .12,.05,.06 .19,.02 .21,-.02", F.WHITE),
  ],
  helice5: [
    turned("0,0 .95,-.05", F.SILVER),
    open(around(5, pane(0.34, 0.92, 0.1, 0.34, 0.06), 0.5, 0.5), { edge: 0.14, drop: 0.13 }),
    lip(0.94, F.SILVER, 0.06),
    nuts(5, 0.19, 0.5),
    cap(0.1, F.SILVER),
  ],

  gota5: drops(5, F.SILVER, 0.42, [0.045, 0.135], F.SILVER),
  gota5b: drops(5, F.WHITE, 0.42, [0.045, 0.135], F.WHITE),
  gota8: drops(8, F.WHITE, 0.4, [0.03, 0.105], F.WHITE),
  trespas: threeBlades(F.SILVER),
  trespasg: threeBlades(F.GRAPHITE),
  tresb: [
    turned("0,-.02 .86,-.05", F.WHITE),
    open(gaps(around(3, spoke(0.24, 0.17)), 0.3, 0.83, 0.09), { edge: 0.07 }),
    lip(0.86, F.WHITE),
    nuts(3, 0.22, 0.5),
    cap(0.14, F.WHITE),
  ],

  janela4p: [
    turned("0,-.05 .32,-.05,.03 .38,0,.04 .86,-.04", F.BLACK),
    open(around(4, pane(0.48, 0.74, 0.44, 0.5, 0.07)), { edge: 0.05 }),
    lip(0.86, F.BLACK),
    nuts(4, 0.2, 0.5),
    cap(0.1, F.BLACK),
  ],
  janela5: [
    turned("0,-.01 .9,-.01", F.SILVER),
    open(around(5, cut(".46,.1 .8,.2", 0.02)), { edge: 0.025 }),
    sunk(ring(0, 0.3), 0.04, { edge: 0.02 }),
    lip(0.9, F.SILVER, 0.05),
    nuts(4, 0.2),
    cap(0.11, F.SILVER, 0),
  ],
  janela5b: fivePanes(F.WHITE, F.WHITE),
  tri8b: [
    turned("0,-.02 .3,-.02 .86,-.05", F.WHITE),
    open(around(8, cut(".38,0 .78,.2 .78,0", 0.025)), { edge: 0.035 }),
    lip(0.86, F.WHITE),
    nuts(4, 0.19),
    cap(0.1, F.WHITE),
  ],

  estrelaf: [
    turned("0,0 .86,-.09", F.SILVER),
    open(gaps(around(5, spoke(0.17, 0.045)), 0.22, 0.84, 0.06), { edge: 0.05 }),
    lip(0.86, F.SILVER),
    nuts(5, 0.15, 0.5),
    cap(0.08, F.SILVER),
  ],
  estrela5l: [
    turned("0,.01 .8,-.07", F.SILVER),
    open(gaps(around(5, spoke(0.32, 0.2)), 0.36, 0.78, 0.04), { edge: 0.05 }),
    raised(around(5, spoke(0.03, 0.01)), 0.02, { edge: 0.02 }),
    barrel(0.8, F.POLISHED, 0.1),
    nuts(5, 0.21, 0.5),
    cap(0.1, F.SILVER),
  ],
  estrelafunda: [
    turned("0,-.1 .56,-.15", F.LIGHT_SILVER),
    open(gaps(around(5, spoke(0.13, 0.08)), 0.17, 0.53, 0.04), { edge: 0.04 }),
    turned(".54,-.28 .58,-.24,.02 .74,-.2 .76,-.22", F.CHROME),
    turned(".76,-.18 .78,-.15,.02 .9,-.04,.04 .97,0,.02 1,-.035", F.CHROME),
    nuts(5, 0.125, 0.5),
    cap(0.065, F.CHROME),
  ],
  classica5: [
    turned("0,-.03 .82,-.1", F.POLISHED),
    open(gaps(around(5, spoke(0.21, 0.1)), 0.24, 0.8, 0.05), { edge: 0.05, finish: F.GRAPHITE }),
    barrel(0.82, F.CHROME, 0.12),
    nuts(5, 0.16, 0.5),
    cap(0.085, F.CHROME, 0.06),
  ],
  cavada5: [
    turned("0,0 .84,-.06", F.SILVER),
    open(gaps(around(5, spoke(0.25, 0.17)), 0.3, 0.81, 0.05), { edge: 0.04 }),
    sunk(around(5, slot(0.38, 0.72, 0.01, 0.03)), 0.09, { edge: 0.03, finish: F.GRAPHITE }),
    barrel(0.84, F.POLISHED, 0.1),
    nuts(5, 0.2, 0.5),
    cap(0.12, F.SILVER),
  ],
  redondo5: [
    turned("0,-.02 .88,-.06", F.LIGHT_SILVER),
    open(gaps(around(5, spoke(0.13, 0.115)), 0.2, 0.85, 0.1), { edge: 0.12, drop: 0.12 }),
    lip(0.88, F.LIGHT_SILVER),
    cap(0.105, F.LIGHT_SILVER, 0.05),
  ],
  largo5b: [
    turned("0,-.02 .88,-.04", F.WHITE),
    open(gaps(around(5, spoke(0.3, 0.25)), 0.4, 0.84, 0.07), { edge: 0.045 }),
    lip(0.88, F.WHITE),
    nuts(5, 0.24, 0.5),
    turned("0,-.12 .12,-.12 .15,-.02", F.GRAPHITE),
  ],
  curva5a: [
    turned("0,0 .92,-.05", F.GRAPHITE),
    open(gaps(around(5, spoke(0.15, 0.1), 0, 0.9), 0.27, 0.88, 0.06), { edge: 0.06 }),
    lip(0.91, F.GRAPHITE, 0.06),
    painted(ring(0, 0.27), F.YELLOW),
    nuts(5, 0.18),
    cap(0.1, F.YELLOW),
  ],

  seis: [
    turned("0,-.01 .9,-.04", F.LIGHT_SILVER),
    open(gaps(around(6, spoke(0.1, 0.085)), 0.3, 0.86, 0.06), { edge: 0.035 }),
    lip(0.9, F.LIGHT_SILVER, 0.06),
    nuts(4, 0.2),
    cap(0.085, F.LIGHT_SILVER),
  ],
  seisb: [
    turned("0,-.02 .88,-.03", F.WHITE),
    open(gaps(around(6, spoke(0.13, 0.2)), 0.34, 0.85, 0.05), { edge: 0.045 }),
    lip(0.88, F.WHITE),
    nuts(6, 0.22),
    cap(0.085, F.GRAPHITE, 0),
  ],
  seisaz: [
    turned("0,0 .88,-.05", F.LIGHT_SILVER),
    open(gaps(around(6, spoke(0.12, 0.1)), 0.33, 0.84, 0.05), { edge: 0.04 }),
    lip(0.88, F.LIGHT_SILVER),
    painted(ring(0, 0.31), F.BLUE),
    nuts(6, 0.21),
    cap(0.11, F.BLUE),
  ],
  cruz4: [
    turned("0,0 .84,-.04", F.BLACK),
    open(gaps(around(4, spoke(0.2, 0.17)), 0.26, 0.8, 0.05), { edge: 0.04 }),
    barrel(0.8, F.WHITE, 0.08),
    nuts(4, 0.2),
    cap(0.12, F.BLACK),
  ],

  duplo5c: [
    turned("0,0 .96,-.04", F.LIGHT_SILVER),
    open(gaps(around(5, twins([0.055, 0.12], 0.045)), 0.29, 0.93, 0.03), { edge: 0.03 }),
    lip(0.94, F.LIGHT_SILVER, 0.05),
    nuts(5, 0.18),
    cap(0.1, F.LIGHT_SILVER),
  ],
  duplo5t: [
    turned("0,0 .93,-.05", F.MACHINED),
    open(gaps(around(5, twins([0.06, 0.17], 0.062)), 0.27, 0.89, 0.03), { edge: 0.035, finish: F.GRAPHITE }),
    lip(0.92, F.GRAPHITE, 0.06),
    nuts(5, 0.18),
    cap(0.085, F.GRAPHITE),
  ],
  gemeos5: [
    turned("0,0 .92,-.04", F.GREY),
    open(gaps(around(5, twins([0.1, 0.1], 0.042)), 0.33, 0.88, 0.04), { edge: 0.035 }),
    lip(0.92, F.GREY, 0.06),
    nuts(5, 0.2),
    cap(0.11, F.GREY),
  ],
  ypsilon5: [
    turned("0,0 .88,-.05", F.SILVER),
    open(
      gaps(
        either(0.04, around(5, slot(0, 0.5, 0.12, 0.065)), around(5, limbs([0.5, 0], [0.92, 0.26], 0.06, 0.045))),
        0.25,
        0.85,
        0.04,
      ),
      { edge: 0.04 },
    ),
    lip(0.88, F.SILVER),
    nuts(5, 0.16),
    cap(0.085, F.SILVER),
  ],
  garfo10: [
    turned("0,0 .95,-.05", F.MACHINED),
    open(
      gaps(
        either(0.02, around(10, slot(0, 0.5, 0.06, 0.04)), around(10, limbs([0.48, 0], [0.98, 0.13], 0.036, 0.028))),
        0.27,
        0.92,
        0.02,
      ),
      { edge: 0.022, finish: F.BLACK },
    ),
    lip(0.94, F.BLACK, 0.05),
    painted(ring(0, 0.25), F.BLACK),
    nuts(5, 0.19),
    cap(0.12, F.BLACK),
  ],
  petalas5: [
    turned("0,0 .9,-.05", F.BLACK),
    open(gaps(around(5, slot(0.2, 0.72, 0.1, 0.26)), 0.25, 0.86, 0.05), { edge: 0.045, finish: F.MACHINED }),
    sunk(around(5, slot(0.46, 0.68, 0.03, 0.12)), 0.05, { edge: 0.03 }),
    lip(0.9, F.BLACK, 0.06),
    nuts(5, 0.17, 0.5),
    cap(0.085, F.MACHINED),
  ],
  paresb: thinPairs(F.WHITE, F.WHITE, 0.9),
  paresaz: thinPairs(F.LIGHT_SILVER, F.BLUE, 0.94),
  finosb: [
    turned("0,-.02 .95,-.05", F.WHITE),
    open(gaps(around(18, spoke(0.026, 0.03)), 0.3, 0.92, 0.02), { edge: 0.022 }),
    lip(0.94, F.WHITE, 0.06),
    nuts(4, 0.18),
    cap(0.1, F.WHITE),
  ],

  furos6v: [
    turned("0,-.02 .35,-.02 .9,-.04", F.BLACK),
    open(around(6, round(0.6, 0.15)), { edge: 0.045 }),
    lip(0.9, F.BLACK, 0.06),
    painted(ring(0, 0.36), F.RED),
    sunk(ring(0.36, 0.385), 0.03, { edge: 0.01 }),
    nuts(6, 0.23),
    cap(0.085, F.BLACK),
  ],
  aba5b: [
    turned("0,-.17 .4,-.17,.03 .48,-.2", F.WHITE),
    open(around(5, round(0.33, 0.07)), { edge: 0.03 }),
    turned(".46,-.2 .49,-.13,.02 .7,-.1,.02 .73,-.04,.03 .9,-.02 .97,0,.02 1,-.035", F.WHITE),
    nuts(5, 0.18, 0.5),
    cap(0.085, F.GRAPHITE, 0),
  ],

  aco_cinza: [
    ...steel(F.GREY),
    open(around(8, slot(0.55, 0.59, 0.045)), { edge: 0.03 }),
    turned(".68,-.08 .71,-.02,.02 .8,.03,.06 .92,.02,.04 1,-.05", F.CHROME),
    cap(0.12, F.CHROME, 0.03),
  ],
  aco_p1: [...steel(F.MATT_BLACK)],
  aco_p2: [...steel(F.MATT_BLACK), open(around(4, arc(0.62, 0.34, 0.075), 0.5), { edge: 0.035 })],
  aco_p3: [
    ...steel(F.MATT_BLACK),
    open(around(10, round(0.63, 0.05)), { edge: 0.03 }),
    painted(ring(0.87, 0.93), F.LIGHT_SILVER),
  ],
  aco_p4: [
    turned(".1,-.26 .12,-.22 .34,-.22,.03 .46,-.26,.03", F.MATT_BLACK),
    open(around(8, round(0.385, 0.04)), { edge: 0.025 }),
    turned(".46,-.26 .48,-.2,.02 .62,-.17 .64,-.1,.02 .82,-.07,.02 .84,-.02,.02 .97,0,.02 1,-.035", F.MATT_BLACK),
    nuts(5, 0.2),
  ],
  aco_p5: [...steel(F.MATT_BLACK), open(around(14, round(0.66, 0.046)), { edge: 0.03 }), cap(0.13, F.MATT_BLACK, 0.02)],
  aco_p6: [...steel(F.MATT_GRAPHITE), open(around(6, arc(0.63, 0.16, 0.055)), { edge: 0.035 })],
  acocromo: [
    turned("0,0 .14,0 .26,-.05,.03 .4,.03,.08 .56,0,.06 .74,-.1,.04 .82,-.12", F.CHROME),
    open(around(5, arc(0.6, 0.3, 0.065)), { edge: 0.035 }),
    barrel(0.82, F.CHROME, 0.1),
    nuts(5, 0.24, 0.5),
  ],
  acobranco: [
    turned("0,-.1 .1,-.1 .12,-.02 .14,-.05", F.GREY),
    turned(".14,-.05 .3,-.05,.03 .42,.03,.08 .56,0,.06 .76,-.15,.04 .82,-.15,.02", F.WHITE),
    lip(0.82, F.WHITE, 0.15),
  ],

  calota5j: [
    turned("0,.05 .3,.03 .7,0,.1 .88,-.06", F.WHITE),
    open(around(5, pane(0.5, 0.76, 0.2, 0.3, 0.06)), { edge: 0.03 }),
    sunk(around(5, slot(0.36, 0.8, 0.008, 0.012), 0.5), 0.03, { edge: 0.012 }),
    lip(0.88, F.WHITE, 0.06),
    turned("0,.08 .2,.07,.05 .27,.05 .29,0", F.WHITE),
  ],
  calota2f: [
    turned("0,.08 .2,.07,.1 .3,.01,.03 .82,-.05", F.SILVER),
    open(around(16, round(0.49, 0.032)), { edge: 0.02 }),
    open(around(16, round(0.68, 0.042), 0.5), { edge: 0.025 }),
    lip(0.82, F.SILVER, 0.07),
  ],
  calota6: [
    turned("0,.12 .3,.1,.2 .49,.02 .51,-.02", F.SILVER),
    turned(".51,-.02 .56,0,.03 .88,-.03,.1 .97,-.05", F.SILVER),
    open(around(6, arc(0.75, 0.2, 0.04)), { edge: 0.03 }),
    lip(0.92, F.SILVER, 0.06),
  ],
  calotapas: [
    turned("0,.04 .88,-.05", F.SILVER),
    open(around(5, pane(0.42, 0.8, 0.06, 0.2, 0.04), 0.5, 0.7), { edge: 0.04 }),
    sunk(around(5, spoke(0.012, 0.012), 0.12, 0.7), 0.03, { edge: 0.012 }),
    lip(0.88, F.SILVER, 0.06),
    turned("0,.08 .2,.07,.05 .27,.05 .29,0", F.SILVER),
  ],

  dragbead: [
    turned("0,-.2 .34,-.2,.03 .4,-.24", F.POLISHED),
    open(around(5, round(0.265, 0.05), 0.5), { edge: 0.02 }),
    turned(".38,-.24 .4,-.2,.02 .54,-.19 .56,-.13,.02 .67,-.12 .69,-.06,.02 .8,-.05", F.POLISHED),
    turned(".8,-.02 .82,.02,.01 .97,.02,.01 1,-.02", F.GRAPHITE),
    studs(20, 0.9, 0.032, F.STEEL, F.SHADE),
    nuts(5, 0.15),
    cap(0.075, F.BLACK),
  ],
  dragraio: [
    ...wires(13, 0.6, 0.13, 0.88, F.LIGHT_SILVER, 0.015),
    lip(0.88, F.POLISHED, 0.06),
    cap(0.15, F.POLISHED, 0.08),
  ],
};
