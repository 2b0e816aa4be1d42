/*
 * Checks the inspection rules, the one-time conversion of loose safety items into kits, and the
 * engine label. The catalogue and the rivals are installed once before all tests, since builds and
 * saves are made from them. Expected texts are the exact Portuguese strings that the player reads,
 * so a change of wording in the modules fails here too.
 */
import { beforeAll, describe, expect, it } from "vitest";
import { instalaCatalogo, mkBuild } from "../../catalogue";
import type { Build, Corrida, Save } from "../../core";
import { instalaAdversarios } from "../../events";
import { saveNovo } from "../../save";
import { segDoCarro } from "./car-check";
import { rotuloMotor } from "./engine-label";
import { passadaOficial } from "./official-runs";
import { falasKits, migrarKits } from "./old-safety-items";
import { faixasSeg, faltaSeg, faltaSegPassada, listaFaltaSeg } from "./safety-bands";

beforeAll(() => {
  instalaCatalogo();
  instalaAdversarios();
});

/**
 * A fresh build on each call, so a test that changes one can't affect the next.
 */
const carro = (pecas: Partial<Build> = {}): Build => mkBuild("fernao", pecas);

describe("safety inspection", () => {
  // Both limits are strict: 8.5 s and 150 km/h exactly reach nothing, while 8.49 s or 151 km/h
  // alone is enough for band 1. Zero stands for no reading, not for a very fast run.
  it.each([
    ["by time", 8.49, 140, 201, [1]],
    ["exactly at both limits", 8.5, 150, 201, []],
    ["by speed", 9, 151, 201, [1]],
    ["quarter mile", 12.9, 100, 402, [1]],
    ["quarter mile, bands add up", 9.9, 100, 402, [1, 2, 3]],
    ["no time and no speed", 0, 0, 201, []],
  ])("reaches its bands %s", (_, et, kmh, dist, bandas) => {
    expect(faixasSeg(et, kmh, dist).map((f) => f.n)).toEqual(bandas);
  });

  it("lists what a run lacks, band by band", () => {
    expect(faltaSeg(carro(), 8.49, 140, 201).map((f) => f.texto)).toEqual([
      "kit de segurança básico (abaixo de 8,50 s ou acima de 150 km/h nos 201 m)",
    ]);
    // 6.3 s reaches bands 1 to 3. Cage "b" outranks the "a" asked for, so only the kit and the
    // parachute are missing. Both belong to band 3, and the kit comes first because band 1 had
    // already entered it.
    const falta = faltaSeg(carro({ gaiola: "b", kitSeg: "inter" }), 6.3, 190, 201);
    expect(falta.map(({ cat, min, faixa }) => [cat, min, faixa.n])).toEqual([
      ["kitSeg", "completo", 3],
      ["para", "simples", 3],
    ]);
    expect(listaFaltaSeg(falta)).toBe("kit de segurança completo, paraquedas");
    expect(faltaSeg(carro(), 9.9, 100, 402).at(-1)?.texto).toContain(
      "(abaixo de 10,00 s ou acima de 241 km/h nos 402 m)",
    );
    // 190 km/h alone would reach two bands, but a run without a time isn't judged.
    expect(faltaSegPassada(carro(), null, 190, 201)).toEqual([]);
  });

  it("lets a class rule ask for a kit at any time, unless the time asks for more", () => {
    // 9.5 s at 140 km/h reaches no band, so the demand can only come from the rule and is listed
    // under number 5.
    const regra = faltaSeg(carro(), 9.5, 140, 201, "completo");
    expect(regra.map((f) => [f.faixa.n, f.texto])).toEqual([
      [5, "kit de segurança completo (pedido pelo regulamento)"],
    ]);
    // 7 s asks for "inter", which outranks the rule's "basico", so the demand keeps band 2.
    const kit = faltaSeg(carro(), 7, 180, 201, "basico").find((f) => f.cat === "kitSeg");
    expect(kit).toMatchObject({ min: "inter", faixa: { n: 2 } });
  });

  it("judges a car by its predicted run, and none without an engine", () => {
    const { et, kmh, faixas } = segDoCarro("fernao", carro());
    expect(et).toBeGreaterThan(9);
    expect(kmh).toBeGreaterThan(80);
    expect(faixas).toEqual([]);
    // No band is reached here: the one missing item comes from the rule alone.
    expect(segDoCarro("fernao", carro(), null, 201, "basico").falta).toHaveLength(1);
    // An id such as "constructor" is inherited by every plain object, so a careless lookup would
    // take it for a car. It must give the same empty result as a missing engine or a null build.
    for (const [id, b] of [
      ["fernao", carro({ falta: ["motor"] })],
      ["constructor", carro()],
      ["fernao", null],
    ] as const)
      expect(segDoCarro(id, b, null, 201, "basico")).toEqual({ et: 0, kmh: 0, exig: {}, falta: [], faixas: [] });
  });

  it("is official in events and championships, but not online and not on the street", () => {
    const ticket = (c: Partial<Corrida>) => passadaOficial(c as Corrida);
    expect(ticket({ tipo: "evento" })).toBe(true);
    expect(ticket({ tipo: "evento", online: true })).toBe(false);
    expect(ticket({ tipo: "treino" })).toBe(false);
  });
});

