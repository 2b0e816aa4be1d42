import { type Canal, canalDe } from "../../contract";
import { OPC } from "../../platform";
import { ESTADO } from "../account/cloud-state";
import { chama, semFuncao } from "../account/connection";
import { EQ } from "../teams/own-team";
import { Insistencia } from "../window/retry";
import { aba, aberta, atualizaAba, redesenha } from "../window/window";
import { refazCanais } from "./channel-tabs";
import { GERAL, junta, limpa, type Mensagem } from "./messages";
import { dizNoChat, poeNaLista, refazLista, tiraDaLista } from "./message-list";
import { estaMudo } from "./muted";

/** One channel while the player may read it. */
interface Conversa {
  fio: Canal<"chat">;
  msgs: readonly Mensagem[];
  naoLidas: number;
  /** The history was read at least once. */
  carregada: boolean;
  carregando: boolean;
  /** Messages may have been missed: the history is read once more. */
  falta: boolean;
  /** Why it couldn't be read. */
  erro: string;
  /** Deleted, or reported on this device: no history brings them back. */
  fora: Set<number>;
  insiste: Insistencia;
}

export const CH = {
  /** The channel shown. */
  canal: GERAL,
  conversas: new Map<string, Conversa>(),
  /** The account that all this belongs to. */
  uid: null as string | null,
  /** This server is older than the chat. */
  semServidor: false,
  admin: false,
  /** What is typed, and what the line below says. */
  rascunho: "",
  msg: "",
  tipo: "" as "" | "pe",
};

const HISTORICO = 40;

export const chatLigado = (): boolean => OPC.chat !== 0;

/** Name and label of every channel that the player may read. */
export function canaisDisponiveis(): [nome: string, rotulo: string][] {
  const eq = EQ.minha?.equipe;
  return [[GERAL, "Geral"], ...(eq?.id ? [[`equipe:${eq.id}`, `Equipe ${eq.sigla}`] as [string, string]] : [])];
}

export const conversaDeAgora = (): Conversa | undefined => CH.conversas.get(CH.canal);

export const naoLidasTotal = (): number => [...CH.conversas.values()].reduce((n, c) => n + c.naoLidas, 0);

export const atualizaSelo = (): void => atualizaAba("chat");

const olhando = (nome: string): boolean => aberta() && aba === "chat" && CH.canal === nome;

/** Opens a channel: from now on its messages arrive. */
export function assinar(nome: string): void {
  const { cliente, usuario } = ESTADO;
  if (!cliente || !usuario || !chatLigado() || CH.conversas.has(nome)) return;
  const fio = cliente.canal<"chat">(
    nome === GERAL ? canalDe.chatGeral() : canalDe.chatDaEquipe(nome.slice("equipe:".length)),
  );
  const conversa: Conversa = {
    ...{ fio, msgs: [], naoLidas: 0, carregada: false, carregando: false, falta: true, erro: "" },
    ...{ fora: new Set(), insiste: new Insistencia() },
  };
  const atual = (): boolean => CH.conversas.get(nome) === conversa;
  CH.conversas.set(nome, conversa);
  fio
    .aoReceber((m, evento) => {
      if (!atual()) return;
      if (evento === "apaga") apagada(nome, m.id);
      else if (evento === "msg") recebe(nome, m);
    })
    .entra(() => {
      if (!atual()) return;
      // What is said until the channel stands is in the history alone; without a network that says so.
      conversa.falta = true;
      insisteNoHistorico();
    });
}

function larga(nome: string): void {
  void CH.conversas.get(nome)?.fio.fecha();
  CH.conversas.delete(nome);
}

/** Channels that the player may no longer read go, with what was unread in them. */
export function largaPerdidos(): void {
  const nomes = canaisDisponiveis().map(([nome]) => nome);
  const perdidos = [...CH.conversas.keys()].filter((nome) => !nomes.includes(nome));
  for (const nome of perdidos) larga(nome);
  if (!perdidos.length) return;
  if (perdidos.includes(CH.canal)) CH.canal = GERAL;
  atualizaSelo();
  if (aba === "chat") redesenha();
}

