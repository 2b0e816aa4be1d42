import type { ArteDoCarro } from "../../catalogue";
import { type Contexto, canvasDe, hexRgb, LIDA, liberaCanvas, type Tela } from "../../platform";
import { clamp } from "../../core";
import { pxDisco, pxText } from "../../shell";
import { lugarNaLata, type MetalLiso } from "./smooth-metal";
import { bayer, type Bytes, ESC, ESC_HEX, linguaDeFogo, opaco, pintaPixel, type Rgb } from "./sprite-paint";
import { type GeometriaPlot, geoPlot, type NumeroDoCarro, type PlotV1, plotDe } from "./wrap-layers";
import { CORES_PLOT, type ModeloPlot } from "./wrap-tables";

/** A pattern on its way onto a body. */
interface Obra {
  P: PlotV1;
  G: GeometriaPlot;
  /** Shift that a step of the position makes. */
  desl: number;
  c1: Rgb;
  c2: Rgb;
  /** Middle of the number's plate. */
  painel: readonly [x: number, y: number];
  /** Paints one pixel where the body takes paint. */
  poe(x: number, y: number, cor: Rgb): void;
}

const PASSO = 6;

function linha({ G, poe }: Obra, y: number, cor: Rgb): void {
  for (let x = 0; x < G.W; x++) poe(x, y, cor);
}

function faixas(o: Obra): void {
  const y0 = Math.round(o.G.yE - 0.62 * o.G.R) + o.desl;
  for (let y = 0; y < 8; y++) linha(o, y0 + y, y === 0 || y === 7 ? ESC : o.c1);
  for (let y = 10; y < 13; y++) linha(o, y0 + y, o.c2);
}

/** Colours of a flame from its middle line out. */
export const corDoFogo = (v: number, c1: Rgb, c2: Rgb): Rgb => (v > 0.86 ? ESC : v > 0.55 ? c2 : c1);

function chamas({ P, G, desl, c1, c2, poe }: Obra): void {
  const comp = Math.round((G.xF - G.xR) * 0.95);
  const yc = Math.round(G.yE - 0.85 * G.R);
  const x0 = P.esp ? Math.round(G.xR - 0.9 * G.R) - desl : Math.round(G.xF + 0.7 * G.R) + desl;
  for (let i = 0; i <= comp; i++) {
    const [meia, desvio] = linguaDeFogo(i / comp, G.R);
    if (meia < 1) continue;
    const meio = yc + desvio;
    const x = P.esp ? x0 + i : x0 - i;
    for (let y = Math.round(meio - meia); y <= Math.round(meio + meia); y++) {
      poe(x, y, corDoFogo(Math.abs(y - meio) / meia, c1, c2));
    }
  }
}

/** A plate with cut corners and a border that follows them; null outside. */
export function corDoPainel(x: number, y: number, w: number, h: number, corte: number, cor: Rgb): Rgb | null {
  const cx = Math.min(x, w - 1 - x);
  const cy = Math.min(y, h - 1 - y);
  if (cx + cy < corte) return null;
  return cx < 2 || cy < 2 || cx + cy < corte + 2 ? ESC : cor;
}

const PAINEL = { w: 74, h: 44, corte: 4 } as const;

/** On the door, or on the metal next to it. */
function centroDoPainel(m: Bytes, { W, H, xR, xF, yE, R }: GeometriaPlot, desl: number): [x: number, y: number] {
  const [x, y] = [Math.round((xR + xF) / 2 + 10) + 2 * desl, Math.round(yE - R)];
  return lugarNaLata(m, W, H, PAINEL.w, PAINEL.h, x, y) ?? [x, y];
}

const saia = ({ yE, R }: GeometriaPlot): number => Math.round(yE + 0.1 * R);

function numeros(o: Obra): void {
  const { G, c2, painel, poe } = o;
  for (let y = -4; y <= -2; y++) linha(o, saia(G) + y, c2);
  const [nx, ny] = painel;
  const { w, h, corte } = PAINEL;
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const cor = corDoPainel(x, y, w, h, corte, c2);
      if (cor) poe(nx - w / 2 + x, ny - h / 2 + y, cor);
    }
  }
}

function degrade({ P, G, desl, c1, c2, poe }: Obra): void {
  const base = saia(G);
  const topo = Math.round(G.yE - 1.5 * G.R) - 4 + 2 * desl;
  for (let y = Math.max(0, topo); y < Math.min(G.H, base + 6); y++) {
    const desce = clamp((y - topo) / Math.max(1, base - topo), 0, 1);
    const k = P.esp ? 1 - desce : desce;
    for (let x = 0; x < G.W; x++) if (16 * k > bayer(x, y) + 0.5) poe(x, y, k > 0.85 ? c2 : c1);
  }
}

function quadriculado({ P, G, desl, c1, c2, poe }: Obra): void {
  const q = 6;
  const y0 = Math.round(G.yE - 0.75 * G.R) + desl;
  for (let x = 0; x < G.W; x++) {
    const k = P.esp ? 1 - x / G.W : x / G.W;
    const some = clamp((k - 0.45) / 0.4, 0, 1);
    for (let j = 0; j < 3 * q; j++) {
      if (some > 0 && 16 * some > bayer(x, y0 + j)) continue;
      poe(x, y0 + j, (Math.floor(x / q) + Math.floor(j / q)) % 2 ? c1 : c2);
    }
    if (some < 0.9) for (const y of [y0 - 2, y0 + 3 * q + 1]) poe(x, y, ESC);
  }
}

