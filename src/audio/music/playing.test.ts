/*
 * Checks the arithmetic of places and fades alone: the moment is an argument, so no sound clock is
 * needed.
 */
import { expect, test } from "vitest";
import { MUS_FAIXAS } from "./music-state";
import { musGanhoVoz, musPos } from "./playing";

test("a piece goes on where it stopped, folded into its loop", () => {
  const { corrida } = MUS_FAIXAS;
  // 90 s played is past the end at 82.76, so one loop of 79.45 s comes off: 10.55.
  expect(musPos({ off: 0, t0: 10, f: corrida }, 100)).toBeCloseTo(10.55, 2);
  expect(musPos({ off: 0, t0: 10, f: corrida }, 12)).toBe(2);
  // The start is still to come.
  expect(musPos({ off: 5, t0: 10, f: corrida }, 9)).toBe(5);
});

test("a crossfade keeps its power, also when it turns round half way", () => {
  const sobe = { de: 0, para: 1, fIni: 0, fDur: 1.5 };
  const desce = { de: 1, para: 0, fIni: 0, fDur: 1.5 };
  for (const t of [0, 0.2, 0.75, 1.3, 1.5, 9])
    expect(musGanhoVoz(sobe, t) ** 2 + musGanhoVoz(desce, t) ** 2).toBeCloseTo(1, 9);
  expect(musGanhoVoz({ de: 0.4, para: 1, fIni: 2, fDur: 1.5 }, 2)).toBeCloseTo(0.4, 9);
  expect(musGanhoVoz({ ...sobe, fDur: 0 }, 0)).toBe(1);
});
