/*
 * Runs one cached function through four stretches while the same build object is repainted, then
 * compares what the calls returned: a repeated stretch keeps its first answers, while a new one or
 * null sees the new paint.
 */
import { expect, test } from "vitest";
import type { Build } from "./records";
import { comBuildsFirmes, porBuild } from "./steady-builds";

test("what follows from a build is kept only while builds stand firm, each with its own driver", () => {
  const cor = porBuild<string, { nome: string }>((id, b, dono) => [id, b.paint, dono?.nome].join());
  const b = { paint: "azul" } as Build;
  const [ana, rui] = [{ nome: "Ana" }, { nome: "Rui" }];
  const vistos: string[] = [];
  const ve = (trecho: object | null, paint: string): void => {
    b.paint = paint;
    comBuildsFirmes(trecho, () => vistos.push(cor("fernao", b), cor("fernao", b, ana), cor("fernao", b, rui)));
  };
  const corrida = {};
  ve(corrida, "azul");
  // Same `corrida`, so all three answers stay azul although the paint is now preto.
  ve(corrida, "preto");
  ve({}, "verde");
  ve(null, "branco");
  expect(vistos.map((v) => v.replace("fernao,", ""))).toEqual(
    ["azul", "azul", "verde", "branco"].flatMap((c) => [`${c},`, `${c},Ana`, `${c},Rui`]),
  );
  expect(() => comBuildsFirmes(corrida, () => JSON.parse("{"))).toThrow();
  expect(cor("fernao", b)).toBe("fernao,branco,");
});
