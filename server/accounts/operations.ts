/*
 * Carries out what players ask of their accounts: signing up and in, guests, renewing, codes by
 * mail, changes and deletion. OPERACOES maps each operation to a function that gets the shared
 * services, the checked input and the visit. Limits are spent before costly work such as hashing
 * or mailing, then a database function decides, and refusals leave as thrown errors. Ways in end
 * in abreSessao; renewing goes straight to sessao. Codes and renewal tokens reach the database
 * only as digests.
 */
import type * as v from "valibot";
import type { CONTA } from "../../src/contract/checks.ts";
import type { OperacaoDeConta, RespostaDaConta, Sessao, Usuario } from "../../src/contract";
import { type Banco, ErroDoBanco, type Json, SERVIDOR } from "../banco/banco.ts";
import type { Log } from "../log.ts";
import type { Limites } from "./limits.ts";
import type { Correio, TipoDeCodigo } from "./mail.ts";
import { confereSenha, embaralha, senhaBatida } from "./passwords.ts";
import { Recusa, recusa, recusaCadastro } from "./refusals.ts";
import { novoCodigo, novoToken, type Portador, resumoDe, type Segredos } from "./secrets.ts";

export interface Portaria {
  banco: Banco;
  segredos: Segredos;
  limites: Limites;
  /** Null: no codes by mail. */
  correio: Correio | null;
  /** A new address counts only after its code. */
  confirmaEmail: boolean;
  log: Log;
}

export interface Visita {
  /** Mark of the network address. */
  rede: string;
  /**
   * Null for a visit that isn't signed in. Operations that write portador! count on their caller
   * to have turned such visits away.
   */
  portador: Portador | null;
}

type Dados<O extends OperacaoDeConta> = v.InferOutput<(typeof CONTA)[O]["args"]>;
/**
 * Ties each operation to its own input and answer, so a missing or mistyped one doesn't compile.
 */
type Operacoes = {
  [O in OperacaoDeConta]: (p: Portaria, d: Dados<O>, quem: Visita) => Promise<RespostaDaConta<O>>;
};

/**
 * Calls go out as SERVIDOR, not as the player, so the account concerned has to be named in the
 * arguments.
 */
