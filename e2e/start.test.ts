/*
 * Checks how the game comes up: the normal opening, a dead phone bridge, a broken manifest, a
 * desktop window, the splash, a full storage, late or failing scripts and a stored game. One
 * browser serves all the tests; each opens its own page with `abre`, and `antes` puts init scripts
 * and routes in place before the game loads. Tests that pass `semEsperar` take over the waiting
 * themselves, because they look at the page before it is ready or when it never will be. State is
 * read through the globals `rq`, `rqJogo` and `rqTempo` on the window.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador, noTitulo } from "../tools/browser";
import { passa, quando, solta } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
// When the launch itself fails, `navegador` is still undefined; the `?.` keeps this hook from
// adding a second error to the first.
afterAll(() => navegador?.fecha());

test("the page opens at the title without a complaint", async () => {
  const { page, erros, fecha } = await navegador.abre();
  expect(await page.evaluate(() => window.rq.modo)).toBe("titulo");
  expect(await page.evaluate(() => window.rq.VW)).toBe(640);
  expect(erros).toEqual([]);
  await fecha();
});

test("a phone app whose bridge never answers doesn't hold the opening", async () => {
  const { page, fecha } = await navegador.abre({
    semEsperar: true,
    antes: (page) =>
      page.addInitScript(() => {
        // A promise that never settles: any code that awaits it without a time limit of its own
        // hangs for good. Every bridge call below returns one, except the two that answer at once
        // who they are.
        const nunca = () => new Promise<never>(() => {});
        Object.assign(window, {
          chamadas: [] as string[],
          rqCelular: {
            nativo: () => true,
            sistema: () => "android",
            preferencias: { chaves: nunca, le: nunca, grava: nunca, apaga: nunca },
            barrasDoSistema: { esconde: nunca },
            orientacao: { travaDeitada: nunca },
            abertura: {
              // The call is written down before the pending promise is returned, so the test can
              // see that the opening was asked to hide exactly once, although it never got an
              // answer.
              esconde: () => {
                (window as unknown as { chamadas: string[] }).chamadas.push("abertura");
                return nunca();
              },
            },
          },
        });
      }),
  });
  // Taken after `abre` returns, so the page's own loading up to then isn't counted. The game must
  // open after more than 6 seconds, which shows that it did wait for the bridge, and within the 12
  // of the wait, which shows that it gave up.
  const inicio = Date.now();
  await page.waitForFunction(() => window.rqJogo?.aberto, null, { timeout: 12_000 });
  expect(Date.now() - inicio).toBeGreaterThan(6_000);
  expect(await page.evaluate(() => (window as unknown as { chamadas: string[] }).chamadas)).toEqual(["abertura"]);
  expect(await page.evaluate(() => document.body.classList.contains("app-nativo"))).toBe(true);
  await fecha();
});

test("a manifest that isn't JSON shows the failed start and no title", async () => {
  const { page, fecha } = await navegador.abre({
    semEsperar: true,
    // `fulfill` answers with status 200 unless told otherwise, so the request succeeds and it is
    // the reading of the body as JSON that fails.
    antes: (page) => page.route("**/manifest.json", (r) => r.fulfill({ contentType: "text/html", body: "<h1>404" })),
  });
  await page.getByText("Não consegui carregar os sprites. Recarregue a página.").waitFor();
  // `false` and not undefined: the game object must exist and say that it isn't open.
  expect(await page.evaluate(() => window.rqJogo?.aberto)).toBe(false);
  await fecha();
});

