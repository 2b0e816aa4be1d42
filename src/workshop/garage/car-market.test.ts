/*
 * Plays the garage market through its public functions: new cars, scrapyard cars, engines and
 * parts are bought, fitted and sold, and the saved game is checked afterwards. The tests share the
 * global state S, which is set up anew before each of them with plenty of money and free slots, so
 * a refused purchase comes from what the test arranged. Many tests loop over models or days and
 * compare money before and after, or snapshots of S, to show that a trade brings no profit and
 * that asking changes nothing.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { CARS, PARTS, podeReceber } from "../../catalogue";
import { gerarDesmanche } from "./junkyard/junkyard-parts";
import { levaPecaUsada } from "./junkyard/junkyard-window";
import { ganchos, S } from "../../core";
import { ArmazemDeTeste } from "../../platform/storage/fixtures/storage";
import { buildOf, motoresTidos, novoJogo, passarDia, receberItem, setCond, tuneOf } from "../../save";
import { peakPower } from "../../sim";
import {
  baseVenda,
  compativel,
  cvComMotor,
  fichaMotorTxt,
  gerarCarrosUsados,
  gerarMotoresUsados,
  impedeCorrer,
  instalarMotor,
  levaCarcacaFantasma,
  levaCarroNovo,
  levaCarroUsado,
  levaMotorUsado,
  patioDesmanche,
  pecasDe,
  precoVaga,
  tituloMotor,
  valorPeloEstado,
  valorVendaCarro,
  vagasExtra,
  vendeCarro,
  vendeMotor,
} from "..";

const avisos: string[] = [];
// Vitest lifts this call above the imports. The factory reads avisos only inside the arrow, when a
// toast is shown, so the array exists by then.
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));

beforeAll(preparaArteNoNode);
beforeEach(() => {
  // The storage is swapped before the new game starts, so that whatever the game stores lands in
  // this test's own store.
  vi.stubGlobal("localStorage", new ArmazemDeTeste());
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { money: 1e9, nivel: 7, ato: 35, vagasExtra: 40 });
  // Emptied in place, because the mocked toast holds on to this same array.
  avisos.length = 0;
});

describe("what a car is worth", () => {
  it("splits the price of a new one, and gives 80 % of it back", () => {
    const id = levaCarroNovo("fernao")!;
    // The new game already owns a "fernao", so the second one gets a numbered id.
    expect(id).toBe("fernao~2");
    expect(S.custoCarro?.[id]).toEqual({ lata: 4400, motor: 1600 });
    // The new car brings what was paid less a fifth, 0.8 × 6000 = 4800, which beats 2850 by its
    // state. The starting car brings just its state value.
    expect([valorVendaCarro(id), valorPeloEstado(id), valorVendaCarro("fernao")]).toEqual([4800, 2850, 2850]);
    S.quebrado[id] = { motivo: "x", custo: 900 };
    // The repair is taken off what was paid: 6000 − 900 = 5100. At 80 %, rounded down to fifties,
    // that would make 4050.
    expect(baseVenda(id)).toEqual({ carro: 6000, pecas: 0, retifica: 900, total: 5100 });
  });

  it("books every new car to the last real, and never sells it at a profit", () => {
    for (const modelo of Object.keys(CARS)) {
      const antes = S.money;
      const id = levaCarroNovo(modelo)!;
      const { lata, motor } = S.custoCarro![id];
      const pecas = Object.values(S.pagos?.[id] ?? {}).reduce((soma, { v }) => soma + v, 0);
      // The engine and the parts are taken out of the price and the body keeps the rest, so the
      // shares must add up exactly, with nothing lost to rounding.
      expect([lata + motor + pecas, impedeCorrer(id)], modelo).toEqual([antes - S.money, null]);
      vendeCarro(id);
      expect(S.money, modelo).toBeLessThan(antes);
    }
  });
});

it("extra slots cost more and more, and odd stored numbers count as whole ones", () => {
  // The steps are 40, 50 and then 60 until the price reaches 500, where it stays.
  expect(Array.from({ length: 10 }, (_, i) => precoVaga(i))).toEqual([50, 90, 140, 200, 260, 320, 380, 440, 500, 500]);
  // Fractions are cut off, negative numbers and text count as none, and 900 is held at 500, which
  // here is a number of slots and not a price.
  const lidas = [2.7, -1, "muitas", 900].map((v) => {
    Object.assign(S, { vagasExtra: v });
    return vagasExtra();
  });
  expect(lidas).toEqual([2, 0, 0, 500]);
});

it("a new car inherits nothing from the one that was sold", () => {
  const id = levaCarroNovo("fernao")!;
  const mapas = [
    ...["cond", "temp", "quebrado", "cxQuebrado", "obras", "puxada", "puxHist", "puxadaInfo", "dinoLog"],
    ...["nitro", "termo", "telaRq", "telaMod"],
  ];
  const guardado = S as unknown as Record<string, Record<string, unknown>>;
  // One dummy entry has the fields that the different maps look for; a map that the new game lacks
  // is created first.
  for (const mapa of mapas) (guardado[mapa] ??= {})[id] = { motivo: "x", custo: 1, ate: 99, nome: "x" };
  guardado["fantasma"] = { [`${id}:pista`]: {}, [`${id}:rua`]: {} };
  S.gelo = { dia: S.dia, carros: { [id]: 0 } };
  S.records[`${id}:pista`] = 9;
  // Proves that the leftovers really keep a car from racing; without this, the null at the end
  // would show nothing.
  expect(impedeCorrer(id)).not.toBeNull();

  vendeCarro(id);
  const { records, ...resto } = S;
  // Searching the whole text also finds the id inside joined keys such as the ":pista" ones.
  // Records are left out because they outlive the sale.
  expect(JSON.stringify(resto)).not.toContain(id);
  expect(records[`${id}:pista`]).toBe(9);
  // The freed id is handed out again, which is why leftovers would fall to the next car. The
  // purchase stands first because array items are evaluated in order.
  expect([levaCarroNovo("fernao"), impedeCorrer(id)]).toEqual([id, null]);
});

/** Categories that depend on the engine that somebody put in. */
const CATS_QUE_MUDAM = [
  "alim",
  "bicos",
  "bomba",
  "turbo",
  "wg",
  "ic",
  "coletor",
  "coletorEsc",
  "ign",
  "ecu",
  "comando",
];

