import { limites3, type Ponto3, type Solido } from "../renderer";

/** Distance from a point to a solid, negative inside. */
export function dist3([x, y, z]: Ponto3, p: Solido): number {
  if (p.t === "sph") return Math.hypot(x - p.c[0], y - p.c[1], z - p.c[2]) - p.r;
  if (p.t === "box") {
    const [dx, dy, dz] = [x - p.c[0], y - p.c[1], z - p.c[2]];
    const [u, v, w] = p.ax;
    const a = Math.abs(dx * u[0] + dy * u[1] + dz * u[2]) - p.h[0];
    const b = Math.abs(dx * v[0] + dy * v[1] + dz * v[2]) - p.h[1];
    const c = Math.abs(dx * w[0] + dy * w[1] + dz * w[2]) - p.h[2];
    const [fa, fb, fc] = [Math.max(a, 0), Math.max(b, 0), Math.max(c, 0)];
    return Math.sqrt(fa * fa + fb * fb + fc * fc) + Math.min(Math.max(a, b, c), 0);
  }
  const { a, b, r } = p;
  const [ux, uy, uz] = [b[0] - a[0], b[1] - a[1], b[2] - a[2]];
  const [qx, qy, qz] = [x - a[0], y - a[1], z - a[2]];
  const l = Math.sqrt(ux * ux + uy * uy + uz * uz) || 1;
  const t = (qx * ux + qy * uy + qz * uz) / l;
  if (p.t === "cap") {
    const k = Math.max(0, Math.min(1, t / l));
    const [ex, ey, ez] = [qx - ux * k, qy - uy * k, qz - uz * k];
    return Math.sqrt(ex * ex + ey * ey + ez * ez) - r;
  }
  const fora = Math.sqrt(Math.max(0, qx * qx + qy * qy + qz * qz - t * t)) - r;
  const alem = Math.abs(t - l / 2) - l / 2;
  const [ff, fl] = [Math.max(fora, 0), Math.max(alem, 0)];
  return Math.min(Math.max(fora, alem), 0) + Math.sqrt(ff * ff + fl * fl);
}

/** Longest gap between two points at which a line is tested. */
const PASSO = 0.9;

/** A solid in its bounding sphere. */
export interface Bola3 {
  c: Ponto3;
  r: number;
  p: Solido;
}

const junto = (x: number, y: number, z: number, alcance: number, { c, r }: Bola3): boolean => {
  const [dx, dy, dz, d] = [x - c[0], y - c[1], z - c[2], r + alcance];
  return dx * dx + dy * dy + dz * dz < d * d;
};

const algumPerto = (q: Ponto3, r: number, bolas: readonly Bola3[]): boolean => {
  for (const bola of bolas) if (junto(q[0], q[1], q[2], r, bola) && dist3(q, bola.p) < r) return true;
  return false;
};

/** Tells whether there is room between some solids. */
export class Folga3 {
  private readonly bolas: Bola3[];

  constructor(obstaculos: readonly Solido[]) {
    this.bolas = obstaculos.map((p) => ({ ...limites3(p), p }));
  }

  /** The same for places within `alcance` of a point: faster, where many of them are tried. `sem`: leaves one out. */
  arredor([x, y, z]: Ponto3, alcance: number, sem?: Solido): Folga3 {
    return new Folga3(this.bolas.flatMap((b) => (b.p !== sem && junto(x, y, z, alcance, b) ? [b.p] : [])));
  }

  /** Something is closer to the point than `r`. */
  perto(q: Ponto3, r: number): boolean {
    return algumPerto(q, r, this.bolas);
  }

  /** Something is closer than `r` to a line through these points. */
  barra(pontos: readonly Ponto3[], r: number): boolean {
    for (let i = 1; i < pontos.length; i++) if (this.barraTrecho(pontos[i - 1], pontos[i], r)) return true;
    return false;
  }

  private barraTrecho(a: Ponto3, b: Ponto3, r: number): boolean {
    const [dx, dy, dz] = [b[0] - a[0], b[1] - a[1], b[2] - a[2]];
    const l = Math.sqrt(dx * dx + dy * dy + dz * dz);
    const [mx, my, mz] = [a[0] + dx / 2, a[1] + dy / 2, a[2] + dz / 2];
    const aoLado = this.bolas.filter((bola) => junto(mx, my, mz, l / 2 + r, bola));
    if (!aoLado.length) return false;
    const n = Math.max(2, Math.ceil(l / PASSO));
    for (let k = 0; k <= n; k++) {
      const t = k / n;
      if (algumPerto([a[0] + dx * t, a[1] + dy * t, a[2] + dz * t], r, aoLado)) return true;
    }
    return false;
  }
}

export const ehPiso3 = (p: Solido): boolean => p.mat === "chao" || p.cat === "chao";
