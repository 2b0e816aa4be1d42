import type { ArgsDe, NomeDeProcedimento, RespostaDe, Sessao, Usuario } from "../../contract";
import { RQ_CONFIG } from "../../core";
import { Plataforma } from "../../platform";
import { toast } from "../../shell";
import { Cliente } from "../client";
import { CHAVE_SESSAO, sessaoGuardada, temSessaoGuardada } from "../doors/account";
import { comecaSincronia, paraSincronia, sincronizar } from "../saves/page-sync";
import { msgErro, semServidor } from "./blocked-page";
import { avisa, diz, ESTADO, expirou, ligado, SESSAO_EXPIROU } from "./cloud-state";
import { cedoDemais, codigoDoErro, redeErro } from "./error-texts";
import { carregarPerfil } from "./profile";
import { trocaVolta } from "./provider-return";

/** A device that can't store it keeps the sign-in while the page is open. */
function guardaDaSessao(): { le(): string | null; grava(t: string | null): void } {
  let naMemoria: string | null | undefined;
  return {
    le: () => (naMemoria === undefined ? sessaoGuardada() : naMemoria),
    grava(texto) {
      try {
        if (texto === null) localStorage.removeItem(CHAVE_SESSAO);
        else localStorage.setItem(CHAVE_SESSAO, texto);
        naMemoria = undefined;
      } catch {
        naMemoria = texto;
      }
      Plataforma.espelha(CHAVE_SESSAO, texto);
    },
  };
}

let tentativa: Promise<Cliente | null> | null = null;

/** The client of the server, made at the first call; null without a server or a network. */
export function conectar(): Promise<Cliente | null> {
  if (ESTADO.cliente && !tentativa) return Promise.resolve(ESTADO.cliente);
  if (!ligado()) return Promise.resolve(null);
  tentativa ??= conecta().finally(() => {
    tentativa = null;
  });
  return tentativa;
}

async function conecta(): Promise<Cliente | null> {
  diz("conectando…");
  try {
    const { url, chave } = RQ_CONFIG.backend!;
    const cliente = new Cliente({ url, chave, guarda: guardaDaSessao() });
    ESTADO.cliente = cliente;
    comecaSincronia(cliente);
    // Work that calls the client again must not run inside its own call.
    cliente.ouve((usuario) => setTimeout(() => void sessaoMudou(usuario, "MUDOU")));
    window.addEventListener("storage", (e) => e.key === CHAVE_SESSAO && cliente.releSessao());
    await trocaVolta(cliente);
    await leConta("INICIAL");
    return cliente;
  } catch (e) {
    console.warn("[nuvem]", e);
    diz("sem internet");
    return ESTADO.cliente;
  }
}

type Evento = "INICIAL" | "SIGNED_IN" | "SIGNED_OUT" | "VOLTOU" | "MUDOU";

/** Asks who is signed in. Without a network nobody is, for now. */
export async function leConta(evento: Evento): Promise<void> {
  const { cliente } = ESTADO;
  if (!cliente?.usuario) return sessaoMudou(null, evento);
  try {
    cliente.poeUsuario(await cliente.conta("eu", {}));
  } catch (e) {
    if (cliente.usuario) {
      diz(redeErro(e) ? "sem internet" : "não deu para ler a nuvem");
      return;
    }
  }
  return sessaoMudou(cliente.usuario, evento);
}

let filaSessao: Promise<void> = Promise.resolve();

/** Another account, or none. One change after the other. */
function sessaoMudou(usuario: Usuario | null, evento: Evento): Promise<void> {
  filaSessao = filaSessao
    .then(() => (usuario ? entrou(usuario) : saiu(evento)))
    .catch((e) => console.warn("[nuvem]", e));
  return filaSessao;
}

/** Forgets everything that belonged to the account. */
export function esqueceConta(): void {
  paraSincronia();
  ESTADO.usuario = null;
  ESTADO.perfil = null;
}

const EXPIROU = "sessão expirou: entre de novo na conta para salvar na nuvem";

function saiu(evento: Evento): void {
  const { usuario, status, cliente } = ESTADO;
  // The client may have signed in again since.
  if (cliente?.usuario) return;
  if (!usuario && !expirou() && status === "sem internet" && evento !== "SIGNED_OUT") {
    avisa();
    return;
  }
  esqueceConta();
  if (expirou() && status !== EXPIROU) toast(SESSAO_EXPIROU, "pe");
  diz(expirou() ? EXPIROU : "sem conta");
}

async function entrou(usuario: Usuario): Promise<void> {
  if (ESTADO.cliente?.usuario?.id !== usuario.id) return;
  const nova = ESTADO.usuario?.id !== usuario.id;
  if (nova) esqueceConta();
  ESTADO.usuario = usuario;
  if (!nova) {
    avisa();
    return;
  }
  diz("conectada");
  await carregarPerfil();
  avisa();
  void sincronizar();
}

/** Takes the session that a sign-in brought. */
export async function poeSessao(sessao: Sessao): Promise<void> {
  ESTADO.cliente?.poeSessao(sessao);
  await sessaoMudou(sessao.usuario, "SIGNED_IN");
}

/** Something of the account is missing here that its server would give. */
export function faltaServidor(): boolean {
  const { status, cliente, usuario, perfil } = ESTADO;
  if (status === "conectando…") return false;
  return status === "sem internet" || (!!cliente?.usuario && !(usuario && perfil));
}

/** Tries again what had no network. */
export async function voltouRede(): Promise<void> {
  if (!ligado()) return;
  if (ESTADO.usuario && ESTADO.cliente) {
    if (!ESTADO.perfil) await carregarPerfil();
    await sincronizar();
  } else if (!temSessaoGuardada()) return;
  else if (!ESTADO.cliente) await conectar();
  else await leConta("VOLTOU");
}

export type Resultado<T> = { data: T; erro?: undefined } | { data?: undefined; erro: string; falha: unknown };

/** The server doesn't know the call. */
export const semFuncao = (r: Resultado<unknown>): boolean =>
  r.erro !== undefined && codigoDoErro(r.falha) === "PGRST202";

/** Calls a procedure of the server; what goes wrong comes back in the player's words. */
export async function chama<N extends NomeDeProcedimento>(nome: N, args: ArgsDe<N>): Promise<Resultado<RespostaDe<N>>> {
  const cliente = await conectar();
  if (!cliente) return { erro: semServidor(ligado()), falha: null };
  try {
    return { data: await cliente.chama(nome, args) };
  } catch (falha) {
    return { erro: msgErro(falha), falha };
  }
}

const PAUSA = { primeira: 5_000, maior: 60_000 };

/**
 * Calls until somebody answers, or another account is there: for what has happened and nobody can do again. The server has to
 * bear hearing it twice. `aoEsperar` is told when the first answer doesn't come.
 */
export async function entrega<N extends NomeDeProcedimento>(
  nome: N,
  args: ArgsDe<N>,
  aoEsperar: () => void = () => {},
): Promise<Resultado<RespostaDe<N>>> {
  const conta = ESTADO.usuario?.id;
  for (let pausa = PAUSA.primeira; ; pausa = Math.min(2 * pausa, PAUSA.maior)) {
    const r = await chama(nome, args);
    if (r.erro === undefined || !(redeErro(r.falha) || cedoDemais(r.falha))) return r;
    if (pausa === PAUSA.primeira) aoEsperar();
    await new Promise((segue) => setTimeout(segue, pausa));
    if (ESTADO.usuario?.id !== conta) return r;
  }
}
