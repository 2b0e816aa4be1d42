/*
 * Writes the pictures of the credits through `out`: the sign from studioLogo, then one portrait
 * for each id in EQUIPE, drawn from the entry of that id in LOOKS and saved under the same id.
 * Whoever joins EQUIPE therefore needs an entry in LOOKS with a matching key.
 */
import { instalaElenco } from "../../../src/characters/cast/cast";
import type { Visual } from "../../../src/characters/look/look";
import { pintaVista } from "../../../src/characters/pictures/draw-person";
import { pontosDe } from "../../../src/characters/raster/outline";
import { EQUIPE } from "../../../src/menus/about/studio";
import type { Family } from "../family";
import { studioLogo } from "./logo";

/** Who makes the game, drawn like the people in it. */
const LOOKS: Readonly<Record<string, Partial<Visual>>> = {
  tarcisio: {
    pele: 3,
    rosto: "oval",
    cabelo: "curto",
    corCabelo: "castanho_escuro",
    barba: "cheia",
    oculos: "grau",
    corOculos: "#1d1d22",
    roupa: "sueter",
    corRoupa: "#2f4a6e",
    corRoupa2: "#ffb43a",
    expressao: "sorriso",
  },
  volnei: {
    pele: 6,
    rosto: "quadrado",
    cabelo: "blackpower",
    corCabelo: "preto",
    chapeu: "bone",
    corChapeu: "#c9741a",
    logoChapeu: true,
    roupa: "camiseta",
    corRoupa: "#3a6a52",
    corRoupa2: "#f2f0e8",
    expressao: "debochado",
  },
};

/** The credits' own pictures: the studio's sign and its two people. */
export const studio: Family = {
  name: "studio",
  draw(out) {
    instalaElenco();
    out.png("v2/equipe/tarvo_logo.png", studioLogo());
    for (const { id } of EQUIPE) {
      const person = pintaVista(LOOKS[id], "retrato", 0);
      // The byte array is a view of the whole buffer behind the points, not a copy.
      out.png(`v2/equipe/${id}.png`, { w: person.W, h: person.H, data: new Uint8Array(pontosDe(person).buffer) });
    }
    // One message for each id without an entry of its own in LOOKS; an empty list when everybody
    // has one.
    return EQUIPE.filter(({ id }) => !Object.hasOwn(LOOKS, id)).map(({ id }) => `${id} of the studio has no look`);
  },
};
