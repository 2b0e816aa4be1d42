/*
 * Command line of the music tool. Plain piece names, or none for all of them, are rendered,
 * encoded and saved as MP3 for the game; with look as the first word they are measured and drawn
 * into a temporary folder instead.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { encode } from "./encode";
import { figures } from "./look/figures";
import { drawBars } from "./look/sheet";
import { PIECES, render } from "./render";

const FOLDER = join(import.meta.dirname, "../../public/assets/musica");

/** Writes the files that the game plays. */
async function record(names: readonly string[]): Promise<void> {
  mkdirSync(FOLDER, { recursive: true });
  for (const name of names) {
    const { left, right } = render(name);
    const file = await encode(left, right);
    writeFileSync(join(FOLDER, `${name}.mp3`), file);
    console.log(`${name}: ${(left.length / 44_100).toFixed(1)} s, ${Math.round(file.length / 1000)} kB`);
  }
}

/** Measures pieces and draws every section: notes, spectrum, each part's loudness, and the wave. */
function look(names: readonly string[]): void {
  for (const name of names) {
    const folder = join(tmpdir(), "ronquel-music", name);
    mkdirSync(folder, { recursive: true });
    const rendering = render(name);
    // Pictures are named after the section's first bar, counted from 1.
    for (const { bar, bars } of rendering.score.sections)
      drawBars(rendering, bar, bars, join(folder, `${bar + 1}.png`));
    console.log(`${figures(rendering)}\n${folder}\n`);
  }
}

const [first, ...rest] = process.argv.slice(2);
/**
 * Without arguments first is undefined, and the filter removes it, leaving the empty list that
 * stands for all pieces.
 */
const names = (first === "look" ? rest : [first, ...rest]).filter(Boolean);
/**
 * Checked before any rendering, so one misspelt name stops the whole run with nothing written.
 */
const unknown = names.find((name) => !PIECES.some((piece) => piece === name));
if (unknown) {
  console.error(`Peças: ${PIECES.join(", ")}`);
  process.exitCode = 2;
} else if (first === "look") look(names.length ? names : PIECES);
else await record(names.length ? names : PIECES);
