/** Where a surface looks at a point: x to the right, y down, z towards the viewer. */
export type Vetor = readonly [x: number, y: number, z: number];
export type Normal = (px: number, py: number) => Vetor;

/** [x0, y0, r0, x1, y1, r1] */
export type Capsula = readonly [number, number, number, number, number, number];

/** From the upper left, towards the viewer. */
const LUZ: Vetor = [-0.52, -0.56, 0.66];
const FORCA = Math.hypot(...LUZ);

/** Nothing seen from the front is steeper than this. */
const INCLINADA = 0.96;

export const intensidade = ([x, y, z]: Vetor): number => (x * LUZ[0] + y * LUZ[1] + z * LUZ[2]) / FORCA;

/** A whole vector from its two visible parts. */
export function emPe(nx: number, ny: number): Vetor {
  const d2 = nx * nx + ny * ny;
  if (d2 > INCLINADA) {
    const k = Math.sqrt(INCLINADA / d2);
    nx *= k;
    ny *= k;
  }
  return [nx, ny, Math.sqrt(1 - nx * nx - ny * ny)];
}

/** Round limbs: at each point the one counts that it lies deepest in. */
export const normalCaps =
  (segs: readonly Capsula[], achata = 1): Normal =>
  (px, py) => {
    let [perto, nx, ny] = [Infinity, 0, 0];
    for (const [x0, y0, r0, x1, y1, r1] of segs) {
      const [dx, dy] = [x1 - x0, y1 - y0];
      const t = Math.max(0, Math.min(1, ((px - x0) * dx + (py - y0) * dy) / (dx * dx + dy * dy || 1e-9)));
      const r = r0 + (r1 - r0) * t;
      const [ex, ey] = [px - x0 - t * dx, py - y0 - t * dy];
      const d = Math.hypot(ex, ey) / r;
      if (d >= perto) continue;
      perto = d;
      nx = ex / r;
      ny = (ey / r) * achata;
    }
    return emPe(nx, ny);
  };

export const normalElip =
  (cx: number, cy: number, rx: number, ry: number, k = 1): Normal =>
  (px, py) =>
    emPe(((px - cx) / rx) * k, ((py - cy) / ry) * k);
