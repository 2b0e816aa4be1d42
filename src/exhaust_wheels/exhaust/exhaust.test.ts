/*
 * Checks exhaust geometry and drawing on real car art: pipe sizes, side exits, the mouths of a
 * build, and the pixels that pipes, windows and lamps change. The art is prepared once before the
 * tests, which depend on it. Each case then takes a model's default build, overrides a few parts,
 * and compares numbers, labels or pixel counts.
 */
import { beforeAll, describe, expect, it } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { arteDe, corpoCarro, MODELOS } from "../../art";
import { defaultBuild } from "../../catalogue";
import type { Build } from "../../core";
import { canvasDe, type Tela } from "../../platform";
import { bocasEscape, pontaEscape } from "./outlets";
import { desenhaSaidaEscape } from "./pipe-drawing";
import { polCanoTurbina, raioCanoTurbina } from "./pipe-kinds";
import { canosEscape } from "./pipes";
import { encaixaLateral, pontaLateral, presetsLateral, zonasLateral } from "./side-exit";
import { geomLateral } from "./side-silhouette";

beforeAll(preparaArteNoNode);

const carro = (pecas: Partial<Build> = {}, id = "fernao"): Build => ({ ...defaultBuild(id), ...pecas });

describe("sizes", () => {
  // The second figure is a diameter in inches, and the radius follows from it by a factor of
  // 1.524: 3 inches give 4.572. Builds without a downpipe give zero for both.
  it.each([
    [{ turbo: "t50" }, 3],
    [{ turbo: "t106" }, 5],
    [{ turbo: "cp118" }, 5],
    [{ turbo: "bi50" }, 3.589],
    [{ turbo: "blower" }, 0],
    [{}, 0],
  ])("of the downpipe with %o are %f inches", (pecas, polegadas) => {
    expect(polCanoTurbina(carro(pecas))).toBeCloseTo(polegadas, 3);
    expect(raioCanoTurbina(carro(pecas))).toBeCloseTo(polegadas * 1.524, 2);
  });

  // Numbers are rounded and held between 0 and 45, so 60 becomes 45 and 12.4 becomes 12. A numeric
  // string counts as its number; undefined, empty or unreadable values fall back to 10.
  it.each([
    ["reto", "reto"],
    [undefined, 10],
    ["", 10],
    ["torto", 10],
    [60, 45],
    [-5, 0],
    [12.4, 12],
    ["30", 30],
  ])("take a tip of %s as %s", (saidaPonta, vira) => expect(pontaLateral({ saidaPonta })).toBe(vira));
});

describe("a side exit", () => {
  // Vector from the first point of the pipe to its mouth; a negative y points up.
  const base = (ponta: Build["saidaPonta"]) => {
    const [{ e }] = canosEscape("fernao", carro({ saida: "lateral", saidaPonta: ponta }));
    return [e.x - e.cano[0][0], e.y - e.cano[0][1]];
  };

  it("leans back from upright, or points straight out", () => {
    expect(base(0)).toEqual([expect.closeTo(0, 9), expect.closeTo(-21.858, 3)]);
    // The pipe keeps its length while it leans: 21.858 × sin 45° is 15.456, on both axes.
    expect(base(45)).toEqual([expect.closeTo(-15.456, 3), expect.closeTo(-15.456, 3)]);
    // A straight exit has its mouth right at its base, hence no offset at all.
    expect(base("reto")).toEqual([0, 0]);
  });

  it("finds its place on every body, always on painted metal away from the wheel", () => {
    expect(zonasLateral("flecha")).toBeNull();
    for (const id of MODELOS.filter((modelo) => modelo !== "flecha")) {
      const b = carro({ saida: "lateral" }, id);
      const z = zonasLateral(id, b)!;
      const s = geomLateral(id, arteDe(id, b))!;
      expect(presetsLateral(id, b)[0], id).toMatchObject({ id: "alto" });
      for (const [x, y] of z.pl) {
        // Fails by hand so that the message names the model and the point. A spot must be painted
        // and lie at least 12 beyond the arch radius, measured from the wheel's centre.
        if (!s.pintado(x, y) || Math.hypot(x - z.cx, y - z.cy) < z.arco + 12) expect.fail(`${id}: ${x}, ${y}`);
      }
    }
  });

  it("moves away from larger tyres, and snaps to the nearest spot", () => {
    const b = carro({ pneu: "slick", medT: { c: "slick", larg: 267, diam: 29.5, aro: 15 } });
    expect(zonasLateral("fernao", b)!.arco).toBeGreaterThan(zonasLateral("fernao", carro())!.arco);
    const [x, y] = zonasLateral("fernao", carro())!.pl[40];
    expect(encaixaLateral("fernao", carro(), [x, y])).toEqual({ z: "paralama", x, y });
    // An x far beyond the car still snaps to a spot, here one on the bumper.
    expect(encaixaLateral("fernao", carro(), [10_000, y])?.z).toBe("parachoque");
    // An unknown preset falls back to "alto", even when its name exists on every object's
    // prototype, and the `~3` suffix of the id changes nothing.
    expect(encaixaLateral("fernao~3", carro(), "constructor" as never)).toEqual(
      encaixaLateral("fernao", carro(), "alto"),
    );
  });
});

