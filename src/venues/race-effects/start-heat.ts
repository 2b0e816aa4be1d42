import { type Contexto, K, type Tela } from "../../platform";
import type { EstadoCena } from "../../core";
import { VW, hCen, movReduzidoArv, retCen } from "../../shell";

/** Weaker heat can't be seen. */
const MINIMO = 0.08;

/** The air trembles; never for somebody who asked for less motion. */
export const haCalor = ({ calor }: EstadoCena): boolean => calor >= MINIMO && !movReduzidoArv();

/** Rows between which the air over the track trembles; height of one strip of it, and how far the hottest one strays, px. */
const TOPO = 138;
const BASE = 206;
const FATIA = 2;
const DESVIO = 0.9;

/** How far the strip at a row strays, in whole art pixels: two waves of different length never look like one comb. */
function desvio(y: number, { calor, t }: EstadoCena): number {
  const u = (y - TOPO) / (BASE - TOPO);
  if (u < 0 || u >= 1) return 0;
  // Hottest just over the track.
  const forca = calor * Math.min(1, 1.5 * u, 5 * (1 - u));
  const onda = Math.sin(t * 7.3 + y * 0.55) + 0.6 * Math.sin(t * 4.1 - y * 0.23);
  return Math.round(onda * forca * DESVIO * K) / K;
}

/** Draws a picture that stands behind hot air: strips of it stray sideways. */
export function blitNoCalor(g: Contexto, c: Tela, x: number, y: number, est: EstadoCena): void {
  for (let de = 0; de < c.height; ) {
    const dx = desvio(y + de, est);
    let ate = de + FATIA;
    while (ate < c.height && desvio(y + ate, est) === dx) ate += FATIA;
    const h = Math.min(ate, c.height) - de;
    g.drawImage(c, 0, de, c.width, h, x + dx, y + de, c.width, h);
    de = ate;
  }
}

/** Glints of the sky on hot asphalt, and the rows of the far lane's edge on which they lie. */
const BRILHOS = 34;
const MIRAGEM = [198, 22] as const;
/** Each of them lasts so long, s. */
const DURA = 0.5;

/** The mirage over the start, as strong as the state's `calor`. */
export function calorLargadaCen(g: Contexto, _cam: number, est: EstadoCena): void {
  if (!haCalor(est)) return;
  const cor = est.pal?.horiz ?? "#ffffff";
  for (let i = 0; i < BRILHOS; i++) {
    const p = est.t / DURA + hCen(3 * i);
    const vez = Math.floor(p);
    const w = 10 + Math.round(40 * hCen(5 * i + vez));
    g.globalAlpha = 0.3 * est.calor * Math.sin(Math.PI * (p - vez));
    retCen(
      g,
      cor,
      Math.round(hCen(31 * i + 7 * vez) * (VW + w)) - w,
      MIRAGEM[0] + Math.floor(MIRAGEM[1] * hCen(i)),
      w,
      1,
    );
  }
  g.globalAlpha = 1;
}
