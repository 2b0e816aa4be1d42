/*
 * Checks the lights of a race: the start tree, the lamps of a car and the photocell beams. For the
 * tree, a made-up race and car state go through faixasArvore, and the lamps burning in each lane
 * are read back as a short string; drawing it gives counts of lit and flashing lamps. Car lamps
 * and beams are judged by pixels, positions and angles. Screen width, anchor and save are module
 * state, so they are set again before each test.
 */
import { drawCar, POSE_CARRO, luzesCarroCen, luzesDaArte, pontoNaArte, farolDaArte } from "../../art";
import { beforeAll, beforeEach, describe, expect, it, test, vi } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { defaultBuild } from "../../catalogue";
import { type Contexto, canvasDe } from "../../platform";
import { type EstadoDesenho, type Race, type Save, poeS, MAN } from "../../core";
import { poeANCHOR, poeVW, paletaCen } from "../../shell";
import { LEN, LEN402 } from "../../sim";
import { estadoCena } from "../backdrop";
import { fotocelulasCen, marcasFotoCen } from "../track/photocells";
import { brilhoArvore, drawTree } from "../start-tree/start-tree";
import { type FaseArvore, fasesArvore, LAMPADAS_ARV, type LuzesArvore, luzLigadaArv } from "../start-tree/tree-lamps";
import { faixasArvore } from "../../race";

/**
 * One object answers every matchMedia call, so a handler put on its onchange is the one that
 * poePreferencia calls after it has flipped matches.
 */
const preferencia = { matches: false, onchange() {} };
const poePreferencia = (menosMovimento: boolean): void => {
  preferencia.matches = menosMovimento;
  preferencia.onchange();
};
// Imports are evaluated before this line, so the stub serves only the calls of matchMedia that
// come later.
vi.stubGlobal("matchMedia", () => preferencia);

beforeAll(preparaArteNoNode);
beforeEach(() => {
  poeVW(640);
  poeANCHOR(400);
  poeS({ cur: "fernao", builds: {}, tunes: {}, cond: {} } as unknown as Save);
});

const tela = (): Contexto => canvasDe(640, 360)[1];

const emBranco = (g: Contexto): boolean => g.getImageData(0, 0, 640, 360).data.every((v) => v === 0);

/** A race whose first amber comes at 2 s. */
const corrida = (o: object = {}): Race =>
  ({
    fase: "tree",
    tree: 2,
    pro: false,
    foul: false,
    greenAt: null,
    treeTimes: [2, 2.5, 3, 3.5],
    treeTimesRival: null,
    ...o,
  }) as unknown as Race;

/**
 * A row starts with its time and ends with the speed at that time, which is what the far lane
 * shows.
 */
const TRACO = [
  [0, 0, 0],
  [1, 4, 9],
  [2, 20, 18],
];
const rival = { x: 0, rt: 0.2, tr: TRACO };

/** What burns in a lane; one bulb speaks for its pair. */
const acesas = (F: LuzesArvore, faixa: string): string =>
  LAMPADAS_ARV.filter((L) => L.faixa === faixa && L.id !== "pre2" && L.id !== "stg2" && luzLigadaArv(F, L))
    .map((L) => L.id.replace("1", L.tipo === "st" ? "" : "1"))
    .join(" ");

