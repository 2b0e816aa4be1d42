import { extremos3 } from "../renderer/extent";
import { Folga3 } from "../bay/clearance";
import { hit3 } from "../renderer/hit";
import type { Ponto3 } from "../renderer/vectors";
import type { Solido } from "../renderer/solids";

/** Least and greatest x, y and z. */
export interface Limites {
  min: Ponto3;
  max: Ponto3;
}

export function limitesDe(solidos: readonly Solido[]): Limites | null {
  if (!solidos.length) return null;
  const eixo = (k: 0 | 1 | 2): [number, number] => {
    const todos = solidos.map((p) => extremos3(p, k));
    return [Math.min(...todos.map(([de]) => de)), Math.max(...todos.map(([, ate]) => ate))];
  };
  const [x, y, z] = [eixo(0), eixo(1), eixo(2)];
  return { min: [x[0], y[0], z[0]], max: [x[1], y[1], z[1]] };
}

export const meioDe = ({ min, max }: Limites, k: 0 | 1 | 2): number => (min[k] + max[k]) / 2;

/** What a bracket may be bolted to. */
const FIRME: ReadonlySet<string | undefined> = new Set(["coletor", "cabecote", "bloco"]);
const ALTO = 200;

/** Height of the highest surface at (x, z) that lies below `ate`; null over nothing. */
export function apoioEm(P: readonly Solido[], x: number, z: number, ate = ALTO): number | null {
  let y: number | null = null;
  for (const p of P) {
    const h = hit3(p, [x, ate, z], [0, -1, 0]);
    if (h && h.t > 0 && (y == null || ate - h.t > y)) y = ate - h.t;
  }
  return y;
}

/** Height of a solenoid's middle over the surface that it is bolted to. */
const PE_SOLENOIDE = 3.3;

/** The first of some places where one solenoid, or both, stand on something and touch nothing else. */
export function procuraLugar(
  P: readonly Solido[],
  lugares: readonly (readonly [x: number, z: number])[][],
): Ponto3[] | null {
  const folga = new Folga3(P);
  const firmes = P.filter((p) => FIRME.has(p.cat));
  for (const lugar of lugares) {
    const pontos = lugar.flatMap(([x, z]): Ponto3[] => {
      const y = apoioEm(firmes, x, z);
      return y == null ? [] : [[x, y + PE_SOLENOIDE, z]];
    });
    const livre = ([x, y, z]: Ponto3): boolean => ![-0.6, 1, 2.6].some((dy) => folga.perto([x, y + dy, z], 1.9));
    if (pontos.length === lugar.length && pontos.every(livre)) return pontos;
  }
  return null;
}
