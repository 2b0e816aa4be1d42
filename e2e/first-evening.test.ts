/*
 * Plays the first evening from the title to the race and back, once each with keyboard, mouse and
 * touch. The three runs go side by side in one browser, each with its own page and a pair of hands
 * from MAOS that does the pressing. What guardado reads after the race is compared with a second
 * page that continues the game, which shows that the save is complete.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador, noTitulo, passaDoPrologo, pulaCenas } from "../tools/browser";
import { botao, corre, MAOS } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** What the player would miss. */
const guardado = (page: Page) =>
  page.evaluate(() => {
    const { dia, money, stats, records, piloto, cur, owned, builds, tunes, cond } = window.rq.S;
    return { dia, money, stats, records, piloto, cur, owned, builds, tunes, cond };
  });

// The mouse row is the one that jumps the start, so losing the race is covered too.
test.concurrent.each<{ mao: string; janela: Janela; nivel: string; cambio: string; queima: boolean }>([
  { mao: "teclado", janela: "notebook", nivel: "Fácil", cambio: "Manual", queima: false },
  { mao: "mouse", janela: "larga", nivel: "Normal", cambio: "Manual", queima: true },
  { mao: "toque", janela: "celular", nivel: "Fácil", cambio: "Assistido", queima: false },
])(
  "the first evening is played by $mao",
  async ({ mao, janela, nivel, cambio, queima }) => {
    const { page, erros, fecha } = await navegador.abre({ janela });
    const sumidos: string[] = [];
    // Listens on the context, so that the second page opened below is covered as well.
    page.context().on("response", (r) => r.status() >= 400 && sumidos.push(r.url()));
    const eu = await MAOS[mao](page);

    await eu.escolhe(botao(page, "Jogar"));
    await eu.escolhe(page.getByLabel("Seu nome"));
    await page.keyboard.type("Ana Souza");
    await eu.escolhe(botao(page, "Azul"));
    await eu.escolhe(botao(page, nivel));
    await eu.escolhe(botao(page, /^Começar a história/));
    await pulaCenas(page, eu.escolhe);
    await passaDoPrologo(page);

    await page.getByRole("heading", { name: "Garagem" }).waitFor();
    expect(await page.evaluate(() => window.rq.buildOf("fernao").paint)).toBe("azul");
    const antes = await guardado(page);

    await eu.escolhe(botao(page, /^Calendário/));
    await eu.escolhe(botao(page, "Aceitar o racha"));
    // Read while the race is still set up, to be compared with the money afterwards.
    const premio = await page.evaluate(() => window.rq.corrida!.premio);
    await eu.escolhe(botao(page, cambio));
    await eu.escolhe(botao(page, "Alinhar direto"));
    expect(await corre(page, eu, queima)).toContain(queima ? "QUEIMOU!" : "VITÓRIA!");

    await page.locator(".timeslip").waitFor();
    await eu.escolhe(botao(page, "Voltar ao posto"));
    await page.getByRole("heading", { name: "Galera do racha" }).waitFor();
    await page.getByText("Hoje · dia 2").waitFor();
    const depois = await guardado(page);
    // Good driving pays on top.
    expect(depois.money - antes.money).toBeGreaterThanOrEqual(queima ? 0 : premio!);
    await eu.escolhe(botao(page, "Fechar"));

    await page.close();
    // A new page in the same context shares its storage but none of the memory of the closed one,
    // so what it shows can only come from the save.
    const outra = await page.context().newPage();
    await outra.goto(navegador.endereco);
    await noTitulo(outra);
    // The hands belong to one page, so the new page needs its own.
    const denovo = await MAOS[mao](outra);
    await denovo.escolhe(botao(outra, /^Continuar/i));
    await outra.getByRole("button", { name: "MENU" }).waitFor();
    expect(await guardado(outra)).toEqual(depois);
    expect([...erros, ...sumidos]).toEqual([]);
    await fecha();
  },
  240_000,
);
