/*
 * Runs the fitting code against the real catalogue and save, with only the toasts replaced by a
 * recorder. Each case starts from a new game with plenty of money, level 4 and no notices, puts
 * parts into the stock and then reads the build, the tune, the stock and the notices. Plans are
 * checked first as a forecast and then by carrying them out, and a closing table checks which
 * refusal the player reads.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { part } from "../../catalogue";
import { S, type Tune } from "../../core";
import { monta } from "../../montagem";
import { buildOf, condDe, novoJogo, psiAgora, psiPedido, receberItem, tuneOf } from "../../save";
import { perigosDoAcerto } from "../../powertrain";
import { mapaBase } from "../../sim";
import {
  bloqueioInstalar,
  colocarRoda,
  executarPlano,
  instalarPeca,
  instalarPneuEixo,
  planoInstalar,
  recalibra,
} from "..";

const avisos: string[] = [];
// Vitest lifts this call above the imports, so the factory may not read `avisos` itself; the arrow
// inside reads it only when a toast is shown, after the array exists.
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));

beforeAll(monta);
beforeEach(() => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { money: 500_000, nivel: 4 });
  // Emptied in place, because the recorder keeps pushing to this same array.
  avisos.length = 0;
});

/**
 * One line per unit, as in "emb:ref 60 900": part, condition, price paid. A unit without a price
 * reads as 0.
 */
const estoque = (): string[] => S.estoque.map(({ cat, id, cond, pago = 0 }) => `${cat}:${id} ${cond} ${pago}`);

it("a fitted part never brings danger: belt, jets and the factory intercooler are looked after", () => {
  instalarPeca("fernao", "comando", "c270");
  receberItem({ cat: "comando", id: "c290" });
  instalarPeca("fernao", "comando", "c290");
  // The tune is changed in place by later fittings, so this one reference stays current to the end
  // of the case.
  const t = tuneOf("fernao");
  expect(perigosDoAcerto("fernao", buildOf("fernao"), t).map(({ k }) => k)).not.toContain("correia");
  expect(t.limiter - t.shift).toBe(300);
  expect([S.gic.p.includes(t.gic), S.gic.a.includes(t.ar)]).toEqual([true, true]);
  // This cut is the most that the old belt takes. The stronger belt raises it only because it
  // still equals that limit; a cut set elsewhere by the player would stay.
  const preso = t.limiter;
  receberItem({ cat: "correia", id: "competicao" });
  instalarPeca("fernao", "correia", "competicao");
  expect(t.limiter).toBeGreaterThan(preso);

  S.owned.push("varsa");
  // A copy, since the fittings below write into the build itself.
  const serie = { ...buildOf("varsa") };
  instalarPeca("varsa", "turbo", "none");
  expect(buildOf("varsa").ic).toBe("none");
  instalarPeca("varsa", "turbo", serie.turbo);
  expect(buildOf("varsa")).toMatchObject({ turbo: serie.turbo, ic: "fabrica" });
});

