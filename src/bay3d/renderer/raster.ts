import { deUmaVez } from "../../core";
import { ANIM3 } from "./animation";
import type { Camera3 } from "./camera";
import { ACERTO, type Alvo3, alvo3 } from "./hit";
import { padCorreia, padTrancado } from "./patterns";
import type { Padrao3 } from "./solid-marks";
import type { Solido } from "./solids";
import { type Ponto3, vD } from "./vectors";

/** Work that may pause: whoever runs it goes on from one `yield` to the next as time allows. */
export type Passos<T> = Generator<void, T, void>;

/** What covers each pixel of a picture, row by row. */
export interface Raster3 {
  W: number;
  H: number;
  /** Distance from where the pixel's ray starts. */
  dep: Float32Array;
  /** Index of the solid; −1 for none. */
  pid: Int32Array;
  nor: Float32Array;
  /** Steps lighter or darker, by the solid's pattern. */
  ton: Int8Array;
  /** Material that the pattern put in place of the solid's own: index into `mats`, −1 for none. */
  mat: Int16Array;
  mats: string[];
}

export type Profundidade3 = Pick<Raster3, "W" | "H" | "dep" | "pid">;

/** Rays start so far behind the model's origin. */
export const RECUO = 2000;
const VAZIO = 1e9;
/** So many pixels of a large solid are drawn between two pauses. */
const PAUSA_PX = 12000;

/** The pixels that a solid may cover; for long ones also the line of its axis and its width, squared. */
export interface Pegada3 {
  esq: number;
  dir: number;
  topo: number;
  base: number;
  seg: { x: number; y: number; dx: number; dy: number; l2: number; r2: number } | null;
}

export function telaPrim3(p: Solido, { R, U, s }: Camera3, cx: number, cy: number): Pegada3 {
  const naTela = (q: Ponto3): [number, number] => [vD(q, R) / s + cx, -vD(q, U) / s + cy];
  const emVolta = (x: number, y: number, dx: number, dy: number): Pegada3 => ({
    esq: x - dx,
    dir: x + dx,
    topo: y - dy,
    base: y + dy,
    seg: null,
  });
  if (p.t === "sph") {
    const r = p.r / s + 0.6;
    return emVolta(...naTela(p.c), r, r);
  }
  if (p.t === "box") {
    const alcance = (e: Ponto3): number =>
      (Math.abs(vD(p.ax[0], e)) * p.h[0] + Math.abs(vD(p.ax[1], e)) * p.h[1] + Math.abs(vD(p.ax[2], e)) * p.h[2]) / s +
      0.6;
    return emVolta(...naTela(p.c), alcance(R), alcance(U));
  }
  const [ax, ay] = naTela(p.a);
  const [bx, by] = naTela(p.b);
  const r = p.r / s + 0.75;
  const [dx, dy] = [bx - ax, by - ay];
  return {
    esq: Math.min(ax, bx) - r,
    dir: Math.max(ax, bx) + r,
    topo: Math.min(ay, by) - r,
    base: Math.max(ay, by) + r,
    seg: { x: ax, y: ay, dx, dy, l2: dx * dx + dy * dy, r2: r * r },
  };
}

function padraoDe(p: Solido): Padrao3 | null {
  if (p.pat) return p.pat;
  if (p.mat === "trancado") return padTrancado;
  return p.mat === "correia" && p.gira ? padCorreia(1.3) : null;
}

/** Raster with the camera that it is seen through. */
interface Vista {
  r: Raster3;
  cam: Camera3;
  cx: number;
  cy: number;
  /** For a shadow map: depths only. */
  so: boolean;
}

/** A solid made ready for its pixels. */
interface Pintura {
  p: Solido;
  i: number;
  pat: Padrao3 | null;
  alvo: Alvo3;
  seg: Pegada3["seg"];
  x0: number;
  x1: number;
}

/** The point that a pattern is asked for. */
const PONTO: [number, number, number] = [0.5, 0.5, 0.5];