test("the desktop window opens as it was left, and says that the graphics card is off", async () => {
  const { page, erros, fecha } = await navegador.abre({
    antes: (page) =>
      page.addInitScript(() => {
        localStorage.setItem("rq2_telaCheiaPC", "true");
        // Stays a function that does nothing until the game registers its listener, so that an
        // early `telaCheia` call can't throw. After that a request for full screen comes back to
        // the game as a change reported by the shell.
        let avisa: (cheia: boolean) => void = () => {};
        window.rqDesktop = {
          plataforma: "linux",
          info: async () => ({ avisarGpu: true }),
          telaCheia: (liga) => avisa(liga),
          aoMudarTelaCheia: (fn) => {
            avisa = fn;
          },
        };
      }),
  });
  // Three views of one setting: the mode, whether it is on now, and the stored text. The toggle
  // must move the last two together, from true to false, while the mode stays "janela".
  const estado = () =>
    page.evaluate(() => {
      const { Plataforma } = window.rq;
      return [Plataforma.telaCheia.modo(), Plataforma.telaCheia.ativa(), localStorage.getItem("rq2_telaCheiaPC")];
    });
  expect(await estado()).toEqual(["janela", true, "true"]);
  await page.evaluate(() => window.rq.Plataforma.telaCheia.alternar());
  expect(await estado()).toEqual(["janela", false, "false"]);
  // The stub shell has no Discord function. The answer must be a plain `false`; a missing `pc`
  // would give undefined and fail here.
  expect(await page.evaluate(() => window.rq.Plataforma.pc?.definirDiscord(true))).toBe(false);
  await page.getByText("Aceleração de vídeo desligada").waitFor();
  expect(erros).toEqual([]);
  await fecha();
});

test("the splash keeps its end for the ready game, swallows keys and goes by itself", async () => {
  // Hides the imported `solta` within this test. It gets its real body only when the manifest is
  // asked for and the route below hands over the resolver.
  let solta = () => {};
  const { page, fecha } = await navegador.abre({
    busca: "?splash=1",
    semEsperar: true,
    antes: (page) =>
      page.route("**/manifest.json", async (r) => {
        // The manifest hangs here until the test calls `solta`, which keeps the game unready for
        // as long as the splash is being looked at.
        await new Promise<void>((f) => {
          solta = f;
        });
        await r.continue();
      }),
  });
  await page.waitForFunction(() => window.rqJogo);
  // Leaves a mark in the page if Enter gets as far as the window. The text is looked for at the
  // end, when the splash is gone.
  await page.evaluate(() => window.addEventListener("keydown", (e) => document.body.append("tecla " + e.key)));
  await page.keyboard.press("Enter");
  const splash = page.locator("#splash");
  // While the attribute is missing the number is NaN, which isn't above 40, so the wait goes on.
  // The extra 300 ms then give the count time to climb past 97, which it may not do before the
  // manifest has come.
  await page.waitForFunction(() => Number(document.querySelector<HTMLElement>("#splash")?.dataset["carga"]) > 40);
  await page.waitForTimeout(300);
  expect(Number(await splash.getAttribute("data-carga"))).toBeLessThanOrEqual(97);
  solta();
  await splash.waitFor({ state: "detached" });
  expect(await page.evaluate(() => document.body.className)).not.toContain("com-abertura");
  expect(await page.evaluate(() => document.body.textContent)).not.toContain("tecla Enter");
  await fecha();
});

