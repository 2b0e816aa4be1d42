/*
 * Checks tyres in three ways: as plain numbers, as pixels on a canvas and as particles. The shape
 * and launch cases feed states to the calculations and compare levels. The drawing case paints a
 * real wheel sprite, which needs the art prepared beforehand, and probes the pixels around the
 * road. The burst case draws twice for one owner, because the effects keep their state per owner
 * between drawings.
 */
import { afterEach, beforeAll, describe, expect, it } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { arteDe, type FolhaDeRoda, rodaSprite } from "../../art";
import { defaultBuild, wheelSet } from "../../catalogue";
import { canvasDe, K, OPC } from "../../platform";
import { carSim, defaultTune, TIRE } from "../../sim";
import { desenhaPneuDeformado, desenhaPneuEstourado } from "./deformed-tyre";
import { alvoPneuDeformado, deformacaoPneu } from "./launch-wrinkle";
import { desenhaPneuFx } from "./tyre-effects";
import { geoPneuVis } from "./tyre-shape";

beforeAll(preparaArteNoNode);
// The burst case sets this option to 0; without the reset, later cases would run with reduced
// effects.
afterEach(() => {
  OPC.fumaca = 1;
});

/**
 * geoPneuVis reads just these two radii, hence the cast; the sidewall is 10.
 */
const folha = { Rt: 20, Ri: 10 } as FolhaDeRoda;

describe("the shape of a tyre", () => {
  // Levels count half units: a resting slick loses 0.13 of 10, so round(2.6) gives senta 3 and dz
  // -1.5.
  it.each([
    ["a slick at rest", { tipo: "slick", cheio: 1 }, { senta: 3, sobe: 0, pr: 1, dz: -1.5 }],
    ["a hard slick", { tipo: "slick", cheio: 1.12 }, { senta: 0, pr: 0 }],
    ["an overfull slick", { tipo: "slick", cheio: 1.18 }, { senta: 0, sobe: 2 }],
    ["a street tyre at rest", { tipo: "rua", cheio: 1 }, { senta: 0, sobe: 0, pr: 0, dz: 0 }],
    ["a soft street tyre", { tipo: "rua", cheio: 0.55 }, { senta: 4, pr: 0 }],
    ["a flat slick", { tipo: "slick", cheio: 0.1, murcho: 1 }, { senta: 14, pr: 4 }],
    ["a flat drag radial", { tipo: "drag_radial", cheio: 0.1, murcho: 1 }, { senta: 14, pr: 2 }],
    ["a burst tyre", { tipo: "slick", estourado: true }, { est: true, dz: -6 }],
  ])("of %s", (_, estado, forma) => expect(geoPneuVis(folha, estado)).toMatchObject(forma));
});

describe("the launch", () => {
  // Torque for a push of 1.5 times the car's weight at the wheel's radius, while it stands still.
  const noTranco = (pneu: string) => {
    const b = { ...defaultBuild("fernao"), pneu };
    const s = carSim("fernao", b, defaultTune("fernao", b));
    s.t.psi = TIRE[pneu].ideal;
    return Object.assign(s, { Troda: 1.5 * s.r * s.mass * 9.81, slip: 0, v: 0, pn: null });
  };

  it("wrinkles a slick at once and lets it relax slowly", () => {
    const s = noTranco("slick");
    expect(alvoPneuDeformado(s)).toBeCloseTo(1, 9);
    expect(alvoPneuDeformado(noTranco("rua"))).toBe(0);
    deformacaoPneu(s, 1);
    // No time has passed since the call above, so the level hasn't risen yet.
    expect(deformacaoPneu(s, 1)).toBe(0);
    const sobe = deformacaoPneu(s, 1 + 1 / 60);
    expect(sobe).toBeCloseTo(0.37, 1);
    s.Troda = 0;
    expect(deformacaoPneu(s, 1 + 2 / 60) / sobe).toBeCloseTo(0.88, 2);
  });
});

describe("a drawn tyre", () => {
  const roda = () => {
    const b = { ...defaultBuild("imperial_cupe"), pneu: "slick" };
    const [tras] = wheelSet("imperial_cupe", b);
    return rodaSprite(arteDe("imperial_cupe", b)!.model, tras, tras.rim, tras.tire)!;
  };

  it("stands on the road whatever its shape, and never reaches below", () => {
    const f = roda();
    const desenhos = [
      (g: CanvasRenderingContext2D) => desenhaPneuDeformado(g, f, 0, 50, 80, 1, geoPneuVis(f, { tipo: "slick" }), 0),
      (g: CanvasRenderingContext2D) => desenhaPneuDeformado(g, f, 0, 50, 80, 0, null, 0),
      (g: CanvasRenderingContext2D) => desenhaPneuEstourado(g, f, 0, 50, 80, { gira: true }, 1),
      (g: CanvasRenderingContext2D) => desenhaPneuEstourado(g, f, 0, 50, 80, { gira: false }, 0),
    ];
    const cubos = desenhos.map((desenha, i) => {
      const [, g] = canvasDe(100 * K, 100 * K);
      g.scale(K, K);
      const cubo = desenha(g);
      // Starts one canvas pixel below the road at y 80, leaving that row as tolerance.
      const { data } = g.getImageData(0, 80 * K + 1, 100 * K, 19 * K);
      expect(
        data.some((v) => v),
        `desenho ${i}`,
      ).toBe(false);
      // The column under the hub must hold paint just above the road, so a floating tyre fails.
      expect(
        g.getImageData(50 * K, 79 * K - 2, 1, K + 2).data.some((v) => v),
        `desenho ${i}`,
      ).toBe(true);
      return cubo;
    });
    // y grows downwards: the sagging slick carries its hub lower than the undeformed one.
    expect(cubos[0]).toBeGreaterThan(cubos[1]);
    expect(cubos[2]).toBeCloseTo(80 - f.Ri - 1.5, 0);
  });
});

describe("a burst", () => {
  // A tyre already burst at the owner's first drawing releases nothing.
  const estoura = (antes: boolean): number => {
    const [, g] = canvasDe(100, 100);
    const dono = {};
    const rodas = [{ pos: "r", x: 50, Rt: 20, Ri: 10 }] as const;
    desenhaPneuFx(g, dono, { r: { estourado: antes } }, [...rodas], 80, 0, 1);
    return desenhaPneuFx(g, dono, { r: { estourado: true } }, [...rodas], 80, 0, 1.01).ps.filter((p) => p.tipo === "b")
      .length;
  };

  it("is seen once, as it happens", () => {
    // 13 bits plus the tread make 14; with reduced effects, 5 plus 1.
    expect([estoura(false), estoura(true)]).toEqual([14, 0]);
    OPC.fumaca = 0;
    expect(estoura(false)).toBe(6);
  });
});
