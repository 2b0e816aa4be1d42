import type { Build, Tune } from "../../core";
import { type ArEChao, LEN, predictET, type PrevisaoET } from "../../sim";
import type { LocalCorrida } from "../types";

/** What the assisted driver would run with that setup; on a dry, prepared place unless told otherwise. */
export const previsaoDaCorrida = (
  car: string,
  b: Build,
  t: Tune,
  local: LocalCorrida,
  dist: number,
  ar?: ArEChao | null,
): PrevisaoET => predictET(car, b, t, local, dist, "assistido", ar);

/** Predicted time over the distance of the race. */
export const etPrevisto = (p: PrevisaoET, dist: number): number => (dist > LEN ? p.etFim : p.et);
