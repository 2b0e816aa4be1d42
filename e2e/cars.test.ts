/*
 * Checks the drawing of the cars when pictures are missing or the device runs out of canvas
 * memory. The tests cause the trouble themselves, by dropping the game's caches, by answering or
 * aborting requests, or by making getContext return null. They then compare the images that come
 * out, mostly as data addresses, so that a blank or changed picture shows up as a different text.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador } from "../tools/browser";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

test("every car is drawn, and again the same after the device took all canvases away", async () => {
  const { page, fecha } = await navegador.abre();
  const [faltam, antes, vazios, depois] = await page.evaluate(async () => {
    const { CACHES_CV, canvasDe, CARS, defaultBuild, desenhaCarro, RQ_MEM } = window.rq;
    const [c, g] = canvasDe(460, 150);
    const imagens: string[][] = [[], []];
    const faltam: string[] = [];
    let vazios = true;
    // Both rounds draw all cars on the same canvas. The caches are dropped at the end of each, so
    // the second round has to build its pictures anew.
    for (const volta of imagens) {
      for (const id of Object.keys(CARS)) {
        // Without this the car before would still show through, and the pictures would depend on
        // the order.
        g.clearRect(0, 0, c.width, c.height);
        if (!desenhaCarro(g, id, defaultBuild(id), 10, 140, { estatico: true })) faltam.push(id);
        volta.push(c.toDataURL());
      }
      // The canvases themselves are kept, not their number: a cache may be filled again at once,
      // and only an old canvas that is still in it counts as a failure.
      const guardadas = new Set<unknown>(CACHES_CV.flatMap(({ m }) => [...m.values()]));
      RQ_MEM.perdeu("teste");
      await new Promise((pronto) => setTimeout(pronto, 20));
      // The game may have painted new ones by now.
      vazios &&= CACHES_CV.every(({ m }) => [...m.values()].every((tela) => !guardadas.has(tela)));
    }
    return [faltam, imagens[0], vazios, imagens[1]] as const;
  });
  expect([faltam, vazios, antes.length]).toEqual([[], true, 42]);
  // A set drops duplicates, so 42 means that no two cars gave the same picture, as two blank ones
  // would.
  expect(new Set(antes).size).toBe(42);
  expect(depois).toEqual(antes);
  await fecha();
});

test("pictures that never arrive don't hold the game; a manifest without cars does", async () => {
  const semCarros = await navegador.abre({
    semEsperar: true,
    antes: (page) => page.route("**/manifest.json", (r) => r.fulfill({ json: { chars: [], paints: {}, parts: {} } })),
  });
  await semCarros.page.getByText("Não consegui carregar o jogo. Recarregue a página.").waitFor();
  await semCarros.fecha();

  // Without their pack the pictures come one by one.
  const faltam = /\/arte-\w+\.json$|\/carros\/fernao\.png$/;
  // Both the pack and the single picture of fernao are aborted, so fernao can't be loaded either
  // way, while polux still has its own file.
  const semArte = await navegador.abre({ antes: (page) => page.route(faltam, (r) => r.abort()) });
  const [fernao, polux] = await semArte.page.evaluate(() =>
    ["fernao", "polux"].map((id) => window.rq.previewCarro(id, window.rq.defaultBuild(id)).slice(0, 14)),
  );
  // "data:image/png" is exactly the 14 characters that were cut off. The car without a picture
  // gives an empty text and doesn't throw.
  expect([fernao, polux]).toEqual(["", "data:image/png"]);
  await semArte.fecha();
});

test("a picture that the device had no memory for is taken again", async () => {
  const { page, erros, fecha } = await navegador.abre({
    // The page's own canvas was there before.
    antes: (page) =>
      page.addInitScript(() => {
        // The original is kept and called with the same canvas and arguments, so everything works
        // as usual while the flag is absent.
        const pede = HTMLCanvasElement.prototype.getContext as (...a: unknown[]) => RenderingContext | null;
        HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, ...a: unknown[]) {
          // Only canvases outside the document are refused, and only while semMemoria exists on
          // window. Deleting the property gives the memory back.
          return "semMemoria" in window && !this.isConnected ? null : pede.apply(this, a);
        } as typeof HTMLCanvasElement.prototype.getContext;
      }),
  });
  /** Share of the car's picture in the paint shop that is painted. */
  const pintado = (): Promise<number> =>
    page.evaluate(async () => {
      const foto = document.querySelector<HTMLImageElement>(".pint-palco img")!;
      // A canvas without memory packs into an address without a picture.
      const inteira = await foto.decode().then(
        () => true,
        () => false,
      );
      if (!inteira) return 0;
      const [, g] = window.rq.canvasDe(50, 20);
      g.drawImage(foto, 0, 0, 50, 20);
      // Each pixel has four bytes, the fourth being its opacity. The small canvas has 50 × 20 =
      // 1000 pixels, so 400 that aren't fully transparent give 0.4.
      return g.getImageData(0, 0, 50, 20).data.filter((v, i) => i % 4 === 3 && v > 0).length / 1000;
    });
  await page.evaluate(async () => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
    // The flag has to be up before the paint shop opens and stay until the image has an address,
    // or the first picture would already be a good one.
    Object.assign(window, { semMemoria: true });
    rq.abrir("pintura");
    while (!rq.$(".pint-palco img[src]")) await new Promise((pronto) => setTimeout(pronto));
    delete (window as { semMemoria?: boolean }).semMemoria;
  });
  expect(await pintado()).toBe(0);
  // Nothing is pressed or redrawn from here, so the better picture has to come from the game
  // itself within ten seconds.
  await expect.poll(pintado, { timeout: 10_000 }).toBeGreaterThan(0.4);
  expect(erros).toEqual([]);
  await fecha();
});
