/*
 * Draws the wheels that models leave the factory with, and the masks for those that wear the
 * body's paint. An id is turned into layers by `layersOf`, whose fallback is the plain steel meant
 * to sit under a hubcap. `stockWheel` paints the tyre over the whole square first and then sets
 * the rendered rim on top, while `stockMask` places only the rim's mask on an empty square. Both
 * take their sizes from `rimSize` and their placing from `inRim`, which is what makes a mask fit
 * its picture pixel for pixel; a change to one path has to reach the other.
 */
import { pixelEm } from "../../../src/art/wheels/metal-light";
import { pixelPneu } from "../../../src/art/wheels/tyre-painter";
import { type Picture, picture } from "../pixels/png";
import { barrel, cap, gaps, lip, nuts, steel } from "./common";
import * as F from "./finishes";
import { arc, around, pane, ring, round, slot, spoke, twins } from "./shapes";
import { maskOf, rendered } from "./render";
import { type Layer, open, painted, sunk, turned } from "./surface";

/** Rim radius as a share of the tyre's. */
export const RIM = 0.66;

/** The bare steel under a hubcap: what shows of it is the edge. */
const underCap: readonly Layer[] = [...steel(F.GREY), open(around(8, slot(0.55, 0.59, 0.04)), { edge: 0.03 })];

/** Factory wheels that carry no hubcap. Each repeats as often in a turn as `simetriaDeSerie` says. */
const BARE: Readonly<Record<string, readonly Layer[]>> = {
  fernao_sedan: [
    ...steel(F.SILVER, 8),
    open(around(8, arc(0.62, 0.16, 0.055)), { edge: 0.035 }),
    cap(0.3, F.BLACK, 0.04),
    painted(ring(0.1, 0.14), F.SILVER),
  ],
  brisa: [
    turned("0,.04 .3,.03 .9,-.04,.1 1,-.08", F.SILVER),
    open(around(5, pane(0.48, 0.8, 0.26, 0.34, 0.07)), { edge: 0.045 }),
    sunk(around(5, slot(0.4, 0.84, 0.012), 0.5), 0.03, { edge: 0.014 }),
    cap(0.16, F.SILVER, 0.07),
  ],
  brisa_picape: [
    ...steel(F.GREY),
    open(around(4, arc(0.62, 0.36, 0.075), 0.5), { edge: 0.035 }),
    cap(0.12, F.BLACK, 0.02),
  ],
  sabia: [...steel(F.LIGHT_SILVER), open(around(4, round(0.6, 0.11), 0.5), { edge: 0.04 }), cap(0.13, F.BLACK, 0.02)],
  vertice: [
    turned("0,0 .9,-.05", F.LIGHT_SILVER),
    open(gaps(around(5, spoke(0.24, 0.19)), 0.34, 0.86, 0.09), { edge: 0.06 }),
    lip(0.9, F.LIGHT_SILVER, 0.06),
    nuts(5, 0.21),
    cap(0.1, F.LIGHT_SILVER),
  ],
  pipo: [
    turned("0,0 .93,-.05", F.MACHINED),
    open(gaps(around(5, twins([0.04, 0.2], 0.05)), 0.24, 0.89, 0.04), { edge: 0.04, finish: F.BLACK }),
    lip(0.92, F.BLACK, 0.06),
    nuts(5, 0.17),
    cap(0.09, F.BLACK),
  ],
  fernao3: [
    turned("0,.02 .3,.02,.04 .36,0 .9,-.05,.1 1,-.08", F.SILVER),
    open(around(5, slot(0.54, 0.68, 0.075, 0.12)), { edge: 0.05 }),
    nuts(5, 0.22, 0.5),
    cap(0.12, F.SILVER, 0.06),
  ],
  carijo: [
    ...steel(F.WHITE),
    open(around(4, slot(0.56, 0.62, 0.085)), { edge: 0.04 }),
    open(around(4, slot(0.6, 0.62, 0.045), 0.5), { edge: 0.03 }),
    cap(0.13, F.GREY, 0.02),
  ],
  cerrado: [
    turned("0,.02 .88,-.04", F.SILVER),
    open(gaps(around(6, spoke(0.2, 0.15)), 0.42, 0.83, 0.07), { edge: 0.05 }),
    sunk(around(6, slot(0.36, 0.8, 0.014, 0.02)), 0.04, { edge: 0.016 }),
    lip(0.88, F.SILVER, 0.08),
    nuts(6, 0.27, 0.5),
    cap(0.17, F.BLACK, 0.06),
  ],
  jaguatirica: [
    turned("0,0 .92,-.05", F.LIGHT_SILVER),
    open(gaps(around(5, twins([0.07, 0.2], 0.07)), 0.32, 0.87, 0.05), { edge: 0.05 }),
    lip(0.92, F.LIGHT_SILVER, 0.07),
    nuts(5, 0.2),
    cap(0.1, F.GRAPHITE),
  ],
  jaguatirica_v6: [
    turned("0,0 .92,-.05", F.MACHINED),
    open(gaps(around(5, spoke(0.22, 0.24)), 0.3, 0.88, 0.05), { edge: 0.045, finish: F.BLACK }),
    sunk(around(5, slot(0.5, 0.84, 0.03, 0.1)), 0.08, { edge: 0.035, finish: F.BLACK }),
    lip(0.92, F.BLACK, 0.07),
    nuts(5, 0.2),
    cap(0.1, F.BLACK),
  ],
  boiadeira: [
    turned("0,.02 .34,.02,.04 .4,-.02,.04 .84,-.06", F.POLISHED),
    open(around(5, slot(0.56, 0.68, 0.08, 0.1)), { edge: 0.045 }),
    barrel(0.84, F.CHROME, 0.1),
    nuts(5, 0.26, 0.5),
    cap(0.17, F.CHROME, 0.08),
  ],
  tropeira: [
    ...steel(F.LIGHT_SILVER, 5),
    open(around(5, arc(0.62, 0.2, 0.065)), { edge: 0.04 }),
    cap(0.14, F.CHROME, 0.06),
  ],
  ...Object.fromEntries(
    ["corisco", "vendaval", "flecha"].map((id) => [
      id,
      [
        turned("0,-.1 .4,-.1,.03 .46,-.14,.03 .74,-.1,.05 .8,-.08", F.POLISHED),
        open(around(8, round(0.58, 0.075)), { edge: 0.035 }),
        barrel(0.8, F.CHROME, 0.08),
        nuts(8, 0.27),
        cap(0.14, F.BLACK),
      ],
    ]),
  ),
};

