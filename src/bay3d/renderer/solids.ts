import type { EmissorVivo, Padrao3 } from "./solid-marks";
import { type Ponto3, tamanho3, vA, vM, vN, vS, vX } from "./vectors";

/**
 * What a solid may carry besides its shape. Most of it tells later steps what the solid is: taps, highlights, the live
 * bay, wiring and hoses find their parts by these marks.
 */
export interface MarcasSolido {
  /** Surface pattern. */
  pat?: Padrao3;
  /** Part category: a catalogue category, or "cofre" and "chicote", which can't be selected. */
  cat?: string;
  /** Solids of one group touch without a line between them. */
  grupo?: string;
  /** Turns with the live engine; the value names the shaft. */
  gira?: string;
  /** −1 turns the other way. */
  dirGira?: number;
  /** A turning solid of the bay, not of the engine. */
  camada?: "baia";
  semSombra?: boolean;
  /** One layer of a cup-shaped pulley. */
  copo?: boolean;
  /** First segment of an exhaust primary. */
  primario?: boolean;
  /** Glows and smokes when hot. */
  quente?: boolean;
  emite?: EmissorVivo;
  /** Throttle plate: the live bay draws it open under load. */
  borb?: boolean;
  /** Ribs across a belt that is wrapped around a pulley. */
  frisos?: number;
  /** Injector body. */
  bico?: boolean;
  /** Coil of this cylinder, and its bank on an engine with two. */
  bob?: number;
  fila?: -1 | 1;
  /** A hose: it doesn't count as part of the engine's size. */
  mangueira?: boolean;
  /** Name of a routed line. */
  rota?: string;
  /** Where a pipe or a wire ends. */
  liga?: string;
}

interface Base extends MarcasSolido {
  mat: string;
}

export interface Caixa3 extends Base {
  t: "box";
  c: Ponto3;
  /** Half sizes along the three axes. */
  h: Ponto3;
  ax: readonly [Ponto3, Ponto3, Ponto3];
}

/** Unit vectors along and across a cylinder. */
export interface BaseCil {
  eixo: Ponto3;
  u: Ponto3;
  v: Ponto3;
}

interface Comprido extends Base {
  a: Ponto3;
  b: Ponto3;
  r: number;
  /** Kept by `baseCil`. */
  base?: BaseCil;
}

/** A cylinder with flat ends. */
export interface Cil3 extends Comprido {
  t: "cyl";
}

/** A cylinder with round ends. */
export interface Tubo3 extends Comprido {
  t: "cap";
}

export interface Esf3 extends Base {
  t: "sph";
  c: Ponto3;
  r: number;
}

export type Solido = Caixa3 | Cil3 | Tubo3 | Esf3;

const MUNDO: Caixa3["ax"] = [
  [1, 0, 0],
  [0, 1, 0],
  [0, 0, 1],
];

/** A solid of that kind with those fields. */
export const P3 = <T extends Solido["t"]>(
  t: T,
  campos: Omit<Extract<Solido, { t: T }>, "t">,
): Extract<Solido, { t: T }> => ({ t, ...campos }) as unknown as Extract<Solido, { t: T }>;

// Options are copied over the fields before them: one of the same name wins.

export const caixa3 = (c: Ponto3, h: Ponto3, mat: string, o?: Partial<Caixa3>): Caixa3 =>
  P3("box", { c, h, ax: MUNDO, mat, ...o });

export const cil3 = (a: Ponto3, b: Ponto3, r: number, mat: string, o?: Partial<Cil3>): Cil3 =>
  P3("cyl", { a, b, r, mat, ...o });

export const tubo3 = (a: Ponto3, b: Ponto3, r: number, mat: string, o?: Partial<Tubo3>): Tubo3 =>
  P3("cap", { a, b, r, mat, ...o });

export const esf3 = (c: Ponto3, r: number, mat: string, o?: Partial<Esf3>): Esf3 => P3("sph", { c, r, mat, ...o });

export function limites3(p: Solido): { c: Ponto3; r: number } {
  if (p.t === "sph") return { c: p.c, r: p.r };
  if (p.t === "box") return { c: p.c, r: tamanho3(p.h) };
  return { c: vM(vA(p.a, p.b), 0.5), r: tamanho3(vS(p.b, p.a)) / 2 + p.r };
}

/** The basis of a cylinder or capsule, worked out once. */
export function baseCil(p: Cil3 | Tubo3): BaseCil {
  if (p.base) return p.base;
  const eixo = vN(vS(p.b, p.a));
  const u = vN(vX(eixo, Math.abs(eixo[1]) < 0.9 ? [0, 1, 0] : [1, 0, 0]));
  p.base = { eixo, u, v: vX(eixo, u) };
  return p.base;
}

/** The solid moved by an offset; itself when there is none. */
export function movePrim<T extends Solido>(p: T, dx: number, dy: number, dz: number): T {
  if (!dx && !dy && !dz) return p;
  const d: Ponto3 = [dx, dy, dz];
  return "c" in p ? { ...p, c: vA(p.c, d) } : { ...p, a: vA(p.a, d), b: vA(p.b, d) };
}

const quarto = ([x, y, z]: Ponto3): Ponto3 => [-z, y, x];

/** A copy turned a quarter turn about the vertical axis, as a transverse engine stands in its bay. */
export function giraTransv<T extends Solido>(p: T): T {
  if (p.t === "sph") return { ...p, c: quarto(p.c) };
  if (p.t === "box") return { ...p, c: quarto(p.c), ax: [quarto(p.ax[0]), quarto(p.ax[1]), quarto(p.ax[2])] };
  return { ...p, a: quarto(p.a), b: quarto(p.b), base: undefined };
}
