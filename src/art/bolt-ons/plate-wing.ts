/*
 * Paints one bolt-on part at a car's tail, in a form that depends on the car. The exported painter
 * looks up the car's anchors, draws nothing without them, derives light and shade from the wing
 * colour and hands all this to one of three private painters. Two of these also read the body's
 * upper contour from `top`. Smaller x lies further back and smaller y higher up, and later strokes
 * cover earlier ones.
 */
import type { Contexto } from "../../platform";
import { modeloDe } from "../../core";
import { CARS } from "../../catalogue";
import { pxLinha, pxText } from "../../shell";
import { type DadosVisuais, dadosVisuais } from "../anchors";
import type { Ponto } from "../measure/silhouette";
import { clareia, escurece, poligonoA, pxA } from "../drawing/primitives";
import { CONTORNO_ASA, perfilAsa } from "./wing-section";

// The same part takes three shapes: the engine lid propped open, a wing on two feet, or a bent riveted plate.

/** Modern saloons wear the wing on two feet. */
export const ASA_PEDESTAL = ["astra", "varsa", "kensei", "temporal", "marola", "soberano"];

/** Wing colour, its light and its shade. */
interface Tons {
  cor: string;
  luz: string;
  sombra: string;
}

/** How far the engine lid stands open, rad. */
const TAMPA_ABRE = 0.7;

/**
 * Turns a strip of the body's contour about its front end, the hinge. A point 40 px behind the
 * hinge at equal height lands about 31 px behind it and 26 px above.
 */
function tampaDoMotor(g: Contexto, { tampa: [tx, ty], top, W }: DadosVisuais, { cor, luz, sombra }: Tons): void {
  const x0 = Math.max(0, tx - 4);
  const x1 = tx + 44;
  const hx = x1;
  const hy = top[Math.min(W - 1, x1)];
  const [cos, sen] = [Math.cos(TAMPA_ABRE), Math.sin(TAMPA_ABRE)];
  const gira = ([x, y]: Ponto): Ponto => [hx + (x - hx) * cos - (y - hy) * sen, hy + (x - hx) * sen + (y - hy) * cos];
  const borda: Ponto[] = [];
  for (let x = x0; x <= x1; x += 2) borda.push([x, top[Math.min(W - 1, x)]]);

  poligonoA(g, [...borda, [x1, hy + 10], [x0 + 4, ty + 10]], () => "#121116");
  for (const [x, y] of [
    [x0 + 8, ty + 4],
    [x0 + 16, ty + 6],
  ]) {
    pxA(g, x, y, 5, 2, "#5d636e");
    pxA(g, x, y, 5, 1, "#a4abb6");
  }
  // The inner edge is shifted before it turns, so the thickness tilts with the lid. Reversed, it
  // closes the polygon without crossing itself.
  const dentro = borda.map(([x, y]): Ponto => gira([x + 3, y + 7])).reverse();
  poligonoA(g, [...borda.map(gira), ...dentro], (_x, y, naBorda) =>
    naBorda ? CONTORNO_ASA : y < hy - 18 ? luz : y > hy - 6 ? sombra : cor,
  );
  const [ex, ey] = gira([x0 + 6, ty]);
  pxLinha(g, x0 + 6, ty + 6, ex, ey + 3, CONTORNO_ASA, 3);
  pxLinha(g, x0 + 6, ty + 6, ex, ey + 3, "#c8ccd4");
}

