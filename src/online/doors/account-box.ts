import { extensivel, ganchos } from "../../core";
import { el, fill, type Filho } from "../../platform";
import { dispensaModal, semDedo } from "../../shell";
import { ESTADO, expirou, ouvir, SESSAO_EXPIROU } from "../account/cloud-state";

export function contaOnline(): void {
  dispensaModal();
  ganchos.Online?.abrir?.("conta");
}

export const botao = (rotulo: string, onclick: () => void, pri = false): HTMLElement =>
  el("button", { class: pri ? "btn pri" : "btn", type: "button", onclick }, rotulo);

/** Who is signed in, and what can be done with the games; nobody is before that has arrived. */
export const comConta = extensivel((): Filho[] => []);

function estado(): Filho[] {
  const { usuario, status } = ESTADO;
  if (usuario) return comConta();
  if (status === "conectando…") return [el("div", null, el("span", { class: "chip al" }, "Nuvem"), "Conectando…")];
  let texto = "Entre na conta para guardar o jogo na nuvem e continuar em qualquer aparelho.";
  if (expirou()) texto = SESSAO_EXPIROU;
  else if (status === "sem internet") texto = "Sem conexão com o servidor agora. O jogo continua salvo neste aparelho.";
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
