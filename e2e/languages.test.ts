/*
 * Checks how the game changes its language: by choice, at a restart, while a dictionary is late
 * and when none can be had. The main tool is a snapshot of all readable text in page order, taken
 * before and after a change and compared entry by entry. Snapshots need a page that stands still,
 * so the tests stop the game's time around them and let it run while a dictionary loads.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador, noTitulo } from "../tools/browser";
import { passa, solta, sossego } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** Whatever a player can read or have read out, in the order of the page. */
const textos = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    // The page's language comes first, so that a change which forgets it shows up too.
    const lidos: string[] = [document.documentElement.lang];
    const passeio = document.createTreeWalker(document.body, NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT);
    for (let no = passeio.nextNode(); no; no = passeio.nextNode()) {
      // Each element gives four entries, empty where the attribute is missing, so that an
      // attribute added or lost changes the comparison.
      if (no instanceof Element)
        for (const nome of ["title", "placeholder", "aria-label", "alt"]) lidos.push(no.getAttribute(nome) ?? "");
      else if (!no.parentElement!.closest("script, style")) lidos.push((no as Text).data);
    }
    return lidos;
  });

/** Time goes on while the dictionary comes, and stands still afterwards: no notice leaves the page. */
async function troca(page: Page, idioma: string): Promise<boolean> {
  await solta(page);
  const deu = await page.evaluate((idioma) => window.rq.Idioma.trocar(idioma), idioma);
  await passa(page, 0);
  return deu;
}

test("the language is chosen in the settings and greets the player at the next start", async () => {
  const { page, erros, fecha } = await navegador.abre();
  await page.locator("#m-opcoes").click();
  await page.locator(".cfg").waitFor();
  await sossego(page);
  await page.getByRole("button", { name: "English" }).click();
  await page.getByRole("tab", { name: "Controls" }).waitFor();
  // After the reload only what the browser stored can bring the language back.
  await page.reload();
  await noTitulo(page);
  expect(await page.locator("#m-opcoes").textContent()).toBe("SETTINGS");
  expect(await page.locator("html").getAttribute("lang")).toBe("en");
  expect(erros).toEqual([]);
  await fecha();
});

test("a browser that speaks another one is led to the choice", async () => {
  const { page, fecha } = await navegador.abre({ janela: "celular", contexto: { locale: "en-US" } });
  await page.getByRole("button", { name: "Language" }).tap();
  await page.locator("#cfg-idioma").waitFor();
  const [linha, lista] = await Promise.all(["#cfg-idioma", ".cfg-lista"].map((q) => page.locator(q).boundingBox()));
  // The language row has to lie wholly within the list's box, below its top and above its bottom:
  // the settings opened scrolled to it.
  expect(linha!.y).toBeGreaterThan(lista!.y);
  expect(linha!.y + linha!.height).toBeLessThan(lista!.y + lista!.height);
  await sossego(page);
  await page.getByRole("button", { name: "English" }).tap();
  await page.getByRole("tab", { name: "Controls" }).waitFor();
  await page.evaluate(() => window.rq.abrirTitulo());
  expect(await page.locator("#m-opcoes").textContent()).toBe("SETTINGS");
  await fecha();
});

test("the title speaks it ahead of the dictionary, and a press waits for the rest", async () => {
  const { page, erros, fecha } = await navegador.abre();
  await page.evaluate(() => {
    // The stored value is JSON, so the inner quotes belong to it.
    localStorage.setItem("rq2_idioma", '"en"');
    window.rq.novoJogo({ nome: "Ana Souza", apelido: "Ana", numero: 77, visual: {} });
  });
  let chega = () => {};
  // The request for the dictionary is held until this promise is resolved, which lets the test
  // look at the title before the rest has come.
  const espera = new Promise<void>((f) => {
    chega = f;
  });
  await page.route("**/i18n/en.json", (r) => espera.then(() => r.continue()));
  // Waiting for the commit alone returns early enough to see the title while the dictionary is
  // held.
  await page.reload({ waitUntil: "commit" });
  await page.locator("#m-continuar").waitFor();
  const titulo = await textos(page);
  expect(titulo.join()).toContain("Day 1");
  const opcoes = page.locator("#m-opcoes");
  await opcoes.click();
  // The press is remembered and marked as busy; the settings open after the dictionary is let
  // through, without a second press.
  expect(await opcoes.getAttribute("aria-busy")).toBe("true");
  chega();
  await page.getByRole("tab", { name: "Controls" }).waitFor();
  await page.evaluate(() => window.rq.abrirTitulo());
  const ditos = new Set(await textos(page));
  // Each text of the early title must also occur on the complete one. Any left over was worded
  // differently ahead of the dictionary.
  expect(titulo.filter((texto) => !ditos.has(texto))).toEqual([]);
  expect(erros).toEqual([]);
  await fecha();
});

test("everything on the page changes at once and back without a trace; a player's own words stay", async () => {
  const { page, erros, fecha } = await navegador.abre();
  await page.evaluate(() => {
    const { el, modal, toast } = window.rq;
    const dito = (texto: string, translate?: "no") => el("p", translate ? { translate, class: "dele" } : null, texto);
    // The list is closed to translation and its inner element opens it again, so "Motor" stays
    // while "Pneu" becomes "Tire".
    const pilotos = el("ul", { translate: "no" }, el("li", null, "Motor", el("i", { translate: "yes" }, "Pneu")));
    modal("Sair da conta", el("div", null, dito("Oficina"), dito("Oficina", "no"), pilotos), [{ t: "Cancelar" }]);
    toast("Não deu para salvar agora.", "pe");
    // However long the dictionaries take, it is still there to be compared.
    const aviso = document.querySelector("#toasts .toast")!;
    // The copy takes the toast's place, so a timer that removes the original no longer reaches
    // what is on the page.
    aviso.replaceWith(aviso.cloneNode(true));
  });
  await sossego(page);
  await passa(page, 0);
  const portugues = await textos(page);
  const lido = () => page.evaluate(() => document.body.textContent);

  expect(await troca(page, "en")).toBe(true);
  for (const texto of ["Sign out", "Shop", "Cancel", "Couldn't save right now."]) expect(await lido()).toContain(texto);
  expect(await page.locator(".dele").innerText()).toBe("Oficina");
  expect(await page.locator("li").innerText()).toBe("MotorTire");
  // Straight from English to Spanish: the change has to work from the original words, not from
  // those on show.
  expect(await troca(page, "es")).toBe(true);
  for (const texto of ["Salir de la cuenta", "Taller", "Cancelar"]) expect(await lido()).toContain(texto);
  expect(await troca(page, "pt")).toBe(true);
  // Back in Portuguese the whole snapshot must match, attributes and language code included.
  expect(await textos(page)).toEqual(portugues);
  expect(erros).toEqual([]);
  await fecha();
});

test("a language that can't be had leaves the game in Portuguese", async () => {
  // Requests for dictionaries are cut off from the start, so the change reports false and must
  // leave no half-translated page.
  const { page, fecha } = await navegador.abre({ antes: (page) => page.route("**/i18n/*.json", (r) => r.abort()) });
  await passa(page, 0);
  const portugues = await textos(page);
  expect(await troca(page, "es")).toBe(false);
  expect(await textos(page)).toEqual(portugues);
  await fecha();
});
