/*
 * Turns what one client socket asks (join, leave, send, publish presence, renew the token) into
 * room membership, deliveries and presence entries. `atende` is called once per connection, and
 * its buckets and brakes live in that closure. Requests go through `responde`, which draws on one
 * common bucket, runs the handler and hands its answer to the client's callback. Handlers check
 * room membership or ask the database for the right; the nickname and number found there stay in
 * `c.data` and go into published records.
 */
import * as v from "valibot";
import { PRESENCA } from "../../src/contract/checks.ts";
import { type Elo, type EntradaNoCanal, leCanal, REP, type Resposta, VIVO } from "../../src/contract/index.ts";
import type { Banco } from "../banco/banco.ts";
import { passa } from "../door.ts";
import { motivoDe } from "../log.ts";
import { balde, umPorVez } from "./bucket.ts";
import { type Carteiro, leEnvio, soPara } from "./messages.ts";
import type { Presencas } from "./presence.ts";
import { direitoEm } from "./rights.ts";
import { canaisDe, type Conexao, guardaSessao, salaDaConta, type Vivo } from "./session.ts";

const MAX_CANAIS = 16;
/** Who goes on sending far beyond the limits loses the connection: refused messages a second, and at once. */
const EXCESSO = [5, 200] as const;
/** For some calls the database is asked: so many of them a second, and at once. */
const PELO_BANCO = [2, 10] as const;
const PERGUNTAM = ["alinhado", "fila"];
/** Of these only the newest counts. */
const SO_O_ULTIMO = ["carro", "tchau"];

export interface Casa {
  io: Vivo;
  banco: Banco;
  presencas: Presencas;
  carteiro: Carteiro;
  confere(token: string): Promise<{ conta: string; sessao?: string; vence: number } | null>;
  log(evento: string, dados?: object): void;
}

/** Here everybody speaks to everybody. */
const DE_TODOS_A_TODOS: readonly (Elo | undefined)[] = ["sala", "pista", "rua"];

/** There the account's newest connection alone hears and counts: each further one would get all messages once more. */
export function soAqui(io: Vivo, c: Conexao, canal: string): void {
  if (DE_TODOS_A_TODOS.includes(leCanal(canal)?.elo)) io.in(salaDaConta(c.data.conta)).except(c.id).socketsLeave(canal);
}

/** Drivers move on from a street by themselves; until then there may be a few more. */
const ruaCheia = (io: Vivo, canal: string): boolean =>
  leCanal(canal)?.elo === "rua" && (io.of("/").adapter.rooms.get(canal)?.size ?? 0) >= 2 * REP.LOTACAO;

