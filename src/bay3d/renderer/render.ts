import { deUmaVez } from "../../core";
import type { Camera3 } from "./camera";
import { limiar3 } from "./dither";
import { mat3 } from "./materials";
import { type Passos, type Raster3, RECUO, rasterizaAosPoucos } from "./raster";
import { luzEm3, type Sombra3, sombra3 } from "./shading";
import type { Solido } from "./solids";

/** A finished picture: its colours, and which solid covers each pixel at what depth. */
export interface Imagem3 {
  /** RGBA; nothing drawn = fully transparent. */
  cor: Uint8ClampedArray<ArrayBuffer>;
  pid: Int32Array;
  dep: Float32Array;
  W: number;
  H: number;
}

/** Pixel offsets at which nearer things take light away. */
const AO3 = [3, 0, -3, 0, 0, 3, 0, -3, 2, 2, -2, 2, 2, -2, -2, -2, 6, 0, -6, 0, 0, -6, 0, 6];
const AO_PERTO = 2.2;
/** Depth step from which a contour is drawn. */
const DEGRAU = 1.6;
/** Rows between two pauses. */
const LINHAS = 12;

/** Gives every covered pixel its tone. */
function* ilumina(
  cor: Uint8ClampedArray,
  r: Raster3,
  P: readonly Solido[],
  cam: Camera3,
  cx: number,
  cy: number,
  sombra: Sombra3 | null,
): Passos<void> {
  const { W, H, dep, pid, nor, ton, mat } = r;
  const { D, R, U, s } = cam;
  const trocados = r.mats.map(mat3);
  const proprios = P.map((p) => mat3(p.mat));
  const n: [number, number, number] = [0.5, 0.5, 0.5];
  const q: [number, number, number] = [0.5, 0.5, 0.5];
  for (let y = 0; y < H; y++) {
    const v = -(y + 0.5 - cy) * s;
    for (let x = 0; x < W; x++) {
      const i = y * W + x;
      if (pid[i] < 0) continue;
      n[0] = nor[i * 3];
      n[1] = nor[i * 3 + 1];
      n[2] = nor[i * 3 + 2];
      let luz = 1;
      if (sombra) {
        const u = (x + 0.5 - cx) * s;
        const t = dep[i] - RECUO;
        q[0] = u * R[0] + v * U[0] + t * D[0];
        q[1] = u * R[1] + v * U[1] + t * D[1];
        q[2] = u * R[2] + v * U[2] + t * D[2];
        luz = luzEm3(sombra, q, n);
      }
      const m = mat[i] < 0 ? proprios[pid[i]] : trocados[mat[i]];
      const rgb = sombra3(m, n, D, ton[i], luz, limiar3(x, y));
      cor[i * 4] = rgb[0];
      cor[i * 4 + 1] = rgb[1];
      cor[i * 4 + 2] = rgb[2];
      cor[i * 4 + 3] = 255;
    }
    if (y % LINHAS === 0) yield;
  }
}

/** Darkens corners and gaps, a little towards blue. */
function escureceCantos(cor: Uint8ClampedArray, { W, H, dep, pid }: Raster3, y: number): void {
  for (let x = 0; x < W; x++) {
    const i = y * W + x;
    if (pid[i] < 0) continue;
    const limite = dep[i] - AO_PERTO;
    let c = 0;
    for (let k = 0; k < AO3.length; k += 2) {
      const X = x + AO3[k];
      const Y = y + AO3[k + 1];
      // An uncovered pixel is infinitely far away.
      if (X >= 0 && Y >= 0 && X < W && Y < H && dep[Y * W + X] < limite) c++;
    }
    if (!c) continue;
    const f = Math.max(0.55, 1 - 0.055 * c);
    cor[i * 4] *= f;
    cor[i * 4 + 1] *= f;
    cor[i * 4 + 2] *= f * 1.05;
  }
}

/** Draws the dark rims: around the whole, and on the far side of every depth step. */
function contorna(para: Uint8ClampedArray, de: Uint8ClampedArray, r: Raster3, P: readonly Solido[], y: number): void {
  const { W, H, dep, pid } = r;
  for (let x = 0; x < W; x++) {
    const i = y * W + x;
    const eu = pid[i];
    if (eu < 0) continue;
    let borda = false;
    let contorno = false;
    for (let k = 0; k < 4; k++) {
      const X = k === 0 ? x + 1 : k === 1 ? x - 1 : x;
      const Y = k === 2 ? y + 1 : k === 3 ? y - 1 : y;
      if (X < 0 || Y < 0 || X >= W || Y >= H) continue;
      const j = Y * W + X;
      const outro = pid[j];
      if (outro < 0) {
        borda = true;
        break;
      }
      if (outro === eu || dep[j] >= dep[i] - DEGRAU) continue;
      const grupo = P[eu].grupo;
      if (!grupo || grupo !== P[outro].grupo) contorno = true;
    }
    if (borda) {
      para[i * 4] = 12;
      para[i * 4 + 1] = 11;
      para[i * 4 + 2] = 18;
    } else if (contorno) {
      para[i * 4] = de[i * 4] * 0.42 + 4;
      para[i * 4 + 1] = de[i * 4 + 1] * 0.42 + 3;
      para[i * 4 + 2] = de[i * 4 + 2] * 0.42 + 9;
    }
  }
}

/** Draws a list of solids, with pauses. Without a shadow map everything is fully lit. */
export function* renderAosPoucos(
  P: readonly Solido[],
  cam: Camera3,
  W: number,
  H: number,
  cx: number,
  cy: number,
  { sombra = null }: { sombra?: Sombra3 | null } = {},
): Passos<Imagem3> {
  const r = yield* rasterizaAosPoucos(P, cam, W, H, cx, cy);
  const luz = new Uint8ClampedArray(W * H * 4);
  yield* ilumina(luz, r, P, cam, cx, cy, sombra);
  for (let y = 0; y < H; y++) {
    escureceCantos(luz, r, y);
    if (y % LINHAS === 0) yield;
  }
  const cor = luz.slice();
  for (let y = 0; y < H; y++) {
    contorna(cor, luz, r, P, y);
    if (y % (2 * LINHAS) === 0) yield;
  }
  return { cor, pid: r.pid, dep: r.dep, W, H };
}

export const render3 = (
  P: readonly Solido[],
  cam: Camera3,
  W: number,
  H: number,
  cx: number,
  cy: number,
  o?: { sombra?: Sombra3 | null },
): Imagem3 => deUmaVez(renderAosPoucos(P, cam, W, H, cx, cy, o));
