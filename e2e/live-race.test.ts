/*
 * Lets two signed-in players race each other through one test server, each in a page of its own,
 * and compares what the two pages say. Both are set up by piloto, then every run goes through
 * larga and, for whoever is still there, freia, which ends on the result. Those helpers wait for
 * the state of the race in the page, not for fixed times, so they have to be called in that order.
 * At the end the rows in the database are checked as well.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { type ServidorDeTeste, servidorDeTeste } from "../server/testing";
import { abreNavegador, type Janela, type Navegador } from "../tools/browser";
import { botao, type MAOS } from "../tools/driver";
import { entra, type Piloto } from "../tools/online-driver";

let navegador: Navegador;
let servidor: ServidorDeTeste;
beforeAll(async () => {
  navegador = await abreNavegador();
  servidor = await servidorDeTeste({ GAME_DIR: process.env["DIST"] ?? "dist" });
});
afterAll(async () => {
  await navegador?.fecha();
  await servidor?.fecha();
});

/** A signed-in driver with a quick car and an assisted gearbox, in front of the race tab. */
async function piloto(nome: string, janela: Janela, mao: keyof typeof MAOS): Promise<Piloto> {
  // The name is also the nickname, and the messages that the other page shows are looked up by it.
  const eu = await entra(navegador, servidor, nome, { janela, mao });
  await eu.page.evaluate((apelido) => {
    const { rq } = window;
    rq.novoJogo({ nome: apelido, apelido, numero: 7, visual: {} });
    rq.OPC.cambio = "auto";
    rq.S.builds["fernao"] = rq.mkBuild("fernao", { peso: "p150", pneu: "slick", turbo: "t50", alim: "inj", ecu: "m2" });
    rq.abrirOnline("racha");
  }, nome);
  return eu;
}

/** Time can't run ahead here: both pages share it. */
const ate = (page: Page, condicao: () => unknown): Promise<unknown> =>
  page.waitForFunction(condicao, null, { polling: "raf", timeout: 40_000 });

/** To the line, and off it at the green. */
async function larga({ page, escolhe, segura }: Piloto): Promise<void> {
  await escolhe(botao(page, /^Alinhar no stage/));
  // The race may not exist yet, hence the question mark; after this wait the later steps can count
  // on it.
  await ate(page, () => window.rq.race?.fase === "tree");
  // Clutch before throttle, so the car stands while the engine revs; letting the clutch go is what
  // starts it.
  await segura("embreagem", true);
  await segura("acelerador", true);
  await ate(page, () => window.rq.race!.tree === 6);
  await segura("embreagem", false);
}

async function freia({ page, segura }: Piloto): Promise<void> {
  // Braking begins only past the end of the strip, so it costs no time in the race. The brake
  // stays down until the result is on the screen.
  await ate(page, () => window.rq.race!.s.x > window.rq.race!.dist);
  await segura("acelerador", false);
  await segura("freio", true);
  await page.locator(".res-online").waitFor({ timeout: 30_000 });
  await segura("freio", false);
}

const titulo = ({ page }: Piloto): Promise<string> => page.locator(".res-online h2").innerText();

test("a best of three by thumb and by key; who closes the page in the second run gives it away", async () => {
  const [ana, bia] = await Promise.all([piloto("Ana", "celular", "toque"), piloto("Bia", "notebook", "teclado")]);
  for (const escolha of ["Melhor de 3", "Racha 1x1", "Criar sala 1x1"]) await ana.escolhe(botao(ana.page, escolha));
  // Ana's room has to be open before Bia asks for a quick race, or there would be none of hers to
  // join.
  await ana.page.getByText("Esperando…").waitFor();
  await bia.escolhe(botao(bia.page, "Racha rápido 1x1"));

  for (const p of [ana, bia]) await p.escolhe(botao(p.page, /^Pronto ▶/));
  await Promise.all([ana, bia].map(larga));
  // Tverde counts from the start of its own page, so the two can't be compared as they are. With
  // the origin added they can: 1000 + 500 and 1200 + 300 are both 1500.
  const verdes = await Promise.all(
    [ana, bia].map(({ page }) => page.evaluate(() => performance.timeOrigin + window.rq.MUNDO.st!.Tverde!)),
  );
  // A busy machine answers late: two clocks are known to each other as well as their messages are quick.
  const rtt = await ana.page.evaluate(() => window.rq.MUNDO.st!.rtt!);
  // At least 60 ms are allowed, more when the messages are slow: an rtt of 25 leaves 60, one of
  // 140 leaves 140.
  expect(Math.abs(verdes[0] - verdes[1])).toBeLessThan(Math.max(60, rtt));
  await Promise.all([ana, bia].map(freia));
  expect([ana.erros, bia.erros]).toEqual([[], []]);
  const [deAna, deBia] = await Promise.all([ana, bia].map(titulo));
  // Either may win, but the pages have to agree: one says "Você", the other names that same
  // winner. Two winners or two losers fail. Sorting puts the name before "Você".
  expect([deAna, deBia].sort()).toEqual(
    deAna === "Você venceu o racha"
      ? ["Ana venceu o racha", "Você venceu o racha"]
      : ["Bia venceu o racha", "Você venceu o racha"],
  );

  await ana.escolhe(botao(ana.page, /^Pronto ▶/));
  // Ana presses first and alone, so that Bia's page has something to announce.
  await bia.page.getByText("Ana já apertou Pronto!").waitFor();
  await bia.escolhe(botao(bia.page, /^Pronto ▶/));
  await Promise.all([ana, bia].map(larga));
  // Gone in the middle of the run, without the page being asked whether it may close.
  await bia.page.close({ runBeforeUnload: false });
  await ana.page.getByText("Bia saiu. Termine a passada: a vitória é sua por W.O.").waitFor({ timeout: 20_000 });
  // The win by walkover still wants the pass driven to its end; only then does the result come.
  await freia(ana);
  expect(await titulo(ana)).toBe("Você venceu a série por W.O.");
  await ana.page.getByText("Bia: saiu (W.O.)").waitFor();
  await ana.page.getByText("Bia saiu da sala. A série é sua por W.O.").waitFor();

  // False sorts before true, so the walkover of the second run comes last. A row from a third run
  // would take its place and fail the check.
  const linhas = await servidor.sql("select rodada, venceu, wo from dados.rachas order by rodada, wo");
  expect(linhas).toHaveLength(3);
  expect(linhas[2]).toEqual({ rodada: 2, venceu: true, wo: true });

  // The way back leaves the result, and asks for no other run.
  await ana.page.keyboard.press("Escape");
  await ana.page.waitForFunction(() => window.rq.janela === "online" && !window.rq.MUNDO.st);
  expect([ana.erros, bia.erros]).toEqual([[], []]);
  await Promise.all([ana.fecha(), bia.fecha()]);
});
