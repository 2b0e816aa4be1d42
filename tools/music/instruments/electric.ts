/*
 * Makes the sound of an electric guitar and the effects it goes through. `leadString` turns a
 * phrase into a dry string tone: `controls` gives the pitch curve, and a delay line one period
 * long feeds back into itself. `echo` and `amplifier` then change a tape's channels in place.
 */
import { bell, highPass, lowPass, RATE, saturate } from "../sound/filters";
import type { Tape } from "../sound/tape";
import { type Breath, controls, type Tone } from "./breath";

/** How the left hand bends, slides and shakes. */
const HAND: Omit<Breath, "waves"> = {
  attack: 0.01,
  release: 0.05,
  glide: 0.02,
  scoop: 0.25,
  scoopTime: 0.02,
  vibrato: { hz: 5.8, depth: 0.22, swell: 0, after: 0.2 },
  bite: 0,
  grow: 0,
  effort: [0, 1],
};
/**
 * Seconds in which a held note sinks to a thousandth through `keep`, which is applied once a
 * period. At 440 Hz that is 10 ** (-3 / 3080), about 0.9978 a round; a released note takes 0.12 s
 * instead.
 */
const HOLDS = 7;

/** One string of an electric guitar under a whole phrase: new notes are picked, slurred ones hammered on. */
export function leadString(tones: Tone[], rnd: () => number): Float32Array {
  const c = controls(tones, HAND, rnd);
  const out = new Float32Array(c.pitch.length * c.block);
  // The longest period plus the two older samples read for interpolation must fit in here, which
  // sets the lowest pitch.
  const size = 2048;
  const line = new Float32Array(size);
  let at = 0;
  let before = 0;
  let index = -1;
  let push = 0;
  let pushed = 0;
  let width = 1;
  let soft = 0;
  for (let b = 0; b + 1 < c.pitch.length; b++) {
    const time = (b * c.block) / RATE;
    if (index + 1 < tones.length && time >= tones[index + 1].at) {
      const tone = tones[++index];
      push = (tone.slurred ? 0.25 : 1) * (0.4 + 0.6 * tone.force);
      width = Math.round(RATE / (440 * 2 ** ((tone.pitch - 69) / 12)));
      pushed = 0;
      // A new pick damps what still rings; a slurred note keeps the string's motion and just
      // changes its length.
      if (!tone.slurred) for (let i = 0; i < size; i++) line[i] *= 0.35;
    }
    const tone = tones[Math.max(0, index)];
    const held = time < tone.at + tone.length;
    const hz = 440 * 2 ** ((c.pitch[b] - 69) / 12);
    const hzEnd = 440 * 2 ** ((c.pitch[b + 1] - 69) / 12);
    const keep = 10 ** (-3 / (hz * (held ? HOLDS : 0.12)));
    for (let i = 0; i < c.block; i++) {
      // Half a sample of the way is the filter's
      const delay = RATE / (hz + ((hzEnd - hz) * i) / c.block) - 0.35;
      const whole = Math.floor(delay);
      const f = delay - whole;
      const p = at - whole + 2 * size;
      const [y0, y1, y2, y3] = [line[(p + 1) % size], line[p % size], line[(p - 1) % size], line[(p - 2) % size]];
      // A cubic curve through four samples: f = 0 gives `y1`, f = 1 gives `y2`. Whole-sample
      // delays would put high notes out of tune and make slides step.
      const c1 = (y2 - y0) / 2;
      const c3 = (y3 - y0) / 2 + 1.5 * (y1 - y2);
      const c2 = y0 - y1 + c1 - c3;
      const back = y1 + f * (c1 + f * (c2 + f * c3));
      const dull = 0.65 * back + 0.35 * before;
      before = back;
      let pick = 0;
      if (pushed < width) {
        const half = Math.floor(width * 0.13);
        // The push nearly cancels over a period: at a width of 100, 13 samples of 0.5 make 6.5
        // against 87 of -0.08, about -7. Little constant offset gets into the loop.
        pick = push * ((pushed < half ? 0.5 : -0.08) + 0.45 * (2 * rnd() - 1));
        pushed++;
      }
      soft += 0.55 * (pick - soft);
      const now = soft + keep * dull;
      line[at] = now;
      at = (at + 1) % size;
      out[b * c.block + i] = now;
    }
  }
  return out;
}

/** A tape echo that answers from side to side, duller every time. */
export function echo(tape: Tape, seconds: number, level: number, back = 0.42): void {
  const delay = Math.round(seconds * RATE);
  tape.through(([left, right]) => {
    const filters = [lowPass(2600), highPass(420)];
    const returns = new Float32Array(left.length + delay);
    for (let i = 0; i < left.length; i++)
      returns[i + delay] = filters[1].step(filters[0].step((left[i] + right[i]) / 2 + back * returns[i]));
    // Every second answer comes from the right
    const second = new Float32Array(returns.length);
    // A loop of its own, since the one above must read the dry channels before they change.
    // Leaving the filters aside, the first answer is 1 on the left alone; the next is 0.42 - 0.55
    // * 0.42 = 0.19 left and 0.63 right.
    for (let i = 0; i < left.length; i++) {
      second[i] = i >= delay ? back * returns[i - delay] : 0;
      left[i] += level * (returns[i] - 0.55 * second[i]);
      right[i] += level * 1.5 * second[i];
    }
  });
}

/** Valves and a loudspeaker in a wooden box. */
export function amplifier(tape: Tape, drive: number, treble = 4600): void {
  tape.each(() => (channel) => {
    // What is cut or lifted before `saturate` decides which tones distort; the filters after it
    // shape the overtones that this adds.
    highPass(150).run(channel);
    bell(900, 0.7, 5).run(channel);
    saturate(channel, drive, 0.18);
    highPass(110).run(channel);
    saturate(channel, 1.4);
    bell(420, 0.9, -3).run(channel);
    bell(2600, 1, 4).run(channel);
    lowPass(treble, 0.9).run(channel);
    lowPass(treble * 1.25, 0.7).run(channel);
  });
}
