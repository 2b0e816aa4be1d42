import { correiaFimPassada } from "../../powertrain";
import { clamp } from "../../core";
import { DESGASTE } from "../../race";
import { CATS_MOTOR, gastaAosPoucos } from "../../save";
import type { DinoMan } from "./run-record";

/** s under load that wear the engine like a run at the strip. */
const PASSADA = 8;
/** Condition points that full engine risk costs. */
const SOFRE = 4;
/** Wears the player's engine after `dur` seconds under load, in which its risk rose by `dRisco`. */
export function gastaDino({ id, s }: DinoMan, dur: number, dRisco: number): void {
  const k = clamp(dur / PASSADA, 0, 2);
  const pontos = (k * DESGASTE.motor + (Math.min(100, dRisco) / 100) * SOFRE) * s.E.fragil;
  for (const cat of CATS_MOTOR) gastaAosPoucos(id, cat, pontos);
  correiaFimPassada(id, s, 0);
}
