/*
 * Tries the saved game where it could be lost or mixed up: storage that is full or blocked,
 * damaged and foreign files, backups, profiles, several tabs, and names that look like markup. The
 * tests share small helpers that begin a game, reload, read the title screen and the raw record,
 * and restore a file through the profile dialog. The usual check has two halves, what the player
 * reads and what the storage holds. A reload between them separates a game kept in memory from one
 * that was written.
 */
import { readFile } from "node:fs/promises";
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador, noTitulo } from "../tools/browser";

// A saved game is never lost: whatever goes wrong, the player reads why and finds the old game as it was.

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

const toasts = (page: Page): Promise<string[]> => page.locator("#toasts .toast").allTextContents();
/**
 * Amounts are written with a non-breaking space after R$; it is replaced so that the expected
 * texts can use a plain one.
 */
const primeiroItem = async (page: Page): Promise<string> =>
  (await page.locator(".t2-item").first().innerText()).replaceAll("\u00a0", " ");
/**
 * The raw text of the first profile, whichever profile is active. Comparing it as a string shows
 * any rewrite, even one with equal content in another order.
 */
const guardado = (page: Page): Promise<string | null> => page.evaluate(() => localStorage.getItem("rq2_save"));

const jogoDe = (page: Page, apelido: string): Promise<void> =>
  page.evaluate((apelido) => {
    const { abrirTitulo, novoJogo } = window.rq;
    novoJogo({ nome: apelido, apelido, numero: 12, visual: {} });
    // Ends on the title screen, where the helpers below expect the page to be.
    abrirTitulo();
  }, apelido);

const recarrega = async (page: Page): Promise<void> => {
  await page.reload();
  await noTitulo(page);
};

const restaura = async (page: Page, texto: string | Buffer): Promise<void> => {
  // The dialog may still be open from an earlier attempt, and is opened just when it isn't.
  if (!(await page.locator("#modal").isVisible())) await page.locator("#m-contas").click();
  const arquivo = { name: "jogo.json", mimeType: "application/json", buffer: Buffer.from(texto) };
  await page.locator("#modal input[type=file]").setInputFiles(arquivo);
};

test("a full storage: play goes on, a restored file is refused, and the stored game stays", async () => {
  const { page, fecha } = await navegador.abre();
  await jogoDe(page, "Ana");
  const [antes, outro] = await page.evaluate(() => {
    const { S, textoDoArquivo } = window.rq;
    // A valid backup of another player, written by the game itself, so a refusal can't be put down
    // to the file.
    const outro = textoDoArquivo({ ...S, piloto: { ...S.piloto, apelido: "Rui" } });
    // From here until the page is reloaded every write fails, while reading still works.
    Storage.prototype.setItem = () => {
      throw new DOMException("full", "QuotaExceededError");
    };
    return [localStorage.getItem("rq2_save"), outro];
  });
  await restaura(page, outro);
  await page.getByRole("button", { name: "Carregar" }).click();
  expect(await toasts(page)).toEqual([
    "Não foi possível gravar esse jogo: o armazenamento está cheio ou bloqueado. O seu continua aqui.",
  ]);

  await page.locator("#m-continuar").click();
  await page.evaluate(() => {
    window.rq.pagar(500);
    window.rq.abrirTitulo();
  });
  // The refusal from the restore may still be on screen, so the newest message is the one to read.
  expect((await toasts(page)).at(-1)).toContain("O jogo não está sendo salvo");
  // 3000 less the 500 paid shows 2.500, which exists in memory alone. The stored text is
  // unchanged, and the reload below goes back to 3.000.
  expect(await primeiroItem(page)).toContain("Ana · Prólogo: Uma semana\nFernão 1.6 · Dia 1 · R$ 2.500");
  expect(await guardado(page)).toBe(antes);
  await recarrega(page);
  expect(await primeiroItem(page)).toContain("Ana · Prólogo: Uma semana\nFernão 1.6 · Dia 1 · R$ 3.000");
  await fecha();
});

