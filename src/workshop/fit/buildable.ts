import { CARROS_DA_HISTORIA, defaultBuild, famDe, PARTS, part, podeReceber } from "../../catalogue";
import { type Build, modeloDe } from "../../core";
import { SERIE } from "../../save";
import { CATS_SO_AGUA } from "../../sim";
import { bloqueioInstalar } from "./fitting-order";
import { pecasDe } from "./fit-question";

/** They stay on the car when what they served leaves it, and do nothing. The engine itself is asked for by its family. */
const FICAM = ["motor", "press", "relTurbo", "nitro", "reserv", ...CATS_SO_AGUA];

/** The workshop can put this car together: nothing is missing, and every part suits the car and its neighbours. */
export function montavel(id: string, b: Build): boolean {
  if (b.falta?.length || !podeReceber(id, famDe(id, b))) return false;
  const vieram = [defaultBuild(id), CARROS_DA_HISTORIA[modeloDe(id)]?.pecas as Build].filter(Boolean).map(pecasDe);
  return Object.keys(PARTS).every((cat) => {
    const peca = part(cat, pecasDe(b)[cat]);
    if (!peca || SERIE(cat, peca.id) || FICAM.includes(cat)) return true;
    // The module that it was fitted with may have gone since.
    const montada = { ...peca, req: undefined };
    return vieram.some((carro) => carro[cat] === peca.id) || !bloqueioInstalar(id, cat, montada, b);
  });
}
