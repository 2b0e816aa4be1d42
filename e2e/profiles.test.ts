import { afterAll, beforeAll, expect, test } from "vitest";
import type { Page } from "playwright-core";
import { abreNavegador, type Navegador } from "../tools/browser";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

const toasts = (page: Page): Promise<string[]> => page.locator("#toasts .toast").allTextContents();

const comecaJogo = (page: Page): Promise<void> =>
  page.evaluate(() => {
    const { modalPerfis, novoJogo } = window.rq;
    novoJogo({ nome: "José", apelido: "Zé", numero: 12, visual: {} });
    modalPerfis();
  });

test("an empty profile is free, and another one can be erased", async () => {
  const { page, fecha } = await navegador.abre();
  await comecaJogo(page);
  // A locator searches again at each use, so the same helper still works after the window has been
  // closed and drawn anew.
  const linha = (nome: string) => page.locator("#modal .linha", { hasText: nome });
  // The profile in use has no buttons at all, not even the one to erase it. That one is pressed
  // further down, after the change to Perfil 3.
  expect(await linha("Perfil 1").getByRole("button").count()).toBe(0);
  expect(await linha("Perfil 3").textContent()).toContain("Vazio (perfil livre)");
  await linha("Perfil 3").getByRole("button", { name: "Selecionar" }).click();
  // Choosing an empty profile changes the slot and leaves no game loaded.
  expect(await page.evaluate(() => [window.rq.SLOT, window.rq.S])).toEqual(["save_3", null]);

  await page.evaluate(() => window.rq.modalPerfis());
  await linha("Perfil 1").getByTitle("Apagar save").click();
  await page.getByRole("button", { name: "Apagar" }).click();
  expect(await linha("Perfil 1").textContent()).toContain("Vazio (perfil livre)");
  await fecha();
});

test("the phone app hands the backup over through its bridge and gets lost options back", async () => {
  const { page, fecha } = await navegador.abre({
    // The bridge has to exist before the game's first script runs, so it goes in as an init script
    // and not after the page has opened.
    antes: (page) =>
      page.addInitScript(() => {
        // What the app has kept. Writing and erasing do nothing below, so these options stay as
        // they are whatever the game does with them.
        const guardadas: Record<string, string> = { rq2_opcoes: '{"v5":true,"chat":0}' };
        // The same array is put on window, which lets the test count from outside what entrega was
        // given.
        const entregues: string[] = [];
        Object.assign(window, {
          entregues,
          rqCelular: {
            nativo: () => true,
            sistema: () => "android",
            preferencias: {
              chaves: async () => Object.keys(guardadas),
              le: async (k: string) => guardadas[k],
              grava: async () => {},
              apaga: async () => {},
            },
            arquivos: { entrega: async (nome: string) => entregues.push(nome) },
          },
        });
      }),
  });
  expect(await page.evaluate(() => window.rq.OPC.chat)).toBe(0);
  await comecaJogo(page);
  await page.getByRole("button", { name: "Baixar backup" }).click();
  await expect.poll(() => toasts(page)).toContain("Arquivo de save exportado com sucesso!");
  expect(await page.evaluate(() => (window as unknown as { entregues: string[] }).entregues)).toHaveLength(1);
  await fecha();
});
