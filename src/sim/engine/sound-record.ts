/** How an engine is built, as far as it is heard. */
export interface GeometriaDoMotor {
  /** The voice is rebuilt when it changes. */
  chave: string;
  /** Profile that its family names; "" without one. */
  base: string;
  cil: number;
  layout: string;
  /** Firing order counted from 1. */
  ordem: readonly number[] | null;
  /** V8 with a flat crankshaft. */
  plano: boolean;
  /** Litres. */
  vd: number;
  /** rpm. */
  lim: number;
  ohv: boolean;
  dohc: boolean;
  /** Cooled by air. */
  ar: boolean;
  /** Profile fields that the family changes. */
  ajuste: Readonly<Record<string, unknown>> | null;
}

/** How a car's engine sounds, whatever it is doing: most of what its voice is told. */
export interface SomDoMotor {
  perfil: string;
  cil: number;
  /** 1 with a turbo that the exhaust drives, its wheel in mm, and 1 with two of them. */
  turbo: 0 | 1;
  rotor: number;
  bi: 0 | 1;
  /** Valves per cylinder. */
  valv: number;
  alim: string;
  /** Lope of the cam, 0.15..1. */
  bravo: number;
  /** 0 quiet .. 4 open. */
  escape: number;
  /** The wastegate blows through a pipe of its own. */
  wgBaixo: 0 | 1;
  /** Kind of a belt-driven supercharger: "blower", "centr" or "". */
  comp: string;
  /** rpm at which a variable cam switches; 0 without. */
  vtec: number;
  /** Vents through a blow-off valve. */
  alivio: boolean;
  /** null while no car is meant. */
  motor: GeometriaDoMotor | null;
}
