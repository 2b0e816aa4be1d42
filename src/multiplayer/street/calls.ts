/*
 * Lets two drivers on the street agree on a race between two, over messages that carry the call's
 * id. The caller sends "chama" and keeps it in `st.chamando`; the called one holds it as
 * `st.convite` and answers with "resp". A yes moves him on to `st.esperaSala` while the caller
 * opens the room, and a "sala" message with its code then takes him there. No new call begins here
 * while one of these three waits is running, and `prazos` ends those that take too long.
 */
import { DEPOIS_DA_RECUSA, type MensagemDeRua } from "../../contract";
import { ganchos, modeloDe, S } from "../../core";
import { aceitaDesafios, etValido, meuEt, modeloDeFora } from "../../online";
import { race } from "../../race";
import { toast } from "../../shell";
import { impedeCorrer } from "../../workshop";
import { agora } from "./clock";
import { atualizaUi, contaNoPainel } from "./interface";
import { contaNoCartao, fechaCartao, mostraCartao } from "./invitation";
import { abreSalaRacha, vaiParaSala } from "./race-room";
import { enviar } from "./send";
import { type EstadoRua, type Motorista, NA_RUA } from "./state";

/** How long a call and an invitation wait, the wait for the room, and between two calls to one driver; ms. */
const CHAMA_MS = 20_000;
const SALA_MS = 15_000;
const DE_NOVO_MS = 8000;
/**
 * Ids from outside are cut to this length; those of `idChamado` have 8 + 4 = 12 characters and
 * come back whole.
 */
const ID_MAX = 24;

type Da<K extends MensagemDeRua["k"]> = Extract<MensagemDeRua, { k: K }>;

const idChamado = (): string =>
  Math.random().toString(36).slice(2, 10).padEnd(8, "0") + Date.now().toString(36).slice(-4);

const temChamado = (st: EstadoRua): boolean => !!(st.chamando || st.convite || st.esperaSala);

/** The player can't be called away now. */
const ocupadoAgora = (st: EstadoRua): boolean =>
  temChamado(st) || race !== st.R || st.R.fase !== "run" || !!st.R.livre?.mod.desligado || !!impedeCorrer(S.cur);

// ── the caller ──

function porQueNao(st: EstadoRua, p: Motorista): [texto: string, tipo: "al" | "pe"] | null {
  if (temChamado(st)) return ["Você já tem um chamado em andamento.", "al"];
  const carro = impedeCorrer(S.cur);
  if (carro) return [carro, "pe"];
  if (!p.racha) return [`${p.apelido} não está recebendo chamados para racha.`, "al"];
  // After a refusal `chamadoEm` can lie in the future; the difference is then negative and still
  // counts as too soon.
  return agora() - p.chamadoEm < DE_NOVO_MS ? ["Espere um pouco para chamar de novo.", "al"] : null;
}

/** Calls a driver to a race between two; true when the call went out. */
export function chamar(id: string): boolean {
  const { st } = NA_RUA;
  const p = st?.pilotos.get(id);
  if (!p || !st?.entrou) return false;
  const motivo = porQueNao(st, p);
  if (motivo) {
    toast(...motivo);
    return false;
  }
  p.chamadoEm = agora();
  // The id ties answers to this call: one to an earlier, cancelled call no longer fits.
  st.chamando = { com: id, id: idChamado(), ate: agora() + CHAMA_MS };
  enviar(st, { k: "chama", para: id, id: st.chamando.id, carro: modeloDe(S.cur), et: meuEt("rua") });
  toast(`Chamando ${p.apelido} para um racha 1x1…`, "ok");
  atualizaUi(true);
  return true;
}

/**
 * Tells the called driver too, so that his card can close before its own time is up.
 */
export function cancelarChamado(): void {
  const { st } = NA_RUA;
  if (!st?.chamando) return;
  enviar(st, { k: "cancela", para: st.chamando.com, id: st.chamando.id });
  st.chamando = null;
  atualizaUi(true);
}

const RECUSAS = {
  ocupado: (apelido: string) => `${apelido} está ocupado agora.`,
  fechado: (apelido: string) => `${apelido} não está recebendo chamados.`,
  saiu: (apelido: string) => `${apelido} saiu da rua.`,
  recusou: (apelido: string) => `${apelido} recusou o racha.`,
} as const;

export function recebeResposta(st: EstadoRua, p: Motorista, { id, ok, motivo }: Da<"resp">): void {
  const { chamando } = st;
  // Driver and id must both fit the open call, so a late or foreign answer changes nothing.
  if (chamando?.com !== p.id || chamando.id !== id) return;
  st.chamando = null;
  if (ok) void abreSalaRacha(st, chamando);
  else {
    // Set ahead so that the test in `porQueNao` lifts DEPOIS_DA_RECUSA ms from now: the 8000 ms it
    // adds are taken off here.
    if (motivo === "recusou") p.chamadoEm = agora() + DEPOIS_DA_RECUSA - DE_NOVO_MS;
    toast(RECUSAS[motivo ?? "recusou"](p.apelido), "al");
    atualizaUi(true);
  }
}

