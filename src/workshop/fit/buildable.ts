import { defaultBuild, famDe, PARTS, part, podeReceber } from "../../catalogue";
import type { Build } from "../../core";
import { SERIE } from "../../save";
import { CATS_SO_AGUA } from "../../sim";
import { bloqueioInstalar } from "./fitting-order";
import { pecasDe } from "./fit-question";

/** They stay on the car when what they served leaves it, and do nothing. The engine itself is asked for by its family. */
const FICAM = ["motor", "press", "relTurbo", "nitro", ...CATS_SO_AGUA];

/** The workshop can put this car together: nothing is missing, and every part suits the car and its neighbours. */
export function montavel(id: string, b: Build): boolean {
  if (b.falta?.length || !podeReceber(id, famDe(id, b))) return false;
  const deFabrica = pecasDe(defaultBuild(id));
  return Object.keys(PARTS).every((cat) => {
    const peca = part(cat, pecasDe(b)[cat]);
    const vem = !peca || SERIE(cat, peca.id) || peca.id === deFabrica[cat] || FICAM.includes(cat);
    return vem || !bloqueioInstalar(id, cat, peca, b);
  });
}
