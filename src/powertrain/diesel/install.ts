import { ganchos } from "../../core";
import { avisoDiesel } from "./diesel-readout";
import { controlesDiesel } from "./diesel-controls";
import {
  DIESEL,
  debitoDe,
  especDiesel,
  dieselDepois,
  quebraDiesel,
  torqueDiesel,
  acertoSeguroDiesel,
  tuneDiesel,
} from "../../sim";
import { normDiesel } from "../../catalogue";
import { acertaDieselNaTroca } from "./fuel-change";
import { catEscondida, motivoDiesel } from "./part-rules";

export function instalaDiesel(): void {
  Object.assign(ganchos, {
    DIESEL,
    especDiesel,
    torqueDiesel,
    dieselDepois,
    quebraDiesel,
    debitoDe,
    normDiesel,
    tuneDiesel,
    acertoSeguroDiesel,
    motivoDiesel,
    catEscondida,
    acertaDieselNaTroca,
    controlesDiesel,
    avisoDiesel,
  } satisfies Partial<typeof ganchos>);
}
