/*
 * Bounds a solid along one model axis by adding a reach to its centre or axis ends.
 */
import type { Solido } from "./solids";

/** Least and greatest coordinate of a solid along one axis. */
export function extremos3(p: Solido, k: 0 | 1 | 2): [de: number, ate: number] {
  if (p.t === "box" || p.t === "sph") {
    const alcance = p.t === "sph" ? p.r : p.ax.reduce((soma, e, i) => soma + Math.abs(e[k]) * p.h[i], 0);
    return [p.c[k] - alcance, p.c[k] + alcance];
  }
  const { a, b, r } = p;
  const l = Math.hypot(b[0] - a[0], b[1] - a[1], b[2] - a[2]) || 1;
  // A flat end reaches r along k when the axis is square to k, and 0 when parallel.
  const alcance = p.t === "cap" ? r : r * Math.sqrt(Math.max(0, 1 - ((b[k] - a[k]) / l) ** 2));
  return [Math.min(a[k], b[k]) - alcance, Math.max(a[k], b[k]) + alcance];
}
