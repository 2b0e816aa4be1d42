import { ganchos } from "../../core";
import { avisosCorreia, caixaCorreia } from "./belt-panels";
import { correiaDepois, correiaFimPassada } from "./belt-wear";
import { correiaPara, temCorreia } from "../../sim";

export function instalaCorreia(): void {
  Object.assign(ganchos, {
    avisosCorreia,
    caixaCorreia,
    correiaDepois,
    correiaFimPassada,
    correiaPara,
    temCorreia,
  } satisfies Partial<typeof ganchos>);
}
