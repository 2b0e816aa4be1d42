/*
 * Serves the game's requests on a Fastify instance: account operations, sign-in through outside
 * providers, database procedures and single channel messages. A hook first works out who asks,
 * counts the call against the limits and leaves the result in `req.visita`, which the handlers
 * rely on. Bodies pass a schema before they reach an operation, the database or the channel.
 * Refusals are thrown wherever they arise, and one error handler turns them into a status and a
 * body.
 */
import type { IncomingMessage } from "node:http";
import { promisify } from "node:util";
import { gzip } from "node:zlib";
import type { FastifyInstance, FastifyReply, FastifyRequest } from "fastify";
import * as v from "valibot";
import { CONTA, PROCEDIMENTOS, RECUSAS } from "../../src/contract/checks.ts";
import {
  CAMINHOS,
  CORPO_SAVES_MAX,
  type EnvioAvulso,
  type Resposta as RespostaDoCanal,
} from "../../src/contract/index.ts";
import type { NomeDeProcedimento } from "../../src/contract";
import type { Limite } from "../accounts/limits.ts";
import { OPERACOES, type Portaria, type Visita } from "../accounts/operations.ts";
import { ida, type Provedores, volta } from "../accounts/providers.ts";
import { Recusa } from "../accounts/refusals.ts";
import type { Portador } from "../accounts/secrets.ts";
import { ErroDoBanco, type Json, type Quem, SERVIDOR } from "../banco/banco.ts";
import { motivoDe } from "../log.ts";
import { type abreRepetidas, abreVez } from "../turns.ts";
import type { Fiscal } from "../runs/again.ts";
import { confereEnviada, temFantasma } from "../runs/sent-runs.ts";
import { leCorpos } from "./body.ts";
import { respostaDoErro } from "./errors.ts";
import { olhaSaves } from "./save-check.ts";

export interface Balcao extends Portaria {
  enderecoDe(req: IncomingMessage): string;
  provedores: Provedores | null;
  fiscal: Fiscal;
  repete: ReturnType<typeof abreRepetidas<Json>>;
  enviaAvulso(quem: { conta: string; sessao: string }, envio: EnvioAvulso): Promise<RespostaDoCanal>;
}

declare module "fastify" {
  interface FastifyRequest {
    /** Who asks: known before anything else is read. */
    visita: Visita;
  }
}

/** Who asks. An invalid token is an error, not a missing one: the game then renews it. */
async function visitaDe(b: Balcao, req: FastifyRequest): Promise<Visita> {
  const rede = b.segredos.rede(b.enderecoDe(req.raw));
  const token = /^Bearer (.+)$/.exec(req.headers.authorization ?? "")?.[1];
  const portador = token ? await b.segredos.leAcesso(token) : null;
  if (token && !portador) throw sessaoAcabou();
  // The network pays for each call, signed in or not. The second limit is counted by account, or
  // by network again when there is no account.
  await gasta(b, "chamadasDaRede", rede);
  await gasta(b, "chamadas", portador?.conta ?? rede);
  return { rede, portador };
}

const demais = () => new Recusa(429, { code: "P0001", message: RECUSAS.tentativas });
const foraDaForma = () => new Recusa(400, { code: "23514", message: "pedido fora da forma" });
const sessaoAcabou = () => new ErroDoBanco("PT401", "Sua sessão acabou. Entre de novo.");
const semConta = () => new Recusa(401, { code: "42501", message: "sem conta" });

const quemE = ({ rede, portador }: Visita): Quem =>
  portador ? { papel: "conta", conta: portador.conta, sessao: portador.sessao, rede } : { papel: "fora", rede };

/**
 * A missing body is read as `{}`, so a call without required arguments may come with no body. Go
 * on with the returned value and not with the raw body: it is the schema's output. The caller
 * hears only that the form was wrong, not which field.
 */
function confere<S extends v.GenericSchema>(forma: S, corpo: unknown): v.InferOutput<S> {
  const r = v.safeParse(forma, corpo ?? {});
  if (!r.success) throw foraDaForma();
  return r.output;
}

/**
 * Must be awaited: the refusal is a throw, so a forgotten `await` would let the call go on.
 */
async function gasta(b: Balcao, limite: Limite, chave: string): Promise<void> {
  if (!(await b.limites.gasta(limite, chave))) throw demais();
}

/** Calls that an account may not make as often as others. */
const FREIOS: Partial<Record<NomeDeProcedimento, Limite>> = {
  ...{ saves_grava: "saves", racha_grava: "rachas", racha_julga: "julgadas" },
  ...{ criar_sala: "salas", criar_sala_grupo: "salas" },
};

