/*
 * Paints two sagging strings of pennants as one seeded layer, column by column, so that the cord,
 * the pennants and the night bulbs all hang from the same curve.
 */
import { pincelCen, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import type { PinturaEmPartes } from "../scenery-records";
import { modoDaPista } from "./track-signs";

const P = 1024;
const H = 64;
const CORES = ["#c8201a", "#f2d21b", "#2050c0", "#1f8a3a", "#f2f0e8", "#e2661f", "#f06aa0"];

/** Two strings of pennants, one behind the other. */
const VARAIS = [
  { topo: 6, flecha: 18, vao: 128 },
  { topo: 20, flecha: 14, vao: 96 },
];

export function bandeirinhasCen(Pal: PaletaCena, seed: number, cores: readonly string[] = CORES): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r) {
        const { c, ret } = pincelCen(g, Pal, modoDaPista(Pal));
        for (const { topo, flecha, vao } of VARAIS) {
          // The first span starts 0 to 29 columns in, and the last may run past the right edge.
          for (let x0 = Math.floor(30 * r()); x0 < P; x0 += vao) {
            for (let i = 0; i < vao; i++) {
              const x = x0 + i;
              const t = i / vao;
              // A parabola that is zero at both ends: with `topo` 6 and `flecha` 18 the middle of
              // the span hangs at row 24.
              const y = Math.round(topo + 4 * flecha * t * (1 - t));
              ret(c("#3a3a40"), x, y, 1, 1);
              if (i % 7 === 3) {
                // Colours restart with each span: `i` 3 takes the first, 10 the second. `cores`
                // must not be empty.
                const cor = c(cores[Math.floor(i / 7) % cores.length]);
                ret(cor, x - 2, y + 1, 5, 2);
                ret(cor, x - 1, y + 3, 3, 2);
                ret(cor, x, y + 5, 1, 1);
              }
              if (Pal.ehNoite && i % 14 === 10) ret("#fff4c0", x, y + 1, 1, 1);
            }
          }
        }
      },
    },
  ]);
}
