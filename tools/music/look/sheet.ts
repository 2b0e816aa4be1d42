/*
 * Draws a stretch of a piece as one PNG, four pictures stacked over a shared time axis: piano
 * roll, spectrum, a loudness strip for each stem, and the wave of both channels. Score positions
 * reach the page through x, while sound is sampled once per pixel column at moments derived from
 * the bar length. A running y moves down from picture to picture, and its steps must add up to the
 * height computed at the start.
 */
import { writeFileSync } from "node:fs";
import { createCanvas, type SKRSContext2D } from "@napi-rs/canvas";
import { loudnessCurve } from "../mix/loudness";
import type { Rendering } from "../render";
import { chordAt } from "../score/chords";
import { BAR } from "../score/notation";
import { RATE } from "../sound/filters";
import { BANDS, bandOf, spectra } from "./spectrum";

const INK = "#e8e4d8";
const COLOURS = ["#ffb347", "#7fd1ff", "#ff7f9f", "#9fe07f", "#d59fff", "#ffe97f", "#7fffd4", "#c0c0c0"];

/**
 * Runs from black through purple and pink to yellow. Green sets in only above 0.28, and passes 255
 * near the top, where the colour parser clamps it.
 */
const heat = (v: number): string => {
  const x = Math.max(0, Math.min(1, v));
  return `rgb(${Math.round(255 * Math.min(1, 2.2 * x))},${Math.round(255 * Math.max(0, 1.6 * x - 0.45))},${Math.round(150 * Math.max(0, Math.sin(Math.PI * x)))})`;
};

function label(c: SKRSContext2D, text: string, x: number, y: number, colour = INK): void {
  c.fillStyle = colour;
  c.font = "11px monospace";
  c.fillText(text, x, y);
}

/** Some bars of a piece: the notes, the spectrum, how loud each part is, and the wave. */
export function drawBars(r: Rendering, fromBar: number, bars: number, file: string): void {
  const width = 1600;
  const left = 70;
  const plot = width - left - 10;
  const { score } = r;
  const names = [...r.stems.keys()];
  const rollHigh = 300;
  const spectrumHigh = 2 * BANDS;
  const stemHigh = 15;
  const height = 20 + rollHigh + 20 + spectrumHigh + 20 + names.length * stemHigh + 20 + 120;
  const canvas = createCanvas(width, height);
  const c = canvas.getContext("2d");
  c.fillStyle = "#14131a";
  c.fillRect(0, 0, width, height);

  const inLoop = r.begin > 0;
  const barLength = inLoop ? (r.end - r.begin) / score.loopBars : (240 / score.bpm) * RATE;
  // In a looped piece begin is the sample where the loop starts, after the intro, so bars of the
  // intro count backwards from it.
  const start = r.begin + (fromBar - (inLoop ? score.introBars : 0)) * barLength;
  const x = (at: number): number => left + ((at / BAR - fromBar) / bars) * plot;

  let y = 20;
  const tops = 100;
  // Pitch 26 lies on the bottom edge and 100 on the top, about 4 pixels a semitone. It reads y
  // when called, so it holds only until y moves on to the spectrum.
  const row = (pitch: number): number => y + rollHigh - ((pitch - 26) / (tops - 26)) * rollHigh;
  for (let bar = 0; bar <= bars; bar++) {
    c.fillStyle = "#3a3846";
    c.fillRect(x((fromBar + bar) * BAR), y, 1, height - y);
  }
  for (const s of score.sections)
    if (s.bar >= fromBar && s.bar < fromBar + bars) label(c, `[${s.name}]`, x(s.bar * BAR), 11, "#ffd84a");
  // A chord on a bar line also shows the bar's number, counted from 1; one inside a bar shows its
  // name alone.
  for (const chord of score.chords)
    if (chord.at >= fromBar * BAR && chord.at < (fromBar + bars) * BAR)
      label(c, `${chord.at % BAR ? "" : chord.at / BAR + 1} ${chordAt(score, chord.at).name}`, x(chord.at) + 30, 11);
  Object.entries(score.notes).forEach(([name, notes], i) => {
    const colour = COLOURS[i % COLOURS.length];
    label(c, name, 4, y + 12 + 13 * i, colour);
    c.fillStyle = colour;
    for (const n of notes)
      if (n.at + n.length > fromBar * BAR && n.at < (fromBar + bars) * BAR)
        c.fillRect(Math.max(left, x(n.at)), row(n.pitch), x(n.at + n.length) - x(n.at) - 2, n.accent ? 5 : 3);
  });

  y += rollHigh + 20;
  const moments = Array.from({ length: plot }, (_, i) => start + (i / plot) * bars * barLength);
  spectra([r.left, r.right], moments, 4096).forEach((column, i) => {
    for (let band = 0; band < BANDS; band++) {
      // Black at -72 dB and below, full at -22; -47 gives 0.35. The inner maximum must come before
      // the power, since a negative number to the power 1.5 is NaN.
      c.fillStyle = heat(Math.max(0, (column[band] + 72) / 50) ** 1.5);
      c.fillRect(left + i, y + spectrumHigh - 2 * band - 2, 1, 2);
    }
  });
  for (const hz of [50, 100, 200, 500, 1000, 2000, 5000, 10000])
    label(c, `${hz}`, 20, y + spectrumHigh - 2 * bandOf(hz));

  y += spectrumHigh + 20;
  for (const name of names) {
    label(c, name, 4, y + 11);
    const tape = r.stems.get(name)!;
    const curve = loudnessCurve(tape.channels, 0.1);
    // Stems of a looped piece lack the intro, so their time starts at begin. Columns that fall
    // outside the curve read as -90 and come out black.
    const offset = inLoop ? r.begin : 0;
    for (let i = 0; i < plot; i++) {
      const value = curve[Math.floor((moments[i] - offset) / RATE / 0.1)] ?? -90;
      c.fillStyle = heat((value + 55) / 42);
      c.fillRect(left + i, y, 1, stemHigh - 2);
    }
    y += stemHigh;
  }

  y += 20;
  const step = (bars * barLength) / plot;
  [r.left, r.right].forEach((channel, side) => {
    c.fillStyle = COLOURS[side];
    for (let i = 0; i < plot; i++) {
      let [low, high] = [0, 0];
      // Each column spans the lowest to the highest of its samples, so no peak is lost between
      // pixels. As both start from 0, the bar always touches the centre line.
      for (let j = Math.floor(start + i * step); j < start + (i + 1) * step; j++) {
        low = Math.min(low, channel[j] ?? 0);
        high = Math.max(high, channel[j] ?? 0);
      }
      c.fillRect(left + i, y + 30 + 60 * side - 29 * high, 1, Math.max(1, 29 * (high - low)));
    }
  });
  writeFileSync(file, canvas.toBuffer("image/png"));
}
