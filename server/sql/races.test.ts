/*
 * Checks how the server turns drivers' own reports of a race into wins and losses. `sala` writes a
 * room straight into the tables and lines its drivers up, `grava` sends one driver's report, and
 * `placar` and `semana` read the outcome back. Reports of the same run from several drivers are
 * weighed against each other, so most tests send them in pairs and then compare both scores. The
 * last part covers `racha_julga`, which collects the finishes of a run and closes it.
 */
import { randomUUID } from "node:crypto";
import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import type { RachaEnviado } from "../../src/contract/index.ts";
import type { Quem } from "../banco/banco.ts";
import { type BancoDeTeste, bancoDeTeste } from "../banco/testing.ts";
import { poeRelogio, racha } from "./samples.ts";

/**
 * Narrows the caller to a signed-in account, so that `conta` can be read without a check.
 */
type Piloto = Quem & { papel: "conta" };

let b: BancoDeTeste;
let [ana, bia, caio] = [] as Piloto[];
beforeAll(async () => {
  b = await bancoDeTeste();
});
afterAll(() => b.fecha());
beforeEach(async () => {
  // Each test gets fresh accounts, but the clock isn't touched here: a test that moves it has to
  // hand it back with null.
  await b.sql("delete from dados.contas");
  [ana, bia, caio] = [await b.piloto("Ana"), await b.piloto("Bia"), await b.piloto("Caio")];
});

/** A room in which these have been; `noTraco`: who stood at the line for its first run. */
async function sala(gente: Piloto[], noTraco = gente): Promise<string> {
  const id = randomUUID();
  // Dropping the hyphens, 0 and 1 from the id leaves letters and digits that aren't easily
  // confused; the insert puts them in upper case.
  const codigo = id.replace(/[^a-f2-9]/g, "").slice(0, 5);
  await b.sql(
    "insert into dados.salas (id, codigo, criador, publica, local, serie, vagas) values ($1, upper($2), $3, true, 'pista', 1, 8)",
    [id, codigo, gente[0].conta],
  );
  for (const p of gente) await b.sql("insert into dados.sala_visitas (sala, conta) values ($1, $2)", [id, p.conta]);
  for (const p of noTraco) await alinha(id, p, 1);
  // Nobody has driven a run in the millisecond in which he lined up.
  await b.sql("update dados.sala_visitas set alinhou_em = alinhou_em - interval '1 second' where sala = $1", [id]);
  return id;
}

const alinha = (p_sala: string, quem: Piloto, p_rodada: number) =>
  b.banco.chama(quem, "racha_alinhou", { p_sala, p_rodada });

/**
 * A null `contra` sends a race without a named opponent, which is how the heats below are
 * reported. `muda` is spread last, so it wins over the opponent as well.
 */
const grava = (quem: Piloto, onde: string, contra: Piloto | null, muda: Partial<RachaEnviado>) =>
  b.como(quem)("racha_grava", { p_racha: racha(onde, { oponente: contra?.conta ?? null, ...muda }) });
const placar = async (quem: Piloto) => {
  const { vitorias, derrotas } = await b.como(quem)("meu_placar", {});
  return `${vitorias} x ${derrotas}`;
};
const semana = async () =>
  (await b.como(ana)("ranking_rachas", { p_limite: 20, p_dias: 7 })).map((l) => `${l.apelido} ${l.vitorias}`);

