/*
 * Turns what a player types into account calls on the server: registering, signing in, playing as
 * a guest, confirming codes and changing passwords. Input is cleaned and checked before anything
 * connects. The operation then runs inside `comCliente`, which gets the client and turns a thrown
 * error into a text, so callers read a `ResultadoConta` instead of catching. New sign-ins go
 * through `entraPor`, which first tries to bring back an account the client still holds. A session
 * that comes back is handed to `poeSessao` before success is reported.
 */
import type { ArgsDaConta } from "../../contract";
import { linha } from "../../core/kinds";
import type { Cliente } from "../client";
import { msgErro, semServidor } from "./blocked-page";
import { avisa, comEmail, ESTADO, ligado, recuperaSenha } from "./cloud-state";
import { conectar, leConta, poeSessao } from "./connection";
import { codigoDoErro, ERRO_CADASTRO, redeErro, respostaDaFalha, textoDoErro } from "./error-texts";
import { codigoOk, emailOk, limpaApelido, limpaCodigo, limpaEmail, limpaNumero, senhaRuim } from "./typed-texts";

/** How an operation of the account ended. `precisaCodigo`: a code was mailed and has to be typed next. */
export interface ResultadoConta {
  ok?: true;
  erro?: string;
  /**
   * Can stand beside either outcome: registering gives it with `ok`, signing in to an unconfirmed
   * account gives it with `erro`.
   */
  precisaCodigo?: true;
  indo?: true;
}

const OK: ResultadoConta = { ok: true };
const EMAIL_RUIM = "E-mail inválido.";
const SEM_EMAIL = "O servidor não conseguiu criar a conta agora. Tente de novo daqui a pouco.";

/**
 * Somebody is signed in on this device, and only the network was missing: nobody else takes the place, for a guest could
 * never come back to it.
 */
async function jaTemConta(c: Cliente): Promise<ResultadoConta | null> {
  // The client still holds a user that the shared state lacks; in any other case there is nothing
  // to bring back.
  if (ESTADO.usuario || !c.usuario) return null;
  await leConta("VOLTOU");
  // The account that was here wins: the caller's operation doesn't run, and what was typed for it
  // goes unused.
  if (ESTADO.usuario) return OK;
  // Still held after the reading means still out of reach, so the sign-in stops here. If the
  // client has let go of the user, null lets the new one go ahead.
  return c.usuario ? { erro: semServidor(true) } : null;
}

/** Runs an operation that needs the server; whatever fails comes back as a text. */
async function comCliente(fn: (c: Cliente) => Promise<ResultadoConta>): Promise<ResultadoConta> {
  const cliente = await conectar();
  if (!cliente) return { erro: semServidor(ligado()) };
  try {
    return await fn(cliente);
  } catch (e) {
    return { erro: msgErro(e) };
  }
}

/** The same for a new sign-in. */
const entraPor = (fn: (c: Cliente) => Promise<ResultadoConta>): Promise<ResultadoConta> =>
  comCliente(async (c) => (await jaTemConta(c)) ?? fn(c));

async function entraCom(cliente: Cliente, email: string, senha: string): Promise<ResultadoConta> {
  await poeSessao(await cliente.conta("entrar", { email, senha }));
  return OK;
}

export interface Cadastro {
  email: string;
  senha: string;
  apelido: string;
  numero: unknown;
}

type DadosDaConta = ArgsDaConta<"cadastro">;

/** Registers without a code; null when this server can't, and the direct way is left. */
async function cadastroNoServidor(c: Cliente, dados: DadosDaConta): Promise<ResultadoConta | null> {
  try {
    await c.conta("cadastro", dados);
  } catch (e) {
    // An answer without `erro` becomes the text "undefined", which is no key of the table, so it
    // doesn't count as a known refusal.
    const recusa = linha(ERRO_CADASTRO, String(respostaDaFalha(e)["erro"]));
    if (recusa) return { erro: recusa };
    // With the network gone nobody knows whether the account was created, so the direct way isn't
    // tried on top.
    if (redeErro(e)) return { erro: msgErro(e) };
    console.warn("[nuvem] cadastro", e);
    return null;
  }
  // Stands outside the try: a sign-in that fails here is thrown to `comCliente`, and doesn't start
  // a second registration of an address just registered.
  return entraCom(c, dados.email, dados.senha);
}

async function cadastroDireto(c: Cliente, dados: DadosDaConta): Promise<ResultadoConta> {
  try {
    const sessao = await c.conta("registrar", dados);
    // No session means the account waits for its address to be confirmed, which can be done only
    // where mail works.
    if (!sessao) return comEmail() ? { ok: true, precisaCodigo: true } : { erro: SEM_EMAIL };
    await poeSessao(sessao);
    return OK;
  } catch (e) {
    // Code and message are searched as one text. The dots in the pattern also match an underscore,
    // so "email_address_not_authorized" is found by its code alone.
    const dito = `${codigoDoErro(e)} ${textoDoErro(e)}`;
    if (!comEmail() && /not.authorized|sending confirmation|send.*email/i.test(dito)) return { erro: SEM_EMAIL };
    if (recuperaSenha() && ["user_already_exists", "email_exists"].includes(codigoDoErro(e)))
      return { erro: 'Esse e-mail já tem conta. Entre com a senha ou use "Esqueci a senha".' };
    throw e;
  }
}

