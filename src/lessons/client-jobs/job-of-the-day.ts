import { type Build, hashTxt, rng, S, type Tune } from "../../core";
import type { Degrau } from "../../rules";
import { copia, safeTune } from "../../sim";
import type { ServicoGerado } from "../hooks";
import { bombaQueResolve } from "../../dyno";
import { type ResumoPuxada, simAula } from "../../save";
import { aplicaDefeito } from "./defects";

/** What the customer wants of the car's good power. */
const PARTE_DO_BOM = 0.94;

/** One car on one day always draws the same. */
export function rngServico(dia: number, car: string): () => number {
  let h = Math.imul(Math.imul(dia, 2654435761) ^ hashTxt(car), 73244475);
  h ^= h >>> 15;
  h = Math.imul(h, 739982445);
  h ^= h >>> 12;
  return rng(h);
}

const ruim = ({ bo, limpo }: ResumoPuxada): boolean => bo.length > 0 || !limpo;

/**
 * Makes a customer's car with one fault out of a sound one; null when it can't be made sound, or no fault suits it.
 * The build is part of the job: it takes on the parts that the fault brings.
 */
export function gerarServico({ car }: Pick<Degrau, "car">, b: Build, boa: Tune): ServicoGerado | null {
  let s = simAula(car, b, boa);
  if (s.E.diesel) return null;
  const bomba = ruim(s) && bombaQueResolve(car, b, boa);
  if (bomba) {
    b.bomba = bomba.id;
    s = simAula(car, b, safeTune(car, b, boa));
  }
  if (ruim(s)) return null;
  const tune = copia(boa);
  const alvo = { cv: Math.floor(s.cv * PARTE_DO_BOM), limpo: true };
  const feito = aplicaDefeito(car, b, tune, boa, alvo, rngServico(S.dia, car));
  return feito && { tune, alvo, ...feito };
}
