/*
 * Tests the radio through the real game state: which piece a station gives over time, where it is
 * mute, and what the news says. Mode, options and track states are shared globals, so the hooks
 * set them before each test and put them back after it.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { S } from "../../core";
import { monta } from "../../montagem";
import { OPC } from "../../platform";
import { novoJogo } from "../../save";
import { type Modo, poeModo } from "../../shell";
import { MUS_FAIXAS } from "../music/music-state";
import { musTrilhaAlvo } from "../music/wanted-piece";
import { radioNoticias } from "./news";
import { radioMudo, radioTrilha, tocandoAgora, trocarEstacao } from "./radio";

beforeAll(() => {
  monta();
  OPC.som = 0;
});
beforeEach(() => {
  // The clock must be faked before a station is chosen, since turns are counted from Date.now() at
  // that moment.
  vi.useFakeTimers();
  novoJogo({ nome: "Ana", apelido: "Faísca", numero: 1, visual: {} });
  poeModo("hub");
});
afterEach(() => {
  vi.useRealTimers();
  OPC.radio = "auto";
  poeModo("titulo");
  // One test marks this piece as failed; left so, it would drop out of the station's list in later
  // tests.
  MUS_FAIXAS["corrida"].estado = undefined;
});

test("a station plays its pieces in turn wherever the player is, but for the menus", () => {
  expect([radioTrilha(), musTrilhaAlvo()]).toEqual([null, "garagem"]);
  trocarEstacao("pista");
  expect(musTrilhaAlvo()).toBe("corrida");
  // The sound is off.
  expect(tocandoAgora()).toBeNull();
  // A turn lasts 150 s: at 149 s the index is still 0, and at 151 s it is 1.
  vi.advanceTimersByTime(149_000);
  expect(musTrilhaAlvo()).toBe("corrida");
  vi.advanceTimersByTime(2_000);
  expect(musTrilhaAlvo()).toBe("garagem");
  poeModo("titulo");
  expect(musTrilhaAlvo()).toBe("titulo");
  poeModo("corrida");
  // Now 301 s in all: floor(301 / 150) = 2, and 2 % 2 brings back the first piece.
  vi.advanceTimersByTime(150_000);
  expect(musTrilhaAlvo()).toBe("corrida");
  MUS_FAIXAS["corrida"].estado = "falhou";
  expect(musTrilhaAlvo()).toBe("garagem");
  // An unknown id, even one that every object inherits, leaves the choice as it was.
  trocarEstacao("constructor");
  expect(OPC.radio).toBe("pista");
});

test("switched off it is silent everywhere but in the menus that have no radio", () => {
  trocarEstacao("desligado");
  // The filter sets each mode before it asks, as radioMudo() reads the global mode.
  const mudos = (["titulo", "novo", "opcoes", "creditos", "hub", "cena", "corrida", "online"] as Modo[]).filter((m) => {
    poeModo(m);
    return radioMudo();
  });
  expect(mudos).toEqual(["creditos", "hub", "cena", "corrida", "online"]);
});

test("the news tells of the day, and of a player who has a time", () => {
  S.dia = 4;
  // The best of the two is exactly 60, the first value that counts as no time.
  S.records = { [`${S.cur}:pista`]: 99, [`${S.cur}:rua`]: 60 };
  const antes = radioNoticias();
  expect(antes[0]).toMatch(/^Previsão para hoje em Pedra Alta: .*\.$/);
  expect(antes.filter((n) => n.startsWith("Recado de ")).map((n) => n.split(":")[0])).toEqual([
    "Recado de Bia",
    "Recado de Kelly Nitro",
  ]);
  expect(antes.at(-1)).toBe("Na Pistarra, o Vorara avisa: dinamômetro livre a tarde toda.");
  expect(antes.join()).not.toContain("Faísca");
  S.records[`${S.cur}:rua`] = 12.3456;
  expect(radioNoticias().join()).toMatch(/só se fala do .* de Faísca: 12,346 s nos 201 m\./);
});
