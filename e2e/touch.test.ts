/*
 * Plays the race on a phone with simulated fingers and checks what the controls make of them.
 * `noStage` brings a page to the start line and adds the `Dedos` helper, whose fingers are told
 * apart by number and stay down until they are lifted. The tests move game time on with `passa`
 * and `quando`, and read the result from the race state or through `entrada`. They cover a whole
 * run, the words over the controls, shared and lost touches, the lever and the size of the
 * buttons.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type JogoAberto, type Navegador } from "../tools/browser";
import { passa, quando, solta, sossego } from "../tools/driver";
import { Dedos } from "../tools/fingers";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** A practice run on a phone, on the line. */
async function noStage(cambio: "auto" | "manual" = "manual"): Promise<JogoAberto & { dedos: Dedos }> {
  const jogo = await navegador.abre({ janela: "celular" });
  await jogo.page.evaluate((cambio) => {
    const { rq } = window;
    rq.OPC.cambio = cambio;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
    rq.abrirCorrida({ tipo: "treino", local: "pista", titulo: "Treino" });
    rq.irStage();
  }, cambio);
  // The card before it has just gone.
  await sossego(jogo.page);
  return { ...jogo, dedos: await Dedos.de(jogo.page) };
}

/**
 * Clutch and brake are on or off, while the throttle is a number from 0 to 1.
 */
const entrada = (page: Page) =>
  page.evaluate(() => {
    const { keys, TPS } = window.rq;
    return { emb: keys.clutch, freio: keys.brake, gas: TPS.toque };
  });

test("a race is driven with two thumbs from the line to the slip", async () => {
  const { page, dedos, fecha } = await noStage();
  await quando(page, () => window.rq.race!.tree === 2);
  await dedos.poe(1, ".t-emb");
  // Height 0.9 on the track already gives the full 1, so a thumb needn't reach the very top.
  await dedos.poe(2, ".t-acel .tb-trilho", 0.9);
  expect(await entrada(page)).toEqual({ emb: true, freio: false, gas: 1 });

  await quando(page, () => window.rq.race!.tree === 6);
  // Lifting this finger is what launches the car. Both limits are checked below: not before the
  // green, and less than 0.5 after it.
  await dedos.tira(1);
  await quando(page, () => window.rq.race!.fase === "run");
  const { foul, released, greenAt } = await page.evaluate(() => window.rq.race!);
  expect(foul).toBe(false);
  expect(released! - greenAt!).toBeLessThan(0.5);

  // The left thumb shifts by the lever while the right one stays on the throttle.
  for (const marcha of [1, 2]) {
    // Waits until the last shift is over and the engine is past the tune's shift point, as a
    // driver would.
    await quando(page, () => {
      const { s } = window.rq.race!;
      return s.shifting <= 0 && window.rq.rpmDe(s) > s.t.shift;
    });
    await dedos.poe(1, ".t-alav");
    // Negative is upwards. The gear counts from 0, so the first pull must give 1 and the second 2.
    await dedos.arrasta(1, -30);
    await dedos.tira(1);
    expect(await page.evaluate(() => window.rq.race!.s.gear)).toBe(marcha);
  }
  // The brake comes only past the finish, and after the throttle finger has been lifted.
  await quando(page, () => window.rq.race!.s.x > window.rq.race!.dist);
  await dedos.tira(2);
  await dedos.poe(1, ".t-freio");
  await quando(page, () => window.rq.race!.fase === "fim");
  await solta(page);
  await page.waitForSelector(".timeslip");
  await fecha();
});

/** What the words over the lit controls ask for, by the control's class; the lever leaves its word to the arrow. */
const pedidos = (page: Page): Promise<Record<string, string>> =>
  page.evaluate(() =>
    Object.fromEntries(
      [...document.querySelectorAll<HTMLElement>(".toque > .pedido[data-chamada]:not(.t-alav)")].map((e) => [
        e.classList[0],
        e.dataset["chamada"]!,
      ]),
    ),
  );

