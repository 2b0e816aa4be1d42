/*
 * Builds the meet's notices for the event board and the weekly agenda. Both give null while there
 * is no game, and both take their days from the calendar rules, so they agree on when the meet is.
 */
import { el } from "../../platform";
import { S } from "../../core";
import { diaDeEncontro, diasDeEncontroDaSemana, proximoEncontro } from "./meet-days";
import { irAoPatio } from "./meet-night";
import { estadoPatio } from "./meet-state";

const aviso = (hoje: boolean, chip: string, texto: string, ...resto: Node[]): HTMLElement =>
  el(
    "div",
    { class: "aviso-patio" },
    el("span", { class: hoje ? "chip ok" : "chip" }, chip),
    el("span", null, texto),
    resto,
  );

/** The meet on the event board. */
export function avisoPatio(): HTMLElement | null {
  if (!S) return null;
  // Reading the state also resets it on a new day, so an end found here is today's.
  const fechou = !!estadoPatio().fim;
  if (diaDeEncontro(S.dia) && !fechou)
    return aviso(
      true,
      "Encontro hoje",
      "Hoje tem encontro no Pátio do Posto Brasil: capô aberto e o carro da noite. ",
      el("button", { class: "btn", type: "button", onclick: irAoPatio }, "Ir ao Pátio"),
    );
  // After tonight's close the search starts tomorrow, or it would name today again: closed on day
  // 5, it finds day 6.
  const dia = proximoEncontro(S.dia + (fechou ? 1 : 0));
  return aviso(false, "Encontro", `O próximo encontro no Pátio do Posto Brasil é no dia ${dia}.`);
}

/** The week's meets on the agenda. */
export function avisoPatioSemana(): HTMLElement | null {
  if (!S) return null;
  const [a, b] = diasDeEncontroDaSemana(S.dia);
  const texto = `Pátio do Posto Brasil: encontro nos dias ${a} e ${b} desta semana.`;
  return aviso(diaDeEncontro(S.dia), "Encontro", texto);
}
