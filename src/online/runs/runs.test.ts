import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { confereCorrida } from "../../../server/runs/run-check";
import { CARS } from "../../catalogue";
import type { PassadaEnviada } from "../../contract";
import { fmt3, type Race, RQ_CONFIG, S } from "../../core";
import { monta } from "../../montagem";
import { OPC } from "../../platform";
import * as avisos from "../../shell/ui/toasts";
import { buildOf, novoJogo } from "../../save";
import type { LinhaLog } from "../../race";
import { autoRun, defaultTune, LEN, LEN402, type Sim } from "../../sim";
import { ESTADO } from "../account/cloud-state";
import { FANTASMAS, fantasmaOk, instalaFantasmas } from "./ghost-trace";
import { guardaPendente, lePendentes } from "./pending-runs";
import { montaPassada } from "./published-run";
import { publicar, reenviarPendentes } from "./publish";
import { recorde } from "./record";

const ANA = "6f1d7c1e-0000-4000-8000-000000000001";
const BIA = "6f1d7c1e-0000-4000-8000-000000000002";

let guardado = new Map<string, string>();
/** What the server was sent, and how it answers. */
let chegou: PassadaEnviada[];
let responde: () => unknown;

beforeAll(() => {
  monta();
  instalaFantasmas();
});
beforeEach(() => {
  // A new map for each test, so runs that one test left waiting don't turn up in the next one's
  // queue.
  guardado = new Map();
  vi.stubGlobal("localStorage", {
    getItem: (k: string) => guardado.get(k) ?? null,
    setItem: (k: string, v: string) => void guardado.set(k, v),
    removeItem: (k: string) => void guardado.delete(k),
  });
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  chegou = [];
  responde = () => ({ id: 1 });
  const chama = async (nome: string, { p_passada }: { p_passada: PassadaEnviada }): Promise<unknown> => {
    if (nome !== "passada_publica") return null;
    // Answers before it records: when `responde` throws, the run never reaches `chegou`, so an
    // empty list also means that nothing was accepted.
    const r = responde();
    chegou.push(p_passada);
    return r;
  };
  Object.assign(ESTADO, { usuario: { id: ANA, user_metadata: {} }, cliente: { chama, usuario: { id: ANA } } });
  RQ_CONFIG.backend = { url: "http://127.0.0.1", chave: "jogo" };
});

/** A run of the player's car, with the datalog that a race keeps. */
function passada(carro: string): { R: Race; s: Sim } {
  // The simulation gets a copy, so nothing it does to the build can reach the player's game.
  const b = structuredClone(buildOf(carro));
  S.cur = carro;
  const dist = CARS[carro].soPista ? LEN402 : LEN;
  const log: Pick<LinhaLog, "t" | "x" | "v" | "g">[] = [];
  const amostra = ({ time, x, v, gear }: Sim, dt: number): void => {
    const t = time + dt;
    // Keeps samples at least 0.02 s apart and up to 5 m beyond the line, so that the log has a
    // point on both sides of it. The simulation counts gears from 0, the log from 1.
    if (x < dist + 5 && t - (log.at(-1)?.t ?? 0) >= 0.02) log.push({ t, x, v, g: gear + 1 });
  };
  const { s } = autoRun(carro, b, defaultTune(carro, b), { dist, amostra });
  return { R: { log, local: "pista", dist, foul: false } as unknown as Race, s };
}

