import { clamp } from "../../core";
import { ASP_3STEP, ASP_LAMBDA, entraCarcara, type FaixaPainel } from "../../instruments";
import type { Relogios } from "./fitted-gauges";

/** What has to stand in the strip. */
export interface PedidoPainel {
  estilo: string;
  /** Width of the cluster over its height. */
  asp: number;
  /** Engine-module screen, 3-step box, nitrous display. */
  mod: boolean;
  tres: boolean;
  nitro: boolean;
  diesel: boolean;
  rel: Relogios;
  faixa: FaixaPainel;
}

/** What gives way when the strip is short of room. */
export interface Concessoes {
  /** Switch wings. */
  sw: boolean;
  /** Lambda pod: shown, and lying rather than standing. */
  lam: boolean;
  deitada: boolean;
  /** Size level of the big tachometer, 0 the largest. */
  nivel: number;
  /** Oil and fuel gauges: how many, and one above the other. */
  nCol: number;
  empilha: boolean;
  /** The 3-step box stands before the cluster. */
  tresFrente: boolean;
}

/** Diameter of the big tachometer by size level, in cells of a small gauge. */
export const GIRO_VEZES = [1.9, 1.6, 1.3, 1];

/** Space between neighbours of the row. */
export const VAO = 4;

/** Rim of a module screen, share of the height. */
const ARO_MODULO = 0.05;

const { round, floor, max, min } = Math;

/** Small gauges: dial radius, cell, and the same for stacked ones. */
export interface MedidasRegua {
  n: number;
  r: number;
  d: number;
  rs: number;
  ds: number;
  w: number;
  h: number;
}

export interface MedidasGiro {
  r: number;
  tam: number;
  /** Top of its face. */
  y: number;
  ov: number;
  /** Radius of the shift lamp, and the room left of the face that it takes. */
  luz: number;
  wLuz: number;
  w: number;
}

export interface MedidasNitro {
  w: number;
  lugar: "cima" | "lado";
}

/** Every size of the row at one strip height. */
export interface Medidas {
  h: number;
  /** Cluster, module screen, the block that holds both, and the cluster's place in it. */
  wc: number;
  wm: number;
  bloco: number;
  xc: number;
  regua: MedidasRegua;
  /** Width of the column of rail and nitrous display. */
  coluna: number;
  aba: number;
  giro: MedidasGiro | null;
  tres: number;
  pod: { w: number; h: number };
  nitro: MedidasNitro | null;
  total: number;
}

/** Another instrument gives the shift light. */
export const luzDeFora = (p: PedidoPainel): boolean => p.mod || p.tres || p.rel.giro !== null;

function medeRegua(h: number, { rel }: PedidoPainel, k: Concessoes): MedidasRegua {
  const avulsos = +rel.turbo + +rel.hall;
  const n = avulsos + k.nCol;
  const r = round(clamp(0.22 * h, 13, 22));
  const d = 2 * r + 9;
  const rs = round(clamp((h - 27) / 4, 10, 18));
  const ds = 2 * rs + 9;
  if (k.empilha) return { n, r, d, rs, ds, w: ds + 6 + avulsos * (d + 3), h: max(d + 6, 2 * ds + 9) };
  return { n, r, d, rs, ds, w: n > 0 ? n * d + (n - 1) * 3 + 6 : 0, h: d + 6 };
}

function medePod(h: number, p: PedidoPainel, k: Concessoes, d: number): { w: number; h: number } {
  const fora = luzDeFora(p);
  const deitado = fora ? round(clamp(0.3 * h, 20, 28)) : round(clamp(0.36 * h, 24, 34));
  if (k.lam && k.deitada) return { w: round(deitado * ASP_LAMBDA), h: deitado };
  if (fora && !k.lam) return { w: 0, h: 0 };
  const w = fora ? round(clamp(0.46 * h, 28, 44)) : round(clamp(0.5 * h, 32, 50));
  return { w, h: k.lam ? d + 6 : round(0.6 * (d + 6)) };
}

function medeGiro(
  h: number,
  p: PedidoPainel,
  k: Concessoes,
  regua: MedidasRegua,
  wc: number,
  off: number,
  xMod: number,
): MedidasGiro | null {
  if (!p.rel.giro) return null;
  const { base, topo } = p.faixa;
  const yq = base - h;
  // It rises above the strip, never above the ground line that the strip begins under.
  const teto = min(yq, topo);
  const maior = min(base - teto, floor(1.25 * h));
  const r = max(regua.r, floor((min(round(regua.d * GIRO_VEZES[k.nivel]), maior) - 9) / 2));
  const tam = 2 * r + 9;
  const y = max(teto, yq - round(0.2 * tam));
  const noQuadro = entraCarcara(p.estilo, tam, y - yq, wc, h, off, round((p.mod ? 0.2 : 0.3) * tam));
  // Of a module screen it may cover no more than the rim.
  const ov = p.mod ? min(noQuadro, xMod + floor(ARO_MODULO * h)) : noQuadro;
  const luz = max(4, round(0.13 * tam));
  const wLuz = round(1.5 * luz);
  return { r, tam, y, ov, luz, wLuz, w: tam + wLuz - ov };
}

function medeNitro(h: number, p: PedidoPainel, regua: MedidasRegua): MedidasNitro | null {
  if (!p.nitro) return null;
  return { w: h < 64 ? 56 : 70, lugar: regua.w > 0 && h - regua.h >= 27 ? "cima" : "lado" };
}

/** Width of a row of [width, gap after it]; pieces without width are left out, the last gap doesn't count. */
function somaFileira(pecas: readonly (readonly [w: number, vao: number])[]): number {
  const postas = pecas.filter(([w]) => w > 0);
  return postas.reduce((soma, [w, vao], i) => soma + w + (i < postas.length - 1 ? vao : 0), 0);
}

/** Measures the whole row for a strip height. */
export function mede(h: number, p: PedidoPainel, k: Concessoes): Medidas {
  const wc = round(h * p.asp);
  const wm = p.mod ? round(clamp(2.05 * h, 120, 210)) : 0;
  const bloco = max(wc, wm);
  const xc = round((bloco - wc) / 2);
  const regua = medeRegua(h, p, k);
  const aba = k.sw ? round(clamp(0.14 * h, 10, 15)) : 0;
  const giro = medeGiro(h, p, k, regua, wc, aba + xc, aba + round((bloco - wm) / 2));
  const tres = p.tres ? round(h * ASP_3STEP) : 0;
  const pod = medePod(h, p, k, regua.d);
  const nitro = medeNitro(h, p, regua);
  const coluna = nitro?.lugar === "cima" ? max(regua.w, nitro.w) : regua.w;
  const total = somaFileira([
    [nitro?.lugar === "lado" ? nitro.w : 0, VAO],
    [coluna, VAO],
    [giro?.w ?? 0, 0],
    [aba, 0],
    [bloco, aba > 0 ? 0 : VAO],
    [aba, VAO],
    [k.tresFrente ? 0 : tres, VAO],
    [pod.w, VAO],
  ]);
  return { h, wc, wm, bloco, xc, regua, coluna, aba, giro, tres, pod, nitro, total };
}
