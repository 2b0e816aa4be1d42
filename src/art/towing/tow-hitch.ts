import { idArte } from "../../catalogue";
import type { Build } from "../../core";
import { type Contexto, canvasDe, emBranco, K, LIDA, liberaCanvas } from "../../platform";
import { img, ready } from "../../shell";
import { arteDe, arteLateral } from "../art-records";
import { OPACO, pixelsDe } from "../measure/pixels";
import { pxA } from "../drawing/primitives";
import { ENGATE_ALT, ENGATE_ATRAS } from "./trailer";

const CACHE_TRASEIRA = new Map<string, [x: number, y: number]>();

/** Columns of the tail that are looked at, and those that the bumper's lower edge is in. */
const COLUNAS = 18;
const PRIMEIRA = 5;

/** The lower edge of the rear bumper. */
function medeTraseira({ w, h, data }: ReturnType<typeof pixelsDe>): [x: number, y: number] {
  const opaco = (x: number, y: number): boolean => data[(y * w + x) * 4 + 3] >= OPACO;
  let y = 0;
  for (let x = PRIMEIRA; x < w; x++) {
    for (let linha = h - 1; linha > y; linha--) if (opaco(x, linha)) y = linha;
  }
  let x = 0;
  while (x < w - 1 && !opaco(x, Math.max(0, y - 3))) x++;
  return [x, y];
}

/** A car's rear point in art pixels; null while its art isn't loaded. */
export function traseiraDoCarro(id: string, b: Build): [x: number, y: number] | null {
  const modelo = arteDe(idArte(id, b), b)?.model;
  if (!modelo) return null;
  const pronta = CACHE_TRASEIRA.get(modelo);
  if (pronta) return pronta;
  const arte = img(arteLateral(modelo));
  if (!ready(arte)) return null;
  const [c, g] = canvasDe(COLUNAS, arte.naturalHeight, LIDA);
  if (emBranco(c)) return null;
  g.drawImage(arte, 0, 0);
  const ponto = medeTraseira(pixelsDe(c));
  liberaCanvas(c);
  CACHE_TRASEIRA.set(modelo, ponto);
  return ponto;
}

/** Draws the hitch of a car and gives its ball in scene units; null, and no drawing, while the art isn't loaded. */
export function desenhaEngateNoCarro(
  g: Contexto,
  id: string,
  b: Build,
  x: number,
  chaoY: number,
): [x: number, y: number] | null {
  const tras = traseiraDoCarro(id, b);
  const meta = arteDe(idArte(id, b), b);
  if (!tras || !meta) return null;
  const Gy = Math.round(chaoY * K);
  const xq = Math.round(x * K) + tras[0];
  const yq = Math.round(Gy - meta.ground * K) + tras[1];
  const bx = xq - ENGATE_ATRAS;
  const by = Gy - ENGATE_ALT;
  const yb = Math.max(by + 6, yq + 1);
  g.save();
  g.scale(1 / K, 1 / K);
  for (const [x0, y0, x1, y1, cor] of [
    // bracket under the bumper
    [xq + 4, yq - 4, xq + 14, yb + 6, "#0e0e12"],
    [xq + 6, yq - 3, xq + 12, yb + 4, "#3a3c44"],
    // bar
    [bx - 5, yb, xq + 14, yb + 6, "#0e0e12"],
    [bx - 4, yb + 1, xq + 13, yb + 4, "#34363e"],
    // stem and ball
    [bx - 2, by + 3, bx + 3, yb, "#0e0e12"],
    [bx - 1, by + 3, bx + 2, yb, "#8f939c"],
    [bx - 5, by - 5, bx + 6, by + 5, "#0e0e12"],
    [bx - 4, by - 4, bx + 5, by + 4, "#c9ccd4"],
    [bx - 3, by - 3, bx + 1, by, "#f2f3f6"],
  ] as const) {
    pxA(g, x0, y0, x1 - x0, y1 - y0, cor);
  }
  g.restore();
  return [bx / K, by / K];
}
