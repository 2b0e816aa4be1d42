import { type Corrida, ganchos } from "../../core";

function ehDoElenco(char: string): boolean {
  const elenco = ganchos.Personagens?.ELENCO;
  return !elenco || Object.hasOwn(elenco, char);
}

/** Nobody of the cast, no recorded run and no remote car: the looks of this rival are made up. */
export const rivalSemElenco = (r: Corrida["rival"]): boolean =>
  !!r && !r.tr && !r.posAgora && !(r.char && ehDoElenco(r.char));
