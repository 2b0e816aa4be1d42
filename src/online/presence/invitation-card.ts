import { fmt3, S } from "../../core";
import { comSentido } from "../../i18n";
import { el, type Filho } from "../../platform";
import { nomeCarro, temJogo } from "../window/drivers-times";
import { bt } from "../window/pieces";

interface Cartao {
  /** What kind of invitation this is, and to what. */
  chip: string;
  sobre: string;
  texto: string;
  /** The seconds left. */
  resta: HTMLElement;
  /** Both times, s, and the answers; without them the card only tells. */
  pergunta?: {
    apelido: string;
    dele: number | null;
    meu: number | null;
    recusar(): void;
    aceitar(): void;
  };
}

/** It lands where something else was about to be pressed: so long it takes no press, ms. */
const CHEGANDO_MS = 500;

const melhor = (rotulo: string, et: number | null): HTMLElement =>
  el(
    "div",
    null,
    el("small", { class: "mut" }, rotulo),
    el("b", { class: "num" }, et === null ? "sem tempo" : `${fmt3(et)} s`),
  );

const pergunta = ({ apelido, dele, meu, recusar, aceitar }: NonNullable<Cartao["pergunta"]>): Filho =>
  el(
    "footer",
    null,
    melhor(`Melhor de ${apelido}`, dele),
    melhor(temJogo() ? comSentido("Seu {0} (carro)").replace("{0}", nomeCarro(S.cur)) : "Seu carro", meu),
    bt("Recusar", recusar),
    bt("Aceitar ▶", aceitar, { pri: true }),
  );

/** Somebody asks the player to a race, over whatever is on the screen. */
export function cartaoDeConvite(c: Cartao): HTMLElement {
  const cartao = el(
    "section",
    { class: "convite painel moldura chega", role: "alertdialog", "aria-labelledby": "convite-txt" },
    el("header", null, el("span", { class: "chip al" }, c.chip), el("span", { class: "mut" }, c.sobre), c.resta),
    el("p", { id: "convite-txt" }, c.texto),
    c.pergunta && pergunta(c.pergunta),
  );
  setTimeout(() => cartao.classList.remove("chega"), CHEGANDO_MS);
  return cartao;
}