describe("install plans", () => {
  it("buy first what a part needs, as far as the player's level goes, and change nothing", () => {
    S.nivel = 3;
    // Read once before the snapshot, so that whatever a first read writes into the save isn't
    // mistaken for a change made by the plan.
    buildOf("fernao");
    const antes = JSON.stringify(S);
    expect(planoInstalar("fernao", "alim", "inj")).toMatchObject({
      erro: null,
      custo: 7000,
      passos: [{ id: "m1" }, { id: "inj" }],
    });
    expect(JSON.stringify(S)).toBe(antes);
    S.nivel = 2;
    // The module can't be part of the plan at this level, so the rule's own refusal comes through.
    expect(planoInstalar("fernao", "alim", "inj").erro).toBe("Instale um módulo de injeção primeiro.");
  });

  it("list the ProMod package of a rear-drive car", () => {
    const { passos, custo } = planoInstalar("chevette", "chassi", "promod");
    // The part asked for comes last; what it needs is fitted before it.
    expect(passos.map(({ id }) => id)).toEqual(["tubs", "tubular", "regulavel", "link4", "slick", "promod"]);
    expect(custo).toBe(80_700);
  });

  it("fit a twin turbo and its intercooler together, and tell what leaves", () => {
    S.owned.push("soberano");
    receberItem({ cat: "coletorEsc", id: "6x1", pago: 2500 });
    const plano = planoInstalar("soberano", "turbo", "bi50");
    // Neither part could go first by the plain rules: a twin turbo asks for the intercooler, and
    // an intercooler asks for a turbo. Steps of a plan are excused from the first demand, so the
    // turbo leads.
    expect(plano.passos.map(({ id }) => id)).toEqual(["bi50", "front"]);
    // The 6x1 waiting in the stock is passed over, as the header that follows this turbo is
    // another one.
    expect(plano.efeitos).toMatchObject([{ cat: "coletorEsc", id: "turbo_bi6", doEstoque: false }]);
    expect(executarPlano("soberano", plano)).toBe(true);
    expect(buildOf("soberano")).toMatchObject({ turbo: "bi50", ic: "front", coletorEsc: "turbo_bi6" });
    expect(avisos).toContain(
      "Também trocado: Bi-turbo 2 × 50 mm (seis em linha), Dois coletores tubulares do bi-turbo (6 cil.)",
    );
  });

  it("stop where a part is refused: the rest waits in the stock", () => {
    const plano = planoInstalar("fernao", "alim", "inj");
    // An id that can't be fitted makes the first step fail. The second part was paid for all the
    // same, and lies in the stock with its price of 4500.
    plano.passos[0].id = "sumiu";
    expect(executarPlano("fernao", plano)).toBe(false);
    expect(estoque()).toContain("alim:inj 100 4500");
  });
});

