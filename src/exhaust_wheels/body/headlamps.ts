import { type ArteDoCarro, part } from "../../catalogue";
import type { Build } from "../../core";
import { type Contexto, hexRgb, K, lumi, type Tela } from "../../platform";
import { luzesDaArte } from "../../art";

const HALOGENA = "#ffecbe";

/** Colour of the fitted headlamps. */
export const corFarol = (b: Build): string => part("farol", b.farol)?.cor ?? HALOGENA;

export const ehXenon = ({ farol }: Build): boolean => !!farol && farol !== "serie";

/** The lens is found in this box around the lamp, and followed up to this far from it, art pixels. */
const [LARG, ALT] = [24, 16];
const [LARG_MAX, ALT_MAX] = [120, 60];
/** Glass is at least so bright, and nearly without colour. */
const CLARO = 120;
const SEM_COR = 60;
const OPACO = 128;

interface Recorte {
  x0: number;
  y0: number;
  w: number;
  h: number;
}

function recorte(c: Tela, cx: number, cy: number, larg: number, alt: number): Recorte {
  const x0 = Math.max(0, cx - larg / 2);
  const y0 = Math.max(0, cy - alt / 2);
  return { x0, y0, w: Math.min(c.width, cx + larg / 2) - x0, h: Math.min(c.height, cy + alt / 2) - y0 };
}

/** The pixels of the lens: bright glass that hangs together. Its dark frame, paint and indicators end it. */
function achaLente(
  p: Uint8ClampedArray,
  r: Recorte,
  semente: Recorte,
  pintado: (x: number, y: number) => boolean,
): number[] {
  const visto = new Uint8Array(r.w * r.h);
  const lente: number[] = [];
  const prova = (x: number, y: number): void => {
    if (x < 0 || y < 0 || x >= r.w || y >= r.h) return;
    const n = y * r.w + x;
    if (visto[n]) return;
    visto[n] = 1;
    const cor = [p[n * 4], p[n * 4 + 1], p[n * 4 + 2]] as const;
    const vidro = p[n * 4 + 3] >= OPACO && lumi(...cor) >= CLARO && Math.max(...cor) - Math.min(...cor) <= SEM_COR;
    if (vidro && !pintado(r.x0 + x, r.y0 + y)) lente.push(n);
  };
  const [dx, dy] = [semente.x0 - r.x0, semente.y0 - r.y0];
  for (let y = 0; y < semente.h; y++) for (let x = 0; x < semente.w; x++) prova(dx + x, dy + y);
  for (let i = 0; i < lente.length; i++) {
    const [x, y] = [lente[i] % r.w, Math.floor(lente[i] / r.w)];
    prova(x - 1, y);
    prova(x + 1, y);
    prova(x, y - 1);
    prova(x, y + 1);
  }
  return lente;
}

/** Tints the headlamp's lens with the colour of its xenon. */
export function lenteXenon(c: Tela, g: Contexto, meta: ArteDoCarro, b: Build): void {
  const luzes = ehXenon(b) ? luzesDaArte(meta) : null;
  if (!luzes) return;
  const [cx, cy] = [Math.round(luzes.fx * K), Math.round(luzes.fy * K)];
  const semente = recorte(c, cx, cy, LARG, ALT);
  const r = recorte(c, cx, cy, LARG_MAX, ALT_MAX);
  if (semente.w <= 0 || semente.h <= 0) return;
  const cor = hexRgb(corFarol(b));
  const imagem = g.getImageData(r.x0, r.y0, r.w, r.h);
  const p = imagem.data;
  for (const n of achaLente(p, r, semente, (x, y) => !!c._pint?.[y * c.width + x])) {
    const i = n * 4;
    const k = 0.7 * Math.min(1, (lumi(p[i], p[i + 1], p[i + 2]) - CLARO) / 110);
    for (let q = 0; q < 3; q++) p[i + q] = Math.round(p[i + q] * (1 - k) + cor[q] * k);
  }
  g.putImageData(imagem, r.x0, r.y0);
}
