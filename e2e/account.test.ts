/*
 * Plays the built game in a real browser against a test server, to check that accounts, cloud
 * saves and the closed beta carry a game from one phone to the next. One browser and one server
 * are started for the whole run; a test opens its own window on them, plants a game through
 * window.rq, presses what a player would press, and then reads the result from the page or
 * straight from the database. The rows stay in that shared database from test to test, so the
 * e-mail addresses differ and the order of the tests matters. The last test needs codes by mail
 * and therefore runs its own server and mailbox.
 */
import type { Locator, Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { caixaPostal, type ServidorDeTeste, servidorDeTeste } from "../server/testing";
import { abreNavegador, type JogoAberto, type Navegador } from "../tools/browser";

let navegador: Navegador;
let servidor: ServidorDeTeste;
beforeAll(async () => {
  navegador = await abreNavegador();
  servidor = await servidorDeTeste({ GAME_DIR: process.env["DIST"] ?? "dist" });
});
// The optional calls matter when beforeAll failed halfway: whatever was started is still closed,
// and the missing half doesn't throw a second error.
afterAll(async () => {
  await navegador?.fecha();
  await servidor?.fecha();
});

/**
 * A service worker can answer requests before page.route sees them, so it is blocked whenever
 * antes is given to set up routes. Without antes it runs as it would for a player.
 */
const celular = (antes?: (page: Page) => Promise<unknown>): Promise<JogoAberto> =>
  navegador.abre({
    janela: "celular",
    endereco: servidor.endereco,
    contexto: { serviceWorkers: antes ? "block" : "allow" },
    antes,
  });

/** The same build as a closed beta. */
const betaFechada = (page: Page): Promise<unknown> =>
  page.route("**/build/*.js", async (rota) => {
    const resposta = await rota.fetch();
    // The minifier writes false as !1 and true as !0, so this flips one flag in the built script.
    // Scripts without that exact text pass unchanged. If the build orders or names these
    // properties differently, nothing is replaced and the beta test waits in vain for its heading.
    const body = (await resposta.text()).replace("beta:!1,betaAberta", "beta:!0,betaAberta");
    await rota.fulfill({ response: resposta, body });
  });

/**
 * The exact match keeps similar buttons apart: "Criar conta", "Criar conta ▶" and "Criar conta com
 * e-mail" would otherwise all answer to the first name, and an action on several matches fails.
 */
const botao = (page: Page, name: string): Locator => page.getByRole("button", { name, exact: true });

/** A game in its third act. */
const joga = (page: Page): Promise<unknown> =>
  page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana Souza", apelido: "Ana Faísca", numero: 77, visual: rq.padraoJogador() });
    // Set after novoJogo, which makes the game that these values go into, and before salvar, so
    // that day 42 and the money are what gets stored.
    Object.assign(rq.S, { dia: 42, ato: 3, money: 48500 });
    rq.S.flags["ato1"] = true;
    rq.esqueceCenas();
    rq.salvar();
    rq.abrirTitulo();
  });

/**
 * What has to survive the move to another phone, reduced to fields that can be compared with
 * toEqual. Without a game the empty S itself comes back.
 */
const garagem = (page: Page): Promise<unknown> =>
  page.evaluate(() => {
    const { S } = window.rq;
    return S && { dia: S.dia, money: S.money, carros: S.owned, criado: S.criado, editado: S.editado };
  });

/**
 * Only the source of the pattern crosses into the page, so flags such as i would be lost.
 */
const situacao = (page: Page, texto: RegExp): Promise<unknown> =>
  page.waitForFunction((t) => new RegExp(t).test(window.rq.ESTADO.status), texto.source);

async function escreve(page: Page, email: string, senha: string): Promise<void> {
  await page.getByLabel("E-mail").fill(email);
  await page.getByLabel("Senha").fill(senha);
}

test("the Online window stands at the press, and fills once its script has arrived", async () => {
  let solta = () => {};
  // The executor of a Promise runs at once, so solta already resolves espera when the route below
  // is set up. The empty function above only gives it a first value.
  const espera = new Promise<void>((pronto) => {
    solta = pronto;
  });
  const { page, erros, fecha } = await celular(async (page) => {
    await page.route("**/build/online-rooms-*.js", async (rota) => {
      // The game fetches it before it runs it; the test table has it anyway.
      if (rota.request().resourceType() === "fetch") await espera;
      await rota.continue();
    });
  });
  const janela = page.getByRole("dialog", { name: "Online" });
  await botao(page, "ONLINE").tap();
  await janela.getByText("Carregando…").waitFor();
  // Closed and opened again while the script is still held back, so its arrival has to fill the
  // second window and not the one that is gone.
  await botao(page, "Fechar").tap();
  await botao(page, "ONLINE").tap();
  solta();
  await botao(page, "Jogar como convidado").waitFor();
  expect(await janela.getByRole("tab").count()).toBe(6);
  expect(erros).toEqual([]);
  await fecha();
});

