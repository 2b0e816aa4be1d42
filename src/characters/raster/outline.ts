/*
 * Turns a finished tone buffer into a canvas: pontosDe works out one packed colour per pixel,
 * outline included, and finaliza copies the bytes into an image of the same size.
 */
import { canvasDe, LIDA, type Tela } from "../../platform";
import type { Rgb } from "../colours/colour";
import type { Quadro } from "./tone-buffer";

/**
 * Places in a material's ramp, which therefore needs at least eight colours.
 */
const CONTRA_A_LUZ = 6;
const PARA_A_LUZ = 7;

/**
 * On a little-endian machine the bytes lie in memory as R, G, B, A, the order of image data. Red
 * [255, 0, 0] gives 0xff0000ff.
 */
const opaco = ([r, g, b]: Rgb): number => (0xff000000 | (b << 16) | (g << 8) | r) >>> 0;

/** Colours, and an outline around the whole figure that is lighter where the light comes from. */
export function pontosDe({ W, H, mat, tom, mats }: Quadro): Uint32Array {
  const pontos = new Uint32Array(W * H);
  const cores = mats.map((rampa) => rampa.map(opaco));
  for (let y = 0, i = 0; y < H; y++) {
    for (let x = 0; x < W; x++, i++) {
      if (mat[i]) pontos[i] = cores[mat[i]][tom[i]];
      else if (x + 1 < W && mat[i + 1]) pontos[i] = cores[mat[i + 1]][PARA_A_LUZ];
      else if (y + 1 < H && mat[i + W]) pontos[i] = cores[mat[i + W]][PARA_A_LUZ];
      else if (x > 0 && mat[i - 1]) pontos[i] = cores[mat[i - 1]][CONTRA_A_LUZ];
      else if (y > 0 && mat[i - W]) pontos[i] = cores[mat[i - W]][CONTRA_A_LUZ];
    }
  }
  return pontos;
}

export function finaliza(Q: Quadro): Tela {
  const [tela, g] = canvasDe(Q.W, Q.H, LIDA);
  const imagem = g.createImageData(Q.W, Q.H);
  imagem.data.set(new Uint8Array(pontosDe(Q).buffer));
  g.putImageData(imagem, 0, 0);
  return tela;
}
