/*
 * Works out a helmet's colour point by point and turns it into pixels. `pontosCapacete` asks
 * `corCapacete` for the middle of every pixel; that function tests the parts from the topmost
 * down, and the first that holds the point decides. What remains is bare shell, where the round
 * form gives a shade 0..3 and the livery's pattern turns shade and colours into the final tone.
 * Nothing is stored or random, so an id and a scale give the same picture each time.
 */
import type { Rgb } from "../driver/driver-record";
import { CAPACETE_DE, CAPACETES, type LivreaCapacete } from "./helmet-catalogue";
import type { Pixels } from "../measure/pixels";
import { pixelsContornados } from "../drawing/outlined-pixels";
import { dentroPolP, elipseP, hexRgbP, mixP } from "../drawing/primitives";

// Helmets are drawn by formula in a space of 32 × 32 units, seen from the left, the visor towards the car's front.
// Colours run unrounded through the mixing; the pixels round them.

const LADO = 32;

const ESCURO: Rgb = [20, 20, 26];
const CINZA: Rgb = [70, 74, 88];
/**
 * Shadows mix towards this blue-black and not towards pure black.
 */
const NOITE: Rgb = [10, 8, 26];
const BRANCO: Rgb = [255, 255, 255];

/**
 * The right side runs past the shell on purpose of the shape; `naViseira` rounds it off with a
 * circle.
 */
const VISEIRA_CAP: readonly (readonly [number, number])[] = [
  [15, 9.1],
  [28, 9.1],
  [28, 17.6],
  [15.4, 17.6],
  [12.7, 15.4],
  [12.5, 12.4],
];

/** Reflections on the shell: x0, y0, x1, y1. */
const BRILHO_CAP = [
  [7, 8, 9, 9],
  [9, 7, 11, 8],
  [11, 6, 16, 7],
  [17, 6, 18, 7],
] as const;

/** Dark, middle and light tone of a visor. */
type TonsViseira = readonly [escuro: Rgb, meio: Rgb, claro: Rgb];
/**
 * Besides the glass, the light tone also colours the pivot's centre and, on the "arco" pattern,
 * the shell's reflections.
 */
const VISEIRA: Record<"ouro" | "espelho" | "arco" | "fume", TonsViseira> = {
  ouro: [
    [74, 52, 12],
    [176, 134, 40],
    [255, 236, 160],
  ],
  espelho: [
    [58, 64, 80],
    [128, 140, 164],
    [236, 242, 252],
  ],
  arco: [
    [34, 24, 70],
    [78, 100, 200],
    [206, 240, 255],
  ],
  fume: [
    [16, 20, 30],
    [44, 60, 90],
    [170, 204, 240],
  ],
};

/**
 * The circle ends at x = 14.6 + 11.6 = 26.2, so the polygon's edge at 28 is replaced by a curve.
 */
const naViseira = (x: number, y: number): boolean =>
  dentroPolP(VISEIRA_CAP, x, y) && Math.hypot(x - 14.6, y - 13.8) <= 11.6;

/**
 * `u` is constant along a diagonal, which makes two slanted glints: (21.5, 12.5) gives 34 and is
 * light, (23, 12.5) gives 35.5 and falls between them. They are tested before the level bands,
 * which would otherwise cover them.
 */
function corDaViseira(x: number, y: number, [escuro, meio, claro]: TonsViseira): Rgb {
  const u = x + y;
  if (y >= 10.2 && y < 15 && ((u >= 33 && u < 35) || (u >= 36 && u < 37))) return claro;
  if (y < 11) return meio;
  if (y < 13) return mixP(escuro, meio, 0.42);
  return y >= 16.6 ? ESCURO : escuro;
}

/** Shade of the round shell at a point: 0 light to 3 dark. */
function sombraDoCasco(x: number, y: number): number {
  if (y >= 24.4) return 3;
  let nx = (x - 14.8) / 12.3;
  let ny = (y - 13.8) / 11.6;
  // The chin reaches beyond the round shell; such points are drawn back to its rim, where the
  // surface faces sideways.
  const longe = Math.max(1, Math.hypot(nx, ny));
  nx /= longe;
  ny /= longe;
  // Light falls from above and a little from the front. The centre gets 0.6 and shade 1; at y =
  // 6.84 above it, 0.45 + 0.48 = 0.93 gives shade 0.
  const luz = 0.25 * nx - 0.75 * ny + 0.6 * Math.sqrt(Math.max(0, 1 - nx * nx - ny * ny));
  const t = luz > 0.86 ? 0 : luz > 0.34 ? 1 : luz > -0.05 ? 2 : 3;
  // The crease under the visor catches light.
  return y >= 17.6 && y < 18.6 && x > 15.6 ? Math.max(0, t - 1) : t;
}

