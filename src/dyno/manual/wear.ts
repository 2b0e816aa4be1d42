import { clamp, ganchos } from "../../core";
import { DESGASTE } from "../../race";
import { CATS_MOTOR, condDe, setCond } from "../../save";
import type { DinoMan } from "./run-record";

/** s under load that wear the engine like a run at the strip. */
const PASSADA = 8;
/** Condition points that full engine risk costs. */
const SOFRE = 4;
/** What the save keeps of a condition. */
const CASA = 0.1;

/** Wear still too small for the save, by car and part. */
const miudo = new Map<string, number>();

function gasta(id: string, cat: string, pontos: number): void {
  const chave = `${id}:${cat}`;
  const soma = (miudo.get(chave) ?? 0) + pontos;
  const inteiros = Math.floor(soma / CASA + 1e-6) * CASA;
  miudo.set(chave, soma - inteiros);
  if (inteiros > 0) setCond(id, cat, condDe(id, cat) - inteiros);
}

/** Wears the player's engine after `dur` seconds under load, in which its risk rose by `dRisco`. */
export function gastaDino({ id, s }: DinoMan, dur: number, dRisco: number): void {
  const k = clamp(dur / PASSADA, 0, 2);
  const pontos = (k * DESGASTE.motor + (Math.min(100, dRisco) / 100) * SOFRE) * s.E.fragil;
  for (const cat of CATS_MOTOR) gasta(id, cat, pontos);
  ganchos.correiaFimPassada?.(id, s, 0);
}
