/*
 * Drives two kinds of race from the mission board, a rolling start on the horn and a knockout
 * night, in a phone and a notebook window at once. The rivals are slowed down in the game's own
 * tables before the missions begin, so a stock car wins and the test can ask for victory each
 * time. Waiting goes by the state in window.rq.race and window.rq.S, not by fixed pauses, and
 * scenes are skipped between the steps because they would cover the buttons.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador, pulaCenas } from "../tools/browser";
import { ateOFim, botao, corre, MAOS, quando } from "../tools/driver";

/** With INTEIRO=1 all three heats are driven, to the cup. */
const BATERIAS = process.env["INTEIRO"] ? 3 : 1;
/** Pictures of the way go there. */
const FOTOS = process.env["FOTOS"];

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

test.concurrent.each<{ janela: Janela }>([{ janela: "celular" }, { janela: "notebook" }])(
  "a rolling start and a night of eight are driven on $janela",
  async ({ janela }) => {
    const { page, erros, fecha } = await navegador.abre({ janela });
    const eu = await MAOS[janela === "celular" ? "toque" : "teclado"](page);
    // Takes a picture only when FOTOS is set, and puts the window first in the name, since both
    // cases run side by side.
    const foto = async (nome: string) => FOTOS && page.screenshot({ path: `${FOTOS}/${janela}-${nome}.png` });
    await page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
      Object.assign(rq.S, { ato: 7, money: 5000 });
      Object.assign(rq.S.flags, { ato1: true, aula: true });
      // A stock car has to win here.
      rq.EVENTOS["q7_lazaro"].et = 15;
      // Every rival of the night gets the same 15 and keeps his key, so the bracket still finds
      // its drivers.
      rq.ELIM_HIST["q7_elim"].pilotos = rq.ELIM_HIST["q7_elim"].pilotos.map(([k]) => [k, 15]);
      for (const id of ["a7_rolando", "a7_elim"]) rq.ativarMissao(id, true);
      rq.esqueceCenas();
      rq.abrir("quadro", { filtro: "historia" });
    });

    await page.locator(".panfleto", { hasText: "Três buzinas" }).getByRole("button", { name: "Correr" }).click();
    await pulaCenas(page);
    await foto("1-cartao");
    await botao(page, "Manual").click();
    await botao(page, "Sair rolando").click();
    // Waiting for the second horn and then the third follows the count step by step. The throttle
    // goes down only after the third, which is the signal, so the start must not be a foul.
    await quando(page, () => window.rq.race!.buzinas === 2);
    await foto("2-rolando");
    await quando(page, () => window.rq.race!.buzinas === 3);
    await eu.segura("acelerador", true);
    await quando(page, () => window.rq.race!.fase === "run");
    await foto("3-saida");
    const largada = await page.evaluate(() => {
      const { foul, released, greenAt, s } = window.rq.race!;
      // The reaction is the time from the signal to the release. It includes the delay until the
      // test notices the horn, hence the generous limit of 0.6 below.
      return { foul, rt: released! - greenAt!, marcha: s.gear };
    });
    expect(largada).toMatchObject({ foul: false, marcha: 1 });
    expect(largada.rt).toBeLessThan(0.6);
    expect(await ateOFim(page, eu)).toContain("VITÓRIA!");
    await page.locator(".timeslip").waitFor();
    await page.getByText("Reação na buzina").waitFor();
    await foto("4-cupom");
    await botao(page, /^(Continuar|Voltar)/).click();
    await pulaCenas(page);

    await page.evaluate(() => {
      window.rq.esqueceCenas();
      window.rq.abrir("quadro", { filtro: "historia" });
    });
    // Read before the night begins, to tell later whether a day has passed.
    const dia = await page.evaluate(() => window.rq.S.dia);
    await page.locator(".panfleto", { hasText: "Eliminatória de Pedra Alta" }).getByRole("button").click();
    await pulaCenas(page);
    await page.locator("#modal-btns .pri").click();
    // The scenes that follow belong to the bracket, so S.elim has to exist before they are
    // skipped.
    await page.waitForFunction(() => window.rq.S.elim);
    await pulaCenas(page);
    for (let n = 1; n <= BATERIAS; n++) {
      await foto(`5-chave-${n}`);
      await botao(page, /^Correr contra/).click();
      await pulaCenas(page);
      await botao(page, "Manual").click();
      await botao(page, "Alinhar direto").click();
      expect(await corre(page, eu)).toContain("VITÓRIA!");
      await page.locator(".timeslip").waitFor();
      await foto(`6-cupom-${n}`);
      await botao(page, /^(Continuar|Ver a chave)/).click();
      await pulaCenas(page);
    }
    await foto("7-chave");
    const noFim = await page.evaluate(() => ({ dia: window.rq.S.dia, rodada: window.rq.S.elim!.rodada }));
    // After one heat the day is the same and rodada is 1. After three the day is one further,
    // while rodada stays at 2, the last round counted from zero: Math.min(3, 2).
    expect(noFim).toEqual({ dia: dia + (BATERIAS === 3 ? 1 : 0), rodada: Math.min(BATERIAS, 2) });
    if (BATERIAS === 3) await page.getByText("Você venceu as três baterias.").waitFor();
    expect(erros).toEqual([]);
    await fecha();
  },
  300_000,
);
