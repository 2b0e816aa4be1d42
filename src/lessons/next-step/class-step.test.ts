/*
 * Plays the advice on classes and cars through as a player would: a case fits out a car in the
 * shared state `S`, asks for the next step, and checks its sentence or what the car does once the
 * sentence has been followed. The steps are recognised by their Portuguese wording, so rewording
 * one in the step modules breaks the patterns here. Cases overwrite money, level, garage and
 * builds freely, because a new game starts before each of them. The search and the predicted times
 * run for real, which is why the long walks get a two-minute limit.
 */
import { fazOQueDiz } from "../../../tools/card-follower";
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { mkBuild, PARTS } from "../../catalogue";
import { S } from "../../core";
import { MOLDES_CBA, temporadaDe } from "../../events";
import { monta } from "../../montagem";
import { bloqueios } from "../../race";
import { REGRAS } from "../../rules";
import { buildOf, novoJogo, receberItem, tuneOf } from "../../save";
import { predictET, safeTune } from "../../sim";
import { classeDoCarro } from "../../story";
import { compraAgora, compraEInstala, pecasDe, planoInstalar } from "../../workshop";
import { passoSemSaida } from "./blocked-step";
import { passoDaCategoria, passoDaClasse } from "./class-step";

// Vitest hoists both mocks above the imports, so the game's modules already load with a silent
// toast and with canvas elements that need no page.
vi.mock("../../shell/ui/toasts", () => ({ toast() {} }));
vi.mock("../../platform/canvas/elements", async (original) =>
  (await import("../../../tools/without-page")).elementosSemPagina(await original()),
);

beforeAll(monta);
beforeEach(() => novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} }));

/**
 * Without `cats` and `pos` the search takes in each class that has a template, and asks for a
 * podium place.
 */
const CBA = { txt: "Suba ao pódio em uma etapa do Brasileiro" };

/**
 * The group catches the class's display name, such as DT-B, not its key in `REGRAS`.
 */
