/*
 * Checks the remote car's playback: a simulated run over an uneven line, then `Traco` fed by hand
 * for the curve, the way past the newest sample, refused input, late samples and the delay.
 */
import { describe, expect, it } from "vitest";
import { vistoDeLonge } from "../../../tools/live/replayed-run";
import { F } from "./flags";
import { Traco } from "./track";

const pos = (ms: number, x: number, v: number, mais = {}) => ({ ms, x, v, rpm: 3000, g: 1, f: F.solto, ...mais });

const com = (...amostras: object[]): Traco => {
  const T = new Traco();
  // Each sample arrives exactly at its own `ms`, so lag and jitter stay 0 and the numbers below
  // follow from the samples alone.
  for (const a of amostras) T.chega(a as Record<string, unknown>, (a as { ms: number }).ms);
  return T;
};

describe("a remote car", () => {
  it("keeps to its true path and never rolls back, over a line that is late by up to 150 ms", () => {
    for (const [rodada, limite] of [
      [false, 0.3],
      [true, 1.5],
    ] as const)
      for (const semente of [1, 2, 3]) {
        const visto = vistoDeLonge("fernao", {}, 150, rodada, semente);
        expect(visto.foi).toBeGreaterThan(200);
        expect(visto.longe).toBeLessThan(limite);
        expect(visto.paraTras).toBe(0);
        expect(visto.rpm).toBeLessThan(100);
      }
  });

  it("moves on a curve between two samples", () => {
    const T = com(pos(0, 0, 10), pos(250, 5, 30));
    // Halfway through h = 0.25 s: 0.3125 from the first slope, 2.5 from the distance and -0.9375
    // from the second slope make 1.875.
    expect(T.em(125)).toMatchObject({ x: 1.875, v: 20 });
  });

  it("goes on past the newest sample, glides, and stands; a braking one stops where it would", () => {
    const T = com(pos(0, 0.2, 27), pos(250, 7, 30));
    // Acceleration is 3 m/s in 0.25 s, so 12 m/s². After 250 ms that gives 7 + 7.5 + 0.375 =
    // 14.875 at 33 m/s; 350 ms of gliding add 11.55.
    expect(T.em(500).x).toBeCloseTo(14.875, 3);
    expect(T.em(850).x).toBeCloseTo(26.425, 3);
    expect(T.em(5000)).toMatchObject({ x: T.em(850).x, v: 0 });
    const freia = com(pos(0, 0, 4), pos(250, 0.7, 1));
    // Braking at 12 m/s² from 1 m/s takes 1/12 s and covers 1/24 m.
    expect(freia.em(2000).x).toBeCloseTo(0.7 + 1 / 24, 3);
  });

  it("takes nothing that can't be", () => {
    const T = com(pos(1000, 10, 5));
    const chega = (m: object) => T.chega(m as Record<string, unknown>, 1000);
    // In order: past the default `xMax` of 800, a moment already held, no position, no message.
    expect([chega(pos(1250, 800.5, 5)), chega(pos(1000, 10, 5)), chega({ ms: 1500 }), T.chega(null, 0)]).toEqual(
      Array(4).fill(false),
    );
    expect(new Traco({ xMin: 0, xMax: 1e7 }).chega(pos(0, 800.5, 5), 0)).toBe(true);
    chega({ ...pos(1250, 0, 999), x: "12.5", f: 1023, g: 3.7, tc: true, rpm: "muito" });
    expect(T.A[1]).toMatchObject({ x: 12.5, v: 200, f: 511, g: 3, tc: 1, rpm: 0, zf: 0, ww: Number.NaN });
  });

  it("puts a sample that was overtaken in its place, unless it is long past", () => {
    const T = com(pos(0, 0, 10), pos(5000, 50, 10));
    // Sets the moment shown to 5000 - 115 = 4885. Samples older than 2885 are then refused; before
    // any frame there is no such limit.
    T.estado(5000);
    expect([T.chega(pos(4800, 48, 10), 5100), T.chega(pos(2000, 20, 10), 5100)]).toEqual([true, false]);
    expect(T.A.map((a) => a.ms)).toEqual([0, 4800, 5000]);
  });

  it("waits longer where calm matters more than nearness", () => {
    const T = com(...Array.from({ length: 12 }, (_, i) => pos(250 * i, i, 4)));
    // The interval nears 250 but counts as 130 at most, plus 15 of slack.
    expect(T.atraso).toBe(145);
    const burnout = com(...Array.from({ length: 12 }, (_, i) => pos(500 * i, -9, 0, { f: F.burn })));
    // In a burnout the interval isn't capped at 130: it nears 500, plus 15.
    expect(burnout.atraso).toBeCloseTo(515, -1);
  });
});
