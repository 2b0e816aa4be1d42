import { arredonda, clamp } from "../../core";
import { ESCALA } from "../../sim";

/** How the cells of a map may be set. */
export interface PassoDoMapa {
  step: number;
  /** Decimals that are kept. */
  casas?: number;
  min: number;
  max: number;
  /** Takes the place of value + d × step. */
  passo?(v: number, d: 1 | -1): number;
  /** Applied to whatever is stored. */
  ajusta?(v: number): number;
}

/** One setting of a list. */
export interface ItemEcu {
  nome: string;
  get(): number;
  set(v: number): void;
  o: {
    step: number;
    min: number;
    /** A function where another setting moves it. */
    max: number | (() => number);
    casas?: number;
    fmt(v: number): string;
  };
}

export const EPS_MAPA = 1e-6;

/**
 * The value that a map keeps of a wish. Maps of parts that ask for more than the scale offers start beyond it: their
 * cells move towards it, never further out, and never jump.
 */
export function valorNoMapa(quer: number, antes: number, o: PassoDoMapa): number {
  const naGrade = Math.round(quer / o.step) * o.step;
  const v = arredonda(clamp(naGrade, Math.min(o.min, antes), Math.max(o.max, antes)), o.casas) + 0;
  return o.ajusta ? o.ajusta(v) : v;
}

/** All cells of the fuel map by 2 %, and never by less than a step: the short times of huge injectors would stand still. */
export const passoDaInjecao = (v: number, k: 1 | -1): number => v + k * Math.max(0.02 * v, ESCALA.injMap.step);

/** Steps a cell; with 0 it is only put on the grid. */
export function passoMapa(arr: number[], i: number, d: 1 | 0 | -1, o: PassoDoMapa): void {
  const v = arr[i];
  arr[i] = valorNoMapa(d && o.passo ? o.passo(v, d) : v + d * o.step, v, o);
}

export function passoItem({ get, set, o }: ItemEcu, d: 1 | -1): void {
  const max = typeof o.max === "function" ? o.max() : o.max;
  set(arredonda(clamp(get() + d * o.step, o.min, max), o.casas) + 0);
}

/** Boost of a gear, which starts at the wastegate's spring: 0 leaves the spring alone. */
export function passoBar(v: number, d: number, base: number): number {
  const { step, max } = ESCALA.boostGear;
  const comMola = v <= base + EPS_MAPA;
  if (d > 0) {
    const de = comMola ? base : v;
    return arredonda(Math.min(max, Math.floor(de / step + EPS_MAPA) * step + step), 1);
  }
  if (comMola) return 0;
  const menos = arredonda(Math.ceil(v / step - EPS_MAPA) * step - step, 1);
  return menos > base + EPS_MAPA ? menos : 0;
}
