/*
 * Warms the ladder table up through hand-fed idle callbacks and checks that work cut into many
 * turns ends in exactly the figure of one uninterrupted prediction.
 */
import { DEGRAUS, tuneDegrau } from "../../rules";
import { expect, it, vi } from "vitest";
import { mkBuild } from "../../catalogue";
import { predictET } from "../../sim";
import { aqueceEscada, ETS_DEGRAU } from "./ladder-times";

it("works a time out in many short turns, to the same last bit", () => {
  const fila: IdleRequestCallback[] = [];
  vi.stubGlobal("requestIdleCallback", (faz: IdleRequestCallback) => fila.push(faz));
  aqueceEscada();
  let turnos = 0;
  for (; ETS_DEGRAU.size === 0; turnos++) {
    expect(fila).toHaveLength(1);
    // Reports no idle time left, so that each turn does as little as possible.
    fila.shift()!({ didTimeout: false, timeRemaining: () => 0 });
  }
  expect(turnos).toBeGreaterThan(50);
  const b = mkBuild(DEGRAUS[0].car, DEGRAUS[0].b);
  expect(ETS_DEGRAU.get("0:rua")).toBe(predictET(DEGRAUS[0].car, b, tuneDegrau(DEGRAUS[0], b), "rua").et);
});
