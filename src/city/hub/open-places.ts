import { ganchos } from "../../core";
import { objetosDe } from "./objects";
import { type ChaveNoMapa, LUGARES, type LugarNoMapa } from "./places";
import { ehLugar, temJanela } from "../../shell";

/** Outings whose room may be missing. */
const SAIDAS: Readonly<Partial<Record<ChaveNoMapa, () => boolean>>> = {
  clube: () => !!ganchos.irAoClube,
};

/** The place leads somewhere: its window is there, or there is something to do. */
export function lugarAberto(chave: ChaveNoMapa): boolean {
  const { janela, fn } = LUGARES[chave];
  if (janela) return temJanela(janela);
  if (fn) return SAIDAS[chave]?.() ?? true;
  return ehLugar(chave) && objetosDe(chave).length > 0;
}

/** The places that the map shows, in its order. */
export const lugaresAbertos = (): [ChaveNoMapa, LugarNoMapa][] =>
  (Object.entries(LUGARES) as [ChaveNoMapa, LugarNoMapa][]).filter(([chave]) => lugarAberto(chave));
