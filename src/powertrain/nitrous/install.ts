import { ganchos } from "../../core";
import { nitroAoInstalar } from "./fitting";
import { iconeNitro } from "./nitrous-icons";
import { caixasNitro } from "./panels";
import { estadoNitro } from "./race-state";
import { avisosNitro, nitroFimPassada, nitroPreparaCorrida } from "./run-bottle";
import { garrafaNaJanela } from "./window-bottle";

export function instalaNitro(): void {
  Object.assign(ganchos, {
    avisosNitro,
    caixasNitro,
    estadoNitro,
    garrafaNaJanela,
    iconeNitro,
    nitroAoInstalar,
    nitroFimPassada,
    nitroPreparaCorrida,
  } satisfies Partial<typeof ganchos>);
}
