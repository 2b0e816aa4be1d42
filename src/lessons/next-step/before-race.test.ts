/*
 * Checks what the card asks for before a race or a timed goal: parts, setups, water, tyre
 * pressure, a dry day or another car. Every test starts from the same turbocharged Fernão in a new
 * save, changes one circumstance and reads the step again; when nothing stands in the way the
 * goal's own text comes back unchanged. Later tests follow plans of several parts from the first
 * advice through purchase, delivery and fitting, using the window arguments that the step's fn
 * leaves behind.
 */
import { montaSemPagina } from "../../../tools/hub-without-page";
import { beforeAll, beforeEach, expect, it } from "vitest";
import { tempoDoCarroEmPartes } from "../../career";
import { mkBuild, part } from "../../catalogue";
import { brl, deUmaVez, S } from "../../core";
import { setAgua } from "../../powertrain";
import { RIVAIS } from "../../rules";
import { buildOf, novoJogo, receberItem, tuneOf } from "../../save";
import { climaDoDia, compostoDe, mapaBase, safeTune } from "../../sim";
import type { PassoGuia } from "../../city";
import { janelaArgs } from "../../shell";
import { registrarRival } from "../../story";
import { compraEInstala, executarPlano, planoInstalar } from "../../workshop";
import { guardaPlano, type PlanoComecado, planoDe, retomaPlano, ultimoPlano } from "./begun-plan";
import { passoSemSaida } from "./blocked-step";
import { planoContra } from "./car-step";
import { contas } from "./goal-time";
import { passoDaFrente } from "./wheelie-step";

/**
 * A day of rain, which the first rain test confirms before relying on it; 54, five days earlier,
 * serves as the dry one. A change to the weather calls for another pair.
 */
const CHUVA = 59;

beforeAll(montaSemPagina);
beforeEach(() => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { money: 19_000, nivel: 2, dia: 7 });
  // No fuel reservoir is listed, so its warning comes first; tests about anything else set reserv
  // to cash to get past it.
  const pecas = { turbo: "t47", wg: "m07", alim: "carb2", comando: "c270", bomba: "eletrica", pneu: "drag_radial" };
  S.builds["fernao"] = mkBuild("fernao", pecas);
  tuneOf("fernao").parafuso = 3;
  safeTune("fernao", buildOf("fernao"), tuneOf("fernao"));
});

/**
 * Getting "Vença o Rafa" back, with nothing added, is how the tests see that no step is left.
 */
const antesDoRafa = (): string =>
  passoSemSaida<{ txt?: string }>({ txt: "Vença o Rafa" }, { tipo: "evento", ev: "racha_rafa", txt: "Vença o Rafa" })
    .txt!;

it("names what the race's card will warn of while there is time to buy it, then asks to fit it", () => {
  expect(antesDoRafa()).toMatch(/Na Internet, em Reservatório de combustível: Cash tank .*R\$ 900/);
  receberItem({ cat: "reserv", id: "cash" });
  expect(antesDoRafa()).toMatch(/Cash tank .* no estoque: instale no Cofre/);
  // Written straight into the build, without the workshop: only what is fitted matters to the card
  // here.
  buildOf("fernao").reserv = "cash";
  expect(antesDoRafa()).toBe("Vença o Rafa");
});

it("asks for a tune on the cool day on which the boost was raised, not on the hot one that breaks the engine", () => {
  buildOf("fernao").reserv = "cash";
  // One step more of ignition is enough for the warning of hot days, though today's weather is
  // left as it was. safeTune below takes it away again without any new part.
  tuneOf("fernao").ponto++;
  expect(antesDoRafa()).toMatch(/^Em dia quente o motor pode quebrar .* R\$ 500\.$/);
  safeTune("fernao", buildOf("fernao"), tuneOf("fernao"));
  expect(antesDoRafa()).toBe("Vença o Rafa");
});

