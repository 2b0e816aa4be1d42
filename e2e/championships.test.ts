/*
 * Drives the last event of a championship season from its card on the board to the title, by touch
 * on a phone and by keyboard on a notebook. The season is planted through window.rq with the
 * driver far ahead, so the test can concentrate on the entry, the practice run, the qualifying run
 * and the prize. The short form abandons the first heat by closing the page and goes on in a new
 * one; the long form wins all four. Both end at the same prize screen, where the state before and
 * after is compared.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador, noTitulo } from "../tools/browser";
import { botao, corre, MAOS } from "../tools/driver";

/** With INTEIRO=1 all four heats are driven, to the cup. */
const INTEIRO = !!process.env["INTEIRO"];
/** Pictures of the way go there. */
const FOTOS = process.env["FOTOS"];

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** The day of the Super Final; the driver leads the season and stands at the board. */
const naSuperFinal = (page: Page) =>
  page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: rq.padraoJogador() });
    Object.assign(rq.S, { ato: 1, dia: 77, nivel: 3, money: 1000 });
    Object.assign(rq.S.flags, { ato1: true, aula: true });
    rq.elencoGc(1, "sl");
    // These points make the title certain enough to survive a lost heat, which is what happens in
    // the short form.
    rq.anoCatGc(1, "sl").pontos["eu"] = 300;
    rq.OPC.cambio = "auto";
    rq.salvar();
    rq.irModo("hub");
    rq.abrir("quadro", { filtro: "historia" });
  });

/**
 * Only plain fields are taken from the trophies, so that the states before the prize, after it and
 * after a reload can be compared.
 */
const estado = (page: Page) =>
  page.evaluate(() => {
    const { money, dia, diamantes, gcamp } = window.rq.S;
    return { money, dia, diamantes, trofeus: gcamp!.trofeus!.map(({ id, pos, premio }) => ({ id, pos, premio })) };
  });

test.concurrent.each<{ mao: string; janela: Janela }>([
  { mao: "toque", janela: "celular" },
  { mao: "teclado", janela: "notebook" },
])(
  "a Super Final by $mao, from its card to the title",
  async ({ mao, janela }) => {
    const { page, erros, fecha } = await navegador.abre({ janela });
    // Does nothing unless FOTOS is set. The window's name is part of the path because both cases
    // run at the same time and would overwrite each other's pictures.
    const foto = async (p: Page, nome: string) => FOTOS && p.screenshot({ path: `${FOTOS}/${janela}-${nome}.png` });
    await naSuperFinal(page);
    const eu = await MAOS[mao](page);
    await foto(page, "1-quadro");
    await eu.escolhe(page.locator(".panfleto", { hasText: "Super Final" }).getByRole("button"));
    await foto(page, "2-inscricao");
    await eu.escolhe(botao(page, /^Só a taxa/));
    await eu.escolhe(botao(page, "Passar na vistoria"));
    // The entry alone costs 120 of the 1000 planted above. Another choice on the form would leave
    // a different sum.
    expect(await page.evaluate(() => window.rq.S.money)).toBe(880);
    // Nobody has to lift here, and the others leave room for a stock car.
    await page.evaluate(() => {
      // ev exists only after the entry, so the event is made easier here and not in the setup.
      const ev = window.rq.S.gcamp!.ev!;
      ev.indice = 10;
      for (const t of ev.quali) t.et += 3;
    });

    await eu.escolhe(botao(page, /^Passada de treino/));
    await foto(page, "3-treino");
    await eu.escolhe(botao(page, "Voltar"));
    await eu.escolhe(botao(page, /^Ir para a tomada/));
    await eu.escolhe(botao(page, "Fazer a 1ª passada"));
    await eu.escolhe(botao(page, "Alinhar direto"));
    await corre(page, eu);
    const cupom = page.locator(".timeslip");
    await cupom.waitFor();
    expect(await cupom.textContent()).toMatch(/Tomada de tempo: .*º na classificação parcial/);
    await foto(page, "4-cupom");
    await eu.escolhe(botao(page, "Voltar ao campeonato"));
    await foto(page, "5-tomada");
    await eu.escolhe(botao(page, "Encerrar a tomada"));

    // Zero heats skip the loop altogether, and the block after it plays the short form.
    const heats = INTEIRO ? 4 : 0;
    for (let n = 1; n <= heats; n++) {
      await foto(page, `6-chave-${n}`);
      await eu.escolhe(botao(page, /^Correr contra/));
      await eu.escolhe(botao(page, "Alinhar direto"));
      expect(await corre(page, eu)).toContain("VITÓRIA!");
      await cupom.waitFor();
      await foto(page, `7-cupom-${n}`);
      await eu.escolhe(botao(page, "Voltar ao campeonato"));
    }

    // The page in play from here on: the same one after four heats, or a new one after the first
    // was closed.
    let agora = page;
    if (!INTEIRO) {
      // The page is closed in the first heat: that heat is lost, the rest of the event isn't.
      await foto(page, "6-chave");
      await eu.escolhe(botao(page, /^Correr contra/));
      // Waits until the heat has been entered. Closing earlier would leave nothing to lose, and no
      // "W.O." would appear.
      await botao(page, "Alinhar direto").waitFor();
      await page.close();
      // The context outlives its page, so the new one finds the stored event.
      agora = await page.context().newPage();
      await agora.goto(navegador.endereco);
      await noTitulo(agora);
      await botao(agora, /^Continuar/i).click();
      await agora.evaluate(() => window.rq.abrir("campeonatos"));
      await agora.getByText("W.O.").waitFor();
    }
    // Taken just before the prize is accepted, so that the differences below belong to this one
    // press.
    const antes = await estado(agora);
    await foto(agora, "8-premiacao");
    await botao(agora, /^(Receber e voltar|Voltar)$/).click();
    await agora.getByText(/CAMPEÃO DA SPRINTOL CUP NA SL/).waitFor();
    await foto(agora, "9-titulo");
    const depois = await estado(agora);
    // The season's trophy must be the newest one. It is first place even if the event itself was
    // lost.
    expect(depois.trofeus.at(-1)).toEqual({ id: "temporada", pos: 1, premio: 4000 });
    expect(depois.dia - antes.dia).toBe(1);
    // The title pays 4000. More is allowed, as the sum may hold other money from the same press.
    expect(depois.money - antes.money).toBeGreaterThanOrEqual(4000);

    // Nothing is saved by the test, so equal states after the reload show that the game stored
    // day, money and trophies itself.
    await agora.reload();
    await noTitulo(agora);
    expect(await estado(agora)).toEqual(depois);
    expect(erros).toEqual([]);
    await fecha();
  },
  400_000,
);
