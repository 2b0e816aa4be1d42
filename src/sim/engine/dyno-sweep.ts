/** One point of a full-load sweep. */
export interface DynoPoint {
  rpm: number;
  /** N·m and cv corrected to standard air. */
  T: number;
  cv: number;
  /** The same in the climate of the pull. */
  Treal: number;
  cvReal: number;
  lam: number;
  boost: number;
  adv: number;
  /** Knock limit, degrees. */
  kl: number;
  knock: number;
  lean: number;
  misfire: boolean;
  duty: number;
  ms: number;
  restr: number;
  alvo: number | null;
  /** The fuel pump ran short. */
  bomba: boolean;
  malha: number;
  comp: number;
  pontoClima: number;
  egt?: number;
  fumaca?: number;
}

/** The sweep, with the air that it was run in. */
export type Varredura = DynoPoint[] & {
  clima: { temp: number; umid: number; pressao: number; dens: number; tMotor: number };
};

export interface OpcoesDyno {
  /** Fire the nitrous kit, at this bottle pressure in psi. */
  nitro?: boolean;
  psi?: number;
}
