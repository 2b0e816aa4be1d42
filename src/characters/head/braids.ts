/*
 * Adds plait marks and beads to hair drawn as braids, each braid being a straight segment with a
 * flag for hanging in front. For the marks, every pixel of the hair mask is placed on its nearest
 * braid, and its position along and across decides whether it turns darker, lighter or neither.
 * Beads are painted at the ends of the segments, in separate calls for the front ones and the
 * others.
 */
import type { Esqueleto } from "../body/skeleton";
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import { rnd } from "../raster/lines";
import type { Masc } from "../raster/mask";
import { clareia, escurece } from "../raster/retouch";
import { pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";
import type { Tranca } from "./hairstyles";

/** Where a pixel lies on the braid nearest to it: along, and across. */
function naTranca(segs: readonly Tranca[], px: number, py: number): [t: number, w: number] | null {
  let achado: [number, number] | null = null;
  for (const [x0, y0, x1, y1] of segs) {
    const [dx, dy] = [x1 - x0, y1 - y0];
    // A braid of no length would divide by zero; with 1 its direction becomes zero instead.
    const L = Math.hypot(dx, dy) || 1;
    const [ux, uy] = [dx / L, dy / L];
    // Projects the pixel onto the braid. For one from (0, 0) to (0, 10), the point (1.5, 4.5)
    // gives t = 4.5 and w = -1.5; the sign of w tells the two sides apart.
    const t = (px - x0) * ux + (py - y0) * uy;
    // Allows a little beyond both ends, so that rounded tips still get marks.
    if (t < -1 || t > L + 1.5) continue;
    const w = (py - y0) * ux - (px - x0) * uy;
    if (!achado || Math.abs(w) < Math.abs(achado[1])) achado = [t, w];
  }
  return achado;
}

/** Plaits along the braids; with `comCapa` also rows of them on the head between the braids. */
export function riscaTrancas(
  Q: Quadro,
  mk: Masc,
  so: readonly number[],
  { E, cx }: Esqueleto,
  segs: readonly Tranca[],
  comCapa: boolean,
): void {
  const passo = 2.4 * E;
  const fileira = 2.8 * E;
  const [escuros, claros] = [Q.m(), Q.m()];
  // Pixels are gathered first and retouched after the loop, each landing in at most one of the two
  // masks.
  mk.cada((x, y) => {
    let lugar = naTranca(segs, x + 0.5, y + 0.5);
    if (!lugar || Math.abs(lugar[1]) > 1.7 * E) {
      if (!comCapa) return;
      // Off the braids, the head is divided into upright rows 2.8 * E wide, counted from cx. With
      // E = 1, a point 4 to the right has q = 1.43, belongs to row 1 and lies 1.2 beside its
      // middle.
      const q = (x + 0.5 - cx) / fileira;
      lugar = [y + 0.5, (q - rnd(q)) * fileira];
    }
    const [t, w] = lugar;
    // Adding the distance from the middle bends the marks into a V. The second remainder keeps the
    // phase positive above a braid's start: with passo 2.4, -1 becomes 1.4.
    const fase = (((t + 0.9 * Math.abs(w)) % passo) + passo) % passo;
    // Each step begins with a dark line; the light one follows it on one side only, where w is
    // negative.
    if (fase < 0.95) escuros.set(x, y);
    else if (fase < 1.7 && w < 0) claros.set(x, y);
  });
  escurece(Q, escuros, 1, so);
  clareia(Q, claros, 1, so);
}

/** The beads of the braids that hang in front of the body, or of the others. */
export function contasTrancas(
  Q: Quadro,
  { E }: Esqueleto,
  M: Materiais,
  segs: readonly Tranca[],
  frente: boolean,
  { contas }: Visual,
): void {
  const misto = contas === "misto";
  // The index counts all braids, skipped ones too, so a braid keeps its metal in whichever call
  // draws it.
  for (const [i, [x0, y0, x1, y1, naFrente]] of segs.entries()) {
    if (naFrente !== frente) continue;
    const impar = i % 2 === 1;
    const conta = (x: number, y: number, rx: number, ry: number, deMetal: boolean): void => {
      pinta(Q, Q.m().elipse(x, y, rx, ry), { mat: deMetal ? M.metal : M.ouro, perfil: "esf", contorno: 5 });
    };
    // With "misto", odd braids end in metal and even ones in gold, and the second bead below takes
    // the other. Otherwise there is one gold bead per braid.
    conta(x1, y1 + 1.2 * E, 1.1 * E, 1.2 * E, misto && impar);
    if (!misto) continue;
    // Share of the braid that 3.2 * E makes up: on a braid 32 long with E = 1 it is 0.1, so the
    // second bead sits a tenth of the way back.
    const f = (3.2 * E) / (Math.hypot(x1 - x0, y1 - y0) || 1);
    conta(x1 - (x1 - x0) * f, y1 - (y1 - y0) * f + 1.2 * E, E, 1.1 * E, !impar);
  }
}
