/*
 * Checks that the catalogue's tables agree with one another and that the functions reading them
 * give known results. The tables are installed once and shared by the tests, so each test should
 * leave them as it found them. The first group follows ids from table to table. The later ones fix
 * exact results for car ids, names, completed builds, sizes, refusals and the migration of a save.
 * Many tests put several results in one array, so one failure shows them side by side.
 */
import { beforeAll, describe, expect, it } from "vitest";
import { type Build, ehUnidade, modeloDe, porModelo, type Save } from "../core";
import { reservQueCabe } from "../sim";
import {
  ACIONAMENTO_COMANDO,
  BLOCOS,
  BOMBA_DO_KIT,
  biNoBuild,
  CAIXAS,
  CARS,
  COFRE_CARRO,
  calcMed,
  capBomba,
  catFora199,
  compNoBuild,
  defaultBuild,
  diamSerieEixo,
  famDe,
  finalDe,
  IC_TIPO,
  icCarro,
  instalaCatalogo,
  idArte,
  KITS_SWAP,
  kitSwap,
  ladoQuenteDe,
  LOJA,
  MOTORES,
  medDe,
  mkBuild,
  motivoCarroPista,
  motivoSemLateral,
  nmCaixaSerie,
  nomesAerofolio,
  PAINT_NAMES,
  PARTS,
  part,
  podeReceber,
  rotuloMotorDe,
  turbinaCabe,
  tipoSobre,
  turboNoBuild,
  txtCarros,
} from ".";
import { liberaOk, migrarSaidasSave } from "../save";

// Runs before the first test but after the describe bodies and it.each tables have been evaluated.
// Those may hold plain data only; anything read from the installed tables belongs inside a test.
beforeAll(instalaCatalogo);

/**
 * Reads CARS at the moment of the call, so tests get the installed records. It lists the table's
 * own keys: units such as fernao~2 and the vendaval alias don't appear.
 */
const modelos = () => Object.entries(CARS);

/** Build fields that name a part of another category. */
const CATEGORIA_DE: Record<string, string> = { rodaL: "roda", paint: "tinta" };
/**
 * Build fields that pecasSoltas must not look up as parts. For example, motor holds a family id
 * such as "ap", while PARTS.motor lists complete engines, and nmPct is a number. A new Build field
 * that names no part has to be added here, or the builds that carry it are reported as having a
 * loose part.
 */
const SEM_PECA = ["motor", "nmPct", "pneuL", "banco", "cinto", "extintor", "chave"];

/** Every part that a build names and the catalogue doesn't hold. */
const pecasSoltas = (b: Partial<Build>): string[] =>
  Object.entries(b)
    .filter(([campo, id]) => !SEM_PECA.includes(campo) && !part(CATEGORIA_DE[campo] ?? campo, id as string))
    .map(([campo, id]) => `${campo}:${id}`);

