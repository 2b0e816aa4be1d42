/*
 * Plays the online game with several real browser pages against one test server. The browser and
 * server are opened once and shared, while each test signs in its own players through the helper
 * below, which also gives them a fresh game placed in the hub. Players then act on their own
 * pages, and the test waits on the other pages for the effect, so each wait doubles as a check
 * that news crossed the server. Each test ends by requiring empty error lists and closing its
 * players.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { type ServidorDeTeste, servidorDeTeste } from "../server/testing";
import { abreNavegador, type Navegador } from "../tools/browser";
import { botao } from "../tools/driver";
import { type Entrada, entra, type Piloto } from "../tools/online-driver";

let navegador: Navegador;
let servidor: ServidorDeTeste;
beforeAll(async () => {
  navegador = await abreNavegador();
  servidor = await servidorDeTeste({ GAME_DIR: process.env["DIST"] ?? "dist" });
});
afterAll(async () => {
  // The optional calls matter when the setup failed halfway: a browser that opened is still closed
  // even if the server never came up.
  await navegador?.fecha();
  await servidor?.fecha();
});

/** A signed-in driver in town. */
async function piloto(nome: string, como: Entrada): Promise<Piloto> {
  const eu = await entra(navegador, servidor, nome, como);
  // The callback runs inside the page and can't see the test's variables, so the name travels as
  // an argument.
  await eu.page.evaluate((apelido) => {
    const { rq } = window;
    rq.novoJogo({ nome: apelido, apelido, numero: 7, visual: {} });
    rq.S.flags["ato1"] = true;
    rq.esqueceCenas();
    rq.irModo("hub");
  }, nome);
  return eu;
}

const PILOTOS = [
  ["Ana", { janela: "celular", mao: "toque" }],
  ["Bia", { janela: "notebook", mao: "teclado" }],
  ["Gil", { janela: "celular", mao: "toque" }],
] as const;

test("two of the queue go to the track together, and the third one watches them on the room's TV", async () => {
  const [ana, bia, gil] = await Promise.all(PILOTOS.map(([nome, como]) => piloto(nome, como)));
  const todos = [ana, bia, gil];
  for (const p of todos) await p.page.evaluate(() => window.rq.abrirOnline("racha"));
  for (const escolha of ["8 pilotos", "Criar sala ▶"]) await ana.escolhe(botao(ana.page, escolha));
  const codigo = await ana.page.locator(".racha-codigo").innerText();
  // The code is typed in lower case on purpose: the room must be found whatever the case, and the
  // confirmation must show it as the owner saw it.
  for (const p of [bia, gil]) {
    await p.escolhe(p.page.locator("#onl-codigo-sala"));
    await p.page.keyboard.type(codigo.toLowerCase());
    await p.page.keyboard.press("Enter");
    await p.page.getByText(`Você entrou na sala: ${codigo}`).waitFor();
  }
  await gil.page.getByText("3/8 pilotos").waitFor();

  // Who stays alone in line for long runs against the clock: the slower hand comes first.
  for (const p of [bia, ana]) await p.escolhe(botao(p.page, "Entrar na fila ▶"));
  // Both pages must reach the burnout in a race that came from the queue before the TV is looked
  // at.
  for (const p of [ana, bia])
    await p.page.waitForFunction(() => window.rq.race?.fase === "burnout" && window.rq.MUNDO.st?.daFila);
  const tv = gil.page.locator(".tv-corrida");
  await tv.getByText("Puxada da fila").waitFor();
  await tv.getByText("ao vivo").waitFor();
  // Sorted because the order of the two lanes isn't part of the promise.
  expect((await tv.locator(".tv-quem > b").allInnerTexts()).sort()).toEqual(["Ana #7", "Bia #7"]);

  // The owner's page closes: the others go on without a word from him.
  await ana.page.close({ runBeforeUnload: false });
  await bia.page.getByText("Ana saiu antes da largada.").waitFor({ timeout: 20_000 });
  await gil.page.getByText("2/8 pilotos").waitFor();
  await bia.page.getByText("Agora você é o dono da sala.").waitFor();
  // The lists live in the test, not in the page, so Ana's can still be read after her page was
  // closed.
  expect(todos.map((p) => p.erros)).toEqual([[], [], []]);
  await Promise.all(todos.map((p) => p.fecha()));
});

test("a call on the avenue becomes a private race, for which nobody has to press anything more", async () => {
  const [ana, bia] = await Promise.all(PILOTOS.slice(0, 2).map(([nome, como]) => piloto(nome, como)));
  for (const p of [ana, bia]) {
    await p.page.evaluate(() => window.rq.entrarLivre());
    await p.page.waitForFunction(() => window.rq.NA_RUA.st?.entrou);
  }
  await ana.escolhe(ana.page.locator("#btn-rua"));
  await ana.escolhe(ana.page.locator("#rua-painel").getByRole("button", { name: "Racha", exact: true }));
  const cartao = bia.page.locator("#rua-convite");
  await cartao.getByText(/^Ana #7 chamou você para um racha 1x1 na rua/).waitFor();
  // Bia's acceptance is the last press of this test; the race has to start on both pages by
  // itself.
  await bia.page.waitForTimeout(600);
  await cartao.getByRole("button", { name: "Aceitar ▶" }).click();
  for (const p of [ana, bia])
    await p.page.waitForFunction(() => window.rq.race?.fase === "burnout" && window.rq.MUNDO.st?.op?.oi, null, {
      timeout: 30_000,
    });
  const salas = await Promise.all([ana, bia].map((p) => p.page.evaluate(() => window.rq.MUNDO.st!.sala)));
  // Equal ids prove that both sit in the same room, not in two similar ones.
  expect(salas[0]).toMatchObject({ id: salas[1].id, publica: false, local: "rua", serie: 1 });
  expect([ana.erros, bia.erros]).toEqual([[], []]);
  await Promise.all([ana.fecha(), bia.fecha()]);
});
