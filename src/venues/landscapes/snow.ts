/*
 * Paints a snowy landscape in two depths: a mountain range of two rows with haze after each, and a
 * village on rolling ground among pines. The exported generator yields the range first, then the
 * village. Both are built as lists of passes for camadaCen, and the passes that paint carry a seed
 * of their own. Inside a pass the order of the r() calls decides the layout, so an added call
 * moves whatever is drawn after it.
 */
import { type Pincel, pincelCen, modoDaRua, claCor, escCor, misCor, rgbaCor, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import { cam_ } from "../scenery";
import type { Camada, LuzCena, PinturaEmPartes } from "../scenery-records";
import { type Pico, picoCen } from "./mountains";
import { araucaria } from "./trees";

const P = 1024;

const LONGE: readonly Pico[] = [
  { x: 250, topo: 20, meia: 210 },
  { x: 470, topo: 6, meia: 240 },
  { x: 700, topo: 26, meia: 220 },
  { x: 900, topo: 12, meia: 230 },
  { x: P + 60, topo: 34, meia: 190 },
];
const PERTO: readonly Pico[] = [
  { x: 360, topo: 40, meia: 170 },
  { x: 610, topo: 46, meia: 200 },
  { x: 830, topo: 54, meia: 180 },
  { x: 1000, topo: 44, meia: 170 },
  { x: P + 150, topo: 52, meia: 190 },
];

/** Two rows of snow-capped mountains. */
function cordilheira(Pal: PaletaCena): PinturaEmPartes {
  const h = 136;
  // Snow keeps some of the light of the sky at night.
  const brilho = Pal.ehNoite ? 0.16 : 0;
  // Within this function the name means the pair of snow colours and hides the exported generator.
  // At night the lit side is lightened by 0.16 and the shaded side by half of that.
  const neve = { luz: claCor(Pal.c("#eef4fa"), brilho), sombra: claCor(Pal.c("#8ca8d0"), brilho / 2) };
  const fileira = (seed: number, picos: readonly Pico[], cor: string, desce: number) => ({
    seed,
    pinta(g: Pincel["g"], r: () => number): void {
      const p = pincelCen(g, Pal);
      const pedra = p.c(cor);
      for (const pico of picos)
        picoCen(p, r, pico, h, [claCor(pedra, 0.16), pedra, escCor(pedra, 0.3)], { ...neve, desce });
    },
  });
  return camadaCen(P, h, [
    fileira(27, LONGE, "#7088b4", 34),
    { nevoa: [Pal.nevoa, 0.2, 0.5] },
    fileira(28, PERTO, "#48608c", 24),
    { nevoa: [Pal.nevoa, 0.02, 0.3] },
  ]);
}

/** Timber-framed house with a steep roof, its chimney smoking. */
function enxaimel(
  { c, ret }: Pincel,
  r: () => number,
  x: number,
  base: number,
  Pal: PaletaCena,
  luzes: LuzCena[] | null,
): void {
  const w = 20 + Math.floor(8 * r());
  const parede = 11;
  const y = base - parede;
  ret(c("#e8e0d0"), x, y, w, parede);
  // When w is a multiple of 6, as with 24, the last beam would fall one px outside the wall; the
  // minimum pulls it back to w - 1.
  for (let k = 0; k <= w; k += 6) ret(c("#5a3a2a"), x + Math.min(k, w - 1), y, 1, parede);
  ret(c("#5a3a2a"), x, y + 5, w, 1);
  const alto = 13;
  for (let j = 0; j < alto; j++) {
    // Half the width of the roof in row j. With w = 20 it grows from 1 to 13 px, one per row, so
    // the eaves end 3 px beyond the wall on both sides.
    const meia = Math.round(((j + 1) * (w / 2 + 3)) / alto);
    const cx = x + Math.round(w / 2);
    ret(c("#a8482e"), cx - meia, y - alto + j, 2 * meia, 1);
    ret(c("#7a3020"), cx + Math.round(meia / 3), y - alto + j, meia - Math.round(meia / 3), 1);
    if (j < 4) ret(c("#eef4fa"), cx - meia, y - alto + j, meia, 1);
  }
  ret(c("#6a5a54"), x + w - 6, y - alto + 1, 3, 8);
  for (let k = 0; k < 6; k++) {
    // Each puff is fainter than the one below it, from 0.5 down to 0.15, and sits 3 px higher and
    // about 1 px further right.
    const fumo = rgbaCor(misCor(c("#d8dce4"), Pal.nevoa, 0.3), 0.5 - 0.07 * k);
    ret(fumo, x + w - 6 + k + Math.floor(2 * r()), y - alto - 3 * k - 2, 3 + (k >> 1), 3);
  }
  const janela = Pal.ehNoite ? "#ffd27a" : c("#5a7088");
  for (const dx of [3, w - 7]) ret(janela, x + dx, y + 1, 4, 4);
  if (Pal.ehNoite) luzes?.push({ x: x + (w >> 1), y: y + 3, tipo: "glow", cor: "#ffc870", r: 10 });
}

const CASAS = [150, 186, 330, 372, 404, 660, 700, 905];

/** A village among pines, under low fog. */
function vila(Pal: PaletaCena): PinturaEmPartes {
  const h = 96;
  return camadaCen(P, h, [
    {
      seed: 29,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        // Height of the ground, between 16 and 44 px. The two waves fit about 2 and 5 whole turns
        // into P, so the right end meets the left at the same height.
        const alt = (x: number): number => 30 + 9 * Math.sin((x * 12.566) / P) + 5 * Math.sin((x * 31.416) / P + 2);
        for (let x = 0; x < P; x++) {
          const y = h - Math.round(alt(x));
          p.ret(p.c("#3a5a4a"), x, y, 1, h - y);
          p.ret(p.c("#c8d8dc"), x, y, 1, 1 + (x % 7 < 3 ? 1 : 0));
        }
        for (let x = 10; x < P; x += 5 + Math.floor(13 * r())) {
          const base = h - Math.round(alt(x)) + 3 + Math.floor(10 * r());
          araucaria(p, r, x, base, 26 + Math.floor(20 * r()));
        }
        const aceso = pincelCen(g, Pal, modoDaRua(Pal));
        // Houses come after the pines and cover them. Their feet stand 12 px below the edge of the
        // ground, so they sit on the slope and not on the skyline.
        for (const x of CASAS) enxaimel(aceso, r, x, h - Math.round(alt(x)) + 12, Pal, luzes);
      },
    },
    { nevoa: [Pal.nevoa, 0.1, 0.4] },
    {
      seed: 30,
      pinta(g, r) {
        const { ret } = pincelCen(g, Pal);
        for (let i = 0; i < 26; i++) {
          const x = Math.floor(P * r());
          ret(rgbaCor(claCor(Pal.nevoa, 0.3), 0.3), x, 66 + Math.floor(26 * r()), 60 + Math.floor(140 * r()), 2);
        }
      },
    },
  ]);
}

/** Serra Fria: snow, pines and smoking chimneys. */
export function* neve(Pal: PaletaCena): Generator<Camada | null> {
  yield cam_(0.025, 40, yield* cordilheira(Pal));
  yield cam_(0.08, 76, yield* vila(Pal));
}
