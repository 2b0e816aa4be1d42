import { canvasDe, type Contexto, fazComTelas, type Tela } from "../../platform";
import { VW } from "../../shell";

/** Widest piece that any device can hold, px. */
const LARGURA = 1024;

/** Composed stretches by the texture that they are cut from, then by their left end. */
const feitos = new WeakMap<Tela, Map<number, readonly Tela[]>>();

/** A stretch of the course, px from the start line, and its rows on the screen. */
interface Trecho {
  de: number;
  ate: number;
  y: number;
  h: number;
}

function compoe({ de, ate, y, h }: Trecho, pinta: (g: Contexto) => void): Tela[] {
  const pecas: Tela[] = [];
  for (let x = de; x < ate; x += LARGURA) {
    const [c, g] = canvasDe(Math.min(LARGURA, ate - x), h);
    g.translate(-x, -y);
    pinta(g);
    pecas.push(c);
  }
  return pecas;
}

/**
 * Draws what lies at one place of the course and takes many small copies of `textura`: `pinta` composes it once, in px from
 * the start line, which is at screen x `base`.
 */
export function poeNoCurso(g: Contexto, base: number, textura: Tela, t: Trecho, pinta: (g: Contexto) => void): void {
  if (base + t.de >= VW || base + t.ate <= 0) return;
  let daTextura = feitos.get(textura);
  if (!daTextura) feitos.set(textura, (daTextura = new Map()));
  let pecas = daTextura.get(t.de);
  if (!pecas) {
    const { v, inteiro } = fazComTelas(() => compoe(t, pinta));
    pecas = v;
    if (inteiro) daTextura.set(t.de, v);
  }
  let x = base + t.de;
  for (const c of pecas) {
    if (x < VW && x + c.width > 0) g.drawImage(c, x, t.y);
    x += LARGURA;
  }
}
