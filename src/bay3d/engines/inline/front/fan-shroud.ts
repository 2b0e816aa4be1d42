/*
 * Forms an arch of flat slats over the fan, reaching towards the radiator. It adds nothing without
 * a fan, or when less than 0.5 of length is left.
 */
import { type Caixa3, caixa3 } from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { raioHelice } from "./accessories";

const RIPAS = 7;
const INICIO = 0.44;

/** Half a tunnel from the engine's fan to the radiator. */
export function defletorHelice(o: ObraLinha): void {
  const { add, F, L, arr, baia } = o;
  const r = raioHelice(o);
  if (!F.capaHelice || !r || !arr || arr.transv || arr.tras) return;
  const z0 = L + 8.7 + (F.frenteZ ?? 0);
  const z1 = baia.Zf - 11 - baia.dz;
  if (z1 - z0 < 0.5) return;
  const raio = r + 1.6;
  const passo = (Math.PI - 2 * INICIO) / RIPAS;
  // The tangent gives the half width at which neighbouring slats just meet, and the extra 0.15
  // makes them overlap.
  const h = [0.4, raio * Math.tan(passo / 2) + 0.15, (z1 - z0) / 2] as const;
  for (let k = 0; k < RIPAS; k++) {
    const a = INICIO + (k + 0.5) * passo;
    const [c, s] = [Math.cos(a), Math.sin(a)];
    const ax: Caixa3["ax"] = [
      [c, s, 0],
      [-s, c, 0],
      [0, 0, 1],
    ];
    add(caixa3([raio * c, -12 + raio * s, (z0 + z1) / 2], h, "grafite", { cat: "cofre", grupo: "capaHelice", ax }));
  }
}
