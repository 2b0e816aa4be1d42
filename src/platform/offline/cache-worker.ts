// The program of the cache worker: a bundle of its own, `sw.js`, that keeps every file of one build for play without a
// connection. Each build fills a cache of its own; the former one serves until this one may take over.
import type { ListaDeArquivos } from "./file-list";

interface EventoDoTrabalhador extends Event {
  waitUntil(p: Promise<unknown>): void;
}
interface Pedido extends EventoDoTrabalhador {
  readonly request: Request;
  respondWith(r: Promise<Response>): void;
}
interface Trabalhador {
  readonly registration: ServiceWorkerRegistration;
  readonly clients: { claim(): Promise<void> };
  skipWaiting(): Promise<void>;
  addEventListener(evento: "install" | "activate", fn: (e: EventoDoTrabalhador) => void): void;
  addEventListener(evento: "fetch", fn: (e: Pedido) => void): void;
  addEventListener(evento: "message", fn: (e: MessageEvent) => void): void;
}

declare const self: Trabalhador;
/** Written in by the build; null while the game is being worked on. */
declare const PRECACHE: ListaDeArquivos | null;

const ESCOPO = self.registration.scope;
const CAMINHO_DO_ESCOPO = new URL(ESCOPO).pathname;
const DO_JOGO = `ronquel-br|${ESCOPO}|`;
const DE_NOME_ANTIGO = "ronquel-br-v";
const DESTE = DO_JOGO + (PRECACHE?.id ?? "fonte");
const MARCA = "x-rq-sha";
/** An entry of each cache tells when its build took over. */
const ASSUMIU = `${ESCOPO}?assumiu`;
const DE_UMA_VEZ = 4;
/** Its content names the version alone: a build doesn't fail over it. */
const ARQUIVO_DA_VERSAO = "versao.json";

const ARQUIVOS = PRECACHE?.arquivos ?? [];
const LISTADOS = new Set(ARQUIVOS.map(([caminho]) => caminho));
/** Where a page of the former build may still ask for files that this one lacks. */
const PASTAS = new Set(ARQUIVOS.filter(([caminho]) => caminho.includes("/")).map(([caminho]) => caminho.split("/")[0]));

const TIPOS: ReadonlyMap<string, string> = new Map([
  ["html", "text/html; charset=utf-8"],
  ["js", "text/javascript; charset=utf-8"],
  ["json", "application/json"],
  ["webmanifest", "application/manifest+json"],
  ["css", "text/css"],
  ["png", "image/png"],
  ["jpg", "image/jpeg"],
  ["webp", "image/webp"],
  ["svg", "image/svg+xml"],
  ["mp3", "audio/mpeg"],
  ["ogg", "audio/ogg"],
  ["woff2", "font/woff2"],
  ["woff", "font/woff"],
]);

const enderecoDe = (caminho: string): string => new URL(caminho, ESCOPO).href;

const tipoDe = (caminho: string): string =>
  TIPOS.get(caminho.slice(caminho.lastIndexOf(".") + 1).toLowerCase()) ?? "application/octet-stream";

async function somaDe(corpo: ArrayBuffer): Promise<string> {
  const soma = new Uint8Array(await crypto.subtle.digest("SHA-256", corpo));
  return Array.from(soma, (b) => b.toString(16).padStart(2, "0")).join("");
}

async function pede(caminho: string, endereco: string, cache: RequestCache): Promise<[ArrayBuffer, string]> {
  // The game under way goes first.
  const r = await fetch(endereco, { cache, credentials: "same-origin", priority: "low" });
  if (!r.ok) throw new Error(`${caminho}: ${r.status}`);
  return [await r.arrayBuffer(), r.headers.get("content-type") ?? tipoDe(caminho)];
}

/** Stores one file, out of a former build's cache when it hasn't changed. */
async function guardaUm(novo: Cache, antigos: readonly Cache[], caminho: string, soma: string): Promise<void> {
  const endereco = enderecoDe(caminho);
  for (const cache of [novo, ...antigos]) {
    const guardado = await cache.match(endereco);
    if (guardado?.headers.get(MARCA) !== soma) continue;
    if (cache !== novo) await novo.put(endereco, guardado);
    return;
  }
  const guarda = (corpo: ArrayBuffer, tipo: string, marca: string): Promise<void> =>
    novo.put(endereco, new Response(corpo, { headers: { "content-type": tipo, [MARCA]: marca } }));
  // A cache on the way may still hold the former file: the second address passes it by.
  let [corpo, tipo] = await pede(caminho, endereco, "no-cache");
  if ((await somaDe(corpo)).startsWith(soma)) return guarda(corpo, tipo, soma);
  [corpo, tipo] = await pede(caminho, `${endereco}?rq=${soma}`, "reload");
  if ((await somaDe(corpo)).startsWith(soma)) return guarda(corpo, tipo, soma);
  if (caminho === ARQUIVO_DA_VERSAO) return guarda(corpo, tipo, "solto");
  throw new Error(`${caminho}: o arquivo do servidor não é o da versão ${PRECACHE?.versao}`);
}

