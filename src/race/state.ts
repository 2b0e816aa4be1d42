import type { Corrida, Race } from "../core";

/** The ticket of the race on the screen; null outside races. */
export let corrida: Corrida | null = null;
export const poeCorrida = (c: Corrida | null): void => {
  corrida = c;
};

/** The live race. Every phase builds a new one: never keep it across a callback. */
export let race: Race | null = null;
export const poeRace = (R: Race | null): void => {
  race = R;
};

/** Real time that the current frame stands for, ms of the clock that stamps the inputs. */
export let QUADRO_REAL: { ini: number; fim: number } | null = null;
export const poeQuadroReal = (q: { ini: number; fim: number } | null): void => {
  QUADRO_REAL = q;
};
