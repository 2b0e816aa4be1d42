/*
 * Registers the cooling functions in the shared `ganchos` object, through which they are called.
 */
import { ganchos } from "../../core";
import { termoDepois } from "./cooling-step";
import { padraoArref } from "./fitted-parts";

export function instalaArrefecimento(): void {
  Object.assign(ganchos, {
    padraoArref,
    termoDepois,
  } satisfies Partial<typeof ganchos>);
}