test("a tap that skips the splash never reaches the menu beneath", async () => {
  const { page, fecha } = await navegador.abre({
    busca: "?splash=1",
    janela: "celular",
    semEsperar: true,
    // The logo leaves by itself: time stands still for the finger once it is on its way.
    antes: (p) =>
      p.addInitScript(() => {
        // Disconnects before it stops the clock, so later class changes don't call `passa` again.
        new MutationObserver((_, vigia) => {
          if (!document.querySelector("#splash.some")) return;
          vigia.disconnect();
          void window.rqTempo!.passa(0);
        }).observe(document, { subtree: true, attributeFilter: ["class"] });
      }),
  });
  await expect
    .poll(() => page.evaluate(() => !!document.querySelector("#splash.some")), { timeout: 30_000 })
    .toBe(true);
  const menu = (await page.locator("#m-novo").boundingBox())!;
  // `tap` would press and lift in one go. The raw protocol session sends the two halves apart, so
  // that game time can pass while the finger is down.
  const dedo = await page.context().newCDPSession(page);
  const toca = (type: "touchStart" | "touchEnd"): Promise<unknown> => {
    // The point is the middle of the menu button, not of the splash: a touch that fell through
    // would start a new game.
    const ponto = { x: menu.x + menu.width / 2, y: menu.y + menu.height / 2 };
    return dedo.send("Input.dispatchTouchEvent", { type, touchPoints: type === "touchStart" ? [ponto] : [] });
  };
  await toca("touchStart");
  await passa(page, 150);
  await toca("touchEnd");
  await quando(page, () => !document.querySelector("#splash"));
  // Gives a late click time to arrive after the splash has left, before the mode is checked.
  await passa(page, 200);
  await solta(page);
  await noTitulo(page);
  expect(await page.evaluate(() => window.rq.modo)).toBe("titulo");
  // The same button must work now; otherwise the unchanged mode above would prove nothing.
  await page.locator("#m-novo").tap();
  expect(await page.evaluate(() => window.rq.modo)).toBe("novo");
  await fecha();
});

test("upright, the game can be played on also where nothing can be stored", async () => {
  const { page, fecha } = await navegador.abre({
    janela: "celular",
    contexto: { viewport: { width: 390, height: 844 } },
    antes: (page) =>
      page.addInitScript(() => {
        // Replaced on the prototype, so it covers both `localStorage` and `sessionStorage`, and it
        // is there before the game's first write.
        Storage.prototype.setItem = () => {
          throw new DOMException("full", "QuotaExceededError");
        };
      }),
  });
  await page.getByRole("button", { name: "Continuar assim mesmo" }).tap();
  await page.locator("#girar").waitFor({ state: "hidden" });
  await page.locator("#m-novo").tap();
  expect(await page.evaluate(() => window.rq.modo)).toBe("novo");
  await fecha();
});

test("a press that comes before the rest of the game is answered when it is there, also if a script fails at first", async () => {
  // Counts down per request: 2 and 1 are aborted, 0 goes through and leaves -1. A value below zero
  // at the end therefore proves that a request was made again after the two failures.
  let faltam = 2;
  const { page, fecha } = await navegador.abre({
    semEsperar: true,
    antes: (page) => page.route("**/historia-*.js", (r) => (faltam-- > 0 ? r.abort() : r.continue())),
  });
  const joga = page.locator("#m-novo");
  await joga.click();
  expect(await joga.getAttribute("aria-busy")).toBe("true");
  // The button already says it is busy while `rq` doesn't exist yet, so the press really came
  // first.
  expect(await page.evaluate(() => !!window.rq)).toBe(false);
  await page.locator("#n-nome").waitFor();
  expect(faltam).toBeLessThan(0);
  await fecha();
});

test("a stored game is offered before it can be loaded, and its car drives in without moving the menu", async () => {
  const { page, erros, fecha } = await navegador.abre();
  await page.evaluate(() => window.rq.novoJogo({ nome: "Ana Souza", apelido: "Ana", numero: 77, visual: {} }));
  let solta = () => {};
  // One promise for all the matching requests: a single `solta` lets every held script go.
  const espera = new Promise<void>((f) => {
    solta = f;
  });
  await page.route("**/historia-*.js", (r) => espera.then(() => r.continue()));
  // Returns as soon as the new document is there. Waiting for the full load could hang on the
  // scripts that are held back.
  await page.reload({ waitUntil: "commit" });
  const continua = page.locator("#m-continuar");
  expect(await continua.locator("small").textContent()).toContain("Ana");
  const antes = await continua.boundingBox();
  solta();
  await page.locator(".t2-carro canvas").waitFor();
  // The box must be the same to the pixel once the car is drawn; any shift of the layout fails
  // here.
  expect(await continua.boundingBox()).toEqual(antes);
  await continua.click();
  expect(await page.evaluate(() => window.rq.modo)).not.toBe("titulo");
  expect(erros).toEqual([]);
  await fecha();
});
