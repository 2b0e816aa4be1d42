/*
 * Draws rain over the finished frame: a dark tint, then slanted streaks from a pool of drops that
 * lives across frames. Each call fits the pool to the strength, moves the drops by `dt` seconds
 * and strokes them in one path.
 */
import { K } from "../../platform";
import { lerp } from "../../core";
import { g0, VH, VW } from "../../shell";

interface Gota {
  x: number;
  y: number;
  /** Length, px, and speed, px/s. */
  l: number;
  v: number;
}

/** Kept from frame to frame. */
const gotasHub: Gota[] = [];

const sorteia = (de: number, ate: number): number => lerp(de, ate, Math.random());
const nova = (): Gota => ({ x: sorteia(0, VW + 40), y: sorteia(0, VH), l: sorteia(6, 13), v: sorteia(240, 360) });

/** Rain over a place of the city, of a strength 0..1. */
export function chuvaNaTela(k: number, dt: number): void {
  g0.setTransform(K, 0, 0, K, 0, 0);
  g0.fillStyle = `rgba(20,32,60,${0.08 + 0.12 * k})`;
  g0.fillRect(0, 0, VW, VH);

  // Strength 0.5 gives 105 drops; surplus ones are cut from the end.
  const quantas = Math.round(50 + 110 * k);
  while (gotasHub.length < quantas) gotasHub.push(nova());
  gotasHub.length = quantas;

  g0.strokeStyle = "rgba(190,210,255,.3)";
  g0.lineWidth = 1;
  g0.beginPath();
  for (const g of gotasHub) {
    g.y += g.v * dt;
    g.x -= 0.3 * g.v * dt;
    // A drop that leaves below or to the left is reused just above the top edge.
    if (g.y > VH || g.x < -10) Object.assign(g, { x: sorteia(0, VW + 40), y: -10 });
    const [x, y] = [Math.round(g.x), Math.round(g.y)];
    g0.moveTo(x, y);
    g0.lineTo(x - 0.3 * g.l, y + g.l);
  }
  g0.stroke();
}
