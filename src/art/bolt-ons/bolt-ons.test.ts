/*
 * Checks the extra parts a car can carry, mostly by painting on canvases in Node and reading the
 * pixels back instead of comparing stored images. The art is loaded once before the tests run, and
 * a fresh save is set before each of them, so builds written by one test don't reach the next.
 * Module state does live on between tests: sprite caches and the pose of the car drawn last, which
 * the lamp and towing tests rely on. Several tests pass the id "constructor", a name that every
 * plain object inherits, to show that a table lookup doesn't mistake it for an entry.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { mkBuild } from "../../catalogue";
import { type Build, type EstadoDesenho, type Save, poeS } from "../../core";
import { canvasDe, K, type Tela } from "../../platform";
import { POSE_CARRO } from "../car/drawn-car";
import { dadosVisuais } from "../anchors";
import { arteDe } from "../art-records";
import { corpoCarro } from "../car/body-sprite";
import { desenhaCarro } from "../car/car-drawer";
import { cashVisivel, colunasDoCash, geoCash, pontoCash } from "./cash-place";
import { camadaMotorDrg, variacaoMotorDrg } from "../dragsters/dragster-engine";
import { alcanceDoParaquedas } from "./parachute-open";
import { spriteDaPeca } from "../drawing/part-sprites";
import { desenhaShiftCarro, shiftCarroEstado } from "../cabin/shift-light";
import { desenhaEngateNoCarro } from "../towing/tow-hitch";
import { desenhaConjunto } from "../towing/tow-rig";
import { desenhaCarretinha } from "../towing/trailer";
import { asaDesenho, corDaLata, desenhaAerofolio } from "./wings";

beforeAll(preparaArteNoNode);

// Only the driver and the current car are filled in; each test makes its own builds with mkBuild
// or passes a partial one.
beforeEach(() => {
  poeS({ cur: "fernao", builds: {}, tunes: {}, cond: {}, piloto: { apelido: "Bia", numero: 27 } } as unknown as Save);
});

const bytes = (c: Tela): Uint8ClampedArray => c.getContext("2d")!.getImageData(0, 0, c.width, c.height).data;

/**
 * Counts the pixels with any alpha. The origin is moved to (200, 200) because parts reach above
 * and behind their anchor, and whatever fell at negative coordinates would go uncounted.
 */
function pintados(pinta: (g: CanvasRenderingContext2D) => unknown): number {
  const [c, g] = canvasDe(1000, 600);
  g.translate(200, 200);
  pinta(g);
  return bytes(c).filter((v, i) => i % 4 === 3 && v > 0).length;
}

/**
 * Draws a whole car without animation, so that two calls can be compared byte by byte. The check
 * on the result matters: a car that was refused would leave a blank canvas, and two blanks compare
 * as equal.
 */
function carro(id: string, pecas: Partial<Build>, st: EstadoDesenho = {}): Uint8ClampedArray {
  const [c, g] = canvasDe(520, 260);
  expect(desenhaCarro(g, id, mkBuild(id, pecas), 60, 240, { estatico: true, ...st })).not.toBe(false);
  return bytes(c);
}

test("which wing is drawn, and on which cars", () => {
  const asa = (pecas: Partial<Build>): string => asaDesenho(pecas as Build);
  // A fitted `asa` wins over the look in `asaVis`, which counts only while `asa` is "nao".
  expect([asa({ asa: "nao", asaVis: "promod" }), asa({ asa: "chapa", asaVis: "promod" }), asa({ asa: "nao" })]).toEqual(
    ["promod", "chapa", "nao"],
  );
  const pontos = (id: string, asaVis: string): number =>
    pintados((g) => desenhaAerofolio(g, id, { asa: "nao", asaVis } as Build));
  // These four give no pixels at all on fernao, while imperial_cupe wears them.
  for (const soTraseira of ["promod", "asa", "pedestal", "prostreet"]) {
    expect(pontos("fernao", soTraseira), soTraseira).toBe(0);
    expect(pontos("imperial_cupe", soTraseira), soTraseira).toBeGreaterThan(200);
  }
  for (const todos of ["chapa", "portamalas", "ducktail", "teto"]) {
    expect(pontos("fernao", todos), todos).toBeGreaterThan(60);
  }
  expect(pontos("imperial_cupe", "constructor")).toBe(0);
});

