import { CAIXAS, CARS, caixaCambio, ehAwd, pneusTracao } from "../../catalogue";
import type { Build } from "../../core";

/** Share of the engine's power that reaches the rollers. */
export function efRoda(id: string, b: Build): number {
  const { pos, kind } = CARS[id];
  let ef = pos === "traseira" ? 0.86 : kind === "fwd" ? 0.87 : 0.83;
  if (b.cambio === "competicao") ef += 0.01;
  if (pneusTracao(b).includes("slick")) ef -= 0.01;
  if (ehAwd(b)) ef -= 0.06;
  const k = caixaCambio(b);
  if (!Object.hasOwn(CAIXAS, k)) return ef;
  const { eta, conv } = CAIXAS[k];
  return ef * eta * (conv ? 0.97 : 1);
}

/** What gets lost on the way, %. */
export const perdaRoda = (ef: number): number => Math.round((1 - ef) * 100);
