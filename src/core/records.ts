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
