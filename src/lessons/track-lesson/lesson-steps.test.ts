/*
 * Pins down which step is current, which words stand over the pedals, and what a rerun does to a
 * lesson. The races are partial stubs cast to the full type, holding just what a case needs, and
 * the save, keys and race they rely on are set globally.
 */
import { expect, test } from "vitest";
import { type Corrida, poeS, type Race, type Save } from "../../core";
import { chamadaDoBotao, keys, poeRace } from "../../race";
import { depoisDaAula } from "./lesson-race";
import { AULA } from "./lesson-steps";

test("nobody is told to brake before the line", () => {
  const noPasso = (x: number, gear: number): string | undefined =>
    AULA.find(({ feito }) => !feito({ fase: "run", dist: 201.17, s: { x, gear } } as Race))?.id;
  // At 150 of 201.17 m the shifting step is still open even in a higher gear; at 202 the line is
  // passed and braking comes next.
  expect([noPasso(20, 0), noPasso(150, 2), noPasso(202, 3)]).toEqual(["troca", "troca", "freia"]);
});

test("the words over the pedals lead through burnout and launch", () => {
  // The temperature is stored under the same car id that the stub in `chamadas` carries.
  const noPneu = (temp: number): void => poeS({ temp: { fernao: temp } } as unknown as Save);
  const chamadas = (R: object): string[] =>
    ["t-emb", "t-acel"].map((botao) => chamadaDoBotao(botao, { s: { id: "fernao", cx: {} }, ...R } as Race));
  const queima = { fase: "burnout", embCorte: false, embAnt: false, burnFez: false };
  noPneu(0.1);
  expect(chamadas(queima)).toEqual(["SEGURE", "SEGURE"]);
  expect(chamadas({ ...queima, embAnt: true, embCorte: true })).toEqual(["SOLTE!", "SEGURE"]);
  expect(chamadas({ ...queima, burnFez: true })).toEqual(["", "SEGURE"]);
  noPneu(0.9);
  expect(chamadas({ ...queima, burnFez: true })).toEqual(["", "SOLTE!"]);
  expect(chamadas({ fase: "tree", tree: 5 })).toEqual(["SEGURE", "SEGURE"]);
  // Who hasn't taken the clutch yet has nothing to let go of.
  expect(chamadas({ fase: "tree", tree: 6 })).toEqual(["TOQUE!", "SEGURE"]);
  // The race stub is the same as before, so the changed first word comes from the key alone.
  keys.clutch = true;
  expect(chamadas({ fase: "tree", tree: 6 })).toEqual(["SOLTE!", "SEGURE"]);
});

test("a lesson driven to its end isn't given again, one spoilt at the start begins anew", () => {
  const outra = (R: object): Partial<Corrida> => {
    poeRace(R as Race);
    // `depoisDaAula` changes this object in place, so step 6 must come back as 0 after a foul.
    const c = { tipo: "treino", titulo: "Aula", aula: true, passo: 6 } as Corrida;
    depoisDaAula(c);
    return c;
  };
  expect(outra({ foul: false })).toMatchObject({ titulo: "Treino livre", aula: false });
  expect(outra({ foul: true })).toMatchObject({ titulo: "Aula", aula: true, passo: 0 });
});
