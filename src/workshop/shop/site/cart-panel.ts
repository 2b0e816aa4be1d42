/*
 * Draws the cart panel and the box that confirms an order before it is paid. The lines, subtotal
 * and unit count are read from the cart functions at each drawing, and the freight choice comes
 * from the shop state, so nothing is kept here between drawings. A click changes the cart or that
 * state first and asks for a refresh after. Paying goes from the panel's main button to the
 * confirmation box and only from there to the payment itself.
 */
import { el, type Filho } from "../../../platform";
import { S, brl } from "../../../core";
import type { LinhaCarrinho } from "../../../save";
import { modal, refresh, toast } from "../../../shell";
import { CHAVES_FRETE, custoFrete, FRETE } from "../freight";
import {
  itemLoja,
  linhasDoCarrinho,
  mudaQtd,
  pagaCarrinho,
  precoItem,
  subtotal,
  tiraRepetidos,
  UNICOS_LOJA,
  unidadesNoCarrinho,
} from "./cart";
import { fotoDoProduto } from "./product-card";
import { freteSel, poeCarrinhoAberto, poeFreteSel } from "./shop-state";

/**
 * An empty cart must not come through here, since 0 is written as free freight; the callers show a
 * dash in that case.
 */
const valorFrete = (valor: number): string => (valor ? brl(valor) : "grátis");

const botao = (classe: string, texto: Filho, faz: () => void, rotulo?: string): HTMLElement =>
  el("button", { class: classe, type: "button", "aria-label": rotulo, onclick: faz }, texto);

/**
 * Pass the very object held in S.carrinho: mudaQtd changes it in place and drops it by identity.
 * At one unit the minus turns into ✕, because the next step down removes the line. Unique things
 * get no plus: with 2 units linhasDoCarrinho would throw the whole line out.
 */
function linha(item: LinhaCarrinho): HTMLElement {
  const { cat, id, qtd } = item;
  return el(
    "div",
    { class: "carrinho-item" },
    fotoDoProduto(cat, id),
    el(
      "span",
      null,
      el("b", null, itemLoja(cat, id)?.nome ?? id),
      el("small", null, `${qtd} × ${brl(precoItem(cat, id))}`),
    ),
    botao("btn icone", qtd > 1 ? "−" : "✕", () => mudaQtd(item, -1), "Remover"),
    UNICOS_LOJA.includes(cat)
      ? el("span", { class: "carrinho-unico" })
      : botao("btn icone", "+", () => mudaQtd(item, 1), "Mais um"),
  );
}

function escolhaDoFrete(valor: number): HTMLElement {
  return el(
    "div",
    { class: "fretes", role: "radiogroup", "aria-label": "Frete" },
    CHAVES_FRETE.map((chave) =>
      el(
        "label",
        { class: chave === freteSel ? "marca sel" : "marca" },
        el("input", {
          type: "radio",
          name: "frete",
          checked: chave === freteSel,
          // The choice is stored before the refresh, because the marked option and the sums are
          // read from freteSel.
          onchange: () => {
            poeFreteSel(chave);
            refresh();
          },
        }),
        el("span", null, el("b", null, FRETE[chave].nome), el("small", null, FRETE[chave].desc)),
        el("span", { class: "num" }, valor ? valorFrete(custoFrete(chave, valor)) : "—"),
      ),
    ),
  );
}

function fecha(): void {
  poeCarrinhoAberto(false);
  refresh();
}

/** Shows what is ordered before it is paid. */
export function finalizarCompra(): void {
  // Cleaning comes before the sums, so nothing already owned is charged. The purchase then goes on
  // with what is left, and ends quietly below if that is nothing.
  if (tiraRepetidos()) {
    toast("Tirei do carrinho o que você já tem ou já está a caminho");
    refresh();
  }
  const valor = subtotal();
  if (!valor) return;
  const frete = custoFrete(freteSel, valor);
  const total = valor + frete;
  if (S.money < total) {
    toast("Dinheiro insuficiente", "pe");
    return;
  }
  const n = unidadesNoCarrinho();
  const quando =
    freteSel === "normal"
      ? `Entrega no dia ${S.dia + FRETE.normal.dias}. Durma na garagem para receber.`
      : "O motoboy entrega agora: vai direto para o estoque.";
  modal(
    "Confirmar o pedido?",
    el(
      "div",
      { class: "pilha" },
      el("p", null, `${n} ${n === 1 ? "item" : "itens"} · ${brl(valor)} + frete ${valorFrete(frete)}`),
      el("p", { class: "mut" }, quando),
    ),
    [
      { t: "Voltar" },
      {
        t: `Pagar ${brl(total)}`,
        pri: true,
        // pagaCarrinho works out the amount again and may refuse; the panel then stays open with
        // its freight choice. The reset has to follow the payment, which still reads freteSel.
        fn: () => {
          if (!pagaCarrinho(freteSel)) return;
          // The courier is chosen anew for every order.
          poeFreteSel("normal");
          fecha();
        },
      },
    ],
  );
}

export function renderCarrinho(): HTMLElement {
  const linhas = linhasDoCarrinho();
  const valor = subtotal();
  const frete = custoFrete(freteSel, valor);
  const total = valor + (valor ? frete : 0);
  // An empty cart is never "short": its button keeps the normal text and is disabled by the
  // missing subtotal instead.
  const curto = valor > 0 && S.money < total;
  const soma = (nome: string, texto: string, classe = ""): HTMLElement =>
    el("div", { class: `carrinho-soma ${classe}`.trim() }, el("span", null, nome), el("span", { class: "num" }, texto));
  return el(
    "aside",
    { class: "carrinho", "aria-label": "Carrinho" },
    el("header", null, el("h3", null, "Carrinho"), botao("btn", "Fechar", fecha)),
    el(
      "div",
      { class: "itens" },
      linhas.length ? linhas.map(linha) : el("p", { class: "vazio" }, "O carrinho está vazio."),
    ),
    el(
      "footer",
      null,
      escolhaDoFrete(valor),
      el(
        "div",
        { class: "carrinho-somas" },
        soma("Subtotal", brl(valor)),
        soma("Frete", valor ? valorFrete(frete) : "—"),
      ),
      soma("Total", brl(total), "total"),
      el(
        "button",
        { class: "btn pri", type: "button", disabled: !valor || curto, onclick: finalizarCompra },
        curto ? "Dinheiro insuficiente" : "Finalizar compra",
      ),
    ),
  );
}
