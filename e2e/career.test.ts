/*
 * Checks that what a driver wins, collects or buys is counted once and is still there in another
 * window. A garage is set up through window.rq and stored, the test plays through the visible
 * buttons, and the wallet is read back from the game's state. Pages of one browser context share
 * their storage, which lets a second page stand for a second tab or a later visit.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador, noTitulo } from "../tools/browser";
import { botao, corre, MAOS } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** A driver behind the prologue, in a car that beats the first rival. */
const naGaragem = (page: Page) =>
  page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: rq.padraoJogador() });
    // The act and the better parts are set before salvar, because a second page gets this game
    // only from storage.
    rq.S.ato = 1;
    Object.assign(rq.buildOf("fernao"), { pneu: "drag_radial", comando: "c290" });
    rq.OPC.cambio = "auto";
    rq.salvar();
    rq.irModo("hub");
  });

/**
 * The part of the state that prizes touch, as plain values to compare between windows. Before any
 * circuit race circ may be missing, and estrelas is then undefined.
 */
const carteira = (page: Page) =>
  page.evaluate(() => {
    const { money, diamantes, xp, circ, login, conq } = window.rq.S;
    return { money, diamantes, xp, estrelas: circ?.fases["f1"].est, login, conq };
  });

test.concurrent.each<{ mao: string; janela: Janela }>([
  { mao: "toque", janela: "celular" },
  { mao: "teclado", janela: "notebook" },
])(
  "a race of the circuit by $mao, from its card to the prize",
  async ({ mao, janela }) => {
    const { page, erros, fecha } = await navegador.abre({ janela });
    await naGaragem(page);
    // The same steps run for touch and keyboard: eu hides how something is chosen and how the car
    // is driven.
    const eu = await MAOS[mao](page);
    await eu.escolhe(botao(page, "CIRCUITO"));
    await eu.escolhe(page.locator(".circ-rival").first());
    await eu.escolhe(botao(page, /^Correr$/));
    await eu.escolhe(botao(page, "Alinhar direto"));
    await corre(page, eu);

    const cupom = page.locator(".timeslip");
    await cupom.waitFor();
    // The first win pays 500. The \s also accepts a non-breaking space, such as the one that the
    // exact comparison of the next price spells out.
    expect(await cupom.textContent()).toMatch(/\+ R\$\s500.*★/);
    await eu.escolhe(botao(page, "Voltar ao circuito"));
    await page.locator(".circ-rival.vencida").waitFor();
    // Beaten once, the first rival pays less, and the second one is next.
    expect(await page.locator(".circ-rival .circ-paga").first().textContent()).toBe("R$\u00a0200");
    expect(await page.locator(".circ-rival").nth(1).getAttribute("class")).toContain("proxima");
    const ganho = await carteira(page);
    expect(ganho.estrelas![0]).toBeGreaterThan(0);

    // Closing only the page keeps the context and its storage. The test doesn't save after the
    // race, so the new page shows the prize only if the game stored it by itself.
    await page.close();
    const outra = await page.context().newPage();
    await outra.goto(navegador.endereco);
    await noTitulo(outra);
    expect(await carteira(outra)).toEqual(ganho);
    expect(erros).toEqual([]);
    await fecha();
  },
  240_000,
);

test("the day's prize is taken once, in whichever window", async () => {
  const { page, erros, fecha } = await navegador.abre();
  await naGaragem(page);
  const outra = await page.context().newPage();
  await outra.goto(navegador.endereco);
  await noTitulo(outra);
  // Entering the game here, and not merely opening the title, is what takes it away from the first
  // window.
  await botao(outra, /^Continuar/i).click();
  await botao(outra, /^Diamantes/).click();
  await botao(outra, "Pegar").click();
  await outra.locator("#modal").waitFor();

  // Who enters the game last has it: the other window begins anew at the title.
  await page.getByText("O jogo continuou em outra aba").waitFor();
  await botao(page, "Entendi").click();
  await botao(page, /^Continuar/i).click();
  await botao(page, /^Diamantes/).click();
  await botao(page, "Pegar").click();
  // Two quick presses on the same button must give one prize. The balance of 3500 and the count of
  // 1 below would show a second one.
  await page.locator("#modal").getByRole("button", { name: "Pegar" }).dblclick();
  await page.getByText("Já pegou hoje").waitFor();
  expect(await carteira(page)).toMatchObject({ money: 3500, login: { seq: 1 } });

  // The window that was left behind must read the same balance, neither an older one nor one with
  // the prize added twice.
  await noTitulo(outra);
  expect((await carteira(outra)).money).toBe(3500);
  expect(erros).toEqual([]);
  await fecha();
});

test("a short balance leads to where diamonds come from, and nothing is bought", async () => {
  const { page, fecha } = await navegador.abre({ janela: "celular" });
  await naGaragem(page);
  await page.evaluate(() => {
    // Enough for one paint and not for two: 45 - 40 leaves 5, and the second try lacks 40 - 5 =
    // 35, the number in the message.
    window.rq.S.diamantes = 45;
    window.rq.abrir("premium", { aba: "estilo" });
  });
  await botao(page, "40 💎").tap();
  await page.getByText("Vermelho candy liberada para todos os carros").waitFor();
  await botao(page, "Pintar o carro atual").tap();
  await botao(page, "40 💎").tap();
  await page.getByText("Faltam 35 💎").waitFor();
  expect(await page.getByRole("tab", { selected: true }).textContent()).toContain("Ganhar grátis");
  // The refused purchase took nothing: 5 diamonds are left, and the car keeps the paint that was
  // bought first.
  expect(await page.evaluate(() => [window.rq.S.diamantes, window.rq.buildOf("fernao").paint])).toEqual([5, "candy"]);
  await fecha();
});
