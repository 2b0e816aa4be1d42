import { S } from "../../core";

declare module "../../core/records" {
  interface Save {
    /** Last reaction times, s, the newest at the end. */
    reacoes?: number[];
    /** What the last runs took longer than the car needs, s. */
    deixados?: number[];
  }
}

const REACAO_COMUM = 0.16;

/** Who stood at the green light for so long, s, was not racing: one such start says nothing of the next twelve. */
const DORMIU = 1;

/** Mean of the player's last reactions, s. */
export function mediaReacao(): number {
  const rts = (S.reacoes ?? []).filter((rt) => rt < DORMIU);
  return rts.length ? rts.reduce((soma, rt) => soma + rt, 0) / rts.length : REACAO_COMUM;
}

/** Fewer runs say nothing yet of how somebody drives, and more than this is told by its cause, s. */
const POUCAS = 3;
const DEIXA_NO_MAXIMO = 0.5;

/** What the player usually leaves on the track beside the predicted time, s: the middle one of the last runs. */
export function deixaNaPista(): number {
  const ultimos = (S.deixados ?? []).toSorted((a, b) => a - b);
  return ultimos.length < POUCAS ? 0 : Math.min(DEIXA_NO_MAXIMO, ultimos[ultimos.length >> 1]);
}