test("a wing wears the body's paint, even where the tail lamps reach under the lid", () => {
  for (const id of ["imperial_cupe", "soberano", "bravio", "fusca", "vertice"]) {
    // The colour is "#rrggbb", read as three channels. On a white car all must be bright and
    // nearly equal; a lamp red such as #c8201a gives 200, 32 and 26 and would fail both limits.
    const cor = corDaLata(corpoCarro(id, mkBuild(id, { paint: "branco" }))!, id)!;
    const canais = [1, 3, 5].map((i) => Number.parseInt(cor.slice(i, i + 2), 16));
    expect(Math.min(...canais), id).toBeGreaterThan(180);
    expect(Math.max(...canais) - Math.min(...canais), id).toBeLessThan(16);
  }
});

test("the 25th part sprite frees the one drawn longest ago", () => {
  const peca = (k: number): Tela => spriteDaPeca("p" + k, [0, 0, 4, 4], () => {}).canvas;
  const telas = Array.from({ length: 24 }, (_, k) => peca(k));
  // Asking for p0 again makes p1 the one unused for longest, so p24 pushes out p1. A freed canvas
  // is known by its width of 0, while p0 keeps its 4 and its identity.
  expect(peca(0)).toBe(telas[0]);
  peca(24);
  expect([telas[0].width, telas[1].width, peca(0) === telas[0]]).toEqual([4, 0, true]);
});

test.each(["fernao", "soberano", "boiadeira", "corisco", "flecha"])(
  "the camera knows how far %s's parachutes reach",
  (id) => {
    const b = mkBuild(id, { para: "duplo" });
    const [c, g] = canvasDe(1600, 400);
    // Scene units are two pixels wide; the art's left edge stands at 300.
    g.scale(K, K);
    // `chute: 1` opens them fully, and a fixed `t` stops the canopy from swaying with the clock,
    // which is used when no time is given.
    desenhaCarro(g, id, b, 300, 180, { estatico: true, chute: 1, t: 0 });
    const dados = bytes(c);
    // Walks from the left to the first column with any paint. A first column of 240 would be scene
    // unit 120, a reach of 180 behind the art's edge at 300.
    let x = 0;
    while (!Array.from({ length: 400 }, (_, y) => dados[(y * 1600 + x) * 4 + 3]).some(Boolean)) x++;
    const alcance = 300 - x / K;
    // The computed reach may exceed the painted one by less than 12 units but must not fall short,
    // or the canopy would lie outside the room reckoned for it.
    expect(alcanceDoParaquedas(id, b) - alcance).toBeGreaterThanOrEqual(0);
    expect(alcanceDoParaquedas(id, b) - alcance).toBeLessThan(12);
  },
);

test("a fibre front ends at the door whatever is painted on it, in its own colour if that is a paint", () => {
  const c = (pecas: Partial<Build>): Tela => corpoCarro("fernao", mkBuild("fernao", { paint: "vermelho", ...pecas }))!;
  const original = c({});
  // First and last column in which the red channel differs from the plain red car. Dividing the
  // byte index by 4 gives the pixel, and the remainder by the width gives its column.
  const mudou = (pecas: Partial<Build>): number[] => {
    const [a, b] = [bytes(original), bytes(c(pecas))];
    const colunas = new Set<number>();
    for (let i = 0; i < a.length; i += 4) if (a[i] !== b[i]) colunas.add((i / 4) % original.width);
    return [Math.min(...colunas), Math.max(...colunas)];
  };
  const [porta, fim] = mudou({ fibra: "frente", corFibra: "azul" });
  // An unknown colour still changes exactly the same columns, so the extent of the part doesn't
  // depend on its paint.
  expect(mudou({ fibra: "frente", corFibra: "constructor" })).toEqual([porta, fim]);
  // The car faces right, so a larger first column means that the bonnet alone begins further
  // forward than the whole front.
  expect(mudou({ fibra: "capo" })[0]).toBeGreaterThan(porta);
  const { piloto } = dadosVisuais("fernao")!;
  expect(porta).toBeGreaterThan(piloto[0]);
});

