import { canvasDe, type Contexto, type Tela } from "../../platform";
import type { EstadoCena, Race } from "../../core";
import { LEN, SIXTY, ESCAPE } from "../../sim";
import {
  ANCHOR,
  PPM,
  pxDisco,
  pxText,
  VW,
  hCen,
  modP,
  rgbaCor,
  type PaletaCena,
  retCen,
  sprCen,
  chaveDaLuz,
} from "../../shell";
import { nivelBorrao } from "../painting/blur";
import { CEN_CHAO_H, CEN_CHAO_P, CEN_CHAO_Y, PISTA_COLA, PISTA_SUBIDA, PISTA_Y } from "./ground-rows";
import { fotocelulasCen } from "../track/photocells";
import type { CenarioMontado, ChaoCena, TrechoChao } from "../scenery-records";
import { poeNoCurso } from "./laid-pieces";
import { pistaObjetosCen } from "../track/track-objects";
import { pincel, placaDistCen, type XDaPista } from "../track/track-signs";

/** Rows that lines across the course cover. */
const LINHA_Y = 196;
const LINHA_H = 134;

const BRANCO = "#f2f0e8";
const AMARELO = "#e0b02a";

/** From metres to screen x, for a camera at `cam` metres. */
export function xDaPista(cam: number): XDaPista {
  const base = Math.round(ANCHOR - cam * PPM);
  return (m) => base + Math.round(m * PPM);
}

/** Length of the trail that standing marks leave at speed, px. */
export const rastroCen = (dpx: number): number => (dpx > 5 ? Math.min(46, Math.round(0.7 * dpx)) : 0);

export const fimDaPista = (R: Race | null): number => R?.dist ?? LEN;

/** Copies the screen columns x0 to x1 of a ground texture that is tiled from screen x `base`. */
export function blitChaoCen(
  g: Contexto,
  c: Tela,
  base: number,
  x0: number,
  x1: number,
  alpha = 1,
  sy = 0,
  sh = CEN_CHAO_H,
): void {
  if (x0 >= x1) return;
  g.globalAlpha = alpha;
  for (let x = x0; x < x1; ) {
    const sx = modP(x - base, CEN_CHAO_P);
    const w = Math.min(CEN_CHAO_P - sx, x1 - x);
    g.drawImage(c, sx, sy, w, sh, x, CEN_CHAO_Y + sy, w, sh);
    x += w;
  }
  g.globalAlpha = 1;
}

/** The ground with its marks: last of the backdrop, under the cars. */
export function chaoVivoCen(g: Contexto, cam: number, C: CenarioMontado, est: EstadoCena): void {
  const X = xDaPista(cam);
  const fimM = fimDaPista(est.corrida);
  superficie(g, X, C.chao, est.dpx, fimM);
  if (!est.marcos) return;

  const escM = est.corrida?.escapeM ?? ESCAPE;
  const rastro = rastroCen(est.dpx);
  const pista = !!C.chao.trechos;
  borracha(g, X, C.chao.borracha, pista ? BORRACHA_PISTA : BORRACHA_RUA);
  if (C.chao.agua && X(AGUA_M) < VW && X(AGUA_M) + C.chao.agua.width > 0)
    g.drawImage(C.chao.agua, X(AGUA_M), CEN_CHAO_Y);
  if (C.faixaPedestre !== undefined) faixaDePedestre(g, X, C.faixaPedestre, C.pal);
  if (!est.corrida?.rolando) linha(g, X(0), 2, C.pal.c(BRANCO, 1), 1, rastro);
  if (pista) marcasDaPista(g, X, cam, fimM, C.pal, rastro);
  else marcasDaRua(g, X, fimM + escM, C.pal);
  chegada(g, X(fimM), rastro);
  if (pista) fotocelulasCen(g, X, fimM, C.pal, rastro, "chao", aceso(est.corrida));
  fimDaArea(g, X(fimM + escM));
}

