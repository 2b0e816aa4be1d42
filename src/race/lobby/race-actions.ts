import { btnTelaCheia } from "../../shell";
import { $, el, OPC, salvarOpc } from "../../platform";
import { desistir } from "../entry/leave";
import type { FaseCorrida } from "../types";

/** Phases that can still be left: from the launch on the run has to end. */
const SAI: readonly FaseCorrida[] = ["burnout", "rolando", "tree"];

function pintaDados(botao: HTMLElement): void {
  const completo = OPC.hudModo !== "simples";
  botao.textContent = completo ? "− DADOS" : "+ DADOS";
  botao.setAttribute("aria-pressed", String(completo));
}

/** Shows or hides the data block over the instruments. */
export function trocaPainel(): void {
  OPC.hudModo = OPC.hudModo === "simples" ? "completo" : "simples";
  salvarOpc();
  const botao = $("#btn-dados");
  if (botao) pintaDados(botao);
}

function botaoDados(): HTMLElement {
  const botao = el("button", {
    id: "btn-dados",
    class: "btn",
    type: "button",
    tabindex: -1,
    title: "Mais dados no painel (tecla I)",
    onclick: () => {
      trocaPainel();
      // Space is the clutch: it must not press the button again.
      botao.blur();
    },
  });
  pintaDados(botao);
  return botao;
}

const botaoSair = (): HTMLElement =>
  el(
    "button",
    { id: "btn-sair-c", class: "btn", type: "button", tabindex: -1, title: "Sair da corrida", onclick: desistir },
    "✕ SAIR",
  );

/** The row of small buttons in the top right corner. */
export const acoesDaCorrida = (fase: FaseCorrida): HTMLElement =>
  el("div", { class: "acoes-c" }, fase !== "fim" && botaoDados(), btnTelaCheia(), SAI.includes(fase) && botaoSair());
