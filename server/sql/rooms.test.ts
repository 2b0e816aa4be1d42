/*
 * Checks the life of rooms: opening, entering, going silent and closing, first for rooms of two,
 * then for groups with an owner, a track queue and spectators. The last tests cover who is online,
 * who stands in the club and what a second device may do. Time drives much of this, so each test
 * starts at `COMECO` and moves the clock with `passam`, and the calls that follow show what has
 * run out. Notices that the database sends to channels are gathered in `avisos`, so tests can
 * check who was told or taken off.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import type { ArgsDe, FotoDaSala } from "../../src/contract/index.ts";
import { type Aviso, type Quem, SERVIDOR } from "../banco/banco.ts";
import { type BancoDeTeste, bancoDeTeste } from "../banco/testing.ts";
import { depoisDe, poeRelogio } from "./samples.ts";

type Piloto = Quem & { papel: "conta" };

let b: BancoDeTeste;
let avisos: Aviso[] = [];
let [ana, bia, caio] = [] as Piloto[];
const COMECO = "2026-11-04T12:00:00Z";
beforeAll(async () => {
  b = await bancoDeTeste();
  // The listener reads the variable at the moment a notice arrives, so it keeps working after
  // `beforeEach` puts a new array there.
  b.banco.aoAvisar((novos) => avisos.push(...novos));
});
afterAll(() => b.fecha());
beforeEach(async () => {
  await b.sql("delete from dados.contas");
  await poeRelogio(b, COMECO);
  [ana, bia, caio] = [await b.piloto("Ana"), await b.piloto("Bia"), await b.piloto("Caio")];
  // Emptied last, so that a test doesn't see notices from its own setup.
  avisos = [];
});

/**
 * Seconds count from `COMECO`, not from the last step: `passam(44)` after `passam(20)` means
 * second 44, 24 seconds later.
 */
const passam = (segundos: number) => poeRelogio(b, depoisDe(COMECO, segundos));
/**
 * The nickname sent is "x" throughout, yet rooms show "Ana" or "Bia": the name comes from the
 * account and not from the caller.
 */
const nova = { p_apelido: "x", p_carro: "fernao", p_local: "pista", p_publica: true, p_serie: 1 } as const;
const abre = (quem: Piloto, muda: Partial<ArgsDe<"criar_sala">> = {}) =>
  b.como(quem)("criar_sala", { ...nova, ...muda });
const entra = (quem: Piloto, p_codigo: string) =>
  b.como(quem)("entrar_sala", { p_codigo, p_apelido: "x", p_carro: "fernao" });
const recusa = (frase: string, code = "P0001") => ({ message: frase, code });
const vivo = (quem: Piloto, p_sala: string) => b.como(quem)("sala_viva", { p_sala });
/**
 * Which rooms are offered depends on who asks, so the driver passed in matters as much as the
 * state of the rooms.
 */
const paraRapido = async (quem: Piloto) => (await b.como(quem)("salas_le", { p_limite: 10 })).map((s) => s.codigo);

test("a room of two takes one guest, and is open again without them", async () => {
  const sala = await abre(ana, { p_et: 9.5 });
  expect(sala).toMatchObject({ criador: ana.conta, criador_apelido: "Ana", criador_et: 9.5, estado: "aberta" });
  await expect(entra(ana, sala.codigo)).rejects.toMatchObject(recusa("Essa sala é sua."));
  await expect(entra(bia, "ZZZZZ")).rejects.toMatchObject(recusa("Não achei essa sala. Confira o código.", "P0002"));
  expect(await entra(bia, sala.codigo)).toMatchObject({ id: sala.id, estado: "cheia" });
  await expect(entra(caio, sala.codigo)).rejects.toMatchObject(recusa("A sala está cheia."));
  expect(await paraRapido(caio)).toEqual([]);
  await b.como(bia)("sair_sala", { p_sala: sala.id });
  expect(await paraRapido(caio)).toEqual([sala.codigo]);
  await entra(caio, sala.codigo);
  // When the owner leaves, the room is gone, unlike when the guest left. The notice below has a
  // null `conta` because it empties the whole channel instead of removing one account.
  await b.como(ana)("sair_sala", { p_sala: sala.id });
  await expect(entra(bia, sala.codigo)).rejects.toMatchObject({ code: "P0002" });
  expect(avisos).toContainEqual({ tipo: "tira", canal: `sala:${sala.id}`, conta: null });
});

