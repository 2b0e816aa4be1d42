/*
 * Lists the menu pictures: settings, credits, news, hints and the guide. An entry's `vai` brings a
 * freshly opened page to its screen and then waits a moment for it to settle. Screens that need a
 * running game start one through `jogoNovo`; the others go on from the title.
 */
import type { Page } from "playwright-core";
import type { TelaFotografada } from "./screens";

const parada = (page: Page): Promise<void> => page.waitForTimeout(600);

const jogoNovo = (page: Page): Promise<void> =>
  page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
    rq.irModo("hub");
  });

const config = (aba: string): TelaFotografada => ({
  nome: `config-${aba}`,
  vai: async (page) => {
    await jogoNovo(page);
    await page.evaluate((aba) => {
      window.rq.abrir("config");
      window.rq.abrirAbaConfig(aba);
    }, aba);
    await parada(page);
  },
});

/**
 * No game is started, as the credits are reached straight from the title. `aba` is the label on
 * the tab, while `nome` just names the picture.
 */
const creditos = (nome: string, aba: string): TelaFotografada => ({
  nome: `creditos-${nome}`,
  vai: async (page) => {
    await page.evaluate(() => window.rq.irModo("creditos"));
    await page.getByRole("tab", { name: aba }).click();
    await parada(page);
  },
});

/** A hint over the window that it explains. */
const dica = (nome: string, janela: string | null): TelaFotografada => ({
  nome: `dica-${nome}`,
  abertura: { antes: (page) => page.addInitScript("window.__forcaDicas = true") },
  vai: async (page) => {
    await jogoNovo(page);
    // With `null` no window is opened, and the hint of the garage itself is shown. The wait for
    // `.ensina` below fails if no hint turns up, so a picture without one is not taken.
    if (janela) await page.evaluate((janela) => window.rq.abrir(janela), janela);
    await page.locator(".ensina").waitFor();
    await parada(page);
  },
});

export const DOS_MENUS: readonly TelaFotografada[] = [
  {
    nome: "config-do-titulo",
    vai: async (page) => {
      await page.locator("#m-opcoes").click();
      await parada(page);
    },
  },
  config("jogo"),
  config("controles"),
  config("tela"),
  config("conta"),
  creditos("equipe", "Equipe"),
  creditos("jogo", "O jogo"),
  creditos("devlog", "Devlog"),
  creditos("futuro", "Onde queremos chegar"),
  {
    nome: "novidades",
    vai: async (page) => {
      await page.locator(".t2-versao").click();
      await parada(page);
    },
  },
  dica("garagem", null),
  dica("oficina", "oficina"),
  {
    nome: "guia",
    vai: async (page) => {
      await jogoNovo(page);
      await page.evaluate(() => window.rq.abrir("guia", { topico: "bicos" }));
      await parada(page);
    },
  },
];