/** A colour in shade `t`, out of `n` tones, with shadows of strength `k`. */
function tom(cor: Rgb, t: number, n = 4, k = 1): Rgb {
  // Only four tones lighten shade 0. With three it stays the plain colour, and with two, shades 2
  // and 3 share one shadow. `k` scales the mix: 0.44 at 0.55 becomes 0.242.
  if (t === 0) return n >= 4 ? mixP(cor, BRANCO, 0.2) : cor;
  if (t === 1) return cor;
  if (n === 2) return mixP(cor, NOITE, 0.34 * k);
  return mixP(cor, NOITE, (t === 2 ? 0.24 : 0.44) * k);
}

/**
 * Hue in turns, saturation and brightness 0..1, to red, green and blue. Hue 0 at full strength
 * gives 255, 0, 0.
 */
function doMatiz(h: number, s: number, v: number): Rgb {
  const canal = (n: number): number => {
    const k = (n + 6 * h) % 6;
    return 255 * (v - v * s * Math.max(0, Math.min(k, 4 - k, 1)));
  };
  return [canal(5), canal(3), canal(1)];
}

/**
 * Shell colour first, then the livery's second and third. A pattern gets the shade and must apply
 * it itself.
 */
type Cores = readonly [c: Rgb, f: Rgb, g: Rgb];
type Padrao = (x: number, y: number, t: number, cores: Cores) => Rgb;

const LISO: Padrao = (_x, y, t, [c, f]) =>
  (y >= 19 && y < 22) || (y >= 23 && y < 24) ? tom(f, t, 3, 0.55) : tom(c, t);

const PADROES: Readonly<Record<NonNullable<LivreaCapacete["t"]>, Padrao>> = {
  listras: (x, y, t, [c, f]) => {
    // The remainder keeps its sign in JavaScript; adding 9 and taking it again holds `u` in 0..9.
    // At (10, 9) it is 1.02, inside a stripe; at (10, 12) it is 3.6, outside.
    const u = ((((x - 2) * 0.5 + (y - 2) * 0.86) % 9) + 9) % 9;
    return u < 2.6 && y < 22 ? tom(f, t, 3, 0.7) : tom(c, t);
  },
  xadrez: (x, y, t, [c, f]) => {
    const inclina = (y - 14) * 0.2;
    if (x >= 15.2 + inclina) return tom(c, t, 3, 0.8);
    if (x >= 13.2 + inclina) return tom([200, 32, 26], t, 2);
    // Squares are 3.1 units wide: at (10, 14) the numbers 3 and 4 add up to an odd 7, so the
    // second colour is used.
    return (Math.floor(x / 3.1) + Math.floor(y / 3.1)) % 2 ? tom(f, t, 2) : tom(c, t, 3, 0.8);
  },
  camu: (x, y, t, [c, f, g]) => {
    const s1 = Math.sin(0.62 * x + 1.3) + Math.sin(0.74 * y + 0.21 * x) + Math.sin(0.41 * (x - y) + 2.2);
    const s2 = Math.sin(0.9 * x - 0.5 * y) + Math.cos(0.83 * y + 0.7);
    if (s1 > 1.05) return tom(f, t, 2);
    if (s2 > 1.15) return tom(g, t, 2);
    return s1 < -1.5 ? [36, 38, 30] : tom(c, t, 3);
  },
  arco: (x, y, t) => {
    const volta = Math.atan2(y - 15, x - 13) / (2 * Math.PI);
    // The added 1.5 keeps the angle positive before the remainder is taken; six equal steps of hue
    // then give flat sectors, bent slightly by the distance.
    const h = (volta + 1.5 + 0.08 * Math.sin(0.5 * Math.hypot(x - 13, y - 15))) % 1;
    return tom(doMatiz(Math.floor(6 * h) / 6 + 0.02, 0.78, 0.98), t, 2);
  },
  veloz: (x, y, t, [c, f, g]) => {
    const u = y - 20.5 + 0.42 * (x - 16) + 1.1 * Math.sin(0.35 * x);
    if (u > -9.6 && u < -8.6 && x < 14) return tom(g, t, 3);
    if (u > -1.6 && u < 0.8) return tom(f, t, 3);
    if (u >= 0.8 && u < 2.9) return tom(g, t, 3);
    return y < 6.6 - 0.1 * (x - 15) ? tom(f, t, 3) : tom(c, t, 3, 0.8);
  },
  fogo: (x, y, t, [c, f, g]) => {
    // `q` is the distance in front of a wavy edge between x = 5.6 and 11.8. The flames grow
    // lighter forward and take no shade; only the shell behind them does.
    const q = x - (5.6 + 6.2 * Math.abs(Math.sin(0.62 * y + 0.3)));
    if (q > 9) return g;
    if (q > 5) return mixP(f, g, 0.5);
    if (q > 2) return f;
    return q > 0 ? [214, 52, 12] : tom(c, t);
  },
  ouro: (x, y, t, cores) => {
    const cor = LISO(x, y, t, cores);
    const faixa = (y >= 19 && y < 22) || (y >= 23 && y < 24);
    if (faixa) return cor;
    return t === 0 ? mixP(cor, [255, 240, 170], 0.3) : mixP(cor, [120, 78, 10], 0.1);
  },
};

