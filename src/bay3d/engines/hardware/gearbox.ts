import { CAIXAS, type Caixa, caixaCambio, CARS, montagemMotor } from "../../../catalogue";
import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import type { Junta3 } from "../engine-build";

export type TipoCaixa3 = Caixa["tipo"];
export type LayoutCaixa3 = "transv" | "fwdL" | "rwd";

export const tipoCaixa3 = (b: Build): TipoCaixa3 => CAIXAS[caixaCambio(b)]?.tipo ?? "manual";

export function layoutCaixa3(id: string, arr?: Arranjo3 | null): LayoutCaixa3 {
  if (arr ? arr.transv : montagemMotor(id) === "transversal") return "transv";
  return CARS[id]?.kind === "rwd" ? "rwd" : "fwdL";
}

export interface OpcoesCambio {
  /** Half length and half width of the engine. */
  L: number;
  bw?: number;
  tipo: TipoCaixa3;
  layout: LayoutCaixa3;
  /** Height of its axis. */
  y?: number;
  /** The firewall: nothing is drawn behind it. */
  zLim?: number;
}

/** The gearbox behind an engine, with its drive shafts. */
export function cambio3(_add: Junta3, _o: OpcoesCambio): void {}
