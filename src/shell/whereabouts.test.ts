import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { instalaMaos, semDedo } from "./whereabouts";

const pagina = new EventTarget();
const manda = (tipo: string, campos = {}): boolean => pagina.dispatchEvent(Object.assign(new Event(tipo), campos));
const dedo = (tipo: string, pointerId = 1): boolean => manda(tipo, { pointerId, buttons: 1 });

beforeAll(() => {
  vi.useFakeTimers();
  vi.stubGlobal("window", pagina);
  instalaMaos();
});
afterAll(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test("what is drawn anew waits for the click of a press, and not a moment longer", () => {
  const desenhos: string[] = [];
  const desenha = (qual: string): void => semDedo(() => desenhos.push(qual));

  dedo("pointerdown");
  desenha("late answer");
  dedo("pointerup");
  desenha("another one");
  expect(desenhos).toEqual([]);
  // The press itself opens something: it is there at once.
  manda("click");
  desenha("what was pressed");
  expect(desenhos).toEqual(["what was pressed"]);
  vi.advanceTimersByTime(250);
  expect(desenhos).toHaveLength(3);

  // A thumb rests on the pedal while the other one presses.
  for (const [tipo, id] of [
    ["pointerdown", 1],
    ["pointerdown", 2],
    ["pointerup", 2],
    ["click", 2],
  ] as const)
    dedo(tipo, id);
  desenha("under the thumb");
  expect(desenhos).toHaveLength(3);
  // A drag ends without a click.
  dedo("pointerup");
  vi.advanceTimersByTime(400);
  expect(desenhos).toHaveLength(4);
});
