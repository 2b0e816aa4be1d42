import { rgb } from "../pixels/colour";
import type { Family } from "../family";
import { CAPITAL, LETTERS } from "./letters";
import { exhaust } from "./exhaust";
import { appIcon } from "./icon";
import { OUTLINE, stampLetter } from "./metal";
import { Sketch } from "./sketch";

const NAME = "RONQ,UEL";
/** File pixels a game pixel: splash and title show the logo large. */
const SCALE = 4;
const GAP = 4;
const PLATE = { light: rgb(0xff7a62), face: rgb(0xe0433a), dark: rgb(0x9c2528), text: rgb(0xfff6e4) };
const PLATE_LETTERS: Readonly<Record<string, readonly string[]>> = {
  B: ["######.", "#######", "##...##", "######.", "######.", "##...##", "#######", "######."],
  R: ["######.", "#######", "##...##", "##...##", "######.", "##.##..", "##..##.", "##...##"],
};

/** Two stripes that run into the plate. */
function stripes(s: Sketch, from: number, to: number, y: number): void {
  for (const [row, start] of [
    [y, from + 6],
    [y + 5, from],
  ]) {
    s.rect(start, row, to - start, 2, PLATE.face);
    s.rect(start, row + 2, to - start, 1, PLATE.dark);
  }
}

/** "BR" on a red plate that hangs from the end of the name. */
function plate(s: Sketch, x0: number, y0: number): void {
  const [w, h] = [30, 16];
  s.rect(x0 + 1, y0, w - 2, h, PLATE.face);
  s.rect(x0, y0 + 1, w, h - 2, PLATE.face);
  s.rect(x0 + 1, y0, w - 2, 1, PLATE.light);
  s.rect(x0 + 1, y0 + h - 1, w - 2, 1, PLATE.dark);
  s.rect(x0 + w - 1, y0 + 1, 1, h - 2, PLATE.dark);
  [..."BR"].forEach((char, k) => {
    PLATE_LETTERS[char].forEach((row, y) => {
      [...row].forEach((cell, x) => {
        if (cell === "#") s.set(x0 + 6 + k * 10 + x, y0 + 4 + y, PLATE.text);
      });
    });
  });
}

/** Sides of the web app's icons that its manifest names, px. */
const ICONS = [192, 512] as const;

/** The game's name for the splash and the title, and the icons of the web app. */
export const logo: Family = {
  name: "logo",
  draw(out) {
    const s = new Sketch();
    const feet: Record<string, number> = {};
    let x = 0;
    for (const char of NAME) {
      feet[char] = x;
      if (char === ",") feet[char] = feet["Q"];
      else x += LETTERS[char].width + GAP;
    }
    const under = CAPITAL + 8;
    const pipe = feet["Q"] + 28;
    exhaust(s, 9, pipe, under - 1, [52, 96]);
    for (const char of NAME) stampLetter(s, char, feet[char]);
    stripes(s, pipe + 18, x - 34, under);
    plate(s, x - 34, CAPITAL + 5);
    s.outline(OUTLINE);
    out.png("logo_ronquel_br.png", s.print(SCALE));
    for (const size of ICONS) out.png(`icones/icone_${size}.png`, appIcon(size));
    return [];
  },
};
