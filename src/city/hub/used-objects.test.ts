/*
 * Checks which objects `usoObjDoSave` leaves unmarked at several stages of a game, each a fresh
 * save with a few fields replaced.
 */
import { expect, test } from "vitest";
import type { Save } from "../../core";
import { saveNovo } from "../../save";
import { OBJ_IDS, usoObjDoSave } from "./used-objects";

// The last column holds the ids that must still be unmarked, in the order of `OBJ_IDS`; null
// stands for the whole list.
test.each<[string, Partial<Save>, string[] | null]>([
  ["a new game", {}, null],
  ["a first day with a finished mission", { mis: { a: { estado: "feita", obj: [], dia: 1 } } }, ["pc", "chaves"]],
  ["a second day", { dia: 2 }, ["pc", "chaves"]],
  ["a second car", { owned: ["fernao", "fernao~2"] }, ["pc"]],
  ["an order placed", { dia: 3, pedidos: 1 }, ["chaves"]],
])("%s knows the objects it must have used", (_nome, campos, novos) => {
  const s = { ...saveNovo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} }), ...campos };
  const usados = usoObjDoSave(s);
  expect(OBJ_IDS.filter((id) => !(id in usados))).toEqual(novos ?? [...OBJ_IDS]);
});
