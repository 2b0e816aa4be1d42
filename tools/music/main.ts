import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { encode } from "./encode";
import { loudness, truePeaks } from "./mix/loudness";
import { PIECES, render } from "./render";

const FOLDER = join(import.meta.dirname, "../../public/assets/musica");

async function main(names: string[]): Promise<void> {
  mkdirSync(FOLDER, { recursive: true });
  for (const name of names) {
    const begin = performance.now();
    const { left, right } = render(name);
    const peak = Math.max(...[left, right].map((c) => truePeaks(c).reduce((a, b) => Math.max(a, b), 0)));
    const file = await encode(left, right);
    writeFileSync(join(FOLDER, `${name}.mp3`), file);
    const figures = [
      `${loudness([left, right]).toFixed(1)} LUFS`,
      `peak ${(20 * Math.log10(peak)).toFixed(1)} dB`,
      `${Math.round(file.length / 1000)} kB`,
      `${((performance.now() - begin) / 1000).toFixed(0)} s`,
    ];
    console.log(`${name}: ${figures.join(", ")}`);
  }
}

const names = process.argv.slice(2);
await main(names.length ? names : [...PIECES]);