describe("outlets", () => {
  it.each([
    [{ saida: "traseira" }, ["escape tras"]],
    [{ saida: "lateral", turbo: "t58", wgSaida: "junto" }, ["escape"]],
    [{ saida: "lateral", turbo: "t58", wgSaida: "baixo" }, ["escape", "wg baixo rodas chao"]],
    [{ saida: "lateral", turbo: "blower", wgSaida: "baixo" }, ["escape"]],
    [{ saida: "capo", turbo: "t58", wgSaida: "junto" }, ["escape", "wg"]],
    [{ saida: "aberto", turbo: "t58", wgSaida: "baixo" }, ["escape baixo rodas chao", "wg baixo rodas chao"]],
    [{ saida: "zoomies" }, ["escape", "escape", "escape", "escape"]],
  ])("of %o", (pecas, esperadas) => {
    const marcas = ["baixo", "reto", "tras", "rodas", "chao"] as const;
    // Each mouth becomes its type followed by the flags it carries, in the order of `marcas`. A
    // low mouth therefore reads "baixo rodas chao", since the wheels and the ground are added for
    // low mouths alone.
    const lidas = bocasEscape("fernao", carro(pecas)).map((boca) =>
      [boca.tipo, ...marcas.filter((m) => boca[m])].join(" "),
    );
    expect(lidas).toEqual(esperadas);
  });

  it("of an engine in the open are beside it, whatever the exit", () => {
    // The zoomies build serves as the reference: the other exits must give this same single mouth,
    // with no wastegate beside it.
    const [motor] = bocasEscape("flecha", carro({ saida: "zoomies" }, "flecha"));
    for (const saida of ["lateral", "capo", "aberto", "traseira"]) {
      const bocas = bocasEscape("flecha", carro({ saida, turbo: "t106", wgSaida: "baixo" }, "flecha"));
      expect(bocas).toEqual([motor]);
    }
  });

  it("lead with the exhaust, and a car without art still has one", () => {
    const b = carro({ saida: "capo", turbo: "t58" });
    const ponta = pontaEscape("fernao", b);
    expect(ponta).toMatchObject({ x: ponta.todas![0].x, r: raioCanoTurbina(b) });
    // Without art there is no ground height to measure from, so y is 0 and the rest is the fixed
    // guess.
    expect(pontaEscape("constructor", b)).toEqual({ x: 12, y: 0, ang: Math.PI, r: 3 });
  });
});

describe("drawn pipes", () => {
  // Counts the pixels that are not fully transparent, and checks that the drawing function
  // returned true exactly when it left some. The id and exit stand in the compared arrays to name
  // the case on failure.
  const pontos = (id: string, pecas: Partial<Build>): number => {
    const [c, g] = canvasDe(400, 200);
    const desenhou = desenhaSaidaEscape(g, id, carro(pecas, id), 20, 40);
    const { data } = g.getImageData(0, 0, 400, 200);
    let n = 0;
    for (let i = 3; i < data.length; i += 4) if (data[i]) n++;
    expect([id, pecas.saida, n > 0, c.width]).toEqual([id, pecas.saida, desenhou, 400]);
    return n;
  };

  it("show what stands outside the body alone", () => {
    expect([pontos("fernao", { saida: "traseira" }), pontos("fernao", { saida: "aberto" })]).toEqual([0, 0]);
    expect(pontos("flecha", { falta: ["motor"] })).toBe(0);
    expect(pontos("fernao", { saida: "capo", turbo: "t106" })).toBeGreaterThan(pontos("fernao", { saida: "capo" }));
    for (const saida of ["lateral", "zoomies"]) expect(pontos("fusca", { saida })).toBeGreaterThan(50);
  });
});

describe("windows and lamps", () => {
  const bytes = (c: Tela) => c.getContext("2d")!.getImageData(0, 0, c.width, c.height).data;

  it("change with their parts, and nothing else does", () => {
    const serie = bytes(corpoCarro("fernao", carro())!);
    const mudou = (pecas: Partial<Build>): number => {
      const outro = bytes(corpoCarro("fernao", carro(pecas))!);
      let n = 0;
      // Compares the red channel alone, so a pixel that differs just in green, blue or alpha is
      // not counted.
      for (let i = 0; i < serie.length; i += 4) if (serie[i] !== outro[i]) n++;
      return n;
    };
    expect(mudou({ vidro: "acrilico" })).toBeGreaterThan(1500);
    expect(mudou({ farol: "x12k" })).toBeGreaterThan(20);
    // The upper bound keeps the tint on the lens: a spill into the paint would change far more
    // pixels.
    expect(mudou({ farol: "x12k" })).toBeLessThan(400);
  });
});
