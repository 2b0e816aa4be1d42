import type { Masc } from "./mask";
import { luzEm, type Normal } from "./normals";
import type { Quadro } from "./tone-buffer";

type Desvio = readonly [dx: number, dy: number];

export interface Pintura {
  mat: number;
  /** One tone for everything: no shading, no clean-up. */
  tom?: number;
  normal?: Normal;
  /** Without a normal: an upright cylinder, a ball, a lying cylinder or something flat. */
  perfil?: "cil" | "esf" | "cilH" | "plano";
  nx?: number;
  ny?: number;
  /** How much an upright cylinder bends along its height. */
  kv?: number;
  /** Added to the light that falls on it. */
  luz?: number;
  /** From this much light on it shines. */
  brilho?: number;
  min?: number;
  max?: number;
  cortes?: readonly [number, number, number];
  /** Raised edges: 1, or 2 with a shining one. */
  relevo?: number;
  /** False: lone pixels stay. */
  limpa?: boolean;
  /** Tone of the line towards what lies beneath. */
  contorno?: number;
  contornoDir?: "h" | "v" | "baixo" | "cima";
  /** The line is drawn towards these pieces only, or never towards those. */
  contornoSo?: readonly number[];
  contornoNao?: readonly number[];
  contornoFn?: (x: number, y: number) => boolean;
  /** Where its shadow falls, and the lightest tone in it. */
  sombra?: readonly Desvio[];
  sombraSo?: readonly number[];
  sombraMin?: number;
}

const CORTES = [0.8, 0.43, 0.1] as const;

const DIREITA: Desvio = [1, 0];
const ESQUERDA: Desvio = [-1, 0];
const ABAIXO: Desvio = [0, 1];
const ACIMA: Desvio = [0, -1];
export const VIZINHOS = [DIREITA, ESQUERDA, ABAIXO, ACIMA] as const;

const LADOS_DO_CONTORNO = {
  h: [DIREITA, ESQUERDA],
  v: [ABAIXO, ACIMA],
  baixo: [ABAIXO],
  cima: [ACIMA],
} as const;

/** From this tone on a pixel is a drawn line: light and shadow leave it alone. */
export const LINHA = 5;
const FUNDO = 4;
const FORA = -1;

/** The tones of one piece, for the box of its mask only. */
interface Tons {
  w: number;
  h: number;
  t: Int8Array;
}

/** Place of each pixel within its run of pixels, -1 to 1, along the rows or the columns. */
function aoLongo({ w, h, t }: Tons, emColunas: boolean): Float64Array {
  const lugar = new Float64Array(w * h);
  const [linhas, passos] = emColunas ? [w, h] : [h, w];
  const i = (linha: number, p: number): number => (emColunas ? p * w + linha : linha * w + p);
  for (let linha = 0; linha < linhas; linha++) {
    for (let p = 0; p < passos; p++) {
      if (t[i(linha, p)] === FORA) continue;
      const a = p;
      while (p + 1 < passos && t[i(linha, p + 1)] !== FORA) p++;
      const n = p - a + 1;
      for (let q = a; q <= p; q++) lugar[i(linha, q)] = n < 2 ? 0 : (2 * (q - a + 0.5)) / n - 1;
    }
  }
  return lugar;
}

/** The light on each pixel of a shape without a normal, from where it lies in the shape. */
function luzDoPerfil(tons: Tons, o: Pintura): (i: number) => number {
  const { perfil = "cil", nx = 0, ny = 0, kv = 0 } = o;
  if (perfil === "plano") {
    const plana = luzEm(nx, ny);
    return () => plana;
  }
  const u = aoLongo(tons, false);
  const v = aoLongo(tons, true);
  if (perfil === "esf") return (i) => luzEm(0.9 * u[i], 0.8 * v[i]);
  if (perfil === "cilH") return (i) => luzEm(nx, 0.97 * v[i]);
  return (i) => luzEm(0.97 * u[i], ny + v[i] * kv);
}

function ilumina(m: Masc, tons: Tons, o: Pintura): void {
  const { luz = 0, brilho = Infinity, min = 0, max = FUNDO, normal } = o;
  const [claro, meio, escuro] = o.cortes ?? CORTES;
  const { w, t } = tons;
  const doPerfil = normal ? null : luzDoPerfil(tons, o);
  for (let i = 0; i < t.length; i++) {
    if (t[i] === FORA) continue;
    const v = (doPerfil ? doPerfil(i) : normal!(m.x0 + (i % w) + 0.5, m.y0 + Math.floor(i / w) + 0.5)) + luz;
    const tom = v > brilho ? 0 : v > claro ? 1 : v > meio ? 2 : v > escuro ? 3 : 4;
    t[i] = Math.min(max, Math.max(min, tom));
  }
}

