import { ganchos } from "../../core";
import { pressDe } from "./charge-pipe-look";
import { estadoArref } from "./cooling-state";
import { termoDepois } from "./cooling-step";
import { ARREF, CATS_SO_AGUA } from "../../sim";
import { avisosArref } from "./cooling-warnings";
import { termoFimPassada } from "./end-of-run";
import { arrefDe, categoriaStreet, kAcessorios, kgArref, motorAr, padraoArref, radiadorPara } from "./fitted-parts";
import { nivelAgua, preparaTermo, sincAgua, termoDe } from "./saved-heat";

export function instalaArrefecimento(): void {
  Object.assign(ganchos, {
    ARREF,
    CATS_SO_AGUA,
    kAcessorios,
    kgArref,
    motorAr,
    arrefDe,
    padraoArref,
    radiadorPara,
    categoriaStreet,
    pressDe,
    termoDe,
    nivelAgua,
    sincAgua,
    preparaTermo,
    termoDepois,
    termoFimPassada,
    estadoArref,
    avisosArref,
  } satisfies Partial<typeof ganchos>);
}
