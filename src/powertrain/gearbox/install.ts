import { ganchos } from "../../core";
import { buildOf } from "../../save";
import { normCaixaFabrica } from "./factory-gearbox";
import { desenhaSeletorCambio, estadoSeletorCx, medidasSeletorCx, posSeletorCx, textoMarchaCx } from "../../race";
import { motivoCaixa } from "./gearbox-fit";
import { iconeCaixa } from "./gearbox-icon";
import { listaCaixas } from "../../workshop";
import { caixasCambio } from "./gearbox-panels";
import { motivoCambio, normQuebraCambio, registraQuebraCambio } from "./gearbox-repair";
import { somCambioDe } from "./gearbox-sound";
import { avisoCambio, avisoCambioLobby } from "./gearbox-warnings";
import { cambioFimPassada, riscoInicialCx } from "./gearbox-wear";

export function instalaCambio(): void {
  Object.assign(ganchos, {
    avisoCambio,
    avisoCambioLobby,
    caixasCambio,
    cambioFimPassada,
    desenhaSeletorCambio,
    estadoSeletorCx,
    iconeCaixa,
    listaCaixas,
    medidasSeletorCx,
    motivoCaixa,
    motivoCambio,
    normQuebraCambio,
    posSeletorCx,
    registraQuebraCambio,
    riscoInicialCx,
    somCambioDe,
    textoMarchaCx,
  } satisfies Partial<typeof ganchos>);
  buildOf.estende("powertrain", (antes) => (car) => normCaixaFabrica(car, antes(car)));
}
