/*
 * Runs the measuring and painting functions on small pictures built from plain rectangles, so the
 * expected numbers follow from the drawn coordinates. Most tests draw a picture, pair it with a
 * paint mask and compare a few measured values. No picture is shared between tests, but some draw
 * or erase more between two measurements, so the order of lines inside a test matters.
 */
import { expect, test } from "vitest";
import { medeLataria } from "./bonnet";
import { medeBatente } from "./bump-stop";
import { medeVidros, TONS_VIDRO, tomVidro } from "./glass";
import { deUmaVez } from "../../core";
import { curvaDeLuz, mascaraCrescida, pinta, type Tinta } from "./paint";
import type { Pixels } from "./pixels";
import { medeAssento, painelDxPx } from "./seat";
import { medeAncoras, perfilDosPixels } from "./silhouette";

type Cor = readonly [number, number, number];

/**
 * Starts fully transparent, and `ret` writes opaque pixels over what is there. It doesn't clip: a
 * rectangle too wide runs on into the next row, and one past the last row makes `set` throw.
 */
const desenho = (
  w: number,
  h: number,
): Pixels & { data: Uint8ClampedArray; ret: (x: number, y: number, rw: number, rh: number, cor: Cor) => void } => {
  const data = new Uint8ClampedArray(w * h * 4);
  return {
    w,
    h,
    data,
    ret: (x, y, rw, rh, cor) => {
      for (let py = y; py < y + rh; py++)
        for (let px = x; px < x + rw; px++) data.set([...cor, 255], (py * w + px) * 4);
    },
  };
};

/**
 * With alpha 0 everywhere no pixel counts as paint, so `medeVidros` may take any opaque pixel for
 * glass.
 */
const semTinta = (w: number, h: number): Uint8ClampedArray => new Uint8ClampedArray(w * h * 4);
const VIDRO = TONS_VIDRO[2];
/**
 * Rear wheel first. The wheelbase is 280, so the driver aims at column 60 + 0.47 × 280 = 191.6.
 */
const RODAS = [
  { cx: 60, cy: 130, r: 35 },
  { cx: 340, cy: 130, r: 35 },
] as const;

test("the light curve of art that says nothing, and its ceiling", () => {
  const curva = curvaDeLuz(null);
  expect([0, 1, 1.15].map(curva)).toEqual([0, 1, 1.15]);
  // Beyond the last point, 1.15, the slope is 0.35: 1.15 + 0.1 × 0.35 = 1.185.
  expect(curva(1.25)).toBeCloseTo(1.185);
  expect(curva(9)).toBe(1.4);
  // The repeated 0.5 is spread to 0.5 and 0.505, and the points tried run to 1.56, past the last
  // measured 1.3.
  const medida = curvaDeLuz([0.3, 0.5, 0.5, 0.9, 1, 1.2, 1.3]);
  const pontos = Array.from({ length: 40 }, (_, i) => medida(i / 25));
  expect(pontos).toEqual([...pontos].sort((a, b) => a - b));
});

test("paint swallows a speck between paint, a seam of its colour, and no glass", () => {
  const vermelho: Cor = [180, 20, 20];
  const arte = desenho(9, 9);
  arte.ret(0, 0, 9, 9, vermelho);
  const mascara = desenho(9, 9);
  mascara.ret(0, 0, 9, 9, [0, 0, 0]);
  const fora = (x: number, y: number): void => {
    mascara.data[(y * 9 + x) * 4 + 3] = 0;
  };
  // A gap one pixel wide keeps six painted neighbours, three on each side, which is enough
  // whatever the colour in it.
  for (let y = 0; y < 9; y++) fora(4, y);
  arte.ret(4, 2, 1, 1, VIDRO);
  const m = mascaraCrescida(arte, mascara, vermelho);
  expect([1, 2, 3].map((y) => m[(y * 9 + 4) * 4 + 3])).toEqual([255, 255, 255]);
  // Now three columns are clear. Column 4 touches no paint and growth looks only at the mask as it
  // came, so it stays clear; column 3 has three painted neighbours and needs the matching hue.
  for (let y = 0; y < 9; y++) for (const x of [3, 5]) fora(x, y);
  const larga = mascaraCrescida(arte, mascara, vermelho);
  expect([1, 2, 3].map((y) => larga[(y * 9 + 4) * 4 + 3])).toEqual([0, 0, 0]);
  expect(larga[(4 * 9 + 3) * 4 + 3]).toBe(255);
  // A grey base has no saturation, so the hue rule is off and three neighbours are too few.
  expect(mascaraCrescida(arte, mascara, [128, 128, 128])[(4 * 9 + 3) * 4 + 3]).toBe(0);
});