describe("the scrapyard", () => {
  it("brings the same things for three days, and touches nothing of the player's", () => {
    const dias = Array.from({ length: 400 }, (_, i) => i + 1);
    setCond("fernao", "alim", 50);
    const antes = JSON.stringify(S);
    const deUmaVez = dias.map((dia) => [gerarMotoresUsados(dia), gerarCarrosUsados(dia)] as const);
    expect(JSON.stringify(S)).toBe(antes);
    // The uid differs from one call to the next, so it is dropped before offers are compared.
    const semUid = (v: unknown): string => JSON.stringify(v, (k, valor) => (k === "uid" ? undefined : valor));
    // Index 6 holds day 7. Asking again after 400 other draws must give the same offers, so they
    // hang on the day and not on the order of calls.
    expect(semUid([gerarMotoresUsados(7), gerarCarrosUsados(7)])).toBe(semUid(deUmaVez[6]));
    expect(deUmaVez.some(([, carros]) => carros.some(({ swap, b }) => swap && b.alim === "dz"))).toBe(true);

    S.dia = 10;
    const patio = patioDesmanche();
    S.dia = 12;
    // Compared by identity: days 10 to 12 share one yard object and day 13 gets another. That is
    // why the loops below start at 1 and go in steps of three.
    expect(patioDesmanche()).toBe(patio);
    S.dia = 13;
    expect(patioDesmanche()).not.toBe(patio);
  });

  it("sells cars whose parts fit, that can be made to run, and that nobody resells at a profit", () => {
    for (let dia = 1; dia < 400; dia += 3)
      for (const oferta of gerarCarrosUsados(dia)) {
        const caso = `${oferta.id} of day ${dia}`;
        const id = levaCarroUsado(oferta)!;
        const b = buildOf(id);
        // Without an engine there is nothing for these categories to fit, so only cars that come
        // with one are checked.
        if (!oferta.falta.includes("motor"))
          for (const cat of CATS_QUE_MUDAM) {
            const peca = PARTS[cat].find((p) => p.id === pecasDe(b)[cat]);
            if (peca?.preco) expect(compativel(id, cat, peca, b), `${cat} ${peca.id} on ${caso}`).toBeNull();
          }
        // JSON writes NaN and infinity as null, so a tune value that could not be worked out shows
        // up here.
        expect(JSON.stringify(tuneOf(id)), caso).not.toContain("null,");
        // The sale also frees the slot for the next offer.
        expect(vendeCarro(id), caso).toBeLessThan(oferta.preco);
      }
  });

  it("sells engines that nobody resells at a profit", () => {
    for (let dia = 1; dia < 400; dia += 3)
      for (const oferta of gerarMotoresUsados(dia)) {
        const antes = S.money;
        expect(levaMotorUsado(oferta)).not.toBeNull();
        // An offer can be taken once; the second try gives null.
        expect(levaMotorUsado(oferta)).toBeNull();
        // An engine just bought stands last in the stock.
        vendeMotor(motoresTidos().at(-1)!);
        expect(S.money, `${oferta.fam} of day ${dia}`).toBeLessThan(antes);
      }
  });

  it("sells no engine to who can't pay it", () => {
    const [oferta] = gerarMotoresUsados(1);
    S.money = oferta.preco - 1;
    // One real short: the money, the stock and the offer must all stay as they were.
    expect([levaMotorUsado(oferta), S.money, motoresTidos(), oferta.vendido]).toEqual([
      ...[null, oferta.preco - 1, [], undefined],
    ]);
    S.money++;
    // Having exactly the price is enough, and leaves 0.
    expect([levaMotorUsado(oferta), S.money]).toEqual([motoresTidos()[0].uid, 0]);
  });

  it("offers no jobs and nothing that is used up; its trailer comes home", () => {
    const vistas = new Map<string, { preco: number; nova: number }>();
    let carretinha = 0;
    // The loop moves the game's own day, because gerarDesmanche takes no day as argument.
    for (S.dia = 1; S.dia < 2000; S.dia += 3) {
      for (const item of gerarDesmanche().itens) {
        const p = PARTS[item.cat].find(({ id }) => id === item.pid)!;
        // While the player has no trailer, both third items are the same empty value. Once he has
        // one, a trailer on offer makes the left one true and fails.
        expect([p.servico, p.consumivel, S.carretinha && item.cat === "carretinha"]).toEqual([
          ...[undefined, undefined],
          S.carretinha && false,
        ]);
        vistas.set(`${item.cat}:${item.pid}`, { preco: item.preco, nova: p.preco });
        if (item.cat !== "carretinha") continue;
        carretinha++;
        expect([levaPecaUsada(item), levaPecaUsada(item), S.carretinha]).toEqual([true, false, item.pid]);
      }
    }
    // Over 667 visits one trailer turns up and is bought. It is kept in S.carretinha, so the parts
    // stock stays empty.
    expect([carretinha, S.estoque.length]).toEqual([1, 0]);
    expect(vistas.size).toBeGreaterThan(150);
  });
});

