import type { Build } from "../../../core";
import type { MarcasSolido, TipoCorreia } from "../../renderer";
import type { Junta3 } from "../engine-build";

/** A point in the plane of the pulleys. */
export type Ponto2 = readonly [x: number, y: number];

/** A pulley of a belt, in the order in which the belt runs. */
export interface Polia3 {
  c: Ponto2;
  /** The surface on which the belt lies. */
  r: number;
  /** An idler that presses on the belt's back. */
  fora?: boolean;
  nome?: string;
  z?: readonly [number, number];
}

export type EstadoCorreia = "boa" | "gasta" | "arrebentada";

export interface OpcoesCorreia {
  /** Where the belt begins; it goes on towards +z by its width. */
  zp: number;
  larg?: number;
  e?: number;
  tipo?: TipoCorreia;
  passo?: number;
  estado?: EstadoCorreia;
  nome?: string;
  /** Marks of every belt solid. */
  prim?: MarcasSolido;
}

/** A straight run between two pulleys. */
export interface Trecho3 {
  de: number;
  para: number;
  a: Ponto2;
  b: Ponto2;
  d: Ponto2;
  n: Ponto2;
  len: number;
}

export interface Correia3 {
  nome: string;
  tipo: TipoCorreia;
  e: number;
  larg: number;
  z: readonly [number, number];
  sentido: -1 | 1;
  polias: (Polia3 & { s: -1 | 1; R: number; aIn: number; aOut: number; abraco: number })[];
  trechos: Trecho3[];
  estado: EstadoCorreia;
  arrebentada?: { trecho: number; len: number };
}

export interface OpcoesDentada {
  c1: Ponto2;
  r1: number;
  c2: Ponto2;
  r2: number;
  zp: number;
  larg: number;
  nome?: string;
  nome1?: string;
  nome2?: string;
  cat?: string;
  esticador?: boolean;
  rT?: number;
  tT?: number;
  defl?: number;
  ancora?: Ponto2 | null;
}

/** Runs a belt around its pulleys and appends it. */
export function correia3(_add: Junta3, _polias: readonly Polia3[], o: OpcoesCorreia): Correia3 {
  const { zp, larg = 1.6, e = 0.75, tipo = "dentada", nome = tipo, estado = "boa" } = o;
  return { nome, tipo, e, larg, z: [zp, zp + larg], sentido: 1, polias: [], trechos: [], estado };
}

/** Where an idler stands that presses on the belt's back between two pulleys. */
export function poliaCostas3(a: Polia3, b: Polia3, t: number, _r: number, _defl: number, _e = 0.75, _s = 1): Ponto2 {
  return [a.c[0] + (b.c[0] - a.c[0]) * t, a.c[1] + (b.c[1] - a.c[1]) * t];
}

export function esticador3(
  _add: Junta3,
  _c: Ponto2,
  _r: number,
  _z0: number,
  _z1: number,
  _ancora: Ponto2 | null,
  _o: MarcasSolido = {},
  _gira = "est",
): void {}

export function poliaDentada3(
  _add: Junta3,
  _c: Ponto2,
  _r: number,
  _zp: number,
  _larg: number,
  _o: MarcasSolido & { mat?: string } = {},
): void {}

/** A toothed belt between two pulleys, with its tensioner. */
export const correiaDentada3 = (add: Junta3, { c1, r1, c2, r2, zp, larg, nome }: OpcoesDentada): Correia3 =>
  correia3(
    add,
    [
      { c: c1, r: r1 },
      { c: c2, r: r2 },
    ],
    { zp, larg, nome },
  );

declare module "../../../core/records" {
  interface Build {
    /** Set on the copy that a bay is drawn from: the timing belt at that moment. */
    _correia?: EstadoCorreia;
  }
}

/** The timing belt of a car; a build that isn't the saved one shows a good one. */
export const estadoCorreia3 = (_id: string, b: Build): EstadoCorreia => b._correia ?? "boa";

/** Radius of a toothed pulley. */
export const raioPolia3 = (dentes: number): number => (0.8 * dentes) / (2 * Math.PI);
