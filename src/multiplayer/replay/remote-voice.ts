/*
 * Turns each frame of a remote car into revs, load, boost, speed and a cut code for `falaRival`,
 * or into silence.
 */
import type { SomDoMotor } from "../../sim";
import { OPC } from "../../platform";
import { falaRival, silenciaRival } from "../../race";
import { F } from "./flags";
import type { NoQuadro } from "./track";

/** Nobody's engine is heard but the own. */
export const silencia = silenciaRival;

function corte({ f, tc }: NoQuadro): 0 | 1 | 3 {
  // Tested before the pop: `f` = 64 + 256 = 320 gives 1, not 3.
  if (f & F.corte) return 1;
  if (f & F.estalo || tc === 2) return 3;
  return f & F.chama ? 1 : 0;
}

function carga({ f, cg }: NoQuadro): number {
  if (f & F.nitro) return 1;
  // Without a told load, a released car counts as flat out.
  return Number.isNaN(cg) ? (f & F.solto ? 1 : 0.3) : cg;
}

/** The engine of a remote car; `volume` 0..1. */
export function somRival(e: NoQuadro | null, som: SomDoMotor | null, ligado: boolean, volume = 1): void {
  if (!e || !som || !ligado || !OPC.som) silencia();
  else falaRival(som, { rpm: e.rpm, cg: carga(e), bo: e.bo, v: e.vs, corte: corte(e), volume });
}
