import { el, type Filho } from "../../../platform";
import { milhar } from "../../../core";

/** A box of settings in the workshop's panel. */
export const caixaDeAcerto = (titulo: string, ...filhos: Filho[]): HTMLElement =>
  el("section", { class: "caixa" }, titulo && el("h3", null, titulo), el("div", { class: "pilha" }, filhos));

export const rpm = (v: number): string => `${milhar(v)} rpm`;

/** "+2,5", "−0,2", with the unit: no trailing zero. */
const comVirgula = (v: number): string => String(v).replace(".", ",");

const MENOS = "\u2212";

/** One decimal, halves up. */
const umaCasa = (v: number): number => Math.round(v * 10) / 10;

/** Degrees with their sign: "+0,8°", "−0,2°". */
export const fmtGrauOf = (v: number): string => `${v > 0 ? "+" : MENOS}${comVirgula(Math.abs(umaCasa(v)))}°`;

/** An overdrive in percent: "+5,9%", "0%". */
export function textoOd(od: number): string {
  const p = umaCasa(od * 100);
  return `${p > 0 ? "+" : p < 0 ? MENOS : ""}${comVirgula(Math.abs(p))}%`;
}
