/*
 * Holds the championships' shared state in CO and makes the calls that fill it. Views draw from CO
 * and ask for a load; when the answer arrives it is stored and the screen is drawn again, which
 * may ask once more, so the time limits here keep that circle from flooding the server. Each load
 * remembers the account it began with and drops an answer that arrives under another one.
 */
import type { ArgsDe, NomeDeProcedimento, RespostaDe } from "../../contract";
import { abaGc } from "../../events";
import { janela, modo, refresh, semDedo, toast } from "../../shell";
import { ESTADO } from "../account/cloud-state";
import { chama, type Resultado, semFuncao } from "../account/connection";
import { aba, aberta, redesenha } from "../window/window";

export type Edicao = RespostaDe<"camp_painel">["edicoes"][number];
export type Confronto = Edicao["chave"][number];
export type Grupo = Edicao["grupos"][number];

/**
 * Any time minus this is Infinity, so a request that was never made always counts as old.
 */
const NUNCA = Number.NEGATIVE_INFINITY;

/** What the server last said of the championships. */
export const CO = {
  dados: null as RespostaDe<"camp_painel"> | null,
  /** Last request, ms. */
  em: NUNCA,
  erro: "",
  /** The server knows no championships. */
  semMigracao: false,
  carregando: false,
  /** A button's action is under way: nothing else may be pressed. */
  ocupado: false,
  trofeus: null as RespostaDe<"camp_trofeus_de"> | null,
  trofeusEm: NUNCA,
};

const PAINEL_MS = 20_000;
const VELHO_MS = 60_000;
const TROFEUS_MS = 30_000;

/**
 * Leaves carregando and ocupado alone, since they belong to calls that may still be under way and
 * that clear them on return.
 */
export function esqueceCampeonatos(): void {
  Object.assign(CO, { dados: null, em: NUNCA, erro: "", semMigracao: false, trofeus: null, trofeusEm: NUNCA });
}

export async function rpc<N extends NomeDeProcedimento>(nome: N, args: ArgsDe<N>): Promise<Resultado<RespostaDe<N>>> {
  const r = await chama(nome, args);
  // Set anew by each answer, so a later call that the server does know takes the flag back.
  CO.semMigracao = semFuncao(r);
  return CO.semMigracao ? { erro: "O servidor ainda não tem os campeonatos online.", falha: null } : r;
}

/** Wherever the championships are shown. */
export function redesenhaCamp(): void {
  if (aberta() && aba === "camp") redesenha();
  else semDedo(() => modo === "hub" && janela === "campeonatos" && abaGc === "online" && refresh());
}

const naTela = (): boolean =>
  aberta() ? aba === "camp" : modo === "hub" && janela === "campeonatos" && abaGc === "online";

export async function carregar(forcar = false): Promise<void> {
  if (CO.carregando || (!forcar && performance.now() - CO.em < PAINEL_MS)) return;
  const conta = ESTADO.usuario?.id;
  CO.carregando = true;
  // Stamped before the call, so a failed request also holds back the next unforced one for 20 s.
  CO.em = performance.now();
  const r = await rpc("camp_painel", {});
  CO.carregando = false;
  // The account changed during the wait: its data must not land in the new account's state.
  if (ESTADO.usuario?.id !== conta) return;
  CO.erro = r.erro ?? "";
  // No data means another try in 20 s, but only if the championships are still on the screen by
  // then. Older data stays in place meanwhile.
  if (r.data) CO.dados = r.data;
  else setTimeout(() => naTela() && void carregar(), PAINEL_MS);
  redesenhaCamp();
}

/** Loads what is missing or old, once the screen stands. */
export function carregaSePrecisa(): void {
  // Called while a view is being built, so the load waits until that drawing is done.
  if (!CO.dados || performance.now() - CO.em > VELHO_MS) setTimeout(() => void carregar());
}

/** The next view asks again. */
export const painelVelho = (): void => void (CO.em = NUNCA);

/** A button's call: the answer as a toast, then the new state of things. */
export async function acao(faz: () => Promise<Resultado<unknown>>, deuCerto: string): Promise<void> {
  if (CO.ocupado) return;
  CO.ocupado = true;
  redesenhaCamp();
  const r = await faz();
  CO.ocupado = false;
  if (r.erro === undefined) toast(deuCerto, "ok");
  else toast(r.erro, "pe");
  // The load may return early without drawing, for example when another is under way; the redraw
  // after it makes sure the buttons come back.
  await carregar(true);
  redesenhaCamp();
}

export async function carregarTrofeus(): Promise<void> {
  const conta = ESTADO.usuario?.id;
  if (!conta || CO.semMigracao || performance.now() - CO.trofeusEm < TROFEUS_MS) return;
  CO.trofeusEm = performance.now();
  const r = await rpc("camp_trofeus_de", {});
  if (ESTADO.usuario?.id !== conta || r.erro !== undefined) return;
  CO.trofeus = r.data ?? [];
  if (aberta()) redesenha();
  else semDedo(() => modo === "hub" && janela === "campeonatos" && refresh());
}
