/*
 * Tests the dyno from the player's side, with thumbs on a phone and keys on a notebook. Each test
 * opens a page, goes to the rollers with the shared helper, makes a pull and then compares what
 * the screen says with the game's state on window.rq. One uses the button that pulls by itself,
 * the other two drive by hand and wait for the pull to be recorded.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, describe, expect, it } from "vitest";
import { abreNavegador, type Navegador } from "../tools/browser";
import { sossego } from "../tools/driver";
import { noDinamometro } from "../tools/dyno-screens";
import { Dedos } from "../tools/fingers";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador.fecha());

const texto = async (page: Page, seletor: string): Promise<string> => (await page.locator(seletor).innerText()).trim();

/** Engine speed of the car on the roller, its gear, and the one that is being measured. */
const painel = (page: Page): Promise<{ rpm: number; g: number; mede?: number; lim: number }> =>
  page.evaluate(() => {
    const { rq } = window;
    const D = rq.dinoMan!;
    // The engine's speed is kept in radians per second and converted here. mede is undefined as
    // long as no stretch is being measured, and dinoMan has to exist, so this works only once
    // manual driving is on.
    return { rpm: D.s.we * rq.RPM_POR_RAD, g: D.marcha, mede: D.seg?.g, lim: D.t.limiter };
  });

