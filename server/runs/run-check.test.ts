/*
 * Tests confereCorrida from both sides: runs that the simulation drives have to come back with
 * null, and runs bent by hand with the reason that fits. corre turns a simulated run into the
 * published form, and the refusal test alters two of those, a factory car and a turbo one. The
 * last test sends a run through a whole test server and looks into its table. beforeAll installs
 * the catalogue, because corre builds cars before confereCorrida gets to install it itself.
 */
import { beforeAll, expect, test } from "vitest";
import { instalaCatalogo, mkBuild } from "../../src/catalogue/index.ts";
import type { Categoria } from "../../src/contract/index.ts";
import type { Build, Tune } from "../../src/core/index.ts";
import { categoriaDe, rivalTune } from "../../src/rules/index.ts";
import { autoRun, LEN402 } from "../../src/sim/index.ts";
import { passada } from "../sql/samples.ts";
import { servidorDeTeste } from "../testing.ts";
import { type Corrida, confereCorrida } from "./run-check.ts";

beforeAll(instalaCatalogo);

const casas = (v: number) => Math.round(v * 100) / 100;

/** A run of the simulation as a game would publish it. */
function corre(carro: string, pecas: Partial<Build> = {}, acerto?: Partial<Tune>, distancia: 201 | 402 = 201): Corrida {
  const b = mkBuild(carro, pecas);
  const t = rivalTune(carro, b, acerto);
  const { s, tr } = autoRun(carro, b, t, { burn: true, feather: true, ...(distancia === 402 && { dist: LEN402 }) });
  const dt = 0.05;
  const pontos = [[0, 0, 0], ...tr];
  // Sample k lies on the straight line between the two points around k * dt: with points at 0.98 s
  // and 1.02 s, k = 20 gives u = 0.5. For k = 0 the search finds index 0, and the max lifts it to
  // 1 so that there is a point before it.
  const em = (k: number) => {
    const i = Math.max(
      1,
      pontos.findIndex((p) => p[0] >= k * dt),
    );
    const [p, q] = [pontos[i - 1], pontos[i]];
    const u = (k * dt - p[0]) / (q[0] - p[0]);
    return [1, 2].map((c) => casas(p[c] + (q[c] - p[c]) * u));
  };
  // Rounded down, so that em finds a later point for each sample: 10.02 s give 200 samples, the
  // last at 9.95 s.
  const amostras = Array.from({ length: Math.floor(tr[tr.length - 1][0] / dt) }, (_, k) => em(k));
  return {
    carro,
    distancia,
    categoria: categoriaDe(carro, b, t)!.cod as Categoria,
    et: Math.round((distancia === 402 ? s.tFim! : s.t201!) * 1000) / 1000,
    vel: s.vmax * 3.6,
    sessenta: s.t60,
    build: Object.fromEntries(Object.entries(b).filter(([, v]) => typeof v === "string")),
    fantasma: { dt, x: amostras.map(([x]) => x), v: amostras.map(([, v]) => v) },
  };
}

const TURBO: Partial<Build> = {
  ...{
    alim: "inj",
    ecu: "m3",
    comb: "metanol",
    ign: "bobinas",
    bloco: "2.0",
    comando: "c290",
    turbo: "t72",
    wg: "m20",
  },
  ...{ ic: "front", bicos: "b8x120", emb: "cer", cambio: "competicao", pneu: "slick", internos: "forj4" },
};

test.each<[string, Partial<Build>, Partial<Tune>?, (201 | 402)?]>([
  ["fernao", {}],
  ["fusca", {}],
  ["fernao", TURBO, { parafuso: 3 }],
  ["fernao", TURBO, { parafuso: 8 }],
  ["fernao", { ...TURBO, chassi: "tubular", nitro: "direto" }],
  ["imperial_cupe", { pneu: "slick", nitro: "umido" }],
  ["fernao", { ...TURBO, tracao: "awd" }],
  ["caicara", { motor: "ea897", kits: ["ea897"], turbo: "centr2", pneu: "slick", nitro: "direto" }, { parafuso: 8 }],
  ["flecha", {}, {}, 402],
])("a run of the game itself passes: %s %j", (...o) => {
  const c = corre(...o);
  expect(confereCorrida(c), `${c.categoria} ${c.et}`).toBeNull();
});