describe("start tree", () => {
  // Without times the lanes stop at their stage bulbs, even with the count at 7.
  const semTempos = { treeTimes: null };
  // The three ambers share one time and green is due 0.4 s later, so at 2.3 s all three burn
  // together.
  const pro = { pro: true, treeTimes: [2, 2, 2, 2.4] };
  const verde = { greenAt: 3.5, fase: "run" };
  // The rival's dial is 1 s slower: its lane runs first.
  const dial = { treeTimes: [3, 3.5, 4, 4.5], treeTimesRival: [2, 2.5, 3, 3.5] };

  // A row holds its title, what differs from the base race, the clock, the player's car, then the
  // lamps of the player's lane, those of the rival's, and the blue lamp. In the last row, at 3.6
  // s, the player's times have passed 3.5, its second amber, while the rival's have passed 3.5
  // too, which is its green.
  it.each<[string, object, number, { x?: number; v?: number }, string, string, boolean]>([
    ["is dark before the stage, whatever the race counts", { fase: "burnout" }, 3, {}, "", "", false],
    ["never passes the stage bulbs before it is armed", { ...semTempos, tree: 7 }, 1, {}, "pre stg", "pre stg", false],
    ["wakes the blue lamp when armed", {}, 1, {}, "pre stg", "pre stg", true],
    ["sportsman, first amber", {}, 2, {}, "pre stg a1", "pre stg a1", true],
    ["sportsman, second amber alone", {}, 2.5, {}, "pre stg a2", "pre stg a2", true],
    ["sportsman, third amber alone", {}, 3.4, {}, "pre stg a3", "pre stg a3", true],
    ["sportsman, green", verde, 3.5, {}, "pre stg verde", "pre stg verde", false],
    ["pro, all ambers", pro, 2.3, {}, "pre stg a1 a2 a3", "pre stg a1 a2 a3", true],
    ["pro, green", { ...pro, ...verde }, 2.4, {}, "pre stg verde", "pre stg verde", false],
    ["loses the pre-stage beam first", {}, 1, { x: 0.2 }, "stg", "pre stg", true],
    ["loses the stage beam next", {}, 1, { x: 0.29 }, "", "pre stg", true],
    ["shows red to the one who jumped alone", { foul: true }, 2.5, { x: 1 }, "a2 verm", "pre stg a2", true],
    ["and never green", { foul: true, ...verde }, 4, { x: 9 }, "verm", "pre stg verde", false],
    ["has no bulbs for an empty lane", { rival: null }, 2, {}, "pre stg a1", "a1", true],
    ["lets the slower dial go first", { ...dial, rival: { ...rival, x: 2 } }, 3.6, {}, "pre stg a2", "verde", true],
  ])("%s", (_, o, clock, s, perto, la, azul) => {
    // The spread comes last, so a row can replace the default rival, or pass null for an empty
    // lane.
    const F = faixasArvore(corrida({ rival, clock, ...o }), s);
    expect([acesas(F, "perto"), acesas(F, "la"), F.azul]).toEqual([perto, la, azul]);
  });

  it("shows the rival's speed once it has reacted, but not that of a car that is driven live", () => {
    // The player's own speed of 7 must not turn up in the rival's lane.
    const vel = (clock: number, o: object = {}) =>
      faixasArvore(corrida({ rival, greenAt: clock < 3.5 ? null : 3.5, clock, ...o }), { v: 7 }).la.vel;
    // At 4.8 s the rival has run 4.8 - 3.5 - 0.2 = 1.1 s and shows 9, the speed of the row at 1 s.
    // At 4 s it has run 0.3 s and still shows 0; long after the trace has ended, the last row's 18
    // stays.
    expect([3, 3.6, 4, 4.8, 60].map((t) => vel(t))).toEqual([0, 0, 0, 9, 18]);
    const vivo = { rival: { ...rival, posAgora: () => ({ x: 0, st: {} }) } };
    expect([vel(3, vivo), vel(4, vivo), vel(4, { rival: null })]).toEqual([0, null, null]);
  });

  it("flashes each lamp that comes on, and throws its light once a frame", () => {
    const agora = vi.spyOn(performance, "now").mockReturnValue(1000);
    const g = tela();
    // The tree is drawn first, then its light: the pair is the number of lamps lit and the number
    // that flash.
    const quadro = (fase: FaseArvore) => [drawTree(g, 300, 132, fase), brilhoArvore(g)];
    expect(quadro(0)).toEqual([0, 0]);
    expect(quadro(2)).toEqual([8, 8]);
    agora.mockReturnValue(1300);
    // The eight older lamps have stopped flashing after 300 ms, so only the two new ones count.
    expect(quadro(3)).toEqual([10, 2]);
    expect(brilhoArvore(g)).toBe(0);
    agora.mockReturnValue(1600);
    // A lamp that goes out and comes on again flashes anew, even with the clock standing still.
    expect([quadro(3), quadro(2), quadro(3)]).toEqual([
      [10, 0],
      [8, 0],
      [10, 2],
    ]);
    expect(quadro({ azul: true })).toEqual([1, 1]);
    // With less motion asked for, the lamps still burn but none flashes.
    poePreferencia(true);
    expect(quadro(8)).toEqual([14, 0]);
    poePreferencia(false);
    agora.mockRestore();
  });

  it("takes an empty record for a dark tree", () => {
    expect([null, undefined, 0, {}].map((f) => acesas(fasesArvore(f), "la"))).toEqual(["", "", "", ""]);
  });
});

