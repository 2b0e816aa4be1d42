import { type PassadaNaPista, textoDaPassada } from "../../rules";
import { uVel, vel } from "../../shell";
import { SEM_TEMPO } from "../../sim";

/** What a car is told to run on the track, in a sentence; one that doesn't get there has no speed at the finish. */
export const previsaoNoAutodromo = (p: PassadaNaPista): string =>
  p.broke || p.et >= SEM_TEMPO
    ? `Previsão no autódromo: ${textoDaPassada(p)}.`
    : `Previsão no autódromo: ${textoDaPassada(p)} · ${Math.round(vel(p.vel))} ${uVel()}.`;
