import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { CARS, defaultBuild, mkBuild } from "../../catalogue";
import { type Build, ganchos, poeS, S } from "../../core";
import { canvasDe } from "../../platform";
import { efRoda, defaultTune, massaEixos } from "../../sim";
import { buildOf, novoJogo, tuneOf } from "../../save";
import { calculaCategoria, categoriaDe, linhaCategoria } from "./car-class";
import { CATEGORIAS, degrauCat, nomeCategoria, ORDEM_CATEGORIAS } from "./car-class-table";
import {
  faixaDoDegrau,
  recordeCategoria,
  adesivoCategoria,
  catDoSprite,
  posAdesivoCat,
  tamAdesivoCat,
} from "../../events";
import { arteDe, MODELOS } from "../../art";

/** The engine's peak that the class rule finds, cv. */
const forca = vi.hoisted(() => ({ cv: null as number | null }));
vi.mock("../../sim/engine/dyno-sweep", async (original) => {
  const sim = await original<typeof import("../../sim/engine/dyno-sweep")>();
  return {
    ...sim,
    peakPower: (...o: Parameters<typeof sim.peakPower>) =>
      forca.cv === null ? sim.peakPower(...o) : { ...sim.peakPower(...o), cv: forca.cv },
  };
});

/** The class of a car that brings this power per tonne to its wheels. */
function com(cvt: number, id: string, pecas: Partial<Build>) {
  const b = mkBuild(id, pecas);
  const t = defaultTune(id, b);
  forca.cv = (cvt * massaEixos(id, b, t).total) / 1000 / efRoda(id, b);
  const cat = calculaCategoria(id, b, t);
  return [cat.cod, ...cat.motivos.map(([, texto]) => texto)];
}

beforeAll(preparaArteNoNode);
beforeEach(() => {
  forca.cv = null;
  poeS(null as never);
});

describe("car classes", () => {
  it("finds the step by power for weight, and lifts a car near the next one by its parts", () => {
    const casos: [number, string, Partial<Build>, string[]][] = [
      [349, "fernao", { turbo: "t50" }, ["DT-C", "349 cv/t na roda"]],
      [350, "fernao", { turbo: "t50" }, ["DT-B", "350 cv/t na roda"]],
      [
        298,
        "fernao",
        { turbo: "t50", cabecote: "preparado" },
        ["DT-B", "cabeçote trabalhado (a 15% do limite)", "298 cv/t na roda"],
      ],
      [297, "fernao", { turbo: "t50", cabecote: "preparado" }, ["DT-C", "297 cv/t na roda"]],
      [1250, "fernao", { turbo: "t50", fibra: "frente" }, ["FLD", "1250 cv/t na roda"]],
      [1200, "imperial_cupe", { turbo: "t67" }, ["FLT", "1200 cv/t na roda"]],
      [300, "imperial_cupe", { turbo: "t67" }, ["TT-B", "seis cilindros (a 14% do limite)", "300 cv/t na roda"]],
      [
        200,
        "fernao",
        { nitro: "seco50", comb: "nitrometano" },
        ["DT-C", "200 cv/t na roda", "aspirado com nitro: fora do Street"],
      ],
      [200, "fernao", { turbo: "t50", chassi: "tubular" }, ["FLD", "chassi tubular"]],
      [200, "fernao", { chassi: "tubular" }, ["ST-D", "aspirado"]],
      [
        200,
        "fernao",
        { chassi: "promod", tracao: "awd" },
        ["PRO MOD", "pacote ProMod (chassi tubular e carroceria de fibra)"],
      ],
      [200, "fernao", { tracao: "awd" }, ["AWD", "kit 4x4 integral"]],
      [200, "boiadeira", { chassi: "promod", tracao: "awd" }, ["DSL", "motor a diesel"]],
      [200, "flecha", {}, ["DRG", "dragster de motor traseiro"]],
    ];
    for (const [cvt, id, pecas, esperado] of casos)
      expect(com(cvt, id, pecas), JSON.stringify(pecas)).toEqual(esperado);
  });

  it("gives every model a class, lists all sixteen and names only those", () => {
    expect([...ORDEM_CATEGORIAS].sort()).toEqual(Object.keys(CATEGORIAS).sort());
    for (const id of Object.keys(CARS))
      expect(Object.keys(CATEGORIAS), id).toContain(categoriaDe(id, defaultBuild(id))?.cod);
    expect(categoriaDe("constructor", defaultBuild("fernao"))).toBeNull();
    expect(categoriaDe("fernao", null)).toBeNull();
    expect(linhaCategoria("nada", defaultBuild("fernao"), {} as never)).toBe("—");
    expect([nomeCategoria("constructor"), degrauCat("constructor")]).toEqual(["Sem categoria", 0]);
    expect([degrauCat("FLD"), degrauCat("TT-A"), degrauCat("AWD"), degrauCat("DSL")]).toEqual([5, 3, 3, 0]);
    expect([0, 1, 4].map((n) => faixaDoDegrau("D", n))).toEqual(["até 349", "350 a 699", "1250 ou mais"]);
  });

  it("leaves the player's build alone and keeps his best time in every class", () => {
    novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} } as never);
    const b = buildOf("fernao");
    const antes = JSON.stringify(S.builds);
    expect(categoriaDe("fernao", b)?.cod).toBe("ST-D");
    expect(JSON.stringify(S.builds)).toBe(antes);

    const t = tuneOf("fernao");
    expect([12.3456, 12.346, 12.2, 12.3].map((et) => recordeCategoria("fernao", "rua", et, b, t))).toEqual([
      true,
      false,
      true,
      false,
    ]);
    expect(S.recCat).toEqual({ "fernao:rua:ST-D": 12.2 });
  });
});

describe("class sticker", () => {
  it("wears the class that a recorded run was driven in", () => {
    const b = mkBuild("fernao", {});
    expect(catDoSprite("fernao", { ...b, catFixa: "FLT" })).toBe("FLT");
    expect(catDoSprite("fernao", { ...b, catFixa: "constructor" })).toBe("ST-D");
    expect(catDoSprite("fernao", { ...b, falta: ["motor"] } as Build)).toBe("");
    expect([tamAdesivoCat("DS"), tamAdesivoCat("PRO MOD")]).toEqual([
      [22, 16],
      [62, 16],
    ]);
  });

  it("finds a place on every body, and follows a new class within 400 ms", () => {
    for (const id of MODELOS) {
      const { size } = arteDe(id)!;
      const p = posAdesivoCat(id)!;
      expect(p.x > 20 && p.x < size[0] * 2 - 20 && p.y > 8 && p.y < size[1] * 2, `${id} ${JSON.stringify(p)}`).toBe(
        true,
      );
    }
    vi.useFakeTimers({ toFake: ["performance"] });
    const b = mkBuild("fernao", {});
    expect(catDoSprite("fernao", b)).toBe("ST-D");
    b.turbo = "t50";
    expect(catDoSprite("fernao", b)).toBe("ST-D");
    vi.advanceTimersByTime(400);
    expect(catDoSprite("fernao", b)).toMatch(/^DT/);
    vi.useRealTimers();

    const [c, g] = canvasDe(461, 167);
    adesivoCategoria(c, g, new Uint8ClampedArray(), arteDe("fernao")!, "fernao", b);
    const { x, y } = posAdesivoCat("fernao")!;
    expect(g.getImageData(Math.round(x), y - 6, 1, 1).data[3]).toBe(255);
    expect(ganchos.posAdesivoCat).toBe(posAdesivoCat);
  });
});
