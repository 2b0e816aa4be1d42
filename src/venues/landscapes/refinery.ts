/*
 * Paints a refinery in three depths, far to near: hills, a skyline of steel columns with burning
 * flares, and fuel tanks behind a fence. The exported generator drives it: yield* passes the steps
 * of the helpers on to the caller and takes their finished paintings, which then go to cam_. The
 * skyline is painted anew for each flame frame, and q changes just the fire. Painters push their
 * lights to luzes, which may be null, and add glows at night alone.
 */
import {
  pxDisco,
  pxText,
  type Pincel,
  pincelCen,
  modoDaRua,
  claCor,
  escCor,
  rgbaCor,
  type PaletaCena,
} from "../../shell";
import { morrosCen } from "../horizon/hills";
import { camadaCen } from "../layers";
import { cam_ } from "../scenery";
import { animada } from "./frames";
import type { Camada, LuzCena, PinturaEmPartes } from "../scenery-records";

const P = 1024;
const H = 150;

/**
 * Picked by k % 4, so the platform with k = 5 takes entry 1 again. Painted as they stand, without
 * c(), unlike the steel around them.
 */
const LAMPADAS = ["#fff0c0", "#ffd27a", "#fff0c0", "#9fe0ff"];

/** Column with platforms, ladders and a lamp on each of them. */
function coluna({ c, ret }: Pincel, x: number, w: number, topo: number, noite: boolean, luzes: LuzCena[] | null): void {
  const aco = c("#8a98a8");
  ret(aco, x, topo, w, H - topo);
  ret(claCor(aco, 0.3), x + 1, topo, 2, H - topo);
  ret(escCor(aco, 0.32), x + w - Math.ceil(w / 3), topo, Math.ceil(w / 3), H - topo);
  ret(aco, x + 2, topo - 2, w - 4, 2);
  // Platforms come every 15 px from topo + 10 while y is below H. With topo = 34 they lie at 44,
  // 59 and so on to 149, eight in all; k sets the colour and side of the lamp.
  for (let y = topo + 10, k = 0; y < H; y += 15, k++) {
    ret(c("#4a5058"), x - 3, y, w + 6, 2);
    ret(c("#e0b02a"), x - 3, y - 3, w + 6, 1);
    if (!noite) continue;
    ret(LAMPADAS[k % 4], k % 2 ? x - 3 : x + w + 2, y - 2, 1, 1);
    if (k % 2 === 0) luzes?.push({ x: x + (w >> 1), y: y - 2, tipo: "glow", cor: "#ffd890", r: 9 });
  }
}

function esfera({ g, c, ret }: Pincel, x: number, base: number, raio: number): void {
  const aco = c("#e0e0dc");
  // The legs come first so that the ball covers their upper ends. The lighter discs after it shift
  // up and to the left, which leaves the dark one showing as shade at the lower right.
  for (const dx of [-raio + 4, -4, 6, raio - 5]) ret(c("#6a7078"), x + dx, base - raio, 2, raio);
  pxDisco(g, x, base - raio - 4, raio, escCor(aco, 0.3));
  pxDisco(g, x - 2, base - raio - 5, raio - 3, aco);
  pxDisco(g, x - Math.round(raio / 3), base - raio - 4 - Math.round(raio / 3), Math.round(raio / 3), claCor(aco, 0.5));
  ret(c("#c8302a"), x - raio + 1, base - raio - 4, 2 * raio - 1, 2);
}

/** Where the flares burn: high enough to show a piece of their stacks over the stands. */
const TOCHAS = [
  [96, 3],
  [596, 2],
  [900, 5],
] as const;
const QUADROS = 3;

/** Three tongues of fire that lick to the right; each frame has its own. */
function chama({ g }: Pincel, x: number, y: number, q: number): void {
  for (const [cor, tam] of [
    ["#d8401a", 1],
    ["#ff8a20", 0.72],
    ["#ffe070", 0.42],
  ] as const) {
    for (let k = 0; k < 5; k++) {
      const alto = Math.round((4 + 4 * k) * tam);
      // Sideways shift from -1 to 2: for k = 2, 3, 4 it is 1, 0, -1 in frame 0 and 2, 1, 0 in
      // frame 1. It ignores tam, so the three colours sway together, while the two lowest discs
      // stay put on the stack.
      const treme = ((q * 5 + k * 3) % 4) - 1;
      pxDisco(g, x + 2 * k + (k > 1 ? treme : 0), y - alto, Math.max(1, Math.round((5 - 0.8 * k) * tam)), cor);
    }
  }
}