test.each(["auto", "manual"] as const)(
  "the words over the controls are all that a thumb needs (%s gearbox)",
  async (cambio) => {
    // Each round does what the words ask and nothing else. "SOLTE!" lifts the finger that holds
    // the control, "TROQUE!" taps it, and any other word puts a finger there and keeps it. If the
    // words were missing or late, the run would foul, react too slowly or never reach its end.
    const { page, dedos, fecha } = await noStage(cambio);
    // The index is the number of the finger, the entry the control it holds. `push` returns the
    // new length, so the first control gets finger 0 and the next one 1.
    const postos: string[] = [];
    // A set, because the same word is seen again in round after round and must count once.
    const feitas = new Set<string>();
    while (await page.evaluate(() => window.rq.race!.fase !== "fim")) {
      for (const [botao, chamada] of Object.entries(await pedidos(page))) {
        const controle = botao === "t-acel" ? ".t-acel .tb-trilho" : `.${botao}`;
        const posto = postos.indexOf(botao);
        if (chamada === "SOLTE!" && posto >= 0) {
          // Emptied and not removed: taking the entry out would shift the ones after it and give
          // their fingers the wrong numbers.
          postos[posto] = "";
          await dedos.tira(posto);
        } else if (chamada === "TROQUE!") {
          // A number of its own for taps, away from the held fingers, which count up from 0.
          await dedos.poe(9, controle);
          await passa(page, 50);
          await dedos.tira(9);
        } else if (chamada !== "SOLTE!" && posto < 0) await dedos.poe(postos.push(botao) - 1, controle, 0.9);
        feitas.add(`${botao} ${chamada}`);
      }
      await passa(page, 100);
    }
    const { foul, released, greenAt } = await page.evaluate(() => window.rq.race!);
    expect(foul).toBe(false);
    expect(released! - greenAt!).toBeLessThan(0.5);
    const soltou = ["t-emb SEGURE", "t-emb SOLTE!"];
    const trocou = ["t-acel SEGURE", "t-sobe TROQUE!", "t-acel SOLTE!", "t-freio SEGURE"];
    // Both sides are sorted, since only the words matter and not their order. The automatic
    // gearbox asks for the clutch alone, two entries; the manual one adds four for throttle, shift
    // and brake.
    expect([...feitas].toSorted()).toEqual([...soltou, ...(cambio === "auto" ? [] : trocou)].toSorted());
    await solta(page);
    await page.waitForSelector(".timeslip");
    await fecha();
  },
);

test("every finger counts for itself", async () => {
  const { page, dedos, fecha } = await noStage();
  // Two on the throttle: the higher one counts, then the one that stays.
  await dedos.poe(1, ".t-acel .tb-trilho", 0.18);
  // Heights 0.18 and 0.48 give about 0.3 and 0.8. The larger one counts while both are down;
  // without it the throttle falls back to 0.3 and not to zero.
  await dedos.poe(2, ".t-acel .tb-trilho", 0.48);
  expect((await entrada(page)).gas).toBeCloseTo(0.8, 1);
  await dedos.tira(2);
  expect((await entrada(page)).gas).toBeCloseTo(0.3, 1);

  // A second finger takes the brake over.
  await dedos.poe(3, ".t-freio");
  await dedos.poe(4, ".t-freio", 0.3);
  // The first finger leaves, but the brake must hold until the last one on it is gone.
  await dedos.tira(3);
  expect((await entrada(page)).freio).toBe(true);
  await dedos.tira(4);
  expect((await entrada(page)).freio).toBe(false);

  // The interface is rebuilt under the fingers: they go on, and let go.
  await dedos.poe(5, ".t-freio");
  // Replaces the elements that the fingers were put on. The brake must still be lit, and moving
  // finger 1 up by 20 must raise the throttle from about 0.3 to above 0.35.
  await page.evaluate(() => window.rq.renderUI());
  expect(await page.locator(".t-freio.on").count()).toBe(1);
  await dedos.arrasta(1, -20);
  expect((await entrada(page)).gas).toBeGreaterThan(0.35);
  await dedos.tira(5);
  await dedos.tira(1);
  expect(await entrada(page)).toMatchObject({ freio: false, gas: 0 });
  expect(await page.locator(".t-freio.on, .t-acel.on").count()).toBe(0);
  await fecha();
});

