/*
 * Describes screenshots of the night meet, of arrivals with a trailer and of the workshop at
 * night. Most start from `naNoiteDoEncontro`, which sets up a new game on day 5; the scene is then
 * started in the page and left to run for a fixed time before `vai` ends. `comCarretinha` adds to
 * a game that already exists, so it has to come after that.
 */
import type { Page } from "playwright-core";
import type { TelaFotografada } from "./screens";

/** The first night with a meet, on slick tyres. */
const naNoiteDoEncontro = (page: Page): Promise<void> =>
  page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana Souza", apelido: "Ana Faísca", numero: 77, visual: rq.padraoJogador() });
    Object.assign(rq.S, { dia: 5, criado: 1, ato: 2, nivel: 4, money: 60_000, famaRua: 30 });
    rq.buildOf("fernao").pneu = "slick";
    rq.irModo("hub");
  });

/** The garage has a trailer, and a car that pulls it. */
export const comCarretinha = (page: Page): Promise<void> =>
  page.evaluate(() => {
    const { rq } = window;
    rq.levaCarroNovo("imperial_cupe");
    rq.buildOf("imperial_cupe").engate = "bola";
    // `cur` is set after the second car has been brought in, so that "fernao" is the current car
    // whatever bringing it in did.
    Object.assign(rq.S, { carretinha: "prancha", cur: "fernao" });
  });

/** Two seconds into the scene of the arrival. */
const chegada = (nome: string, vai: () => void): TelaFotografada => ({
  nome,
  vai: async (page) => {
    await naNoiteDoEncontro(page);
    await comCarretinha(page);
    // The function runs in the page and can reach only what is there, such as `window.rq`. The
    // trailer has to be in the garage by then, since this call starts the scene.
    await page.evaluate(vai);
    await page.waitForTimeout(2800);
  },
});

export const DA_CIDADE: readonly TelaFotografada[] = [
  {
    nome: "encontro",
    vai: async (page) => {
      await naNoiteDoEncontro(page);
      await page.evaluate(() => {
        window.rq.irAoPatio();
        window.rq.alternaCapo();
      });
      await page.waitForTimeout(4000);
    },
  },
  {
    nome: "encontro-fim",
    vai: async (page) => {
      await naNoiteDoEncontro(page);
      await page.evaluate(() => {
        window.rq.irAoPatio();
        window.rq.poePatioSel(1);
        window.rq.fecharNoite();
      });
      await page.waitForTimeout(4000);
    },
  },
  {
    nome: "encontro-patio-vazio",
    vai: async (page) => {
      await naNoiteDoEncontro(page);
      await page.evaluate(() => {
        // Replaces day 5 before the yard is entered; afterwards the scene would already have been
        // started for the old day.
        window.rq.S.dia = 7;
        window.rq.irAoPatio();
      });
      await page.waitForTimeout(500);
    },
  },
  chegada("chegada-no-encontro", () => window.rq.irAoPatio()),
  chegada("chegada-na-pista", () => window.rq.abrirCorrida({ tipo: "treino", local: "pista" })),
  {
    nome: "cidade-oficina-noite",
    vai: async (page) => {
      await naNoiteDoEncontro(page);
      await page.evaluate(() => {
        const { rq } = window;
        // Looks for the first night from day 5 on instead of naming one, so the picture doesn't
        // depend on which days the weather makes dark. Day 5 itself stays if it is a night.
        while (!rq.climaDoDia(rq.S.dia).noite) rq.S.dia++;
        rq.viajar("oficina");
      });
      await page.waitForTimeout(4000);
    },
  },
];
