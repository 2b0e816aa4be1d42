/*
 * Turns a rendering into a text report: overall loudness, a line for each section with the level
 * of its parts and how well the leading ones stand out, then the balance of octaves and stereo
 * width. Stems are summed again on a desk, against which single parts are compared. In a looped
 * piece the stems count from the loop's first bar while left and right still hold the intro, hence
 * the different offsets.
 */
import { loudness } from "../mix/loudness";
import type { Rendering } from "../render";
import { BAR } from "../score/notation";
import { RATE } from "../sound/filters";
import { Tape } from "../sound/tape";
import { BANDS, bandOf, spectra } from "./spectrum";

/** Who carries the tune. */
const LEADS = new Set(["metal", "assobio", "solo", "sanfona", "flauta", "pife", "corda", "radio", "sino", "metal2"]);
/**
 * An empty list gives 0, not NaN.
 */
const mean = (list: number[]): number => list.reduce((a, b) => a + b, 0) / Math.max(1, list.length);

/**
 * How far a part's notes stand out from all the others together: of the bands in which a note is strong, the share
 * where it is at least as strong as the rest.
 */
function audible(r: Rendering, desk: Tape, name: string, fromBar: number, bars: number): number {
  const shift = r.begin ? r.score.introBars * BAR : 0;
  const sixteenth = r.begin ? (r.end - r.begin) / (r.score.loopBars * BAR) : (60 / r.score.bpm / 4) * RATE;
  const notes = (r.score.notes[name] ?? []).filter((n) => n.at >= fromBar * BAR && n.at < (fromBar + bars) * BAR);
  // Too few notes to judge; figures drops the NaN from its line.
  if (notes.length < 2) return Number.NaN;
  // Listens at the middle of a note, but at most 1.2 sixteenths in, while it is still fresh:
  // length 1 is heard at 0.5, length 4 at 1.2.
  const moments = notes.map((n) => (n.at - shift + Math.min(1.2, n.length / 2)) * sixteenth);
  const alone = spectra(r.stems.get(name)!.channels, moments, 4096);
  const all = spectra(desk.channels, moments, 4096);
  return mean(
    alone.map((mine, i) => {
      const top = Math.max(...mine);
      let [strong, heard] = [0, 0];
      for (let band = Math.round(bandOf(150)); band < BANDS; band++) {
        if (mine[band] < top - 30) continue;
        // Bands count by their height above a floor 30 dB under the note's peak: the peak weighs
        // 30, a band 10 dB lower 20.
        const weight = mine[band] - top + 30;
        strong += weight;
        // The desk includes this part too, so its power is taken out first. The subtraction needs
        // plain power, as decibels do not add.
        const rest = 10 ** (all[i][band] / 10) - 10 ** (mine[band] / 10);
        if (10 ** (mine[band] / 10) > rest) heard += weight;
      }
      return heard / strong;
    }),
  );
}

/** A piece in numbers, section by section. */
export function figures(r: Rendering): string {
  const { score, begin, end } = r;
  const shift = begin ? score.introBars : 0;
  const bar = begin ? (end - begin) / score.loopBars : (60 / score.bpm) * 4 * RATE;
  // These are views on the same samples, not copies. Both edges are rounded from whole multiples
  // of the bar, so neighbouring sections meet without gap or overlap.
  const cut = (tape: readonly Float32Array[], from: number, bars: number, offset: number): Float32Array[] =>
    tape.map((c) => c.subarray(Math.round(offset + from * bar), Math.round(offset + (from + bars) * bar)));
  // Before the last amplifier, where the parts have the levels of their own tapes
  const desk = new Tape(r.stems.get("room")!.length, false);
  for (const tape of r.stems.values()) desk.mix(tape);
  const lines = [`${score.name}: ${loudness([r.left, r.right]).toFixed(2)} LUFS`];
  for (const s of score.sections) {
    // A looped piece has its intro left out: with four intro bars, the section at bar 4 becomes
    // bar 0 of the stems.
    if (s.bar < shift) continue;
    const sound = cut([r.left, r.right], s.bar - shift, s.bars, begin);
    const parts = [...r.stems].map(
      ([name, tape]) => [name, loudness(cut(tape.channels, s.bar - shift, s.bars, 0))] as const,
    );
    const loud = parts.filter(([, l]) => l > -60).map(([name, l]) => `${name}${l.toFixed(0)}`);
    const heard = parts
      .filter(([name, l]) => LEADS.has(name) && l > -60)
      .map(([name]) => [name, audible(r, desk, name, s.bar, s.bars)] as const)
      .filter(([, share]) => !Number.isNaN(share))
      .map(([name, share]) => `${name} ${Math.round(100 * share)}%`);
    lines.push(`${s.name.padEnd(3)}${loudness(sound).toFixed(1)} LUFS | ${loud.join(" ")} | ${heard.join(", ")}`);
  }
  const moments = Array.from({ length: 400 }, (_, i) => begin + ((i + 0.5) / 400) * (end - begin));
  const all = spectra([r.left, r.right], moments, 8192);
  const octave = (hz: number): number => {
    // Half an octave to each side. The upper edge of 44 and the lower edge of 88 are both near 62
    // Hz, and slice leaves out its end, so no band is counted twice.
    const bands = [Math.round(bandOf(hz / Math.SQRT2)), Math.round(bandOf(hz * Math.SQRT2))];
    const power = mean(all.map((s) => s.slice(...bands).reduce((a, v) => a + 10 ** (v / 10), 0)));
    return 10 * Math.log10(power);
  };
  const octaves = [44, 88, 177, 354, 707, 1414, 2828, 5657, 11314].map((hz) => `${hz}:${octave(hz).toFixed(0)}`);
  // Equal energy in sum and difference prints 0 dB; two identical channels leave side at 0 and
  // print -Infinity.
  let [mid, side] = [0, 0];
  for (let i = begin; i < end; i++) {
    mid += (r.left[i] + r.right[i]) ** 2;
    side += (r.left[i] - r.right[i]) ** 2;
  }
  lines.push(`power by octave ${octaves.join(" ")}; side ${(10 * Math.log10(side / mid)).toFixed(1)} dB`);
  return lines.join("\n");
}
