/*
 * Plays two lessons at the workbench from the accepted job to the payment, one with taps on a
 * phone and one with the Enter key on a notebook, doing only what the card on the screen says. The
 * main loop reads the card once its text is still, then presses the card's own button, changes the
 * setting that it names, or makes a pull. Progress is judged from window.rq.S, where the customer
 * disappears when the job is delivered. A last test taps a fixed point of the screen to show that
 * the controls don't move away under the thumb.
 */
import type { Locator, Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador, pulaCenas } from "../tools/browser";
import { passa, sossego } from "../tools/driver";
import { naBancada } from "../tools/lesson-screens";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

type Aperta = (alvo: Locator) => Promise<unknown>;

/**
 * The window and the way of pressing belong together. The key waits for sossego first, and only
 * then does press focus the element and send Enter.
 */
const MAOS: Record<string, { janela: Janela; aperta: Aperta }> = {
  polegar: { janela: "celular", aperta: (alvo) => alvo.tap() },
  tecla: { janela: "notebook", aperta: (alvo) => sossego(alvo.page()).then(() => alvo.press("Enter")) },
};

/** A player of the first act, with one mission; its first scene is over. */
const comMissao = (page: Page, missao: string): Promise<void> =>
  page.evaluate((missao) => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    // The missions are emptied before ativarMissao, so the one under test is the only one put in
    // by this setup.
    Object.assign(rq.S, { mis: {}, ato: 1 });
    rq.S.flags["ato1"] = true;
    rq.ativarMissao(missao, true);
    rq.esqueceCenas();
    rq.irModo("hub");
  }, missao);

const janela = (page: Page): Promise<string | null> => page.evaluate(() => window.rq.janela);

/** The text of the card or note, once it stands still. */
async function oQueDiz(page: Page): Promise<string> {
  const cartao = page.locator(".servico, .servico-nota").first();
  // More than four repeats in a row are needed, so the text must have held for five pauses of 170
  // ms, 850 ms in all. That is longer than the card's 600 ms, so at least one look at the car
  // falls within it.
  for (let antes = "", vezes = 0; ; ) {
    const texto = await cartao.innerText();
    vezes = texto === antes ? vezes + 1 : 0;
    // The card looks at the car every 600 ms.
    if (vezes > 4) return texto;
    antes = texto;
    await page.waitForTimeout(170);
  }
}

/** Presses what the card names on the screen that it stands beside; false when the card's own button is meant. */
async function mexe(page: Page, texto: string, aperta: Aperta): Promise<boolean> {
  const gicleur = page.locator('[data-aula^="gic:"]');
  if (await gicleur.count()) {
    await aperta(gicleur);
    return true;
  }
  // Without a match the empty list leaves de and ate undefined, and the next case is tried.
  const [, de, ate] = /entre (\d+)° e (\d+)°/.exec(texto) ?? [];
  const ponto = page.locator('[data-aula="ponto"] button');
  if (de && (await ponto.count())) {
    const agora = await page.evaluate(() => window.rq.S.cliente!.t.ponto);
    // Goes to the nearer end of the range. For "entre 10° e 14°", a value of 7 takes 3 presses on
    // the last button and 20 takes 6 on the first. Inside the range the count is zero or less, so
    // nothing is pressed.
    const [tecla, vezes] = agora < +de ? [ponto.last(), +de - agora] : [ponto.first(), agora - +ate];
    for (let n = 0; n < vezes; n++) await aperta(tecla);
    return true;
  }
  const [, sinal, vezes] = /TUDO ([+−]) (\d+) vez/.exec(texto) ?? [];
  // The presses only make sense with the modulo window open. Anywhere else the false makes the
  // caller go on with puxa.
  if (!vezes || (await janela(page)) !== "modulo") return false;
  for (let n = 0; n < +vezes; n++) await aperta(page.getByRole("button", { name: `TUDO ${sinal}` }));
  return true;
}