test("an owner who says nothing loses the room: first out of the lists, then altogether", async () => {
  const sala = await abre(ana);
  // A private room that must never show up in Caio's list, which holds Ana's room alone.
  await abre(bia, { p_publica: false });
  expect(await paraRapido(caio)).toEqual([sala.codigo]);
  // A sign of life at second 20 moves the limit. At 44, after 24 seconds of silence, the room is
  // still offered; at 46, after 26 seconds, it isn't, though its code still finds it. At 96, after
  // 76 seconds, it is closed.
  await passam(20);
  await vivo(ana, sala.id);
  await passam(44);
  expect(await paraRapido(caio)).toEqual([sala.codigo]);
  await passam(46);
  expect(await paraRapido(caio)).toEqual([]);
  expect(await b.como(caio)("desafio_info", { p_codigo: sala.codigo })).toMatchObject({ criador: ana.conta });
  await passam(96);
  expect(await b.como(caio)("desafio_info", { p_codigo: sala.codigo })).toBeNull();
  await expect(entra(caio, sala.codigo)).rejects.toMatchObject(recusa("A sala fechou."));
  // Until the tasks run, the silent room is refused as closed; afterwards it is as unknown as a
  // code that never existed. An empty object means that no task failed.
  expect(await b.banco.chama(SERVIDOR, "faz_tarefas")).toEqual({});
  await expect(entra(caio, sala.codigo)).rejects.toMatchObject({ code: "P0002" });
});

test("a guest who hears nothing closes the room only when its owner is silent", async () => {
  const sala = await abre(ana);
  const semDono = (quem: Piloto) => b.como(quem)("sala_sem_dono", { p_sala: sala.id });
  await entra(bia, sala.codigo);
  // The owner has only just opened the room, so the guest's complaint has no effect.
  await semDono(bia);
  expect(await paraRapido(caio)).toEqual([sala.codigo]);
  await passam(30);
  // After 30 seconds the owner counts as silent, but Caio isn't in the room and can't close it.
  await semDono(caio);
  expect(await b.como(caio)("desafio_info", { p_codigo: sala.codigo })).not.toBeNull();
  await entra(bia, sala.codigo);
  await semDono(bia);
  expect(await b.como(caio)("desafio_info", { p_codigo: sala.codigo })).toBeNull();
});

test("entering a room leaves the others", async () => {
  const [sala, outra] = [await abre(ana), await abre(bia)];
  await entra(caio, sala.codigo);
  await entra(caio, outra.codigo);
  // By entering Bia's room Caio left Ana's, which is offered again, while Bia's is now full.
  expect(await paraRapido(caio)).toEqual([sala.codigo]);
  // Opening another room closes the owner's former one, so its code is no longer found.
  await abre(ana);
  await expect(entra(caio, sala.codigo)).rejects.toMatchObject({ code: "P0002" });
});

test("a room whose owner never races isn't offered after three guests", async () => {
  const sala = await abre(ana);
  const visita = async (quem: Piloto) => {
    await entra(quem, sala.codigo);
    await b.como(quem)("sair_sala", { p_sala: sala.id });
  };
  // Guests are counted by account: three visits by Bia and one by Caio make two, so the room is
  // still offered. Duda is the third.
  for (const quem of [bia, bia, bia, caio]) await visita(quem);
  expect(await paraRapido(bia)).toEqual([sala.codigo]);
  await visita(await b.piloto("Duda"));
  // The owner still gets her own room in the list; only others stop seeing it. Lining up once
  // brings it back for them.
  expect([await paraRapido(bia), await paraRapido(ana)]).toEqual([[], [sala.codigo]]);
  await b.banco.chama(ana, "racha_alinhou", { p_sala: sala.id, p_rodada: 1 });
  expect(await paraRapido(bia)).toEqual([sala.codigo]);
});

// ---------------------------------------------------------------- groups

const grupo = (quem: Piloto, p_vagas: 8 | 16 = 8) => b.como(quem)("criar_sala_grupo", { ...nova, p_vagas, p_cli: 2 });
/**
 * Leaving out `p_cli` plays the part of an older game, which a room of 8 accepts and one of 16
 * refuses.
 */
const junta = (quem: Piloto, p_codigo: string, p_cli?: number) =>
  b.como(quem)("entrar_sala_grupo", { p_codigo, p_apelido: "x", p_carro: "fernao", p_cli });