function emboca({ w, h, t }: Tons, relevo: number): void {
  const cheio = t.map((tom) => (tom === FORA ? 0 : 1));
  const borda = (x: number, y: number): boolean => x < 0 || y < 0 || x >= w || y >= h || !cheio[y * w + x];
  for (let y = 0, i = 0; y < h; y++) {
    for (let x = 0; x < w; x++, i++) {
      if (!cheio[i]) continue;
      if (borda(x - 1, y) || borda(x, y - 1)) t[i] = Math.max(relevo >= 2 ? 0 : 1, t[i] - 1);
      else if (borda(x + 1, y) || borda(x, y + 1)) t[i] = Math.min(FUNDO, t[i] + 1);
    }
  }
}

/** A lone pixel takes the tone that most of its neighbours have, the lighter one of two. */
function tiraPontos({ w, h, t }: Tons): void {
  const antes = t.slice();
  const tomEm = (x: number, y: number): number => (x < 0 || y < 0 || x >= w || y >= h ? FORA : antes[y * w + x]);
  for (let y = 0, i = 0; y < h; y++) {
    for (let x = 0; x < w; x++, i++) {
      const tom = antes[i];
      if (tom === FORA || tomEm(x + 1, y) === tom || tomEm(x - 1, y) === tom) continue;
      if (tomEm(x, y + 1) === tom || tomEm(x, y - 1) === tom) continue;
      const votos = [0, 0, 0, 0, 0];
      let n = 0;
      for (const [dx, dy] of VIZINHOS) {
        const outro = tomEm(x + dx, y + dy);
        if (outro === FORA) continue;
        votos[outro]++;
        n++;
      }
      if (n >= 3) t[i] = votos.indexOf(Math.max(...votos));
    }
  }
}

/** Index of a neighbour that an earlier piece painted, or -1. */
function vizinhoDeBaixo(Q: Quadro, m: Masc, x: number, y: number, [dx, dy]: Desvio): number {
  const [vx, vy] = [x + dx, y + dy];
  if (vx < 0 || vy < 0 || vx >= Q.W || vy >= Q.H || m.tem(vx, vy)) return -1;
  const i = vy * Q.W + vx;
  return Q.pc[i] ? i : -1;
}

function contorna(Q: Quadro, m: Masc, { w, t }: Tons, o: Pintura): void {
  const lados: readonly Desvio[] = o.contornoDir ? LADOS_DO_CONTORNO[o.contornoDir] : VIZINHOS;
  m.cada((x, y) => {
    if (o.contornoFn && !o.contornoFn(x, y)) return;
    const toca = lados.some((lado) => {
      const i = vizinhoDeBaixo(Q, m, x, y, lado);
      if (i < 0) return false;
      return (!o.contornoSo || o.contornoSo.includes(Q.pc[i])) && !o.contornoNao?.includes(Q.pc[i]);
    });
    if (toca) t[(y - m.y0) * w + x - m.x0] = o.contorno!;
  });
}

function sombreia(Q: Quadro, m: Masc, { sombra = [], sombraSo, sombraMin = 2 }: Pintura): void {
  const marcas = Q.rascunho;
  const alvos: number[] = [];
  m.cada((x, y) => {
    for (const desvio of sombra) {
      const i = vizinhoDeBaixo(Q, m, x, y, desvio);
      if (i < 0 || marcas[i] || Q.tom[i] >= LINHA || (sombraSo && !sombraSo.includes(Q.pc[i]))) continue;
      marcas[i] = 1;
      alvos.push(i);
    }
  });
  for (const i of alvos) {
    Q.tom[i] = Math.min(FUNDO, Math.max(Q.tom[i] + 1, sombraMin));
    marcas[i] = 0;
  }
}

/** Paints a shape in a few flat tones over what is there; returns the number of the new piece. */
export function pinta(Q: Quadro, m: Masc, o: Pintura): number {
  const peca = ++Q.n;
  if (m.x1 < 0) return peca;
  const w = m.x1 - m.x0 + 1;
  const h = m.y1 - m.y0 + 1;
  const tons: Tons = { w, h, t: new Int8Array(w * h).fill(FORA) };
  m.cada((x, y) => {
    tons.t[(y - m.y0) * w + x - m.x0] = o.tom ?? 0;
  });
  if (o.tom === undefined) ilumina(m, tons, o);
  if (o.relevo) emboca(tons, o.relevo);
  if (o.tom === undefined && o.limpa !== false) tiraPontos(tons);
  if (o.contorno) contorna(Q, m, tons, o);
  m.cada((x, y) => {
    const i = y * Q.W + x;
    Q.mat[i] = o.mat;
    Q.tom[i] = tons.t[(y - m.y0) * w + x - m.x0];
    Q.pc[i] = peca;
  });
  // Its own pixels are never in their shadow, so it may be written first.
  if (o.sombra) sombreia(Q, m, o);
  return peca;
}
