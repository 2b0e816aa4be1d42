import { clamp } from "../../core";
import { LONA, type MapaPneu, mapaDe, type MedidasDoPneu, type PontoDoPneu, sino } from "./tyre-map";

const { abs, ceil, floor } = Math;

/** Angle and half width of a tear, rad. */
type Rasgo = readonly [ang: number, meio: number];

const PARADO: readonly Rasgo[] = [
  [2.95, 0.13],
  [2.3, 0.1],
  [0.5, 0.12],
];

const rodando = (fase: number): Rasgo[] => [
  [3.3 - 0.2 * fase, 0.13],
  [2.65 + 0.12 * fase, 0.11],
  [2.05, 0.1],
  [0.75, 0.12],
];

/** How far what is left of the tyre reaches past the rim at an angle, and how high it lies at x (rim radii): shares of the sidewall. */
const aba = (ang: number, parado: boolean, fase: number): number =>
  parado
    ? 0.2 + 0.8 * sino(ang, 2.6, 0.7) + 0.7 * sino(ang, 0.55, 0.6)
    : 0.28 + (0.95 + 0.1 * fase) * sino(ang, 2.75 - 0.15 * fase, 0.85) + 0.35 * sino(ang, 0.7, 0.45);

const monte = (x: number, parado: boolean, fase: number): number =>
  parado
    ? (0.25 + 0.4 * (sino(x, -1.15, 0.4) + 0.8 * sino(x, 1.1, 0.36))) * clamp((1.7 - abs(x)) / 0.3, 0, 1)
    : (0.25 + 0.45 * sino(x, -1.35 - 0.12 * fase, 0.42)) *
      clamp((x + 2 + 0.12 * fase) / 0.4, 0, 1) *
      clamp((1.15 - x) / 0.25, 0, 1);

/** The rim of a burst tyre almost touches the road, art px. */
export const SOBRA_DO_ARO = 3;

/** A burst tyre: flaps around the rim and a heap on the road; standing it spreads, rolling it trails behind. */
export function mapaEstourado(m: MedidasDoPneu, parado: boolean, fase: number): MapaPneu {
  const { Rt, Ri } = m;
  const fl = Rt - Ri;
  const G = Ri + SOBRA_DO_ARO;
  const chave = ["e", m.D, Rt, Ri, parado, fase].join("|");
  return mapaDe(chave, m, G, ceil(0.75 * Ri + fl) + 2, 0, () => {
    const rasgos = parado ? PARADO : rodando(fase);

    /** Whether the flap covers the point, whole or with its plies bare. */
    const naAba = ({ rho, ang }: PontoDoPneu, col: number): "" | "borracha" | "lona" => {
      if (rho > col) return "";
      for (const [centro, meio] of rasgos) {
        const d = abs(ang - centro);
        if (d >= meio) continue;
        const raiz = Ri + 1.5 + (col - Ri - 1.5) * 0.25;
        const corte = raiz + ((col - raiz) * 0.6 * d) / meio;
        if (rho > corte) return "";
        if (rho > corte - 1.2 && ang > centro) return "lona";
      }
      return "borracha";
    };

    return (p) => {
      const { x, y, rho, ang } = p;
      const col = Ri + fl * aba(ang, parado, fase);
      const flap = naAba(p, col);
      const alto = fl * monte(x / Ri, parado, fase);
      if (!flap && y < G - alto) return null;
      const acima = (rho - Ri) / fl;
      const fio = abs((ang - 2.85) * rho + (rho - Ri) * 0.5 - 1) < 0.7 && floor(rho) % 4 < 2;
      const nua = flap === "lona" || (flap && acima > 0.35 && fio);
      let tom = flap ? 6 + (26 * (rho - Ri)) / Math.max(1, col - Ri) + (rho > col - 1.3 ? 34 : 0) : 16;
      if (y > G - 1.2) tom -= 8;
      return { r: Rt - 2.3, ang, tom: nua ? LONA : tom };
    };
  });
}
