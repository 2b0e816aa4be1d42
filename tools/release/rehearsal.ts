// Publishes three versions and plays them, in a browser and on a phone made of folders: npx tsx tools/release/rehearsal.ts
import assert from "node:assert/strict";
import { spawnSync } from "node:child_process";
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { unzipSync } from "fflate";
import type { Page } from "playwright-core";
import { abreNavegador, type Navegador } from "../browser";
import { CelularDePastas } from "./folder-phone";
import { leChave } from "./keys";
import { fazManifesto, fazPacote } from "./package";

const BASE = mkdtempSync(join(tmpdir(), "ronquel-ensaio-"));
/**
 * All three lie under BASE, outside the project, as keys.ts demands of a private key.
 */
const [PASTA, CHAVE, AJUSTES] = ["ota", "chave.pem", "ajustes.json"].map((nome) => join(BASE, nome));
/**
 * In rising order, because publishing refuses a version that isn't newer than the one in the
 * channels.
 */
const VERSOES = ["9.0.1", "9.0.2", "9.0.3"] as const;

/** Nobody wants to watch a black page for the minute that a player's phone gives it, ms. */
const PRAZO_TITULO = 12_000;

const diz = (texto: string): void => console.log(`${new Date().toISOString().slice(11, 19)} ${texto}`);

/**
 * Runs the real release command and blocks until it ends, so the servers of this process answer
 * nobody meanwhile. A failed release stops the rehearsal.
 */
function comanda(endereco: string, ...args: string[]): void {
  const env = { ...process.env, OTA_KEY: CHAVE, OTA_URL: endereco, OTA_DIR: PASTA, GAME_CONFIG: AJUSTES };
  const { status } = spawnSync("npm", ["run", "-s", "release", ...args], { env, stdio: "inherit" });
  assert.equal(status, 0);
}

function publica(endereco: string, versao: string): void {
  // The shorter deadline is built into each version, and noCelular waits by the same number.
  writeFileSync(AJUSTES, JSON.stringify({ versao, rotulo: "", ota: { prazoTitulo: PRAZO_TITULO } }));
  comanda(endereco);
}

/** The update folder as any web server gives it. */
async function serveOta(): Promise<{ endereco: string; fecha(): void }> {
  const servidor = createServer((pedido, resposta) => {
    try {
      // Reads from disk at each request, so a new release shows up without a restart. A missing
      // file throws before anything is sent and becomes a 404.
      resposta.end(readFileSync(join(PASTA, new URL(pedido.url ?? "", "http://x").pathname)));
    } catch {
      resposta.writeHead(404).end();
    }
  });
  await new Promise<void>((pronto) => servidor.listen(0, "127.0.0.1", pronto));
  const { port } = servidor.address() as AddressInfo;
  return { endereco: `http://127.0.0.1:${port}/`, fecha: () => servidor.close() };
}

/** The game of the phone's channel loads and does nothing; it is signed like any other. */
function quebraNoCelular(versao: string): void {
  const arquivo = `pacotes/ronquel-${versao}-apk.zip`;
  const arquivos = unzipSync(readFileSync(join(PASTA, arquivo)));
  const jogo = Object.keys(arquivos).find((nome) => /^build\/game-/.test(nome))!;
  // Keeps the export joga, so an import of that name still resolves and the failure is a game that
  // never starts, not a module that fails to load.
  arquivos[jogo] = new TextEncoder().encode("export function joga() {}");
  const pacote = fazPacote(arquivos);
  writeFileSync(join(PASTA, arquivo), pacote);
  // The new package has another size and hash, so the old manifest would no longer fit it. Only
  // the apk channel changes; the browser's game stays whole.
  writeFileSync(join(PASTA, "ota-apk.json"), JSON.stringify(fazManifesto(pacote, { versao, arquivo }, leChave(CHAVE))));
}

/**
 * Waits for both the open game and its version label, such as "v9.0.2". The version goes in as an
 * argument because the function runs in the page and can't see this scope.
 */
const titulo = (page: Page, versao: string): Promise<unknown> =>
  page.waitForFunction(
    (v) => window.rqJogo?.aberto && document.querySelector(".t2-versao")?.textContent === `v${v}`,
    versao,
    { timeout: 60_000 },
  );

async function comecaJogo(page: Page): Promise<void> {
  await page.locator("#m-novo").click();
  await page.locator("#n-nome").fill("Ana Souza");
  await page.keyboard.press("Enter");
  const pula = page.getByRole("button", { name: /^Pular cena/ });
  await pula.waitFor();
  // One click may lead to another scene with the same button, so it clicks until none shows.
  while (await pula.isVisible()) await pula.click();
  // After the reload the name can only come from what was saved, which later steps look for again.
  await page.reload();
  await page.locator("#m-continuar", { hasText: "Ana" }).waitFor();
}

/**
 * Goes beside BASE, not into it, so the pictures outlast the cleanup.
 */
const foto = (page: Page, nome: string) => page.screenshot({ path: join(tmpdir(), `ronquel-ensaio-${nome}.png`) });

/**
 * Comes back once the change has begun, not when it is done: follow it with titulo for the version
 * that should open.
 */
async function trocaPelaPlaca(page: Page, versao: string): Promise<void> {
  const placa = page.locator("#ota-titulo", { hasText: `Versão ${versao} pronta` });
  await placa.waitFor({ timeout: 90_000 });
  await foto(page, `pronta-${versao}`);
  await placa.getByRole("button", { name: "VERDE! ATUALIZAR" }).click();
  await page.locator("#ota-troca").waitFor();
}