const PADROES: Readonly<Record<ModeloPlot, (o: Obra) => void>> = { faixas, chamas, numeros, degrade, quadriculado };

/** The digits on the plate of the "numeros" pattern: on painted metal only, but in their full colour. */
function letraPainel(g: Contexto, m: Bytes, { P, G, painel: [nx, ny] }: Obra, num: NumeroDoCarro): void {
  const txt = String(num).slice(0, 3);
  const e = txt.length > 2 ? 4 : 6;
  const topo = ny - (5 * e) / 2;
  const [folha, f] = canvasDe(G.W, G.H, LIDA);
  pxText(f, txt, nx + 2, topo + 2, ESC_HEX, e, "center");
  pxText(f, txt, nx, topo, CORES_PLOT[P.c1], e, "center");
  const letras = f.getImageData(0, 0, G.W, G.H).data;
  const lata = g.getImageData(0, 0, G.W, G.H);
  for (let i = 0; i < letras.length; i += 4) {
    if (opaco(letras, i) && opaco(m, i)) lata.data.set(letras.subarray(i, i + 3), i);
  }
  g.putImageData(lata, 0, 0);
  liberaCanvas(folha);
}

/** Radii of the disc, and the size of its digits: the second for bodies too slender for the first. */
const DISCOS = [
  [17, 2],
  [11, 1],
] as const;

interface Disco {
  x: number;
  y: number;
  raio: number;
  /** Size of its digits. */
  e: number;
}

/** The disc lies on the door, or on the metal next to it. */
function discoNaPorta(m: Bytes, { W, H, xR, xF, yE, R }: GeometriaPlot): Disco | null {
  for (const [raio, e] of DISCOS) {
    const lado = 2 * raio + 6;
    const onde = lugarNaLata(m, W, H, lado, lado, Math.round((xR + xF) / 2 + 14), Math.round(yE - 1.15 * R));
    if (onde) return { x: onde[0], y: onde[1], raio, e };
  }
  return null;
}

function pintaDisco(g: Contexto, { x, y, raio, e }: Disco, num: NumeroDoCarro): void {
  pxDisco(g, x, y, raio, "#0b0a12");
  pxDisco(g, x, y, raio - 2, "#f2f0e8");
  pxText(g, String(num), x, y - Math.round(2.5 * e), "#0b0a12", e, "center");
}

/** Plate or disc with the car's number: its middle, its size, and how that compares with the usual one. */
export interface LugarDoNumero {
  x: number;
  y: number;
  w: number;
  h: number;
  escala: number;
}

/** Where a classic pattern has its number, on the metal that `m` marks; null for a pattern without one. */
export function lugarDoNumero(
  m: Bytes,
  G: GeometriaPlot,
  { m: padrao, num, dx }: Pick<PlotV1, "m" | "num" | "dx">,
): LugarDoNumero | null {
  if (padrao === "numeros") {
    const [x, y] = centroDoPainel(m, G, dx * PASSO);
    return { x, y, w: PAINEL.w, h: PAINEL.h, escala: 1 };
  }
  const disco = num ? discoNaPorta(m, G) : null;
  return disco && { x: disco.x, y: disco.y, w: 2 * disco.raio, h: 2 * disco.raio, escala: disco.raio / DISCOS[0][0] };
}

/**
 * Paints a whole classic pattern over a body sprite. `m` is its paint mask, `alvo` its paint, `o0` its pixels before
 * any wrap: they give the light, and `liso` is the same without seams.
 */
export function* plotClassico(
  c: Tela,
  g: Contexto,
  m: Bytes,
  meta: ArteDoCarro,
  P0: Partial<PlotV1>,
  alvo: string,
  num: NumeroDoCarro,
  o0: Bytes,
  liso: MetalLiso,
): Generator<void> {
  const { width: W, height: H } = c;
  const P = plotDe({ plot: P0 }, alvo, num);
  const G = geoPlot(meta, W, H);
  const lata = g.getImageData(0, 0, W, H);
  const p = lata.data;
  const { m: pintavel, luz } = P.m === "numeros" ? liso : { m, luz: o0 };
  const obra: Obra = {
    P,
    G,
    desl: P.dx * PASSO,
    c1: hexRgb(CORES_PLOT[P.c1]),
    c2: hexRgb(CORES_PLOT[P.c2]),
    painel: P.m === "numeros" ? centroDoPainel(liso.m, G, P.dx * PASSO) : [0, 0],
    poe(x, y, [r, g, b]) {
      if (x < 0 || y < 0 || x >= W || y >= H) return;
      const i = (y * W + x) * 4;
      if (opaco(pintavel, i) && opaco(luz, i)) pintaPixel(p, luz, i, r, g, b);
    },
  };
  PADROES[P.m](obra);
  g.putImageData(lata, 0, 0);
  yield;
  if (P.m === "numeros") letraPainel(g, liso.m, obra, num);
  else if (P.num) {
    const disco = discoNaPorta(liso.m, G);
    if (disco) pintaDisco(g, disco, num);
  }
}