test("a guest takes an address, loses the phone, and goes on with another one after six taps", async () => {
  const velho = await celular();
  await joga(velho.page);
  await botao(velho.page, "ONLINE").tap();
  await botao(velho.page, "Jogar como convidado").tap();
  await botao(velho.page, "Criar conta com e-mail").tap();
  await escreve(velho.page, "ana@exemplo.com.br", "carburador duplo azul");
  await botao(velho.page, "Salvar conta ▶").tap();
  await velho.page.getByText("Pronto: agora é uma conta com e-mail.").waitFor();
  await situacao(velho.page, /salvo na nuvem/);
  // Read only after the status reports the cloud save, so it is the state that the other phone has
  // to show.
  const antes = await garagem(velho.page);
  await velho.fecha();

  const { page, erros, fecha } = await celular();
  // Four taps are counted on this way: ONLINE, Entrar, Usar o da nuvem and CONTINUAR. Typing isn't
  // counted, and the limit of six leaves room for two more.
  let toques = 0;
  const toca = async (nome: string): Promise<void> => {
    await botao(page, nome).tap();
    toques++;
  };
  await toca("ONLINE");
  await escreve(page, "ana@exemplo.com.br", "carburador duplo azul");
  await toca("Entrar ▶");
  await toca("Usar o da nuvem");
  // Found by the beginning of its name, which toca can't do, so this tap is counted by hand.
  await page.getByRole("button", { name: /^CONTINUAR/ }).tap();
  toques++;
  const desde = Date.now();
  await page.waitForFunction(() => window.rq.modo === "hub");
  expect(Date.now() - desde).toBeLessThan(3_000);
  expect(toques).toBeLessThanOrEqual(6);
  expect(await garagem(page)).toEqual(antes);
  expect(erros).toEqual([]);
  await fecha();
});

test("a game of 400 KB goes up packed, and once; what was played without a network follows", async () => {
  const { page, fecha } = await celular();
  await joga(page);
  await botao(page, "ONLINE").tap();
  await botao(page, "Jogar como convidado").tap();
  await situacao(page, /salvo na nuvem/);
  // The account's grants give the game an id of its own.
  await page.waitForFunction(() => window.rq.S.idJogo);
  const tamanho = await page.evaluate(() => {
    const { rq } = window;
    const modelos = Object.keys(rq.CARS);
    // Each round adds one car with its build and tune, until the text of the game reaches 400,000
    // characters. The models repeat, but i makes each id its own, and colour, number and gic
    // change with it, so the entries aren't plain copies.
    for (let i = 2; JSON.stringify(rq.S).length < 400_000; i++) {
      const id = `${modelos[i % modelos.length]}~${i}`;
      rq.S.owned.push(id);
      rq.S.builds[id] = rq.mkBuild(modelos[i % modelos.length], { paint: `cor${i % 13}`, num: i });
      rq.S.tunes[id] = { ...rq.tuneOf(rq.S.cur), gic: 100 + (i % 50) };
    }
    rq.salvar();
    return JSON.stringify(rq.S).length;
  });
  expect(tamanho).toBeGreaterThan(400_000);
  // Body sizes in bytes, as sent. The largest must stay below 80,000: that is 640,000 bits, 0.64 s
  // at 1 Mbit/s, and with 0.3 s for the two ways 0.94 s.
  const enviados: number[] = [];
  page.on("request", (r) => {
    if (r.url().endsWith("/saves_grava")) enviados.push(r.postDataBuffer()!.length);
  });
  const sobe = () => page.evaluate(() => window.rq.salvarJa());
  expect(await sobe()).toBe(true);
  // Once the account has added what it has to, the same game stored once more isn't sent again.
  await expect
    .poll(async () => {
      // Counted anew in each round, so a round that still uploads something only makes the poll
      // try again. It ends with a round in which saving added no request.
      const antes = enviados.length;
      await page.evaluate(() => window.rq.salvar());
      expect(await sobe()).toBe(true);
      return enviados.length - antes;
    })
    .toBe(0);
  // 1 Mbit/s and 150 ms each way: less than a second.
  expect(Math.max(...enviados)).toBeLessThan(80_000);

  await page.context().setOffline(true);
  await page.evaluate(() => {
    window.rq.S.dia = 43;
    window.rq.salvar();
  });
  expect(await sobe()).toBe(false);
  // From here on the test saves nothing itself: the game has to notice the network and send day 43
  // on its own.
  await page.context().setOffline(false);
  await situacao(page, /salvo na nuvem/);
  // This looks at all saves on the shared server. It holds because the test before stores day 42,
  // and the beta test, which stores day 50, comes later.
  const [linha] = await servidor.sql("select max(dia) as dia from dados.saves");
  expect(linha).toEqual({ dia: 43 });
  await fecha();
});

