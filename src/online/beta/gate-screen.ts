/*
 * Draws the closed beta's gate on the title: a waiting line, a refusal or a sign-in form, chosen
 * from the gate's phase and the signed-in user. The form signs in and then asks the gate to check
 * the account, which changes the phase and draws the title again. This module and the gate import
 * each other, so the gate's values are read only inside functions; a read at load time could come
 * before they are set.
 */
import { RQ_CONFIG } from "../../core";
import { el, type Filho, Plataforma } from "../../platform";
import { renderUI, temToque, UI } from "../../shell";
import { ESTADO } from "../account/cloud-state";
import { sair } from "../account/leaving";
import { quem } from "../account/profile";
import { linhaDeProvedores } from "../account/provider-row";
import { entrarCom } from "../account/providers";
import { entrar } from "../account/sign-in";
import { perguntaSeSai } from "../account_tab/leave-question";
import { conferir, MSG, PORTAO, recomeca } from "./gate";

/**
 * The explicit type matters: one of these buttons stands inside the sign-in form and would
 * otherwise submit it.
 */
const botao = (rotulo: string, onclick: () => void, pri = false): HTMLElement =>
  el("button", { class: pri ? "btn pri" : "btn", type: "button", onclick }, rotulo);

function paraOJogoNormal(): Filho {
  // The play address is preferred to the general site; with neither, there is no button.
  const site = RQ_CONFIG.apoio?.jogar || RQ_CONFIG.apoio?.site;
  return site && botao("Ir para o jogo normal", () => Plataforma.abrirLink(site));
}

const cabeca = (): Filho => [
  el("small", { class: "mut" }, `Ronquel BR · ${RQ_CONFIG.versao} ${RQ_CONFIG.rotulo || "Beta fechada"}`),
  el("h2", null, "Teste fechado"),
];

function saiDaConta(): void {
  // The gate is reset only after signing out has finished, and before drawing. Otherwise the old
  // refusal text would show up in the sign-in form's status line.
  void sair().then(() => {
    recomeca();
    renderUI();
  });
}

/** The normal game shares the sign-in. */
const usaOutraConta = (): void => perguntaSeSai(saiDaConta, { t: "Ficar com esta conta" });

/** An account that wasn't let in, or couldn't be asked about. */
const recusado = (): Filho[] => [
  el("div", { class: "caixa" }, el("span", { class: "chip" }, "Conta"), quem()),
  el("p", { class: "pe-txt", role: "status" }, PORTAO.msg || MSG.fora),
  el(
    "div",
    { class: "fila" },
    botao("Tentar de novo", () => void conferir(), true),
    botao("Usar outra conta", usaOutraConta),
    paraOJogoNormal(),
  ),
];

/** What was typed stays when the title is drawn anew. */
const digitado = { email: "", senha: "" };

function campo(rotulo: string, chave: keyof typeof digitado, atributos: Record<string, string>): HTMLElement {
  const entrada = el("input", {
    id: `portao-${chave}`,
    value: digitado[chave],
    ...atributos,
    // Keeps each keystroke outside the element, since a redraw builds a new input from the stored
    // value. It stands after the spread attributes, so they can't replace it.
    oninput: () => {
      digitado[chave] = entrada.value;
    },
  });
  return el("label", { class: "campo" }, rotulo, entrada);
}

function formulario(): HTMLElement {
  // Starts with the gate's last message, such as the one about a missing connection.
  const estado = el("p", { class: "pe-txt", role: "status" }, PORTAO.msg);
  const envia = el("button", { class: "btn pri", type: "submit" }, "Entrar");
  async function tenta(): Promise<void> {
    estado.textContent = "";
    // Checked before the button is disabled, so the player can press it again once connected.
    if (!Plataforma.online()) {
      estado.textContent = MSG.rede;
      return;
    }
    // Blocks a second submit while the first is pending; a disabled submit button also stops
    // sending with Enter.
    envia.disabled = true;
    envia.textContent = "Entrando…";
    const r = await entrar(digitado.email, digitado.senha);
    // After a success the button stays disabled, because the check redraws the title. The password
    // is forgotten but the address is kept.
    if (!r.erro) {
      digitado.senha = "";
      void conferir();
      return;
    }
    envia.disabled = false;
    envia.textContent = "Entrar";
    estado.textContent = r.erro;
  }
  return el(
    "form",
    {
      class: "pilha",
      novalidate: true,
      onsubmit: (e: SubmitEvent) => {
        // Without this the browser would submit the form itself and reload the page.
        e.preventDefault();
        void tenta();
      },
    },
    el("p", null, "Esta versão é só para quem foi convidado. Entre com a conta do jogo que está na lista do teste."),
    el(
      "div",
      { class: "onl-linha" },
      campo("E-mail", "email", { type: "email", autocomplete: "email", placeholder: "ana@exemplo.com.br" }),
      campo("Senha", "senha", { type: "password", autocomplete: "current-password" }),
    ),
    estado,
    el("div", { class: "fila" }, envia, paraOJogoNormal()),
    linhaDeProvedores((p) => void entrarCom(p)),
  );
}

/** Stands on the title in place of its menu. */
export function telaDoPortao(): void {
  // Checking takes precedence over everything else, so neither the refusal nor the form shows
  // while an answer is pending.
  const conferindo = PORTAO.fase === "conferindo";
  const miolo: Filho = conferindo
    ? el("p", { role: "status" }, "Conferindo a sua conta…")
    : ESTADO.usuario
      ? recusado()
      : formulario();
  UI.append(el("section", { class: "cartao portao pilha", "aria-label": "Teste fechado" }, cabeca(), miolo));
  // Only the form has a field to focus. Touch devices are left out, where focus would bring up the
  // on-screen keyboard, and the field may be gone when the timer fires.
  if (!conferindo && !ESTADO.usuario && !temToque())
    setTimeout(() => document.getElementById("portao-email")?.focus(), 50);
}
