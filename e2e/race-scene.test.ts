/*
 * Plays a night race in heavy rain, once on each of the two places, to see that its effects draw
 * without page errors. The test follows the phases in order, from the burnout through the tree to
 * the run, and waits for each state before it touches the next key. The engine is then broken by
 * hand, and the debris is counted.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador } from "../tools/browser";
import { passa, quando } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

test.each(["pista", "rua"] as const)(
  "burnout, start, run and a blown engine in the rain draw on the %s",
  async (local) => {
    const { page, erros, fecha } = await navegador.abre({ janela: "celular" });
    await page.evaluate((local) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
      const car = "imperial_cupe";
      const b = rq.defaultBuild(car);
      const clima = { ...rq.climaDoDia(1), noite: true, chuva: true, chuvaInt: 1 };
      rq.abrirCorrida({
        tipo: "evento",
        local,
        clima,
        noite: true,
        rival: { nome: "Rui", car, b, t: rq.defaultTune(car, b) },
      });
      rq.irBurnout();
      // The drawing is what is tried here.
      window.rqTempo!.pintaUmDe = 1;
    }, local);
    await quando(page, () => window.rq.race?.bf === "agua");
    await page.keyboard.down("w");
    await passa(page, 2500);
    expect(await page.evaluate(() => window.rq.smokeParts.length)).toBeGreaterThan(20);
    await page.keyboard.up("w");
    // The rival comes to the line too, or is put there.
    await quando(page, () => window.rq.race?.fase === "tree");
    // Space is held while the throttle opens and let go once the tree reads 6, which launches the
    // car.
    await page.keyboard.down("Space");
    await page.keyboard.down("w");
    await quando(page, () => window.rq.race?.tree === 6);
    await page.keyboard.up("Space");
    // The rival must be moving before the break, so that the engine goes in mid-race.
    await quando(page, () => window.rq.race!.rival!.x > 5);
    await page.evaluate(() => {
      window.rq.race!.s.broke = "Biela";
    });
    await passa(page, 1000);
    const quebra = await page.evaluate(() => window.rq.race!.quebra);
    // The first two are compared as minimums; the list in `tela` must have exactly 8 entries.
    expect([quebra!.pecas.length > 8, quebra!.manchas.length > 5, quebra!.tela.length]).toEqual([true, true, 8]);
    expect(erros).toEqual([]);
    await fecha();
  },
);
