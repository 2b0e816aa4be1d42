import { ganchos } from "../../core";
import { termoDepois } from "./cooling-step";
import { termoFimPassada } from "./end-of-run";
import { kAcessorios, kgArref, padraoArref, radiadorPara } from "./fitted-parts";

export function instalaArrefecimento(): void {
  Object.assign(ganchos, {
    kAcessorios,
    kgArref,
    padraoArref,
    radiadorPara,
    termoDepois,
    termoFimPassada,
  } satisfies Partial<typeof ganchos>);
}
