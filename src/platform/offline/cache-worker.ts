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
/** Written in by the build. */
declare const PRECACHE: ListaDeArquivos;

const ESCOPO = self.registration.scope;
const DO_JOGO = `ronquel-br|${ESCOPO}|`;
const DESTE = DO_JOGO + PRECACHE.id;
const MARCA = "x-rq-sha";
const DE_UMA_VEZ = 4;

const LISTADOS = new Set(PRECACHE.arquivos.map(([caminho]) => caminho));
const enderecoDe = (caminho: string): string => new URL(caminho, ESCOPO).href;

async function somaDe(corpo: ArrayBuffer): Promise<string> {
  const soma = new Uint8Array(await crypto.subtle.digest("SHA-256", corpo));
  return Array.from(soma, (b) => b.toString(16).padStart(2, "0")).join("");
}

async function pede(caminho: string, endereco: string, cache: RequestCache): Promise<[ArrayBuffer, string]> {
  // The game under way goes first.
  const r = await fetch(endereco, { cache, credentials: "same-origin", priority: "low" });
  if (!r.ok) throw new Error(`${caminho}: ${r.status}`);
  return [await r.arrayBuffer(), r.headers.get("content-type") ?? "application/octet-stream"];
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
  // A cache on the way may still hold the former file: the second address passes it by.
  for (const [de, modo] of [
    [endereco, "no-cache"],
    [`${endereco}?rq=${soma}`, "reload"],
  ] as const) {
    const [corpo, tipo] = await pede(caminho, de, modo);
    if (!(await somaDe(corpo)).startsWith(soma)) continue;
    await novo.put(endereco, new Response(corpo, { headers: { "content-type": tipo, [MARCA]: soma } }));
    return;
  }
  throw new Error(`${caminho}: o arquivo do servidor não é o da versão ${PRECACHE.versao}`);
}

const nomesDoJogo = async (): Promise<string[]> => (await caches.keys()).filter((nome) => nome.startsWith(DO_JOGO));

/** All files or none: a build with a hole in it would fail in the middle of a game. */
async function precachear(): Promise<void> {
  const antigos = await Promise.all((await nomesDoJogo()).filter((n) => n !== DESTE).map((n) => caches.open(n)));
  const novo = await caches.open(DESTE);
  const fila = [...PRECACHE.arquivos];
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

/** The listed file that a request asks for, or null. */
function arquivoPedido({ method, url }: Request): string | null {
  if (method !== "GET" || !url.startsWith(ESCOPO)) return null;
  try {
    const caminho = decodeURIComponent(new URL(url).pathname.slice(new URL(ESCOPO).pathname.length));
    const arquivo = caminho === "" || caminho.endsWith("/") ? `${caminho}index.html` : caminho;
    return LISTADOS.has(arquivo) ? arquivo : null;
  } catch {
    return null;
  }
}

async function responde(pedido: Request, arquivo: string): Promise<Response> {
  const guardado = await (await caches.open(DESTE)).match(enderecoDe(arquivo));
  return guardado ?? fetch(pedido);
}

self.addEventListener("install", (e) => {
  const primeiro = !self.registration.active;
  e.waitUntil(precachear().then(() => (primeiro ? self.skipWaiting() : undefined)));
});

self.addEventListener("activate", (e) => {
  const limpa = async (): Promise<void> => {
    for (const nome of await nomesDoJogo()) if (nome !== DESTE) await caches.delete(nome);
    await self.clients.claim();
  };
  e.waitUntil(limpa());
});

self.addEventListener("fetch", (e) => {
  const arquivo = arquivoPedido(e.request);
  if (arquivo !== null) e.respondWith(responde(e.request, arquivo));
});

self.addEventListener("message", (e) => {
  if (e.data === "pular") void self.skipWaiting();
});
