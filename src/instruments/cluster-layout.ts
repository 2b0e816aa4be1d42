import type { QuadroEstilo } from "./cluster-record";
import { placaDoQuadro, QUADROS } from "./clusters";

/** The style under a key; the plain one for a key that names none. */
export const quadroDe = (est: string): QuadroEstilo => QUADROS[est] ?? QUADROS["padrao"];

type Circulo = readonly [x: number, y: number, r: number];

/** Where the dials of a style are. */
export function dialsDoQuadro(est: string): Circulo[] {
  const q = quadroDe(est);
  const daPlaca = placaDoQuadro(est) ? q.placa?.dials : undefined;
  return q.dials
    .map((m, i): Circulo => {
      const [x, y, r] = daPlaca?.[i] ?? [m.x, m.y, m.r];
      return [x, y, r];
    })
    .filter(([, , r]) => r > 0);
}

/**
 * How far the big tachometer, left of the cluster block, may reach into it without covering a dial. `dG` is its
 * diameter and `gyRel` its top from the cluster's top; `off` is the cluster's left edge in the block.
 */
export function entraCarcara(
  est: string,
  dG: number,
  gyRel: number,
  wc: number,
  h: number,
  off: number,
  ovMax: number,
): number {
  const RG = dG / 2;
  const cy = gyRel + RG;
  const ovMin = Math.max(3, Math.round(0.1 * dG));
  const dials = dialsDoQuadro(est);
  for (let ov = Math.max(ovMin, ovMax); ov > ovMin; ov--) {
    const cx = ov - RG - off;
    if (dials.every(([x, y, r]) => Math.hypot(x * wc - cx, y * h - cy) >= RG + 0.95 * r * h)) return ov;
  }
  return ovMin;
}
