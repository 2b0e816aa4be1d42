import { modeloDe, S } from "../core";
import { missaoFeita } from "../events";

// What scenes ask of the loaded game.

export const temFlag = (flag: string): boolean => !!S.flags[flag];
export const feita = (missao: string): boolean => missaoFeita(S, missao);
/** The current car is of that model. */
export const correCom = (modelo: string): boolean => modeloDe(S.cur) === modelo;
/** The race for the key, back in the Capital. */
export const viuAbertura = (): boolean => temFlag("abertura_vista");