/** What one connection may do. */
export function atende(casa: Casa, c: Conexao): void {
  const { io, banco, presencas, carteiro } = casa;
  const eu = c.data;
  const cabe = balde(VIVO.porSegundo, VIVO.rajada);
  const excesso = balde(...EXCESSO);
  const perguntas = balde(...PELO_BANCO);
  // Presence waits under the channel's name, newest-only messages under channel and kind, so that
  // a car change doesn't displace a waiting record.
  const freios = new Map<string, ReturnType<typeof umPorVez>>();

  const freio = (chave: string) => {
    let f = freios.get(chave);
    if (!f) freios.set(chave, (f = umPorVez(VIVO.presenca)));
    return f;
  };
  // Only refused calls draw on `excesso`: 200 refusals in one burst are just answered, the next
  // one also closes the connection, unless time has refilled the bucket at 5 a second.
  const demais = (): Resposta => {
    if (!excesso()) c.disconnect(true);
    return { erro: "limite" };
  };
  /** Answers whatever happens; a failure costs this call alone. */
  const responde = async <R>(pedido: string, r: unknown, fn: () => Promise<R | Resposta> | R | Resposta) => {
    let resposta: R | Resposta;
    try {
      // The `await` matters: without it a rejected promise would slip past the catch and the
      // client would get no answer.
      resposta = cabe() ? await fn() : demais();
    } catch (e) {
      casa.log("vivo_falhou", { pedido, ...motivoDe(e) });
      resposta = { erro: "falha" };
    }
    if (typeof r === "function") r(resposta);
  };
  const podeOuvir = async (canal: string) => {
    const d = await direitoEm(banco, eu, canal);
    if (d?.ouve) Object.assign(eu, { apelido: d.apelido, numero: d.numero });
    return d?.ouve === true;
  };

  function publica(canal: string, meta: unknown): Resposta {
    const elo = leCanal(canal)?.elo;
    if (!elo || !(elo in PRESENCA)) return { erro: "forma" };
    const lido = v.safeParse(PRESENCA[elo as keyof typeof PRESENCA], meta);
    if (!lido.success) return { erro: "forma" };
    // The brake may run this later, when the channel has been left, so membership is checked again
    // at that time. `ok` therefore means accepted, not yet stored. Name and number come last in
    // the spread to overrule whatever the client sent.
    freio(canal).pede(() => {
      if (!c.rooms.has(canal)) return;
      presencas.poe(c, canal, { ...lido.output, apelido: eu.apelido, numero: eu.numero }).catch(() => {});
    });
    return { ok: true };
  }

  // The entry is removed only if this connection has one noted, and `tira` gets the connection's
  // id so that an entry held by a newer connection of the account stays.
  async function deixa(canal: string) {
    freios.get(canal)?.esquece();
    await c.leave(canal);
    await c.leave(soPara(canal, eu.conta));
    if (!Object.hasOwn(eu.presencas, canal)) return;
    delete eu.presencas[canal];
    await presencas.tira(canal, eu.conta, c.data.conexao);
  }

  async function entra(canal: string, presenca: unknown): Promise<EntradaNoCanal> {
    const onde = leCanal(canal);
    if (!onde) return { erro: "forma" };
    // These limits count for new channels only: with 16 joined a seventeenth is refused, but
    // entering one of the 16 again passes. They come before `perguntas`, so a refusal here uses up
    // none of the database allowance.
    if (!c.rooms.has(canal) && (canaisDe(c.rooms).length >= MAX_CANAIS || ruaCheia(io, canal)))
      return { erro: "limite" };
    if (!perguntas()) return { erro: "limite" };
    if (!(await podeOuvir(canal))) return { erro: "direito" };
    await c.join(canal);
    if (onde.elo === "rua") await c.join(soPara(canal, eu.conta));
    // The right may have ended between the answer and the joining; from here on its end finds this connection inside.
    if (!(await podeOuvir(canal))) {
      await deixa(canal);
      return { erro: "direito" };
    }
    // Only after the second check, or a connection without the right would push the account's
    // older one out.
    soAqui(io, c, canal);
    if (presenca) publica(canal, presenca);
    guardaSessao(io, c);
    return { ok: true, presentes: semVazios(await presencas.le(canal)) };
  }

  function envia(canal: string, evento: string, dados: object): Resposta | Promise<Resposta> {
    const envio = { canal, evento, dados };
    if (!c.rooms.has(canal)) return perguntas() ? carteiro.avulso(eu, envio) : { erro: "limite" };
    const lido = leEnvio(eu.conta, envio);
    if ("erro" in lido) return lido;
    if ("k" in lido.m && PERGUNTAM.includes(lido.m.k) && !perguntas()) return { erro: "limite" };
    const manda = () => carteiro.entrega(eu, canal, lido, c.id);
    if (!("k" in lido.m) || !SO_O_ULTIMO.includes(lido.m.k)) return manda();
    // The answer is `ok` at once, though a newer message of this kind may replace this one before
    // its turn; whoever has left by then sends nothing.
    freio(`${canal} ${lido.m.k}`).pede(() => {
      if (c.rooms.has(canal)) manda().catch(() => {});
    });
    return { ok: true };
  }

  c.use((evento, segue) => segue(evento.every((v) => passa(v)) ? undefined : new Error("forma")));
  c.on("entra", (canal, presenca, r) => void responde("entra", r, () => entra(canal, presenca)));
  c.on("sai", (canal, r) => {
    const sai = async (): Promise<Resposta> => {
      await deixa(canal);
      return { ok: true };
    };
    if (leCanal(canal)) void responde("sai", r, sai);
  });
  c.on("envia", (canal, evento, dados, r) => void responde("envia", r, () => envia(canal, evento, dados)));
  c.on("presenca", (canal, meta, r) => {
    const muda = async (): Promise<Resposta> => {
      if (!c.rooms.has(canal)) return { erro: "direito" };
      if (meta) return publica(canal, meta);
      // A record still waiting would otherwise be published after the removal and show the player
      // as present again.
      freios.get(canal)?.esquece();
      delete eu.presencas[canal];
      await presencas.tira(canal, eu.conta, c.data.conexao);
      return { ok: true };
    };
    void responde("presenca", r, muda);
  });
  c.on("token", (token, r) => {
    void responde("token", r, async (): Promise<Resposta> => {
      const lido = typeof token === "string" && perguntas() ? await casa.confere(token) : null;
      // A token of another account, or none that counts, leaves the session as it was. For the
      // same account only session and end change; rooms and presence stay.
      if (lido?.conta !== eu.conta) return { erro: "token" };
      Object.assign(eu, { sessao: lido.sessao, vence: lido.vence });
      return { ok: true };
    });
  });
  c.on("disconnect", (motivo) => {
    for (const f of freios.values()) f.esquece();
    presencas.caiu(c, motivo);
  });
}

/**
 * Entries without a record, such as those `encaixa` makes in `memoriaLocal`, aren't shown to the
 * client.
 */
const semVazios = (lista: Record<string, object | null>) =>
  Object.fromEntries(Object.entries(lista).filter((e): e is [string, object] => e[1] !== null));
