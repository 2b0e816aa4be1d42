import { vistaDoCarro } from "../../art";
import { visualRealista, RIVAIS, carroComNome, carroDoItem } from "../../rules";
import { CARS } from "../../catalogue";
import type { Build } from "../../core";
import { el } from "../../platform";
import { fotoDoRosto } from "../../characters";
import type { ItemDeCorrida } from "./board-items";

/** Who waits at the other end of a flyer. */
export interface QuemEspera {
  nome: string;
  char?: string | null;
  car: string;
  /** With it the flyer shows the car too. */
  b?: Build;
}

export function quemEspera(quem: string | QuemEspera | ItemDeCorrida): QuemEspera {
  if (typeof quem === "string") {
    const { nome, char } = RIVAIS[quem];
    return { nome, char, ...carroComNome(quem) };
  }
  if (!("degrau" in quem)) return quem;
  const { nome, char } = quem;
  const { car, b } = carroDoItem(quem);
  // The car that will come to the line: without a face of their own, drivers get one that fits its era.
  return { nome, char, car, b: char ? b : visualRealista(car, b, nome) };
}

/** An opponent on a flyer, by key of `RIVAIS`, by item of the board, or by what is known of them. */
export function cardRival(quem: string | QuemEspera | ItemDeCorrida): HTMLElement {
  const { nome, char, car, b } = quemEspera(quem);
  return el(
    "div",
    { class: "pf-rival" },
    b && el("div", { class: "pf-carro" }, vistaDoCarro(car, b)),
    char && fotoDoRosto(char, "pf-rosto"),
    el("div", null, el("b", null, nome), el("small", null, CARS[car].nome)),
  );
}