it("every car's ghost crosses the line at the time of its run, in its driver's gears, and the server believes it", () => {
  for (const carro of Object.keys(CARS)) {
    const { R, s } = passada(carro);
    const p = montaPassada(R, s, 0.1, CARS[carro].soPista ? 402 : 201)!;
    const f = p.fantasma;
    // Checked after a trip through JSON, since that is the form in which a ghost travels.
    expect(fantasmaOk(JSON.parse(JSON.stringify(f))), carro).toBe(true);
    expect(JSON.stringify({ ...f, g: undefined }).length, carro).toBeLessThanOrEqual(30_000);
    const tr = FANTASMAS.tracoRival(f, carro, buildOf(carro));
    const i = tr.findIndex((l) => l[1] >= R.dist);
    // Interpolates between the last point before the line and the first one at or beyond it. With
    // 200 m at 7.00 s and 202 m at 7.05 s, a line at 201 m is crossed at 7.025 s.
    const cruza = tr[i - 1][0] + ((R.dist - tr[i - 1][1]) / (tr[i][1] - tr[i - 1][1])) * (tr[i][0] - tr[i - 1][0]);
    expect(Math.abs(cruza - s.tFim!), carro).toBeLessThan(0.02);
    for (const { t, g } of R.log) {
      const linha = tr[Math.round(t / f.dt)];
      // A gear change can fall between two steps of the trace, so the gear may be that of any log
      // entry within one step of this moment.
      const perto = R.log.some((l) => Math.abs(l.t - t) <= f.dt && l.g === linha[12]);
      expect(perto, `${carro} ${t} ${g}`).toBe(true);
    }
    expect(tr.at(-1)![2], carro).toBeLessThan(0.5);
    expect(confereCorrida({ ...p, categoria: p.categoria!, distancia: p.distancia }), carro).toBeNull();
  }
});

it("takes half a minute in steps of 0.05 s, and nothing of a run without a datalog", () => {
  // 1,500 entries at 50 a second last 30 s. In steps of 0.05 s that makes 600 intervals and so 601
  // points, and the last place is 1,499 / 7 = 214.142…, stored as 214.14.
  const log = Array.from({ length: 1_500 }, (_, i) => ({ t: (i + 1) / 50, x: i / 7, v: 7 }));
  const f = FANTASMAS.tracoDaPassada({ log, dist: LEN } as unknown as Race)!;
  expect([f.dt, f.x.length, f.x.at(-1)]).toEqual([0.05, 601, 214.14]);
  expect(FANTASMAS.tracoDaPassada({ log: [] } as unknown as Race)).toBeNull();
});

// The lists hold 20 values except where their length is the point, and 202 m lies beyond the line
// while 199 m doesn't, so the traces differ in the named defect.
it.each([
  ["a trace that stops before the line", { dt: 0.1, x: Array(20).fill(199), v: Array(20).fill(1) }],
  ["lists of different length", { dt: 0.1, x: Array(20).fill(202), v: Array(19).fill(1) }],
  ["a step of no time", { dt: 0, x: Array(20).fill(202), v: Array(20).fill(1) }],
  ["a value that is no number", { dt: 0.1, x: Array(20).fill(202), v: [...Array(19).fill(1), "x"] }],
  ["nothing", null],
])("%s is no ghost", (_, f) => expect(fantasmaOk(f)).toBe(false));

it("a clean record is published with its class, and the player is told", async () => {
  const toast = vi.spyOn(avisos, "toast");
  const { R, s } = passada("fernao");
  recorde(R, s, 0.12345);
  // `recorde` doesn't wait for the upload it starts, so the test has to.
  await vi.waitFor(() => expect(chegou).toHaveLength(1));
  const et = Number(s.t201!.toFixed(3));
  expect(chegou[0]).toMatchObject({
    carro: "fernao",
    local: "pista",
    distancia: 201,
    categoria: "ST-D",
    et,
    rt: 0.123,
  });
  await vi.waitFor(() =>
    expect(toast).toHaveBeenLastCalledWith(`Recorde no ranking online (ST-D): ${fmt3(et)} s`, "ok"),
  );
});

