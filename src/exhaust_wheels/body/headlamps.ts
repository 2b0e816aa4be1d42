import { type ArteDoCarro, part } from "../../catalogue";
import { type Build, type Contexto, hexRgb, K, lumi, type Tela } from "../../core";
import { luzesDaArte } from "../../venues";

const HALOGENA = "#ffecbe";

/** Colour of the fitted headlamps. */
export const corFarol = (b: Build): string => part("farol", b.farol)?.cor ?? HALOGENA;

export const ehXenon = ({ farol }: Build): boolean => !!farol && farol !== "serie";

/** What counts as the lens: this box around the lamp, and pixels at least so bright, art pixels. */
const [LARG, ALT] = [24, 16];
const CLARO = 120;
const OPACO = 128;

/** Tints the headlamp's lens with the colour of its xenon. */
export function lenteXenon(c: Tela, g: Contexto, meta: ArteDoCarro, b: Build): void {
  const luzes = ehXenon(b) ? luzesDaArte(meta) : null;
  if (!luzes) return;
  const x0 = Math.max(0, Math.round(luzes.fx * K) - LARG / 2);
  const y0 = Math.max(0, Math.round(luzes.fy * K) - ALT / 2);
  const w = Math.min(c.width, Math.round(luzes.fx * K) + LARG / 2) - x0;
  const h = Math.min(c.height, Math.round(luzes.fy * K) + ALT / 2) - y0;
  if (w <= 0 || h <= 0) return;
  const cor = hexRgb(corFarol(b));
  const imagem = g.getImageData(x0, y0, w, h);
  const p = imagem.data;
  for (let i = 0; i < p.length; i += 4) {
    const l = lumi(p[i], p[i + 1], p[i + 2]);
    if (p[i + 3] < OPACO || l < CLARO) continue;
    const k = 0.7 * Math.min(1, (l - CLARO) / 110);
    for (let n = 0; n < 3; n++) p[i + n] = Math.round(p[i + n] * (1 - k) + cor[n] * k);
  }
  g.putImageData(imagem, x0, y0);
}
