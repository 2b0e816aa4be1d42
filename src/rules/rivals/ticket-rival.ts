import type { Build, Tune } from "../../core";
import type { TraceRow } from "../../sim";

/** An opponent as the builder of a ticket describes it. */
export interface RivalDoTicket {
  nome: string;
  car: string;
  b: Build;
  t: Tune;
  /** Cast member; else a picture of its own. */
  char?: string;
  avatar?: string;
  pers?: string;
  /** Story rival. */
  hist?: boolean;
  /** Target time over 201 m, s: the run is scaled to it. */
  etAlvo?: number;
  /** Forces the foul on or off. */
  queimaFixa?: boolean;
  /** Seed of the generated looks. */
  semente?: string;
  sem?: string;
  /** The looks were generated already. */
  visualReal?: boolean;
  /** A run recorded earlier: a ghost. */
  tr?: TraceRow[];
  /** Time over the race distance and over 201 m; 99 = never got there. */
  et?: number;
  et201?: number;
  /** Reaction time as the verdict counts it: in a handicap race it carries the difference of the dials. */
  rt?: number;
  /** m/s. */
  vmax?: number;
  t60?: number;
  /** Texts that an online race shows in place of the times. */
  etTxt?: string;
  rtTxt?: string;
}

export interface AjusteRival {
  f: number;
  rt: number;
  erra: boolean;
  queima: boolean;
}
