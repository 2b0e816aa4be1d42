import { fall, highPass, lowPass, RATE } from "../sound/filters";
import { convolve } from "../sound/fourier";
import { noise, random } from "../sound/random";
import type { Tape } from "../sound/tape";

/** A place to play in: seconds to 1/e for bass, middle and treble, and until the first wall answers. */
export interface Room {
  fades: [number, number, number];
  wall: number;
}

/** How the room answers a clap, at one ear. */
function answer({ fades, wall }: Room, seed: string): Float32Array {
  const rnd = random(seed);
  const out = new Float32Array(Math.ceil((wall + 6 * Math.max(...fades)) * RATE));
  const start = Math.round(wall * RATE);
  const bands = [
    { low: 300, high: 900 },
    { low: 900, high: 2600 },
    { low: 2600, high: 7000 },
  ];
  bands.forEach(({ low, high }, band) => {
    const tail = lowPass(high).run(highPass(low).run(noise(out.length - start, rnd)));
    const fade = fall(fades[band]);
    let level = 1;
    for (let i = 0; i < tail.length; i++) {
      // The tail gathers while the first walls still answer
      out[start + i] += level * Math.min(1, i / (0.018 * RATE)) * tail[i];
      level *= fade;
    }
  });
  for (let i = 0; i < 9; i++) {
    const at = start + Math.round(wall * RATE * (0.2 + 0.55 * i + 0.4 * rnd()));
    if (at < out.length) out[at] += (rnd() > 0.5 ? 3.2 : -3.2) * 0.82 ** i;
  }
  let power = 0;
  for (const v of out) power += v * v;
  return out.map((v) => v / Math.sqrt(power));
}

/** What comes back of all that was sent into the room. */
export function reverberate(tape: Tape, room: Room): void {
  const { length, loops } = tape;
  const [left, right] = tape.channels.map((c) => c.slice());
  tape.left.fill(0);
  tape.right.fill(0);
  convolve(left, right, answer(room, "left"), answer(room, "right"), (at, a, b) => {
    if (at >= length) {
      if (!loops) return;
      at %= length;
    }
    tape.left[at] += a;
    tape.right[at] += b;
  });
}
