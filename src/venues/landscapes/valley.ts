/*
 * Paints four layers of a valley landscape on tiles 1024 px wide and yields them from the farthest
 * to the nearest. Height functions measure the ground upwards from the bottom of a tile, so its
 * row is `h - alt(x)`; in the valley layer one such function serves terrain, forest, waterfall,
 * road and mast, which keeps them on the same slope. Painters run twice from the same seed to
 * close the seam and must therefore make the same random draws in both runs.
 */
import { pxDisco, type Pincel, pincelCen, modoDaRua, claCor, escCor, rgbaCor, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import { cam_ } from "../scenery";
import type { Camada, LuzCena, PinturaEmPartes } from "../scenery-records";
import { type Altura, ondulado, terreno } from "./ground";
import { mangueira } from "./trees";

const P = 1024;
const VERDES = ["#1e4a2c", "#285a34", "#34703e", "#48884a"];

/** Two steep flanks that leave the valley open around column `vale`. */
const encosta =
  (h: number, vale: number, boca: number, serrilha: Altura): Altura =>
  (x) => {
    // Distance from `vale` around the tile, 0 in that column and 1 half a period away; 1.5 * P
    // keeps the remainder positive for columns left of it. With `boca` 0.14 the floor stays flat
    // for about 71 columns on each side, and full height comes about 317 columns away, where d is
    // 0.62.
    const d = Math.abs(((x - vale + 1.5 * P) % P) - P / 2) / (P / 2);
    const sobe = Math.max(0, Math.min(1, (d - boca) / (0.62 - boca)));
    return h * (sobe * sobe * (3 - 2 * sobe)) + serrilha(x);
  };

/** Forest that covers everything under a ridge: light crowns towards the left of every fold. */
function mata({ g, c }: Pincel, r: () => number, h: number, alt: Altura, n: number): void {
  for (let i = 0; i < n; i++) {
    const x = Math.floor(P * r());
    const topo = h - Math.round(alt(x));
    const y = topo + 1 + Math.floor((h - topo) * r() ** 1.3);
    const ladeira = alt((x + 6) % P) - alt((x + P - 6) % P);
    // Ground that rises to the right faces left and turns lighter. On level ground the sum runs
    // from 0.32 to 2.52, tones 0 to 2; a rise of 5 px adds 0.9 and brings tone 3 within reach.
    const tom = Math.max(0, Math.min(3, Math.floor(1.2 + 0.18 * ladeira + 2.2 * (r() - 0.4))));
    pxDisco(g, x, y, 2 + Math.floor(3 * r()), c(VERDES[tom]));
  }
}

function cachoeira({ c, ret }: Pincel, r: () => number, x: number, de: number, ate: number): void {
  let w = 4;
  for (let y = de; y < ate; y++) {
    // On rows divisible by 9 the fall steps 0 to 2 px to the right and takes a new width, 5 px
    // near the top and at most 10. `x` itself moves, so the foam lies where the water lands.
    if (y % 9 === 0) {
      x += Math.floor(3 * r());
      w = 5 + Math.floor((6 * (y - de)) / (ate - de));
    }
    ret(c("#d8ecf4"), x, y, w, 1);
    ret(c("#ffffff"), x + Math.floor(w * r()), y, 1, 1);
    ret(c("#9ac4d4"), x + w - 1, y, 1, 1);
  }
  for (let i = 0; i < 10; i++) ret(rgbaCor(c("#e8f4f8"), 0.4), x - 10 + 2 * i, ate - 4 + (i % 3), 6, 3);
}

/** A stone railway bridge on round arches. */
function viaduto({ c, ret }: Pincel, de: number, ate: number, y: number, h: number): void {
  const pedra = c("#b8a890");
  const vao = 34;
  ret(pedra, de, y, ate - de, 7);
  ret(claCor(pedra, 0.25), de, y, ate - de, 1);
  ret(escCor(pedra, 0.3), de, y + 6, ate - de, 1);
  for (let x = de; x < ate; x += vao) {
    for (let k = 0; k < vao; k++) {
      // Columns 5 to 29 of the 34 lie inside the arch, the others are pier down to `h`. At k = 17
      // no stone hangs under the deck, at k = 5 there are 8 px of it.
      const u = (k - vao / 2) / (vao / 2 - 4);
      const arco = Math.abs(u) >= 1 ? h : y + 7 + Math.round(13 * (1 - Math.sqrt(1 - u * u)));
      ret(k > vao - 5 ? escCor(pedra, 0.25) : pedra, x + k, y + 7, 1, arco - y - 7);
    }
  }
}

/** The road to the summit: it turns at the end of every stretch, with a farm at some of the bends. */
function estrada(p: Pincel, h: number, alt: Altura, noite: boolean): void {
  const [de, ate] = [762, 948];
  for (let k = 0; k < 5; k++) {
    const y0 = 112 - 17 * k;
    const recuo = 16 * k;
    for (let x = de + recuo; x < ate - recuo; x++) {
      const t = (x - de - recuo) / (ate - de - 2 * recuo);
      // Even stretches climb to the right and odd ones to the left: the first goes from row 112 to
      // about 95, the second from about 95 at its right end to 78 at its left.
      const y = y0 - Math.round(17 * (k % 2 ? 1 - t : t));
      if (y < h - alt(x) + 5) continue;
      p.ret(p.c("#c8a070"), x, y, 1, 2);
      p.ret(p.c("#1e3a26"), x, y + 2, 1, 1);
    }
  }
  for (const [x, y] of [
    [946, 88],
    [790, 64],
    [900, 104],
  ]) {
    p.ret(p.c("#f0e8d8"), x, y - 7, 14, 7);
    p.ret(p.c("#c8c0b0"), x + 11, y - 7, 3, 7);
    for (let j = 0; j < 4; j++) p.ret(p.c("#b85a38"), x + 2 - j, y - 11 + j, 10 + 2 * j, 1);
    p.ret(noite ? "#ffd27a" : p.c("#4a5a6a"), x + 3, y - 5, 2, 2);
  }
}

function antena({ c, ret }: Pincel, x: number, base: number, luzes: LuzCena[] | null): void {
  const alto = 26;
  for (let y = 0; y < alto; y++) ret(c(Math.floor(y / 5) % 2 ? "#e8e8ec" : "#c8302a"), x, base - y, 2, 1);
  for (const dy of [12, 18]) ret(c("#d8dce4"), x - 3, base - dy, 4, 3);
  // The run at -P passes null for the lights, so the lamp is listed once.
  luzes?.push({ x, y: Math.max(0, base - alto), tipo: "pisca", cor: "#ff3020", r: 6, fase: 0 });
}

function longe(Pal: PaletaCena): PinturaEmPartes {
  const h = 130;
  return camadaCen(P, h, [
    {
      seed: 27,
      pinta: (g) =>
        terreno(
          pincelCen(g, Pal),
          P,
          h,
          encosta(62, 470, 0.06, ondulado(P, 40, [3, 6, 1], [7, 3, 2])),
          Pal.c("#5a8a8a"),
        ),
    },
    { nevoa: [Pal.nevoa, 0.5, 0.75] },
  ]);
}

const TRILHOS = 74;

function vale(Pal: PaletaCena): PinturaEmPartes {
  const h = 150;
  const alt = encosta(97, 470, 0.14, ondulado(P, 36, [4, 4, 0.5], [9, 3, 2], [13, 2, 4]));
  return camadaCen(P, h, [
    {
      seed: 28,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        terreno(p, P, h, alt, p.c("#285a34"), p.c("#5a9a54"));
        // Forest and waterfall draw from the same `r`: another number of trees also changes the
        // course of the water.
        mata(p, r, h, alt, 1900);
        cachoeira(p, r, 262, h - Math.round(alt(262)) + 12, 122);
        estrada(p, h, alt, Pal.ehNoite);
        antena(p, 866, h - Math.round(alt(866)) + 3, luzes);
        viaduto(pincelCen(g, Pal, modoDaRua(Pal)), 318, 318 + 9 * 34, TRILHOS, h);
      },
    },
    { nevoa: [Pal.nevoa, 0.14, 0.42] },
  ]);
}

