import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import type { Ponto3 } from "../../renderer";
import type { Junta3 } from "../engine-build";
import type { ObraLinha } from "../inline/inline-build";

/** The whole injection system of an inline diesel. `tw` is the half width of its valve cover. */
export function dieselLinha3(_o: ObraLinha, _tw: number): void {}

/** One injector from its top down to its base; returns where its line ends. */
export function bicoDiesel3(_add: Junta3, topo: Ponto3, _base: Ponto3, _b: Build, _rail: boolean): Ponto3 {
  return topo;
}

/** The high-pressure pump of a common rail; returns its outlet. */
export function bombaAlta3(_add: Junta3, c: Ponto3, _maior: boolean, _eixo: Ponto3 = [0, 0, -1]): Ponto3 {
  return c;
}

export interface LugarAcessoriosDz {
  /** Side of the pump. */
  s: -1 | 1;
  L: number;
  /** The engine's half width: the filter stands beside it where there is no bay. */
  hw: number;
  /** Where the filter feeds, the intake mouth, the rail's sensor. */
  alimenta?: Ponto3;
  boca?: Ponto3;
  sensor?: Ponto3;
}

/** Fuel filter, water-methanol kit and diesel module. */
export function acessoriosDiesel3(
  _add: Junta3,
  _id: string,
  _b: Build,
  _arr: Arranjo3 | null,
  _o: LugarAcessoriosDz,
): void {}
