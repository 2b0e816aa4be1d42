/*
 * Plays the opening of a new game in a phone and a notebook window, leaving it once in the lobby
 * and finishing it the second time. ateALargada takes a page from the first scene to the lobby,
 * and corre drives the race from there. Between the two passes the page is closed and another one
 * of the same context carries on from the saved game. The last check compares what the game holds
 * afterwards. Both windows run at the same time in one shared browser, each with a page of its
 * own.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador, noTitulo, pulaCenas } from "../tools/browser";
import { botao, quando, solta } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/**
 * The mode alone isn't enough: a scene may still be playing over it, so both conditions have to
 * hold at once.
 */
const noModo = (page: Page, modo: string) =>
  page.waitForFunction((m) => window.rq.modo === m && !window.rq.cenaAtual, modo, { timeout: 30_000 });

/** The opening up to the race: the car is chosen, the boss explains. */
async function ateALargada(page: Page, cor: string): Promise<void> {
  const monte = page.getByRole("heading", { name: "Monte seu carro" });
  const pula = botao(page, /^Pular cena/);
  // The button may vanish between two scenes, or just as it is pressed. A failed click is
  // therefore dropped after 2 seconds and the heading looked for again. The loop has no limit of
  // its own; the test's time limit ends it.
  while (!(await monte.isVisible())) await pula.click({ timeout: 2000 }).catch(() => {});
  await page.getByRole("button", { name: cor, exact: true }).click();
  // Two choices one after the other show that the second replaces the first: the pressed buttons
  // must be exactly ["Dourada"] at the end, not both. That last choice is the "dourado" in the
  // final check.
  for (const roda of ["Polida", "Dourada"]) {
    await page.getByRole("button", { name: roda }).click();
    await expect
      .poll(() => page.getByRole("group", { name: "Rodas" }).locator("[aria-pressed=true]").allTextContents())
      .toEqual([roda]);
  }
  await page.keyboard.press("Escape");
  await monte.waitFor();
  await botao(page, /^Pronto/).click();
  await pulaCenas(page);
  await noModo(page, "corrida");
}

/** Down the avenue in the assisted car, as somebody who has never done it. */
async function corre(page: Page): Promise<void> {
  await botao(page, "Assistido").click();
  await botao(page, "Alinhar direto").click();
  await page.locator("#aula").getByText("Senhor BLACK · primeira vez na rua").waitFor();
  // Both keys stay down across the wait. Space is let go when the tree stands at 6, w only when
  // the race is over.
  await page.keyboard.down("Space");
  await page.keyboard.down("w");
  await quando(page, () => window.rq.race!.tree === 6);
  await page.keyboard.up("Space");
  await quando(page, () => window.rq.race!.fase === "fim");
  await page.keyboard.up("w");
}

test.concurrent.each<Janela>(["celular", "notebook"])(
  "a new game begins with the race for the key, which nothing but its memory outlives (%s)",
  async (janela) => {
    const { page, erros, fecha } = await navegador.abre({ janela, busca: "?abertura=1" });
    await botao(page, "Jogar").click();
    await page.getByLabel("Seu nome").fill("Ana Souza");
    await botao(page, "Azul").click();
    await botao(page, /^Começar a história/).click();
    await ateALargada(page, "Vermelho");

    // Closed in the lobby: the night starts again, with the game of before untouched.
    await page.close();
    // A page of the same context shares its storage, so it finds the game saved by the closed one.
    // It opens the plain address without "?abertura=1", so the opening has to come back from the
    // save.
    const outra = await page.context().newPage();
    await outra.goto(navegador.endereco);
    await noTitulo(outra);
    await botao(outra, /^Continuar/i).click();
    await ateALargada(outra, "Roxo candy");
    await corre(outra);
    await outra.locator(".faixa-fim").click();
    await solta(outra);
    const continua = outra.locator("#ab-continuar");
    await continua.waitFor();
    // The result offers a single button, so there is no way past the rest of the opening.
    expect(await outra.locator(".result footer button").count()).toBe(1);
    await continua.click();

    await pulaCenas(outra);
    await outra.getByRole("heading", { name: "Garagem" }).waitFor();
    const jogo = await outra.evaluate(() => {
      const { S, buildOf } = window.rq;
      const { abertura, aberturaCarro, owned, money, dia, stats, flags, mis } = S;
      const visto = { abertura, aberturaCarro, owned, money, dia, corridas: stats.corridas, flags };
      return { ...visto, cor: buildOf("fernao").paint, missoes: Object.keys(mis) };
    });
    // Three colours were picked on the way. Azul, chosen for the player's own car, is its paint;
    // Vermelho, from the night broken off, is nowhere; Roxo candy, from the night that counted,
    // lives on just in aberturaCarro. Zero races on day 1 show that the race itself wasn't booked.
    expect(jogo).toEqual({
      aberturaCarro: { base: "fernao", paint: "roxo", roda: "petala8", corRoda: "dourado" },
      owned: ["fernao"],
      money: 3000,
      dia: 1,
      corridas: 0,
      flags: { abertura_vista: true },
      cor: "azul",
      missoes: ["p1"],
    });
    expect(erros).toEqual([]);
    await fecha();
  },
  240_000,
);