function torres(Pal: PaletaCena, q: number): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed: 35,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal, modoDaRua(Pal));
        const { c, ret } = p;
        for (const [x, topo] of TOCHAS) {
          ret(c("#7a7f88"), x, topo + 16, 3, H);
          for (let y = topo + 16; y < H; y += 8) ret(c("#5a5f68"), x - 3, y, 9, 1);
        }
        for (let x = 10; x < P - 20; ) {
          // Keeps room for the stacks: at x = 80 the flare at 96 is 16 px away, so x jumps to 110,
          // is still too close, and goes on from 140.
          if (TOCHAS.some(([t]) => Math.abs(t - x) < 26)) {
            x += 30;
            continue;
          }
          const w = 8 + Math.floor(9 * r());
          coluna(p, x, w, 34 + Math.floor(56 * r()), Pal.ehNoite, luzes);
          x += w + 8 + Math.floor(26 * r());
        }
        for (const y of [96, 104, 114]) {
          ret(c("#8a9098"), 0, y, P, 3);
          ret(c("#b8c0c8"), 0, y, P, 1);
        }
        for (let x = 0; x < P; x += 32) ret(c("#4a5058"), x, 92, 2, H - 92);
      },
    },
    { nevoa: [Pal.nevoa, 0.06, 0.2] },
    {
      seed: 36,
      pinta(g, _r, luzes) {
        const p = pincelCen(g, Pal);
        for (const [x, topo] of TOCHAS) {
          chama(p, x + 1, topo + 16, q);
          if (Pal.ehNoite) luzes?.push({ x: x + 4, y: topo + 6, tipo: "glow", cor: "#ff7a20", r: 46 });
        }
      },
    },
  ]);
}

/** Tanks of fuel behind a fence. */
function tancagem(Pal: PaletaCena): PinturaEmPartes {
  const h = 76;
  const base = h - 12;
  return camadaCen(P, h, [
    {
      seed: 41,
      pinta(g, _r, luzes) {
        const p = pincelCen(g, Pal, modoDaRua(Pal));
        const { c, ret } = p;
        ret(c("#6a6460"), 0, base - 2, P, 14);
        const tanque = (x: number, w: number, alt: number, nome: string): void => {
          const lata = c("#d8d4cc");
          ret(lata, x, base - alt, w, alt);
          ret(claCor(lata, 0.35), x + 4, base - alt, 4, alt);
          ret(escCor(lata, 0.28), x + w - Math.round(w / 4), base - alt, Math.round(w / 4), alt);
          // The roof widens downwards in three rows, inset by 12, 8 and 4 px on either side, so w
          // has to exceed 24; the narrowest tank here has 48.
          for (let j = 0; j < 3; j++)
            ret(escCor(lata, 0.08 * j), x + 4 * (3 - j), base - alt - 3 + j, w - 8 * (3 - j), 1);
          ret(c("#c8201a"), x, base - alt + 4, w, 9);
          pxText(g, nome, x + (w >> 1), base - alt + 6, c("#f2f0e8"), 1, "center");
          for (let k = 0; k < alt; k += 2) ret(c("#5a5f68"), x + w - 8 - Math.round(k / 2), base - k, 2, 1);
          if (Pal.ehNoite) luzes?.push({ x: x + 6, y: base - alt, tipo: "glow", cor: "#ffc070", r: 14 });
        };
        tanque(30, 62, 34, "METANOL");
        tanque(100, 48, 26, "ETANOL");
        esfera(p, 200, base, 15);
        esfera(p, 238, base, 15);
        tanque(290, 70, 30, "METANOL");
        esfera(p, 396, base, 17);
        tanque(440, 54, 36, "NITRO");
        tanque(530, 62, 28, "METANOL");
        esfera(p, 640, base, 15);
        esfera(p, 678, base, 15);
        tanque(730, 70, 34, "ALCOOL");
        tanque(812, 48, 26, "METANOL");
        esfera(p, 900, base, 17);
        tanque(940, 60, 32, "NITRO");
        for (let x = 0; x < P; x += 6) ret(rgbaCor(c("#2a2a30"), 0.7), x, base - 6, 1, 8);
        ret(c("#2a2a30"), 0, base - 6, P, 1);
      },
    },
    { nevoa: [Pal.nevoa, 0.08, 0.16] },
  ]);
}

/** The refinery that the methanol comes from. */
export function* refinaria(Pal: PaletaCena): Generator<Camada | null> {
  const longe = yield* morrosCen(Pal, 27, {
    h: 60,
    cor1: "#7a7a88",
    cor2: "#6a6a70",
    topo: "#82828a",
    base1: 28,
    amp1: 8,
    base2: 18,
    amp2: 6,
  });
  yield cam_(0.02, 86, longe);
  const { quadros, ...t } = yield* animada(QUADROS, (q) => torres(Pal, q));
  yield cam_(0.05, 40, t, { quadros, fps: 7 });
  yield cam_(0.1, 76, yield* tancagem(Pal));
}
