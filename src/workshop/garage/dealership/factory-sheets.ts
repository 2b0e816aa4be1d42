import { defaultBuild, soPista } from "../../../catalogue";
import { deUmaVez, emFatias } from "../../../core";
import { defaultTune, predictETEmPartes } from "../../../sim";
import { type Ficha, fichaCarroEmPartes } from "../../window/car-sheet";

/** The cars as they leave the factory, since the page was loaded. */
export const CACHE_FICHA_NOVO = new Map<string, Ficha>();

/** Their times over 402 m, s; 0 where it can't be worked out. */
const CACHE_FICHA_402 = new Map<string, number>();

function* fichaNovoEmPartes(modelo: string): Generator<void, Ficha> {
  const pronta = CACHE_FICHA_NOVO.get(modelo);
  if (pronta) return pronta;
  const b = defaultBuild(modelo);
  const ficha = yield* fichaCarroEmPartes(modelo, b, defaultTune(modelo, b));
  CACHE_FICHA_NOVO.set(modelo, ficha);
  return ficha;
}

function* ficha402EmPartes(modelo: string): Generator<void, number> {
  const pronta = CACHE_FICHA_402.get(modelo);
  if (pronta !== undefined) return pronta;
  let et = 0;
  try {
    const b = defaultBuild(modelo);
    et = (yield* predictETEmPartes(modelo, b, defaultTune(modelo, b), "pista", 402, "assistido")).etFim;
  } catch {
    // The card says 0.
  }
  CACHE_FICHA_402.set(modelo, et);
  return et;
}

/** What a new car does. */
export const fichaNovo = (modelo: string): Ficha => deUmaVez(fichaNovoEmPartes(modelo));

/** What a new car takes over 402 m, s. */
export const ficha402 = (modelo: string): number => deUmaVez(ficha402EmPartes(modelo));

function* umPorUm(modelos: readonly string[], pronta: (modelo: string) => void): Generator<void, void> {
  for (const modelo of modelos) {
    if (soPista(modelo)) yield* ficha402EmPartes(modelo);
    yield* fichaNovoEmPartes(modelo);
    pronta(modelo);
  }
}

/** Works the sheets out between the frames, while `espera` holds; false when all of them are there. */
export function calculaFichasNovas(
  modelos: readonly string[],
  { pronta, fim, espera }: { pronta: (modelo: string) => void; fim: () => void; espera: () => boolean },
): boolean {
  const faltam = modelos.filter((modelo) => !CACHE_FICHA_NOVO.has(modelo));
  if (!faltam.length) return false;
  emFatias(umPorUm(faltam, pronta), fim, { espera });
  return true;
}
