/*
 * Tests what the race tells the player before and during the start: tips on the line and in the
 * burnout, throttle height, stakes, streak bonus and warnings. They run without a page, on a fresh
 * game built before each test. Most open a practice race through `noStage`, overwrite fields of
 * the live race and compare the exact Portuguese text. Two tests instead step the simulation at 60
 * Hz until the state under test comes about by itself.
 */
import { semPagina } from "../../../tools/without-page";
import { buildOf, tuneOf, novoJogo } from "../../save";
import { OPC } from "../../platform";
import { type Corrida, type Race, S } from "../../core";
import { beforeEach, describe, expect, it, vi } from "vitest";
import { CAIXAS, instalaCatalogo } from "../../catalogue";
import { poeModo } from "../../shell";
import { avisosEmpinada } from "../../workshop";
import {
  abrirCorrida,
  apostasPossiveis,
  avancaCorrida,
  avisosPre,
  bonusSequencia,
  chamadaDoBotao,
  dadosPre,
  irBurnout,
  irStage,
  keys,
  mudaLimiteTps,
  nivelNaBarra,
  race,
  textoDica,
} from "..";

// Vitest hoists this call above the imports, so the factory has to load its helper with a dynamic
// import. It wraps the real module instead of replacing it from nothing.
vi.mock("../../shell/screens", async (original) =>
  (await import("../../../tools/without-page")).telasSemPagina(await original()),
);

beforeEach(() => {
  semPagina();
  // No touch points and no matching media query: the tests run as on a device without touch.
  vi.stubGlobal("navigator", { maxTouchPoints: 0 });
  vi.stubGlobal("matchMedia", () => ({ matches: false }));
  instalaCatalogo();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  // OPC is one object shared by the tests, so the gearbox option is set again before each of them.
  OPC.cambio = "manual";
  poeModo("corrida");
});

/**
 * Opens a race, moves it to the stage and only then applies `estado`, so that the opening steps
 * can't overwrite it. The result is the live race itself: later writes to it are seen by the code
 * under test.
 */
function noStage(c: Partial<Corrida> = {}, estado: Partial<Race> = {}): Race {
  abrirCorrida({ tipo: "treino", local: "pista", titulo: "Treino", ...c });
  irStage();
  return Object.assign(race!, estado);
}

describe("tip on the line", () => {
  // Filled tree times are what tells an armed tree from one still waiting: the rows "staged" and
  // "armed" below share `tree: 2` and differ in nothing else.
  const armado = { treeTimes: [3, 3.5, 4, 4.5] as Race["treeTimes"] };

  it.each<[string, Partial<Race>, string]>([
    ["rolling in", { tree: 1 }, "Entrando no pré-stage… segure a EMBREAGEM."],
    ["staged", { tree: 2 }, "No stage. Segure a EMBREAGEM e ACELERE até o giro de largada: só assim a árvore desce."],
    ["armed", { tree: 2, ...armado }, "Armado. Fique pronto: a árvore vai descer."],
    ["ambers", { tree: 4, ...armado }, "Acelerador no fundo… solte a EMBREAGEM no VERDE!"],
    ["all ambers of the pro tree", { tree: 8, ...armado }, "Armado. Fique pronto: a árvore vai descer."],
    // The game still holds the car: nobody has the clutch under his thumb yet.
    ["green", { tree: 6, ...armado }, "VERDE! Aperte e solte a EMBREAGEM: é o que larga o carro."],
  ])("%s", (_quando, estado, dica) => {
    expect(textoDica(noStage({}, estado))).toBe(dica);
  });

  it("says on the green what lets the car go, whatever the pedal does", () => {
    // One race is changed step by step: clutch held without throttle asks for both pedals, `auto`
    // drops the throttle from the tip, and going back to `tree: 5` asks to hold on.
    const R = noStage({}, { tree: 6, ...armado });
    keys.clutch = true;
    expect(textoDica(R)).toBe("VERDE! Pise no ACELERADOR e solte a EMBREAGEM!");
    R.auto = true;
    expect(textoDica(R)).toBe("VERDE! Solte a EMBREAGEM!");
    expect(textoDica(Object.assign(R, { tree: 5 }))).toBe("Segure a EMBREAGEM… solte no VERDE!");
  });

  it("asks for the whole pedal, except while the ambers fall", () => {
    const R = noStage({}, { tree: 2 });
    keys.throttle = true;
    // A limit of 0.5 is read back as "50%" in the tip. It gives way once the ambers fall at `tree:
    // 3`, and a limit of 1 brings the normal stage tip back.
    mudaLimiteTps(0.5);
    expect(textoDica(R)).toBe("Pé em 50% (meio pedal). Para largar forte, aperte 0 (pedal em 100%).");
    R.tree = 3;
    expect(textoDica(R)).toBe("Acelerador no fundo… solte a EMBREAGEM no VERDE!");
    R.tree = 2;
    mudaLimiteTps(1);
    expect(textoDica(R)).toMatch(/^No stage/);
  });

  it("names the control that holds the car", () => {
    for (const [caixa, segura] of [
      ["arr2", "a TRAVA"],
      ["auto8", "o FREIO"],
    ]) {
      buildOf(S.cur).caixa = caixa;
      // Guards the test's own premise: both gearboxes must be of the converter kind, or the tip
      // would rightly name the clutch.
      expect(CAIXAS[caixa].tipo).toBe("conv");
      expect(textoDica(noStage({}, { tree: 4 }))).toBe(`Acelerador no fundo… solte ${segura} no VERDE!`);
    }
  });

  it("gives way to the ticket's own tip, and to the lesson", () => {
    // An empty string from the ticket counts as an answer: it silences the tip and doesn't fall
    // back to the default one.
    expect(textoDica(noStage({ dica: () => "" }))).toBe("");
    expect(textoDica(noStage({ dica: () => "Espere a sala." }))).toBe("Espere a sala.");
    expect(textoDica(noStage({ aula: true }))).toBe("");
  });
});

