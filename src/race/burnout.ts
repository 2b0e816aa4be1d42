import type { Race } from "../core";
import type { MotorBurnout, Sim } from "../sim";

/** Places of the burnout in m from the start line, and its limits. */
export const BURN = {
  inicio: -12.5,
  /** The water box, and the stage line. */
  agua: -9,
  linha: -1.2,
  /** Nearest stop after a dry burnout that moved the car. */
  para: 2.4,
  /** The car creeps no further. */
  fim: 8,
  /** m past the water box that count as having moved. */
  andou: 2.5,
  /** s off the throttle that end a burnout. */
  folga: 0.12,
  /** Band of ideal tyre heat. */
  tempIdeal: [0.8, 1.2],
} as const;

/** Creep of a burnout, m/s. */
export const velBurnout = (pedal: number, molhado: number, fritando: number): number =>
  (1 + 3.2 * (1 - molhado)) * Math.sqrt(pedal) * Math.min(1, 2 * fritando);

/** Speed at which a car backs up to the line, m/s. */
export function velRe(_s: Sim): number {
  return 2;
}

/** Where a car stops after its burnout, m. */
export function paraBurnout(_x: number, _seco: boolean): number {
  return BURN.linha;
}

/** From the lobby into the burnout. */
export function irBurnout(): void {}

/** Ends the burnout now and drives to the line. */
export function alinharStage(): void {}

export function fimBurnout(_R: Race): void {}

/** Takes the align button away once it has no use. */
export function atualizaBotaoAlinhar(): void {}

export function iniciaBurnout(_R: Race): void {}

export function tickBurnout(_dt: number): void {}

export function preencheBurn(_R: Race, _M: MotorBurnout, _s: Sim): void {}