/** Composes what lies on the ground round the start, piece by piece: the first picture of a race shows all of it. */
export function* adiantaChao({ chao }: CenarioMontado, fimM: number): Generator<void> {
  const [, g] = canvasDe(1, 1);
  const X = xDaPista(0);
  borracha(g, X, chao.borracha, chao.trechos ? BORRACHA_PISTA : BORRACHA_RUA);
  yield;
  for (const trecho of chao.trechos ?? []) {
    poeTrecho(g, X, trecho, 0, fimM);
    yield;
  }
}

/** How far the start beams are lit. */
function aceso(R: Race | null): number {
  if (R?.fase === "burnout") return 1;
  return R?.fase === "tree" || R?.fase === "run" ? R.tree : 0;
}

// ── surface ──

const copiaDe = (chao: Pick<ChaoCena, "c" | "bs">, nivel: number): Tela => (nivel && chao.bs?.[nivel - 1]) || chao.c;

function superficie(g: Contexto, X: XDaPista, chao: ChaoCena, dpx: number, fimM: number): void {
  const nivel = chao.bs ? nivelBorrao(dpx) : 0;
  const base = X(0);
  blitChaoCen(g, copiaDe(chao, nivel), base, 0, VW);
  for (const trecho of chao.trechos ?? []) poeTrecho(g, X, trecho, nivel, fimM);
}

function poeTrecho(g: Contexto, X: XDaPista, trecho: TrechoChao, nivel: number, fimM: number): void {
  const base = X(0);
  const a = Math.max(0, X(trecho.de));
  const b = X(trecho.ate === "cola" ? fimM + PISTA_COLA : trecho.ate);
  if (a >= VW || b <= 0) return;
  const c = copiaDe(trecho, nivel);
  if (trecho.serra) serrado(g, c, base, X(trecho.de) - base, b - base);
  else blitChaoCen(g, c, base, a, Math.min(VW, b));
}

/** How far a ragged end reaches to either side, px, and how much earlier the painted stripes end. */
const SERRA = 35;
const FAIXA_ANTES = 30;

/** First row and end of each band of a drag strip, from the far verge to the near one. */
const BANDAS: readonly { y: number; fim: "reto" | "faixa" | "serra" }[] = [
  { y: CEN_CHAO_Y, fim: "reto" },
  { y: PISTA_Y.ext0, fim: "faixa" },
  { y: PISTA_Y.ext1, fim: "serra" },
  { y: PISTA_Y.mid0, fim: "faixa" },
  { y: PISTA_Y.mid1, fim: "serra" },
  { y: PISTA_Y.int0, fim: "faixa" },
  { y: PISTA_Y.int1, fim: "reto" },
];

/** Px from the start line, as everything of a ragged stretch. */
function serrado(g: Contexto, c: Tela, base: number, de: number, ate: number): void {
  const ponta = (x: number, a: number, b: number): void =>
    poeNoCurso(g, base, c, { de: x - SERRA, ate: x + SERRA, y: CEN_CHAO_Y, h: CEN_CHAO_H }, (p) => bandas(p, c, a, b));
  ponta(de, de, de + 3 * SERRA);
  blitChaoCen(g, c, base, Math.max(0, base + de + SERRA), Math.min(VW, base + ate - SERRA));
  ponta(ate, ate - 3 * SERRA, ate);
}

function bandas(g: Contexto, c: Tela, a: number, b: number): void {
  BANDAS.forEach(({ y, fim }, i) => {
    const ate = BANDAS[i + 1]?.y ?? CEN_CHAO_Y + CEN_CHAO_H;
    const passo = fim === "serra" ? 3 : ate - y;
    for (let linha = y; linha < ate; linha += passo) {
      const recuo = fim === "serra" ? dente(7 * linha + 3) : fim === "faixa" ? -FAIXA_ANTES : 0;
      const comeco = fim === "serra" ? dente(5 * linha + 1) : 0;
      blitChaoCen(g, c, 0, a + comeco, b + recuo, 1, linha - CEN_CHAO_Y, Math.min(passo, ate - linha));
    }
  });
}

const dente = (n: number): number => Math.round((hCen(n) - 0.5) * 2 * SERRA);

