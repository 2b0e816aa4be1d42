import { coletorEscDe, part, rotorTurbina, temIC } from "../../../catalogue";
import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import {
  type Caixa3,
  caixa3,
  type MarcasSolido,
  padPolVazada,
  type Padrao3,
  padSulco,
  type Ponto3,
  vA,
} from "../../renderer";
import { comecaMotor, type Obra3 } from "../engine-build";

/** Height of the crankshaft. */
export const Y_VEE = -25;
/** Distance between two cylinders of a bank. */
export const PASSO_VEE = 11.2;

export type BancadaV = -1 | 1;
export const BANCADAS_V: readonly BancadaV[] = [1, -1];

const K = Math.SQRT1_2;
/** The banks are staggered along the crankshaft. */
export const desvioV = (s: BancadaV): number => -1.2 * s;
/** Unit vectors of a bank: up its cylinders, and across them (outwards and down). */
export const aoLongoV = (s: BancadaV): Ponto3 => [s * K, K, 0];
export const atravesV = (s: BancadaV): Ponto3 => [s * K, -K, 0];

/** A point of a bank: `a` from the crankshaft along its cylinders, `n` across them. */
export const naBancada = (s: BancadaV, a: number, n: number, z: number): Ponto3 => [
  s * (a + n) * K,
  Y_VEE + (a - n) * K,
  z,
];

/** A box lying in a bank; half sizes along its cylinders, across them, and along the crankshaft. */
export const caixaNaBancada = (
  s: BancadaV,
  [a, n, z]: Ponto3,
  [ha, hn, hz]: Ponto3,
  mat: string,
  o: MarcasSolido,
): Caixa3 => caixa3(naBancada(s, a, n, z), [hn, ha, hz], mat, { ...o, ax: [atravesV(s), aoLongoV(s), [0, 0, 1]] });

/** An air source for the throttle. */
export interface FontePress {
  s: BancadaV;
  saida: Ponto3;
  Rc: number;
}

/** A V engine under construction. */
export interface ObraV extends Obra3 {
  L: number;
  /** Cylinders of a bank, and z of one of them, 0 at the rear. */
  nb: number;
  zc(s: BancadaV, i: number): number;
  /** Exhaust turbos, lobe blower, centrifugal supercharger. */
  turbo: Obra3["T"];
  blw: Obra3["T"];
  cen: Obra3["T"];
  /** Compressor wheel in mm. */
  rotor: number;
  /** An air-to-air intercooler, which the pipes run to. */
  ic: boolean;
  blocoMat: string;
  polMat: string;
  polPad: Padrao3;
  /** Plane in which the front drive starts. */
  zf: number;
  /** Kind of its exhaust headers. */
  tipoEsc: string;

  // ── what the steps leave for later ones ──
  fontes: FontePress[];
  /** Mouth of the throttle, where the charge pipes end. */
  corpoB?: Ponto3;
}

export function comecaV(id: string, b: Build, fam: string, arr: Arranjo3 | null): ObraV {
  const o = comecaMotor(id, b, fam, arr);
  const { F, M, T, cores } = o;
  const L = F.L ?? 25;
  const nb = M.cil / 2;
  const regulavel = b.polias === "regulavel";
  const usinada = b.polias === "aberta" || b.polias === "cmd_reg";
  const turbo = T && !T.mec ? T : undefined;
  return {
    ...o,
    L,
    nb,
    zc: (s, i) => PASSO_VEE * (i - (nb - 1) / 2) + desvioV(s),
    turbo,
    blw: T?.mec && T.tipo === "blower" ? T : undefined,
    cen: T?.mec && T.tipo === "centr" ? T : undefined,
    rotor: rotorTurbina(b.turbo) || 50,
    ic: temIC(b) && b.ic !== "aragua",
    blocoMat: b.bloco?.endsWith("r") ? "aluminio" : "ferro",
    polMat: regulavel ? cores.polia : usinada ? "aluminio" : "ferro",
    polPad: regulavel ? padPolVazada : padSulco,
    zf: L + 1.2,
    tipoEsc: part("coletorEsc", coletorEscDe(id, b))?.tipo ?? (turbo ? "log" : "ferro"),
    fontes: [],
  };
}

/** A point moved `d` out of its bank and `dy` up. */
export const paraFora = (s: BancadaV, p: Ponto3, d: number, dy = 0): Ponto3 => vA(p, [s * K * d, -K * d + dy, 0]);
