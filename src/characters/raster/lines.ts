export type Ponto = readonly [x: number, y: number];

/** Halves go upwards, as everywhere in these pictures. */
export const rnd = (v: number): number => Math.floor(v + 0.5);

/** The pixels of a straight line, both ends included. */
export function reta(xa: number, ya: number, xb: number, yb: number): Ponto[] {
  let [x, y] = [rnd(xa), rnd(ya)];
  const [fimX, fimY] = [rnd(xb), rnd(yb)];
  const dx = Math.abs(fimX - x);
  const dy = -Math.abs(fimY - y);
  const sx = x < fimX ? 1 : -1;
  const sy = y < fimY ? 1 : -1;
  const pixels: Ponto[] = [[x, y]];
  let e = dx + dy;
  while (x !== fimX || y !== fimY) {
    const e2 = 2 * e;
    if (e2 >= dy) {
      e += dy;
      x += sx;
    }
    if (e2 <= dx) {
      e += dx;
      y += sy;
    }
    pixels.push([x, y]);
  }
  return pixels;
}

const AMOSTRAS = 40;

/** A point of the Bézier curve of 2, 3 or 4 control points. */
function naCurva(pts: readonly Ponto[], t: number): Ponto {
  let nivel = pts;
  while (nivel.length > 1) {
    nivel = nivel
      .slice(1)
      .map(([x, y], i): Ponto => [nivel[i][0] + (x - nivel[i][0]) * t, nivel[i][1] + (y - nivel[i][1]) * t]);
  }
  return nivel[0];
}

const naDiagonal = ([xa, ya]: Ponto, [xb, yb]: Ponto): boolean => Math.abs(xa - xb) === 1 && Math.abs(ya - yb) === 1;

/** The pixels of a curve, one wide and without doubled corners. */
export function tracaCurva(pts: readonly Ponto[]): Ponto[] {
  const pixels: Ponto[] = [];
  for (let i = 0; i <= AMOSTRAS; i++) {
    const [cx, cy] = naCurva(pts, i / AMOSTRAS);
    const [x, y] = [Math.floor(cx), Math.floor(cy)];
    const antes = pixels[pixels.length - 1];
    if (antes) {
      const passo = Math.max(Math.abs(antes[0] - x), Math.abs(antes[1] - y));
      if (!passo) continue;
      if (passo > 1) pixels.push(...reta(...antes, x, y).slice(1, -1));
    }
    pixels.push([x, y]);
  }
  for (let i = 1; i < pixels.length - 1; ) {
    if (naDiagonal(pixels[i - 1], pixels[i + 1])) pixels.splice(i, 1);
    else i++;
  }
  return pixels;
}

/** A closed polygon with its corners cut off, as often as asked. */
export function suave(pts: readonly Ponto[], vezes = 2): readonly Ponto[] {
  for (let v = 0; v < vezes; v++) {
    const antes = pts;
    pts = antes.flatMap(([xa, ya], i): Ponto[] => {
      const [xb, yb] = antes[(i + 1) % antes.length];
      return [
        [0.75 * xa + 0.25 * xb, 0.75 * ya + 0.25 * yb],
        [0.25 * xa + 0.75 * xb, 0.25 * ya + 0.75 * yb],
      ];
    });
  }
  return pts;
}
