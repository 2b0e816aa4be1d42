/*
 * Gives the account's box a line with the player's name and sync status, and buttons to save now,
 * to download and to open the online account. Downloading replaces local games, so it passes
 * through a confirmation; saving starts at once. The box has none of this until
 * `instalaPainelDaConta` has run.
 */
import { el } from "../../platform";
import { modal, toast } from "../../shell";
import { ESTADO } from "../account/cloud-state";
import { quem } from "../account/profile";
import { botao, comConta, contaOnline } from "../doors/account-box";
import { baixar, salvarPedido } from "./page-sync";

/** Asks before every game of this device gives way to the account's. */
export const confirmarBaixar = (): void =>
  modal("Baixar da nuvem?", "Troca os saves deste aparelho pelos da sua conta e volta para o título.", [
    { t: "Cancelar" },
    { t: "Baixar", pri: true, fn: () => void baixar() },
  ]);

/**
 * Waits for the outcome of `salvarPedido` and turns it into one of two toasts.
 */
async function salvaAgora(): Promise<void> {
  const foi = await salvarPedido();
  if (foi) toast("Salvo na nuvem", "ok");
  else toast("Não deu para salvar na nuvem agora", "pe");
}

/** The account's part of its box in the profiles window. */
export const instalaPainelDaConta = (): void =>
  void comConta.estende("online", () => () => [
    el("div", null, el("span", { class: "chip ok" }, "Nuvem"), `Conectado como ${quem()} · ${ESTADO.status}`),
    el(
      "div",
      { class: "fila" },
      botao("Salvar agora", () => void salvaAgora()),
      botao("Baixar da nuvem", confirmarBaixar),
      botao("Conta online", contaOnline),
    ),
  ]);
