import {
  type Caixa3,
  caixa3,
  type Cil3,
  cil3,
  type MarcasSolido,
  padArcoCor3,
  padRetaCor3,
  type Solido,
  type TipoCorreia,
} from "../../renderer";
import type { Junta3 } from "../engine-build";
import type { EstadoCorreia } from "./belt-condition";
import { arrebenta3, COR_GASTA, defeitosDe3 } from "./belt-wear";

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

/** A straight run between two pulleys: its ends, the way it runs, and the way to the belt's inner face. */
export interface Trecho3 {
  de: number;
  para: number;
  a: Ponto2;
  b: Ponto2;
  d: Ponto2;
  n: Ponto2;
  len: number;
}

/** A pulley with the arc that the belt covers on it. */
export interface PoliaNaCorreia3 extends Polia3 {
  s: -1 | 1;
  /** Radius of the belt's middle. */
  R: number;
  aIn: number;
  aOut: number;
  abraco: number;
}

export interface Correia3 {
  nome: string;
  tipo: TipoCorreia;
  e: number;
  larg: number;
  z: readonly [number, number];
  /** +1 runs counterclockwise. */
  sentido: -1 | 1;
  polias: PoliaNaCorreia3[];
  trechos: Trecho3[];
  estado: EstadoCorreia;
  arrebentada?: { trecho: number; len: number };
}

declare module "../../renderer/solids" {
  interface MarcasSolido {
    /** The belt that this solid belongs to; on a pulley or between two, and which. */
    cor3?: Correia3;
    cor3t?: "arco" | "reta";
    cor3i?: number;
  }
}

const VOLTA = 2 * Math.PI;

/** The common tangent of two circles, each on the side that its sign tells. */
export function tangenteCor3(
  ca: Ponto2,
  ra: number,
  sa: number,
  cb: Ponto2,
  rb: number,
  sb: number,
): { n: Ponto2; d: Ponto2; a: Ponto2; b: Ponto2 } {
  const [dx, dy] = [cb[0] - ca[0], cb[1] - ca[1]];
  const cos = (sb * rb - sa * ra) / (Math.hypot(dx, dy) || 1);
  const psi = Math.atan2(dy, dx) + Math.acos(Math.max(-1, Math.min(1, cos)));
  const n: Ponto2 = [Math.cos(psi), Math.sin(psi)];
  const em = (c: Ponto2, k: number): Ponto2 => [c[0] - k * n[0], c[1] - k * n[1]];
  return { n, d: [n[1], -n[0]], a: em(ca, sa * ra), b: em(cb, sb * rb) };
}

function sentidoDe(polias: readonly Polia3[]): -1 | 1 {
  const laco = polias.filter((p) => !p.fora);
  const area = laco.reduce((soma, { c }, i) => {
    const { c: d } = laco[(i + 1) % laco.length];
    return soma + c[0] * d[1] - d[0] * c[1];
  }, 0);
  return area < -1e-6 ? -1 : 1;
}

const anguloEm = (c: Ponto2, p: Ponto2): number => Math.atan2(p[1] - c[1], p[0] - c[0]);

/** Where a belt runs. */
function rotaDaCorreia(polias: readonly Polia3[], e: number): Pick<Correia3, "sentido" | "polias" | "trechos"> {
  const sentido = sentidoDe(polias);
  const lado = (p: Polia3): -1 | 1 => (p.fora ? (-sentido as -1 | 1) : sentido);
  const trechos = polias.map((p, de): Trecho3 => {
    const para = (de + 1) % polias.length;
    const q = polias[para];
    const t = tangenteCor3(p.c, p.r + e / 2, lado(p), q.c, q.r + e / 2, lado(q));
    return { de, para, ...t, len: Math.hypot(t.b[0] - t.a[0], t.b[1] - t.a[1]) };
  });
  const comArco = polias.map((p, i): PoliaNaCorreia3 => {
    const s = lado(p);
    const aIn = anguloEm(p.c, trechos[(i + polias.length - 1) % polias.length].b);
    const aOut = anguloEm(p.c, trechos[i].a);
    const abraco = ((((aOut - aIn) * s) % VOLTA) + VOLTA) % VOLTA;
    return { ...p, s, R: p.r + e / 2, aIn, aOut, abraco };
  });
  return { sentido, polias: comArco, trechos };
}

/** Width of a rib of an accessory belt. */
const FRISO = 0.36;

/** Runs a belt around its pulleys and appends it. */
export function correia3(add: Junta3, polias: readonly Polia3[], o: OpcoesCorreia): Correia3 {
  const { zp, larg = 1.6, e = 0.75, tipo = "dentada", nome = tipo, estado = "boa", prim } = o;
  const passo = o.passo ?? (tipo === "dentada" ? 0.8 : 1.5);
  const C: Correia3 = { nome, tipo, e, larg, z: [zp, zp + larg], ...rotaDaCorreia(polias, e), estado };
  const mat = estado === "boa" ? "correia" : COR_GASTA;
  const marcas: MarcasSolido = { cat: "polias", ...prim, cor3: C, gira: "cor", dirGira: 1 };

  const arco = (p: PoliaNaCorreia3, i: number): Cil3 => {
    const de = p.s > 0 ? p.aIn : p.aOut;
    const pat = padArcoCor3(p.r, de, de + p.abraco, p.s, passo, tipo);
    const o3: MarcasSolido = { ...marcas, cor3t: "arco", cor3i: i, pat };
    if (tipo !== "dentada") o3.frisos = Math.max(2, Math.round(larg / FRISO));
    return cil3([p.c[0], p.c[1], zp], [p.c[0], p.c[1], zp + larg], p.r + e, mat, o3);
  };
  const reta = ({ a, b, n, d, len }: Trecho3, i: number): Caixa3 =>
    caixa3([(a[0] + b[0]) / 2, (a[1] + b[1]) / 2, zp + larg / 2], [e / 2, len / 2, larg / 2], mat, {
      ...marcas,
      cor3t: "reta",
      cor3i: i,
      pat: padRetaCor3(passo, tipo),
      ax: [
        [n[0], n[1], 0],
        [d[0], d[1], 0],
        [0, 0, 1],
      ],
    });

  let pecas: Solido[] = C.polias.flatMap((p, i) => {
    const t = C.trechos[i];
    return t.len > 0.05 ? [arco(p, i), reta(t, i)] : [arco(p, i)];
  });
  if (estado !== "boa") pecas.push(...defeitosDe3(C, marcas));
  if (estado === "arrebentada") pecas = arrebenta3(C, pecas, marcas, padRetaCor3(passo, tipo));
  add(pecas);
  return C;
}
