/*
 * Puts the service together and runs it until it is closed. serve opens secrets, mail and Redis
 * from the settings, hangs the live connections and the HTTP routes on one fastify server, and
 * only then listens. The database comes from the caller and is shared by the routes, the live
 * part, the health check and a timer that looks after podiums and database tasks. The returned
 * fecha takes it all down again, users before what they use.
 */
import { type AddressInfo, createServer } from "node:net";
import fastify from "fastify";
import { createClient, type RedisClientType } from "redis";
import { CORPO_MAX } from "../src/contract/index.ts";
import { abreLimites } from "./accounts/limits.ts";
import { abreCorreio } from "./accounts/mail.ts";
import { leSegredo } from "./accounts/secret-file.ts";
import { abreSegredos, type Segredos } from "./accounts/secrets.ts";
import { type Banco, type Json, SERVIDOR, SERVIDOR_SEM_PRESSA } from "./banco/banco.ts";
import { abreEnderecos } from "./http/address.ts";
import { api } from "./http/api.ts";
import { serveJogo, serveVersoes } from "./http/files.ts";
import { arquivosDoJogo } from "./http/game-files.ts";
import { type Log, log as escreve } from "./log.ts";
import { abreFiscal, type Fiscal } from "./runs/again.ts";
import { conferePodios } from "./runs/prizes.ts";
import type { Ajustes } from "./settings.ts";
import { abreRepetidas } from "./turns.ts";
import { ligaVivo } from "./vivo/live.ts";

/** Requests under way may take so long to end once the server stops, ms. */
const DESPEDIDA = 10_000;
const TAREFAS = 60_000;
/** Who asks after the service's health doesn't wait any longer, ms. */
const SAUDE = 5_000;
const PORTA = 4173;

/** Who a token belongs to, as long as that sign-in lasts. */
const confereCom = (banco: Banco, segredos: Segredos) => async (token: string) => {
  const p = await segredos.leAcesso(token);
  if (!p) return null;
  // The token alone isn't enough: its session must still be in the database, so signing out ends
  // it at once.
  return (await banco.chama(SERVIDOR, "sessao_existe", { p_conta: p.conta, p_sessao: p.sessao })) ? p : null;
};

async function abreRedis(url: string, log: Log): Promise<RedisClientType> {
  const redis = createClient({ url }) as RedisClientType;
  // Has to be there before connect: an "error" event that nobody listens to is thrown, and would
  // end the process.
  redis.on("error", (e: Error) => log("redis_falhou", { code: (e as { code?: string }).code }));
  await redis.connect();
  return redis;
}

function cuidaTarefas(banco: Banco, fiscal: Fiscal, log: Log): NodeJS.Timeout {
  // setInterval doesn't wait for the turn before. If a check of the podiums starts at 60 s and
  // takes 150 s, the turns at 120 s and 180 s skip it and go straight to the database's tasks.
  let conferindo = false;
  const confere = async () => {
    if (conferindo) return;
    conferindo = true;
    // A failure ends here, in the log; if it got out, the flag would stay true and no podium would
    // be checked again.
    await conferePodios(banco, fiscal).catch((e) => log("tarefa_falhou", { tarefa: "podios", motivo: e.message }));
    conferindo = false;
  };
  return setInterval(async () => {
    await confere();
    // A failed call takes the shape of the answer, task to reason, so that one loop logs both.
    const falhas = await banco.chama(SERVIDOR_SEM_PRESSA, "faz_tarefas").catch((e) => ({ faz_tarefas: e.message }));
    for (const [tarefa, motivo] of Object.entries(falhas as object)) log("tarefa_falhou", { tarefa, motivo });
  }, TAREFAS);
}

const livre = (port: number, host: string) =>
  new Promise<boolean>((resolve) => {
    const s = createServer();
    s.once("error", () => resolve(false));
    s.listen(port, host, () => s.close(() => resolve(true)));
  });

