import { canvasDe, emBranco, type Tela } from "../../platform";
import { OPACO, type Pixels } from "../measure/pixels";
import type { Rgb } from "../driver/driver-record";

/** The dark line around small pictures. */
const CONTORNO = [11, 10, 16, 255];

/** A picture sampled from a drawing by formula, with a dark line all round. */
export function pixelsContornados(
  w: number,
  h: number,
  cor: (x: number, y: number) => Rgb | null,
): Pixels & { data: Uint8ClampedArray } {
  const data = new Uint8ClampedArray(w * h * 4);
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const c = cor(x, y);
      if (c) data.set([...c, 255], (y * w + x) * 4);
    }
  }
  const cheio = new Uint8Array(w * h);
  for (let i = 0; i < cheio.length; i++) cheio[i] = data[i * 4 + 3] >= OPACO ? 1 : 0;
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const i = y * w + x;
      const perto = (x && cheio[i - 1]) || (x < w - 1 && cheio[i + 1]) || cheio[i - w] || cheio[i + w];
      if (!cheio[i] && perto) data.set(CONTORNO, i * 4);
    }
  }
  return { w, h, data };
}

/**
 * The picture under a key, drawn on the first call. Beyond `max` others the one drawn first goes; a canvas that came
 * out blank isn't kept.
 */
export function telaGuardada(
  tabela: Map<string, Tela>,
  max: number,
  chave: string,
  desenha: () => Pixels & { data: Uint8ClampedArray },
): Tela {
  const pronta = tabela.get(chave);
  if (pronta) return pronta;
  const { w, h, data } = desenha();
  const [c, g] = canvasDe(w, h);
  const pixels = g.createImageData(w, h);
  pixels.data.set(data);
  g.putImageData(pixels, 0, 0);
  if (emBranco(c)) return c;
  if (tabela.size > max) tabela.delete(tabela.keys().next().value!);
  tabela.set(chave, c);
  return c;
}
