import { canvasDe, type Contexto, emBranco, fazComTelas, OPACA, type Tela, vazioVelho } from "../../platform";
import type { EstadoCena } from "../../core";
import { tabelaDeArte } from "../../platform/canvas/art-reset";

/** What the venues keep between frames. */
export const CEN = {
  /** Sprites by everything that changes their picture. */
  spr: tabelaDeArte<Tela>("sprites de cenário"),
  /** State of the backdrop drawn last: wet asphalt and start tree read its palette and lights. */
  ultimo: null as EstadoCena | null,
};

let brancosDados = 0;

/** `inteiro` is false when a canvas or a stored sprite that went into `v` was blank: it may serve, not be kept. */
export function fazComSprites<T>(faz: () => T): { v: T; inteiro: boolean } {
  const antes = brancosDados;
  const { v, inteiro } = fazComTelas(faz);
  return { v, inteiro: inteiro && brancosDados === antes };
}

/** The sprite of a key, painted on the first request. A blank one is tried again after a while. */
export function sprCen(chave: string, w: number, h: number, pinta: (g: Contexto, c: Tela) => void): Tela {
  const pronto = CEN.spr.get(chave);
  if (pronto && !vazioVelho(pronto)) {
    if (emBranco(pronto)) brancosDados++;
    return pronto;
  }
  const { v: c, inteiro } = fazComSprites(() => {
    const [tela, g] = canvasDe(Math.max(1, Math.ceil(w)), Math.max(1, Math.ceil(h)));
    pinta(g, tela);
    return tela;
  });
  if (inteiro || emBranco(c)) CEN.spr.set(chave, c);
  return c;
}

/** Opaque canvas, smoothing off. */
export const canvasOpacoCen = (w: number, h: number): [Tela, Contexto] => canvasDe(w, h, OPACA);

/** Filled rectangle: what most of the scenery is painted with. */
export function retCen(g: Contexto, cor: string | CanvasPattern, x: number, y: number, w: number, h: number): void {
  g.fillStyle = cor;
  g.fillRect(x, y, w, h);
}

export function pxElipse(g: Contexto, cx: number, cy: number, rx: number, ry: number, cor: string): void {
  g.fillStyle = cor;
  for (let y = -ry; y <= ry; y++) {
    // The extra 0.6 makes small ellipses rounder than a plain threshold would.
    const w = Math.floor(rx * Math.sqrt(Math.max(0, 1 - (y * y) / (ry * ry + 0.6))));
    g.fillRect(cx - w, cy + y, 2 * w + 1, 1);
  }
}
