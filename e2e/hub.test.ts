/*
 * Checks the garage hub around a new game: its layout, its warnings, its windows, sleeping, the
 * map and the mission board. Each test opens its own page through the helper below, so changes to
 * the save, the hooks or the clock end with that page. Tests bring about a state directly through
 * the game's global object, then press what a player would press and read the page or the save.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Abertura, type Navegador } from "../tools/browser";
import { passa, solta } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** A new game in its garage, with a board so that a step leads somewhere. */
async function naGaragem(o?: Abertura) {
  const aberto = await navegador.abre(o);
  await aberto.page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    // The hook is replaced by one that does nothing, which gives the game a place to call without
    // starting a training run.
    rq.ganchos.entrarTreino = () => {};
    rq.irModo("hub");
  });
  return aberto;
}

const cartao = (page: Page) => page.locator(".passo.alto");

// The gate's pair holds its left and right edges in pixels. In both sizes it is 44 wide and ends 2
// short of the window's edge: 1366 - 1364 and 1920 - 1918.
test.each([
  { largura: 1366, altura: 768, portao: [1320, 1364], mapaPisca: true },
  { largura: 1920, altura: 1080, portao: [1874, 1918], mapaPisca: false },
])("the way out is marked where it can be seen: $largura x $altura", async ({ largura, altura, portao, mapaPisca }) => {
  const { page, fecha } = await naGaragem({ contexto: { viewport: { width: largura, height: altura } } });
  const caixa = (await page.locator('[data-obj="portao"]').boundingBox())!;
  expect([caixa.x, caixa.x + caixa.width].map(Math.round)).toEqual(portao);
  // Exactly one of the two is marked: the map button in the smaller window, the gate itself in the
  // larger one.
  expect(await page.locator(".guia-btn").count()).toBe(mapaPisca ? 1 : 0);
  expect(await page.locator('[data-obj="portao"].guia').count()).toBe(mapaPisca ? 0 : 1);
  await fecha();
});

test("the card warns of a part only once it is worn", async () => {
  const { page, fecha } = await naGaragem();
  // The condition is written straight into the current car, then the hub is drawn again so that
  // the card shows it.
  const comPneu = (v: number) =>
    page.evaluate((v) => {
      window.rq.setCond(window.rq.S.cur, "pneu", v);
      window.rq.renderUI();
    }, v);
  await comPneu(35);
  expect(await cartao(page).textContent()).not.toContain("⚠");
  // The limit itself still counts as good: 35 gives no warning, 34.9 does.
  await comPneu(34.9);
  expect(await cartao(page).textContent()).toContain("⚠ Pneu gasto");
  await fecha();
});

test("a window that nobody fills leaves the plain hub, built once", async () => {
  const { page, erros, fecha } = await naGaragem();
  // Plain objects inherit a member called "constructor", so a careless lookup by id would find
  // something there although no such window exists.
  for (const id of ["nada", "constructor"]) {
    await page.evaluate((id) => window.rq.abrir(id), id);
    expect(await page.locator("#s-din").count()).toBe(1);
    expect(await page.evaluate(() => window.rq.janela)).toBeNull();
  }
  expect(erros).toEqual([]);
  await fecha();
});

test("a failing neighbour costs its own part of the hub only", async () => {
  const { page, fecha } = await naGaragem();
  await page.evaluate(() => {
    const { rq } = window;
    // Two neighbours are broken at once: the window's drawing and the hook that lists what is
    // active. The hub has to draw its menu and map buttons regardless.
    rq.JANELAS["missoes"] = {
      tit: "Missões",
      render: () => {
        throw new Error("sem missões");
      },
    };
    rq.ganchos.ativas = () => {
      throw new Error("sem missões");
    };
    rq.renderUI();
  });
  await page.getByRole("button", { name: "MENU" }).waitFor();
  await page.getByRole("button", { name: "MAPA", exact: true }).waitFor();
  // Opening the broken window itself must still leave a way to close it and return.
  await page.evaluate(() => window.rq.abrir("missoes"));
  await page.getByRole("button", { name: "Fechar", exact: true }).click();
  await page.getByRole("button", { name: "MENU" }).waitFor();
  await fecha();
});

