/*
 * Puts the exhaust, window and headlamp functions on the shared `ganchos` object, with `satisfies`
 * checking their names and signatures at compile time.
 */
import { ganchos } from "../../core";
import { acrilicoNaJanela, rebitesNaJanela } from "../body/acrylic-windows";
import { corFarol, lenteXenon } from "../body/headlamps";
import { pontaEscape } from "./outlets";
import { desenhaSaidaEscape } from "./pipe-drawing";

export function instalaEscape(): void {
  Object.assign(ganchos, {
    pontaEscape,
    desenhaSaidaEscape,
    acrilicoNaJanela,
    rebitesNaJanela,
    lenteXenon,
    corFarol,
  } satisfies Partial<typeof ganchos>);
}
