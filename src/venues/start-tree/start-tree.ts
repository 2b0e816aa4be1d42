import type { Contexto } from "../../platform";
import { pxText, VW, sprBrilho, movReduzidoArv, CEN, retCen } from "../../shell";
import { corpoArvore } from "./tree-body";
import {
  type FaseArvore,
  fasesArvore,
  LAMPADAS_ARV,
  type LampadaArv,
  type LuzesArvore,
  luzLigadaArv,
  RAIO_ARV,
  type TipoArv,
} from "./tree-lamps";
import { brilhoElipArv, COR_ARV, lenteAcesaArv } from "./tree-lenses";
import { ARV, projArv } from "./tree-shape";

/** Ground line under the top of the tree, and how far its foot stands beside the place asked for. */
const PE = 139;
const DX = 14;
/** A lamp that comes on flashes for so long, ms. */
const FLASH_MS = 240;

/** A burning lamp: its flash, 1 at first and then down to 0, and the centre of its glow. */
interface Acesa {
  L: LampadaArv;
  fl: number;
  x: number;
  y: number;
}

interface Quadro {
  /** The foot's column, the row asked for, the ground line. */
  x: number;
  y: number;
  chao: number;
  noite: boolean;
  acesas: Acesa[];
  /** Colour that the whole tree throws on the ground. */
  dom: TipoArv | undefined;
}

/** When each burning lamp came on, ms. */
const flash = new Map<string, number>();
/** The tree of this frame, until its glow is drawn. */
let ult: Quadro | null = null;

/** Draws the burning lenses. */
function lampadas(g: Contexto, F: LuzesArvore, x0: number, y0: number): Acesa[] {
  const agora = performance.now();
  const parado = movReduzidoArv();
  const acesas: Acesa[] = [];
  for (const L of LAMPADAS_ARV) {
    const chave = L.faixa + L.id;
    if (!luzLigadaArv(F, L)) {
      flash.delete(chave);
      continue;
    }
    const desde = flash.get(chave) ?? agora;
    flash.set(chave, desde);
    const fl = parado ? 0 : Math.max(0, 1 - (agora - desde) / FLASH_MS);
    const lente = lenteAcesaArv(L.tipo, L.pr, fl > 0.7);
    const canto = L.pr + 2;
    g.drawImage(lente, x0 + (L.px - canto) / 2, y0 + (L.py - canto) / 2, lente.width / 2, lente.height / 2);
    acesas.push({ L, fl, x: x0 + L.px / 2 + 0.25, y: y0 + L.py / 2 + 0.25 });
  }
  return acesas;
}

/** Right ends of the numbers on the display. */
const VISORES = [
  ["la", 54],
  ["perto", 111],
] as const;

function velocidades(g: Contexto, F: LuzesArvore, x0: number, y0: number): void {
  for (const [faixa, xf] of VISORES) {
    const { vel } = F[faixa];
    if (vel === null) continue;
    const { x, y } = projArv(xf, 250);
    const kmh = Math.min(999, Math.round(Math.abs(vel) * 3.6));
    pxText(g, String(kmh), x0 + x / 2, y0 + y / 2, "#ffab1f", 1, "right");
  }
}

/** Strongest first. */
const DOMINAM: readonly TipoArv[] = ["vd", "vm", "am", "st"];

/** Light on the ground at the foot of the tree: its radii and strength by night and by day. */
const noChao = (noite: boolean): [rx: number, ry: number, forca: number] => (noite ? [56, 8, 0.34] : [44, 6, 0.16]);
/** Light on everything around, by night. */
const EM_VOLTA = [60, 32, 0.12] as const;

/** The big lamps light up the ground at the foot of the tree. */
function luzNoChao(g: Contexto, { x, chao, noite, acesas, dom }: Quadro): void {
  if (!dom) return;
  const grandes = acesas.filter(({ L }) => L.r === RAIO_ARV.grande).length;
  const [rx, ry, forca] = noChao(noite);
  g.globalCompositeOperation = "lighter";
  g.globalAlpha = Math.min(1, 0.5 + 0.12 * grandes);
  g.drawImage(brilhoElipArv(COR_ARV[dom].luz, rx, ry, forca), Math.round(x - rx), Math.round(chao - ry));
  g.globalAlpha = 1;
  g.globalCompositeOperation = "source-over";
}

/** Farther than this from the screen not even its glow is seen, px. */
const MARGEM = 120;

