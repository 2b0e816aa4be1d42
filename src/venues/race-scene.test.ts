/*
 * Paints whole race backdrops and reads back single pixels, complete frames or the keys of the
 * sprite cache. It also checks the state that fxCorridaCen derives from a race and its car, such
 * as speed blur, climb, shake and heat. Width, anchor and sprite cache are shared module state,
 * reset before each test.
 */
import { OPC, type Contexto, canvasDe, type Tela, usaFabricaDeTela } from "../platform";
import { createCanvas } from "@napi-rs/canvas";
import { beforeAll, beforeEach, expect, test } from "vitest";
import type { CfgCenario, Race } from "../core";
import { LEN, LEN402 } from "../sim";
import { poeANCHOR, poeVW, sprFumacaCen, CEN } from "../shell";
import { desenhaCenarioFundo, estadoCena } from "./backdrop";
import { fxCorridaCen, paletaCalor } from "./race-effects/race-effects";
import { preparaBorroesCen } from "./painting/blur";
import { cenarioPronto } from "./scenery";

beforeAll(() => usaFabricaDeTela((w, h) => createCanvas(w, h) as unknown as Tela));
beforeEach(() => {
  poeVW(640);
  poeANCHOR(400);
  CEN.spr.clear();
});

const PISTA: CfgCenario = { id: "pista", periodo: "dia", chuva: false };

const corrida = (o: Partial<Race>): Race =>
  ({ dist: LEN, escapeM: 230, local: "pista", fase: "run", s: {}, rival: null, tree: 0, burnV: 0, ...o }) as Race;

const tela = (): Contexto => canvasDe(640, 360)[1];

const cor = (g: Contexto, x: number, y: number): string =>
  [...g.getImageData(x, y, 1, 1).data.slice(0, 3)].map((v) => v.toString(16).padStart(2, "0")).join("");

/** Distance boards that a whole run passes. */
function placas(R: Race, ate: number): number[] {
  const g = tela();
  // Drawing reports no boards, but each one leaves a sprite in the cache under a "dist2|" key that
  // carries its number.
  for (let x = 0; x < ate; x += 5) desenhaCenarioFundo(g, x, PISTA, estadoCena({ t: 0, corrida: R }));
  return [...CEN.spr.keys()]
    .filter((k) => k.startsWith("dist2|"))
    .map((k) => Number(k.split("|")[1]))
    .sort((a, b) => a - b);
}

test("boards every 20 m up to the finish, none at the 1/8 mile, and free drive has no end", () => {
  const ate = (m: number): number[] => Array.from({ length: m / 20 }, (_, i) => 20 * (i + 1)).filter((v) => v !== 200);
  expect(placas(corrida({ dist: LEN }), 400)).toEqual(ate(180));
  // Keys pile up across runs, so boards of the shorter race would otherwise be counted again.
  CEN.spr.clear();
  expect(placas(corrida({ dist: LEN402 }), 600)).toEqual(ate(400));
  CEN.spr.clear();
  expect(placas(corrida({ dist: Number.POSITIVE_INFINITY }), 1000).at(-1)).toBe(980);
});

test("the lines stand where the race measures them", () => {
  const g = tela();
  // With the camera at metre m, the anchor of 400 px puts that metre in the column that is read.
  const naLinha = (m: number, R: Race): string => {
    desenhaCenarioFundo(g, m, PISTA, estadoCena({ t: 0, corrida: R }));
    return cor(g, 400, 200);
  };
  const branco = "f2ede0";
  expect(naLinha(0, corrida({}))).toBe(branco);
  expect(naLinha(0, corrida({ rolando: true }))).not.toBe(branco);
  // The first square of the chequered line, on both distances.
  expect([naLinha(LEN, corrida({})), naLinha(LEN402, corrida({ dist: LEN402 }))]).toEqual(["f2f0e8", "f2f0e8"]);
  expect(naLinha(LEN, corrida({ dist: LEN402 }))).not.toBe("f2f0e8");
});

test("the empty parts of far layers are left out, which nobody sees", () => {
  const C = cenarioPronto({ id: "festival", periodo: "noite", chuva: true });
  // The same views are painted before and after preparaBorroesCen, so a part left out by mistake
  // would change a byte.
  const fotos = (): Buffer[] =>
    [0, 37, 161].map((cam) => {
      const g = tela();
      desenhaCenarioFundo(g, cam, C, estadoCena({ t: 0 }));
      return Buffer.from(g.getImageData(0, 0, 640, 360).data);
    });
  const inteiras = fotos();
  preparaBorroesCen(C);
  expect(fotos().map((foto, i) => foto.equals(inteiras[i]))).toEqual([true, true, true]);
  const deLonge = C.camadas.flatMap((L) => (L.marco || L.borra ? [] : [L]));
  const area = (soma: number, { w, h }: { w: number; h: number }): number => soma + w * h;
  const pintada = deLonge.flatMap(({ partes }) => partes!).reduce(area, 0);
  // Compares the area of the kept parts with that of the full layers: at least 30% must be saved.
  expect(pintada / deLonge.map(({ P, c }) => ({ w: P, h: c.height })).reduce(area, 0)).toBeLessThan(0.7);
});

test("camera, streaks and far scene follow the car", () => {
  const est = (R: Partial<Race>, s: { x?: number; v?: number; a?: number }) =>
    fxCorridaCen(corrida(R), { x: 0, v: 0, a: 0, ...s });
  // The ramp is (v - 13) / 42: 34 m/s gives 21 / 42 = 0.5, and from 55 m/s it is held at 1.
  expect([10, 34, 55, 90].map((v) => est({}, { v }).kVel)).toEqual([0, 0.5, 1, 1]);
  // 107 m past the finish is about halfway up the climb, where half of the 9 px rounds to 5.
  expect([0, 62, 107, 150, 300].map((x) => est({}, { x: LEN + x }).subida)).toEqual([0, 0, 5, 9, 9]);
  expect(est({ local: "rua" }, { x: LEN + 150 }).subida).toBeUndefined();
  expect(est({ fase: "burnout", burnV: -6 }, { v: 0 }).v).toBe(6);

  OPC.tremor = 0;
  // The shake depends on the position, so one frame proves little. At 60 m/s its chance is capped
  // at 0.45, and 50 positions are tried.
  const tremeu = () => Array.from({ length: 50 }, (_, x) => est({}, { x, v: 60 }).dy).includes(1);
  expect(tremeu()).toBe(false);
  OPC.tremor = 1;
  expect(tremeu()).toBe(true);

  // Hot before the start, gone after 25 m, hardly any in the rain.
  expect(est({ fase: "tree", _cen: PISTA }, {}).calor).toBeCloseTo(0.35 + 0.65 * 0.3, 6);
  // During the run the heat shrinks with distance: 1 - 25 / 25 = 0 cancels the other factors.
  expect(est({ _cen: PISTA }, { x: 25 }).calor).toBe(0);
  expect([true, false].map((chuva) => paletaCalor({ id: "pista", periodo: "noite", chuva }))).toEqual([0.1, 0.45]);
});

test("burnout smoke shares its sprites", () => {
  // toBe asks for the very same object, so both calls must end at one cache entry.
  expect(sprFumacaCen(5, 0.9, null, "agua")).toBe(sprFumacaCen(6, 0.1, null, "agua"));
  expect(sprFumacaCen(5, 0.9)).not.toBe(sprFumacaCen(5, 0.1));
});