// The columns are the case, Ana's report, Bia's report, then Ana's and Bia's score. When the two
// agree on the winner the times aren't consulted, so Bia's 5 with a broken car still loses. When
// both claim the win, the times decide: 8.9 beats 9, a jump start loses even with a 5, and 0.15 +
// 7 against 0.05 + 7.1 is 7.15 on both sides, which gives nobody the run.
test.each<[string, Partial<RachaEnviado>, Partial<RachaEnviado>, string, string]>([
  ["both agree", { venceu: true, et: 9 }, { venceu: false, et: 9.1 }, "1 x 0", "0 x 1"],
  ["a broken car was quicker", { venceu: true, et: 9 }, { venceu: false, et: 5 }, "1 x 0", "0 x 1"],
  ["two walkovers", { venceu: true, wo: true, et: 9 }, { venceu: true, wo: true, et: 8.9 }, "0 x 1", "1 x 0"],
  [
    "two walkovers, no time",
    { venceu: true, wo: true, et: null },
    { venceu: true, wo: true, et: 8.9 },
    "0 x 1",
    "1 x 0",
  ],
  ["a jump start", { venceu: true, queimou: true, et: 5 }, { venceu: true, et: 9 }, "0 x 1", "1 x 0"],
  ["equal sums", { venceu: true, rt: 0.15, et: 7 }, { venceu: true, rt: 0.05, et: 7.1 }, "0 x 0", "0 x 0"],
  ["nobody won", { venceu: null }, { venceu: null }, "0 x 0", "0 x 0"],
])("one run has one winner at most: %s", async (_, dela, dele, a, b_) => {
  const onde = await sala([ana, bia]);
  const { id } = await grava(ana, onde, bia, dela);
  await grava(bia, onde, ana, dele);
  expect([await placar(ana), await placar(bia)]).toEqual([a, b_]);
  // A second report of the same run gets the id of the first and changes nothing, however good its
  // time is.
  expect(await grava(ana, onde, bia, { venceu: true, et: 2.4 }), "once").toEqual({ id });
});

test("a win without the other's word counts when the other stood at the line", async () => {
  await grava(ana, await sala([ana, bia]), bia, { venceu: true, wo: true });
  expect(await placar(ana)).toBe("1 x 0");
  // Bia is in this room but never lined up, so her silence proves nothing and the score stays at
  // the one win from the room before.
  await grava(ana, await sala([ana, bia], [ana]), bia, { venceu: true, wo: true });
  expect(await placar(ana)).toBe("1 x 0");
  // Caio never visited the room, so he can't report from it. In the next case the reporter was
  // there, but the opponent named wasn't.
  await expect(grava(caio, await sala([ana, bia]), bia, { venceu: true })).rejects.toMatchObject({
    message: "Você não está nessa sala.",
  });
  await expect(grava(ana, await sala([ana]), bia, { venceu: true })).rejects.toMatchObject({ code: "P0001" });
});

test("who lines up once and leaves is beaten once", async () => {
  const onde = await sala([ana, bia]);
  // `sala` lined Bia up for run 1 only, so of these ten walkovers just the first counts.
  for (let rodada = 1; rodada <= 10; rodada++) await grava(ana, onde, bia, { rodada, venceu: true, wo: true });
  const serie = { serie: 3, venceu: true, wo: true, et: null, rt: null } as const;
  await grava(ana, onde, bia, { ...serie, rodada: 11 });
  expect(await placar(ana)).toBe("1 x 0");
  // Three minutes is longer than the gap after which the returning guest's repeated run, further
  // down, counts as a new one. Here only Ana speaks and Bia hasn't lined up again, so it must add
  // nothing.
  await poeRelogio(b, new Date(Date.now() + 180_000).toISOString());
  await grava(ana, onde, bia, { venceu: true, wo: true });
  expect(await placar(ana), "the same run again").toBe("1 x 0");
  await poeRelogio(b, null);
});

test("who leaves a series after a run loses that too, once", async () => {
  const onde = await sala([ana, bia]);
  await grava(ana, onde, bia, { serie: 3, venceu: true });
  await grava(bia, onde, ana, { serie: 3, venceu: false });
  // After a run both agreed on, the first walkover of the series gives Ana her second win, and the
  // other two give none. Bia sent a single report, and her own score keeps the single loss.
  for (const rodada of [3, 4, 5])
    await grava(ana, onde, bia, { serie: 3, rodada, venceu: true, wo: true, et: null, rt: null });
  expect([await placar(ana), await placar(bia)]).toEqual(["2 x 0", "0 x 1"]);
});

