import type { Cx, MotivoTroca, Sim } from "./record";

/** Modules that cut on a flat up-shift, pedal and share of the shift point it takes, cut and pop in s. */
export const TROCA_CORTE = { modulos: ["m3"], pedal: 0.5, giro: 0.8, chama: 0.1, estalo: 0.035 };
/** While off, any "m3" module or flat-shift box keeps the foot down. */
export const TROCA_FISICA = { ligado: false };
/** Highest speed at which reverse can be engaged or left, m/s. */
export const RE_PARADO = 0.3;

export interface EstadoTroca {
  trocando: boolean;
  sobe: boolean;
  corte: boolean;
  fogo: boolean;
  estalo: boolean;
  motivo: MotivoTroca;
}

/** True when it shifted. */
export function shiftUp(_s: Sim): boolean {
  return false;
}
export function shiftDown(_s: Sim): boolean {
  return false;
}
export function semCorteTroca(_s: Sim | null | undefined): MotivoTroca {
  return "marcha";
}
export const corteNaTroca = (s: Sim | null | undefined): boolean => semCorteTroca(s) === "";
export function estadoTroca(_s: Sim | null | undefined): EstadoTroca {
  return { trocando: false, sobe: false, corte: false, fogo: false, estalo: false, motivo: "" };
}
/** Time for the assisted driver to shift up. */
export function deveTrocar(_s: Sim): boolean {
  return false;
}
/** The up-shift keeps the foot down. */
export function trocaCravada(_ecu: string, _cx: Cx): boolean {
  return false;
}
export const semTirarPe = (s: Sim): boolean => trocaCravada(s.E.ecu, s.cx);
/** `embreagem`: the clutch (or the brake of a converter car) is pressed. */
export function engataRe(_s: Sim | null | undefined, _embreagem: boolean): boolean {
  return false;
}
export function saiDaRe(_s: Sim | null | undefined, _embreagem: boolean): boolean {
  return false;
}
