/*
 * Builds the exhaust side from one shared LadoQuente3: the flange first, then a single manifold,
 * where a turbo takes precedence over the manifold type.
 */
import type { ObraLinha } from "../inline-build";
import { coletorFundido } from "./cast-manifold";
import { flangeEscape, ladoQuente3 } from "./exhaust-ports";
import { coletorDoisUm, coletorLongo } from "./headers";
import { turbosLinha } from "./inline-turbo";

export function constroiEscape(o: ObraLinha): void {
  const q = ladoQuente3(o);
  flangeEscape(o, q);
  if (o.turbo) turbosLinha(o, q);
  else if (q.tipo === "x1") coletorLongo(o, q);
  else if (q.tipo === "x2x1") coletorDoisUm(o, q);
  else coletorFundido(o, q);
}
