/*
 * Paints lattice towers with a head of eight lamps at the columns the caller gives. At night each
 * tower also adds two glows to the light list, a wide one and a tight one, and a last part listed
 * after the haze paints the cone of light below the head.
 */
import { type Pincel, pincelCen, rgbaCor, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import type { PinturaEmPartes } from "../scenery-records";

const P = 1024;
const H = 180;

function torre({ c, ret }: Pincel, x: number, noite: boolean): void {
  for (const px of [x, x + 6]) ret(c("#4a4a56"), px, 16, 1, H - 16);
  for (let y = 18; y < H; y += 7) {
    ret(c("#7a7a88"), x, y, 7, 1);
    for (let k = 0; k < 7; k++) ret(c("#7a7a88"), x + k, y + k, 1, 1);
  }
  ret(c("#2a2a34"), x - 13, 0, 33, 16);
  ret(c("#4a4a56"), x - 13, 15, 33, 2);
  for (let i = 0; i < 4; i++) {
    for (let j = 0; j < 2; j++) {
      const lx = x - 11 + 8 * i;
      const ly = 2 + 7 * j;
      ret(c("#14131c"), lx, ly, 7, 6);
      // The lit colour skips the palette's conversion, which the daytime glass goes through.
      ret(noite ? "#fff8e0" : c("#c8ccd4"), lx + 1, ly + 1, 5, 4);
      if (!noite) ret(c("#e8ecf4"), lx + 1, ly + 1, 2, 1);
    }
  }
}

/** Flood-light towers at the given columns. */
export function torresLuzCen(Pal: PaletaCena, seed: number, xs: readonly number[]): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, _r, luzes) {
        for (const x of xs) {
          torre(pincelCen(g, Pal), x, Pal.ehNoite);
          if (!Pal.ehNoite) continue;
          luzes?.push(
            { x: x + 3, y: 8, tipo: "glow", cor: "#fff0d0", r: 48, refl: true },
            { x: x + 3, y: 8, tipo: "glow", cor: "#ffffff", r: 16 },
          );
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.12, 0.18] },
    {
      seed: seed + 1,
      pinta(g) {
        if (!Pal.ehNoite) return;
        const { ret } = pincelCen(g, Pal);
        for (const x of xs)
          for (let k = 0; k < 9; k++)
            ret(rgbaCor("#fff4d8", 0.022 * Pal.luz), x - 12 - 7 * k, 17 + 18 * k, 32 + 14 * k, 18);
      },
    },
  ]);
}