test("a call that comes in takes the fingers, but doesn't launch the car", async () => {
  const { page, dedos, fecha } = await noStage();
  await quando(page, () => window.rq.race!.tree === 2);
  await dedos.poe(1, ".t-emb");
  await dedos.poe(2, ".t-acel .tb-trilho", 0.9);
  // The touches are taken away, not lifted. A lifted clutch finger would launch the car, so here
  // the clutch stays down and only the throttle drops to 0.
  await dedos.perde();
  const antes = await page.evaluate(() => window.rq.race!.clock);
  // The race clock has to run on by 0.3 first, so that a launch that came a little later would be
  // seen.
  await quando(page, (t) => window.rq.race!.clock > t + 0.3, antes);
  expect(await page.evaluate(() => window.rq.race!.released)).toBeNull();
  expect(await entrada(page)).toEqual({ emb: true, freio: false, gas: 0 });
  await fecha();
});

test("one lever gesture makes one shift; a slow touch none", async () => {
  const { page, dedos, fecha } = await noStage();
  // The handle keeps the array in the page, where the lever's callbacks go on filling it. The test
  // lever replaces the real one, so shifts are only noted.
  const trocas = await page.evaluateHandle(() => {
    const { alavancaCambio, $ } = window.rq;
    const trocas: string[] = [];
    const nova = alavancaCambio(true, { sobe: () => trocas.push("sobe"), desce: () => trocas.push("desce") });
    $(".t-alav")!.replaceWith(nova);
    return trocas;
  });
  // Returns what was noted and empties the list in the same step, so each gesture starts from
  // none.
  const feitas = () => trocas.evaluate((t) => t.splice(0));
  // A tap is told by how long it lasts.
  await passa(page, 0);
  await dedos.poe(1, ".t-alav");
  // Adds up to -25, -50, 10 and 30. The finger ends well below its start, but the gesture has
  // already made its one shift up.
  for (const dy of [-25, -25, 60, 20]) await dedos.arrasta(1, dy);
  await dedos.tira(1);
  expect(await feitas()).toEqual(["sobe"]);

  await dedos.poe(1, ".t-alav");
  await dedos.arrasta(1, 30);
  await dedos.tira(1);
  expect(await feitas()).toEqual(["desce"]);

  // A short touch without any movement counts as a shift up; the one below, held for 400 ms,
  // counts as nothing.
  await dedos.poe(1, ".t-alav");
  await dedos.tira(1);
  expect(await feitas()).toEqual(["sobe"]);

  await dedos.poe(1, ".t-alav");
  await passa(page, 400);
  await dedos.tira(1);
  expect(await feitas()).toEqual([]);
  await fecha();
});

test("every control is large enough for a thumb and inside the screen", async () => {
  const { page, fecha } = await noStage();
  const ruins = await page.evaluate(() => {
    const { OPC, renderUI } = window.rq;
    const ruins: string[] = [];
    for (const ctlToque of ["pedais", "botoes"] as const) {
      for (const tamToque of ["p", "m", "g"] as const) {
        // Two kinds of controls in three sizes make six layouts, each drawn anew before it is
        // measured.
        Object.assign(OPC, { ctlToque, tamToque });
        renderUI();
        for (const botao of document.querySelectorAll(".toque > button, .acoes-c > button")) {
          const { width: w, height: h, left, top, right, bottom } = botao.getBoundingClientRect();
          const dentro = left >= 0 && top >= 0 && right <= innerWidth && bottom <= innerHeight;
          // A button of width 0 isn't shown and is left out. The others need 40 by 40 and all four
          // edges on the screen; what fails is listed with its layout, so the message names it.
          if (w && (w < 40 || h < 40 || !dentro)) ruins.push(`${ctlToque} ${tamToque} ${botao.className} ${w}x${h}`);
        }
      }
    }
    return ruins;
  });
  expect(ruins).toEqual([]);
  await fecha();
});
