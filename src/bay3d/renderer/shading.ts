import { deUmaVez } from "../../core";
import { cameraNaDirecao, type Camera3, LUZ3 } from "./camera";
import type { Material3, Rgb } from "./materials";
import { type Passos, type Profundidade3, RECUO, rasterizaAosPoucos } from "./raster";
import { limites3, type Solido } from "./solids";
import { type Ponto3, vD, vM } from "./vectors";

/** The model as the light sees it. */
export interface Sombra3 extends Profundidade3 {
  cam: Camera3;
  cx: number;
  cy: number;
}

/** Finest texel in model units, and texels on the longer side. */
const TEXEL = 0.55;
const LADO = 400;

/** The shadow map of a list of solids; null when none of them casts one. */
export function* sombraAosPoucos(P: readonly Solido[]): Passos<Sombra3 | null> {
  const { D, R, U } = cameraNaDirecao(vM(LUZ3, -1), 1);
  let [esq, dir, base, topo] = [1e9, -1e9, 1e9, -1e9];
  for (const p of P) {
    if (p.semSombra) continue;
    const { c, r } = limites3(p);
    const x = vD(c, R);
    const y = vD(c, U);
    esq = Math.min(esq, x - r);
    dir = Math.max(dir, x + r);
    base = Math.min(base, y - r);
    topo = Math.max(topo, y + r);
  }
  if (dir < esq) return null;
  const s = Math.max(TEXEL, (dir - esq) / LADO, (topo - base) / LADO);
  const cam: Camera3 = { D, R, U, s };
  const W = Math.ceil((dir - esq) / s) + 2;
  const H = Math.ceil((topo - base) / s) + 2;
  const [cx, cy] = [-esq / s + 1, topo / s + 1];
  const { dep, pid } = yield* rasterizaAosPoucos(P, cam, W, H, cx, cy, true);
  return { cam, cx, cy, W, H, dep, pid };
}

export const mapaSombra3 = (P: readonly Solido[]): Sombra3 | null => deUmaVez(sombraAosPoucos(P));

/** How much light reaches a point, 0 to 1: four texels around it, weighed by their distance. */
export function luzEm3({ cam, cx, cy, W, H, dep }: Sombra3, p: Ponto3, n: Ponto3): number {
  const { D, R, U, s } = cam;
  const x = p[0] + 0.7 * n[0];
  const y = p[1] + 0.7 * n[1];
  const z = p[2] + 0.7 * n[2];
  const fx = (x * R[0] + y * R[1] + z * R[2]) / s + cx - 0.5;
  const fy = -(x * U[0] + y * U[1] + z * U[2]) / s + cy - 0.5;
  const t = x * D[0] + y * D[1] + z * D[2] + RECUO - 1.1;
  const x0 = Math.floor(fx);
  const y0 = Math.floor(fy);
  const kx = fx - x0;
  const ky = fy - y0;
  let luz = 0;
  for (let j = 0; j < 2; j++) {
    const peso = j ? ky : 1 - ky;
    for (let i = 0; i < 2; i++) {
      const X = x0 + i;
      const Y = y0 + j;
      if (X < 0 || Y < 0 || X >= W || Y >= H || dep[Y * W + X] >= t) luz += peso * (i ? kx : 1 - kx);
    }
  }
  return luz;
}

const ate = (k: number, n: number): number => (k < 0 ? 0 : k >= n ? n - 1 : k);

/** Step that a mirroring surface shows: bright sky, a dark horizon, lighter ground. */
function reflexo(n: Ponto3, D: Ponto3, nT: number): number {
  const y = D[1] - 2 * (D[0] * n[0] + D[1] * n[1] + D[2] * n[2]) * n[1];
  if (y > 0.8) return nT - 1;
  if (y > 0.5) return nT - 2;
  if (y > 0.22) return nT - 3;
  if (y > -0.02) return 1;
  return y > -0.4 ? 2 : 1;
}

/** The tone of a surface: one entry of the material's ramp. `luz` 0 to 1, `limiar` the dither threshold. */
export function sombra3(m: Material3, n: Ponto3, D: Ponto3, ton: number, luz = 1, limiar = 0): Rgb {
  const nT = m.r.length;
  if (m.cromo) {
    const sombreado = luz < 0.5 || (luz < 1 && limiar + 0.5 > luz);
    return m.r[ate(reflexo(n, D, nT) - (sombreado ? 2 : 0) + ton, nT)];
  }
  const dn = n[0] * LUZ3[0] + n[1] * LUZ3[1] + n[2] * LUZ3[2];
  const difusa = Math.max(dn, 0);
  const ceu = Math.max(n[1], 0);
  const chao = n[1] < 0 ? -n[1] : 0;
  const lz = luz >= 1 ? 1 : luz <= 0 ? 0 : limiar + 0.5 < luz ? 1 : luz * 0.35;
  const I = 0.16 + 0.68 * difusa * lz + 0.1 * difusa * (1 - lz) + 0.17 * ceu + 0.06 * chao;
  let k = Math.floor(I * (nT - 0.35) + 0.4 * limiar) + ton;
  if (m.spec > 0 && lz > 0.5) {
    const h = (LUZ3[0] - 2 * dn * n[0]) * D[0] + (LUZ3[1] - 2 * dn * n[1]) * D[1] + (LUZ3[2] - 2 * dn * n[2]) * D[2];
    if (h > 1 - 0.12 * m.spec) k = nT - 1;
  }
  return m.r[ate(k, nT)];
}