test("metallic flakes are the same every time, and only on the paint", () => {
  const m = semTinta(60, 20);
  for (let i = 0; i < 60 * 10; i++) m[i * 4 + 3] = 255;
  const pintado = (acabamento?: string): Uint8ClampedArray => {
    const arte = desenho(60, 20);
    arte.ret(0, 0, 60, 20, [128, 128, 128]);
    const curva = curvaDeLuz(null);
    const tinta: Tinta = { base: [128, 128, 128], cor: [40, 80, 160], acabamento, curva, faixa: [0, 9] };
    deUmaVez(pinta(arte.data, 60, m, tinta));
    return arte.data;
  };
  const metal = pintado("metal");
  expect(metal).toEqual(pintado("metal"));
  // Row 0 lies above the shading. Blue is 160 × 0.9 = 144; a light flake gives 144 + 111 × 0.13 ×
  // 0.85 ≈ 156, a dark one 144 × 0.93^1.35 ≈ 131.
  expect(new Set(Array.from({ length: 60 }, (_, x) => metal[x * 4 + 2]))).toEqual(new Set([144, 156, 131]));
  expect(metal.subarray(60 * 10 * 4, 60 * 10 * 4 + 3)).toEqual(new Uint8ClampedArray([128, 128, 128]));
});

test("sixty pixels of the window colours make a window; with fewer, bluish glass counts", () => {
  const arte = desenho(200, 100);
  arte.ret(40, 10, 40, 30, [60, 75, 90]);
  // Only 59 pixels, and row 80 is below the top 62 rows searched for bluish glass, so the strip
  // can't widen the box.
  arte.ret(0, 80, 59, 1, VIDRO);
  const azulado = medeVidros(arte, semTinta(200, 100));
  expect([azulado.rampa, azulado.x0, azulado.x1, azulado.tomBase]).toEqual([false, 40, 79, 4]);
  // The sixtieth pixel switches to exact colours: the bluish pane drops to 0, and a strip one row
  // high is no window, which leaves the box empty.
  arte.ret(59, 80, 1, 1, VIDRO);
  const rampa = medeVidros(arte, semTinta(200, 100));
  expect([rampa.rampa, rampa.vidro[20 * 200 + 50], rampa.x1 - rampa.x0 < 0]).toEqual([true, 0, true]);
});

test("a browser that falsifies what it hands out leaves every window its tone", () => {
  const tons = TONS_VIDRO.map((_, k) => k + 1);
  // Tones 2 and 3 are the tightest pair: with the tolerance of 2 their blues end at 59 and begin
  // at 60. A wider tolerance would let them overlap, and the darker one would win.
  for (const d of [-1, 0, 1]) expect(TONS_VIDRO.map(([r, g, b]) => tomVidro(r + d, g - d, b + d))).toEqual(tons);
});

test("a sliver ahead of the windscreen stays glass but doesn't stretch the box", () => {
  const arte = desenho(400, 150);
  arte.ret(120, 12, 120, 44, VIDRO);
  arte.ret(300, 12, 6, 44, VIDRO);
  arte.ret(60, 12, 6, 44, VIDRO);
  const v = medeVidros(arte, semTinta(400, 150));
  // Both slivers are too narrow for a 10 × 10 square, but only the one in the front half is
  // dropped from the box, hence 60 on the left.
  expect([v.x0, v.x1, v.y0, v.y1, v.vidro[20 * 400 + 302]]).toEqual([60, 239, 12, 55, 3]);
});

