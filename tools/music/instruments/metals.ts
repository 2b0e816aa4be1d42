import { bandPass, highPass, lowPass, RATE, resonate } from "../sound/filters";
import { burst, layers, thump } from "./skins";

/** Small cymbals in a frame: they clatter against each other a few times after each stroke. */
export function jingles(force: number, ring: number, rnd: () => number): Float32Array {
  const strokes = new Float32Array(Math.ceil(0.4 * RATE));
  const clatter = 3 + Math.round(5 * force);
  for (let i = 0; i < clatter; i++) {
    const at = Math.round((i === 0 ? 0 : rnd() ** 1.6 * 0.034) * RATE);
    const gain = (i === 0 ? 1 : 0.75 * rnd()) * force;
    for (let j = 0; j < 40; j++) strokes[at + j] += gain * (2 * rnd() - 1) * (1 - j / 40);
  }
  const dry = resonate(strokes, [
    [4870, ring * 0.8, 0.6],
    [5630, ring, 0.9],
    [6940, ring * 0.9, 0.7],
    [8210, ring * 0.8, 0.8],
    [9480, ring * 0.6, 0.5],
    [10830, ring * 0.5, 0.5],
    [12700, ring * 0.4, 0.3],
  ]);
  return highPass(3800).run(dry);
}

/** Pandeiro: T and t are the thumb, open and damped, S the slap, J and j the jingles as it turns. */
export function pandeiro(sign: string, force: number, rnd: () => number): Float32Array {
  if (sign === "J" || sign === "j") return layers([jingles(force, 0.02, rnd), sign === "J" ? 0.62 : 0.38]);
  if (sign === "S") {
    const hand = bandPass(1350, 0.7).run(burst(0.013, 1, rnd));
    const skin = resonate(burst(0.001, 1, rnd), [
      [342, 0.016, 0.7],
      [560, 0.012, 0.6],
      [905, 0.008, 0.5],
    ]);
    return layers([hand, 1.5 * force], [skin, 0.9 * force], [jingles(force, 0.026, rnd), 0.7]);
  }
  const open = sign === "T";
  const skin = thump(open ? 128 : 152, open ? 94 : 118, 0.016, open ? 0.085 : 0.03);
  const thumb = lowPass(1500).run(burst(0.006, 1, rnd));
  return layers([skin, (open ? 1.1 : 0.62) * force], [thumb, 0.4 * force], [jingles(0.7 * force, 0.018, rnd), 0.34]);
}

/** Grains in a tin: thrown forward they arrive one after another, not at once. */
export function shaker(force: number, rnd: () => number): Float32Array {
  const rise = 0.012 + 0.014 * (1 - force);
  const grains = burst(0.015 + 0.014 * force, 1, rnd, rise);
  for (let i = 0; i < grains.length; i++) if (rnd() > 0.45) grains[i] *= 0.15;
  const tin = layers([bandPass(6400, 1.1).run(grains.slice()), 1.1], [highPass(7600).run(grains), 0.6]);
  return layers([tin, force]);
}

export function triangle(force: number, ring: number, rnd: () => number): Float32Array {
  const hit = burst(0.0004, 1, rnd);
  // Pairs a few hertz apart beat, as bent steel does
  const modes = [1312, 2730, 4130, 4137, 5420, 5431, 7290, 7306, 9850, 12340].map(
    (hz, i) => [hz * (1 + 0.0004 * rnd()), ring * (i < 2 ? 0.5 : 1 - i * 0.05), i < 2 ? 0.25 : 1 - i * 0.07] as const,
  );
  return layers([resonate(hit, modes), 2.4 * force]);
}

/** Two cones of sheet iron; the small one is the accent. */
export function agogo(force: number, high: boolean, rnd: () => number): Float32Array {
  const f = high ? 988 : 740;
  const hit = new Float32Array(Math.ceil(0.5 * RATE));
  hit.set(burst(0.0009, 1, rnd));
  const iron = resonate(hit, [
    [f, 0.075, 1],
    [f * 1.507, 0.04, 0.22],
    [f * 2.71, 0.05, 0.55],
    [f * 4.18, 0.025, 0.35],
    [f * 5.36, 0.015, 0.3],
  ]);
  return layers([iron, 1.6 * force]);
}

/** A spanner on the jaws of the vice. */
export function spanner(force: number, rnd: () => number): Float32Array {
  const hit = new Float32Array(Math.ceil(0.5 * RATE));
  hit.set(burst(0.0006, 1, rnd));
  const bend = 1 + 0.012 * (2 * rnd() - 1);
  const steel = resonate(hit, [
    [1720 * bend, 0.055, 0.8],
    [2610 * bend, 0.03, 0.3],
    [3910 * bend, 0.045, 0.7],
    [6480 * bend, 0.022, 0.6],
    [9120 * bend, 0.012, 0.3],
  ]);
  const vice = resonate(hit, [
    [214, 0.02, 0.8],
    [466, 0.014, 0.5],
  ]);
  return layers([steel, 1.8 * force], [vice, 0.8 * force]);
}

export function cymbal(force: number, ring: number, rnd: () => number): Float32Array {
  const hit = new Float32Array(Math.ceil(ring * 5 * RATE));
  hit.set(burst(0.002, 1, rnd));
  // A plate has more tones than an ear can tell apart; the high ones go first
  const modes = Array.from({ length: 90 }, () => {
    const hz = 420 * 30 ** rnd();
    return [hz, ring * (1800 / (hz + 900)) ** 0.35 * (0.6 + 0.8 * rnd()), 0.25 + 0.5 * rnd()] as const;
  });
  const wash = highPass(4200).run(burst(ring * 0.55, 1, rnd, 0.004));
  return layers([highPass(700).run(resonate(hit, modes)), 0.5 * force], [wash, 0.2 * force]);
}

/** Some people clap together, never quite at once. */
export function claps(force: number, rnd: () => number): Float32Array {
  const hand = (late: number, gain: number): [Float32Array, number, number] => [
    bandPass(1150 + 900 * rnd(), 1.3).run(burst(0.006 + 0.004 * rnd(), 1, rnd)),
    gain,
    late,
  ];
  const hall = bandPass(1500, 0.8).run(burst(0.045, 1, rnd));
  return layers(
    hand(0, 1.1 * force),
    hand(0.007 + 0.003 * rnd(), 0.9 * force),
    hand(0.016 + 0.004 * rnd(), 1.1 * force),
    hand(0.023 + 0.005 * rnd(), 0.7 * force),
    [hall, 0.5 * force, 0.018],
  );
}
