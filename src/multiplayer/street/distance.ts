import { uVel, vel } from "../../shell";
import type { EstadoRua, Motorista } from "./state";

/** m within which a car is beside the own one. */
const DO_LADO = 8;
const PARADO = 0.5;

/** Where a driver is, m; null before the first position. */
export const ondeEsta = (p: Motorista): number | null => p.xAgora ?? p.x;

/** How far ahead a driver is, m. */
export function distancia(st: EstadoRua, p: Motorista): number | null {
  const x = ondeEsta(p);
  return x === null ? null : x - st.R.s.x;
}

export function distTxt(st: EstadoRua, p: Motorista): string {
  const d = distancia(st, p);
  if (d === null) return "chegando…";
  const m = Math.round(Math.abs(d));
  const onde = Math.abs(d) < DO_LADO ? "do seu lado" : d > 0 ? `${m} m à frente` : `${m} m atrás`;
  return p.v > PARADO ? `${onde} · ${Math.round(vel(p.v * 3.6))} ${uVel()}` : `${onde} · parado`;
}

/** The nearest first; who hasn't sent a position yet last. */
export const porDistancia = (st: EstadoRua): Motorista[] => {
  const longe = (p: Motorista): number => Math.abs(distancia(st, p) ?? Number.POSITIVE_INFINITY);
  return [...st.pilotos.values()].sort((a, b) => (longe(a) === longe(b) ? 0 : longe(a) - longe(b)));
};