test("the driver sits in the window in the middle of the wheelbase, clear of the class sticker", () => {
  const arte = desenho(400, 170);
  arte.ret(60, 12, 90, 44, VIDRO);
  arte.ret(160, 12, 110, 44, VIDRO);
  const v = medeVidros(arte, semTinta(400, 170));
  const livre = medeAssento(v, RODAS[0], RODAS[1], null)!;
  expect([livre.e, livre.hx, livre.jan?.x0, livre.cinta]).toEqual([0.75, 192, 160, 55]);
  const comAdesivo = medeAssento(v, RODAS[0], RODAS[1], [livre.hx - 30, livre.hy])!;
  // The head is 24 wide, so its centre must be 12 + 5 + 17 = 34 columns from the sticker: 192 − 30
  // + 34 = 196.
  expect([comAdesivo.e, comAdesivo.hx]).toEqual([0.75, livre.hx + 4]);
  // The dashboard of a wheel with no glass ahead of it hugs the wheel.
  expect(painelDxPx(v, 268, 0.75, 40)).toBe(8);
});

test("two windows equally near: the one that reaches further forward", () => {
  const arte = desenho(400, 170);
  arte.ret(92, 12, 90, 44, VIDRO);
  arte.ret(202, 12, 90, 44, VIDRO);
  const rodas = [
    { ...RODAS[0], cx: 51 },
    { ...RODAS[1], cx: 351 },
  ] as const;
  expect(medeAssento(medeVidros(arte, semTinta(400, 170)), ...rodas, null)?.jan?.x0).toBe(202);
});

/** A car whose outline climbs by `sobe` px a column behind a boot 20 px long. */
function silhueta(sobe: number): Pixels {
  const arte = desenho(400, 170);
  for (let x = 0; x < 400; x++) {
    // Rows count downwards, so a smaller `topo` is higher; the roof stops at row 10.
    const topo = x < 4 ? 110 : x < 20 ? 80 : Math.max(10, Math.round(80 - sobe * (x - 20)));
    arte.ret(x, topo, 1, 150 - topo, [128, 128, 128]);
  }
  return arte;
}

test("tail, lid and hatch", () => {
  const mede = (sobe: number, fixas = {}) => medeAncoras(perfilDosPixels(silhueta(sobe)), ...RODAS, fixas);
  const ingreme = mede(0.9);
  // The lid is measured at column 10, and 30 columns on the outline has gone from row 80 to 62:
  // −0.6 a column, steeper than the −0.45 of a hatch.
  expect([ingreme.para, ingreme.tampa, ingreme.hatch]).toEqual([[0, 110, 10], [10, 80], true]);
  // At 0.5 the slope is only −10 / 30. A fixed `false` must win over the measured slope, not count
  // as absent.
  expect([mede(0.5).hatch, mede(0.9, { hatch: false }).hatch]).toEqual([false, false]);
  const fixa = mede(0.9, { para: [58, 110, 2] });
  // Row 160 is empty, so the edge falls back to the fixed 58, while row 120 still gives the drawn
  // edge.
  expect([fixa.para, fixa.borda(160), fixa.borda(120), fixa.tras[1]]).toEqual([[58, 110, 2], 58, 0, 149]);
});

test("a body without a bonnet or a door edge still gives both", () => {
  const arte = desenho(400, 170);
  arte.ret(0, 20, 400, 130, [230, 230, 230]);
  // Filling sets alpha too, so the mask also covers the transparent rows above and below the body.
  const m = semTinta(400, 170).fill(255);
  const { xCapo, xPorta, achou, porta } = medeLataria(arte, m, ...RODAS);
  expect([xCapo, xPorta, achou, porta[50]]).toEqual([298, 290, false, 290]);
});

test("the bumper meets the road where the tail reaches it", () => {
  // −1 marks a column without any opaque pixel, as in `fundoDoPerfil`.
  const fundo = new Int16Array(100).fill(-1);
  expect(medeBatente(fundo, { x: 60, y: 100 }, 35)).toEqual({ ang: 45, x: 0, y: 0 });
  fundo[0] = 99;
  const { ang, x } = medeBatente(fundo, { x: 60, y: 100 }, 35);
  expect([ang, x]).toEqual([35.75, 0]);
});
