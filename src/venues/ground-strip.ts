import type { Contexto, EstadoCena } from "../core";
import type { CenarioMontado } from "./scenery-records";

/** From metres to screen x. */
export type XDaPista = (m: number) => number;

/** The ground with its marks, at a camera position in metres. */
export function chaoVivoCen(_g: Contexto, _cam: number, _C: CenarioMontado, _est: EstadoCena): void {}

/** Length of the speed trail behind standing marks, px. */
export const rastroCen = (dpx: number): number => (dpx > 5 ? Math.min(46, Math.round(0.7 * dpx)) : 0);
