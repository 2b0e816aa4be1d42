/*
 * Draws cars under Node and checks the results: pixels, the pose that the last drawing left
 * behind, cache contents, and a few plain numbers of wheelie bar and landing. The save is replaced
 * before each test, but the module caches live on from one test to the next, so tests that need a
 * fresh painting or a known count clear them first. Pose and glass map are by-products of drawing
 * a car, so they are read only after one has been drawn or painted.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { defaultBuild } from "../../catalogue";
import { type Build, type EstadoDesenho, type Save, poeS, S } from "../../core";
import { canvasDe, refazArtes, type Tela } from "../../platform";
import { POSE_CARRO } from "./drawn-car";
import { defaultTune } from "../../sim";
import { dadosVisuais } from "../anchors";
import { carroPronto, COM_34 } from "../art-records";
import { batenteEmpinada } from "./bump-stop";
import { CORPOS, corpoCarro } from "./body-sprite";
import { pecasDoCarro } from "./car-pieces";
import { desenhaCarro } from "./car-drawer";
import { CACHE_VIDROS } from "./glass";
import { CACHE_PREV, previewCarro } from "../previews";
import { quiqueEmpinada } from "./landing";
import { capBarra } from "../bolt-ons/wheelie-bar";

beforeAll(preparaArteNoNode);

beforeEach(() => {
  poeS({ cur: "fernao", builds: {}, tunes: {}, cond: {}, piloto: { apelido: "Bia", numero: 27 } } as unknown as Save);
});

const bytes = (c: Tela): Uint8ClampedArray => c.getContext("2d")!.getImageData(0, 0, c.width, c.height).data;

/**
 * Draws on a new canvas with the rear of the car at fixed coordinates, so two results can be
 * compared byte by byte. An explicit false means that the art isn't loaded; failing here keeps a
 * blank canvas from passing as a picture.
 */
function desenho(id: string, b: Build, st: EstadoDesenho): Uint8ClampedArray {
  const [c, g] = canvasDe(420, 220);
  expect(desenhaCarro(g, id, b, 60, 200, st)).not.toBe(false);
  return bytes(c);
}

// "constructor" is a name that every plain object inherits, so a careless lookup by id would find
// something there.
test("units wear their model's art; cars without art aren't ready", () => {
  expect([carroPronto("fernao~3"), carroPronto("constructor"), COM_34["fernao~3"]]).toEqual([
    true,
    false,
    COM_34["fernao"],
  ]);
});

test("another paint leaves glass and lamps byte for byte", () => {
  const b = defaultBuild("fernao");
  const [branco, preto] = ["branco", "preto"].map((paint) => bytes(corpoCarro("fernao", { ...b, paint })!));
  // Painting the bodies in the line above has filled this map.
  const { vidro } = CACHE_VIDROS.get("fernao")!;
  let n = 0;
  vidro.forEach((tom, i) => {
    if (!tom) return;
    n++;
    expect(branco.subarray(i * 4, i * 4 + 4)).toEqual(preto.subarray(i * 4, i * 4 + 4));
  });
  // Without a minimum count, an empty glass map would skip the whole loop and pass.
  expect(n).toBeGreaterThan(1500);
  // The seat is set as a side effect of painting a body with real glass, so this too relies on the
  // paintings above.
  expect(dadosVisuais("fernao")?.assento?.e).toBeGreaterThanOrEqual(0.625);
});

test("a car is put together also when the caches give way between two of its pieces", () => {
  const b = { ...defaultBuild("imperial_cupe"), paint: "verde" };
  CORPOS.limpa();
  // The pieces come one at a time; pruning to nothing after each makes the next one start without
  // what was cached before.
  for (const _ of pecasDoCarro("imperial_cupe", b)) CORPOS.poda(0, 0);
  expect(corpoCarro("imperial_cupe", b)!.width).toBeGreaterThan(0);
});

test("a picture made while memory was short is gone after two seconds, and so is what was read off it", () => {
  const b = { ...defaultBuild("imperial_cupe"), paint: "laranja" };
  CORPOS.limpa();
  CACHE_VIDROS.clear();
  // Patching the prototype reaches canvases that the painter creates by itself; the real method is
  // put back before the expectations.
  const real = canvasDe(1, 1)[0].constructor.prototype;
  const pede = real.getContext;
  let vez = 0;
  // The first canvas of the body gets no memory.
  real.getContext = function (this: Tela, ...a: unknown[]) {
    if (vez++ === 0) this.__vazio = {} as CanvasRenderingContext2D;
    return pede.apply(this, a);
  };
  corpoCarro("imperial_cupe", b);
  real.getContext = pede;
  // The body stays cached for now, but its glass map was not kept: an empty reading would
  // otherwise serve all cars of the model.
  expect([CORPOS.m.size, CACHE_VIDROS.size]).toEqual([1, 0]);
});

test("a still car is drawn the same every time", () => {
  const b = defaultBuild("fernao");
  // Comparing the bytes one by one takes seconds.
  const [a, outra] = [0, 1].map(() => Buffer.from(desenho("fernao", b, { estatico: true }).buffer));
  expect(a.equals(outra)).toBe(true);
});

