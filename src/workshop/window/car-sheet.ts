import { type Build, deUmaVez, type Tune } from "../../core";
import { copia, dynoSweep, massaEixos, predictETEmPartes } from "../../sim";

/** What a car does as it is built and set, with the driver whom every forecast has. Shared: never change a sheet. */
export interface Ficha {
  /** Highest power in whole cv, and the speed where it is. */
  cv: number;
  rpm: number;
  /** Highest torque, N·m. */
  nm: number;
  /** With the driver. */
  kg: number;
  /** Predicted 201 m and 60 ft in s, speed at the finish in m/s. */
  et: number;
  t60: number;
  vmax: number;
  /** What breaks the engine on that run. */
  broke: string | null;
  /** Highest wheelie in cm; the run counts for nothing when it passes the limit without a bar. */
  empCm: number;
  empFora: boolean;
}

/** Every sheet since the page was loaded, by car, build and tune. */
export const CACHE_FICHA = new Map<string, Ficha>();

export const chaveFicha = (id: string, b: Build, t: Tune): string => id + JSON.stringify(b) + JSON.stringify(t);

/** The sheet, when it was worked out before. */
export const fichaPronta = (id: string, b: Build, t: Tune): Ficha | undefined => CACHE_FICHA.get(chaveFicha(id, b, t));

/** `fichaCarro` with a pause every few milliseconds. The car may change meanwhile: the sheet is of what was given. */
export function* fichaCarroEmPartes(id: string, b: Build, t: Tune): Generator<void, Ficha> {
  const chave = chaveFicha(id, b, t);
  const pronta = CACHE_FICHA.get(chave);
  if (pronta) return pronta;
  const [peca, acerto] = [copia(b), copia(t)];
  // Whoever opens a window for it sees that first.
  yield;
  const pontos = dynoSweep(id, peca, acerto);
  const pico = pontos.reduce((melhor, p) => (p.cv > melhor.cv ? p : melhor));
  const kg = Math.round(massaEixos(id, peca, acerto).total);
  const { et, t60, vmax, broke, empCm, empFora } = yield* predictETEmPartes(
    id,
    peca,
    acerto,
    "pista",
    null,
    "assistido",
  );
  const ficha: Ficha = {
    cv: Math.round(pico.cv),
    rpm: pico.rpm,
    nm: Math.round(Math.max(...pontos.map((p) => p.T))),
    kg,
    et,
    t60,
    vmax,
    broke,
    empCm,
    empFora,
  };
  CACHE_FICHA.set(chave, ficha);
  return ficha;
}

/** Power, torque, mass and predicted times of a car: some 50 ms the first time, then at once. */
export const fichaCarro = (id: string, b: Build, t: Tune): Ficha => deUmaVez(fichaCarroEmPartes(id, b, t));
