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
import { deveTrocar, wheelRpm } from "../../src/sim/index.ts";
import { semPagina } from "../../tools/without-page.ts";
import { SERVIDOR } from "../banco/banco.ts";
import { bancoDeTeste } from "../banco/testing.ts";
import { passada, poeRelogio } from "../sql/samples.ts";
import { servidorDeTeste } from "../testing.ts";
import { abreFiscal, type Fiscal } from "./again.ts";
import type { CorridaComEntradas } from "./inputs.ts";
import { conferePodios } from "./prizes.ts";

vi.mock("../../src/shell/screens", async (original) =>
  (await import("../../tools/without-page.ts")).telasSemPagina(await original()),
);

let fiscal: Fiscal;
// The thread reads half the game before its first run.
vi.setConfig({ testTimeout: 120_000 });

beforeAll(() => {
  monta();
  fiscal = abreFiscal();
});
afterAll(() => fiscal.fecha());

/** The same feet and frames in every run of the tests. */
let acaso = 7;
const sorte = (): number => (acaso = (acaso * 16_807) % 2_147_483_647) / 2_147_483_647;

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
  const { s } = R;
  if (R.fase === "tree") {
    keys.throttle = R.clock > 1;
    TPS.toque = sorte() < 0.1 ? 0.43 : 0;
    if (!dorme && R.clock > (R.treeTimes?.[3] ?? Number.POSITIVE_INFINITY) + 0.1) keys.clutch = keys.brake = false;
    return;
  }
  keys.throttle = s.time < 0.5 || sorte() > 0.1;
  TPS.toque = Math.round(sorte() * 100) / 100;
  keys.brake = sorte() < 0.01;
  nitroAperta(sorte() < 0.9);
  if (R.auto) return;
  const poeEmManual = s.cx.conv !== null && s.cxModo === "D" && s.time > 2;
  if (poeEmManual || deveTrocar(s)) trocar();
  else if (s.gear > 0 && wheelRpm(s) < 0.5 * s.t.shift && sorte() < 0.02) reduzir();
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
): PassadaEnviada & CorridaComEntradas {
  S.cur = carro;
  S.builds[carro] = mkBuild(carro, pecas);
  Object.assign(tuneOf(carro), acerto);
  OPC.cambio = assistido ? "auto" : "manual";
  abrirCorrida({ tipo: "treino", local: "pista", titulo: "Treino", ...corrida });
  S.temp[carro] = 0.8;
  irStage();
  const R = race!;
  // The ghost's trace needs the first metres behind the line.
  for (let i = 0; i < 20_000 && R.s.x < R.dist + 6; i++) {
    pilota(R, dorme);
    avancaCorrida(QUADROS[Math.floor(sorte() ** 3 * QUADROS.length)]);
  }
  expect(R.s.broke, carro).toBeNull();
  // No end of a run follows.
  poeRace(null);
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
  ["an automatic", "soberano", { pecas: { caixa: "auto6" }, assistido: true }],
  ["an automatic shifted by hand", "imperial_cupe", { pecas: { caixa: "auto6" } }],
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
  expect(await fiscal.confere(corre(carro, o))).toBe(true);
});

const abre = (entradas: string): Fita => JSON.parse(inflateRawSync(Buffer.from(entradas, "base64")).toString());
const fecha = (fita: unknown): string => deflateRawSync(JSON.stringify(fita)).toString("base64");

