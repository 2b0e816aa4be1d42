/*
 * Describes small sponsor logos as data and paints them to canvases on demand. A table entry holds
 * a size, a ground colour, rectangles and words, which pintaLogo lays over one another inside a
 * one-pixel border. logoPlot looks in the cache first and paints only on a miss, so callers asking
 * for the same id normally share one canvas. The ampersand helper returns plain rectangles, which
 * lets other lettering draw it in its own colour.
 */
import { canvasDe, fazComTelas, tabelaDeArte, type Tela } from "../../platform";
import { pxText } from "../../shell";

type Retangulo = readonly [cor: string, x: number, y: number, w: number, h: number];
/** Lettering in the small font; without a column it stands in the middle. */
type Letreiro = readonly [texto: string, cor: string, y: number, x?: number];

export interface LogoDef {
  nome: string;
  w: number;
  h: number;
  fundo: string;
  /**
   * Measured from the logo's outer corner, border included, and not clipped: to stay inside the
   * border of a 50 × 11 logo a mark must keep to columns 1 to 48 and rows 1 to 9.
   */
  marcas: readonly Retangulo[];
  letras: readonly Letreiro[];
}

const BORDA = "#0c0c10";
const ALTURA = 11;

/** A column of 2 × 2 squares, two wide and four tall. */
const xadrez = (x: number): Retangulo[] =>
  [0, 2, 4, 6].flatMap((j) => [0, 2].map((i): Retangulo => [(i + j) % 4 ? "#14131c" : "#f2f0e8", x + i, 2 + j, 2, 2]));

/** An ampersand, 4 × 5: the small font's reads as an 8. */
export const eComercial = (cor: string, x: number, y: number): Retangulo[] =>
  (
    [
      [1, 0],
      [0, 1],
      [2, 1],
      [1, 2],
      [0, 3],
      [2, 3],
      [3, 3],
      [1, 4],
      [3, 4],
    ] as const
  ).map(([dx, dy]) => [cor, x + dx, y + dy, 1, 1]);

/**
 * The words come before the marks in the parameters but are painted after them, so a mark can't
 * cover a letter.
 */
const logo = (
  nome: string,
  w: number,
  fundo: string,
  letras: readonly Letreiro[],
  marcas: readonly Retangulo[] = [],
): LogoDef => ({ nome, w, h: ALTURA, fundo, marcas, letras });

