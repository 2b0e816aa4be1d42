import { type Build, clamp, type EstadoDesenho } from "../../core";
import { type Contexto, K } from "../../platform";
import { pxLinha } from "../../shell";
import { tem } from "../car/body-key";
import { COR_PARA, CONTORNO_PARA, geoParaquedas } from "./parachute-packs";
import { artParaCena, clareia, type PoseDoCorpo, pxA } from "../drawing/primitives";

const CREME = "#eeeae0";
const BORDA = "#3a0a08";
const CORDA = "#d8d4c8";
const CORDA_CLARA = "#c8c4b8";
const CORDA_ESCURA = "#b8b4a8";
const PANO_ESCURO = "#a8a49a";

/** Rim of the mouth and the cloth near the vent, by parachute. */
const BOCA = ["#7a120e", "#123a7a"] as const;
const FUNDO = ["#9a1812", "#174a9a"] as const;

/** The deployment of a parachute, in phases that overlap; each 0..1. */
export interface FasesParaquedas {
  /** The pilot chute pops out. */
  sai: number;
  /** The lines stretch. */
  estica: number;
  /** The canopy fills. */
  enche: number;
  /** How much wider than at rest it bursts open. */
  sobra: number;
}

export function fasesParaquedas(k: number): FasesParaquedas {
  const enche = clamp((k - 0.42) / 0.58, 0, 1);
  return {
    sai: clamp(k / 0.16, 0, 1),
    estica: 1 - (1 - clamp((k - 0.1) / 0.36, 0, 1)) ** 2,
    enche,
    sobra: enche > 0 && enche < 1 ? 0.12 * Math.sin(Math.PI * enche) : 0,
  };
}

/** Height and depth of the canopy, scene units. */
export function velameDim({ enche, sobra }: FasesParaquedas): [altura: number, fundo: number] {
  const altura = Math.round(10 + 39 * (enche + sobra));
  return [altura, Math.round(0.62 * altura + 3 * (1 - enche))];
}

/** One column of pixels, painted in runs of equal colour. */
function coluna(g: Contexto, x: number, y0: number, y1: number, cor: (y: number) => string): void {
  let inicio = y0;
  for (let y = y0; y <= y1; y++) {
    const c = cor(y);
    if (y < y1 && cor(y + 1) === c) continue;
    pxA(g, x, inicio, 1, y - inicio + 1, c);
    inicio = y + 1;
  }
}

/** How far the half dome has opened at a share of its depth. */
const abre = (u: number, base: number): number => base + (1 - base) * Math.sqrt(u * (2 - u));

function paraquedinha(g: Contexto, x: number, y: number, r: number, cor: string): void {
  const fundo = Math.max(2, Math.round(1.1 * r));
  for (let i = 0; i <= fundo; i++) {
    const u = i / fundo;
    const meia = r * abre(u, 0.35);
    const y0 = Math.round(y - meia);
    const y1 = Math.round(y + meia);
    coluna(g, x - fundo + i, y0, y1, (py) => {
      if (py === y0 || py === y1 || i === 0) return BORDA;
      if (u > 0.85) return "#8a8676";
      return Math.floor(((py - y0) / Math.max(1, y1 - y0 + 1)) * 3) === 1 ? cor : CREME;
    });
  }
  pxLinha(g, x + 1, y - r + 1, x + r + 3, y + 1, CORDA_CLARA);
  pxLinha(g, x + 1, y + r - 1, x + r + 3, y + 1, PANO_ESCURO);
}

interface Velame {
  /** Middle of the mouth. */
  cx: number;
  cy: number;
  altura: number;
  fundo: number;
  enche: number;
  q: 0 | 1;
  t: number;
}

function pintaVelame(g: Contexto, { cx, cy, altura, fundo, enche, q, t }: Velame): void {
  const [cor] = COR_PARA[q];
  const brilho = clareia(cor, 0.25);
  for (let i = 0; i <= fundo; i++) {
    const u = i / Math.max(fundo, 1);
    // The cloth breathes in the wind.
    const meia = (altura / 2) * abre(u, 0.3) * (1 + 0.05 * enche * Math.sin(17 * t + 5 * u));
    const y0 = Math.round(cy - meia);
    const y1 = Math.round(cy + meia);
    coluna(g, cx - fundo + i, y0, y1, (y) => {
      const creme = Math.floor(((y - y0) / Math.max(1, y1 - y0 + 1)) * 6) % 2 === 1;
      if (y === y0 || y === y1 || i === 0) return BORDA;
      if (u > 0.9) return creme ? PANO_ESCURO : BOCA[q];
      if (u < 0.25 && !creme) return FUNDO[q];
      if (y === y0 + 1 && u > 0.2) return creme ? "#ffffff" : brilho;
      return creme ? CREME : cor;
    });
  }
  pxA(g, cx - fundo, cy - 1, 1, 3, "#2a0806");
}

