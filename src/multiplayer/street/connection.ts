/*
 * Keeps the player on the online street during a free drive. `entrar` puts a new state in
 * `NA_RUA.st`, opens the channel in the background and starts a timer; its step sends positions,
 * watches the line and the deadlines of calls, and leaves once the drive is over. Without a street
 * the same timer tries again from time to time. The street can be left during any wait, so what
 * comes back later is first checked with `ehAtual`.
 */
import { canalDe, type MarcaDaRua, REP } from "../../contract";
import { ganchos, type Race } from "../../core";
import { conectar, ehConta, ESTADO } from "../../online";
import { race } from "../../race";
import { modo, protege, toast } from "../../shell";
import { canalOk } from "../replay/channel-live";
import { silencia } from "../replay/remote-voice";
import { cancelarChamado, prazos, recusar } from "./calls";
import { agora } from "./clock";
import { atualizaUi, fechaPainel, uiDeNovo } from "./interface";
import { fechaCartao } from "./invitation";
import { minhaMarca } from "./own-meta";
import { enviaPos } from "./positions";
import { recebe } from "./receive";
import { CanalRepetidor } from "./relay-client";
import { repetidor } from "./relay-url";
import { presenca } from "./roster";
import { type CanalDaRua, ehAtual, type EstadoRua, NA_RUA } from "./state";

/** Streets that there are without a relay. */
const RUAS = 50;
/** ms: between two steps, two refreshes of the interface, two tries, and that a meeting at the start may take. */
const PASSO_MS = 33;
const UI_MS = 500;
const TENTA_MS = 60_000;
const ENCONTRA_MS = 5000;
/** After the account opened the street elsewhere the next try waits so much longer, ms. */
const OUTRO_LUGAR_MS = 9 * 60_000;
/**
 * Longest time that one step may count, ms: after a pause of 10 s `enviaPos` still gets 1000.
 */
const PASSO_MAX = 1000;

/** The player can be on the street: signed in, with a network, and in no room. */
export function pode(): boolean {
  const { RachaOnline, SalaOnline } = ganchos;
  const numaSala = RachaOnline?.st || RachaOnline?.ocupado || SalaOnline?.st;
  return !!ESTADO.cliente && !!ESTADO.usuario && navigator.onLine !== false && !numaSala;
}

/** A free drive begins: the others on the avenue appear as soon as they are known. */
export function entrar(R: Race): boolean {
  // True means that the try has begun; the channel opens later and may yet fail.
  if (NA_RUA.st || !R?.livre || !pode()) return false;
  NA_RUA.tentouEm = agora();
  const st: EstadoRua = {
    R,
    eu: ESTADO.usuario!.id,
    n: 1,
    em: Date.now(),
    canal: null,
    entrou: false,
    pilotos: new Map(),
    credito: 1,
    ultPos: null,
    nPos: 0,
    passoEm: agora(),
    uiEm: 0,
    fraseEm: Number.NEGATIVE_INFINITY,
    chamando: null,
    convite: null,
    esperaSala: null,
    encontrou: false,
    encontraAte: null,
    caiuEm: null,
    paraRacha: false,
    placas: [],
    mudancas: 0,
    voz: null,
  };
  NA_RUA.st = st;
  void abreRua(st, 1);
  liga();
  return true;
}

// ── the channel ──

async function canalDaRua(n: number): Promise<CanalDaRua | null> {
  const cliente = await conectar();
  const url = repetidor();
  if (!cliente) return null;
  // With a relay the number isn't used, as the relay assigns the street itself; without one it
  // picks the channel.
  return url ? new CanalRepetidor(url, () => cliente.acesso()) : cliente.canal<"rua">(canalDe.rua(n));
}

async function abreRua(st: EstadoRua, n: number): Promise<void> {
  let erro = "";
  const canal = await canalDaRua(n).catch((e: Error) => {
    erro = e.message;
    return null;
  });
  if (!ehAtual(st)) return;
  if (!canal) {
    falhou(st, erro);
    return;
  }
  Object.assign(st, { canal, n, entrou: false, em: Date.now() });
  // Drops what an old channel still delivers after `mudaRua` has taken it out of the state.
  const meu = (): boolean => ehAtual(st) && st.canal === canal;
  canal
    .aoReceber((m) => {
      if (meu()) protege("rua online", () => recebe(st, m));
    })
    .aoMudarPresenca((presentes) => {
      if (meu()) protege("rua online", () => quemEsta(st, presentes));
    })
    .entra((estado) => {
      if (meu()) mudou(st, canal, estado);
    });
}

/**
 * SUBSCRIBED can come again after a reconnection: `encontraAte` keeps its first value and the
 * break is cleared. Other states end the street if it was not yet joined or the account opened it
 * elsewhere; a later break is left to `vigiaLinha`.
 */
function mudou(st: EstadoRua, canal: CanalDaRua, estado: string): void {
  if (estado === "SUBSCRIBED") {
    if (canal.rua) st.n = canal.rua;
    st.encontraAte ??= agora() + ENCONTRA_MS;
    Object.assign(st, { entrou: true, caiuEm: null, credito: 1 });
    void canal.marca(minhaMarca(st));
    atualizaUi(true);
  } else if (canal.trocado) {
    toast("A rua online abriu em outro aparelho com a sua conta. Aqui você continua no modo livre, sem a rua.", "al");
    falhou(st, estado);
    // Must follow `falhou`, which sets the present time. With 9 minutes added, TENTA_MS is over
    // after 10 minutes.
    NA_RUA.tentouEm = agora() + OUTRO_LUGAR_MS;
  } else if (!st.entrou) falhou(st, estado);
}