test("a closed beta lets in only who is listed, and begins with a copy of the account's game", async () => {
  // The account and its game of day 42 are made in the normal build first, so that the beta has
  // something to copy.
  const normal = await celular();
  await joga(normal.page);
  await botao(normal.page, "ONLINE").tap();
  await botao(normal.page, "Criar conta").tap();
  await escreve(normal.page, "bia@exemplo.com.br", "distribuidor sem platinado");
  await botao(normal.page, "Criar conta ▶").tap();
  await situacao(normal.page, /salvo na nuvem/);
  await normal.fecha();

  const { page, fecha } = await celular(betaFechada);
  await page.getByRole("heading", { name: "Teste fechado" }).waitFor();
  await escreve(page, "bia@exemplo.com.br", "distribuidor sem platinado");
  await botao(page, "Entrar").tap();
  await page.getByText("Esta conta não está na lista do teste fechado.").waitFor();
  expect(await page.locator(".t2-menu").count()).toBe(0);
  // Listing somebody means a row with the role beta for the account's id. It is added while the
  // refusal is on the screen, so "Tentar de novo" has to ask the server again.
  await servidor.sql("insert into dados.papeis (conta, papel) select id, 'beta' from dados.contas where email = $1", [
    "bia@exemplo.com.br",
  ]);
  await botao(page, "Tentar de novo").tap();
  await page.getByText("Você está no teste fechado").waitFor();
  await botao(page, "Entendi").tap();
  expect(await page.evaluate(() => window.rq.S.dia)).toBe(42);
  await page.evaluate(() => {
    window.rq.S.dia = 50;
    window.rq.salvar();
  });
  expect(await page.evaluate(() => window.rq.salvarJa())).toBe(true);
  const dias = await servidor.sql(
    "select slot, dia from dados.saves s join dados.contas c on c.id = s.user_id where c.email = $1 order by slot",
    ["bia@exemplo.com.br"],
  );
  // The beta writes to a slot of its own: its day 50 must leave the normal game at day 42.
  expect(dias).toEqual([
    { slot: "beta_save", dia: 50 },
    { slot: "save", dia: 42 },
  ]);
  await fecha();
});

test("a code that is still to be typed is asked for, and a refused new password can be mended", async () => {
  // The mailbox comes first because the server is given its address at the start.
  const correio = await caixaPostal();
  const comCodigos = await servidorDeTeste({
    GAME_DIR: process.env["DIST"] ?? "dist",
    SMTP_URL: correio.url,
    CONFIRM_EMAIL: "1",
  });
  const { page, fecha } = await navegador.abre({ janela: "celular", endereco: comCodigos.endereco });
  const codigo = async (email: string): Promise<void> => {
    // The letter arrives some time after the press, so it is polled for by its addressee, for up
    // to 30 seconds.
    await expect.poll(() => correio.cartas.find((c) => c.para === email)?.codigo, { timeout: 30_000 }).toBeTruthy();
    await page.getByLabel("Código do e-mail").fill(correio.cartas.find((c) => c.para === email)!.codigo);
  };
  await botao(page, "ONLINE").tap();
  await botao(page, "Criar conta").tap();
  await escreve(page, "bia@exemplo.com", "tres palavras juntas");
  await botao(page, "Criar conta ▶").tap();
  await page.getByLabel("Código do e-mail").waitFor();
  // Leaving with the code untyped is the point here: signing in afterwards must lead back to the
  // question for the code.
  await botao(page, "Voltar").tap();
  await botao(page, "Entrar ▶").tap();
  await page.getByText("Falta confirmar o e-mail. Mandamos um código novo.").waitFor();
  await codigo("bia@exemplo.com");
  await botao(page, "Confirmar ▶").tap();
  await botao(page, "Sair da conta").tap();

  // Written straight into the table, with a proven e-mail and no password, so the reset can be
  // tried without signing up first.
  await comCodigos.sql("insert into dados.contas (email, email_provado_em) values ('caio@exemplo.com', now())");
  await botao(page, "Esqueci a senha").tap();
  await page.getByLabel("E-mail").fill("caio@exemplo.com");
  await botao(page, "Mandar código ▶").tap();
  await page.getByLabel("Senha nova").fill("flamengo10");
  await codigo("caio@exemplo.com");
  await botao(page, "Trocar a senha ▶").tap();
  await page.getByText(/^Essa senha não é aceita/).waitFor();
  // Only the password is typed again. The code stays in its field, so a refused password must not
  // have used it up.
  await page.getByLabel("Senha nova").fill("outras palavras juntas");
  await botao(page, "Trocar a senha ▶").tap();
  await page.getByText("Senha trocada. Você já está na conta.").waitFor();
  await fecha();
  await comCodigos.fecha();
  correio.fecha();
});
