import { ganchos } from "../../core";
import { FUMACA_DZ, fumacaDaMontagem, fumacaDiesel } from "./diesel-smoke";
import { forcaChama, tipoChama } from "./flame-kind";
import { tremorChama } from "./flame-state";
import { chamasEscape } from "./flames";
import { pontaNaPose } from "./outlet-pose";
import { estadoFaisca, FAISCA_ESTADOS, faiscasCarro, faiscasRaspando, faiscasResto, soltaFaiscas } from "./sparks";
import { jatoWastegate } from "./wastegate-jet";

export function instalaFogo(): void {
  Object.assign(ganchos, {
    pontaNaPose,
    chamasEscape,
    tipoChama,
    forcaChama,
    tremorChama,
    faiscasResto,
    jatoWastegate,
    fumacaDiesel,
    fumacaDaMontagem,
    FUMACA_DZ,
    faiscasRaspando,
    FAISCA_ESTADOS,
    estadoFaisca,
    soltaFaiscas,
    faiscasCarro,
  } satisfies Partial<typeof ganchos>);
}