/** Draws the tree for a place on the course at x; how many lamps burn. Their glow follows over the cars. */
export function drawTree(g: Contexto, x: number, y: number, fase: FaseArvore): number {
  ult = null;
  const px = Math.round(x) + DX;
  if (px < -MARGEM || px > VW + MARGEM) return 0;
  const py = Math.round(y);
  const chao = py + PE;
  const x0 = px - ARV.XC / 2;
  const y0 = chao - 159;
  const pal = CEN.ultimo?.pal;
  retCen(g, "rgba(0,0,0,0.32)", px - 15, chao - 1, 30, 2);
  retCen(g, "rgba(0,0,0,0.18)", px - 19, chao, 38, 1);
  g.drawImage(corpoArvore(pal), x0, y0, ARV.W / 2, ARV.H / 2);

  const F = fasesArvore(fase);
  const acesas = lampadas(g, F, x0, y0);
  velocidades(g, F, x0, y0);
  const dom = DOMINAM.find((tipo) => acesas.some(({ L }) => L.tipo === tipo));
  ult = { x: px, y: py, chao, noite: !!pal?.ehNoite, acesas, dom };
  luzNoChao(g, ult);
  return acesas.length;
}

/** Cross of light over a lamp that has just come on. */
function estrela(g: Contexto, { L, fl, x, y }: Acesa): void {
  const { quente, luz } = COR_ARV[L.tipo];
  const [curto, longo] = L.r === RAIO_ARV.grande ? [8, 24] : [4, 9];
  const lh = Math.round(curto + longo * fl);
  const lv = Math.round(0.55 * lh);
  const cruz = (cor: string, alfa: number, w: number, h: number, grossa: number): void => {
    g.globalAlpha = alfa * fl;
    g.fillStyle = cor;
    g.fillRect(x - w, y - grossa / 2, 2 * w, grossa);
    g.fillRect(x - grossa / 2, y - h, grossa, 2 * h);
  };
  cruz(quente, 0.85, lh, lv, 0.5);
  cruz(luz, 0.35, 0.6 * lh, 0.6 * lv, 1.5);
}

/** Radius of a lamp's glow by day. */
const BRILHO: Readonly<Record<number, number>> = { [RAIO_ARV.grande]: 15, [RAIO_ARV.azul]: 10, [RAIO_ARV.bulbo]: 6 };

const raioDoBrilho = (L: LampadaArv, noite: boolean): number =>
  Math.round((BRILHO[L.r] * (noite ? 1.35 : 1) * L.pr) / L.r);

const forcaDoBrilho = (noite: boolean): number => (noite ? 0.5 : 0.32);
/** The flash of a lamp that has just come on is larger than its glow, and shrinks in steps. */
const FORCA_DO_FLASH = 0.5;
const CRESCE = [2, 1.65, 1.3] as const;

/** Paints every light of the tree ahead, so that no amber and no green takes longer to show than the next frame. */
export function* adiantaArvore(noite: boolean): Generator<void> {
  for (const L of LAMPADAS_ARV) {
    const { luz } = COR_ARV[L.tipo];
    for (const estoura of [true, false]) lenteAcesaArv(L.tipo, L.pr, estoura);
    const r = raioDoBrilho(L, noite);
    sprBrilho(luz, r, forcaDoBrilho(noite));
    for (const k of CRESCE) sprBrilho(luz, Math.round(r * k), FORCA_DO_FLASH);
    yield;
  }
  for (const tipo of DOMINAM) {
    brilhoElipArv(COR_ARV[tipo].luz, ...noChao(noite));
    if (noite && tipo !== "st") brilhoElipArv(COR_ARV[tipo].luz, ...EM_VOLTA);
    yield;
  }
}

function brilhoDaLampada(g: Contexto, a: Acesa, noite: boolean): void {
  const { L, fl, x, y } = a;
  const { luz } = COR_ARV[L.tipo];
  const r = raioDoBrilho(L, noite);
  // Its middle is as wide as two art pixels, the lamp's is one: half a pixel off keeps both on the same grid.
  const poe = (raio: number, forca: number) =>
    g.drawImage(sprBrilho(luz, raio, forca), x - raio - 0.75, y - raio - 0.75);
  g.globalAlpha = 1;
  poe(r, forcaDoBrilho(noite));
  if (fl <= 0) return;
  g.globalAlpha = Math.min(1, 1.1 * fl);
  poe(Math.round(r * CRESCE[fl > 0.66 ? 0 : fl > 0.33 ? 1 : 2]), FORCA_DO_FLASH);
  estrela(g, a);
}

/** The light of the lamps over everything that stands before the tree drawn last; how many still flash. */
export function brilhoArvore(g: Contexto): number {
  const quadro = ult;
  ult = null;
  if (!quadro?.acesas.length) return 0;
  const { x, y, noite, acesas, dom } = quadro;
  g.globalCompositeOperation = "lighter";
  for (const a of acesas) brilhoDaLampada(g, a, noite);
  if (noite && dom && dom !== "st") {
    const f = Math.max(...acesas.filter(({ L }) => L.tipo === dom).map((a) => a.fl));
    g.globalAlpha = Math.min(1, 0.8 + 0.6 * f);
    const [rx, ry] = EM_VOLTA;
    g.drawImage(brilhoElipArv(COR_ARV[dom].luz, ...EM_VOLTA), x - 36 - rx, y + 118 - ry);
  }
  g.globalAlpha = 1;
  g.globalCompositeOperation = "source-over";
  return acesas.filter(({ fl }) => fl > 0).length;
}
