import { AC } from "../../shell";

/** Lets a level or frequency glide to its next value: it comes as close as 1/e in `tau` seconds. */
export const desliza = (param: AudioParam | undefined, alvo: number, tau: number): void =>
  void param?.setTargetAtTime(alvo, AC!.currentTime, tau);

/** The same, in place of whatever was planned for it. */
export function largaE(param: AudioParam, alvo: number, tau: number): void {
  param.cancelScheduledValues(AC!.currentTime);
  desliza(param, alvo, tau);
}

/** A number that is none counts as nothing. */
export const finito = (v: number | null | undefined): number => (Number.isFinite(v) ? v! : 0);