/**
 * A round shell and a chin ellipse joined, cut off flat at 25.4, where the collar begins.
 */
const noCasco = (x: number, y: number): boolean =>
  y <= 25.4 && (elipseP(x, y, 14.8, 13.8, 12.3, 11.6) || elipseP(x, y, 20.6, 20.2, 8.9, 5.9));

function corDaGola(x: number, y: number): Rgb | null {
  if (x < 8 || x > 25 || y <= 25.4 || y > 27.4 || !elipseP(x, y, 16.4, 24.4, 9.4, 3.1)) return null;
  return y > 26.4 ? ESCURO : CINZA;
}

const PERTO = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
] as const;

/** The helmet's colour at a point of its drawing; null outside. An unknown id is painted as the first helmet. */
export function corCapacete(id: string, x: number, y: number): Rgb | null {
  if (!noCasco(x, y)) return corDaGola(x, y);
  const { t: padrao, visor, ...livrea } = CAPACETE_DE.get(id) ?? CAPACETES[0];
  const arco = padrao === "arco";
  const c = hexRgbP(livrea.c ?? "#c8201a");
  const viseira = VISEIRA[visor ?? (arco ? "arco" : "fume")];

  // The pivot overlaps the visor's rear edge, so it has to be tested before it.
  if (elipseP(x, y, 13.5, 13.5, 1.2, 1.2)) return elipseP(x, y, 13.5, 13.5, 0.5, 0.5) ? viseira[2] : CINZA;
  if (naViseira(x, y)) return corDaViseira(x, y, viseira);
  // Points in the visor have already returned, so this is a rim one unit wide around it.
  if (PERTO.some(([dx, dy]) => naViseira(x + dx, y + dy))) return arco ? ESCURO : mixP(c, [10, 10, 18], 0.66);
  if (BRILHO_CAP.some(([x0, y0, x1, y1]) => x >= x0 && x < x1 && y >= y0 && y < y1)) {
    return arco ? viseira[2] : mixP(c, BRANCO, 0.72);
  }
  const respiro = (x >= 22 && x < 26 && y >= 20 && y < 21) || (x >= 19 && x < 23 && y >= 4.4 && y < 5.4);
  if (respiro) return ESCURO;
  const cores: Cores = [c, hexRgbP(livrea.f ?? "#f2f0e8"), hexRgbP(livrea.g ?? "#1f60c8")];
  return (padrao ? PADROES[padrao] : LISO)(x, y, sombraDoCasco(x, y), cores);
}

/** The helmet as pixels: `e` pixels a unit, with a margin of `m` pixels all round. */
export const pontosCapacete = (id: string, e = 1, m = 1): Pixels & { data: Uint8ClampedArray } => {
  const w = Math.ceil(LADO * e) + 2 * m;
  // Half a pixel is added to sample the middle: with scale and margin 1, pixel 1 reads unit 0.5,
  // while pixel 0 reads −0.5, outside the drawing.
  return pixelsContornados(w, w, (x, y) => corCapacete(id, (x - m + 0.5) / e, (y - m + 0.5) / e));
};