test.each<[string, Partial<RachaEnviado>]>([
  ["a time that nobody heard of", { et: 2.4 }],
  ["a reaction that nobody heard of", { rt: -1 }],
  ["a jump start that nobody heard of", { queimou: true }],
])("a run counts for nobody when the loser tells the server of %s", async (_, muda) => {
  const onde = await sala([ana, bia]);
  // What Ana's game heard from Bia's during the race. Each case has Bia tell the server one value
  // that differs from it, such as 2.4 instead of 9.2, and the contradiction voids the run for
  // both.
  const ouviu = { oponente_et: 9.2, oponente_rt: 0.2, oponente_queimou: false };
  await grava(ana, onde, bia, { venceu: true, et: 9, ...ouviu });
  await grava(bia, onde, ana, { venceu: true, et: 9.2, ...muda });
  expect([await placar(ana), await placar(bia)]).toEqual(["0 x 0", "0 x 0"]);
});

test("two who lost each other on the way each tell of a walkover, a minute apart: the times decide", async () => {
  const onde = await sala([ana, bia]);
  const wo = { venceu: true, wo: true };
  await grava(ana, onde, bia, { ...wo, et: 9 });
  // Seventy seconds apart, the two reports must still be matched as one run; otherwise each driver
  // would keep the walkover they claimed.
  await poeRelogio(b, new Date(Date.now() + 70_000).toISOString());
  await grava(bia, onde, ana, { ...wo, et: 8.9 });
  await poeRelogio(b, null);
  expect([await placar(ana), await placar(bia)]).toEqual(["0 x 1", "1 x 0"]);
});

test("a guest who comes back begins with run 1 again, and both runs count", async () => {
  const onde = await sala([ana, bia]);
  // All three passes carry the same run number. The one after 20 seconds is taken as a repeat, the
  // one after two minutes as another run, so the score is 1 x 1 and not 2 x 1.
  for (const [hora, vence] of [
    ["12:00:00", true],
    ["12:00:20", true],
    ["12:02:00", false],
  ] as const) {
    await poeRelogio(b, `2027-06-01T${hora}Z`);
    await grava(ana, onde, bia, { venceu: vence });
    await grava(bia, onde, ana, { venceu: !vence });
  }
  await poeRelogio(b, null);
  expect([await placar(ana), await placar(bia)]).toEqual(["1 x 1", "1 x 1"]);
});

test("a heat is decided by all who drove it", async () => {
  const onde = await sala([ana, bia, caio]);
  // Ana and Bia both claim first place. Bia's 8.5 beats the 9, so Ana's win turns into a loss once
  // the later report arrives.
  await grava(ana, onde, null, { venceu: true, et: 9, pilotos: 3, posicao: 1 });
  await grava(bia, onde, null, { venceu: true, et: 8.5, pilotos: 3, posicao: 1 });
  await grava(caio, onde, null, { venceu: false, et: 9.5, pilotos: 3, posicao: 3 });
  expect([await placar(ana), await placar(bia), await placar(caio)]).toEqual(["0 x 1", "1 x 0", "0 x 1"]);
  expect(await semana()).toEqual(["Bia 1"]);
  const [linha] = await b.como(caio)("meus_rachas", { p_limite: 10 });
  expect(linha).toMatchObject({ oponente: null, venceu: false, pilotos: 3, posicao: 3 });
});

test("nobody's time in a heat gets better after it", async () => {
  const onde = await sala([ana, bia, caio]);
  const gente = [ana, bia, caio];
  // All three finishes reach the server first, as 9, 10 and 11. Caio's later report of 2.4 can't
  // replace his 11, so his claim fails and Ana keeps her win.
  for (const [i, quem] of gente.entries())
    await b.como(quem)("racha_julga", {
      ...{ p_sala: onde, p_corrida: "1", p_quem: gente.map((p) => p.conta), p_fim: fim(9 + i), p_fecha: false },
    });
  await grava(ana, onde, null, { venceu: true, et: 9, pilotos: 3, posicao: 1 });
  await grava(bia, onde, null, { venceu: false, et: 10, pilotos: 3, posicao: 2 });
  await grava(caio, onde, null, { venceu: true, et: 2.4, pilotos: 3, posicao: 1 });
  expect([await placar(ana), await placar(caio)]).toEqual(["1 x 0", "0 x 1"]);
});

