/** Where a picture stands on the page, and how much it is enlarged. */
export interface CaixaDesenho {
  x: number;
  y: number;
  w: number;
  h: number;
  escala: number;
}

/** The box of a canvas's picture, which fills its element as far as its shape allows and stands in the middle. */
export function caixaDesenho(tela: HTMLCanvasElement): CaixaDesenho {
  const { left, top, width, height } = tela.getBoundingClientRect();
  const escala = Math.min(width / tela.width, height / tela.height) || 1;
  const [w, h] = [tela.width * escala, tela.height * escala];
  return { x: left + (width - w) / 2, y: top + (height - h) / 2, w, h, escala };
}

/** The point of a canvas's picture under a pointer. */
export function pontoNoDesenho(tela: HTMLCanvasElement, e: MouseEvent): [x: number, y: number] {
  const { x, y, escala } = caixaDesenho(tela);
  return [(e.clientX - x) / escala, (e.clientY - y) / escala];
}
