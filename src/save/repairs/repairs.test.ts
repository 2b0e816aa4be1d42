/*
 * Runs stored saves through preparaSave and checks the game that comes out, then calls the build
 * guards and the injector map rebuild directly. The loaded game S, the ganchos object and the
 * avisos list are shared by the tests, so they are reset around each one. The build tests first
 * install a prepared save as S, because the guards write their notices there.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { type Build, ganchos, type Save, poeS, S } from "../../core";
import { CARS, mkBuild, part } from "../../catalogue";
import { defaultTune, mapaBase } from "../../sim";
import { avisoAerofolio, avisosDoHub } from "../notices";
import { foraDaRealidade, guardaRealidade, guardaAerofolio } from "./impossible-builds";
import { preparaSave } from "../prepare";
import { refazMapaBicoAntigo } from "./fuel-system";
import aposentado from "../fixtures/retired-car.json";
import { ArmazemDeTeste } from "../../platform/storage/fixtures/storage";
import versao3 from "../fixtures/version-3.json";

const avisos: string[] = [];
// Vitest lifts this call above the imports. The factory may still name avisos, because the list is
// read only when a toast is shown, long after it has been created.
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));

const pronto = (registro: unknown): Save => preparaSave(registro)!;

// The frozen clock makes time stamps repeat, and delayed callbacks wait until a test advances the
// timers. The list is emptied in place because the mocked toast keeps pushing to that same array.
beforeEach(() => {
  vi.useFakeTimers();
  vi.setSystemTime(Date.UTC(2026, 5, 10));
  vi.stubGlobal("localStorage", new ArmazemDeTeste());
  avisos.length = 0;
  poeS(null);
});

// A hook left behind would change later tests: migrarMissoes, for one, does nothing at all while
// MISSOES is absent.
afterEach(() => {
  for (const nome of ["ATOS", "MISSOES", "valorVendaCarro"] as const) delete ganchos[nome];
});

describe("version 3", () => {
  it("turns inventory and wear into stock and conditions, and old models into present ones", () => {
    const s = pronto(versao3);
    // The single suspension wear of 70 is copied to both suspR and suspF, and the record held
    // under imperial_sedan moves to imperial_cupe, keeping the lower time if both had one.
    expect(s).toMatchObject({
      v: 4,
      owned: ["fernao", "imperial_cupe"],
      cur: "imperial_cupe",
      rodas: ["aco", "colmeia", "raio12", "estrela5"],
      records: { "fernao:rua": 9.812, "imperial_cupe:pista": 10.404 },
      cond: { fernao: { bloco: 88, suspR: 70, suspF: 70 }, imperial_cupe: { emb: 44.5 } },
      carrinho: [],
      pedidos: 0,
      stats: { corridas: 31, gastos: 0 },
    });
    expect(s.estoque).toEqual([
      { cat: "bloco", id: "1.6", cond: 100 },
      { cat: "comando", id: "c270", cond: 60 },
    ]);
    expect(s.builds.fernao).toMatchObject({ internos: "serie", dif: "serie", freio: "serie" });
    expect(s.tunes.fernao).toMatchObject({ ar: 180, rampaBoost: 0, gic: 140 });
    expect(s).not.toHaveProperty("inv");
    expect(s).not.toHaveProperty("records.imperial_sedan:pista");
  });
});

describe("retired models and parts", () => {
  it("passes the car on to the model that replaced it, and pays for what left the game", () => {
    const s = pronto(aposentado);
    expect(s.owned).toEqual(["fernao", "fernao_sedan"]);
    expect(s.cur).toBe("fernao_sedan");
    expect(s.builds.fernao_sedan).toMatchObject({ bloco: "2.0", comando: "c270" });
    expect(s.cond.fernao_sedan).toEqual({ bloco: 61.5 });
    expect(Object.keys({ ...s.builds, ...s.cond, ...s.temp, ...s.records, ...s.puxada }).join()).not.toContain(
      "santana",
    );
    // Two suits (one of them half worn) and the Funny Car body come back as money.
    expect(s.money).toBe(1000 + 4000 + 1200 + 600 + 48000);
    // The body's refund is counted apart in avisoFC, while the trade and the suits are told
    // through carrosSairam. The suits' 1800 is 1200 plus half of 1200.
    expect(s.avisoFC).toBe(48000);
    expect(s.vars.carrosSairam).toEqual([
      { t: "troca", velho: "Monarca 2.0", vira: "fernao_sedan", din: 4000 },
      { t: "roupa", din: 1800 },
    ]);
    expect(s.estoque).toEqual([{ cat: "bicos", id: "b720", cond: 90 }]);
    // The used kit keeps its share of the new price: 6400 of 16000 is 40 %, so it costs 40 % of a
    // new b720, rounded to a multiple of 50.
    expect(s.desm?.itens).toEqual([
      { cat: "bicos", pid: "b720", preco: Math.round((6400 * part("bicos", "b720")!.preco) / 16000 / 50) * 50 },
    ]);
    expect(s).toMatchObject({ carrinho: [], piloto: { numero: 999 } });
  });

  it("buys the car back where the player has the new model, valued in the game being loaded", () => {
    const comOsDois = { ...aposentado, owned: ["santana", "fernao_sedan", "santana~2"] };
    expect(pronto(comOsDois)).toMatchObject({ owned: ["fernao_sedan"], cur: "fernao_sedan" });
    expect(pronto(comOsDois).vars.carrosSairam?.[0]).toEqual({ t: "venda", velho: "Monarca 2.0", din: 4600 });

    // Another game is in S while this one loads. Inside the hook, CARS must know the retired model
    // and S must be the save being prepared; afterwards both must be as they were. The din of 5250
    // also proves that the hook was called.
    poeS({ cur: "outro jogo" } as Save);
    ganchos.valorVendaCarro = (id) => {
      expect(CARS[id]).toMatchObject({ preco: 11500, serie: { alim: "inj", ecu: "m1" } });
      expect(S.builds).toHaveProperty("santana");
      return 5250;
    };
    expect(pronto(comOsDois).vars.carrosSairam?.[0]).toMatchObject({ din: 5250 });
    expect("santana" in CARS).toBe(false);
    expect(S.cur).toBe("outro jogo");
  });

  it("finds nothing more to do the second time", () => {
    for (const registro of [versao3, aposentado]) {
      const uma = pronto(registro);
      expect(pronto(uma)).toEqual(uma);
    }
  });
});

describe("story", () => {
  it("keeps the act of a later version for when this device catches up", () => {
    // The 36 acts are numbered 0 to 35, so act 900 is held at 35 and the real number is kept in
    // atoSalvo.
    ganchos.ATOS = Array.from({ length: 36 }, (_, n) => ({ nome: `Ato ${n}`, titulo: "" }));
    expect(pronto({ ...aposentado, ato: 900 })).toMatchObject({ ato: 35, atoSalvo: 900 });
  });

  it("opens the follow-ups of missions already done and resets reworked objectives", () => {
    // Each follow-up of "a" takes a different path: "b" has no requirement and opens with its
    // scene, the requirement of "c" throws because nada is undefined, "d" is already in the save,
    // and "some" matches no mission and is skipped.
    ganchos.MISSOES = [
      { id: "a", obj: [{}], prox: ["b", "c", "d", "some"] },
      { id: "b", obj: [{}, {}], inicio: "cena_b" },
      { id: "c", obj: [{}], requer: (s) => (s as unknown as { nada: { x: boolean } }).nada.x },
      { id: "d", obj: [{}, {}] },
    ];
    const mis = { a: { estado: "feita", obj: [true], dia: 3 }, d: { estado: "ativa", obj: [true], dia: 4 } };
    // A throwing requirement counts as unmet, so "c" waits. "d" keeps its day 4 but loses its
    // mark, because it stored one objective where the mission now has two.
    expect(pronto({ ...aposentado, mis }).mis).toEqual({
      ...mis,
      b: { estado: "ativa", obj: [false, false], dia: 88, novo: 1, intro: 1 },
      c: { estado: "espera", obj: [false], dia: 88, novo: 1 },
      d: { estado: "ativa", obj: [false, false], dia: 4 },
    });
  });
});

describe("builds", () => {
  // Loading the fixture leaves 48000 in avisoFC, which would show up as a hub notice of its own,
  // so it is cleared before the test adds the notices it wants to count.
  const garagem = (): Save => {
    poeS(pronto(aposentado));
    S.avisoFC = undefined;
    S.reservDado = 1;
    return S;
  };

  it("sends impossible parts to the stock, once, and tells it", () => {
    const s = garagem();
    // The weber carburettor breaks a rule only beside a turbo, so it stays. The intercooler goes
    // for want of a turbo, and the nitromethane and the "eng" pump go because the engine isn't
    // injected.
    const b = { ...mkBuild("fernao", { alim: "weber" }), ic: "front", comb: "nitrometano", bomba: "eng" } as Build;
    expect(foraDaRealidade(b)).toBe(true);
    guardaRealidade("fernao", b);
    expect(b).toMatchObject({ alim: "weber", ic: "none", comb: "metanol", bomba: "mec" });
    expect(foraDaRealidade(b)).toBe(false);
    // The injectors were in the fixture's stock already; the three removed parts follow in the
    // order of the rules.
    expect(s.estoque.map((item) => item.cat)).toEqual(["bicos", "ic", "comb", "bomba"]);
    expect(avisosDoHub()).toBe(true);
    expect(avisosDoHub()).toBe(false);
    expect(avisos).toEqual([
      "Montagens que fogem da realidade foram acertadas e as peças foram para o estoque. Fernão: o intercooler do aspirado, o nitrometano do carburado (volta o metanol), a bomba de injeção do carburado (entra a mecânica de competição).",
    ]);
  });

  it("shows one notice a hub draw", () => {
    const s = garagem();
    // The guard gets a copy, so the wing is taken off that copy and not off the garage car; what
    // stays in S is the stocked part and the queued notice.
    guardaAerofolio("fernao", { ...s.builds.fernao, asa: "gt" });
    s.avisoFC = 52000;
    expect([avisosDoHub(), avisosDoHub(), avisosDoHub()]).toEqual([true, true, false]);
    expect(avisos).toHaveLength(2);
    expect(avisoAerofolio()).toBe(false);
  });

  it("keeps the player's corrections when the maps move to new injectors", () => {
    const b = mkBuild("fernao", { alim: "inj", ecu: "m2", turbo: "t58", bicos: "b720", ign: "bobinas" });
    const t = defaultTune("fernao", b);
    const base = mapaBase("fernao", b, structuredClone(t));
    // b720 is not among the retired kits, so the call returns false before it touches the tune.
    expect(refazMapaBicoAntigo("fernao", b, t, "b720")).toBe(false);
    expect(refazMapaBicoAntigo("fernao", b, t, "b16x160")).toBe(true);
    expect(t.sig).toBe(base.sig);
    // The tune carried the new kit's base map: against the old kit's, that is a correction, and it stays one.
    const mais = structuredClone(t);
    // Two separate copies are needed because the rebuild writes into the tune it is given.
    const outra = structuredClone(t);
    mais.injMap[5] += 0.4;
    refazMapaBicoAntigo("fernao", b, mais, "b16x160");
    refazMapaBicoAntigo("fernao", b, outra, "b16x160");
    // Each cell becomes the new base plus the player's value minus the old reference. Base and
    // reference cancel out between the two copies, which leaves the 0.4 added to one cell.
    expect(mais.injMap[5] - outra.injMap[5]).toBeCloseTo(0.4, 5);
  });
});
