/*
 * Handles what the racers of a heat send each other. `recebeNaRodada` finds the sender among the
 * participants and passes the message through the table to its handler. The handlers update that
 * participant, then try again to start the heat or to decide it, since any change may have been
 * the last one awaited.
 */
import type { MensagemDeCorrida } from "../../contract";
import { anotaPong } from "./clock-sync";
import { verificaFim } from "./finish";
import { ficaFora } from "./heat-start";
import { voltaParaSala } from "./leave";
import { anotaSinc, type Recebida, recebePosicao, respondePing, type Tratamento, trata, viu } from "./receive";
import { resultadoDe } from "./results";
import { recebeLargada, repeteLargada, tentaLargar } from "./start";
import type { EstadoRacha, Participante } from "./state";

function recebeLargadaDaRodada(st: EstadoRacha, m: Recebida<"largada">): void {
  // Only the host's first start for this round counts; repeats stop at `largou`. `Tc` must hold a
  // time per driver, not one number.
  if (m.de !== st.hostId || m.r !== st.rodada || st.largou || typeof m.Tc === "number") return;
  st.largou = true;
  if (m.quem) st.quem = m.quem.filter((id) => st.part.has(id));
  // An own key is required, so an id that matches an inherited property name can't pass for a
  // start time. Without a finite time the player sits the heat out.
  const T = Object.hasOwn(m.Tc, st.eu) ? m.Tc[st.eu] : undefined;
  if (Number.isFinite(T)) recebeLargada(st, T!);
  else ficaFora(st, "A rodada largou sem você: você não alinhou a tempo. Assista pelo telão da sala.");
}

function recebeFim(st: EstadoRacha, p: Participante, m: Parameters<typeof resultadoDe>[0] & { r: number }): void {
  // The first result stands, as senders repeat theirs.
  if (m.r !== st.rodada || p.fim || st.resultado) return;
  p.fim = resultadoDe(m);
  verificaFim(st);
}

/** A racer is gone; before the start its host takes the heat along. */
export function participanteSaiu(st: EstadoRacha, p: Participante): void {
  if (p.saiu) return;
  p.saiu = true;
  // Guests can't start without the host; after the start the heat goes on without it.
  if (p.id === st.hostId && !st.largou && st.papel === "convidado") {
    voltaParaSala(st, "A rodada foi cancelada: o dono saiu.");
    return;
  }
  if (st.fimEu) verificaFim(st);
  else tentaLargar(st);
}

function recebePos(st: EstadoRacha, p: Participante, m: Recebida<"pos">): void {
  if (m.r !== st.rodada) return;
  p.velho = m.ms === undefined;
  if (!p.fim) viu(st, p, m.r);
  // Only the driver shown in the other lane needs the position itself.
  if (st.op?.id === p.id) recebePosicao(st, st.op, m);
}

function recebeAlinhado(st: EstadoRacha, p: Participante, { r }: Recebida<"alinhado">): void {
  if (r !== st.rodada) return;
  p.alinhado = true;
  p.oculto = false;
  viu(st, p, r);
  // Somebody who lines up after the start is sent it again.
  if (st.largou) repeteLargada(st);
  else tentaLargar(st);
}

const doHost = (st: EstadoRacha, p: Participante): boolean => p.id === st.hostId;

/**
 * Clock questions and their outcome are taken from the host alone, and answers only by the host,
 * because it measures each guest's clock against its own.
 */
const DO_PARTICIPANTE: Tratamento<Participante> = {
  ping: (st, p, m) => doHost(st, p) && respondePing(st, m),
  pong: (st, _, m) => st.papel === "dono" && anotaPong(st, m),
  sinc: (st, p, m) => doHost(st, p) && anotaSinc(st, m),
  pista: (_, p, m) => {
    p.naPista = m.r;
  },
  alinhado: recebeAlinhado,
  rfora: (st, p) => {
    p.fora = true;
    tentaLargar(st);
  },
  largada: (st, _, m) => recebeLargadaDaRodada(st, m),
  pos: recebePos,
  aba: (st, p, m) => {
    p.oculto = m.oculta === true;
    tentaLargar(st);
  },
  fim: recebeFim,
  // The enclosed result goes in before the departure is marked, so whoever finished and then left
  // is still ranked.
  sair: (st, p, m) => {
    if (m.fim) recebeFim(st, p, m.fim);
    participanteSaiu(st, p);
  },
};

/** A message of one of the heat's racers; others don't count. */
export function recebeNaRodada(st: EstadoRacha, m: MensagemDeCorrida): void {
  const p = st.part.get(m.de);
  if (p) trata(DO_PARTICIPANTE, st, p, m);
}