/** The chat was switched off, or another account is there. */
export function desligar(): void {
  for (const nome of [...CH.conversas.keys()]) larga(nome);
  atualizaSelo();
}

/** Takes over from the account before. */
export function confereConta(): void {
  const conta = ESTADO.usuario?.id ?? null;
  if (conta === CH.uid) return;
  desligar();
  Object.assign(CH, { uid: conta, admin: false, canal: GERAL, rascunho: "", msg: "", tipo: "" });
  if (conta) void souAdmin(conta);
}

async function souAdmin(conta: string): Promise<void> {
  const { data } = await chama("sou_admin", {});
  if (!data || CH.uid !== conta) return;
  CH.admin = true;
  refazLista();
}

/** Stores a message; true when it is new. */
function guarda(c: Conversa, m: Mensagem): boolean {
  if (c.fora.has(m.id)) return false;
  const antes = c.msgs;
  c.msgs = junta(antes, m);
  return c.msgs !== antes;
}

function conta(c: Conversa, m: Mensagem): void {
  if (m.de === CH.uid || estaMudo(m.de)) return;
  c.naoLidas++;
  atualizaSelo();
  if (aba === "chat" && aberta()) refazCanais();
}

/** A message of the server, by whichever way it came. */
export function recebe(nome: string, linha: unknown): void {
  const c = CH.conversas.get(nome);
  const m = limpa(linha);
  if (!c || !m || m.canal !== nome || !chatLigado() || !guarda(c, m)) return;
  if (olhando(nome)) poeNaLista(m, c.msgs);
  else conta(c, m);
}

export function apagada(nome: string, id: number): void {
  const c = CH.conversas.get(nome);
  if (!c) return;
  c.fora.add(id);
  c.msgs = c.msgs.filter((m) => m.id !== id);
  if (olhando(nome)) tiraDaLista(id);
}

/**
 * Takes the newest messages as the server has them. Of those that were here when it was asked, what it doesn't have any more
 * goes: somebody deleted it meanwhile.
 */
function aplicaHistorico(nome: string, c: Conversa, tinha: ReadonlySet<number>, linhas: readonly unknown[]): void {
  const vindas = linhas.map(limpa).filter((m): m is Mensagem => m?.canal === nome);
  const ids = new Set(vindas.map((m) => m.id));
  const de = linhas.length < HISTORICO ? 0 : Math.min(...ids);
  c.msgs = c.msgs.filter((m) => m.id < de || ids.has(m.id) || !tinha.has(m.id));
  for (const m of vindas) if (guarda(c, m) && c.carregada && !olhando(nome)) conta(c, m);
  c.carregada = true;
}

/** What the line under the field last said of the history. */
let dito = "";

/** Tells why messages are missing, and takes that back. What it says of a message that was refused stays. */
export function dizDoHistorico(): void {
  const erro = conversaDeAgora()?.erro ?? "";
  if (CH.msg && CH.msg !== dito) return;
  if (CH.msg !== erro) dizNoChat(erro, erro ? "pe" : "");
  dito = erro;
}

/** Reads what was said before, or while the connection was away. */
export async function carregar(nome: string): Promise<void> {
  const c = CH.conversas.get(nome);
  if (!c || c.carregando || !c.insiste.pode()) return;
  Object.assign(c, { carregando: true, falta: false });
  const tinha = new Set(c.msgs.map((m) => m.id));
  const r = await chama("chat_historico", { p_canal: nome, p_limite: HISTORICO });
  c.carregando = false;
  if (CH.conversas.get(nome) !== c) return;
  c.insiste.anota(!!r.data);
  c.falta ||= !r.data;
  c.erro = r.erro ?? "";
  if (semFuncao(r)) {
    CH.semServidor = true;
    redesenha();
    return;
  }
  if (r.data) aplicaHistorico(nome, c, tinha, r.data.mensagens);
  if (!olhando(nome)) return;
  refazLista();
  dizDoHistorico();
}

/** Whatever lacks a part of its history asks for it, at a growing distance after failures. */
export function insisteNoHistorico(): void {
  for (const [nome, c] of CH.conversas) if (c.falta && (c.carregada || olhando(nome))) void carregar(nome);
}
