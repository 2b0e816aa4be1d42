/*
 * Tests the building blocks of the interface: elements, toasts, dialogs, steppers and the size of
 * controls. Nearly everything happens in one shared page whose clock is stopped after opening, so
 * timers fire when a test runs the clock and delays can be checked to the millisecond. Because the
 * page is shared, a test has to remove what it adds; toasts are cleared before each one. The last
 * test opens a phone page of its own.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import type { Page } from "playwright-core";
import { abreNavegador, type JogoAberto, type Navegador } from "../tools/browser";

let navegador: Navegador;
let jogo: JogoAberto;
let page: Page;
beforeAll(async () => {
  navegador = await abreNavegador();
  jogo = await navegador.abre();
  page = jogo.page;
  // From here on only the test moves the timers.
  await page.clock.install();
  // The clock can only be paused at a moment ahead of it, hence the minute added to the present.
  await page.clock.pauseAt(Date.now() + 60_000);
});
afterAll(() => navegador?.fecha());
beforeEach(() => page.evaluate(() => document.querySelector("#toasts")!.replaceChildren()));

/** A window that came or went takes no press for a moment. */
const sossega = () => page.clock.runFor(400);

const toasts = (): Promise<string[]> => page.locator("#toasts .toast").allTextContents();

test("outside text stays text", async () => {
  const achado = await page.evaluate(() => {
    const { el, toast, modal, $ } = window.rq;
    // Were this parsed as markup anywhere, an image element would appear, and the count below
    // would find it.
    const mal = "<img src=x onerror=alert(1)>";
    toast(mal, "pe");
    modal(mal, mal, [{ t: mal }]);
    // Nested lists are flattened; null, false, undefined and the empty string leave no text, but 0
    // is kept. After the markup text this reads "a", "0", "c".
    const filhos = el("div", null, mal, ["a", [0, null, false, "", undefined]], el("b", null, "c"));
    const marcas = document.querySelectorAll("#toasts img, #modal img").length + filhos.querySelectorAll("img").length;
    // The dialog is closed again so that it doesn't cover the page for the next tests.
    $<HTMLButtonElement>("#modal-btns button")!.click();
    return { marcas, texto: filhos.textContent === mal + "a0c", fechado: $("#modal")!.hidden };
  });
  expect(achado).toEqual({ marcas: 0, texto: true, fechado: true });
});

test("two toasts at most, each for 3.2 s", async () => {
  const toast = (t: string) => page.evaluate((t) => window.rq.toast(t), t);
  await toast("um");
  await page.clock.runFor(1000);
  await toast("dois");
  await toast("três");
  // The third toast pushed out the oldest, although that one had shown for just a second.
  expect(await toasts()).toEqual(["dois", "três"]);
  // Both remaining toasts came at the same clock time: at 3190 ms they still stand, at 3210 ms
  // they are gone.
  await page.clock.runFor(3190);
  expect(await toasts()).toEqual(["dois", "três"]);
  await page.clock.runFor(20);
  expect(await toasts()).toEqual([]);
});

test("what is said over the banner of a run comes once that has gone, one after the other", async () => {
  await page.evaluate(() => {
    const { UI, el, toast } = window.rq;
    for (const t of ["um", "dois", "três"]) toast(t);
    // The banner arrives after the three toasts were asked for but in the same turn, and they
    // still have to wait for it.
    UI.append(el("div", { class: "faixa-fim" }));
  });
  await page.clock.runFor(2000);
  expect(await toasts()).toEqual([]);
  await page.evaluate(() => document.querySelector(".faixa-fim")!.remove());
  const vistos = [];
  for (let i = 0; i < 3; i++) {
    // Looks 200, 1800 and 3400 ms after the banner went, each time at the newest toast.
    await page.clock.runFor(i ? 1600 : 200);
    vistos.push((await toasts()).at(-1));
  }
  expect(vistos).toEqual(["um", "dois", "três"]);
});

