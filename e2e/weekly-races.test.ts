/*
 * Plays two long pieces of the game from end to end, a national stage and a week of the agenda,
 * once by touch on a phone and once by keyboard on a notebook. `naGaragem` writes a ready career
 * into the page, a `Mao` from `MAOS` then makes the choices and drives, and `alinhaECorre` does
 * one race up to its slip. Where luck or skill would decide, the tests change the rivals in the
 * game's state, so that the player wins. The runs are concurrent and share the browser, each with
 * a page of its own.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador, pulaCenas } from "../tools/browser";
import { botao, corre, type Mao, MAOS } from "../tools/driver";

/** With INTEIRO=1 a national stage is driven to its podium. */
const INTEIRO = !!process.env["INTEIRO"];
/** Pictures of the way go there. */
const FOTOS = process.env["FOTOS"];

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

const MODOS: { mao: string; janela: Janela }[] = [
  { mao: "toque", janela: "celular" },
  { mao: "teclado", janela: "notebook" },
];

/**
 * Fixes page and window once, so that a test only names the picture. Without `FOTOS` the call does
 * nothing.
 */
const fotografa = (page: Page, janela: string) => async (nome: string) => {
  if (FOTOS) await page.screenshot({ path: `${FOTOS}/${janela}-${nome}.png` });
};

/** A driver behind the first act; `classe`: in a car that passes a national class. */
const naGaragem = (page: Page, classe?: string) =>
  page.evaluate((classe) => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: rq.padraoJogador() });
    Object.assign(rq.S, { ato: 2, nivel: 3, money: 5000, famaRua: 9, famaPista: 9, criado: 7 });
    Object.assign(rq.S.flags, { ato1: true, aula: true });
    rq.esqueceCenas();
    rq.OPC.cambio = "auto";
    if (classe) {
      const seguro = { kitSeg: "completo", cinto: "5p", banco: "concha", extintor: "sim", chave: "sim", gaiola: "b" };
      const { b: pecas, t } = rq.MOLDES_CBA[classe];
      // The safety parts are spread last, so they win over whatever the class's mould has in the
      // same places.
      const b = rq.mkBuild("fernao", { ...pecas, ...seguro });
      rq.S.builds["fernao"] = b;
      // The mould's tune is handed over as a copy, and `tc` is set after the spread so that 100
      // stands.
      rq.S.tunes["fernao"] = { ...rq.rivalTune("fernao", b, { ...t }), tc: 100 };
    }
    rq.salvar();
    rq.irModo("hub");
  }, classe);

/**
 * With `vence` false only the slip is needed, for runs against the clock where nobody is beaten.
 */
async function alinhaECorre(page: Page, eu: Mao, vence = true): Promise<void> {
  await eu.escolhe(botao(page, "Alinhar direto"));
  const faixa = await corre(page, eu);
  if (vence) expect(faixa).toContain("VITÓRIA!");
  await page.locator(".timeslip").waitFor();
}

test.concurrent.each(MODOS)(
  "a national stage by $mao, from its card on the board",
  async ({ mao, janela }) => {
    const { page, erros, fecha } = await navegador.abre({ janela });
    const foto = fotografa(page, janela);
    await naGaragem(page, "dtc");
    await page.evaluate(() => window.rq.abrir("quadro", { filtro: "pista" }));
    const eu = await MAOS[mao](page);
    await eu.escolhe(page.locator(".panfleto", { hasText: "Etapa 1 de 6 · DT-C" }).getByRole("button"));
    await foto("1-inscricao");
    await eu.escolhe(botao(page, /^Pagar e montar/));
    await foto("2-vistoria");
    // Getting to the first run takes several steps, hence the longer limit of 60 seconds.
    await botao(page, "Fazer a 1ª passada").waitFor({ timeout: 60_000 });
    // 5000 less the entry fee of 800.
    expect(await page.evaluate(() => window.rq.S.money)).toBe(4200);
    // The others come in stock cars.
    await page.evaluate(() => {
      const { rq } = window;
      // One standard build for all the rivals, but a tune made for each. The class car must beat
      // them, since every race below expects a win.
      const b = rq.defaultBuild("fernao");
      for (const p of rq.S.temporada!["dtc"].pilotos)
        Object.assign(p, { car: "fernao", b, t: rq.rivalTune("fernao", b) });
    });

    // A run that was left is still there.
    await eu.escolhe(botao(page, "Fazer a 1ª passada"));
    // Gives up before the start and leaves the stage altogether. The button for the first run must
    // be there again, so neither used it up.
    await eu.escolhe(botao(page, "Desistir"));
    await eu.escolhe(botao(page, "Sair"));
    await eu.escolhe(botao(page, "Fazer a 1ª passada"));
    await alinhaECorre(page, eu, false);
    await eu.escolhe(botao(page, "Voltar à etapa"));
    await foto("3-tomada");
    await eu.escolhe(botao(page, "Encerrar a tomada"));

    // Three rounds lead to the podium; the short form stops after the first.
    for (let n = 1; n <= (INTEIRO ? 3 : 1); n++) {
      await foto(`4-chave-${n}`);
      await eu.escolhe(botao(page, /^Correr contra/));
      await alinhaECorre(page, eu);
      await foto(`5-cupom-${n}`);
      await eu.escolhe(botao(page, "Voltar à etapa"));
    }
    if (INTEIRO) {
      await foto("6-podio");
      await eu.escolhe(botao(page, "Receber e voltar"));
      await page.getByText("1º lugar · + R$ 6.000 · +12 fama na pista.").waitFor();
    }
    // After the podium the day has moved on to 2 and the stage is gone, so its round is undefined.
    // The short form is still on day 1, with one round done.
    const onde = await page.evaluate(() => [window.rq.S.dia, window.rq.S.etapa?.rodada]);
    expect(onde).toEqual(INTEIRO ? [2, undefined] : [1, 1]);
    expect(erros).toEqual([]);
    await fecha();
  },
  400_000,
);

