import { ganchos } from "../../core";
import { termoDepois } from "./cooling-step";
import { termoFimPassada } from "./end-of-run";
import { padraoArref } from "./fitted-parts";

export function instalaArrefecimento(): void {
  Object.assign(ganchos, {
    padraoArref,
    termoDepois,
    termoFimPassada,
  } satisfies Partial<typeof ganchos>);
}
