/*
 * Opens the dialogs for reporting, muting and moderating a message of the list. Reporting takes
 * the message off this device and tells the server; muting stays on the device and only changes
 * what is drawn; moderating leaves the removal to the server's own event.
 */
import type { ArgsDe } from "../../contract";
import { el } from "../../platform";
import { modal, toast } from "../../shell";
import { chama } from "../account/connection";
import { apagada } from "./chat";
import { refazLista } from "./message-list";
import type { Mensagem } from "./messages";
import { poeMudo } from "./muted";

type Motivo = ArgsDe<"chat_denunciar">["p_motivo"];

/**
 * The message goes before the server is asked and stays gone whatever the answer is, since apagada
 * also notes its id and a later history can't bring it back.
 */
async function denuncia(m: Mensagem, p_motivo: Motivo): Promise<void> {
  apagada(m.canal, m.id);
  const r = await chama("chat_denunciar", { p_mensagem: m.id, p_motivo });
  if (r.data?.ok) toast("Denúncia enviada. Valeu por ajudar a manter o chat limpo.", "ok");
  else toast("Não deu para mandar a denúncia agora.", "pe");
}

export function denunciar(m: Mensagem): void {
  const corpo = el(
    "div",
    { class: "pilha" },
    el("p", { class: "mut" }, `De ${m.apelido}:`),
    el("blockquote", { class: "chat-cita", translate: "no" }, m.texto),
    el("p", { class: "mut" }, "Com 3 denúncias a mensagem some para todos. A mensagem também some da sua tela agora."),
  );
  // Gives each button a handler with its reason bound, so nothing is sent before one is pressed.
  const por = (motivo: Motivo) => () => void denuncia(m, motivo);
  modal("Denunciar mensagem", corpo, [
    { t: "Cancelar" },
    { t: "Ofensa", pri: true, fn: por("ofensa") },
    { t: "Spam", fn: por("spam") },
    { t: "Golpe ou dados pessoais", fn: por("golpe") },
  ]);
}

export const silenciar = ({ de, apelido }: Mensagem): void =>
  modal(
    "Silenciar piloto",
    `As mensagens de ${apelido} somem do seu chat, neste aparelho. Dá para desfazer em Opções → Chat do online.`,
    [
      { t: "Cancelar" },
      {
        t: "Silenciar",
        pri: true,
        fn: () => {
          // The mute has to be stored first: refazLista leaves out whoever is muted at the moment
          // it draws. The messages themselves stay in the channel and show again once the mute is
          // lifted.
          poeMudo(de);
          refazLista();
          toast(`${apelido} silenciado`);
        },
      },
    ],
  );

/** The server tells everybody, this device too, that the message is gone. */
export function moderar({ id, apelido }: Mensagem): void {
  // With 0 hours the message is only deleted; with 24 its author is muted for that time too.
  const apaga = (p_horas: number) => () => void chama("chat_moderar", { p_mensagem: id, p_horas });
  modal("Moderar (administrador)", `Apagar a mensagem de ${apelido} para todos?`, [
    { t: "Cancelar" },
    { t: "Apagar", fn: apaga(0) },
    { t: "Apagar e silenciar 24 h", pri: true, fn: apaga(24) },
  ]);
}
