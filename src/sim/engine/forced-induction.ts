/** A turbo or supercharger as the engine model reads it. */
export interface Sobrealimentacao {
  /** Compressor wheel, mm; 0 on belt-driven ones. */
  rotor: number;
  /** cv that its air feeds. */
  cap: number;
  /** Spool reference on a 1.8 litre engine, rpm. */
  s0: number;
  /** Response time, s. */
  tau: number;
  /** Twin turbo of `n` equal turbines. */
  bi?: boolean;
  n?: number;
  /** Belt-driven. */
  mec?: boolean;
  tipo?: "blower" | "centr";
  /** Bar with the stock pulley. */
  bar?: number;
  /** Share of the torque that the drive takes. */
  perda?: number;
  /** Heating of the charge against a plain turbine. */
  calor?: number;

  /** Large supercharger with losses and pulley rules of its own. */
  grande?: boolean;
  /** Litres moved per turn with equal pulleys; 0 when its pressure comes from the screw. */
  desloc?: number;
  eta?: number;
  rotMax?: number;
  polPad?: [number, number] | null;
  passos?: [number, number] | null;
  parafuso?: boolean;
  tamB?: number;

  /** Two turbines in series: `rotor`, `s0`, `tau`, `prA` are the small one's, the others the large one's. */
  comp?: boolean;
  rotorB?: number;
  s0B?: number;
  tauB?: number;
  prA?: number;
  prB?: number;
}

/** Turbos and superchargers by part id. */
export const TURBOS: Record<string, Sobrealimentacao> = {};

/** Wastegate springs and maps by part id, bar. */
export const SPRING: Record<string, number> = { m04: 0.4, m07: 0.7, m10: 1, m14: 1.4, m20: 2 };
