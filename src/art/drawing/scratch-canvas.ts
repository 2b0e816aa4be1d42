import { type Contexto, canvasDe, emBranco, LIDA, type Tela } from "../../platform";

/**
 * A canvas for pictures that are painted often and thrown away at once, in the middle of a race: making a new one costs
 * more than painting it. Each call empties it.
 */
export function rascunho(): (w: number, h: number) => [Tela, Contexto] {
  let tela: [Tela, Contexto] | null = null;
  return (w, h) => {
    if (!tela || emBranco(tela[0])) return (tela = canvasDe(w, h, LIDA));
    const [c, g] = tela;
    if (c.width === w && c.height === h) g.clearRect(0, 0, w, h);
    else {
      c.width = w;
      c.height = h;
      g.imageSmoothingEnabled = false;
    }
    return tela;
  };
}
