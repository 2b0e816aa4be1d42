import { clamp } from "../../core";
import type { EixoPneu } from "./record";
import { PNEU } from "./tyre-tables";

/** Always handled in this order: driven axle, other axle. */
export const EIXOS_PNEU: readonly EixoPneu[] = ["T", "L"];

/** Highest inner heat of a tyre. */
export const AR_MAX = 1.7;

/** Pressure over the cold one; only the driven tyre heats. */
export const fatorAr = (ar: number, eixo: EixoPneu): number =>
  eixo === "T" ? 1 + PNEU.kCalor * clamp(ar, 0, AR_MAX) : 1;

/** Well under the pressure asked for; one that is right for the compound is never called low. */
export const baixoDe = (psi: number, pedido: number, ideal: number): boolean =>
  psi < PNEU.avisa * Math.min(pedido, ideal);

/** Flatness 0..1 of a pressure against the compound's ideal one. */
export const murchoDe = (psi: number, ideal: number): number =>
  clamp((PNEU.murcho.de * ideal - psi) / ((PNEU.murcho.de - PNEU.murcho.ate) * ideal), 0, 1);
