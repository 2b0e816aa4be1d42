import type { Family } from "../family";
import { PARTS } from "../manifest/parts";
import { DRAWINGS } from "./drawings";
import { PASS } from "./pass";
import { photograph } from "./studio";

/** Pictures of the parts in lists, shop and gallery, and of what the pass offers. */
export const parts: Family = {
  name: "parts",
  draw(out) {
    for (const [name, drawing] of Object.entries(DRAWINGS)) out.png(`v2/parts/${name}.png`, photograph(drawing));
    for (const [name, drawing] of Object.entries(PASS))
      out.png(`v2/loja/${name}.png`, photograph(drawing, drawing.side));
    return Object.keys(PARTS)
      .filter((name) => !Object.hasOwn(DRAWINGS, name))
      .map((name) => `the gallery shows a part without a picture: ${name}`);
  },
};