describe("every reference between the tables resolves", () => {
  it("from a car model to its engine, swaps, kits, parts, paint and bay", () => {
    for (const [id, m] of modelos()) {
      expect(MOTORES[m.motor]?.blocos, id).toContain(m.bloco);
      expect(MOTORES[m.motor].cil, id).toBe(m.cil);
      // Kits and swaps must match in both directions: no swap without a kit, no kit without a
      // swap. A model without an entry counts as having no kits. The spread copies swaps first,
      // because sort reorders an array in place and would change the model's record.
      expect(Object.keys(KITS_SWAP[id] ?? {}).sort(), id).toEqual([...m.swaps].sort());
      for (const fam of m.swaps) expect(MOTORES, `${id} ${fam}`).toHaveProperty(fam);
      if (m.paint) expect(PAINT_NAMES, id).toHaveProperty(m.paint);
      // Comparing with an empty list makes a failure print each loose part as field:id. The bare
      // factory build and the one completed by mkBuild are both checked, since mkBuild can put in
      // other parts.
      expect(pecasSoltas(defaultBuild(id)), id).toEqual([]);
      expect(pecasSoltas(mkBuild(id)), id).toEqual([]);
      expect(COFRE_CARRO[id], id).toBeDefined();
    }
  });

  it("between families, blocks, heads, complete engines and gearboxes", () => {
    // Cam drives are grouped as lists of families. Flattened, a family has to turn up exactly
    // once: zero times means it was left out, twice means it has two drives.
    const acionados = Object.values(ACIONAMENTO_COMANDO).flat();
    for (const [fam, f] of Object.entries(MOTORES)) {
      expect(f.blocos, fam).toContain(f.blocoPadrao);
      // A block records a single family, so this check also fails if two families list the same
      // block.
      for (const bloco of f.blocos) expect(BLOCOS[bloco]?.fam, bloco).toBe(fam);
      for (const cabecote of f.cabecotes) expect(part("cabecote", cabecote), cabecote).toBeDefined();
      expect(
        acionados.filter((a) => a === fam),
        fam,
      ).toHaveLength(1);
    }
    // The opposite direction: each entry in BLOCOS needs a part for sale with the same family, so
    // a block can't exist in the table alone.
    for (const [bloco, { fam }] of Object.entries(BLOCOS)) expect(part("bloco", bloco)?.motor, bloco).toBe(fam);
    for (const m of PARTS.motor) expect(MOTORES[m.motor]?.blocos, m.id).toContain(m.bloco);
    // Both limits of a gearbox are optional, fams for engine families and de for car models. An
    // absent one is skipped here.
    for (const [id, caixa] of Object.entries(CAIXAS)) {
      expect(part("caixa", id), id).toBeDefined();
      for (const fam of caixa.fams ?? []) expect(MOTORES, id).toHaveProperty(fam);
      for (const modelo of caixa.de ?? []) expect(modelo in CARS, id).toBe(true);
    }
    for (const bomba of Object.values(BOMBA_DO_KIT)) expect(part("bomba", bomba), bomba).toBeDefined();
    // Sorted lists must be equal, so an intercooler without a type fails, and so does a type
    // without an intercooler. The map call makes a new array, so sorting leaves the shop's order
    // alone.
    expect(PARTS.ic.map((p) => p.id).sort()).toEqual(Object.keys(IC_TIPO).sort());
  });

  // Fixed totals catch an entry that disappears or slips in while the references still resolve.
  // Whoever adds a model, family, block, engine or kit updates the number here too.
  it("with 42 models, 25 families, 44 blocks, 35 engines, 138 kits and no text unfinished", () => {
    expect(modelos()).toHaveLength(42);
    expect(Object.keys(MOTORES)).toHaveLength(25);
    expect([PARTS.bloco.length, PARTS.motor.length]).toEqual([44, 35]);
    expect(Object.keys(KITS_SWAP)).toHaveLength(40);
    // KITS_SWAP goes from car to family to a pair whose second item is the description; flattening
    // drops car and family.
    const kits = Object.values(KITS_SWAP).flatMap((k) => Object.values(k));
    expect(kits).toHaveLength(138);
    const textos = [
      ...modelos().map(([, m]) => m.desc),
      ...Object.values(MOTORES).flatMap((f) => [f.titulo, f.desc]),
      ...[...PARTS.bloco, ...PARTS.motor].map((p) => p.ef),
      ...kits.map(([, desc]) => desc),
    ];
    // At least two characters and no brace. A marker with an unknown id stays in the text as
    // written, so a mistyped {car:...} is caught here.
    for (const t of textos) expect(t).toMatch(/^[^{}]{2,}$/);
    // Object.keys follows insertion order, so this pins motor as the category added last.
    expect(Object.keys(PARTS).at(-1)).toBe("motor");
    expect(LOJA.slice(0, 3).map((aba) => aba.id)).toEqual(["motor", "motores", "perf"]);
  });
});

