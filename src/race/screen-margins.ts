import { $, escalaTela, VH, VW } from "../shell";

/** Window px that the system keeps for notch, rounded corners and home bar. */
export interface BordasSeguras {
  esq: number;
  dir: number;
  topo: number;
  base: number;
}

let lidas: { chave: string; bordas: BordasSeguras } | null = null;

/** Asking the page costs a style pass: once for each size and way of holding the device. */
export function bordasSeguras(): BordasSeguras {
  const chave = `${window.innerWidth}x${window.innerHeight}:${screen.orientation?.angle ?? 0}`;
  if (lidas?.chave === chave) return lidas.bordas;
  const sonda = $("#sa-probe");
  const estilo = sonda && getComputedStyle(sonda);
  const px = (v: string | undefined): number => Number.parseFloat(v ?? "") || 0;
  const bordas = {
    esq: px(estilo?.paddingLeft),
    dir: px(estilo?.paddingRight),
    topo: px(estilo?.paddingTop),
    base: px(estilo?.paddingBottom),
  };
  lidas = { chave, bordas };
  return bordas;
}

/** Window position of the scene's corner; 0 or less while the scene covers the window. */
export const cantoDaCena = (e: number): [x: number, y: number] => [
  (window.innerWidth - VW * e) / 2,
  (window.innerHeight - VH * e) / 2,
];

/** Margins of the scene, scene units. */
export interface Margens {
  l: number;
  r: number;
  t: number;
}

export function margensCanvas(): Margens {
  const e = escalaTela();
  const fora = Math.max(0, -cantoDaCena(e)[0]) / e;
  const s = bordasSeguras();
  return {
    l: Math.ceil(fora + s.esq / e) + 6,
    r: Math.ceil(fora + s.dir / e) + 6,
    t: Math.ceil(s.topo / e) + 2,
  };
}
