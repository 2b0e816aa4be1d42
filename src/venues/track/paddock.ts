/*
 * Fills a strip behind the track by walking from left to right: a random draw picks a tent,
 * awning, transporter, group of flags or group of people, and the painter's return value says how
 * far to advance. All pieces share one random stream, so an added or removed draw changes
 * everything to its right. The first layer also notes pairs of neighbouring awnings, which the
 * last layer joins with bulbs at night; a haze layer lies between them.
 */
import {
  pxDisco,
  type Pincel,
  pincelCen,
  sombra,
  sorteia,
  claCor,
  escCor,
  rgbaCor,
  type PaletaCena,
  retCen,
} from "../../shell";
import { camadaCen } from "../layers";
import { pessoaMiniCen } from "../people/people";
import type { LuzCena, PinturaEmPartes } from "../scenery-records";
import { modoDaPista } from "./track-signs";

const P = 1024;
const H = 62;
const CHAO = 60;
const FIM = 964;

const EQUIPES = ["#c8201a", "#1f60c8", "#e0b02a", "#2f8a55", "#e2661f", "#7a3aa8", "#14131c", "#39b8c8"];
const BAUS = ["#e8e8ec", "#c8c8d0", "#1c1c22", "#c8201a", "#1f60c8"];
const PENAS = ["#d8261a", "#123a7a", "#f2c21b", "#3b1d6e", "#1f8a3a", "#e0559a"];
const BALOES = ["#c8201a", "#e0b02a", "#1f60c8"];
const LAMPADAS = ["#ff5040", "#ffd040", "#40d0ff", "#60ff80", "#ff80ff"];

/** A string of bulbs between two awnings. */
type Varal = readonly [x0: number, x1: number];
/**
 * Both the top row of a team awning and the row where the bulb strings are tied.
 */
const VARAL_Y = 30;

interface Patio extends Pincel {
  Pal: PaletaCena;
  r(): number;
  luzes: LuzCena[] | null;
}

/** Shade under a roof; at night there is light in it. */
function interior({ Pal, ret }: Patio, x: number, w: number, escuro: number): void {
  ret(sombra(escuro), x + 1, 40, w - 2, 20);
  if (Pal.ehNoite) ret(rgbaCor("#ffe0a0", 0.45), x + 1, 40, w - 2, 20);
}

function carrinho({ c, ret }: Patio, cor: string, x: number, w: number, cabine: number): void {
  ret(cor, x, 53, w, 4);
  ret(cor, x + 4, 50, cabine, 3);
  for (const rx of [x + 2, x + Math.round(0.74 * w)]) ret(c("#14131c"), rx, 57, 3, 3);
}

/**
 * Returns the distance to the next piece: the tent's 24 to 33 columns plus a gap of 3 to 8.
 */
function tendaBranca(p: Patio, x: number): number {
  const { c, ret, r, Pal, luzes } = p;
  const w = 24 + Math.floor(10 * r());
  interior(p, x, w, 0.22);
  const branco = c("#f2f0e8");
  const escuro = c("#c8c6c0");
  const meio = Math.round(x + w / 2);
  for (let j = 0; j <= 8; j++) {
    // The roof widens from 2 columns at the peak to the full `w` at row 36. The darker colour then
    // covers everything right of the middle.
    const meia = (j / 8) * (w / 2 - 1);
    const de = Math.round(x + w / 2 - 1 - meia);
    const ate = Math.round(x + w / 2 + 1 + meia);
    ret(branco, de, 28 + j, ate - de, 1);
    ret(escuro, meio, 28 + j, ate - meio, 1);
  }
  ret(c("#6a6a72"), meio, 25, 1, 3);
  ret(branco, x, 37, w, 3);
  ret(escuro, x, 39, w, 1);
  for (const px of [x, x + w - 1]) ret(c("#8a8a90"), px, 40, 1, 20);
  if (r() < 0.6) carrinho(p, c(sorteia(r, EQUIPES)), x + 4, 16, 7);
  if (Pal.ehNoite) luzes?.push({ x: x + Math.round(w / 2), y: 42, tipo: "glow", cor: "#ffe8c0", r: 12 });
  return w + 3 + Math.floor(6 * r());
}

/**
 * `centro` is handed back as well because the bulb strings are tied there.
 */
function toldoDeEquipe(p: Patio, x: number): { avanco: number; centro: number } {
  const { c, ret, r, Pal, luzes } = p;
  const w = 28 + Math.floor(14 * r());
  const cor = c(sorteia(r, EQUIPES));
  interior(p, x, w, 0.25);
  for (let j = 0; j <= 4; j++) ret(j % 2 ? cor : claCor(cor, 0.15), x + 8 - j, VARAL_Y + j, w - 16 + 2 * j, 1);
  ret(cor, x, 35, w, 4);
  // White takes 3 of every 6 columns. The minimum trims the last stripe at the edge: with `w` 31
  // the one at offset 30 is a single column.
  for (let k = x; k < x + w; k += 6) ret(c("#f2f0e8"), k, 35, Math.min(3, x + w - k), 4);
  for (const px of [x, x + w - 1]) ret(c("#8a8a90"), px, 39, 1, 21);
  if (r() < 0.7) carrinho(p, c(sorteia(r, EQUIPES)), x + 5, 18, 8);
  const centro = x + Math.round(w / 2);
  if (Pal.ehNoite) luzes?.push({ x: centro, y: 42, tipo: "glow", cor: "#ffd890", r: 14 });
  return { avanco: w + 4 + Math.floor(8 * r()), centro };
}

