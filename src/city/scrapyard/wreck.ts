/*
 * Draws a stripped car from a box, a colour and a few options. `medidas` turns the box into key
 * points that the other painters share, so body, glass, door and wheel arches fit at different
 * sizes. `carcacaDesm` lights the colour once and passes it on as `base`; shades made from it by
 * `tomCor` need no second pass through `C`. Rust comes last, over the finished car, and is the one
 * step that draws from `R`.
 */
import type { Contexto } from "../../platform";
import { pxDisco } from "../../shell";
import { poligono, pxR, tomCor } from "../art";
import type { Cor } from "./light";

export interface OpcoesDaCarcaca {
  /** How far the roof is crushed, 0..1. */
  amassado?: number;
  /**
   * Moves the cabin's rear foot from 0.7 to 0.86 of the length.
   */
  hatch?: boolean;
  /** Colour of another car's door, or none at all. */
  porta?: string | "falta";
  /**
   * Adds cracks to the glass, so it shows nothing on a roof too low for windows.
   */
  quebrado?: boolean;
  /** Wheels are left in the arches. */
  roda?: boolean;
}

const CONTORNO = "#0b0a0e";

/** Where the parts of a wreck lie: belt line, foot and roof of the cabin. */
interface Medidas {
  x: number;
  y: number;
  w: number;
  h: number;
  /**
   * `tet` is the cabin's height and `yb` = `y` + `tet` the belt line, which leaves `h` - `tet` for
   * the body below.
   */
  tet: number;
  yb: number;
  /**
   * `c0` and `c1` are the cabin's ends at the belt, `t0` and `t1` the ends of the narrower roof.
   */
  c0: number;
  c1: number;
  t0: number;
  t1: number;
}

/**
 * For `x` 20, `w` 118, `h` 26 and no crushing: `tet` 11, foot from 52 to 103, roof from 61 to 96.
 */
function medidas(x: number, y: number, w: number, h: number, { amassado = 0, hatch }: OpcoesDaCarcaca): Medidas {
  const tet = Math.round(h * (0.42 - 0.22 * amassado));
  const c0 = x + Math.round(w * (hatch ? 0.3 : 0.27));
  const c1 = x + Math.round(w * (hatch ? 0.86 : 0.7));
  return { x, y, w, h, tet, yb: y + tet, c0, c1, t0: c0 + Math.round(0.08 * w), t1: c1 - Math.round(0.06 * w) };
}

function lataria(g: Contexto, { x, y, w, h, yb, c0, c1, t0, t1 }: Medidas, base: string): void {
  poligono(g, CONTORNO, [
    [x, yb + 3],
    [x + 3, yb],
    [c0 - 1, yb],
    [t0, y - 1],
    [t1, y - 1],
    [c1 + 1, yb],
    [x + w - 3, yb + 1],
    [x + w + 1, yb + 4],
    [x + w + 1, y + h + 1],
    [x - 1, y + h + 1],
  ]);
  poligono(g, base, [
    [x + 1, yb + 3],
    [x + 3, yb + 1],
    [c0, yb + 1],
    [t0 + 1, y],
    [t1 - 1, y],
    [c1, yb + 1],
    [x + w - 3, yb + 2],
    [x + w, yb + 4],
    [x + w, y + h],
    [x, y + h],
  ]);
  pxR(g, x + 2, yb + 1, w - 4, 1, tomCor(base, 1.22));
  pxR(g, x, y + h - 4, w, 4, tomCor(base, 0.62));
}

function vidros(g: Contexto, { y, tet, yb, c0, c1, t0, t1 }: Medidas, base: string, quebrado?: boolean): void {
  const alt = Math.max(2, tet - 3);
  // A cabin of 5 px or less gets no glass. Fully crushed, a car 20 high has `tet` 4 and stops
  // here.
  if (alt <= 2) return;
  const [xa, xb] = [t0 + 2, t1 - 2];
  poligono(g, "#121218", [
    [c0 + 3, yb],
    [xa, y + 2],
    [xb, y + 2],
    [c1 - 3, yb],
  ]);
  const m = Math.round((xa + xb) / 2);
  pxR(g, m, y + 2, 2, alt + 1, base);
  pxR(g, xa + 2, y + 3, 3, 1, "#9ab0c8");
  if (!quebrado) return;
  pxR(g, m + 4, y + 3, 1, 1, "#d8e4f0");
  pxR(g, m + 5, y + 4, 2, 1, "#d8e4f0");
  pxR(g, m + 7, y + 3, 1, 2, "#d8e4f0");
}

