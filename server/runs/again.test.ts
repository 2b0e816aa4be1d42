/*
 * Drives runs with the game's own race code, has the server's `Fiscal` drive them again in its
 * thread, and compares. Honest runs must come out the same, while changed times, tapes, cars and
 * tunes must give null. Later tests take such runs through the database and a test server, for
 * prizes, rankings and the championship, and check whose turn comes first. `corre` works on the
 * game's global state, so runs are made one after the other; the fiscal is shared by the tests.
 */
import { deflateRawSync, inflateRawSync } from "node:zlib";
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { mkBuild } from "../../src/catalogue/index.ts";
import type { PassadaEnviada } from "../../src/contract/index.ts";
import { type Build, type Corrida, type Race, S, type Tune } from "../../src/core/index.ts";
import { monta } from "../../src/montagem.ts";
import { montaPassada } from "../../src/online/runs/published-run.ts";
import { OPC } from "../../src/platform/index.ts";
import { dirigeDeNovo } from "../../src/race/again.ts";
import {
  abrirCorrida,
  avancaCorrida,
  type Fita,
  irStage,
  keys,
  poeRace,
  nitroAperta,
  race,
  reduzir,
  soltaTeclas,
  TPS,
  trocar,
} from "../../src/race/index.ts";
import { novoJogo, tuneOf } from "../../src/save/index.ts";
import { poeModo } from "../../src/shell/index.ts";
import * as fisica from "../../src/sim/index.ts";
import { semPagina } from "../../tools/without-page.ts";
import { SERVIDOR } from "../banco/banco.ts";
import { bancoDeTeste } from "../banco/testing.ts";
import { passada, poeRelogio } from "../sql/samples.ts";
import { servidorDeTeste } from "../testing.ts";
import { abreFiscal, type Fiscal } from "./again.ts";
import type { CorridaComEntradas } from "./inputs.ts";
import { conferePodios } from "./prizes.ts";

// Vitest lifts this above the imports, so the game already loads with the replaced screens. The
// helper is imported inside for the same reason: an import of the file wouldn't be ready yet.
vi.mock("../../src/shell/screens", async (original) =>
  (await import("../../tools/without-page.ts")).telasSemPagina(await original()),
);

let fiscal: Fiscal;
/**
 * Without `espera` the answer is a result or null, not undefined, so null in these tests does mean
 * a refused run.
 */
const refaz = (c: CorridaComEntradas) => fiscal.refaz(c, { fila: "podio", conta: "" });
// The thread reads half the game before its first run.
vi.setConfig({ testTimeout: 120_000 });

beforeAll(() => {
  monta();
  // One fiscal for the whole file: its thread stays between runs, and the slow reading of the game
  // is paid once.
  fiscal = abreFiscal();
});
afterAll(() => fiscal.fecha());

/** The same feet and frames in every run of the tests. */
let acaso = 7;
/**
 * The state stays between 1 and 2,147,483,646, so the result lies strictly between 0 and 1. From 7
 * the first step is 7 × 16,807 = 117,649, which gives about 0.000055.
 */
const sorte = (): number => (acaso = (acaso * 16_807) % 2_147_483_647) / 2_147_483_647;

// Leftover keys, saves or random state would make a run depend on the tests before it.
// `Math.random` is held at 0.5 for what the game itself draws.
beforeEach(() => {
  semPagina();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  soltaTeclas();
  poeModo("corrida");
  acaso = 7;
  vi.spyOn(Math, "random").mockReturnValue(0.5);
});

/** A driver with restless feet; who sleeps at the green is sent off by the game. */
function pilota(R: Race, dorme = false): void {
  // Several draws depend on the phase, the gearbox or an earlier condition. One draw more or less
  // shifts all that follow, and with them the rest of the run.
  const { s } = R;
  if (R.fase === "tree") {
    keys.throttle = R.clock > 1;
    TPS.toque = sorte() < 0.1 ? 0.43 : 0;
    // Clutch and brake are let go 0.1 s after the fourth time of the tree. While there is no such
    // time, infinity keeps the car on the line.
    if (!dorme && R.clock > (R.treeTimes?.[3] ?? Number.POSITIVE_INFINITY) + 0.1) keys.clutch = keys.brake = false;
    return;
  }
  // Full throttle for the first half second, then a lift in about one frame of ten.
  keys.throttle = s.time < 0.5 || sorte() > 0.1;
  TPS.toque = Math.round(sorte() * 100) / 100;
  keys.brake = sorte() < 0.01;
  nitroAperta(sorte() < 0.9);
  if (R.auto) return;
  // A gearbox with a converter that is still in D gets one shift by hand after two seconds, which
  // no shift point would ask for.
  const poeEmManual = s.cx.conv !== null && s.cxModo === "D" && s.time > 2;
  if (poeEmManual || fisica.deveTrocar(s)) trocar();
  else if (s.gear > 0 && fisica.wheelRpm(s) < 0.5 * s.t.shift && sorte() < 0.02) reduzir();
}

