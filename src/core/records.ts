/**
 * The records that several rooms add fields to. Each room declares its own fields beside the code that uses them:
 *
 *     declare module "../core/records" { interface Save { dia: number } }
 */

/** The saved game of one profile. */
export interface Save {}

/** The parts fitted to one car, one id per category. */
export interface Build {}

/** The settings of one car. */
export interface Tune {}

/** The ticket that opens a race. */
export interface Corrida {}

/** The race that is being run. */
export interface Race {}

/** The player's options. */
export interface Opcoes {}

/** The manifest of the shipped art. */
export interface Manifesto {}

/** The live state that a car is drawn with: wheel angle, lift, lights, damage. */
export interface EstadoDesenho {}

/** The parts of the day and the weather that a race backdrop is drawn with. */
export interface CfgCenario {
  id: string;
  periodo?: string;
  chuva?: boolean;
}

/** What the layers of one backdrop share while a frame is drawn. */
export interface EstadoCena {}