function porta(g: Contexto, { h, tet, yb, c0, c1 }: Medidas, base: string, C: Cor, cor?: string): void {
  const p0 = c0 + 2;
  const p1 = Math.round((c0 + c1) / 2) + 2;
  if (cor === "falta") {
    pxR(g, p0, yb + 2, p1 - p0, h - tet - 7, "#141218");
    pxR(g, p0, yb + 2, p1 - p0, 1, "#2a2830");
  } else if (cor) {
    const folha = C(cor);
    // The height ends the door a pixel above the dark 4 px sill.
    pxR(g, p0, yb + 1, p1 - p0, h - tet - 6, folha);
    pxR(g, p0, yb + 1, p1 - p0, 1, tomCor(folha, 1.25));
    pxR(g, p1 - 1, yb + 1, 1, h - tet - 6, tomCor(folha, 0.6));
  }
  // The seams are drawn in each case, also round a missing door.
  const fresta = tomCor(base, 0.62);
  pxR(g, p0, yb + 1, 1, h - tet - 5, fresta);
  pxR(g, p1, yb + 1, 0.5, h - tet - 5, fresta);
}

/** Upper half of a disc. */
function arco(g: Contexto, cx: number, chao: number, r: number, cor: string): void {
  for (let dy = 0; dy <= r; dy++) {
    // The extra 0.6 * `r` widens the top row, which would otherwise be a single pixel: with `r` =
    // 8 it is 5 px, and the base is 17.
    const meia = Math.floor(Math.sqrt(r * r - dy * dy + 0.6 * r));
    pxR(g, cx - meia, chao - dy, 2 * meia + 1, 1, cor);
  }
}

function caixasDeRoda(g: Contexto, { x, y, w, h }: Medidas, C: Cor, roda?: boolean): void {
  const r = Math.max(4, Math.round(0.3 * h));
  for (const k of [0.18, 0.8]) {
    const cx = x + Math.round(k * w);
    arco(g, cx, y + h, r + 1, CONTORNO);
    arco(g, cx, y + h, r, "#0e0d12");
    if (!roda) continue;
    pxDisco(g, cx, y + h - 1, r - 1, "#1a1a20");
    pxDisco(g, cx, y + h - 1, Math.max(1, r - 4), C("#8a8e98"));
  }
}

/**
 * Rounds to half pixels, so 2.3 becomes 2.5.
 */
const meios = (v: number): number => Math.round(2 * v) / 2;

function ferrugem(g: Contexto, { x, y, w, h, tet, yb }: Medidas, base: string, C: Cor, R: () => number): void {
  // The number of specks grows with the length: 16 for `w` = 118, at five draws each. Changing a
  // car's width can therefore shift what is painted after it with `R`.
  for (let n = 6 + Math.round(w / 12); n > 0; n--) {
    const mx = meios(x + 2 + R() * (w - 6));
    const my = meios(yb + 2 + R() * (h - tet - 6));
    const larg = 1 + 4 * R();
    const cor = C(R() < 0.6 ? "#8a4a24" : "#6a3418");
    pxR(g, mx, my, meios(larg), 1 + Math.round(R()), cor);
  }
  const funda = tomCor(base, 0.62);
  for (let n = 0; n < 3; n++) {
    const ax = Math.round(x + 4 + R() * (w - 10));
    const ay = Math.round(yb + 3 + R() * (h - tet - 8));
    pxR(g, ax, ay, meios(3 + 5 * R()), 0.5, funda);
  }
  for (let n = 0; n < 4; n++) {
    const ex = Math.round(x + 4 + R() * (w - 8));
    pxR(g, ex, y + h - 4, 0.5, meios(2 + 3 * R()), C("#6a3418"));
  }
}

/** A stripped car, facing left, in a box of w × h. `C` lights its colours. */
export function carcacaDesm(
  g: Contexto,
  R: () => number,
  x: number,
  y: number,
  w: number,
  h: number,
  cor: string,
  C: Cor,
  op: OpcoesDaCarcaca = {},
): void {
  const m = medidas(x, y, w, h, op);
  const base = C(cor);
  lataria(g, m, base);
  vidros(g, m, base, op.quebrado);
  porta(g, m, base, C, op.porta);
  caixasDeRoda(g, m, C, op.roda);
  pxR(g, x - 1, y + h - 5, 3, 3, C("#9aa0aa"));
  pxR(g, x + w - 2, y + h - 5, 3, 3, C("#9aa0aa"));
  // The rear light keeps a fixed dark red and ignores `C`, unlike the front one at the left end.
  pxR(g, x + w - 3, m.yb + 4, 2, 2, "#5a1010");
  pxR(g, x + 1, m.yb + 4, 2, 2, C("#c8c8b0"));
  ferrugem(g, m, base, C, R);
}
