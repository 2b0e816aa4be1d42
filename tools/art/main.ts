/*
 * Runs the picture families one after another into a shared output, then gathers their complaints
 * and checks the weight of what loads before the title. Complaints don't stop the run: they are
 * printed at the end and turn the exit code to 1. The command `sheets` takes another path that
 * skips all of this.
 */
import { join } from "node:path";
import { cars } from "./bodywork/family";
import type { Family } from "./family";
import { Output } from "./output";
import { helmets } from "./helmets/family";
import { logo } from "./logo/family";
import { panel } from "./panel/family";
import { parts } from "./parts/family";
import { people } from "./people/family";
import { drawSheets } from "./sheets";
import { studio } from "./studio/family";
import { title } from "./title/family";
import { trophies } from "./trophies/family";
import { wheels } from "./wheels/family";

/** All families of pictures that the game ships. */
const FAMILIES: readonly Family[] = [cars, wheels, helmets, parts, logo, panel, title, people, studio, trophies];

/** What the title screen waits for must come quickly over a phone's connection. */
const START_BUDGET = 2_500_000;
const BEFORE_TITLE = [
  "manifest.json",
  "logo_ronquel_br.png",
  "v2/capacetes/",
  "v2/carros/",
  "v2/rodas/",
  // One of the four: the heaviest.
  "v2/titulo/garagem.jpg",
];

async function main([command, ...args]: string[]): Promise<number> {
  if (command === "sheets") {
    drawSheets(args);
    return 0;
  }
  // Resolved from this script's folder, so the working directory doesn't matter.
  const out = new Output(join(import.meta.dirname, "../../public/assets"));
  const wrong: string[] = [];
  for (const family of FAMILIES) {
    const begin = performance.now();
    wrong.push(...(await family.draw(out)));
    console.log(`${family.name}: ${((performance.now() - begin) / 1000).toFixed(1)} s`);
  }
  // Weighed only after every family has drawn, since the prefixes span several of them.
  const start = BEFORE_TITLE.reduce((sum, prefix) => sum + out.weight(prefix), 0);
  if (start > START_BUDGET) wrong.push(`pictures before the title weigh ${start} bytes, more than ${START_BUDGET}`);
  console.log(`${out.count} files, ${out.changed} changed, ${Math.round(start / 1000)} kB before the title`);
  for (const line of wrong) console.error(line);
  return wrong.length ? 1 : 0;
}

// Setting `exitCode` rather than calling `process.exit` lets pending console output finish.
main(process.argv.slice(2)).then((code) => {
  process.exitCode = code;
});
