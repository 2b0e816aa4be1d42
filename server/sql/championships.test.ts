/*
 * Plays whole championships on a clock that the tests set: entry, qualifying, bracket, deadlines,
 * trophies and the mark for suspicious reactions. Time moves through `dia`, which also runs the
 * server's tasks, while the drivers act through the same procedures as the game. Accounts and
 * editions are deleted before each test, so an edition seen in a test was opened in it. The steps
 * within a test depend on their order, because the clock decides what is open.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import type { ArgsDe, PassadaDeCampeonato, RespostaDe } from "../../src/contract/index.ts";
import { type Quem, SERVIDOR } from "../banco/banco.ts";
import { type BancoDeTeste, bancoDeTeste } from "../banco/testing.ts";
import { passada, poeRelogio } from "./samples.ts";

/**
 * Narrowed to accounts so that `conta` can be read and compared with the places in the bracket.
 */
type Piloto = Quem & { papel: "conta" };
type Edicao = RespostaDe<"camp_painel">["edicoes"][number];

let b: BancoDeTeste;
beforeAll(async () => {
  b = await bancoDeTeste();
});
afterAll(() => b.fecha());
beforeEach(async () => {
  await b.sql("delete from dados.contas");
  await b.sql("delete from dados.edicoes");
});

/** Days of one week, Brasília's time. */
const dia = async (data: string) => {
  // The date is completed with seconds and Brasília's offset: "2026-11-05T00:00" becomes 03:00
  // UTC, the very moment when the cup's qualifying ends.
  await poeRelogio(b, `${data}:00-03:00`);
  // Moving the clock is not enough; the tasks open editions and act on deadlines that have passed.
  expect(await b.banco.chama(SERVIDOR, "faz_tarefas")).toEqual({});
};
/**
 * The last one of the series, since a finished edition can still be listed before the new one.
 */
const edicao = async (quem: Piloto, serie: string): Promise<Edicao> =>
  (await b.como(quem)("camp_painel", {})).edicoes.filter((e) => e.serie === serie).at(-1)!;
/**
 * `muda` is spread last, so a test can replace any field, a valid one included.
 */
const corrida = (et: number, muda: Partial<PassadaDeCampeonato> = {}): PassadaDeCampeonato => ({
  ...passada(),
  categoria: "DT-A",
  cv: 700,
  et,
  rt: 0.1,
  ...muda,
});
const recusa = (message: string) => ({ message, code: "P0001" });

/** Drivers with a qualifying time each, the first one the quickest. */
async function inscritos(n: number, ed: number): Promise<Piloto[]> {
  // Returned in order of entry, so pilotos[0] is P1.
  const pilotos = [];
  for (let i = 1; i <= n; i++) {
    const p = await b.piloto(`P${i}`);
    await b.como(p)("camp_inscrever", { p_edicao: ed, p_grupo: "dta", p_carro: "fernao" });
    // P1 gets 6.1, P2 6.2 and so on, which fixes the seeding.
    await b.como(p)("camp_tomada", { p_edicao: ed, p_passada: corrida(6 + i / 10) });
    pilotos.push(p);
  }
  return pilotos;
}
/**
 * One short line per match: round, both names, then the winner or "?" while it is undecided. An
 * empty place reads "null".
 */
const chave = (e: Edicao) =>
  e.chave.map(
    (c) => `${c.rodada} ${c.a_nome}x${c.b_nome} ${c.decidido ? (c.vencedor === c.a ? c.a_nome : c.b_nome) : "?"}`,
  );
const corre = async (quem: Piloto, serie: string, p_passada: ArgsDe<"camp_correr">["p_passada"]) => {
  const { chave } = await edicao(quem, serie);
  // Rounds come in order, so the last match with this driver in it is his current one.
  const meu = chave.filter((c) => [c.a, c.b].includes(quem.conta)).at(-1)!;
  return b.como(quem)("camp_correr", { p_confronto: meu.id, p_passada });
};

