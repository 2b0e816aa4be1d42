/*
 * Paints a strip of trees and bushes on a band of grass, 1024 by 74 px, with haze as the step
 * listed after it. The painter walks from left to right and picks one of the two plant painters at
 * each stop.
 */
import { pxDisco, type Pincel, pincelCen, sorteia, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import type { PinturaEmPartes } from "../scenery-records";

const P = 1024;
const H = 74;
const FOLHAS = ["#3a6a5a", "#4a7a68", "#2f5a4a"];
const MOITAS = ["#2f5a32", "#3d6e3c", "#355e30"];

function eucalipto({ g, c, ret }: Pincel, r: () => number, x: number): void {
  const alt = 40 + Math.floor(30 * r());
  ret(c("#d8d0c0"), x, H - alt, 1, alt);
  for (let i = 0; i < 5; i++) {
    const dx = Math.round(8 * (r() - 0.5));
    const dy = Math.floor(0.45 * alt * r());
    const raio = 2 + Math.floor(3 * r());
    pxDisco(g, x + dx, H - alt + 3 + dy, raio, c(sorteia(r, FOLHAS)));
  }
}

function moita({ g, c, ret }: Pincel, r: () => number, x: number): void {
  const raio = 6 + Math.floor(7 * r());
  const y = 70 - raio;
  pxDisco(g, x, y + 1, raio, c("#24482a"));
  pxDisco(g, x - 1, y, raio - 1, c(sorteia(r, MOITAS)));
  ret(c("#5a8a50"), x - Math.floor(raio / 2), y - Math.floor(raio / 2), 2, 2);
}

/** Slim trees and bushes behind the track. */
export function arvoredoCen(Pal: PaletaCena, seed: number): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r) {
        const p = pincelCen(g, Pal);
        p.ret(p.c("#4a7a3a"), 0, H - 6, P, 6);
        // The step of 3 to 11 px is drawn after the plant, and the plants take their shapes from
        // the same r, so one more or one fewer call to r() in either painter changes the rest of
        // the row.
        for (let x = 0; x < P; x += 3 + Math.floor(9 * r())) (r() < 0.55 ? eucalipto : moita)(p, r, x);
      },
    },
    { nevoa: [Pal.nevoa, 0.36, 0.48] },
  ]);
}