function asaEmPedestais(g: Contexto, { tampa: [tx], top, W }: DadosVisuais, { cor, luz }: Tons): void {
  const [xa, xb] = [tx + 8, tx + 34];
  const [ya, yb] = [top[Math.min(W - 1, xa)], top[Math.min(W - 1, xb)]];
  // Measured from the higher foot point, so the wing clears the body by the same amount wherever
  // the contour slopes.
  const yL = Math.min(ya, yb) - 15;
  const pe = (x: number, y0: number): void => {
    for (let y = yL + 3; y <= y0; y++) {
      // Each foot flares downwards: over 12 rows the width goes from 4 through 6 to 8.
      const w = 4 + Math.round(((y - yL - 3) / Math.max(1, y0 - yL - 3)) * 4);
      pxA(g, x - 1, y, w + 2, 1, CONTORNO_ASA);
      pxA(g, x, y, w, 1, y < yL + 6 ? luz : cor);
      pxA(g, x, y, 1, 1, luz);
    }
  };
  // This foot comes before the wing, which hides its top; the other comes after and overlaps the
  // wing.
  pe(xb - 2, yb);
  perfilAsa(g, tx - 10, yL + 2, 52, 6, 4, cor, luz);
  pe(xa - 2, ya);
  pxA(g, tx - 12, yL - 5, 7, 13, CONTORNO_ASA);
  pxA(g, tx - 11, yL - 4, 5, 11, "#1d1d22");
  pxA(g, tx - 11, yL - 4, 5, 1, "#4a4a54");
}

function rebites(g: Contexto, [x0, y0]: Ponto, [x1, y1]: Ponto, partes: number): void {
  // Both ends are skipped, so edges that share a corner don't crowd rivets there: 4 parts give 3
  // rivets.
  for (let i = 1; i < partes; i++) {
    const x = Math.round(x0 + ((x1 - x0) * i) / partes);
    const y = Math.round(y0 + ((y1 - y0) * i) / partes) + 2;
    pxA(g, x, y, 1, 1, "#f2f4f8");
    pxA(g, x + 1, y, 1, 1, CONTORNO_ASA);
  }
}

function chapaRebitada(g: Contexto, dados: DadosVisuais, { cor, luz, sombra }: Tons, num: number | " "): void {
  const { hatch, tampa, teto } = dados;
  const [bx, by] = hatch ? [teto[0] + 4, teto[1] + 2] : [tampa[0] - 1, tampa[1] + 1];
  const [alt, recuo, base] = hatch ? [22, 18, 26] : [28, 20, 28];
  const A: Ponto = [bx + base, hatch ? by + 1 : by - 3];
  const B: Ponto = [bx - 2, by + 1];
  const C: Ponto = [bx - recuo, by - alt];
  const D: Ponto = [bx + (hatch ? 2 : 4), by - alt + 2];
  for (const [w, tom] of [
    [4, CONTORNO_ASA],
    [2, "#5d636e"],
  ] as const) {
    pxLinha(g, B[0] + 1, B[1], C[0] - 1, C[1] - 2, tom, w);
  }
  poligonoA(g, [A, B, C, D], (_x, y, naBorda) =>
    naBorda ? CONTORNO_ASA : y < C[1] + 4 ? luz : y > by - 4 ? sombra : cor,
  );
  rebites(g, C, D, 4);
  rebites(g, D, A, 5);
  rebites(g, B, C, 5);
  // `A` is left out because it reaches far forward: without a hatch the number centres on `bx -
  // 6`, but with `A` it would move to about `bx + 2`.
  const x = Math.round((B[0] + C[0] + D[0]) / 3);
  const y = Math.round((B[1] + C[1] + D[1]) / 3) - 3;
  pxText(g, String(num), x + 1, y + 1, CONTORNO_ASA, 1, "center");
  pxText(g, String(num), x, y, "#f2f0e8", 1, "center");
}

/** The plate wing; its number is " " on a car without one. */
export function spoilerChapa(g: Contexto, id: string, cor: string, num: number | " "): void {
  const dados = dadosVisuais(id);
  if (!dados) return;
  const tons = { cor, luz: clareia(cor, 0.45), sombra: escurece(cor, 0.72) };
  // This test comes first, so it wins over both the model list and the hatch.
  if (CARS[id]?.pos === "traseira") tampaDoMotor(g, dados, tons);
  else if (ASA_PEDESTAL.includes(modeloDe(id)) && !dados.hatch) asaEmPedestais(g, dados, tons);
  else chapaRebitada(g, dados, tons, num);
}
