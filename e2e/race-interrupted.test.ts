/*
 * Breaks off a street race at different moments and checks that money, day and race count come out
 * right. racha opens each test in the lobby with the stake chosen. vence then puts the running
 * race into a won state without driving it, and guardado reads the three numbers that are
 * compared. The breaks are a closed page, a phone turned upright, a window that loses the focus
 * and hooks that throw.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador, noTitulo } from "../tools/browser";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** A street race with R$ 1.000 on it, in its lobby. */
async function racha(janela: Janela = "notebook") {
  const jogo = await navegador.abre({ janela });
  await jogo.page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    const [car, b, t] = ["fernao", rq.defaultBuild("fernao"), rq.tuneOf("fernao")];
    const rival = { nome: "Rui", car, b, t, etAlvo: 15 };
    rq.abrirCorrida({ tipo: "racha", local: "rua", titulo: "Racha", premio: 800, apostaLivre: true, rival });
  });
  await jogo.page.getByRole("button", { name: "R$ 1.000" }).click();
  return jogo;
}

/**
 * Waits on the race's own clock, not on real time, and looks at each frame.
 */
const noRelogio = (page: Page, s: number) =>
  page.waitForFunction((s) => window.rq.race!.clock > s, s, { polling: "raf" });

/** The run is won: the car rolls out behind the line. */
const vence = (page: Page) =>
  page.evaluate(() => {
    // The phase stays "run", so the game has to notice the end by itself and do all its booking.
    // The start comes 2.131 − 2 = 0.131 after green, and t201 is 9.874 against the rival's etAlvo
    // of 15.
    const R = window.rq.race!;
    Object.assign(R, { fase: "run", greenAt: 2, released: 2.131 });
    Object.assign(R.s, { launched: true, x: 210, v: 2, t60: 2.41, t201: 9.874, v201: 36, vmax: 36 });
  });

const guardado = (page: Page) =>
  page.evaluate(() => {
    const { S } = window.rq;
    return [S.money, S.dia, S.stats.corridas];
  });

/** How the race is left, which tells what the game then has: money, day and races. */
test.each<[string, (page: Page) => Promise<number[]>]>([
  ["in the lobby gives the stake back", async () => [3000, 1, 0]],
  [
    "in the run costs the stake",
    async (page) => {
      await page.getByRole("button", { name: "Alinhar direto" }).click();
      await noRelogio(page, 1);
      // The stake is gone, 3000 − 1000 = 2000, but neither the day nor the race count has moved.
      return [2000, 1, 0];
    },
  ],
  [
    "on the result leaves it booked once",
    async (page) => {
      await page.getByRole("button", { name: "Alinhar direto" }).click();
      await vence(page);
      await page.getByText("VITÓRIA!").waitFor();
      const [dinheiro, ...resto] = await guardado(page);
      // Stake and prize; the challenges of the day may pay as well.
      expect([dinheiro >= 4800, ...resto]).toEqual([true, 2, 1]);
      // The real sum is returned because it may be above 4800. After the reload it has to be the
      // same, which rules out a second booking.
      return [dinheiro, ...resto];
    },
  ],
])("a page closed %s", async (_, ate) => {
  const { page, fecha } = await racha();
  const fica = await ate(page);
  // Goes on as soon as the new page begins to load; noTitulo does the waiting for the game.
  await page.reload({ waitUntil: "commit" });
  await noTitulo(page);
  await page.locator("#m-continuar").click();
  expect(await guardado(page)).toEqual(fica);
  // The player is back in the hub and the race isn't taken up again.
  expect(await page.evaluate(() => [window.rq.modo, window.rq.race])).toEqual(["hub", null]);
  await fecha();
});

test("a car on the line waits while its phone stands upright, and while the window is away", async () => {
  const { page, fecha } = await racha("celular");
  await page.getByRole("button", { name: "Alinhar direto" }).click();
  await noRelogio(page, 1);
  await page.setViewportSize({ width: 390, height: 844 });
  await page.getByText("Gire o celular").waitFor();
  // The clutch is let go and the clock read in one call, so no frame can pass between the two.
  const parado = await page.evaluate(() => {
    window.rq.keys.clutch = false;
    return window.rq.race!.clock;
  });
  await page.waitForTimeout(400);
  // 400 ms of real time have added nothing to the race's clock.
  expect(await page.evaluate(() => window.rq.race!.clock)).toBe(parado);

  await page.setViewportSize({ width: 844, height: 390 });
  await noRelogio(page, parado + 0.3);
  // An artificial loss of focus. The clock has to run on to 0.6 past the stop, so the car has had
  // time to react to it.
  await page.evaluate(() => window.dispatchEvent(new Event("blur")));
  await noRelogio(page, parado + 0.6);
  // Still null: neither the clutch let go while the phone stood upright nor the lost focus counted
  // as a start.
  expect(await page.evaluate(() => window.rq.race!.released)).toBeNull();
  await fecha();
});

test("a run whose end fails in another room still ends, and can be left", async () => {
  const { page, fecha } = await racha();
  await page.evaluate(() => {
    const { corrida, ganchos, irStage } = window.rq;
    const falha = (): never => {
      throw new Error("falhou");
    };
    // The failing hooks are in place before the car goes to the line, so the end of the run meets
    // them and not the real ones.
    Object.assign(corrida!, { aoTerminar: falha, aoResultado: falha });
    Object.assign(ganchos, { bonusPassada: falha, termoFimPassada: falha, musicaVinheta: falha });
    irStage();
  });
  await vence(page);
  // On a slow machine the banner has gone by itself.
  await page
    .getByText("VITÓRIA!")
    .click({ timeout: 1500 })
    .catch(() => {});
  await page.getByRole("button", { name: "Voltar ao posto" }).click();
  // 3000 + 1000 won from the rival + 800 prize = 4800. The sum is exact here, and the day and the
  // race are counted although the hooks threw.
  expect(await guardado(page)).toEqual([4800, 2, 1]);
  expect(await page.evaluate(() => [window.rq.modo, window.rq.race])).toEqual(["hub", null]);
  await fecha();
});
