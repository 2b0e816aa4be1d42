import type { Tune } from "../../core";
import { type CarroDaBancada, type ResumoPuxada, simAula } from "../../save";
import type { LinhaRef } from "./reference-setup";

/** Degrees between the spark and knock at peak power. */
const folga = ({ pk }: ResumoPuxada): number => pk.kl - pk.adv;

/** Where a row of the mentor's reference is written. */
const campo = ({ k, passos }: LinhaRef): keyof Tune =>
  k === "mistura" ? (passos === null ? "gic" : "injMap") : passos === null ? "ponto" : "ignRpm";

/** The tune with this one row, mixture or timing, as the reference has it. */
export const soEsteAjuste = (t: Tune, l: LinhaRef, tR: Tune): Tune => ({ ...t, [campo(l)]: tR[campo(l)] });

function protege(antes: ResumoPuxada, depois: ResumoPuxada): string {
  if (antes.ln.length && !depois.ln.length) return "Protege o motor: mistura pobre fura pistão.";
  if (antes.kn.length && !depois.kn.length) return "Protege o motor: assim ele não detona.";
  return folga(depois) > folga(antes) ? "Protege o motor: ele fica mais longe da detonação." : "";
}

/** What a change of mixture or timing is good for, in sentences: power, or the engine's life and its price. */
export function efeitoDaMudanca({ id, b, t }: Pick<CarroDaBancada, "id" | "b" | "t">, nova: Tune): string[] {
  const [antes, depois] = [simAula(id, b, t), simAula(id, b, nova)];
  const cv = Math.round(depois.cv - antes.cv);
  const perigo = antes.ln.length > depois.ln.length || antes.kn.length > depois.kn.length;
  const frases = [
    perigo || cv < 1 ? protege(antes, depois) : "",
    cv > 0 ? `Rende ≈ ${cv} cv.` : cv < 0 ? `Custa ≈ ${-cv} cv.` : "",
  ].filter(Boolean);
  return frases.length ? frases : ["A força quase não muda: deixa o acerto no meio da faixa."];
}
