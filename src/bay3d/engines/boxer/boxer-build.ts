import { coletorEscDe, part, rotorTurbina, temIC } from "../../../catalogue";
import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import { padPolVazada, type Padrao3, padSulco, type Ponto3 } from "../../renderer";
import { comecaMotor, type Obra3 } from "../engine-build";

/** Height of the crankshaft, half length of the crankcase, height of the fan's axis, plane of the pulleys. */
export const Y_BOXER = -14;
export const L_BOXER = 19;
export const Y_VENT = Y_BOXER + 27;
export const Z_POLIA = L_BOXER + 2.2;

export type LadoV = -1 | 1;

/** Both banks, and z of their middle: they are staggered. */
export const BANCADAS_BOXER: readonly { s: LadoV; zm: number }[] = [
  { s: 1, zm: -0.5 },
  { s: -1, zm: 1.5 },
];

export const CILINDROS_BOXER: readonly { s: LadoV; z: number }[] = [
  { s: 1, z: -7 },
  { s: 1, z: 6 },
  { s: -1, z: -5 },
  { s: -1, z: 8 },
];

export const velaBoxer = (s: LadoV, z: number): Ponto3 => [27.4 * s, Y_BOXER + 8.6, z];
export const portaEscBoxer = (s: LadoV, z: number): Ponto3 => [28.6 * s, Y_BOXER - 7.2, z];
export const portaAdmBoxer = (s: LadoV, z: number): Ponto3 => [28 * s, Y_BOXER + 8.4, z];

/** An air-cooled flat four under construction. */
export interface ObraBoxer extends Obra3 {
  /** Materials of the valve covers, of the crankcase, and of the pulleys with their pattern. */
  tampaMat: string;
  caixaMat: string;
  polMat: string;
  polPad: Padrao3;
  /** Kind of its exhaust header. */
  tipoEsc: string;
  /** Compressor wheel in mm; 0 without forced induction. */
  rotor: number;
  ic: boolean;
  /** Side of the throttle. */
  ladoB: LadoV;

  // ── what the steps leave for later ones ──
  /** Compressor outlet, and the throttle's mouth. */
  saida?: Ponto3;
  corpoB?: Ponto3;
  Rc?: number;
}

export function comecaBoxer(id: string, b: Build, arr: Arranjo3 | null): ObraBoxer {
  const o = comecaMotor(id, b, "boxer", arr);
  const { T, cores } = o;
  const regulavel = b.polias === "regulavel";
  const usinada = b.polias === "aberta" || b.polias === "cmd_reg";
  const ic = !!T && temIC(b) && b.ic !== "aragua";
  return {
    ...o,
    tampaMat: cores.tampa.startsWith("#") ? cores.tampa : "preto",
    caixaMat: b.bloco?.endsWith("r") ? "aluminio" : "aluminioF",
    polMat: regulavel ? cores.polia : usinada ? "aluminio" : "ferro",
    polPad: regulavel ? padPolVazada : padSulco,
    tipoEsc: part("coletorEsc", coletorEscDe(id, b))?.tipo ?? (T ? "log" : "ferro"),
    rotor: T ? rotorTurbina(b.turbo) || 50 : 0,
    ic,
    ladoB: ic ? 1 : -1,
  };
}
