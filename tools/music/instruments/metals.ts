import { bandPass, highPass, lowPass, RATE, resonate } from "../sound/filters";
import { burst, layers, tap, thump } from "./skins";

/** Small cymbals in a frame: they clatter against each other a few times after each stroke. */
export function jingles(force: number, ring: number, rnd: () => number): Float32Array {
  const strokes = new Float32Array(Math.ceil(0.06 * RATE));
  const clatter = 3 + Math.round(5 * force);
  let power = 0;
  for (let i = 0; i < clatter; i++) {
    const at = Math.round((i === 0 ? 0 : 0.003 + rnd() ** 1.6 * 0.036) * RATE);
    const gain = i === 0 ? 1 : 0.3 + 0.5 * rnd();
    power += gain * gain;
    // Thin discs meet within a sample or two
    strokes[at] += gain;
    strokes[at + 1] -= 0.8 * gain;
  }
  const bend = 1 + 0.02 * (2 * rnd() - 1);
  const dry = resonate(strokes, [
    [4870 * bend, ring * 0.8, 0.5],
    [5630 * bend, ring, 0.8],
    [6940, ring * 0.9, 0.7],
    [8210 * bend, ring * 0.8, 0.8],
    [9480, ring * 0.6, 0.6],
    [10830 * bend, ring * 0.5, 0.6],
    [12700, ring * 0.4, 0.5],
    [14900, ring * 0.3, 0.4],
  ]);
  return layers([highPass(3800).run(dry), force / Math.sqrt(power)]);
}

/** Pandeiro: T and t are the thumb, open and damped, S the slap, J and j the jingles as it turns. */
export function pandeiro(sign: string, force: number, rnd: () => number): Float32Array {
  if (sign === "J" || sign === "j") return layers([jingles(force, 0.02, rnd), sign === "J" ? 0.8 : 0.65]);
  if (sign === "S") {
    const hand = bandPass(1500, 0.6).run(burst(0.012, 1, rnd));
    const skin = resonate(tap(0.0008, rnd), [
      [342, 0.016, 0.8],
      [560, 0.012, 0.7],
      [905, 0.008, 0.6],
    ]);
    return layers([hand, 1.1 * force], [skin, 0.45 * force], [jingles(force, 0.026, rnd), 0.8]);
  }
  const open = sign === "T";
  const skin = thump(open ? 128 : 152, open ? 94 : 118, 0.016, open ? 0.085 : 0.03);
  const thumb = lowPass(1800).run(burst(0.006, 1, rnd));
  return layers([skin, (open ? 0.9 : 0.55) * force], [thumb, 0.5 * force], [jingles(0.7 * force, 0.018, rnd), 0.55]);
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
  // Pairs a few hertz apart beat, as bent steel does
  const modes = [1312, 2730, 4130, 4137, 5420, 5431, 7290, 7306, 9850, 12340, 14800].map(
    (hz, i) => [hz, ring * (i < 2 ? 0.5 : 1 - i * 0.05), i < 2 ? 0.12 : 0.5 - 0.02 * i + 0.15 * rnd()] as const,
  );
  return layers([resonate(tap(0.00006, rnd), modes), 0.5 * force]);
}

/** Two cones of sheet iron; the small one is the accent. */
export function agogo(force: number, high: boolean, rnd: () => number): Float32Array {
  const f = high ? 988 : 740;
  const iron = resonate(tap(0.00025, rnd), [
    [f, 0.075, 1],
    [f * 1.507, 0.04, 0.22],
    [f * 2.71, 0.05, 0.6],
    [f * 4.18, 0.025, 0.45],
    [f * 5.36, 0.015, 0.4],
    [f * 8.2, 0.008, 0.3],
  ]);
  return layers([iron, 0.5 * force]);
}

/** A spanner on the jaws of the vice. */
export function spanner(force: number, rnd: () => number): Float32Array {
  const bend = 1 + 0.012 * (2 * rnd() - 1);
  const steel = resonate(tap(0.00012, rnd), [
    [1720 * bend, 0.05, 0.5],
    [2610 * bend, 0.03, 0.3],
    [3910 * bend, 0.042, 0.7],
    [6480 * bend, 0.022, 0.7],
    [9120 * bend, 0.012, 0.5],
  ]);
  const vice = resonate(tap(0.0007, rnd), [
    [214, 0.02, 0.8],
    [466, 0.014, 0.5],
  ]);
  return layers([steel, 0.5 * force], [vice, 0.35 * force]);
}

export function cymbal(force: number, ring: number, rnd: () => number): Float32Array {
  // A plate has more tones than an ear can tell apart; the high ones go first
  const modes = Array.from({ length: 180 }, () => {
    const hz = 380 * 38 ** (rnd() ** 0.75);
    return [hz, ring * (1500 / (hz + 900)) ** 0.4 * (0.5 + 0.8 * rnd()), 0.3 + 0.7 * rnd()] as const;
  });
  const wash = highPass(3600).run(burst(ring * 0.45, 1, rnd, 0.003));
  const strike = lowPass(9000).run(highPass(2000).run(burst(0.02, 1, rnd)));
  const plate = resonate(tap(0.00008, rnd), modes);
  return layers([highPass(500).run(plate), 0.07 * force], [wash, 0.3 * force], [strike, 0.3 * force]);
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
