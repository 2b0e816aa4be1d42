/*
 * Hands the outlet, flame, smoke and spark effects to the shared `ganchos` table, replacing
 * entries of the same names in place, while `satisfies` makes the compiler reject unknown names
 * and wrong types.
 */
import { ganchos } from "../../core";
import { FUMACA_DZ, fumacaDaMontagem, fumacaDiesel } from "./diesel-smoke";
import { chamasEscape } from "./flames";
import { pontaNaPose } from "./outlet-pose";
import { estadoFaisca, FAISCA_ESTADOS, faiscasCarro, faiscasRaspando, faiscasResto, soltaFaiscas } from "./sparks";

export function instalaFogo(): void {
  Object.assign(ganchos, {
    pontaNaPose,
    chamasEscape,
    faiscasResto,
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