describe("the dyno", () => {
  it("by thumb: one button pulls, the report says what to change, and the next pull shows the gain", async () => {
    const { page, erros, fecha } = await navegador.abre({ janela: "celular" });
    await noDinamometro(page);
    await page.evaluate(() => {
      // On the easy level the mentor names numbers.
      window.rq.S.dificuldade = "facil";
      // Set before the pull so that the report has a jet to complain about; the advice is expected
      // to start from this very number.
      window.rq.S.tunes.fernao.gic = 145;
    });
    await page.locator(".dino-puxar").tap();
    // An answer about the car arrives, and the window is drawn again.
    await page.evaluate(() => window.rq.refresh());
    // The whole show, without skipping.
    await page.locator(".dino-rel").waitFor({ timeout: 30_000 });
    expect(await texto(page, ".dino-rel-celas .dino-cela:first-child b")).toMatch(/^\d+ cv$/);
    // Without that advice exec gives null and the destructuring throws, which fails the test at
    // this line. The skipped first element is the whole match, then come the present jet and the
    // proposed one.
    const [, de, para] = /Troque o gicleur principal (\d+) pelo (\d+)/.exec(await texto(page, ".dino-passo"))!;
    expect(de).toBe("145");

    await page.locator(".dino-rel footer .btn.pri").tap();
    // The size comes from the report, so the test follows the advice whatever number it names.
    // text-is wants the whole label, so a longer one that contains the number doesn't match.
    await page.locator(`.jatos .btn:text-is("${para}")`).first().tap();
    expect(await page.evaluate(() => window.rq.S.tunes.fernao.gic)).toBe(Number(para));
    // Who came from the rollers gets back to them.
    await page.keyboard.press("Escape");
    await page.locator(".dino-puxar").tap();
    await page.waitForTimeout(300);
    // Unlike the first pull, this one gets a tap on the big screen while it runs, and the report
    // is then awaited with the default timeout.
    await page.locator(".dino-telao").tap();
    await page.locator(".dino-rel").waitFor();
    const ganho = await texto(page, ".dino-rel-compara");
    expect(ganho).toMatch(/^Ganho\s*\+\d+ cv na roda/);
    // As after a scene that the pull started.
    await page.evaluate(() => window.rq.refresh());
    // Drawing the report again must not compare the pull with itself: the gain stays word for word
    // what it was.
    expect(await texto(page, ".dino-rel-compara")).toBe(ganho);
    expect(await page.locator(".dino-passo").count()).toBe(0);
    for (const b of await page.locator(".dino-rel .btn:visible").all())
      expect((await b.boundingBox())!.height).toBeGreaterThanOrEqual(40);

    // Back closes the report first, then the window.
    await page.keyboard.press("Escape");
    expect(await page.locator(".dino-rel").isVisible()).toBe(false);
    await page.keyboard.press("Escape");
    expect(await page.evaluate(() => window.rq.janela)).toBeNull();
    expect(erros).toEqual([]);
    await fecha();
  });

  it("driven by thumb: through two gears, foot down to the limiter, and its report once the roller slows", async () => {
    const { page, erros, fecha } = await navegador.abre({ janela: "celular" });
    await noDinamometro(page);
    await page.locator("text=Manual").tap();
    await sossego(page);
    const dedos = await Dedos.de(page);
    // Shifts up once with finger 1. The throttle is held by finger 2, so a shift in the middle of
    // the pull doesn't lift it.
    const engata = async (): Promise<void> => {
      await dedos.poe(1, ".t-sobe");
      await dedos.tira(1);
    };
    await engata();
    await dedos.poe(2, ".t-acel", 0.95);
    await expect
      .poll(
        async () => {
          const { rpm, g, mede, lim } = await painel(page);
          // The poll also drives: in first gear above 4000 rpm it shifts, and from second gear on
          // it leaves the lever alone.
          if (rpm > 4000 && g < 2) await engata();
          // While it shifts, the engine races without a load.
          return mede === 2 && rpm > lim - 300;
        },
        { timeout: 60_000, interval: 150 },
      )
      .toBe(true);
    await page.waitForTimeout(500);
    await dedos.tira(2);
    await dedos.poe(3, ".t-freio");
    // The pull is recorded only after the throttle is let go and the brake is on, so the test
    // waits for it before it redraws and looks for the report.
    await page.waitForFunction(() => window.rq.puxadasManuais().length > 0);
    await page.evaluate(() => window.rq.refresh());
    await page.locator(".dino-rel").waitFor({ timeout: 30_000 });
    await dedos.tira(3);
    const { roda, auto } = await page.evaluate(() => window.rq.puxadasManuais()[0]);
    // The hand-driven figure may differ from the automatic one by less than 8 percent: with auto
    // at 80, roda has to lie between 73.6 and 86.4.
    expect(Math.abs(roda - auto)).toBeLessThan(0.08 * auto);
    expect(erros).toEqual([]);
    await fecha();
  });

  it("by key: the pedal's cap, a refused jet while the engine runs, and the datalogger", async () => {
    const { page, erros, fecha } = await navegador.abre({ janela: "notebook" });
    await noDinamometro(page);
    await page.locator("text=Manual").click();
    await page.locator(".dino-vivo").waitFor();
    await page.keyboard.press("d");
    await page.keyboard.press("5");
    await page.keyboard.down("w");
    // W is held from here until the engine has passed 6000 rpm, and the digits change the pedal's
    // cap meanwhile. With 5 pressed, the throttle stops at exactly one half.
    await expect.poll(() => page.evaluate(() => window.rq.dinoMan!.tps)).toBe(0.5);
    await page.keyboard.press("0");
    await page.locator('.dino-carb .btn:text-is("140")').click();
    expect(await texto(page, ".dino-msg")).toMatch(/^Desligue o motor/);
    // The click on 140 must leave the tune as it was, not just show the message.
    expect(await page.evaluate(() => window.rq.S.tunes.fernao.gic)).toBe(130);
    await expect.poll(async () => (await painel(page)).rpm, { timeout: 30_000 }).toBeGreaterThan(6000);
    await page.keyboard.up("w");
    await expect.poll(() => page.evaluate(() => window.rq.puxadasManuais().length)).toBeGreaterThan(0);
    await page.locator("text=Datalogger").click();
    // The arrow key has to reach the log's canvas, so that takes the focus first.
    await page.locator(".dlog > canvas").focus();
    await page.keyboard.press("ArrowRight");
    expect(await texto(page, ".dlog-leitura")).toMatch(/^\d+,\d\d s\s· 1ª\s· Giro [\d.]+ rpm/);
    // The arrow moved the reading in the log and did not shift the car, which is still in first.
    expect(await page.evaluate(() => window.rq.dinoMan!.marcha)).toBe(1);
    expect(erros).toEqual([]);
    await fecha();
  });
});
