/*
 * Writes a text letter by letter around `cx`, with a random tilt in height and some drips. The
 * text is translated first, so its length, and with it the number of draws from `R`, depends on
 * the language.
 */
import type { Contexto } from "../../platform";
import { tr } from "../../i18n";
import { escreve, semAcento } from "../../shell";
import { pxR } from "../art";

/** Letters painted by hand: none stands quite level, and the paint runs. */
export function textoPintadoDesm(
  g: Contexto,
  txt: string,
  cx: number,
  y: number,
  cor: string,
  e: number,
  R: () => number,
  sombra?: string,
): void {
  const letras = [...semAcento(tr(txt))];
  const passo = 4 * e;
  // The last letter has no gap after it: nine letters at `e` = 1 are 4 * 9 - 1 = 35 px wide.
  const x0 = Math.round(cx - (passo * letras.length - e) / 2);
  for (const [i, letra] of letras.entries()) {
    const x = x0 + passo * i;
    const dy = Math.round((R() - 0.5) * 1.4 * e);
    const d = Math.max(1, Math.floor(e / 2));
    if (sombra) escreve(g, letra, x + d, y + dy + d, sombra, e);
    escreve(g, letra, x, y + dy, cor, e);
    // A space stops before the second draw; about three letters in ten go on to drip.
    if (letra === " " || R() >= 0.3) continue;
    const pingo = x + e * Math.floor(3 * R());
    pxR(g, pingo, y + dy + 5 * e, d, 1 + Math.floor(3 * e * R()), cor);
  }
}
