import { ELENCO, idPersonagem, instalaElenco } from "../../../src/characters/cast/cast";
import { pintaVista, type Vista } from "../../../src/characters/pictures/draw-person";
import { pontosDe } from "../../../src/characters/raster/outline";
import type { Family } from "../family";

const FILES: readonly (readonly [Vista, string])[] = [
  ["corpo", ".png"],
  ["retrato", "_retrato.png"],
];

/** The cast as the game draws it, for a device that has no memory left to draw people itself. */
export const people: Family = {
  name: "people",
  draw(out) {
    instalaElenco();
    for (const [id, look] of Object.entries(ELENCO)) {
      if (idPersonagem(id) !== id) continue;
      for (const [view, ending] of FILES) {
        const person = pintaVista(look, view, look.numeroPeito);
        const data = new Uint8Array(pontosDe(person).buffer);
        out.png(`v2/chars/${id}${ending}`, { w: person.W, h: person.H, data });
      }
    }
    return [];
  },
};
