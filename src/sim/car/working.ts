import { molde } from "../fractions";
import { type LeituraTorque, novaLeitura } from "../engine/reading";

/**
 * What one step works out on its way from the pedals to the road. There is one such record for all cars, written anew
 * by every step: a step makes no garbage, and nothing here outlives it.
 */
export interface Passo {
  dt: number;
  /** Pedal as the driver gives it, and throttle after the foot's hold and the cuts. */
  pedal: number;
  thr: number;
  clutchPressed: boolean;
  brake: number;
  /** Engine speed at the start of the step, rpm. */
  rpm: number;
  /** −1 in reverse. */
  dir: number;
  /** Overall ratio and efficiency of the driveline. */
  g: number;
  eta: number;
  /** Lowest engine speed, rad/s. */
  piso: number;

  /** Launch limiters armed, and holding the engine now (clutch open). */
  arma2s: boolean;
  arma3s: boolean;
  naLargada: boolean;
  /** The 2-step's build-up is filling; the cut latched on in this step. */
  carregando: boolean;
  estalou: boolean;
  /** Rev limit, and how far below it the cut ends, rpm. */
  limite: number;
  fundo: number;
  corte: boolean;
  /** Throttle fill that the engine burns. */
  carga: number;
  /** Boost that a turbo heads for, and what its wastegate works against, bar. */
  alvoBoost: number;
  mola: number;

  res: LeituraTorque;
  /** The reading is that of the bare engine: no cut, no nitrous, no launch advance. */
  limpo: boolean;
  /** Engine torque, and the most that a slipping clutch carries, N·m. */
  Te: number;
  cabe: number;

  /** Weight of the car, load moved to the rear, load on the driven tyres, tyre force and resistance, N. */
  peso: number;
  transfer: number;
  Ndrv: number;
  Fx: number;
  arrasto: number;
  /** Wheel speed at the start of the step, rad/s. */
  ww0: number;
  /** Torque at the wheels and into the gearbox, N·m; inertia seen by the wheels, kg·m². */
  Troda: number;
  Tin: number;
  I: number;
}

export const PASSO: Passo = molde<Passo>()({
  dt: 0,
  pedal: 0,
  thr: 0,
  clutchPressed: false,
  brake: 0,
  rpm: 0,
  dir: 1,
  g: 0,
  eta: 0,
  piso: 0,
  arma2s: false,
  arma3s: false,
  naLargada: false,
  carregando: false,
  estalou: false,
  limite: 0,
  fundo: 0,
  corte: false,
  carga: 0,
  alvoBoost: 0,
  mola: 0,
  res: novaLeitura(),
  limpo: false,
  Te: 0,
  cabe: 0,
  peso: 0,
  transfer: 0,
  Ndrv: 0,
  Fx: 0,
  arrasto: 0,
  ww0: 0,
  Troda: 0,
  Tin: 0,
  I: 0,
});
