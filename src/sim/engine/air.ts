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

/** Running coolant temperature, °C. */
export const tMotorDe = (e: E, tAr: number): number => 88 + (e.M.calor > 1.2 ? 0.35 * 1.8 : 0.35) * (tAr - 22);

/** Writes a climate into an engine (standard air with none) and returns the engine. */
export function aplicaClima(e: E, cl: ClimaMotor | null | undefined): E {
  const c = cl ?? CLIMA_PADRAO;
  if (c.temp === undefined) {
    e.tAr = 295 / (c.dens || 1) - 273;
    e.pressao = 1013;
    e.umid = 50;
  } else {
    e.tAr = c.temp;
    e.pressao = c.pressao || 1013;
    e.umid = c.umid ?? 50;
  }
  e.dens = c.dens || densidadeAr(e.tAr, e.umid, e.pressao);
  e.tMotor = tMotorDe(e, e.tAr);
  return e;
}

/** Degrees that the climate moves the knock limit. */
export const climaKnock = (e: E): number => -0.08 * ((e.tAr ?? 22) - 22) - 0.12 * Math.max(0, (e.tMotor ?? 88) - 90);
