import { CARS, soPista } from "../catalogue";
import { type Build, fmt3, type Tune } from "../core";
import { nosFixo, peakPower } from "../sim";

/** cv above which a car runs the quarter mile only. */
export const CV_MAX_201 = 3500;
/** Quickest run that the game's physics allows over 201 m, s. */
export const PISO_201 = 2.4;
/** The same by distance, and the highest finish speed, km/h. */
export const LIMITE_FISICO = { 201: { et: PISO_201, vel: 600 }, 402: { et: 3.5, vel: 600 } } as const;

const CACHE_CV201 = new Map<string, number>();
const GUARDA = 300;

/** The strongest gear counts: boost by gear must not hide what the engine has. */
function naMarchaMaisForte(t: Tune): Tune {
  const { boostGear } = t;
  return boostGear?.length ? { ...t, boostGear: boostGear.map(() => Math.max(...boostGear)) } : t;
}

function mede(id: string, b: Build, t: Tune): number {
  try {
    const forte = naMarchaMaisForte(t);
    const { cv } = peakPower(id, b, forte);
    return Math.round(nosFixo(id, b, forte) ? Math.max(cv, peakPower(id, b, forte, { nitro: true }).cv) : cv);
  } catch {
    return 0;
  }
}

/** The cv that the rules count for a car; 0 when it has no engine. */
export function cvNaRegra(id: string, b: Build, t: Tune): number {
  if (!(id in CARS) || b.falta?.includes("motor")) return 0;
  const chave = `${id}|${JSON.stringify(b)}|${JSON.stringify(t)}`;
  const sabido = CACHE_CV201.get(chave);
  if (sabido !== undefined) return sabido;
  const cv = mede(id, b, t);
  if (CACHE_CV201.size > GUARDA) CACHE_CV201.clear();
  CACHE_CV201.set(chave, cv);
  return cv;
}

/** The car runs the quarter mile only: what is forecast for it is forecast over that. */
export const soCorre402 = (id: string, b: Build, t: Tune): boolean => soPista(id) || cvNaRegra(id, b, t) > CV_MAX_201;

/** A time or a speed that no car of the game can reach, and why; null for an honest one. */
export function alemDaRealidade(_id: string, _b: Build, et: number, vel: number, dist: number): string | null {
  if (!(et > 0)) return null;
  const d = dist === 402 ? 402 : 201;
  const limite = LIMITE_FISICO[d];
  if (Number(et.toFixed(3)) < limite.et) {
    return `${fmt3(et)} s fica abaixo do que a física do jogo permite (${fmt3(limite.et)} s nos ${d} m).`;
  }
  return vel > limite.vel
    ? `${Math.round(vel)} km/h na chegada passa do que a física do jogo permite (${limite.vel} km/h).`
    : null;
}
