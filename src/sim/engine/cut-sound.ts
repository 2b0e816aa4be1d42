import { corte2sDe } from "./launch-limiters";
import { estadoTroca } from "../car/shifting";
import type { Sim } from "../car/record";

/** How an ignition cut sounds: 0 not at all, 1 with bangs, 2 silent, 3 crackling. */
export type CorteSom = 0 | 1 | 2 | 3;

const DA_LARGADA: Readonly<Record<"2step" | "estalo" | "limpo", CorteSom>> = { "2step": 1, estalo: 3, limpo: 2 };

export function corteSomDe(s: Sim | null | undefined): CorteSom {
  if (!s || s.E.diesel) return 0;
  const largada = corte2sDe(s);
  if (largada) return DA_LARGADA[largada];
  // The pop of a shift is an event of its own.
  if (estadoTroca(s).estalo && !s.noLimite) return 0;
  return s.flame > 0.02 ? 1 : 0;
}
