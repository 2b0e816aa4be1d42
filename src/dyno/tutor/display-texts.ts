import { milhar } from "../../core";

export const rpmTxt = (rpm: number): string => milhar(Math.round(rpm));

/** From the first to the last of a list of points. */
export function faixaRpm(pts: readonly { rpm: number }[]): string {
  if (!pts.length) return "";
  const [de, ate] = [pts[0].rpm, pts[pts.length - 1].rpm];
  return de === ate ? `${rpmTxt(de)} rpm` : `${rpmTxt(de)} a ${rpmTxt(ate)} rpm`;
}

export const grau = (v: number): string => `${Math.round(v)}°`;

export const vezes = (n: number): string => (n === 1 ? "1 vez" : `${n} vezes`);

/** Presses of the key that steps a whole map: "+ 3 vezes". */
export const toquesTxt = (k: number): string => `${k < 0 ? "\u2212" : "+"} ${vezes(Math.abs(k))}`;

/** Highest lambda of a list of points. */
export const piorLam = (pts: readonly { lam: number }[]): number => Math.max(...pts.map(({ lam }) => lam));

export const minuscula = (texto: string): string => texto.charAt(0).toLowerCase() + texto.slice(1);
