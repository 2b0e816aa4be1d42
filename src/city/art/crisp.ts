import type { Contexto } from "../../platform";

// Shapes on the half-pixel grid of the place art: the canvas's own curves and slanted edges come out smoothed.
// Each pixel is filled once, so translucent colours stay even.

export type Ponto = readonly [x: number, y: number];

/** First half pixel whose middle lies right of v. */
const meioPx = (v: number): number => Math.ceil(2 * v - 0.5) / 2;

/** Filled polygon; the last point joins the first. */
export function poligono(g: Contexto, cor: string | CanvasGradient, pontos: readonly Ponto[]): void {
  const ys = pontos.map((p) => p[1]);
  const fim = meioPx(Math.max(...ys));
  g.fillStyle = cor;
  for (let y = meioPx(Math.min(...ys)); y < fim; y += 0.5) {
    const meio = y + 0.25;
    const cortes: number[] = [];
    pontos.forEach(([xa, ya], i) => {
      const [xb, yb] = pontos[(i + 1) % pontos.length];
      if (ya <= meio !== yb <= meio) cortes.push(xa + ((meio - ya) / (yb - ya)) * (xb - xa));
    });
    cortes.sort((a, b) => a - b);
    for (let i = 0; i + 1 < cortes.length; i += 2) {
      const x = meioPx(cortes[i]);
      g.fillRect(x, y, meioPx(cortes[i + 1]) - x, 0.5);
    }
  }
}

/** Filled ellipse with the radii rx and ry. */
export function elipse(g: Contexto, cor: string, cx: number, cy: number, rx: number, ry: number): void {
  g.fillStyle = cor;
  for (let y = meioPx(cy - ry); y < cy + ry; y += 0.5) {
    const dy = (y + 0.25 - cy) / ry;
    if (Math.abs(dy) >= 1) continue;
    const meia = rx * Math.sqrt(1 - dy * dy);
    const x = meioPx(cx - meia);
    g.fillRect(x, y, meioPx(cx + meia) - x, 0.5);
  }
}

/** Filled box with round corners. */
export function caixaRedonda(g: Contexto, cor: string, x: number, y: number, w: number, h: number, r: number): void {
  for (const cx of [x + r, x + w - r]) for (const cy of [y + r, y + h - r]) elipse(g, cor, cx, cy, r, r);
  g.fillRect(x + r, y, w - 2 * r, h);
  g.fillRect(x, y + r, w, h - 2 * r);
}

/** Line through the points, `esp` wide. */
export function traco(g: Contexto, cor: string | CanvasGradient, esp: number, pontos: readonly Ponto[]): void {
  const larg = Math.max(0.5, Math.round(2 * esp) / 2);
  g.fillStyle = cor;
  let ultimo = "";
  for (let i = 1; i < pontos.length; i++) {
    const [xa, ya] = pontos[i - 1];
    const [xb, yb] = pontos[i];
    const deitado = Math.abs(xb - xa) >= Math.abs(yb - ya);
    const passos = Math.max(1, Math.ceil(2 * Math.max(Math.abs(xb - xa), Math.abs(yb - ya))));
    for (let n = 0; n <= passos; n++) {
      let x = xa + ((xb - xa) * n) / passos;
      let y = ya + ((yb - ya) * n) / passos;
      // Along the way one half pixel a step, across it the line's width.
      const onde = (deitado ? "x" : "y") + Math.floor(2 * (deitado ? x : y));
      if (onde === ultimo) continue;
      ultimo = onde;
      x = deitado ? Math.floor(2 * x) / 2 : Math.round(2 * (x - larg / 2)) / 2;
      y = deitado ? Math.round(2 * (y - larg / 2)) / 2 : Math.floor(2 * y) / 2;
      g.fillRect(x, y, deitado ? 0.5 : larg, deitado ? larg : 0.5);
    }
  }
}

/** Points of a quadratic curve, for `traco`. */
export const curva = ([xa, ya]: Ponto, [xc, yc]: Ponto, [xb, yb]: Ponto, partes = 24): Ponto[] =>
  Array.from({ length: partes + 1 }, (_, i) => {
    const t = i / partes;
    const u = 1 - t;
    return [u * u * xa + 2 * u * t * xc + t * t * xb, u * u * ya + 2 * u * t * yc + t * t * yb];
  });

/** Points of an ellipse's outline from angle a to b, for `traco`. */
export const arco = (cx: number, cy: number, rx: number, ry: number, a = 0, b = 2 * Math.PI, partes = 32): Ponto[] =>
  Array.from({ length: partes + 1 }, (_, i) => {
    const t = a + ((b - a) * i) / partes;
    return [cx + rx * Math.cos(t), cy + ry * Math.sin(t)];
  });

/** Points of a cubic curve, for `traco`. */
export const curvaCubica = ([xa, ya]: Ponto, [xc, yc]: Ponto, [xd, yd]: Ponto, [xb, yb]: Ponto, partes = 32): Ponto[] =>
  Array.from({ length: partes + 1 }, (_, i) => {
    const t = i / partes;
    const u = 1 - t;
    const [a, c, d, b] = [u * u * u, 3 * u * u * t, 3 * u * t * t, t * t * t];
    return [a * xa + c * xc + d * xd + b * xb, a * ya + c * yc + d * yd + b * yb];
  });
