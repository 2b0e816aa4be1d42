import { randomUUID } from "node:crypto";
import type { IncomingMessage, Server as ServidorHttp } from "node:http";
import { setTimeout as espera } from "node:timers/promises";
import { createAdapter } from "@socket.io/redis-streams-adapter";
import { createClient, type RedisClientType } from "redis";
import { Server } from "socket.io";
import { CAMINHOS, type EnvioAvulso, type Resposta, VIVO } from "../../src/contract/index.ts";
import type { Banco } from "../banco/banco.ts";
import { motivoDe } from "../log.ts";
import { atende, type Casa, soAqui } from "./connection.ts";
import { memoriaLocal } from "./memory.ts";
import { carteiro } from "./messages.ts";
import { cumpre } from "./notices.ts";
import { juntaPosicoes } from "./positions.ts";
import { cuidaPresencas } from "./presence.ts";
import { memoriaNoRedis } from "./redis-memory.ts";
import { direitoEm, type Quem } from "./rights.ts";
import { canaisDe, type Conexao, confereAoVoltar, guardaSessao, salaDaConta, type Vivo } from "./session.ts";
import { ligaRua } from "./street.ts";
import { cuidaFios } from "./upgrades.ts";

const POR_CONTA = 5;
/** Connections whose token has ended are closed, all others noted down, this often, ms. */
const RONDA = 30_000;
const DESPEDIDA = 250;
/** Messages that a stream keeps for who returns. */
const GUARDADAS = 100_000;

export interface OpcoesDoVivo {
  http: ServidorHttp;
  banco: Banco;
  /** Who a token belongs to, while it counts. */
  confere: Casa["confere"];
  /** Shared by several servers of one game. */
  redisUrl?: string;
  /** Where a request comes from; differs behind a proxy. */
  redeDe?: (req: IncomingMessage) => string;
  log?: Casa["log"];
}

export interface ServicoVivo {
  /** A message to a channel that its sender hasn't joined. */
  enviaAvulso(quem: Quem, envio: EnvioAvulso): Promise<Resposta>;
  fecha(): Promise<void>;
}

async function abreRedis(url: string, log: Casa["log"]): Promise<RedisClientType> {
  const redis = createClient({ url }) as RedisClientType;
  redis.on("error", (e: Error) => log("redis_falhou", { code: (e as { code?: string }).code ?? e.name }));
  await redis.connect();
  return redis;
}

function barraEntrada(io: Vivo, confere: Casa["confere"]) {
  const pediram = new WeakSet<object>();
  io.use(async (c, segue) => {
    // One sign-in for each connection: it takes a look into the database.
    if (pediram.has(c.client)) return segue(new Error("token"));
    pediram.add(c.client);
    const token = (c.handshake.auth as { token?: unknown }).token;
    const lido = typeof token === "string" ? await confere(token).catch(() => null) : null;
    if (!lido || (c.recovered && c.data.conta !== lido.conta)) return segue(new Error("token"));
    if (!c.recovered) Object.assign(c.data, { apelido: "Piloto", numero: 0, presencas: {} });
    Object.assign(c.data, lido, { conexao: randomUUID() });
    segue();
  });
}

/** The account's newest connections stay. */
function soAsNovas(io: Vivo, c: Conexao) {
  const { rooms } = io.of("/").adapter;
  const abertas = [...(rooms.get(salaDaConta(c.data.conta)) ?? [])];
  for (const id of abertas.slice(0, -POR_CONTA)) io.of("/").sockets.get(id)?.disconnect(true);
}

/** The channels and the shared street, on the port of `http`. */
export async function ligaVivo(o: OpcoesDoVivo): Promise<ServicoVivo> {
  const { http, banco, confere, log = () => {}, redeDe = (req) => req.socket.remoteAddress ?? "" } = o;
  const redis = o.redisUrl ? await abreRedis(o.redisUrl, log) : null;
  const memoria = redis ? await memoriaNoRedis(redis) : memoriaLocal();
  const fios = cuidaFios(http, redeDe);
  const io: Vivo = new Server(http, {
    path: CAMINHOS.vivo,
    transports: ["websocket"],
    serveClient: false,
    destroyUpgrade: false,
    maxHttpBufferSize: VIVO.bytes + 512,
    pingInterval: 6_000,
    pingTimeout: 5_000,
    connectTimeout: 10_000,
    connectionStateRecovery: { maxDisconnectionDuration: VIVO.volta, skipMiddlewares: false },
    ...(redis && { adapter: createAdapter(redis, { streamName: "rq:vivo", maxLen: GUARDADAS, onlyPlaintext: true }) }),
  });
  const presencas = cuidaPresencas(io, memoria);
  const correio = carteiro(io, banco, memoria, juntaPosicoes(io, memoria));
  const casa: Casa = { io, banco, presencas, carteiro: correio, confere, log };
  const rua = ligaRua({ banco, memoria, confere, fios, log });
  const avisa = cumpre(io, presencas, rua.fechaConta);
  banco.aoAvisar((avisos) => void avisa(avisos).catch((e) => log("aviso_falhou", motivoDe(e))));
  confereAoVoltar(io, async (quem, canal) => (await direitoEm(banco, quem, canal))?.ouve === true);
  barraEntrada(io, confere);

  async function recebe(c: Conexao) {
    fios.aceita(c.request);
    atende(casa, c);
    await c.join(salaDaConta(c.data.conta));
    soAsNovas(io, c);
    // Who has heard nothing yet couldn't tell from where on something is missing.
    io.to(c.id).emit("pres", "", {});
    if (c.recovered) {
      for (const canal of canaisDe(c.rooms)) soAqui(io, c, canal);
      await presencas.relembra(c).catch(() => {});
    }
    guardaSessao(io, c);
  }
  io.on("connection", (c) => {
    recebe(c).catch((e) => {
      log("vivo_falhou", { pedido: "entrada", ...motivoDe(e) });
      c.disconnect(true);
    });
  });

  const ronda = () => {
    const agora = Date.now() / 1000;
    for (const c of io.of("/").sockets.values()) {
      if (c.data.vence < agora) {
        c.conn.close();
        continue;
      }
      guardaSessao(io, c);
      presencas.relembra(c).catch(() => {});
    }
  };
  const relogio = setInterval(ronda, RONDA);
  memoria.aoEsquecer(ronda);

  return {
    enviaAvulso: correio.avulso,
    async fecha() {
      clearInterval(relogio);
      await rua.fecha();
      io.engine.close();
      io.of("/").adapter.close();
      // Time for the last words; who doesn't answer them any more isn't waited for.
      await espera(DESPEDIDA);
      fios.fecha();
      await memoria.fecha();
      await redis?.close();
    },
  };
}
