import { defaultBuild, soPista } from "../../../catalogue";
import { emFatias } from "../../../core";
import { defaultTune, predictETEmPartes } from "../../../sim";
import { type Ficha, fichaCarroEmPartes } from "../../window/car-sheet";

export interface FichaNovo extends Ficha {
  /** Time over 402 m of a track-only car, s; 0 when it can't be worked out. */
  et402?: number;
}

/** The cars as they leave the factory, since the page was loaded. */
const CACHE_FICHA_NOVO = new Map<string, FichaNovo>();

/** What a new car does; undefined until it was worked out. */
export const fichaNovo = (modelo: string): FichaNovo | undefined => CACHE_FICHA_NOVO.get(modelo);

function* ficha402(modelo: string): Generator<void, number> {
  try {
    const b = defaultBuild(modelo);
    return (yield* predictETEmPartes(modelo, b, defaultTune(modelo, b), "pista", 402, "assistido")).etFim;
  } catch {
    return 0;
  }
}

function* umPorUm(modelos: readonly string[], pronta: (modelo: string) => void): Generator<void, void> {
  for (const modelo of modelos) {
    const b = defaultBuild(modelo);
    const ficha: FichaNovo = { ...(yield* fichaCarroEmPartes(modelo, b, defaultTune(modelo, b))) };
    if (soPista(modelo)) ficha.et402 = yield* ficha402(modelo);
    CACHE_FICHA_NOVO.set(modelo, ficha);
    pronta(modelo);
  }
}

/** Works the sheets out between the frames, while `espera` holds; false when all of them are there. */
export function calculaFichasNovas(
  modelos: readonly string[],
  { pronta, fim, espera }: { pronta: (modelo: string) => void; fim: () => void; espera: () => boolean },
): boolean {
  const faltam = modelos.filter((modelo) => !fichaNovo(modelo));
  if (!faltam.length) return false;
  emFatias(umPorUm(faltam, pronta), fim, { espera });
  return true;
}
