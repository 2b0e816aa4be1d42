/*
 * These tests hold the drawn engine bays to exact outcomes: which pictures are kept, which parts
 * they show, where points land and how fast a running engine heats. The first tests go through
 * cofreRender and its cache, so each test begins with esqueceCofres. The later ones skip the
 * canvas and look at the scene's primitives or at the moving state directly. Many expectations are
 * exact numbers or object identity, so a change in cache size, heating rate or blur threshold
 * shows up here.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { mkBuild } from "../../catalogue";
import type { Build } from "../../core";
import { refazArtes } from "../../platform";
import { noLugar3 } from "../bay/bay-size";
import { arranjoCofre, baiaNoMotor } from "../bay/placement";
import { esf3, type Ponto3 } from "../renderer";
import { cofreRender, destaqueCofre, esqueceCofres } from "./bay-picture";
import { cenaCofre3 } from "./bay-scene";
import { moveMotor, quadroDoMotor } from "./live/live-frame";
import { parado3 } from "./live/live-state";

beforeAll(preparaArteNoNode);
beforeEach(esqueceCofres);

const pintado = (paint: string, pecas: Partial<Build> = {}): Build => ({ ...mkBuild("fernao"), paint, ...pecas });

test("the four bays used last are kept; a lost context throws them away", () => {
  // Each entry keeps one fixed build and asks for its picture when called, so calling B again
  // repeats the very same request.
  const [A, B, C, D, E, F] = ["azul", "branco", "preto", "vermelho", "verde", "roxo"].map((cor) => {
    const b = pintado(cor);
    return () => cofreRender("fernao", b);
  });
  const [a, b, c, d] = [A(), B(), C(), D()];
  // This hit also makes B the most recently used. That is why E then drops A, and F drops C
  // although B was drawn before it.
  expect(B()).toBe(b);
  E();
  // A dropped picture has its canvas width set to 0, so the width tells which of them are still
  // kept.
  expect([a, b, c, d].map((cofre) => cofre.c.width > 0)).toEqual([false, true, true, true]);
  F();
  expect([b, c, d].map((cofre) => cofre.c.width > 0)).toEqual([true, false, true]);
  refazArtes();
  const nova = B();
  expect([b.c.width, nova.c.width]).toEqual([0, 300]);
});

test("every part that shows counts: another gearbox is another picture", () => {
  const serie = cofreRender("fernao", pintado("azul"));
  expect(cofreRender("fernao", pintado("azul", { caixa: "forjado" }))).not.toBe(serie);
  // Tyres aren't visible in the bay, so the slick build must get the very same object back, not
  // merely an equal one.
  expect(cofreRender("fernao", pintado("azul", { pneu: "slick" }))).toBe(serie);
});

test("the part map tells what was tapped, and the highlight covers exactly that", () => {
  const cofre = cofreRender("fernao", mkBuild("fernao"));
  const { mapa, cats, W, H } = cofre;
  // The map holds a part's index in cats plus one: a pixel with 3 belongs to cats[2], and a 0
  // finds no category.
  const pixels = mapa.filter((k) => cats[k - 1] === "bloco").length;
  expect(pixels).toBeGreaterThan(500);
  const cor = destaqueCofre(cofre, ["bloco", "nada"])!.getContext("2d")!.getImageData(0, 0, W, H).data;
  let [acesos, errados] = [0, 0];
  mapa.forEach((k, i) => {
    // Four bytes make a pixel and the last is its alpha: pixel 10 has its alpha at byte 43.
    // Transparent pixels aren't part of the highlight.
    if (!cor[i * 4 + 3]) return;
    acesos++;
    if (cats[k - 1] !== "bloco") errados++;
  });
  // As many lit pixels as the part has, and none outside it, can only be the same set of pixels.
  expect([acesos, errados]).toEqual([pixels, 0]);
  expect(destaqueCofre(cofre, "turbo")).toBeNull();
});

test("a transverse engine's points come back from the bay to where they were", () => {
  const b = mkBuild("astra");
  const arr = arranjoCofre("astra", b);
  expect(arr.transv).toBe(true);
  const { noMotor, noCofre } = baiaNoMotor("astra", arr);
  const p: Ponto3 = [3, 5, 7];
  // The comparison is exact, so the way there and back may not leave any rounding error.
  expect(noMotor(noCofre(p))).toEqual(p);
  expect(noLugar3(esf3(p, 1, "ferro"), arr).c).toEqual(noCofre(p));
});

test("an intercooler is always drawn once, wherever the engine leaves room for it", () => {
  const colmeias = (id: string, pecas: Partial<Build>): number =>
    cenaCofre3(id, mkBuild(id, pecas)).prims.filter((p) => p.grupo === "icColmeia").length;
  for (const ic of ["cofre", "front"]) {
    expect(colmeias("bravio", { turbo: "t58", ic }), ic).toBe(1);
    expect(colmeias("bravio", { turbo: "bi58", ic }), ic + " bi").toBe(1);
    expect(colmeias("astra", { turbo: "t58", ic }), ic + " atravessado").toBe(1);
  }
  // Without a turbo there is no core to draw, even with an intercooler chosen in the build.
  expect(colmeias("bravio", { turbo: "none", ic: "front" })).toBe(0);
});

test("a vee engine shows its water-to-air intercooler too", () => {
  const gelo = (id: string): boolean =>
    cenaCofre3(id, mkBuild(id, { turbo: "t67", alim: "inj", ic: "aragua" })).prims.some((p) => p.grupo === "icGelo");
  expect(["bravio", "corisco"].map(gelo)).toEqual([true, false]);
});

test("the running engine heats up until it glows, and turns too fast to be seen", () => {
  const s = parado3();
  const e = { rpm: 6000, carga: 1, boost: 0, bov: 0, corte: false, lim: 6000, fervendo: false, vazando: false };
  let quadros = 0;
  // From 0.05 at rest, heat passes 0.3 after 34 steps of 1/60 s, about 0.57 s at full load and
  // full revs.
  while (s.calor <= 0.3) {
    moveMotor(s, e, 1, 1, 1 / 60);
    quadros++;
  }
  expect(quadros).toBe(34);
  // At 2600 rpm the phase 2.4 gives picture 2. One rpm more gives 4, which no phase below 4
  // reaches by its whole part: the blurred picture.
  expect([quadroDoMotor(2600, 2.4), quadroDoMotor(2601, 2.4)]).toEqual([2, 4]);
});
