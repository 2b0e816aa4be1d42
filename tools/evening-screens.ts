/*
 * Plays a new driver's first evening through the page's own buttons and turns its named steps into
 * screens to photograph. The steps form one chain, each starting where the one before it ended, so
 * their order matters. A screen doesn't build on the picture before it: it replays the chain from
 * the start up to its own step.
 */
import type { Page } from "playwright-core";
import { passaDoPrologo, pulaCenas } from "./browser";
import type { TelaFotografada } from "./screens";

const botao = (page: Page, nome: string | RegExp) => page.getByRole("button", { name: nome }).first();

/** A new driver's first evening, press by press. What has a name is photographed; the rest leads there. */
const PASSOS: readonly { tela?: string; vai(page: Page): Promise<unknown> }[] = [
  {
    async vai(page) {
      await botao(page, "Jogar").click();
      await page.getByLabel("Seu nome").fill("Ana Souza");
      await botao(page, "Laranja").click();
      await botao(page, /^Começar a história/).click();
      await pulaCenas(page);
      await passaDoPrologo(page);
      await botao(page, /^Calendário/).click();
      await botao(page, "Aceitar o racha").click();
      await botao(page, "Assistido").click();
    },
  },
  {
    tela: "passada",
    async vai(page) {
      await botao(page, "Alinhar direto").click();
      await page.keyboard.down("Space");
      // Looks at the tree once a frame, so that Space is let go as soon as it reaches 6.
      await page.waitForFunction(() => window.rq.race!.tree === 6, null, { polling: "raf" });
      await page.keyboard.up("Space");
      await page.waitForFunction(() => window.rq.race!.s.x > 30);
    },
  },
  {
    tela: "dia-seguinte",
    async vai(page) {
      // Over the line at once, at a speed that is soon braked away.
      await page.evaluate(() => Object.assign(window.rq.race!.s, { x: window.rq.race!.dist - 2, v: 12, ww: 40 }));
      await page.locator(".timeslip").waitFor();
      await botao(page, "Voltar ao posto").click();
    },
  },
  {
    tela: "menu",
    async vai(page) {
      await botao(page, "Fechar").click();
      await botao(page, "MENU").click();
    },
  },
  { tela: "dormir", vai: (page) => botao(page, /^Dormir/).click() },
];

export const PRIMEIRA_NOITE: readonly TelaFotografada[] = PASSOS.flatMap(({ tela }, n) =>
  tela
    ? {
        nome: "noite-" + tela,
        async vai(page) {
          // The index counts unnamed steps too, so none is skipped: "menu" is at 3 and runs steps
          // 0 to 3.
          for (const { vai } of PASSOS.slice(0, n + 1)) await vai(page);
          await page.waitForTimeout(800);
        },
      }
    : [],
);
