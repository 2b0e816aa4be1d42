import { clamp } from "../../core";
import { corte2sDe, estadoTroca, type Sim } from "../../sim";
import type { TipoDeChama } from "./flame-state";

/** What the engine does that makes the car spit fire. */
export function tipoChama(s?: Sim | null): TipoDeChama {
  const largada = s ? corte2sDe(s) : "";
  if (largada || !s) return largada || "corte";
  const { fogo, estalo } = estadoTroca(s);
  if (s.shifting > 0 && fogo) return "troca";
  return estalo && !s.noLimite ? "estalo" : "corte";
}

/** Boost makes larger flames. */
export const forcaChama = (s: Sim): number => (s.E?.turbo ? 1.1 + 0.5 * clamp(s.boost / 2, 0, 1) : 0.85);
