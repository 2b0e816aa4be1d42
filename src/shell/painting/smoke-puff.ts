import type { Contexto, Tela } from "../../platform";
import { pxDisco } from "../pixel/primitives";
import { hx2 } from "./colours";
import { chaveDaLuz, type PaletaCena } from "./palettes";
import { tonsFumacaBurn } from "./smoke-colours";
import { pxElipse, sprCen } from "./sprites";

type Lobo = readonly [dx: number, dy: number, raio: number];

/** Discs around the middle of a puff, as fractions of its radius. */
const FORMAS: readonly (readonly Lobo[])[] = [
  [
    [-0.45, -0.2, 0.55],
    [0.4, -0.3, 0.5],
    [0.1, 0.35, 0.5],
  ],
  [
    [-0.35, 0.25, 0.55],
    [0.35, -0.35, 0.55],
    [0.45, 0.3, 0.4],
    [-0.4, -0.4, 0.4],
  ],
  [
    [0, -0.45, 0.55],
    [-0.45, 0.2, 0.45],
    [0.45, 0.2, 0.5],
  ],
  [
    [-0.3, -0.35, 0.5],
    [0.4, 0.05, 0.55],
    [-0.25, 0.4, 0.45],
  ],
];

const cinza = (c0: number, dr: number, dg: number, db: number): string =>
  "#" + [dr, dg, db].map((d) => hx2(c0 + d)).join("");

function tonsDe(t: number, cor: string, Pal?: PaletaCena | null): [fora: string, dentro: string] {
  const c0 = 196 + Math.round(11 * t);
  const tons = (cor && tonsFumacaBurn(cor, c0)) || [cinza(c0, -30, -30, -20), cinza(c0, 20, 20, 26)];
  return Pal?.ehNoite ? [Pal.c(tons[0], 1), Pal.c(tons[1], 1)] : [tons[0], tons[1]];
}

/** Plain doubles on purpose: the product passes 2^53 and its rounding belongs to the pattern. */
function sorteioDaBorda(semente: number): () => number {
  let s = semente;
  return () => {
    s = (s * 1103515245 + 12345) & 2147483647;
    return s / 2147483647;
  };
}

/** Pixels and holes along the rim keep the puff from being a ball. */
function bordaRota(g: Contexto, r: number, c: number, fora: string, semente: number): void {
  const sorte = sorteioDaBorda(semente);
  const ponto = (de: number, mais: number): [number, number] => {
    const a = 6.283 * sorte();
    const d = r * (de + mais * sorte());
    return [Math.round(c + d * Math.cos(a)), Math.round(c + d * Math.sin(a))];
  };
  g.fillStyle = fora;
  for (let i = 0; i < 1.5 * r; i++) g.fillRect(...ponto(0.85, 0.2), 1, 1);
  for (let i = 0; i < r; i++) g.clearRect(...ponto(0.62, 0.12), 1, 1);
}

/** Shapes that a puff comes in. */
export const FORMAS_DE_FUMACA = FORMAS.length;

/** Paints a puff of radius r in shape `v` on a picture of 2 r + 3 px. */
function pintaTufo(g: Contexto, r: number, v: number, fora: string, dentro: string, semente: number): void {
  const c = r + 1;
  if (r < 3) {
    pxDisco(g, c, c, r, fora);
    return;
  }
  pxDisco(g, c, c, Math.round(0.7 * r), fora);
  for (const [dx, dy, raio] of FORMAS[v])
    pxDisco(g, c + Math.round(dx * r), c + Math.round(dy * r), Math.max(1, Math.round(raio * r)), fora);
  g.globalAlpha = 0.8;
  pxDisco(g, c - Math.round(0.25 * r), c - Math.round(0.3 * r), Math.max(1, Math.round(0.45 * r)), dentro);
  const [dx, dy, raio] = FORMAS[v][0];
  const luzR = Math.max(1, Math.round(0.5 * raio * r));
  pxDisco(g, c + Math.round(0.8 * dx * r), c + Math.round(0.8 * dy * r), luzR, dentro);
  g.globalAlpha = 1;
  bordaRota(g, r, c, fora, semente);
}

/** A puff in two colours of the caller's, drawn with its corner at (x - r - 1, y - r - 1). */
export const sprTufoCen = (r: number, v: number, fora: string, dentro: string): Tela =>
  sprCen(`tufo${r}|${v}|${fora}|${dentro}`, 2 * r + 3, 2 * r + 3, (g) =>
    pintaTufo(g, r, v, fora, dentro, 31 * r + 7 * v),
  );

/**
 * Smoke puff of radius r, drawn with its corner at (x - r - 1, y - r - 1). `tom` 0..1 picks shade and shape; a
 * burnout colour has fewer of both, so that the sprites stay few.
 */
export function sprFumacaCen(r: number, tom: number, Pal?: PaletaCena | null, cor = ""): Tela {
  let t = tom < 0.33 ? 0 : tom < 0.66 ? 1 : 2;
  let v = Math.floor(997 * tom) % FORMAS.length;
  if (cor) {
    r = Math.max(2, Math.round(r / 2) * 2);
    t = 1;
    v %= 2;
  }
  const luz = Pal ? Pal.periodo + (Pal.chuva ? "c" : "") : "x";
  return sprCen(`fu${r}|${t}|${v}${luz}${cor}`, 2 * r + 3, 2 * r + 3, (g) => {
    const [fora, dentro] = tonsDe(t, cor, Pal);
    pintaTufo(g, r, v, fora, dentro, 31 * r + 7 * v + t);
  });
}

/** Reflection of a light on wet asphalt, frame 0 or 1: a soft streak with ripples across it. */
export function sprReflexoCen(cor: string, v: number): Tela {
  return sprCen("refl" + cor + v, 9, 132, (g) => {
    g.fillStyle = cor;
    for (let y = 0; y < 132; y += 2) {
      const k = 1 - y / 132;
      g.globalAlpha = 0.16 * k * k;
      g.fillRect(2, y, 5, 2);
      g.fillRect(3, y, 3, 2);
      if ((y / 2 + 2 * v) % 5 === 0) continue;
      const w = 1 + Math.round(4 * k);
      g.globalAlpha = 0.3 * k * k;
      g.fillRect(4 + Math.round(1.6 * Math.sin(0.42 * y + 2.1 * v)) - Math.floor(w / 2), y, w, 1);
    }
  });
}

/** A puddle on wet asphalt. */
export function sprPocaCen(Pal: PaletaCena): Tela {
  return sprCen("poca" + chaveDaLuz(Pal), 72, 12, (g) => {
    g.globalAlpha = 0.32;
    pxElipse(g, 36, 6, 35, 5, "#08101e");
    g.globalAlpha = 0.2;
    pxElipse(g, 34, 5, 27, 3, Pal.horiz);
    g.globalAlpha = 0.22;
    g.fillStyle = "#ffffff";
    g.fillRect(20, 3, 16, 1);
    g.fillRect(44, 6, 8, 1);
  });
}
