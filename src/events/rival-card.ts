import { CARS, DEGRAUS, RIVAIS } from "../catalogue";
import { el } from "../shell";
import { retratoDe } from "../story";
import type { ItemDeCorrida } from "./board-items";

/** Who waits at the other end of a flyer. */
export interface QuemEspera {
  nome: string;
  char?: string | null;
  car: string;
}

const quemEspera = (quem: string | QuemEspera | ItemDeCorrida): QuemEspera => {
  if (typeof quem === "string") return RIVAIS[quem];
  return "degrau" in quem ? { nome: quem.nome, char: quem.char, car: DEGRAUS[quem.degrau].car } : quem;
};

/** An opponent on a flyer, by key of `RIVAIS`, by item of the board, or by what is known of them. */
export function cardRival(quem: string | QuemEspera | ItemDeCorrida): HTMLElement {
  const { nome, char, car } = quemEspera(quem);
  const rosto = char && retratoDe(char);
  return el(
    "div",
    { class: "pf-rival" },
    rosto && el("img", { src: rosto, alt: "" }),
    el("div", null, el("b", { translate: "no" }, nome), el("small", null, CARS[car].nome)),
  );
}
