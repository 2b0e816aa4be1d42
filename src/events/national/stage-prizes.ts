import { premioDif } from "../../save";
import { PONTOS_CBA, PREMIO_CBA } from "./series-tables";

/** Share of the first prize by place; from the fifth on there is none. */
const PARTES = [1, 0.5, 0.2, 0.2];
const DIAMANTES_CBA = [15, 10, 6];

export interface PagaDaEtapa {
  premio: number;
  /** Fame at the track. */
  fama: number;
  diamantes: number;
  pontos: number;
}

/** What a place in a stage brings; 0: outside the bracket. */
export const premioEtapa = (cat: string, pos: number): PagaDaEtapa => ({
  premio: premioDif(Math.round(PREMIO_CBA[cat] * (PARTES[pos - 1] ?? 0))),
  fama: pos === 1 ? 12 : pos > 4 ? 3 : pos > 1 ? 6 : 1,
  diamantes: DIAMANTES_CBA[pos - 1] ?? 0,
  pontos: PONTOS_CBA[pos - 1] ?? 0,
});

/** What the champion of a season gets besides. */
export const premioTitulo = (cat: string): Pick<PagaDaEtapa, "premio" | "fama"> => ({
  premio: premioDif(2 * PREMIO_CBA[cat]),
  fama: 40,
});
