/** The light that falls on a surface at a point, from where the surface looks there. */
export type Normal = (px: number, py: number) => number;

/** [x0, y0, r0, x1, y1, r1] */
export type Capsula = readonly [number, number, number, number, number, number];

/** From the upper left, towards the viewer. */
const LUZ = [-0.52, -0.56, 0.66] as const;
const FORCA = Math.hypot(...LUZ);
const [LX, LY, LZ] = LUZ.map((v) => v / FORCA);

/** Nothing seen from the front is steeper than this. */
const INCLINADA = 0.96;

/** On a surface that leans so far to the right and down. */
export function luzEm(nx: number, ny: number): number {
  const d2 = nx * nx + ny * ny;
  if (d2 <= INCLINADA) return nx * LX + ny * LY + Math.sqrt(1 - d2) * LZ;
  const k = Math.sqrt(INCLINADA / d2);
  return k * (nx * LX + ny * LY) + Math.sqrt(1 - INCLINADA) * LZ;
}

/** Round limbs: at each point the one counts that it lies deepest in. */
export const normalCaps =
  (segs: readonly Capsula[], achata = 1): Normal =>
  (px, py) => {
    let perto = Infinity;
    let nx = 0;
    let ny = 0;
    for (const [x0, y0, r0, x1, y1, r1] of segs) {
      const dx = x1 - x0;
      const dy = y1 - y0;
      const t = Math.max(0, Math.min(1, ((px - x0) * dx + (py - y0) * dy) / (dx * dx + dy * dy || 1e-9)));
      const r = r0 + (r1 - r0) * t;
      const ex = (px - x0 - t * dx) / r;
      const ey = (py - y0 - t * dy) / r;
      const d = ex * ex + ey * ey;
      if (d >= perto) continue;
      perto = d;
      nx = ex;
      ny = ey * achata;
    }
    return luzEm(nx, ny);
  };

export const normalElip =
  (cx: number, cy: number, rx: number, ry: number, k = 1): Normal =>
  (px, py) =>
    luzEm(((px - cx) / rx) * k, ((py - cy) / ry) * k);