it("the hull kept for the player comes once, or makes his own car of it", () => {
  expect(levaCarcacaFantasma(8000)).toBe(true);
  expect(buildOf("soberano")).toMatchObject({ paint: "preto", falta: ["motor"], estado: 0.55 });
  // The hull has no engine, so none of its price is booked to one. The two cars are the starting
  // one and the hull.
  expect([S.custoCarro?.["soberano"].motor, levaCarcacaFantasma(8000), S.owned.length]).toEqual([0, false, 2]);

  // With the flag gone the hull can come again, this time to a player who owns the model: his car
  // is repainted and its body cost grows by 2500, but no car is added.
  delete S.flags["h12_fantasma"];
  buildOf("soberano").paint = "branco";
  const antes = S.custoCarro!["soberano"].lata;
  expect(levaCarcacaFantasma(2500)).toBe(true);
  expect([buildOf("soberano").paint, S.custoCarro!["soberano"].lata - antes, S.owned.length]).toEqual([
    "preto",
    2500,
    2,
  ]);
});

describe("engine swap", () => {
  it("predicts the power that the car then has", () => {
    const carros = ["fernao", "chevette", "pipo", "tropeira", "cerrado", "imperial_cupe"];
    for (const modelo of carros) {
      const id = levaCarroNovo(modelo)!;
      tuneOf(id);
      // The engines go into the same car one after another, so each prediction starts from the
      // swap before it.
      for (const motor of PARTS.motor.filter((m) => podeReceber(modelo, m.motor))) {
        receberItem({ cat: "motor", id: motor.id, pago: 1 });
        const m = motoresTidos().at(-1)!;
        const antes = JSON.stringify(S);
        const previsto = cvComMotor(id, m);
        // Predicting must leave the saved game untouched; the engine is really fitted only
        // afterwards.
        expect(JSON.stringify(S)).toBe(antes);
        expect(instalarMotor(id, m.uid)).toBe(true);
        expect(previsto, `${motor.id} in ${modelo}`).toBe(Math.round(peakPower(id, buildOf(id), tuneOf(id)).cv));
      }
    }
  });

  it("describes engines by what they are", async () => {
    const { MOTORES } = await import("../../catalogue");
    expect(fichaMotorTxt(MOTORES["ap"], "v16")).toBe(
      "4 cil. em linha · 16 válvulas · DOHC · refrigerado a água · 133 kg",
    );
    // The first pair gets a title of its own, while the second keeps the title of its family in
    // the catalogue.
    expect([tituloMotor("ap", "v20"), tituloMotor("fam2", "v16")]).toEqual(["AP 20V", MOTORES["fam2"].titulo]);
  });
});

describe("sponsors", () => {
  it.each([
    [2, 600, "Graxa & Cia pagou a semana: + R$ 600"],
    [1, 0, "Graxa & Cia não pagou a semana: patrocínio paga quem corre (vença 2 corridas valendo por semana)."],
  ])("after %i wins", (vitorias, pago, aviso) => {
    Object.assign(S, { patro: "graxa", patroDia: 5, dia: 5 });
    passarDia();
    // The wins are added on day 6, inside the week that runs from day 5 to day 12.
    S.stats.vitorias += vitorias;
    const antes = S.money;
    while (S.dia < 12) passarDia();
    // Money is read after the first day, so the difference is the week's pay alone. An unpaid week
    // does not end the sponsorship.
    expect([S.money - antes, S.patro, avisos.includes(aviso)]).toEqual([pago, "graxa", true]);
    expect(ganchos.patroAtual?.()?.nome).toBe("Graxa & Cia");
  });
});
