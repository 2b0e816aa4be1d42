import { type PassadaNaPista, textoDaPassada, valeTempo } from "../../rules";
import { uVel, vel } from "../../shell";

/** What a car is told to run on the track, in a sentence; one that doesn't get there has no speed at the finish. */
export const previsaoNoAutodromo = (p: PassadaNaPista): string =>
  valeTempo(p)
    ? `Previsão no autódromo: ${textoDaPassada(p)} · ${Math.round(vel(p.vel))} ${uVel()}.`
    : `Previsão no autódromo: ${textoDaPassada(p)}.`;
