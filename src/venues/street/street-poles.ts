/*
 * Paints a street strip 1024 wide: trees first, then the wires, then the poles, which cover the
 * wire ends. Poles stand at fixed columns, while the seed decides which trees appear, their kind
 * and the small extras. At night a second pass lays the lamps' light over all of it, and the poles
 * add glows to the light list if there is one.
 */
import type { Contexto } from "../../platform";
import { pxDisco, type Pincel, pincelCen, sorteia, rgbaCor, type PaletaCena } from "../../shell";
import { camadaCen, fioCen } from "../layers";
import type { LuzCena, PinturaEmPartes } from "../scenery-records";

const P = 1024;
const H = 160;
/** Where the poles stand. */
const POSTES = [60, 316, 572, 828];
/** Where the trees stand: from the start line the station's signs are read between them. */
const ARVORES = [106, 320, 486, 904];

type Copa = readonly [sombra: string, corpo: string, luz: string];
const IPE: Copa = ["#b8901a", "#e8c020", "#fff070"];
const COMUM: Copa = ["#24502c", "#2f6a36", "#4a8a46"];

/** Trees get some of the sodium light, in every period. */
function arvore(g: Contexto, Pal: PaletaCena, r: () => number, x: number): void {
  const { c, ret } = pincelCen(g, Pal);
  const ipe = r() < 0.45;
  const [sombra, corpo, luz] = (ipe ? IPE : COMUM).map((hex) => Pal.c(hex, 3));
  // Thick enough to carry its crown also while it flies past.
  ret(c("#3a2a1c"), x - 1, 108, 5, 50);
  ret(c("#3a2a1c"), x - 4, 118, 4, 2);
  ret(c("#3a2a1c"), x + 3, 112, 5, 2);
  // The tufts are kept in a list because they are painted three times: all shadows, then all
  // bodies, then all highlights. In a single loop the shadow of a later tuft would cover the
  // highlight of an earlier one, and the crown would fall apart into balls.
  const tufos = Array.from({ length: 9 }, () => {
    const tx = x + 1 + Math.round(34 * (r() - 0.5));
    const ty = 100 - Math.floor(26 * r());
    return { x: tx, y: ty, raio: 6 + Math.floor(7 * r()) };
  });
  for (const t of tufos) pxDisco(g, t.x, t.y + 2, t.raio, sombra);
  for (const t of tufos) pxDisco(g, t.x, t.y, t.raio - 1, corpo);
  for (const t of tufos) ret(luz, t.x - 2, t.y - t.raio + 2, 3, 2);
  for (let i = 0; i < 40; i++) {
    const px = x - 16 + Math.floor(34 * r());
    ret(rgbaCor(i % 2 ? luz : sombra, 0.7), px, 78 + Math.floor(34 * r()), 1, 1);
  }
  // The rest is for the yellow tree: fallen petals on rows 152 to 154, around the foot of the
  // trunk.
  if (!ipe) return;
  for (let i = 0; i < 14; i++) {
    const px = x - 16 + Math.floor(34 * r());
    ret(Pal.c("#f8e070", 3), px, 154 - Math.floor(3 * r()), 1, 1);
  }
}

/** Row of each wire on the pole, and how far it hangs. */
const FIOS = [
  [28, 9],
  [34, 12],
  [42, 7],
] as const;

function fios(g: Contexto, Pal: PaletaCena, r: () => number, a: number, b: number): void {
  const cor = Pal.c("#16161c");
  for (const [y, flecha] of FIOS) {
    // The far end lands up to one row above or below the near one, and the sag varies too, so
    // spans don't look copied.
    const fim = y - 1 + Math.floor(3 * r());
    fioCen(g, a + 2, y, b + 2, fim, flecha + Math.floor(4 * r()), cor);
  }
  if (r() < 0.5) fioCen(g, a + 2, 48, b + 2, 51, 16, cor);
}

function poste({ c, ret }: Pincel, r: () => number, x: number, noite: boolean, luzes: LuzCena[] | null): void {
  ret(c("#8a8a90"), x, 24, 4, 138);
  ret(c("#5a5a62"), x + 3, 24, 1, 138);
  ret(c("#3a3a40"), x - 8, 27, 20, 2);
  for (const dx of [-7, 2, 10]) ret(c("#c8c8d0"), x + dx, 25, 1, 2);
  if (r() < 0.5) {
    ret(c("#5a6068"), x + 5, 44, 7, 10);
    ret(c("#7a8088"), x + 5, 44, 7, 1);
  }
  ret(c("#4a4a52"), x + 4, 61, 12, 1);
  ret(c("#4a4a52"), x + 15, 59, 2, 2);
  ret(c("#4a4a52"), x + 16, 58, 6, 1);
  ret(c("#2a2a30"), x + 15, 59, 9, 2);
  ret(noite ? "#ffd27a" : c("#d8d8d0"), x + 16, 61, 7, 1);
  // x + 19 is the middle of the lit strip, which covers x + 16 to x + 22.
  if (noite) luzes?.push({ x: x + 19, y: 61, tipo: "glow", cor: "#ffb050", r: 30, refl: true });
  if (r() < 0.4) ret(c(sorteia(r, ["#e8e0c8", "#f0d040", "#e8a0c0"])), x - 1, 114, 6, 8);
}

/** Light that falls from a lamp, wider and wider. */
function facho({ ret }: Pincel, x: number, luz: number): void {
  // Bands of 18 rows, each 12 wider than the last and moved 6 to the left, so they stay centred
  // under the lamp. The first is 8 wide at row 62; the sixth is 68 wide and starts at row 152, so
  // the bottom of the strip cuts it.
  for (let k = 0; k < 6; k++) ret(rgbaCor("#ffb060", 0.035 * luz), x + 15 - 6 * k, 62 + 18 * k, 8 + 12 * k, 18);
}

/** Utility poles with their wires and lamps, and street trees between them. */
export function postesRuaCen(Pal: PaletaCena, seed: number): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r, luzes) {
        for (const x of ARVORES) if (r() >= 0.25) arvore(g, Pal, r, x + Math.floor(8 * r()));
        // The last pole has no neighbour in the list: its wires run to where the first would stand
        // one strip further on, 60 + 1024 = 1084. That span is 256, like the others.
        for (const [i, a] of POSTES.entries()) fios(g, Pal, r, a, POSTES[i + 1] ?? POSTES[0] + P);
        for (const x of POSTES) poste(pincelCen(g, Pal), r, x, Pal.ehNoite, luzes);
      },
    },
    {
      seed: seed + 2,
      pinta(g) {
        if (Pal.ehNoite) for (const x of POSTES) facho(pincelCen(g, Pal), x, Pal.luz);
      },
    },
  ]);
}