test("what nobody drove doesn't", async () => {
  const c = corre("fernao", { pecas: { ...TURBO, pneu: "slick" } });
  const outra = corre("fernao");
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
    ["another tune", muda(({ t }) => Object.assign(t, { final: t.final + 0.2 }))],
    ["better air than there is", muda(({ linha }) => Object.assign(linha.clima, { temp: -40 }))],
    ["a track with more grip", muda(({ linha }) => Object.assign(linha, { preparo: 1.3 }))],
    ["frames longer than the game's", muda((f) => Object.assign(f, { quadros: f.quadros.map((q) => q * 4) }))],
    ["a save that is none", muda((f) => Object.assign(f, { b: null }))],
    ["no tape at all", { ...c, entradas: "AAAA" }],
    ["a tape that unpacks without end", { ...c, entradas: fecha("0".repeat(10_000_000)) }],
  ];
  for (const [nome, falsa] of casos) expect(await fiscal.confere(falsa), nome).toBe(false);
  expect(await fiscal.confere(muda(() => {}))).toBe(true);
});

test("no car leaves before its time runs", () => {
  const fita = abre(corre("soberano", { pecas: { caixa: "auto6" } }).entradas);
  const soPedais = fita.oque.map((o) => (o < 0x8000 ? o & 0x7f : 100));
  expect(dirigeDeNovo({ ...fita, oque: soPedais })!.x).toBeLessThan(0.3);
});

test("a made-up run wins no prize, and keeps its place in the ranking", async () => {
  const b = await bancoDeTeste();
  await poeRelogio(b, "2026-11-04T12:00:00Z");
  const c = corre("fernao");
  const publica = async (nome: string, muda: Partial<PassadaEnviada>) =>
    b.como(await b.piloto(nome, 24 * 400))("passada_publica", {
      p_passada: { ...passada(), ...c, apelido: nome, ...muda },
    });
  await publica("Trapaça", { et: c.et - 0.2 });
  await publica("Velho", { et: c.et - 0.1, entradas: undefined });
  for (let i = 1; i <= 10; i++) await publica(`P${i}`, {});
  const fecha = async () => {
    expect(await b.banco.chama(SERVIDOR, "faz_tarefas")).toEqual({});
    return b.sql("select apelido from dados.podios join dados.pilotos p on p.id = user_id order by pos");
  };
  await poeRelogio(b, "2026-11-08T03:00:10Z");
  expect(await fecha()).toEqual([]);
  await conferePodios(b.banco, fiscal);
  expect(await fecha()).toEqual(["P1", "P2", "P3"].map((apelido) => ({ apelido })));
  const onde = { p_local: "pista", p_categoria: "ST-D", p_distancia: 201, p_limite: 2 } as const;
  const lista = await b.como({ papel: "fora" })("ranking_categoria", onde);
  expect(lista.map((l) => l.apelido)).toEqual(["Trapaça", "Velho"]);
  expect(await b.sql("select from dados.provas")).toEqual([]);
  await b.fecha();
});

test("a championship takes only runs that come out the same again, and shows nobody how they were driven", async () => {
  const s = await servidorDeTeste();
  const { corpo } = await s.pede("conta/convidado", { apelido: "Ana", numero: "7" });
  const [{ id }] = await s.sql(`insert into dados.edicoes (serie, abre_em, tomada_ate)
    values ('sprintol', now() - interval '1 hour', now() + interval '1 hour') returning id`);
  const chama = (nome: string, args: object) => s.pede(nome, { p_edicao: Number(id), ...args }, corpo.acesso);
  await chama("camp_inscrever", { p_grupo: "sl", p_carro: "fernao" });
  const c = corre("fernao");
  const tomada = (muda: object) => chama("camp_tomada", { p_passada: { ...c, ...muda } });
  const recusa = (message: string) => ({ status: 400, corpo: { code: "P0001", message } });
  expect(await tomada({ entradas: undefined })).toMatchObject(recusa("Atualize o jogo para correr o campeonato."));
  expect(await tomada({ et: c.et - 0.01 })).toMatchObject(recusa("A passada não confere com o traço."));
  expect(await tomada({})).toMatchObject({ status: 200, corpo: { melhor: true, et: c.et, pos: 1 } });
  expect((await s.sql("select passada from dados.inscricoes"))[0].passada).not.toHaveProperty("entradas");
  await s.fecha();
});
