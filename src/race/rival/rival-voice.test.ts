/*
 * Drives the rival's voice through stubbed audio nodes and counts the blow-off messages that it
 * posts.
 */
import { expect, test, vi } from "vitest";
import { ganchos } from "../../core";
import { poeAC, poeMaster } from "../../shell";
import type { SomDoMotor } from "../../sim";
import { falaRival, silenciaRival } from "./rival-voice";

test("a rival lets off his own pressure, never that of the car before him", () => {
  vi.useFakeTimers();
  const espirros: unknown[] = [];
  const no = { gain: {}, frequency: {}, Q: {}, connect: (outro: unknown) => outro };
  vi.stubGlobal(
    "AudioWorkletNode",
    class {
      connect = no.connect;
      port = { postMessage: (m: { tipo?: string }) => m.tipo === "espirro" && espirros.push(m) };
    },
  );
  poeAC({ audioWorklet: {}, createBiquadFilter: () => no, createGain: () => no } as unknown as AudioContext);
  poeMaster(no as unknown as GainNode);
  ganchos.motorOk = () => true;
  const fala = (bo: number): number => {
    // An update less than 30 ms after the last is dropped, so 50 pass first.
    vi.advanceTimersByTime(50);
    falaRival({ alivio: true } as SomDoMotor, { rpm: 3000, cg: 0.5, bo, v: 0, corte: 0, volume: 1 });
    return espirros.length;
  };
  expect([fala(0.9), fala(0)]).toEqual([0, 1]);
  fala(0.9);
  // Silencing zeroes the remembered boost of 0.9, so the next 0 is no drop and the count stays 1.
  silenciaRival();
  expect(fala(0)).toBe(1);
  // Clears the watchdog interval before real timers return.
  silenciaRival();
  vi.useRealTimers();
});
