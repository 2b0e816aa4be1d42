/*
 * Tries the paint shop as a player would: colours, finishes, wraps, stickers, plate and the photo
 * of the car. Each test gets a fresh game from naGaragem, together with helpers that press buttons
 * and tabs in the way of that window. The screen is driven through its visible names, while the
 * outcome is read from the game's state in window.rq, so a button that only looks right doesn't
 * pass. Money, diamonds and the open tab are set directly in the page beforehand, which spares
 * playing up to that point.
 */
import { readFile } from "node:fs/promises";
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador } from "../tools/browser";
import { sossego } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** A new game with a white car in its garage; presses are taps on the phone. */
async function naGaragem(janela: Janela) {
  const aberto = await navegador.abre({ janela });
  const { page } = aberto;
  await page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana Souza", apelido: "Bia", numero: 27, visual: {} });
    rq.buildOf("fernao").paint = "branco";
    rq.irModo("hub");
  });
  const aperta = (nome: string | RegExp, exact = true): Promise<void> => {
    // A plain string has to match the whole name: by part, "Texto" would fit "Usar texto" too.
    const botao = page.getByRole("button", { name: nome, exact });
    return janela === "celular" ? botao.tap() : botao.click();
  };
  const aba = (nome: string): Promise<void> => page.getByRole("tab", { name: nome }).click();
  return { ...aberto, aperta, aba };
}

/**
 * Money, colour, finish and the number of paints owned, in this order; the tests compare the whole
 * list to see that nothing else moved.
 */
const carro = (page: Page) =>
  page.evaluate(() => {
    const { S, buildOf } = window.rq;
    const { paint, acab } = buildOf("fernao");
    return [S.money, paint, acab, S.tintas.length];
  });

test.each(["celular", "notebook"] as const)(
  "paint and finish from the menu; without the money nothing changes (%s)",
  async (janela) => {
    const { page, erros, fecha, aperta, aba } = await naGaragem(janela);
    // The function runs in the page and can't see the test's variables, so the amount is handed
    // over as an argument. The void keeps the assignment from being sent back as a result.
    const dinheiro = (v: number) => page.evaluate((v) => void (window.rq.S.money = v), v);
    // One real short of the silver paint, and short of the finish at 900 as well.
    await dinheiro(699);
    await aperta("MENU");
    await aperta(/^Oficina de pintura/, false);
    const antes = await carro(page);
    await aperta("Prata · R$ 700");
    await aperta("Pintar por R$ 700");
    await page.getByText("Dinheiro insuficiente").waitFor();
    await aba("Acabamento");
    await aperta(/^Fosco/, false);
    await aperta("Fazer por R$ 900");
    // Checked after both refusals, so neither the colour nor the finish may have gone through or
    // taken money.
    expect(await carro(page)).toEqual(antes);

    await dinheiro(2000);
    await aperta(/^Fosco/, false);
    await aperta("Fazer por R$ 900");
    await aba("Cor");
    await aperta("Prata · R$ 700");
    await aperta("Pintar por R$ 700");
    // 2000 - 900 - 700 = 400. Two things were bought, but only the colour adds to the paints.
    expect(await carro(page)).toEqual([400, "prata", "fosco", (antes[3] as number) + 1]);
    // Going back to white and to gloss is free: the money stays at 400 and the count of paints
    // where it was. Gloss is kept as no finish at all, hence the undefined below.
    await aperta("Branco");
    await aba("Acabamento");
    await aperta(/^Brilhante/, false);
    expect(await carro(page)).toEqual([400, "branco", undefined, (antes[3] as number) + 1]);
    expect(erros).toEqual([]);
    await fecha();
  },
);

