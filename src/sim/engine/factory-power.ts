import { defaultBuild } from "../../catalogue";
import { modeloDe } from "../../core";
import { defaultTune } from "./default-tune";
import { peakPower } from "./dyno-sweep";

const KW_POR_CV = 0.7355;
const MINIMO = 25;
/** Counts for a car whose power can't be worked out. */
const PADRAO = 60;

const CACHE_KW_FAB = new Map<string, number>();

function calcula(modelo: string): number {
  try {
    const b = defaultBuild(modelo);
    return Math.max(MINIMO, peakPower(modelo, b, defaultTune(modelo, b)).cv * KW_POR_CV);
  } catch {
    return PADRAO;
  }
}

/** Factory power of the car's model, kW: its radiator is made for it. */
export function kwFabrica(id: string): number {
  const modelo = modeloDe(id);
  let kw = CACHE_KW_FAB.get(modelo);
  if (kw === undefined) CACHE_KW_FAB.set(modelo, (kw = calcula(modelo)));
  return kw;
}