it("an engine that boiled its water away gets a larger radiator, then its water", () => {
  Object.assign(buildOf("fernao"), { reserv: "cash" });
  setAgua("fernao", 0.1);
  expect(antesDoRafa()).toMatch(/^O motor ferve e joga água fora\. .*Radiador de alumínio .*R\$ 1\.400/);
  // The water is still at 0.1: the card held back the refill until the radiator that keeps it was
  // on the car.
  buildOf("fernao").radiador = "pista";
  expect(antesDoRafa()).toContain("Complete na Oficina");
});

it("waits for a dry day when only the rain takes the race away", () => {
  buildOf("fernao").reserv = "cash";
  // With the screw at 1 instead of 3 rain makes the difference: the same car gets the plain goal
  // on the dry day.
  tuneOf("fernao").parafuso = 1;
  S.dia = CHUVA;
  expect(climaDoDia(CHUVA).chuva).toBe(true);
  expect(antesDoRafa()).toMatch(/^Na chuva de hoje .* durma, que a chuva para no dia 6\d\.$/);
  S.dia = CHUVA - 5;
  expect(antesDoRafa()).toBe("Vença o Rafa");
});

it("waits for a dry day when only the rain keeps the car from a time", () => {
  buildOf("fernao").reserv = "cash";
  // Rounded up to a tenth after adding one, which leaves 0.1 to 0.2 s in hand: 8.43 gives 84.3 + 1
  // = 85.3, then 86, so 8.6. That is within reach in the dry and lost in the rain. It has to be
  // taken before S.dia moves to the rainy day.
  const seco = Math.ceil(deUmaVez(tempoDoCarroEmPartes("pista")) * 10 + 1) / 10;
  const meta = (et: number): string =>
    passoSemSaida<{ txt?: string }>({ txt: "CORRE" }, { tipo: "tempo", et, txt: "CORRE" }).txt!;
  S.dia = CHUVA;
  expect(meta(seco)).toMatch(/^Na chuva de hoje o carro faz ≈ .* durma, que a chuva para no dia 6\d\.$/);
  // Out of reach in the dry too, or within it in the rain.
  expect([meta(seco - 2), meta(seco + 5)].join()).not.toContain("chuva");
});

/** A dragster of the street, its module at so much boost, bar. */
function deArrancada(money: number, bar = 0): void {
  const motor = { bloco: "4.1r", internos: "billet6", comando: "c310", cabecote: "racing", alim: "inj", ecu: "m3" };
  const sopro = { turbo: "t98", wg: "m20", ic: "front", bomba: "promod", bicos: "b8x720", comb: "metanol" };
  const resto = {
    ign: "bobinas",
    ampIgn: "fp6",
    emb: "multi",
    cambio: "competicao",
    pneu: "drag_radial",
    lata: "cortada",
  };
  const chassi = { suspF: "regulavel", suspR: "ladder", gaiola: "b", para: "duplo", kitSeg: "completo", peso: "p60" };
  S.owned.push("imperial_cupe");
  Object.assign(S, { cur: "imperial_cupe", money, nivel: 7 });
  S.builds[S.cur] = mkBuild(S.cur, { ...motor, ...sopro, ...resto, ...chassi });
  // Object.assign hands back the tune itself, so the fill goes into the same car's boostGear, one
  // value for all its entries. safeTune comes last and sees the finished build and boost.
  Object.assign(tuneOf(S.cur), { limiter: 8200, shift: 7900 }).boostGear.fill(bar);
  safeTune(S.cur, buildOf(S.cur), tuneOf(S.cur));
}

it("a gearbox that may break in the next run gets less torque where no stronger one can be paid", () => {
  deArrancada(2000, 3.9);
  const passo = antesDoRafa();
  expect(passo).toMatch(/^O câmbio não aguenta essa força\. Baixe a pressão alvo para no máximo 3,\d bar\.$/);
  // The limit is read from the card's own words, "3,4" becoming 3.4, and set on the car: whoever
  // obeys must not be warned of the gearbox again.
  tuneOf(S.cur).boostGear.fill(Number(/3,\d/.exec(passo)![0].replace(",", ".")));
  expect(antesDoRafa()).not.toContain("câmbio");
  // Same boost, more money: the danger is now answered with a stronger gearbox instead of less
  // pressure.
  S.money = 50_000;
  tuneOf(S.cur).boostGear.fill(3.9);
  expect(antesDoRafa()).toMatch(/^O câmbio não aguenta essa força\. Na Oficina, em Câmbio/);
});

