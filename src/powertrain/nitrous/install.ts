import { ganchos } from "../../core";
import { botaoNitroToque, desenhaNitroHud, nitroQuadro } from "../../race";
import { nitroNoMotor } from "../../bay3d";
import { nitroAoInstalar } from "./fitting";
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
