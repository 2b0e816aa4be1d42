/*
 * Tests the programmable engine module: its fuel map, its pages, the editor over free drive and
 * the small screen in the dashboard. naInjecao prepares the same turbo car for each test and opens
 * the module on the fuel page. From there the tests act by touch, mouse or key and read the result
 * from the tune's injMap, mostly by comparing copies taken before and after. Undoing is checked
 * the same way, against the map as it was read first.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, describe, expect, it } from "vitest";
import { abreNavegador, type Janela, type Navegador } from "../tools/browser";
import { passa, solta, sossego } from "../tools/driver";
import { Dedos } from "../tools/fingers";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador.fecha());

/** A turbo car with the big module on the fuel page, its last pull stored. */
async function naInjecao(janela: Janela) {
  const jogo = await navegador.abre({ janela });
  await jogo.page.evaluate(() => {
    const { rq } = window;
    // The new game comes first, because the build, the tune and the stored pull below are all
    // written into its state.
    rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
    const b = rq.buildOf("fernao");
    const pecas = { alim: "inj", ecu: "m3", ign: "bobinas", bomba: "alta", turbo: "t50", wg: "m10", ic: "front" };
    Object.assign(b, pecas, { bicos: "b60" });
    // Made after the parts are on the build, so that the default values fit the turbo and
    // injectors just fitted.
    const t = (rq.S.tunes.fernao = rq.defaultTune("fernao", b));
    const clima = rq.climaDinamometro();
    // The stored pull is a real sweep, thinned: each point gets a flag kn where knock is above
    // 0.3, then only those at even positions (0, 2, 4 and so on) are kept.
    rq.S.puxada.fernao = rq
      .dynoSweep("fernao", b, t, clima)
      .map((p) => ({ ...p, kn: p.knock > 0.3 }))
      .filter((_, i) => i % 2 === 0);
    // The signature is taken from the same build and tune as the sweep. Change either one in
    // between and the stored pull no longer belongs to the car as it stands.
    rq.S.puxadaInfo = { fernao: { dia: 1, clima, assin: rq.assinaturaPuxada(b, t) } };
    rq.poeEcuPag("inj");
    rq.abrir("modulo");
  });
  await sossego(jogo.page);
  return jogo;
}

/**
 * What comes back is a copy, so an earlier reading stays as it was while the game edits its own
 * map.
 */
const mapa = (page: Page): Promise<number[]> => page.evaluate(() => [...window.rq.S.tunes.fernao.injMap]);
const VOLTA = "text=Voltar ao de antes";