test("a blocked storage: the game runs, and says that it isn't kept", async () => {
  const { page, erros, fecha } = await navegador.abre({
    // The script is added before the page loads, so the game meets the blocked storage from its
    // first line on.
    antes: (p) =>
      p.addInitScript(() => {
        const recusa = () => {
          throw new DOMException("blocked", "SecurityError");
        };
        // The getter throws as soon as the property is touched, before any method can be called. A
        // guard around `getItem` or `setItem` alone would come too late.
        Object.defineProperty(window, "localStorage", { get: recusa });
        Object.defineProperty(window, "sessionStorage", { get: recusa });
      }),
  });
  await jogoDe(page, "Ana");
  expect(await toasts(page)).toEqual([
    "O jogo não está sendo salvo: o armazenamento está cheio ou bloqueado. Baixe um backup.",
  ]);
  expect(await primeiroItem(page)).toContain("CONTINUAR\nAna");
  // What only the page holds isn't given up without a question either.
  await page.locator("#m-novo").click();
  await page.getByText("O progresso salvo neste perfil será substituído.").waitFor();
  expect(erros).toEqual([]);
  await fecha();
});

test("a broken record and one of a later version stay as they are until the player gives them up", async () => {
  // The text breaks off inside a key, so it can't be parsed. The second profile below is valid
  // JSON with a version far above the 4 used here, which is why its name can still be listed.
  const quebrado = '{"v":4,"piloto":{"no';
  const { page, fecha } = await navegador.abre({
    antes: (p) =>
      p.addInitScript((texto) => {
        localStorage.setItem("rq2_save", texto);
        localStorage.setItem("rq2_save_2", '{"v":99,"piloto":{"nome":"Rui","apelido":"Rui"},"builds":{}}');
      }, quebrado),
  });
  const aviso = "JOGAR\nO jogo salvo neste perfil não abriu nesta versão. Ele continua guardado como está.";
  expect(await primeiroItem(page)).toBe(aviso);
  await page.locator("#m-novo").click();
  await page.getByText("O progresso salvo neste perfil será substituído.").waitFor();
  await page.getByRole("button", { name: "Cancelar" }).click();

  await page.locator("#m-contas").click();
  const linha = (nome: string) => page.locator("#modal .linha", { hasText: nome });
  expect(await linha("Perfil 1").textContent()).toContain("Jogo salvo que não abre nesta versão");
  expect(await linha("Perfil 2").textContent()).toContain('Rui "Rui"');
  await linha("Perfil 2").getByRole("button", { name: "Selecionar" }).click();
  // The second profile is active now, and its later version leads to the same notice as the broken
  // text did.
  expect(await primeiroItem(page)).toBe(aviso);
  // Neither the cancelled new game nor the change of profile may have touched the first record.
  expect(await guardado(page)).toBe(quebrado);
  await fecha();
});

test("a foreign file, a cut one and a cut code change nothing; an old game comes in whole", async () => {
  const { page, fecha } = await navegador.abre();
  await jogoDe(page, "Ana");
  const antes = await guardado(page);
  // Three ways to be wrong: valid JSON that is no game, a real save that stops after 900
  // characters, and a game of the right version with hardly anything in it.
  for (const ruim of ['{"fases":[1,2]}', antes!.slice(0, 900), '{"v":4,"piloto":{"apelido":"x"},"builds":{}}']) {
    // All three give the same message, so the old one is removed; otherwise it would pass for the
    // answer to the next file.
    await page.evaluate(() => document.querySelector("#toasts")!.replaceChildren());
    await restaura(page, ruim);
    await expect.poll(() => toasts(page)).toEqual(["Arquivo ou código de save inválido!"]);
  }
  // A code without its last 50 characters has to give null and not throw.
  const corte = () => window.rq.saveDoCodigo(window.rq.codigoDoSave()!.slice(0, -50));
  expect(await page.evaluate(corte)).toBeNull();
  expect(await guardado(page)).toBe(antes);

  await restaura(page, await readFile("src/save/fixtures/version-3.json"));
  await page.getByText("Jão · dia 41. O jogo salvo neste perfil será substituído.").waitFor();
  await page.getByRole("button", { name: "Carregar" }).click();
  // The game is read again from storage, which shows that the older format was taken in and
  // written, not just displayed.
  await recarrega(page);
  expect(await primeiroItem(page)).toContain("Jão · Ato 1: Barulho no posto\nImperial GT 4100 · Dia 41 · R$ 8.350");
  await fecha();
});

