import { pneuAgarra, type Sim, wheelRpm } from "../../sim";

/** Engine speed, rpm. */
export const rpmDe = (s: Sim): number => (s.we * 60) / (2 * Math.PI);

/**
 * What the shift light goes by, rpm: the engine that the wheels turn, or the road while they spin. `rodas`: with the wheels
 * as quick as the road; `saiu`: s since the launch.
 */
export const giroDaTroca = (rpm: number, rodas: number, slip: number, saiu: number): number =>
  Math.min(rpm, pneuAgarra(slip, saiu) ? rodas * (1 + slip) : rodas);

export const giroDaLuz = (s: Sim): number => giroDaTroca(rpmDe(s), wheelRpm(s), s.slip, s.sinceLaunch);