test("the week's ranking takes five wins a day over one driver, and none over an account of the same day", async () => {
  const onde = await sala([ana, bia, caio]);
  for (let rodada = 1; rodada <= 7; rodada++) {
    // Bia has to stand at the line for each run, or Ana's unanswered wins over her wouldn't count
    // at all.
    await alinha(onde, bia, rodada);
    await grava(ana, onde, bia, { rodada, venceu: true });
  }
  await grava(ana, onde, caio, { venceu: true });
  const novata = await b.piloto("Nova", 3);
  await grava(bia, await sala([bia, novata]), novata, { venceu: true });
  // Seven wins over Bia count as five, and the one over Caio makes six. Bia's win over the new
  // account doesn't put her on the list.
  expect(await semana()).toEqual(["Ana 6"]);
  // The personal score has no such limits: Ana has 7 + 1 wins, and Bia's win over the new account
  // stands.
  expect([await placar(ana), await placar(bia)]).toEqual(["8 x 0", "1 x 0"]);
});

test("who raced a deleted account keeps the race and its name", async () => {
  const onde = await sala([ana, bia, caio]);
  await grava(ana, onde, bia, { venceu: true });
  await grava(ana, onde, caio, { venceu: true });
  for (const { conta } of [bia, caio]) await b.sql("delete from dados.contas where id = $1", [conta]);
  const rachas = await b.como(ana)("meus_rachas", { p_limite: 10 });
  // The link to the deleted account becomes null, while the nickname stays with the race. The
  // latest race comes first.
  expect(rachas.map((r) => [r.oponente, r.oponente_apelido])).toEqual([
    [null, "Caio"],
    [null, "Bia"],
  ]);
});

/**
 * Used by a test further up, which works because test bodies run after the whole module has
 * loaded.
 */
const fim = (et: number) => ({ rt: 0.2, et, vel: 140, queimou: false, quebrou: false, t60: 2, semT: null });

test("a run is closed once: whoever comes later hears who was in time", async () => {
  const onde = await sala([ana, bia, caio]);
  // A null `p_fim` asks about a run without handing in a result, and `p_fecha` closes it even if
  // somebody is missing.
  const julga = (quem: Piloto, corrida: string, p_fim: ReturnType<typeof fim> | null, p_fecha = false) =>
    b.como(quem)("racha_julga", {
      ...{ p_sala: onde, p_corrida: corrida, p_fim, p_fecha },
      // Each names the drivers in an order of their own.
      p_quem: [quem.conta, (quem === ana ? bia : ana).conta],
    });
  expect(await julga(ana, "1", fim(9))).toEqual({ fechada: false, fechou: null, fins: { [ana.conta]: fim(9) } });
  // The call closes the run, but its 5 doesn't replace the 9 handed in before.
  expect(await julga(ana, "1", fim(5), true), "the first result stays").toEqual({
    ...{ fechada: true, fechou: ana.conta, fins: { [ana.conta]: fim(9) } },
  });
  // Bia comes after the close, so her 8 isn't taken, and both drivers must get the same answer.
  // That also shows that the order of names in `p_quem` doesn't matter.
  expect(await julga(bia, "1", fim(8), true)).toEqual(await julga(ana, "1", null));
  await julga(ana, "2", fim(9));
  const dois = { fechada: true, fechou: null, fins: { [ana.conta]: fim(9), [bia.conta]: fim(8) } };
  // The last finish closes the run by itself, so `fechou` names nobody.
  expect(await julga(bia, "2", fim(8)), "all are there").toEqual(dois);
  expect((await julga(caio, "3", null, true)).fechou).toBe(caio.conta);
  // Caio closed "3" for himself and Ana, while Ana asks about "3" with Bia. A run is told apart by
  // its drivers as well as its number, so hers is still open.
  expect((await julga(ana, "3", null)).fechada, "nobody closes a run of others").toBe(false);
});