it("the assisted foot eases off where an engine pushes through its brake, and the tree comes down", () => {
  S.cur = "jaguatirica_v6";
  S.owned.push(S.cur);
  buildOf(S.cur).cabecote = "preparado";
  const R = noStage({}, { auto: true });
  // Four seconds on the race clock have to be enough for the assisted driver to arm the tree
  // without a foul.
  while (R.clock < 4) avancaCorrida(1 / 60);
  expect([R.armadoEm !== null, R.foul]).toEqual([true, false]);
});

it("an engine too weak for its tyres is told to let go, on the tip and over the pedal", () => {
  // Runs one burnout with the given `gic` and returns the tip together with the label over the
  // throttle.
  const frita = (gic: number): [string, string] => {
    Object.assign(tuneOf(S.cur), { gic });
    // Both runs start from the same temperature, so the heat of the first can't colour the second.
    Object.assign(S.temp, { [S.cur]: 0 });
    abrirCorrida({ tipo: "treino", local: "pista", titulo: "Treino" });
    irBurnout();
    // The car first has to finish rolling in; the throttle goes down after that and stays down for
    // 2.5 s, about 150 steps.
    while (race!.bf === "entrando") avancaCorrida(1 / 60);
    keys.throttle = true;
    for (let t = 0; t < 2.5; t += 1 / 60) avancaCorrida(1 / 60);
    const diz: [string, string] = [textoDica(race!), chamadaDoBotao("t-acel", race!)];
    // Let go before the next run, which would otherwise roll in with the throttle held.
    keys.throttle = false;
    return diz;
  };
  expect(frita(130)).toEqual([expect.stringMatching(/^Segure!/), "SEGURE"]);
  expect(frita(400)).toEqual([expect.stringMatching(/^O motor não tem força/), "SOLTE!"]);
});

it("a finger's height sets the throttle", () => {
  const trilho = { bottom: 500, height: 100 };
  // Heights are measured up from the rail's bottom. Up to 48 the level is the height over 60, so
  // 30 gives 0.5; 57.6 would make 0.96 but already counts as full. Beyond either end the level
  // stays at 0 or 1.
  const niveis = [0, 18, 30, 48, 57.6, 61, 100, 130, -20].map((alto) => nivelNaBarra(500 - alto, trilho));
  expect(niveis).toEqual([0, 0.3, 0.5, 0.8, 1, 1, 1, 1, 0]);
  // On a rail only 7 high there is no room to dose, so even a finger at its very bottom gives full
  // throttle.
  expect(nivelNaBarra(500, { bottom: 500, height: 7 })).toBe(1);
});

it("stakes are those that the cash and the one already placed can cover", () => {
  // The stake already placed counts as money: 800 + 2000 covers 2000, while 800 alone stops at
  // 500. A debt still leaves the choice of no stake.
  expect(apostasPossiveis(800, 0)).toEqual([0, 500]);
  expect(apostasPossiveis(800, 2000)).toEqual([0, 500, 1000, 2000]);
  expect(apostasPossiveis(-300, 0)).toEqual([0]);
});

it("a winning streak pays five percent a win, a quarter at most", () => {
  // Five wins reach the ceiling: 5 × 0.05 = 0.25. Nine would make 0.45 and stay at 0.25.
  expect([1, 2, 5, 9].map(bonusSequencia)).toEqual([0.05, 0.1, 0.25, 0.25]);
});

it("warnings come with the gravest of the run first; a sound car on the track has none", () => {
  // Keeps the tone and the first 16 characters, so the rest of a warning can be reworded without
  // breaking the test.
  const textos = (): string[] => avisosPre(dadosPre()).map(([tom, texto]) => `${tom}:${String(texto).slice(0, 16)}`);
  noStage();
  expect(textos()).toEqual([]);
  S.cond[S.cur] = { pneu: 30, emb: 20 };
  noStage({ dist: 402 });
  expect(textos()).toEqual([":Quarto de milha:", "al:Pneu com 30%: va", "al:Embreagem com 20"]);
  // A jet far too small for the engine.
  tuneOf(S.cur).gic = 80;
  expect(textos()).toContain("pe:O dinamômetro mo");
});

it("a front that is to rise to its limit is told of, and so is one that goes beyond", () => {
  const avisos = (empCm: number, empFora = false): number =>
    avisosEmpinada(S.cur, buildOf(S.cur), { empCm, empFora }).length;
  // The limit itself counts: 20 cm warns and 19.8 doesn't. Going beyond still gives one warning,
  // not two.
  expect([avisos(19.8), avisos(20), avisos(20.1, true)]).toEqual([0, 1, 1]);
});
