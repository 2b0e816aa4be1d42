import { quandoFolgar, S } from "../../core";
import { buildOf, tuneOf } from "../../save";
import { janela, modo } from "../../shell";
import { pedeVao } from "./bay-stage";
import { fichaCarroEmPartes } from "./car-sheet";
import { contaAoVivo } from "./live-figures";

const naGaragem = (): boolean => modo === "hub" && !janela;

/** While the player looks around the garage, the bay and the figures of the car there are worked out ahead. */
export function aqueceOficina(): void {
  quandoFolgar(() => {
    if (!naGaragem()) return;
    const [id, b] = [S.cur, buildOf(S.cur)];
    pedeVao(id, b, () => {});
    contaAoVivo(
      () => fichaCarroEmPartes(id, b, tuneOf(id)),
      () => {},
      naGaragem,
    )();
  });
}
