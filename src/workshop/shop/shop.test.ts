/*
 * Plays the shop's rules through on a real game state: freight, buying with the parts that go
 * along, selling, the cart, and which part asks to be fitted. Only the toasts are replaced, by a
 * list that the tests read. Each test starts from a new game with R$ 20 000 at level 3 and changes
 * the shared `S` step by step, so the order of the calls within a test matters. Hooks and the
 * requested part live outside `S` and have to be put back separately.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { part } from "../../catalogue";
import { ganchos, S } from "../../core";
import { monta } from "../../montagem";
import { buildOf, novoJogo, passarDia, receberItem, tuneOf } from "../../save";
import { defaultTune } from "../../sim";
import {
  addCarrinho,
  compraEInstala,
  custoFrete,
  deltaCv,
  FRETE,
  ganhoDe,
  linhasDoCarrinho,
  motoboyPedido,
  noCarrinho,
  pagaCarrinho,
  pedeParaAmanha,
  planoInstalar,
  pontoDe,
  produtosDe,
  resumoItens,
  subtotal,
  tiraRepetidos,
  valorDaPeca,
  vendePeca,
} from "..";
import { novasQueServem, pecaQueChama, poePedido } from "./part-rows";
import { ganhoJuntas, pedeValeHoje, valeHoje } from "./worth-today";

const avisos: string[] = [];
// Vitest moves this above the imports. It works because `avisos` is touched only when a toast is
// shown, not when the module is made.
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));

beforeAll(monta);
beforeEach(() => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { money: 20_000, nivel: 3 });
  // Emptied in place, since the replaced toast keeps writing to this same array.
  avisos.length = 0;
});
afterEach(() => {
  // `novoJogo` isn't relied on for hooks: left behind, this one would make express freight free in
  // later tests.
  delete ganchos.vipAtivo;
});

const estoque = (): string[] => S.estoque.map(({ cat, id, pago }) => `${cat}:${id} ${pago}`);

// Normal freight is free from 800 on, hence the pair 799 and 800. The express figures follow 60
// plus 4% of the value, rounded: 2350 gives 60 + 94 = 154.
it.each([
  [799, 40, 92],
  [800, 0, 92],
  [1000, 0, 100],
  [2350, 0, 154],
  [7000, 0, 340],
])("freight of R$ %i: %i tomorrow, %i now", (valor, normal, expresso) => {
  expect([FRETE.normal.custo(valor), FRETE.expresso.custo(valor)]).toEqual([normal, expresso]);
  ganchos.vipAtivo = () => true;
  // The VIP hook frees only the express way; the normal price stays what it was.
  expect([custoFrete("normal", valor), custoFrete("expresso", valor)]).toEqual([normal, 0]);
});

describe("buying a part with what it needs", () => {
  // A function, because a plan depends on the stock and money of the moment and one test alters
  // its copy.
  const injecao = () => planoInstalar("fernao", "alim", "inj");

  it("for tomorrow: the night brings both, and the car stays as it is", () => {
    expect(pedeParaAmanha(injecao())).toBe(true);
    // The injection at 4500 brings an ECU at 2500. Their 7000 travel free by normal freight, which
    // leaves 13 000.
    expect([S.money, S.estoque, buildOf("fernao").alim]).toEqual([13_000, [], "carb"]);
    passarDia();
    expect(estoque()).toEqual(["ecu:m1 2500", "alim:inj 4500"]);
    // Both parts are now on the shelf, so the same plan has nothing left to buy.
    expect(planoInstalar("fernao", "alim", "inj").custo).toBe(0);
  });

  it("now: the courier brings them and they go on", () => {
    expect(compraEInstala("fernao", "alim", "inj", injecao())).toBe(true);
    // Express freight on 7000 is 340, so 20 000 − 7340 = 12 660. The courier's purchase doesn't
    // count as a numbered order.
    expect([S.money, S.estoque, buildOf("fernao").alim, S.pedidos]).toEqual([12_660, [], "inj", 0]);
    expect(S.pagos?.fernao).toMatchObject({ ecu: { v: 2500 }, alim: { v: 4500 } });
  });

  it("without the money nothing happens; a part refused on the way is never lost", () => {
    // One real short of the 7340 that parts and freight cost.
    S.money = 7339;
    // Null means that nothing was paid; the false further down means paid but not fitted.
    expect(compraEInstala("fernao", "alim", "inj", injecao())).toBeNull();
    expect([S.money, S.estoque, avisos]).toEqual([7339, [], ["Dinheiro insuficiente"]]);
    S.money = 9000;
    const plano = injecao();
    // Only the first step is spoilt, the purchases stay as planned. So the money is spent, the
    // fitting fails, and both parts must turn up in the stock.
    plano.passos[0] = { ...plano.passos[0], cat: "caixa", id: "forjado" };
    expect(compraEInstala("fernao", "alim", "inj", plano)).toBe(false);
    expect(estoque()).toEqual(["ecu:m1 2500", "alim:inj 4500"]);
    expect(avisos.at(-1)).toBe("As peças compradas estão no estoque.");
  });
});

it("the gain told before is the one that comes, also through the parts that go along", () => {
  const plano = planoInstalar("fernao", "alim", "inj");
  const ponto = pontoDe("fernao", buildOf("fernao"), tuneOf("fernao"));
  const antes = JSON.stringify(S);
  const ganho = ganhoDe(ponto, { cat: "alim", id: "inj" });
  expect(ganho).toBeGreaterThan(0);
  // `ganhoDe` got no plan and made its own; it has to agree with the figure from the plan made
  // here.
  expect(ganho).toBe(deltaCv("fernao", buildOf("fernao"), tuneOf("fernao"), "alim", "inj", plano));
  expect(deltaCv("fernao", buildOf("fernao"), tuneOf("fernao"), "emb", "ref")).toBeNull();
  // Working out a gain tries parts on, and none of that may reach the saved game.
  expect(JSON.stringify(S)).toBe(antes);
});

it("parts bought together are told what they bring together", () => {
  const ponto = pontoDe("fernao", buildOf("fernao"), tuneOf("fernao"));
  const pecas = Object.entries({ comando: "c270", alim: "carb2", coletorEsc: "4x2x1" }).map(([cat, id]) => ({
    cat,
    id,
  }));
  const sozinhas = pecas.reduce((soma, peca) => soma + (ganhoDe(ponto, peca) ?? 0), 0);
  // Added up one by one the parts fall short of their joint gain by more than 5 cv, so a sum can't
  // stand in for it.
  expect(ganhoJuntas(ponto, pecas)).toBeGreaterThan(sozinhas + 5);
  // A tyre beside a single power part gives no joint figure, rather than that part's own gain.
  expect(ganhoJuntas(ponto, [{ cat: "pneu", id: "slick" }, pecas[0]])).toBeNull();
});

it("sells that very unit at its condition", () => {
  receberItem({ cat: "turbo", id: "t58", cond: 73.5 });
  // A copy of the unit that claims to be another part: it must be refused and leave the turbo in
  // place.
  const item = { ...S.estoque[0], cat: "comando", id: "c290" };
  // 4800 × 0.4 × 0.735 = 1411.2, which rounds to 1410 in steps of ten; that makes the 21 410
  // below.
  expect(valorDaPeca({ cat: "turbo", id: "t58", cond: 73.5 })).toBe(Math.round((4800 * 0.4 * 0.735) / 10) * 10);
  expect(vendePeca(item)).toBe(false);
  // The array is evaluated from left to right, so the sale has happened before money and stock are
  // read.
  expect([vendePeca(S.estoque[0]), S.money, S.estoque]).toEqual([true, 21_410, []]);
});

describe("the cart", () => {
  it("holds any number of parts, but a jet, a wheel design or the trailer once", () => {
    const poe = (cat: string, id: string): void => {
      addCarrinho(cat, id);
      addCarrinho(cat, id);
    };
    poe("wg", "m07");
    poe("gp", "150");
    poe("carretinha", "prancha");
    addCarrinho("gp", "130");
    expect(S.carrinho.map(({ id, qtd }) => `${id} ${qtd}`)).toEqual(["m07 2", "150 1", "prancha 1"]);
    // Plain "added" messages are left out. The second 150 and the second trailer are already in
    // the cart, while jet 130 is refused because the player owns it.
    expect(avisos.filter((a) => !a.endsWith("no carrinho") || a.startsWith("Já"))).toEqual([
      "Já está no carrinho",
      "Já está no carrinho",
      "Você já tem",
    ]);
  });

  it("is paid once: tomorrow as one numbered order, or now into its places", () => {
    addCarrinho("wg", "m07");
    addCarrinho("wg", "m07");
    addCarrinho("gp", "150");
    // Read before paying, since paying empties the cart.
    const valor = subtotal();
    expect(pagaCarrinho("normal")).toBe(true);
    expect([S.money, S.carrinho, S.pedidos]).toEqual([20_000 - valor - FRETE.normal.custo(valor), [], 1]);
    // A quantity of two becomes two separate units in the order, which the summary groups again.
    expect(S.entregas).toMatchObject([{ dia: 2, n: 1, itens: [{ id: "m07" }, { id: "m07" }, { id: "150" }] }]);
    expect(resumoItens(S.entregas[0].itens)).toBe(`2× ${part("wg", "m07")?.nome} · 1× ${part("gp", "150")?.nome}`);
    addCarrinho("gp", "150");
    // A jet on its way can't be ordered again, so the cart stays empty and there is nothing to
    // pay.
    expect([noCarrinho("gp", "150"), avisos.at(-1), pagaCarrinho("expresso")]).toEqual([0, "Já está a caminho", false]);
    // The courier empties the order at once: the jet goes to the carburettor's own list as a
    // number, and only the two springs reach the stock.
    expect([motoboyPedido(S.entregas[0]), S.entregas, S.gic.p.includes(150), S.estoque.length]).toEqual([
      true,
      [],
      true,
      2,
    ]);
  });

  it("loses what was got elsewhere meanwhile, and what no shop sells", () => {
    addCarrinho("roda", "estrela5");
    addCarrinho("wg", "m07");
    S.rodas.push("estrela5");
    expect([tiraRepetidos(), S.carrinho, tiraRepetidos()]).toEqual([true, [{ cat: "wg", id: "m07", qtd: 1 }], false]);
    // A negative amount, a fraction and a category name that every plain object inherits: of the
    // four lines only the sound one remains.
    S.carrinho.push(
      { cat: "wg", id: "m07", qtd: -3 },
      { cat: "__proto__", id: "x", qtd: 1 },
      { cat: "emb", id: "ref", qtd: 0.5 },
    );
    expect(linhasDoCarrinho()).toHaveLength(1);
  });
});

it("every section sells only what has a price and is in the game", () => {
  // Another inherited name, which a bare lookup would find.
  expect(produtosDe("constructor")).toEqual([]);
  expect(produtosDe("asa").every(({ p }) => p.preco > 0 && !p.oculto)).toBe(true);
});

it("parts without horsepower say what they do for this car today", async () => {
  const [b, t] = [buildOf("fernao"), tuneOf("fernao")];
  const frases = async (cat: string, id: string): Promise<string> => {
    // Made anew at each call, because `b` and `t` are changed in place between the questions.
    const ponto = pontoDe("fernao", b, t);
    await new Promise<void>((pronto) => pedeValeHoje(ponto, [{ cat, id }], pronto));
    return valeHoje(ponto, { cat, id }).join(" ");
  };
  expect(await frases("emb", "ref")).toMatch(/^Hoje não muda o tempo .* ainda basta\.$/);
  expect(await frases("pneu", "slick")).toMatch(/^201 m: ganha .* na pista, ganha .* na rua\.$/);
  Object.assign(b, { turbo: "t47", wg: "m10", coletorEsc: "turbo_ferro", alim: "carb2", bomba: "alta" });
  expect(await frases("emb", "ref")).toMatch(/A de hoje só segura \d+: patina\.$/);
  Object.assign(b, { alim: "inj", ecu: "m1", bicos: "b60", turbo: "t50", ic: "front", pneu: "drag_radial" });
  // The tune has to follow the new build, or the answer would be about the old settings.
  Object.assign(t, defaultTune("fernao", b));
  expect(await frases("reserv", "cash")).toBe("Resolve hoje: falta de combustível na largada.");
});

it("one part asks to be fitted: the one that the player was sent for, else the best of its kind on the shelf", () => {
  const c = { id: "fernao", b: buildOf("fernao"), t: tuneOf("fernao") };
  for (const id of ["drag_radial", "slick"]) receberItem({ cat: "pneu", id });
  // Two tyres wait, but only one unit per category is offered.
  expect([novasQueServem(c).map(({ id }) => id), pecaQueChama(c, "pneu")]).toEqual([["slick"], "slick"]);
  poePedido("pneu", "drag_radial");
  expect([pecaQueChama(c, "pneu"), pecaQueChama(c, "comando")]).toEqual(["drag_radial", undefined]);
  // Once the requested tyre is on the car, the slick on the shelf must not ask to replace it.
  expect(pecaQueChama({ ...c, b: { ...c.b, pneu: "drag_radial" } }, "pneu")).toBeUndefined();
  // A request for a setting names no part, so no tyre calls beside it.
  poePedido("pneu", undefined, "psi");
  expect(pecaQueChama(c, "pneu")).toBeUndefined();
  // With neither part nor setting the request is cleared, which also keeps it from reaching later
  // tests.
  poePedido("pneu");
  expect(pecaQueChama(c, "pneu")).toBe("slick");

  // Who took them off for the next race isn't asked to put them on again.
  ganchos.regrasPedidas = () => ["original"];
  expect(novasQueServem(c)).toEqual([]);
  // Without rules both counts are the minimum of an empty list, Infinity, and neither exceeds the
  // other, so the slick is offered again.
  ganchos.regrasPedidas = () => [];

  // Parts of other cars lie there too: nobody makes a four-wheel drive of this one by the way.
  receberItem({ cat: "tracao", id: "awd" });
  // The new arrival changes the key of the remembered answer, so this is worked out afresh and not
  // simply repeated.
  expect(novasQueServem(c).map(({ id }) => id)).toEqual(["slick"]);
  // A spring does nothing without a turbo, and too strong a one breaks the engine that has one.
  for (const id of ["m07", "m20"]) receberItem({ cat: "wg", id });
  expect(pecaQueChama(c, "wg")).toBeUndefined();
  expect(compraEInstala("fernao", "turbo", "t50", planoInstalar("fernao", "turbo", "t50"))).toBe(true);
  // `c` still holds the build from before the turbo, so the car is read again.
  expect(pecaQueChama({ ...c, b: buildOf("fernao"), t: tuneOf("fernao") }, "wg")).not.toBe("m20");
});
