import { emFatias } from "../../../core";
import { buildOf, tuneOf, type Unidade } from "../../../save";
import { janela, refresh, semDedo } from "../../../shell";
import { copia } from "../../../sim";
import { CACHE_FICHA, chaveFicha, type Ficha, fichaCarroEmPartes, fichaPronta } from "../../window/car-sheet";

/** Stands for a car that can't be worked out, so that it isn't tried again. */
const SEM_FICHA: Ficha = {
  cv: 0,
  rpm: 0,
  nm: 0,
  kg: 0,
  et: 99,
  t60: 99,
  vmax: 0,
  broke: null,
  empCm: 0,
  empFora: false,
};

/** The sheet of a car as it stands now, when it is known. */
export const fichaGaragem = (car: Unidade): Ficha | undefined => fichaPronta(car, buildOf(car), tuneOf(car));

/** Cars whose sheets are being worked out. */
let fichasFila: Unidade[] | null = null;

function* umaPorUma(cars: readonly Unidade[]): Generator<void, void> {
  for (const car of cars) {
    const [b, t] = [copia(buildOf(car)), copia(tuneOf(car))];
    try {
      yield* fichaCarroEmPartes(car, b, t);
    } catch {
      CACHE_FICHA.set(chaveFicha(car, b, t), SEM_FICHA);
    }
    yield;
  }
}

/** Works missing sheets out between the frames, then shows them if the garage is still open. */
export function calculaFichas(cars: readonly Unidade[]): void {
  if (fichasFila) return;
  fichasFila = cars.filter((car) => !fichaGaragem(car));
  const fim = (): void => {
    fichasFila = null;
    semDedo(() => janela === "carros" && refresh());
  };
  emFatias(umaPorUma(fichasFila), fim);
}
