/*
 * Plays the step guide as a player would and checks where it leads. Tests write a car, money and
 * level straight into the shared `S`, ask for the next step and compare its Portuguese sentence.
 * Two of them loop: ask, carry the step out with `fazOQueDiz`, ask again, until the answer is
 * null. That helper finds its orders in the sentence and in the shop's list, so new wording in the
 * guide can break it as well as the expectations.
 */
import { montaSemPagina } from "../../../tools/hub-without-page";
import { beforeAll, beforeEach, expect, it } from "vitest";
import { mkBuild, type Peca, PARTS } from "../../catalogue";
import { deUmaVez, S, type Tune } from "../../core";
import { capacidadeCx, picoDeTorque } from "../../powertrain";
import { tempoRolandoEmPartes } from "../../events";
import { foraDaDistancia } from "../../race";
import { rivalDe, type RivalDoTicket } from "../../rules";
import { buildOf, novoJogo, tuneOf } from "../../save";
import { acertoSuspMecanico, safeTune } from "../../sim";
import { janelaArgs } from "../../shell";
import { registrarRival } from "../../story";
import { compraEInstala, planoInstalar } from "../../workshop";
import { foraDaRegra } from "./blocked-step";
import { cambioQueAguenta } from "./other-dangers";
import { pecasQueAjudam, tempoCom } from "./quicker-car";
import { passoDaVistoria, passoDoRival, passoDoTempo, type ProvaDoPasso } from "./quicker-rival";
import { type Entrada, pecasDoPasso } from "./ways";

beforeAll(montaSemPagina);
// Tests change `S` directly, so a new game has to come before each of them.
beforeEach(() => novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} }));

/** Buys and fits all that the shop shows for a step, or what lies ready. */
function fazOQueDiz({ txt: passo = "", fn }: Entrada): void {
  // The setting is read from the sentence itself: "wastegate para 4" puts 4 into `parafuso`.
  const voltas = /wastegate para (\d)/.exec(passo);
  if (voltas) tuneOf(S.cur).parafuso = +voltas[1];
  // A step about the setup buys nothing, hence the early return. The result of `safeTune` isn't
  // stored, so this counts on the tune being changed in place.
  if (voltas || passo.includes("acerto no ponto")) {
    safeTune(S.cur, buildOf(S.cur), tuneOf(S.cur));
    return;
  }
  if (passo.includes("mecânico do Cofre")) {
    acertoSuspMecanico(S.cur, buildOf(S.cur), tuneOf(S.cur), { piloto: "assistido" });
    return;
  }
  // Must go before `fn` runs, or a list left by an earlier step could pass for this one's.
  delete janelaArgs["pecas"];
  fn?.();
  const naLoja = pecasDoPasso();
  // Either the shop's list holds the part as `cat:id`, or the sentence names it with a price or as
  // in stock. The colon before and the "(R$" after keep a short name from matching inside a longer
  // one.
  const diz = (cat: string, { id, nome }: Peca): boolean =>
    naLoja.includes(`${cat}:${id}`) || [`: ${nome} (R$`, `${nome} no estoque`].some((como) => passo.includes(como));
  for (const [cat, pecas] of Object.entries(PARTS))
    for (const p of pecas)
      if (diz(cat, p)) {
        const { id, nome } = p;
        // The plan is made anew for each part, because the one before may have changed the build.
        // A refused purchase fails here under the part's name.
        expect(compraEInstala(S.cur, cat, id, planoInstalar(S.cur, cat, id)), nome).toBe(true);
      }
}

/**
 * The order matters: the guide takes the last rival who won, and before any defeat it starts from
 * the end, here with Kelly.
 */
const COPA: ProvaDoPasso = {
  local: "pista",
  regras: "street",
  copa: "Copa Street",
  rivais: [["galego"], ["marcao"], ["kelly"]],
};