// ── the called ──

export function recebeChamado(st: EstadoRua, p: Motorista, m: Da<"chama">): void {
  const id = m.id.slice(0, ID_MAX);
  if (!id) return;
  const motivo = aceitaDesafios() ? (ocupadoAgora(st) ? "ocupado" : null) : "fechado";
  if (motivo) {
    enviar(st, { k: "resp", para: p.id, id, ok: false, motivo });
    return;
  }
  const carro = modeloDeFora(m.carro) ?? p.carro;
  st.convite = { com: p.id, id, ate: agora() + CHAMA_MS, carro, et: etValido(m.et) };
  mostraCartao(st);
  ganchos.somUi?.("ok");
}

function tiraConvite(st: EstadoRua): void {
  st.convite = st.esperaSala = null;
  fechaCartao();
}

/**
 * With no invitation open it sends nothing, but still drops a wait for the room.
 */
export function recusar(motivo: "recusou" | "saiu" = "recusou"): void {
  const { st } = NA_RUA;
  if (st?.convite) enviar(st, { k: "resp", para: st.convite.com, id: st.convite.id, ok: false, motivo });
  if (st) tiraConvite(st);
}

export function aceitar(): void {
  const { st } = NA_RUA;
  if (!st?.convite) return;
  const { com, id } = st.convite;
  if (!st.pilotos.has(com)) {
    tiraConvite(st);
    return;
  }
  // Asked again, as the car's state may have changed since the call came in.
  const motivo = impedeCorrer(S.cur);
  if (motivo) {
    toast(motivo, "pe");
    recusar();
    return;
  }
  enviar(st, { k: "resp", para: com, id, ok: true });
  st.convite = null;
  // Driver and id stay the same, because `recebeSala` and `recebeCancela` compare them.
  st.esperaSala = { com, id, ate: agora() + SALA_MS };
  mostraCartao(st);
}

export function recebeSala(st: EstadoRua, p: Motorista, { id, codigo }: Da<"sala">): void {
  const espera = st.esperaSala;
  const limpo = codigo.toUpperCase();
  // Once in capitals the code must be five letters or digits: "ab12c" passes as "AB12C", "AB-12"
  // is dropped.
  if (espera?.com !== p.id || espera.id !== id || !/^[A-Z0-9]{5}$/.test(limpo)) return;
  tiraConvite(st);
  void vaiParaSala(st, limpo);
}

/**
 * Fits a call not yet answered as well as one already accepted, where it is the room that fails to
 * come; the toast tells which.
 */
export function recebeCancela(st: EstadoRua, p: Motorista, { id }: Da<"cancela">): void {
  const eDele = (c: { com: string; id: string } | null): boolean => c?.com === p.id && c.id === id;
  const convite = eDele(st.convite);
  if (!convite && !eDele(st.esperaSala)) return;
  tiraConvite(st);
  toast(convite ? `${p.apelido} cancelou o chamado.` : `${p.apelido} não conseguiu abrir a sala do racha.`, "al");
}

// ── both ──

/** A driver has left the street: nothing is to come from him. */
export function saiuDaRua(st: EstadoRua, p: Motorista): void {
  if (st.chamando?.com === p.id) {
    st.chamando = null;
    toast(`${p.apelido} saiu da rua.`, "al");
  }
  // Said before `tiraConvite` clears the wait; an invitation still open just closes without a
  // word.
  if (st.esperaSala?.com === p.id) toast(`${p.apelido} saiu da rua: o racha não abriu.`, "al");
  if (st.convite?.com === p.id || st.esperaSala?.com === p.id) tiraConvite(st);
}

/**
 * Rounds up, so 400 ms left still reads 1 s, and stops at 0.
 */
const resta = (ate: number): string => `${Math.max(0, Math.ceil((ate - agora()) / 1000))} s`;

/** Once a step: nobody waits for ever. */
export function prazos(st: EstadoRua): void {
  const { chamando } = st;
  if (chamando && agora() > chamando.ate) {
    const quem = st.pilotos.get(chamando.com)?.apelido ?? "O piloto";
    cancelarChamado();
    toast(`${quem} não respondeu.`, "al");
  }
  // No answer goes out: the caller keeps a deadline of his own.
  if (st.convite && agora() > st.convite.ate) tiraConvite(st);
  if (st.esperaSala && agora() > st.esperaSala.ate) {
    tiraConvite(st);
    toast("A sala do racha não abriu. Tente de novo.", "al");
  }
  const noCartao = st.convite ?? st.esperaSala;
  if (noCartao) contaNoCartao(resta(noCartao.ate));
  if (st.chamando) contaNoPainel(resta(st.chamando.ate));
}
