/*
 * Serves two kinds of files: the game's build, held in memory, and released versions, read from
 * disk at each request. Both share the types by extension, the handling of byte ranges and the
 * decoding of paths. The build is looked up in a map, with packed forms added in the background
 * after the start. The versions folder can change while the server runs, so there each path is
 * resolved and checked anew.
 */
import { createHash } from "node:crypto";
import { createReadStream } from "node:fs";
import { realpath, stat } from "node:fs/promises";
import { extname, join, sep } from "node:path";
import { promisify } from "node:util";
import { brotliCompress, constants, gzip } from "node:zlib";
import type { FastifyInstance, FastifyReply, FastifyRequest } from "fastify";
import { scriptsDaPagina } from "./game-files.ts";

const TIPOS: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".webmanifest": "application/manifest+json",
  ".txt": "text/plain; charset=utf-8",
  ".svg": "image/svg+xml",
  ".png": "image/png",
  ".webp": "image/webp",
  ".jpg": "image/jpeg",
  ".woff2": "font/woff2",
  ".woff": "font/woff",
  ".ttf": "font/ttf",
  ".mp3": "audio/mpeg",
  ".ogg": "audio/ogg",
  ".m4a": "audio/mp4",
  ".wasm": "application/wasm",
};
/**
 * The `^` binds only to `text`; the other words match anywhere, as in `application/manifest+json`
 * or `image/svg+xml`.
 */
const COMPACTAVEL = /^text|json|svg|ttf|wasm/;

const tipoDe = (nome: string) => TIPOS[extname(nome)] ?? "application/octet-stream";

interface Arquivo {
  tipo: string;
  marca: string;
  corpo: Buffer;
  /** Packed forms, the smallest first, as soon as they are ready. */
  compactos: [nome: "br" | "gzip", corpo: Buffer][];
}

const emGzip = promisify(gzip);
const emBrotli = promisify(brotliCompress);

/** Packs every text once, after the start, one by one: answers never wait for it. */
async function compacta(arquivos: Iterable<Arquivo>): Promise<void> {
  const textos = [...arquivos].filter((a) => COMPACTAVEL.test(a.tipo) && a.corpo.length > 1000);
  // Gzip goes first for all texts, so that each soon has a packed form. The slower Brotli follows
  // and is put in front, because the first form that the client accepts is the one sent.
  for (const a of textos) a.compactos.push(["gzip", await emGzip(a.corpo, { level: 7 })]);
  for (const a of textos) {
    const params = { [constants.BROTLI_PARAM_QUALITY]: 9, [constants.BROTLI_PARAM_SIZE_HINT]: a.corpo.length };
    a.compactos.unshift(["br", await emBrotli(a.corpo, { params })]);
  }
}

/** First and last byte that the request wants of `tamanho`: null for all, false for what isn't there. */
function trecho(req: FastifyRequest, tamanho: number): [number, number] | null | false {
  // Several ranges at once don't match and get the whole file, as does a header without any
  // number.
  const achou = /^bytes=(\d*)-(\d*)$/.exec(req.headers.range ?? "");
  if (!achou || (!achou[1] && !achou[2])) return null;
  const [, de, ate] = achou;
  // Of 10 bytes, `bytes=-3` gives 7 to 9, `bytes=4-` gives 4 to 9 and `bytes=4-99` is cut to the
  // same. `bytes=10-` starts past the last byte and gives false.
  const inicio = de ? Number(de) : Math.max(0, tamanho - Number(ate));
  const fim = de && ate ? Math.min(Number(ate), tamanho - 1) : tamanho - 1;
  return inicio <= fim && [inicio, fim];
}

/**
 * Sets status and headers only. The caller still has to cut the body to the returned range, or
 * send none on false.
 */
function comTrecho(req: FastifyRequest, res: FastifyReply, tamanho: number): [number, number] | null | false {
  const t = trecho(req, tamanho);
  res.header("accept-ranges", "bytes");
  if (t) res.code(206).header("content-range", `bytes ${t[0]}-${t[1]}/${tamanho}`);
  if (t === false) res.code(416).header("content-range", `bytes */${tamanho}`);
  return t;
}

/**
 * Inline scripts aren't allowed in general, so one in the page runs only if `scriptsDaPagina`
 * gives a source for it. The policy must be made from the page exactly as it is served.
 */
const politicaPara = (pagina: string) =>
  [
    "default-src 'self'",
    `script-src 'self' ${scriptsDaPagina(pagina).join(" ")}`,
    "style-src 'self' 'unsafe-inline'",
    "img-src 'self' data: blob:",
    "media-src 'self' data: blob:",
    "font-src 'self' data:",
    "worker-src 'self' blob:",
    // Addresses of other services come with the build's configuration.
    "connect-src 'self' https: ws: wss: data: blob:",
    "object-src 'none'",
    "base-uri 'self'",
    "form-action 'self'",
    "frame-ancestors 'self'",
  ].join("; ");

