import type { Vidros } from "../../art";
import type { Contexto, Tela } from "../../platform";

const FUMO = [18, 22, 30];
/** A broad and a thin reflection every so many art pixels along the diagonal. */
const PERIODO = 46;
const BRILHO = 34;

function noReflexo(x: number, y: number): boolean {
  const fase = (x + 0.9 * y) % PERIODO;
  return fase < 4 || (fase > 9 && fase < 11);
}

/** Turns the glass of a body into smoked acrylic. */
export function acrilicoNaJanela(c: Tela, g: Contexto, v: Vidros | null): void {
  if (!v) return;
  const { width: w, height: h } = c;
  const imagem = g.getImageData(0, 0, w, h);
  const p = imagem.data;
  for (let y = 0, n = 0; y < h; y++) {
    for (let x = 0; x < w; x++, n++) {
      if (!v.vidro[n]) continue;
      const brilho = noReflexo(x, y) ? BRILHO : 0;
      for (let k = 0; k < 3; k++) p[n * 4 + k] = Math.round(0.55 * p[n * 4 + k] + 0.45 * FUMO[k] + brilho);
    }
  }
  g.putImageData(imagem, 0, 0);
}

/** Every sixth pixel of the windows' edge holds a rivet. */
const CADA = 6;
const REBITE = [232, 236, 240];
const SOMBRA = [70, 74, 82];

/** Rivets the acrylic to its frame. */
export function rebitesNaJanela(c: Tela, g: Contexto, v: Vidros | null): void {
  if (!v) return;
  const { width: w, height: h } = c;
  const { vidro } = v;
  const imagem = g.getImageData(0, 0, w, h);
  let borda = 0;
  for (let y = 2; y < h - 2; y++) {
    for (let x = 2; x < w - 2; x++) {
      const n = y * w + x;
      if (!vidro[n] || (vidro[n - 1] && vidro[n + 1] && vidro[n - w] && vidro[n + w])) continue;
      if (borda++ % CADA) continue;
      imagem.data.set(REBITE, n * 4);
      if (vidro[n + 1]) imagem.data.set(SOMBRA, n * 4 + 4);
    }
  }
  g.putImageData(imagem, 0, 0);
}