test("an honest backup comes back unmarked, also with play since the last save", async () => {
  const { page, fecha } = await navegador.abre();
  await jogoDe(page, "Zé: o <b>bom</b>");
  await page.evaluate(() => {
    // Changed without a save, so the backup has to be made from the game in memory: 3000 + 50 =
    // 3050.
    window.rq.S.money += 50;
  });
  await page.locator("#m-contas").click();
  // The listener has to be in place before the click, or a quick download would be missed.
  const [baixado] = await Promise.all([
    page.waitForEvent("download"),
    page.getByRole("button", { name: "Baixar backup" }).click(),
  ]);
  // The colon, the angle brackets and the slash are dropped from the file name, while the letters
  // of the tags stay: `<b>bom</b>` becomes `bbomb`.
  expect(baixado.suggestedFilename()).toBe("ronquel_br_Zé o bbomb_dia1.json");
  // Moves the current game to 550, so the 3050 found at the end can come from the file alone.
  await page.evaluate(() => window.rq.pagar(2500));
  await restaura(page, await readFile(await baixado.path()));
  await page.getByText("Zé: o <b>bom</b> · dia 1. O jogo salvo neste perfil será substituído.").waitFor();
  await page.getByRole("button", { name: "Carregar" }).click();
  await recarrega(page);
  // `editado` has to be absent: a backup that the game wrote itself must not be marked as edited.
  expect(await page.evaluate(() => [window.rq.S.money, window.rq.S.editado])).toEqual([3050, undefined]);
  await fecha();
});

test("profiles, a page closed in mid-race and a second tab keep out of each other's way", async () => {
  const { page, fecha } = await navegador.abre();
  await jogoDe(page, "Ana");
  // From here on games go to the second profile, and Ana's stays in the first.
  await page.evaluate(() => window.rq.setSlotAtivo("save_2"));
  await jogoDe(page, "Rui");
  await page.evaluate(() => {
    const { abrirCorrida, buildOf, entrarJogo, pagar, tuneOf } = window.rq;
    entrarJogo();
    pagar(100);
    const rival = { nome: "Bia", car: "fernao", b: buildOf("fernao"), t: tuneOf("fernao") };
    abrirCorrida({ tipo: "evento", local: "pista", titulo: "Desafio", premio: 2000, rival });
  });
  // A page of the same context shares its storage, so it finds what the closed one had saved.
  const outra = await page.context().newPage();
  await page.close();
  // This page doesn't come from `navegador.abre`, so the test adds the function itself, before any
  // script of the page runs.
  await outra.addInitScript("window.__name = (f) => f");
  await outra.goto(navegador.endereco);
  await noTitulo(outra);
  // 3000 less the 100 paid. The race that was cut off by closing the page neither cost nor earned
  // anything.
  expect(await primeiroItem(outra)).toContain("Rui · Prólogo: Uma semana\nFernão 1.6 · Dia 1 · R$ 2.900");

  // Two tabs with one game: the one that was left behind starts again from what the other saved.
  await outra.locator("#m-continuar").click();
  const terceira = await outra.context().newPage();
  await terceira.addInitScript("window.__name = (f) => f");
  await terceira.goto(navegador.endereco);
  await noTitulo(terceira);
  await terceira.locator("#m-continuar").click();
  await terceira.evaluate(() => window.rq.pagar(900));
  // 2900 - 900 = 2000. The other tab reloads by itself meanwhile, and reading it at that moment
  // can fail; the empty string makes the poll try again.
  await expect.poll(() => primeiroItem(outra).catch(() => "")).toContain("R$ 2.000");
  await noTitulo(outra);

  await outra.evaluate(() => {
    window.rq.setSlotAtivo("save");
    window.rq.abrirTitulo();
  });
  // Ana's 3000 are whole: none of the payments made in the second profile reached the first.
  expect(await primeiroItem(outra)).toContain("Ana · Prólogo: Uma semana\nFernão 1.6 · Dia 1 · R$ 3.000");
  await fecha();
});

