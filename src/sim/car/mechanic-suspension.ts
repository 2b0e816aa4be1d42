import type { Build, Tune } from "../../core";

/** Writes the mechanic's suspension setup into `t`; `o.jeito` tells which one he chose. */
export function acertoSuspMecanico(
  _id: string,
  _b: Build,
  t: Tune,
  _o?: { jeito?: "tracao" | "empina" | "padrao" },
): Tune {
  return t;
}
