import type { Build } from "../../core";
import type { Contexto } from "../../platform";
import { pxAnel } from "../../shell";
import { dadosVisuais } from "../anchors";
import { escurece, linhaA, pxA } from "../drawing/primitives";

/** Size of a pack, art px. */
export const BOLSA_W = 20;
export const BOLSA_H = 28;

/** Colour, shadow and light of each parachute. */
export const COR_PARA = [
  ["#c8201a", "#8a1410", "#e8463a"],
  ["#1f60c8", "#123a7a", "#4a86e0"],
] as const;

export const CONTORNO_PARA = "#0e0e12";

/** From this deployment on the packs are empty. */
const ABERTA = 0.06;

/** Packs and their arm behind a body, art pixels. */
export interface GeoParaquedas {
  /** Rearmost point of the body, and how far behind it brackets stand. */
  x0: number;
  y0: number;
  rc: number;
  /** Where the arm begins, and the row of the packs. */
  xa: number;
  ya: number;
  /** The packs, the far one first: corner, and 0 near or 1 far. */
  bolsas: [x: number, y: number, q: 0 | 1][];
  /** The release pin. */
  pino: [x: number, y: number];
  /** Box of all packs. */
  xb: number;
  yTopo: number;
  yBase: number;
  w: number;
  duplo: boolean;
}

export function geoParaquedas(id: string, b: Build): GeoParaquedas | null {
  const dados = dadosVisuais(id);
  if (!dados) return null;
  const [x0, y0, rc] = dados.para;
  const [topo, baixo] = dados.tras;
  const xa = x0 - rc - 4;
  const ya = Math.round((topo + baixo) / 2 - BOLSA_H / 2);
  const duplo = b.para === "duplo";
  const bolsas: GeoParaquedas["bolsas"] = [[xa - 17, ya, 0]];
  if (duplo) bolsas.unshift([xa - 14, ya - 5, 1]);
  const yTopo = bolsas[0][1];
  return {
    x0,
    y0,
    rc,
    xa,
    ya,
    bolsas,
    pino: [xa - 14, ya + 3],
    xb: xa - 17,
    yTopo,
    yBase: yTopo + BOLSA_H,
    w: BOLSA_W + (duplo ? 3 : 0),
    duplo,
  };
}

const TONS_BOLSA = {
  perto: { base: "#1c1c23", clara: "#383844", brilho: "#50505e", sombra: "#0b0b0f" },
  longe: { base: "#121217", clara: "#24242c", brilho: "#2c2c36", sombra: "#0b0b0f" },
} as const;

function meiaLargura(linha: number): number {
  if (linha < 3) return 5 + 1.5 * linha;
  const u = (linha - 3) / 25;
  return 10 * Math.max(0, 1 - (Math.abs(u - 0.5) / 0.5) ** 4) ** 0.25 + 0.5;
}

function panoDaBolsa(g: Contexto, x: number, y: number, longe: boolean): void {
  const tom = TONS_BOLSA[longe ? "longe" : "perto"];
  const cx = x + BOLSA_W / 2;
  for (let linha = 0; linha < BOLSA_H; linha++) {
    const m = Math.max(1, meiaLargura(linha));
    const a = Math.round(cx - m);
    const larg = Math.round(cx + m) - a;
    pxA(g, a - 1, y + linha, larg + 2, 1, CONTORNO_PARA);
    if (linha === BOLSA_H - 1) break;
    pxA(g, a, y + linha, larg, 1, tom.base);
    if (linha > 0 && linha < 12.6) pxA(g, a + 1, y + linha, Math.max(1, Math.round(0.38 * larg)), 1, tom.clara);
    if (linha > 2 && linha < 8.4) pxA(g, a + 2, y + linha, 2, 1, tom.brilho);
    if (linha > 17.36) {
      const escura = Math.round(0.4 * larg);
      pxA(g, a + larg - escura, y + linha, escura, 1, tom.sombra);
    }
  }
  pxA(g, x + 2, y - 1, 16, 1, CONTORNO_PARA);
}

function bolsaFechada(g: Contexto, x: number, y: number, cor: string, longe: boolean): void {
  pxA(g, x + 1, y + 6, 2, 19, longe ? "#2a2a34" : "#46465a");
  pxA(g, x + 3, y + 6, 1, 19, escurece(cor, longe ? 0.5 : 0.85));
  pxA(g, x + 2, y + 14, 17, 2, "#08080b");
  pxA(g, x + 3, y + 14, 15, 1, "#2e2e38");
  if (longe) return;
  pxA(g, x + 13, y + 13, 4, 4, "#8a909c");
  pxA(g, x + 14, y + 14, 2, 1, "#d6dbe4");
}