it("a front that rises too far is kept down before a race on the track: by the mechanic, or by a bar", () => {
  deArrancada(50_000);
  Object.assign(tuneOf(S.cur), { psi: 20, largada: 6500, twostep: 5200 });
  // Asks passoDaFrente directly, so that no other advice for this car can come before it; no step
  // counts as an empty text.
  const antes = (local: "pista" | "rua"): string => passoDaFrente({ local, regras: "livre" })?.txt ?? "";
  expect(antes("pista")).toMatch(/^A frente sobe demais, .* acerta a suspensão por R\$/);
  expect(antes("rua")).toBe("");
  // With drag suspension at both ends the mechanic's setup is no longer the answer, and the bar is
  // named instead.
  Object.assign(buildOf(S.cur), { suspF: "drag", suspR: "drag" });
  expect(antes("pista")).toMatch(/^A frente sobe demais, .* em Wheelie bar: /);
  buildOf(S.cur).barra = "ajustavel";
  expect(antes("pista")).toBe("");
});

it("asks for what was bought for the engine and still lies in the garage: the pump, then the jet", () => {
  const b = buildOf("fernao");
  b.reserv = "cash";
  receberItem({ cat: "bomba", id: "alta" });
  expect(antesDoRafa()).toMatch(/^Bomba de alta vazão .* no estoque: instale no Cofre/);
  b.bomba = "alta";
  expect(antesDoRafa()).toBe("Vença o Rafa");
  const t = tuneOf("fernao");
  const certo = t.gic;
  // Both sizes are owned and the one 30 larger is fitted, so the better jet costs nothing and the
  // card asks only for the swap.
  S.gic.p = [certo, certo + 30];
  t.gic = certo + 30;
  expect(antesDoRafa()).toBe("Um gicleur menor rende mais: troque no Cofre, você tem um na caixinha.");
});

it("leads to the shop once for a whole plan, and to the race once all of it is on the car", () => {
  const o = { tipo: "evento", ev: "racha_rafa", txt: "Vença o Rafa" } as const;
  const passo = (): Partial<PassoGuia> => passoSemSaida<Partial<PassoGuia>>({ txt: o.txt }, o);
  // Weaker tyres, wastegate and camshaft make room for a plan of more than one part, which the
  // test needs.
  const b = Object.assign(buildOf("fernao"), { reserv: "cash", pneu: "radial", wg: "m05", comando: "original" });
  safeTune("fernao", b, tuneOf("fernao"));
  registrarRival("rafa", false);
  S.derrotas = { rafa: { n: 1, falta: 0.5, podia: 11 } };

  const { txt, fn } = passo();
  fn!();
  // The step's fn leaves the shopping list as "cat:id" strings. Their prices must add up to the
  // sum that the card named, or the player would be sent shopping with the wrong amount.
  const pecas = (janelaArgs["pecas"] as string[]).map((peca) => peca.split(":"));
  const custo = pecas.reduce((soma, [cat, id]) => soma + part(cat, id)!.preco, 0);
  expect(pecas.length).toBeGreaterThan(1);
  expect(txt).toContain(`${brl(custo)} em peças`);

  // planoInstalar is asked again for each part, since every one fitted changes the build that the
  // next goes onto.
  for (const [cat, id] of pecas) expect(compraEInstala("fernao", cat, id, planoInstalar("fernao", cat, id))).toBe(true);
  // Without this the free advice on tyre pressure could come up in place of the race.
  tuneOf("fernao").psi = compostoDe(b.pneu).ideal;
  expect(passo().txt).not.toContain("R$");
  // A worse start since is no reason to ask for more; another defeat is.
  S.reacoes = Array.from({ length: 8 }, () => 0.28);
  expect(passo().txt).not.toContain("R$");
  // A finished plan sends the player to race only while the number of defeats is the one it was
  // made with; going from 1 to 2 opens the shop again.
  S.derrotas = { rafa: { n: 2, falta: 0.5, podia: 10.5 } };
  expect(passo().txt).toContain("R$");
});

