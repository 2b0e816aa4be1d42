/*
 * Checks how a race ticket, a place or a piece of text turns into a venue, a time of day and rain.
 * The weather is passed in for tickets, so no save is needed; the phases come through a hook that
 * is removed after each test.
 */
import { afterEach, expect, test } from "vitest";
import { type Corrida, ganchos } from "../core";
import { cenarioDaCorrida, cenarioPorLocal, idPorTexto } from "./scenery-choice";

const DIA = { noite: false, chuva: false };

/**
 * f4 and f7 have a venue in the table of phases. f99 has none, so its name must supply "lenda".
 */
const FASES = [
  { id: "f4", nome: "Noite do Turbo" },
  { id: "f7", nome: "Brasileiro de Arrancada" },
  { id: "f99", nome: "Lenda do 201" },
];
afterEach(() => {
  delete ganchos.FASES;
});

// A venue found by phase or title counts only if it is a street just when the race is: "Racha no
// Posto" on the track drops "posto" and ends at "pista".
test.each<[string, Partial<Corrida> | null, string, string]>([
  ["a street race whose title falls on the fuel station", { local: "rua", titulo: "Desafio" }, "posto", "anoitecer"],
  ["one that falls on the avenue", { local: "rua", titulo: "Racha" }, "avenida", "anoitecer"],
  ["one without a title", { local: "rua" }, "avenida", "anoitecer"],
  ["a street named in a track race", { local: "pista", titulo: "Racha no Posto" }, "pista", "dia"],
  ["a street asked for by the ticket", { local: "pista", cenario: "posto" }, "posto", "anoitecer"],
  ["a venue that nobody knows", { local: "pista", cenario: "constructor" }, "pista", "dia"],
  ["a phase raced at night", { tipo: "circuito", local: "pista", fase: "f4" }, "pista", "noite"],
  ["the same, fixed to the day", { tipo: "circuito", local: "pista", fase: "f4", noite: false }, "pista", "dia"],
  ["a phase by day", { tipo: "circuito", local: "pista", fase: "f7" }, "brasileiro", "dia"],
  ["a new phase that names its venue", { tipo: "circuito", local: "pista", fase: "f99" }, "lenda", "dia"],
  ["a stage of the national series", { local: "pista", etapa: true }, "brasileiro", "dia"],
  ["the final of a story", { tipo: "evento", local: "pista", ev: "final_valdir" }, "festival", "noite"],
  ["no ticket", null, "pista", "dia"],
])("%s", (_, corrida, id, periodo) => {
  ganchos.FASES = FASES;
  expect(cenarioDaCorrida(corrida as Corrida | null, DIA)).toEqual({ id, periodo, chuva: false });
});

test("places, and words that name a venue", () => {
  expect(cenarioPorLocal("rua")).toEqual({ id: "avenida", periodo: "noite", chuva: false });
  // With no save loaded, the weather defaults to a dry night.
  expect(cenarioPorLocal("pista")).toEqual({ id: "pista", periodo: "noite", chuva: false });
  expect(cenarioPorLocal("pista", { cenario: "serra", chuva: true })).toEqual({
    id: "serra",
    periodo: "noite",
    chuva: true,
  });
  // The order of the word list decides, not the order in the text.
  expect(["Galpão 7", "Posto do Festival", "Copa", null].map(idPorTexto)).toEqual(["avenida", "posto", null, null]);
});
