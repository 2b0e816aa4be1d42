import { impedeCorrer, textoFalta } from "../../workshop";
import { el } from "../../platform";
import { S } from "../../core";
import { motivoPneu, salvar } from "../../save";
import { local, localAnt } from "../../shell";
import { entrarLivre } from "./free-drive";

/** Why the car can't go out, in a few words. */
export const motivoCurtoLivre = (car: string): string | null =>
  S.quebrado[car]
    ? "Motor quebrado"
    : S.cxQuebrado?.[car]
      ? "Câmbio quebrado"
      : textoFalta(car) || (motivoPneu(car) ? "Pneu furado" : null);

/** From the cars window the outing leads back to it. */
function saiDosCarros(car: string): void {
  S.cur = car;
  salvar();
  entrarLivre({
    local,
    localAnt,
    janela: "carros",
    janelaArgs: { sel: car },
  });
}

function linhaDosCarros(car: string, motivo: string | null, title: string): HTMLElement {
  return el(
    "div",
    { class: "fila" },
    el(
      "button",
      {
        id: "carros-livre",
        class: "btn",
        type: "button",
        title,
        disabled: !!motivo,
        onclick: () => saiDosCarros(car),
      },
      "Dar uma volta",
    ),
    motivo
      ? el("span", { class: "chip al" }, motivo)
      : el(
          "span",
          { class: "mut estica" },
          "Modo livre na avenida: sem corrida, sem prêmio, com o medidor de desempenho.",
        ),
  );
}

/** The way into free drive for a car: a button of the hub bar, or a row of the cars window. */
export function botaoLivre(car = S.cur, onde?: string): HTMLElement {
  const motivo = impedeCorrer(car);
  const title = motivo ?? "Modo livre: andar e testar o carro na rua, sem corrida";
  if (onde === "carros") return linhaDosCarros(car, motivo, title);
  return el(
    "button",
    {
      id: "btn-livre",
      class: "btn",
      type: "button",
      title,
      disabled: !!motivo,
      "aria-label": motivo ? `Dar uma volta: indisponível. ${motivo}` : "Dar uma volta: modo livre na rua, sem corrida",
      onclick: () => entrarLivre(),
    },
    "DAR UMA VOLTA",
    motivo && el("small", null, motivoCurtoLivre(car) ?? motivo),
  );
}