it.each<[string, (R: Race, s: Sim) => unknown, string | null]>([
  ["a jumped start", (R) => Object.assign(R, { foul: true }), null],
  ["a broken engine", (_, s) => Object.assign(s, { broke: "Biela fora." }), null],
  ["nobody signed in", () => Object.assign(ESTADO, { usuario: null }), null],
  ["publishing switched off", () => Object.assign(OPC, { publicarRanking: 0 }), null],
  ["a game changed from outside", () => Object.assign(S, { editado: true }), "este jogo foi mexido fora do jogo"],
  ["2.3994 s", (_, s) => Object.assign(s, { t201: 2.3994 }), "2,399 s fica abaixo do que a física do jogo permite"],
  ["2.3996 s, which is 2.400", (_, s) => Object.assign(s, { t201: 2.3996 }), "2,400 s sem"],
  ["601 km/h", (_, s) => Object.assign(s, { vmax: 601 / 3.6 }), "601 km/h na chegada"],
  [
    "the front 31 cm up",
    (_, s) => Object.assign(s, { whMax: 31 * 0.6, barra: false }),
    "a frente subiu 31 cm sem wheelie bar (o limite é 20 cm)",
  ],
  ["no safety items", (_, s) => Object.assign(s, { t201: 6 }), "6,000 s sem"],
])("%s isn't published", async (_, muda, diz) => {
  // Drops the calls of earlier tests, which would otherwise break the rows that expect silence.
  const toast = vi.spyOn(avisos, "toast").mockClear();
  const { R, s } = passada("fernao");
  muda(R, s);
  recorde(R, s, 0.1);
  // There is no event to wait for when nothing is sent, so a wrong upload gets 20 ms to show
  // itself.
  await new Promise((pronto) => setTimeout(pronto, 20));
  // Undoes the row that switches publishing off, and does so before the expectations, so that a
  // failing one can't spoil the rows after it.
  OPC.publicarRanking = 1;
  expect(chegou).toEqual([]);
  if (diz) expect(toast).toHaveBeenCalledWith(expect.stringContaining(`Ranking online: ${diz}`), "pe");
  else expect(toast).not.toHaveBeenCalled();
});

const linha = (muda: Partial<PassadaEnviada>): PassadaEnviada =>
  ({ carro: "fernao", local: "pista", categoria: "DT-B", et: 7, ...muda }) as PassadaEnviada;
const tempos = (): number[] => lePendentes().map((p) => p.linha.et);

it("without a network the fastest run of each car, place and class waits, six at most", async () => {
  // None, a proxy before a server that starts again, too many calls.
  const status = [0, 503, 429];
  responde = () => {
    throw Object.assign(new Error("recusado"), { status: status.shift() });
  };
  for (const et of [7.1, 7, 7.2]) await publicar(linha({ et }), ANA);
  expect(tempos()).toEqual([7]);
  // Six other cars join the 7 s run that waits already, which makes seven. The one that came first
  // gives way, although it is the fastest.
  for (let i = 1; i <= 6; i++) guardaPendente(linha({ carro: `c${i}`, et: 8 + i }), ANA);
  expect(tempos()).toEqual([9, 10, 11, 12, 13, 14]);
});

it("what waits goes in its owner's name, and stays until it was answered for", async () => {
  guardaPendente(linha({ et: 7.1 }), ANA);
  guardaPendente(linha({ et: 7.2 }), BIA);
  guardaPendente(linha({ et: 7.3, carro: "besouro" }), ANA);
  const naFila: number[][] = [];
  responde = () => {
    // Notes the queue while an upload is under way, which shows that a run leaves it only after
    // its answer.
    naFila.push(tempos());
    // The first is refused for good, before the second the network goes.
    throw Object.assign(
      new Error("Sua conta está em conferência."),
      naFila.length === 1 ? { code: "P0001" } : { status: 0 },
    );
  };
  await reenviarPendentes(0);
  expect(naFila).toEqual([
    [7.1, 7.2, 7.3],
    [7.2, 7.3],
  ]);
  // The refused 7.1 is gone for good and 7.3 waits for the network. 7.2 was never tried, because
  // its owner isn't the one signed in.
  expect(tempos()).toEqual([7.2, 7.3]);

  responde = () => ({ id: 1 });
  // The argument is the time in milliseconds: after the failure at 0, nothing is tried again at 29
  // s, but at 30 s it is.
  await reenviarPendentes(29_000);
  expect(chegou).toEqual([]);
  await reenviarPendentes(30_000);
  expect(chegou.map((p) => p.et)).toEqual([7.3]);
  expect(tempos()).toEqual([7.2]);
});