/** Frames as screens give them, s. */
const QUADROS = [1 / 60, 0.0166, 1 / 144, 0.05];

interface Carro {
  pecas?: Partial<Build>;
  acerto?: Partial<Tune>;
  corrida?: Partial<Corrida>;
  assistido?: boolean;
  dorme?: boolean;
}

/** A run of the game's own race, as the game publishes it. */
function corre(
  carro: string,
  { pecas, acerto, corrida, assistido, dorme }: Carro = {},
  noUltimoMomento?: (b: Build, t: Tune) => void,
): PassadaEnviada & CorridaComEntradas {
  S.cur = carro;
  S.builds[carro] = mkBuild(carro, pecas);
  Object.assign(tuneOf(carro), acerto);
  OPC.cambio = assistido ? "auto" : "manual";
  abrirCorrida({ tipo: "treino", local: "pista", titulo: "Treino", ...corrida });
  S.temp[carro] = 0.8;
  // Comes after the race is opened and before staging, so a test can change build and tune behind
  // the back of what opening the race has done.
  noUltimoMomento?.(S.builds[carro], S.tunes[carro]);
  irStage();
  const R = race!;
  // The ghost's trace needs the first metres behind the line.
  for (let i = 0; i < 20_000 && R.s.x < R.dist + 6; i++) {
    pilota(R, dorme);
    // The cube favours the front of the list: draws below 0.63 give the first frame length, and
    // only those above about 0.91 the longest, 50 ms.
    avancaCorrida(QUADROS[Math.floor(sorte() ** 3 * QUADROS.length)]);
  }
  // A broken car stops the test here under its own name, before a comparison that would say less.
  expect(R.s.broke, carro).toBeNull();
  // No end of a run follows.
  poeRace(null);
  // The global race is gone by now, so the run is built from the `R` kept above.
  return montaPassada(R, R.s, 0.1, R.dist > 300 ? 402 : 201) as never;
}

/** A car much quicker than the factory's, that lives. */
const TURBO: Partial<Build> = {
  alim: "inj",
  ecu: "m3",
  comb: "metanol",
  turbo: "t72",
  ic: "front",
  internos: "forj4",
  bicos: "b8x120",
  emb: "cer",
};

test.each<[string, string, Carro]>([
  ["a carburettor", "fusca", {}],
  ["the second car of a model", "fernao~2", {}],
  ["a turbo on slicks", "fernao", { pecas: { ...TURBO, pneu: "slick" } }],
  ["the assisted gearbox", "chevette", { assistido: true }],
  ["an automatic", "soberano", { pecas: { caixa: "auto8" }, assistido: true }],
  ["an automatic shifted by hand", "imperial_cupe", { pecas: { caixa: "auto8" } }],
  [
    "nitrous by the button",
    "soberano",
    { pecas: { nitro: "umido", pneu: "slick" }, acerto: { nitro: { modo: "botao" } } },
  ],
  ["a turbo diesel", "boiadeira", {}],
  ["four driven wheels", "fernao", { pecas: { tracao: "awd" } }],
  ["a driver who never lets go", "fernao", { dorme: true }],
  ["the quarter mile", "flecha", { corrida: { dist: 402 } }],
])("a run with %s comes out the same when the server drives it again", async (_, carro, o) => {
  const c = corre(carro, o);
  // A refused run is null and already fails at this destructuring.
  const { fantasma } = (await refaz(c))!;
  // The ghost is the one that the game made, its last metres behind the line aside.
  const longe = fantasma.x.map((x, i) => Math.abs(x - c.fantasma.x[i]));
  // Positions are compared sample by sample. If the server's ghost were more than two samples
  // longer, the difference would be NaN, which fails as well.
  expect(Math.max(...longe.slice(0, -2))).toBeLessThan(0.05);
});

