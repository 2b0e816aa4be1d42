import { ganchos, S } from "../core";

/**
 * What the mechanic asks to get a standing car running again. Until there are bench jobs only a running car earns
 * money: he then takes what is in the cash, or the player would be stuck for good.
 */
export const precoAoAlcance = (custo: number): number =>
  ganchos.gerarServico ? custo : Math.min(custo, Math.max(0, S.money));
