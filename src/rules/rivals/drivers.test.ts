/*
 * Checks fixed results of seeded draws, driver naming, period looks and translated names. The
 * catalogue is installed once, before the tests that read cars. Each test builds its own input,
 * but the last one switches the translator's shared language and must put Portuguese back.
 */
import { beforeAll, expect, it } from "vitest";
import { CARS, defaultBuild, instalaCatalogo } from "../../catalogue";
import { rngDe } from "../../core";
import { Dicionario } from "../../i18n/dictionary";
import { fala } from "../../i18n/translator";
import { nomeNaLingua, nomeNPC, nomePers, npcEla, PERSONALIDADES, visualRealista } from "..";
import { rivalSemElenco } from "../../race";

beforeAll(() => instalaCatalogo());

it("draws the same numbers from the same text", () => {
  const r = rngDe("abc");
  expect([r(), r(), r()].map((v) => v.toFixed(6))).toEqual(["0.983130", "0.724692", "0.020403"]);
});

it("names drivers by their gender", () => {
  expect(nomeNPC("Luizão", "~")).toBe("Luizinho");
  expect(nomeNPC("Carla", "Turbinado")).toBe("Carla Turbinada");
  expect(nomeNPC("Bruno", "Turbinado")).toBe("Bruno Turbinado");
  expect(nomeNPC("Igor", "car:fusca")).toBe("Igor do " + CARS["fusca"].curto);
  // "constructor" exists on every plain object, so this id must come back as text, not as an
  // inherited member.
  expect(nomeNPC("Igor", "car:constructor")).toBe("Igor do constructor");
  expect(["Jessiquinha", "Lu Fumacê", "Luizinho", "Luizão do Guincho"].map(npcEla)).toEqual([true, true, false, false]);
  expect(nomePers({ nome: "Duda da Biela", pers: "cascudo" })).toBe("Cascuda");
  expect(nomePers({ nome: "Zeca", pers: "constructor" })).toBe("Calmo");
  // Drivers draw their temper by index, so key order matters.
  expect(Object.keys(PERSONALIDADES)).toEqual(["nervoso", "calmo", "marrento", "cascudo"]);
});

it("dresses a car for its time, whatever it wore before", () => {
  const b = { ...defaultBuild("fernao"), pneu: "radial", roda: "estrela5", acab: "fosco", plot: {} };
  const semente = "f1|0|Ana|1700000000000";
  const vestido = visualRealista("fernao", b, semente);
  // Identity, not equality: the look is written into the build passed in.
  expect(vestido).toBe(b);
  expect(vestido).toMatchObject({ paint: "branco", roda: "colmeia", visual: "serie", altVis: [-4, 1] });
  expect(Object.keys(vestido)).not.toContain("plot");
  // The old paint and alloy wheel change no draw, so one seed gives one look.
  expect(visualRealista("fernao", { ...b, paint: "azul", roda: "malha" }, semente)).toEqual(vestido);

  // Steel wheels stay, and street tyres delete the stance that `b` already carries.
  const dePe = visualRealista("fernao", { ...b, pneu: "rua", roda: "aco" }, semente);
  expect([dePe.roda, "altVis" in dePe]).toEqual(["aco", false]);
  const [frente, tras] = visualRealista("chevette", { ...b }, "x").altVis!;
  // Rear-drive: the front stays at 0 and the back drops 3 to 6.
  expect([frente, tras <= -3 && tras >= -6]).toEqual([0, true]);
});

it("leaves the cast, recorded runs and remote cars as they are", () => {
  const r = { nome: "Rui", car: "fernao", b: defaultBuild("fernao"), t: {} as never };
  const outros = [null, { ...r, tr: [] }, { ...r, posAgora: () => ({ x: 0, st: {} }) }, { ...r, char: "davi" }];
  expect([r, ...outros].map(rivalSemElenco)).toEqual([true, false, false, false, false]);
});

it("calls the game's own people by their names in every language, and leaves another player's alone", () => {
  const nome = "Farol Baixo";
  fala("en", new Dicionario("en", { [nome]: "Low Beam" }));
  const nomes = [{ nome }, { nome, gravado: true }, { nome, posAgora: () => null }].map(nomeNaLingua);
  // Restored before the assertion, so a failure cannot leave English on.
  fala("pt", null);
  expect(nomes).toEqual(["Low Beam", nome, nome]);
});
