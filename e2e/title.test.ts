/*
 * Drives the title screen and the new-game form as a player would, with keys, mouse and finger.
 * The small readers at the top fetch the menu's words, the chosen item and the game's mode, and
 * `jogoSalvo` brings a page back to the title with a game in it. Each test opens its own page from
 * the shared browser and follows the mode as it moves between title, form, scene and hub.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador, pulaCenas } from "../tools/browser";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/**
 * Reads only the `b` of each item, which leaves out the small line that CONTINUAR carries with the
 * player's nickname.
 */
const menu = (page: Page): Promise<string[]> => page.locator(".t2-item > b").allTextContents();
/**
 * Playwright refuses a locator that matches more than one element here, so this also fails if two
 * items are marked at once.
 */
const escolhido = (page: Page): Promise<string | null> => page.locator(".t2-item.sel > b").textContent();
const modo = (page: Page): Promise<string> => page.evaluate(() => window.rq.modo);

/**
 * Makes the game first and opens the title afterwards, so that the menu is built with CONTINUAR at
 * its head.
 */
const jogoSalvo = (page: Page): Promise<void> =>
  page.evaluate(() => {
    const { abrirTitulo, novoJogo } = window.rq;
    novoJogo({ nome: "Ana Souza", apelido: "Ana Faísca", numero: 77, visual: {} });
    abrirTitulo();
  });

test("a new player reaches the garage with the keyboard alone", async () => {
  const { page, erros, fecha } = await navegador.abre();
  expect((await menu(page))[0]).toBe("JOGAR");
  expect(await page.locator(".t2-arte").getAttribute("src")).toContain("titulo/garagem.jpg");
  await page.keyboard.press("Enter");
  await page.waitForFunction(() => document.activeElement?.id === "n-nome");
  // Without its spaces the name is a single letter, which is refused with a message and starts no
  // game.
  await page.keyboard.type(" Z ");
  await page.keyboard.press("Enter");
  await page.getByText("Escreva o seu nome para começar.").waitFor();

  // The plate shows the first word only, without the spaces around it.
  await page.locator("#n-nome").fill("  Zé   da Silva ");
  expect(await page.locator(".nv-placa").textContent()).toBe("Zé");
  await page.getByRole("button", { name: "Laranja" }).click();
  // Escape goes back without starting. On the next visit the colour is still pressed, but the name
  // has to be typed again.
  await page.keyboard.press("Escape");
  expect(await modo(page)).toBe("titulo");
  await page.keyboard.press("Enter");
  expect(await page.getByRole("button", { name: "Laranja" }).getAttribute("aria-pressed")).toBe("true");
  expect(await page.locator("#n-nome").inputValue()).toBe("");

  await page.locator("#n-nome").fill("  Zé   da Silva ");
  await page.keyboard.press("Enter");
  await pulaCenas(page);
  await page.waitForFunction(() => window.rq.modo === "hub");
  // Worked out inside the page, because `buildOf` lives there and only plain data comes back from
  // `evaluate`.
  const { piloto, tintas, cor, dificuldade } = await page.evaluate(() => {
    const { buildOf, S } = window.rq;
    return { ...S, cor: buildOf("fernao").paint };
  });
  // "  Zé   da Silva " is trimmed and its inner spaces shrink to one; the nickname is its first
  // word. The number was never typed, so only its lower bound is certain.
  expect(piloto).toMatchObject({ nome: "Zé da Silva", apelido: "Zé" });
  expect(piloto.numero).toBeGreaterThanOrEqual(1);
  // The chosen orange is both the car's paint and an addition to the paints the player owns.
  expect([tintas, cor, dificuldade]).toEqual([["branco", "marrom", "laranja"], "laranja", "normal"]);
  expect(erros).toEqual([]);
  await fecha();
});

test("and with a finger on a phone, where nothing has to be scrolled", async () => {
  const { page, erros, fecha } = await navegador.abre({ janela: "celular" });
  await page.locator("#m-novo").tap();
  // What the form holds minus what it shows: zero means that nothing is cut off on the phone.
  const rola = await page.locator("#n-form").evaluate((f) => f.scrollHeight - f.clientHeight);
  expect(rola).toBe(0);
  await page.locator("#n-nome").fill("Ana");
  await page.getByRole("button", { name: "Azul" }).tap();
  await page.locator("#n-comecar").tap();
  // The scenes are skipped by tapping too, so the whole way in is done by touch.
  await pulaCenas(page, (pula) => pula.tap());
  await page.waitForFunction(() => window.rq.modo === "hub");
  expect(await page.evaluate(() => window.rq.buildOf("fernao").paint)).toBe("azul");
  expect(erros).toEqual([]);
  await fecha();
});

test("the menu wraps with the arrows, and Enter leaves the other controls alone", async () => {
  const { page, fecha } = await navegador.abre();
  await jogoSalvo(page);
  const itens = await menu(page);
  expect(itens[0]).toBe("CONTINUAR");
  expect(await page.locator("#m-continuar > small").textContent()).toContain("Ana Faísca");
  // The first item is chosen at the start: up from it lands on the last one, and right from there
  // comes round to the first.
  await page.keyboard.press("ArrowUp");
  expect(await escolhido(page)).toBe(itens.at(-1));
  await page.keyboard.press("ArrowRight");
  expect(await escolhido(page)).toBe("CONTINUAR");

  // CONTINUAR is still the chosen item while the focus is on another button. If the menu took this
  // Enter as well, the mode would leave "titulo".
  await page.getByRole("button", { name: "Tela cheia" }).focus();
  await page.keyboard.press("Enter");
  expect(await modo(page)).toBe("titulo");
  // Opening the form and cancelling it must not cost the stored game: CONTINUAR still leads to the
  // hub.
  await page.locator("#m-novo").click();
  await page.getByRole("button", { name: "Cancelar" }).click();
  expect(await modo(page)).toBe("titulo");
  await page.locator("#m-continuar").click();
  expect(await modo(page)).toBe("hub");
  await fecha();
});

test("scenes that wait play on the way in, and never in another profile's game", async () => {
  const { page, fecha } = await navegador.abre();
  await jogoSalvo(page);
  // Queues a short scene and returns to the title, so that it is still waiting when a game is
  // entered.
  const espera = () =>
    page.evaluate(() => {
      window.rq.enfileiraCena([
        { cena: "garagem", palco: [] },
        { q: "narr", t: "Chegou a encomenda." },
      ]);
      window.rq.abrirTitulo();
    });
  await espera();
  await page.locator("#m-continuar").click();
  expect(await modo(page)).toBe("cena");

  await espera();
  await page.evaluate(() => {
    const { entrarJogo, novoJogo, setSlotAtivo } = window.rq;
    // The profile is switched before the new game is made, so Rui gets a game of his own. The
    // scene queued in Ana's must not follow him, and he lands in the hub.
    setSlotAtivo("save_2");
    novoJogo({ nome: "Rui", apelido: "Rui", numero: 2, visual: {} });
    entrarJogo();
  });
  expect(await modo(page)).toBe("hub");
  await fecha();
});
