import { type Spectrum, Waves } from "../sound/waves";
import type { Breath } from "./breath";

const near = (hz: number, centre: number, octaves: number): number =>
  Math.exp(-((Math.log2(hz / centre) / octaves) ** 2));

/** Lips and bell: the harder it is blown, the further up the harmonics stay strong. */
const brass =
  (corner: number, voice: number): Spectrum =>
  (_, hz, effort) =>
    (1 + (hz / (corner * (0.55 + 1.35 * effort))) ** 2) ** (-2.3 + 1.1 * effort) * (1 + 0.5 * near(hz, voice, 0.45));

/** A stopped reed opens for a part of each turn. */
const reed =
  (open: number, dark: number): Spectrum =>
  (k, hz, effort) =>
    (Math.sin(Math.PI * k * open) / k) *
    (1 + (hz / (dark + 4500 * effort)) ** 2) ** -0.8 *
    (1 + 0.7 * near(hz, 850, 0.6) + 0.8 * near(hz, 2800, 0.6));

const trumpet = new Waves(brass(1900, 1350));
const trombone = new Waves(brass(1150, 620));
const bore = new Waves(
  (k, _, effort) =>
    [0, 1, 0.16 + 0.3 * effort, 0.05 + 0.2 * effort, 0.02 + 0.09 * effort, 0.06 * effort ** 2, 0.03 * effort ** 2][k] ??
    0,
);
const lips = new Waves((k, _, effort) => [0, 1, 0.015 + 0.03 * effort, 0.008][k] ?? 0);
const reeds = new Waves(reed(0.3, 2000));
const saw = new Waves((k, hz, effort) => (1 + (hz / (700 + 4600 * effort)) ** 2) ** -1 / k);

export const metal: Breath = {
  waves: trumpet,
  attack: 0.022,
  release: 0.09,
  glide: 0.018,
  scoop: 0.35,
  scoopTime: 0.022,
  fall: 0.5,
  vibrato: { hz: 5.2, depth: 0.12, swell: 0.06, after: 0.28 },
  bite: 0.85,
  grow: 0.35,
  effort: [0.12, 0.95],
  air: { times: 3, level: 0.012, puff: 0.09, q: 0.8 },
  // A second trumpet, and a trombone an octave below
  twins: [
    { pitch: -0.05, late: 0.011, level: 0.62, aside: 0.35 },
    { pitch: -11.97, late: 0.017, level: 0.42, aside: -0.4, waves: trombone },
  ],
};

export const metal2: Breath = {
  ...metal,
  waves: trombone,
  attack: 0.03,
  bite: 0.6,
  effort: [0.1, 0.8],
  vibrato: { hz: 4.8, depth: 0.1, swell: 0.05, after: 0.34 },
  twins: [{ pitch: 0.04, late: 0.014, level: 0.5, aside: 0.3 }],
};

export const flauta: Breath = {
  waves: bore,
  attack: 0.045,
  release: 0.09,
  glide: 0.014,
  scoop: 0.15,
  scoopTime: 0.03,
  vibrato: { hz: 5, depth: 0.09, swell: 0.16, after: 0.2 },
  bite: 0.22,
  grow: 0.2,
  effort: [0.1, 0.9],
  air: { times: 2, level: 0.05, puff: 0.22, q: 2.2 },
};

/** A fife of bamboo, as the bands of the interior play it. */
export const pife: Breath = {
  ...flauta,
  fall: 0.8,
  attack: 0.028,
  bite: 0.4,
  vibrato: { hz: 5.6, depth: 0.13, swell: 0.12, after: 0.26 },
  air: { times: 2, level: 0.11, puff: 0.4, q: 1.8 },
};

export const assobio: Breath = {
  waves: lips,
  attack: 0.05,
  release: 0.1,
  glide: 0.05,
  scoop: 0.9,
  scoopTime: 0.035,
  fall: 0.7,
  vibrato: { hz: 5.4, depth: 0.17, swell: 0.14, after: 0.3 },
  bite: 0.12,
  grow: 0.45,
  effort: [0.1, 0.9],
  air: { times: 1, level: 0.09, puff: 0.2, q: 9 },
  inhales: 0.16,
};

/** Two reeds a hair apart and a quiet one above them, on one bellows. */
export const sanfona: Breath = {
  waves: reeds,
  attack: 0.026,
  release: 0.05,
  glide: 0.004,
  vibrato: { hz: 5.9, depth: 0.01, swell: 0.1, after: 0.25 },
  bite: 0.4,
  grow: 0.3,
  effort: [0.15, 0.9],
  air: { times: 4, level: 0.006, puff: 0.03, q: 0.7 },
  twins: [
    { pitch: 0.12, late: 0.002, level: 0.75, aside: 0.35 },
    { pitch: 12.05, late: 0.001, level: 0.22, aside: 0 },
  ],
};

/** The synthesiser's lead: two sawtooths that breathe like a singer. */
export const solo: Breath = {
  waves: saw,
  attack: 0.012,
  release: 0.12,
  glide: 0.03,
  vibrato: { hz: 5.6, depth: 0.13, swell: 0.05, after: 0.24 },
  bite: 0.35,
  grow: 0.15,
  effort: [0.12, 0.62],
  twins: [
    { pitch: 0.07, late: 0.001, level: 0.8, aside: 0.5 },
    { pitch: -12, late: 0, level: 0.25, aside: 0 },
  ],
};
