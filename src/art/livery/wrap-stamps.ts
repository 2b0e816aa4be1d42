/*
 * Turns one wrap layer into a small canvas of its own, plus the point in it that sits on the
 * layer's place. The entry point resolves colour names and percent scale once, then a switch on
 * the layer's kind hands them to one painter. Bands, flames and checks take their length from the
 * car's geometry; shapes, numbers, text and logos depend on scale alone. Painters either fill and
 * letter on a canvas or compute it pixel by pixel. No state is kept between calls, so the same
 * layer is drawn afresh each time.
 */
import { type Contexto, canvasDe, hexRgb, LIDA, type Tela } from "../../platform";
import { clamp } from "../../core";
import { escreve, largura, pxDisco } from "../../shell";
import { corDoFogo, corDoPainel } from "./classic-wraps";
import { logoPlot } from "./sponsor-logos";
import { bayer, ESC, ESC_HEX, linguaDeFogo, type Rgb } from "./sprite-paint";
import type { CamadaCarimbo, CamadaPlot, GeometriaPlot, NumeroDoCarro } from "./wrap-layers";
import { CORES_PLOT, type FormaPlot } from "./wrap-tables";

/** A layer's picture, with its anchor in it. */
export interface Carimbo {
  c: Tela;
  ox: number;
  oy: number;
}

/** What the painters of one layer share. */
interface Tinta {
  c1: string;
  c2: string;
  /** Scale, 1 = 100 %. */
  k: number;
}

const arred = Math.round;

/**
 * Sizes are rounded up and kept at 1 or more, because a canvas without width or height can't give
 * image data.
 */
const folha = (w: number, h: number): [Tela, Contexto] =>
  canvasDe(Math.max(1, Math.ceil(w)), Math.max(1, Math.ceil(h)), LIDA);

function ret(g: Contexto, cor: string, x: number, y: number, w: number, h: number): void {
  g.fillStyle = cor;
  g.fillRect(x, y, w, h);
}

/** A picture made pixel by pixel; a colour of null leaves the pixel clear. */
function porPixel(w: number, h: number, cor: (x: number, y: number) => Rgb | null): Tela {
  const [c, g] = folha(w, h);
  // Image data starts fully transparent, so a skipped pixel stays clear. The loops use the
  // canvas's own size, since the requested one may have been fractional.
  const img = g.createImageData(c.width, c.height);
  for (let y = 0, i = 0; y < c.height; y++) {
    for (let x = 0; x < c.width; x++, i += 4) {
      const rgb = cor(x, y);
      if (rgb) img.data.set([rgb[0], rgb[1], rgb[2], 255], i);
    }
  }
  g.putImageData(img, 0, 0);
  return c;
}

/** Long enough to cross the body at any angle. */
const travessia = ({ W }: GeometriaPlot): number => Math.ceil(2.6 * W);

function faixa({ c1, c2, k }: Tinta, G: GeometriaPlot, dupla: boolean): Carimbo {
  const w = travessia(G);
  // At 100 % a single stripe is 10 rows. A double one is 8 + 2 + 3 = 13 rows: wide band, gap, thin
  // line.
  const larga = Math.max(2, arred((dupla ? 8 : 10) * k));
  const vao = Math.max(1, arred(2 * k));
  const fina = Math.max(1, arred(3 * k));
  const [c, g] = folha(w, dupla ? larga + vao + fina : larga);
  ret(g, dupla ? ESC_HEX : c2, 0, 0, w, larga);
  // Leaves one row of the edge colour above and below. At 25 % the wide band of a double stripe is
  // 2 rows, so this fill has height 0 and the edge alone remains.
  ret(g, c1, 0, 1, w, larga - 2);
  if (dupla) ret(g, c2, 0, larga + vao, w, fina);
  // The anchor is the middle of the wide band, also for a double stripe: the thin line hangs below
  // it.
  return { c, ox: arred(w / 2), oy: Math.floor(larga / 2) };
}

function chama({ c1, c2, k }: Tinta, G: GeometriaPlot): Carimbo {
  const R = G.R * k;
  const comp = Math.max(8, arred(0.95 * k * (G.xF - G.xR)));
  const meia = Math.ceil(1.2 * R + 0.25 * R + 4);
  const [dentro, fora] = [hexRgb(c1), hexRgb(c2)];
  // The tongue's height and shift depend on the column alone, so they are worked out once per
  // column. The argument falls from 1 at the left to 0 at the anchor column.
  const colunas = Array.from({ length: comp + 1 }, (_, x) => linguaDeFogo((comp - x) / comp, R));
  const c = porPixel(comp + 2, 2 * meia, (x, y) => {
    // The canvas is one column wider than the list, so the last column falls back to height 0 and
    // stays clear.
    const [alt, desvio] = colunas[x] ?? [0, 0];
    const meio = meia + desvio;
    // Heights under 1 leave here, which also keeps the division below away from zero.
    if (alt < 1 || y < arred(meio - alt) || y > arred(meio + alt)) return null;
    return corDoFogo(Math.abs(y - meio) / alt, dentro, fora);
  });
  return { c, ox: comp, oy: meia };
}

