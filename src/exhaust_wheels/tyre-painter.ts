import { FONTE } from "../shell";
import { luzRoda, type PixelDaRoda } from "./metal-light";
import type { Cor } from "./rim-designs";

const VOLTA = 2 * Math.PI;

const resto = (v: number, n: number): number => ((v % n) + n) % n;
const cinza = (v: number): Cor => [v, v, v + 4];

/** Angle between two tread grooves, rad. */
const SULCOS: Readonly<Record<string, number>> = { rua: 0.12, magrela: 0.12, drag_radial: 0.2 };

/** Lugs around a mud tyre of this radius, art pixels. */
export const garrasDoPneu = (Rt: number): number => Math.max(10, Math.round((VOLTA * Rt) / 7.5));

/** Art pixels of a letter's cell: three for the glyph and one between two. */
const CELA = 4;

/** Row of the letters at a radius, 0 to 4 from the outside in; -1 beside them. */
function linhaDasLetras(texto: string, r: number, Rt: number, Ri: number): number {
  if (!texto || Rt - Ri < 6 || r < Ri + 1 || r > Rt - 2.5) return -1;
  const linha = Math.floor(meioDoFlanco(Rt, Ri) + 2.5 - r);
  return linha > 4 ? -1 : linha;
}

const meioDoFlanco = (Rt: number, Ri: number): number => (Ri + Rt) / 2 + 0.3;

/** Whether a point of the sidewall lies on a letter. The text stands there twice, from the top and half-way round. */
function naLetra(texto: string, r: number, a: number, Rt: number, Ri: number): boolean {
  const linha = linhaDasLetras(texto, r, Rt, Ri);
  if (linha < 0) return false;
  const rm = meioDoFlanco(Rt, Ri);
  const s = resto(a + Math.PI / 2, VOLTA) * rm;
  const celas = Math.max(2 * texto.length, Math.floor((VOLTA * rm) / CELA));
  const meia = Math.floor(celas / 2);
  // What is left of the round after the last whole cell stays blank.
  const cela = Math.floor(s / CELA);
  const letra = cela < celas ? texto[cela >= meia ? cela - meia : cela] : "";
  const coluna = Math.floor(s) % CELA;
  return coluna < 3 && !!letra && Object.hasOwn(FONTE, letra) && FONTE[letra][linha * 3 + coluna] === "1";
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
export function pneuGira(tipo: string, r: number, Rt: number, Ri: number, letreiro: string): boolean {
  const piso = tipo === "tratorado" ? 8.5 : SULCOS[tipo] ? 1.6 : 0;
  return Rt - r < piso || linhaDasLetras(letreiro, r, Rt, Ri) >= 0;
}

/** One pixel of a tyre, or null beside it and between the lugs of a mud tyre. Lengths in art pixels. */
export function pixelPneu(
  tipo: string,
  { r, ang, vx, vy }: PixelDaRoda,
  Rt: number,
  Ri: number,
  rot: number,
  letreiro: string,
): Cor | null {
  if (r < Ri - 0.5 || r > Rt) return null;
  const a = ang - rot;
  const luz = Math.max(0, luzRoda(vx, vy));
  if (naLetra(letreiro, r, a, Rt, Ri)) return [214 + 30 * luz, 212 + 30 * luz, 200 + 30 * luz];
  return tipo === "tratorado" ? lameiro(Rt - r, a, Rt, Ri, luz) : liso(tipo, Rt - r, a, Rt - Ri, luz);
}
