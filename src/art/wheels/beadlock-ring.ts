import { clamp } from "../../core/numbers";
import { cromo, luzRoda, type PixelDaRoda, setorRoda } from "./metal-light";
import type { Cor } from "./rim-designs";

/** Where the ring lies, as shares of the rim's radius. */
export const ANEL = { de: 0.83, ate: 1.05 } as const;

/** One pixel of the bolted ring over the rim's edge, or null beside it. */
export function pixelBeadlock({ r, ang, vx, vy }: PixelDaRoda, Ri: number, rot: number): Cor | null {
  const rho = r / Ri;
  if (rho < ANEL.de || rho > ANEL.ate) return null;
  if (rho < 0.85 || rho > 1.03) return [10, 10, 14];

  const parafusos = Math.max(12, Math.round(0.75 * Ri));
  const arco = Math.abs(setorRoda(ang - rot, (2 * Math.PI) / parafusos) * r);
  const longe = Math.max(arco, Math.abs(r - 0.94 * Ri));
  if (longe <= 0.5) return [250, 250, 252];
  if (longe <= 1.1) return [196, 200, 210];
  if (longe <= 1.7 && vy > 0) return [16, 16, 20];

  const base = rho > 0.99 ? 34 : 46;
  const brilho = base * (1 + 0.55 * Math.max(0, luzRoda(vx, vy))) + Math.max(0, cromo(vy) - 150) * 0.25;
  const v = Math.round(clamp(brilho, 20, 140));
  return [v, v + 1, v + 6];
}
