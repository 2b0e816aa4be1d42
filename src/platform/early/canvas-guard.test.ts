/*
 * Runs the 2D context guard against a fake canvas class and a fake clock. The wrapped request
 * passes through refusal, release of memory, a second request and at last the blank context, while
 * the loss handler gathers its calls in a timer.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { criaMemoria, guardaContexto } from "./canvas-guard";

beforeEach(() => {
  // The last release starts at 0, so the clock must stand more than 1000 ms later for the first
  // refusal to release memory.
  vi.useFakeTimers({ now: 1_000_000 });
  vi.spyOn(console, "warn").mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** A canvas element whose engine refuses 2D contexts while `recusa` holds. */
function telas() {
  const motor = { recusa: true };
  // A new class for each call: the guard replaces getContext on the prototype, and tests must not
  // wrap each other's.
  class Tela {
    width = 10;
    height = 10;
    addEventListener(): void {}
    getContext(tipo: string): object | null {
      return motor.recusa || tipo !== "2d" ? null : { real: true };
    }
  }
  const mem = criaMemoria();
  guardaContexto(Tela.prototype, mem);
  return { motor, mem, nova: () => new Tela() as unknown as HTMLCanvasElement };
}

test("a refused context frees memory and is asked for again", () => {
  const { motor, mem, nova } = telas();
  mem.liberadores.push(() => {
    throw new Error("uma falha não segura as outras");
  });
  mem.liberadores.push(() => {
    motor.recusa = false;
  });
  // The first request is refused; the second releaser then lifts the refusal, and the repeated
  // request succeeds.
  expect(nova().getContext("2d")).toEqual({ real: true });
  expect([mem.nulos, mem.liberou]).toEqual([1, 1]);
});

test("refused again within a second, the canvas draws blank", () => {
  const { mem, nova } = telas();
  nova().getContext("2d");
  const tela = nova();
  const g = tela.getContext("2d")!;
  // The first canvas used up the release, and the clock hasn't moved since, so the second goes
  // straight to the blank context.
  expect(mem.liberou).toBe(1);
  g.fillRect(0, 0, 5, 5);
  g.fillStyle = "#123456";
  expect(g.fillStyle).toBe("#123456");
  expect(g.measureText("abc").width).toBe(0);
  expect(tela.getContext("2d")).toBe(g);
  expect(tela.__vazioEm).toBe(1_000_000);
});

test("a canvas without area and other kinds of context get nothing", () => {
  const { mem, nova } = telas();
  const tela = nova();
  tela.width = 0;
  expect(tela.getContext("2d")).toBeNull();
  expect(nova().getContext("webgl")).toBeNull();
  expect(mem.nulos).toBe(0);
});

test("canvases restored in one burst cause one repaint", () => {
  const mem = criaMemoria();
  const pinta = vi.fn();
  mem.aoPerder.push(pinta);
  mem.perdeu("a");
  mem.perdeu("b");
  vi.runAllTimers();
  expect(pinta.mock.calls).toEqual([["a"]]);
  // Running the timers between calls makes each a loss of its own: 1 + 4 = 5, of which the first
  // three are told on the console.
  for (let i = 0; i < 4; i++) {
    mem.perdeu("c");
    vi.runAllTimers();
  }
  expect(mem.perdas).toBe(5);
  expect(console.warn).toHaveBeenCalledTimes(3);
});