type Borracha = readonly (readonly [de: number, ate: number, alfa: number])[];

/** Rubber fades with the distance from the start, m. */
const BORRACHA_PISTA: Borracha = [
  [-13, -1, 1],
  [-1, 6, 0.92],
  [6, 14, 0.74],
  [14, 24, 0.56],
  [24, 36, 0.4],
  [36, 50, 0.25],
  [50, 64, 0.13],
  [64, 76, 0.05],
];
const BORRACHA_RUA: Borracha = [
  [-12, -2, 0.85],
  [-2, 8, 0.6],
  [8, 20, 0.38],
  [20, 36, 0.2],
  [36, 48, 0.08],
];

/** Top row and height of the four wheel tracks, and the rows from the first to the last. */
const TRILHAS = [
  [244, 11],
  [233, 8],
  [286, 11],
  [275, 8],
] as const;
const TRILHAS_Y = 233;
const TRILHAS_H = 64;

function borracha(g: Contexto, X: XDaPista, c: Tela, trechos: Borracha): void {
  const px = (m: number): number => Math.round(m * PPM);
  const de = px(trechos[0][0]) - SERRA;
  const ate = px(trechos[trechos.length - 1][1]) + SERRA;
  poeNoCurso(g, X(0), c, { de, ate, y: TRILHAS_Y, h: TRILHAS_H }, (p) => {
    TRILHAS.forEach(([y, h], b) => {
      const emenda = (m: number): number => px(m) + dente(97 * b + 13 * m);
      for (const [m0, m1, alfa] of trechos) blitChaoCen(p, c, 0, emenda(m0), emenda(m1), alfa, y - CEN_CHAO_Y, h);
    });
  });
}

/** Left edge of the wet patch, m. */
const AGUA_M = -17.5;

// ── marks ──

/** A band that trails behind a line fades out in so many steps. */
const PASSOS_DO_RASTRO = 4;

/** Line across the course; at speed a faint band trails behind it. */
function linha(g: Contexto, sx: number, w: number, cor: string, alfa: number, rastro: number): void {
  if (sx < -60 || sx > VW + 4) return;
  g.fillStyle = cor;
  g.globalAlpha = alfa;
  g.fillRect(sx, LINHA_Y, w, LINHA_H);
  if (rastro) {
    g.globalAlpha = 0.16 / PASSOS_DO_RASTRO;
    for (let n = 1; n <= PASSOS_DO_RASTRO; n++)
      g.fillRect(sx + w, LINHA_Y, Math.round((rastro * n) / PASSOS_DO_RASTRO), LINHA_H);
  }
  g.globalAlpha = 1;
}

function faixaDePedestre(g: Contexto, X: XDaPista, m: number, Pal: PaletaCena): void {
  const x = X(m);
  if (x > VW) return;
  g.fillStyle = rgbaCor(Pal.c(BRANCO, 1), 0.6);
  for (let y = 198; y < 334; y += 12) g.fillRect(x, y, X(m + 3.5) - x, 6);
}

/** A board or a bare line every so many metres. */
const PLACA_A_CADA = 20;

function marcasDaPista(g: Contexto, X: XDaPista, cam: number, fimM: number, Pal: PaletaCena, rastro: number): void {
  const branco = Pal.c(BRANCO, 1);
  const amarelo = Pal.c(AMARELO, 1);
  subidaFrenagemCen(g, X, fimM, Pal);
  if (fimM > LEN + 1) linha(g, X(LEN), 2, amarelo, 0.75, rastro);

  // Only what the screen can show: free drive has no finish to count up to.
  const primeira = Math.floor((cam - (ANCHOR + 60) / PPM) / PLACA_A_CADA);
  for (let m = Math.max(1, primeira) * PLACA_A_CADA; m <= fimM - 1 && X(m) <= VW + 30; m += PLACA_A_CADA) {
    if (X(m) < -60) continue;
    linha(g, X(m), 1, branco, 0.3, rastro);
    if (Math.abs(m - LEN) > 4) placaDistCen(g, X(m), m, Pal, rastro);
  }
  linha(g, X(SIXTY), 1, amarelo, 0.6, rastro);
  pistaObjetosCen(g, X, fimM, Pal, rastro, "chao");
}