test("a dialog's button may open the next dialog; dismissing runs the callback once", async () => {
  await page.evaluate(() => {
    const { modal } = window.rq;
    // The counter hangs on the window so that a later evaluate can read it.
    const conta = { dispensas: 0 };
    Object.assign(window, { conta });
    const abre = (t: string, fn?: () => void) =>
      modal(t, "", [{ t: "Não" }, { t: "Sim", fn }], () => conta.dispensas++);
    abre("primeira", () => abre("segunda"));
  });
  // On a stopped clock even the shortest timer needs a push before the focus can be read.
  await page.clock.runFor(1);
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe("Não");
  // The title's menu lies under the dialog: the keyboard must not reach it.
  for (let i = 0; i < 4; i++) {
    // Four steps are more than the dialog's two buttons, so the focus has to pass its end as well.
    await page.keyboard.press("Tab");
    expect(await page.evaluate(() => !!document.activeElement?.closest("#app"))).toBe(false);
  }
  await sossega();
  await page.getByRole("button", { name: "Sim" }).click();
  expect(await page.locator("#modal-tit").textContent()).toBe("segunda");
  expect(await page.locator("#modal").isVisible()).toBe(true);
  const dispensas = await page.evaluate(() => {
    window.rq.dispensaModal();
    window.rq.dispensaModal();
    return (window as unknown as { conta: { dispensas: number } }).conta.dispensas;
  });
  // Both dialogs share the counter: one means that pressing "Sim" was no dismissal and that the
  // second call found nothing left to dismiss.
  expect(dispensas).toBe(1);
});

test("a held stepper repeats, stops at its bound and reports once", async () => {
  await sossega();
  await page.evaluate(() => {
    const { el, stepper, UI } = window.rq;
    const passo = { v: 0, depois: [] as number[] };
    // The last callback collects its values in a list, which shows how often it was called as well
    // as with what.
    const opcoes = { min: 0, max: 4, step: 1, depois: (v: number) => passo.depois.push(v) };
    Object.assign(window, { passo });
    UI.append(
      el(
        "div",
        { id: "prova", style: { position: "fixed", left: "300px", top: "300px", zIndex: "99", width: "400px" } },
        stepper(
          "Peso",
          null,
          () => passo.v,
          (v) => (passo.v = v),
          opcoes,
        ),
      ),
    );
  });
  const estado = () => page.evaluate(() => (window as unknown as { passo: { v: number; depois: number[] } }).passo);
  const mais = page.getByRole("button", { name: "Aumentar Peso" });
  await mais.hover();
  await page.mouse.down();
  expect((await estado()).v).toBe(1);
  // The press itself makes the first step, from 0 to 1. The repeat starts after 450 ms, not at
  // 449, and the next step follows 70 ms later.
  await page.clock.runFor(449);
  expect((await estado()).v).toBe(1);
  await page.clock.runFor(1);
  expect((await estado()).v).toBe(2);
  await page.clock.runFor(70);
  expect((await estado()).v).toBe(3);
  await page.clock.runFor(1000);
  // At the bound the value stays at 4 however long the button is held, and nothing is reported
  // before the release.
  expect(await estado()).toEqual({ v: 4, depois: [] });
  await page.mouse.up();
  expect(await estado()).toEqual({ v: 4, depois: [4] });

  // A press at the upper bound changes nothing and adds no report: the list goes from 4 straight
  // to the 3 of the other button.
  await page.mouse.down();
  await page.mouse.up();
  await page.getByRole("button", { name: "Diminuir Peso" }).press("Enter");
  expect(await estado()).toEqual({ v: 3, depois: [4, 3] });
  expect(await page.locator("#prova output").textContent()).toBe("3");
  await page.evaluate(() => document.querySelector("#prova")!.remove());
});

test("on a phone every control of the kit is big enough for a thumb", async () => {
  // This page hides the shared one of the same name, and its clock runs normally.
  const { page, fecha } = await navegador.abre({ janela: "celular" });
  const baixos = await page.evaluate(() => {
    // The sheet isn't in the declared type of the game object, so its type is borrowed from the
    // module; that loads nothing at run time.
    const { mostraKit } = window.rq as unknown as typeof import("../src/shell/ui/kit-sheet");
    return (["controles", "janela"] as const).flatMap((folha) => {
      mostraKit(folha);
      // Collects controls lower than 40 pixels, described by class, text and height so that a
      // failure names them. Those inside the brand mark are exempt.
      return [...document.querySelectorAll<HTMLElement>("#ui button, #ui input, #ui select, #ui summary")]
        .filter((e) => !e.closest(".marca") && e.offsetHeight < 40)
        .map((e) => `${e.className} ${e.textContent} ${e.offsetHeight}`);
    });
  });
  expect(baixos).toEqual([]);
  await fecha();
});
