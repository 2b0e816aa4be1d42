/*
 * Builds one stepper for each limiter whose cut the engine lets the owner choose, with a line
 * under it telling what the present choice does. `passoCorte` supplies the getter, setter and
 * options for a limiter, and the line is written from the same getter, so both show one value.
 */
import { el, type Filho, fill } from "../../../platform";
import { engineSpec, type Limitador, passoCorte, temEscolhaCorte } from "../../../sim";
import { nota } from "../../panels/notice";
import type { ContextoOficina } from "../../../powertrain";
import { passoSalvo } from "../saved-stepper";
import { caixaDeAcerto } from "./box-parts";

const ESCOLHAS: readonly [qual: Limitador, nome: string, dica: string][] = [
  ["2s", "Corte do 2-step", "Ignição ou injeção."],
  ["fim", "Corte final", "Só ignição, ou ignição e injeção."],
];

/** What the limiters cut; null where the engine leaves no choice. */
export function caixaCorte({ id, b, t }: ContextoOficina): HTMLElement | null {
  const e = engineSpec(id, b);
  // An engine may allow a choice for one limiter and not for the other; with none left the whole
  // box is dropped.
  const escolhas = ESCOLHAS.filter(([qual]) => temEscolhaCorte(e, qual));
  if (!escolhas.length) return null;
  const controle = ([qual, nome, dica]: (typeof ESCOLHAS)[number]): Filho => {
    const { get, set, o } = passoCorte(e, t, qual);
    const agora = el("p", { class: "mut" });
    // Reads the value anew at each call. It runs once by hand for the first text and is then
    // handed to `passoSalvo` as its callback.
    const diz = (): void => void fill(agora, `Agora: ${o.efeito(get())}.`);
    diz();
    return [passoSalvo(diz)(nome, dica, get, set, o), agora];
  };
  return caixaDeAcerto(
    "Tipo de corte",
    escolhas.map(controle),
    nota(
      "Corte de ignição: a faísca corta e o combustível queima no escape. Estala, cospe fogo e, no 2-step, enche a turbina. Corte de injeção: o bico fecha. O giro segura limpo, o escape esquenta menos e a turbina enche menos.",
    ),
    nota("Corte de injeção só existe com injeção eletrônica e módulo. No carburador o corte é sempre de ignição."),
  );
}