describe("car ids", () => {
  // A unit is a model id, a tilde and a number without leading zero, up to 9999. Inherited names
  // such as constructor must not pass for cars either. Reading and the in operator are separate
  // operations on the view, so both are tested.
  it("a unit reads its model's record, and nothing else does", () => {
    // toBe compares identity: all units share the one record of their model, and a change made
    // through one shows in the others.
    for (const id of ["fernao", "fernao~2", "fernao~9999"]) expect(CARS[id], id).toBe(CARS.fernao);
    for (const id of ["fernao~0", "fernao~01", "fernao~10000", "Fernao~2", "xyz~2", "constructor", "__proto__", "~2"]) {
      expect(CARS[id], id).toBeUndefined();
      expect(id in CARS, id).toBe(false);
    }
    expect("fernao~3" in CARS).toBe(true);
    expect([ehUnidade("fernao"), ehUnidade("fernao~2"), ehUnidade(7)]).toEqual([false, true, false]);
    // Only a proper unit id is shortened. Other values, even a number, come back unchanged.
    expect([modeloDe("fernao~12"), modeloDe("~x"), modeloDe(3)]).toEqual(["fernao", "~x", 3]);
  });

  // The alias resolves by lookup and by the in operator but is missing from the keys, so loops
  // over CARS meet the record once. idArte returns the body's id for corisco only; a fernao with
  // the same field keeps its own.
  it("the second Funny Car body reads the first one's record and stays out of the lists", () => {
    expect(CARS.vendaval).toBe(CARS.corisco);
    expect("vendaval" in CARS).toBe(true);
    expect(Object.keys(CARS)).not.toContain("vendaval");
    expect(idArte("corisco", { carroceria: "vendaval" })).toBe("vendaval");
    expect(idArte("fernao", { carroceria: "vendaval" })).toBe("fernao");
  });

  it("writing goes to the table, so a retired model can be lent", () => {
    const tabela: Record<string, number> = { a: 1 };
    const vista = porModelo(tabela);
    vista.santana = 2;
    // The write under the plain id lands in the table behind the view, and the unit santana~2
    // reads it back from there. After the delete, the unit is gone as well.
    expect([tabela.santana, vista["santana~2"]]).toEqual([2, 2]);
    delete vista.santana;
    expect("santana~2" in vista).toBe(false);
  });

  it("unlock rules", () => {
    // Holds just the fields needed by the rules, hence the cast. Act 3 and level 7 sit exactly on
    // the limit: ato3 and nv7 pass, ato4 and nv8 fail. Any other word is looked up as a flag, and
    // constructor must not count as one by inheritance.
    const s = { flags: { avelino: true }, ato: 3, nivel: 7 } as unknown as Save;
    expect(["ato3", "nv7", "avelino", null].map((r) => liberaOk(r, s))).toEqual([true, true, true, true]);
    expect(["ato4", "nv8", "outra", "constructor"].map((r) => liberaOk(r, s))).toEqual([false, false, false, false]);
    // No rule means open even without a save; a rule without a save means closed.
    expect([liberaOk(null, null), liberaOk("ato1", null)]).toEqual([true, false]);
  });
});

describe("names", () => {
  it("the game shows the fictional ones, also inside texts", () => {
    expect([CARS.fernao.nome, CARS.fernao.curto, CARS.chevette.curto]).toEqual(["Fernão 1.6", "Fernão", "Cometa"]);
    expect(MOTORES.ohc.titulo).toBe("OHC 1.6 do Cometa");
    // {car:...} gives the short name and {nome:...} the full one.
    expect(txtCarros("{car:chevette}, {nome:chevette}, {car:nada}")).toBe("Cometa, Cometa 1.6, {car:nada}");
    expect(nomesAerofolio()).toBe("Soberano, Imperial GT, Besouro, Bravio GT");
  });

  // Each row is family, block, head and label. The litres come from the block's record, not its
  // id: fs1.05 shows 1.1 and md2.4 shows 2.5. A block of another family gives way to the default,
  // so v8 with 1.6 reads 5.0. An unknown family becomes the AP, and its v20 head adds 4 × 5 = 20V.
  it.each([
    ["ap", "2.0", "v16", "AP 2.0 16V"],
    ["ap", "1.6", "serie", "AP 1.6"],
    ["mod5", "md2.4", "", "Modular 2.5 5 cil."],
    ["fs8", "fs1.05", "", "FS 1.1"],
    ["v8", "v5.8r", "", "V8 5.8"],
    ["v8", "1.6", "", "V8 5.0"],
    ["boxer", "bx1.9", "", "Boxer 1.9 a ar"],
    ["fam1", "fi2.0", "", "Família II 2.0 carb."],
    ["ea211", "ea1.0", "", "EA211 1.0 turbo 3 cil."],
    ["ea897", "dz3.0v", "", "EA897 3.0 diesel V6"],
    ["s151", "2.5", "", "151 2.5"],
    ["constructor", "1.8", "v20", "AP 1.8 20V"],
  ])("engine label of %s %s %s", (fam, bloco, cabecote, rotulo) => {
    expect(rotuloMotorDe(fam, bloco, cabecote)).toBe(rotulo);
  });
});

