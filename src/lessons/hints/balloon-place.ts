import { clamp } from "../../core";

export interface Retangulo {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

type Tamanho = readonly [x: number, y: number];

const VAO = 10;
const MARGEM = 8;
/** The focus frame stands this far around its target, and this far inside the window. */
const FOLGA = 6;
const DENTRO = 3;
/** Targets taller than this share of the window have the balloon beside them. */
const ALTO = 0.45;

/** Too small to point at, or not on the screen. */
export const foraDaTela = (r: Retangulo, [W, H]: Tamanho): boolean =>
  r.right - r.left < 2 || r.bottom - r.top < 2 || r.bottom <= 4 || r.top >= H - 4 || r.right <= 4 || r.left >= W - 4;

export const quadroDe = (r: Retangulo, [W, H]: Tamanho): Retangulo => ({
  left: Math.max(DENTRO, r.left - FOLGA),
  top: Math.max(DENTRO, r.top - FOLGA),
  right: Math.min(W - DENTRO, r.right + FOLGA),
  bottom: Math.min(H - DENTRO, r.bottom + FOLGA),
});

const coberto = (q: Retangulo, [x, y]: Tamanho, [bw, bh]: Tamanho): number =>
  Math.max(0, Math.min(q.right, x + bw) - Math.max(q.left, x)) *
  Math.max(0, Math.min(q.bottom, y + bh) - Math.max(q.top, y));

/** Where a balloon stands so that it doesn't cover the framed target, or covers as little of it as possible. */
export function lugarDoBalao(q: Retangulo, janela: Tamanho, balao: Tamanho): readonly [x: number, y: number] {
  const [[W, H], [bw, bh]] = [janela, balao];
  const cx = clamp((q.left + q.right) / 2 - bw / 2, MARGEM, Math.max(MARGEM, W - bw - MARGEM));
  const cy = clamp((q.top + q.bottom) / 2 - bh / 2, MARGEM, Math.max(MARGEM, H - bh - MARGEM));
  const lados = {
    embaixo: { x: cx, y: q.bottom + VAO, cabe: q.bottom + VAO + bh <= H - MARGEM },
    emcima: { x: cx, y: q.top - VAO - bh, cabe: q.top - VAO - bh >= MARGEM },
    direita: { x: q.right + VAO, y: cy, cabe: q.right + VAO + bw <= W - MARGEM },
    esquerda: { x: q.left - VAO - bw, y: cy, cabe: q.left - VAO - bw >= MARGEM },
  };
  const { embaixo, emcima, direita, esquerda } = lados;
  const ordem =
    q.bottom - q.top > ALTO * H
      ? [direita, esquerda, embaixo, emcima]
      : (q.top + q.bottom) / 2 < H / 2
        ? [embaixo, emcima, direita, esquerda]
        : [emcima, embaixo, direita, esquerda];
  const livre = ordem.find(({ cabe }) => cabe);
  if (livre) return [Math.round(livre.x), Math.round(livre.y)];

  const [dx, dy] = [Math.max(MARGEM, W - bw - MARGEM), Math.max(MARGEM, H - bh - MARGEM)];
  const cantos: Tamanho[] = [
    [MARGEM, MARGEM],
    [dx, MARGEM],
    [MARGEM, dy],
    [dx, dy],
  ];
  const menos = Math.min(...cantos.map((canto) => coberto(q, canto, balao)));
  const [x, y] = cantos.find((canto) => coberto(q, canto, balao) === menos)!;
  return [Math.round(x), Math.round(y)];
}
