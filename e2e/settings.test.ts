/*
 * Works the settings panel as a player does, with mouse, keys and pasted text, and reads the
 * outcome from rq.OPC, the focused element and the toasts. Controls are found by their accessible
 * names, so a changed label breaks these tests as much as changed behaviour does. naConfig opens
 * the panel from the title menu and has to come before the helpers that pick a tab or a button in
 * it.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador, noTitulo } from "../tools/browser";
import { sossego } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

const aba = (page: Page, nome: string): Promise<void> => page.getByRole("tab", { name: nome }).click();
const botao = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
const toasts = (page: Page): Promise<string[]> => page.locator("#toasts .toast").allTextContents();
/**
 * The result is a copy, so a value kept in a test stays as it was while the page goes on changing
 * its bindings.
 */
const teclas = (page: Page) => page.evaluate(() => ({ ...window.rq.OPC.teclas }));

const naConfig = async (page: Page): Promise<void> => {
  await page.locator("#m-opcoes").click();
  await page.locator(".cfg").waitFor();
  await sossego(page);
};

test("settings apply at once, survive a reload and are put back by section", async () => {
  const { page, erros, fecha } = await navegador.abre();
  await naConfig(page);
  await botao(page, "mph").click();
  // The focus is checked along with the unit: if applying a setting redrew the panel and lost the
  // focus, the active element would no longer be the "mph" button.
  expect(await page.evaluate(() => [window.rq.uVel(), document.activeElement?.textContent])).toEqual(["mph", "mph"]);

  await aba(page, "Tela e som");
  const volume = page.getByRole("slider", { name: "Volume geral" });
  const caixa = (await volume.boundingBox())!;
  await page.mouse.move(caixa.x + caixa.width * 0.6, caixa.y + caixa.height / 2);
  await page.mouse.down();
  // This stop at 40 % changes the value while the mouse button is still down. A slider replaced
  // during the drag would not follow on to the left edge, where the volume is 0.
  await page.mouse.move(caixa.x + caixa.width * 0.4, caixa.y + caixa.height / 2);
  await page.mouse.move(caixa.x + 1, caixa.y + caixa.height / 2);
  await page.mouse.up();
  expect(await page.evaluate(() => window.rq.OPC.vol)).toBe(0);

  await page.reload();
  await noTitulo(page);
  await naConfig(page);
  expect(await page.getByRole("tab", { selected: true }).innerText()).toBe("Tela e som");
  expect(await volume.inputValue()).toBe("0");
  // Resets the open section alone: the volumes return from 0 to their defaults, but "mph", chosen
  // in another section, stays.
  await botao(page, "Restaurar o padrão").click();
  const { vol, volMotor, volUi, volMusica, som, unidade } = await page.evaluate(() => window.rq.OPC);
  expect([vol, volMotor, volUi, volMusica, som, unidade]).toEqual([60, 80, 50, 30, 1, "mph"]);
  expect(erros).toEqual([]);
  await fecha();
});

test("a key is bound, swapped or refused; a capture ends with its panel", async () => {
  const { page, fecha } = await navegador.abre();
  await naConfig(page);
  await aba(page, "Controles");

  await botao(page, /^Freio:/).click();
  // W belongs to the accelerator at this point. The brake takes it and the accelerator gets S, the
  // key the brake gives up, so no action is left without a key.
  await page.keyboard.press("w");
  expect(await toasts(page)).toEqual(["Acelerador passou para S."]);
  await botao(page, /^Embreagem:/).click();
  // Escape ends the capture instead of being bound, and the clutch keeps the space bar.
  await page.keyboard.press("Escape");
  expect(await botao(page, "Embreagem: Espaço").count()).toBe(1);
  const antes = await teclas(page);
  expect(antes).toMatchObject({ freio: "w", acel: "s", emb: " " });

  await botao(page, /^Acelerador:/).click();
  await botao(page, "Voltar").click();
  // The capture was left open when the panel closed. Were it still listening, this key would be
  // bound to the accelerator and the bindings would differ from the copy taken before.
  await page.keyboard.press("Space");
  expect(await teclas(page)).toEqual(antes);
  expect(await page.evaluate(() => window.rq.ganchos.esperandoTecla?.())).toBe(false);
  await fecha();
});

test("the panel is walked through by keys alone", async () => {
  const { page, fecha } = await navegador.abre();
  await naConfig(page);
  // The label comes before the text, since controls such as sliders have no text to tell them
  // apart.
  const foco = (): Promise<string | null | undefined> =>
    page.evaluate(() => document.activeElement?.getAttribute("aria-label") ?? document.activeElement?.textContent);
  await page.keyboard.press("PageUp");
  expect(await foco()).toBe("Jogo salvo");
  await page.keyboard.press("PageDown");
  expect(await foco()).toBe("Jogo");
  await page.keyboard.press("ArrowDown");
  expect(await foco()).toBe("Manual");
  await page.keyboard.press("ArrowRight");
  expect(await foco()).toBe("Assistido");
  await page.keyboard.press("ArrowUp");
  expect(await foco()).toBe("Jogo");
  // Going up from the section's tab wraps round to the last control of the panel.
  await page.keyboard.press("ArrowUp");
  expect(await foco()).toBe("Restaurar o padrão");
  await fecha();
});

test("a game travels as a code and comes back; a cut code changes nothing", async () => {
  const { page, fecha } = await navegador.abre();
  await page.evaluate(() => {
    const { abrirTitulo, novoJogo } = window.rq;
    // The accents are deliberate test data: the code has to carry letters outside ASCII and give
    // them back unchanged.
    novoJogo({ nome: "Zé da Conceição", apelido: "Zé Trovão", numero: 12, visual: {} });
    abrirTitulo();
  });
  await naConfig(page);
  await aba(page, "Jogo salvo");
  const campo = page.getByRole("textbox", { name: "Código do jogo salvo" });
  await botao(page, "Gerar código").click();
  const codigo = await campo.inputValue();

  // Without its last 40 characters the code must be refused as a whole.
  await campo.fill(codigo.slice(0, -40));
  await botao(page, "Carregar código").click();
  expect((await toasts(page)).at(-1)).toBe("Código inválido");

  // With the progress deleted and "continuar" gone from the title, the pilot found at the end can
  // have come from the code alone.
  await botao(page, "Apagar progresso").click();
  await page.locator("#modal").getByRole("button", { name: "Apagar" }).click();
  expect(await page.locator("#m-continuar").count()).toBe(0);

  await naConfig(page);
  // Line breaks and blanks around and inside the code, as pasting from a message may add them,
  // must not spoil it.
  await campo.fill(`\n ${codigo.slice(0, 50)}\n${codigo.slice(50)} `);
  await botao(page, "Carregar código").click();
  await page.locator("#modal").getByRole("button", { name: "Carregar" }).click();
  await page.waitForFunction(() => window.rq.modo === "hub");
  expect(await page.evaluate(() => window.rq.S.piloto.apelido)).toBe("Zé Trovão");
  await fecha();
});
