/*
 * Reads each piece's score and checks that its chords have enough different pitches, that every
 * part has a player and that a loop can jump back unheard. A second test compares the folder of
 * finished sound files with the list of pieces and limits their total size, so it needs them
 * rendered beforehand.
 */
import { readdirSync, statSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { musician } from "../playing/band";
import { PIECES, scoreOf } from "../render";
import { voicing } from "./chords";
import { BAR } from "./notation";

test.each(PIECES)("%s can be played, and its loop closes", (name) => {
  const score = scoreOf(name);
  const { introBars, loopBars, notes, hits, chords } = score;
  for (const chord of chords) expect(voicing(chord, 55).length, chord.name).toBeGreaterThan(2);
  for (const part of [...Object.keys(notes), ...Object.keys(hits)])
    expect(musician(name, part).play, part).toBeTypeOf("function");
  if (!loopBars) return;
  const end = (introBars + loopBars) * BAR;
  for (const [part, list] of Object.entries({ ...notes, ...hits })) {
    // The player goes on after the last bar as he did after the introduction
    const bar = (last: number) =>
      list
        .filter((x) => x.at >= last - BAR && x.at < last)
        .map((x) => ({ ...x, at: x.at - last, length: Math.min(x.length, last - x.at) }));
    // Times count back from each seam, so a hit at 60 before a seam at 64 is at -4 in both bars;
    // lengths are cut there because what follows may differ.
    expect(bar(end), `${part}: last bar`).toEqual(bar(introBars * BAR));
    // Only notes: a hit's length reaches to the next sign and may cross the seam.
    if (part in notes)
      for (const edge of [introBars * BAR, end])
        expect(
          list.some((x) => x.at < edge && x.at + x.length > edge),
          `${part}: tied over the seam`,
        ).toBe(false);
  }
});

test("together the pieces stay small enough to download on the road", () => {
  const folder = join(import.meta.dirname, "../../../public/assets/musica");
  const files = readdirSync(folder);
  expect(files.sort()).toEqual(PIECES.map((name) => `${name}.mp3`).sort());
  expect(files.reduce((sum, file) => sum + statSync(join(folder, file)).size, 0)).toBeLessThan(6_000_000);
});