function cordas(g: Contexto, px: number, py: number, { cx, cy, altura }: Velame): void {
  const topo = cy - Math.round(altura / 2);
  const base = cy + Math.round(altura / 2);
  pxLinha(g, px, py, cx + 1, topo + 1, CORDA);
  pxLinha(g, px, py, cx + 1, base - 1, CORDA_ESCURA);
  pxLinha(g, px, py, cx + 1, cy, CORDA_CLARA);
  if (altura <= 18) return;
  pxLinha(g, px, py, cx + 1, Math.round((topo + cy) / 2), CORDA_CLARA);
  pxLinha(g, px, py, cx + 1, Math.round((base + cy) / 2), CORDA_CLARA);
}

/** From its pack to the mouth of the canopy; the far parachute hangs on longer lines. Scene units. */
const LINHAS = { saida: 22, comprimento: 100, deLa: 14 } as const;
/** From the canopy's vent to the middle of its pilot chute, and that one's size. */
const PILOTO = { longe: 22, raio: 6 } as const;

/** How far open parachutes reach behind a car's art, scene units; 0 for a car without any. */
export function alcanceDoParaquedas(id: string, b: Build): number {
  const geo = tem(b.para) ? geoParaquedas(id, b) : null;
  if (!geo) return 0;
  const [, fundo] = velameDim(fasesParaquedas(1));
  const { saida, comprimento, deLa } = LINHAS;
  const atras = saida + comprimento + fundo + PILOTO.longe + 2 * PILOTO.raio;
  return Math.max(0, ...geo.bolsas.map(([x, , q]) => atras + deLa * q - x / K));
}

/** One parachute `k` (0..1) out of its pack, hanging on the scene point (px, py). */
export function paraquedas(g: Contexto, duplo: boolean, k: number, px: number, py: number, q: 0 | 1, t: number): void {
  const fases = fasesParaquedas(k);
  const { sai, estica, enche } = fases;
  const [altura, fundo] = velameDim(fases);
  const [cor, sombra, luz] = COR_PARA[q];
  const aparta = duplo ? (q ? 12 : -12) * enche : 0;
  const cx = Math.round(px - (LINHAS.saida + LINHAS.comprimento * estica + LINHAS.deLa * q));
  const cy = Math.round(py - 3 - 9 * enche + aparta + 1.6 * enche * Math.sin(5.3 * t + q));

  const bolsa = enche ? [cx - fundo - 7 - 3 * enche, cy - 2 + 1.5 * Math.sin(7 * t + q)] : [cx - 3, cy];
  const piloto = enche
    ? [cx - fundo - PILOTO.longe + 4 * (1 - enche), cy - 6 + 2 * Math.sin(4.1 * t + q)]
    : estica
      ? [bolsa[0] - 14, bolsa[1] - 5]
      : [px - 6 - 20 * sai, py - 4 - 8 * sai];
  const r = Math.max(2, Math.round(2 + (PILOTO.raio - 2) * Math.min(1, 1.4 * sai)));

  if (estica) {
    pxLinha(g, bolsa[0], bolsa[1], piloto[0] + r, piloto[1] + 1, CORDA);
    if (enche) {
      pxLinha(g, cx - fundo, cy, bolsa[0] + 5, bolsa[1], CORDA_ESCURA);
    } else {
      pxLinha(g, px, py, bolsa[0] + 4, bolsa[1] - 1, CORDA);
      pxLinha(g, px, py, bolsa[0] + 4, bolsa[1] + 1, CORDA_ESCURA);
    }
    const [sx, sy] = bolsa.map(Math.round);
    pxA(g, sx - 1, sy - 3, 8, 7, CONTORNO_PARA);
    pxA(g, sx, sy - 2, 6, 5, enche ? sombra : cor);
    pxA(g, sx, sy - 2, 6, 1, luz);
  } else {
    pxLinha(g, px, py, piloto[0] + r, piloto[1] + 1, CORDA);
  }
  paraquedinha(g, Math.round(piloto[0]), Math.round(piloto[1]), r, cor);
  if (!enche) return;
  const velame: Velame = { cx, cy, altura, fundo, enche, q, t };
  cordas(g, px, py, velame);
  pintaVelame(g, velame);
}

/** The pin flies off while the parachute leaves its pack. */
function pinoNoAr(g: Contexto, x: number, y: number, u: number): void {
  const px = Math.round(x - 30 * u);
  const py = Math.round(y - 16 * u + 40 * u * u);
  g.save();
  g.globalAlpha *= 1 - 0.6 * u;
  pxA(g, px, py, 3, 1, "#e4e8ee");
  pxA(g, px - 2, py - 1, 2, 2, "#ff3b30");
  g.restore();
}

/** The parachutes behind a car that was drawn with the pose `tf`; they follow the packs. */
export function paraquedasAberto(g: Contexto, id: string, b: Build, st: EstadoDesenho, tf: PoseDoCorpo): void {
  const geo = geoParaquedas(id, b);
  const k = clamp(st.chute ?? 0, 0, 1);
  if (!geo || !k) return;
  const t = st.t ?? performance.now() / 1000;
  if (k < 0.5) pinoNoAr(g, ...artParaCena(tf, ...geo.pino), k / 0.5);
  for (const [x, y, q] of geo.bolsas) {
    // The second one lags behind.
    const atraso = 0.05 * q;
    const [px, py] = artParaCena(tf, x + 2, y + 15);
    paraquedas(g, geo.duplo, clamp((k - atraso) / (1 - atraso), 0, 1), px, py, q, t);
  }
}
