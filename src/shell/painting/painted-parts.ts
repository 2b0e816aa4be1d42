import { canvasDe, LIDA, type Tela } from "../../platform";

/** A rectangle of a picture, px. */
export interface Parte {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** Narrower gaps cost less than drawing one part more. */
const VAO_MIN = 64;

/**
 * The parts of a picture in which anything is painted, from left to right; its frames share them. A light tower stands in
 * a lot of open sky, and a graphics card takes as long for that as for the tower.
 */
export function partesPintadas(quadros: readonly Tela[]): Parte[] {
  const { width: W, height: H } = quadros[0];
  const [, g] = canvasDe(W, H, LIDA);
  for (const c of quadros) g.drawImage(c, 0, 0);
  const { data } = g.getImageData(0, 0, W, H);
  const pintado = (x: number, y: number): boolean => data[4 * (y * W + x) + 3] > 0;

  const partes: Parte[] = [];
  for (let x = 0; x < W; x++) {
    let topo = 0;
    while (topo < H && !pintado(x, topo)) topo++;
    if (topo === H) continue;
    let base = H;
    while (!pintado(x, base - 1)) base--;
    const p = partes.at(-1);
    if (!p || x - p.x - p.w >= VAO_MIN) {
      partes.push({ x, y: topo, w: 1, h: base - topo });
      continue;
    }
    const y = Math.min(p.y, topo);
    Object.assign(p, { y, w: x + 1 - p.x, h: Math.max(p.y + p.h, base) - y });
  }
  return partes;
}