test("what nobody drove is refused", () => {
  // confereCorrida looks at the trace first, then at the class, then at power and times. A case
  // for a later reason therefore needs a trace that still agrees with itself.
  const forte = corre("fernao", TURBO, { parafuso: 8 });
  const fraco = corre("fernao");
  const lento = (c: Corrida, f: number) => ({ ...c.fantasma, x: c.fantasma.x.map((x) => x * f) });
  // Time shrinks by f and speed grows by 1 / f, so each step still covers its distance and the
  // trace agrees. Acceleration grows by 1 / f²: about double at 0.7. `sessenta` is null because
  // the old 60 ft time would no longer fit.
  const rapido = (c: Corrida, f: number): Corrida => ({
    ...c,
    et: c.et * f,
    sessenta: null,
    fantasma: { dt: c.fantasma.dt * f, x: c.fantasma.x, v: c.fantasma.v.map((v) => v / f) },
  });
  /** The same run, but at 20 m/s after 0.4 s. */
  const semPatinar = (c: Corrida): Corrida => {
    const { dt, x, v } = c.fantasma;
    const i = v.findIndex((m) => m >= 20);
    // Eight samples from 0 to 0.35 s at 50 m/s², below the 60 that andou lets through. At 0.4 s
    // that makes 20 m/s and 4 m, which is where the rest of the run is joined on: hence the + 4.
    const salto = Array.from({ length: 8 }, (_, k) => k * dt);
    const f = {
      dt,
      x: [...salto.map((t) => casas(25 * t * t)), ...x.slice(i).map((m) => casas(m - x[i] + 4))],
      v: [...salto.map((t) => 50 * t), ...v.slice(i)],
    };
    const j = f.x.findIndex((m) => m >= 201.17);
    const et = (j - 1 + (201.17 - f.x[j - 1]) / (f.x[j] - f.x[j - 1])) * dt;
    return { ...c, et, sessenta: null, fantasma: f };
  };
  /** The run, but from 15 m/s to 35 within a twentieth of a second, and back. */
  const deRepente = ({ fantasma: { dt, x, v } }: Corrida) => {
    const i = v.findIndex((m) => m >= 15);
    // The extra distance keeps place and speed in step, so that only the limit on acceleration is
    // left to refuse it. From 15.2 m/s it is 19.8 * 0.05 = 0.99 m: half of it reached at sample i,
    // all of it from the next one on.
    const salto = (35 - v[i]) * dt;
    return { dt, x: x.map((m, k) => casas(m + (k === i ? salto / 2 : k > i ? salto : 0))), v: v.with(i, 35) };
  };
  // "constructor" stands for names that every plain object inherits: a bare lookup in the table of
  // cars would find something there.
  const casos: [string, Corrida, ReturnType<typeof confereCorrida>][] = [
    ["a better time than the trace's", { ...fraco, et: fraco.et - 0.1 }, "tracoNaoConfere"],
    ["a trace that ends before the line", { ...fraco, fantasma: lento(fraco, 0.9) }, "tracoNaoConfere"],
    ["a speed that the trace never has", { ...fraco, vel: 300 }, "tracoNaoConfere"],
    [
      "a jump on the way",
      { ...fraco, fantasma: { ...fraco.fantasma, x: fraco.fantasma.x.map((x, i) => x + (i > 80 ? 5 : 0)) } },
      "tracoNaoConfere",
    ],
    ["a turbo among the Street cars", { ...forte, categoria: "ST-D" }, "carroDeOutraCategoria"],
    ["a class of the other axle", { ...forte, categoria: "TST" }, "carroDeOutraCategoria"],
    ["a speed out of nothing", { ...fraco, fantasma: deRepente(fraco) }, "tracoNaoConfere"],
    ["an unknown car", { ...fraco, carro: "constructor" }, "carroDeOutraCategoria"],
    ["more power than the class has", { ...forte, categoria: "DT-C" }, "tempoImpossivel"],
    ["somebody's trace, played faster", rapido(forte, 0.7), "tempoImpossivel"],
    ["a launch that no tyre gives", semPatinar(forte), "tempoImpossivel"],
    ["a factory car as quick as a built one", rapido(fraco, 0.75), "tempoImpossivel"],
  ];
  for (const [nome, c, motivo] of casos) expect(confereCorrida(c), nome).toBe(motivo);
});

test("the server looks at a run before it stores it", async () => {
  const s = await servidorDeTeste();
  const { corpo } = await s.pede("conta/convidado", { apelido: "Ana", numero: "7" });
  const c = corre("fernao");
  const publica = (muda: object) =>
    s.pede("passada_publica", { p_passada: { ...passada(), ...c, ...muda } }, corpo.acesso);
  expect(await publica({ et: c.et - 1 })).toMatchObject({
    status: 400,
    corpo: { code: "P0001", message: "A passada não confere com o traço." },
  });
  // A select without columns still returns a row for each run, so an empty list proves that the
  // refused one left nothing behind.
  expect(await s.sql("select from dados.passadas")).toEqual([]);
  expect(await publica({})).toMatchObject({ status: 200, corpo: { id: 1 } });
  await s.fecha();
});
