/*
 * Builds the pane that lists what a car still lacks, one row for each key that `faltaNoCarro`
 * returns. `linha` looks the key up in `FALTAS` for its name, price and picture, and a press goes
 * through `resolverFalta`, followed by `depoisDaCompra` when that succeeds. The engine is the
 * exception: its row leads to the swap pane, where one is chosen.
 */
import { CARS } from "../../../catalogue";
import { el } from "../../../platform";
import { S, brl } from "../../../core";
import type { Unidade } from "../../../save";
import { fotoDePeca } from "../../icons/part-icon";
import { botao } from "../../panels/notice";
import { fotoDaPeca } from "../../shop/part-photo";
import { mostraPane } from "../../window/navigation";
import { depoisDaCompra } from "../car-purchase";
import { FALTAS, faltaNoCarro, type ItemQueFalta, resolverFalta } from "../missing-items";

const SEM_FICHA: Partial<ItemQueFalta> = {};

/**
 * The own-property check keeps a key such as "constructor" from finding something inherited by
 * every object. An unlisted key gets the empty sheet, so `linha` falls back on its defaults.
 */
const itemDe = (k: string): Partial<ItemQueFalta> => (Object.hasOwn(FALTAS, k) ? FALTAS[k] : SEM_FICHA);

function linha(car: Unidade, k: string, proximo: boolean): HTMLElement {
  const { nome = k, desc, preco = 0, cat = "emb", id = "serie" } = itemDe(k);
  const ehMotor = k === "motor";
  const poe = (): void => {
    if (resolverFalta(car, k)) depoisDaCompra("oficina");
  };
  return el(
    "div",
    { class: "linha" },
    el(
      "span",
      { class: "linha-ic" },
      ehMotor ? el("img", { src: fotoDePeca("pistao"), alt: "" }) : fotoDaPeca(cat, id, car),
    ),
    el("span", { class: "linha-txt" }, el("b", null, nome), desc && el("small", null, desc)),
    ehMotor
      ? botao("Escolher motor", () => mostraPane("swap"))
      : botao(`Pôr a de série · ${brl(preco)}`, poe, { pri: proximo, parado: S.money < preco }),
  );
}

/** What a car of the scrapyard still lacks. */
export function painelMontar(car: Unidade): HTMLElement {
  const faltam = faltaNoCarro(car);
  // The engine's row has no purchase button, so the emphasis goes to the first other part. With
  // the engine alone missing, this is undefined and no row gets it.
  const proximo = faltam.find((k) => k !== "motor");
  return el(
    "div",
    { class: "pilha" },
    el(
      "div",
      { class: faltam.length ? "aviso al" : "aviso ok" },
      faltam.length > 0 && el("span", { class: "chip al" }, "Carro incompleto"),
      el(
        "span",
        { class: "linha-txt" },
        faltam.length
          ? `O ${CARS[car].nome} veio do desmanche sem algumas peças. Ponha a de série aqui, ou instale qualquer peça da categoria pela Oficina (ou um motor pela Troca de motor).`
          : "Está tudo no lugar: o carro está pronto para andar.",
      ),
    ),
    el(
      "div",
      { class: "lista" },
      faltam.map((k) => linha(car, k, k === proximo)),
    ),
  );
}
