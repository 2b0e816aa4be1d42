import { part } from "../../catalogue";
import { type Build, S } from "../../core";
import { buildOf } from "../../save";
import type { E } from "../../sim";

/** Aftermarket gauges that a build shows. */
export interface Relogios {
  turbo: boolean;
  oleo: boolean;
  comb: boolean;
  lambda: boolean;
  hall: boolean;
  /** Part id of the big shift tachometer. */
  giro: string | null;
}

/** What the instruments ask of an engine. */
export type MotorDoPainel = Pick<E, "turbo" | "diesel" | "ecu" | "step3">;

const tem = (id: string | undefined): id is string => !!id && id !== "nao";

export function relogiosDe(E: Pick<E, "turbo" | "diesel">, b: Partial<Build> = S ? buildOf(S.cur) : {}): Relogios {
  const medidor = tem(b.relLambda);
  const hall = medidor && !E.diesel && !!part("relLambda", b.relLambda)?.hall;
  return {
    turbo: tem(b.relTurbo) && !!E.turbo,
    oleo: tem(b.relOleo),
    comb: tem(b.relComb),
    lambda: medidor && !hall,
    hall,
    giro: tem(b.relGiro) && part("relGiro", b.relGiro) ? b.relGiro : null,
  };
}
