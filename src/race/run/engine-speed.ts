import type { Sim } from "../../sim";

/** Engine speed, rpm. */
export const rpmDe = (s: Sim): number => (s.we * 60) / (2 * Math.PI);