test("a night's sleep greets first, then tells what the day brought", async () => {
  const { page, erros, fecha } = await naGaragem({ janela: "celular" });
  await page.evaluate(() => {
    // The game is on day 1, so a delivery due on day 2 is announced for tomorrow and arrives with
    // one sleep.
    window.rq.S.entregas = [{ dia: 2, n: 1, itens: [{ cat: "pneu", id: "radial" }] }];
  });
  await page.getByRole("button", { name: "MENU" }).tap();
  await page.getByText("Passa para o dia seguinte").tap();
  await page.getByText("Chega 1 item da Internet amanhã").waitFor();
  await page.getByRole("button", { name: "Dormir", exact: true }).tap();
  // The list is compared in order, so the greeting has to come before the parcel.
  expect(await page.locator(".toast").allTextContents()).toEqual([
    "Bom dia! Dia 2.",
    "Chegou encomenda: 1 item no estoque",
  ]);
  expect(await page.locator("#s-dia").textContent()).toBe("2");
  expect(erros).toEqual([]);
  await fecha();
});

test("the map leads back to where it was entered, and its places are no objects of the save", async () => {
  const { page, erros, fecha } = await naGaragem();
  await page.getByRole("button", { name: "MAPA", exact: true }).click();
  await page.locator('[data-lugar="autodromo"]').click();
  await page.getByRole("heading", { name: "Autódromo" }).waitFor();
  await page.getByRole("button", { name: "MAPA", exact: true }).click();
  // Travelling to the map while already on it must not make the map its own way back: the button
  // still leads to the track.
  await page.evaluate(() => window.rq.viajar("mapa"));
  await page.getByRole("button", { name: "◀ Voltar" }).click();
  // The place pressed on the map left no entry among the used objects.
  expect(await page.evaluate(() => [window.rq.local, window.rq.S.usouObj])).toEqual(["autodromo", {}]);
  expect(erros).toEqual([]);
  await fecha();
});

test("a double press ends with the window that it closes or opens", async () => {
  const { page, fecha } = await naGaragem();
  // The second press of the double click falls on whatever the first one brought up, and must not
  // choose a place there.
  await page.getByRole("button", { name: "MAPA", exact: true }).dblclick();
  expect(await page.evaluate(() => window.rq.local)).toBe("mapa");
  await page.evaluate(() => window.rq.abrir("carros"));
  await page.getByRole("button", { name: "Fechar", exact: true }).dblclick();
  expect(await page.evaluate(() => [window.rq.janela, window.rq.modalAberto()])).toEqual([null, false]);
  await fecha();
});

test("what came under a hammering finger takes no press before the finger rests", async () => {
  const { page, fecha } = await naGaragem();
  await passa(page, 0);
  // Six presses, 150 ms apart on a clock that the test moves. The shield is asked for once, in the
  // first round, so its presence after 900 ms comes from the presses that followed; it goes once
  // time runs freely and nobody presses.
  for (let i = 0; i < 6; i++) {
    await page.evaluate((i) => {
      const aqui = { clientX: 200, clientY: 200, bubbles: true };
      // The press is sent to whatever lies on top at that point, as a finger's would be.
      document.elementFromPoint(200, 200)!.dispatchEvent(new PointerEvent("pointerdown", aqui));
      if (i === 0) window.rq.ignoraToques();
    }, i);
    await passa(page, 150);
  }
  expect(await page.locator("#escudo").count()).toBe(1);
  await solta(page);
  await page.locator("#escudo").waitFor({ state: "detached" });
  await fecha();
});

test("a driver with a blown tyre and no money is back in the race from the board", async () => {
  const { page, erros, fecha } = await naGaragem();
  await page.evaluate(() => {
    const { rq } = window;
    rq.marcaPneu(rq.S.cur, "T", "estourado");
    rq.S.money = 0;
    rq.S.flags["ato1"] = true;
    rq.abrir("quadro", { filtro: "rua" });
  });
  // A locator looks the button up anew at each use, so the same one serves after the board is
  // opened again.
  const racha = page.getByRole("button", { name: "Aceitar o racha" }).first();
  expect(await racha.isDisabled()).toBe(true);
  await page.getByRole("button", { name: "Ir para lá" }).click();
  // Without money the repair asks for nothing, which keeps a broke player from being stuck.
  await page.getByRole("button", { name: "Pagar R$ 0" }).click();
  await page.evaluate(() => window.rq.abrir("quadro", { filtro: "rua" }));
  expect(await racha.isEnabled()).toBe(true);
  expect(await page.locator("#missao-atual").count()).toBe(0);
  expect(erros).toEqual([]);
  await fecha();
});