test("a cup from the first entry to the trophy, with drivers who miss their deadline", async () => {
  await dia("2026-11-02T00:00");
  const ana = await b.piloto("Ana");
  // The id is taken out because its value can't be foretold, and the calls below need it.
  const { id, ...cup } = await edicao(ana, "sprintol");
  expect(cup).toMatchObject({
    estado: "tomada",
    titulo: "Sprintol Cup Online · Semana 45",
    tomada_ate: "2026-11-05T03:00:00+00:00",
  });
  const [p1, , p3, p4, p5] = await inscritos(5, id);
  await expect(b.como(p1)("camp_inscrever", { p_edicao: id, p_grupo: "sl", p_carro: "x" })).rejects.toMatchObject(
    recusa("Você já está na lista desta edição."),
  );
  const tomada = (quem: Piloto, p_passada: PassadaDeCampeonato) =>
    b.como(quem)("camp_tomada", { p_edicao: id, p_passada });
  // Each case spoils one field of a run that would otherwise be valid.
  for (const muda of [{ categoria: "DT-B" }, { distancia: 402 }, { cv: 3501 }] as const)
    await expect(tomada(p1, corrida(6, muda))).rejects.toMatchObject(recusa("O carro não é desta categoria."));
  // P5 had 6.5; 6.05 beats P1's 6.1 and puts him first. The slower 6.9 afterwards leaves time and
  // place as they were.
  expect(await tomada(p5, corrida(6.05))).toEqual({ melhor: true, et: 6.05, pos: 1 });
  expect(await tomada(p5, corrida(6.9))).toEqual({ melhor: false, et: 6.05, pos: 1 });
  // Ana never entered, and gets the same message as somebody who is late.
  await expect(tomada(ana, corrida(5))).rejects.toMatchObject(recusa("A tomada está fechada."));

  await dia("2026-11-05T00:00");
  await expect(tomada(p1, corrida(5))).rejects.toMatchObject(recusa("A tomada está fechada."));
  // Five drivers in a bracket of eight: by time the order is P5, P1, P2, P3, P4. The first three
  // have no opponent and are through at once, so P1 and P2 already meet in round 2, while P5 waits
  // for the winner of P3 and P4.
  expect(chave(await edicao(p1, "sprintol"))).toEqual([
    "1 P5xnull P5",
    "1 P3xP4 ?",
    "1 P1xnull P1",
    "1 P2xnull P2",
    "2 P5xnull ?",
    "2 P1xP2 ?",
    "3 nullxnull ?",
  ]);
  const [, semi] = (await edicao(p3, "sprintol")).chave;
  // The ghost is the opponent's qualifying run, 6.4 for P4. A driver from outside the match gets
  // null.
  expect(await b.como(p3)("camp_fantasma", { p_confronto: semi.id })).toMatchObject({ apelido: "P4", et: 6.4 });
  expect(await b.como(p1)("camp_fantasma", { p_confronto: semi.id })).toBeNull();
  await expect(b.como(p1)("camp_correr", { p_confronto: semi.id, p_passada: corrida(6) })).rejects.toMatchObject({
    code: "P0001",
  });
  // The first of the two to race learns just his own time; the match waits for the other.
  expect(await corre(p3, "sprintol", corrida(6.3))).toEqual({ decidido: false, venceu: null, eu_et: 6.3, obs: null });
  await expect(corre(p3, "sprintol", corrida(6))).rejects.toMatchObject(recusa("Você já correu este confronto."));
  // P4 is told that P3 has raced, but not the time, which stays null.
  expect((await edicao(p4, "sprintol")).chave[1]).toMatchObject({ a_corre: true, a_et: null, b_corre: false });

  // P4 never comes; P1 and P2 neither, so that the winner of the other half has nobody to race.
  await dia("2026-11-06T00:00");
  expect((await edicao(p3, "sprintol")).chave[1]).toMatchObject({
    decidido: true,
    wo: true,
    obs: "W.O.",
    vencedor: p3.conta,
  });
  // Elapsed time and reaction count together: 6.2 + 0.2 and 6.3 + 0.1 both make 6.4. The tie goes
  // to P5, who qualified with 6.05 against P3's 6.3.
  await corre(p3, "sprintol", corrida(6.2, { rt: 0.2 }));
  expect(await corre(p5, "sprintol", corrida(6.3, { rt: 0.1 }))).toMatchObject({
    decidido: true,
    venceu: true,
    obs: "empate: passou o melhor da tomada",
  });
  // P1 and P2 both let their deadline pass, so P5 wins the cup without a final being raced.
  await dia("2026-11-07T00:00");
  const fim = await edicao(p5, "sprintol");
  expect([fim.estado, fim.campeoes]).toEqual(["fim", [{ grupo: "dta", apelido: "P5", sigla: null }]]);
  // The trophy shows his qualifying time, 6.05, not the 6.3 of his race.
  expect(await b.como(p5)("camp_trofeus_de", {})).toMatchObject([
    { pos: 1, titulo: "Sprintol Cup Online · DT-A", et: 6.05 },
  ]);
  expect(await b.como(p3)("camp_trofeus_de", {})).toEqual([]);
});

