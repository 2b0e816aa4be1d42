import { clamp, linha } from "../../core";
import type { Sim } from "../../sim";

/** How the gearbox sounds at the moment, as the engine's voice takes it. */
export interface SomCambio {
  /** Level of the gear whine. */
  cambio: number;
  /** The driveline turns with the engine. */
  travado: 0 | 1;
  /** Share of straight-cut whine, its teeth per turn of the engine, and the load on the gears, 0..1. */
  cxReto: number;
  cxZ: number;
  cxCarga: number;
}

/** Whine of a synchronised box by its gear set. */
const POR_JOGO: Readonly<Record<string, number>> = { competicao: 1, curto: 0.4 };
const DE_SERIE = 0.12;

/** Teeth per turn of the two-speed planetary box. */
const Z_PLANETARIA = 17;

function retoDe({ cx, gear }: Sim): number {
  if (gear < 0) return cx.conv ? 0.45 : 1;
  if (cx.tipo === "dog") return 1;
  return cx.id === "arr2" && gear === 0 ? 0.75 : 0;
}

function nivelDe({ cx, gear, b }: Sim): number {
  const deFrente = cx.conv
    ? cx.id === "arr2"
      ? 0.15
      : 0.04
    : cx.tipo === "dog"
      ? 1
      : (linha(POR_JOGO, b.cambio) ?? DE_SERIE);
  return gear < 0 ? Math.max(0.5, deFrente) : deFrente;
}

function travadoDe({ shifting, locked, cx, gear, v }: Sim): 0 | 1 {
  if (shifting > 0) return 0;
  return locked || cx.conv || (gear < 0 && v > 0.3) ? 1 : 0;
}

export function somCambioDe(s: Sim): SomCambio {
  const relacao = s.gear < 0 ? s.re || 3 : (s.gears[s.gear] ?? 1);
  return {
    cambio: nivelDe(s),
    travado: travadoDe(s),
    cxReto: retoDe(s),
    // A pair of 23 and 31 teeth always in mesh, then a pair of 60 teeth in all.
    cxZ: s.cx.id === "arr2" ? Z_PLANETARIA : 1380 / (31 + 23 * relacao),
    cxCarga: clamp((Math.abs(s.lastT) / Math.max(60, s.cx.nm || 300)) * 2.2, 0, 1),
  };
}