it("who lost against a quicker car is led, part by part, to one that passes it", { timeout: 120_000 }, () => {
  S.money = 60_000;
  S.nivel = 3;
  const pecas = { turbo: "t47", wg: "m07", alim: "carb2", comando: "c290", pneu: "drag_radial", peso: "p60" };
  S.builds["fernao"] = mkBuild("fernao", { ...pecas, volante: "leve", ecu: "m1", coletorEsc: "turbo_tub4" });
  // It takes twice her time: nobody has to lose first to hear of it.
  expect(passoDoRival(COPA)!.txt).toMatch(/^Para vencer Kelly Nitro/);
  registrarRival("kelly", false);
  const ditos: string[] = [];
  for (let passo = passoDoRival(COPA); passo; passo = passoDoRival(COPA)) {
    ditos.push(passo.txt!);
    // Stops a guide that never finishes: 24 steps pass, the 25th fails and lists all that was
    // said.
    expect(ditos.length, ditos.join("\n")).toBeLessThan(25);
    // Taken as text, since build and tune may be changed in place and the same object would equal
    // itself.
    const carro = (): string => JSON.stringify([buildOf(S.cur), tuneOf(S.cur)]);
    const antes = carro();
    fazOQueDiz(passo);
    // Advice that leaves the car as it was would come back for ever.
    expect(carro(), passo.txt).not.toBe(antes);
  }
  expect(ditos[0]).toContain("Kelly Nitro (Copa Street, ≈ 8,9");
  expect(S.money).toBeGreaterThan(0);

  // The sums are won, but not by somebody who drives like that.
  S.deixados = [0.4, 0.3, 0.5];
  expect(passoDoRival(COPA)?.txt).toBeTruthy();
});

it("a part bought earlier is fitted before the guide names another plan", () => {
  S.money = 60_000;
  S.nivel = 7;
  registrarRival("galego", false);
  S.estoque.push({ cat: "peso", id: "p60", cond: 100 });
  // Anchored at the start: the part in stock has to open the sentence, though money and level
  // would allow other plans.
  expect(passoDoRival(COPA)!.txt).toMatch(/^Alívio leve.* no estoque: instale/);
});

it("ballast that another race asked for comes out again", () => {
  registrarRival("galego", false);
  tuneOf(S.cur).lastro = 120;
  const racha: ProvaDoPasso = { local: "pista", regras: "livre", rivais: [["galego"]] };
  expect(passoDoRival(racha)!.txt).toMatch(/^Tire o lastro/);
  tuneOf(S.cur).lastro = 0;
  expect(passoDoRival(racha)!.txt).not.toMatch(/lastro/);
});

it("a car too quick for its safety parts is sent to buy them before the race", () => {
  // The car of a new game passes, so the objection below comes from the car put in its place.
  expect(passoDaVistoria(COPA)).toBeNull();
  const { car, b, t } = rivalDe("marcao2");
  S.owned.push(car);
  S.cur = car;
  // A copy, because the safety parts are written into this build further down.
  S.builds[car] = { ...b, kitSeg: "nao", gaiola: "nao" };
  S.tunes[car] = t!;
  S.money = 20_000;
  expect(passoDaVistoria(COPA)?.txt).toMatch(/^A vistoria desclassifica: .*Kit de segurança/);
  // The inspection's answer is kept under a key made from build and tune, so these parts lead to a
  // new check.
  Object.assign(buildOf(car), { kitSeg: "completo", gaiola: "b", para: "duplo" });
  expect(passoDaVistoria(COPA)).toBeNull();
});

it("a gearbox that is only worn is no reason for another one, and hides no other advice", () => {
  const id = S.cur;
  const motor = { bloco: "2.0", internos: "billet4", comando: "c290", alim: "inj", ecu: "m3", comb: "metanol" };
  const sopro = {
    turbo: "t72",
    wg: "m20",
    ic: "front",
    bicos: "b8x160",
    bomba: "promod",
    ign: "bobinas",
    ampIgn: "fp4",
  };
  const b = (S.builds[id] = mkBuild(id, { ...motor, ...sopro, cambio: "competicao" }));
  const com = (bar: number): Tune => safeTune(id, b, { ...tuneOf(id), boostGear: Array<number>(5).fill(bar) });
  S.cond[id] = { caixa: 20 };
  // Torque that the worn one doesn't take, and a new one does.
  const t = [0, 2.4, 2.8, 3.2, 3.6, 4].map(com).find((acerto) => {
    // Without a third argument the capacity is that of the worn gearbox, at 20; with 100 it is
    // that of a new one. The boost is searched for, not fixed, so that the torque falls between
    // the two.
    const nm = picoDeTorque(id, b, acerto);
    return nm > capacidadeCx(id, b) && nm <= capacidadeCx(id, b, 100);
  });
  expect(deUmaVez(cambioQueAguenta(id, { b, t: t! }))).toBeNull();
});

