/*
 * Measures the race's instruments against the buttons laid over them. The instruments are reached
 * through the geometry of their last drawing, the buttons through the page, and both are compared
 * in screen pixels. A game with chosen parts is put on the stage first, and measuring has to wait
 * until the instruments were drawn at least once. The cases cover hiding the module's screen,
 * turning the phone, a narrow window and several sets of gauges.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import type { Page } from "playwright-core";
import { abreNavegador, type Navegador } from "../tools/browser";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** On the stage with these parts. */
async function alinha(page: Page, pecas: Record<string, string>): Promise<void> {
  await page.evaluate((pecas) => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
    // The parts go over the car's build before the race is opened, so that the stage starts with
    // them.
    Object.assign(rq.buildOf("fernao"), pecas);
    rq.abrirCorrida({ tipo: "treino", local: "pista" });
    rq.irStage();
  }, pecas);
  // Until the first drawing there is no geometry, and the later reads of it take its presence for
  // granted.
  await page.waitForFunction(() => window.rq.HUDV.ult);
}

test("the module's button shows and hides its screen without touching the pedals", async () => {
  const { page, fecha } = await navegador.abre({ janela: "celular" });
  await alinha(page, { ecu: "m2", alim: "inj", relGiro: "c8" });
  const botao = page.locator("#tela-mod");
  const estado = async () => ({
    ligada: await botao.getAttribute("aria-pressed"),
    tela: await page.evaluate(() => !!window.rq.HUDV.ult!.mod),
    guardado: await page.evaluate(() => window.rq.S.telaMod),
  });
  const pedais = () => page.evaluate(() => ({ ...window.rq.keys }));
  await botao.waitFor();
  const antes = await pedais();
  // Nothing is saved until the player decides; the tap below then stores the choice under the
  // car's own id.
  expect(await estado()).toEqual({ ligada: "true", tela: true, guardado: undefined });
  await botao.tap();
  await page.waitForFunction(() => !window.rq.HUDV.ult!.mod);
  expect(await estado()).toEqual({ ligada: "false", tela: false, guardado: { fernao: false } });
  // The same keys as before the tap: the button passed nothing on to the pedals.
  expect(await pedais()).toEqual(antes);

  await page.evaluate(() => window.rq.irBurnout());
  await botao.waitFor();
  // Leaving the run for the lobby has to take the button along.
  await page.evaluate(() => window.rq.prepararCorrida("lobby"));
  await botao.waitFor({ state: "detached" });
  await fecha();
});

test("instruments keep clear of thumbs and car when the phone turns", async () => {
  const { page, fecha } = await navegador.abre({ janela: "celular" });
  await page.evaluate(() => window.rq.store.set("girarOk", true));
  await alinha(page, { relOleo: "pardal", relComb: "pardal", relGiro: "c8", relLambda: "zero" });
  // Landscape phone, the same phone upright, then a wider screen, all in one page, so each layout
  // has to recover from the one before.
  for (const [width, height] of [
    [844, 390],
    [390, 844],
    [1024, 768],
  ]) {
    await page.setViewportSize({ width, height });
    await page.waitForTimeout(700);
    const sobra = await page.evaluate(() => {
      const { HUDV, telaDe } = window.rq;
      const { x0, total, quadro } = HUDV.ult!;
      // Two opposite corners are turned from drawing coordinates into screen pixels, the unit in
      // which the page reports its buttons.
      const [esq, topo] = telaDe(x0, quadro.y);
      const [dir, baixo] = telaDe(x0 + total, quadro.y + quadro.h);
      const dedos = [...document.querySelectorAll(".toque > button")].map((b) => b.getBoundingClientRect());
      // Two boxes overlap when each begins before the other ends, on both axes. Buttons of zero
      // width are hidden and don't count.
      return {
        tapados: dedos.filter((b) => b.width && b.bottom > topo && b.top < baixo && b.left < dir && b.right > esq)
          .length,
        naTela: esq >= 0 && dir <= window.innerWidth,
      };
    });
    // The width stands on both sides only so that a failure tells which size broke.
    expect([width, sobra]).toEqual([width, { tapados: 0, naTela: true }]);
  }
  await fecha();
});

test("without room beside the instruments, the module's button stands in the cluster's corner", async () => {
  const { page, fecha } = await navegador.abre({ contexto: { viewport: { width: 390, height: 844 }, hasTouch: true } });
  await page.evaluate(() => window.rq.store.set("girarOk", true));
  await alinha(page, { ecu: "m2", alim: "inj", relGiro: "c8" });
  await page.locator("#tela-mod.dentro").waitFor();
  const fora = await page.evaluate(() => {
    const { HUDV, telaDe } = window.rq;
    const { x, y, w, h } = HUDV.ult!.quadro;
    const [[x0, y0], [x1, y1]] = [telaDe(x, y), telaDe(x + w, y + h)];
    const b = document.querySelector("#tela-mod")!.getBoundingClientRect();
    // True as soon as one edge of the button sticks out of the cluster's frame.
    return b.left < x0 || b.top < y0 || b.right > x1 || b.bottom > y1;
  });
  expect(fora).toBe(false);
  await fecha();
});

test("gear, module's button and nitrous panel leave each other in sight, however many instruments there are", async () => {
  const { page, fecha } = await navegador.abre();
  const pequenos = { relTurbo: "pardal", relOleo: "pardal", relComb: "pardal", turbo: "t58" };
  // From no extra gauges to a crowded cluster; the second and third sets differ in the lambda
  // gauge and the rev counter.
  const builds = [{}, { ...pequenos, relLambda: "zero", relGiro: "c8" }, { ...pequenos, relLambda: "hall" }];
  for (const build of builds) {
    const tapados = await page.evaluate(async (build) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
      const car = "soberano";
      // Later spreads win: the default build, then the set under test, then the nitrous that the
      // panel needs to appear.
      const b = { ...rq.defaultBuild(car), ...build, nitro: "umido" };
      Object.assign(rq.S, { owned: [car], cur: car, builds: { [car]: b }, tunes: { [car]: rq.defaultTune(car, b) } });
      rq.abrirCorrida({ tipo: "treino", local: "pista" });
      // The last drawing of the previous round is cleared; otherwise the wait below could end on
      // old geometry.
      Object.assign(rq.HUDV, { ult: null });
      rq.irStage();
      const controles = ["#tela-mod", ".nitro-pc"];
      await window.rqTempo!.ate(() => rq.HUDV.ult && controles.every((c) => document.querySelector(c)));
      await window.rqTempo!.passa(700);
      const { cx, ult } = rq.HUDV;
      const pecas = { marcha: cx, pod: ult!.pod, nitro: ult!.nitro, quadro: ult!.quadro };
      // Time is handed back after the geometry was read, so the next round starts with a running
      // clock.
      window.rqTempo!.solta();
      return controles.flatMap((seletor) => {
        const c = document.querySelector(seletor)!.getBoundingClientRect();
        return Object.entries(pecas).flatMap(([nome, p]) => {
          // A missing gear display is reported as a fault, since the check would otherwise pass
          // without it. The other pieces depend on the build and may be absent.
          if (!p) return nome === "marcha" ? ["sem marcha"] : [];
          const [[x0, y0], [x1, y1]] = [rq.telaDe(p.x, p.y), rq.telaDe(p.x + p.w, p.y + p.h)];
          return c.left < x1 && c.right > x0 && c.top < y1 && c.bottom > y0 ? [`${seletor} sobre ${nome}`] : [];
        });
      });
    }, build);
    expect(tapados).toEqual([]);
  }
  await fecha();
});