it("what was ordered goes on before anybody pays for what half of it did to the engine", () => {
  const id = "fernao_perua";
  Object.assign(S, { owned: [id], cur: id, money: 60_000, nivel: 7 });
  S.builds[id] = mkBuild(id, { comando: "c270" });
  safeTune(id, buildOf(id), tuneOf(id));
  receberItem({ cat: "bomba", id: "eng" });
  const o = { tipo: "tempo", et: 7, txt: "CORRE" } as const;
  const passo = (): Partial<PassoGuia> => passoSemSaida<Partial<PassoGuia>>({ txt: o.txt }, o);
  passo().fn!();
  // Kept before the loop, because each later fn writes its own arguments into janelaArgs.
  const pecas = janelaArgs["pecas"] as string[];
  for (const cat of ["ecu", "alim", "bicos"]) expect(pecas.join()).toContain(`${cat}:`);
  for (const [cat, peca] of pecas.map((p) => p.split(":"))) receberItem({ cat, id: peca });
  // Runs once for each part ordered, but the card chooses which goes on next. Any advice to pay
  // for something in between fails the test, even while the engine is half converted.
  for (const _ of pecas) {
    const { txt, fn } = passo();
    expect(txt).toContain("no estoque: instale no Cofre");
    fn!();
    const { sel, peca } = janelaArgs;
    expect(executarPlano(id, planoInstalar(id, String(sel), String(peca)))).toBe(true);
  }
});

/**
 * Stores a plan under "car|goal" with made-up cost and empty words; mais goes last, so it can
 * replace the goal time of 1 s or add derrotas and comprado.
 */
function plano(chave: string, pecas: readonly string[], mais?: Partial<PlanoComecado>): void {
  const r = {
    plano: "",
    pecas: pecas.map((p) => ({ cat: p.split(":")[0], id: p.split(":")[1] })),
    custo: 100,
    rende: 1,
  };
  const fala = { plano: () => "", paraQue: () => "", ainda: "", comAcerto: "", semSaida: "" };
  guardaPlano(chave, { r, alvo: 1, fala: () => fala, ...mais });
}

it("a car goes by one plan: a newer one that wants another part ends it, and no rule is broken for it", () => {
  const falta = (regras: string): string | undefined =>
    ultimoPlano({ local: "pista", regras })
      ?.r.pecas.map(({ cat, id }) => `${cat}:${id}`)
      .join();
  plano("fernao|Rafa", ["wg:m14", "emb:cer"]);
  plano("fernao|Kelly", ["pneu:slick", "turbo:t67", "emb:cer"]);
  // Both plans want the same clutch, so they live side by side and the newer one speaks. Under
  // street rules the slick and the t67 drop out of what is missing, and only the clutch is left.
  expect([falta("livre"), falta("street")]).toEqual(["pneu:slick,turbo:t67,emb:cer", "emb:cer"]);
  retomaPlano("fernao|Rafa");
  expect(falta("livre")).toBe("wg:m14,emb:cer");
  plano("fernao|Valdir", ["wg:m10"]);
  // wg:m10 contradicts the wg:m14 of the plan resumed above, which is therefore deleted and not
  // just moved back.
  expect([planoDe("fernao|Rafa"), falta("livre")]).toEqual([undefined, "wg:m10"]);
});

it("a plan is on the car and will do: tyre pressure, which costs nothing, comes before the race all the same", () => {
  const b = Object.assign(buildOf("fernao"), { reserv: "cash" });
  const contraORafa = planoContra(RIVAIS["rafa"].nome, { local: "rua", regras: "livre" });
  // The key must be built with planoContra, as the card does, or the plan isn't found. Its part is
  // already on the car, and a goal of 20 s is slow enough to count as reached.
  plano(`fernao|${contraORafa}`, ["pneu:drag_radial"], { alvo: 20, derrotas: 0 });
  tuneOf("fernao").psi = compostoDe(b.pneu).ideal;
  expect(antesDoRafa()).toBe("Vença o Rafa");
  tuneOf("fernao").psi += 8;
  expect(antesDoRafa()).toMatch(/^Calibragem /);
});