const outrosDoJogo = async (): Promise<string[]> =>
  (await caches.keys()).filter((nome) => nome.startsWith(DO_JOGO) && nome !== DESTE);

/** All files or none: a build with a hole in it would fail in the middle of a game. */
async function precachear(): Promise<void> {
  const antigos = await Promise.all((await outrosDoJogo()).map((nome) => caches.open(nome)));
  const novo = await caches.open(DESTE);
  const fila = [...ARQUIVOS];
  const falhas: unknown[] = [];
  const trabalha = async (): Promise<void> => {
    for (let um = fila.shift(); um && !falhas.length; um = fila.shift())
      await guardaUm(novo, antigos, ...um).catch((e) => falhas.push(e));
  };
  await Promise.all(Array.from({ length: DE_UMA_VEZ }, trabalha));
  if (!falhas.length) return;
  await caches.delete(DESTE);
  throw falhas[0];
}

/** When a cache's build took over; 0 for one that never did. */
async function quandoAssumiu(nome: string): Promise<number> {
  const nota = await (await caches.open(nome)).match(ASSUMIU);
  return Number(await nota?.text()) || 0;
}

/**
 * The build that served until now: pages that opened from it still load its files. Builds that came and went between
 * two openings never served.
 */
async function anterior(): Promise<string | null> {
  let ultima: string | null = null;
  let quando = 0;
  for (const nome of await outrosDoJogo()) {
    const em = await quandoAssumiu(nome);
    if (em > quando) [ultima, quando] = [nome, em];
  }
  return ultima;
}

async function assume(): Promise<void> {
  const fica = await anterior();
  await (await caches.open(DESTE)).put(ASSUMIU, new Response(String(Date.now())));
  for (const nome of await caches.keys())
    if (nome.startsWith(DE_NOME_ANTIGO) || (nome.startsWith(DO_JOGO) && nome !== DESTE && nome !== fica))
      await caches.delete(nome);
  await self.clients.claim();
}

/** Path of a request within the game, or null for everything else. */
function caminhoPedido({ method, url }: Request): string | null {
  if (method !== "GET" || !url.startsWith(ESCOPO)) return null;
  try {
    const caminho = decodeURIComponent(new URL(url).pathname.slice(CAMINHO_DO_ESCOPO.length));
    return caminho === "" || caminho.endsWith("/") ? `${caminho}index.html` : caminho;
  } catch {
    return null;
  }
}

async function doCache(nome: string | null, caminho: string): Promise<Response | undefined> {
  return nome === null ? undefined : (await caches.open(nome)).match(enderecoDe(caminho));
}

/** Null leaves the request to the network. */
function resposta(pedido: Request, caminho: string): Promise<Response> | null {
  if (LISTADOS.has(caminho)) return doCache(DESTE, caminho).then((guardado) => guardado ?? fetch(pedido));
  if (!PASTAS.has(caminho.split("/")[0])) return null;
  return anterior()
    .then((nome) => doCache(nome, caminho))
    .then((guardado) => guardado ?? fetch(pedido));
}

const CODIGO = /(?:\.(?:html|js|css|json|webmanifest)|\/)$/;

/** Keeps what passes by: code as new as the network has it, everything else as it first came. */
async function respostaEmObras(pedido: Request): Promise<Response> {
  const cache = await caches.open(DESTE);
  const codigo = CODIGO.test(new URL(pedido.url).pathname);
  const guardado = await cache.match(pedido);
  if (guardado && !codigo) return guardado;
  try {
    const r = await fetch(pedido, codigo ? { cache: "no-cache" } : {});
    if (r.ok && r.type === "basic") await cache.put(pedido, r.clone());
    return r;
  } catch {
    return guardado ?? Response.error();
  }
}

self.addEventListener("install", (e) => {
  const primeiro = !self.registration.active;
  e.waitUntil(PRECACHE ? precachear().then(() => (primeiro ? self.skipWaiting() : undefined)) : self.skipWaiting());
});

self.addEventListener("activate", (e) => e.waitUntil(assume()));

self.addEventListener("fetch", (e) => {
  const caminho = caminhoPedido(e.request);
  if (caminho === null) return;
  const r = PRECACHE ? resposta(e.request, caminho) : respostaEmObras(e.request);
  if (r) e.respondWith(r);
});

self.addEventListener("message", (e) => {
  if (e.data === "pular") void self.skipWaiting();
  else if ((e.data as { tipo?: unknown } | null)?.tipo === "versao")
    e.ports[0]?.postMessage({ versao: PRECACHE?.versao ?? null, id: PRECACHE?.id ?? null });
});