test("a game that another tab began in the same profile isn't replaced without a question", async () => {
  const { page, fecha } = await navegador.abre();
  // The form is opened while the profile is still empty, and Ana's game appears behind it. What
  // the page knew on opening is out of date by the time the start button is pressed.
  await page.locator("#m-novo").click();
  await page.locator("#n-nome").fill("Bia");
  const outra = await page.context().newPage();
  await outra.addInitScript("window.__name = (f) => f");
  await outra.goto(navegador.endereco);
  await noTitulo(outra);
  await jogoDe(outra, "Ana");
  await page.bringToFront();
  await page.locator("#n-comecar").click();
  await page.getByText("O progresso salvo neste perfil será substituído.").waitFor();
  // While the question is open nothing may have been written.
  expect(JSON.parse((await guardado(page))!)).toMatchObject({ piloto: { apelido: "Ana" } });
  await page.getByRole("button", { name: "Começar do zero" }).click();
  await expect.poll(() => guardado(page)).toContain('"apelido":"Bia"');
  await fecha();
});

test("names from a file are text on every screen", async () => {
  const { page, erros, fecha } = await navegador.abre({ janela: "celular" });
  // Taken as markup, the image would fail to load and set `furou` on the window, and the bold
  // element would be found by its id. Shown as text, it leaves neither trace.
  const nome = "<img src=x onerror=furou=1><b id=furo>Zé";
  await jogoDe(page, "Ana");
  const arquivo = await page.evaluate((nome) => {
    const { S, textoDoArquivo } = window.rq;
    return textoDoArquivo({ ...S, piloto: { ...S.piloto, nome, apelido: nome } });
  }, nome);
  const confere = async (onde: string) => {
    // Finding the whole name, tags included, in the visible text shows that it is on this screen
    // at all. Without that the next check would prove nothing.
    await expect.poll(() => page.locator("body").innerText(), { message: onde }).toContain(nome);
    const furos = await page.evaluate(() => ["furou" in window, document.querySelectorAll("#furo, [onerror]").length]);
    // The screen's name is part of the comparison so that a failure tells where it happened.
    expect([onde, ...furos]).toEqual([onde, false, 0]);
  };
  await restaura(page, arquivo);
  await confere("confirmation");
  await page.getByRole("button", { name: "Carregar" }).click();
  await confere("title");
  await page.locator("#m-contas").click();
  await confere("profiles");
  await page.keyboard.press("Escape");

  await page.locator("#m-continuar").click();
  await page.evaluate((nome) => {
    const { abrirCorrida, buildOf, toast, tuneOf } = window.rq;
    toast(nome);
    // The rival gets copies, so that the two cars share no build or tune.
    const rival = { nome, car: "fernao", b: structuredClone(buildOf("fernao")), t: structuredClone(tuneOf("fernao")) };
    abrirCorrida({ tipo: "evento", local: "pista", titulo: "Desafio", premio: 2000, rival });
  }, nome);
  await page.getByRole("button", { name: "Burnout" }).waitFor();
  await confere("race card");
  await page.evaluate(() => {
    const { fimDaPassada, race } = window.rq;
    // Makes up a finished run instead of driving it: a reaction of 2.131 - 2 = 0.131 s, a position
    // past 201 m and times that rise with the distance. All of it has to be set before the run is
    // ended, as the slip prints these values.
    Object.assign(race!, { fase: "run", greenAt: 2, released: 2.131 });
    Object.assign(race!.s, { x: 230, v: 8, t60: 2.41, t100: 6.512, v100: 27, t201: 9.874, v201: 36, vmax: 36 });
    fimDaPassada();
  });
  // Dismisses the banner that stands before the slip.
  await page.keyboard.press("Escape");
  await page.getByRole("button", { name: "Voltar ao autódromo" }).waitFor();
  await confere("time slip");
  expect(erros).toEqual([]);
  await fecha();
});
