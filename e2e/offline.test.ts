/*
 * Runs the built game in a browser with its service worker allowed, first without a connection and
 * then while new builds are published under it. The build is copied to a temporary folder that the
 * browser helper serves, and publica rewrites that copy in place to stand for the next build. A
 * running page is told to look for it through procura, and abre or reabre then show which build a
 * fresh page gets. The tests depend on their order: page, contexto and versoes are shared, and
 * each test starts from the caches, build and saved game that the one before left.
 */
import { createHash } from "node:crypto";
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { BrowserContext, Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador, noTitulo } from "../tools/browser";

/**
 * Tests write into the build, so they work on a copy in a folder of their own and leave the
 * original as it was.
 */
const pasta = mkdtempSync(join(tmpdir(), "ronquel-sem-rede-"));
let navegador: Navegador;
let contexto: BrowserContext;
let page: Page;

/** The first visit: the game is played, and all of it is kept for later. */
beforeAll(async () => {
  cpSync(process.env["DIST"] ?? "dist", pasta, { recursive: true });
  navegador = await abreNavegador(pasta);
  ({ page } = await navegador.abre({ janela: "celular", contexto: { serviceWorkers: "allow" } }));
  contexto = page.context();
  // The copy for later waits for the player's first minutes.
  await page.evaluate(async () => {
    await window.rqTempo!.passa(10_000);
    window.rqTempo!.solta();
  });
  // Until a worker controls the page, its requests go straight to the network, and the first test
  // would go offline with nothing to answer them.
  await page.waitForFunction(() => navigator.serviceWorker.controller, null, { timeout: 60_000 });
});
afterAll(async () => {
  await navegador?.fecha();
  rmSync(pasta, { recursive: true });
});

/**
 * Cache names come in the order in which the caches were made, and the third test relies on that
 * to tell the older build from the newer one.
 */
const caches = (): Promise<string[]> => page.evaluate(() => window.caches.keys());

/**
 * Counts the builds published so far. At 0 none has been, so the first publica finds no earlier
 * own file to remove, which its force option allows.
 */
let versoes = 0;

/** Each build has a file that the others lack, as scripts do that are loaded on demand. */
const propria = (versao: number): string => `build/so-da-${versao}.txt`;

/**
 * The first 20 hex digits of the SHA-256 of a file in the copy. This has to be the form used in
 * sw.js, because publica searches that text for the old sum of index.html.
 */
const soma = (arquivo: string): string =>
  createHash("sha256")
    .update(readFileSync(join(pasta, arquivo)))
    .digest("hex")
    .slice(0, 20);

