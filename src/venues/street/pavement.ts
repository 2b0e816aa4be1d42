/*
 * Paints a strip 480 wide and 36 high in one seeded pass, from top to bottom: a dark band, the
 * paving, the kerb and its shade. The rows meet without gaps (0 to 7, 8 to 25, 26 to 31, 32 to
 * 35), so a change in one height moves the start of the next. Grain goes on before the joints, and
 * the random patches come last.
 */
import { modoDaRua, pincelCen, realce, sombra, claCor, escCor, rgbaCor, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import type { PinturaEmPartes } from "../scenery-records";

const P = 480;
const H = 36;

/** The pavement behind the street and its kerb; a broken one has holes down to the earth. */
export function calcadaCen(Pal: PaletaCena, seed: number, quebrada = false): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r) {
        const { c, ret } = pincelCen(g, Pal, modoDaRua(Pal));
        ret(c("#3a3640"), 0, 0, P, 8);
        ret(sombra(0.35), 0, 6, P, 2);

        const piso = c(quebrada ? "#8a867e" : "#9a968e");
        ret(piso, 0, 8, P, 18);
        ret(claCor(piso, 0.1), 0, 8, P, 1);
        for (let i = 0; i < 400; i++) {
          const cor = r() < 0.5 ? "#000000" : "#ffffff";
          const grao = rgbaCor(cor, 0.06 + 0.08 * r());
          const x = Math.floor(P * r());
          const y = 9 + Math.floor(17 * r());
          ret(grao, x, y, 1 + Math.floor(2 * r()), 1);
        }
        for (let x = 0; x < P; x += 40) ret(sombra(0.25), x, 9, 1, 17);
        ret(sombra(0.25), 0, 17, P, 1);

        // A patch starts at 449 at most and is at most 27 wide, so it ends by 476, inside the
        // strip.
        for (let i = quebrada ? 9 : 3; i > 0; i--) {
          const x = Math.floor(450 * r());
          const w = 8 + Math.floor(20 * r());
          if (quebrada) {
            // The deepest hole starts at row 17 with 8 rows, which puts its light lower lip on row
            // 25, the last one above the kerb.
            const y0 = 10 + Math.floor(8 * r());
            const h0 = 4 + Math.floor(5 * r());
            ret(sombra(0.22), x, y0, w, h0);
            // Specks number a third of the hole's area: 12 by 6 gives 24. Some may land on the
            // same pixel.
            for (let k = Math.ceil((w * h0) / 3); k > 0; k--) {
              const tx = x + Math.floor(w * r());
              ret(rgbaCor(c("#5a4a38"), 0.55), tx, y0 + Math.floor(h0 * r()), 1, 1);
            }
            ret(realce(0.08), x, y0 + h0, w, 1);
          }
          for (let k = 0; k < 6; k++) {
            const mx = x + Math.floor(w * r());
            const my = 22 - Math.floor(4 * r());
            ret(c("#4a7a32"), mx, my, 1, 2 + Math.floor(3 * r()));
          }
        }

        const guia = c("#b8b4ac");
        ret(claCor(guia, 0.2), 0, 26, P, 1);
        ret(guia, 0, 27, P, 3);
        ret(escCor(guia, 0.35), 0, 30, P, 2);
        for (let x = 0; x < P; x += 60) ret(sombra(0.3), x, 26, 1, 6);
        ret(sombra(0.5), 0, 32, P, 4);
      },
    },
  ]);
}
