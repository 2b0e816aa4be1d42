import type { Contexto } from "../../platform";
import { hCen, rngCen, sorteia, claCor, escCor, CEN_JANELAS, type PaletaCena, retCen } from "../../shell";
import { camadaCen } from "../layers";
import type { LuzCena, PinturaEmPartes } from "../scenery-records";

const P = 1024;
const VOLTA = 6.2832;

/** Gullies run down a far ridge, one every so many px. */
const VAO = 32;

/** Cuts gullies into a ridge with its crest on row `crista(x)`: one side lies in the light, the other in the shade. */
function vincos(g: Contexto, P: number, cor: string, crista: (x: number) => number): void {
  const [luz, sombra] = [claCor(cor, 0.2), escCor(cor, 0.34)];
  g.globalCompositeOperation = "source-atop";
  for (let k = 0; k < P / VAO; k++) {
    const sorte = (n: number): number => hCen(17 * k + n);
    const x0 = VAO * (k + 0.15 + 0.7 * sorte(1));
    const [largo, fundo, torto] = [7 + 13 * sorte(2), 14 + 28 * sorte(3), 0.2 + 0.8 * sorte(4)];
    const topo = crista(Math.round(x0));
    for (let d = -6; d < fundo; d++) {
      const x = Math.round(x0 + torto * d + 2 * sorte(5 + (d >> 1)));
      retCen(g, luz, x - 3, topo + d, 3, 1);
      retCen(g, sombra, x, topo + d, Math.round(largo * (1 - Math.max(0, d) / fundo)), 1);
    }
  }
  g.globalCompositeOperation = "source-over";
}

/** Paints a ridge down to the bottom of the layer and returns its height at x; whole cycles make it tile. */
export function morroCen(
  g: Contexto,
  P: number,
  h: number,
  r: () => number,
  cor: string,
  topo: string | null,
  amp: number,
  base: number,
): (x: number) => number {
  const ondas = Array.from({ length: 5 }, (_, i) => {
    const freq = 1 + Math.floor(r() * (2 + 3 * i));
    return { freq, fase: r() * VOLTA, amp: amp / (1 + 1.15 * i) };
  });
  // Far away no trees hide how rough the crest is.
  if (!topo) ondas.push({ freq: 37, fase: 0, amp: 1.6 }, { freq: 89, fase: 0, amp: 1 });
  const alt = (x: number): number =>
    ondas.reduce((soma, o) => soma + o.amp * Math.sin((x * o.freq * VOLTA) / P + o.fase), base);
  const crista = (x: number): number => Math.max(0, Math.round(h - alt(x)));
  for (let x = 0; x < P; x++) {
    const y = crista(x);
    retCen(g, cor, x, y, 1, h - y);
    if (topo) retCen(g, topo, x, y, 1, 1);
  }
  if (!topo) vincos(g, P, cor, crista);
  return alt;
}

export interface OpcoesMorros {
  h?: number;
  /** Far ridge, near ridge and the top line of the near one. */
  cor1?: string;
  cor2?: string;
  topo?: string;
  amp1?: number;
  base1?: number;
  amp2?: number;
  base2?: number;
  /** Haze over both ridges, at the top. */
  nev?: number;
  /** Density of the houses on the near ridge, 0..1. */
  favela?: number;
}

/** Two ridges with haze between them. */
export function morrosCen(Pal: PaletaCena, seed: number, op: OpcoesMorros = {}): PinturaEmPartes {
  const { h = 90, nev = 0.4, amp1 = 16, base1 = 46, amp2 = 14, base2 = 30, favela } = op;
  const { cor1 = "#5a7a8a", cor2 = "#4a6a6a", topo = "#6a8a7a" } = op;
  return camadaCen(P, h, [
    { seed, pinta: (g, r) => void morroCen(g, P, h, r, Pal.c(cor1), null, amp1, base1) },
    { nevoa: [Pal.nevoa, 0.55, 0.75] },
    {
      seed: seed + 1,
      pinta: (g, r, luzes) => {
        const alt = morroCen(g, P, h, r, Pal.c(cor2), Pal.c(topo), amp2, base2);
        if (favela) favelaCen(g, Pal, P, h, rngCen(seed + 9), alt, luzes, favela);
      },
    },
    { nevoa: [Pal.nevoa, nev, nev + 0.2] },
  ]);
}

const CASAS = ["#b06a4a", "#c8b8a0", "#8a8f9a", "#d8c070", "#7a9ab0", "#c87a5a", "#e0d8c8"];

/** Small houses stacked down the slope of a ridge. */
export function favelaCen(
  g: Contexto,
  Pal: PaletaCena,
  P: number,
  h: number,
  r: () => number,
  alt: (x: number) => number,
  _luzes: LuzCena[] | null,
  densidade: number,
): void {
  for (let x = 0; x < P; x += 3 + Math.floor(r() * 4)) {
    const topo = Math.round(h - alt(x));
    if (topo > h - 14 || r() > densidade) continue;
    const casas = 1 + Math.floor(r() * 4);
    for (let k = 0; k < casas; k++) {
      const w = 3 + Math.floor(r() * 4);
      const hh = 3 + Math.floor(r() * 2);
      const y = topo + 2 + 4 * k + Math.floor(r() * 3);
      if (y + hh > h) break;
      casa(g, Pal, r, x, y, w, hh);
    }
    if (Pal.ehNoite && r() < 0.12) {
      retCen(g, "#ffb050", x, topo + 1 + Math.floor(r() * 10), 1, 1);
    }
  }
}

function casa(g: Contexto, Pal: PaletaCena, r: () => number, x: number, y: number, w: number, h: number): void {
  retCen(g, Pal.c(sorteia(r, CASAS)), x, y, w, h);
  retCen(g, Pal.c("#5a4a40"), x, y, w, 1);
  if (Pal.ehNoite) {
    if (r() >= 0.42) return;
    retCen(g, sorteia(r, CEN_JANELAS), x + 1 + Math.floor(r() * (w - 1)), y + 1 + Math.floor(r() * (h - 1)), 1, 1);
  } else if (r() < 0.5) {
    retCen(g, Pal.c("#3a3a44"), x + 1, y + 1, 1, 1);
  }
}