test("the festival runs from Friday to Sunday night, for quick cars", async () => {
  await dia("2026-11-05T12:00");
  const ana = await b.piloto("Ana");
  const e = await edicao(ana, "juizo");
  expect([e.grupos.length, e.grupos.includes("sl")]).toEqual([9, false]);
  // On Thursday the festival is already listed, but its qualifying hasn't opened.
  await expect(inscritos(1, e.id)).rejects.toMatchObject(recusa("A tomada está fechada."));
  await dia("2026-11-06T00:00");
  // Two more than the bracket holds: P17 and P18 appear in none of its first matches.
  const pilotos = await inscritos(18, e.id);
  await dia("2026-11-07T14:00");
  const { chave: jogos } = await edicao(pilotos[0], "juizo");
  // The seeds of each pair add up to 17, and P1 and P2 are in opposite halves, so they can meet
  // only in the final.
  expect(jogos.slice(0, 8).map((c) => `${c.a_nome} ${c.b_nome}`)).toEqual([
    "P1 P16",
    "P8 P9",
    "P4 P13",
    "P5 P12",
    "P2 P15",
    "P7 P10",
    "P3 P14",
    "P6 P11",
  ]);
  // Four rounds, each with one deadline for all its matches. In UTC, 08T02 is Saturday 23:00 in
  // Brasília and 09T03 is the end of Sunday.
  expect([...new Set(jogos.map((c) => c.prazo))]).toEqual(
    ["08T02", "08T14", "08T21", "09T03"].map((h) => `2026-11-${h}:00:00+00:00`),
  );
  for (const [mau, obs] of [
    [{ queimou: true }, "o outro ficou sem tempo"],
    [{ quebrou: true, motivo: "empinou" }, "os dois sem tempo: passou o melhor da tomada"],
  ] as const) {
    // The first case takes P1 against P16, who sets a time and wins. The second takes P2 against
    // P15, where both fail and P2 goes through on qualifying, so the answer to P15 is a loss.
    const [x, y] = obs.startsWith("os") ? [pilotos[1], pilotos[14]] : [pilotos[0], pilotos[15]];
    const dito = await corre(x, "juizo", mau);
    // The same result sent twice gets the same answer, so a repeat after a lost reply does no
    // harm. A different result is refused, as the cup above shows.
    expect(await corre(x, "juizo", mau), "told again").toEqual(dito);
    const r = await corre(y, "juizo", obs.startsWith("os") ? { queimou: true } : corrida(9));
    expect(r).toMatchObject({ decidido: true, venceu: !obs.startsWith("os"), obs });
  }
  // P8 was to meet P9. His place becomes empty, and the tasks five minutes later let P9 through.
  await b.banco.chama(SERVIDOR, "conta_exclui", { p_conta: pilotos[7].conta });
  await dia("2026-11-07T14:05");
  expect(chave(await edicao(pilotos[0], "juizo"))[1]).toBe("1 nullxP9 P9");
  // On Monday the finished festival is listed next to the two newly opened editions.
  await dia("2026-11-09T00:00");
  const depois = (await b.como(ana)("camp_painel", {})).edicoes.map((x) => `${x.serie} ${x.estado}`);
  expect(depois).toEqual(["juizo fim", "sprintol tomada", "juizo tomada"]);
});

test("several servers open one edition and make one bracket", async () => {
  await poeRelogio(b, "2026-11-02T12:00:00Z");
  // Five runs of the tasks at the same time, as from servers that know nothing of each other.
  const tarefas = () => Promise.all(Array.from({ length: 5 }, () => b.banco.chama(SERVIDOR, "faz_tarefas")));
  await tarefas();
  // One edition for each of the two series; a run that opened its own would add more.
  expect(await b.sql("select from dados.edicoes")).toHaveLength(2);
  const [{ id }] = await b.sql("select id from dados.edicoes where serie = 'sprintol'");
  const [p1] = await inscritos(4, id);
  // Midnight in Brasília, when qualifying ends and the five runs all find a bracket to make.
  await poeRelogio(b, "2026-11-05T03:00:00Z");
  await tarefas();
  // Four drivers need two matches and a final; a second bracket would double them.
  expect((await edicao(p1, "sprintol")).chave).toHaveLength(3);
});

test("a driver who never needs to react is looked at", async () => {
  await dia("2026-11-02T12:00");
  const { id } = await edicao(await b.piloto("Ana"), "sprintol");
  const pilotos = await inscritos(8, id);
  await b.como(pilotos[0])("passada_publica", { p_passada: passada() });
  await dia("2026-11-05T00:00");
  for (const rodada of [1, 2, 3]) {
    // Checked before each round: two races with such a reaction aren't enough for a mark.
    expect(await b.sql("select from dados.suspeitas")).toEqual([]);
    const { chave: jogos } = await edicao(pilotos[0], "sprintol");
    // Losers have no match in this round and are passed over. P1 keeps winning, since 9 + 0.001
    // beats 9 + 0.2.
    for (const p of pilotos)
      if (jogos.some((c) => c.rodada === rodada && [c.a, c.b].includes(p.conta)))
        await corre(p, "sprintol", corrida(9, { rt: p === pilotos[0] ? 0.001 : 0.2 }));
  }
  // The third race brings the mark, and just for P1; the steady 0.2 of the others raises none.
  expect(await b.sql("select conta, motivo from dados.suspeitas")).toEqual([
    { conta: pilotos[0].conta, motivo: "reacao" },
  ]);
});