export async function cadastrar(o: Cadastro): Promise<ResultadoConta> {
  const email = limpaEmail(o.email);
  if (!emailOk(email)) return { erro: EMAIL_RUIM };
  const ruim = senhaRuim(o.senha);
  if (ruim) return { erro: ruim };
  const dados = { email, senha: o.senha, apelido: limpaApelido(o.apelido), numero: String(limpaNumero(o.numero)) };
  // Without mail the server's own registration goes first. Its result, even a refusal, is an
  // object and ends the chain; only null falls through to the direct way. With mail the direct way
  // is the only one.
  return entraPor(async (c) => (!comEmail() && (await cadastroNoServidor(c, dados))) || cadastroDireto(c, dados));
}

type TipoDeCodigo = ArgsDaConta<"confirmar">["tipo"];

/** Types a mailed code in; whoever does is signed in. `senha`: the account's password from then on. */
export async function confirmarCodigo(
  email: string,
  codigo: string,
  tipo: TipoDeCodigo = "signup",
  senha?: string,
): Promise<ResultadoConta> {
  const limpo = limpaCodigo(codigo);
  if (!codigoOk(limpo)) return { erro: "Digite todos os números do código que chegou no e-mail." };
  return comCliente(async (c) => {
    await poeSessao(
      await c.conta("confirmar", { email: limpaEmail(email), codigo: limpo, tipo, senha: senha || undefined }),
    );
    return OK;
  });
}

export const reenviarCodigo = (email: string, tipo: TipoDeCodigo = "signup"): Promise<ResultadoConta> =>
  comCliente(async (c) => {
    await c.conta("mandar_codigo", { email: limpaEmail(email), tipo });
    return OK;
  });

/**
 * Either sign is enough: the code, or the message when no such code came.
 */
const faltaConfirmar = (e: unknown): boolean =>
  codigoDoErro(e) === "email_not_confirmed" || /not confirmed/i.test(textoDoErro(e));

export async function entrar(emailDigitado: string, senha: string): Promise<ResultadoConta> {
  const email = limpaEmail(emailDigitado);
  if (!emailOk(email)) return { erro: EMAIL_RUIM };
  if (!senha) return { erro: "Digite a senha." };
  return entraPor(async (c) => {
    try {
      return await entraCom(c, email, senha);
    } catch (e) {
      // The usual words send to the forgotten password.
      if (codigoDoErro(e) === "invalid_credentials" && !recuperaSenha()) return { erro: "E-mail ou senha errados." };
      if (!faltaConfirmar(e)) throw e;
      if (!comEmail())
        return {
          erro: "Essa conta ficou esperando a confirmação por e-mail, que não é mais usada. Crie a conta com outro e-mail.",
        };
      await c.conta("mandar_codigo", { email, tipo: "signup" }).catch(() => {});
      return { erro: "Falta confirmar o e-mail. Mandamos um código novo.", precisaCodigo: true };
    }
  });
}

/** An account without an address: it lives as long as this device remembers it. */
export const entrarConvidado = (o: { apelido?: unknown; numero?: unknown } = {}): Promise<ResultadoConta> =>
  entraPor(async (c) => {
    const dados = { apelido: limpaApelido(o.apelido), numero: String(limpaNumero(o.numero)) };
    await poeSessao(await c.conta("convidado", dados));
    return OK;
  });

/** A guest takes an address and a password, and keeps the account. */
export async function virarConta(emailDigitado: string, senha: string): Promise<ResultadoConta> {
  const email = limpaEmail(emailDigitado);
  if (!ESTADO.usuario) return { erro: "Entre primeiro." };
  if (!emailOk(email)) return { erro: EMAIL_RUIM };
  const ruim = senhaRuim(senha);
  if (ruim) return { erro: ruim };
  return comCliente(async (c) => {
    const usuario = await c.conta("atualizar", { email, senha });
    // The client and the shared state each hold the user. The second is replaced only if the same
    // account is still signed in after the wait.
    c.poeUsuario(usuario);
    if (ESTADO.usuario?.id === usuario.id) ESTADO.usuario = usuario;
    avisa();
    // The change is complete only when the new address is in place and none is pending. Otherwise
    // a code has to be typed, which `confirmarEmailNovo` takes.
    if (usuario.email === email && !usuario.new_email) return OK;
    if (comEmail()) return { ok: true, precisaCodigo: true };
    return { erro: "Não deu para virar conta com e-mail agora. Continue como convidado e tente mais tarde." };
  });
}

export const confirmarEmailNovo = (email: string, codigo: string): Promise<ResultadoConta> =>
  confirmarCodigo(email, codigo, "email_change");

export async function esqueciSenha(emailDigitado: string): Promise<ResultadoConta> {
  if (!recuperaSenha()) return { erro: "A troca de senha por e-mail ainda não está ligada." };
  const email = limpaEmail(emailDigitado);
  return emailOk(email) ? reenviarCodigo(email, "recovery") : { erro: "Digite o e-mail da conta." };
}

export async function novaSenhaComCodigo(email: string, codigo: string, senha: string): Promise<ResultadoConta> {
  // The password is checked first, so a bad one is turned down before the mailed code is sent.
  const ruim = senhaRuim(senha);
  return ruim ? { erro: ruim } : confirmarCodigo(email, codigo, "recovery", senha);
}
