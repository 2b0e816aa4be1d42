/*
 * Puts several players on one test server and checks what they see of each other: challenges, a
 * team, the chat and the club. conta makes a player out of server calls alone, which is enough for
 * somebody who merely has to be there, write or report. piloto builds on it and adds a browser
 * page with a running game, so the same player can act on the screen and through the server.
 * Browser and server are shared by all the tests, so a player still connected at the end of one
 * would show up in the next.
 */
import type { Page, WebSocketRoute } from "playwright-core";
import { afterAll, beforeAll, expect, onTestFinished, test } from "vitest";
import { type ServidorDeTeste, servidorDeTeste } from "../server/testing";
import { abreNavegador, type Janela, type Navegador } from "../tools/browser";
import { botao, type MAOS } from "../tools/driver";
import { entra, type Piloto } from "../tools/online-driver";

let navegador: Navegador;
let servidor: ServidorDeTeste;
beforeAll(async () => {
  navegador = await abreNavegador();
  servidor = await servidorDeTeste({ GAME_DIR: process.env["DIST"] ?? "dist" });
});
afterAll(async () => {
  // Pages go before the server they talk to. The question marks cover a start that failed halfway,
  // when one or both were never set.
  await navegador?.fecha();
  await servidor?.fecha();
});

/**
 * A player as the server knows it. sessao is the whole answer to the guest sign-in, ready to be
 * handed to a page, and chama sends a call in this player's name.
 */
interface Conta {
  id: string;
  sessao: object;
  chama(nome: string, args?: object): ReturnType<ServidorDeTeste["pede"]>;
}

async function conta(apelido: string): Promise<Conta> {
  // The sign-in comes first because its answer carries the access token that each later call is
  // sent with, beginning with the one that makes the profile.
  const { corpo } = await servidor.pede("conta/convidado", { apelido, numero: "7" });
  const chama = (nome: string, args: object = {}) => servidor.pede(nome, args, corpo.acesso);
  await chama("perfil_cria", { p_dados: { apelido, numero: 7 } });
  return { id: corpo.usuario.id, sessao: corpo, chama };
}

/**
 * The page's driver together with its account, for steps that a test wants to take for the same
 * player without the screen.
 */
interface Falante extends Piloto {
  eu: Conta;
}

/** A signed-in driver with a game, who has read the chat's rules. */
async function piloto(
  apelido: string,
  janela: Janela,
  mao: keyof typeof MAOS,
  antes?: (page: Page) => Promise<unknown>,
): Promise<Falante> {
  const eu = await conta(apelido);
  const jogo = await entra(navegador, servidor, apelido, {
    janela,
    mao,
    conta: eu.sessao,
    // The caller's own preparation runs first. The init script then runs ahead of the game's
    // scripts at each load, so the mark for the rules is already there when the game starts.
    async antes(page) {
      await antes?.(page);
      await page.addInitScript(() => localStorage.setItem("rq2_chat_regras", "1"));
    },
  });
  // Whoever stayed in the club after a failure would be counted by the next test.
  onTestFinished(jogo.fecha);
  // The function runs inside the page and can't see the test's variables, so the name goes in as
  // an argument.
  await jogo.page.evaluate((nome) => {
    const { rq } = window;
    rq.novoJogo({ nome, apelido: nome, numero: 7, visual: rq.padraoJogador() });
    rq.S.flags["ato1"] = true;
    rq.esqueceCenas();
    rq.irModo("hub");
  }, apelido);
  return { ...jogo, eu };
}

const abreOnline = (page: Page, aba: string) => page.evaluate((a) => window.rq.abrirOnline(a), aba);
const clube = (page: Page) => page.evaluate(() => window.rq.ganchos.irAoClube!());

/** Every message on the screen, from the top. */
const conversa = (page: Page): Promise<string[]> => page.locator("#chat-lista .chat-txt > p").allInnerTexts();