function quadriculado({ c1, c2, k }: Tinta, G: GeometriaPlot): Carimbo {
  const q = Math.max(2, arred(6 * k));
  const h = 3 * q;
  const w = travessia(G);
  const ox = arred(w / 2);
  // Solid behind the anchor, gone a third of the car ahead of it.
  const de = ox - arred(0.05 * G.W);
  // With W = 300 the picture is 780 wide and the anchor is at 390, so the squares start to
  // dissolve at 375 and are gone by 495.
  const ate = ox + arred(0.35 * G.W);
  const [a, b] = [hexRgb(c1), hexRgb(c2)];
  const c = porPixel(w, h + 4, (x, linha) => {
    const some = clamp((x - de) / Math.max(1, ate - de), 0, 1);
    // The first and last rows are solid edge lines. They don't dissolve but stop at 90 % of the
    // fade, column 483 in the example above.
    if (linha === 0 || linha === h + 3) return some < 0.9 ? ESC : null;
    // One clear row separates each edge line from the squares, hence 4 extra rows and the 2 added
    // to the anchor. At 100 % the squares fill rows 2 to 19 of 22.
    const y = linha - 2;
    if (y < 0 || y >= h || (some > 0 && 16 * some > bayer(x, y))) return null;
    return (Math.floor(x / q) + Math.floor(y / q)) % 2 ? a : b;
  });
  return { c, ox, oy: arred(h / 2) + 2 };
}

function degrade({ c1, c2, k }: Tinta, G: GeometriaPlot): Carimbo {
  const h = Math.max(6, arred((1.6 * G.R + 10) * k));
  const w = travessia(G);
  const [a, b] = [hexRgb(c1), hexRgb(c2)];
  const c = porPixel(w, h, (x, y) => {
    const f = clamp(y / Math.max(1, h - 1), 0, 1);
    // The fade is dithered, with no half-transparent pixels: rows fill up as f grows downwards.
    // The colour itself switches at once; with 42 rows, row 34 (0.83) is still the first colour
    // and row 35 (0.85+) the second.
    return 16 * f > bayer(x, y) + 0.5 ? (f > 0.85 ? b : a) : null;
  });
  return { c, ox: arred(w / 2), oy: arred(h / 2) };
}

type Ponto = readonly [x: number, y: number];

/** Corners of the shapes, in radii from the middle. */
const CANTOS: Readonly<Record<Exclude<FormaPlot, "circulo">, readonly Ponto[]>> = {
  estrela: Array.from({ length: 10 }, (_, i) => {
    // Starts at −90°, which is straight up because canvas rows grow downwards; odd corners are the
    // notches between the points.
    const a = ((36 * i - 90) * Math.PI) / 180;
    const r = i % 2 ? 0.45 : 1;
    return [r * Math.cos(a), r * Math.sin(a)] as const;
  }),
  triangulo: [
    [0, -1],
    [0.95, 0.7],
    [-0.95, 0.7],
  ],
  raio: [
    [-0.25, -1],
    [0.55, -1],
    [0.1, -0.15],
    [0.6, -0.15],
    [-0.35, 1],
    [-0.05, 0.1],
    [-0.55, 0.1],
  ],
};

function forma({ c1, c2, k }: Tinta, f: FormaPlot): Carimbo {
  const R = Math.max(4, arred(20 * k));
  // The 3 pixels of margin hold the outer half of a circle's outline: at 300 % the line is 6 wide,
  // so 3 of it lie outside the radius.
  const o = R + 3;
  const [c, g] = folha(2 * R + 6, 2 * R + 6);
  g.beginPath();
  if (f === "circulo") g.arc(o, o, R, 0, 2 * Math.PI);
  else for (const [x, y] of CANTOS[f]) g.lineTo(o + x * R, o + y * R);
  g.closePath();
  g.fillStyle = c1;
  g.fill();
  g.strokeStyle = c2;
  g.lineWidth = Math.max(1, arred(2 * k));
  g.stroke();
  return { c, ox: o, oy: o };
}

function discoNumerado({ c1, c2, k }: Tinta, txt: string): Carimbo {
  const R = Math.max(5, arred(15 * k));
  const o = R + 4;
  const e = Math.max(1, arred(2 * k));
  const [c, g] = folha(2 * R + 8, 2 * R + 8);
  pxDisco(g, o, o, R + 2, ESC_HEX);
  pxDisco(g, o, o, R, c1);
  // Digits are 5 cells high, so half of that is taken off to centre them: at 100 % the centre is
  // row 19, a cell is 2, and the text starts at row 14.
  escreve(g, txt, o, o - arred((5 * e) / 2), c2, e, "center");
  return { c, ox: o, oy: o };
}