/** Draws some rows of a solid into the raster, pixel by pixel where it is nearer than what stands there. */
function pintaLinhas(
  { r, cam, cx, cy, so }: Vista,
  { p, i, pat, alvo, seg, x0, x1 }: Pintura,
  y0: number,
  y1: number,
): void {
  const { W, dep, pid, nor, ton, mat, mats } = r;
  const { D, R, U, s } = cam;
  const { n } = ACERTO;

  for (let y = y0; y <= y1; y++) {
    const v = -(y + 0.5 - cy) * s;
    const lx = v * U[0] - RECUO * D[0];
    const ly = v * U[1] - RECUO * D[1];
    const lz = v * U[2] - RECUO * D[2];
    for (let x = x0; x <= x1; x++) {
      if (seg) {
        const ex = x + 0.5 - seg.x;
        const ey = y + 0.5 - seg.y;
        let k = seg.l2 > 1e-9 ? (ex * seg.dx + ey * seg.dy) / seg.l2 : 0;
        k = k < 0 ? 0 : Math.min(k, 1);
        const fx = ex - k * seg.dx;
        const fy = ey - k * seg.dy;
        if (fx * fx + fy * fy > seg.r2) continue;
      }
      const u = (x + 0.5 - cx) * s;
      const ox = u * R[0] + lx;
      const oy = u * R[1] + ly;
      const oz = u * R[2] + lz;
      if (!alvo.acerta(ox, oy, oz)) continue;
      const onde = y * W + x;
      // Rounded like the stored depths, or two equal solids would share their pixels at random.
      const t = Math.fround(ACERTO.t);
      if (t >= dep[onde]) continue;
      let tom = 0;
      let troca = -1;
      if (pat) {
        ANIM3.px = x;
        ANIM3.py = y;
        PONTO[0] = ox + t * D[0];
        PONTO[1] = oy + t * D[1];
        PONTO[2] = oz + t * D[2];
        const o = pat(ACERTO, p, n, PONTO);
        if (o === "furo") continue;
        if (typeof o === "number") tom = o;
        else if (o) {
          tom = o.ton ?? 0;
          if (o.mat) {
            troca = mats.indexOf(o.mat);
            if (troca < 0) troca = mats.push(o.mat) - 1;
          }
        }
      }
      dep[onde] = t;
      pid[onde] = i;
      if (so) continue;
      nor[onde * 3] = n[0];
      nor[onde * 3 + 1] = n[1];
      nor[onde * 3 + 2] = n[2];
      ton[onde] = tom;
      mat[onde] = troca;
    }
  }
}

/** Draws the solids in their order: of two at the same depth, the earlier one is seen. */
export function* rasterizaAosPoucos(
  P: readonly Solido[],
  cam: Camera3,
  W: number,
  H: number,
  cx: number,
  cy: number,
  so = false,
): Passos<Raster3> {
  const n = so ? 0 : W * H;
  const r: Raster3 = {
    W,
    H,
    dep: new Float32Array(W * H).fill(VAZIO),
    pid: new Int32Array(W * H).fill(-1),
    nor: new Float32Array(n * 3),
    ton: new Int8Array(n),
    mat: new Int16Array(n).fill(-1),
    mats: [],
  };
  const vista: Vista = { r, cam, cx, cy, so };
  for (let i = 0; i < P.length; i++) {
    const p = P[i];
    if (so && p.semSombra) continue;
    const { esq, dir, topo, base, seg } = telaPrim3(p, cam, cx, cy);
    const x0 = Math.max(0, Math.floor(esq));
    const x1 = Math.min(W - 1, Math.ceil(dir));
    const y0 = Math.max(0, Math.floor(topo));
    const y1 = Math.min(H - 1, Math.ceil(base));
    if (x0 > x1 || y0 > y1) continue;
    const pat = padraoDe(p);
    const pintura: Pintura = { p, i, pat: so && !pat?.furo ? null : pat, alvo: alvo3(p, cam.D), seg, x0, x1 };
    const linhas = Math.ceil(PAUSA_PX / (x1 - x0 + 1));
    for (let y = y0; y <= y1; y += linhas) {
      pintaLinhas(vista, pintura, y, Math.min(y1, y + linhas - 1));
      yield;
    }
  }
  return r;
}

export const rasteriza3 = (
  P: readonly Solido[],
  cam: Camera3,
  W: number,
  H: number,
  cx: number,
  cy: number,
  so = false,
): Raster3 => deUmaVez(rasterizaAosPoucos(P, cam, W, H, cx, cy, so));
