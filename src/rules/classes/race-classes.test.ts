/*
 * Runs the class rules against cars of the installed catalogue: `falta` builds a car, gives it its
 * default tune and returns the texts of one rule, which the cases compare word for word. Catalogue
 * and rivals are installed once, before the first case. The safety hook is deleted after each
 * case, so a stub set by one can't answer for the next.
 */
import { instalaAdversarios } from "../../events";
import { afterEach, beforeAll, describe, expect, it, vi } from "vitest";
import { type Build, ganchos } from "../../core";
import { defaultTune } from "../../sim";
import { mkBuild, instalaCatalogo } from "../../catalogue";
import { cvNaRegra } from "../power-limits";
import { CATS_CBA, REGRAS } from "./race-classes";

// Spying keeps the real power calculation and only makes it mockable, so cases that set no return
// value still run the true code.
vi.mock("../power-limits", { spy: true });

const falta = (regra: string, car: string, pecas: Partial<Build> = {}): string[] => {
  const b = mkBuild(car, pecas);
  return REGRAS[regra].checa(b, car, defaultTune(car, b));
};

beforeAll(() => {
  instalaCatalogo();
  instalaAdversarios();
});

afterEach(() => {
  delete ganchos.segDoCarro;
});

describe("race classes", () => {
  it("lists what a stock car lacks", () => {
    expect(Object.keys(REGRAS)).toHaveLength(20);
    expect(falta("original", "fernao")).toEqual([]);
    expect(falta("dtc", "fernao")).toEqual(["turbo", "metanol", "módulo programável"]);
    expect(falta("awd", "jaguatirica")).toEqual([]);
    expect(falta("awd", "fernao")).toEqual(["precisa de tração 4x4"]);
  });

  it("judges national classes only with a known car", () => {
    const b = mkBuild("fernao");
    for (const id of CATS_CBA) expect(REGRAS[id].checa(b, null, defaultTune("fernao", b)), id).toEqual([]);
  });

  it("keeps the order of the texts", () => {
    const b: Partial<Build> = { turbo: "t58", barra: "sim", chassi: "tubular", gaiola: "b", para: "duplo" };
    const textos = falta("dtb", "fernao", b);
    expect(textos.indexOf("sem wheelie bar")).toBeGreaterThanOrEqual(0);
    expect(textos[textos.indexOf("sem wheelie bar") + 1]).toBe("monobloco original (sem chassi tubular)");

    // At 216 mm the width passes the 229 mm limit; only the diameter, 26 against 25, is over. The
    // slick text is appended after the shared front-drive checks, hence the look at the last
    // entry.
    const slick = { c: "slick", larg: 216, diam: 26, aro: 13 };
    expect(falta("dta", "fernao", { turbo: "t58", pneu: "slick", medT: slick }).at(-1)).toBe('slick até 25"');
  });

  it("takes only the engine families of each rear-drive model in the TST", () => {
    const motorLiberado = (pecas: Partial<Build>) =>
      falta("tst", "fusca", pecas).filter((t) => t.startsWith("motor liberado"));
    expect(motorLiberado({})).toEqual([]);
    expect(motorLiberado({ motor: "fam2", bloco: "f2.0" })).toEqual(["motor liberado: Boxer a ar, AP"]);
    expect(REGRAS.tst.desc).not.toContain("{car:");
  });

  it("asks the Funny Car for its power and every other car to be one", () => {
    // An inspection without faults keeps safety texts out of the lists, leaving only power, model
    // and fuel to compare.
    ganchos.segDoCarro = () => ({ falta: [] });
    vi.mocked(cvNaRegra).mockReturnValueOnce(3400);
    expect(falta("fc", "corisco")).toEqual(["mais de 3.500 cv (o seu tem 3.400)"]);
    vi.mocked(cvNaRegra).mockReturnValueOnce(3501);
    expect(falta("fc", "corisco")).toEqual([]);
    expect(falta("fc", "fernao")).toEqual(["só o Funny Car", "metanol ou nitrometano"]);
  });
});