describe("the fuel map", () => {
  it("by thumb: a column is hit, a held key repeats, a mistake is taken back", async () => {
    const { page, erros, fecha } = await naInjecao("celular");
    const colunas = await page.locator(".bm-col").all();
    expect(colunas).toHaveLength(14);
    for (const c of colunas) expect((await c.boundingBox())!.width).toBeGreaterThan(40);
    for (const t of await page.locator(".ecu-tecla").all())
      expect((await t.boundingBox())!.height).toBeGreaterThanOrEqual(40);

    await colunas[3].tap();
    // Columns count from zero here, in the state as in the array, so the fourth column has i at 3.
    expect(await page.evaluate(() => window.rq.ecuSel)).toEqual({ tab: "injMap", i: 3 });
    const antes = await mapa(page);
    const dedos = await Dedos.de(page);
    // The hold is measured out with passa and not with a real wait, because the number of repeats
    // checked below is exact.
    await passa(page, 0);
    await dedos.poe(1, ".ecu-tecla.mais");
    await passa(page, 1000);
    await dedos.tira(1);
    const depois = await mapa(page);
    // One step at the press, then at 570, 720 and 870 ms.
    expect(Math.round((depois[3] - antes[3]) * 10)).toBe(4);
    // Time goes on with the finger off the key: a repeat that outlived the press would change the
    // map here.
    await passa(page, 300);
    expect(await mapa(page)).toEqual(depois);
    await solta(page);

    // A finger that moves on scrolls and marks nothing.
    await dedos.poe(2, ".bm-col:nth-child(9)");
    await dedos.arrasta(2, 30);
    await dedos.tira(2);
    expect(await page.evaluate(() => window.rq.ecuSel?.i)).toBe(3);

    await page.locator(VOLTA).tap();
    // One tap takes back all four steps of the held key, and with nothing left to undo the button
    // goes away.
    expect(await mapa(page)).toEqual(antes);
    expect(await page.locator(VOLTA).count()).toBe(0);
    expect(erros).toEqual([]);
    await fecha();
  });

  it("by mouse and key: a bar follows the mouse, the arrows step it, and a generated map can be taken back", async () => {
    const { page, erros, fecha } = await naInjecao("notebook");
    const antes = await mapa(page);
    const { x, y, width, height } = (await page.locator(".bm-col").nth(5).boundingBox())!;
    await page.mouse.move(x + width / 2, y + height / 2);
    await page.mouse.down();
    // Sixty pixels up, since y grows downwards, in four moves so that the bar has to follow and
    // not just jump at the end.
    await page.mouse.move(x + width / 2, y + height / 2 - 60, { steps: 4 });
    await page.mouse.up();
    const puxado = await mapa(page);
    expect(puxado[5]).toBeGreaterThan(antes[5] + 2);
    await page.keyboard.press("ArrowLeft");
    // ArrowLeft goes from column 5, where the mouse left the selection, to column 4, and ArrowDown
    // lowers that one.
    await page.keyboard.press("ArrowDown");
    expect((await mapa(page))[4]).toBeLessThan(antes[4]);

    await page.evaluate(() => {
      window.rq.poeEcuPag("assist");
      window.rq.refresh();
    });
    await page.click("text=GERAR MAPA BASE");
    await page.evaluate(() => {
      window.rq.poeEcuPag("inj");
      window.rq.refresh();
    });
    await page.keyboard.press("ArrowUp");
    await page.click(VOLTA);
    // antes was read before the drag, so one click takes back everything since: the drag, the
    // arrow steps and the generated map with the step made on top of it.
    expect(await mapa(page)).toEqual(antes);
    expect(erros).toEqual([]);
    await fecha();
  });
});

it("every page of every module is there, and what the player chose for its screen stays", async () => {
  const { page, erros, fecha } = await naInjecao("notebook");
  const vazias = await page.evaluate(() => {
    const { rq } = window;
    const b = rq.buildOf("fernao");
    const vazias: string[] = [];
    for (const ecu of ["none", "m1", "m2", "m3"]) {
      // Four modules, four sets of parts and ten pages give 160 screens. The build object is
      // reused, so each set names its own turbo, and alim is put back to "inj" before a set may
      // override it.
      for (const pecas of [
        { turbo: "t50" },
        { turbo: "none" },
        { turbo: "blower" },
        { alim: "carb2", turbo: "none" },
      ]) {
        Object.assign(b, { ecu, alim: "inj" }, pecas);
        for (const pag of [
          "home",
          "painel",
          "inj",
          "ign",
          "lam",
          "larg",
          "bicos",
          "clima",
          "assist",
          "boost",
        ] as const) {
          rq.poeEcuPag(pag);
          rq.refresh();
          // A missing element and an empty one both count as blank, and the entry names the pair,
          // such as "m1inj". Without a module another element is expected in place of the pages.
          if (!document.querySelector(ecu === "none" ? ".ecu-sem" : ".ecu-rola")?.textContent) vazias.push(ecu + pag);
        }
      }
    }
    // The loop ends on a car with a carburettor and no turbo, so the parts for the next check are
    // put back.
    Object.assign(b, { ecu: "m3", alim: "inj", turbo: "t50" });
    rq.poeEcuPag("painel");
    rq.refresh();
    return vazias;
  });
  expect(vazias).toEqual([]);
  await page.selectOption(".ecu-campos select >> nth=0", "lam");
  expect(await page.evaluate(() => window.rq.telaRqDe("fernao", true, false).topo)).toBe("lam");
  expect(erros).toEqual([]);
  await fecha();
});

