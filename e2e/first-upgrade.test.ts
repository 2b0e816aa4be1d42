/*
 * Follows a new player's first purchase, a turbo, and checks that the shop's promise comes true on
 * the strip. It runs twice side by side, by thumb with delivery the next day and by keyboard with
 * the courier. The way of pressing is passed in as a function, so both runs share the same steps.
 * The workshop's figures are read before and after fitting, then a run is driven and held against
 * the old time.
 */
import type { Locator, Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador } from "../tools/browser";
import { quando, sossego } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** Presses what is named, by thumb or with the keyboard alone. */
type Escolhe = (alvo: Locator) => Promise<unknown>;

/**
 * Walks the focus with Tab until it stands on the target, then presses Enter. It looks before it
 * tabs, so a target that already has the focus is taken at once. After 80 tries it throws, since a
 * button the keyboard can't reach is a failure.
 */
const comTab: Escolhe = async (alvo) => {
  await alvo.waitFor();
  await sossego(alvo.page());
  for (let i = 0; i < 80; i++) {
    if (await alvo.evaluate((e) => e === document.activeElement)) return alvo.page().keyboard.press("Enter");
    await alvo.page().keyboard.press("Tab");
  }
  throw new Error(`O teclado não chega a ${alvo}`);
};

const comDedo: Escolhe = async (alvo) => {
  await alvo.waitFor();
  // The list may be drawn anew just then: it has no size for a moment.
  const lado = async (): Promise<number> => {
    // An element that is being redrawn has no box and counts as 0 by 0, so the poll tries again.
    // The shorter side decides: 60 by 39.6 rounds to 40 and passes.
    const { width = 0, height = 0 } = (await alvo.boundingBox()) ?? {};
    return Math.round(Math.min(width, height));
  };
  await expect.poll(lado, { message: String(alvo) }).toBeGreaterThanOrEqual(40);
  return alvo.tap();
};

const botao = (page: Page, nome: string | RegExp) => page.getByRole("button", { name: nome }).first();

/** What the workshop says of the car once it has worked it out. */
async function ficha(page: Page): Promise<{ cv: number; et: number }> {
  const numeros = page.locator(".ofx-numeros");
  // The time is the sign that the figures have been worked out; reading them earlier could catch a
  // placeholder.
  await numeros.getByText(/^\d+,\d+ s$/).waitFor();
  const [cv, , et] = await numeros.locator("b").allTextContents();
  // "98 cv" becomes 98, as parseInt stops at the space. The time has a decimal comma, so "16,4 s"
  // is turned into "16.4 s" first and read as 16.4.
  return { cv: Number.parseInt(cv, 10), et: Number.parseFloat(et.replace(",", ".")) };
}

/** A run down the strip, driven with a still foot. */
async function corre(page: Page, escolhe: Escolhe): Promise<number> {
  await page.evaluate(() => window.rq.abrirCorrida({ tipo: "treino", local: "pista" }));
  await escolhe(botao(page, "Assistido"));
  await escolhe(botao(page, "Alinhar direto"));
  await quando(page, () => window.rq.race?.tree === 2);
  // Throttle and clutch are held together while the lights run, and only the clutch is let go when
  // tree reaches 6. Setting the keys in the state makes the launch the same for both ways of
  // pressing.
  await page.evaluate(() => Object.assign(window.rq.keys, { clutch: true, throttle: true }));
  await quando(page, () => window.rq.race!.tree === 6);
  await page.evaluate(() => Object.assign(window.rq.keys, { clutch: false }));
  await quando(page, () => !!window.rq.race!.s.t201 || !!window.rq.race!.s.broke);
  // A car that breaks also ends the wait but has no time, and 99 then fails the comparison with
  // the old one.
  return page.evaluate(() => window.rq.race!.s.t201 ?? 99);
}

test.concurrent.each<{ como: string; janela: Janela; escolhe: Escolhe; entrega: "amanhã" | "motoboy" }>([
  { como: "thumb", janela: "celular", escolhe: comDedo, entrega: "amanhã" },
  { como: "keyboard", janela: "notebook", escolhe: comTab, entrega: "motoboy" },
])(
  "a new player's first upgrade, by $como",
  async ({ janela, escolhe, entrega }) => {
    const { page, erros, fecha } = await navegador.abre({ janela });
    await page.evaluate(() => {
      window.rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      window.rq.irModo("hub");
    });

    // Three presses from the garage to the shelf.
    await escolhe(botao(page, /^Fernão/));
    await escolhe(page.getByRole("tab", { name: "Turbo e escape" }));
    await escolhe(botao(page, "Turbo ou compressor"));
    const antes = await ficha(page);
    const linha = page.locator(".linha.peca").filter({ hasText: "Turbina 47 mm" });
    const ganho = Number(/\+(\d+) cv/.exec((await linha.getByText(/^\+\d+ cv$/).textContent())!)![1]);
    expect(ganho).toBeGreaterThan(10);
    // The row has to begin at least 40 pixels above the lower edge, so the player sees it without
    // scrolling.
    expect(await linha.evaluate((e) => e.getBoundingClientRect().y)).toBeLessThan(page.viewportSize()!.height - 40);

    // Price and gain are told before anything is paid.
    await escolhe(linha.getByRole("button", { name: "R$ 2.600" }));
    const dialogo = page.locator("#modal");
    expect(await dialogo.textContent()).toContain(`+${ganho} cv`);
    const caixa = () => page.evaluate(() => window.rq.S.money);
    expect(await caixa()).toBe(3000);
    if (entrega === "amanhã") {
      await escolhe(dialogo.getByRole("button", { name: /^Amanhã/ }));
      // 3000 less the price of 2600. The courier costs extra, so the other branch expects less
      // than 400.
      expect(await caixa()).toBe(400);
      await linha.getByText("Pedido a caminho").waitFor();
      await escolhe(botao(page, "Fechar"));
      await escolhe(botao(page, /^Casa/));
      await escolhe(dialogo.getByRole("button", { name: "Dormir" }));
      await escolhe(botao(page, /^Fernão/));
      // The locator is looked up anew at each use, so it finds the row again although the window
      // was closed and reopened overnight.
      await escolhe(linha.getByRole("button", { name: "Instalar" }));
    } else {
      await escolhe(dialogo.getByRole("button", { name: /^Motoboy agora e instala/ }));
      expect(await caixa()).toBeLessThan(400);
    }
    await linha.getByText("Instalada").waitFor();
    // ficha alone would accept the old figures, which have the right form too, so the old power
    // must be gone first.
    await page.waitForFunction(
      (cv) => !document.querySelector(".ofx-numeros")?.textContent?.includes(`${cv} cv`),
      antes.cv,
    );
    const depois = await ficha(page);
    // The power on the sheet has to rise by exactly what the shelf promised.
    expect(depois.cv - antes.cv).toBe(ganho);
    expect(depois.et).toBeLessThan(antes.et - 0.5);

    // The car as it was could not have done it, whoever drives.
    await escolhe(botao(page, "Fechar"));
    expect(await corre(page, escolhe)).toBeLessThan(antes.et - 0.2);
    expect(erros).toEqual([]);
    await fecha();
  },
  180_000,
);
