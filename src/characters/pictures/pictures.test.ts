/*
 * Plays through starts of the game against a fake device: a Map as its storage, a fake clock, and
 * a canvas factory that counts in telas. The count shows whether a picture was drawn or came from
 * a cache, which equal addresses alone can't tell. comeca gives a test fresh modules while
 * guardado stays, so one test can go through several starts.
 */
import { createCanvas } from "@napi-rs/canvas";
import { afterEach, beforeEach, expect, test, vi } from "vitest";

const guardado = new Map<string, string>();
let telas = 0;
let emBranco = false;

/** A start of the game: nothing in memory, the device's storage as it was left. */
async function comeca() {
  // Empties the module registry, so the caches in memory are gone. The imports must come after it
  // and be dynamic: the factory has to be set in the same platform instance that the pictures use.
  vi.resetModules();
  const { usaFabricaDeTela } = await import("../../platform");
  usaFabricaDeTela((w, h) => {
    telas++;
    const tela = createCanvas(w, h);
    return (emBranco ? Object.assign(tela, { __vazio: {} }) : tela) as unknown as import("../../platform").Tela;
  });
  const { instalaElenco } = await import("../cast/cast");
  instalaElenco();
  return import("./pictures");
}

beforeEach(() => {
  vi.useFakeTimers();
  // Without a string here kept-pictures keeps nothing on the device; its hash decides whether
  // stored pictures still count.
  vi.stubGlobal("__RQ_PESSOAS__", "fontes");
  // The delayed write calls window.setTimeout, which this leads to the fake clock.
  vi.stubGlobal("window", globalThis);
  vi.stubGlobal("localStorage", {
    getItem: (k: string) => guardado.get(k) ?? null,
    setItem: vi.fn((k: string, v: string) => guardado.set(k, v)),
  });
  guardado.clear();
  telas = 0;
  emBranco = false;
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test("the cast is drawn once and kept for the next start, until its sources change", async () => {
  const primeira = await comeca();
  const bia = primeira.arteGerada("bia", "retrato");
  expect(bia).toMatch(/^data:image\/png/);
  expect(primeira.arteGerada("tonhao", "corpo")).toBe(primeira.arteGerada("tedim", "corpo"));
  expect(primeira.arteGerada("dona_cida", "retrato")).toBe(primeira.arteGerada("giovani", "retrato"));
  expect(primeira.arteGerada("ninguem", "corpo")).toBeNull();
  // Five pictures but three canvases: the memory cache goes by look, view and number, not by name,
  // so people who look alike share one.
  expect(telas).toBe(3);
  // The write waits 1200 ms after the last new picture, and each new one restarts the wait, so
  // three pictures make one write.
  vi.advanceTimersByTime(1199);
  expect(localStorage.setItem).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(localStorage.setItem).toHaveBeenCalledTimes(1);

  expect((await comeca()).arteGerada("bia", "retrato")).toBe(bia);
  expect(telas).toBe(3);
  vi.stubGlobal("__RQ_PESSOAS__", "outras fontes");
  expect((await comeca()).arteGerada("bia", "retrato")).toBe(bia);
  expect(telas).toBe(4);
  // Broken JSON makes the parser throw; the store then counts as empty and the picture is drawn
  // again.
  guardado.set("rq_personagens_arte", "{");
  expect((await comeca()).arteGerada("bia", "retrato")).toBe(bia);
});

test("a blank picture is never kept", async () => {
  const { arteGerada, url } = await comeca();
  emBranco = true;
  expect(arteGerada("rafa", "corpo")).toBeNull();
  expect(() => url({}, "corpo")).toThrow();
  vi.advanceTimersByTime(5000);
  expect(localStorage.setItem).not.toHaveBeenCalled();
  emBranco = false;
  // The same request succeeds now, which shows that the earlier null wasn't remembered either.
  expect(arteGerada("rafa", "corpo")).toMatch(/^data:image\/png/);
});

test("no number and the usual one are two pictures; the oldest of 161 is drawn again", async () => {
  const { url } = await comeca();
  const camisa = { numero: true };
  expect(url(camisa, "corpo", "")).not.toBe(url(camisa, "corpo"));
  expect(url(camisa, "corpo")).toBe(url(camisa, "corpo", 71));
  expect(telas).toBe(2);
  // With the two shirts this makes 161 pictures, one more than the cache holds. Adding 16 keeps
  // the colour at two hex digits, from 11 to af, and each look different.
  for (let n = 1; n <= 159; n++) url({ pele: n % 8, corRoupa: `#0000${(n + 16).toString(16)}` }, "retrato", "");
  const antes = telas;
  // Must come before the request with "": drawing that one again pushes out the oldest entry,
  // which by then is this very picture.
  url(camisa, "corpo");
  expect(telas).toBe(antes);
  url(camisa, "corpo", "");
  expect(telas).toBe(antes + 1);
});
