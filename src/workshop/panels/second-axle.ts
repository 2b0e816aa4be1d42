/*
 * Supplies the side wording for the second axle's tyres and their controls in the pit box. The
 * phrases for front and rear are shared with the workshop settings, while the box and the driven
 * axle's prefix appear only when the axles have separate tyres.
 */
import { condDe, calibrarPneu } from "../../save";
import type { Build, Tune } from "../../core";
import { el, type Filho } from "../../platform";
import { type Lado, ladoDoEixo, medDe, part, pneuDoEixo, pneuSeparado } from "../../catalogue";
import type { stepper } from "../../shell";
import { compostoDe, ESCALA, psiEixoL } from "../../sim";

const NOME_LADO: Record<Lado, string> = { frente: "Frente", tras: "Trás" };

/**
 * Stands alone as an adverb, as in "só atrás".
 */
export const naLado = (lado: Lado): string => (lado === "frente" ? "na frente" : "atrás");

/**
 * Carries its preposition and follows a noun, as in "Pneu de trás".
 */
export const doLado = (lado: Lado): string => (lado === "frente" ? "da frente" : "de trás");

/** Names the driven axle's side where the other one has tyres of its own. */
export const prefixoEixoT = (id: string, b: Build): string =>
  pneuSeparado(b) ? `${NOME_LADO[ladoDoEixo(id, "T")]}: ` : "";

/** Tyres of the other axle in the pit box; `passo` makes a setting that saves itself. */
export function boxPneuEixoL(id: string, b: Build, t: Tune, passo: typeof stepper): Filho {
  if (!pneuSeparado(b)) return null;
  const comp = pneuDoEixo(b, "L");
  const lado = ladoDoEixo(id, "L");
  return [
    el(
      "p",
      { class: "mut" },
      `${NOME_LADO[lado]}: ${part("pneu", comp)?.nome ?? ""} ${medDe(id, b, "L").txt}. Ideal ≈ ${compostoDe(comp).ideal} psi.`,
    ),
    passo(
      `Calibragem ${doLado(lado)}`,
      "O pneu do outro eixo do 4x4.",
      () => psiEixoL(b, t),
      (v) => {
        // Only the second axle's pressure is written; saving is left to the `passo` that was
        // handed in, so a plain stepper would not do.
        t.psiL = v;
        calibrarPneu(id, true);
      },
      { ...ESCALA.psi, fmt: (v) => `${v} psi` },
    ),
    el(
      "div",
      { class: "aviso" },
      el("span", { class: "chip" }, "Pneu"),
      el("span", null, `Vida do pneu ${doLado(lado)} ${Math.round(condDe(id, "pneuL"))}%.`),
    ),
  ];
}