it("whoever changes cars to build one for a race isn't sent back to the one that may enter today", () => {
  const o = { tipo: "camp", camp: "c27_promod", txt: "Vença" } as const;
  const passo = (): string | undefined => passoSemSaida<{ txt?: string }>({}, o).txt;
  Object.assign(S, { owned: ["imperial_cupe", "bravio"], cur: "bravio", money: 900_000, nivel: 7 });
  S.builds["imperial_cupe"] = mkBuild("imperial_cupe", { chassi: "promod" });
  expect(passo()).toMatch(/^Essa é com o Imperial/);
  // No part of it is owned yet; comprado alone makes the plan count as begun, and that keeps the
  // card with the current car.
  plano("bravio|Valdir", ["chassi:promod"], { comprado: true });
  expect(passo()).toMatch(/Na Oficina, em Chassi e estrutura: .*Pacote ProMod/);
});

it("injectors of the shelf end a danger for nothing: nobody pays for a setup, though the car is no quicker with them", () => {
  const id = "chevette";
  Object.assign(S, { owned: [id], cur: id, money: 100, nivel: 7 });
  S.builds[id] = mkBuild(id, {
    turbo: "t47",
    alim: "inj",
    ecu: "m3",
    bicos: "b24",
    bomba: "eletrica",
    cabecote: "preparado",
  });
  mapaBase(id, buildOf(id), tuneOf(id));
  expect(antesDoRafa()).toMatch(/^Faltam R\$ 600 para o acerto na Pistarra/);
  // A part in stock that ends the danger goes before a paid setup, even where it brings no speed.
  receberItem({ cat: "bicos", id: "b36" });
  expect(antesDoRafa()).toMatch(/pode quebrar .* Bicos de 36 lb\/h no estoque: instale no Cofre/);
});

it("waits for parts on their way that will do: no whole stage is sold before they come", () => {
  Object.assign(buildOf("fernao"), { reserv: "cash", alim: "carb", comando: "original" });
  safeTune("fernao", buildOf("fernao"), tuneOf("fernao"));
  tuneOf("fernao").psi = compostoDe("drag_radial").ideal;
  const lugar = { local: "rua", regras: "livre" } as const;
  // Nobody reaches 1 s: this first call is only there for agora, today's time, read before the
  // delivery is entered.
  const { agora } = deUmaVez(contas(lugar, 1));
  const pecas = [
    { cat: "alim", id: "carb2" },
    { cat: "comando", id: "c270" },
  ];
  S.entregas = [{ dia: 8, itens: pecas }] as typeof S.entregas;
  // The goal is 0.05 s below today's time, say 7.15 for a car that runs 7.20. The parts due on day
  // 8 must be the one answer, at cost 0, with nothing more to buy beside them.
  expect(deUmaVez(contas(lugar, agora - 0.05)).reforcos).toEqual([{ pecas, custo: 0, rende: 1 }]);
});

it("names the garage's quicker car to whoever sits in one that is far too slow", () => {
  buildOf("fernao").reserv = "cash";
  // A dragster is quicker still, and may not run on the street.
  S.owned.push("polux", "flecha");
  S.builds["polux"] = mkBuild("polux");
  S.cur = "polux";
  expect(antesDoRafa()).toMatch(/^Essa é com o Fernão 1\.6: troque de carro/);
  const puxada = { tipo: "dyno", cv: 100, txt: "PUXE" } as const;
  const passo = (): string | undefined => passoSemSaida<{ txt?: string }>({ txt: puxada.txt }, puxada).txt;
  expect(passo()).toMatch(/^Essa é com o Fernão 1\.6: troque de carro/);
  // Once in the car that was named, the player gets the plain goal and isn't sent on to a third
  // one.
  S.cur = "fernao";
  expect(passo()).toBe("PUXE");
});
