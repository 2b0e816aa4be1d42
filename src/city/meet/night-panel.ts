/*
 * Builds the panel about the car of the night from the yard's state. While P.fim is empty it tells
 * the player whether their car competes and offers the button that closes the night; once a result
 * is there, it shows that result and the next meet day instead.
 */
import { CARS } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { S } from "../../core";
import { proximoEncontro } from "./meet-days";
import { fecharNoite } from "./meet-night";
import { carroNoPatio, type EstadoDoPatio, type FimDaNoite } from "./meet-state";

const RODA = "No fim da noite a roda escolhe o carro mais comentado entre os de capô aberto.";

function antes(P: EstadoDoPatio): Filho[] {
  const meu = carroNoPatio(P);
  const concorre = !!meu && !!P.capo;
  // An open hood alone isn't enough: the car may have left the yard since, and then the player is
  // told only the general rule.
  const texto = concorre
    ? "Seu capô está aberto: você concorre. No fim da noite a roda escolhe o carro mais comentado."
    : meu
      ? RODA + " O seu está fechado."
      : RODA;
  return [
    el("p", null, texto),
    el(
      "button",
      { class: concorre ? "btn pri" : "btn", type: "button", onclick: fecharNoite },
      "Ficar até o fim: ver o carro da noite",
    ),
  ];
}

const nomeDo = (car: string): string => (Object.hasOwn(CARS, car) ? CARS[car].nome : "carro");

function depois({ eu, nome, car, nota, minha, lugar, de, fama }: FimDaNoite): Filho[] {
  // A null minha means the player didn't compete; the strict test keeps a score of 0 from reading
  // as absence.
  const texto = eu
    ? [
        el("b", null, `O seu ${nomeDo(car)}, com nota ${nota}. `),
        `A roda toda parou no seu carro: +${fama} fama na rua.`,
      ]
    : [
        el("b", null, `${nome} levou a noite com o ${nomeDo(car)}, nota ${nota}. `),
        minha === null
          ? "Você ficou só olhando: abra o capô no próximo encontro para concorrer."
          : `O seu ficou em ${lugar}º de ${de}, com nota ${minha}: +${fama} fama na rua por abrir o capô.`,
      ];
  // Today would count as its own next meet, so the search starts tomorrow: day 5 leads to 6, and
  // day 6 to 12.
  const proximo = proximoEncontro(S.dia + 1);
  return [el("p", null, texto), el("p", null, `O encontro de hoje acabou. O próximo é no dia ${proximo}.`)];
}

/** The end of the night: still to come, or how it went. */
export const painelNoitePatio = (P: EstadoDoPatio): HTMLElement =>
  el("section", { class: "patio-painel" }, el("h3", null, "Carro da noite"), P.fim ? depois(P.fim) : antes(P));
