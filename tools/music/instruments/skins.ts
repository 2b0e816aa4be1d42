import { bandPass, fall, highPass, lowPass, RATE, resonate, saturate } from "../sound/filters";
import { noise } from "../sound/random";

/** A struck skin: its tone drops as it loosens. */
export function thump(from: number, to: number, drop: number, ring: number, force = 1): Float32Array {
  const out = new Float32Array(Math.ceil(ring * 7 * RATE));
  const sink = fall(drop);
  const fade = fall(ring);
  let over = from - to;
  let level = force;
  let turn = 0;
  for (let i = 0; i < out.length; i++) {
    out[i] = level * Math.sin(2 * Math.PI * turn) * Math.min(1, i / 25);
    turn += (to + over) / RATE;
    over *= sink;
    level *= fade;
  }
  return out;
}

/** A burst of noise that dies away, after a rise. */
export function burst(seconds: number, force: number, rnd: () => number, rise = 0.0004): Float32Array {
  const out = noise(Math.ceil((seconds * 7 + rise) * RATE), rnd);
  const fade = fall(seconds);
  let level = force;
  for (let i = 0; i < out.length; i++) {
    const t = i / RATE;
    if (t < rise) out[i] *= force * (t / rise) ** 1.5;
    else {
      out[i] *= level;
      level *= fade;
    }
  }
  return out;
}

/** Adds sounds of any length; each may come late. */
export function layers(...parts: [sound: Float32Array, gain: number, late?: number][]): Float32Array {
  const out = new Float32Array(Math.max(...parts.map(([s, , late = 0]) => s.length + Math.round(late * RATE))));
  for (const [sound, gain, late = 0] of parts) {
    const at = Math.round(late * RATE);
    for (let i = 0; i < sound.length; i++) out[at + i] += gain * sound[i];
  }
  return out;
}

export function kick(force: number, rnd: () => number): Float32Array {
  const body = thump(143 + 30 * force, 49, 0.02, 0.075 + 0.035 * force);
  const shell = thump(230, 96, 0.012, 0.028);
  const beater = lowPass(4200).run(highPass(900).run(burst(0.004, force, rnd)));
  return saturate(layers([body, 0.95 * force], [shell, 0.3 * force], [beater, 0.55 * force]), 1.35);
}

/** A snare drum; light strokes let the wires whisper, hard ones catch the rim. */
export function snare(force: number, rnd: () => number): Float32Array {
  const hit = burst(0.0016, 1, rnd);
  const skin = resonate(hit, [
    [186, 0.05, 0.9],
    [296, 0.034, 0.5],
    [392, 0.026, 0.35],
    [523, 0.018, 0.2],
  ]);
  const wires = burst(0.032 + 0.055 * force, 1, rnd, 0.0015);
  const bright = highPass(1300).run(lowPass(4500 + 5000 * force, 0.6).run(wires));
  const chest = bandPass(2300, 0.9).run(burst(0.03 + 0.03 * force, 1, rnd));
  const rim = resonate(hit, [
    [870, 0.012, 1],
    [1720, 0.009, 0.8],
  ]);
  const edge = Math.max(0, force - 0.75) * 1.6;
  return layers([skin, 0.75 * force], [bright, 0.3 * force ** 1.3], [chest, 0.34 * force], [rim, 0.4 * edge]);
}

/** The stick laid across the rim. */
export function rimClick(force: number, rnd: () => number): Float32Array {
  const hit = burst(0.0009, 1, rnd);
  const wood = resonate(hit, [
    [412, 0.012, 0.5],
    [1040, 0.016, 1],
    [1710, 0.012, 0.8],
    [2630, 0.007, 0.5],
  ]);
  return layers([wood, 1.3 * force]);
}

/** Zabumba: the mallet on the deep skin, or the thin stick on the other. */
export function zabumba(force: number, stick: boolean, rnd: () => number): Float32Array {
  if (stick) {
    const switchy = bandPass(1250, 0.8).run(burst(0.016, 1, rnd));
    const skin = resonate(burst(0.001, 1, rnd), [
      [318, 0.022, 0.8],
      [505, 0.014, 0.5],
    ]);
    return layers([switchy, 1.1 * force], [skin, 0.7 * force]);
  }
  const body = thump(104 + 14 * force, 58, 0.03, 0.085 + 0.05 * force);
  const knock = lowPass(700).run(burst(0.009, 1, rnd));
  return saturate(layers([body, force], [thump(190, 128, 0.02, 0.03), 0.22 * force], [knock, 0.5 * force]), 1.2);
}

export function tamborim(force: number, rnd: () => number): Float32Array {
  const skin = resonate(burst(0.0007, 1, rnd), [
    [655, 0.017, 1],
    [1090, 0.011, 0.7],
    [1480, 0.008, 0.5],
    [2240, 0.005, 0.4],
  ]);
  const stick = highPass(3000).run(burst(0.0028, 1, rnd));
  return layers([skin, 1.5 * force], [stick, 0.5 * force ** 1.5]);
}
