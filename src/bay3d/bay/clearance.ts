import { limites3, lerp3, type Ponto3, type Solido, tamanho3, vD, vS } from "../renderer";

/** Distance from a point to a solid, negative inside. */
export function dist3(q: Ponto3, p: Solido): number {
  if (p.t === "sph") return tamanho3(vS(q, p.c)) - p.r;
  if (p.t === "box") {
    const d = vS(q, p.c);
    const e = p.ax.map((eixo, k) => Math.abs(vD(d, eixo)) - p.h[k]);
    return Math.hypot(...e.map((v) => Math.max(v, 0))) + Math.min(Math.max(...e), 0);
  }
  const [ab, aq] = [vS(p.b, p.a), vS(q, p.a)];
  const l = tamanho3(ab) || 1;
  const t = vD(aq, ab) / l;
  if (p.t === "cap") {
    const k = Math.max(0, Math.min(1, t / l));
    return tamanho3(vS(aq, [ab[0] * k, ab[1] * k, ab[2] * k])) - p.r;
  }
  const fora = Math.sqrt(Math.max(0, vD(aq, aq) - t * t)) - p.r;
  const alem = Math.abs(t - l / 2) - l / 2;
  return Math.min(Math.max(fora, alem), 0) + Math.hypot(Math.max(fora, 0), Math.max(alem, 0));
}

/** Longest gap between two points at which a line is tested. */
const PASSO = 0.9;

/** Tells whether there is room between some solids. */
export class Folga3 {
  private readonly bolas: { c: Ponto3; r: number; p: Solido }[];

  constructor(obstaculos: readonly Solido[]) {
    this.bolas = obstaculos.map((p) => ({ ...limites3(p), p }));
  }

  /** Something is closer to the point than `r`. */
  perto(q: Ponto3, r: number): boolean {
    for (const { c, r: raio, p } of this.bolas) {
      const [x, y, z] = [q[0] - c[0], q[1] - c[1], q[2] - c[2]];
      const ate = raio + r;
      if (x * x + y * y + z * z < ate * ate && dist3(q, p) < r) return true;
    }
    return false;
  }

  /** Something is closer than `r` to a line through these points. */
  barra(pontos: readonly Ponto3[], r: number): boolean {
    for (let i = 1; i < pontos.length; i++) {
      const [a, b] = [pontos[i - 1], pontos[i]];
      const n = Math.max(2, Math.ceil(tamanho3(vS(b, a)) / PASSO));
      for (let k = 0; k <= n; k++) if (this.perto(lerp3(a, b, k / n), r)) return true;
    }
    return false;
  }
}

export const ehPiso3 = (p: Solido): boolean => p.mat === "chao" || p.cat === "chao";
