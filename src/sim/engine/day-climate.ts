import { extensivel } from "../../core";

/** Weather of a game day. */
export interface Clima {
  /** Air in °C (5 lower at night), humidity in %, pressure in hPa. */
  temp: number;
  umid: number;
  pressao: number;
  noite: boolean;
  /** Air density against standard air. */
  dens: number;
  /** Grip of the track, rain included. */
  preparo: number;
  chuva: boolean;
  forte: boolean;
  /** Grip factor of a wet track. */
  molhado: number;
  /** Strength of the drawn rain. */
  chuvaInt: number;
  desc: string;
  /** The track was wetted for the race. */
  pipa?: boolean;
}

const ameno = (): Clima => ({
  temp: 22,
  umid: 50,
  pressao: 1013,
  noite: false,
  dens: 1,
  preparo: 1,
  chuva: false,
  forte: false,
  molhado: 1,
  chuvaInt: 0,
  desc: "ameno",
});

/** The weather of a day follows from its number alone. */
export const climaDoDia = extensivel((_dia: number): Clima => ameno());
