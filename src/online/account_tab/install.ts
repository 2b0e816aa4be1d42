/*
 * Registers the account tab and chooses its view at each drawing, from the cloud configuration,
 * the signed-in user and the current form step.
 */
import { el, fill } from "../../platform";
import { ESTADO, ligado } from "../account/cloud-state";
import { aviso } from "../window/pieces";
import { ABAS } from "../window/tabs";
import { F } from "./form";
import { vistaConverter, vistaConverterCodigo } from "./guest-views";
import { vistaPerfil } from "./profile-view";
import { vistaDeFora } from "./sign-in-views";

function vistaConta(onde: HTMLElement): void {
  if (!ligado()) {
    fill(onde, aviso("Online", "O online não está configurado nesta versão. O jogo funciona inteiro offline."));
    return;
  }
  // These two steps need a signed-in user. Without one the step is reset, or the next sign-in
  // could land on the converting form instead of the profile.
  const convertendo = F.passo === "converter" || F.passo === "converter_codigo";
  if (!ESTADO.usuario) {
    if (convertendo) F.passo = "entrar";
    fill(onde, vistaDeFora());
  } else if (F.passo === "converter") fill(onde, el("div", { class: "pilha" }, vistaConverter()));
  else if (F.passo === "converter_codigo") fill(onde, el("div", { class: "pilha" }, vistaConverterCodigo()));
  else {
    onde.classList.add("tem-perfil");
    fill(onde, vistaPerfil());
  }
}

export function instalaAbaDaConta(): void {
  // The label is a function, so it follows the sign-in state whenever it is asked for.
  ABAS.conta = { rotulo: () => (ESTADO.usuario ? "Conta" : "Entrar"), desenha: vistaConta };
}
