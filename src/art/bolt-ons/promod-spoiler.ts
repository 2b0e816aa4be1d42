import { clamp } from "../../core";
import type { Contexto } from "../../platform";
import { type DadosVisuais, dadosVisuais } from "../anchors";
import { clareia, escurece, pxA } from "../drawing/primitives";
import { CONTORNO_ASA } from "./wing-section";

/** The panel that carries the boot lid on, backwards and upwards; art pixels. */
interface GeoSpoiler {
  /** Where it leaves the lid, and its lip. */
  raiz: [x: number, y: number];
  ponta: [x: number, y: number];
  /** Its upper edge, from the root backwards. */
  topo: [x: number, y: number][];
  /** Rearmost column that the bumper leaves free, and the panel's lowest row. */
  xr: number;
  yP: number;
}

const CACHE_SPOILER = new Map<string, GeoSpoiler>();

/** Null while the car's art isn't loaded. */
export function geoSpoilerProMod(id: string): GeoSpoiler | null {
  const pronta = CACHE_SPOILER.get(id);
  if (pronta) return pronta;
  const dados = dadosVisuais(id);
  if (!dados) return null;
  const {
    tampa: [tx, ty],
    para: [px, py, pr],
    top,
    W,
  } = dados;
  // The lid stays low until the rear window rises.
  let xw = tx;
  while (xw < W - 1 && xw - tx < 76 && top[xw + 1] >= ty - 7 - 0.12 * (xw - tx)) xw++;
  const x0 = tx + clamp(xw - tx, 40, 76);
  const y0 = top[Math.min(W - 1, x0)];
  const xr = Math.min(px - pr, tx - 6);
  const ponta: [number, number] = [xr - 16, ty - 18];
  const topo: [number, number][] = [];
  for (let x = x0; x >= ponta[0]; x--) {
    const u = (x0 - x) / (x0 - ponta[0]);
    topo.push([x, Math.round(y0 + (ponta[1] - y0) * (0.3 * u + 0.7 * u * u))]);
  }
  const geo = { raiz: [x0, y0] as [number, number], ponta, topo, xr, yP: Math.min(py - 2, ty + 14) };
  CACHE_SPOILER.set(id, geo);
  return geo;
}

/** What the panel ends on in a column; `aba`: its own free lower edge, not the body. */
function baseDoPainel({ ponta, xr, yP }: GeoSpoiler, { tampa, top, W, H }: DadosVisuais, x: number) {
  const lata = x >= 0 && x < W && top[x] < H ? top[x] : null;
  if (x >= tampa[0]) return { y: lata, aba: false };
  const c = clamp((x - ponta[0]) / Math.max(1, xr + 2 - ponta[0]), 0, 1);
  const limite = x <= xr + 2 ? Math.round(ponta[1] + 7 + (yP - ponta[1] - 7) * c ** 1.8) : yP;
  return lata !== null && lata <= limite ? { y: lata, aba: false } : { y: limite, aba: true };
}

export function spoilerProMod(g: Contexto, id: string, cor: string): void {
  const geo = geoSpoilerProMod(id);
  const dados = dadosVisuais(id);
  if (!geo || !dados) return;
  const brilho = clareia(cor, 0.5);
  const claro = clareia(cor, 0.22);
  const sombra = escurece(cor, 0.78);
  const borda = escurece(cor, 0.4);
  const tom = (k: number, h: number, aba: boolean): string => {
    if (k === 0) return brilho;
    if (k === 1) return claro;
    if (k === 3 && h > 7) return sombra;
    if (aba && k >= h - 2) return borda;
    return k > 0.6 * h ? sombra : cor;
  };
  for (const [x, yt] of geo.topo) {
    const { y: yb, aba } = baseDoPainel(geo, dados, x);
    if (yb === null || yb <= yt) continue;
    pxA(g, x, yt - 1, 1, 1, CONTORNO_ASA);
    for (let y = yt; y < yb; y++) pxA(g, x, y, 1, 1, tom(y - yt, yb - yt, aba));
    if (aba) pxA(g, x, yb, 1, 1, CONTORNO_ASA);
  }
  const [qx, qy] = geo.ponta;
  pxA(g, qx - 1, qy - 3, 3, 7, CONTORNO_ASA);
  pxA(g, qx, qy - 2, 1, 5, claro);
  pxA(g, qx + 1, qy - 2, 1, 4, cor);
}