/** Lists that look alike to everybody, and that who isn't signed in may ask for. */
const DE_TODOS: readonly NomeDeProcedimento[] = ["premio_info", "mural_fama"];

/** A call that brings whole saved games or asks for them: up to 12 MB. */
const pesa = (nome: NomeDeProcedimento, corpo: unknown): boolean =>
  nome === "saves_grava" || (nome === "saves_le" && (corpo as { p_dados?: unknown } | null)?.p_dados === true);

/** Codes of rooms and teams can't be found by trying. */
async function comCodigo(b: Balcao, { rede, portador }: Visita, fn: () => Promise<Json>): Promise<Json> {
  // Without an account the network stands under both limits. With one, the network is still
  // counted, so switching accounts doesn't give fresh guesses.
  const chaves = [
    ["salaErrada", portador?.conta ?? rede],
    ["salaErradaDaRede", rede],
  ] as const;
  // `errou` marks the guess as wrong: on a null answer, on P0002 and on the message for team
  // codes. Other errors pass through without counting as a guess. The answer is wrapped in an
  // object because null is a valid answer here, while an empty `r` means that the limit refused
  // the attempt.
  const r = await b.limites.palpite(chaves, async (errou) => {
    try {
      const achado = await fn();
      if (achado === null) errou();
      return { achado };
    } catch (e) {
      if (e instanceof ErroDoBanco && (e.code === "P0002" || e.message === RECUSAS.codigoDaEquipe)) errou();
      throw e;
    }
  });
  if (!r) throw demais();
  return r.achado;
}

async function procedimento(b: Balcao, nome: NomeDeProcedimento, { visita, body }: FastifyRequest): Promise<Json> {
  if (nome === "passada_le" && !visita.portador) await gasta(b, "fantasmaDeFora", visita.rede);
  if (nome === "camp_painel") b.fiscal.prepara();
  let args = confere(PROCEDIMENTOS[nome].args, body) as Record<string, Json>;
  const quem = quemE(visita);
  if (quem.papel === "conta" && temFantasma(args.p_passada)) args = await confereEnviada(b, quem, nome, args);
  const faz = () => b.banco.chama(quem, nome, args);
  // The database is asked as an outsider whoever calls, so the answer holds nothing of one account
  // and can be shared. The checked arguments are part of the key, so different questions don't get
  // each other's answers.
  if (DE_TODOS.includes(nome))
    return b.repete(nome + JSON.stringify(args), () => b.banco.chama({ papel: "fora" }, nome, args));
  const r = await ("p_codigo" in args ? comCodigo(b, visita, faz) : faz());
  // Comes after the database has taken the saves, so a save that the database refuses is never
  // looked at.
  if (nome === "saves_grava") await olhaSaves(b.banco, b.log, visita.portador!.conta, args.p_saves as never);
  return r;
}

const emGzip = promisify(gzip);
/** Characters from which an answer is worth packing. */
const LONGA = 2_000;

/** The answer as it travels: a packed one is a buffer. */
async function embala(req: FastifyRequest, r: Json): Promise<string | Buffer> {
  const texto = JSON.stringify(r);
  // A missing header becomes the text "undefined", which doesn't contain gzip, so the answer stays
  // plain. With gzip accepted, 1,999 characters still go out plain and 2,000 are packed.
  const curta = texto.length < LONGA || !/\bgzip\b/.test(String(req.headers["accept-encoding"]));
  return curta ? texto : emGzip(texto, { level: 4 });
}

function rotasDosProcedimentos(app: FastifyInstance, b: Balcao): void {
  // A few players with full slots could keep the database from everybody else.
  const vez = abreVez(2, 30);
  for (const nome of Object.keys(PROCEDIMENTOS) as NomeDeProcedimento[]) {
    // Fastify runs `onRequest` before it reads the body, so callers without an account or over
    // their limit cost no unpacking. The hook in `api` runs earlier still, which is why `visita`
    // is already there.
    const antesDoCorpo = async ({ visita: { portador } }: FastifyRequest) => {
      if (!portador && !PROCEDIMENTOS[nome].todos) throw semConta();
      const freio = FREIOS[nome];
      if (freio) await gasta(b, freio, portador!.conta);
    };
    const opcoes = { onRequest: antesDoCorpo, ...(nome === "saves_grava" && { bodyLimit: CORPO_SAVES_MAX }) };
    app.post(CAMINHOS.api + nome, opcoes, async (req, res) => {
      // Packing is part of the turn, so a heavy call keeps its place until its answer is ready to
      // send.
      const faz = async () => embala(req, await procedimento(b, nome, req));
      const corpo = pesa(nome, req.body) ? await vez(faz) : await faz();
      // `embala` turns a null result into the text "null", so a real null can only come from
      // `vez`, when the call got no turn.
      if (corpo === null) throw demais();
      if (typeof corpo !== "string") res.header("content-encoding", "gzip");
      return res.type("application/json; charset=utf-8").send(corpo);
    });
  }
}