test("a fibre front of its own colour looks the same on a white and on a black car", () => {
  const [branco, preto] = ["branco", "preto"].map((paint) => {
    const c = corpoCarro("fernao", mkBuild("fernao", { paint, fibra: "frente", corFibra: "amarelo" }))!;
    // Only the last quarter of the width is compared, well inside the fibre front; further back
    // the two body paints differ anyway.
    const x0 = Math.round(0.75 * c.width);
    return Buffer.from(c.getContext("2d")!.getImageData(x0, 0, c.width - x0, c.height).data.buffer);
  });
  expect(branco.equals(preto)).toBe(true);
});

test("what stands on the dragster's engine, and nothing when it is out", () => {
  const casos: [Partial<Build> | null, string][] = [
    [null, "sem"],
    [{ falta: ["motor"] }, "sem"],
    [{ turbo: "none" }, "aspirado"],
    [{ turbo: "constructor" }, "aspirado"],
    [{ turbo: "blw871" }, "blower"],
    [{ turbo: "blwsc" }, "parafuso"],
  ];
  // A missing build and a missing engine both give "sem", while an unknown turbo counts as none at
  // all.
  for (const [b, variacao] of casos) expect(variacaoMotorDrg("flecha", b as Build)).toBe(variacao);
  expect(camadaMotorDrg("flecha", { falta: ["motor"] } as Build)).toBeNull();
  expect(camadaMotorDrg("fernao", mkBuild("fernao"))).toBeNull();

  const b = mkBuild("flecha", { turbo: "none" });
  const camada = camadaMotorDrg("flecha", b, 26)!;
  // The same model, build and tyre radius must return the very same canvas, not a repainted one.
  expect([camadaMotorDrg("flecha", b, 26) === camada, camada.daArte]).toEqual([true, false]);
  // A second dragster in the garage has the same engine.
  expect(camadaMotorDrg("flecha~2", b, 26)).toBe(camada);
  // Behind a taller tyre less of the engine shows.
  const cheios = (c: Tela): number => bytes(c).filter((v, i) => i % 4 === 3 && v > 0).length;
  expect(cheios(camadaMotorDrg("flecha", b, 34)!)).toBeLessThan(cheios(camada));
  // Asks for the radii 27 to 39, enough further layers to push the one for 26 out of the cache,
  // which sets its width to 0.
  for (let r = 0; r < 13; r++) camadaMotorDrg("flecha", b, 27 + r);
  expect(camada.width).toBe(0);
});

/** Comparing the bytes one by one takes seconds. */
const iguais = (a: Uint8ClampedArray, b: Uint8ClampedArray): boolean =>
  Buffer.from(a.buffer).equals(Buffer.from(b.buffer));

test("the body of a funny car opens over its chassis, and it wears no wing", () => {
  const fc = (pecas: Partial<Build>, fcAberta = 0) =>
    carro("corisco", { carroceria: "corisco", ...pecas }, { fcAberta });
  // The closed body is the reference: a wing in the build must leave it unchanged, and opening it
  // halfway must not.
  const fechado = fc({});
  expect([iguais(fc({ asaVis: "asa" }), fechado), iguais(fc({}, 0.5), fechado)]).toEqual([true, false]);
  // On a car whose body doesn't open, `fcAberta` has no effect.
  expect(iguais(carro("fernao", {}, { fcAberta: 1 }), carro("fernao", {}))).toBe(true);
});

test("the shift lamp flashes from the moment that it comes on, at the rate of what it says", () => {
  // The same object goes into each call, so the moment of coming on carries over from one reading
  // to the next.
  const dono = {};
  const luz = (rpm: number, ms: number) => shiftCarroEstado({ rpm, lim: 7000, shift: 6000 }, ms, dono);
  // The lamp comes on at 98% of the shift point: 0.98 × 6000 = 5880, so 5879 is still dark.
  expect(luz(5879, 0)).toEqual({ est: 0, acesa: false, hz: 0 });
  expect(luz(5880, 1000)).toEqual({ est: 1, acesa: true, hz: 2.2 });
  // At 2.2 Hz a cycle lasts 454.5 ms and its lit half 227.3 ms. Counted from 1000, that is lit at
  // 1227, dark at 1228 and lit again at 1455.
  expect([luz(5900, 1227).acesa, luz(5900, 1228).acesa, luz(5900, 1455).acesa]).toEqual([true, false, true]);
  // The limiter keeps the start and changes the rate.
  expect([luz(6880, 1178), luz(6880, 1179).acesa]).toEqual([{ est: 2, acesa: true, hz: 2.8 }, false]);
  // Dropping the revs forgets the start. Counted from 1000, the time 1300 would fall in the dark
  // half, so a lit lamp proves that a new flash began.
  luz(0, 1200);
  expect(luz(5900, 1300).acesa).toBe(true);
  expect(shiftCarroEstado(null, 0).est).toBe(0);
});

