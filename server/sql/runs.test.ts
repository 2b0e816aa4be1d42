/*
 * Follows published runs through the leaderboards, the weekly podiums and their prizes, and the
 * clearing of old runs. `publica` sends a run for one driver, `lista` and `nomes` read the board
 * as a visitor without an account, and `tarefas` runs the server's scheduled work. The clock
 * decides which week a run falls in and when that week can be closed, so tests set it before
 * publishing and again before running the tasks.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import type { ArgsDe, PassadaEnviada } from "../../src/contract/index.ts";
import { SERVIDOR } from "../banco/banco.ts";
import { type BancoDeTeste, bancoDeTeste } from "../banco/testing.ts";
import { confiaNasPassadas, passada, poeRelogio } from "./samples.ts";

let b: BancoDeTeste;
beforeAll(async () => {
  b = await bancoDeTeste();
});
afterAll(() => b.fecha());
beforeEach(async () => {
  await b.sql("delete from dados.contas");
  // A later test expects this table to be empty, so weeks closed by an earlier one have to go as
  // well.
  await b.sql("delete from dados.semanas_fechadas");
  await poeRelogio(b, null);
});

const publica = (quem: Parameters<typeof b.como>[0], muda?: Partial<PassadaEnviada>) =>
  b.como(quem)("passada_publica", { p_passada: passada({ entradas: "AAAA", ...muda }) });
const lista = (muda: Partial<ArgsDe<"ranking_categoria">> = {}) =>
  b.como({ papel: "fora" })("ranking_categoria", {
    p_local: "pista",
    p_categoria: "ST-D",
    p_distancia: 201,
    p_limite: 50,
    ...muda,
  });
const nomes = async (muda?: Parameters<typeof lista>[0]) =>
  (await lista(muda)).map((l) => `${l.pos} ${l.apelido} ${l.et}`);

test("everybody stands in the list once, with the best run, the older one first", async () => {
  const [ana, bia, caio] = [await b.piloto("Ana"), await b.piloto("Bia"), await b.piloto("Caio")];
  // Ana's 9.1 is published before Bia's, and with equal times the older run stands first.
  for (const et of [9.4, 9.1, 9.3]) await publica(ana, { et });
  await publica(bia, { et: 9.1, carro: "boiadeira" });
  await publica(bia, { et: 9.9 });
  // These three keep Caio off the standard list: an easy run, one in another class, and one on the
  // street with no class, which is found under "sem".
  await publica(caio, { et: 8.8, dificuldade: "facil" });
  await publica(caio, { et: 12, categoria: "ST-T" });
  await publica(caio, { et: 12, categoria: null, local: "rua" });
  expect(await nomes()).toEqual(["1 Ana 9.1", "2 Bia 9.1"]);
  expect(await nomes({ p_dificuldade: "todas" })).toEqual(["1 Caio 8.8", "2 Ana 9.1", "3 Bia 9.1"]);
  expect(await nomes({ p_carro: "fernao" })).toEqual(["1 Ana 9.1", "2 Bia 9.9"]);
  expect(await nomes({ p_local: "rua", p_categoria: "sem" })).toEqual(["1 Caio 12"]);
  const onde = { p_local: "pista", p_categoria: "ST-D", p_distancia: 201 } as const;
  expect(await b.como(bia)("ranking_categoria_posicao", onde)).toEqual({ pos: 2, total: 2, et: 9.1 });
  // Caio's only run in this class is an easy one, so he has no position here.
  expect(await b.como(caio)("ranking_categoria_posicao", onde)).toBeNull();
  const [{ passada_id }] = await lista();
  expect(await b.como({ papel: "fora" })("passada_le", { p_id: passada_id })).toMatchObject({
    ...passada({ et: 9.1 }),
    apelido: "Ana",
    numero: 7,
  });
});

test("a run belongs to the week in which it was driven, which begins on Sunday at midnight in Brasília", async () => {
  const [ana, bia] = [await b.piloto("Ana"), await b.piloto("Bia")];
  // Brasília is three hours behind UTC, so this is the last millisecond of Saturday, 31 October.
  // The next time set is Sunday at midnight there, and the week's list starts empty.
  await poeRelogio(b, "2026-11-01T02:59:59.999Z");
  await publica(ana);
  expect(await nomes({ p_dias: 7 })).toEqual(["1 Ana 9.5"]);
  await poeRelogio(b, "2026-11-01T03:00:00Z");
  expect(await nomes({ p_dias: 7 })).toEqual([]);
  await publica(bia);
  expect(await nomes({ p_dias: 7 })).toEqual(["1 Bia 9.5"]);
  expect(await nomes()).toEqual(["1 Ana 9.5", "2 Bia 9.5"]);
  const semanas = await b.sql("select distinct semana::text from dados.melhores where semana > '-infinity' order by 1");
  expect(semanas).toEqual([{ semana: "2026-10-25" }, { semana: "2026-11-01" }]);
});

test("what no car of the class could do is refused", async () => {
  const ana = await b.piloto("Ana");
  // Each case breaks a limit of its class. The 3.49 lies just under the 3.5 that is accepted
  // below, where the same class may also have 5000 `cv`.
  const casos: Partial<PassadaEnviada>[] = [
    { distancia: 402 },
    { categoria: "FC" },
    { categoria: "DRG", distancia: 402, et: 3.49 },
    { categoria: "DRG", distancia: 402, local: "rua" },
    { cv: 3501 },
  ];
  for (const muda of casos)
    await expect(publica(ana, muda), JSON.stringify(muda)).rejects.toMatchObject({
      message: "Abaixo do tempo possível da categoria.",
    });
  await publica(ana, { categoria: "DRG", distancia: 402, et: 3.5, cv: 5000 });
  // One row shows that the refused runs left nothing behind.
  expect(await b.sql("select count(*) as n from dados.passadas")).toEqual([{ n: 1 }]);
});

/** Ten drivers whose accounts are old enough for a class to pay, the first one the fastest. */
async function turma(categoria: PassadaEnviada["categoria"], primeiro = 9) {
  const pilotos = [];
  for (let i = 0; i < 10; i++) {
    // The second argument is the age of the account in hours, here 400 days.
    const p = await b.piloto(`P${i}`, 24 * 400);
    await publica(p, { categoria, et: primeiro + i / 10 });
    pilotos.push(p);
  }
  return pilotos;
}