/** Steel wheels that wear the body's paint. */
const PAINTED: Readonly<Record<string, readonly Layer[]>> = {
  fusca: [...steel(F.CREAM), open(around(8, slot(0.6, 0.64, 0.035)), { edge: 0.03 })],
};

/**
 * A bare wheel wins over a painted one if an id is in both tables. An id in neither gets
 * `underCap` without any error, so a misspelt id shows up as grey steel. Picture and mask both ask
 * here and so describe the same surface.
 */
export const layersOf = (id: string): readonly Layer[] => BARE[id] ?? PAINTED[id] ?? underCap;

/**
 * Hands `put` byte offsets, already times 4, for each rim pixel that is not transparent. The rim's
 * empty corners are left out, so they don't wipe the tyre beneath them.
 */
const inRim = (rim: Picture, size: number, put: (from: number, to: number) => void): void => {
  // `rimSize` gives the rim the parity of `size`, so this divides evenly: a wheel of 75 has a rim
  // of 49 and a gap of 13, one of 64 has 42 and 11.
  const gap = Math.floor((size - rim.w) / 2);
  for (let i = 0; i < rim.w * rim.h; i++) {
    if (rim.data[i * 4 + 3]) put(i * 4, ((Math.floor(i / rim.w) + gap) * size + (i % rim.w) + gap) * 4);
  }
};

/** Diameter of the rim inside a picture of this size: both are even or both odd, so that they share their centre. */
const rimSize = (size: number): number => 2 * Math.round((size * RIM - (size % 2)) / 2) + (size % 2);

/** A model's wheel as it leaves the factory, without its hubcap: it turns, so its light comes evenly from all sides. */
export function stockWheel(id: string, radius: number): Picture {
  const size = Math.round(radius * 2);
  const pic = picture(size, size);
  for (let i = 0; i < size * size; i++) {
    // Distance from the wheel's centre to the pixel's centre. Only this enters the tyre's colour,
    // not the direction, so the tyre looks the same all the way round.
    const r = Math.hypot((i % size) + 0.5 - size / 2, Math.floor(i / size) + 0.5 - size / 2);
    // The tyre's tone half-way between its lit and its dark side.
    const tyre = pixelPneu("rua", pixelEm(r * 0.9986, -r * 0.0523), size / 2, (size / 2) * RIM, 0.1, null);
    // Where the painter returns nothing, the pixel stays transparent.
    if (tyre) pic.data.set([...tyre.map(Math.round), 255], i * 4);
  }
  // Zones 0 and 1 leave no still part: no radius is below 0, and samples beyond 1 are dropped, so
  // the whole rim gets the even light of the turning part.
  const rim = rendered(layersOf(id), rimSize(size), [0, 1]);
  // Has to come after the tyre loop, since it overwrites the pixels in the middle.
  inRim(rim, size, (from, to) => pic.data.set(rim.data.subarray(from, from + 4), to));
  return pic;
}

/** Where a stock wheel takes the body's paint. */
export function stockMask(id: string, radius: number): Picture {
  const size = Math.round(radius * 2);
  const pic = picture(size, size);
  // Cream is the marker for body paint, matched as the same object that `PAINTED` hands to
  // `steel`. A pixel counts when at least half of its samples have it: a rim of 49 takes 6 by 6
  // samples a pixel, so 18 are enough. Layers without cream give an empty mask.
  const mask = maskOf(layersOf(id), rimSize(size), [F.CREAM]);
  inRim(mask, size, (from, to) => pic.data.set(mask.data.subarray(from, from + 4), to));
  return pic;
}