/**
 * Takes `unknown` because a pulse may answer with `fora` instead of a snapshot; use it only where
 * a snapshot is expected.
 */
const nomes = (f: unknown) => (f as FotoDaSala).membros.map((m) => m.apelido);
const fila = (f: unknown) => (f as FotoDaSala).fila.map((l) => `${l.estado} ${l.rodada}`);
const pulso = (quem: Piloto, p_sala: string) => b.como(quem)("sala_pulso", { p_sala });

test("a group room passes on from its owner to who has been there longest", async () => {
  const { sala } = await grupo(ana);
  // The guests join a second apart so that it is clear who has been there longest.
  await passam(1);
  await junta(bia, sala.codigo);
  await passam(2);
  expect(nomes(await junta(caio, sala.codigo))).toEqual(["Ana", "Bia", "Caio"]);
  // Bia and Caio pulse at 70, while Ana has been silent since the start. At 76 Caio's own pulse
  // drops her and hands the room to Bia, without any scheduled task.
  await passam(70);
  await pulso(bia, sala.id);
  await pulso(caio, sala.id);
  await passam(76);
  const f = (await pulso(caio, sala.id)) as FotoDaSala;
  expect([nomes(f), f.sala.criador]).toEqual([["Bia", "Caio"], bia.conta]);
  expect(await pulso(ana, sala.id)).toEqual({ fora: true, motivo: "saiu" });
  // Somebody dropped for silence may come back, unlike somebody kicked, who is refused below.
  await junta(ana, sala.codigo);
  await b.como(bia)("passar_sala", { p_sala: sala.id, p_para: caio.conta });
  const sem = await b.como(caio)("expulsar_da_sala", { p_sala: sala.id, p_quem: ana.conta });
  expect(nomes(sem)).toEqual(["Bia", "Caio"]);
  expect(avisos).toContainEqual({ tipo: "tira", canal: `sala:${sala.id}`, conta: ana.conta });
  expect(await pulso(ana, sala.id)).toEqual({ fora: true, motivo: "expulso" });
  await expect(junta(ana, sala.codigo)).rejects.toMatchObject(recusa("O dono tirou você desta sala."));
  // The room ends with its last member, and a former one then hears "fechada" rather than "saiu".
  for (const quem of [caio, bia]) await b.como(quem)("sair_sala", { p_sala: sala.id });
  expect(await pulso(bia, sala.id)).toEqual({ fora: true, motivo: "fechada" });
});

test("who was kicked doesn't return as somebody new", async () => {
  const { sala } = await grupo(ana);
  // `rede` is what ties the two accounts together: the new account is refused with the same value
  // and let in with another.
  const chato: Piloto = { ...bia, rede: "x" };
  await junta(chato, sala.codigo);
  await b.como(ana)("expulsar_da_sala", { p_sala: sala.id, p_quem: bia.conta });
  await poeRelogio(b, null);
  const novo = await b.piloto("Outro", 0);
  await expect(junta({ ...novo, rede: "x" }, sala.codigo)).rejects.toMatchObject({ code: "P0001" });
  await junta({ ...novo, rede: "y" }, sala.codigo);
});

