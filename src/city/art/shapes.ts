import type { Contexto } from "../../platform";
import { sprBrilho } from "../../shell";
import { tomCor } from "./colours";

export function pxR(g: Contexto, x: number, y: number, w: number, h: number, cor: string): void {
  g.fillStyle = cor;
  g.fillRect(x, y, w, h);
}

/** Box with a vertical gradient, which runs from y0 to y1. */
export function degrade(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  de: string,
  ate: string,
  y0 = y,
  y1 = y + h,
): void {
  const tom = g.createLinearGradient(0, y0, 0, y1);
  tom.addColorStop(0, de);
  tom.addColorStop(1, ate);
  g.fillStyle = tom;
  g.fillRect(x, y, w, h);
}

/** Whatever is painted meanwhile is added to what is there, as light is. */
export function somaLuz(g: Contexto, luzes: () => void): void {
  g.save();
  g.globalCompositeOperation = "lighter";
  luzes();
  g.restore();
}

/** A filled box: x, y, width, height, colour. */
export type Ret = readonly [x: number, y: number, w: number, h: number, cor: string];

/** Boxes one over the other, moved by (dx, dy). */
export function pxRets(g: Contexto, rets: readonly Ret[], dx = 0, dy = 0): void {
  for (const [x, y, w, h, cor] of rets) pxR(g, x + dx, y + dy, w, h, cor);
}

/** Bevelled box, lit from the upper left. */
export function caixaHD(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  cor: string,
  o: { luz?: boolean; sombra?: boolean } = {},
): void {
  pxR(g, x, y, w, h, tomCor(cor, 0.42));
  pxR(g, x + 0.5, y + 0.5, w - 1, h - 1, cor);
  if (o.luz !== false) {
    const luz = tomCor(cor, 1.28);
    pxR(g, x + 0.5, y + 0.5, w - 1, 0.5, luz);
    pxR(g, x + 0.5, y + 0.5, 0.5, h - 1, luz);
  }
  if (o.sombra !== false) {
    const sombra = tomCor(cor, 0.72);
    pxR(g, x + 0.5, y + h - 1, w - 1, 0.5, sombra);
    pxR(g, x + w - 1, y + 0.5, 0.5, h - 1, sombra);
  }
}

/** Adds a soft glow around (x, y). */
export function brilhoEm(g: Contexto, x: number, y: number, cor: string, r: number, a = 1): void {
  g.save();
  g.globalCompositeOperation = "lighter";
  g.globalAlpha = a;
  g.drawImage(sprBrilho(cor, r), Math.round(x - r), Math.round(y - r));
  g.restore();
}
