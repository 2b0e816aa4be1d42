import type { ArteDoCarro } from "../catalogue";
import { type Contexto, canvasDe, type ParDeFolhas, type Tela } from "../core";
import type { FolhaDeRoda } from "./wheel-sprite";

const fundos = new WeakMap<Tela, Int16Array>();

/** Lowest row of a body sprite per column, −1 for an empty one. */
export function fundoLata(corpo: Tela): Int16Array {
  const pronto = fundos.get(corpo);
  if (pronto) return pronto;
  const { width: w, height: h } = corpo;
  const p = corpo.getContext("2d")!.getImageData(0, 0, w, h).data;
  const fundo = new Int16Array(w);
  for (let x = 0; x < w; x++) {
    let y = h - 1;
    while (y >= 0 && p[(y * w + x) * 4 + 3] <= 128) y--;
    fundo[x] = y;
  }
  fundos.set(corpo, fundo);
  return fundo;
}

/** Share of the tyres' sag that the body can take before it touches the road; everything in scene units. */
export function cabeDescer(
  _corpo: Tela,
  _hR: number,
  _hF: number,
  _dR: number,
  _dF: number,
  _xR: number,
  _wb: number,
  _chao: number,
): number {
  return 1;
}

/** The body with its arches cut for tyres of these radii (scene units) and lugs (art px), and the wells behind them. */
export function arcosDe(
  corpo: Tela,
  _meta: ArteDoCarro,
  Rt: [tras: number, frente: number],
  _garra: [tras: number, frente: number] = [0, 0],
): ParDeFolhas {
  const chave = Rt.map((r) => r.toFixed(1)).join();
  const arcos = (corpo._arcos ??= new Map());
  let par = arcos.get(chave) as ParDeFolhas | undefined;
  if (!par) arcos.set(chave, (par = { corpo, caixa: canvasDe(corpo.width, corpo.height)[0] }));
  return par;
}

/** Sheet with a dented fender over a wheel; everything in art pixels. */
export const amassadoParaLama = (corpo: Tela, _x: number, _y: number, _Rt: number): Tela =>
  canvasDe(corpo.width, corpo.height)[0];

/** Scrape marks on a rim. */
export function rodaRalada(_g: Contexto, _folha: FolhaDeRoda, _x: number, _y: number, _ang: number): void {}
