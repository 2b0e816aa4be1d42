/*
 * Takes each message of a race to what it changes in the state. `recebe` drops the player's own
 * messages, hands those of a heat to `recebeNaRodada`, and lets `trata` look up the rest by kind
 * in `DO_OPONENTE`, provided that they come from the present opponent. Positions, line-ups, starts
 * and results count only for the current run, so a late message of an earlier one can't touch it.
 */
import type { MensagemDeCorrida } from "../../contract";
import { anotaPong } from "./clock-sync";
import { verificaFim } from "./finish";
import { recebeNaRodada } from "./heat-receive";
import { oponenteSaiu } from "./opponent-left";
import { recebeRevanche } from "./rematch";
import { resultadoDe } from "./results";
import { manda } from "./send";
import { recebeLargada, repeteLargada, tentaLargar } from "./start";
import type { EstadoRacha, Oponente, Participante } from "./state";
import { ehAtual } from "./world";

export type Recebida<K extends MensagemDeCorrida["k"]> = Extract<MensagemDeCorrida, { k: K }>;

/** A guest reads its clock for the host. */
export function respondePing(st: EstadoRacha, m: Recebida<"ping">): void {
  // `t0` goes back as it came: the host compares it with its own clock, so the two clocks needn't
  // agree.
  if (st.papel === "convidado") manda(st, { k: "pong", id: m.id, t0: m.t0, tc: st.mundo.agora() });
}

export function anotaSinc(st: EstadoRacha, { rtt }: Recebida<"sinc">): void {
  // The host has its own measurement from the pongs and takes none from outside.
  if (st.papel === "dono" || !Number.isFinite(rtt)) return;
  st.rtt = rtt;
  st.mundo.redesenha();
}

/**
 * Keeps a received reaction within -1 to 5 s, so 7 becomes 5; anything that isn't a finite number
 * becomes null.
 */
const reacao = (rt: unknown): number | null =>
  typeof rt === "number" && Number.isFinite(rt) ? Math.min(5, Math.max(-1, rt)) : null;

/** A position of the car in the other lane. */
export function recebePosicao(st: EstadoRacha, o: Oponente, m: Recebida<"pos">): void {
  st.vivo.chega(m, st.mundo.agora());
  // The first start stands; a repeated one can't change the reaction or the foul.
  if (m.ev === "larga") o.largou ??= { rt: reacao(m.rt), queimou: !!m.q };
}

/** A sign of life of somebody who drives this run. */
export function viu(st: EstadoRacha, o: Oponente | Participante, r: number): void {
  o.naPista = r;
  // Somebody hidden keeps the old `vistoEm`, though messages still arrive.
  if (!o.oculto) o.vistoEm = st.mundo.agora();
}

function recebePos(st: EstadoRacha, op: Oponente, m: Recebida<"pos">): void {
  if (m.r !== st.rodada) return;
  // This makes `taxasPara` choose the denser `HZ_17` rates for the opponent.
  op.velho = m.ms === undefined;
  if (!st.fimEle) viu(st, op, m.r);
  recebePosicao(st, op, m);
}

function recebeAlinhado(st: EstadoRacha, op: Oponente, { r }: Recebida<"alinhado">): void {
  if (r !== st.rodada) return;
  // Only who sees the game reports itself.
  op.oculto = false;
  // Has to come after `oculto` is cleared, or `viu` would not renew `vistoEm`.
  viu(st, op, r);
  if (st.fase !== "pista") return;
  st.alinhado.ele = true;
  // Who still reports itself at the line when the start is set may have missed it, so it is told
  // again.
  if (st.Tlocal === null) tentaLargar(st);
  else repeteLargada(st);
}

function recebeFim(st: EstadoRacha, m: Parameters<typeof resultadoDe>[0] & { r: number }): void {
  // The first result counts; copies of it, as in a repeated farewell, change nothing.
  if (m.r !== st.rodada || st.fimEle || st.resultado) return;
  st.fimEle = resultadoDe(m);
  verificaFim(st);
}

function recebeSair(st: EstadoRacha, { fim }: Recebida<"sair">): void {
  // The result goes in before the departure: `saiuDaPista` looks at `fimEle`, and without it would
  // promise a win by W.O. over somebody who has finished.
  if (fim) recebeFim(st, fim);
  oponenteSaiu(st, "saiu");
}

function recebeAba(st: EstadoRacha, op: Oponente, { oculta }: Recebida<"aba">): void {
  op.oculto = oculta === true;
  if (!op.oculto) tentaLargar(st);
}

const soDono = (st: EstadoRacha): boolean => st.papel === "dono";

/** What each kind of message of another driver does; the others aren't for this race. */
export type Tratamento<Q> = {
  [K in MensagemDeCorrida["k"]]?: (st: EstadoRacha, quem: Q, m: Recebida<K>) => void;
};

export function trata<Q>(tabela: Tratamento<Q>, st: EstadoRacha, quem: Q, m: MensagemDeCorrida): void {
  // The cast is needed because the compiler can't see that the handler and the message share the
  // same `k`; a kind without a handler is ignored.
  const faz = tabela[m.k] as ((st: EstadoRacha, quem: Q, m: MensagemDeCorrida) => void) | undefined;
  faz?.(st, quem, m);
}

const DO_OPONENTE: Tratamento<Oponente> = {
  ping: (st, _, m) => respondePing(st, m),
  pong: (st, _, m) => soDono(st) && anotaPong(st, m),
  sinc: (st, _, m) => anotaSinc(st, m),
  pista: (st, op, m) => {
    op.naPista = m.r;
    st.mundo.redesenha();
  },
  alinhado: recebeAlinhado,
  largada: (st, _, m) => {
    // Once `Tlocal` is set, a repeated start is ignored, so it can't move a countdown under way.
    const espera = !soDono(st) && st.fase === "pista" && st.Tlocal === null;
    if (espera && m.r === st.rodada && typeof m.Tc === "number") recebeLargada(st, m.Tc);
  },
  pos: recebePos,
  aba: recebeAba,
  fim: (st, _, m) => recebeFim(st, m),
  revanche: (st, _, m) => recebeRevanche(st, m),
  sair: (st, _, m) => recebeSair(st, m),
};

/** A message of the race under way; hellos and phrases belong to the one-on-one room. */
export function recebe(st: EstadoRacha, m: MensagemDeCorrida): void {
  if (!ehAtual(st) || m.de === st.eu || st.modo === "solo") return;
  if (st.modo === "rodada") recebeNaRodada(st, m);
  else if (st.op?.id === m.de) trata(DO_OPONENTE, st, st.op, m);
}
