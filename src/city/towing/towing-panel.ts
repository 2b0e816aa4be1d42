/*
 * Builds the towing section for one car of the garage, in two halves: what the car can pull, and
 * how it gets to the track itself. `painelReboque` rejects unknown cars and joins the halves;
 * `quePuxa` goes from the equipment to the cars that fit, and on to the choice for a plain drive.
 * The rules and the choices live in the neighbouring modules and are read at each call. Buttons
 * only call back into the trip module, and nothing here updates nodes already built.
 */
import { CARS, soPista, carroCurto } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { milhar, S } from "../../core";
import { buildOf } from "../../save";
import { capacidadeReboque, quemLeva, rebocadorPara, taraCarretinha, temCarretinha, temEngate } from "./towing-rules";
import { alternaReboque, cargaPasseio, escolhePasseio, gastaNoCaminho, querRebocar } from "./trip";
import { enumera } from "../../i18n";

const chip = (texto: string, ok = false): HTMLElement => el("span", { class: ok ? "chip ok" : "chip" }, texto);
const frase = (...texto: Filho[]): HTMLElement => el("p", null, texto);

/** What rides along when the player just drives around. */
function passeio(car: string, leva: readonly string[]): Filho[] {
  const carga = cargaPasseio(car);
  const opcao = (texto: string, id: string | null): HTMLElement => {
    // Without a load the left side is null, which matches the id of the "Nada" button and marks
    // that one as pressed.
    const ligado = (carga?.id ?? null) === id;
    return el(
      "button",
      {
        class: ligado ? "btn rq-chip on" : "btn rq-chip",
        type: "button",
        "aria-pressed": String(ligado),
        // The arrow keeps the click event from being passed as the id.
        onclick: () => escolhePasseio(id),
      },
      texto,
    );
  };
  return [
    frase("No passeio, levar na carretinha:"),
    el(
      "div",
      { class: "fila" },
      opcao("Nada", null),
      leva.map((id) => opcao(carroCurto(id), id)),
    ),
    carga &&
      frase(
        `"Dar uma volta" com este carro sai rebocando o ${carroCurto(carga.id)}: ${milhar(carga.kg)} kg a mais e sem racha.`,
      ),
  ];
}

function quePuxa(car: string, kg: number): Filho[] {
  const [engate, carretinha] = [temEngate(buildOf(car)), temCarretinha()];
  const chips = el(
    "p",
    { class: "fila" },
    chip(`Reboca até ${milhar(kg)} kg`),
    chip(engate ? "Com engate" : "Sem engate", engate),
    chip(carretinha ? "Carretinha na garagem" : "Sem carretinha", carretinha),
  );
  // This has to precede `quemLeva`, which also returns an empty list when hitch or trailer is
  // missing; the player would then read that no car fits.
  if (!engate || !carretinha)
    return [
      chips,
      frase(
        "Com o engate (Oficina, em Suspensão e chassi) e a carretinha da garagem (loja, em Chassi e segurança), " +
          "este carro leva o carro de corrida para a pista e para o Pátio.",
      ),
    ];
  const tara = milhar(taraCarretinha());
  // The limit itself is allowed: with a trailer of 450 kg and a capacity of 1500 kg, a car of 1050
  // kg still goes.
  const leva = quemLeva(car);
  if (!leva.length)
    return [
      chips,
      frase(
        `Nenhum outro carro da garagem cabe: a carretinha pesa ${tara} kg e, com o carro em cima, não pode passar ` +
          `de ${milhar(kg)} kg.`,
      ),
    ];
  return [chips, frase(`Na carretinha (${tara} kg) ele leva: ${enumera(leva.map(carroCurto))}.`), passeio(car, leva)];
}

/** How this car gets to the track and the meet. */
function caminho(car: string): Filho[] {
  if (soPista(car))
    return [
      frase("Este carro só anda na pista: vai para o Autódromo na carreta da equipe e não gasta pneu no caminho."),
    ];
  const com = rebocadorPara(car);
  // `rebocadorPara` ignores the player's choice, so the button stays available in both states and
  // the choice can be reversed.
  if (com) {
    const quer = querRebocar();
    return [
      frase(
        quer
          ? `Este carro vai para a pista e para o Pátio na carretinha do ${carroCurto(com)}: não gasta pneu no caminho.`
          : `O ${carroCurto(com)} pode levar este carro na carretinha, mas você escolheu ir rodando.`,
      ),
      el(
        "button",
        { class: "btn peq", type: "button", onclick: alternaReboque },
        quer ? "Ir rodando" : "Ir na carretinha",
      ),
    ];
  }
  const { pneu, pneuL } = buildOf(car);
  // Reached only when no owned car can tow this one. One wearing tyre value of the two is enough
  // for the hint; with neither, the empty list adds nothing to the section.
  if (!gastaNoCaminho(pneu) && !gastaNoCaminho(pneuL)) return [];
  return [
    frase(
      "Com pneu de arrancada, este carro gasta um pouco do pneu indo rodando até a pista ou até o Pátio. Outro carro " +
        "com engate, puxando a carretinha da garagem, leva ele inteiro.",
    ),
  ];
}

/** Hitch, trailer and trips of one car of the garage. */
export function painelReboque(car: string): HTMLElement | null {
  if (!S || !Object.hasOwn(CARS, car)) return null;
  // Zero covers both a tubular chassis and a model without a towing figure. `caminho` is still
  // shown then, since a car that can't pull may well be carried.
  const kg = capacidadeReboque(car, buildOf(car));
  return el(
    "section",
    { class: "reboque" },
    el("h4", null, "Reboque"),
    kg ? quePuxa(car, kg) : el("p", { class: "fila" }, chip("Não aceita engate")),
    caminho(car),
  );
}
