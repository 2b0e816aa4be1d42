/*
 * Checks the frame around the game: fitting the picture to the window, going back, redrawing,
 * reporting errors and taming the wheel. Each test gets a fresh page from a shared browser.
 * Several replace functions in rq.ganchos, the hooks through which the shell reaches the rooms,
 * and keep a record on window; chamadas() reads such a list back, so both the calls and their
 * order can be compared.
 */
import type { Page } from "playwright-core";
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { abreNavegador, type JogoAberto, type Navegador } from "../tools/browser";

let navegador: Navegador;
let jogo: JogoAberto;
let page: Page;

beforeAll(async () => {
  navegador = await abreNavegador();
});
beforeEach(async () => {
  jogo = await navegador.abre();
  page = jogo.page;
});
afterEach(() => jogo.fecha());
afterAll(() => navegador?.fecha());

/** What the game asked of rooms that this test stands in for. */
const chamadas = (): Promise<string[]> => page.evaluate(() => (window as unknown as { chamadas: string[] }).chamadas);

test("the virtual screen follows the window", async () => {
  // The mode is set before the resize event is sent, as the placement depends on both. Sending it
  // by hand also covers a second measurement at the same size, where the browser would report no
  // change. "volta" takes a point to the screen and back and must give the same point.
  const mede = async (width: number, height: number, modo: "titulo" | "corrida" = "titulo") => {
    await page.setViewportSize({ width, height });
    return page.evaluate((modo) => {
      window.rq.poeModo(modo);
      window.dispatchEvent(new Event("resize"));
      const { VW, tela, telaDe, virtualDe } = window.rq;
      const volta = virtualDe(...telaDe(123, 45)).map(Math.round);
      const topo = document.documentElement.style.getPropertyValue("--topo-hud");
      return { VW, largura: tela.width, canto: telaDe(0, 0).map(Math.round), volta, topo };
    }, modo);
  };
  // The numbers fit a virtual height of 360: 844 / 390 * 360 gives 779, and the canvas has twice
  // that. For 2560 x 720 the same sum gives 1280, but the width stops at 980; the scale is then
  // 2560 / 980, the picture about 940 high, and (720 - 940) / 2 puts its top at -110.
  expect(await mede(844, 390)).toMatchObject({ VW: 779, largura: 1558, topo: "41px", volta: [123, 45] });
  expect(await mede(2560, 720)).toMatchObject({ VW: 980, canto: [0, -110] });
  // Here the sum gives 180 and the width is held at 480. At a scale of 400 / 480 the picture is
  // 300 high, so (800 - 300) / 2 leaves 250 above it. In a race the same window shows it larger,
  // running 120 pixels past the left edge.
  expect(await mede(400, 800)).toMatchObject({ VW: 480, canto: [0, 250] });
  expect(await mede(400, 800, "corrida")).toMatchObject({ VW: 480, canto: [-120, 80] });
});

test("the rotation notice goes away for good", async () => {
  await page.setViewportSize({ width: 400, height: 800 });
  await page.getByRole("button", { name: "Continuar assim mesmo" }).click();
  expect(await page.locator("#girar").isVisible()).toBe(false);
  await page.reload();
  // Waits until the game is open again, or the notice could be found hidden merely because nothing
  // had been set up yet.
  await page.waitForFunction(() => window.rqJogo?.aberto);
  expect(await page.locator("#girar").isVisible()).toBe(false);
});

test("back closes one thing at a time", async () => {
  await page.evaluate(() => {
    const { rq } = window;
    const chamadas: string[] = [];
    Object.assign(window, { chamadas });
    Object.assign(rq.ganchos, {
      renderHub: () => {},
      desenhaLugar: () => {},
      menuJogo: () => chamadas.push("menu"),
      abrirTitulo: () => chamadas.push("título"),
    });
    // Two things now lie on top of each other, the garage window and a dialog above it, and each
    // Escape may take away just one.
    rq.abrir("garagem", { aba: 1 });
    rq.modal("Oi", "<b>texto</b>", [{ t: "Certo", pri: true }], () => chamadas.push("dispensado"));
  });
  // The markup in the dialog's text must appear as plain characters, so no b element may exist.
  expect(await page.locator("#modal b").count()).toBe(0);
  const depois = async () => [await page.evaluate(() => window.rq.janela), await page.locator("#modal").isVisible()];
  await page.keyboard.press("Escape");
  expect(await depois()).toEqual(["garagem", false]);
  // A held key acts once.
  await page.keyboard.down("Escape");
  await page.keyboard.down("Escape");
  await page.keyboard.up("Escape");
  expect(await depois()).toEqual([null, false]);
  // A repeat that counted would have found nothing left to close and added "menu" to this list.
  expect(await chamadas()).toEqual(["dispensado"]);
  await page.keyboard.press("Escape");
  await page.evaluate(() => window.rq.irModo("creditos"));
  // The platform's own way back must lead out of the credits to the title, as the key would.
  await page.evaluate(() => window.rq.Plataforma.voltar?.());
  expect(await chamadas()).toEqual(["dispensado", "menu", "título"]);
});

