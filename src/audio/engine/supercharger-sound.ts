import { type Build, S } from "../../core";
import { tuneOf } from "../../save";
import { type E, odBlower } from "../../sim";

/** How a large supercharger sounds: rotor turns per crankshaft turn, size, and whether it is a screw. */
export interface SomSuper {
  rel: number;
  tam: number;
  par: boolean;
}

export function somSuperGrande(id: string, b: Build, e: E): SomSuper | null {
  const T = e.turbo;
  if (!T?.grande) return null;
  // Only the saved build of a car runs on that car's tune.
  const t = S?.builds?.[id] === b ? tuneOf(id) : null;
  const rel = T.desloc ? (1.3 * (1 + odBlower(t, T))) / (1 + odBlower(null, T)) : 0;
  return { rel, tam: T.tamB, par: T.parafuso };
}
