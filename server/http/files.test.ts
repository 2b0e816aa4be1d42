/*
 * Builds a small game folder and a folder of released versions on disk, starts a test server on
 * them and checks what it serves. The requests cover the rewritten page and cache worker, packed
 * and partial answers, and paths that try to leave the folder. Files that must stay unseen contain
 * the word "segredo", which the last test looks for in the answers.
 */
import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { request } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { gunzipSync } from "node:zlib";
import { createHash } from "node:crypto";
import { afterAll, beforeAll, expect, test } from "vitest";
import { type ServidorDeTeste, servidorDeTeste } from "../testing.ts";

/**
 * The first 20 hex digits of the SHA-256, the form in which `sw.js` lists the page.
 */
const soma = (texto: string) => createHash("sha256").update(texto).digest("hex").slice(0, 20);
const PAGINA = "<title>Jogo</title><script>let a;</script>";
const SCRIPT = "let peca = 1;\n".repeat(500);
const pasta = mkdtempSync(join(tmpdir(), "ronquel-"));
let s: ServidorDeTeste;

beforeAll(async () => {
  for (const p of ["jogo/build", "ota/v1"]) mkdirSync(join(pasta, p), { recursive: true });
  const arquivos = {
    "jogo/index.html": PAGINA,
    "jogo/build/a-1.js": SCRIPT,
    "jogo/sw.js": `id:"2.1.0-beta-0123456789ab",[["index.html","${soma(PAGINA)}"]]`,
    "ota/v1/pacote.zip": "0123456789",
    "ota/.chave": "segredo",
    "fora.txt": "segredo",
  };
  for (const [nome, texto] of Object.entries(arquivos)) writeFileSync(join(pasta, nome), texto);
  // A link that lies inside the served folder but leads out of it: checking the path's text alone
  // would let it through.
  symlinkSync(join(pasta, "fora.txt"), join(pasta, "ota/atalho.txt"));
  s = await servidorDeTeste({ GAME_DIR: join(pasta, "jogo"), OTA_DIR: join(pasta, "ota") });
});
afterAll(async () => {
  await s.fecha();
  rmSync(pasta, { recursive: true, force: true });
});

/** The path exactly as given: `fetch` would tidy it up. */
const pega = (path: string, headers: Record<string, string> = {}) =>
  new Promise<{ status: number; headers: Record<string, unknown>; corpo: Buffer }>((resolve, reject) => {
    // `agent: false` gives each request its own connection, so none is left open for reuse when
    // the server closes.
    const { hostname, port } = new URL(s.endereco);
    request({ hostname, port, path, headers, agent: false }, (r) => {
      const partes: Buffer[] = [];
      r.on("data", (d) => partes.push(d));
      r.on("end", () => resolve({ status: r.statusCode!, headers: r.headers, corpo: Buffer.concat(partes) }));
    })
      .on("error", reject)
      .end();
  });

test("the page names its server, and the cache worker knows that page", async () => {
  const pagina = await pega("/?x=1");
  expect(pagina.corpo.toString()).toContain('<meta name="rq-servidor" content="{&quot;chave&quot;');
  expect(pagina.headers["content-security-policy"]).toMatch(/script-src 'self' 'sha256-[^']+';/);
  // The server adds a tag to the page, so the sum on disk no longer fits. The worker must list the
  // sum of the page as served, and its id must change too: the lookahead rejects the old twelve
  // digits.
  const sw = (await pega("/sw.js")).corpo.toString();
  expect(sw).toContain(`"index.html","${soma(pagina.corpo.toString())}"`);
  expect(sw).toMatch(/id:"2\.1\.0-beta-(?!0123456789ab)[0-9a-f]{12}"/);
});

test("built files come packed, whole, in part, or not again", async () => {
  // Packing goes on after the server has started, so the first answers may still be plain. The
  // test asks until gzip appears.
  await expect
    .poll(async () => (await pega("/build/a-1.js", { "accept-encoding": "gzip" })).headers["content-encoding"])
    .toBe("gzip");
  const { headers, corpo } = await pega("/build/a-1.js", { "accept-encoding": "gzip" });
  expect(gunzipSync(corpo).toString()).toBe(SCRIPT);
  expect(headers["cache-control"]).toContain("immutable");
  expect(await pega("/build/a-1.js", { "if-none-match": String(headers.etag) })).toMatchObject({ status: 304 });
  // Both ends count: bytes 4 to 7 of `let peca = 1;` are the four letters of `peca`.
  const parte = await pega("/build/a-1.js", { range: "bytes=4-7" });
  expect([parte.status, parte.corpo.toString(), parte.headers["content-range"]]).toEqual([
    206,
    "peca",
    `bytes 4-7/${SCRIPT.length}`,
  ]);
});

test("released versions come from their folder, and nothing else does", async () => {
  expect((await pega("/ota/v1/pacote.zip")).corpo.toString()).toBe("0123456789");
  // A range without a start asks for the last bytes, here three of ten.
  expect((await pega("/ota/v1/pacote.zip", { range: "bytes=-3" })).corpo.toString()).toBe("789");
  // Plain and encoded dots, the link and a hidden file. The loop adds a folder, a null byte, a
  // broken escape and ways out of the game's own folder.
  const fora = ["/ota/../fora.txt", "/ota/..%2ffora.txt", "/ota/%2e%2e/fora.txt", "/ota/atalho.txt", "/ota/.chave"];
  for (const caminho of [...fora, "/ota/v1", "/ota/%00", "/../fora.txt", "/%", "/build/../../fora.txt"]) {
    const r = await pega(caminho);
    expect(r.status, caminho).toBeGreaterThanOrEqual(400);
    expect(r.corpo.toString(), caminho).not.toContain("segredo");
  }
});
