import * as v from "valibot";
import { texto } from "./values";

/** Signing in and what concerns the account itself: `POST /api/conta/{operation}`. */

const email = texto(254);
const senha = texto(200);
const codigo = v.pipe(v.string(), v.regex(/^\d{6,10}$/));
const apelido = texto(40);
/** The number as text, as it stands in the account's own data. */
const numero = texto(3);
const tipo = v.picklist(["signup", "recovery", "email_change"]);
const ok = v.object({ ok: v.literal(true) });

export const usuario = v.object({
  id: v.string(),
  /** None for a guest. */
  email: v.optional(v.string()),
  is_anonymous: v.boolean(),
  user_metadata: v.object({ apelido: v.optional(v.string()), numero: v.optional(v.string()) }),
  /** An address that waits for its code. */
  new_email: v.optional(v.string()),
});

export const sessao = v.object({
  /** Goes with every request; ends at `vence`, s since 1970. */
  acesso: v.string(),
  vence: v.number(),
  /** Buys the next session. It ends once the one that came with that session is used. */
  renovacao: v.string(),
  usuario,
});

const operacao = <A extends Record<string, v.GenericSchema>, R extends v.GenericSchema>(
  args: A,
  resposta: R,
  entrado = false,
) => ({ args: v.object(args), resposta, entrado });

/** `entrado`: only with an access token. Refusals: `ErroDoServidor` with a word of `ErroDeConta`. */
export const CONTA = {
  /** Answers {erro} with status 400 instead of the usual refusal. */
  cadastro: operacao({ email, senha, apelido, numero }, ok),
  /** With the confirmation by mail switched on: a session, or null when a code was sent. */
  registrar: operacao({ email, senha, apelido, numero }, v.nullable(sessao)),
  entrar: operacao({ email, senha }, sessao),
  convidado: operacao({ apelido, numero }, sessao),
  renovar: operacao({ renovacao: v.string() }, sessao),
  /** `todas`: every device, not this one alone. */
  sair: operacao({ todas: v.boolean() }, ok, true),
  eu: operacao({}, usuario, true),
  /** E-mail, password or both; a guest becomes an account. */
  atualizar: operacao(
    { email: v.optional(email), senha: v.optional(senha), codigo: v.optional(codigo) },
    usuario,
    true,
  ),
  /** Mails a code, or mails it again. "recovery" answers alike whether the address is known or not. */
  mandar_codigo: operacao({ email, tipo }, ok),
  /** `senha`: the account's password from now on. A weak one is refused before the code is used up. */
  confirmar: operacao({ email, codigo, tipo, senha: v.optional(senha) }, sessao),
  /** After the return from a provider's page; `verificador` belongs to the `desafio` that left. */
  trocar: operacao({ code: texto(200), verificador: texto(128) }, sessao),
  /** {ok} only once nothing is left; else {erro}: a sentence. */
  excluir: operacao({}, ok, true),
};

export const ERROS_DE_CADASTRO = ["email_invalido", "senha_fraca", "email_existe", "muitas_tentativas"] as const;
export type ErroDeCadastro = (typeof ERROS_DE_CADASTRO)[number];

export type ErroDeConta =
  | "invalid_credentials"
  | "email_not_confirmed"
  | "user_already_exists"
  | "email_exists"
  | "weak_password"
  | "email_address_invalid"
  | "validation_failed"
  | "otp_expired"
  | "otp_disabled"
  | "over_email_send_rate_limit"
  | "over_request_rate_limit"
  | "anonymous_provider_disabled"
  | "signup_disabled"
  | "email_provider_disabled"
  | "same_password"
  | "session_not_found"
  | "session_expired"
  | "refresh_token_not_found"
  | "user_not_found"
  | "email_address_not_authorized"
  | "request_timeout";

type Operacoes = typeof CONTA;
export type OperacaoDeConta = keyof Operacoes;
export type ArgsDaConta<O extends OperacaoDeConta> = v.InferInput<Operacoes[O]["args"]>;
export type RespostaDaConta<O extends OperacaoDeConta> = v.InferOutput<Operacoes[O]["resposta"]>;
export type Usuario = v.InferOutput<typeof usuario>;
export type Sessao = v.InferOutput<typeof sessao>;
