/*
 * Builds the sections of the account tab from the hooks that are present in ganchos. Rows for the
 * ranking, the chat and the silenced players become null when their hook is absent, while the
 * saved-game section is there in any case. A change goes through refaz, which the caller supplies
 * to build the panel again.
 */
import { ganchos } from "../../core";
import { OPC } from "../../platform";
import { botao, LIGA, linha, opcao } from "./option-rows";
import { jogoSalvo } from "./saved-game";
import type { Secao } from "./settings-panel";

function silenciados(refaz: () => void): HTMLElement | null {
  const { Chat } = ganchos;
  // A missing Chat hook and a count of 0 end the same way, with no row. With 2 silenced players
  // the row reads "2 neste aparelho." and offers the undo.
  const quantos = Chat?.silenciados?.() ?? 0;
  if (!quantos) return null;
  const desfaz = (): void => {
    Chat?.desfazerSilencio?.();
    // The rebuild has to follow the undo, because the count is read while the row is being built.
    refaz();
  };
  return linha(
    { titulo: "Pilotos silenciados no chat", texto: `${quantos} neste aparelho.` },
    botao("Desfazer", desfaz, { id: "cfg-chat-desfaz" }),
  );
}

export const temOpcoesDaConta = (): boolean => !!ganchos.Nuvem || !!ganchos.Chat;

/** What concerns the account shows once there is one to have. */
export const abaConta = (refaz: () => void): Secao[] => [
  {
    titulo: "Online",
    linhas: [
      ganchos.Nuvem
        ? opcao(
            {
              titulo: "Publicar recordes no ranking online",
              texto: "Com a conta: o melhor tempo de cada carro vai para o ranking, com o fantasma da passada.",
            },
            "publicarRanking",
            LIGA,
            refaz,
          )
        : null,
      ganchos.Chat
        ? opcao(
            {
              titulo: "Chat do online",
              texto:
                "Mensagens com os outros pilotos (aba Chat do Online). Desligado, o jogo não abre o chat nem mostra mensagem.",
            },
            "chat",
            LIGA,
            refaz,
            () => {
              // opcao stores the new value before it calls this, so OPC.chat is already the
              // player's choice: "Desligado" writes 0 and shuts the chat down, "Ligado" writes 1
              // and does nothing more here.
              if (!OPC.chat) ganchos.Chat?.desligar?.();
            },
          )
        : null,
      silenciados(refaz),
    ],
  },
  { titulo: "Jogo salvo", linhas: jogoSalvo() },
  { inteira: ganchos.OtaTela?.secao() ?? null },
];
