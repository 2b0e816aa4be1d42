import type { E } from "./engine";

/** Air that an engine can be given: a day's weather, or a density alone. */
export interface ClimaMotor {
  temp?: number;
  umid?: number;
  pressao?: number;
  dens?: number;
}

/** Standard air. */
export const CLIMA_PADRAO = { temp: 22, umid: 50, pressao: 1013, dens: 1 };

/** Air density against standard air. */
export const densidadeAr = (tAr: number, umid: number, pressao: number): number =>
  ((295 / (273 + tAr)) * (1 - (umid - 50) * 0.0006) * pressao) / 1013;

/** Running coolant temperature, °C. Engines that run hot follow the air more closely. */
export const tMotorDe = (e: E, tAr: number): number => 88 + 0.35 * (e.M.calor > 1.2 ? 1.8 : 1) * (tAr - 22);

/** Writes a climate into an engine (standard air without one) and returns the engine. */
export function aplicaClima(e: E, clima?: ClimaMotor | null): E {
  const cl: ClimaMotor = clima ?? CLIMA_PADRAO;
  if (cl.temp === undefined) {
    e.tAr = 295 / (cl.dens || 1) - 273;
    e.pressao = 1013;
    e.umid = 50;
  } else {
    e.tAr = cl.temp;
    e.pressao = cl.pressao || 1013;
    e.umid = cl.umid ?? 50;
  }
  e.dens = cl.dens || densidadeAr(e.tAr, e.umid, e.pressao);
  e.tMotor = tMotorDe(e, e.tAr);
  return e;
}

/** Degrees by which the climate moves the knock limit. */
export const climaKnock = (e: E): number => -0.08 * (e.tAr - 22) - 0.12 * Math.max(0, e.tMotor - 90);