test.each(["celular", "notebook"] as const)("a wrap is made layer by layer (%s)", async (janela) => {
  const { page, erros, fecha, aperta } = await naGaragem(janela);
  await page.evaluate(() => {
    const { rq } = window;
    rq.buildOf("fernao").visual = "prep";
    // The tab is picked before the window opens, so it comes up on the wrap straight away.
    rq.poePintAba("plot");
    rq.abrir("pintura");
  });
  const camadas = () => page.evaluate(() => window.rq.camadasDe(window.rq.buildOf("fernao")));
  // An empty list to begin with, so the layers checked below are the ones made here.
  await aperta("Apagar");
  expect(await camadas()).toEqual([]);
  await aperta("+ Camada");
  await aperta("Texto");
  // A new text layer starts with the driver's nickname in capitals.
  expect(await camadas()).toMatchObject([{ t: "texto", txt: "BIA" }]);

  const campo = page.getByLabel("Texto da camada");
  await campo.fill("m3rda");
  await aperta("Usar texto");
  await page.getByText("Esse texto não passa").waitFor();
  // The refused word stays in the field; the layer keeps the text it had.
  expect(await camadas()).toMatchObject([{ txt: "BIA" }]);
  await campo.fill("são <b>10</b>");
  // The field cleans what is typed before the button is pressed: the accent goes, letters become
  // capitals, < and > drop out and the slash stays. So "são <b>10</b>" turns into "SAO B10/B".
  expect(await campo.inputValue()).toBe("SAO B10/B");
  await aperta("Usar texto");
  await aperta("Para a frente");
  await aperta("Duplicar");
  // The copy doesn't lie exactly over its model: 12 further along and 6 higher, from 6, 52 to 18,
  // 46.
  expect(await camadas()).toMatchObject([
    { txt: "SAO B10/B", x: 6, y: 52 },
    { txt: "SAO B10/B", x: 18, y: 46 },
  ]);
  await page.locator(".plot-lado").getByText("Lado de lá").click();
  await page.getByRole("img", { name: "Prévia da plotagem (lado de lá)" }).waitFor();
  expect(erros).toEqual([]);
  await fecha();
});

test("the keyboard stays where it is after a step and after a dialog", async () => {
  const { page, fecha } = await naGaragem("notebook");
  await page.evaluate(() => {
    const { rq } = window;
    rq.buildOf("fernao").visual = "prep";
    // The ready-made stripes supply the layers that the keyboard is going to move.
    rq.aplicaModeloPlot("fernao", rq.buildOf("fernao"), "faixas");
    rq.poePintAba("plot");
    rq.abrir("pintura");
  });
  const focado = () => page.evaluate(() => document.activeElement?.getAttribute("aria-label"));
  await page.getByRole("button", { name: "Para a frente" }).focus();
  await sossego(page);
  await page.keyboard.press("Enter");
  // The second press goes to whatever has the focus after the first one redrew the panel. Had the
  // button lost it, the layer wouldn't get as far as 12.
  await page.keyboard.press("Enter");
  expect(await focado()).toBe("Para a frente");
  expect(await page.evaluate(() => window.rq.camadasDe(window.rq.buildOf("fernao"))[0])).toMatchObject({ x: 12 });

  await page.getByRole("tab", { name: "Cor" }).click();
  await page.getByRole("button", { name: "Preto · R$ 700" }).focus();
  await page.keyboard.press("Enter");
  // textContent gives the raw text, so the space after R$ has to be the non-breaking one. Waiting
  // for it also shows that the dialog has taken the focus.
  await page.waitForFunction(() => document.activeElement?.textContent === "Pintar por R$\u00a0700");
  await page.keyboard.press("Escape");
  // Closing the dialog gives the focus back to the colour that opened it.
  expect(await focado()).toBe("Preto · R$ 700");

  // The sticker's button goes with its purchase: no other one gets the next press.
  await page.evaluate(() => {
    // Just the price of the sticker, so the purchase goes through and its button disappears.
    window.rq.S.diamantes = 10;
  });
  await page.getByRole("tab", { name: "Plotagem e adesivos" }).click();
  await page.getByRole("button", { name: "Raio · 10 💎" }).press("Enter");
  // The focus must be on an element that is neither the body, where the keyboard would be lost,
  // nor a control that the next Enter would set off.
  expect(await page.evaluate(() => document.activeElement?.matches("body, button, input, select"))).toBe(false);
  await fecha();
});