async function puxa(page: Page, aperta: Aperta): Promise<void> {
  await aperta(page.locator(".dino-puxar"));
  await page.waitForTimeout(200);
  await page.locator(".dino-telao").click();
  await page.locator(".dino-rel").waitFor();
  // Drawn again, as when an answer arrives, the report still knows that there was a pull.
  await page.evaluate(() => window.rq.refresh());
  expect(await page.locator(".dino-servico").innerText()).not.toContain("Faça uma puxada");
  await aperta(page.locator(".dino-rel-fecha"));
}

test.concurrent.each([
  { mao: "polegar", missao: "a1_bancada", paga: 1500 },
  { mao: "tecla", missao: "a3_avelino", paga: 6000 },
])("a lesson's car ($missao) is set and delivered by $mao, as the card says", async ({ mao, missao, paga }) => {
  const eu = MAOS[mao];
  const { page, erros, fecha } = await navegador.abre({ janela: eu.janela });
  await comMissao(page, missao);
  const antes = await page.evaluate(() => window.rq.S.money);

  // One press to the place, one to the thing.
  await eu.aperta(page.locator(".passo.alto"));
  await eu.aperta(page.locator(".passo.alto"));
  await eu.aperta(page.getByRole("button", { name: "Aceitar serviço" }).first());

  // Twenty rounds are the limit, so a lesson that gets stuck ends in the checks on money and
  // mission below and doesn't loop for ever.
  for (let n = 0; (await page.evaluate(() => !!window.rq.S.cliente)) && n < 20; n++) {
    const texto = await oQueDiz(page);
    const botao = page.locator(".servico .btn.pri, .servico-nota .btn.pri");
    // No main button, or a text with "Mostrar onde", means that the work is on the screen beside
    // the card. Otherwise the card's own button goes on.
    if (!(await botao.count()) || /Mostrar onde/.test(texto)) {
      if (!(await mexe(page, texto, eu.aperta))) await puxa(page, eu.aperta);
    } else await eu.aperta(botao.first());
  }
  await pulaCenas(page);
  // The sum is exact: the 1500 or 6000 of the mission, with nothing else earned or spent on the
  // way.
  expect(await page.evaluate(() => window.rq.S.money)).toBe(antes + paga);
  expect(await page.evaluate((missao) => window.rq.S.mis[missao]?.estado, missao)).toBe("feita");
  expect(erros).toEqual([]);
  await fecha();
});

test("the words above get shorter: the thumb that goes on tapping still turns the same setting", async () => {
  const { page, fecha } = await navegador.abre({ janela: "celular" });
  await naBancada(page, "enc_neide", "oficina", true);
  await page.evaluate(() => {
    window.rq.S.cliente!.t.gic = 145;
    window.rq.abrir("oficina", { sel: "ign" });
  });
  // The card is in its place, whatever brought it there.
  await passa(page, 2000);
  const acerto = () => page.evaluate(() => [window.rq.S.cliente!.t.ponto, window.rq.S.cliente!.t.limiter]);
  const mais = page.getByRole("button", { name: "Aumentar Ponto inicial" });
  // Scrolled before it is measured, because boundingBox counts from the edge of the visible page
  // and a later scroll would make the point wrong.
  await mais.evaluate((e) => e.scrollIntoView({ block: "center" }));
  const { x, y, width, height } = (await mais.boundingBox())!;
  const [ponto, corte] = await acerto();
  // The taps go to the same point and don't look for the button again, as a locator would. If the
  // layout shifts, they hit something else, and either the 12 steps fall short or the limiter
  // changes. The longer rest comes at n = 0, 4 and 8.
  for (let n = 0; n < 12; n++) {
    await page.touchscreen.tap(x + width / 2, y + height / 2);
    // Now and then the thumb rests.
    await passa(page, n % 4 ? 250 : 1000);
  }
  expect(await acerto()).toEqual([ponto + 12, corte]);
  await fecha();
});
