/*
 * Builds single drum strokes as arrays of samples from three raw sources: a sine that drops in
 * pitch, decaying noise and a short contact pulse. The pulse goes through resonate for ringing
 * skins and wood, the noise through filters for wires and sticks, and layers sums them with gains
 * that follow force. Bursts and taps draw in turn from the caller's rnd, so reordering those calls
 * changes the sound.
 */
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
    // Turns are added up sample by sample because the pitch moves: it starts at from, since to +
    // over equals from, and nears to as over shrinks. A phase computed from i and the current
    // pitch would jump.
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

/** What a stick gives to what it hits within the moment of contact: the softer it is, the longer that takes. */
export function tap(seconds: number, rnd: () => number): Float32Array {
  // From two samples up the raised cosine sums to 1 before the grain, so a longer contact dulls
  // the stroke without making it stronger. A single sample would give 2.
  const n = Math.max(2, Math.round(seconds * RATE));
  const out = new Float32Array(n);
  const grain = 0.8 / Math.sqrt(n);
  for (let i = 0; i < n; i++)
    out[i] = ((1 - Math.cos((2 * Math.PI * (i + 0.5)) / n)) / n) * (1 + grain * (2 * rnd() - 1));
  return out;
}

/** Adds sounds of any length; each may come late. */
export function layers(...parts: [sound: Float32Array, gain: number, late?: number][]): Float32Array {
  // The result reaches to the end of the part that finishes last. It needs at least one part, as
  // Math.max of nothing is -Infinity, which is no length.
  const out = new Float32Array(Math.max(...parts.map(([s, , late = 0]) => s.length + Math.round(late * RATE))));
  for (const [sound, gain, late = 0] of parts) {
    const at = Math.round(late * RATE);
    for (let i = 0; i < sound.length; i++) out[at + i] += gain * sound[i];
  }
  return out;
}

export function kick(force: number, rnd: () => number): Float32Array {
  const body = thump(143 + 30 * force, 49, 0.02, 0.06 + 0.035 * force);
  const shell = thump(230, 96, 0.012, 0.028);
  // The burst already carries force and the mix applies it again, so the click falls with its
  // square: at 0.5 its gain is 0.24, the body's 0.475.
  const beater = lowPass(4200).run(highPass(900).run(burst(0.004, force, rnd)));
  return saturate(layers([body, 0.95 * force], [shell, 0.3 * force], [beater, 0.95 * force]), 1.35);
}

/** A snare drum; light strokes let the wires whisper, hard ones catch the rim. */
export function snare(force: number, rnd: () => number): Float32Array {
  const skin = resonate(tap(0.0012, rnd), [
    [186, 0.045, 1],
    [296, 0.03, 0.5],
    [392, 0.022, 0.4],
    [523, 0.016, 0.3],
  ]);
  const wires = burst(0.026 + 0.05 * force, 1, rnd, 0.0012);
  const bright = highPass(1500).run(lowPass(5000 + 5500 * force, 0.6).run(wires));
  const chest = bandPass(1900, 0.7).run(burst(0.022 + 0.03 * force, 1, rnd));
  const rim = resonate(tap(0.0003, rnd), [
    [870, 0.012, 1],
    [1720, 0.009, 0.8],
    [3100, 0.005, 0.5],
  ]);
  // Silent up to 0.75, then steep: 0.9 gives 0.27 and a full stroke 0.45.
  const edge = Math.max(0, force - 0.75) * 1.8;
  return layers([skin, 0.55 * force], [bright, 0.52 * force ** 1.2], [chest, 0.5 * force], [rim, edge]);
}

/** The stick laid across the rim. */
export function rimClick(force: number, rnd: () => number): Float32Array {
  const wood = resonate(tap(0.0003, rnd), [
    [412, 0.014, 0.45],
    [1040, 0.018, 1],
    [1710, 0.013, 0.8],
    [2630, 0.009, 0.9],
    [4200, 0.005, 0.7],
  ]);
  return layers([wood, 0.6 * force], [highPass(2500).run(burst(0.003, 1, rnd)), 0.25 * force]);
}

/** Zabumba: the mallet on the deep skin, or the thin stick on the other. */
export function zabumba(force: number, stick: boolean, rnd: () => number): Float32Array {
  if (stick) {
    const switchy = bandPass(1700, 0.6).run(burst(0.014, 1, rnd));
    const skin = resonate(tap(0.0005, rnd), [
      [318, 0.024, 0.7],
      [505, 0.015, 0.5],
      [760, 0.01, 0.4],
    ]);
    return layers([switchy, 0.9 * force], [skin, 0.5 * force]);
  }
  const body = thump(104 + 14 * force, 58, 0.03, 0.085 + 0.05 * force);
  const knock = lowPass(900).run(burst(0.009, 1, rnd));
  return saturate(layers([body, force], [thump(190, 128, 0.02, 0.03), 0.25 * force], [knock, 0.8 * force]), 1.2);
}

export function tamborim(force: number, rnd: () => number): Float32Array {
  const skin = resonate(tap(0.0004, rnd), [
    [655, 0.017, 1],
    [1090, 0.011, 0.7],
    [1480, 0.008, 0.6],
    [2240, 0.005, 0.5],
  ]);
  const stick = highPass(3000).run(burst(0.0028, 1, rnd));
  // The stick fades faster than the skin: at force 1 the gains are 0.7 and 0.6, at 0.25 about 0.09
  // and 0.15.
  return layers([skin, 0.6 * force], [stick, 0.7 * force ** 1.5]);
}