test("stickers, name and plate; a refused payment in diamonds changes nothing", async () => {
  const { page, erros, fecha, aperta } = await naGaragem("notebook");
  await page.evaluate(() => {
    const { rq } = window;
    // Stands in for the payment: 10 diamonds are accepted, 15 refused. So "Raio" can be bought and
    // "Chamas" can't.
    rq.ganchos.gastarDiamantes = (n) => n < 15;
    rq.poePintAba("plot");
    rq.abrir("pintura");
  });
  await aperta("Chamas · 15 💎");
  await aperta("Raio · 10 💎");
  await page.getByLabel("Porta", { exact: true }).selectOption("Raio");
  await page.getByLabel("Seu apelido na porta (Bia)").check();
  const placa = page.getByLabel("Placa", { exact: true });
  await placa.fill("ab1c234");
  await aperta("Trocar placa");
  // Stored in capitals and without the hyphen: "abc-1d23" becomes "ABC1D23".
  await placa.fill("abc-1d23");
  await aperta("Trocar placa");
  const salvo = await page.evaluate(() => {
    const { adesivos, nomePorta, placa } = window.rq.buildOf("fernao");
    return [window.rq.S.adesivos, adesivos, nomePorta, placa];
  });
  // Only the paid sticker is owned. The door holds its id, not the label it was chosen by.
  expect(salvo).toEqual([["raio"], { porta: "raio" }, true, "ABC1D23"]);
  expect(erros).toEqual([]);
  await fecha();
});

test("the photo leaves the game as a PNG of 1280 × 720", async () => {
  const { page, erros, fecha, aperta } = await naGaragem("notebook");
  await page.evaluate(() => window.rq.abrirFotoCarro("de outro"));
  // The wait is set up before the press; the other way round a quick download could be over before
  // anyone listens.
  const [arquivo] = await Promise.all([page.waitForEvent("download"), aperta("Baixar PNG")]);
  expect(arquivo.suggestedFilename()).toBe("ronquel_br_fernao.png");
  const png = await readFile(await arquivo.path());
  // Read from the file's own header: the letters PNG follow the first byte, the width stands at
  // byte 16 and the height at byte 20, both big-endian.
  expect([png.toString("latin1", 1, 4), png.readUInt32BE(16), png.readUInt32BE(20)]).toEqual(["PNG", 1280, 720]);
  expect(erros).toEqual([]);
  await fecha();
});

test.each(["celular", "notebook"] as const)(
  "a colour pressed three times in a row asks, and costs nothing (%s)",
  async (janela) => {
    const { page, fecha } = await naGaragem(janela);
    await page.evaluate(() => {
      // Enough for the paint several times over, so it isn't a lack of money that stops the
      // purchase.
      window.rq.S.money = 5000;
      window.rq.abrir("pintura");
    });
    const prata = page.getByRole("button", { name: "Prata · R$ 700" });
    await prata.scrollIntoViewIfNeeded();
    await sossego(page);
    // The middle is measured once and the presses go to that point of the screen, whatever lies
    // there by then. A press on the button itself would wait for it to be free again and miss the
    // case.
    const { x, y, width, height } = (await prata.boundingBox())!;
    const lugar = [x + width / 2, y + height / 2] as const;
    const antes = await carro(page);
    for (let i = 0; i < 3; i++)
      await (janela === "celular" ? page.touchscreen.tap(...lugar) : page.mouse.click(...lugar));
    // The question is still open after the third press: the extra ones neither confirmed nor
    // dismissed it.
    await page.getByRole("button", { name: "Pintar por R$ 700" }).waitFor();
    expect(await carro(page)).toEqual(antes);
    await fecha();
  },
);
