import {
  type ArgsDaConta,
  CAMINHOS,
  type Canal,
  type Chama,
  type Elo,
  type EnvioAvulso,
  type OperacaoDeConta,
  type RespostaDaConta,
  type Sessao,
  type Usuario,
} from "../../contract";
import { CanalVivo, Conexao } from "./channels";
import { FalhaDoServidor, type Pedido, pede } from "./requests";
import { type GuardaDaSessao, leSessao, validadeDa } from "./session";

export interface OpcoesDoCliente {
  url: string;
  chave: string;
  guarda: GuardaDaSessao;
}

/** These speak for who is signed in. */
const COM_SESSAO: readonly OperacaoDeConta[] = ["sair", "eu", "atualizar", "excluir", "mandar_codigo", "confirmar"];

/** What an expired sign-in is answered with. */
const SESSAO_VELHA = ["PGRST301", "42501", "session_expired"];

const semPermissao = (e: unknown): boolean =>
  e instanceof FalhaDoServidor && (e.status === 401 || SESSAO_VELHA.includes(e.code));

/** The refusals after which no renewal can help. */
const SESSAO_MORTA = ["refresh_token_not_found", "session_not_found", "session_expired", "user_not_found"];

/** Speaks to one server for one signed-in player. */
export class Cliente {
  private readonly opcoes: OpcoesDoCliente;
  private sessao: Sessao | null;
  private renovaEm = 0;
  private conexao: Conexao | null = null;
  private renovando: Promise<void> | null = null;
  private readonly ouvintes = new Set<(usuario: Usuario | null) => void>();

  constructor(o: OpcoesDoCliente) {
    this.opcoes = { ...o, url: o.url.replace(/\/+$/, "") };
    this.sessao = leSessao(o.guarda);
    if (this.sessao) this.renovaEm = Date.now() + validadeDa(this.sessao);
  }

  get usuario(): Usuario | null {
    return this.sessao?.usuario ?? null;
  }

  get endereco(): string {
    return this.opcoes.url;
  }

  /** Hears of every other session: signed in, renewed, out. The result ends it. */
  ouve(fn: (usuario: Usuario | null) => void): () => void {
    this.ouvintes.add(fn);
    return () => this.ouvintes.delete(fn);
  }

  /** The server has ended the last sign-in; the player didn't. */
  sessaoVencida = false;

  /** Takes a session, or the end of one. */
  poeSessao(s: Sessao | null): void {
    this.sessao = s;
    this.sessaoVencida = false;
    if (s) this.renovaEm = Date.now() + validadeDa(s);
    this.opcoes.guarda.grava(s && JSON.stringify(s));
    this.avisa();
  }

  /** What the account's own record says now. */
  poeUsuario(usuario: Usuario): void {
    if (this.sessao?.usuario.id === usuario.id) this.poeSessao({ ...this.sessao, usuario });
  }

  /** Another tab signed in, renewed or left. */
  releSessao(): void {
    const s = leSessao(this.opcoes.guarda);
    if (s?.acesso === this.sessao?.acesso) return;
    this.sessao = s;
    if (s) this.renovaEm = Date.now() + validadeDa(s);
    this.avisa();
  }

  private avisa(): void {
    for (const fn of [...this.ouvintes]) fn(this.usuario);
  }

  /** Access token for the next request; null while nobody is signed in. */
  async acesso(): Promise<string | null> {
    if (this.sessao && Date.now() >= this.renovaEm) await this.renova().catch(() => {});
    return this.sessao?.acesso ?? null;
  }

  /** Buys the next session. Throws when the server can't be reached, and when it refuses: then nobody is signed in. */
  renova(): Promise<void> {
    this.renovando ??= this.renovaAgora().finally(() => {
      this.renovando = null;
    });
    return this.renovando;
  }

  private async renovaAgora(): Promise<void> {
    // Another tab may have done it already.
    const antes = this.sessao;
    this.releSessao();
    if (!antes || this.sessao !== antes) return;
    try {
      const nova = await this.pedeConta("renovar", { renovacao: antes.renovacao });
      if (this.sessao === antes) this.poeSessao(nova as Sessao);
    } catch (e) {
      this.releSessao();
      if (this.sessao !== antes) return;
      if (e instanceof FalhaDoServidor && SESSAO_MORTA.includes(e.code)) {
        this.poeSessao(null);
        this.sessaoVencida = true;
      }
      throw e;
    }
  }

  private pedeConta(operacao: OperacaoDeConta, corpo: object): Promise<unknown> {
    return pede(this.opcoes.url + CAMINHOS.conta + operacao, { corpo });
  }

  private async comSessao(endereco: string, corpo: object): Promise<unknown> {
    const pedido = async (): Promise<Pedido> => ({ corpo, acesso: await this.acesso() });
    const primeiro = await pedido();
    try {
      return await pede(endereco, primeiro);
    } catch (e) {
      if (!primeiro.acesso || !semPermissao(e)) throw e;
      if (this.sessao?.acesso === primeiro.acesso) await this.renova();
      if (!this.sessao) throw e;
      return await pede(endereco, await pedido());
    }
  }

  /** Calls a procedure of the server. */
  readonly chama: Chama = async (nome, args) =>
    (await this.comSessao(this.opcoes.url + CAMINHOS.api + nome, args)) as never;

  /** Signing in, and what concerns the account itself. Whoever gets a session back takes it with `poeSessao`. */
  async conta<O extends OperacaoDeConta>(operacao: O, args: ArgsDaConta<O>): Promise<RespostaDaConta<O>> {
    const resposta = COM_SESSAO.includes(operacao)
      ? this.comSessao(this.opcoes.url + CAMINHOS.conta + operacao, args)
      : this.pedeConta(operacao, args);
    return (await resposta) as RespostaDaConta<O>;
  }

  /** Providers that can sign in here, as the server names them. */
  async provedores(): Promise<Record<string, unknown>> {
    const r = await pede(this.opcoes.url + CAMINHOS.provedores, { apikey: this.opcoes.chave });
    return (r as { external?: Record<string, unknown> } | null)?.external ?? {};
  }

  /** A channel, not joined yet. All of them share one connection. */
  canal<E extends Elo>(nome: string): Canal<E> {
    this.conexao ??= new Conexao(this);
    return new CanalVivo<E>(this.conexao, nome);
  }

  /** One message to a channel that isn't joined, or whose connection is down. */
  async enviaAvulso(mensagem: EnvioAvulso): Promise<void> {
    await this.comSessao(this.opcoes.url + CAMINHOS.envia, mensagem);
  }
}
