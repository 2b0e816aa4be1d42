/*
 * Brings a page to the states of the dyno room that are to be photographed. Three helpers do the
 * groundwork: one opens the room with a new player, one clicks a pull through to its report, and
 * one drives a tuned car on the roller. The entries of the exported list combine them and then
 * wait a little for the picture to settle. What is passed to evaluate runs inside the page, so it
 * sees just the page's globals and the argument handed over.
 */
import type { Page } from "playwright-core";
import type { AbaRef } from "../src/dyno";
import type { TelaFotografada } from "./screens";

/** A new player with the uncle's car in the dyno room; no mission waits for a pull. */
export const noDinamometro = (page: Page): Promise<void> =>
  page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
    rq.S.mis = {};
    rq.irModo("hub");
    rq.abrir("dyno");
  });

/** Skips the pull to its end. */
export const puxaAteOFim = async (page: Page): Promise<void> => {
  // The dyno window has to be open already. The first click starts the pull, the second one on the
  // big screen cuts it short, and the report's arrival ends the wait.
  await page.locator(".dino-puxar").click();
  await page.waitForTimeout(200);
  await page.locator(".dino-telao").click();
  await page.locator(".dino-rel").waitFor();
};

/** A strong injected turbo car that is driven on the roller, `s` seconds of game time after it was put in gear. */
export const noRolo = (page: Page, s: number): Promise<void> =>
  page.evaluate((s) => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
    rq.S.mis = {};
    const b = rq.buildOf("fernao");
    const pecas = { alim: "inj", ecu: "m2", ign: "bobinas", bomba: "alta", turbo: "t50", wg: "m07", ic: "front" };
    Object.assign(b, pecas, { bicos: "b60", internos: "forj4", emb: "cer" });
    // The default tune is worked out from the build, so the parts have to be in it first.
    rq.S.tunes.fernao = rq.defaultTune("fernao", b);
    rq.irModo("hub");
    rq.abrir("dyno");
    rq.dinoManualLigar(true);
    rq.dinoMarcha(1);
    rq.keys.throttle = true;
    // Steps the simulation directly, without waiting for real time: 5 s are 300 steps of 1/60 s.
    for (let i = 0; i < s * 60; i++) {
      const D = rq.dinoMan!;
      // Shifts above 5200 rpm while the gear is below 3, so third is held to the end.
      if (D.marcha < 3 && D.s.we * rq.RPM_POR_RAD > 5200) rq.dinoMarcha(1);
      rq.passoDino(1 / 60);
    }
  }, s);

const referencia = (aba: AbaRef): TelaFotografada => ({
  nome: "referencia-" + aba,
  vai: async (page) => {
    await page.evaluate((aba) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      rq.irModo("hub");
      rq.abrir("referencia", { aba });
    }, aba);
    // Waits up to a minute for the blinking mark to go.
    await page.waitForFunction(() => !document.querySelector(".refj .pisca"), null, { timeout: 60_000 });
    await page.waitForTimeout(200);
  },
});

export const DO_DINO: readonly TelaFotografada[] = [
  {
    nome: "dino-nos-rolos",
    vai: async (page) => {
      await noDinamometro(page);
      // The live engine bay takes its time.
      await page.waitForTimeout(2500);
    },
  },
  {
    nome: "dino-puxando",
    vai: async (page) => {
      await noDinamometro(page);
      await page.locator(".dino-puxar").click();
      await page.waitForTimeout(1800);
    },
  },
  {
    nome: "dino-relatorio",
    vai: async (page) => {
      await noDinamometro(page);
      await puxaAteOFim(page);
      await page.locator(".dino-rel footer .btn", { hasText: "Ver o carro" }).click();
      // Changes the tune between two pulls, so that the second report comes from other settings
      // than the first. The refresh follows because the values are written straight into the
      // state.
      await page.evaluate(() => Object.assign(window.rq.S.tunes.fernao, { gic: 140, ponto: 14 }));
      await page.evaluate(() => window.rq.refresh());
      await puxaAteOFim(page);
      await page.waitForTimeout(300);
    },
  },
  {
    nome: "dino-manual",
    vai: async (page) => {
      await noRolo(page, 5);
      await page.waitForTimeout(300);
    },
  },
  {
    nome: "dino-datalogger",
    vai: async (page) => {
      await noRolo(page, 12);
      await page.evaluate(() => {
        const { rq } = window;
        rq.keys.throttle = false;
        // Another 2 s with the throttle closed: with the 12 s before, 14 s of game time have run
        // when the log opens.
        for (let i = 0; i < 120; i++) rq.passoDino(1 / 60);
        rq.dinoAbreLog(true);
      });
      await page.waitForTimeout(300);
    },
  },
  referencia("acerto"),
  referencia("preparo"),
];