test("the queue sends pairs to the track, and somebody alone after twelve seconds", async () => {
  const { sala } = await grupo(ana);
  const faz = (quem: Piloto, nome: "fila_entrar" | "fila_chamar" | "fila_sair") =>
    b.como(quem)(nome, { p_sala: sala.id });
  await junta(bia, sala.codigo);
  await junta(caio, sala.codigo);
  await faz(ana, "fila_entrar");
  await passam(11);
  // Nobody else is waiting, and eleven seconds are too few to be sent out alone; one second later
  // the same call does it.
  expect(fila(await faz(ana, "fila_chamar"))).toEqual(["fila null"]);
  await passam(12);
  expect(fila(await faz(ana, "fila_chamar"))).toEqual(["pista 1"]);
  await faz(bia, "fila_entrar");
  await passam(13);
  // Two are waiting, but run 1 still holds the track, so neither this nor the next call may send
  // them out.
  expect(fila(await faz(caio, "fila_entrar"))).toEqual(["pista 1", "fila null", "fila null"]);
  expect(fila(await faz(bia, "fila_chamar"))).toHaveLength(3);
  const volta = (quem: Piloto, p_rodada: number) => b.como(quem)("fila_volta", { p_sala: sala.id, p_rodada });
  // A return from a run that isn't the one on the track is ignored. Only round 1 takes Ana off and
  // frees it.
  expect(fila(await volta(ana, 9))).toHaveLength(3);
  expect(fila(await volta(ana, 1))).toEqual(["fila null", "fila null"]);
  const f = await faz(caio, "fila_chamar");
  expect(fila(f)).toEqual(["pista 2", "pista 2"]);
  // Bia queued at second 12 and it is now 13, so she has waited one second and has only just gone
  // to the track.
  expect(f.fila[0]).toMatchObject({ user_id: bia.conta, espera: 1, pista_ha: 0 });
  await faz(ana, "fila_entrar");
  // The pulses at 40 and 100 keep all three in the room, as a long silence would drop them from
  // it. What runs out by second 164 is the pair's time on the track, 151 seconds after they were
  // sent there.
  await passam(40);
  for (const quem of [ana, bia, caio]) await pulso(quem, sala.id);
  await passam(100);
  for (const quem of [ana, bia, caio]) await pulso(quem, sala.id);
  await passam(164);
  expect(fila(await faz(ana, "fila_chamar")), "a pair that never returns").toEqual(["fila null"]);
  await b.como(ana)("fila_tirar", { p_sala: sala.id, p_quem: ana.conta });
  // Two runs have been driven, so 3 is the next number; going back to 1 is refused.
  expect(await b.como(ana)("proxima_rodada", { p_sala: sala.id, p_n: 3 })).toBe(3);
  await expect(b.como(ana)("proxima_rodada", { p_sala: sala.id, p_n: 1 })).rejects.toMatchObject({ code: "P0001" });
});

test("six watch the track of a big room, old games stay outside", async () => {
  const { sala } = await grupo(ana, 16);
  await expect(junta(bia, sala.codigo)).rejects.toMatchObject(recusa("Atualize o jogo para entrar nesta sala."));
  const assiste = (quem: Piloto, p_liga = true) => b.como(quem)("sala_assistir", { p_sala: sala.id, p_liga });
  const todos = [];
  // Seven guests for six places, so that the last one finds the track full.
  for (let i = 0; i < 7; i++) {
    const p = await b.piloto(`P${i}`);
    await junta(p, sala.codigo, 2);
    todos.push(p);
  }
  for (const p of todos.slice(0, 6)) await assiste(p);
  await expect(assiste(todos[6])).rejects.toMatchObject({ hint: "pista_cheia", code: "P0001" });
  // Asking again while already watching is allowed even when the track is full, and takes no
  // second place. Switching off then frees one for the seventh guest.
  await assiste(todos[0]);
  await assiste(todos[0], false);
  expect((await assiste(todos[6])).membros.filter((m) => m.assiste)).toHaveLength(6);
  const carro = { p_sala: sala.id, p_carro: "boiadeira", p_pintura: "azul" };
  await b.como(ana)("sala_carro", { ...carro, p_build: { motor: "v8" } });
  const [meu, ...mais] = await b.como(bia.conta ? todos[0] : bia)("sala_carros", { p_sala: sala.id });
  expect([meu, mais]).toMatchObject([{ user_id: ana.conta, carro: "boiadeira", build: { motor: "v8" } }, []]);
  await b.como(ana)("sala_carro", { ...carro, p_build: { motor: "v6" } });
  const f = (await pulso(ana, sala.id)) as FotoDaSala;
  // `bv` goes with the build: changing the motor from v8 to v6 must change it, or the others
  // couldn't tell that the car they hold is out of date.
  expect(f.membros[0].bv).not.toBe(meu.bv);
  await expect(b.como(bia)("sala_carros", { p_sala: sala.id })).rejects.toMatchObject({ code: "P0001" });
});

test("members alone get into a room's channels", async () => {
  const [pequena, grande] = [await grupo(ana), await grupo(bia, 16)];
  const pode = async (quem: Piloto, canal: string) =>
    !!(await b.banco.chama(quem, "canal_direito", { p_canal: canal }));
  // The `:pista` channel is open to members of the room of 16 only; in the room of 8 even the
  // owner is turned down.
  const salas = [
    `sala:${pequena.sala.id}`,
    `sala:${pequena.sala.id}:pista`,
    `sala:${grande.sala.id}`,
    `sala:${grande.sala.id}:pista`,
  ];
  expect(await Promise.all(salas.map((c) => pode(ana, c)))).toEqual([true, false, false, false]);
  expect(await Promise.all(salas.map((c) => pode(bia, c)))).toEqual([false, false, true, true]);
  // Names without a room id must give a plain no instead of an error.
  expect(await Promise.all([...salas, "sala:", "sala::pista"].map((c) => pode(caio, c)))).toEqual(Array(6).fill(false));
});

