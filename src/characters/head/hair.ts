/*
 * Paints a person's hair in two passes: first what hangs behind neck and shoulders, then what sits
 * on the head. The back pass asks `cabelos` for the shapes and leaves them in `K.cab`, which the
 * front pass and its helpers read, so it has to run first even for hair with nothing behind. The
 * front pass also needs the mask and id of a head already painted. It stamps the scalp, cuts the
 * front shape at the hairline, paints it and then works curls, braids or strands into it.
 */
import { clamp, hashTxt, rng } from "../../core";
import { type Esqueleto, LADOS } from "../body/skeleton";
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import { type Ponto, rnd, tracaCurva } from "../raster/lines";
import type { Masc } from "../raster/mask";
import { normalElip } from "../raster/normals";
import { ajusta, carimba, clareia, escurece, tomFixo } from "../raster/retouch";
import { LINHA, pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";
import { contasTrancas, riscaTrancas } from "./braids";
import { cabelos } from "./hairstyles";

/** Thresholds of an ordered dither. */
const BAYER4 = [
  [0, 8, 2, 10],
  [12, 4, 14, 6],
  [3, 11, 1, 9],
  [15, 7, 13, 5],
].map((linha) => linha.map((v) => (v + 0.5) / 16));

/** What falls behind neck and shoulders. */
export function cabeloTras(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  const { E, cx, topo, HH, Wh, yAxila } = K;
  const cab = cabelos(Q, D, K);
  K.cab = cab;
  const { tras, trancas } = cab;
  if (!tras) return;
  cab.idTras = pinta(Q, tras, {
    mat: M.cabelo,
    normal: normalElip(cx - 2 * E, topo + 0.7 * HH, 0.8 * Wh, HH),
    cortes: [0.78, 0.4, 0.05],
  });
  const so = [cab.idTras];
  if (trancas) {
    riscaTrancas(Q, tras, so, K, trancas, false);
    contasTrancas(Q, K, M, trancas, false, D);
    return;
  }
  // Six strands fan out downwards: the outermost start 2.5 * 3.6 = 9 E from the middle and end
  // another 2.5 * 0.8 = 2 E further out.
  for (let i = 0; i < 6; i++) {
    const x = cx + (i - 2.5) * 3.6 * E;
    escurece(Q, Q.m().linha(x, topo + 0.6 * HH, x + (i - 2.5) * 0.8 * E, yAxila + 6 * E), 1, so);
  }
}

/** Every third diagonal of a shaved scalp is darker. */
function raspa(Q: Quadro, M: Materiais, acima: Masc, so: readonly number[]): void {
  carimba(Q, acima, M.raspado, (tom, x, y) => ((x + y) % 3 ? tom : Math.min(4, tom + 1)), so);
}

/** From hair through stubble to skin. */
function degrada(Q: Quadro, M: Materiais, acima: Masc, [de, ate]: readonly number[], so: readonly number[]): void {
  // Level 2 is hair, 1 stubble and 0 skin. Above `de` the sum is at least 2, below `ate` it stays
  // under 1. Halfway down it is 1 plus a threshold below 1, so all is stubble; a quarter down, 1.5
  // plus the threshold turns half the pixels to hair. The table needs whole coordinates from 0 up.
  const nivel = (x: number, y: number): number =>
    Math.floor(2 * clamp(1 - (y + 0.5 - de) / (ate - de), 0, 1) + BAYER4[y % 4][x % 4]);
  // `filtra` cuts the mask it is called on, so the first pass works on a copy and the second can
  // use up the original.
  const comPelo = acima.copia().filtra((x, y) => nivel(x, y) >= 2);
  const ralo = acima.filtra((x, y) => nivel(x, y) === 1);
  carimba(Q, comPelo, M.cabelo, (tom) => clamp(tom + 1, 2, 4), so);
  carimba(Q, ralo, M.raspado, (tom) => clamp(tom + 1, 3, 4), so);
}

/** The shape of the hair in front: cut at the hairline, with locks, fringe and sideburns, under the hat. */
function recorta(Q: Quadro, D: Visual, K: Esqueleto, frente: Masc): Masc {
  const { E, cx, topo, ye, Wh, mCabeca: H, cab } = K;
  const { linha = () => 0, mechas = [], franja, mod } = cab;
  const rx = Wh / 2;
  const f = frente.copia().filtra((x, y) => !H.tem(x, y) || y < linha(x));
  // Locks and fringe are added after the cut, since they reach below the hairline and would be
  // lost in it.
  for (const u of mechas) {
    const x = rnd(cx + u * rx);
    const y = rnd(linha(x));
    f.set(x, y)
      .set(x + 1, y)
      .set(x + 1, y + 1);
    if (E > 1.2) f.set(x + 2, y + 1).set(x + 2, y + 2);
  }
  if (franja)
    f.poli([
      [cx - rx - 0.4 * E, topo + 3 * E],
      [cx + 0.6 * rx, topo + 3 * E],
      [cx + 0.3 * rx, ye - 2.6 * E],
      [cx - E, ye - 3.6 * E],
      [cx - 0.6 * rx, ye - 2 * E],
      [cx - rx - 0.6 * E, ye + E],
    ]);
  if (D.cabelo !== "calvo" && mod !== "raspado" && mod !== "degrade") {
    for (const s of LADOS) {
      const costeleta = Q.m().ret(
        s < 0 ? cx - rx : cx + rx - 1.6 * E,
        topo + 8 * E,
        1.6 * E,
        ye + 2 * E - topo - 8 * E,
      );
      f.une(costeleta.corta(H));
    }
  }
  if (D.chapeu === "nenhum") return f;
  // Under a hat the hair starts below the row at 6.2 E; from 2 E above that row only what sticks
  // out beside the head stays.
  const yAba = topo + 6.2 * E;
  return f.filtra((x, y) => y > yAba || (!H.tem(x, y) && y > yAba - 2 * E && Math.abs(x + 0.5 - cx) > rx));
}

function cachos(Q: Quadro, D: Visual, K: Esqueleto, f: Masc, so: readonly number[]): void {
  // The seed depends on style and colour alone, so the same hair gets the same speckles. Both
  // masks draw from one sequence: swapping them changes the pattern.
  const r = rng(hashTxt(D.cabelo + D.corCabelo));
  const sorteia = (chance: number): Masc => f.copia().filtra(() => r() < chance);
  const escuros = sorteia(0.16);
  const claros = sorteia(0.07).filtra((x) => x < K.cx);
  escurece(Q, escuros, 1, so);
  clareia(Q, claros, 1, so);
}

function fios(Q: Quadro, K: Esqueleto, f: Masc, so: readonly number[]): void {
  const { E, cx, topo, Wh, cab } = K;
  const rx = Wh / 2;
  const { raiz = [cx - 2.4 * E, topo - E], penteado, linha = () => 0 } = cab;
  const riscos = Q.m();
  for (const u of cab.fios ?? [-0.5, 0.05, 0.55]) {
    const xt = cx + u * rx;
    const fio = tracaCurva([
      [raiz[0] + 0.35 * u * rx, raiz[1] + 1.2 * E * Math.abs(u)],
      [raiz[0] + 0.9 * u * rx, topo + 1.4 * E],
      [xt, linha(xt) - 0.4 * E],
    ]);
    // The first part of each strand is dropped, 45% or 20% when combed, so that the lines don't
    // clump at their common root.
    riscos.px(fio.slice(Math.floor((penteado ? 0.2 : 0.45) * fio.length)));
  }
  escurece(Q, riscos.corta(f), 1, so);
  const brilhos: Ponto[][] = [
    [
      [cx - 0.78 * rx, topo + 2.6 * E],
      [cx - 0.5 * rx, topo - 0.2 * E],
      [cx - 0.05 * rx, topo + 0.2 * E],
    ],
  ];
  if (penteado)
    brilhos.push([
      [cx - 0.7 * rx, topo + 3.8 * E],
      [cx - 0.4 * rx, topo + 0.9 * E],
      [cx + 0.15 * rx, topo + 1.1 * E],
    ]);
  const luz = brilhos.reduce((m, curva) => m.curva(curva), Q.m()).corta(f);
  // Outline tones stay as they are; of the rest, 2 and darker become 1, and 0 and 1 become 0.
  ajusta(Q, luz, (tom) => (tom >= LINHA ? tom : tom >= 2 ? 1 : 0), so);
}

/** What grows on the head, and what falls over the face. */
export function cabeloFrente(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  const { E, cx, topo, HH, Wh, mCabeca, idCabeca, cab } = K;
  const rx = Wh / 2;
  const { linha, mod, fade, trancas, coque, elastico, volume = 3 } = cab;
  // This comes before the hair is painted, so the hair on top covers the stubble it overlaps.
  if (mod && linha) {
    const acima = mCabeca.copia().filtra((x, y) => y < linha(x));
    if (fade) degrada(Q, M, acima, fade, [idCabeca]);
    else raspa(Q, M, acima, [idCabeca]);
  }
  if ((cab.semTopo || D.cabelo === "careca") && D.chapeu === "nenhum")
    tomFixo(Q, Q.m().elipse(cx - 0.4 * rx, topo + 3.6 * E, 2 * E, 1.2 * E), 0, [idCabeca]);
  if (!cab.frente) return;
  const f = recorta(Q, D, K, cab.frente);
  // A hat can leave nothing of the shape; `idFrente` then stays unset.
  if (f.vazia()) return;
  cab.idFrente = pinta(Q, f, {
    mat: M.cabelo,
    normal: normalElip(cx - 1.4 * E, topo + 0.36 * HH, rx + volume * E, 0.6 * HH + (volume - 3) * E),
    brilho: 0.93,
    cortes: [0.78, 0.42, 0.06],
    contorno: 4,
    sombra: [
      [0, 1],
      [1, 1],
      [1, 2],
    ],
    sombraMin: 3,
    sombraSo: [idCabeca],
  });
  const so = [cab.idFrente];
  if (cab.textura === "cachos") cachos(Q, D, K, f, so);
  else if (trancas) {
    riscaTrancas(Q, f, so, K, trancas, true);
    contasTrancas(Q, K, M, trancas, true, D);
  } else fios(Q, K, f, so);
  if (coque) {
    const [bx, by] = coque;
    const dobra = Q.m().curva([
      [bx - 3 * E, by + 2.6 * E],
      [bx, by + 3.6 * E],
      [bx + 3 * E, by + 2.6 * E],
    ]);
    escurece(Q, dobra, 1, so);
  }
  if (elastico) carimba(Q, Q.m().ret(elastico[0] - E, elastico[1], 2.4 * E, 1.2 * E), M.roupa2, 2);
}