test.concurrent.each(MODOS)(
  "a week of the agenda by $mao, from the choice to the next one",
  async ({ mao, janela }) => {
    const { page, erros, fecha } = await navegador.abre({ janela });
    const foto = fotografa(page, janela);
    await naGaragem(page);
    const eu = await MAOS[mao](page);
    await page.evaluate(() => window.rq.abrir("quadro", { filtro: null }));
    await eu.escolhe(botao(page, /^(Abrir a agenda|Agenda da semana)$/));
    await botao(page, "Escolher esta").waitFor();
    await foto("7-agenda");
    // The offers differ, so the test takes the first `racha` and finds its card by id; the name,
    // day, fee and prize expected below come from the same offer.
    const prova = await page.evaluate(() => window.rq.S.agenda!.ofertas.find(({ formato }) => formato === "racha")!);
    await eu.escolhe(page.locator(`[data-oferta="${prova.id}"]`).getByRole("button"));
    await eu.escolhe(page.locator("#modal-btns .pri"));
    // Scenes are skipped by the same hand, touch or keyboard, as everything else.
    await pulaCenas(page, eu.escolhe);
    await page.getByText(`Marcada para o dia ${prova.dia}`).waitFor();
    await foto("8-marcada");

    // The player sleeps until that day, and the rival has a bad one.
    await page.evaluate(() => {
      const { rq } = window;
      // The days pass one by one through the game's own `passarDia`, so whatever a day brings
      // still happens. The agenda is opened again at the end, to be drawn with the new day.
      const e = rq.S.agenda!.escolha!;
      while (rq.S.dia < e.dia) rq.passarDia();
      e.alvo = 14;
      rq.abrir("agenda");
    });
    await eu.escolhe(page.locator("#ag-correr"));
    await foto("9-cartao");
    await alinhaECorre(page, eu);
    await foto("10-cupom");
    await eu.escolhe(botao(page, /^(Ver a agenda|Continuar)/));
    await pulaCenas(page, eu.escolhe);
    await page.getByText("Feita: vitória. Nova agenda no dia 8.").waitFor();
    await foto("11-feita");
    const { dinheiro, hist } = await page.evaluate(() => ({
      dinheiro: window.rq.S.money,
      hist: window.rq.S.agenda!.hist,
    }));
    // A lower bound with 200 to spare. With a fee of 100 and a prize of 300 it would be 5000 - 100
    // + 300 - 200 = 5000.
    expect(dinheiro).toBeGreaterThanOrEqual(5000 - prova.inscricao + prova.premio - 200);
    // Exactly one entry: the race is recorded once, as a win in week 0.
    expect(hist).toEqual([{ semana: 0, nome: prova.nome, local: prova.local, res: "venceu", pts: 0 }]);

    await page.evaluate(() => {
      // Jumps straight to the day that the message above promised, when there must be offers to
      // choose from again.
      window.rq.S.dia = 8;
      window.rq.abrir("agenda");
    });
    await botao(page, "Escolher esta").waitFor();
    expect(erros).toEqual([]);
    await fecha();
  },
  300_000,
);
