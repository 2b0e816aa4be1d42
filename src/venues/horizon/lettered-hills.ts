/*
 * Paints a rough far ridge, a wooded near ridge and a giant sign on the near one. The near ridge's
 * painter looks for the sign's place and leaves it in a variable of the closure, which the last
 * part reads; it must therefore have run with a light list before the sign is drawn.
 */
import { pxDisco, pxLarg, pxText, pincelCen, misCor, type PaletaCena } from "../../shell";
import { morroCen } from "./hills";
import { camadaCen } from "../layers";
import { modoDaPista } from "../track/track-signs";
import type { PinturaEmPartes } from "../scenery-records";

const P = 1024;
const H = 150;
const ARBUSTOS = ["#245a30", "#2f6e38", "#3d8040", "#4f9248"];
const LETREIRO = "SPRINTOL";

/** A green range with the championship sponsor's name in giant letters, where the ridge is highest. */
export function serraCen(Pal: PaletaCena, seed: number): PinturaEmPartes {
  let letreiro = { x: 0, y: H };
  return camadaCen(P, H, [
    { seed, pinta: (g, r) => void morroCen(g, P, H, r, Pal.c("#5f8f84"), null, 22, 118) },
    { nevoa: [Pal.nevoa, 0.5, 0.62] },
    {
      seed: seed + 1,
      pinta(g, r, luzes) {
        const { c, ret } = pincelCen(g, Pal);
        const alt = morroCen(g, P, H, r, c("#2f6a3a"), c("#4a8a4a"), 18, 112);
        const topo = (x: number): number => Math.round(H - alt(x));
        for (let i = 0; i < 1500; i++) {
          const x = Math.floor(P * r());
          // The exponent crowds bushes towards the crest: with 100 rows of slope, a draw of 0.5
          // lands 34 rows below it, not 52.
          const y = topo(x) + 2 + Math.floor((H - topo(x)) * r() ** 1.6);
          const raio = 1 + Math.floor(3 * r());
          pxDisco(g, x, y, raio, c(ARBUSTOS[Math.floor(4 * r())]));
        }
        for (let i = 0; i < 420; i++) {
          const x = Math.floor(P * r());
          ret(c("#6aa858"), x, topo(x) + 1 + Math.floor(30 * r()), 2, 1);
        }
        if (!luzes) return;
        for (let x = 150; x <= 396; x += 6) {
          // The lower of the ridge's two heights 110 px apart counts, so a lone peak cannot win:
          // rows 30 and 40 give 40, and lose to 35 and 36. On a tie the leftmost place stays.
          const y = Math.round(H - Math.min(alt(x), alt(x + 110)));
          if (y < letreiro.y) letreiro = { x, y };
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.22, 0.34] },
    {
      seed: seed + 2,
      semEmenda: true,
      pinta(g) {
        const { c, ret } = pincelCen(g, Pal, modoDaPista(Pal));
        const x = letreiro.x;
        const y = letreiro.y + 8;
        ret(c("#2a4a2a"), x - 4, y + 16, pxLarg(LETREIRO, 3) + 8, 3);
        pxText(g, LETREIRO, x + 1, y + 1, c("#1c3a22"), 3);
        pxText(g, LETREIRO, x, y, misCor(c("#f2f0e8"), Pal.nevoa, 0.2), 3);
      },
    },
  ]);
}
