/*
 * Checks the garage by painting it for real under Node and reading pixels back. Most tests compare
 * single colours at known stage points, or whole surfaces byte by byte, so moving a painted thing
 * can break them without any fault in the logic. The save, the hooks and the car data are shared
 * module state: the save is renewed before each test, the others are put back by the test that
 * changes them.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { defaultBuild } from "../../catalogue";
import { type Build, ganchos, type Save, poeS, S, semTrabalhos, MAN } from "../../core";
import { canvasDe, type Contexto, K, refazArtes, type Tela } from "../../platform";
import { poeVW } from "../../shell";
import type { ObjetivoMissao } from "../../rules";
import { HUB_CV, rngCena, ruido, tomCor } from "../art";
import { fundoGaragem } from "./background";
import { carroNoPiso, drawGarage } from "./scene";

beforeAll(() => {
  preparaArteNoNode();
  vi.stubGlobal("window", { innerWidth: 1366, innerHeight: 768 });
});

beforeEach(() => {
  // At the stage's own width nothing lies beside it, so stage x and surface x differ only by the
  // factor K.
  poeVW(640);
  poeS({
    dia: 1,
    piloto: { numero: 71 },
    flags: {},
    stats: { vitorias: 0 },
    owned: ["fernao"],
    estoque: [],
    mis: {},
  } as unknown as Save);
});

const bytes = (c: Tela): Buffer => Buffer.from(c.getContext("2d")!.getImageData(0, 0, c.width, c.height).data);

/** Colour at a point of a surface whose top row is `acima` px over the stage. */
function corEm(c: Tela, x: number, y: number, acima: number): string {
  // Surfaces hold K pixels for each stage pixel, hence the factor; one pixel is read, and its
  // alpha is ignored.
  const [r, g, b] = c.getContext("2d")!.getImageData(x * K, (y + acima) * K, 1, 1).data;
  return "#" + [r, g, b].map((v) => v.toString(16).padStart(2, "0")).join("");
}

/** One frame of the garage on its 640 px stage, once its background is there. */
async function quadro(nivel = 1): Promise<Tela> {
  const [c, g] = canvasDe(640 * K, 300 * K);
  g.scale(K, K);
  // The first call sets the background's painting going; once no jobs are left, the second one
  // paints the frame with it.
  drawGarage(g, nivel);
  await new Promise<void>(semTrabalhos);
  drawGarage(g, nivel);
  return c;
}

test("colours scale, seeds repeat, noise draws what its density says", () => {
  // Channels are rounded and stop at 255: 226 * 1.15 is 259.9 and gives ff, while 31 * 1.15 is
  // 35.65 and gives 24, which is 36.
  expect(
    [
      ["#e2661f", 1.15],
      ["#1b1a24", 1.6],
      ["#f2f0e8", 1.15],
      ["#2a2c32", 0.42],
      ["#000000", 1.6],
    ].map(([cor, k]) => tomCor(cor as string, k as number)),
  ).toEqual(["#ff7524", "#2b2a3a", "#ffffff", "#121215", "#000000"]);
  const R = rngCena(71);
  expect([R(), R(), R()].map((v) => v.toFixed(7))).toEqual(["0.2635842", "0.7185342", "0.4338211"]);

  const [, g] = canvasDe(40, 40);
  const tira = vi.fn(rngCena(1));
  ruido(g, 0, 0, 3, 3, ["#ffffff"], 0.5, tira);
  // The number of draws is pinned because everything painted later from the same generator depends
  // on it.
  expect(tira).toHaveBeenCalledTimes(3 * 5);
});

test("a background is the same at every repaint, also after the drawing context was lost", async () => {
  expect(bytes(fundoGaragem(4, 999, true)).equals(bytes(fundoGaragem(4, 999, true)))).toBe(true);
  // With the clock held still, the two frames cannot differ by anything that moves with time.
  vi.spyOn(performance, "now").mockReturnValue(0);
  const antes = bytes(await quadro());
  expect([...HUB_CV.m.keys()]).toEqual(["garagem|640d|1|71"]);
  // Empties the store of backgrounds, so the next frame has to paint its own again instead of
  // finding the old one.
  refazArtes();
  expect(HUB_CV.m.size).toBe(0);
  expect(bytes(await quadro()).equals(antes)).toBe(true);
  vi.restoreAllMocks();
});

