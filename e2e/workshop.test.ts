/*
 * Drives the real game in a browser and checks its workshop by touch and by reading the page. One
 * browser is shared by the tests; each test opens its own window through naOficina, which starts a
 * fresh game already in the workshop, and closes it at the end. Test code runs in Node, while
 * callbacks given to evaluate run in the page and reach the game through window.rq. Values cross
 * between the two only as arguments and results.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador } from "../tools/browser";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
// If the browser never opened, navegador is still undefined, and the optional call keeps that
// first error from being followed by a second.
afterAll(() => navegador?.fecha());

async function naOficina(janela: Janela, sel: string) {
  const jogo = await navegador.abre({ janela });
  // The callback runs in the page and can't see variables of this function, so sel goes in as an
  // argument.
  await jogo.page.evaluate((sel) => {
    window.rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    window.rq.abrir("oficina", { sel });
  }, sel);
  return jogo;
}

const escolhido = (page: Page): Promise<string | null> => page.evaluate(() => window.rq.ofSel);

test("a touch on the car or in its engine bay opens the shelf of that part, and the choice stays", async () => {
  const { page, erros, fecha } = await naOficina("celular", "pneu");
  expect(await page.getByRole("tab", { selected: true }).textContent()).toBe("Transmissão");
  const carro = page.getByLabel("Carro de lado: toque numa parte");
  // Where a system is marked on the car, as a share of the picture.
  const ponto = (cat: string) =>
    page.evaluate((cat) => {
      const { rq } = window;
      // The picture starts 20 units from the left and stands 14 above the bottom, in units of two
      // canvas pixels. With a canvas 800 wide, w = 300 and x = 50, the share is (20 + 150) / 400 =
      // 0.425.
      const b = rq.buildOf("fernao");
      const [w, h] = rq.arteDe("fernao", b)!.size;
      const [, x, y] = rq.hotChassi("fernao", b).find(([c]) => c === cat)!;
      const tela = document.querySelector<HTMLCanvasElement>(".ofx-foto canvas")!;
      const chao = tela.height / 2 - 14 - rq.arteDe("fernao", b)!.ground;
      return [(20 + (x / 100) * w) / (tela.width / 2), (chao + (y / 100) * h) / (tela.height / 2)];
    }, cat);
  for (const cat of ["gaiola", "farol", "suspR"]) {
    const [x, y] = await ponto(cat);
    // The box is measured again before each tap, since the choice before it may have moved the
    // layout.
    const { width, height } = (await carro.boundingBox())!;
    await carro.tap({ position: { x: x * width, y: y * height } });
    expect(await escolhido(page)).toBe(cat);
  }
  // Drawing everything again must not reset the choice.
  await page.evaluate(() => window.rq.refresh());
  expect(await escolhido(page)).toBe("suspR");

  await page.getByRole("button", { name: "Motor", exact: true }).tap();
  await page.getByText("Abrindo o capô…").waitFor({ state: "detached" });
  const cofre = page.getByLabel("Cofre do motor: toque numa peça");
  const alvo = await page.evaluate(() => {
    const { W, H, mapa, cats } = window.rq.cofreRender("fernao", window.rq.buildOf("fernao"));
    // The map holds for each pixel the position of its part in cats plus one, hence the + 1.
    const k = cats.indexOf("alim") + 1;
    const pixels = [...mapa.keys()].filter((i) => mapa[i] === k);
    // Takes the middle one of the part's own pixels, which surely lies on the part; the centre of
    // its outline might not. With W = 100, pixel 1234 is column 34, row 12, so x becomes 34.5 /
    // 100.
    const meio = pixels[pixels.length >> 1];
    return [((meio % W) + 0.5) / W, (Math.floor(meio / W) + 0.5) / H];
  });
  const { width, height } = (await cofre.boundingBox())!;
  await cofre.tap({ position: { x: alvo[0] * width, y: alvo[1] * height } });
  expect(await escolhido(page)).toBe("alim");
  expect(erros).toEqual([]);
  await fecha();
});

test("on a phone everything that can be pressed is as large as a thumb", async () => {
  const { page, fecha } = await naOficina("celular", "alim");
  for (const cat of ["alim", "turbo", "pneu", "ign", "suspF"]) {
    await page.evaluate((sel) => window.rq.abrir("oficina", { sel }), cat);
    // Hidden buttons have no offsetParent and are skipped. Text and height are returned so that a
    // failure names the button.
    const pequenos = await page.evaluate(() =>
      [...document.querySelectorAll<HTMLElement>(".ofx button")]
        .filter((b) => b.offsetParent && b.offsetHeight < 40)
        .map((b) => `${b.textContent} ${b.offsetHeight}`),
    );
    expect(pequenos, cat).toEqual([]);
  }
  await fecha();
});

test("every system of every car has its page; a customer's car is set and nothing more", async () => {
  const { page, erros, fecha } = await naOficina("notebook", "turbo");
  const vazias = await page.evaluate(async () => {
    const { rq } = window;
    const cats = rq.GRUPOS_OF.flatMap((g) => g.cats);
    const vazias: string[] = [];
    const carros = Object.keys(rq.CARS);
    for (const [n, id] of carros.entries()) {
      const b = rq.defaultBuild(id);
      const alvo = { cv: 50, limpo: true };
      const cliente = { key: "x", nome: "Ana", car: id, b, t: rq.defaultTune(id, b), alvo } as typeof rq.S.cliente;
      for (const bancada of ["meu", "cliente"] as const) {
        Object.assign(rq.S, { owned: [id], cur: id, builds: {}, tunes: {}, bancada, cliente });
        // Cars 1, 4, 7 and so on are tried with the motor missing.
        if (n % 3 === 1) rq.buildOf(id).falta = ["motor"];
        // Each car opens every seventh system from its own start: car 0 takes 0, 7, 14, car 1
        // takes 1, 8, 15. Seven cars in a row cover them all.
        for (let i = n % 7; i < cats.length; i += 7) {
          rq.abrir("oficina", { sel: cats[i] });
          if (!document.querySelector(".ofx-painel .ofx-montada")) vazias.push(`${id} ${bancada} ${cats[i]}`);
          if (bancada === "cliente" && document.querySelector(".ofx .linha.peca")) vazias.push(`${id}: ${cats[i]}`);
        }
      }
      await new Promise(requestAnimationFrame);
    }
    return vazias;
  });
  expect(vazias).toEqual([]);
  expect(erros).toEqual([]);
  await fecha();
});
