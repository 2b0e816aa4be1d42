/*
 * These tests cover rewarded ads: what the phone flow makes of the service's events, its
 * deadlines, and the daily count. Time is faked, so waits of up to three minutes pass at once and
 * the date can be moved on. The fake service fires a chosen list of events as soon as the ad is
 * shown, and its map of listeners shows whether they were removed afterwards.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { RQ_CONFIG, S } from "../../core";
import { monta } from "../../montagem";
import type { ServicoDeAnuncios } from "../../platform";
import { ArmazemDeTeste } from "../../platform/storage/fixtures/storage";
import { novoJogo } from "../../save";
import { anunciosHoje, anunciosRestantes } from "./daily-count";
import { anuncioCelular } from "./phone-ad";
import { temAnuncio, verAnuncio } from "./rewarded-ad";
import { nomeDoLugar } from "./web-ad";

type Evento = Parameters<ServicoDeAnuncios["ouve"]>[0];

/** An ad service that answers with those events, one after the other. */
function servico(...eventos: Evento[]): ServicoDeAnuncios & { ouvintes: Map<Evento, () => void> } {
  const ouvintes = new Map<Evento, () => void>();
  return {
    ouvintes,
    inicia: async () => {},
    ouve: async (evento, fn) => {
      ouvintes.set(evento, fn);
      return { remove: () => ouvintes.delete(evento) };
    },
    prepara: async () => {},
    mostra: async () => {
      // An event without a listener is skipped, so the list can hold events that nobody waits for.
      for (const evento of eventos) ouvintes.get(evento)?.();
    },
  };
}

beforeEach(() => {
  // Ten minutes before midnight, local time, so that a small step brings the next day.
  vi.useFakeTimers({ now: new Date("2026-11-05T23:50:00") });
  vi.stubGlobal("localStorage", new ArmazemDeTeste());
  monta();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each<[string, Evento[], boolean]>([
  ["watched to the end", ["recompensa", "fechou"], true],
  ["closed before", ["fechou"], false],
  ["failed to show", ["naoMostrou"], false],
  ["never says that it was closed", ["recompensa"], true],
  ["says nothing at all", [], false],
])("phone ad: %s", async (_, eventos, viu) => {
  const s = servico(...eventos);
  const resposta = anuncioCelular(s, { recompensa: "u" });
  // As long as the deadline for an ad that never closes. Cases that end earlier are already
  // settled by then.
  await vi.advanceTimersByTimeAsync(180_000);
  expect(await resposta).toBe(viu);
  // Listeners are removed through promises, after the answer; this lets that work finish.
  await vi.advanceTimersByTimeAsync(1);
  expect(s.ouvintes.size).toBe(0);
});

it("gives up an ad that doesn't load", async () => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  // Loading never settles, so only the 15 s deadline can end it, and the ad counts as not watched.
  const resposta = anuncioCelular({ ...servico(), prepara: () => new Promise(() => {}) }, { recompensa: "u" });
  await vi.advanceTimersByTimeAsync(15_000);
  expect(await resposta).toBe(false);
});

it("offers nothing without a service, and five a day with one", async () => {
  expect([temAnuncio(), await verAnuncio("Diamantes"), anunciosRestantes()]).toEqual([false, false, 5]);
  delete RQ_CONFIG.anuncios;
  expect(temAnuncio()).toBe(false);
  // The record returned is the one in the save, so writing to it uses up the day's ads.
  anunciosHoje().n = 5;
  expect(anunciosRestantes()).toBe(0);
  vi.setSystemTime(new Date("2026-11-06T00:10:00"));
  // The order matters: asking for what is left replaces the old day's record, which is then read
  // from the save.
  expect([anunciosRestantes(), S.ads]).toEqual([5, { dia: "2026-11-6", n: 0 }]);
  // Each space or accented letter becomes one underscore, as in pe_as.
  expect([nomeDoLugar("Diamantes"), nomeDoLugar("Loja de peças"), nomeDoLugar("")]).toEqual([
    "Diamantes",
    "Loja_de_pe_as",
    "recompensa",
  ]);
});
