import type { Contexto } from "../platform";

/** Text of the engine-module screens, and of whatever is lettered like them. */
export const FONTE_MOD = '"Saira Semi Condensed", "Arial Narrow", Arial, sans-serif';

export type Peso = 600 | 700;
export type AlinhaL = "left" | "center" | "right";

const MENOR = 6;

/** Both weights have loaded. Art with text of this font carries the flag in its key and is painted again by it. */
export let fonteModOk = false;

export const fonteL = (px: number, peso: Peso = 700, italico = false): string =>
  `${italico ? "italic " : ""}${peso} ${Math.max(MENOR, Math.round(px))}px ${FONTE_MOD}`;

/** Text on an alphabetic baseline, `px` device pixels high. */
export function txtL(
  g: Contexto,
  t: string,
  x: number,
  y: number,
  px: number,
  cor: string,
  peso: Peso = 700,
  al: AlinhaL = "left",
  italico = false,
): void {
  g.font = fonteL(px, peso, italico);
  g.textAlign = al;
  g.textBaseline = "alphabetic";
  g.fillStyle = cor;
  g.fillText(t, Math.round(x), Math.round(y));
}

/** Width of the same text. */
export function largL(g: Contexto, t: string, px: number, peso: Peso = 700, italico = false): number {
  g.font = fonteL(px, peso, italico);
  return g.measureText(t).width;
}

/** Asks for both weights. A browser that can't tell when they are there keeps the art of the first painting. */
export function pedeFonteMod(): void {
  const { fonts } = document as { fonts?: FontFaceSet };
  if (!fonts) return;
  Promise.all(["600", "700"].map((peso) => fonts.load(`${peso} 16px "Saira Semi Condensed"`))).then(
    (faces) => {
      fonteModOk = faces.every((f) => f.length > 0);
    },
    () => {},
  );
}
