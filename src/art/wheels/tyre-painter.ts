import { clamp, linha } from "../../core";
import { FONTE } from "../../shell";
import { luzRoda, type PixelDaRoda } from "./metal-light";
import type { Cor } from "./rim-designs";

const VOLTA = 2 * Math.PI;

const resto = (v: number, n: number): number => ((v % n) + n) % n;
const cinza = (v: number): Cor => [v, v, v + 4];

/** Angle between two tread grooves, rad. */
const SULCOS: Readonly<Record<string, number>> = { rua: 0.12, magrela: 0.12, drag_radial: 0.2 };

/** Lugs around a mud tyre of this radius, art pixels. */
export const garrasDoPneu = (Rt: number): number => Math.max(10, Math.round((VOLTA * Rt) / 7.5));

/** Cells across a letter: three for the glyph and one between two. */
const CELA = 4;
/** Rows of a letter. */
const LINHAS = 5;
/** Share of the round that two letterings fill at most, and the largest cell, art pixels. */
const CHEIA = 0.75;
const MAIOR_CELA = 1.4;
/** What stays bare beside the letters, towards tread and rim. */
const BORDA = 0.75;

/** Lettering of a sidewall: its lit cells row by row, and how it lies there. */
export interface Letreiro {
  acesas: Uint8Array;
  colunas: number;
  /** Radius of its outer edge and of its middle, and size of a cell, art pixels. */
  fora: number;
  meio: number;
  e: number;
}

/** As large as the sidewall lets it stand there twice; null where it is too low for any. */
export function letreiroDoPneu(texto: string, Rt: number, Ri: number): Letreiro | null {
  const altura = Rt - Ri - 2 * BORDA;
  if (!texto || altura < LINHAS) return null;
  const colunas = CELA * texto.length;
  const acesas = new Uint8Array(colunas * LINHAS);
  for (const [i, letra] of [...texto].entries()) {
    for (const [k, bit] of [...(linha(FONTE, letra) ?? "")].entries()) {
      acesas[Math.floor(k / 3) * colunas + i * CELA + (k % 3)] = Number(bit);
    }
  }
  const meio = (Ri + Rt) / 2;
  const e = clamp((CHEIA * VOLTA * meio) / (2 * colunas), 1, Math.min(MAIOR_CELA, altura / LINHAS));
  return { acesas, colunas, fora: meio + (LINHAS * e) / 2, meio, e };
}

/**
 * Share of a pixel that letters cover: turned letters this small need soft edges. The text stands there twice, from the
 * top and half-way round.
 */
function coberto({ acesas, colunas, fora, meio, e }: Letreiro, r: number, a: number): number {
  // A pixel is smaller than a cell: it lies on two of them at most, each way.
  const v = (fora - r + 0.5) / e;
  if (v <= 0 || v >= LINHAS + 1) return 0;
  const u = (resto(a + Math.PI / 2, Math.PI) * meio + 0.5) / e;
  if (u >= colunas) return 0;
  const [x, y] = [Math.floor(u), Math.floor(v)];
  const naColuna = Math.min(1, (u - x) * e);
  const naLinha = Math.min(1, (v - y) * e);
  const i = y * colunas + x;
  const deBaixo = y < LINHAS ? naLinha : 0;
  const deCima = y > 0 ? 1 - naLinha : 0;
  const antes = x > 0 ? 1 - naColuna : 0;
  return (
    (deBaixo && deBaixo * (acesas[i] * naColuna + (antes && acesas[i - 1] * antes))) +
    (deCima && deCima * (acesas[i - colunas] * naColuna + (antes && acesas[i - colunas - 1] * antes)))
  );
}

/** Mud tyre, from the outside in; null between its lugs. */
function lameiro(fora: number, a: number, Rt: number, Ri: number, luz: number): Cor | null {
  const passo = VOLTA / garrasDoPneu(Rt);
  const garra = resto(a, passo) < 0.58 * passo;
  if (fora < 3) {
    if (!garra) return null;
    return cinza(fora < 1 ? 13 : 22 + 14 * luz);
  }
  if (fora < 4.4) return cinza(garra ? 26 + 14 * luz : 7);
  const flanco = Rt - Ri;
  if (fora < 8.5 && flanco >= 10) return cinza(resto(a + passo / 2, passo) < 0.46 * passo ? 38 + 16 * luz : 13);
  if (fora > flanco - 1.2) return cinza(12);
  return cinza(27 + 8 * Math.sin((Math.PI * fora) / flanco) + 16 * luz);
}

/** Road and strip tyres, from the outside in. */
function liso(tipo: string, fora: number, a: number, flanco: number, luz: number): Cor {
  if (fora < 1.6) {
    const sulco = SULCOS[tipo];
    return cinza(sulco && resto(a, 2 * sulco) < 0.7 * sulco ? 9 : 15);
  }
  if (fora < 3) return cinza(22 + 10 * luz);
  if (fora > flanco - 1.2) return cinza(12);
  const slick = tipo === "slick";
  return cinza(27 + Math.sin((Math.PI * fora) / flanco) * (slick ? 12 : 5) + luz * (slick ? 22 : 15));
}

/** Whether a turning tyre changes at this radius; elsewhere its rings look the same at every angle. */
export function pneuGira(tipo: string, r: number, Rt: number, letreiro: Letreiro | null): boolean {
  const piso = tipo === "tratorado" ? 8.5 : SULCOS[tipo] ? 1.6 : 0;
  return Rt - r < piso || (!!letreiro && Math.abs(r - letreiro.meio) <= (LINHAS * letreiro.e) / 2 + 0.5);
}

/** One pixel of a tyre, or null beside it and between the lugs of a mud tyre. Lengths in art pixels. */
export function pixelPneu(
  tipo: string,
  { r, ang, vx, vy }: PixelDaRoda,
  Rt: number,
  Ri: number,
  rot: number,
  letreiro: Letreiro | null,
): Cor | null {
  if (r < Ri - 0.5 || r > Rt) return null;
  const a = ang - rot;
  const luz = Math.max(0, luzRoda(vx, vy));
  const borracha = tipo === "tratorado" ? lameiro(Rt - r, a, Rt, Ri, luz) : liso(tipo, Rt - r, a, Rt - Ri, luz);
  const k = letreiro && borracha ? coberto(letreiro, r, a) : 0;
  if (!borracha || !k) return borracha;
  const [r0, g0, b0] = borracha;
  return [r0 + k * (214 + 30 * luz - r0), g0 + k * (212 + 30 * luz - g0), b0 + k * (200 + 30 * luz - b0)];
}