describe("builds", () => {
  it("factory builds", () => {
    // toMatchObject compares only the fields written here, so a new Build field doesn't break this
    // test.
    expect(defaultBuild("fernao")).toMatchObject({
      bloco: "1.6",
      alim: "carb",
      bicos: "nenhum",
      bomba: "serie",
      paint: "branco",
      motor: "ap",
    });
    expect(defaultBuild("astra")).toMatchObject({ alim: "inj", ecu: "m1", bicos: "b24", bomba: "serie" });
    expect(defaultBuild("fusca~2").paint).toBe("laranja");
    expect(defaultBuild("jaguatirica")).toMatchObject({ tracao: "awd", caixa: "auto8", comb: "diesel" });
    expect(defaultBuild("flecha")).toMatchObject({ turbo: "blw1471", nmPct: 60, pneuL: "magrela", bomba: "dragster" });
  });

  // Each row is a model, the parts asked for and what mkBuild must make of them. With carb2 the
  // injectors go and an electric pump comes in; b16x160 brings pump and b720 injectors, but an
  // "alta" pump already chosen stays. A turbo brings its manifold, and that manifold without a
  // turbo reverts to original. The zoomies stay on the bravio until a turbo is fitted.
  it.each([
    ["fernao", { alim: "carb2", bicos: "b36" }, { bomba: "eletrica", bicos: "nenhum" }],
    ["fernao", { alim: "inj", bicos: "b16x160" }, { bomba: "eng", bicos: "b720" }],
    ["fernao", { alim: "inj", bicos: "b16x160", bomba: "alta" }, { bomba: "alta" }],
    ["fernao", { turbo: "t50" }, { coletorEsc: "turbo_ferro" }],
    ["fernao", { coletorEsc: "turbo_ferro" }, { coletorEsc: "original" }],
    ["fernao", { coletorEsc: "6x1" }, { coletorEsc: "original" }],
    // The exhaust side of the engine decides on the side exit.
    ["fernao", { saida: "lateral" }, { saida: "lateral", saidaXY: "alto" }],
    ["chevette", { motor: "fam2", bloco: "f2.0", saida: "lateral" }, { saida: "capo" }],
    ["astra", { saida: "lateral" }, { saida: "lateral" }],
    ["bravio", { saida: "zoomies" }, { saida: "zoomies" }],
    ["fernao", { saida: "zoomies" }, { saida: "traseira" }],
    ["bravio", { saida: "zoomies", turbo: "t67" }, { saida: "traseira" }],
  ] as [string, Partial<Build>, Partial<Build>][])("%s with %o", (id, pecas, sai) => {
    expect(mkBuild(id, pecas)).toMatchObject(sai);
  });

  it("the family comes from the build, its block, the model, and at last the AP", () => {
    // The engine name is unknown here, so the block decides: fi2.0 belongs to fam1. Without
    // either, the model's factory engine counts, and an unknown car ends at ap.
    expect(famDe("fernao", { motor: "nada", bloco: "fi2.0" })).toBe("fam1");
    expect(famDe("chevette~4", {})).toBe("ohc");
    expect(famDe("nada", {})).toBe("ap");
    expect([podeReceber("nada", "ap"), podeReceber("flecha", "v8"), podeReceber("fernao", "v8")]).toEqual([
      false,
      true,
      false,
    ]);
  });

  it("swap kits: the factory engine is free, an unknown one has a price", () => {
    expect(kitSwap("fusca~2", "ap").preco).toBe(6400);
    expect(kitSwap("fusca", "boxer")).toEqual({ preco: 0, desc: "Motor original do carro: entra direto." });
    // A family without a kit for this car gets the general price and text. An inherited name such
    // as constructor has to land here too, not on a function of Object.
    expect(kitSwap("fusca", "constructor")).toEqual({ preco: 5000, desc: "Kit de adaptação sob medida." });
  });

  it("where the exhaust leaves the engine in each car", () => {
    const lado = (id: string, motor: string) => ladoQuenteDe(id, { motor });
    // One and the same AP has its exhaust on three different sides, depending on the car, so the
    // family's own ladoQuente is not the final answer.
    expect([lado("fernao", "ap"), lado("polux", "ap"), lado("fusca", "ap")]).toEqual(["direito", "tras", "esquerdo"]);
    expect([lado("chevette", "fam2"), lado("astra", "fam2"), lado("fusca", "boxer")]).toEqual([
      "esquerdo",
      "frente",
      "ambos",
    ]);
    expect(motivoSemLateral("fusca", { motor: "ap", cabecote: "v16" })).toBe(
      "No Besouro o coletor do AP 16V fica do lado do motorista: a saída lateral ficaria do outro lado.",
    );
  });
});

