/*
 * Checks how the game copes when calls to its server are refused or their answers get lost. A real
 * test server runs behind a route handler in the browser, which looks at a proxy object on every
 * call it catches; a test changes the weather midway by assigning proxy.faz. Guests sign in
 * through entra, salva saves from the page, and naNuvem reads the database directly, so the page's
 * belief can be compared with what was stored.
 */
import type { Locator, Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { type ServidorDeTeste, servidorDeTeste } from "../server/testing";
import { abreNavegador, type JogoAberto, type Navegador } from "../tools/browser";

// The server starts again, and the proxy before it answers in its place.

let navegador: Navegador;
let servidor: ServidorDeTeste;
beforeAll(async () => {
  navegador = await abreNavegador();
  servidor = await servidorDeTeste({ GAME_DIR: process.env["DIST"] ?? "dist" });
});
// The optional calls matter when beforeAll fails halfway: what was not started is still undefined,
// and the teardown must not add an error of its own.
afterAll(async () => {
  await navegador?.fecha();
  await servidor?.fecha();
});

type Proxy = "passa" | "fora" | "sem resposta";

/** A page behind a proxy that passes calls on, refuses them, or loses the server's answers. */
async function atrasDoProxy(
  faz: Proxy = "passa",
  quais = "**/api/**",
): Promise<JogoAberto & { proxy: { faz: Proxy } }> {
  // An object and not a bare string, because the handler and the test share it: a later assignment
  // by the test holds from the next call on.
  const proxy = { faz };
  // Service workers are blocked because requests they make themselves would bypass page.route and
  // reach the server in spite of the proxy.
  const jogo = await navegador.abre({
    janela: "celular",
    endereco: servidor.endereco,
    contexto: { serviceWorkers: "block" },
    antes: (page) =>
      page.route(quais, async (rota) => {
        if (proxy.faz === "passa") return rota.continue();
        // The call does reach the server and takes effect there, but its answer is dropped and the
        // page gets a 504. With "fora" the server hears nothing and the page gets a 503.
        if (proxy.faz === "sem resposta") await rota.fetch();
        const status = proxy.faz === "fora" ? 503 : 504;
        await rota.fulfill({ status, contentType: "text/html", body: "<h1>Service Unavailable</h1>" });
      }),
  });
  return { ...jogo, proxy };
}

const botao = (page: Page, name: string): Locator => page.getByRole("button", { name, exact: true });

/**
 * While the page reloads, rq may not be there yet. The pattern is then tested against the text
 * "undefined", which none of the patterns used here matches, so the wait goes on.
 */
const situacao = (page: Page, texto: RegExp): Promise<unknown> =>
  page.waitForFunction((t) => new RegExp(t).test(window.rq?.ESTADO.status), texto.source);

/**
 * Saves a new game locally first and then signs in as a guest, so it returns when that game has
 * reached the cloud. The calls for signing in and saving must get through the proxy.
 */
async function entra(page: Page): Promise<void> {
  await page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana Souza", apelido: "Ana Faísca", numero: 77, visual: rq.padraoJogador() });
    rq.S.flags["ato1"] = true;
    rq.esqueceCenas();
    rq.salvar();
    rq.abrirTitulo();
  });
  await botao(page, "ONLINE").tap();
  await botao(page, "Jogar como convidado").tap();
  await situacao(page, /salvo na nuvem/);
}

const salva = (page: Page, dia: number): Promise<boolean> =>
  page.evaluate((d) => {
    const { rq } = window;
    rq.S.dia = d;
    rq.salvar();
    return rq.salvarJa();
  }, dia);

const naNuvem = async (page: Page): Promise<unknown> => {
  const conta = await page.evaluate(() => window.rq.ESTADO.usuario?.id);
  return (await servidor.sql("select dia from dados.saves where user_id = $1", [conta]))[0]?.dia;
};

test("a visit that begins while the server is away ends signed in, with every game in the cloud and no question", async () => {
  const { page, proxy, fecha } = await atrasDoProxy();
  await entra(page);
  proxy.faz = "sem resposta";
  // The page cannot tell a save that was lost from one whose answer was lost, so salvarJa reports
  // false although the server received day 5.
  expect(await salva(page, 5)).toBe(false);
  proxy.faz = "fora";
  await page.reload();
  await situacao(page, /sem internet/);
  // Nothing is clicked from here to the next status: the page has to find the server again by
  // itself.
  proxy.faz = "passa";
  await situacao(page, /em dia|salvo na nuvem/);
  expect(await salva(page, 6)).toBe(true);
  expect(await naNuvem(page)).toBe(6);
  expect(await page.getByRole("dialog", { name: "Save na nuvem" }).count()).toBe(0);
  await fecha();
});

test("tabs that found no server ask it again, at once when the player wants it", async () => {
  // Just these two calls are refused, so entra can still sign in and save with the proxy set to
  // "fora".
  const { page, proxy, fecha } = await atrasDoProxy("fora", "**/api/{minha_equipe,camp_painel}");
  await entra(page);
  await page.getByRole("tab", { name: "Campeonatos" }).tap();
  await botao(page, "Atualizar").waitFor();
  await page.getByRole("tab", { name: "Equipe" }).tap();
  await botao(page, "Tentar de novo").waitFor();
  proxy.faz = "passa";
  await botao(page, "Tentar de novo").tap();
  await page.getByRole("tab", { name: "Criar ou entrar" }).waitFor();
  await page.getByRole("tab", { name: "Campeonatos" }).tap();
  await botao(page, "Atualizar").tap();
  await page.locator(".gco-lista").waitFor();
  await fecha();
});

test("who was signed out by the server is told, and a login that began elsewhere leaves the address", async () => {
  const { page, fecha } = await atrasDoProxy();
  await entra(page);
  // Ends the session on the server's side alone; the page learns of it when its next save is
  // turned down.
  await servidor.sql("delete from dados.sessoes");
  expect(await salva(page, 8)).toBe(false);
  await page.getByText("Sua sessão expirou: entre de novo na conta para salvar na nuvem.").first().waitFor();

  // The login code must go from the address, while the unrelated parameter x stays.
  await page.goto(`${servidor.endereco}/?code=abc&x=1`);
  await page.waitForURL(`${servidor.endereco}/?x=1`);
  await fecha();
});