describe("loose safety items of older saves", () => {
  // Belt, extinguisher and seat are the ids that kits hold, but the master switch is absent. That
  // rules out "inter" and leaves "basico", with the seat left over.
  const AVULSOS = { cinto: "5p", extintor: "sim", banco: "concha", chave: "nao" };

  const saveVelho = (campos: object = {}): Save => {
    const s = saveNovo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    const b = { ...carro(), ...AVULSOS } as Partial<Build>;
    // The conversion only picks a kit for a build that has none.
    delete b.kitSeg;
    return { ...s, kits19: 0, money: 1000, builds: { fernao: b as Build }, ...campos };
  };

  it("become a kit that is worth what they were, and the rest is refunded", () => {
    // The kit is worth 750: 500 paid for the belt plus the extinguisher's list price of 250. The
    // leftover seat has no record, so its list price of 700 is refunded: 1000 + 700 = 1700.
    const pagos = { fernao: { cinto: { id: "5p", v: 500 }, turbo: { id: "t50", v: 900 } } };
    const s = migrarKits(saveVelho({ pagos }));
    expect(s.builds["fernao"]).toMatchObject({ kitSeg: "basico", cinto: "5p", extintor: "sim", banco: "serie" });
    expect(s.money).toBe(1700);
    expect(pagos.fernao).toEqual({ turbo: { id: "t50", v: 900 }, kitSeg: { id: "basico", v: 750 } });
    expect(s.vars.carrosSairam).toEqual([{ t: "kit", din: 700, carros: ["fernao"] }]);

    // The copy is taken first because the conversion changes the save in place. A second pass must
    // find its mark and alter nothing, or the refund would be paid twice.
    const depois = structuredClone(s);
    expect(migrarKits(s)).toEqual(depois);
  });

  it("refund nothing on a car that was sold, nor an id that no kit holds", () => {
    // The car isn't owned, so its seat gives nothing back, though it still gets a kit. The belt in
    // stock pays its list price of 450, "velho" pays 0 despite its 90, and the switch on its way
    // pays the 310 recorded. The basket was never paid for, so it is emptied without a refund.
    const s = migrarKits(
      saveVelho({
        owned: ["polux"],
        estoque: [
          { cat: "cinto", id: "5p", cond: 80 },
          { cat: "cinto", id: "velho", cond: 80, pago: 90 },
          { cat: "turbo", id: "t50", cond: 80 },
        ],
        entregas: [{ dia: 2, n: 1, itens: [{ cat: "chave", id: "sim", pago: 310 }] }],
        carrinho: [{ cat: "extintor", id: "sim", qtd: 1 }],
      }),
    );
    expect(s.money).toBe(1000 + 450 + 310);
    expect(s.builds["fernao"].kitSeg).toBe("basico");
    // The turbo stays in stock, and the delivery itself remains with an empty list.
    expect([s.estoque.length, s.entregas[0].itens.length, s.carrinho.length]).toEqual([1, 0, 0]);
  });

  it("are explained by the junkyard's owner", () => {
    // An id outside the catalogue can't be named, so the line about converted cars drops out and
    // three of four remain.
    expect(falasKits({ din: 300, carros: ["vendido"] })).toHaveLength(3);
    // Three ids give two names, because a model is told only once.
    const falas = falasKits({ din: 0, carros: ["fernao", "fernao~2", "polux"] });
    expect(falas.map((f) => f.t)[1]).toBe(
      "O que estava montado virou o kit que ele fechava: {car:fernao}, {car:polux}.",
    );
  });
});

describe("engine label", () => {
  // The rows cover the plain engine, the missing one, a head that raises the total to 20V, the
  // crossflow head that keeps 8V, the carburetted turbo and the diesel, whose text doesn't come
  // from the intake table.
  it.each([
    ["fernao", {}, "AP 1.6 · 4 cil. 8V · carburado"],
    ["fernao", { falta: ["motor"] }, "Sem motor"],
    [
      "fernao",
      { bloco: "2.0", cabecote: "v20", alim: "inj", turbo: "t58" },
      "AP 2.0 · 4 cil. 20V · turbo injetado, plenum",
    ],
    ["fernao", { cabecote: "x8" }, "AP 1.6 · 4 cil. 8V de fluxo cruzado · carburado"],
    ["fernao", { turbo: "t58" }, "AP 1.6 · 4 cil. 8V · turbo carburado (mufla)"],
    ["tropeira", {}, "S4T 4.0 diesel · 4 cil. 8V · turbo com injeção direta"],
  ])("%s %o", (id, pecas, rotulo) => {
    expect(rotuloMotor(id, mkBuild(id, pecas as Partial<Build>))).toBe(rotulo);
  });
});
