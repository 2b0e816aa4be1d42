/*
 * Runs the game in browser pages against a test server with its own database, to check what
 * drivers see of each other's runs: rankings, ghosts, an online cup and weekly prizes. `piloto`
 * signs a driver in and gives the page a game; drivers who need no screen act through
 * `servidor.como` instead. What would take hours or days is brought about by SQL, by a shifted
 * clock and by calling the server's task run directly. Browser, server and database are shared, so
 * rows left by one test are still there in the next.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { SERVIDOR } from "../server/banco/banco";
import { confiaNasPassadas, passada, poeRelogio } from "../server/sql/samples";
import { type ServidorDeTeste, servidorDeTeste } from "../server/testing";
import { abreNavegador, type Janela, type Navegador } from "../tools/browser";
import { botao, corre, type MAOS } from "../tools/driver";
import { entra, type Piloto } from "../tools/online-driver";

let navegador: Navegador;
let servidor: ServidorDeTeste;
beforeAll(async () => {
  // As the server does once it runs: the first run to be published finds it there.
  await import("../server/runs/run-check");
  navegador = await abreNavegador();
  // Serves the built game from the directory in DIST, or from `dist` if that is not set; a build
  // has to be there first.
  servidor = await servidorDeTeste({ GAME_DIR: process.env["DIST"] ?? "dist" });
});
afterAll(async () => {
  // The pages go before the server they talk to. The optional calls cover a setup that failed
  // before either one existed.
  await navegador?.fecha();
  await servidor?.fecha();
});

/** Signed in, with the car of the first day, in town. */
async function piloto(
  nome: string,
  numero: number,
  janela: Janela,
  mao: keyof typeof MAOS,
  conta?: object,
): Promise<Piloto> {
  const contexto = { serviceWorkers: "allow" } as const;
  const eu = await entra(navegador, servidor, nome, { numero, janela, mao, conta, contexto });
  // The profile arrives after the sign-in, and the new game is started once it is there.
  await eu.page.waitForFunction(() => window.rq.ESTADO.perfil);
  await eu.page.evaluate(
    ([nome, numero]) => {
      const { rq } = window;
      rq.novoJogo({ nome, apelido: nome, numero, visual: rq.padraoJogador() });
      // Marks the first act as begun and drops waiting scenes, so that no story dialog stands in
      // the way of the tests.
      rq.S.flags["ato1"] = true;
      rq.esqueceCenas();
    },
    [nome, numero] as const,
  );
  return eu;
}

const aviso = (page: Page, texto: RegExp): Promise<void> => page.locator(".toast", { hasText: texto }).waitFor();

/** The gears of a run, and when they were engaged. */
type Marchas = [t: number, g: number][];

test("a record on the strip is in the ranking two taps later, and another driver races its ghost", async () => {
  const ana = await piloto("Ana Faísca", 77, "celular", "toque");
  await ana.page.evaluate(() => {
    const { rq } = window;
    Object.assign(rq.buildOf("fernao"), { paint: "vermelho", roda: "estrela5" });
    rq.abrirCorrida({ tipo: "treino", local: "pista", titulo: "Treino" });
  });
  await ana.escolhe(botao(ana.page, "Alinhar direto"));
  await corre(ana.page, ana);
  await aviso(ana.page, /^Recorde no ranking online \(ST-D\): \d+,\d{3} s$/);
  const feita = await ana.page.evaluate(() => {
    const { s, log } = window.rq.race!;
    const marchas: Marchas = [];
    // The log has an entry for each sample, and one is kept when the gear differs from the last
    // one kept. Gears 0, 0, 1, 1 give two entries, each with the time of its first sample. On the
    // empty list the comparison is with undefined, so the first sample is kept.
    for (const { t, g } of log) if (g !== marchas.at(-1)?.[1]) marchas.push([t, g]);
    return { et: s.t201!, marchas, pintura: s.b.paint, roda: s.b.roda };
  });
  await ana.escolhe(botao(ana.page, "Voltar ao autódromo"));
  await ana.page.evaluate(() => window.rq.abrirOnline());
  await ana.escolhe(ana.page.getByRole("tab", { name: "Ranking" }));
  await ana.page.getByText(/Sua posição: \dº de/).waitFor();

  const bia = await piloto("Bia", 201, "notebook", "teclado");
  await bia.page.evaluate(() => window.rq.abrirOnline("ranking"));
  await bia.page.locator(".rk-linha", { hasText: "Ana Faísca #77" }).waitFor();
  await bia.escolhe(botao(bia.page, "▶ Fantasma"));
  await bia.page.getByText(/^Fantasma de Ana Faísca\s· /).waitFor();
  const fantasma = await bia.page.evaluate(() => {
    const { nome, et, tr, b } = window.rq.race!.rival!;
    // The ghost is a list of samples, and the line falls between two of them. This finds the first
    // sample at or past the line; the one before it is the other end for the interpolation below.
    const depois = tr!.findIndex(([, x]) => x >= window.rq.LEN);
    const [[t0, x0], [t1, x1]] = [tr![depois - 1], tr![depois]];
    const marchas: Marchas = [];
    for (const l of tr!) if (l[12] !== marchas.at(-1)?.[1]) marchas.push([l[0], l[12]]);
    // Takes the speed as even between the two samples. With the line at 201, samples of 200 at
    // 9.48 s and 202 at 9.52 s give 9.48 + 0.5 × 0.04 = 9.50 s.
    return { nome, et, b, marchas, cruza: t0 + ((window.rq.LEN - x0) / (x1 - x0)) * (t1 - t0) };
  });
  expect(fantasma).toMatchObject({ nome: "Ana Faísca", b: { paint: feita.pintura, roda: feita.roda, num: 77 } });
  // The published time must agree to within half a thousandth, while the crossing worked out from
  // the samples may be off by up to 0.02 s.
  expect(fantasma.et).toBeCloseTo(feita.et, 3);
  expect(Math.abs(fantasma.cruza - feita.et)).toBeLessThan(0.02);
  expect(fantasma.marchas.map(([, g]) => g)).toEqual(feita.marchas.map(([, g]) => g));
  // The order of the gears was compared above, so the entries pair up by index; each change may
  // differ by less than a tenth.
  for (const [i, [t]] of fantasma.marchas.entries()) expect(Math.abs(t - feita.marchas[i][0])).toBeLessThan(0.1);

  await bia.escolhe(botao(bia.page, "Alinhar direto"));
  await corre(bia.page, bia);
  await bia.escolhe(botao(bia.page, "Voltar ao ranking"));
  // Bia's own run is on the board by now, so the total has to be at least 2.
  await bia.page.getByText(/Sua posição: \dº de [2-9]/).waitFor();
  expect([ana.erros, bia.erros]).toEqual([[], []]);
  await Promise.all([ana.fecha(), bia.fecha()]);
});

