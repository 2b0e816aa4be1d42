import { fall, hertz, RATE } from "../sound/filters";

/**
 * An electric piano: a hammer strikes a steel tine that swings before a magnet. The harder the stroke, the further it
 * leaves the middle of the magnet's field, and the more the tone barks.
 */
export function tine(pitch: number, force: number, length: number, release = 0.07): Float32Array {
  const hz = hertz(pitch);
  const out = new Float32Array(Math.ceil(Math.min(5, length + 6 * release) * RATE));
  const w = (2 * Math.PI * hz) / RATE;
  // High tines die sooner
  const ring = fall(2.6 * (220 / hz) ** 0.55);
  const early = fall(0.12);
  const ting = fall(0.07);
  const damper = fall(release);
  const end = length * RATE;
  const reach = 0.45 + 1.35 * force;
  const aside = 0.36;
  let body = 0.8;
  let first = 0.35 * force;
  let high = 0.42 * force * force;
  let held = 1;
  for (let i = 0; i < out.length; i++) {
    const swing = (body + first) * held * reach;
    const bell = high * held;
    const x = swing * Math.sin(w * i) + bell * 0.3 * Math.sin(6.27 * w * i);
    const speed =
      swing * Math.cos(w * i) + bell * 2.2 * Math.cos(6.27 * w * i) + bell * 0.8 * Math.cos(0.999 * 14 * w * i);
    const field = 1 + (x + aside) ** 2;
    out[i] = (((x + aside) * speed) / (field * field)) * Math.min(1, i / 40);
    body *= ring;
    first *= early;
    high *= ting;
    if (i > end) held *= damper;
  }
  return out;
}

/** A bar of metal over a tube: the tone, its double octave, and a knock. */
export function vibes(pitch: number, force: number, length: number): Float32Array {
  const hz = hertz(pitch);
  const out = new Float32Array(Math.ceil(2.6 * RATE));
  const partials = [
    [1, 0.75, 1],
    [2.003, 0.3, 0.12],
    [3.98, 0.22, 0.34 * force],
    [9.6, 0.05, 0.2 * force * force],
  ];
  const damper = fall(0.12);
  for (const [times, seconds, strength] of partials) {
    const w = (2 * Math.PI * hz * times) / RATE;
    if (w > 2.5) continue;
    const f = fall(seconds * (600 / hz) ** 0.3);
    let a = force * strength;
    for (let i = 0; i < out.length && a > 1e-5; i++) {
      out[i] += a * Math.sin(w * i) * Math.min(1, i / 30);
      a *= i > (length + 0.5) * RATE ? f * damper : f;
    }
  }
  return out;
}
