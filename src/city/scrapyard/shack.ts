/*
 * Paints the owner's shack in layers: back wall, goods and signs on it, chair, counter, then the
 * roof and posts in front, with the bulb last. `barraco` samples one light at (540, 150) for the
 * inside; the roof and posts take theirs elsewhere. Of its painters `prateleiras` alone uses the
 * shared `R`.
 */
import { pxDisco } from "../../shell";
import { pxR, pxRets, rngCena } from "../art";
import { balcao } from "./counter";
import type { CenaDoDesmanche, Cor } from "./light";
import { textoPintadoDesm } from "./painted-lettering";

function paredeDeDentro({ g, escuro }: CenaDoDesmanche, C: Cor): void {
  pxR(g, 452, 104, 178, 96, escuro("#2a2228"));
  for (let x = 452; x < 630; x += 12) pxR(g, x, 112, 1, 88, escuro("#221c22"));
  pxR(g, 456, 112, 170, 88, C("#5a4a3a"));
  for (let y = 118; y < 200; y += 8) pxR(g, 456, y, 170, 0.5, C("#4a3a2c"));
}

const CALOTAS = ["#c8ccd4", "#a8aeb8", "#d8dce4"];

function calotas({ g }: CenaDoDesmanche, C: Cor): void {
  for (let i = 0; i < 7; i++) {
    // Hubcaps hang 20 px apart and alternate between y 126 and 132, while the three colours
    // repeat, so the first, fourth and seventh match.
    const [cx, cy] = [470 + 20 * i, 126 + 6 * (i % 2)];
    pxDisco(g, cx, cy, 6, "#0a0a0e");
    pxDisco(g, cx, cy, 5, C(CALOTAS[i % 3]));
    pxDisco(g, cx, cy, 2, C("#6a707c"));
    for (let k = 0; k < 6; k++) {
      const a = (k * Math.PI) / 3;
      pxR(g, Math.round(cx + 4 * Math.cos(a)), Math.round(cy + 4 * Math.sin(a)), 1, 1, C("#7a808c"));
    }
  }
}

function prateleiras({ g, R }: CenaDoDesmanche, C: Cor): void {
  for (const x of [566, 623]) pxR(g, x, 140, 1, 34, C("#6a4a2a"));
  for (const y of [148, 166]) {
    pxR(g, 566, y + 2, 58, 0.5, "#0a0a0e");
    pxR(g, 566, y, 58, 2, C("#8a6a3a"));
    for (let i = 0; i < 6; i++) {
      const x = 568 + 9 * i;
      // One draw decides the kind of item: below 0.35 a round one, below 0.7 a tall box, otherwise
      // a lower one with a cap. The two shelves take twelve draws from `R` in total, whatever
      // comes out.
      const t = R();
      if (t < 0.35) {
        pxDisco(g, x + 3, y - 4, 3, "#0a0a0e");
        pxDisco(g, x + 3, y - 4, 2, C("#e8e0b0"));
      } else if (t < 0.7) {
        pxR(g, x - 0.5, y - 6.5, 6, 6.5, "#0a0a0e");
        pxR(g, x, y - 6, 5, 6, C("#8a8e98"));
      } else {
        pxR(g, x - 0.5, y - 5.5, 6, 5.5, "#0a0a0e");
        pxR(g, x, y - 5, 5, 5, C("#a08a5a"));
        pxR(g, x + 1.5, y - 7, 2, 2, "#2a2a30");
      }
    }
  }
}

/** x, y, width, text, board, letters. */
const PLACAS = [
  [460, 138, 100, "GARANTIA: ATE O PORTAO", "#f2f0e8", "#b3262c"],
  [476, 152, 70, "FIADO SO AMANHA", "#e0b02a", "#14131c"],
] as const;

function placasPenduradas({ g }: CenaDoDesmanche, C: Cor): void {
  for (const [x, y, w, txt, tabua, letra] of PLACAS) {
    pxR(g, x + w / 2, y - 3, 0.5, 3, "#0a0a0e");
    pxR(g, x, y, w, 11, "#0a0a0e");
    pxR(g, x + 1, y + 1, w - 2, 9, C(tabua));
    // The board's x is also the seed, so both signs get their own wobble and drips, and moving a
    // board sideways changes its lettering.
    textoPintadoDesm(g, txt, x + w / 2, y + 3, C(letra), 1, rngCena(x));
  }
}

/** x and length of the corrosion under the eave. */
const FERRUGEM = [
  [470, 7],
  [498, 10],
  [541, 6],
  [580, 9],
  [612, 5],
] as const;

function telhado({ g, em }: CenaDoDesmanche): void {
  // The light does not reach up here: at (540, 100) `luzDoPatio` is 0, against about 0.39 at the
  // point used for the wall.
  const C = em(540, 100);
  pxR(g, 446, 94, 190, 12, "#0a0a0e");
  // Two light and two dark columns in turn give the corrugated look.
  for (let x = 447; x <= 635; x++) pxR(g, x, 95, 1, 10, C(x % 4 < 2 ? "#8a909a" : "#6a707a"));
  for (const [x, comp] of FERRUGEM) pxR(g, x, 98, 1.5, comp, C("#9a5a2a"));
  pxR(g, 446, 95, 190, 1, C("#c8ccd4"));
  // Painted after the corrosion, so the eave's dark edge crosses the longer streaks.
  pxR(g, 446, 105, 190, 2, "#0a0a0e");
  for (const x of [450, 626]) {
    const P = em(x, 150);
    pxRets(
      g,
      [
        [0, 106, 6, 94, "#0a0a0e"],
        [1, 106, 4, 94, P("#5a4a3a")],
        [1, 106, 1, 94, P("#7a6a5a")],
      ],
      x,
    );
  }
}

/** The owner's shack: goods on its walls, the counter in front, the lamp over it. */
export function barraco(cena: CenaDoDesmanche): void {
  const { g, em } = cena;
  const C = em(540, 150);
  paredeDeDentro(cena, C);
  calotas(cena, C);
  prateleiras(cena, C);
  placasPenduradas(cena, C);
  pxRets(g, [
    [576, 178, 30, 18, "#0a0a0e"],
    [577, 179, 28, 16, C("#5a6a5a")],
    [580, 174, 18, 5, "#0a0a0e"],
    [581, 175, 16, 3, C("#b03a2a")],
    [579, 196, 3, 4, "#0a0a0e"],
    [600, 196, 3, 4, "#0a0a0e"],
  ]);
  balcao(cena, C);
  telhado(cena);
  pxR(g, 540, 106, 0.5, 6, "#0a0a0e");
  pxR(g, 538, 111, 5, 3, "#0a0a0e");
  // The bulb keeps a fixed colour because it is the light itself. Its centre (540, 115) is
  // repeated in `brilhosDoPatio`, and the flicker in `vivoDesmancheHub` covers this spot, so they
  // have to move together.
  pxDisco(g, 540, 115, 2, "#fff2c8");
}