test("the pit box keeps the garage's windows shut, and the race is left by its own rules", async () => {
  await page.evaluate(() => {
    const { rq } = window;
    const chamadas: string[] = [];
    // The hook hands out this very object, so the changes to box and fase below are seen by the
    // next call of voltar.
    const corrida = { fase: "lobby", box: true, livre: false, faixa: false, resultado: false };
    Object.assign(window, { chamadas, corrida });
    Object.assign(rq.ganchos, {
      estadoCorrida: () => corrida,
      tickCorrida: () => {},
      renderCorridaUI: () => {},
      fecharBox: () => chamadas.push("box"),
      desistir: () => chamadas.push("desiste"),
    });
    rq.irModo("corrida");
    // Refused during a race: no window opens and a toast says why.
    rq.abrir("loja");
    rq.voltar();
    corrida.box = false;
    // The first voltar closed the box. With the box gone, the same call in the lobby gives up the
    // race, and once the phase is "run" it does nothing, so the list ends with two entries.
    rq.voltar();
    corrida.fase = "run";
    rq.voltar();
  });
  expect(await page.evaluate(() => [window.rq.modo, window.rq.janela])).toEqual(["corrida", null]);
  expect(await page.locator("#toasts").innerText()).toContain("Isso fica na garagem.");
  expect(await chamadas()).toEqual(["box", "desiste"]);
});

test("a redraw leaves scrolled lists where they were", async () => {
  const rolagem = await page.evaluate(() => {
    const { rq } = window;
    rq.ganchos.renderHub = () => {
      for (let i = 0; i < 2; i++) {
        const conteudo = rq.el("div", { style: { height: "900px" } });
        rq.UI.append(rq.el("div", { class: "jan-corpo", style: { height: "100px", overflow: "auto" } }, conteudo));
      }
    };
    rq.irModo("hub");
    // Queried anew on each call because refresh builds new elements; the old ones would be
    // detached and say nothing about the screen.
    const listas = () => [...rq.UI.querySelectorAll(".jan-corpo")];
    // Just the second list is scrolled, so the result shows that positions are kept per list and
    // not shared between them.
    listas()[1].scrollTop = 150;
    rq.refresh();
    return listas().map((e) => e.scrollTop);
  });
  expect(rolagem).toEqual([0, 150]);
});

test("a drawer that fails every frame is told once, and the game goes on", async () => {
  await page.evaluate(() => {
    const { rq } = window;
    const contagem = { som: 0 };
    Object.assign(window, { contagem });
    // Throws on every frame, with markup in the message to show that the notice prints it as text.
    // The audio hook counts the frames that go on in spite of it.
    rq.ganchos.drawTitulo = () => {
      throw new Error("<img src=x> não desenhou");
    };
    rq.ganchos.audioTick = () => void contagem.som++;
    rq.irModo("titulo");
  });
  await page.waitForFunction(() => (window as unknown as { contagem: { som: number } }).contagem.som > 5);
  // More than five frames have failed by now, yet a single report is expected.
  expect(jogo.erros.filter((e) => e.includes("não desenhou"))).toHaveLength(1);
  const aviso = page.locator("#rq-erro");
  expect(await aviso.innerText()).toContain("Error: <img src=x> não desenhou");
  await aviso.getByRole("button", { name: "Copiar erro" }).click();
  await page.waitForFunction(() => window.RQErro?.copiado);
  const relato = await page.evaluate(() => window.RQErro?.copiado);
  expect(relato).toContain("Ronquel BR v2.0.0 Beta · relato de erro");
  expect(relato).toContain("em: desenho da tela · tela do jogo: titulo");
  await aviso.getByRole("button", { name: "Fechar o aviso do erro" }).click();
  expect(await aviso.count()).toBe(0);
});

test("the wheel never zooms or turns the page, but still scrolls a wide list", async () => {
  const barrados = await page.evaluate(() => {
    const { el, UI } = window.rq;
    const larga = el("div", { style: { width: "900px", height: "10px" } });
    const lista = el("div", { style: { width: "100px", overflowX: "auto" } }, larga);
    UI.append(lista);
    // Returns whether the page stopped the browser's own reaction. An event made by a script
    // scrolls nothing by itself, so the list stays at its left end for all cases.
    const barra = (alvo: Element, gira: WheelEventInit) => {
      const e = new WheelEvent("wheel", { bubbles: true, cancelable: true, ...gira });
      alvo.dispatchEvent(e);
      return e.defaultPrevented;
    };
    // The list is 100 wide with 900 of content and stands at its left end. A turn to the right
    // still has room and passes; a turn to the left has none, and would otherwise be free to move
    // the page, so it is stopped.
    return {
      zoom: barra(lista, { ctrlKey: true, deltaY: 5 }),
      desce: barra(lista, { deltaY: 5 }),
      lista: barra(larga, { deltaX: 5 }),
      fimDaLista: barra(larga, { deltaX: -5 }),
      pagina: barra(document.body, { deltaX: -5 }),
    };
  });
  expect(barrados).toEqual({ zoom: true, desce: false, lista: false, fimDaLista: true, pagina: true });
});
