/*
 * Paints a flat sea with a lighter line at the horizon, scatters 320 glints over it and lists haze
 * last.
 */
import { pincelCen, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import type { PinturaEmPartes } from "../scenery-records";

const P = 1024;
const H = 70;

/** The sea up to the horizon; near waves glint longer. */
export function marCen(Pal: PaletaCena, seed: number): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r) {
        const { c, ret } = pincelCen(g, Pal);
        ret(c("#2a6a8a"), 0, 0, P, H);
        ret(c("#4a92ae"), 0, 0, P, 2);
        for (let i = 0; i < 320; i++) {
          const x = Math.floor(P * r());
          // An exponent below 1 favours the near rows: a draw of 0.5 gives row 43. Glints there
          // reach 9 px, against 4 px at row 3.
          const y = 3 + Math.floor(66 * r() ** 0.7);
          const cor = c(r() < 0.6 ? "#4a9ab6" : "#d8eef2");
          ret(cor, x, y, 2 + Math.floor((2 + y / 6) * r()), 1);
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.3, 0.45] },
  ]);
}
