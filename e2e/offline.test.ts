import { createHash } from "node:crypto";
import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador, noTitulo } from "../tools/browser";

const pasta = mkdtempSync(join(tmpdir(), "ronquel-sem-rede-"));
let navegador: Navegador;
beforeAll(async () => {
  cpSync(process.env["DIST"] ?? "dist", pasta, { recursive: true });
  navegador = await abreNavegador(pasta);
});
afterAll(async () => {
  await navegador?.fecha();
  rmSync(pasta, { recursive: true });
});

const caches = (page: Page): Promise<string[]> => page.evaluate(() => window.caches.keys());

let versoes = 0;

/** A new build that differs in its page alone; answers the page's title. */
function publica(): string {
  const titulo = `Ronquel BR, a nova ${++versoes}`;
  const pagina = join(pasta, "index.html");
  const soma = () => createHash("sha256").update(readFileSync(pagina)).digest("hex").slice(0, 20);
  const antes = soma();
  writeFileSync(pagina, readFileSync(pagina, "utf8").replace(/<title>.*?</, `<title>${titulo}<`));
  const sw = join(pasta, "sw.js");
  const texto = readFileSync(sw, "utf8").replace(antes, soma());
  writeFileSync(sw, texto.replace(/(id:"[\d.]+-)\w+/, `$1${soma().slice(0, 12)}`));
  return titulo;
}

test("after the first visit the game opens without a connection, and a new build enters at the next opening", async () => {
  const { page, fecha } = await navegador.abre({ janela: "celular", contexto: { serviceWorkers: "allow" } });
  const contexto = page.context();
  await page.waitForFunction(() => navigator.serviceWorker.controller, null, { timeout: 60_000 });
  const [primeira] = await caches(page);

  await contexto.setOffline(true);
  await page.goto(navegador.endereco + "?de=icone");
  await noTitulo(page);
  await page.evaluate(() => window.rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} }));
  expect(
    await page.evaluate(async () => (await (await fetch("assets/musica/corrida.mp3")).arrayBuffer()).byteLength),
  ).toBeGreaterThan(0);
  await contexto.setOffline(false);

  const velho = await page.title();
  const novo = publica();
  const pedidos: string[] = [];
  contexto.on("request", (p) => p.serviceWorker() && pedidos.push(p.url().replace(navegador.endereco, "")));
  // While the game is played the new build only waits.
  await page.evaluate(async () => {
    const registro = (await navigator.serviceWorker.getRegistration())!;
    await registro.update();
    while (!registro.waiting) await new Promise((pronto) => setTimeout(pronto, 100));
  });
  expect(pedidos).toEqual(["sw.js", "index.html"]);
  expect(await page.title()).toBe(velho);

  // Closed and opened again, as a player does.
  await page.close();
  await new Promise((pronto) => setTimeout(pronto, 1000));
  const depois = await contexto.newPage();
  await depois.goto(navegador.endereco);
  await depois.waitForFunction((titulo) => document.title === titulo, novo);
  await noTitulo(depois);
  expect(await caches(depois)).toHaveLength(1);
  expect(await caches(depois)).not.toContain(primeira);
  expect(await depois.evaluate(() => window.rq.S.piloto.nome)).toBe("Ana");
  await fecha();
});
