import type { Contexto } from "../../platform";
import { VH, VW, movReduzidoArv } from "../../shell";

const DURA_MS = 1100;

/** The light over a place from the dead of night to the morning, one step after the other. */
const LUZES: readonly (readonly [cor: string, alfa: number])[] = [
  ["#0e0d15", 1],
  ["#0e0d15", 0.94],
  ["#17142b", 0.84],
  ["#2a1c40", 0.7],
  ["#5c2f4e", 0.54],
  ["#a8523a", 0.38],
  ["#ffb43a", 0.24],
  ["#ffe0a0", 0.12],
];

let desde = Number.NEGATIVE_INFINITY;

/** The player has slept: the next frames show the day break. */
export function amanheceAqui(): void {
  if (!movReduzidoArv()) desde = performance.now();
}

export function alvorada(g: Contexto): void {
  const luz = LUZES[Math.floor(((performance.now() - desde) / DURA_MS) * LUZES.length)];
  if (!luz) return;
  g.save();
  [g.fillStyle, g.globalAlpha] = luz;
  g.fillRect(0, 0, VW, VH);
  g.restore();
}
