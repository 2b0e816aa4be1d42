/*
 * Draws the scrapyard's list of used cars, one card for each offer whose model is available.
 * Giovani's lines are chosen for the whole list at once, and each is passed down through the card
 * to the purchase dialog, so both quote the same words. Cards read the offer and the current money
 * and garage space; buying is left to comprarUsado.
 */
import { vistaDoCarro } from "../../../art";
import { CARS } from "../../../catalogue";
import { el } from "../../../platform";
import { S, brl } from "../../../core";
import { falasDosCarros, linhaGiovani } from "../../portraits/junkyard-owner";
import { textoVagas } from "../../../save";
import { textoCurto } from "../../../shell";
import { botao } from "../../panels/notice";
import { comprarUsado, garagemCheia, nomeDaFalta, resumoUsado } from "./buy-used-car";
import { cardCarcacaFantasma } from "./kept-hull";
import type { CarroUsado } from "./offers";
import { carroLiberado } from "./used-cars";
import type { Patio } from "./yard";
import { enumera } from "../../../i18n";

function desgaste({ km, cond, falta }: CarroUsado): string {
  // The engine is as good as its worst part: 80, 55 and no entry, which counts as 100, give 55%.
  // Whatever is missing from the car gets no figure at all.
  const motor = Math.min(...["bloco", "internos", "comando"].map((cat) => cond[cat] ?? 100));
  return [
    `${km} mil km`,
    !falta.includes("motor") && `motor ${motor}%`,
    !falta.includes("pneu") && `pneus ${cond["pneu"] ?? 100}%`,
    !falta.includes("emb") && `embreagem ${cond["emb"] ?? 100}%`,
  ]
    .filter(Boolean)
    .join(" · ");
}

function botaoComprar(oferta: CarroUsado, fala: string): HTMLElement {
  if (oferta.vendido) return el("span", { class: "chip" }, "Vendido");
  const cheia = garagemCheia();
  // With a full garage the button stays live even when money is short, because the click then
  // leads to the offer of a new slot. It is disabled only when there is room but not enough money.
  return botao(cheia ? "Sem vaga na garagem" : "Comprar", () => comprarUsado(oferta, fala), {
    parado: !cheia && S.money < oferta.preco,
  });
}

function cartao(oferta: CarroUsado, fala: string): HTMLElement {
  const { id, b, falta, quebrado, ano, preco, vendido } = oferta;
  const vemCom = resumoUsado(oferta);
  // The offer keeps its missing items beside the build, so they are merged into a copy for the
  // picture.
  return el(
    "article",
    { class: vendido ? "cartao usado vendido" : "cartao usado" },
    vistaDoCarro(id, { ...b, falta }),
    el(
      "div",
      { class: "linha-txt" },
      el("h3", null, `${CARS[id].nome} ${ano}`),
      el("p", null, desgaste(oferta)),
      vemCom.length > 0 && el("p", { class: "ok-txt" }, `Vem com: ${enumera(vemCom)}`),
      falta.length
        ? falta.map((k) => el("span", { class: "chip pe" }, `Sem ${nomeDaFalta(k).toLowerCase()}`))
        : el("span", { class: "chip ok" }, "Completo"),
      quebrado && el("span", { class: "chip pe" }, "Motor batendo"),
      !vendido && linhaGiovani(fala),
    ),
    el("div", { class: "usado-compra" }, el("b", { class: "num" }, brl(preco)), botaoComprar(oferta, fala)),
  );
}

/** The scrapyard's cars. */
export function renderCarrosDesmanche({ carros }: Patio): HTMLElement {
  // Filtered before the lines are given out, so no line goes to a car that isn't shown. Sold cars
  // remain, marked as such.
  const falas = falasDosCarros(carros.filter(({ id }) => carroLiberado(id)));
  return el(
    "div",
    { class: "pilha" },
    textoCurto(
      "Carro de desmanche é barato porque vem gasto e, às vezes, faltando peça (motor, câmbio, rodas…). " +
        `Você compra, leva para a garagem e monta. Garagem: ${textoVagas()}.`,
    ),
    cardCarcacaFantasma(),
    [...falas].map(([oferta, fala]) => cartao(oferta, fala)),
  );
}