/**
 * A tape is JSON, raw deflate and base64. With its inverse below, a test can open one, change it
 * and pack it again.
 */
const abre = (entradas: string): Fita => JSON.parse(inflateRawSync(Buffer.from(entradas, "base64")).toString());
const fecha = (fita: unknown): string => deflateRawSync(JSON.stringify(fita)).toString("base64");

test("what nobody drove doesn't", async () => {
  const c = corre("fernao", { pecas: { ...TURBO, pneu: "slick" } });
  const outra = corre("fernao");
  // Opens a new copy for each case, so that changes don't add up.
  const muda = (fn: (f: Fita) => unknown): CorridaComEntradas => {
    const fita = abre(c.entradas);
    fn(fita);
    return { ...c, entradas: fecha(fita) };
  };
  const casos: [string, CorridaComEntradas][] = [
    ["a time a little better than the driven one", { ...c, et: c.et - 0.003 }],
    ["the inputs of another run", { ...c, entradas: outra.entradas }],
    ["another class", { ...c, categoria: "ST-D" }],
    ["another car", { ...c, carro: "fusca" }],
    ["another tune", muda(({ t }) => Object.assign(t, { psi: t.psi + 6 }))],
    ["better air than there is", muda(({ linha }) => Object.assign(linha.clima, { temp: -40 }))],
    ["a track with more grip", muda(({ linha }) => Object.assign(linha, { preparo: 1.3 }))],
    ["frames longer than the game's", muda((f) => Object.assign(f, { quadros: f.quadros.map((q) => q * 4) }))],
    ["a save that is none", muda((f) => Object.assign(f, { b: null }))],
    ["no tape at all", { ...c, entradas: "AAAA" }],
    ["a tape that unpacks without end", { ...c, entradas: fecha("0".repeat(10_000_000)) }],
  ];
  for (const [nome, falsa] of casos) expect(await refaz(falsa), nome).toBeNull();
  // The control: unpacked and packed again without a change the run still passes, so the refusals
  // above come from the changes and not from the packing.
  expect(await refaz(muda(() => {}))).toBeTruthy();
});

test("a run with what no screen of the game sets or builds isn't believed", async () => {
  const forte: Carro = {
    pecas: { ...TURBO, wg: "m10", pneu: "slick" },
    acerto: { boostGear: [2, 2.4, 2.4, 2.4, 2.4] },
  };
  /** A run that a changed game drove, and told of as it was. */
  const trapaca = (o: Carro, muda: (b: Build, t: Tune) => void) => {
    // With these two functions handing back what they got, a forbidden build or tune gets through
    // the game's side. The thread has its own copy of the modules, which the spies don't reach.
    const solta = vi.spyOn(fisica, "acertoDasTelas").mockImplementation((_, __, t) => t);
    const solto = vi.spyOn(fisica, "montagemDasTelas").mockImplementation((_, b) => b);
    const c = corre("fernao", o, muda);
    // Put back at once, so that the next run of this process is limited as usual.
    solta.mockRestore();
    solto.mockRestore();
    return c;
  };
  // The control: the strong car passes as it is, so each null below is owed to the one thing that
  // its case changes.
  expect(await refaz(trapaca(forte, () => {}))).toBeTruthy();
  const casos: [string, (b: Build, t: Tune) => void][] = [
    ["a wastegate closed by 100 turns", (_, t) => Object.assign(t, { parafuso: 30 })],
    ["more boost than the module takes", (_, t) => Object.assign(t, { boostGear: [5, 5, 5, 5, 5] })],
    ["another final drive", (_, t) => Object.assign(t, { final: 5.2 })],
    ["gears that nobody cuts", (_, t) => Object.assign(t, { gears: [3, 2.2, 1.7, 1.4, 1.2] })],
    ["a rev limiter beyond the engine", (_, t) => Object.assign(t, { limiter: t.limiter + 3000 })],
    ["tyres as wide as the car", (b) => Object.assign(b, { medT: { c: "slick", larg: 600, diam: 24, aro: 13 } })],
    ["a running engine that weighs nothing", (b) => Object.assign(b, { falta: ["motor"] })],
    ["a turbo that the bay doesn't take", (b) => Object.assign(b, { turbo: "t98" })],
    ["parts of another engine", (b) => Object.assign(b, { bloco: "4.1" })],
  ];
  for (const [nome, muda] of casos) expect(await refaz(trapaca(forte, muda)), nome).toBeNull();
});

