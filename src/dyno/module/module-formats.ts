import { milhar, comCasas, fmt1, fmt2 } from "../../core";

const MENOS = "\u2212";

export const comMais = (v: number, texto: string): string => (v > 0 ? "+" : "") + texto;

/** A manifold pressure on an axis: "-0,60", "0,0", "+1,25". */
export const fmtMap = (m: number): string => comMais(m, Number.isInteger(m * 2) ? fmt1(m) : fmt2(m));

/** A whole percentage with its sign, which follows the value before it is rounded. */
export const fmtPct = (v: number): string => (v > 0 ? "+" : v < 0 ? MENOS : "") + Math.round(Math.abs(v)) + "%";

/** One decimal, none when it is 0. */
export const semZero = (v: number): string => comCasas(1)(v).replace(/,0$/, "");

export const fmtGrau = (v: number): string => (v > 0.05 ? "+" : v < -0.05 ? MENOS : "") + semZero(Math.abs(v)) + "°";

/** Engine speeds from the first to the last. */
export function faixaRpmTxt(rpms: readonly number[]): string {
  const [de, ate] = [rpms[0], rpms[rpms.length - 1]].map(milhar);
  return rpms.length > 1 ? `${de}–${ate}` : de;
}

export const fmtRpm = (v: number): string => milhar(v) + " rpm";