describe("lamps of a car", () => {
  const car = "imperial_cupe";
  const noite = () => estadoCena({ pal: paletaCen("noite", false) });
  const desenha = (st: EstadoDesenho) => {
    expect(drawCar(tela(), car, defaultBuild(car), 60, 292, st)).toBe(true);
    return MAN!.cars![car];
  };

  it("finds the largest group, and takes three bright pixels for a screw", () => {
    const [w, h] = [100, 50];
    const data = new Uint8ClampedArray(w * h * 4);
    // Paints n opaque pixels in a row, from x to the right. The picture is kept between the steps
    // below, so the groups add up.
    const pinta = (x: number, y: number, n: number, cor: number[]) => {
      for (let i = 0; i < n; i++) data.set([...cor, 255], 4 * (y * w + x + i));
    };
    const acha = () => farolDaArte({ w, h, data }, new Uint8ClampedArray(w * h * 4), { cx: 80, cy: 40, r: 10 });
    pinta(90, 10, 3, [240, 240, 240]);
    expect(acha()).toBeNull();
    pinta(85, 20, 6, [220, 120, 20]);
    expect(acha()).toEqual({ tom: "quente", n: 6, x0: 85, x1: 90, y: 20 });
    pinta(90, 11, 3, [240, 240, 240]);
    // The new row joins the one above it: 3 + 3 = 6 pixels with a mean row of 10.5. At six pixels
    // each, the light group is taken over the amber one.
    expect(acha()).toMatchObject({ tom: "claro", n: 6, y: 10.5 });
  });

  it("ride on the body: a wheelie lifts the beam and turns it", () => {
    const ponto = (st: EstadoDesenho) => {
      const meta = desenha(st);
      const { fx, fy } = luzesDaArte(meta)!;
      return pontoNaArte(60, 292, meta, fx, fy);
    };
    const [x, y, ang] = ponto({});
    // Canvas y grows downwards, so a lifted lamp has a smaller y and a beam turned up has a
    // smaller angle.
    const [, alto, empinado] = ponto({ wheelie: 40 });
    expect(x).toBeCloseTo(60 + 279, 0);
    expect(alto).toBeLessThan(y - 20);
    expect(empinado).toBeLessThan(ang - 0.1);
    // Another car was drawn since: its pose is no longer known.
    POSE_CARRO!.x = 0;
    expect(pontoNaArte(60, 292, MAN!.cars![car], 10, 10)[2]).toBe(0);
  });

  // The day case passes true and the night case false as last argument, so the flag alone can't
  // light the lamps.
  it("shine after dark only", () => {
    const meta = desenha({});
    const apagado = tela();
    luzesCarroCen(apagado, 60, 292, meta, estadoCena({ pal: paletaCen("dia", false) }), true);
    expect(emBranco(apagado)).toBe(true);
    const aceso = tela();
    luzesCarroCen(aceso, 60, 292, meta, noite(), false);
    expect(emBranco(aceso)).toBe(false);
  });
});

test("photocells time the course, and the start beams light up with the stage bulbs", () => {
  expect(marcasFotoCen(LEN).map(([m]) => m)).toEqual([0, 18.29, LEN]);
  expect(marcasFotoCen(LEN402).map(([m]) => m)).toEqual([0, 18.29, LEN, LEN402]);

  const forca = (aceso: number) => {
    const g = tela();
    // At 60 px a metre the start line falls on column 400, and column 389 lies 11 px before it.
    // The beam before the line lights up first.
    fotocelulasCen(g, (m) => 400 + Math.round(60 * m), LEN, paletaCen("noite", false), 0, "chao", aceso);
    return [389, 400].map((x) => Math.round((g.getImageData(x, 275, 1, 1).data[3] / 255) * 10) / 10);
  };
  expect([0, 1, 2, 6].map(forca)).toEqual([
    [0.3, 0.3],
    [0.6, 0.3],
    [0.6, 0.6],
    [0.6, 0.6],
  ]);
});