test("the lamp belongs to the car drawn last, and to cars with a cabin", () => {
  const luz = { est: 1, acesa: true, hz: 2.2 } as const;
  const acende = (id: string, doUltimo = id) => {
    const b = mkBuild(id);
    const [, g] = canvasDe(10, 10);
    return desenhaShiftCarro(g, doUltimo, b, arteDe(doUltimo, b)!, luz, true);
  };
  // Drawing the car first leaves the pose that the lamp is placed by. `acende` makes a new build,
  // so the match can't hang on the build object that was drawn.
  carro("fernao", {});
  expect(acende("fernao")?.noVidro).toBe(true);
  expect(acende("fernao", "chevette")).toBeNull();
  carro("corisco", { carroceria: "corisco" });
  expect(acende("corisco")).toBeNull();
});

test("room for the tank between bumper and tyre", () => {
  const xTras = 10;
  const em = (vao: number) => {
    const { x1, w, mang } = colunasDoCash("fernao", xTras, xTras + vao);
    return [w, mang, xTras + vao - x1];
  };
  // With 26 columns the tank takes its least width 14 and the hose its least 4, leaving (26 − 14 −
  // 4) / 2 = 4 before the tyre. With 60 both stop at their largest, 22 and 16, leaving 11.
  expect([em(26), em(60)]).toEqual([
    [14, 4, 4],
    [22, 16, 11],
  ]);
  const b = mkBuild("fernao", { reserv: "cash" });
  expect([cashVisivel(b), cashVisivel(mkBuild("fernao"))]).toEqual([true, false]);

  const { y, x1 } = pontoCash("fernao")!;
  const [roda] = arteDe("fernao")!.wheels;
  // A road 40 rows down leaves the full depth of 8. At 5 rows, less the 3 kept above the road,
  // only 2 remain, and under 3 the tank isn't shown.
  const normal = geoCash("fernao", y + 40, roda.r)!;
  expect([normal.yB - y, normal.x1, normal.some]).toEqual([8, x1, false]);
  const baixo = geoCash("fernao", y + 5, roda.r)!;
  expect([baixo.yB - y, baixo.some]).toEqual([2, true]);
  // A bigger tyre pushes the tank towards the tail.
  expect(geoCash("fernao", y + 40, roda.r + 12)!.x1).toBeLessThan(x1);
});

test("the hitch ball sits in the coupler, and lights go to the towing car", () => {
  const [, g] = canvasDe(900, 400);
  const puxador = { id: "jaguatirica", b: mkBuild("jaguatirica") };
  const carga = { id: "fernao", b: mkBuild("fernao") };
  // The fractional position would expose any rounding that ball and coupler don't share.
  const r = desenhaConjunto(g, 90.3, 200, { puxador, carga, giro: 1 });
  expect([r.bola, r.pronto]).toEqual([r.engate, true]);
  // The pose left behind is that of the car drawn last, so the towing car has to be drawn after
  // its load.
  expect(POSE_CARRO?.b).toBe(puxador.b);
  expect(desenhaEngateNoCarro(g, "jaguatirica", puxador.b, r.xPuxador!, 200)).toEqual(r.bola);

  const sozinha = desenhaCarretinha(g, 90, 200);
  expect([sozinha.w, sozinha.prancha]).toEqual([377, [99, 369, 173]]);
  // A load without art leaves the trailer not ready, and a towing car without art gives no ball.
  const semCarro = { id: "constructor", b: carga.b };
  expect(desenhaCarretinha(g, 90, 200, { carga: semCarro }).pronto).toBe(false);
  expect(desenhaConjunto(g, 90, 200, { puxador: semCarro }).bola).toBeNull();
});