function carreta({ g, c, ret, r }: Patio, x: number): number {
  let w = 52 + Math.floor(22 * r());
  const bau = c(sorteia(r, BAUS));
  ret(bau, x, 40, w, 15);
  ret(claCor(bau, 0.2), x, 40, w, 1);
  ret(c(sorteia(r, EQUIPES)), x, 48, w, 3);
  const roda = (rx: number): void => pxDisco(g, rx, 57, 3, c("#14131c"));
  roda(x + 8);
  roda(x + 15);
  if (r() < 0.5) {
    ret(c("#e8e8ec"), x + w, 43, 14, 12);
    ret(c("#3a4a5a"), x + w + 8, 45, 5, 4);
    roda(x + w + 8);
    // The cab counts towards the width, so the next piece starts beyond it.
    w += 14;
  }
  return w + 6 + Math.floor(10 * r());
}

function penas({ c, ret, r }: Patio, x: number): number {
  for (let k = 0; k < 3; k++) {
    const px = x + 7 * k;
    const cor = c(sorteia(r, PENAS));
    const alt = 26 + Math.floor(8 * r());
    ret(c("#6a6a72"), px, CHAO - alt, 1, alt);
    for (let j = 0; j <= alt - 7; j++) {
      // The sine makes the feather narrow at both ends: with `alt` 26 it is 1 wide at the top, 4
      // around `j` 10 and 1 again at the bottom.
      const w = Math.min(4, 1 + Math.floor(4 * Math.sin((3.1 * j) / (alt - 6))));
      ret(j % 6 < 3 ? cor : claCor(cor, 0.4), px + 1, CHAO - alt + j, w, 1);
    }
  }
  return 24;
}

/** A column of balloons, every other one white. */
function balao({ g, c, ret }: Patio, x: number, cor: string): void {
  // Pairs sit at rows 57, 51, 45, 39 and 33, leaving room for the single balloon at 26.
  for (let y = CHAO - 3, k = 0; y >= 30; y -= 6, k++) {
    const bola = k % 2 ? c("#f2f0e8") : cor;
    for (const dx of [-3, 3]) pxDisco(g, x + dx, y, 3, dx > 0 ? escCor(bola, 0.16) : bola);
    ret(claCor(bola, 0.5), x - 4, y - 2, 1, 1);
  }
  pxDisco(g, x, 26, 4, cor);
}

/** The paddock behind the track: tents, transporters, feather flags and people. */
export function boxesCen(Pal: PaletaCena, seed: number, festa = false): PinturaEmPartes {
  // Filled while the first layer is painted and read by the third, so that order has to hold.
  const varais: Varal[] = [];
  const m = modoDaPista(Pal);
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r, luzes) {
        const p: Patio = { ...pincelCen(g, Pal, m), Pal, r, luzes };
        // Centre of the last awning that a string can still start from. Tents and transporters
        // clear it; flags and people do not, so awning, flags, awning gets a string, but awning,
        // transporter, awning gets none.
        let toldo: number | null = null;
        for (let x = 4; x < FIM; ) {
          const tipo = r();
          if (tipo < 0.22) {
            x += tendaBranca(p, x);
            toldo = null;
          } else if (tipo < 0.45) {
            const { avanco, centro } = toldoDeEquipe(p, x);
            if (toldo !== null && luzes) varais.push([toldo, centro]);
            toldo = centro;
            x += avanco;
          } else if (tipo < 0.68) {
            x += carreta(p, x);
            toldo = null;
          } else if (tipo < 0.85) x += penas(p, x);
          else {
            for (let k = 0; k < 4; k++) pessoaMiniCen(g, x + 4 * k + Math.floor(2 * r()), CHAO, Pal, r, m);
            x += 20;
          }
        }
        // Balloon draws come after the whole walk, so an event leaves the paddock's own
        // arrangement unchanged.
        if (!festa) return;
        for (let x = 0; x < P; x += 160 + Math.floor(80 * r())) {
          balao(p, x, p.c(sorteia(r, BALOES)));
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.18, 0.26] },
    {
      seed: seed + 2,
      pinta(g) {
        if (!Pal.ehNoite) return;
        for (const [x0, x1] of varais) {
          for (let i = 2; i < x1 - x0; i += 4) {
            const t = i / (x1 - x0);
            // The string sags by a quarter of 8, so its middle hangs at row 32, two below its
            // ends.
            retCen(g, LAMPADAS[Math.floor(i / 4) % 5], x0 + i, Math.round(VARAL_Y + 8 * t * (1 - t)), 1, 1);
          }
        }
      },
    },
  ]);
}