it("a supercharger is driven by its belt: to no rule is it a turbo", () => {
  // Each turbo part goes through mkBuild first, so the manifold read here is the one that mkBuild
  // chose for it.
  const tipos = PARTS["turbo"].map(({ id }) => {
    const b = mkBuild("imperial_cupe", { turbo: id });
    return [tipoSobre(b), turboNoBuild(b), compNoBuild(b), !!part("coletorEsc", b.coletorEsc)!.turbo || biNoBuild(b)];
  });
  // Groups the answers by kind. The null kind of a build without a turbo becomes the key "null" in
  // the object.
  const vistos = new Map(tipos.map(([tipo, ...regras]) => [tipo, regras]));
  expect(Object.fromEntries(vistos)).toEqual({
    ...{ null: [false, false, false], blower: [false, true, false], centr: [false, true, false] },
    ...{ turbo: [true, false, true], bi: [true, false, true], comp: [true, false, true] },
  });
});

describe("rules of size and strength", () => {
  it("tyre sizes", () => {
    // Lays the parts straight over the factory build without mkBuild, so medDe sees exactly the
    // combination given.
    const txt = (id: string, b: Partial<Build>, eixo: "T" | "L") => medDe(id, { ...defaultBuild(id), ...b }, eixo).txt;
    // These figures match a 175/70 R13: the flank is 175 × 0.70 = 122.5 mm, and the diameter 2 ×
    // 122.5 + 13 × 25.4 = 575.2 mm.
    expect(medDe("fernao", defaultBuild("fernao"), "T")).toMatchObject({ diam: 575.2, flanco: expect.closeTo(122.5) });
    expect([txt("chevette", { pneu: "slick" }, "T"), txt("fernao", { pneu: "slick" }, "T")]).toEqual([
      "28×10,5-15",
      "24×8,5-13",
    ]);
    expect([txt("flecha", { pneu: "rua" }, "T"), txt("flecha", {}, "L")]).toEqual(["36×17-16", "22×3,5-17"]);
    // A chosen size counts only for the tyre type in its c field. The radial uses it; the drag
    // radial ignores it and keeps its own 205/60 R14.
    const medT = { c: "radial", larg: 215, perfil: 45, aro: 16 };
    expect(txt("fernao", { pneu: "radial", medT }, "T")).toBe("215/45 R16");
    expect(txt("fernao", { pneu: "drag_radial", medT }, "T")).toBe("205/60 R14");
    expect(txt("fernao", { pneuL: "radial" }, "L")).toBe("175/70 R13");
    expect(txt("fernao", { tracao: "awd", pneu: "slick", pneuL: "radial" }, "L")).toBe("195/50 R15");
    // With all wheels driven and no front tyre chosen, the front axle takes the same slick size as
    // the rear.
    expect(txt("fernao", { tracao: "awd", pneu: "slick" }, "L")).toBe("24×8,5-13");
    expect([CARS.altair.diam, CARS.cerrado.diam, diamSerieEixo("corisco", false)]).toEqual([634, 789, 559]);
    for (const [id, m] of modelos()) {
      // The model's diam may differ by half a millimetre from the one worked out of its tyre size,
      // with a hair more for floating point. A fixed rear size takes precedence over the series
      // tyre.
      expect(Math.abs(calcMed(m.medFixa?.T ?? m.pneuSerie, "rua").diam - m.diam), id).toBeLessThanOrEqual(0.5001);
    }
  });

  it("gearbox, pump, bay and reservoir", () => {
    expect(["fusca", "chevette", "imperial_embaixador", "astra", "fernao", "flecha"].map(nmCaixaSerie)).toEqual([
      300, 380, 620, 400, 420, 3200,
    ]);
    // Capacity doesn't grow in plain proportion to the cylinders: 170 / 4 is 42.5 for each, 380 /
    // 8 is 47.5.
    expect([4, 6, 8].map((cil) => capBomba(part("bomba", "serie"), cil))).toEqual([170, 270, 380]);
    const pipo = defaultBuild("pipo");
    // The pipo's bay stops at a 58 mm wheel. With lata "cortada" the limit rises to 999 and the
    // same turbo fits.
    expect([turbinaCabe("pipo", pipo, "t67"), turbinaCabe("pipo", { ...pipo, lata: "cortada" }, "t67")]).toEqual([
      false,
      true,
    ]);
    expect(icCarro("fusca")).toEqual({ cofre: "te", front: false, aragua: true, fabrica: null });
    expect(icCarro("impar")).toEqual({ cofre: null, front: true, aragua: false, fabrica: null });
    // The same reservoir is asked for each time; the pump decides which one the car really gets.
    // Only "dupla" keeps surge2.
    const cabe = (bomba: string) => reservQueCabe("surge2", { ...defaultBuild("fernao"), bomba });
    expect(["alta", "eletrica", "serie", "mec", "dupla"].map(cabe)).toEqual([
      "surge",
      "cash",
      "serie",
      "serie",
      "surge2",
    ]);
    expect(finalDe("fernao", defaultBuild("fernao"))).toBe(4.11);
  });

  it("what the track-only cars refuse", () => {
    // Returns the reason for a refusal as text, or null when the part is accepted.
    const recusa = (car: string, cat: string, id: string) => motivoCarroPista(car, cat, { id });
    expect(recusa("flecha", "suspF", "regulavel")).toContain("não tem suspensão");
    expect(recusa("corisco", "suspF", "regulavel")).toBeNull();
    expect(recusa("corisco", "carroceria", "vendaval")).toBeNull();
    expect(recusa("fernao", "carroceria", "vendaval")).toBe("É a carroceria do Funny Car: só serve no chassi dele.");
    expect(recusa("fernao", "comb", "gas")).toBeNull();
    expect(recusa("corisco", "comb", "gas")).toContain("O tanque, a bomba e as linhas do Corisco");
    const b = defaultBuild("corisco");
    expect([
      catFora199("corisco", b, "pneu"),
      catFora199("corisco", b, "asa"),
      catFora199("fernao", b, "carroceria"),
    ]).toEqual([false, true, true]);
  });
});

