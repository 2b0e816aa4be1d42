/*
 * Searches the text of the source files for phrases that send the player to a named shelf, and
 * fails when that shelf isn't among the tabs, groups and categories of the place.
 */
import { readdirSync, readFileSync } from "node:fs";
import { beforeAll, expect, it } from "vitest";
import { CAT_NOME, LOJA } from "../../catalogue";
import { monta } from "../../montagem";
import { ABAS_OF, GRUPOS_OF } from "./systems";

beforeAll(monta);

/** "na Oficina, em Câmbio", "(Oficina, Alimentação, Bomba)", "no Cofre (Ignição)": the place, and what to look for there. */
const CAMINHO =
  /(Oficina|Cofre|Internet|loja)(?:, em |(?<=\(Oficina), | \()“?([A-ZÀ-Ú][\p{L}' ]+[\p{L}])(?:, ([A-ZÀ-Ú][\p{L}' ]+[\p{L}]))?/gu;

it("texts send the player to shelves that the workshop and the web shop have", () => {
  const daOficina = [
    ...ABAS_OF.map(({ nome }) => nome),
    ...GRUPOS_OF.map(({ nome }) => nome),
    ...Object.values(CAT_NOME),
    "Troca de motor",
  ];
  const daLoja = [...LOJA.map(({ nome }) => nome), ...Object.values(CAT_NOME)];
  const ditos = readdirSync("src", { recursive: true, encoding: "utf8" })
    .filter((arquivo) => arquivo.endsWith(".ts") && !arquivo.endsWith(".test.ts"))
    .flatMap((arquivo) => [...readFileSync(`src/${arquivo}`, "utf8").matchAll(CAMINHO)]);
  const fechados = ditos.filter(([, lugar, ...nomes]) => {
    const portas = lugar === "Oficina" || lugar === "Cofre" ? daOficina : daLoja;
    // The second name is optional in the pattern and undefined when a text gives just one, so it
    // is tested before the lookup.
    return nomes.some((nome) => nome && !portas.includes(nome));
  });
  // With no matches the check below would pass on an empty list; this catches a pattern that has
  // stopped finding the phrases.
  expect(ditos.length).toBeGreaterThan(30);
  expect(fechados.map(([texto]) => texto)).toEqual([]);
});
