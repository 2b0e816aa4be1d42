import { ehRegistro, linha, type Registro } from "../../core/kinds";

const SENHA_VAZADA =
  "Essa senha não é aceita: ela aparece em vazamentos de dados da internet ou é fácil de adivinhar. Escolha outra (dica: três palavras juntas).";
const JA_TEM_CONTA = "Esse e-mail já tem conta. Entre com a senha.";
const SESSAO_ACABOU = "Sua sessão acabou. Entre de novo.";
const EMAIL_INVALIDO = "E-mail inválido.";

export const SEM_CONEXAO = "Sem conexão com o servidor. Confira a internet.";

/** What the service's codes mean to the player. */
const MSG: Readonly<Record<string, string>> = {
  invalid_credentials:
    "E-mail ou senha errados. Se você criou a conta com Google ou Discord, ela ainda não tem senha: toque em Esqueci a senha para criar uma (o código chega no e-mail da conta).",
  email_not_confirmed: "Falta confirmar o e-mail com o código que mandamos.",
  user_already_exists: JA_TEM_CONTA,
  email_exists: JA_TEM_CONTA,
  weak_password: SENHA_VAZADA,
  email_address_invalid: EMAIL_INVALIDO,
  validation_failed: "Confira o e-mail e a senha.",
  otp_expired: "Código errado ou vencido. Peça outro.",
  otp_disabled: "Login por código desligado no servidor.",
  over_email_send_rate_limit: "Muitos e-mails em pouco tempo. Espere alguns minutos.",
  over_request_rate_limit: "Muitas tentativas. Espere um pouco.",
  anonymous_provider_disabled:
    "O modo convidado está desligado no servidor. Crie uma conta com e-mail (leva um minuto).",
  signup_disabled: "Cadastro novo desligado no servidor.",
  email_provider_disabled: "Login por e-mail desligado no servidor.",
  same_password: "A senha nova precisa ser diferente da antiga.",
  session_not_found: SESSAO_ACABOU,
  session_expired: SESSAO_ACABOU,
  refresh_token_not_found: SESSAO_ACABOU,
  user_not_found: "Conta não encontrada.",
  email_address_not_authorized:
    "O servidor ainda não manda e-mail para esse endereço (falta configurar o envio de e-mail).",
  request_timeout: "O servidor demorou para responder. Tente de novo.",
  "23514": "Algum dado ficou fora do limite.",
  "42501": "Sem permissão para isso.",
  PGRST116: "Não encontrado.",
  "23505": "Isso já existe.",
};

/** Refusals of the registration itself. */
export const ERRO_CADASTRO: Readonly<Record<string, string>> = {
  email_invalido: EMAIL_INVALIDO,
  senha_fraca: SENHA_VAZADA,
  email_existe: JA_TEM_CONTA,
  muitas_tentativas: "Muitas contas criadas desta internet agora. Espere um pouco e tente de novo.",
};

/** Messages that come without a code of their own, the most telling pattern first. */
const POR_MENSAGEM: readonly (readonly [RegExp, string])[] = [
  // Says "password" too: asked before the one for leaked passwords.
  [/should be different/i, "same_password"],
  [/invalid login credentials/i, "invalid_credentials"],
  [/email not confirmed/i, "email_not_confirmed"],
  [/already (been )?registered/i, "user_already_exists"],
  [/password should be|password is too|weak/i, "weak_password"],
  [/anonymous sign-?ins are disabled/i, "anonymous_provider_disabled"],
  [/expired or is invalid|invalid otp|token has expired/i, "otp_expired"],
  [/rate limit/i, "over_request_rate_limit"],
  [/signups not allowed/i, "signup_disabled"],
  [/invalid.*email|email.*invalid/i, "email_address_invalid"],
];

/** The server words these refusals for the player itself. */
const DO_SERVIDOR = ["P0001", "P0002", "28000"];

const REDE = /failed to fetch|networkerror|load failed|network request|fetch failed|abort|sem rede|timed? ?out/i;

const doErro = (e: unknown): Registro => (ehRegistro(e) ? e : {});

export const codigoDoErro = (e: unknown): string => String(doErro(e)["code"] ?? doErro(e)["error_code"] ?? "");

export function textoDoErro(e: unknown): string {
  const { message, msg, error_description: descricao } = doErro(e);
  return String(message ?? msg ?? descricao ?? (ehRegistro(e) ? "" : (e ?? "")));
}

/** Registration and deletion are refused in an answer of their own. */
export const respostaDaFalha = (e: unknown): Registro => {
  const { corpo } = doErro(e);
  return ehRegistro(corpo) ? corpo : {};
};

/** No answer, or that of a proxy whose server starts again or has too much to do: nobody has refused anything. */
const SEM_RESPOSTA: readonly unknown[] = [0, 502, 503, 504];

/** The network failed, not the server. */
export const redeErro = (e: unknown): boolean =>
  !!e &&
  (doErro(e)["name"] === "AbortError" || SEM_RESPOSTA.includes(doErro(e)["status"]) || REDE.test(textoDoErro(e)));

/** Too much was asked for at once: the same may do in a while. */
export const cedoDemais = (e: unknown): boolean => doErro(e)["status"] === 429;

/** What an answer of the server means, in the player's words; never the raw error. */
export function textoDaFalha(e: unknown, padrao?: string): string {
  if (!e) return padrao ?? "Algo deu errado. Tente de novo.";
  if (redeErro(e)) return SEM_CONEXAO;
  const [codigo, texto] = [codigoDoErro(e), textoDoErro(e)];
  const conhecido = linha(MSG, codigo);
  if (conhecido) return conhecido;
  if (DO_SERVIDOR.includes(codigo) && texto) return texto;
  const chave = POR_MENSAGEM.find(([padraoDoTexto]) => padraoDoTexto.test(texto))?.[1];
  return chave ? MSG[chave] : (padrao ?? "Não deu certo agora. Tente de novo.");
}

export const textoDoCodigo = (codigo: keyof typeof MSG): string => MSG[codigo];
