/*
 * Plays the built game in a real browser and makes answers arrive late, to see that they don't
 * overwrite what the player has done since. One browser and one test server are opened before the
 * tests and shared by them. The first two tests hold requests behind a promise and resolve it by
 * hand, once the page is in the state that the late answer could disturb. The last one has
 * preparaAtrasos put rqAtrasos into the page and runs its cases of a thing and a place through it.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { type ServidorDeTeste, servidorDeTeste } from "../server/testing";
import { abreNavegador, type Navegador } from "../tools/browser";
import { preparaAtrasos } from "../tools/late-things";
import { entra } from "../tools/online-driver";

let navegador: Navegador;
let servidor: ServidorDeTeste;
beforeAll(async () => {
  navegador = await abreNavegador();
  servidor = await servidorDeTeste({ GAME_DIR: process.env["DIST"] ?? "dist" });
});
afterAll(async () => {
  // If the setup failed halfway, one of the two was never assigned; the question marks keep that
  // first error in sight.
  await navegador?.fecha();
  await servidor?.fecha();
});

test("what was typed or chosen last stands, whatever answers later", async () => {
  const { page, fecha } = await entra(navegador, servidor, "Ana");
  // The first answer comes after the second one.
  let solta: (() => void) | undefined;
  // A promise runs its function at once, so solta is set before anything can call it.
  const tarde = new Promise<void>((segue) => (solta = segue));
  // Both requests wait for the same promise, so a single solta() lets the two go.
  for (const nome of ["**/i18n/en.json", "**/api/perfil_atualiza"])
    await page.route(nome, async (rota) => {
      await tarde;
      await rota.continue();
    });
  await page.evaluate(() => {
    window.rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    window.rq.abrirOnline("conta");
  });
  const apelido = page.locator("#onl-apelidoP");
  await apelido.fill("Ana Um");
  await apelido.press("Enter");
  await page.getByText("Um instante…").waitFor();
  // Typed but not sent: the profile will end as "Ana Um" while the field has to keep "Ana Dois".
  await apelido.fill("Ana Dois");
  const trocas = page.evaluate(async () => {
    const { Idioma } = window.rq;
    // Not awaited here, since en.json is still held back and the page would never get to "es".
    // Returning it makes trocas last until the late language has been dealt with too.
    const primeira = Idioma.trocar("en");
    await Idioma.trocar("es");
    return primeira;
  });
  await page.waitForFunction(() => window.rq.Idioma.atual === "es");
  solta!();
  await trocas;
  await page.waitForFunction(() => window.rq.ESTADO.perfil?.apelido === "Ana Um");
  await page.waitForFunction(() => !document.querySelector(".onl-situacao.mut"));
  expect([await apelido.inputValue(), await page.evaluate(() => window.rq.Idioma.atual)]).toEqual(["Ana Dois", "es"]);
  await fecha();
});

test("the buttons of other providers come where nothing moves", async () => {
  const { page, fecha } = await navegador.abre({ endereco: servidor.endereco, janela: "celular" });
  let solta: (() => void) | undefined;
  const tarde = new Promise<void>((segue) => (solta = segue));
  await page.route("**/auth/v1/settings", async (rota) => {
    await tarde;
    await rota.fulfill({ json: { external: { google: true, discord: true } } });
  });
  await page.evaluate(() => window.rq.abrirOnline("conta"));
  const botoes = page.locator("#ui .onl-corpo button");
  await page.getByRole("button", { name: "Criar conta" }).waitFor();
  // Text and rounded top of the buttons that were there before. A shift of one pixel, a lost
  // button or another order makes the two lists differ.
  const lugares = (): Promise<string[]> =>
    botoes.evaluateAll((todos) =>
      todos
        .filter((b) => !/Google|Discord/.test(b.textContent!))
        .map((b) => `${b.textContent} ${Math.round(b.getBoundingClientRect().top)}`),
    );
  const antes = await lugares();
  solta!();
  await page.getByRole("button", { name: "Entrar com Google" }).waitFor();
  expect(await lugares()).toEqual(antes);
  await fecha();
});

/** With ATRASOS=todos everything arrives everywhere; else each thing at one place, and at each place something. */
const TODOS = process.env["ATRASOS"] === "todos";

test(
  "whoever comes late takes neither race nor screen, stake, game or typed text from the player",
  async () => {
    const faltas: Record<string, string[]> = {};
    const pilotos = [];
    for (const nome of TODOS ? ["Ana", "Bia", "Caio"] : ["Ana"]) pilotos.push(await entra(navegador, servidor, nome));
    const [coisas] = await Promise.all(pilotos.map(({ page }) => preparaAtrasos(page)));
    const casos = coisas.flatMap(({ coisa, lugares }, i) =>
      (TODOS ? lugares : [lugares[i % lugares.length]]).map((lugar) => [coisa, lugar] as const),
    );
    // One iterator for all the pages: each takes the next case from it, so none is tried twice and
    // a quicker page does more of them.
    const faltam = casos.values();
    await Promise.all(
      pilotos.map(async ({ page, erros, fecha }) => {
        for (const [coisa, lugar] of faltam) {
          const faltou = await page.evaluate(([c, l]) => window.rqAtrasos.tenta(c, l), [coisa, lugar] as const);
          // Collected instead of thrown, so that one failure doesn't hide the cases after it.
          if (faltou.length) faltas[`${coisa} · ${lugar}`] = faltou;
        }
        expect(erros).toEqual([]);
        await fecha();
      }),
    );
    if (TODOS) console.log(`${casos.length} late arrivals, ${Object.keys(faltas).length} went wrong`);
    expect(faltas).toEqual({});
  },
  TODOS ? 1_800_000 : 240_000,
);
