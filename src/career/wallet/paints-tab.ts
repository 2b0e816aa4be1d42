/*
 * Shows the exclusive paints on the player's current car, with one action per paint. The preview
 * gets the paint as an override of the car's look, and pinta is what writes it to the build and
 * saves. Buying goes through comprarPintura, which adds the paint to S.tintas; after the refresh
 * the same card offers to paint.
 */
import { comOutroVisual, vistaDoCarro } from "../../art";
import { CARS } from "../../catalogue";
import { el } from "../../platform";
import { S } from "../../core";
import { buildOf, salvar } from "../../save";
import { refresh, toast } from "../../shell";
import { comprarPintura, PINTURAS_EXCL, TINTA_VIP } from "./exclusive-paints";

function pinta(id: string, nome: string): void {
  buildOf(S.cur).paint = id;
  salvar();
  toast(`${CARS[S.cur].nome} pintado de ${nome}`, "ok");
  refresh();
}

function acao(id: string, nome: string, preco: number): HTMLElement {
  // Ownership comes first, so the pass's paint can be used like the others once it is in S.tintas.
  // Until then the next test keeps it from being offered for its price of 0.
  if (S.tintas.includes(id)) {
    return el("button", { class: "btn", type: "button", onclick: () => pinta(id, nome) }, "Pintar o carro atual");
  }
  if (id === TINTA_VIP) return el("span", { class: "chip" }, "Vem com o VIP");
  return el("button", { class: "btn pri", type: "button", onclick: () => comprarPintura(id) }, `${preco} 💎`);
}

/** Paints for diamonds, each on the current car. */
export const telaPinturas = (): HTMLElement =>
  el(
    "div",
    { class: "pinturas-excl" },
    Object.entries(PINTURAS_EXCL).map(([id, [nome, cor, preco]]) =>
      el(
        "article",
        { class: "cartao" },
        el("span", { class: "pintura-carro" }, vistaDoCarro(S.cur, comOutroVisual(buildOf(S.cur), { paint: id }))),
        el("i", { class: "pintura-cor", style: { "--tinta": cor } }),
        el("b", null, nome),
        acao(id, nome, preco),
      ),
    ),
  );
