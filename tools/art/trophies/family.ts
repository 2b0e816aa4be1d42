import type { Family } from "../family";
import { picture } from "../pixels/png";
import { CUP, cup, METALS } from "./cup";
import { board } from "./shelf";

/** What championships are won for: the cups of the first three side by side, and the board that they stand on. */
export const trophies: Family = {
  name: "trophies",
  draw(out) {
    const cups = [METALS.gold, METALS.silver, METALS.bronze].map(cup);
    const all = picture(CUP.w * cups.length, CUP.h);
    cups.forEach(({ data }, n) => {
      for (let y = 0; y < CUP.h; y++)
        all.data.set(data.subarray(y * CUP.w * 4, (y + 1) * CUP.w * 4), (y * all.w + n * CUP.w) * 4);
    });
    out.png("v2/trofeus/tacas.png", all);
    out.png("v2/trofeus/estante.png", board());
    return [];
  },
};
