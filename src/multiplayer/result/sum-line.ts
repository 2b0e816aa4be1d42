/*
 * Turns a driver's result into text: either the reason why it has no sum, or the sum itself.
 */
import { fmt3 } from "../../core";
import { somaDe, valida } from "../live/results";
import type { Resultado } from "../live/state";

const TXT_SEMT = {
  emp: "sem tempo (empinou além do limite sem wheelie bar)",
  susp: "sem tempo (empinou, caiu e quebrou a suspensão)",
  pneu: "sem tempo (estourou o pneu)",
} as const;

export const dizSemT = (motivo: keyof typeof TXT_SEMT): string => TXT_SEMT[motivo];

/** Why a result has no sum; null when it has one. */
export function motivoSemSoma(r: Resultado): string | null {
  // The first reason that applies wins, so a false start hides a breakdown in the same run.
  if (r.queimou) return "queimou";
  if (r.quebrou) return "quebrou";
  if (r.semT) return dizSemT(r.semT);
  return valida(r) ? null : "não completou";
}

/**
 * A somaDe of 12345 reaches fmt3 as 12.345. Call it only when motivoSemSoma returned null.
 */
export const soma = (r: Resultado): string => fmt3(somaDe(r) / 1000);