/** The train that crosses the bridge now and then; the flanks of the valley hide it before and after. */
function trem(Pal: PaletaCena): PinturaEmPartes {
  const h = 12;
  return camadaCen(P, h, [
    {
      seed: 1,
      pinta(g, _r, luzes) {
        const { c, ret } = pincelCen(g, Pal);
        const vagao = (x: number, w: number, cor: string): void => {
          ret(c(cor), x, 2, w, 7);
          ret(claCor(c(cor), 0.3), x, 2, w, 1);
          for (let k = 2; k < w - 3; k += 5) ret(Pal.ehNoite ? "#ffe0a0" : c("#a8c8d8"), x + k, 4, 3, 2);
          ret(c("#1a1a20"), x + 2, 9, 4, 2);
          ret(c("#1a1a20"), x + w - 6, 9, 4, 2);
        };
        vagao(500, 26, "#c8302a");
        ret(c("#f2d21b"), 500, 6, 26, 1);
        for (let k = 0; k < 6; k++) vagao(528 + 26 * k, 24, k % 2 ? "#d8c8a0" : "#8a3a34");
        if (Pal.ehNoite) luzes?.push({ x: 500, y: 6, tipo: "glow", cor: "#fff0c0", r: 14 });
      },
    },
    { nevoa: [Pal.nevoa, 0.2, 0.2] },
  ]);
}

/** Coffee in rows along the slope, and the trees of the farm. */
function cafezal(Pal: PaletaCena): PinturaEmPartes {
  const h = 78;
  const alt = ondulado(P, 40, [2, 9, 0], [3, 5, 2]);
  return camadaCen(P, h, [
    {
      seed: 41,
      pinta(g, r) {
        const p = pincelCen(g, Pal);
        terreno(p, P, h, alt, p.c("#8a5a3a"), p.c("#6a9a4a"));
        for (let k = 0; k < 6; k++) {
          for (let x = 0; x <= P; x += 4) {
            // Four whole waves fit in P, so the sine has the same value at both edges of the tile.
            const y = h - Math.round(alt(x)) + 3 + 6 * k + Math.round(2 * Math.sin((x * 8 * Math.PI) / P + k));
            pxDisco(g, x, y, 2, p.c("#2a5a30"));
            p.ret(p.c("#4a8444"), x - 1, y - 1, 2, 1);
          }
        }
        for (let x = 26; x < P; x += 60 + Math.floor(120 * r()))
          mangueira(p, r, x, h - Math.round(alt(x)) + 4, 20 + Math.floor(14 * r()));
      },
    },
    { nevoa: [Pal.nevoa, 0.12, 0.26] },
  ]);
}

/** Vale do Ronco: steep green flanks, a waterfall and the railway bridge. */
export function* valeVerde(Pal: PaletaCena): Generator<Camada | null> {
  yield cam_(0.02, 44, yield* longe(Pal));
  // The wheels end 11 px down the train's tile, so 34 + 74 - 11 sets them on the deck of the
  // bridge, whose tile is at 34. Change these heights together. The train is yielded before the
  // valley, whose flanks have to cover it.
  yield cam_(0.0449, 34 + TRILHOS - 11, yield* trem(Pal), { deriva: 14 });
  yield cam_(0.045, 34, yield* vale(Pal));
  yield cam_(0.1, 94, yield* cafezal(Pal));
}
