/*
 * Lines up houses from left to right until the strip is full, lays mist over them, and at night
 * lights some of their windows on top. The first pass leaves the houses in a shared list that the
 * last pass reads, so their order matters. Both passes find the windows through the same helper,
 * which keeps the lit panes on the painted frames.
 */
import type { Contexto } from "../../platform";
import {
  pxDisco,
  pincelCen,
  rngCen,
  sorteia,
  claCor,
  escCor,
  misCor,
  CEN_JANELAS,
  type PaletaCena,
  retCen,
} from "../../shell";
import { camadaCen } from "../layers";
import type { PinturaEmPartes } from "../scenery-records";

const P = 1024;
const H = 70;
const FACHADAS = ["#e8a890", "#a8d8c0", "#f0d890", "#a8c8e8", "#c8a8d8", "#f0c8a0", "#d8d8d0"];

type Sobrado = readonly [x: number, y: number, w: number, h: number];

/** Corner of every window on a front. */
function janelasDe([x, y, w, h]: Sobrado, cada: (jx: number, jy: number) => void): void {
  // The last column starts at x + w - 9 at most, so a window 6 wide stops just short of the shaded
  // edge. A front 34 wide gets columns at 4 and 15; with a height of 24 the rows are at 4 and 14.
  for (const jy of [y + 4, y + 4 + Math.floor(h / 2.2)]) for (let jx = x + 4; jx < x + w - 8; jx += 11) cada(jx, jy);
}

function arvore(g: Contexto, Pal: PaletaCena, r: () => number, x: number): void {
  retCen(g, Pal.c("#4a3424"), x + 10, 48, 2, 22);
  for (let i = 0; i < 4; i++) {
    const cx = x + 10 + Math.round((r() - 0.5) * 14);
    const cy = 44 - Math.floor(r() * 10);
    pxDisco(g, cx, cy, 5 + Math.floor(r() * 4), Pal.c(i % 2 ? "#2f5a32" : "#3d6e3c"));
  }
}

function casa(g: Contexto, Pal: PaletaCena, r: () => number, s: Sobrado, cor: string): void {
  const { c, ret } = pincelCen(g, Pal);
  const [x, y, w, h] = s;
  ret(cor, x, y, w, h);
  ret(escCor(cor, 0.25), x + w - 3, y, 3, h);
  if (r() < 0.6) for (let k = 0; k < 5; k++) ret(c("#a04a32"), x - 2 + k, y - 5 + k, w + 4 - 2 * k, 1);
  else ret(claCor(cor, 0.2), x, y - 2, w, 2);
  janelasDe(s, (jx, jy) => {
    ret(c("#4a5868"), jx, jy, 6, 5);
    if (!Pal.ehNoite) ret(c("#9ab8d0"), jx + 1, jy + 1, 4, 1);
  });
}

/** Two-storey houses wall to wall, with a tree where one is missing. */
export function sobradosCen(Pal: PaletaCena, seed: number): PinturaEmPartes {
  const lista: Sobrado[] = [];
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r, luzes) {
        for (let x = Math.floor(r() * 10); x < P; ) {
          const w = 34 + Math.floor(r() * 30);
          const h = 24 + Math.floor(r() * 20);
          const cor = Pal.c(sorteia(r, FACHADAS));
          // Width, height and colour are already drawn here, though a tree uses none of them:
          // moving those draws below would change the whole row for a given seed.
          if (r() < 0.22) {
            arvore(g, Pal, r, x);
            x += 24;
            continue;
          }
          const sobrado: Sobrado = [x, H - h, w, h];
          casa(g, Pal, r, sobrado, cor);
          // A call without a light list records nothing, so it can't add the same houses again.
          if (luzes) lista.push(sobrado);
          x += w + 2 + Math.floor(r() * 6);
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.16, 0.26] },
    {
      seed: seed + 5,
      pinta(g) {
        if (!Pal.ehNoite) return;
        for (const s of lista) {
          // Seeded by the house's own corner, so its lit windows don't depend on the other houses:
          // x 100 and y 40 give 3140.
          const r = rngCen(31 * s[0] + s[1]);
          janelasDe(s, (jx, jy) => {
            // These panes come after the mist pass, so the mist colour is mixed in here.
            if (r() < 0.42 * Pal.luz) retCen(g, misCor(sorteia(r, CEN_JANELAS), Pal.nevoa, 0.12), jx + 1, jy + 1, 4, 3);
          });
        }
      },
    },
  ]);
}
