import { type Contexto, hexRgb, type Tela } from "../../platform";
import { rngCen, type PaletaCena, canvasOpacoCen, retCen } from "../../shell";
import { CEN_CHAO_H, CEN_CHAO_P, CEN_CHAO_Y } from "./ground-rows";

export interface OpcoesTextura {
  base: string;
  seed?: number;
  /** Strength of blotches and grain. */
  manchas: number;
  grao: number;
  /** Chance of a stone, and how far it stands out. */
  pedras: number;
  claro: number;
  /** Haze at the far edge. */
  haze?: number;
}

export interface Textura {
  c: Tela;
  g: Contexto;
  P: number;
  H: number;
}

/** Smooth noise of one cell size; it repeats every period of the ground. */
function ruido(r: () => number, celula: number): (x: number, y: number) => number {
  const colunas = Math.round(CEN_CHAO_P / celula);
  const linhas = Math.ceil(CEN_CHAO_H / celula) + 2;
  const v = Float64Array.from({ length: colunas * linhas }, r);
  const curva = Array.from({ length: celula }, (_, i) => (i / celula) ** 2 * (3 - (2 * i) / celula));
  return (x, y) => {
    const cx = Math.floor(x / celula);
    const cy = Math.floor(y / celula);
    const sx = curva[x - cx * celula];
    const sy = curva[y - cy * celula];
    const esq = cy * colunas + (cx % colunas);
    const dir = cy * colunas + ((cx + 1) % colunas);
    const [a, b, c, d] = [v[esq], v[dir], v[esq + colunas], v[dir + colunas]];
    return a + (b - a) * sx + (c - a) * sy + (a - b - c + d) * sx * sy;
  };
}

/** Rows that are worked out in one go. */
const LINHAS_POR_VEZ = 40;

/**
 * Asphalt or concrete, with a pause every so many rows: blotches, grain and stones, all of them stronger towards the
 * viewer.
 */
export function* texturaChaoCen(Pal: PaletaCena, op: OpcoesTextura): Generator<void, Textura> {
  const { base, seed = 5, manchas, grao, pedras, claro, haze = 0.22 } = op;
  const [P, H] = [CEN_CHAO_P, CEN_CHAO_H];
  const [c, g] = canvasOpacoCen(P, H);
  const r = rngCen(seed);
  const largo = ruido(r, 60);
  const fino = ruido(r, 15);
  const cor = hexRgb(base);
  const longe = hexRgb(Pal.nevoa);
  const pontos = g.createImageData(P, H);
  const { data } = pontos;

  for (let y = 0, i = 0; y < H; y++) {
    if (y && y % LINHAS_POR_VEZ === 0) yield;
    const p = y / H;
    const h = (1 - p) ** 3 * haze;
    const forcaGrao = grao * (0.55 + 0.6 * p);
    for (let x = 0; x < P; x++) {
      let k = (largo(x, y) - 0.5) * manchas + (fino(x, y) - 0.5) * manchas * 0.6 + (r() - 0.5) * forcaGrao;
      const sp = r();
      if (sp < pedras * (0.5 + p)) k += claro;
      else if (sp > 1 - pedras) k -= 0.7 * claro;
      for (let canal = 0; canal < 3; canal++) {
        const v = cor[canal] * (1 + k);
        data[i++] = v + (longe[canal] - v) * h;
      }
      data[i++] = 255;
    }
  }
  g.putImageData(pontos, 0, 0);
  return { c, g, P, H };
}

/** Fills a rectangle of a texture; what passes the right edge enters at the left. */
export function emVolta(g: Contexto, x: number, y: number, w: number, h: number): void {
  g.fillRect(x, y, w, h);
  if (x + w > CEN_CHAO_P) g.fillRect(x - CEN_CHAO_P, y, w, h);
}

/** Wandering cracks, lit along their upper edge when `claro` is given. */
export function trincasCen(
  g: Contexto,
  r: () => number,
  n: number,
  cor: string,
  claro: string | null,
  P: number,
  H: number,
): void {
  for (let i = 0; i < n; i++) {
    let x = r() * P;
    let y = 6 + r() * (H - 12);
    const passos = 10 + Math.floor(r() * 30);
    for (let k = 0; k < passos; k++) {
      retCen(g, cor, Math.round(x), Math.round(y), 1, 1);
      if (claro && k % 3 === 0) {
        retCen(g, claro, Math.round(x), Math.round(y) - 1, 1, 1);
      }
      x += 1 + r() * 1.5;
      y += (r() - 0.5) * 2.2;
      if (x >= P) x -= P;
    }
  }
}

/** A painted line: screen row, height, colour and, where it is dashed, dash and gap. */
export type LinhaDoChao = readonly [y: number, h: number, cor: string, traco?: readonly [number, number]];

export function linhasChaoCen(g: Contexto, linhas: readonly LinhaDoChao[]): void {
  for (const [y, h, cor, [traco, vao] = [CEN_CHAO_P, 0]] of linhas) {
    g.fillStyle = cor;
    for (let x = 0; x < CEN_CHAO_P; x += traco + vao) g.fillRect(x, y - CEN_CHAO_Y, traco, h);
  }
}
