import { ganchos } from "../../core";
import { botaoNitroToque } from "./controls";
import { desenhaNitroHud } from "./display";
import { nitroNoMotor } from "./engine-plumbing";
import { nitroAoInstalar } from "./fitting";
import { nitroQuadro } from "./frame";
import { iconeNitro } from "./nitrous-icons";
import { caixasNitro } from "./panels";
import { estadoNitro } from "./race-state";
import { avisosNitro, nitroFimPassada, nitroPreparaCorrida } from "./run-bottle";
import { garrafaNaJanela } from "./window-bottle";

export function instalaNitro(): void {
  Object.assign(ganchos, {
    avisosNitro,
    botaoNitroToque,
    caixasNitro,
    desenhaNitroHud,
    estadoNitro,
    garrafaNaJanela,
    iconeNitro,
    nitroAoInstalar,
    nitroFimPassada,
    nitroNoMotor,
    nitroPreparaCorrida,
    nitroQuadro,
  } satisfies Partial<typeof ganchos>);
}
