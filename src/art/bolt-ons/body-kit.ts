import type { ArteDoCarro } from "../../catalogue";
import type { Build } from "../../core";
import { type Contexto, hexRgb, K, type Tela } from "../../platform";
import { geomFibra } from "../car/body-geometry";
import { tem } from "../car/body-key";
import type { Rgb } from "../driver/driver-record";
import { fundoDasColunas } from "../measure/bump-stop";
import type { Ponto } from "../measure/silhouette";

const PRETO: Rgb = [22, 22, 28];
const PRETO_L: Rgb = [64, 66, 76];
const CONT: Rgb = [12, 11, 16];
const CINZA: Rgb = [92, 96, 108];
/** Inside of an air intake, near and far from its mouth. */
const BOCA: Rgb = [8, 8, 12];
const GARGANTA: Rgb = [20, 20, 26];

/** A body that parts are being fitted to. */
interface Obra {
  W: number;
  /** Last opaque row of every column, −1 for an empty one. */
  fundo: Int16Array;
  /** Sets a pixel; outside the canvas it does nothing. */
  poe: (x: number, y: number, cor: Rgb) => void;
  /** The body's paint, made lighter or darker. */
  tinta: (k: number, soma?: number) => Rgb;
  wheels: ArteDoCarro["wheels"];
}

/** Tread of a side skirt: a crease in body colour over a dark strip. */
const SAIA = { sobe: 2, alt: 6, rampa: 4 };

function saia({ fundo, poe, tinta, wheels: [tras, frente] }: Obra): void {
  const x0 = Math.round((tras.cx + 1.22 * tras.r) * K);
  const x1 = Math.round((frente.cx - 1.22 * frente.r) * K);
  for (let x = x0; x <= x1; x++) {
    const yb = fundo[x];
    if (yb < 0) continue;
    const e = Math.min(x - x0, x1 - x);
    const h = e < SAIA.rampa ? 2 + e : SAIA.alt;
    for (let k = -SAIA.sobe; k < h; k++) {
      const cor =
        k === h - 1 ? CONT : k === h - 2 ? PRETO : k === -2 ? tinta(1.12, 12) : k <= 0 ? tinta(0.95) : tinta(0.82);
      poe(x, yb + k, cor);
    }
  }
}

/** Lip or splitter under the front bumper. */
function spoilerDaFrente({ W, fundo, poe, wheels }: Obra, splitter: boolean): void {
  const roda = wheels[1];
  const x0 = Math.round((roda.cx + 1.18 * roda.r) * K);
  let xf = W - 1;
  while (xf >= x0 && fundo[xf] < 0) xf--;
  if (xf < x0) return;
  const yMax = Math.max(...fundo.subarray(x0, xf + 1));
  for (let x = x0; x <= Math.min(W - 1, xf + 2); x++) {
    const yb = fundo[Math.min(x, xf)];
    if (yb < 0) continue;
    const alt = splitter ? Math.max(4, yMax + 2 - yb) : 4;
    poe(x, yb, CINZA);
    for (let k = 1; k <= alt; k++) poe(x, yb + k, k === 1 ? PRETO_L : k === alt ? CONT : PRETO);
  }
  if (!splitter) return;
  const fim = Math.min(W - 1, xf + 4);
  for (let x = x0 + 6; x <= fim; x++) {
    poe(x, yMax + 3, PRETO_L);
    poe(x, yMax + 4, PRETO);
    poe(x, yMax + 5, CONT);
  }
  for (let y = yMax + 2; y <= yMax + 5; y++) poe(fim, y, CONT);
}

/** Where on the bonnet each intake stands (shares of its length), its height, and the side that its mouth is on. */
const TOMADAS = {
  scoop: { de: 0.34, ate: 0.72, alt: 9, boca: 1 },
  cowl: { de: 0.12, ate: 0.52, alt: 6, boca: -1 },
} as const;

function tomada({ poe, tinta }: Obra, capo: readonly Ponto[], tipo: keyof typeof TOMADAS): void {
  const n = capo.length;
  if (n <= 24) return;
  const { de, ate, alt, boca } = TOMADAS[tipo];
  const a = Math.round(n * de);
  const z = Math.round(n * ate);
  for (let i = a; i <= z; i++) {
    const [x, t] = capo[i];
    const u = (i - a) / Math.max(1, z - a);
    const h = Math.round(alt * Math.min(1, 1.6 * (boca > 0 ? u : 1 - u)));
    for (let k = 0; k <= h; k++) poe(x, t - k, k === h ? CONT : k === h - 1 ? tinta(1.15, 18) : tinta(0.92));
  }
  const [xb, tb] = capo[boca > 0 ? z : a];
  for (let k = 1; k < alt; k++) {
    poe(xb, tb - k, CONT);
    poe(xb - boca, tb - k, BOCA);
    poe(xb - 2 * boca, tb - k, k < 2 ? CONT : GARGANTA);
  }
  if (tipo !== "cowl") return;
  for (let j = 0; j < 4; j++) {
    const [x, t] = capo[Math.min(n - 1, z + 8 + 7 * j)];
    for (let d = 0; d < 4; d++) {
      poe(x + d, t + 2, CONT);
      poe(x + d, t + 3, tinta(1.1, 10));
    }
  }
}

/** Fits side skirts, front spoiler and bonnet intake; they may hang below the body and stand out of its bonnet. */
export function kitCarroceria(
  c: Tela,
  g: Contexto,
  _m: Uint8ClampedArray,
  meta: ArteDoCarro,
  b: Build,
  cor = "#e9e7e0",
): void {
  if (!tem(b.spoiler) && !tem(b.saia) && !tem(b.tomada)) return;
  const { width: W, height: H } = c;
  const imagem = g.getImageData(0, 0, W, H);
  const { data } = imagem;
  const rgb = hexRgb(cor);
  const obra: Obra = {
    W,
    fundo: fundoDasColunas({ w: W, h: H, data }),
    poe: (x, y, tom) => {
      if (x >= 0 && y >= 0 && x < W && y < H) data.set([...tom, 255], (y * W + x) * 4);
    },
    tinta: (k, soma = 0) => [rgb[0] * k + soma, rgb[1] * k + soma, rgb[2] * k + soma],
    wheels: meta.wheels,
  };
  if (b.saia === "saia") saia(obra);
  if (b.spoiler === "labio" || b.spoiler === "splitter") spoilerDaFrente(obra, b.spoiler === "splitter");
  const capo = b.tomada === "scoop" || b.tomada === "cowl" ? geomFibra(meta.model)?.capo : null;
  if (capo) tomada(obra, capo, b.tomada as keyof typeof TOMADAS);
  g.putImageData(imagem, 0, 0);
}
