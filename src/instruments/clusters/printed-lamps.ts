import type { Contexto } from "../../platform";
import { icone } from "../../shell";
import type { DadosQuadro, NomeLuz } from "../cluster-record";
import { _apaga } from "../shapes";
import { LUZ_COR, luzAcesa } from "../warning-lamps";

/** Small lamp of a style that places its own; `cor` is how it is printed while dark. */
export type LuzImpressa = readonly [nome: NomeLuz, x: number, y: number, cor?: string];

/** The dark lamps, or over them, with a reading, only the lit ones; q is the size of their cells. */
export function _luzesP(
  g: Contexto,
  X: number,
  Y: number,
  W: number,
  H: number,
  d: DadosQuadro | null,
  lista: readonly LuzImpressa[],
  q: number,
): void {
  for (const [nome, x, y, impressa] of lista) {
    if (d && !luzAcesa(nome, d)) continue;
    const cor = d ? LUZ_COR[nome] : (impressa ?? _apaga(LUZ_COR[nome]));
    icone(g, nome, X + x * W - 3.5 * q, Y + y * H - 2.5 * q, q, cor);
  }
}
