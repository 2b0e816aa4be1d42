/*
 * Drives races through the page's own keys and buttons and reads the outcome from `window.rq`. One
 * test goes from the burnout to the result, one leaves a street race through its dialog, and one
 * changes the car's settings in the pit box before the start. The browser is shared, but every
 * test begins a new game on its own page. Waits are tied to the state of the race, so a slow
 * machine changes how long a test takes and not what it checks.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador } from "../tools/browser";
import { quando, sossego } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

test("a race is driven by keyboard from the burnout to the result", async () => {
  const { page, fecha } = await navegador.abre();
  // Returns a copy of the race as it stands at the call, so it has to be called again after each
  // step.
  const race = () => page.evaluate(() => window.rq.race!);
  await page.evaluate(() => {
    window.rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
    window.rq.abrirCorrida({ tipo: "treino", local: "pista", titulo: "Treino" });
    window.rq.irBurnout();
  });

  await quando(page, () => window.rq.race?.bf === "agua");
  await page.keyboard.down("w");
  // Holds the burnout until the value passes 0.25. The later check asks for 0.2, which leaves room
  // for some loss on the way to the line.
  await quando(page, () => window.rq.S.temp["fernao"] > 0.25);
  await page.keyboard.up("w");
  await quando(page, () => window.rq.race?.fase === "tree");
  expect(await page.evaluate(() => window.rq.S.temp["fernao"])).toBeGreaterThan(0.2);

  await page.keyboard.down("Space");
  await page.keyboard.down("ArrowUp");
  await quando(page, () => window.rq.race?.tree === 6);
  await page.keyboard.up("Space");
  await quando(page, () => window.rq.race?.fase === "run");
  const { foul, released, greenAt } = await race();
  expect(foul).toBe(false);
  // The key goes up after the tree has been seen at 6, so the start is no foul, and the reaction
  // must stay below half a second.
  expect(released! - greenAt!).toBeLessThan(0.5);

  for (const marcha of [1, 2, 3]) {
    await quando(page, () => {
      const { s, dist } = window.rq.race!;
      // Waits until the last change is over and the revs are past the shift point. The second
      // condition ends the wait for a car that crosses the line first, which would otherwise hang
      // here.
      return (s.shifting <= 0 && window.rq.rpmDe(s) > s.t.shift) || s.x > dist;
    });
    const chegou = await page.evaluate(() => window.rq.race!.s.x > window.rq.race!.dist);
    if (chegou) break;
    await page.keyboard.press("d");
    // One press moves up one gear: `gear` must read 1 after the first, then 2, then 3.
    expect((await race()).s.gear).toBe(marcha);
  }
  await quando(page, () => window.rq.race!.s.x > window.rq.race!.dist);
  await page.keyboard.up("ArrowUp");
  await page.keyboard.down("s");
  await quando(page, () => window.rq.race?.fase === "fim");
  const { s, trocas, log } = await race();
  expect(s.t201).toBeGreaterThan(8);
  expect(s.t201).toBeLessThan(16);
  expect(trocas.length).toBeGreaterThan(1);
  expect(log.length).toBeGreaterThan(300);
  await fecha();
});

test("letting the clutch go under the leave dialog neither leaves nor launches", async () => {
  const { page, fecha } = await navegador.abre();
  await page.evaluate(() => {
    window.rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
    window.rq.abrirCorrida({ tipo: "racha", local: "rua", aposta: 500 });
    window.rq.irStage();
  });
  await page.waitForFunction(() => window.rq.race!.clock > 1);
  await page.keyboard.down("Space");
  await page.keyboard.press("Escape");
  await page.getByText("Desistir da corrida?").waitFor();
  await page.keyboard.up("Space");
  // The clutch key presses the dialog's button like any other, once the dialog has stood for a moment.
  await sossego(page);
  await page.keyboard.press("Space");
  await page.locator("#modal").waitFor({ state: "hidden" });
  const antes = await page.evaluate(() => window.rq.race!.clock);
  // The clock has to advance by half a second after the dialog closes. This shows that the race
  // goes on, and gives a wrong launch time to appear before `released` is read.
  await page.waitForFunction((t) => window.rq.race!.clock > t + 0.5, antes);
  expect(await page.evaluate(() => window.rq.race!.released)).toBeNull();

  await page.keyboard.press("Escape");
  await page.getByRole("button", { name: "Desistir" }).click();
  const depois = () => {
    const { race, S, SLOT, store } = window.rq;
    return [race, S.money, store.get<{ money?: number }>(SLOT, {}).money];
  };
  // A new game has 3000, so 3500 is that plus the stake of 500. The store must hold the same sum
  // as the memory, or a reload would bring back another one.
  expect(await page.evaluate(depois)).toEqual([null, 3500, 3500]);
  await fecha();
});

test("the pit box sets the car that waits at the track, and the race goes on with it", async () => {
  const { page, erros, fecha } = await navegador.abre({ janela: "celular" });
  await page.evaluate(() => {
    const { abrirCorrida, buildOf, novoJogo, tuneOf } = window.rq;
    novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
    const rival = { nome: "Rui", car: "fernao", b: buildOf("fernao"), t: tuneOf("fernao") };
    abrirCorrida({ tipo: "evento", local: "pista", titulo: "Desafio", premio: 2000, rival });
  });
  // Taken before the box opens, as the expected values are counted from these.
  const antes = await page.evaluate(() => ({ ...window.rq.tuneOf("fernao"), et: window.rq.race!.rival!.et }));
  await page.getByRole("button", { name: "Acerto no box" }).tap();
  const box = page.getByRole("dialog", { name: "Acerto no box" });
  const mais = (nome: string) => box.getByRole("button", { name: `Aumentar ${nome}` });
  await mais("Calibragem").tap();
  await box.getByRole("tab", { name: "Carburador" }).tap();
  await box.getByRole("button", { name: "145" }).tap();
  await mais("Ponto inicial").tap();
  await box.getByRole("button", { name: "Pronto, voltar para a pista" }).tap();
  await box.waitFor({ state: "detached" });
  const { t, fase, et, guardado } = await page.evaluate(() => {
    const { S, race, store } = window.rq;
    return { t: race!.s.t, fase: race!.fase, et: race!.rival!.et, guardado: store.get("save", S).tunes["fernao"] };
  });
  // The race must still wait in the lobby, and the rival's time must not move with the player's
  // settings.
  expect([fase, et]).toEqual(["lobby", antes.et]);
  // One tap on a plus button adds 1 to `psi` and to `ponto`, while `gic` is picked directly as
  // 145.
  const novo = { psi: antes.psi + 1, gic: 145, ponto: antes.ponto + 1 };
  // The same three values are looked for in the waiting car and in the stored game; other fields
  // of the tune are left out of the comparison.
  expect([t, guardado]).toMatchObject([novo, novo]);
  expect(erros).toEqual([]);
  await fecha();
});