it("saves from the time of other exhaust exits are refunded and renamed once", () => {
  const s = {
    money: 0,
    builds: { fernao: { ...defaultBuild("fernao"), saida: "paracima" } },
    estoque: [
      { cat: "saida", id: "paracima", cond: 50 },
      { cat: "saida", id: "paralama", cond: 90 },
    ],
    carrinho: [{ cat: "saida", id: "paracima", qtd: 1 }],
    entregas: [{ dia: 1, n: 1, itens: [{ cat: "saida", id: "paracima" }] }],
    desm: { dia: 1, itens: [{ cat: "saida", pid: "parachoque", preco: 1 }] },
    lista: { pilotos: [{ car: "fernao", b: { ...defaultBuild("fernao"), saida: "parachoque" } }, null] },
  } as unknown as Save & { lista: { pilotos: { b: Build }[] } };
  // Runs twice on the same save: the second pass must find nothing left to refund or rename.
  migrarSaidasSave(s);
  migrarSaidasSave(s);
  // The sum is 1625. The 325 equals half of 650, in line with the stocked part at cond 50.
  expect(s.money).toBe(650 + 325 + 650);
  expect(s.builds.fernao.saida).toBe("traseira");
  // A renamed exit keeps its condition, while the discontinued one leaves the stock.
  expect(s.estoque).toEqual([{ cat: "saida", id: "lateral", cond: 90 }]);
  expect([s.carrinho, s.entregas[0].itens, s.desm?.itens[0].pid]).toEqual([[], [], "lateral"]);
  // The rivals' cars are migrated as well, and the empty place in the list must not stop the run.
  expect(s.lista.pilotos[0].b).toMatchObject({ saida: "lateral", saidaXY: "alto" });
});