/** The empty pocket, its strap hanging. */
function bolsaVazia(g: Contexto, x: number, y: number, cor: string): void {
  pxA(g, x + 1, y + 5, 4, 20, "#050507");
  pxA(g, x + 2, y + 6, 2, 18, "#2a0806");
  linhaA(g, x + 1, y + 24, x - 3, y + 30, CONTORNO_PARA, 3);
  linhaA(g, x + 1, y + 24, x - 3, y + 30, escurece(cor, 0.8));
}

/** One pack; `q` tells its parachute's colour. */
export function bolsaRedonda(g: Contexto, x: number, y: number, q: 0 | 1, longe: boolean, aberta: boolean): void {
  const [cor] = COR_PARA[q];
  panoDaBolsa(g, x, y, longe);
  if (aberta) bolsaVazia(g, x, y, cor);
  else bolsaFechada(g, x, y, cor, longe);
  const cx = Math.round(x + BOLSA_W / 2);
  pxAnel(g, cx, y - 2, 1, 2, CONTORNO_PARA);
  pxA(g, cx, y - 3, 1, 1, "#c8ccd4");
}

const PASSOS_CABO = 12;

/** A slack cable from a pack to the body. */
function cabo(g: Contexto, a: [number, number], b: [number, number], q: number): void {
  const meio = [(a[0] + b[0]) / 2 - 2, Math.max(a[1], b[1]) + 9 - 2 * q];
  const ponto = (i: number): [number, number] => {
    const t = i / PASSOS_CABO;
    const em = (k: 0 | 1): number => (1 - t) ** 2 * a[k] + 2 * t * (1 - t) * meio[k] + t * t * b[k];
    return [em(0), em(1)];
  };
  for (const [cor, larg] of [
    [CONTORNO_PARA, 3],
    [q ? "#6a707c" : "#a4abb6", 1],
  ] as const) {
    for (let i = 0; i < PASSOS_CABO; i++) linhaA(g, ...ponto(i), ...ponto(i + 1), cor, larg);
  }
}

function suporte(g: Contexto, xe: number, xa: number, ya: number): void {
  pxA(g, xe - 1, ya - 6, 6, 10, CONTORNO_PARA);
  pxA(g, xe, ya - 5, 4, 8, "#5d636e");
  pxA(g, xe + 1, ya - 4, 2, 2, "#c8ccd4");
  pxA(g, xe + 1, ya, 2, 2, "#c8ccd4");
  pxA(g, xa - 4, ya - 4, xe - xa + 5, 5, CONTORNO_PARA);
  pxA(g, xa - 3, ya - 3, xe - xa + 3, 3, "#7a808c");
  pxA(g, xa - 3, ya - 3, xe - xa + 3, 1, "#b8bec8");
}

/** The pin that holds the packs shut, with its red tag and lanyard. */
function pinoDeSoltura(g: Contexto, [x, y]: [number, number], xe: number, xa: number, ya: number): void {
  pxA(g, x - 3, y, 6, 2, CONTORNO_PARA);
  pxA(g, x - 2, y, 4, 1, "#e4e8ee");
  pxA(g, x - 4, y - 3, 3, 3, "#ff3b30");
  pxA(g, x - 3, y - 2, 1, 1, "#ffd2c8");
  linhaA(g, x + 3, y, xa + 4, ya - 5, "#16161c");
  linhaA(g, xa + 4, ya - 5, xe + 5, ya - 7, "#16161c");
}

/** Arm, cables and packs on a tail, in art pixels; `aberto` is how far the parachutes are out, 0..1. */
export function bolsaParaquedasArte(g: Contexto, id: string, b: Build, aberto: number): void {
  const geo = geoParaquedas(id, b);
  if (!geo) return;
  const { x0, y0, xa, ya, bolsas, pino } = geo;
  const aberta = aberto >= ABERTA;
  const xe = Math.min(x0 + 16, dadosVisuais(id)!.borda(ya - 1));
  suporte(g, xe, xa, ya);
  if (!aberta) for (const [x, y, q] of bolsas) cabo(g, [x + 16, y + 25], [x0 + 3, y0 + 14 + 2 * q], q);
  for (const [x, y, q] of bolsas) bolsaRedonda(g, x, y, q, q === 1, aberta);
  if (!aberta) pinoDeSoltura(g, pino, xe, xa, ya);
}
