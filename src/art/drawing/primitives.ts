import { type Contexto, hexRgb, K } from "../../platform";
import { clamp } from "../../core/numbers";
import { pxLinha } from "../../shell";
import type { Rgb } from "../driver/driver-record";

/** Rectangle on whole pixels. */
export function pxA(g: Contexto, x: number, y: number, w: number, h: number, cor: string): void {
  g.fillStyle = cor;
  g.fillRect(Math.round(x), Math.round(y), Math.round(w), Math.round(h));
}

export const linhaA = (g: Contexto, x0: number, y0: number, x1: number, y1: number, cor: string, w?: number): void =>
  pxLinha(g, x0, y0, x1, y1, cor, w || 1);

/** The colour times k, as "rgb(…)": no hex parser reads it back. */
export const escurece = (cor: string, k: number): string =>
  `rgb(${hexRgb(cor)
    .map((v) => Math.round(v * k))
    .join(",")})`;

/** The colour on its way to white: 0 leaves it, 1 is white. */
export const clareia = (cor: string, k: number): string => rgbHexP(mixP(hexRgb(cor), [255, 255, 255], k));

/** How the car drawer set a body down: rear axle on screen, rotation, and the rear axle in the sprite. */
export interface PoseDoCorpo {
  ax: number;
  ay: number;
  rot: number;
  cx: number;
  cy: number;
}

/** Scene point of an art pixel of the body. */
export function artParaCena({ ax, ay, rot, cx, cy }: PoseDoCorpo, X: number, Y: number): [x: number, y: number] {
  const lx = X / K - cx;
  const ly = Y / K - cy;
  const cos = Math.cos(rot);
  const sen = Math.sin(rot);
  return [ax + lx * cos - ly * sen, ay + lx * sen + ly * cos];
}

/** Art pixel of the body under a scene point. */
export function cenaParaArte({ ax, ay, rot, cx, cy }: PoseDoCorpo, x: number, y: number): [X: number, Y: number] {
  const cos = Math.cos(rot);
  const sen = Math.sin(rot);
  return [((x - ax) * cos + (y - ay) * sen + cx) * K, ((y - ay) * cos - (x - ax) * sen + cy) * K];
}

/** Inside a polygon by the even-odd rule. */
export function dentroPolP(pontos: readonly (readonly [x: number, y: number])[], px: number, py: number): boolean {
  let sim = false;
  let [x0, y0] = pontos[pontos.length - 1];
  for (const [x1, y1] of pontos) {
    if (y0 > py !== y1 > py && px < x0 + ((py - y0) / (y1 - y0)) * (x1 - x0)) sim = !sim;
    [x0, y0] = [x1, y1];
  }
  return sim;
}

/** Where a row crosses the edges of a polygon, from left to right. */
function cruzamentos(pontos: readonly (readonly [x: number, y: number])[], py: number): number[] {
  const xs: number[] = [];
  let [x0, y0] = pontos[pontos.length - 1];
  for (const [x1, y1] of pontos) {
    if (y0 > py !== y1 > py) xs.push(x0 + ((py - y0) / (y1 - y0)) * (x1 - x0));
    [x0, y0] = [x1, y1];
  }
  return xs.sort((a, b) => a - b);
}

/** Inside an upright ellipse, its edge included. */
export const elipseP = (x: number, y: number, cx: number, cy: number, rx: number, ry: number): boolean =>
  ((x - cx) / rx) ** 2 + ((y - cy) / ry) ** 2 <= 1;

/** Filled polygon; `cor` is asked for every pixel and told whether it lies on the edge. Nothing leaves the pixel. */
export function poligonoA(
  g: Contexto,
  pontos: readonly (readonly [x: number, y: number])[],
  cor: (x: number, y: number, borda: boolean) => string | null | undefined,
): void {
  const xs = pontos.map((p) => p[0]);
  const ys = pontos.map((p) => p[1]);
  const x0 = Math.floor(Math.min(...xs));
  const y0 = Math.floor(Math.min(...ys));
  // One empty pixel all round, so that every pixel has neighbours.
  const w = Math.ceil(Math.max(...xs)) - x0 + 3;
  const h = Math.ceil(Math.max(...ys)) - y0 + 3;
  const dentro = new Uint8Array(w * h);
  for (let y = 1; y < h - 1; y++) {
    const lados = cruzamentos(pontos, y0 + y - 0.5);
    // By the same rule as `dentroPolP`: an odd number of edges to the right.
    for (let x = 1, j = 0; x < w - 1; x++) {
      while (j < lados.length && lados[j] <= x0 + x - 0.5) j++;
      if ((lados.length - j) % 2) dentro[y * w + x] = 1;
    }
  }
  for (let y = 1; y < h - 1; y++) {
    let inicio = 1;
    let antes: string | null = null;
    for (let x = 1; x < w; x++) {
      const i = y * w + x;
      const cheio = dentro[i - 1] && dentro[i + 1] && dentro[i - w] && dentro[i + w];
      const c = (dentro[i] && cor(x0 + x - 1, y0 + y - 1, !cheio)) || null;
      if (c === antes) continue;
      if (antes) pxA(g, x0 + inicio - 1, y0 + y - 1, x - inicio, 1, antes);
      inicio = x;
      antes = c;
    }
  }
}

/** Channels of a six-digit colour with or without "#"; mid grey for anything else. */
export const hexRgbP = (cor: string | null | undefined): [r: number, g: number, b: number] => {
  const hex = /^#?([0-9a-f]{6})$/i.exec(cor ?? "");
  return hex ? hexRgb("#" + hex[1]) : [128, 128, 128];
};

export const mixP = (a: Rgb, b: Rgb, t: number): [r: number, g: number, b: number] => [
  a[0] + (b[0] - a[0]) * t,
  a[1] + (b[1] - a[1]) * t,
  a[2] + (b[2] - a[2]) * t,
];

export const rgbHexP = (rgb: Rgb): string =>
  "#" + rgb.map((v) => clamp(Math.round(v), 0, 255).toString(16).padStart(2, "0")).join("");