test("a wheelie turns the body up to its bump stop and no further", () => {
  const b = defaultBuild("imperial_cupe");
  const em = (st: EstadoDesenho): number => {
    // Ride height is fixed so that only the wheelie changes the angle between two calls.
    desenho("imperial_cupe", b, { estatico: true, alt: [0, 0], ...st });
    // A nose that rises is a negative rotation on the canvas, hence the sign.
    return (-POSE_CARRO!.tf.rot * 180) / Math.PI;
  };
  const parado = em({});
  const limite = (batenteEmpinada("imperial_cupe", b, 0).ang * 10) / 10;
  // Lift over wheelbase is the sine of the pitch: 12 / 160 = 0.075, about 4.3 degrees.
  expect(em({ wheelie: 12 }) - parado).toBeCloseTo((Math.asin(12 / 160) * 180) / Math.PI, 1);
  // 900 is more than the wheelbase, so no arcsine exists for it; the bump stop must decide the
  // angle.
  expect(em({ wheelie: 900 }) - parado).toBeCloseTo(limite, 1);
  expect(POSE_CARRO!.emp.raspa).toBe(true);
});

test("the preview follows what the garage repairs", () => {
  const b = defaultBuild("fernao");
  S.builds["fernao"] = b;
  S.tunes["fernao"] = defaultTune("fernao", b);
  const inteiro = previewCarro("fernao", b);
  S.cond["fernao"] = { danoSusp: 2 };
  const quebrado = previewCarro("fernao", b);
  expect(quebrado).not.toBe(inteiro);
  S.cond["fernao"] = {};
  expect(previewCarro("fernao", b)).toBe(inteiro);
  // Another car of the same look isn't damaged.
  S.cond["fernao"] = { danoSusp: 2 };
  // The copy looks the same but isn't the object held in the save's builds, and the damage belongs
  // to that object.
  expect(previewCarro("fernao", { ...b })).toBe(inteiro);
});

test("a car with a three-quarter view shows it where it is asked for, the others their side", () => {
  // Without a three-quarter view the request falls back to the side picture, so both calls give
  // the same.
  const com = (id: string): boolean => previewCarro(id, defaultBuild(id), "34") !== previewCarro(id, defaultBuild(id));
  expect(["fernao", "fernao_sedan", "imperial_cupe", "imperial_rural", "chevette"].map(com)).toEqual([
    true,
    true,
    true,
    true,
    false,
  ]);
});

test("previews are pruned by their own number; wheel icons don't count", () => {
  for (const k of Object.keys(CACHE_PREV)) delete CACHE_PREV[k];
  CACHE_PREV["ic|aco|rua"] = "x";
  for (let i = 0; i < 160; i++) CACHE_PREV["carro" + i] = "x";
  previewCarro("fernao", defaultBuild("fernao"));
  const chaves = Object.keys(CACHE_PREV);
  // Of 161 previews the newest 120 stay: carro41 to carro159 are 119, and the one just made is the
  // last. The icon comes on top, which gives 121 keys in order of insertion.
  expect([chaves.length, chaves[0], chaves[1]]).toEqual([121, "ic|aco|rua", "carro41"]);
});

test("pictures outlive a lost drawing context, but not those taken just before the device told of it", () => {
  const b = defaultBuild("fernao");
  vi.useFakeTimers();
  for (const paint of ["preto", "azul"]) {
    vi.advanceTimersByTime(11_000);
    previewCarro("fernao", { ...b, paint });
  }
  const antes = Object.keys(CACHE_PREV);
  refazArtes();
  // The last preview was made at the very moment of the loss and goes; the one made 11 seconds
  // earlier stays.
  expect(Object.keys(CACHE_PREV)).toEqual(antes.slice(0, -1));
  vi.useRealTimers();
});

test("where a wheelie bar touches, and how a landing bounces", () => {
  const b = defaultBuild("imperial_cupe");
  const cap = (barra: string, barraAlt?: number): number =>
    capBarra({ ...b, barra }, barraAlt ? ({ barraAlt } as never) : undefined);
  // The two settings lie 0.85 apart per step, (10.1 - 2.45) / 9; without a setting the bar stands
  // as at step 5.
  expect([cap("sim"), cap("ajustavel", 1), cap("ajustavel", 10), cap("ajustavel")]).toEqual([3.2, 2.45, 10.1, 5.85]);

  expect(quiqueEmpinada(b, false, 1, 0)).toBeNull();
  quiqueEmpinada(b, true, 1, 10);
  expect(quiqueEmpinada(b, true, 1, 10.065)?.z).toBeCloseTo(-7);
  expect(quiqueEmpinada(b, true, 1, 10.21)?.z).toBeCloseTo(2.38);
  expect(quiqueEmpinada(b, true, 1, 10.5)).toBeNull();
  // A frame without contact ends the first landing; otherwise the next call would count as its
  // continuation and start no new bounce.
  quiqueEmpinada(b, false, 0, 11);
  quiqueEmpinada(b, true, 0.2, 12);
  expect([quiqueEmpinada(b, true, 0.2, 12.065)?.z, quiqueEmpinada(b, true, 0.2, 12.2)?.z]).toEqual([
    expect.closeTo(-2.6),
    0,
  ]);
});
