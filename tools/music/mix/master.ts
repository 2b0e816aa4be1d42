import { decibel, fall, highPass, RATE } from "../sound/filters";
import type { Tape } from "../sound/tape";
import { truePeaks } from "./loudness";

/** Holds the whole together: above its threshold, loudness grows by less. */
export function glue(tape: Tape, threshold: number, ratio = 2): void {
  tape.through(([left, right]) => {
    const up = fall(0.02);
    const down = fall(0.18);
    const filters = [highPass(120), highPass(120)];
    let power = 0;
    for (let i = 0; i < left.length; i++) {
      const now = (filters[0].step(left[i]) ** 2 + filters[1].step(right[i]) ** 2) / 2;
      const keep = now > power ? up : down;
      power = now + keep * (power - now);
      const over = 10 * Math.log10(power + 1e-9) - threshold;
      if (over <= 0) continue;
      const gain = decibel(-over * (1 - 1 / ratio));
      left[i] *= gain;
      right[i] *= gain;
    }
  });
}

/** Rounds peaks off as a driven tape does: what is short and loud takes less room. */
export function round(tape: Tape): void {
  tape.each(() => (channel) => {
    for (let i = 0; i < channel.length; i++) channel[i] = Math.tanh(channel[i]);
  });
}

/** Turns down ahead of peaks, so smoothly that no edge is heard. */
export function limit(tape: Tape, ceiling: number): void {
  const ahead = Math.round(0.003 * RATE);
  tape.through((channels) => {
    const [left, right] = channels;
    const peaks = channels.map(truePeaks);
    const n = left.length;
    const need = new Float32Array(n);
    for (let i = 0; i < n; i++) need[i] = Math.min(1, ceiling / Math.max(peaks[0][i], peaks[1][i], 1e-9));
    // The lowest gain within reach, then its mean: it has arrived when the peak does
    const lowest = new Float32Array(n);
    const queue = new Int32Array(n);
    let head = 0;
    let tail = 0;
    const span = 2 * ahead;
    for (let i = 0; i < n + ahead; i++) {
      if (i < n) {
        while (tail > head && need[queue[tail - 1]] >= need[i]) tail--;
        queue[tail++] = i;
      }
      const at = i - ahead;
      if (at < 0) continue;
      while (queue[head] < at - ahead) head++;
      lowest[at] = need[queue[head]];
    }
    const back = fall(0.06);
    let held = 1;
    for (let i = 0; i < n; i++) {
      held = Math.min(lowest[i], 1 - back * (1 - held));
      lowest[i] = held;
    }
    let sum = 0;
    for (let i = -ahead; i < n; i++) {
      sum += i + ahead < n ? lowest[i + ahead] : 1;
      if (i - ahead - 1 >= 0) sum -= lowest[i - ahead - 1];
      if (i < 0) continue;
      const count = Math.min(span + 1, i + ahead + 1);
      const gain = sum / count;
      left[i] *= gain;
      right[i] *= gain;
    }
  });
}
