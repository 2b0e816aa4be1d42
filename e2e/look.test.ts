/*
 * Checks the editor of the driver's looks, first when a new game is started on a phone and then
 * from within a game by keyboard. The small helpers find a row by its data-k and read or step its
 * value, and the tests compare that with the pictures shown and with the visual kept in window.rq.
 * Pictures and saved games follow a change with some delay, so those are polled; values in the
 * rows are read at once.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador } from "../tools/browser";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

const linha = (page: Page, k: string) => page.locator(`.vp-linha[data-k="${k}"]`);
const valor = (page: Page, k: string) => linha(page, k).locator(".vp-valor").textContent();
const proximo = (page: Page, k: string) => linha(page, k).getByRole("button", { name: "Próximo" }).click();
const aba = (page: Page, nome: string) => page.getByRole("tab", { name: nome }).click();
const visual = (page: Page) => page.evaluate(() => ({ ...window.rq.S.piloto.visual }));

test("a driver made on a phone is the one who stands in the scenes and sits in the car", async () => {
  const { page, erros, fecha } = await navegador.abre({ janela: "celular" });
  await page.evaluate(() => window.rq.irModo("novo"));
  const piloto = page.getByAltText("Seu piloto");
  // Painted between the frames, like every other look.
  await piloto.waitFor();
  // Kept to tell the new picture from the old one, since the change comes some frames after the
  // press.
  const antes = await piloto.getAttribute("src");
  await proximo(page, "tracos");
  expect(await linha(page, "tracos").locator(".vp-nota").textContent()).toBe("Na história: “ela”, a sobrinha");
  await expect.poll(() => piloto.getAttribute("src"), { timeout: 30_000 }).not.toBe(antes);
  await page.getByRole("button", { name: "Sortear" }).tap();
  // The draw leaves the features alone: what was chosen before it still stands.
  expect(await valor(page, "tracos")).toBe("Feminino");
  await aba(page, "Roupa");
  await proximo(page, "corRoupa");
  // The spaces are there on purpose: the name is kept as "Ana Maria", trimmed and with single
  // gaps.
  await page.fill("#n-nome", "  Ana   Maria ");
  await page.fill("#n-numero", "42");
  // The form's picture follows the last choice some frames later.
  const feito = await page.evaluate(() => {
    const { visual } = window.rq.renderNovo.st!;
    return window.rq.ganchos.Personagens!.url(visual, "corpo", 42);
  });
  await expect.poll(() => piloto.getAttribute("src"), { timeout: 30_000 }).toBe(feito);
  await page.getByRole("button", { name: "Começar a história" }).tap();
  const depois = await page.evaluate(() => ({
    nome: window.rq.S.piloto.nome,
    corpo: window.rq.charImg("voce"),
    aoVolante: window.rq.coresPiloto(false).fem,
  }));
  // The same picture in the scenes as in the form, and the chosen features at the wheel too.
  expect(depois).toEqual({ nome: "Ana Maria", corpo: feito, aoVolante: true });
  expect(erros).toEqual([]);
  await fecha();
});

test("rows follow each other, the keyboard walks them, and everything can be taken back", async () => {
  const { page, erros, fecha } = await navegador.abre();
  await page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: rq.padraoJogador() });
    rq.abrir("visual");
  });
  const antes = await visual(page);

  await aba(page, "Acessórios");
  // The row for the sides of the earring exists only while one is worn: none now, one after two
  // steps have led to "argola".
  expect(await linha(page, "brincoLados").count()).toBe(0);
  await proximo(page, "brinco");
  await proximo(page, "brinco");
  expect(await linha(page, "brincoLados").count()).toBe(1);
  expect(await visual(page)).toMatchObject({ brinco: "argola", extras: ["brinco"] });

  await aba(page, "Roupa");
  await linha(page, "roupa").focus();
  await page.keyboard.press("ArrowLeft");
  expect(await valor(page, "roupa")).toBe("Macacão de mecânico");
  // This overall leaves no trousers to choose, so their row goes away.
  expect(await linha(page, "calca").count()).toBe(0);
  // The row that changed keeps the keyboard.
  await page.keyboard.press("Home");
  expect(await valor(page, "roupa")).toBe("Camiseta");
  expect(await linha(page, "roupa").locator("header").textContent()).toBe("Parte de cima1/10");
  // Up leaves the row for the tabs. Otherwise the next arrow would change the clothes again
  // instead of reaching "Cabelo".
  await page.keyboard.press("ArrowUp");
  await page.keyboard.press("ArrowLeft");
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe("Cabelo");

  const salvo = () => page.evaluate(() => JSON.parse(localStorage.getItem("rq2_" + window.rq.SLOT)!).piloto.visual);
  // The game is saved a little after the change, so this waits; it also makes sure that the undo
  // below has a changed save to put right.
  await expect.poll(salvo).toMatchObject({ brinco: "argola" });
  // A redraw in between must not make the present look the one that "Desfazer" goes back to.
  await page.evaluate(() => window.rq.refresh());
  await page.getByRole("button", { name: "Desfazer" }).click();
  expect(await visual(page)).toEqual(antes);
  // Read once, without waiting: the undo has to be in the save by the time the click is done.
  expect(await salvo()).toEqual(antes);
  await page.getByRole("button", { name: "Pronto" }).click();
  expect(await page.evaluate(() => window.rq.janela)).toBeNull();
  expect(erros).toEqual([]);
  await fecha();
});