it("in free drive the editor opens over the car and leaves it alone", async () => {
  const { page, erros, fecha } = await naInjecao("notebook");
  await page.evaluate(() => window.rq.entrarLivre());
  await page.waitForFunction(() => window.rq.race?.livre);
  await page.keyboard.press("m");
  await page.waitForSelector(".janela.solta .bm-col");
  const [antes] = await mapa(page);
  await page.click(".janela.solta .bm-col >> nth=0");
  await page.keyboard.press("+");
  expect((await mapa(page))[0]).toBeGreaterThan(antes);
  await page.click(".janela.solta [aria-label=Fechar]");
  // Both the state and the element have to be gone, so that the presses below start from a closed
  // editor.
  await page.waitForFunction(() => !window.rq.race?.livre?.mod.aberto && !document.querySelector(".solta"));
  // Pressed in quick succession the last one counts.
  for (let i = 0; i < 3; i++) await page.keyboard.press("m");
  await page.waitForTimeout(400);
  expect(await page.evaluate(() => window.rq.moduloExpAberto())).toBe(true);
  expect(erros).toEqual([]);
  await fecha();
});

it("in the dashboard a tap on the module's screen opens the editor; without it the screen has pages of its own", async () => {
  const { page, erros, fecha } = await naInjecao("celular");
  await page.evaluate(() => {
    const { rq } = window;
    rq.fecharJanela();
    const { fernao: b } = rq.S.builds;
    const { fernao: t } = rq.S.tunes;
    const s = rq.carSim("fernao", b, t);
    const [tela, g] = rq.canvasDe(600, 300);
    tela.id = "painel-de-teste";
    tela.style.cssText = "position:fixed;left:20px;top:20px;width:600px;height:300px;z-index:9";
    document.body.append(tela);
    // The canvas is 600 by 300 and the drawing is laid out in 300 by 150, hence the factor of two.
    g.scale(2, 2);
    const host = {
      ...{ id: "fernao", b, t, s, E: s.E, ligado: false, marcha: 0, ajustes: 0, livre: false },
      layQ: { W: 300, H: 150, mod: { x: 0, y: 0, w: 300, h: 150 } },
      aviso: () => {},
      // Counts the finished adjustments; the test reads this number to tell a change from mere
      // paging.
      aposAjuste: () => void host.ajustes++,
      vivo: () => true,
    };
    const d = { ecu: "m3", turbo: true, marcha: "N", marchaN: 0, vel: 0, rpm: 900, max: 8000, lim: 6800, shift: 6500 };
    const desenha = () => rq.desenhaModuloRolo(g, 0, 0, 300, 150, { ...d, flags: [] }, host);
    rq.ligaToqueModuloRolo(tela, host);
    desenha();
    // Later evaluate calls can't see these locals, so the host and the drawing function are left
    // on window for them.
    Object.assign(window, { teste: { host, desenha } });
  });
  const ajustes = () =>
    page.evaluate(() => (window as never as { teste: { host: { ajustes: number } } }).teste.host.ajustes);
  // Draws first, so that the touch areas belong to what is on the screen now, then taps the middle
  // of the one asked for. The canvas sits 20 pixels from the corner: an area with x 100 and width
  // 40 is tapped at 140.
  const toca = async (acao: string): Promise<void> => {
    const [x, y] = await page.evaluate((acao) => {
      (window as never as { teste: { desenha(): void } }).teste.desenha();
      const h = window.rq.modRolo.hits.find((h) => h.acao === acao)!;
      return [20 + h.x + h.w / 2, 20 + h.y + h.h / 2];
    }, acao);
    await sossego(page);
    await page.touchscreen.tap(x, y);
  };
  await toca("menu");
  await page.waitForSelector(".janela.solta .ecu-tela");
  // The tap went to the editor, so the small screen has not turned to a page of its own.
  expect(await page.evaluate(() => window.rq.modRolo.pag)).toBeNull();
  await page.evaluate(() => window.rq.fechaModuloExp());
  await page.waitForSelector(".janela.solta", { state: "detached" });
  expect(await ajustes()).toBe(1);

  await page.evaluate(() => {
    (window as never as { teste: { host: { livre: boolean } } }).teste.host.livre = true;
  });
  const antes = await mapa(page);
  // The order matters: each tap needs the area drawn after the one before, from the menu to the
  // fuel page, to cell 3 and to the plus key.
  for (const acao of ["menu", "pag:inj", "cel:3", "mais"]) await toca(acao);
  const depois = await mapa(page);
  // Gives the first value that differs; with no change at all it would be -1.
  expect(depois.map((v, i) => v !== antes[i]).indexOf(true)).toBe(3);
  // One more than before, for the plus key alone: turning pages and choosing a cell don't count.
  expect(await ajustes()).toBe(2);
  expect(erros).toEqual([]);
  await fecha();
});