test("no car leaves before its time runs", () => {
  const fita = abre(corre("soberano", { pecas: { caixa: "auto8" } }).entradas);
  // Entries under 0x8000 keep their low seven bits and the others become 100: 0x81 turns into 1,
  // 0x8000 into 100. The tape keeps its length and frames.
  const soPedais = fita.oque.map((o) => (o < 0x8000 ? o & 0x7f : 100));
  // Driven directly in this process, without the thread. Null would fail too, as the tape must
  // still be one that can be driven.
  expect(dirigeDeNovo({ ...fita, oque: soPedais })!.x).toBeLessThan(0.3);
});

test("a made-up run wins no prize, and keeps its place in the ranking", async () => {
  const b = await bancoDeTeste();
  await poeRelogio(b, "2026-11-04T12:00:00Z");
  // Ten different runs, as the random feet go on from one to the next. Sorted by time, the first
  // is the quickest and becomes P1.
  const corridas = Array.from({ length: 10 }, () => corre("fernao")).sort((x, y) => x.et - y.et);
  const [c] = corridas;
  // `muda` is spread last, so a case can override the time or take the inputs away.
  const publica = async (nome: string, muda: Partial<PassadaEnviada>) =>
    b.como(await b.piloto(nome, 24 * 400))("passada_publica", {
      p_passada: { ...passada(), ...c, apelido: nome, ...muda },
    });
  // Claims 0.2 s more than its tape shows. The next one claims 0.1 s and has no tape to drive;
  // both stand before P1 in the ranking.
  await publica("Trapaça", { et: c.et - 0.2 });
  await publica("Velho", { et: c.et - 0.1, entradas: undefined });
  for (const [i, sua] of corridas.entries()) await publica(`P${i + 1}`, sua);
  // The same run as P1 under another name: it must not take a second place on the podium.
  await publica("Cópia", {});
  const fecha = async () => {
    expect(await b.banco.chama(SERVIDOR, "faz_tarefas")).toEqual({});
    return b.sql("select apelido from dados.podios join dados.pilotos p on p.id = user_id order by pos");
  };
  await poeRelogio(b, "2026-11-08T03:00:10Z");
  // The tasks alone give no podium while its runs haven't been driven again. After `conferePodios`
  // the same tasks name the winners.
  expect(await fecha()).toEqual([]);
  await conferePodios(b.banco, fiscal);
  expect(await fecha()).toEqual(["P1", "P2", "P3"].map((apelido) => ({ apelido })));
  const onde = { p_local: "pista", p_categoria: "ST-D", p_distancia: 201, p_limite: 2 } as const;
  const lista = await b.como({ papel: "fora" })("ranking_categoria", onde);
  expect(lista.map((l) => l.apelido)).toEqual(["Trapaça", "Velho"]);
  // A select without columns gives one empty object a row, so an empty list means that no row is
  // left.
  expect(await b.sql("select from dados.provas")).toEqual([]);
  await b.fecha();
});

/** A server with a championship that is open for qualifying, and how guests take part. */
async function comCampeonato() {
  const s = await servidorDeTeste();
  // Open since an hour and for one more by the database's own clock, so the test doesn't depend on
  // the day it runs.
  const [{ id }] = await s.sql(`insert into dados.edicoes (serie, abre_em, tomada_ate)
    values ('sprintol', now() - interval '1 hour', now() + interval '1 hour') returning id`);
  const piloto = async (apelido: string, inscreve = true) => {
    const { corpo } = await s.pede("conta/convidado", { apelido, numero: "7" });
    // Gives status and body instead of throwing, so that refusals can be compared like answers.
    const chama = (nome: string, args: object) => s.pede(nome, args, corpo.acesso);
    if (inscreve) await chama("camp_inscrever", { p_edicao: Number(id), p_grupo: "sl", p_carro: "fernao" });
    const tomada = (p_passada: object) => chama("camp_tomada", { p_edicao: Number(id), p_passada });
    return { chama, tomada };
  };
  return { s, piloto };
}

/**
 * P0001 is the code that PostgreSQL gives to an exception raised by a function.
 */
const recusa = (message: string) => ({ status: 400, corpo: { code: "P0001", message } });
const NAO_CONFERE = recusa("A passada não confere com o traço.");