const pede = (p: Portaria, nome: string, args: Record<string, Json>) => p.banco.chama(SERVIDOR, nome, args);
const limpa = (email: string) => email.trim().toLowerCase();
/** One plain address: what mail programs read as another one, or as several, gets no letters past the limits. */
const emailOk = (email: string) =>
  email === email.normalize("NFKC") &&
  /^[\p{L}\p{N}.#$&'*+/=?^_`{|}~-]+@([\p{L}\p{N}-]+\.)+[\p{L}\p{N}-]{2,}$/u.test(email);
/**
 * Reads leading digits and caps them: "12a" gives 12, "1234" gives 999, and text without a number
 * gives 0.
 */
const numeroDe = (texto: string) => Math.min(999, Number.parseInt(texto, 10) || 0);
const OK = { ok: true } as const;

/**
 * `provou` is true when the player came with a mailed code or through a provider, and false after
 * a password or as a guest. atualizar later asks for a code when the session has no such proof.
 * The renewal token itself goes only to the player.
 */
export async function abreSessao(p: Portaria, conta: string, provou: boolean): Promise<Sessao> {
  const renovacao = novoToken();
  const aberta = await pede(p, "sessao_abre", { p_conta: conta, p_resumo: resumoDe(renovacao), p_provou: provou });
  p.log("entrou", { conta });
  return sessao(p, aberta, renovacao);
}

async function sessao(p: Portaria, aberta: Json, renovacao: string): Promise<Sessao> {
  const { conta, sessao, usuario } = aberta as unknown as { conta: string; sessao: string; usuario: Usuario };
  const acesso = await p.segredos.acesso(conta, sessao);
  // The expiry is read back from the token just made, so the two can't disagree.
  return { acesso, vence: (await p.segredos.leAcesso(acesso))!.vence, renovacao, usuario };
}

/** Makes an account, or says why not. The address is only claimed so far. */
async function cria(p: Portaria, d: Dados<"cadastro">, quem: Visita): Promise<string> {
  // The cheap checks come first and the limit before the hash, so a typing error costs no attempt
  // and a flood costs no computing time.
  const email = limpa(d.email);
  if (!emailOk(email)) throw recusaCadastro("email_invalido");
  if (!senhaServe(d.senha, email)) throw recusaCadastro("senha_fraca");
  if (!(await p.limites.gasta("contaNova", quem.rede))) throw recusaCadastro("muitas_tentativas");
  const senha = await embaralha(d.senha);
  if (!senha) throw recusaCadastro("muitas_tentativas");
  const conta = await pede(p, "conta_cria", {
    p_apelido: d.apelido,
    p_numero: numeroDe(d.numero),
    p_email: email,
    p_senha: senha,
  });
  // An empty answer means that no account was made because the address is taken. It isn't reported
  // yet, for with confirmation a code may still be sent.
  if (conta) p.log("conta_nova", { conta });
  if (p.confirmaEmail) {
    await reservaCarta(p, email, quem);
    // Until the code comes back the password opens nothing, and then the one that comes with it counts.
    if (await mandaCodigo(p, email, "signup", { p_senha: senha })) return "";
  }
  // Without a pending code a new account is returned at once. Otherwise the answer would reveal
  // that the address is known, and each such answer is paid from emailConhecido; once that is
  // spent, the refusal no longer tells.
  if (conta) return conta as string;
  throw recusaCadastro((await p.limites.gasta("emailConhecido", quem.rede)) ? "email_existe" : "muitas_tentativas");
}

/**
 * The address goes along because a password equal to it, or to the part before the @, is refused
 * too.
 */
const senhaServe = (senha: string, email: string) =>
  senha.length >= 6 && senha.length <= 72 && !senhaBatida(senha, email);

/**
 * Turns the reasons of cadastro into the error codes that registrar answers with.
 */
const DO_CADASTRO = {
  email_invalido: "email_address_invalid",
  senha_fraca: "weak_password",
  email_existe: "user_already_exists",
  muitas_tentativas: "over_request_rate_limit",
} as const;

/** An address gets few letters, whoever asks for them and whether it is known here or not. */
async function reservaCarta(p: Portaria, email: string, { rede }: Visita): Promise<void> {
  if (!p.correio) throw recusa("otp_disabled");
  if (!emailOk(email)) throw recusa("email_address_invalid");
  const limites = [
    ["cartasDaRede", rede],
    ["carta", email],
    ["cartasDoDia", email],
  ] as const;
  // The order matters: a network past its own limit is stopped before it uses up the letters of
  // somebody else's address. Likewise a second request within the minute doesn't touch the daily
  // count.
  for (const [limite, chave] of limites)
    if (!(await p.limites.gasta(limite, chave))) throw recusa("over_email_send_rate_limit");
}

/** False: nobody waits for such a code. */
async function mandaCodigo(p: Portaria, email: string, tipo: TipoDeCodigo, mais: Record<string, Json> = {}) {
  // Callers make sure beforehand that there is a Correio, through reservaCarta or `espera`. The
  // digest covers address, kind and code together, so a code for signing up can't serve for
  // recovery.
  const codigo = novoCodigo();
  const p_resumo = p.segredos.codigo(email, tipo, codigo);
  const conta = await pede(p, "codigo_cria", { p_email: email, p_tipo: tipo, p_resumo, ...mais });
  if (!conta) return false;
  try {
    await p.correio!.manda(email, tipo, codigo);
  } catch (e) {
    // Only the error's code is logged, not its message, which could contain the address.
    p.log("carta_falhou", { conta, tipo, code: (e as { code?: string }).code });
    throw recusa("email_address_not_authorized");
  }
  p.log("carta", { conta, tipo });
  return true;
}

/** The account that the code opens; `senha` is its password from then on. */
async function usaCodigo(p: Portaria, d: Dados<"confirmar">, { rede, portador }: Visita): Promise<string> {
  const email = limpa(d.email);
  if (d.senha !== undefined && !senhaServe(d.senha, email)) throw recusa("weak_password");
  // The result has three cases: null when the limit was spent, an empty string when the code
  // didn't fit, and otherwise the account. Only a code that doesn't fit counts as a wrong guess;
  // an error from the database gives the attempt back.
  const conta = await p.limites.palpite([["codigoErrado", rede]], async (errou) => {
    const achada = await pede(p, "codigo_usa", {
      p_email: email,
      p_tipo: d.tipo,
      p_resumo: p.segredos.codigo(email, d.tipo, d.codigo),
      p_senha: d.senha === undefined ? null : await embaralhada(d.senha),
      p_conta: portador?.conta ?? null,
      p_sessao: portador?.sessao ?? null,
    }).catch((e) => {
      // 23505 is PostgreSQL's code for a violated unique constraint: the address has meanwhile
      // gone to another account.
      throw e instanceof ErroDoBanco && e.code === "23505" ? recusa("email_exists") : e;
    });
    if (!achada) errou();
    return achada ?? "";
  });
  if (conta === null) throw recusa("over_request_rate_limit");
  if (!conta) throw recusa("otp_expired");
  return conta as string;
}

async function atualizar(p: Portaria, d: Dados<"atualizar">, quem: Visita): Promise<Usuario> {
  const { conta, sessao } = quem.portador!;
  const agora = (await pede(p, "conta_pode_mudar", { p_conta: conta, p_sessao: sessao })) as {
    convidado: boolean;
    provou: boolean;
    email: string | null;
    senha: string | null;
  } | null;
  // The session is looked up in the database, so an access token whose session is closed there
  // changes nothing.
  if (!agora) throw recusa("session_not_found");
  const email = d.email === undefined ? null : limpa(d.email);
  if (email !== null && !emailOk(email)) throw recusa("email_address_invalid");
  // A guest becomes a full account only together with an address.
  if (agora.convidado && !email) throw recusa("validation_failed");
  if (d.senha !== undefined && !senhaServe(d.senha, email ?? agora.email ?? "")) throw recusa("weak_password");
  if (d.senha !== undefined && !(await p.limites.gasta("senhasNovas", quem.rede)))
    throw recusa("over_request_rate_limit");
  // Who only holds the player's unlocked phone must not take the account with it, nor try out passwords.
  if (!agora.convidado && !agora.provou) {
    // A missing code is tried as an empty one and refused like a wrong one. No password is passed,
    // so the code proves the owner without changing anything else.
    await usaCodigo(p, { email: agora.email!, tipo: "recovery", codigo: d.codigo ?? "" }, quem);
  }
  const senha = d.senha === undefined ? null : await senhaNova(d.senha, agora.senha);
  // Whether the new address must wait for a code. A guest on a server without confirmation gets it
  // at once; a full account has to prove it whenever there is mail.
  const espera = !!p.correio && (p.confirmaEmail || !agora.convidado);
  const mudou = await pede(p, "conta_muda", {
    p_conta: conta,
    p_sessao: sessao,
    p_email: email,
    p_senha: senha,
    p_espera: espera,
  });
  // As in cria, saying that an address is taken costs one from emailConhecido.
  if (!mudou)
    throw recusa((await p.limites.gasta("emailConhecido", quem.rede)) ? "email_exists" : "over_request_rate_limit");
  p.log("conta_mudou", { conta });
  if (email && espera) {
    await reservaCarta(p, email, quem);
    await mandaCodigo(p, email, "email_change", { p_conta: conta });
  }
  // Read again, so that the answer shows what is now stored.
  return (await pede(p, "usuario_le", { p_conta: conta })) as unknown as Usuario;
}

async function embaralhada(senha: string): Promise<string> {
  const nova = await embaralha(senha);
  if (!nova) throw recusa("over_request_rate_limit");
  return nova;
}

/**
 * An account without a password, such as one made through a provider, has nothing to compare with
 * and goes straight to hashing.
 */
async function senhaNova(senha: string, antiga: string | null): Promise<string> {
  if (antiga && (await confereSenha(senha, antiga))) throw recusa("same_password");
  return embaralhada(senha);
}

interface ContaAchada {
  conta: string;
  senha: string | null;
  provado: boolean;
  pedida: string | null;
}

/** Whether it is the account's password, or that of the latest sign-up with an address that waits for its code. */
async function senhaCerta(p: Portaria, senha: string, achada: ContaAchada | null): Promise<boolean> {
  let certa = await confereSenha(senha, achada?.senha ?? null);
  // Tested against false, since null means that no comparison took place, and that must end as
  // "too many" rather than as a wrong password.
  if (certa === false && p.confirmaEmail && !achada?.provado && achada?.pedida)
    certa = await confereSenha(senha, achada.pedida);
  if (certa === null) throw recusa("over_request_rate_limit");
  return certa;
}

export const OPERACOES: Operacoes = {
  async cadastro(p, d, quem) {
    // The account id is dropped: the answer is the same whether a code is awaited or not.
    await cria(p, d, quem);
    return OK;
  },

  async registrar(p, d, quem) {
    try {
      const conta = await cria(p, d, quem);
      // Null tells the game that a code is on its way and no session exists yet.
      return conta ? await abreSessao(p, conta, false) : null;
    } catch (e) {
      const { erro } = (e instanceof Recusa ? e.corpo : {}) as { erro?: keyof typeof DO_CADASTRO };
      // Errors without a sign-up reason pass through unchanged.
      throw erro ? recusa(DO_CADASTRO[erro]) : e;
    }
  },

  async entrar(p, d, { rede }) {
    // Counts right passwords as well and is never given back, for each attempt costs a hash.
    if (!(await p.limites.gasta("entradas", rede))) throw recusa("over_request_rate_limit");
    const email = limpa(d.email);
    // The first key joins address and network: ten wrong passwords within 900 seconds block that
    // pair, while the owner can still sign in from elsewhere. The second catches one network
    // trying many addresses.
    const chaves = [
      ["senhaErrada", `${resumoDe(email)}:${rede}`],
      ["senhaErradaDaRede", rede],
    ] as const;
    const sessao = await p.limites.palpite(chaves, async (errou) => {
      const achada = (await pede(p, "conta_por_email", { p_email: email })) as unknown as ContaAchada | null;
      // senhaCerta stands first so that it runs even without an account; swapping the two would
      // make unknown addresses answer faster.
      if (!(await senhaCerta(p, d.senha, achada)) || !achada) {
        errou();
        p.log("senha_errada", { conta: achada?.conta });
        throw recusa("invalid_credentials");
      }
      // Comes after the password check, so only who knows the password learns that the address is
      // unconfirmed. It doesn't count as a wrong guess.
      if (p.confirmaEmail && !achada.provado) throw recusa("email_not_confirmed");
      return abreSessao(p, achada.conta, false);
    });
    if (!sessao) throw recusa("over_request_rate_limit");
    return sessao;
  },

  async convidado(p, d, { rede }) {
    if (!(await p.limites.gasta("contaNova", rede))) throw recusa("over_request_rate_limit");
    const conta = await pede(p, "conta_cria", { p_apelido: d.apelido, p_numero: numeroDe(d.numero) });
    p.log("conta_nova", { conta });
    return abreSessao(p, conta as string, false);
  },

  async renovar(p, d) {
    // The next token is derived from the present one, and the database gets the digests of both to
    // exchange one for the other.
    const seguinte = p.segredos.seguinte(d.renovacao);
    const p_seguinte = resumoDe(seguinte);
    const aberta = await pede(p, "sessao_renova", { p_resumo: resumoDe(d.renovacao), p_seguinte });
    if (!aberta) throw recusa("refresh_token_not_found");
    return sessao(p, aberta, seguinte);
  },

  async sair(p, d, { portador }) {
    const { conta, sessao } = portador!;
    await pede(p, "sessao_fecha", { p_conta: conta, p_sessao: sessao, p_todas: d.todas });
    p.log("saiu", { conta });
    return OK;
  },

  async eu(p, _, { portador }) {
    return (await pede(p, "usuario_le", { p_conta: portador!.conta })) as unknown as Usuario;
  },

  atualizar,

  async mandar_codigo(p, d, quem) {
    const email = limpa(d.email);
    await reservaCarta(p, email, quem);
    // For a recovery the letter is not awaited and its failure is swallowed; the other kinds
    // report theirs.
    const carta = mandaCodigo(p, email, d.tipo, { p_conta: quem.portador?.conta ?? null });
    // Neither the answer nor its time may tell who plays here.
    if (d.tipo === "recovery") carta.catch(() => {});
    else await carta;
    return OK;
  },

  async confirmar(p, d, quem) {
    return abreSessao(p, await usaCodigo(p, d, quem), true);
  },

  async trocar(p, d) {
    // The digest of the verifier has to match the challenge that went along when the player left
    // for the provider, so a ticket caught on the way is useless alone.
    const p_desafio = resumoDe(d.verificador);
    const conta = await pede(p, "volta_usa", { p_resumo: resumoDe(d.code), p_desafio });
    if (!conta) throw recusa("otp_expired");
    return abreSessao(p, conta as string, true);
  },

  async excluir(p, _, { portador }) {
    const { conta } = portador!;
    try {
      await pede(p, "conta_exclui", { p_conta: conta });
    } catch (e) {
      // The database's code goes to the log, while the player gets a plain sentence to try again.
      p.log("exclusao_falhou", { conta, code: (e as ErroDoBanco).code });
      throw new Recusa(500, { erro: "O servidor não conseguiu excluir agora. Tente de novo." });
    }
    p.log("conta_excluida", { conta });
    return OK;
  },
};
