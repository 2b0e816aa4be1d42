/*
 * Checks which part of a pre-race scene is still played, depending on how the last meeting with
 * the rival ended.
 */
import { expect, it } from "vitest";
import { type Corrida, ganchos, poeS, type Save } from "../../core";
import type { LinhaCena } from "../../characters";
import { cenaAntesDe } from "./scene-again";

it("tells nobody the same scene again who comes back from a defeat", () => {
  const fundo = { cena: "posto" };
  const piada = { q: "rafa", t: "Isso aí é carro de padaria." };
  const pergunta = { q: "rafa", t: "Vale mil?", escolha: [{ t: "Vale." }] };
  ganchos.CENAS = { com: [fundo, piada, pergunta], sem: [fundo, piada] } as Record<string, LinhaCena[]>;
  const c = { titulo: "Racha", rival: { char: "rafa" } } as Corrida;
  const depois = (r?: "v" | "d", onde = "Racha"): unknown[] => {
    poeS({ rivais: r && { rafa: { v: 0, d: 1, ult: { r, dia: 1, onde } } } } as unknown as Save);
    return ["com", "sem"].map((id) => cenaAntesDe(id, c));
  };
  // No meeting, a win, or a defeat in another race: the scene's id comes back and it plays whole.
  expect([depois(), depois("v"), depois("d", "Revanche")]).toEqual(Array(3).fill(["com", "sem"]));
  // After losing this very race the joke goes and the question stays; a backdrop alone is no
  // scene, hence null.
  expect(depois("d")).toEqual([[fundo, pergunta], null]);
});