/**
 * Gives an empty object when all went well; a task that fails appears under its name with the
 * error text.
 */
const tarefas = () => b.banco.chama(SERVIDOR, "faz_tarefas");

test("the week's podiums are paid once, though several servers close the week", async () => {
  await poeRelogio(b, "2026-11-04T12:00:00Z");
  const [ana] = await turma("ST-D");
  await turma("DT-A");
  // Ana, already first in ST-D, becomes first in DT-A too, so that one account holds two podium
  // places.
  await publica(ana, { categoria: "DT-A", et: 8 });
  const nove = await b.piloto("Sozinho", 24 * 400);
  // A class with a single driver, which must not pay.
  await publica(nove, { categoria: "TST", et: 5 });
  const info = await b.como(ana)("premio_info", {});
  expect([info.pilotos["ST-D"], info.pilotos["DT-A"], info.pilotos["TST"], info.ultima]).toEqual([10, 11, 1, null]);
  // The week is still running, so the tasks must not hand out any podium yet.
  await tarefas();
  expect(await b.sql("select from dados.podios")).toEqual([]);

  // Ten seconds after Sunday midnight in Brasília, when the week of 1 November can be closed.
  await poeRelogio(b, "2026-11-08T03:00:10Z");
  await confiaNasPassadas(b);
  // Six runs of the tasks compete, and none may fail or pay a second time; the extra call after
  // them must change nothing either.
  expect(await Promise.all(Array.from({ length: 6 }, tarefas))).toEqual(Array(6).fill({}));
  await tarefas();
  const premios = await b.sql("select conta, diamantes, origem from dados.conta_direitos order by diamantes desc");
  // Two paying classes make six podium places, but Ana holds two of them and is paid once, which
  // leaves five payments to five accounts.
  expect(premios).toHaveLength(5);
  expect(new Set(premios.map((p) => p.conta)).size).toBe(5);
  const [meu, ...mais] = await b.como(ana)("meus_premios", { p_limite: 10 });
  expect(mais).toEqual([]);
  expect(meu).toMatchObject({ semana: "2026-11-01", pos: 1 });
  expect(meu.adesivos[0]).toBe("podio1");
  const { ultima } = await b.como(ana)("premio_info", {});
  expect(ultima!.podio.map((p) => `${p.categoria} ${p.pos}`)).toEqual(
    ["DT-A", "ST-D"].flatMap((c) => [1, 2, 3].map((n) => `${c} ${n}`)),
  );
  const mural = await b.como({ papel: "fora" })("mural_fama", { p_limite: 3 });
  const doMural = (periodo: string) => mural.filter((l) => l.periodo === periodo).length;
  // The all-time part has three from each full class and the one from TST, so 7. The new week has
  // no runs yet, and the champions are the six from the podiums.
  expect([doMural("sempre"), doMural("semana"), doMural("campeao")]).toEqual([7, 0, 6]);
});

test("a server that dies while it closes a week has given nothing", async () => {
  await poeRelogio(b, "2026-11-04T12:00:00Z");
  await turma("ST-D");
  await poeRelogio(b, "2026-11-08T03:00:10Z");
  await confiaNasPassadas(b);
  // Makes the payment of 20 diamonds fail while the week is being closed, which stands for a
  // server dying halfway.
  await b.sql("alter table dados.conta_direitos add constraint morre check (diamantes <> 20)");
  expect(await tarefas()).toMatchObject({ tarefa_premios_da_semana: expect.stringContaining("morre") });
  // Podiums, payments and the mark of the closed week must vanish together. A mark left behind
  // would keep the next run from paying.
  for (const t of ["podios", "conta_direitos", "semanas_fechadas"])
    expect(await b.sql(`select from dados.${t}`)).toEqual([]);
  await b.sql("alter table dados.conta_direitos drop constraint morre");
  expect(await tarefas()).toEqual({});
  expect(await b.sql("select from dados.conta_direitos")).toHaveLength(3);
});

test("new accounts don't make a class pay", async () => {
  for (let i = 0; i < 12; i++) await publica(await b.piloto(`N${i}`, 0));
  const { pilotos } = await b.como({ papel: "fora" })("premio_info", {});
  // Twelve drivers are on the board, but accounts of age 0 aren't counted towards the prize.
  expect(pilotos["ST-D"]).toBe(0);
  expect(await nomes()).toHaveLength(12);
});

test("runs that no list shows are cleared away after a month", async () => {
  await poeRelogio(b, "2026-11-04T12:00:00Z");
  const ana = await b.piloto("Ana");
  for (const et of [9.5, 9.1, 9.4]) await publica(ana, { et });
  // The first date is within a month of the runs and the second beyond it. After both, only the
  // 9.1 that the all-time list shows is left.
  for (const dia of ["2026-11-20", "2026-12-20"]) {
    await poeRelogio(b, `${dia}T12:00:00Z`);
    expect(await tarefas()).toEqual({});
  }
  expect(await b.sql("select et::text from dados.passadas")).toEqual([{ et: "9.100" }]);
  expect(await nomes()).toEqual(["1 Ana 9.1"]);
});