/** What the settings say; where they say nothing, the next free port on every address that this machine has. */
async function ondeOuvir({ porta, anfitriao }: Ajustes): Promise<{ port: number; host: string }> {
  let host = anfitriao;
  // Port 0 lets the system pick, so a failure here is about the address and not about a taken
  // port: without IPv6 it falls back to IPv4.
  if (!host) host = (await livre(0, "::")) ? "::" : "0.0.0.0";
  if (porta !== null) return { port: porta, host };
  // Tries 4173 to 4192. If all twenty are taken, 4193 comes back untried, and listen has the last
  // word.
  let port = PORTA;
  while (port < PORTA + 20 && !(await livre(port, host))) port++;
  return { port, host };
}

export interface Servidor {
  porta: number;
  fecha(): Promise<void>;
}

/** Serves with a database that is already open, and closes it in the end. */
export async function serve(a: Ajustes, banco: Banco, log = escreve): Promise<Servidor> {
  const segredos = abreSegredos(leSegredo(a.segredo, a.pasta));
  const { enderecoDe, limitaConexoes } = abreEnderecos(a.proxy);
  const correio = a.correio ? abreCorreio(a.correio, a.remetente) : null;
  const provedores = a.site ? { site: a.site, chaves: a.provedores } : null;
  const redis = a.redis ? await abreRedis(a.redis, log) : null;
  const app = fastify({
    forceCloseConnections: "idle",
    requestTimeout: 60_000,
    keepAliveTimeout: 65_000,
    bodyLimit: CORPO_MAX,
  });
  limitaConexoes(app.server, segredos.rede);
  const vivo = await ligaVivo({
    http: app.server,
    banco,
    confere: confereCom(banco, segredos),
    redisUrl: a.redis ?? undefined,
    redeDe: (req) => segredos.rede(enderecoDe(req)),
    log,
  });

  const fiscal = abreFiscal();
  const balcao = { banco, segredos, limites: abreLimites(redis), correio, confirmaEmail: a.confirmaEmail, fiscal, log };
  const repete = abreRepetidas<Json>();
  await app.register(api, { ...balcao, repete, provedores, enderecoDe, enviaAvulso: vivo.enviaAvulso });
  app.get("/saude", async (_, res) => {
    // Counts as a "no" after five seconds, so a database that hangs gives 503 just like one that
    // fails. The catch below also covers a failure that comes after the race is over.
    const cansou = new Promise<false>((pronto) => setTimeout(pronto, SAUDE, false));
    const responde = repete("saude", () => banco.chama(SERVIDOR, "saude"));
    const ok = await Promise.race([responde.catch(() => false), cansou]);
    return res
      .code(ok ? 200 : 503)
      .header("cache-control", "no-store")
      .send({ ok });
  });
  if (a.versoes) await serveVersoes(app, a.versoes);
  if (a.jogo) {
    const daPagina = {
      chave: "jogo",
      email: a.confirmaEmail,
      recuperar: !!correio,
      ...(a.site && { site: new URL(a.site).origin }),
    };
    serveJogo(app, arquivosDoJogo(a.jogo, daPagina), a.politica);
  }

  // Comes after all routes, since fastify takes no new ones once it listens.
  await app.listen(await ondeOuvir(a));
  // Read from the socket, because PORT may be 0 and the system then chooses.
  const { port: porta } = app.server.address() as AddressInfo;
  const tarefas = cuidaTarefas(banco, fiscal, log);
  log("ligado", { porta, banco: a.banco ? "postgresql" : "embutido", correio: !!correio });
  if (!correio) log("sem_correio", { efeito: "sem recuperação de senha por e-mail" });
  return {
    porta,
    // The order matters: requests under way still need the fiscal, the database and Redis, so
    // these close after the app. The wait for the app ends after DESPEDIDA, and unref keeps that
    // timer from holding the process up.
    async fecha() {
      clearInterval(tarefas);
      await vivo.fecha();
      await Promise.race([app.close(), new Promise((pronto) => setTimeout(pronto, DESPEDIDA).unref())]);
      await fiscal.fecha();
      await banco.fecha();
      await redis?.close();
      log("desligado");
    },
  };
}