test("one evening: somebody comes online, refuses a challenge in the club, joins the team, talks and is reported", async () => {
  const ana = await piloto("Ana", "celular", "toque");
  // Ana's list is open before Bia has an account, so Bia can get onto it only by a later refresh.
  await abreOnline(ana.page, "racha");
  const bia = await piloto("Bia", "notebook", "mouse");
  await clube(bia.page);
  await bia.page.getByText("Você", { exact: true }).waitFor();
  await abreOnline(bia.page, "racha");
  // Bia has to be able to receive challenges before Ana sends one.
  await bia.page.waitForFunction(() => window.rq.recebeDesafios());
  // The next list comes by itself.
  await bia.page.waitForTimeout(2_500);
  await ana.page.evaluate(() => window.rqTempo!.passa(31_000));
  await ana.page.evaluate(() => window.rqTempo!.solta());
  // After such a leap the line may have to be made anew.
  await ana.page.waitForFunction(() => window.rq.recebeDesafios());

  await ana.escolhe(botao(ana.page, "Desafiar"));
  await clube(bia.page);
  const cartao = bia.page.getByRole("alertdialog");
  await cartao.getByText("Ana #7 te desafiou para um racha na pista com o Fernão 1.6.").waitFor();
  await bia.page.waitForTimeout(600);
  // It stands there for some seconds only.
  const recusou = ana.page.getByText("Bia recusou o desafio.").waitFor();
  await bia.escolhe(cartao.getByRole("button", { name: "Recusar" }));
  await recusou;

  await ana.escolhe(ana.page.getByRole("tab", { name: "Equipe", exact: true }));
  await ana.page.getByLabel("Nome da equipe").fill("Ronco da Serra");
  // The field itself tidies the short name: the hyphen is dropped and the letters become capitals,
  // so "r-ds" reads "RDS".
  await ana.page.getByLabel("Sigla").fill("r-ds");
  expect(await ana.page.getByLabel("Sigla").inputValue()).toBe("RDS");
  await ana.escolhe(botao(ana.page, "Criar equipe ▶"));
  const codigo = await ana.page.locator(".eq-codigo > .num").innerText();
  await abreOnline(bia.page, "equipe");
  // The code is typed in small letters, and joining has to work all the same.
  await bia.page.getByLabel("Código da equipe").fill(codigo.toLowerCase());
  // The wait starts before the press. Begun afterwards, it could miss a notice that comes and goes
  // quickly.
  const entrou = bia.page.getByText("Você entrou na equipe Ronco da Serra.").waitFor();
  await bia.escolhe(botao(bia.page, "Entrar na equipe"));
  await entrou;
  // Who is new shows up on the captain's page too.
  await ana.page.getByText("2 online agora").waitFor();
  await ana.page.locator(".eq-membro", { hasText: "Bia" }).waitFor();

  // Both stand in the empty team channel before anything is said, so the messages below have to
  // arrive on an open page and not along with its first load.
  for (const p of [ana, bia]) {
    await abreOnline(p.page, "chat");
    await p.page.getByRole("tab", { name: "Equipe RDS" }).click();
    await p.page.getByText("Nenhuma mensagem ainda.").waitFor();
  }
  const campo = bia.page.getByLabel("Mensagem", { exact: true });
  // Left half written while Ana's message arrives. If that redrew the field, the first part would
  // be gone and only "uanto chega" would remain after the typing below.
  await campo.fill("Escrevendo enq");
  await ana.page.getByLabel("Mensagem", { exact: true }).fill("<b>Bora</b> treinar?");
  await ana.escolhe(botao(ana.page, "Mandar"));
  // Found with its tags as plain text. Had the page taken them as markup, this text would match
  // nothing.
  await bia.page.getByText("<b>Bora</b> treinar?").waitFor();
  await campo.press("End");
  await bia.page.keyboard.type("uanto chega");
  expect(await campo.inputValue()).toBe("Escrevendo enquanto chega");
  await campo.press("Enter");
  await ana.page.getByText("Escrevendo enquanto chega").waitFor();

  // Three who are offended: gone for everybody, and the author is silent.
  await bia.page.getByRole("tab", { name: "Geral" }).click();
  await ana.page.getByRole("tab", { name: "Geral" }).click();
  await bia.page.waitForTimeout(2_100);
  // Sent through the account and not the page, because the answer holds the message's id, which
  // the reports need.
  const { corpo } = await bia.eu.chama("chat_enviar", { p_canal: "geral", p_texto: "Vocês são todos lentos" });
  await ana.page.getByText("Vocês são todos lentos").waitFor();
  for (const nome of ["Caio", "Duda", "Edu"]) {
    const quem = await conta(nome);
    // The three accounts are seconds old. Their creation is moved back 3 days before they report
    // anything.
    await servidor.sql("update dados.contas set criada_em = criada_em - interval '3 days' where id = $1", [quem.id]);
    await quem.chama("chat_denunciar", { p_mensagem: corpo.mensagem.id, p_motivo: "ofensa" });
  }
  // Gone from the page altogether, for the author as well as for Ana.
  for (const p of [ana, bia]) await p.page.getByText("Vocês são todos lentos").waitFor({ state: "detached" });
  await bia.page.waitForTimeout(2_100);
  await campo.fill("Foi mal");
  await campo.press("Enter");
  await bia.page.getByText(/^Você está sem falar no chat até \d\d\/\d\d/).waitFor();
  // A refused message stays in the field, so its writer doesn't lose the text.
  expect(await campo.inputValue()).toBe("Foi mal");
  expect([ana.erros, bia.erros]).toEqual([[], []]);
  await Promise.all([ana.fecha(), bia.fecha()]);
});