describe("fitting", () => {
  it("takes the dearest unit; the old part goes back with its wear and its price", () => {
    // The first unit has no price and counts as 0, so the worn one that cost 900 is taken, and its
    // condition of 80 goes onto the car.
    S.estoque.push({ cat: "emb", id: "ref", cond: 100 }, { cat: "emb", id: "ref", cond: 80, pago: 900 });
    expect(instalarPeca("fernao", "emb", "ref")).toBe(true);
    expect([estoque(), condDe("fernao", "emb")]).toEqual([["emb:ref 100 0"], 80]);
    S.cond.fernao.emb = 60;
    expect(instalarPeca("fernao", "emb", "serie")).toBe(true);
    // The unit comes back with the wear it gained on the car, 60 instead of 80, and still with its
    // 900. The factory part needs no stock and enters at 100.
    expect(estoque()).toEqual(["emb:ref 100 0", "emb:ref 60 900"]);
    expect([condDe("fernao", "emb"), S.pagos]).toEqual([100, { fernao: {} }]);
    expect(instalarPeca("fernao", "emb", "cer")).toBe(false);
    expect(avisos.at(-1)).toBe("Essa peça não está no estoque");
  });

  it("keeps the player's own jets and maps on top of the new base", () => {
    const t = tuneOf("fernao");
    const antes = { ...buildOf("fernao") };
    const depois = { ...antes, comando: "c270", alim: "carb2" };
    // `mapaBase` writes into the tune it is given; the clone keeps the player's setting out of
    // that.
    const base = (b: typeof antes): Tune => mapaBase("fernao", b, structuredClone(t));
    t.gic = base(antes).gic + 5;
    expect(recalibra("fernao", antes, depois, t)).toBe("carb");
    // The 5 that the player added to the old base is added to the new base, then rounded to a
    // multiple of 5 as jets are.
    expect(t.gic).toBe(Math.round((base(depois).gic + 5) / 5) * 5);
    expect(S.gic.p).toContain(t.gic);

    const injetado = { ...antes, ecu: "m1", alim: "inj", bicos: "b24" };
    // The tune now equals the injected base, so the 2 added next is the only difference to carry
    // over.
    Object.assign(t, mapaBase("fernao", injetado, t));
    t.injMap[3] += 2;
    const comCabecote = { ...injetado, cabecote: "racing" };
    expect(recalibra("fernao", injetado, comCabecote, t)).toBe("mapa");
    expect(t.injMap[3]).toBeCloseTo(base(comCabecote).injMap[3] + 2);
  });

  it("lets a turbo raise the launch, and takes its gauge and exit off with it", () => {
    receberItem({ cat: "turbo", id: "t58" });
    // Low enough that the turbo has to raise it: the launch is left alone when it is less than 150
    // rpm under what the turbo asks for.
    tuneOf("fernao").largada = 2000;
    expect(instalarPeca("fernao", "turbo", "t58")).toBe(true);
    expect(buildOf("fernao").coletorEsc).toBe("turbo_ferro");
    expect(avisos.some((a) => a.startsWith("Rotação de largada ajustada para "))).toBe(true);
    receberItem({ cat: "wgSaida", id: "baixo" });
    instalarPeca("fernao", "wgSaida", "baixo");
    instalarPeca("fernao", "turbo", "none");
    expect(buildOf("fernao")).toMatchObject({ wgSaida: "junto", coletorEsc: "original" });
    // The turbo goes to the stock before the exit it drives out. The turbo header leaves the car
    // too but isn't kept.
    expect(estoque()).toEqual(["turbo:t58 100 0", "wgSaida:baixo 100 0"]);
  });

  it("the four-wheel-drive kit gives the other axle tyres of another kind, with their own air", () => {
    const b = buildOf("chevette");
    S.owned.push("chevette");
    S.cond.chevette = { psiFL: 30 };
    Object.assign(b, { pneu: "slick", pneuL: "magrela" });
    const troca = (id: string): void => {
      receberItem({ cat: "tracao", id });
      expect(instalarPeca("chevette", "tracao", id)).toBe(true);
      expect(psiAgora("chevette", "L")).toBe(psiPedido("chevette", "L"));
    };
    troca("awd");
    // The skinny tyre is dropped by the kit, as the free axle now pulls as well.
    expect(b).not.toHaveProperty("pneuL");
    expect(instalarPneuEixo("chevette", "magrela", { eixo: "L" })).toBe(false);
    expect(avisos.at(-1)).toBe("No 4x4 o eixo livre também puxa: sem magrela.");
    // A wrong pressure on purpose: going back to two-wheel drive has to set it anew for the tyres
    // of that axle.
    S.cond.chevette.psiFL = 14;
    troca("serie");
  });

  it("wheels are worn by any number of cars, one design is written once", () => {
    const b = buildOf("fernao");
    expect(colocarRoda("fernao", "drag5p")).toBe(false);
    S.rodas.push("drag5p");
    expect(colocarRoda("fernao", "drag5p", "T")).toBe(true);
    // The free axle had no wheel of its own written down, so it first gets the old design and only
    // then does the driven one change.
    expect([b.roda, b.rodaL]).toEqual(["drag5p", "aco"]);
    colocarRoda("fernao", "drag5p", "L");
    // With both axles alike the second field is deleted, and the single design stands for the
    // whole car.
    expect([b.roda, b.rodaL]).toEqual(["drag5p", undefined]);
  });
});

// Car, category, part, changes to the build, and the start of the refusal. The patterns are
// anchored, so a different rule answering first makes the case fail.
it.each([
  ["fernao", "bloco", "bx1.6", {}, /^É de outro motor \(/],
  ["fernao", "asa", "promod", {}, /^Aerofólio só nestes carros: /],
  ["fernao", "turbo", "t98", {}, /^A turbina de 98 mm não cabe no cofre do .+: com a lata original cabe até \d+ mm\./],
  ["fernao", "chassi", "monobloco", { chassi: "costura" }, /^Obra de chassi não se desfaz/],
  ["fernao", "comando", "c310", {}, /^O roletado 310° pede cabeçote/],
  ["fernao", "ic", "front", {}, /^Intercooler só com turbo/],
] as const)("%s refuses %s %s", (car, cat, id, pecas, motivo) => {
  // The changes go onto a copy, which lets a case start from a build that the save never holds.
  expect(bloqueioInstalar(car, cat, part(cat, id)!, { ...buildOf(car), ...pecas })).toMatch(motivo);
});
