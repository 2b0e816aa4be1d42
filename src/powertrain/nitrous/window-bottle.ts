import type { Vidros } from "../../art";
import type { Build } from "../../core";
import type { Contexto, Tela } from "../../platform";
import { temNitro } from "./bottle";

type Cor = readonly [r: number, g: number, b: number];

const PRATA: Cor = [200, 206, 214];
const GARGALO: Cor = [196, 202, 210];
const REGISTRO: Cor = [40, 40, 48];
const BRILHO: Cor = [120, 170, 240];
const SOMBRA: Cor = [16, 40, 110];
const AZUL: Cor = [31, 84, 200];

/** Share of the bottle's own colour; the rest is glass. */
const FORCA = 0.78;

const mediana = (v: number[]): number => v.sort((a, b) => a - b)[v.length >> 1];

/** Highest and lowest glass of each column at the rear; null where there is too little of it. */
function vao({ vidro, W, x0, x1, y0, y1 }: Vidros): { topo: number; base: number } | null {
  const lg = x1 - x0;
  const topos: number[] = [];
  const bases: number[] = [];
  for (let x = Math.round(x0 + 0.06 * lg); x <= Math.round(x0 + 0.42 * lg); x++) {
    let topo = -1;
    let base = -1;
    for (let y = y0; y <= y1; y++) {
      if (!vidro[y * W + x]) continue;
      if (topo < 0) topo = y;
      base = y;
    }
    if (topo < 0) continue;
    topos.push(topo);
    bases.push(base);
  }
  return topos.length < 8 ? null : { topo: mediana(topos), base: mediana(bases) };
}

/** Colour of the bottle `s` px along its axis and `e` px beside it; null off the bottle. */
function corEm(s: number, e: number, L: number, r: number): Cor | null {
  const lado = Math.abs(e);
  if (s < 0) return null;
  if (s <= L) {
    if (lado > r) return null;
    if (s > L - 2) return PRATA;
    const k = e / r;
    return k < -0.45 ? BRILHO : k > 0.55 ? SOMBRA : AZUL;
  }
  if (s <= L + 0.9 * r) return lado <= 0.45 * r ? GARGALO : null;
  return s <= L + 1.4 * r && lado <= 0.8 * r ? REGISTRO : null;
}

/** Lays the nitrous bottle on the back seat, behind the side glass of a body sprite. */
export function garrafaNaJanela(c: Tela, g: Contexto, _m: Uint8ClampedArray, b: Build, v: Vidros): void {
  const { vidro, x0, x1, y0, y1, W } = v;
  const lg = x1 - x0;
  if (!temNitro(b) || b.garrafaPos === "malas" || lg < 30) return;
  const abertura = vao(v);
  if (!abertura) return;
  const alto = Math.max(8, abertura.base - abertura.topo);
  const r = Math.max(3, Math.round(0.16 * alto));
  const [ax, ay] = [x0 + 0.1 * lg, abertura.base - r + 1];
  const [bx, by] = [x0 + 0.34 * lg, abertura.base - 2.4 * r];
  const L = Math.hypot(bx - ax, by - ay);
  const [ux, uy] = [(bx - ax) / L, (by - ay) / L];

  const foto = g.getImageData(0, 0, c.width, c.height);
  const { data } = foto;
  const ate = Math.min(c.width - 1, Math.floor(x0 + 0.55 * lg));
  for (let y = Math.max(0, y0); y <= Math.min(c.height - 1, y1); y++) {
    for (let x = Math.max(0, x0); x <= ate; x++) {
      if (!vidro[y * W + x]) continue;
      const cor = corEm((x - ax) * ux + (y - ay) * uy, (y - ay) * ux - (x - ax) * uy, L, r);
      if (!cor) continue;
      const i = 4 * (y * c.width + x);
      for (let k = 0; k < 3; k++) data[i + k] = Math.round(FORCA * cor[k] + (1 - FORCA) * data[i + k]);
    }
  }
  g.putImageData(foto, 0, 0);
}
