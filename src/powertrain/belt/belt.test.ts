/*
 * Follows the toothed belt from the choice of its level through wear and snapping to the warnings
 * on the card. Each case starts from a new game, `com` builds a car from its saved parts, and
 * `ateArrebentar` steps the belt alone, without the rest of the simulation. The life left has to
 * be in the save before the first step, because that step reads it.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import { instalaCatalogo } from "../../catalogue";
import { type Build, S } from "../../core";
import { buildOf, condDe, novoJogo, setCond, tuneOf } from "../../save";
import { carSim, type Sim, correiaPara, giroCorreia, temCorreia } from "../../sim";
import { avisosCorreia, correiaDepois, correiaFimPassada } from "..";

beforeEach(() => {
  instalaCatalogo();
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
});

const com = (b: Partial<Build> = {}, car = "fernao"): Sim => carSim(car, { ...buildOf(car), ...b }, tuneOf(car));

/** Seconds at that engine speed until the belt snaps, or null within `ate` s. */
function ateArrebentar(s: Sim, rpm: number, ate = 2): number | null {
  const dt = 1 / 600;
  for (let t = dt; t < ate; t += dt) {
    correiaDepois(s, { dt, rpm });
    if (s.broke) return t;
  }
  return null;
}

describe("which belt", () => {
  it("only engines with a toothed belt, and a level that the engine's speed asks for", () => {
    const b = buildOf("fernao");
    expect(temCorreia("fernao", b)).toBe(true);
    expect(temCorreia("fernao", { ...b, motor: "k20" })).toBe(false);
    expect(temCorreia("fernao", { ...b, falta: ["motor"] })).toBe(false);
    expect([giroCorreia("fernao", b), correiaPara("fernao", b)]).toEqual([6800, "serie"]);
    // Plain objects inherit a member of this name, so a bare lookup would find something; the
    // speed has to stay at 6800 rpm.
    expect(giroCorreia("fernao", { ...b, correia: "constructor" })).toBe(6800);
    expect(correiaPara("fernao", { ...b, comando: "c310", cabecote: "v16" })).not.toBe("serie");
  });
});

describe("wear", () => {
  it("snaps above its speed, and the rebuild brings a new one", () => {
    setCond("fernao", "correia", 3);
    const s = com();
    // The 3 % left go in about 270 steps of 1/600 s, some 6.7 % a second.
    expect(ateArrebentar(s, 7500)).toBeCloseTo(0.45, 1);
    expect(s.broke).toBe("A correia dentada arrebentou: as válvulas bateram nos pistões.");
    correiaFimPassada("fernao", s);
    expect(condDe("fernao", "correia")).toBe(100);
  });

  it("lasts within its speed: a run takes 0.2 of what the save keeps, short stretches add up", () => {
    const s = com();
    expect(ateArrebentar(s, 6950)).toBeNull();
    correiaFimPassada("fernao", s);
    expect(condDe("fernao", "correia")).toBe(99.8);
    // Ten tenths take 0.3 off the saved figure where the first full run took 0.2: `cor.vida` goes
    // on unrounded between the calls, and rounding touches just the saved copy.
    for (let i = 0; i < 10; i++) correiaFimPassada("fernao", s, 0.1);
    expect(condDe("fernao", "correia")).toBe(99.5);
    correiaFimPassada("fernao", s, 0);
    expect(condDe("fernao", "correia")).toBe(99.5);
  });

  it("worn to nothing it holds at idle, and other drives know no wear", () => {
    setCond("fernao", "correia", 0);
    expect(ateArrebentar(com(), 1000)).toBeNull();
    const corrente = com({ motor: "k20" });
    // Without a toothed belt the speed limit is infinite, so neither the steps nor the booking
    // touch the saved 0.
    expect(ateArrebentar(corrente, 12_000)).toBeNull();
    correiaFimPassada("fernao", corrente);
    expect(condDe("fernao", "correia")).toBe(0);
  });
});

it("the card warns of a limiter above the belt, and of a worn belt; lowering it there helps", () => {
  const t = { ...tuneOf("fernao"), limiter: 7200 };
  S.cond.fernao = { correia: 20 };
  const avisos = avisosCorreia("fernao", buildOf("fernao"), t);
  expect(avisos.map(([tom]) => tom)).toEqual(["pe", "al"]);
  // Runs the first warning's own action; the same `t` then goes in again, and the danger has to be
  // gone.
  avisos[0][2]?.fn?.();
  expect(avisosCorreia("fernao", buildOf("fernao"), t).map(([tom]) => tom)).toEqual(["al"]);
  expect(avisosCorreia("fernao", { ...buildOf("fernao"), motor: "k20" }, t)).toEqual([]);
});
