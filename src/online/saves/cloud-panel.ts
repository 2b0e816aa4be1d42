import { ganchos } from "../../core";
import { el, fill, type Filho } from "../../platform";
import { dispensaModal, modal, semDedo, toast } from "../../shell";
import { ESTADO, ouvir } from "../account/cloud-state";
import { quem } from "../account/profile";
import { baixar, salvarPedido } from "./page-sync";

/** Asks before every game of this device gives way to the account's. */
export const confirmarBaixar = (): void =>
  modal("Baixar da nuvem?", "Troca os saves deste aparelho pelos da sua conta e volta para o título.", [
    { t: "Cancelar" },
    { t: "Baixar", pri: true, fn: () => void baixar() },
  ]);

async function salvaAgora(): Promise<void> {
  const foi = await salvarPedido();
  if (foi) toast("Salvo na nuvem", "ok");
  else toast("Não deu para salvar na nuvem agora", "pe");
}

function contaOnline(): void {
  dispensaModal();
  ganchos.Online?.abrir?.("conta");
}

const botao = (rotulo: string, onclick: () => void, pri = false): HTMLElement =>
  el("button", { class: pri ? "btn pri" : "btn", type: "button", onclick }, rotulo);

function estado(): Filho[] {
  const { usuario, status } = ESTADO;
  if (usuario)
    return [
      el("div", null, el("span", { class: "chip ok" }, "Nuvem"), `Conectado como ${quem()} · ${status}`),
      el(
        "div",
        { class: "fila" },
        botao("Salvar agora", () => void salvaAgora()),
        botao("Baixar da nuvem", confirmarBaixar),
        botao("Conta online", contaOnline),
      ),
    ];
  if (status === "conectando…") return [el("div", null, el("span", { class: "chip al" }, "Nuvem"), "Conectando…")];
  const texto =
    status === "sem internet"
      ? "Sem conexão com o servidor agora. O jogo continua salvo neste aparelho."
      : "Entre na conta para guardar o jogo na nuvem e continuar em qualquer aparelho.";
  return [
    el("div", null, el("span", { class: "chip" }, "Nuvem"), texto),
    botao("Entrar ou criar conta", contaOnline, true),
  ];
}

/** The account's box in the profiles window; it follows every change for as long as it is on the screen. */
export function painel(): HTMLElement {
  const caixa = el("div", { class: "caixa pilha painel-nuvem" }, estado());
  const para = ouvir(() =>
    semDedo(() => {
      if (caixa.isConnected) fill(caixa, estado());
      else para();
    }),
  );
  return caixa;
}
