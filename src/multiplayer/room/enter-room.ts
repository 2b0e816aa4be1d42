/*
 * Takes the player into a room that the server has already granted. entrarNaSala creates the
 * state, makes it the current one, opens the channel and only then introduces the player and
 * starts the world. From then on ouve hands each message from the channel to the module that deals
 * with it. A failure on the way undoes the steps taken and tells the player.
 */
import { canalDe, type EstadoDeEntrada, type MensagemDeCorrida, type MensagemDeSala, type Sala } from "../../contract";
import { modeloDe, S } from "../../core";
import { apelido, chama, conectar, ESTADO, redesenha } from "../../online";
import { toast } from "../../shell";
import { novoEstado } from "../live/create";
import { mandaOi, presenca, recebeOi } from "../live/hello";
import { NOUTRO_APARELHO, voltaParaSala } from "../live/leave";
import { oponenteSaiu } from "../live/opponent-left";
import { recebe } from "../live/receive";
import type { Desafio, EstadoRacha } from "../live/state";
import { ehAtual } from "../live/world";
import { MUNDO } from "../page-world";
import { ocupado, poeOcupado } from "./busy";
import { recebeFrase } from "./room-phrases";

type CanalDaSala = NonNullable<EstadoRacha["canal"]>;

/** ms that the room's channel may take to open. */
const ENTRADA = 12_000;

function ouve(st: EstadoRacha, m: MensagemDeSala): void {
  // The channel may outlive the player's stay, so messages for a state that is no longer current
  // are dropped.
  if (!ehAtual(st)) return;
  if (m.de === st.eu) {
    // It may have been this one, on its way to another room.
    if (m.k === "noutra" && !ocupado) voltaParaSala(st, NOUTRO_APARELHO);
  } else if (m.k === "noutra") oponenteSaiu(st, "saiu");
  else if (m.k === "oi") recebeOi(st, m);
  else if (m.k === "frase") recebeFrase(st, m.de, m.i);
  else recebe(st, m as MensagemDeCorrida);
}

/** Joins the room's channel; it stays the state's, whatever becomes of the connection later. */
async function abreCanal(st: EstadoRacha): Promise<void> {
  const canal = (await conectar())?.canal<"sala">(canalDe.sala(st.sala.id));
  // entrarNaSala compares this exact text to choose between its two error messages.
  if (!canal) throw new Error("sem rede");
  // Stored before the wait below, so that a failed entry can still close the channel.
  st.canal = canal as CanalDaSala;
  canal
    .aoReceber((m) => ouve(st, m))
    .aoMudarPresenca((presentes) => {
      if (ehAtual(st)) presenca(st, presentes);
    });
  await new Promise<void>((pronto, falha) => {
    const prazo = setTimeout(() => falha(new Error("tempo esgotado")), ENTRADA);
    // Before the first SUBSCRIBED, any other state fails the entry. Afterwards such states are
    // ignored here, while a repeated SUBSCRIBED marks the player's presence again.
    let entrou = false;
    canal.entra((estado: EstadoDeEntrada) => {
      if (estado === "SUBSCRIBED") {
        entrou = true;
        clearTimeout(prazo);
        pronto();
        void canal.marca({ apelido: apelido(), carro: modeloDe(S.cur), em: Date.now() });
      } else if (!entrou) {
        clearTimeout(prazo);
        falha(new Error(estado));
      }
    });
  });
}

/** The server's answer to a room: the player is in it from now on. */
export async function entrarNaSala(
  sala: Sala | null | undefined,
  papel: EstadoRacha["papel"],
  desafio: Desafio | null = null,
): Promise<boolean> {
  const eu = ESTADO.usuario?.id;
  if (!sala?.id || !eu) {
    poeOcupado("");
    toast("Não deu para abrir a sala.", "pe");
    return false;
  }
  const st = novoEstado(MUNDO, { sala, papel, eu, desafio });
  // Must come before abreCanal: its handlers drop messages and presence unless this state is the
  // current one.
  MUNDO.st = st;
  try {
    await abreCanal(st);
  } catch (e) {
    // Another room may have become current during the wait, and its state must stay.
    if (ehAtual(st)) MUNDO.st = null;
    poeOcupado("");
    void st.canal?.fecha();
    // The server already counts the player in, so it has to be told. Neither this call nor the
    // closing is awaited, and the player gets the message at once.
    void chama("sair_sala", { p_sala: sala.id });
    const semRede = e instanceof Error && e.message === "sem rede";
    toast(`Não deu para conectar na sala. ${semRede ? "Confira a internet." : "Tente de novo."}`, "pe");
    return false;
  }
  // The player moved on while the channel opened: no hello is sent and the world isn't started.
  if (!ehAtual(st)) return false;
  poeOcupado("");
  mandaOi(st);
  MUNDO.comeca();
  redesenha(true);
  // A challenge gets no toast.
  if (!desafio) {
    const texto =
      papel === "dono"
        ? `Sala ${sala.codigo} aberta. Esperando adversário…`
        : `Você entrou na sala de ${sala.criador_apelido}.`;
    toast(texto, "ok");
  }
  return true;
}
