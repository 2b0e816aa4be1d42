import type { PassadaFeita } from "./finished-run";

/** The rival's red light; the start alone, against a quicker run; the track, after a later start; or both: the whole race. */
export type DecididaPor = "vermelha" | "largada" | "pista" | "inteira";

/** What decided the last run in the player's favour; null when he lost it or times didn't decide. */
export let ultimaVitoria: DecididaPor | null = null;

export function anotaVitoria({ c, R, venceu, rt, et }: PassadaFeita): void {
  const { rival } = R;
  ultimaVitoria = null;
  if (!venceu || !rival || c.bracket || c.decidida || R.rolando || rt === null || et === null) return;
  if (c.rivalQueima) ultimaVitoria = "vermelha";
  else if (et >= rival.et) ultimaVitoria = "largada";
  else ultimaVitoria = rt > rival.rt ? "pista" : "inteira";
}
