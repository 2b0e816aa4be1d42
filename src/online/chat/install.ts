/*
 * Connects the chat to the online window: its tab, the hooks for the options, the change of
 * account, the opening of the window and the regular tick.
 */
import { ganchos } from "../../core";
import { ESTADO } from "../account/cloud-state";
import { aoTrocarConta, passosDoTique } from "../tick";
import { ABAS } from "../window/tabs";
import { aba, aoAbrirOnline, redesenha } from "../window/window";
import {
  assinar,
  CH,
  chatLigado,
  confereConta,
  desligar,
  insisteNoHistorico,
  largaPerdidos,
  naoLidasTotal,
} from "./chat";
import { aceitouRegras, instalaTeclado, vistaChat } from "./chat-tab";
import { GERAL } from "./messages";
import { ninguemMudo, silenciados } from "./muted";

function rotulo(): string {
  // An open chat tab shows no count; elsewhere 120 unread messages read as 99+.
  const n = aba === "chat" ? 0 : naoLidasTotal();
  return n ? `Chat (${n > 99 ? "99+" : n})` : "Chat";
}

export function instalaChat(): void {
  if (typeof window !== "undefined") instalaTeclado();
  ABAS.chat = { rotulo, desenha: vistaChat };
  ganchos.Chat = {
    desligar,
    silenciados,
    desfazerSilencio: () => {
      ninguemMudo();
      redesenha(true);
    },
  };
  aoTrocarConta.push(confereConta);
  // From here on unread messages are counted, whatever the window shows.
  aoAbrirOnline.push(() => {
    // This comes before assinar, which skips a channel that is still open from the account before.
    confereConta();
    if (ESTADO.usuario && chatLigado() && aceitouRegras() && !CH.semServidor) assinar(GERAL);
  });
  passosDoTique.chat = ({ entrou }) => {
    if (!entrou) return;
    // Lost channels go first, so no history is asked for them.
    largaPerdidos();
    insisteNoHistorico();
  };
}
