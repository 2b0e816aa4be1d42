import { type Build, clamp } from "../../core";
import { fazComTelas, K } from "../../platform";
import { reservConta } from "../../sim";
import { dadosVisuais, perfilDeCima, rodasDaArte } from "../anchors";
import { fundoDoPerfil } from "../measure/silhouette";

// Lengths in art pixels.

/** Depth of the tank, its largest width, room kept above the road, longest run of its hose. */
const CASH_ALT = 8;
const CASH_LARG = 22;
const CASH_FOLGA_CHAO = 3;
const CASH_MANG = 16;

/** Models whose tank goes elsewhere than measured: its centre, lowest row and width. */
const CASH_CARRO: Readonly<Record<string, readonly [x: number, baixo: number, w: number]>> = {};

/** Where the tank of a model hangs, and the room around it. */
export interface LugarDoCash {
  x0: number;
  x1: number;
  w: number;
  /** Underside that it hangs from, and the highest row of it over the tank. */
  y: number;
  yLata: number;
  mang: number;
  /** Rear axle; just behind its tyre; just ahead of the bumper. */
  cxR: number;
  xVao: number;
  xTras: number;
  /** Lowest row of every column up to the rear axle, −1 for an empty one. */
  baixos: Int16Array;
}

/** The tank in a pose of the car, clear of the tyre that is fitted and of the road. */
export interface BlocoDoCash {
  x0: number;
  x1: number;
  w: number;
  yT: number;
  yB: number;
  yLata: number;
  /** Run and thickness of the hose behind it, and the underside that it passes. */
  len: number;
  e: number;
  yM: number;
  lata: (x: number) => number;
  /** Hardly anything of it would show. */
  some: boolean;
}

/** Columns of the tank and room for its hose between bumper and tyre. */
export function colunasDoCash(id: string, xTras: number, xVao: number): Pick<LugarDoCash, "x1" | "w" | "mang"> {
  if (Object.hasOwn(CASH_CARRO, id)) {
    const [x, , w] = CASH_CARRO[id];
    const x1 = Math.round(x + w / 2);
    return { x1, w, mang: clamp(x1 - w - xTras, 0, CASH_MANG) };
  }
  const vao = xVao - xTras;
  const w = clamp(vao - 18, 14, CASH_LARG);
  const mang = clamp(vao - w - 8, 4, CASH_MANG);
  return { x1: xVao - clamp(Math.round((vao - w - mang) / 2), 3, 14), w, mang };
}

const CACHE_CASH = new Map<string, LugarDoCash>();

/** The build carries the extra tank, and its pump draws from it. */
export const cashVisivel = (b: Build): boolean => b.reserv === "cash" && reservConta(b);

/** Finds the gap between rear tyre and bumper where a model's tank hangs; null while its art isn't loaded. */
export function pontoCash(id: string): LugarDoCash | null {
  const pronto = CACHE_CASH.get(id);
  if (pronto) return pronto;
  const [tras] = rodasDaArte(id) ?? [];
  const dados = dadosVisuais(id);
  const { v: perfil, inteiro } = fazComTelas(() => perfilDeCima(id));
  if (!tras || !dados || !perfil) return null;

  const { cx: cxR, r: R } = tras;
  const baixos = fundoDoPerfil(perfil).slice(0, Math.ceil(cxR) + 1);
  const xVao = Math.round(cxR - R - 4);
  const xTras = dados.para[0] + 2;
  const { x1, w, mang } = colunasDoCash(id, xTras, xVao);
  const x0 = Math.max(0, x1 - w);
  const linhas = baixos.subarray(x0, x1 + 1).filter((y) => y >= 0);
  if (!linhas.length) return null;
  const y = CASH_CARRO[id]?.[1] ?? Math.max(...linhas);
  const lugar = { x0, x1, w, y, yLata: Math.min(y, ...linhas), mang, cxR, xVao, xTras, baixos };
  if (inteiro) CACHE_CASH.set(id, lugar);
  return lugar;
}

/** The tank over a road at row `chao`, behind a tyre of radius `Rt` scene units. */
export function geoCash(id: string, chao: number, Rt: number): BlocoDoCash | null {
  const lugar = pontoCash(id);
  if (!lugar) return null;
  const { y, yLata, mang, cxR, xVao, xTras, baixos } = lugar;
  const piso = chao - CASH_FOLGA_CHAO;
  const xLim = Math.min(xVao, Math.round(cxR - Rt * K - 4));
  const x1 = Math.min(lugar.x1, xLim - 3);
  const x0 = Math.max(xTras + 2, x1 - lugar.w);
  const yB = Math.round(Math.min(y + CASH_ALT, piso));
  const lata = (x: number): number => (baixos[x] >= 0 ? baixos[x] : y);

  let len = 0;
  let yM = y;
  const cabe = Math.max(0, Math.min(mang, x0 - xTras));
  while (len < cabe) {
    const fundo = baixos[x0 - len - 1] ?? -1;
    if (fundo < 0 || fundo > y + 6) break;
    yM = Math.max(yM, fundo);
    len++;
  }
  const e = piso >= yM + 8 ? 3 : piso >= yM + 6 ? 2 : 0;
  return { x0, x1, w: x1 - x0, yT: yLata - 1, yB, yLata: y, len, e, yM, lata, some: yB - y < 3 || x1 - x0 < 10 };
}