/** A new build: another title and a file of its own. Answers the title. */
function publica(): string {
  const titulo = `Ronquel BR, a nova ${++versoes}`;
  const pagina = join(pasta, "index.html");
  // Taken before the page is rewritten, since it is the text to look for in sw.js. Afterwards the
  // old sum could no longer be worked out.
  const antes = soma("index.html");
  writeFileSync(pagina, readFileSync(pagina, "utf8").replace(/<title>.*?</, `<title>${titulo}<`));
  // The former build's file leaves the server. When build 2 comes out, so-da-1.txt goes and
  // so-da-2.txt appears, with the build's title as its content.
  rmSync(join(pasta, propria(versoes - 1)), { force: true });
  writeFileSync(join(pasta, propria(versoes)), titulo);
  const sw = join(pasta, "sw.js");
  // Puts the new page's sum in place of the old one and the build's own file at the head of the
  // list. The optional group swallows the entry of the build before, so the list holds one such
  // entry at a time; on the first call there is none and the entry is simply inserted.
  const texto = readFileSync(sw, "utf8")
    .replace(antes, soma("index.html"))
    .replace(/(arquivos:\[)(?:\["build\/so-da-.*?\],)?/, `$1["${propria(versoes)}","${soma(propria(versoes))}"],`);
  // The id keeps its part up to the hyphen and takes 12 digits of the page's sum after it. As the
  // title differs in each build, so does the id.
  writeFileSync(sw, texto.replace(/(id:"[\d.]+-)\w+/, `$1${soma("index.html").slice(0, 12)}`));
  return titulo;
}

const fase = (p: Page, fase: string): Promise<unknown> =>
  p.waitForFunction((fase) => window.rq.ganchos.Atualizacao!.situacao().fase === fase, fase);

/** The running page looks for a new build, and sees what comes of it. */
async function procura(p: Page, fim: string): Promise<void> {
  await p.evaluate(() => window.rq.ganchos.Atualizacao!.procurar({ manual: true }));
  await fase(p, fim);
}

const placa = (p: Page) => p.locator("#ota-titulo", { hasText: "Versão nova pronta" });

async function abre(titulo: string): Promise<Page> {
  const nova = await contexto.newPage();
  await nova.goto(navegador.endereco);
  // The title tells the builds apart, so this fails unless the page ends up on the build asked
  // for. The wait goes on across a reload, should the page make one.
  await nova.waitForFunction((titulo) => document.title === titulo, titulo);
  await noTitulo(nova);
  return nova;
}

/** Closed and opened again, as a player does. */
async function reabre(titulo: string): Promise<void> {
  // The old page closes first. While it is open, the worker it runs on is still in use and a newer
  // one may be kept waiting.
  await page.close();
  page = await abre(titulo);
}

test("after the first visit the game opens without a connection", async () => {
  await contexto.setOffline(true);
  // The query in the address must not keep the stored page from being found.
  await page.goto(navegador.endereco + "?de=icone");
  await noTitulo(page);
  // The next test looks for this driver's name after the change of build, so the game begun here
  // has to last.
  await page.evaluate(() => window.rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} }));
  expect(
    await page.evaluate(async () => (await (await fetch("assets/musica/corrida.mp3")).arrayBuffer()).byteLength),
  ).toBeGreaterThan(0);
  // The finally waits for the change back to Portuguese but passes on the result of the change to
  // Spanish. The texts looked for below are Portuguese.
  expect(await page.evaluate(() => window.rq.Idioma.trocar("es").finally(() => window.rq.Idioma.trocar("pt")))).toBe(
    true,
  );
  // Scripts that come when they are wanted.
  await page.evaluate(() => window.rq.trazCenas(35));
  await page.evaluate(() => window.rq.ganchos.irAoClube!());
  await page.getByText("Esta versão do jogo não tem o online.").waitFor();
  await procura(page, "sem_internet");
  // The context is shared, so the tests that follow would be offline too without this.
  await contexto.setOffline(false);
});

test("a new build waits while the game is open, fetches only what is new, and enters at the next opening", async () => {
  const velho = await page.title();
  const novo = publica();
  const pedidos: string[] = [];
  // Requests made by pages have no service worker and are left out, so the list shows just what
  // the worker fetched, as paths relative to the game's address.
  contexto.on("request", (p) => p.serviceWorker() && pedidos.push(p.url().replace(navegador.endereco, "")));
  await procura(page, "pronta");
  await page.evaluate(() => window.rq.abrirTitulo());
  await placa(page).waitFor();
  // Compared as a whole and in order: one unchanged file fetched again would add an entry and fail
  // here.
  expect(pedidos).toEqual(["sw.js", propria(versoes), "index.html"]);
  expect(await page.title()).toBe(velho);
  await reabre(novo);
  expect(await page.evaluate(() => window.rq.S.piloto.nome)).toBe("Ana");
});

test("a tab that goes on with the former build keeps its files, and changes at a press", async () => {
  const [primeira, segunda] = await caches();
  // Both are taken before publica raises versoes and before page is given to another tab. With one
  // build published, sua is so-da-1.txt, and it keeps that name when the count goes to 2.
  const [aberta, sua] = [page, propria(versoes)];
  await aberta.evaluate(() => window.rq.irModo("hub"));
  const novo = publica();
  await procura(aberta, "pronta");
  page = await abre(novo);
  // The build before the last one is gone, the last one stays for the other tab.
  expect(await caches()).toEqual([segunda, expect.not.stringContaining(primeira)]);
  // The server's folder has lost the file, so the fetch below can't be answered from there and
  // needs the copy kept for this tab.
  expect(existsSync(join(pasta, sua))).toBe(false);
  const lida = await aberta.evaluate(async (sua) => [document.title, await (await fetch(sua)).text()], sua);
  // publica wrote the title into the file, so equal texts mean that page and file belong to the
  // same build.
  expect(lida[1]).toBe(lida[0]);

  await aberta.evaluate(() => window.rq.abrirTitulo());
  await placa(aberta).getByRole("button", { name: "VERDE! ATUALIZAR" }).click();
  await aberta.waitForFunction((titulo) => document.title === titulo, novo);
  await aberta.close();
});

test("a server that doesn't give the build's own files changes nothing", async () => {
  const velho = await page.title();
  const antes = await caches();
  publica();
  const pagina = join(pasta, "index.html");
  const certa = readFileSync(pagina, "utf8");
  // The page is changed after its sum went into sw.js. What the server now gives doesn't match the
  // sum listed for it, and the search has to end in "erro".
  writeFileSync(pagina, certa + "<!-- from another build -->");
  await procura(page, "erro");
  expect(await page.evaluate(() => window.rq.ganchos.Atualizacao!.texto())).toContain("a versão nova não veio inteira");
  // Neither a half-filled cache is left over nor the running build's cache lost, which is what
  // lets the reload below show the old title.
  expect(await caches()).toEqual(antes);
  await page.reload();
  await noTitulo(page);
  expect(await page.title()).toBe(velho);
});