/** The player's record has changed. */
export function retrack(): void {
  const { st } = NA_RUA;
  if (st?.entrou && canalOk(st.canal)) void st.canal!.marca(minhaMarca(st));
}

/** Of too many on one street the last ones go on to the next. */
export function quemSai(
  lista: readonly { id: string; em?: number }[],
  eu: string,
  lotacao: number = REP.LOTACAO,
): boolean {
  // Ties go by id, so that clients with the same list agree without asking each other. With room
  // for 2 and entries at 10, 20 and 30, the third has index 2 and goes; an id not in the list
  // gives -1 and stays.
  const ordem = [...lista].sort((a, b) => (a.em ?? 0) - (b.em ?? 0) || (a.id < b.id ? -1 : 1));
  return ordem.findIndex(({ id }) => id === eu) >= lotacao;
}

function quemEsta(st: EstadoRua, presentes: Readonly<Record<string, object>>): void {
  const lista = Object.entries(presentes).filter(([id]) => ehConta(id)) as [string, MarcaDaRua][];
  const emOrdem = lista.map(([id, { em }]) => ({ id, em }));
  // A relay finds everybody a street itself.
  if (!st.canal?.rua && quemSai(emOrdem, st.eu)) void mudaRua(st);
  else presenca(st, lista);
}

async function mudaRua(st: EstadoRua): Promise<void> {
  if (st.n >= RUAS || st.mudancas > RUAS) return;
  const { canal, n } = st;
  st.mudancas++;
  // Cleared before the wait: the old channel's events then fail `meu()`, so another presence can't
  // start a second move.
  Object.assign(st, { canal: null, entrou: false });
  st.pilotos.clear();
  silencia();
  await canal?.fecha().catch(() => {});
  if (!ehAtual(st)) return;
  void abreRua(st, n + 1);
  atualizaUi(true);
}

function fechaTudo({ canal }: EstadoRua): void {
  fechaCartao();
  fechaPainel(true);
  silencia();
  void canal?.fecha().catch(() => {});
  atualizaUi();
}

/** No street for now: the player drives alone. */
function falhou(st: EstadoRua, erro: string): void {
  if (!ehAtual(st)) return;
  console.warn("[rua] sem a rua online agora:", erro);
  NA_RUA.st = null;
  NA_RUA.tentouEm = agora();
  fechaTudo(st);
}

/**
 * The call and the invitation end first, while `NA_RUA.st` and its channel are still there to
 * carry the messages.
 */
export function sair(): void {
  const { st } = NA_RUA;
  if (!st) return;
  cancelarChamado();
  recusar("saiu");
  NA_RUA.st = null;
  NA_RUA.foco = null;
  fechaTudo(st);
}

// ── the steps ──

let relogio: ReturnType<typeof setInterval> | undefined;

/**
 * One timer is enough, and it outlives a failed street so that `tentaDeNovo` gets its turn; that
 * one also stops it when there is no free drive.
 */
function liga(): void {
  relogio ??= setInterval(() => protege("rua online", passo), PASSO_MS);
}

/** The street couldn't be reached, or the player wasn't free for it. */
function tentaDeNovo(): void {
  if (!race?.livre) {
    clearInterval(relogio);
    relogio = undefined;
    return;
  }
  // While `pode()` is false `tentouEm` stays as it was, so after the minute the street opens at
  // the first step that finds the player free.
  if (modo === "corrida" && agora() - NA_RUA.tentouEm > TENTA_MS && pode() && entrar(race)) uiDeNovo();
}

/**
 * `paraRacha` keeps the street through a change of race or mode that would otherwise end it.
 */
const acabou = (st: EstadoRua): boolean =>
  !st.paraRacha && (race !== st.R || !race.livre || modo !== "corrida" || ESTADO.usuario?.id !== st.eu);

/**
 * Keeps the moment of the break until the line is back, and refreshes the interface on a change
 * alone.
 */
function vigiaLinha(st: EstadoRua, viva: boolean): void {
  if (!viva && st.entrou && st.caiuEm === null) st.caiuEm = agora();
  else if (viva && st.caiuEm !== null) st.caiuEm = null;
  else return;
  atualizaUi(true);
}

function passo(): void {
  const { st } = NA_RUA;
  if (!st) {
    tentaDeNovo();
    return;
  }
  if (acabou(st)) {
    sair();
    return;
  }
  const noFim = st.R.fase === "fim";
  if (noFim && NA_RUA.painel) fechaPainel(true);
  const dt = Math.min(PASSO_MAX, agora() - st.passoEm);
  st.passoEm = agora();
  const viva = canalOk(st.canal);
  vigiaLinha(st, viva);
  if (viva && st.entrou && race === st.R && !noFim) enviaPos(st, st.R, dt);
  prazos(st);
  if (ehAtual(st) && agora() - st.uiEm > UI_MS) atualizaUi();
}