/** The sponsors that a wrap can carry. */
export const LOGOS_PLOT = {
  sprintol: logo(
    "Sprintol",
    50,
    "#3b1d6e",
    [
      ["SPRIN", "#ffd23a", 3, 10],
      ["TOL", "#ffffff", 3, 30],
    ],
    [
      ["#e0559a", 1, 9, 48, 1],
      ["#14131c", 3, 2, 4, 7],
      ["#f2f0e8", 4, 4, 2, 4],
      ["#e0559a", 4, 3, 2, 1],
    ],
  ),
  rqtech: logo(
    "Rontech",
    49,
    "#141318",
    [
      ["RON", "#f2f0e8", 3, 16],
      ["TECH", "#ff7a1a", 3, 28],
    ],
    [
      ["#d8261a", 1, 1, 2, 9],
      ["#d8261a", 46, 1, 2, 9],
      ["#d8261a", 5, 3, 4, 1],
      ["#ff7a1a", 6, 5, 3, 1],
      ["#d8261a", 7, 7, 2, 1],
    ],
  ),
  vultra: logo(
    "Vultra Metanol",
    64,
    "#f2f0e8",
    [
      ["VULTRA", "#c8201a", 3, 9],
      ["METANOL", "#1f4fa8", 3, 34],
    ],
    [
      ["#c8201a", 1, 9, 62, 1],
      ["#1f4fa8", 4, 2, 1, 2],
      ["#1f4fa8", 3, 4, 3, 2],
      ["#1f4fa8", 2, 6, 5, 2],
      ["#1f4fa8", 3, 8, 3, 1],
    ],
  ),
  bicotrom: logo(
    "Bicotrom",
    46,
    "#123a7a",
    [
      ["BICO", "#ffffff", 3, 10],
      ["TROM", "#4ad0ff", 3, 26],
    ],
    [
      ["#c8ccd4", 3, 2, 3, 4],
      ["#8a8e98", 4, 6, 1, 1],
      ["#4ad0ff", 3, 8, 1, 1],
      ["#4ad0ff", 5, 8, 1, 1],
      ["#4ad0ff", 4, 9, 1, 1],
    ],
  ),
  ferrumax: logo(
    "Ferrumax",
    52,
    "#3a3c44",
    [
      ["FERRU", "#e8ecf4", 3, 3],
      ["MAX", "#ffd23a", 3, 23],
    ],
    [
      ...[2, 4, 6, 8].map((y): Retangulo => ["rgba(255,255,255,.06)", 2, y, 48, 1]),
      ["#ffd23a", 44, 5, 3, 1],
      ["#ffd23a", 48, 5, 1, 1],
    ],
  ),
  ondrel: logo("Ondrel", 40, "#f2c21b", [["ONDREL", "#14131c", 3]], [...xadrez(2), ...xadrez(34)]),
  posto: logo("Posto Brasil", 56, "#1f9a4a", [["POSTO BRASIL", "#f2d21a", 2]], [["#f2d21a", 1, 8, 54, 2]]),
  altapista: logo(
    "Pistarra",
    43,
    "#16151c",
    [
      ["ALTA", "#f2f0e8", 4, 4],
      ["PISTA", "#ff8c00", 4, 20],
    ],
    [["#ff8c00", 1, 1, 41, 2]],
  ),
  faisca: logo(
    "Faísca FX-3",
    46,
    "#1d1d22",
    [
      ["FAISCA", "#ffd200", 3, 8],
      ["FX", "#ff5a4a", 3, 33],
    ],
    [
      ["#ffd200", 3, 2, 2, 3],
      ["#ffd200", 2, 5, 3, 1],
      ["#ffd200", 3, 6, 2, 3],
      ["#ff5a4a", 41, 5, 2, 1],
    ],
  ),
  pecafacil: logo("Peça Fácil", 44, "#e0b02a", [["PECA FACIL", "#14131c", 3]]),
  graxa: logo(
    "Graxa & Cia",
    46,
    "#b3262c",
    [
      ["GRAXA", "#f2f0e8", 3, 4],
      ["CIA", "#f2f0e8", 3, 31],
    ],
    eComercial("#f2f0e8", 25, 3),
  ),
  retifica: logo("Retífica Pedra Alta", 48, "#1d1d22", [["RETIFICA PA", "#ff8c00", 3]]),
} satisfies Record<string, LogoDef>;

/**
 * The table is checked with satisfies and not annotated, so its keys stay literal and this is the
 * union of its ids.
 */
export type LogoPlot = keyof typeof LOGOS_PLOT;

/** Lasts while the pictures in it are whole: a lost graphics context takes them. */
const CACHE_LOGO_PLOT = tabelaDeArte<Tela, LogoPlot>("patrocinadores da plotagem");

function pintaLogo({ w, h, fundo, marcas, letras }: LogoDef): Tela {
  const [c, g] = canvasDe(w, h);
  const ret = ([cor, ...onde]: Retangulo): void => {
    g.fillStyle = cor;
    g.fillRect(...onde);
  };
  ret([BORDA, 0, 0, w, h]);
  // Must follow the border, which fills the whole canvas. The ground then leaves one pixel of it
  // on each side: 48 × 9 inside a 50 × 11 logo.
  ret([fundo, 1, 1, w - 2, h - 2]);
  marcas.forEach(ret);
  // Centring hangs on a missing column, not a falsy one, so column 0 would still be aligned left.
  // ONDREL has none and is centred on 40 / 2 = 20.
  for (const [texto, cor, y, x] of letras) pxText(g, texto, x ?? w / 2, y, cor, 1, x === undefined ? "center" : "left");
  return c;
}

/**
 * The canvas may be the cached one, so a caller must neither draw on it nor release it: later
 * calls would get the changed picture.
 */
export function logoPlot(id: LogoPlot): Tela {
  const pronto = CACHE_LOGO_PLOT.get(id);
  if (pronto) return pronto;
  const { v: c, inteiro } = fazComTelas(() => pintaLogo(LOGOS_PLOT[id]));
  // A canvas that didn't come out whole is still returned but not kept, so that the next call
  // paints it again.
  if (inteiro) CACHE_LOGO_PLOT.set(id, c);
  return c;
}
