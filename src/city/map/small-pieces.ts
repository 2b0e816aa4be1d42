import type { Contexto } from "../../platform";
import { pxDisco } from "../../shell";
import { pxR, pxRets, tomCor } from "../art";

// What the map is strewn with, seen from above.

const VIDRO = "#1a2230";
const BORRACHA = "#1b1a20";

/** A car, 11 × 6 and facing right, or 6 × 11 and facing up. */
export function carroMapa(g: Contexto, x: number, y: number, cor: string, deitado = false): void {
  const [w, h] = deitado ? [6, 11] : [11, 6];
  const teto = tomCor(cor, 1.18);
  pxRets(
    g,
    [
      [1, 1, w, h, "#00000066"],
      [0, 0, w, h, tomCor(cor, 0.62)],
      [0.5, 0.5, w - 1, h - 1, cor],
      ...(deitado
        ? ([
            [1, 2, 4, 2, VIDRO],
            [1, 7, 4, 1.5, VIDRO],
            [1, 4, 4, 3, teto],
          ] as const)
        : ([
            [2, 1, 1.5, 4, VIDRO],
            [7, 1, 2, 4, VIDRO],
            [3.5, 1, 3.5, 4, teto],
          ] as const)),
    ],
    x,
    y,
  );
}

/** A plot with its kerb, lit from the upper left. */
export function loteMapa(g: Contexto, x: number, y: number, w: number, h: number, piso: string): void {
  pxR(g, x - 1, y - 1, w + 2, h + 2, "#4a4852");
  pxR(g, x, y, w, h, piso);
  pxR(g, x, y, w, 1, tomCor(piso, 1.14));
  pxR(g, x, y, 1, h, tomCor(piso, 1.08));
}

/** A loose tyre around (x, y); the ground shows through it. */
export function pneuCima(g: Contexto, x: number, y: number, chao: string): void {
  pxR(g, x - 2, y - 1, 5, 3, BORRACHA);
  pxR(g, x - 1, y - 2, 3, 5, BORRACHA);
  pxR(g, x - 0.5, y - 0.5, 1.5, 1.5, chao);
  pxR(g, x - 1.5, y - 1.5, 1, 0.5, "#3a3942");
}

/** A stack of n tyres seen from the side; (x, y) is the corner of the lowest. */
export function pneusLado(g: Contexto, x: number, y: number, n: number): void {
  for (let i = 0; i < n; i++) {
    pxR(g, x, y - 2.5 * i, 7, 2.5, BORRACHA);
    pxR(g, x + 0.5, y - 2.5 * i + 0.5, 6, 0.5, "#3c3b44");
  }
}

/** A flat roof. */
export function telhado(g: Contexto, x: number, y: number, w: number, h: number, cor: string, escuro: string): void {
  pxR(g, x + 2, y + 3, w, h, "#0006");
  pxR(g, x, y, w, h, escuro);
  pxR(g, x + 1, y + 1, w - 2, h - 3, cor);
  pxR(g, x + 1, y + 1, w - 2, 1, "#ffffff22");
}

export function arvore(g: Contexto, x: number, y: number, r: number): void {
  pxDisco(g, x + 1, y + 2, r, "#0005");
  pxDisco(g, x, y, r, "#1f5a2e");
  pxDisco(g, x - 1, y - 1, r - 1, "#2f7a3e");
  const meio = Math.ceil(r / 2);
  pxR(g, x - meio, y - meio, 2, 2, "#4c9a52");
}