it("a time out of reach: what the car runs and lacks is said ahead of the parts and of the money for them", {
  timeout: 120_000,
}, () => {
  const diz = (dificuldade: string, money: number): string => {
    Object.assign(S, { dificuldade, money, nivel: 4 });
    return passoDoTempo(7.8, { local: "pista", regras: "livre" })!.txt!;
  };
  // On "facil" the sentence gives the car's own time beside the goal; on "normal", below, it names
  // the goal alone.
  expect(diz("facil", 50_000)).toMatch(
    /^O carro faz ≈ 1\d,\d\d s e a meta é 7,80 s: falta potência ou tração\. Para chegar /,
  );
  expect(diz("normal", 0)).toMatch(
    /^Pelas contas do Seu Zé, o carro ainda não chega na meta de 7,80 s: falta potência ou tração\. Faltam R\$ /,
  );
});

it("who would win from the line hears what is missing on the move, and gets there", { timeout: 120_000 }, () => {
  const { car, b, t } = rivalDe("vitor21");
  Object.assign(S, { owned: [car], cur: car, money: 600_000, nivel: 5 });
  S.builds[car] = b;
  S.tunes[car] = t;
  const parado: ProvaDoPasso = { local: "rua", regras: "livre", rivais: [["lazaro20", 6.3]] };
  // `soPiloto` would silence advice before a first defeat, but not in a rolling race.
  const rolando: ProvaDoPasso = { ...parado, rolando: true, soPiloto: true };
  expect(passoDoRival(parado)).toBeNull();
  const corre = (r: RivalDoTicket): number => deUmaVez(tempoRolandoEmPartes(r, { local: "rua" }));
  // Reads build and tune at every call, so after the loop it times the car with its new parts.
  const meu = (): number => corre({ nome: "", car, b: buildOf(car), t: tuneOf(car) });
  const ditos: string[] = [];
  for (let passo = passoDoRival(rolando); passo; passo = passoDoRival(rolando)) {
    ditos.push(passo.txt!);
    expect(ditos.length, ditos.join("\n")).toBeLessThan(15);
    fazOQueDiz(passo);
  }
  expect(ditos[0]).toContain("Kit 4x4");
  // The rival's run is measured here as it is, without the scaling to his story time of 6.3 s that
  // the guide applies.
  expect(meu()).toBeLessThan(corre(rivalDe("lazaro20")));
});

it("a ProMod changes its final drive for the quarter mile, and runs half of it with less boost", {
  timeout: 120_000,
}, () => {
  const forte = { turbo: "bi98", wg: "m07", comb: "nitrometano", bicos: "b8x720", bomba: "promod", dif: "i456" };
  const segura = { gaiola: "b", para: "duplo", kitSeg: "completo" };
  Object.assign(S, { owned: ["fernao", "bravio"], cur: "bravio", nivel: 7, money: 100_000 });
  // Later spreads win: the strong engine and the safety parts replace what the rival's build had
  // there.
  S.builds["bravio"] = mkBuild("bravio", { ...rivalDe("vitor27").b, ...forte, ...segura });
  const solta = { ...tuneOf("bravio"), final: 4.56, boostGear: [2, 2, 2, 2, 2] };
  S.tunes["bravio"] = safeTune("bravio", buildOf("bravio"), solta);
  const longa = { local: "pista", regras: "livre", dist: 402 } as const;
  const m = { b: buildOf("bravio"), t: tuneOf("bravio") };
  // The car's present time over 402 m is the mark that a part has to beat.
  const ajudam = deUmaVez(pecasQueAjudam("bravio", m, longa, deUmaVez(tempoCom(m.b, m.t, longa))));
  expect(ajudam.flatMap(({ pecas }) => pecas)).toContainEqual(expect.objectContaining({ cat: "dif", id: "i308" }));
  const curta = { local: "pista", regras: "livre" } as const;
  // Makes sure that the car really is barred from 201 m before the advice about it is checked.
  expect(foraDaDistancia("bravio", 201, "pista")).toBeTruthy();
  expect(foraDaRegra(curta)?.txt).toMatch(/^Acima de 3\.500 cv o carro só corre 402 m\. Baixe a pressão/);
});
