/*
 * Puts the job functions on the shared ganchos object, where other code can call them after
 * instalaServicos runs.
 */
import { ganchos } from "../../core";
import { blocoBancada } from "./bench-switch";
import { aceitarEnc, desistirEnc, entregarEnc, irBancada } from "./client-jobs";

export function instalaServicos(): void {
  Object.assign(ganchos, {
    aceitarEnc,
    blocoBancada,
    desistirEnc,
    entregarEnc,
    irBancada,
  } satisfies Partial<typeof ganchos>);
}
