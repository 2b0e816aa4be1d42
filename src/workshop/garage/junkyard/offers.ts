import { CARS, MOTORES } from "../../../catalogue";
import { type Build, ehRegistro } from "../../../core";
import type { MotorTido, Quebra } from "../../../save";

/** An engine of the scrapyard, whole and as it stands. */
export interface MotorUsado extends MotorTido {
  preco: number;
  vendido?: true;
}

/** A car of the scrapyard. */
export interface CarroUsado {
  /** Its model. */
  id: string;
  b: Build;
  cond: Record<string, number>;
  /** What it lacks. */
  falta: string[];
  /** Thousands of kilometres. */
  km: number;
  /** Family of the engine that somebody put in. */
  swap: string | null;
  quebrado: Quebra | null;
  ano: number;
  preco: number;
  vendido?: true;
}

declare module "../../../save/records" {
  interface Desmanche {
    motores?: MotorUsado[];
    carros?: CarroUsado[];
  }
}

/** Offers also come from saved games of other versions: one that can't be shown is left out. */
export const ofertasDeMotor = (v: unknown): MotorUsado[] | null =>
  Array.isArray(v)
    ? v.filter((m) => ehRegistro(m) && Object.hasOwn(MOTORES, String(m["fam"])) && ehRegistro(m["cond"]))
    : null;

export const ofertasDeCarro = (v: unknown): CarroUsado[] | null =>
  Array.isArray(v)
    ? v.filter(
        (c) =>
          ehRegistro(c) &&
          Object.hasOwn(CARS, String(c["id"])) &&
          ehRegistro(c["b"]) &&
          ehRegistro(c["cond"]) &&
          Array.isArray(c["falta"]),
      )
    : null;