/** The game itself, out of memory. */
export function serveJogo(app: FastifyInstance, build: Map<string, Buffer>, politica: string | null): void {
  const arquivos = new Map<string, Arquivo>();
  for (const [nome, corpo] of build) {
    const marca = `"${createHash("sha256").update(corpo).digest("base64url").slice(0, 22)}"`;
    arquivos.set(`/${nome}`, { tipo: tipoDe(nome), marca, corpo, compactos: [] });
  }
  // The build must contain `index.html`; without it the start fails when the policy is made.
  const pagina = arquivos.get("/index.html")!;
  arquivos.set("/", pagina);
  // The page stands in the map under two paths as one object, and the set keeps it from being
  // packed twice. Nothing waits for this: until a form is ready, the plain body is sent.
  void compacta(new Set(arquivos.values()));
  const seguranca = politica ?? politicaPara(pagina.corpo.toString());

  app.get("/*", (req, res) => {
    const caminho = req.url.split("?", 1)[0];
    // The path is only a key in the map and never touches the disk, so dots in it lead nowhere.
    const a = arquivos.get(caminho) ?? arquivos.get(decodifica(caminho));
    if (!a) return res.code(404).type("text/plain; charset=utf-8").send("Não há nada aqui.");
    res.headers({
      etag: a.marca,
      // Names of built files change with what is in them.
      "cache-control": caminho.startsWith("/build/") ? "public, max-age=31536000, immutable" : "no-cache",
      vary: "accept-encoding",
      "x-content-type-options": "nosniff",
      "referrer-policy": "strict-origin-when-cross-origin",
      ...(a === pagina && { "content-security-policy": seguranca }),
    });
    // The header may list several marks or put `W/` before one, hence a search and not a
    // comparison.
    if (req.headers["if-none-match"]?.includes(a.marca)) return res.code(304).send();
    res.type(a.tipo);
    // Ranges count the bytes of the plain body, so a partial answer is never packed.
    const t = comTrecho(req, res, a.corpo.length);
    if (t === false) return res.send();
    // The end of `subarray` is exclusive, that of a range inclusive: 4 to 7 becomes `subarray(4,
    // 8)`.
    if (t) return res.send(a.corpo.subarray(t[0], t[1] + 1));
    const aceita = req.headers["accept-encoding"] ?? "";
    const compacto = a.compactos.find(([nome]) => aceita.includes(nome));
    if (compacto) res.header("content-encoding", compacto[0]);
    return res.send(compacto ? compacto[1] : a.corpo);
  });
}

/**
 * A broken escape such as `/%` makes `decodeURIComponent` throw; uncaught, that would be answered
 * as a server error.
 */
function decodifica(caminho: string): string {
  try {
    return decodeURIComponent(caminho);
  } catch {
    return "";
  }
}

/** Released versions for the installed apps, from a folder that may change at any time. */
export async function serveVersoes(app: FastifyInstance, pasta: string): Promise<void> {
  // The separator at the end keeps a neighbour such as `ota-x` from passing as part of `ota`. The
  // folder has to exist when the server starts.
  const raiz = (await realpath(pasta)) + sep;
  app.get("/ota/*", async (req, res) => {
    const pedido = decodifica(req.url.split("?", 1)[0].slice("/ota/".length));
    // Resolves dots and links first, so the check below compares the place where the file really
    // is.
    const caminho = await realpath(join(raiz, pedido)).catch(() => "");
    // No way out of the folder, neither by dots nor by links; nothing hidden.
    const servivel = caminho.startsWith(raiz) && !/(^|[\\/])\./.test(caminho.slice(raiz.length));
    const dados = servivel ? await stat(caminho) : null;
    res.header("access-control-allow-origin", "*").header("x-content-type-options", "nosniff");
    if (!dados?.isFile()) return res.code(404).send({ code: "arquivo", message: "não há nada aqui" });
    // Made from size and time of change, so that a large file needn't be read to get its mark.
    const marca = `"${dados.size.toString(36)}-${Math.round(dados.mtimeMs).toString(36)}"`;
    res.header("etag", marca).header("cache-control", "no-cache").type(tipoDe(caminho));
    if (req.headers["if-none-match"] === marca) return res.code(304).send();
    const t = comTrecho(req, res, dados.size);
    if (t === false) return res.send();
    // For an empty file the end would be -1, which `createReadStream` rejects, so it is raised to
    // 0 and the length is set to 0 separately. Otherwise both ends count: 7 to 9 is 3 bytes.
    const [start, end] = t ?? [0, Math.max(0, dados.size - 1)];
    res.header("content-length", dados.size ? end - start + 1 : 0);
    return res.send(createReadStream(caminho, { start, end }));
  });
}