test("the night darkens the garage, not the exit sign in the street's opening, nor a lit garage sign", () => {
  const [dia, noite] = [false, true].map((n) => fundoGaragem(3, 71, n));
  // These surfaces begin 80 px above the stage, so stage y 10 is read at row 90. Both colours must
  // come through the night unchanged.
  expect([corEm(noite, 610, 10, 80), corEm(noite, 300, 54, 80)]).toEqual(["#1fa83a", "#ffd27a"]);
  expect(corEm(dia, 300, 54, 80)).not.toBe("#ffd27a");
});

test("what hangs in the garage follows the save", async () => {
  const LARANJA = "#ff8c00";
  // Cells lie in rows of five, 6.5 px apart: day 1 is marked in cell 1 at (214.5, 88), day 20 in
  // cell 0 at (208, 88).
  const celula = (c: Tela, n: number): string => corEm(c, 208 + 6.5 * (n % 5), 88 + 6.5 * Math.floor(n / 5), 0);
  expect(celula(await quadro(), 1)).toBe(LARANJA);
  S.dia = 20;
  expect(celula(await quadro(), 0)).toBe(LARANJA);

  const LATAO = "#e0b02a";
  const chaves = async (): Promise<number> => {
    const c = await quadro();
    // Two rows of four hooks, each counted when its point has the colour of brass.
    return [130.5, 140.5]
      .flatMap((y) => [0, 1, 2, 3].map((i) => corEm(c, 352 + 6 * i, y, 0)))
      .filter((v) => v === LATAO).length;
  };
  // Nine cars for eight hooks: the ninth must not add a key.
  S.owned = Array.from({ length: 9 }, (_, i) => `fernao~${i + 1}`);
  expect(await chaves()).toBe(8);

  const ponto = async (): Promise<string> => corEm(await quadro(), 238, 72, 0);
  const missao = (o: ObjetivoMissao): void => {
    // The first objective is always a dyno run, so only the second one decides whether the red dot
    // appears.
    ganchos.ativas = () => [{ id: "m", obj: [{ tipo: "dyno" }, o] }];
  };
  missao({ tipo: "dyno" });
  expect(await ponto()).not.toBe("#ff0000");
  missao({ tipo: "passada", rt: 0.6 });
  expect(await ponto()).toBe("#ff0000");
  // The second objective is now done, and the dot has to go although the mission is still active.
  S.mis = { m: { estado: "ativa", obj: [false, true], dia: 1 } };
  expect(await ponto()).not.toBe("#ff0000");
  // The fresh save of the next test does not reset hooks, so this one is removed by hand.
  ganchos.ativas = undefined;
});

test("without a game the garage shows its beginning", async () => {
  poeS(null!);
  await expect(quadro()).resolves.toBeDefined();
});

test("a car too long for the floor is made to fit", () => {
  const b = defaultBuild("fernao");
  const arte = MAN!.cars!["fernao"];
  const [tamanho, desenha] = [arte.size, ganchos.desenhaCarro];
  const onde = (w: number): { k: number; x: number } => {
    arte.size = [w, 100];
    let visto = { k: 0, x: 0 };
    ganchos.desenhaCarro = (g: Contexto, _id: string, _b: Build, x: number) => {
      const m = g.getTransform();
      // Turns the car's x into canvas pixels through the transform in force, whether the scene
      // moved the context or the argument.
      visto = { k: m.a, x: m.e + x * m.a };
    };
    carroNoPiso(canvasDe(480, 300)[1], 480, { id: "fernao", b });
    return visto;
  };
  // 460 px is the widest car that keeps its size on a floor of 480, centred with 10 px on either
  // side.
  expect(onde(460)).toEqual({ k: 1, x: 10 });
  const longo = onde(461);
  expect(longo.k).toBeCloseTo(444 / 505, 6);
  // A car that was shrunk has its middle about 19 px right of the floor's middle at 240.
  expect(longo.x + (461 / 2) * longo.k - 240).toBeCloseTo(19, 0);
  arte.size = tamanho;
  ganchos.desenhaCarro = desenha;
});