async function noNavegador(navegador: Navegador, ota: string): Promise<void> {
  const { page, fecha } = await navegador.abre({ semEsperar: true, contexto: { serviceWorkers: "allow" } });
  await titulo(page, VERSOES[0]);
  await comecaJogo(page);
  // Until a worker controls the page, the offline reload below would have nothing to answer it.
  await page.waitForFunction(() => navigator.serviceWorker.controller, null, { timeout: 60_000 });
  diz("navegador: a 9.0.1 está guardada, com um jogo");
  publica(ota, VERSOES[1]);
  // Sent by hand, as the network never went away here.
  await page.evaluate(() => window.dispatchEvent(new Event("online")));
  await trocaPelaPlaca(page, VERSOES[1]);
  await titulo(page, VERSOES[1]);
  await page.locator("#m-continuar", { hasText: "Ana" }).waitFor();
  diz("navegador: a 9.0.2 abriu com o mesmo jogo");
  await page.context().setOffline(true);
  await page.reload();
  await titulo(page, VERSOES[1]);
  diz("navegador: e abre sem rede");
  await fecha();
}

async function noCelular(navegador: Navegador, ota: string, embutida: string): Promise<void> {
  const celular = new CelularDePastas(embutida, BASE);
  const contexto = await navegador.browser.newContext({ viewport: { width: 844, height: 390 }, hasTouch: true });
  await celular.liga(contexto);
  // Counts how often the page was sent to a version's folder, which works because serve logs the
  // folder's last name.
  const vezes = (versao: string): number => celular.feitos.filter((f) => f === `serve ${versao}`).length;
  const estado = () => JSON.parse(celular.preferencias.get("rq_ota")!) as { ultimaBusca: number; ruins: string[] };
  /** The app opens again, after the time that lies between two searches. */
  const horasDepois = (): Promise<Page> => {
    // Changes only the time of the last search and keeps the rest, ruins included. The game must
    // have written rq_ota before, so the first start uses abre directly.
    celular.preferencias.set("rq_ota", JSON.stringify({ ...estado(), ultimaBusca: 0 }));
    return celular.abre(contexto);
  };

  let page = await celular.abre(contexto);
  await titulo(page, VERSOES[0]);
  await comecaJogo(page);
  // 9.0.2 is already published by now, by noNavegador or by ensaia.
  page = await horasDepois();
  await trocaPelaPlaca(page, VERSOES[1]);
  await titulo(page, VERSOES[1]);
  await page.locator("#m-continuar", { hasText: "Ana" }).waitFor();
  diz("celular: achou a 9.0.2, baixou, conferiu, montou e abriu com o mesmo jogo");

  publica(ota, VERSOES[2]);
  // Has to come before the app opens again, or the phone could fetch the whole package.
  quebraNoCelular(VERSOES[2]);
  page = await horasDepois();
  // A fresh start opens the kept folder, so this also proves that the game kept 9.0.2 after the
  // change.
  await titulo(page, VERSOES[1]);
  await trocaPelaPlaca(page, VERSOES[2]);
  // The log gets its entry before the page moves, so the clock starts at the change itself.
  while (!vezes(VERSOES[2])) await page.waitForTimeout(100);
  const foi = Date.now();
  // Gives the broken version its full 12 s; only then is the former title expected back.
  await page.waitForTimeout(PRAZO_TITULO);
  await titulo(page, VERSOES[1]);
  diz(`celular: ${(Date.now() - foi) / 1000} s depois da troca a versão anterior está no título`);
  await foto(page, "voltou");
  // The change above was the first try. The first opening here makes the second, and the next must
  // add none, so the count is 2 both times.
  for (const tentativas of [2, 2]) {
    page = await celular.abre(contexto);
    // 16 s in all: the deadline, and 4 s more for the way back to the former version.
    await page.waitForTimeout(PRAZO_TITULO + 4000);
    await titulo(page, VERSOES[1]);
    assert.equal(vezes(VERSOES[2]), tentativas);
    diz(`celular: outra abertura, a 9.0.3 foi tentada ${tentativas} vezes; ruins: ${estado().ruins}`);
  }
  await contexto.close();
  celular.desliga();
}

/**
 * The key comes first, then 9.0.1, because both the browser's folder and the phone's built-in game
 * are taken from that release.
 */
async function ensaia(): Promise<void> {
  const ota = await serveOta();
  try {
    comanda(ota.endereco, "chave", CHAVE);
    publica(ota.endereco, VERSOES[0]);
    const embutida = join(BASE, "app");
    const pacote = readFileSync(join(PASTA, `pacotes/ronquel-${VERSOES[0]}-apk.zip`));
    // The app's built-in game is the apk package unpacked, so the phone starts with the same files
    // that the channel offers.
    for (const [nome, dados] of Object.entries(unzipSync(pacote))) {
      mkdirSync(dirname(join(embutida, nome)), { recursive: true });
      writeFileSync(join(embutida, nome), dados);
    }
    const navegador = await abreNavegador(join(PASTA, "web"));
    try {
      // With "celular" the browser's walk is left out, and 9.0.2, which it would have published,
      // is published here for the phone.
      if (process.argv[2] !== "celular") await noNavegador(navegador, ota.endereco);
      else publica(ota.endereco, VERSOES[1]);
      await noCelular(navegador, ota.endereco, embutida);
    } finally {
      await navegador.fecha();
    }
  } finally {
    ota.fecha();
    // Runs after a failure too, and takes the private key and every release with it.
    rmSync(BASE, { recursive: true });
  }
}

void ensaia();