test("a lost connection: what was said meanwhile comes once and in order, and the field keeps its text", async () => {
  // The handlers read cortada at each request and each new socket, so changing it cuts or restores
  // the page's connection at any time. linhas keeps the sockets that were let through, because the
  // flag has no effect on those already open.
  const linhas = new Set<WebSocketRoute>();
  let cortada = false;
  const { page, erros, fecha } = await piloto("Ana", "notebook", "mouse", async (p) => {
    await p.route("**/api/**", (pedido) => (cortada ? pedido.abort() : pedido.continue()));
    await p.routeWebSocket(/\/vivo/, (linha) => {
      if (cortada) {
        void linha.close();
        return;
      }
      linha.connectToServer();
      linhas.add(linha);
    });
  });
  const bia = await conta("Bia");
  // Speaks for Bia straight to the server, past the routes of Ana's page, so messages get through
  // even while the page is cut off. Each one must be accepted, and 2.1 seconds pass before the
  // next.
  const diz = async (p_texto: string): Promise<void> => {
    expect((await bia.chama("chat_enviar", { p_canal: "geral", p_texto })).corpo.ok).toBe(true);
    await new Promise((pronto) => setTimeout(pronto, 2_100));
  };
  await diz("um");
  await abreOnline(page, "chat");
  await page.getByText("um", { exact: true }).waitFor();
  const campo = page.getByLabel("Mensagem", { exact: true });
  await campo.fill("meio escrita");
  await diz("dois");

  // The flag goes up before the sockets are closed. The other way round, the page could connect
  // again in between.
  cortada = true;
  for (const linha of linhas) await linha.close();
  await diz("três");
  await diz("quatro");
  // Two more messages are on the server by now. That they are missing here proves the cut works;
  // otherwise the check after the return would show nothing.
  expect(await conversa(page)).toEqual(["um", "dois"]);
  cortada = false;
  await page.getByText("quatro", { exact: true }).waitFor();
  // One more over the restored line. The full comparison below then catches a message shown twice,
  // left out or put behind a later one.
  await diz("cinco");
  await page.getByText("cinco", { exact: true }).waitFor();
  expect(await conversa(page)).toEqual(["um", "dois", "três", "quatro", "cinco"]);
  expect(await campo.inputValue()).toBe("meio escrita");
  await campo.press("End");
  await page.keyboard.type(" e agora inteira");
  expect(await campo.inputValue()).toBe("meio escrita e agora inteira");
  // Errors about the socket and the failed requests come from the cut itself. Anything else still
  // counts.
  expect(erros.filter((e) => !/WebSocket|ERR_FAILED/.test(e))).toEqual([]);
  await fecha();
});

test("forty drivers in the club: sixteen places with their own cars, and how many more there are", async () => {
  const { page, erros, fecha } = await piloto("Ana", "celular", "toque");
  const builds = await page.evaluate(() => {
    const { rq } = window;
    const modelos = Object.keys(rq.CARS).filter((id) => rq.carroPronto(id) && !rq.soPista(id));
    const pinturas = Object.keys(rq.MAN!.paints).filter((p) => p !== "branco");
    // Car and paint are taken round and round from two lists, so a pair comes back only after the
    // least common multiple of their lengths. The number i differs in all 40.
    return Array.from({ length: 40 }, (_, i) => {
      const p_carro = modelos[i % modelos.length];
      const p_pintura = pinturas[i % pinturas.length];
      return {
        p_carro,
        p_pintura,
        p_build: rq.resumoBuild(p_carro, rq.mkBuild(p_carro, { paint: p_pintura, num: i })),
      };
    });
  });
  // They enter one after another, each with an account but no page.
  for (const [i, carro] of builds.entries()) {
    const { status } = await (await conta(`Piloto ${i}`)).chama("predio_entrar", { ...carro, p_desafios: true });
    expect(status).toBe(200);
  }
  await clube(page);
  // 40 accounts and Ana make 41 drivers; 16 have a place, which leaves 25.
  await page.getByText("E mais 25 pilotos no Clube.").waitFor();
  // The pictures arrive one by one. Reading their sources before all 16 are there could compare
  // unfinished places.
  await page.waitForFunction(() => document.querySelectorAll(".clube-carro > .chegou").length === 16);
  const fotos = await page.locator(".clube-carro > img").evaluateAll((l) => l.map((e) => (e as HTMLImageElement).src));
  // A set drops repeated sources, so 16 left means that no two places show the same picture.
  expect(new Set(fotos).size).toBe(16);
  expect(await page.locator(".clube-vaga.eu").innerText()).toContain("Você");
  expect(erros).toEqual([]);
  await fecha();
});