/** The braking climb: a plate across the course and a lighter surface behind it. */
export function subidaFrenagemCen(g: Contexto, X: XDaPista, fimM: number, Pal: PaletaCena): void {
  const a = X(fimM + PISTA_SUBIDA[0]);
  if (a > VW + 10) return;
  const faixa = (cor: string, x: number, w: number): void => retCen(g, cor, x, LINHA_Y, w, LINHA_H);
  if (a < VW) {
    const x = Math.max(0, a + 6);
    faixa(rgbaCor("#ffffff", Pal.ehNoite ? 0.04 : 0.07), x, VW - x);
  }
  if (a <= -12) return;
  faixa(rgbaCor(Pal.c("#c8c4bc", 1), 0.85), a, 4);
  faixa("rgba(0,0,0,0.45)", a + 4, 2);
  faixa("rgba(0,0,0,0.45)", a - 1, 1);
  g.fillStyle = rgbaCor(Pal.c(AMARELO, 1), 0.8);
  for (let y = LINHA_Y; y < 330; y += 8) g.fillRect(a + 7, y, 6, 4);
}

const PINTADAS_M = [50, 100, 150] as const;

function marcasDaRua(g: Contexto, X: XDaPista, fimDaAreaM: number, Pal: PaletaCena): void {
  const branco = Pal.c(BRANCO, 1);
  for (const m of PINTADAS_M) {
    const x = X(m);
    if (x < -40 || x > VW + 40) continue;
    pxText(g, String(m), x + 4, 214, rgbaCor(branco, 0.55), 2);
    retCen(g, rgbaCor(branco, 0.5), x, 204, 2, 30);
  }
  for (const m of [-34, fimDaAreaM - 30]) {
    const x = X(m);
    if (x >= -40 && x <= VW + 10) g.drawImage(sprBarreira(Pal), x, LINHA_Y);
  }
}

const sprBarreira = (Pal: PaletaCena): Tela =>
  sprCen(`barreira|${chaveDaLuz(Pal)}`, 28, LINHA_H, (g) => {
    const ret = pincel(g, Pal, 1);
    retCen(g, "rgba(0,0,0,0.35)", 2, 0, 26, LINHA_H);
    ret("#5a5860", 0, 0, 24, LINHA_H);
    for (let y = 0; y < LINHA_H; y += 10) {
      ret("#e8b62a", 2, y, 8, 5);
      ret("#e8b62a", 14, y + 5, 8, 5);
    }
    retCen(g, "rgba(255,255,255,0.15)", 0, 0, 24, 1);
  });

/** Chequered line; its paint keeps its colours in any light. */
function chegada(g: Contexto, x: number, rastro: number): void {
  if (x < -30 || x > VW + 10) return;
  const xadrez = sprCen("chegada", 8, 140, (p) => {
    for (let j = 0; j < 35; j++) {
      for (let i = 0; i < 2; i++) retCen(p, (i + j) % 2 ? BRANCO : "#14131c", 4 * i, 4 * j, 4, 4);
    }
  });
  g.drawImage(xadrez, x, 194);
  if (!rastro) return;
  retCen(g, "rgba(168,168,176,0.09)", x + 8, 194, rastro, 140);
}

/** Tyres and a post close the shutdown area. */
function fimDaArea(g: Contexto, x: number): void {
  if (x < -40 || x > VW + 40) return;
  const fecho = sprCen("fim da area", 18, 184, (p) => {
    for (let y = 46; y < 180; y += 8) {
      pxDisco(p, 4, y + 4, 4, "#16161a");
      retCen(p, "#3a3a40", 2, y + 2, 2, 1);
    }
    retCen(p, "#c8313a", 10, 0, 8, 180);
    p.fillStyle = BRANCO;
    for (let y = 0; y < 180; y += 16) p.fillRect(10, y, 8, 8);
  });
  g.drawImage(fecho, x, 150);
}