const PASSA = /O seu carro passa na ([\w-]+) \(tempo típico/;

/** Does what the steps say until the car passes; what they said. */
function ateQuePasse(cba: Parameters<typeof passoDaClasse>[0]): string[] {
  const id = S.cur;
  const ditos: string[] = [];
  // Nothing has been said at first, so at least one step is asked for; the last entry returned is
  // the sentence that matched.
  while (!PASSA.test(ditos.at(-1) ?? "")) {
    // No step counts as an empty sentence, so a dead end runs into the limit of 20 and the failure
    // prints all that was said.
    const { txt = "" } = passoDaClasse(cba) ?? {};
    ditos.push(txt);
    expect(ditos.length, ditos.join("\n")).toBeLessThan(20);
    const carro = { id, b: buildOf(id), t: tuneOf(id), cliente: false };
    // The follower stands on the left of `&&` so that it acts on each sentence, also on those that
    // have nothing to do with boost.
    const sobe = fazOQueDiz(carro, txt) && /wastegate para|pressão alvo/.test(txt);
    if (sobe || txt.includes("acertam por")) safeTune(id, carro.b, carro.t);
    // A part's name counts only between the separators of a shopping list, so one that is merely
    // the beginning of a longer name isn't bought along with it.
    for (const [cat, pecas] of Object.entries(PARTS))
      for (const p of pecas)
        if ([": ", " + "].some((antes) => [" (R$", " + ", " e mais "].some((d) => txt.includes(antes + p.nome + d)))) {
          if (cat === "caixa") compraAgora(id, p.id);
          else expect(compraEInstala(id, cat, p.id, planoInstalar(id, cat, p.id)), p.nome).toBe(true);
        }
  }
  return ditos;
}

it("leads the festival's winner into a class of the national series", { timeout: 120_000 }, () => {
  Object.assign(S, { money: 80_000, nivel: 5 });
  const id = S.cur;
  S.builds[id] = mkBuild(id, {
    ...{ bloco: "1.8", comando: "c290", alim: "inj", ecu: "m3", turbo: "t58", wg: "m14", ic: "front", bicos: "b80" },
    ...{ bomba: "dupla", comb: "etanol", ign: "bobinas", emb: "cer", cambio: "competicao", pneu: "slick", peso: "p60" },
    ...{ internos: "forj4", kitSeg: "basico", cabecote: "preparado", suspF: "drag" },
    // Only the fastest class allows it, and it comes off for nothing.
    barra: "sim",
  });
  safeTune(id, buildOf(id), tuneOf(id));
  const ditos = ateQuePasse(CBA);
  // What would break the engine comes first.
  const [alcance] = ditos.filter((d) => !/não dão conta|foge da bomba/.test(d));
  expect(alcance, ditos.join("\n")).toMatch(/^Ao seu alcance está a DT-. .*: faltam R\$ /);
  // Who began to buy for one class isn't sent to another.
  expect(new Set(ditos.flatMap((d) => /DT-./.exec(d)?.[0] ?? [])).size, ditos.join("\n")).toBe(1);
  // Translates the display name back into its key, which is what `bloqueios` takes.
  const classe = Object.keys(REGRAS).find((cat) => REGRAS[cat].nome === PASSA.exec(ditos.at(-1)!)![1])!;
  // The advice and the gate of the race must agree: a car said to pass has nothing that blocks it.
  expect(bloqueios(classe, 201, "pista")).toEqual([]);
});

it("whoever has the parts of a class's drivers is told what sets them up, and runs as they do", {
  timeout: 120_000,
}, () => {
  const { carros, b } = MOLDES_CBA["tta"];
  const [id] = carros;
  S.owned.push(id);
  Object.assign(S, { cur: id, money: 100_000, nivel: 7 });
  // With the template's own parts fitted, what remains is mostly setting up: from over 5.8 s to
  // under 5.3 s, at least half a second.
  S.builds[id] = mkBuild(id, { ...b, kitSeg: "completo" });
  safeTune(id, buildOf(id), tuneOf(id));
  const agora = (): number => predictET(id, buildOf(id), tuneOf(id), "pista").et;
  expect(agora()).toBeGreaterThan(5.8);
  const ditos = ateQuePasse({ ...CBA, cats: ["tta"] }).join("\n");
  for (const oQue of ["Amplificador de centelha", "pressão alvo"]) expect(ditos).toContain(oQue);
  expect(agora(), ditos).toBeLessThan(5.3);
});

it("ballast behind the driven wheels is put over them before the fee is paid", () => {
  const [id] = MOLDES_CBA["dtc"].carros;
  Object.assign(S, { owned: [id], cur: id, money: 100_000, nivel: 7 });
  S.builds[id] = mkBuild(id, { ...MOLDES_CBA["dtc"].b, kitSeg: "completo" });
  const t = safeTune(id, buildOf(id), tuneOf(id));
  const passo = (): string => passoDaClasse({ ...CBA, cats: ["dtc"] })?.txt ?? "";
  const et = (): number => predictET(id, buildOf(id), t, "pista").et;
  // Ballast that isn't at the front of a front-wheel-drive car is reported as missing there, even
  // when the weight itself is enough. `et` reads the same `t` that the follower changes, so it
  // sees the move.
  t.lastro = 100;
  const atras = et();
  expect(passo()).toMatch(/^Para a DT-C .* falta peso na frente/);
  fazOQueDiz({ id, b: buildOf(id), t, cliente: false }, passo());
  expect(et()).toBeLessThan(atras - 0.2);
  expect(passo()).not.toContain("falta peso");
});

it("a podium is one of three places, and a win takes a car for the quickest driver", () => {
  const [id] = MOLDES_CBA["dtb"].carros;
  Object.assign(S, { owned: [id], cur: id, money: 100_000, nivel: 7 });
  S.builds[id] = mkBuild(id, { ...MOLDES_CBA["dtb"].b, comando: "c270", kitSeg: "completo" });
  const { et } = predictET(id, buildOf(id), safeTune(id, buildOf(id), tuneOf(id)), "pista");
  const { pilotos } = temporadaDe("dtb");
  /** So many of its drivers are quicker than the car. */
  const passo = (pos: number, rapidos: number): string => {
    // With two quicker drivers the third time is `et` + 0.5, which leaves room for a podium; with
    // three it is `et` - 0.1, out of reach. For a win a single quicker driver is enough to fail.
    for (const [i, p] of pilotos.entries()) p.et = et + (i < rapidos ? -0.1 : 0.5);
    // The stage is part of the key under which `procura` remembers its answer, and the drivers'
    // times aren't: without this the second call would get the first one's result.
    S.temporada!["dtb"].etapa++;
    return passoDaClasse({ ...CBA, cats: ["dtb"], pos })?.txt ?? "";
  };
  expect(passo(3, 2)).toMatch(PASSA);
  for (const [pos, rapidos] of [
    [3, 3],
    [1, 1],
  ])
    expect(passo(pos, rapidos)).not.toMatch(PASSA);
});

it("a class costs what its engine drinks too: nobody fits the turbo of the shelf who can't pay for its injectors", () => {
  const { carros, b } = MOLDES_CBA["ttb"];
  const [id] = carros;
  const semTurbo = { turbo: "none", ic: "none", alim: "itb6", comb: "nitrometano" };
  Object.assign(S, { owned: [id], cur: id, money: 5000, nivel: 7 });
  S.builds[id] = mkBuild(id, { ...b, ...semTurbo, cabecote: "racing", bomba: "eng", ampIgn: "fp6" });
  safeTune(id, buildOf(id), tuneOf(id)).boostGear.fill(2.4);
  // These four parts are already the player's, so the money asked for below is for what the engine
  // needs besides them.
  for (const cat of ["turbo", "ic", "alim", "comb"]) receberItem({ cat, id: pecasDe(mkBuild(id, b))[cat]! });
  const passo = (): string => passoDaClasse({ ...CBA, cats: ["ttb"] })?.txt ?? "";
  expect(passo()).toMatch(/^Faltam R\$ .* para entrar na TT-B/);
  S.money = 50_000;
  expect(passo()).toMatch(/^Ao seu alcance está a TT-B .* em peças/);
});

it("a car that the inspection lets in, and whose power puts it into a higher class, gets less boost", () => {
  const id = S.cur;
  Object.assign(S, { money: 100_000, nivel: 7 });
  const forte = { turbo: "t98", bicos: "b720", bomba: "eng", internos: "billet4", ampIgn: "fp4", kitSeg: "completo" };
  S.builds[id] = mkBuild(id, { ...MOLDES_CBA["dtb"].b, ...forte, correia: "competicao" });
  // Set before `safeTune`, which then works from this high boost.
  tuneOf(id).boostGear.fill(4);
  safeTune(id, buildOf(id), tuneOf(id));
  const passo = (): string => passoDaCategoria({ cats: ["DT-C", "DT-B"] })?.txt ?? "";
  expect(passo()).toMatch(/^Com a potência de hoje .* está na DT-A\. Baixe a pressão alvo/);
  expect(fazOQueDiz({ id, b: buildOf(id), t: tuneOf(id), cliente: false }, passo())).toBe(true);
  // The empty sentence means that no step is left: the car's power now puts it into DT-B, one of
  // the two classes asked for.
  expect([passo(), classeDoCarro(id)]).toEqual(["", "DT-B"]);
});

it("names another car where no part helps", () => {
  S.owned.push("chevette");
  S.cur = "chevette";
  Object.assign(S, { money: 80_000, nivel: 5 });
  const diz = (ev: string): string | undefined =>
    passoSemSaida<{ txt?: string }>({}, { tipo: "evento", ev, txt: "Vença" }).txt;
  for (const ev of ["classicos_beto", "e26_juninho"]) expect(diz(ev), ev).toMatch(/^Essa é com o Fernão/);
  expect(passoSemSaida<{ txt?: string }>({}, { tipo: "categoria", cats: ["DT-C"], txt: "" }).txt).toMatch(
    /^Essa é com o Fernão/,
  );
  S.owned.push("flecha");
  S.cur = "flecha";
  expect(diz("racha_rafa")).toMatch(/^Essa é com o /);
  S.cur = "chevette";
  // Leaves just the car in use, so the one that is named has to be bought and the sentence must
  // add the dealer's price.
  S.owned = ["chevette"];
  for (const ev of ["classicos_beto", "e26_juninho"])
    expect(diz(ev), ev).toMatch(/^Essa é com o Fernão .*: a Concessionária tem um por R\$ /);
  // With no money the stake comes before any advice on the car.
  S.money = 0;
  for (const ev of ["rm_pipoca", "rm_rei"]) expect(diz(ev), ev).toMatch(/^Faltam R\$ \d\.000 para a aposta/);
});
