import { type Contexto, K } from "../../platform";

/**
 * A picture drawn (dx, dy) scene units beside its place leaves strips of the frame before at two edges: its own last
 * row and column are drawn out over them.
 */
export function fechaBordas(g: Contexto, dx: number, dy: number): void {
  const { canvas } = g;
  const { width: w, height: h } = canvas;
  const [x, y] = [dx, dy].map((v) => Math.ceil(Math.abs(v) * K));
  g.save();
  g.setTransform(1, 0, 0, 1, 0, 0);
  if (x) g.drawImage(canvas, dx > 0 ? x : w - x - 1, 0, 1, h, dx > 0 ? 0 : w - x, 0, x, h);
  if (y) g.drawImage(canvas, 0, dy > 0 ? y : h - y - 1, w, 1, 0, dy > 0 ? 0 : h - y, w, y);
  g.restore();
}