// ---------------------------------------------------------------- presence and club

test("who pulses is online for 200 seconds, and whose game is elsewhere isn't listed", async () => {
  // The answer is the number of accounts online, the caller included.
  const pulsa = (quem: Piloto, p_sit: ArgsDe<"online_pulso">["p_sit"]) =>
    b.como(quem)("online_pulso", { p_sit, p_desafios: true, p_carro: "fernao", p_et_pista: 9.5 });
  const lista = async (quem: Piloto, p_pulo = 0) =>
    (await b.como(quem)("pilotos_online", { p_limite: 2, p_pulo })).map((p) => p.apelido);
  expect(await pulsa(ana, "livre")).toBe(1);
  await passam(1);
  await pulsa(bia, "jogo");
  expect(await pulsa(caio, "rua")).toBe(3);
  // Lists leave out the caller and whoever is in "jogo". Ana therefore sees only Caio, and
  // skipping one leaves her nothing, while Bia sees the two others.
  expect([await lista(ana), await lista(ana, 1), await lista(bia)]).toEqual([["Caio"], [], ["Ana", "Caio"]]);
  // Ana pulsed at second 0 and drops out at exactly 200. Bia pulsed at 1 and, after 199 seconds,
  // still counts with Caio.
  await passam(200);
  expect(await pulsa(caio, "rua")).toBe(2);
  await b.como(caio)("online_sair", {});
  expect(await pulsa(bia, "livre")).toBe(1);
});

test("the club shows who stands there, with their cars", async () => {
  const entraNoClube = (quem: Piloto, motor: string) =>
    b.como(quem)("predio_entrar", { p_carro: "fernao", p_build: { motor }, p_desafios: true, p_nivel: 3 });
  await entraNoClube(ana, "ap");
  const { pilotos, total } = await entraNoClube(bia, "v8");
  // The caller comes first, ahead of somebody who entered earlier.
  expect([pilotos.map((p) => `${p.apelido} ${p.eu}`), total]).toEqual([["Bia true", "Ana false"], 2]);
  // Caio isn't in the club, so asking for his own car returns nothing for him.
  const carros = await b.como(caio)("predio_carros", { p_ids: [ana.conta, caio.conta] });
  expect(carros).toMatchObject([{ user_id: ana.conta, build: { motor: "ap" }, bv: pilotos[1].bv }]);
  await passam(70);
  // Looking at the club keeps Ana in it. Bia has done nothing since second 0 and is gone by 76.
  await b.como(ana)("predio_agora", { p_limite: 16 });
  await passam(76);
  expect((await b.como(caio)("predio_agora", { p_limite: 16 })).pilotos).toHaveLength(1);
  // A pulse from elsewhere takes Ana out of the club at once, without waiting for her time to run
  // out.
  await b.como(ana)("online_pulso", { p_sit: "livre", p_desafios: true });
  expect((await b.como(caio)("predio_agora", { p_limite: 16 })).total).toBe(0);
});

test("a second device of an account gets a room of its own, but not while the first one races", async () => {
  const velha = await abre(ana);
  await entra(bia, velha.codigo);
  // Lining up marks the first device as racing. Twenty seconds later a new room is still refused
  // and nobody is disturbed; at 40 it is granted.
  await b.banco.chama(ana, "racha_alinhou", { p_sala: velha.id, p_rodada: 1 });
  await passam(20);
  await expect(abre(ana)).rejects.toMatchObject(recusa("Você já está numa sala."));
  expect(avisos).toEqual([]);
  await passam(40);
  await abre(ana);
  // The first one hears why before it is out.
  const dados = { k: "noutra", de: ana.conta };
  expect(avisos.slice(0, 2)).toEqual([
    { tipo: "envia", canal: `sala:${velha.id}`, evento: "m", dados },
    { tipo: "tira", canal: `sala:${velha.id}`, conta: ana.conta },
  ]);
});
