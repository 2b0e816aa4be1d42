import type { Contexto } from "../../platform";
import type { Race } from "../../core";
import { pxCaixa, pxLarg, pxText } from "../../shell";

/** Seconds that a message lives, and scene units that it rises in each. */
const VIDA = 1.3;
const SOBE = 14;
const LINHA = 18;
const ALTURA = 16;

/** Draws the rising messages one under the other and ages them by the frame. What an alert says isn't said twice. */
export function desenhaAvisos(
  g: Contexto,
  R: Race,
  centro: (largura: number) => number,
  y: number,
  dt: number,
  alertas: readonly string[] = [],
): void {
  for (const p of R.pops) p.t += dt;
  R.pops = R.pops.filter((p) => p.t < VIDA);
  const novos = R.pops.filter((p) => !alertas.includes(p.txt));
  novos.forEach(({ txt, cor, t }, i) => {
    const w = pxLarg(txt, 2) + 10;
    const x = Math.round(centro(w) - w / 2);
    const topo = Math.round(y + i * LINHA - SOBE * t);
    g.globalAlpha = Math.min(1, 2 * (1 - t / VIDA));
    pxCaixa(g, x, topo, w, ALTURA, "#0b0a12", cor);
    pxText(g, txt, x + 5, topo + 3, cor, 2);
  });
  g.globalAlpha = 1;
}
