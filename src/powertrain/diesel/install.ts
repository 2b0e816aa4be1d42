import { ganchos } from "../../core";
import { avisoDiesel } from "./diesel-readout";
import { controlesDiesel } from "./diesel-controls";
import { DIESEL, debitoDe, especDiesel } from "./diesel-engine";
import { normDiesel } from "./diesel-fuel-system";
import { dieselDepois, quebraDiesel } from "./diesel-step";
import { torqueDiesel } from "./diesel-torque";
import { acertoSeguroDiesel, tuneDiesel } from "./diesel-tune";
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
