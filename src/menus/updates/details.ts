/*
 * Opens a dialog with the current status as tree, phrase and longer text, read once at opening, so
 * a later change of phase doesn't alter it.
 */
import { ganchos } from "../../core";
import { el } from "../../platform";
import { type BotaoModal, modal } from "../../shell";
import { acaoDe } from "./action-button";
import { fraseDe } from "./phrases";
import { arvore } from "./tree";

/** Everything that there is to say about the update, and what can be done. */
export function abrirPlaca(): void {
  const { Atualizacao } = ganchos;
  if (!Atualizacao) return;
  const s = Atualizacao.situacao();
  // A search is offered here only as a retry after an error.
  const acao = acaoDe(s, s.fase === "erro");
  // Without an action, closing is the highlighted choice.
  const fecha: BotaoModal = { t: s.fase === "pronta" && acao ? "Depois" : "Fechar", pri: !acao };
  const faz: BotaoModal[] = acao ? [{ t: acao.rotulo, pri: true, fn: acao.faz }] : [];
  modal(
    "Atualização",
    el(
      "div",
      { class: "ota-detalhe" },
      arvore("g", s),
      el("div", null, el("b", null, fraseDe(s)), el("p", { class: "mut" }, Atualizacao.texto(s))),
    ),
    [fecha, ...faz],
  );
}
