import type { Build, Tune } from "../../core/records";

/** What is wrong with a client's car. */
export interface EstragoDoCarro {
  /** Main jet, timing and air corrector as the client has them. */
  gic?: number;
  ponto?: number;
  ar?: number;
  /** Changes to the module's safe map: factor on the fuel, degrees of advance, lambda above a quarter load. */
  ecu?: { injMul?: number; ignAdd?: number; lamAlvo?: number };
  /** Wrong parts. */
  peca?: Partial<Build>;
}

/** A client's car that a mission brings to the bench. */
export interface EncomendaHistoria {
  cliente: string;
  char: string | null;
  car: string;
  paint?: string;
  build: Build;
  tune?: Partial<Tune>;
  estrago?: EstragoDoCarro;
  alvo: { cv: number; limpo: boolean };
  premio: number;
  /** In the client's words. */
  sintoma?: string;
}