test("an edited game takes its driver's runs off the board, and a thumb brings them back", async () => {
  const { conta } = await servidor.piloto("Caio");
  // The run is published before the account is marked, so there is something for the ranking to
  // hide.
  await servidor.como({ papel: "conta", conta })("passada_publica", { p_passada: passada({ local: "rua" }) });
  await servidor.banco.chama(SERVIDOR, "save_suspeito", {
    p_conta: conta,
    p_motivo: "editado",
    p_detalhe: { dinheiro: 84_000, versao: "2.0.0", dispositivo: "Computador" },
  });

  const chefe = await piloto("Chefe", 1, "celular", "toque");
  const { page } = chefe;
  const rua = async (texto: string): Promise<void> => {
    await chefe.escolhe(page.getByRole("tab", { name: "Ranking" }));
    // The tab before it asks for a place as well.
    await chefe.escolhe(page.locator(".rk-filtros").getByRole("button", { name: "Rua" }));
    await page.locator(".rk-lista", { hasText: texto }).waitFor();
  };
  await page.evaluate(() => window.rq.abrirOnline());
  // The street board reads as empty although Caio's run is in the database.
  await rua("Ninguém publicou tempo na ST-D aqui ainda. Seja o primeiro!");
  const eu = await page.evaluate(() => window.rq.ESTADO.usuario!.id);
  // The role is written straight into the database, behind the back of the open page. The reload
  // makes the page fetch its profile again, and with it the admin tab.
  await servidor.sql("insert into dados.papeis (conta, papel) values ($1, 'admin')", [eu]);
  await page.reload();
  // Right after a reload `rq` may not exist yet, hence the optional access.
  await page.waitForFunction(() => window.rq?.ESTADO.perfil);
  await page.evaluate(() => window.rq.abrirOnline());

  await chefe.escolhe(page.getByRole("tab", { name: "Admin (1)" }));
  await chefe.escolhe(botao(page, "Ver passadas"));
  await page.getByText("9,500 s nos 201 m a 140 km/h · Fernão 1.6 · 110 cv · rua").waitFor();
  await chefe.escolhe(botao(page, "Soltar conta"));
  await chefe.escolhe(botao(page, "Soltar a conta"));
  // The driver's number may or may not follow the name, so the pattern takes both forms.
  await aviso(page, /^Caio( #\d+)? solta\. 1 passada voltou ao ranking\.$/);
  await page.getByText("0 contas para conferir").waitFor();
  await rua("Caio");
  expect(chefe.erros).toEqual([]);
  await chefe.fecha();
});

test("a cup by keyboard: entry, qualifying, the opponent's ghost, and the trophy", async () => {
  // The edition opened an hour ago and takes qualifying runs for another hour, by the database's
  // own clock.
  await servidor.sql(`insert into dados.edicoes (serie, abre_em, tomada_ate)
    values ('sprintol', now() - interval '1 hour', now() + interval '1 hour')`);
  const ana = await piloto("Ana Faísca", 77, "notebook", "teclado");
  const { page } = ana;
  const noPainel = async (nome: RegExp): Promise<void> => {
    await page.evaluate(() => window.rq.abrirOnline("camp"));
    // The edition is changed by SQL between visits, so the panel is asked to load again before its
    // buttons are used.
    await ana.escolhe(botao(page, "Atualizar"));
    // From Friday on, the weekend's festival stands before it.
    await ana.escolhe(botao(page, /^Sprintol Cup Online/));
    await ana.escolhe(botao(page, nome));
  };
  // Serves the qualifying run and the duel alike: line up, drive, wait for the given message and
  // go back to the cup.
  const corrida = async (diz: RegExp): Promise<void> => {
    await ana.escolhe(botao(page, "Alinhar direto"));
    await corre(page, ana);
    await page.getByText(diz).waitFor();
    await ana.escolhe(botao(page, "Voltar ao campeonato online"));
  };
  await noPainel(/^Inscrever na Street \(201 m\)/);
  await ana.escolhe(botao(page, "Correr a tomada (201 m)"));
  await corrida(/^Valeu: \d+,\d{3} s é o seu melhor tempo\s· 1º na classificação\.$/);

  // Bia has the same car and is a little slower.
  const bia = await servidor.piloto("Bia");
  // Copies Ana's entry, the one row in the table, and adds 0.1 s to its time. The copy keeps her
  // run as well, which gives Bia a ghost to race against. With more rows the select would return
  // several and enter Bia more than once.
  await servidor.sql(
    `insert into dados.inscricoes (edicao, conta, grupo, carro, et, et_em, passada)
     select edicao, $1, grupo, carro, et + 0.1, now(), passada from dados.inscricoes`,
    [bia.conta],
  );
  // Puts the end of qualifying into the past, after which the task run pairs the two drivers.
  // Called before this update, it would find qualifying still open.
  await servidor.sql("update dados.edicoes set tomada_ate = now() - interval '1 minute' where estado = 'tomada'");
  await servidor.banco.chama(SERVIDOR, "faz_tarefas");
  await noPainel(/^Correr contra o fantasma de Bia/);
  await corrida(/^Passada registrada \(\d+,\d{3} s\)\. Falta Bia correr contra o seu fantasma/);

  const deBia = servidor.como(bia);
  // Takes the first edition that Bia is entered in; the first duel of its bracket is hers against
  // Ana.
  const [{ chave }] = (await deBia("camp_painel", {})).edicoes.filter((e) => e.minha);
  // Ana has already run, so Bia's foul start settles the duel at once, whatever the times were.
  expect(await deBia("camp_correr", { p_confronto: chave[0].id, p_passada: { queimou: true } })).toMatchObject({
    decidido: true,
    venceu: false,
  });
  await page.evaluate(() => window.rq.abrirOnline("conta"));
  await page.locator(".gc-trofeu", { hasText: "1º" }).getByText("Sprintol Cup Online · Street").waitFor();
  expect(ana.erros).toEqual([]);
  await ana.fecha();
});

test("a place on last week's podium brings its sticker and its diamonds, once", async () => {
  const SEMANA_MS = 7 * 24 * 3_600_000;
  // The account is made before any page exists. Its session is handed to `piloto` later, so the
  // browser signs in as the same driver who ran last week.
  const { corpo: sessao } = await servidor.pede("conta/convidado", { apelido: "Duda", numero: "5" });
  const duda = { papel: "conta", conta: sessao.usuario.id } as const;
  await servidor.como(duda)("perfil_cria", { p_dados: { apelido: "Duda", numero: 5 } });
  // Seven days back falls in the week before this one on whatever day the test runs. Everything
  // published until the clock is reset counts for that week.
  await poeRelogio(servidor, new Date(Date.now() - SEMANA_MS).toISOString());
  const classe = { categoria: "AWD", entradas: "AAAA" } as const;
  await servidor.como(duda)("passada_publica", { p_passada: passada({ ...classe, et: 8 }) });
  for (let i = 1; i <= 10; i++) {
    const outro = await servidor.piloto(`Piloto ${i}`, 24 * 30);
    // The others get 9.1 to 10.0 s, so Duda's 8 s is first by a wide margin.
    await servidor.como(outro)("passada_publica", { p_passada: passada({ ...classe, et: 9 + i / 10 }) });
  }
  // The clock returns to the present before the tasks run, as the week has to be over for its
  // podium to be settled.
  await poeRelogio(servidor, null);
  await confiaNasPassadas(servidor);
  await servidor.banco.chama(SERVIDOR, "faz_tarefas");

  const { page, erros, escolhe, fecha } = await piloto("Duda", 5, "celular", "toque", sessao);
  await page.evaluate(() => window.rq.irModo("hub"));
  await page
    .getByText(/^Você ficou em 1º na AWD na semana de \d\d\/\d\d e ganhou \d\d 💎 e o adesivo Campeão da semana/)
    .waitFor();
  await escolhe(botao(page, "Ver o ranking"));
  // The diamonds may come after the message. While the field is undefined the comparison is false,
  // so the wait goes on.
  await page.waitForFunction(() => window.rq.S.diamantes! >= 50);
  expect(await page.evaluate(() => window.rq.S.adesivos)).toContain("podio1");
  expect(erros).toEqual([]);
  await fecha();
});
