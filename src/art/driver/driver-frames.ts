import { type Build, ganchos } from "../../core";
import { CEL_MEM, cacheCanvas, canvasDe, fazComTelas, K, type Tela } from "../../platform";
import { dadosVisuais } from "../anchors";
import { dadosDrg } from "../art-records";
import { tem } from "../car/body-key";
import { type CorpoEmObra, corpoCarro, pintaGaiola } from "../car/body-sprite";
import { tipoTrocaVis } from "./driver-action";
import { pilotoNaJanela } from "./driver-figure";
import { chavePose, poseParada, posesProvaveis } from "./driver-pose";
import type { PoseCabine, TrajePiloto } from "./driver-record";
import { assentoDe, type Vidros } from "../car/glass";
import { rascunho } from "../drawing/scratch-canvas";

/** A rectangle of the body sprite, art pixels. */
export interface Recorte {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** The sprite as it was just before the driver was painted into it. */
export interface RetratoSemPiloto extends Pick<CorpoEmObra, "m" | "vid" | "meta" | "dados"> {
  img: ImageData;
  /** The sprite's key, and those of its poses. */
  chave: string;
  poses: Map<string, string>;
  /** The part that changes when the driver moves. */
  rec: Recorte;
  /** The tubes of the cage in that part as they are without him; null for none. */
  tubos?: ImageData | null;
  /** Poses still to be made ahead of the run. */
  fila?: PoseCabine[];
}

declare module "../../platform/canvas/canvas" {
  interface Tela {
    _pre?: RetratoSemPiloto;
    /** Key of the driver's last frame on this sprite. */
    _ultPil?: string;
    /** Where a driver's frame belongs. */
    _rec?: Recorte;
  }
}

/** Frames of the window area, one a pose. */
export const QUADROS_PIL = cacheCanvas("piloto", CEL_MEM ? 1 : 2, 24);

/** Least time from the end of one new frame to the next, ms. */
const QP_FOLGA = 9;
let QP_T = -Infinity;

/** The area that the driver moves in, on whole scene units; null where nobody sits behind glass. */
export function recortePiloto(c: Tela, id: string, v: Vidros | null): Recorte | null {
  const dados = dadosVisuais(id);
  if (!dados || !v || dadosDrg(id)) return null;
  const { hx, hy } = assentoDe(dados, v);
  const par = (n: number): number => Math.floor(n / K) * K;
  const temVidro = v.x1 > v.x0;
  const topo = temVidro ? v.y0 : hy - 30;
  const cinta = temVidro ? v.y1 : hy + 40;
  const x = Math.max(0, par(hx - 46));
  const y = Math.max(0, par(Math.min(topo, hy - 32) - 2));
  const w = Math.min(c.width, par(hx + 66) + K) - x;
  const h = Math.min(c.height, par(cinta + 4) + K) - y;
  return w > 0 && h > 0 ? { x, y, w, h } : null;
}

interface PilotoEmCena {
  id: string;
  b: Build;
  piloto: TrajePiloto;
}

const tela = rascunho();

/** Every pixel of a part of the sprite: its place in the part's bytes, and in the sprite. */
function cadaPixel({ x, y, w, h }: Recorte, W: number, faz: (i: number, k: number) => void): void {
  for (let py = 0; py < h; py++) for (let px = 0; px < w; px++) faz((py * w + px) * 4, (y + py) * W + x + px);
}

/** Fitting a cage costs more than painting a driver, and it stands still: one serves all his poses. */
function tubosSemPiloto({ img, rec, ...pre }: RetratoSemPiloto, quem: PilotoEmCena): ImageData | null {
  if (!tem(quem.b.gaiola)) return null;
  const [c, g] = tela(img.width, img.height);
  g.putImageData(img, 0, 0);
  pintaGaiola({ ...pre, ...quem, c, g }, null);
  const tubos = g.getImageData(rec.x, rec.y, rec.w, rec.h);
  const { data } = tubos;
  cadaPixel(rec, img.width, (i, k) => {
    if ([0, 1, 2].every((n) => data[i + n] === img.data[k * 4 + n])) data[i + 3] = 0;
  });
  return tubos;
}

function tubosDe(pre: RetratoSemPiloto, quem: PilotoEmCena): ImageData | null {
  if (pre.tubos !== undefined) return pre.tubos;
  const { v, inteiro } = fazComTelas(() => tubosSemPiloto(pre, quem));
  if (inteiro) pre.tubos = v;
  return v;
}

/** The driver in a pose with what stands in front of him, on the glass alone: he shows nowhere else. */
function pintaQuadro(pre: RetratoSemPiloto, quem: PilotoEmCena, pose: PoseCabine): Tela {
  const { img, rec, vid, m, meta } = pre;
  const { id, b, piloto } = quem;
  const tubos = tubosDe(pre, quem);
  const [c, g] = tela(img.width, img.height);
  g.putImageData(img, 0, 0, rec.x, rec.y, rec.w, rec.h);
  const pixelsDele = pilotoNaJanela(c, g, id, vid, piloto, b, pose);
  if (tubos) {
    const janela = g.getImageData(rec.x, rec.y, rec.w, rec.h);
    cadaPixel(rec, img.width, (i, k) => {
      if (tubos.data[i + 3] && !pixelsDele?.[k]) janela.data.set(tubos.data.subarray(i, i + 3), i);
    });
    g.putImageData(janela, rec.x, rec.y);
  }
  if (b.vidro === "acrilico") ganchos.rebitesNaJanela?.(c, g, vid);
  ganchos.adesivoCategoria?.(c, g, m, meta, id, b);

  const janela = g.getImageData(rec.x, rec.y, rec.w, rec.h);
  // Anything else, laid over a tilted body, would nibble at its outline.
  cadaPixel(rec, img.width, (i, k) => {
    if (!vid.vidro[k]) janela.data[i + 3] = 0;
  });
  const [quadro, gq] = canvasDe(rec.w, rec.h);
  gq.putImageData(janela, 0, 0);
  quadro._rec = rec;
  return quadro;
}

/** The sprite's key is long: put together with each pose once. */
function chaveDoQuadro(pre: RetratoSemPiloto, pose: PoseCabine): string {
  const curta = chavePose(pose);
  let chave = pre.poses.get(curta);
  if (!chave) pre.poses.set(curta, (chave = pre.chave + "#" + curta));
  return chave;
}

const cedoDemais = (): boolean => performance.now() - QP_T < QP_FOLGA;

/**
 * The driver in a pose, to be laid over the body at `_rec`; null at rest, which the body shows itself. New frames are
 * spread over time: until its turn comes, a pose shows the last frame made. `ja` makes it at once.
 */
export function quadroPiloto(
  id: string,
  b: Build,
  piloto: TrajePiloto | null | undefined,
  pose: PoseCabine | null | undefined,
  ja = false,
): Tela | null {
  if (!piloto || !pose || poseParada(pose)) return null;
  const corpo = corpoCarro(id, b, piloto);
  const pre = corpo?._pre;
  if (!corpo || !pre) return null;
  const chave = chaveDoQuadro(pre, pose);
  const pronto = QUADROS_PIL.pega(chave);
  if (pronto) {
    corpo._ultPil = chave;
    return pronto;
  }
  if (!ja && cedoDemais()) return (corpo._ultPil && QUADROS_PIL.pega(corpo._ultPil)) || null;
  const { v, inteiro } = fazComTelas(() => pintaQuadro(pre, { id, b, piloto }, pose));
  // On a slow machine the painting itself takes longer than the gap.
  QP_T = performance.now();
  corpo._ultPil = chave;
  return QUADROS_PIL.guarda(chave, v, inteiro);
}

/** Makes at most one likely pose of a waiting car; how many are still to come. */
export function aquecePiloto(id: string, b: Build, piloto: TrajePiloto | null): number {
  const pre = piloto && corpoCarro(id, b, piloto)?._pre;
  if (!pre) return 0;
  const fila = (pre.fila ??= posesProvaveis(tipoTrocaVis(id, b), tem(b.para)));
  while (fila.length && QUADROS_PIL.m.has(chaveDoQuadro(pre, fila[0]))) fila.shift();
  if (fila.length && !cedoDemais()) quadroPiloto(id, b, piloto, fila.shift());
  return fila.length;
}
