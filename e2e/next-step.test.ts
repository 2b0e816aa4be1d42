/*
 * Plays the start of the story by doing what the card of the next step says, with keyboard, mouse
 * and touch. comeca creates the driver, atePreparado goes from the first pull on the dynamometer
 * to the second, and the longer test continues to the first rival. Most steps have the same shape:
 * passo checks the card's text and follows it, a button does the work, and fecha clears the
 * windows so that the card can be seen again. A wrong or missing hint therefore stops the run at
 * that very step.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador, pulaCenas } from "../tools/browser";
import { botao, corre, type Mao, MAOS, quando, solta, sossego } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** The hub's card, as long as no window lies over it. */
const cartaoDoPasso = (page: Page) => page.locator(".passo.painel:not([inert] *)");

/** Presses the card of the next step until it has led to the thing itself; it has to say what is expected by now. */
async function passo(page: Page, { escolhe }: Mao, diz: string): Promise<void> {
  // Looked up by its text, so a card that still shows the step before doesn't count.
  const cartao = cartaoDoPasso(page).filter({ hasText: diz });
  await cartao.waitFor();
  // First to the place, then to the thing.
  for (const vai of ["IR ▶", "FAZER ▶"]) {
    const agora = cartao.filter({ hasText: vai });
    // Either label may be missing: a thing that is close by needs no trip, so this one is skipped.
    if (!(await agora.isVisible())) continue;
    await escolhe(agora);
    // The next label is only looked for once this one has gone. isVisible doesn't wait, and would
    // otherwise judge the old card.
    await agora.waitFor({ state: "hidden" });
  }
}

async function fecha(page: Page, { escolhe }: Mao): Promise<void> {
  // Closes whichever of these is open, and does nothing if none is. The names are anchored at both
  // ends, so "Fechar pedido" isn't taken for a plain "Fechar".
  for (const nome of [/^Fechar o relatório$/, /^Sair do dinamômetro$/, /^Fechar$/])
    if (await botao(page, nome).isVisible()) await escolhe(botao(page, nome));
}

/** A question that has just come takes no press yet. */
async function confirma(page: Page, { escolhe }: Mao, sim: RegExp): Promise<void> {
  await botao(page, sim).waitFor();
  await sossego(page);
  await escolhe(botao(page, sim));
}

async function cenas(page: Page, { escolhe }: Mao): Promise<void> {
  // The scene may start a moment after the press; skipping before that would find nothing to skip.
  await quando(page, () => window.rq.modo === "cena");
  await solta(page);
  await pulaCenas(page, escolhe);
}

async function puxa(page: Page, eu: Mao): Promise<void> {
  await eu.escolhe(botao(page, "PUXAR"));
  await cenas(page, eu);
  // fecha looks only once, so the report has to be there before it is called.
  await botao(page, "Fechar o relatório").waitFor();
  await fecha(page, eu);
}

/** From the first pull to the second, doing nothing but what the card says. */
async function atePreparado(page: Page, eu: Mao): Promise<void> {
  await passo(page, eu, "Puxe o carro no Dinamômetro");
  await puxa(page, eu);

  await passo(page, eu, "Carburador duplo progressivo (R$ 1.200)");
  const lista = page.getByRole("region", { name: "Lista de compras do Seu Zé" });
  // Two rounds, one for each part: wait until the list promises some horsepower, then add the
  // first one it offers.
  for (const ganho of [/\+\d+ cv/, /\+\d+ cv/]) {
    await lista.getByText(ganho).first().waitFor();
    await eu.escolhe(lista.getByRole("button", { name: "Adicionar" }).first());
  }
  await eu.escolhe(botao(page, "Fechar pedido"));
  await eu.escolhe(botao(page, "Finalizar compra"));
  await confirma(page, eu, /^Pagar/);
  await fecha(page, eu);
  // The parts are ordered but not here yet; after the night the card speaks of them as being in
  // stock.
  await passo(page, eu, "durma na garagem");
  await confirma(page, eu, /^Dormir$/);

  await passo(page, eu, "Carburador duplo progressivo no estoque");
  await eu.escolhe(botao(page, /^Instalar/));
  await fecha(page, eu);
  await passo(page, eu, "Comando 270° no estoque");
  await eu.escolhe(botao(page, /^Instalar/));
  // The second part brings a scene with it, which has to be over before the window can be closed.
  await cenas(page, eu);
  await fecha(page, eu);

  await passo(page, eu, "Troque o Gicleur principal");
  await eu.escolhe(botao(page, /^140/));
  await fecha(page, eu);
  await passo(page, eu, "puxe de novo");
  await puxa(page, eu);
}

/** A new driver, whose first scenes have been played. */
async function comeca(mao: string, janela: Janela) {
  const jogo = await navegador.abre({ janela });
  const { page } = jogo;
  const eu = await MAOS[mao](page);
  await eu.escolhe(botao(page, "Jogar"));
  await eu.escolhe(page.getByLabel("Seu nome"));
  // Goes to whatever has the focus, so the name field has to be chosen first.
  await page.keyboard.type("Ana Souza");
  await eu.escolhe(botao(page, /^Começar a história/));
  await pulaCenas(page, eu.escolhe);
  return { ...jogo, eu };
}

// Runs beside the other concurrent tests in the same browser, each with a page of its own. The
// game's own fecha gets another name here because the helper above is already called that.
test.concurrent("by keyboard the card is the first stop, and leads to the prepared car", async () => {
  const { page, erros, eu, fecha: fechaJogo } = await comeca("teclado", "notebook");
  await cartaoDoPasso(page).waitFor();
  // A single Tab from the start of the page has to land on the card.
  await page.keyboard.press("Tab");
  expect(await page.locator(":focus").textContent()).toMatch(/^Próximo passo/);
  await atePreparado(page, eu);
  expect(erros).toEqual([]);
  await fechaJogo();
});

test.concurrent.each<{ mao: string; janela: Janela }>([
  { mao: "mouse", janela: "larga" },
  { mao: "toque", janela: "celular" },
])(
  "the card of the next step leads from the first scene to the first rival ($mao)",
  async ({ mao, janela }) => {
    const { page, erros, eu, fecha: fechaJogo } = await comeca(mao, janela);
    await atePreparado(page, eu);

    // A lesson on the strip, then the rival.
    await passo(page, eu, "Largue no Autódromo");
    // The assisted way of driving is chosen for this first run.
    await eu.escolhe(botao(page, "Assistido"));
    await eu.escolhe(botao(page, "Alinhar direto"));
    await corre(page, eu);
    await eu.escolhe(botao(page, /^Continuar/));
    await cenas(page, eu);
    await passo(page, eu, "Vença o Juninho");
    await eu.escolhe(botao(page, "Correr"));
    // Skipped by hand, since this scene leads to a question that has to be answered before the
    // remaining ones can be skipped.
    await eu.escolhe(botao(page, /^Pular cena/));
    await eu.escolhe(botao(page, "Só a música."));
    await pulaCenas(page, eu.escolhe);
    await eu.escolhe(botao(page, "Alinhar direto"));
    // corre drives the whole run and gives back the text of its result, which must be a win.
    expect(await corre(page, eu)).toContain("VITÓRIA!");
    expect(erros).toEqual([]);
    await fechaJogo();
  },
  240_000,
);