test("a championship takes only runs that come out the same again, and shows nobody how they were driven", async () => {
  const { s, piloto } = await comCampeonato();
  const { tomada } = await piloto("Ana");
  const c = corre("fernao");
  expect(await tomada({ ...c, entradas: undefined })).toMatchObject(
    recusa("Atualize o jogo para correr o campeonato."),
  );
  expect(await tomada({ ...c, et: c.et - 0.01 })).toMatchObject(NAO_CONFERE);
  // The same run with its true time is taken after the refusals, so a refused attempt doesn't use
  // it up.
  expect(await tomada(c)).toMatchObject({ status: 200, corpo: { melhor: true, et: c.et, pos: 1 } });
  const [{ passada: guardada }] = await s.sql("select passada from dados.inscricoes");
  // The tape is needed for driving again, but what is stored of the run must not hold it under
  // either name.
  expect(Object.keys(guardada)).not.toContain("entradas");
  expect(Object.keys(guardada)).not.toContain("fita");
  await s.fecha();
});

test("the same run counts once; its driver, who lost the answer, hears it again", async () => {
  const { s, piloto } = await comCampeonato();
  const [ana, bia] = [await piloto("Ana"), await piloto("Bia")];
  const c = corre("fernao");
  const resposta = await ana.tomada(c);
  expect(resposta.status).toBe(200);
  // Packed otherwise, and with some frames behind the line.
  const fita = abre(c.entradas);
  // Another day and one more frame change the packed text, so the run can't be recognised by
  // comparing that text.
  const outra = { ...c, entradas: fecha({ ...fita, dia: fita.dia + 1, quadros: [...fita.quadros, 16_000] }) };
  // Ana gets the very same answer, place included, and the count below stays at one. For Bia the
  // same tape is a used run.
  expect(await ana.tomada(outra)).toEqual(resposta);
  expect(await s.sql("select passadas from dados.inscricoes where et is not null")).toEqual([{ passadas: 1 }]);
  expect(await bia.tomada(outra)).toMatchObject(recusa("Essa passada já contou. Corra outra."));

  // The ranking may have it too, with the ghost that the server drove.
  const inventado = { ...c.fantasma, v: c.fantasma.v.map((v, i) => Math.max(0, v + (i % 2 ? 0.3 : -0.3))) };
  const publica = { p_passada: { ...passada(), ...c, fantasma: inventado } };
  const { corpo } = await ana.chama("passada_publica", publica);
  // Publishing twice gives the same answer as once, while the same run from another account is
  // refused.
  expect((await ana.chama("passada_publica", publica)).corpo).toEqual(corpo);
  expect((await bia.chama("passada_publica", publica)).status).toBe(400);
  const { fantasma } = (await ana.chama("passada_le", { p_id: corpo.id })).corpo;
  // The ghost sent in had its speeds moved by 0.3 up and down. What players read must be the one
  // from the server's own drive.
  expect(fantasma).toEqual((await refaz(c))!.fantasma);
  await s.fecha();
});

test("who doesn't take part keeps nobody waiting, and those who do take turns", async () => {
  const { s, piloto } = await comCampeonato();
  const c = corre("fernao");
  const deFora = await piloto("Fora", false);
  expect(await deFora.tomada(c)).toMatchObject(recusa("A tomada está fechada."));
  // The turns below are tested on the file's own fiscal, without the server.
  await s.fecha();

  const quem: string[] = [];
  const pede = (conta: string, fila: "campeonato" | "ranking") =>
    fiscal.refaz(c, { fila, conta }).then(() => void quem.push(conta));
  await Promise.all([
    ...Array.from({ length: 5 }, () => pede("muitas", "campeonato")),
    pede("publica", "ranking"),
    pede("uma", "campeonato"),
  ]);
  // The first "muitas" starts while the others are still being added. The second was waiting
  // before "uma", then the account goes to the back, so "uma" comes next. "publica" is last
  // because the ranking waits until the championship's queue is empty.
  expect(quem).toEqual(["muitas", "muitas", "uma", "muitas", "muitas", "muitas", "publica"]);

  const parado = abre(c.entradas);
  // 5,000 frames of 50,000 µs make 250 s before the real run begins, a little over four minutes.
  const longa = { ...parado, quadros: [...Array(5_000).fill(50_000), ...parado.quadros] };
  expect(await refaz({ ...c, entradas: fecha(longa) }), "four minutes on the line").toBeNull();
});
