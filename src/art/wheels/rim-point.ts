import { type Canto, cromo, dist, luzRoda, metalRoda, type PixelDaRoda, setorRoda, tom } from "./metal-light";
import { ACAB, type AcabamentoDaRoda, type Cor, type DesenhoDeRoda } from "./rim-designs";

/** One pixel of a rim, seen from the wheel's centre; lengths in art pixels. */
export interface PontoDoAro {
  d: DesenhoDeRoda;
  /** Wheel colour; it takes the place of the face's finish. */
  cor: Cor | null;
  Ri: number;
  r: number;
  rho: number;
  /** Direction from the centre. */
  vx: number;
  vy: number;
  /** Angle on the turned wheel. */
  a: number;
}

export const pontoDoAro = (
  d: DesenhoDeRoda,
  cor: Cor | null,
  { r, ang, vx, vy }: PixelDaRoda,
  Ri: number,
  rot: number,
): PontoDoAro => ({ d, cor, Ri, r, rho: r / Ri, vx, vy, a: ang - rot });

/** Colour of an element with a finish; null for chrome, which no colour covers. */
export function corDoAcabamento({ d, cor }: PontoDoAro, acab: AcabamentoDaRoda): Cor | null {
  if (acab === "polido") return null;
  return cor && acab === d.face ? cor : ACAB[acab];
}

/** Dark paint mirrors a little of the sky; without it black spokes vanish in front of the dark behind them. */
export function comBrilho({ d, vy }: PontoDoAro, [r, g, b]: Cor): Cor {
  if (d.face !== "preto") return [r, g, b];
  const brilho = Math.max(0, cromo(vy) - 150) * 0.22;
  return [Math.min(255, r + brilho), Math.min(255, g + brilho), Math.min(255, b + brilho)];
}

/** Light on a surface that looks along the tangent and the radius of its point. */
export const luzEm = ({ vx, vy }: PontoDoAro, tangente: number, raio: number): number =>
  luzRoda(-vy * tangente + vx * raio, vx * tangente + vy * raio);

/** Light on a window's edge. */
export const luzDoCanto = (p: PontoDoAro, [, tangente, raio]: Canto): number => luzEm(p, tangente, raio);

/** Whether the point lies within `raio` of one of `n` equal spots on a circle. */
export function nosPontos({ r, a }: PontoDoAro, n: number, circulo: number, raio: number): boolean {
  const t = setorRoda(a, (2 * Math.PI) / n);
  return dist(r * Math.cos(t) - circulo, r * Math.sin(t)) <= raio;
}

/** The outer part that all rims share: the dark line towards the tyre and the lip. Null further inside. */
export function beiraDoAro(p: PontoDoAro): Cor | null {
  const { rho, vy, d } = p;
  if (rho > 0.955) return [18, 18, 22];
  if (rho < 0.84) return null;
  const pintado = corDoAcabamento(p, d.labio);
  if (pintado) return tom(pintado, 0.85 + 0.4 * Math.max(0, -0.8 * vy));
  const v = cromo(vy) * (rho < 0.86 ? 0.55 : 1);
  return [v, v + 3, v + 9];
}

/** A polished pin-stripe in the middle of the lip. */
export function frisoDoAro({ d, r, Ri, vy }: PontoDoAro): Cor | null {
  return d.friso && Math.abs(r - 0.905 * Ri) <= Math.max(0.65, 0.024 * Ri) ? metalRoda(cromo(vy) + 12) : null;
}