/** Size and margins of a lettering whose letters have cells of `base` at 100 %. */
function medidas(txt: string, base: number, k: number) {
  const e = Math.max(1, arred(base * k));
  // The margin has to hold the outline and shadow that are drawn around the letters. Cells of 6
  // give a margin of 8, while the outline reaches 2 and the shadow 3.
  return { e, tw: largura(txt, e), th: 5 * e, pad: Math.max(2, arred(0.8 * e)) + 3 };
}

function letreiro({ c1, c2, k }: Tinta, txt: string, base: number): Carimbo {
  const { e, tw, th, pad } = medidas(txt, base, k);
  const [c, g] = folha(tw + 2 * pad + 2, th + 2 * pad + 2);
  const d = Math.max(1, arred(e / 3));
  // Order matters: shadow first, then eight shifted copies as the outline, then the letters over
  // both.
  escreve(g, txt, pad + d + 1, pad + d + 1, ESC_HEX, e);
  for (const dx of [-d, 0, d]) {
    for (const dy of [-d, 0, d]) if (dx || dy) escreve(g, txt, pad + dx, pad + dy, c2, e);
  }
  escreve(g, txt, pad, pad, c1, e);
  return { c, ox: arred(pad + tw / 2), oy: arred(pad + th / 2) };
}

function painelNumerado({ c1, c2, k }: Tinta, txt: string, base: number): Carimbo {
  const { e, tw, th, pad } = medidas(txt, base, k);
  const pw = tw + 2 * pad;
  const ph = th + 2 * pad;
  const corte = Math.max(2, arred(4 * k));
  const fundo = hexRgb(c2);
  const c = porPixel(pw + 2, ph + 2, (x, y) => (x < pw && y < ph ? corDoPainel(x, y, pw, ph, corte, fundo) : null));
  // Gives the context that the panel was already painted through, so the digits land on top of it.
  const g = c.getContext("2d")!;
  escreve(g, txt, pad + 2, pad + 2, ESC_HEX, e);
  escreve(g, txt, pad, pad, c1, e);
  return { c, ox: arred(pw / 2), oy: arred(ph / 2) };
}

/** Up to three digits; a blank stays blank, and only a missing number counts as 0. */
const digitos = (num: NumeroDoCarro | undefined): string =>
  String(num ?? 0)
    .trim()
    .slice(0, 3) || " ";

function patrocinador({ k }: Tinta, logo: Tela): Carimbo {
  // A whole factor makes logos grow in steps: 25 to 74 % draws them at 1×, 75 to 124 % at 2×. The
  // layer's colours aren't used.
  const e = Math.max(1, arred(2 * k));
  const [w, h] = [logo.width * e, logo.height * e];
  const [c, g] = folha(w, h);
  g.drawImage(logo, 0, 0, w, h);
  return { c, ox: arred(w / 2), oy: arred(h / 2) };
}

/**
 * There is no default case: with strict null checks, a new kind of layer doesn't compile until it
 * has a painter.
 */
function pinta(L: CamadaCarimbo, tinta: Tinta, G: GeometriaPlot, num?: NumeroDoCarro): Carimbo {
  switch (L.t) {
    case "faixa":
    case "faixa2":
      return faixa(tinta, G, L.t === "faixa2");
    case "chama":
      return chama(tinta, G);
    case "quadriculado":
      return quadriculado(tinta, G);
    case "degrade":
      return degrade(tinta, G);
    case "forma":
      return forma(tinta, L.f);
    case "texto":
      return letreiro(tinta, L.txt, 3);
    case "logo":
      return patrocinador(tinta, logoPlot(L.logo));
    case "numero": {
      const txt = digitos(num);
      // Three digits get smaller cells than one or two: "27" uses 6, "100" uses 4. The disc has a
      // cell size of its own.
      const base = txt.length > 2 ? 4 : 6;
      if (L.f === "disco") return discoNumerado(tinta, txt);
      return L.f === "painel" ? painelNumerado(tinta, txt, base) : letreiro(tinta, txt, base);
    }
  }
}

/**
 * Draws a layer once, at its size, for one paste: the caller frees its canvas. Null for a whole classic pattern. Only
 * the layers that run along the car read its geometry; only numbers read `num`.
 */
export function carimboPlot(L: CamadaPlot, G: GeometriaPlot | null, num?: NumeroDoCarro): Carimbo | null {
  if (L.t === "classico") return null;
  const tinta = { c1: CORES_PLOT[L.c1], c2: CORES_PLOT[L.c2], k: L.s / 100 };
  // Geometry may be null for shapes, text, logos and numbers; a stripe, flame, check or fade would
  // throw on it.
  return pinta(L, tinta, G!, num);
}
