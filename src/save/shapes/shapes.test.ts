/*
 * Opens whole games with some fields damaged and looks at what is left of them. `abre` puts the
 * fields into a new game, sends it through `preparaSave` and makes the result the current state.
 * Helpers such as `buildOf`, `tuneOf` and `passarDia` are therefore called only after it. The
 * table covers single fields; the tests below it follow a repaired value into the simulation or
 * the next day.
 */
import { beforeAll, describe, expect, it, vi } from "vitest";
import { defaultBuild, mkBuild } from "../../catalogue";
import { poeS, type Save, S } from "../../core";
import { defaultTune, dynoSweep } from "../../sim";
import { buildOf } from "../cars/build-access";
import { tuneOf } from "../cars/tune-access";
import { passarDia } from "../day";
import { saveNovo } from "../new-save";
import { preparaSave } from "../prepare";

// Vitest lifts this call above the imports, so the modules loaded there already get the silent
// toast.
vi.mock("../../shell/ui/toasts", () => ({ toast() {} }));
// An empty storage that forgets what is written, so no test finds a game left by another.
beforeAll(() => void vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} }));

const novo = (): Save => saveNovo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
/**
 * A driver that passes the form of the list as it stands; a test spoils one by overriding a field.
 */
const daLista = (nome: string) => {
  const b = mkBuild("fernao");
  return { nome, car: "fernao", b, t: defaultTune("fernao", b), pos: 4 };
};

/** A new game with these fields in place of its own, as it opens. */
function abre(campos: object): Save {
  // The trip through JSON gives what a stored game would give, and a deep copy: reading mends
  // records in place and would otherwise change the fixtures. The spread is shallow, so a field
  // given here replaces the new game's whole field.
  const s = preparaSave(JSON.parse(JSON.stringify({ ...novo(), ...campos })));
  expect(s).not.toBeNull();
  poeS(s);
  return S;
}

describe("a damaged field costs itself alone", () => {
  // Each row holds a name, the damaged fields, what to look at and what must be left. In the row
  // of pulls, `[{ rpm: 1 }]` lacks `cv`, so its only sample leaves, the empty pull fails
  // `minLength(1)` and the key goes too.
  it.each<[string, object, (s: Save) => unknown, unknown]>([
    [
      "colours and lists of a build",
      { builds: { fernao: { ...defaultBuild("fernao"), corRoda: 1, falta: 1, bloco: "9.9", ecu: "m1", pneu: [] } } },
      ({ builds: { fernao: b } }) => [b.corRoda, b.falta, b.bloco, b.ecu, b.pneu],
      [undefined, undefined, "1.6", "m1", "rua"],
    ],
    [
      "one driver of a list",
      { lista: { pilotos: [daLista("Rui"), { ...daLista("Zé"), b: 5 }, null], minha: 11, ultimoDesafio: 3 } },
      ({ lista }) => lista!.pilotos.map(({ nome }) => nome),
      ["Rui"],
    ],
    [
      "one driver of a season: it gets a new car when the season is opened",
      { temporada: { dtc: { etapa: 2, pontos: {}, historico: [], pilotos: [{ nome: "Rui", car: 7 }, 5] } } },
      ({ temporada }) => temporada!["dtc"].pilotos,
      [{ nome: "Rui" }, {}],
    ],
    ["a pull that is none", { puxada: { fernao: "x", fusca: [{ rpm: 1 }] } }, ({ puxada }) => puxada, {}],
    [
      "a condition past new",
      { cond: { fernao: { bloco: 1e9, emb: -50 } } },
      ({ cond }) => cond,
      { fernao: { bloco: 100, emb: 0 } },
    ],
    [
      "a notice that says nothing",
      { vars: { carrosSairam: [null], cv: 80 } },
      ({ vars }) => vars,
      { carrosSairam: [], cv: 80 },
    ],
    [
      "the week's agenda, and a car's heat",
      { agenda: { semana: "x", lado: 3, hist: null, convite: 4 }, termo: { fernao: { a: "hot", o: 90, dia: 1 } } },
      ({ agenda, termo }) => [agenda!.semana, agenda!.lado, agenda!.hist, agenda!.convite, termo],
      [-1, { rua: 0, pista: 0 }, [], 4, { fernao: { a: null, o: 90, dia: 1, mang: false } }],
    ],
    ["the list of cars", { owned: 3, cur: "fernao" }, ({ owned }) => owned, ["fernao"]],
    ["the list of cars and their parts", { owned: 3, builds: [] }, ({ owned }) => owned, ["fernao"]],
    ["the driver", { piloto: "Ana" }, ({ piloto }) => piloto.apelido, "Piloto"],
    ["the version", { v: "4" }, ({ v }) => v, 4],
  ])("%s", (_, campos, le, fica) => expect(le(abre(campos))).toEqual(fica));

  it("a rev limiter beyond reason doesn't hold the dyno", () => {
    const b = defaultBuild("fernao");
    abre({ tunes: { fernao: { ...defaultTune("fernao", b), limiter: 1e9 } } });
    // A short sweep shows that the limiter of 1e9 didn't set its length.
    expect(dynoSweep("fernao", buildOf("fernao"), tuneOf("fernao")).length).toBeLessThan(500);
  });

  it("a setting that lost its lists gets them back: the car runs, and the customer's can be given back", () => {
    const b = mkBuild("fernao", { alim: "inj", ecu: "m2", bicos: "b60", turbo: "t50", wg: "m07" });
    // Takes the four lists out of the customer's setting and keeps them as the expected values.
    const { boostGear, injMap, ignRpm, gears, ...t } = defaultTune("fernao", b);
    const cliente = { key: "x", nome: "Rui", char: "", car: "fernao", b, t, alvo: { cv: 90, limpo: true } };
    const s = abre({ builds: { fernao: b }, tunes: { fernao: {} }, cliente, bancada: "cliente" });
    expect(s.cliente!.t).toMatchObject({ boostGear, injMap, ignRpm, gears });
    // Having the lists back isn't enough: both settings must also make real power on the same
    // build.
    for (const acerto of [tuneOf("fernao"), s.cliente!.t])
      expect(Math.max(...dynoSweep("fernao", b, acerto).map(({ cv }) => cv))).toBeGreaterThan(60);
    // A customer with an unknown car reads as null, and `leSave` then has to turn the bench back
    // to "meu".
    expect(abre({ cliente: { ...cliente, car: "nada" }, bancada: "cliente" })).toMatchObject({
      cliente: null,
      bancada: "meu",
    });
  });

  it("a name without end is cut", () => {
    const nome = "a".repeat(1e6);
    const { piloto, lista } = abre({
      piloto: { nome, apelido: nome, numero: 7, visual: {} },
      lista: { pilotos: [daLista(nome)], minha: 11, ultimoDesafio: 3 },
    });
    // The driver's names stop at their own limit of 40, the rival's at the 500 of `texto`.
    expect([piloto.nome.length, piloto.apelido.length, lista!.pilotos[0].nome.length]).toEqual([40, 40, 500]);
  });

  it("a delivery without its day arrives tomorrow", () => {
    // The lost `dia` reads as 0, which is already due when the day passes, and the 7 leaves the
    // items. The part has no `cond` on the way and is at 100 once in stock.
    const s = abre({ entregas: [{ itens: [{ cat: "comando", id: "c270" }, 7], n: 1 }] });
    passarDia();
    expect([s.entregas, s.estoque]).toEqual([[], [{ cat: "comando", id: "c270", cond: 100 }]]);
  });
});