/**
 * A token can still be readable after its session is gone, so the database is asked each time.
 * Both refusals reach the game as 401.
 */
async function exigeSessao({ banco }: Balcao, portador: Portador | null): Promise<void> {
  if (!portador) throw semConta();
  const args = { p_conta: portador.conta, p_sessao: portador.sessao };
  if (!(await banco.chama(SERVIDOR, "sessao_existe", args))) throw sessaoAcabou();
}

function rotasDeConta(app: FastifyInstance, b: Balcao): void {
  for (const nome of Object.keys(CONTA) as (keyof typeof CONTA)[]) {
    const { args, entrado } = CONTA[nome];
    app.post(CAMINHOS.conta + nome, async ({ visita, body }) => {
      if (entrado) await exigeSessao(b, visita.portador);
      return OPERACOES[nome](b, confere(args, body) as never, visita);
    });
  }
  // Tells only the names of the providers, each with `true`; what `chaves` holds for them stays on
  // the server.
  app.get(CAMINHOS.provedores, async () => ({
    external: Object.fromEntries(Object.keys(b.provedores?.chaves ?? {}).map((nome) => [nome, true])),
    email: b.confirmaEmail,
    recuperar: !!b.correio,
  }));
  if (!b.provedores) return;
  const { provedores } = b;
  type Pergunta = { Params: { nome: string }; Querystring: Record<string, string | undefined> };
  // `ida` and `volta` give the address to go to next, or null, which becomes a 400. Status 303
  // makes the browser fetch that address with GET.
  const leva = (res: FastifyReply, para: string | null) =>
    para ? res.redirect(para, 303) : res.code(400).send({ code: "forma", message: "pedido recusado" });
  app.get<Pergunta>(`${CAMINHOS.conta}provedor/:nome`, async ({ params, query }, res) =>
    leva(res, await ida(b, provedores, params.nome, String(query.volta), String(query.desafio))),
  );
  app.get<Pergunta>(`${CAMINHOS.conta}provedor/:nome/volta`, async ({ params, query, visita }, res) => {
    await gasta(b, "voltas", visita.rede);
    return leva(res, await volta(b, provedores, params.nome, query));
  });
}

const avulso = v.object({ canal: v.string(), evento: v.string(), dados: v.record(v.string(), v.unknown()) });

/** Everything that games ask of the server by request. They may come from other sites and from the apps. */
export async function api(app: FastifyInstance, b: Balcao): Promise<void> {
  leCorpos(app);
  app.addHook("onRequest", async (req, res) => {
    // Set before `visitaDe` can throw, so that a game on another site can also read the refusals,
    // such as the 401 after which it renews its token.
    res.header("access-control-allow-origin", "*").header("cache-control", "no-store");
    if (req.method !== "OPTIONS") {
      req.visita = await visitaDe(b, req);
      return;
    }
    return res
      .header("access-control-allow-headers", "authorization, apikey, content-type, content-encoding")
      .header("access-control-max-age", "86400")
      .code(204)
      .send();
  });
  app.setErrorHandler((e, req, res) => {
    const { status, corpo, falha } = respostaDoErro(e);
    // Refusals are part of normal play and leave no line in the log. The route's pattern is
    // logged, not the address that was asked for.
    if (falha) b.log("falhou", { rota: req.routeOptions.url, ...motivoDe(e) });
    return res.code(status).send(corpo);
  });
  // The hook has already answered these. The routes exist so that a preflight matches something
  // inside this plugin and the hook runs at all.
  app.options("/api/*", async () => null);
  app.options(CAMINHOS.provedores, async () => null);
  rotasDeConta(app, b);
  rotasDosProcedimentos(app, b);
  app.post(CAMINHOS.envia, async (req, res) => {
    const { portador } = req.visita;
    if (!portador) throw semConta();
    const r = await b.enviaAvulso(portador, confere(avulso, req.body));
    return res.code("ok" in r ? 200 : 403).send(r);
  });
  // Fastify prefers exact routes to a wildcard wherever they are registered, so only unknown names
  // end here, as 404.
  app.post("/api/*", async () => {
    throw new ErroDoBanco("PGRST202", "Could not find the function");
  });
}
