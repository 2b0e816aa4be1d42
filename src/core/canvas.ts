export type Tela = HTMLCanvasElement;
export type Contexto = CanvasRenderingContext2D;

/** Art pixels per scene unit. */
export const K = 2;

type Fabrica = (w: number, h: number) => Tela;

const noNavegador: Fabrica = (w, h) => {
  const c = document.createElement("canvas");
  c.width = w;
  c.height = h;
  return c;
};

let fabrica: Fabrica = noNavegador;

/** Tools and tests run without a page: they hand in a canvas of their own. */
export const usaFabricaDeTela = (f: Fabrica): void => {
  fabrica = f;
};

/** Every offscreen canvas of the game is made here. */
export function canvasDe(w: number, h: number): [Tela, Contexto] {
  const c = fabrica(w, h);
  const g = c.getContext("2d") as Contexto;
  g.imageSmoothingEnabled = false;
  return [c, g];
}

export const hexRgb = (cor: string): [number, number, number] => {
  const n = Number.parseInt(cor.slice(1, 7), 16);
  return [(n >> 16) & 255, (n >> 8) & 255, n & 255];
};

export const lumi = (r: number, g: number, b: number): number => 0.3 * r + 0.59 * g + 0.11 * b;
