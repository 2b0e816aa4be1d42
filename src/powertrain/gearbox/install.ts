import { ganchos } from "../../core";
import { buildOf } from "../../save";
import { normCaixaFabrica } from "./factory-gearbox";
import { motivoCaixa } from "./gearbox-fit";
import { iconeCaixa } from "./gearbox-icon";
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
    iconeCaixa,
    motivoCaixa,
    motivoCambio,
    normQuebraCambio,
    registraQuebraCambio,
    riscoInicialCx,
    somCambioDe,
  } satisfies Partial<typeof ganchos>);
  buildOf.estende("powertrain", (antes) => (car) => normCaixaFabrica(car, antes(car)));
}
