/*
 * Draws the pass panel: the state of the pass, its benefits, and the buttons to buy or renew. It
 * reads the pass and the diamond balance once per drawing and leaves the purchase to comprarVip. A
 * player short of diamonds also gets a button to the tab where they are earned.
 */
import { clamp } from "../../core";
import { el } from "../../platform";
import { refresh } from "../../shell";
import { diamantes } from "./diamonds";
import { comprarVip, VIP_DIAS, VIP_PRECO, vipAtivo, vipFaltaDias, vipQuando } from "./pass";
import { poePremAba } from "./tabs";

const figura = (nome: string, cls = ""): HTMLElement =>
  el("img", { class: cls, src: `assets/v2/loja/${nome}.png`, alt: "" });

/**
 * The first entry is the image's file name under assets/v2/loja, without the extension. The
 * figures are only text: changing them here doesn't change what the pass gives.
 */
const VANTAGENS = [
  ["b_premio", "+25% em todo prêmio de corrida", "Uma vitória de R$ 4.000 paga R$ 5.000."],
  ["b_entrega", "Peça na hora", "O motoboy é grátis: a peça comprada chega e já instala."],
  ["b_diamante", "+5 💎 todo dia", "Somados ao prêmio do login diário."],
  ["b_tinta", "Pintura Dourado VIP", "Fica na sua garagem para sempre."],
  ["b_placa", "Placa VIP", "Pendurada na parede da garagem."],
] as const;

function quantoFalta(): HTMLElement[] {
  const n = vipFaltaDias();
  const falta = n === 1 ? "falta 1 dia." : `faltam ${n} dias.`;
  // Renewing early can leave more days than one pass holds, so the width stops at 100%; the lower
  // limit of 4 keeps a sliver visible near the end. With 30 days to a pass, 45 left would be 150%
  // and 1 left about 3%.
  const cheia = clamp((n / VIP_DIAS) * 100, 4, 100);
  return [
    el("p", null, `Ativo até ${vipQuando()}: ${falta}`),
    el(
      "div",
      { class: "barra", role: "img", "aria-label": `${n} de ${VIP_DIAS} dias` },
      el("i", { style: { width: `${cheia}%` } }),
    ),
  ];
}

/** The pass: what it brings, how long it still runs, and its price. */
export function painelVip(): HTMLElement {
  const ativo = vipAtivo();
  // Zero or less means the balance covers the price, and the button to earn more is left out. The
  // buy button stays enabled either way.
  const falta = VIP_PRECO - diamantes();
  return el(
    "div",
    { class: "vip" },
    el(
      "section",
      { class: ativo ? "caixa vip-capa ativa" : "caixa vip-capa" },
      figura("vip_turbo", "vip-figura"),
      el(
        "div",
        null,
        el("small", null, "VIP"),
        el("h3", null, `${VIP_DIAS} dias`),
        el("p", { class: "mut" }, "Turbine sua experiência."),
        ativo && quantoFalta(),
      ),
    ),
    el(
      "div",
      { class: "lista" },
      VANTAGENS.map(([icone, titulo, txt]) =>
        el(
          "div",
          { class: "linha" },
          el("span", { class: "linha-ic" }, figura(icone)),
          el("span", { class: "linha-txt" }, el("b", null, titulo), el("small", null, txt)),
        ),
      ),
    ),
    el(
      "div",
      { class: "fila vip-acoes" },
      el(
        "button",
        { class: "btn pri", type: "button", onclick: comprarVip },
        `${ativo ? `Renovar +${VIP_DIAS} dias` : "Ativar"} · ${VIP_PRECO} 💎`,
      ),
      falta > 0 &&
        el(
          "button",
          {
            class: "btn",
            type: "button",
            // Sets the tab first, because refresh draws the one that is set.
            onclick: () => {
              poePremAba("ganhar");
              refresh();
            },
          },
          `Faltam ${falta} 💎 →`,
        ),
      el("p", { class: "mut" }, "São dias de verdade, no calendário: comprou de novo antes de acabar, soma mais 30."),
    ),
  );
}
